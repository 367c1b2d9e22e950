import { useYuklash } from "@/data/cache/useYuklash";
import { type HisobotHujjati, type PartiyaHisoboti, partiyaHisobotYoli } from "@/data/reports/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { tannarxQismlari, tannarxYoqSababi, xaridYoqSababi } from "@/domain/trade/partiyaPulJavobi";
import { XARID_TANNARX_NOMI } from "@/domain/trade/xaridTannarxi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";
import { Komponent } from "./Komponent";

const hujjat = ({ id, raqam, sana, summaTiyin }: HisobotHujjati, toifa?: string) => ({
  id,
  matn: [raqam, toifa, sanaMatn(sana), pulMatn(summaTiyin)].filter(Boolean).join(" · "),
});

/** A batch's cost by its parts, with the documents behind them. */
export function TannarxTafsiloti({ batchId }: { batchId: string }) {
  const { u } = useTema();
  const { och, tabdaOch } = useNavAmallar();
  const y = useYuklash<PartiyaHisoboti>(partiyaHisobotYoli(batchId));
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Tannarx tafsiloti"
      cta={(h) =>
        h && (
          <AsosiyTugma
            matn="Hisobotni eksport qilish"
            onPress={() => och({ nom: "eksport", turi: "PARTIYA", id: batchId })}
          />
        )
      }
    >
      {(h) => (
        <>
          <OqishMaydon sarlavha="Partiya / holat" qiymat={`${h.partiya.kod} · ${h.partiya.holat}`} />
          <Text style={u.izoh}>
            {sanaMatn(h.partiya.boshlangan)} — {sanaMatn(h.partiya.tugash)}
          </Text>
          <Qismlar h={h} />
          <HisobKarta
            sarlavha="Partiya tannarxi (umumiy ulush bilan)"
            qiymat={h.tannarx.jamiTiyin == null ? tannarxYoqSababi(h.tannarx) : pulMatn(h.tannarx.jamiTiyin)}
            belgi="doc.cost"
          />
          <OqishMaydon
            sarlavha="Hisoblash asosi"
            qiymat="Hujjat va taqsimot bo'yicha: yem — sarf (xarid emas), xizmat — hisoblangan hujjat (to'lov emas)"
          />
          <GuruhSarlavha matn={`Sof savdo · ${pulMatn(h.sofSavdoTiyin)}`} />
          {h.hujjatlar.sotuvlar.length === 0 && <Text style={u.matn}>Sotuv hujjati yo'q.</Text>}
          {h.hujjatlar.sotuvlar.map(({ id, raqam, sana }) => (
            <KartaQator
              key={id}
              belgi="doc.outline"
              sarlavha={`${raqam} · ${sanaMatn(sana)}`}
              onPress={() => tabdaOch("savdo", { nom: "savdoHujjat", id })}
            />
          ))}
        </>
      )}
    </HisobotSahifa>
  );
}

function Qismlar({ h }: { h: PartiyaHisoboti }) {
  const { och } = useNavAmallar();
  const { usul, hujjatlar, umumiyTafsil, tannarx } = h;
  const q = tannarxQismlari(tannarx);
  const xaridOch = (id: string) => och({ nom: "xaridTafsilot", id });
  return (
    <>
      <Komponent
        belgi="chick"
        nom="Jo'ja kirimi"
        tiyin={q.joja}
        usul={usul.joja}
        yoqMatn="kiritilmagan"
        hujjatlar={hujjatlar.xaridlar.map((d) => hujjat(d))}
        onHujjat={xaridOch}
      />
      <Komponent belgi="feed.sacks" nom="Sarflangan yem" tiyin={q.yem} usul={usul.yem} />
      <Komponent
        belgi="expense.service"
        nom="Xizmatlar"
        tiyin={q.xizmat}
        usul={usul.xizmat}
        hujjatlar={hujjatlar.xarajatlar.map((d) => hujjat(d, d.toifa))}
      />
      <Komponent
        belgi="purchase.bag"
        nom={XARID_TANNARX_NOMI}
        tiyin={q.xarid}
        usul={
          q.xarid == null
            ? xaridYoqSababi(tannarx)
            : (usul.xarid ?? "Partiyaga bog'langan dori · sarf · jihoz xaridlari")
        }
        yoqMatn="hisoblanmadi"
        hujjatlar={hujjatlar.boshqaXaridlar?.map((d) => hujjat(d))}
        onHujjat={xaridOch}
      />
      <Komponent
        belgi="chart.pie.share"
        nom="Umumiy xarajat ulushi"
        tiyin={q.umumiy}
        usul={q.umumiy == null && umumiyTafsil?.xato ? `Hisoblanmadi — ${umumiyTafsil.xato}` : usul.umumiy}
      />
    </>
  );
}
