import { useYuklash } from "@/data/cache/useYuklash";
import { type PartiyaHisoboti, partiyaHisobotYoli } from "@/data/reports/javoblar";
import { muhrOgohi, qoldiqMatni } from "@/data/reports/matnlar";
import { pulMatn } from "@/domain/core/pul";
import { JOJA_NARXI_YOQ_BELGI, jojaNarxsizmi, tannarxYoqSababi } from "@/domain/trade/partiyaPulJavobi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";

/** What one batch earned. */
export function PartiyaNatijasi({ batchId }: { batchId: string }) {
  const { och } = useNavAmallar();
  const y = useYuklash<PartiyaHisoboti>(partiyaHisobotYoli(batchId));
  return (
    <HisobotSahifa
      y={y}
      sarlavha={(h) =>
        h ? `${h.partiya.kod} · ${h.dastlabki ? "Dastlabki natija" : "Yakuniy natija"}` : "Partiya natijasi"
      }
      cta={(h) =>
        h && (
          <AsosiyTugma
            matn="Tafsilotlarni ochish"
            onPress={() => och({ nom: "tannarxTafsiloti", batchId })}
          />
        )
      }
    >
      {(h) => (
        <>
          <Holati h={h} />
          <Pul h={h} />
          <OqishMaydon sarlavha="Qoldiq va qarz" qiymat={qoldiqMatni(h.qoldiq)} />
          <KartaQator
            belgi="doc.cost"
            sarlavha="Tannarx tafsiloti"
            izoh="Jo'ja · Yem · Xizmat · Xaridlar · Umumiy"
            onPress={() => och({ nom: "tannarxTafsiloti", batchId })}
          />
          <KartaQator
            belgi="chart.bars.rising"
            sarlavha="Broyler samaradorligi"
            izoh="FCR · chiqim ulushi"
            onPress={() => och({ nom: "broylerSamaradorligi", batchId })}
          />
        </>
      )}
    </HisobotSahifa>
  );
}

function Holati({ h }: { h: PartiyaHisoboti }) {
  const ogoh = muhrOgohi(h);
  return (
    <>
      <OqishMaydon sarlavha="Holat" qiymat={h.partiya.holat} />
      {h.dastlabki && (
        <HolatChizigi
          turi="axborot"
          matn="Partiya yopilmagan — natija dastlabki, yakuniy natija sifatida qaralmaydi."
        />
      )}
      {h.muhr?.holat === "MUHRSIZ_ESKI" && <Nishon matn="Muhrsiz (eski)" turi="neytral" />}
      {jojaNarxsizmi(h.tannarx) && <Nishon matn="Jo'ja narxi kiritilmagan" turi="neytral" />}
      {ogoh != null && <HolatChizigi turi="ogohlantirish" matn={ogoh} />}
    </>
  );
}

function Pul({ h }: { h: PartiyaHisoboti }) {
  const { u } = useTema();
  const { tannarx, foydaTiyin } = h;
  const foydaYoq = jojaNarxsizmi(tannarx) ? JOJA_NARXI_YOQ_BELGI : "Ma'lumot yo'q";
  return (
    <>
      <OqishMaydon sarlavha="Sof savdo" qiymat={pulMatn(h.sofSavdoTiyin)} />
      <OqishMaydon
        sarlavha="Partiya tannarxi (umumiy ulush bilan)"
        qiymat={tannarx.jamiTiyin == null ? tannarxYoqSababi(tannarx) : pulMatn(tannarx.jamiTiyin)}
      />
      <HisobKarta
        sarlavha={h.dastlabki ? "Partiya foydasi (dastlabki)" : "Partiya foydasi"}
        qiymat={foydaTiyin == null ? foydaYoq : pulMatn(foydaTiyin)}
        belgi="money.coins.stack"
      />
      <Text style={u.izoh}>Foyda — pul qoldig'i yoki tushum emas: sof savdo − tannarx.</Text>
    </>
  );
}
