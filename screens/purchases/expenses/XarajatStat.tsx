import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi, XarajatRejimi, XarajatStatJavobi } from "@/data/expenses/javoblar";
import { xarajatStatYoli } from "@/data/expenses/yollar";
import { useDavr } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import type { KalitNom } from "@/domain/core/turlar";
import { pulSon } from "@/domain/trade/summa";
import { xarajatJamiSarlavha, xaridPodaIzohi } from "@/domain/trade/xarajatStatistikasi";
import { toifaIkonkasi } from "@/ui/expenses/toifaKorinishi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { UlushQatori } from "./statQismlari";
import { bogKaliti } from "./xarajatFormasi";

const SARLAVHA = "Xarajatlar";
const ESKI = "ESKI";
const REJIMLAR: readonly KalitNom<XarajatRejimi>[] = [
  { kalit: "HISOBLANGAN", nom: "Hisoblangan" },
  { kalit: "TOLANGAN", nom: "To'langan" },
];
const JAMI_NOMI: Readonly<Partial<Record<string, string>>> = {
  BROYLER: "Partiyaning o'z xarajati",
  PODA: "Podaning o'z xarajati",
  UMUMIY: "Umumxo'jalik xarajati",
};

export interface XarajatStatProps {
  bog?: string;
  rejim?: XarajatRejimi;
}

/** What the period's spending went to. */
export function XarajatStat({ bog: berilgan, rejim = "HISOBLANGAN" }: XarajatStatProps) {
  const { u } = useTema();
  const { och, almashtir } = useNavAmallar();
  const davr = useDavr();
  const yozadi = useQator("xarajat.yozish:xarajat");
  const katalogYuki = useYuklash<XarajatKatalogi>(yozadi ? OFLAYN_YOL.xarajatKatalog : null);
  const katalog = katalogYuki.data;
  const kutiladi = yozadi && katalogYuki.holat === "yuklanmoqda" && katalog == null;
  const partiya = katalog?.boglar.find((b) => b.turi === "BROYLER" && b.id);
  const bog = berilgan ?? (kutiladi ? null : partiya ? bogKaliti(partiya) : "HAMMASI");
  const yuklash = useOziniYuklash<XarajatStatJavobi>(bog && xarajatStatYoli({ davr, bog }, rejim));
  if (bog == null) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(katalogYuki)} />;

  const stat = yuklash.data;
  const boglar = katalog?.boglar.map((b) => ({ id: bogKaliti(b), matn: b.nom })) ?? [
    { id: "UMUMIY", matn: "Umumxo'jalik" },
  ];
  const podaIzohi = xaridPodaIzohi(bog);
  const qatorManzili = (q: XarajatStatJavobi["qatorlar"][number]) => {
    if (q.kalit === ESKI) return undefined;
    if (q.kalit === stat?.oylikToifaId) return () => och({ nom: "oylikTafsilot", bog });
    const templateKey = q.templateKey ?? undefined;
    return () => och({ nom: "toifaTafsilot", otaId: q.kalit, nom2: q.nom, rejim, bog, templateKey });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={<AsosiyTugma matn="Oylik tafsiloti" onPress={() => och({ nom: "oylikTafsilot", bog })} />}
    >
      <TanlovMaydon
        sarlavha="Ko'lam"
        belgi="expense.rent"
        variantlar={[{ id: "HAMMASI", matn: "Butun xo'jalik" }, ...boglar]}
        tanlangan={bog}
        onTanla={(yangi) => almashtir({ nom: "xarajatStat", bog: yangi, rejim })}
      />
      <Tablar
        yumshoq
        variantlar={REJIMLAR}
        tanlangan={rejim}
        onTanla={(yangi) => almashtir({ nom: "xarajatStat", bog, rejim: yangi })}
      />
      {stat ? (
        <>
          <HisobKarta
            katta
            sarlavha={xarajatJamiSarlavha(JAMI_NOMI[bog.split(":")[0] ?? ""] ?? "Jami xarajat", stat)}
            belgi="chart.bars.rising"
            qiymat={pulSon(stat.jamiTiyin)}
          />
          {stat.qatorlar.length === 0 && <Text style={u.matn}>Bu davrda xarajat yozilmagan.</Text>}
          {podaIzohi && <Info matn={podaIzohi} />}
          {stat.qatorlar.map((q) => (
            <UlushQatori
              key={q.kalit}
              ikonka={toifaIkonkasi(q.templateKey, q.ikonka)}
              nom={q.nom}
              summa={q.summaTiyin}
              yopiq={stat.summalarYopiq === true}
              ulush={q.ulush}
              izoh={q.izoh}
              onPress={qatorManzili(q)}
            />
          ))}
        </>
      ) : (
        <YuklashTanasi {...yuklashHolati(yuklash)} />
      )}
    </Sahifa>
  );
}
