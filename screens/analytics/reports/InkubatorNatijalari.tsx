import { useYuklash } from "@/data/cache/useYuklash";
import {
  type InkubatorNatijalariJavobi,
  NATIJA_KESIMLARI,
  type NatijaKesimi,
  sorovYoli,
} from "@/data/reports/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { foizMatn, sonMatn } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { KartaQator } from "@/ui/kit/KartaQator";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HisobotSahifa } from "./HisobotSahifa";

export interface InkubatorNatijalariProps {
  davr?: DavrKalit;
  kesim?: NatijaKesimi;
}

/** A month's hatches. */
export function InkubatorNatijalari({ davr, kesim = "PARTIYA" }: InkubatorNatijalariProps) {
  const { och, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  const y = useYuklash<InkubatorNatijalariJavobi>(sorovYoli("/hisobot/inkubator", { kesim, davr }));
  const boshqasi = (yangi: InkubatorNatijalariProps) => almashtir({ nom: "inkubatorNatijalari", ...yangi });
  // Beside the rows that they sort, or alone where those can't be loaded
  const kesimlar = (
    <Tablar
      variantlar={NATIJA_KESIMLARI}
      tanlangan={kesim}
      onTanla={(yangi) => boshqasi({ ...(davr !== undefined && { davr }), kesim: yangi })}
    />
  );
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Inkubator natijalari"
      boshqaruv={(javob) => (
        <>
          <DavrTanlov
            bugun={bugun}
            davr={javob?.davr ?? davr ?? bugun.slice(0, 7)}
            onTanla={(yangi) => boshqasi({ davr: yangi, kesim })}
          />
          {!javob && y.holat === "xato" && kesimlar}
        </>
      )}
      cta={(javob) => {
        const batchId = javob?.qatorlar.flatMap((q) => q.ids)[0];
        if (!javob) return null;
        return batchId === undefined ? (
          <AsosiyTugma matn="Partiyani ochish — natija yo'q" ochiq={false} onPress={() => {}} />
        ) : (
          <AsosiyTugma matn="Partiyani ochish" onPress={() => och({ nom: "inkZanjir", batchId })} />
        );
      }}
    >
      {(javob) => (
        <>
          <Jami jami={javob.jami} />
          <GuruhSarlavha matn="Natija kesimi" />
          {kesimlar}
          <Kesim qatorlar={javob.qatorlar} />
        </>
      )}
    </HisobotSahifa>
  );
}

function Jami({ jami: j }: { jami: InkubatorNatijalariJavobi["jami"] }) {
  const { u } = useTema();
  const { aniq, baho, yoq } = j.uruglanishQamrovi;
  return (
    <>
      {j.partiyalar === 0 && (
        <HolatChizigi turi="axborot" matn="Bu davrda chiqish natijasi yozilgan partiya yo'q." />
      )}
      <OqishMaydon sarlavha="Qo'yilgan tuxum" qiymat={`${sonMatn(j.qoyilgan)} dona`} />
      <OqishMaydon
        sarlavha="Urug'langan (aniq tekshiruv)"
        qiymat={j.uruglangan == null ? "Ma'lumot yo'q" : `${sonMatn(j.uruglangan)} dona`}
      />
      <Text style={u.izoh}>
        Urug'lanish: {aniq} ta to'liq tahlil · {baho} ta namuna (bahoga kirmaydi) · {yoq} ta tekshirilmagan
      </Text>
      <OqishMaydon
        sarlavha="Chiqqan / sog'lom"
        qiymat={`${sonMatn(j.chiqqan)} / ${sonMatn(j.soglom)} jo'ja`}
      />
      <HisobKarta sarlavha="Jami chiqish" qiymat={foizMatn(j.jamiChiqish)} belgi="chick.hatching" />
      <OqishMaydon sarlavha="Urug'langandan chiqish" qiymat={foizMatn(j.uruglangandanChiqish)} />
      <OqishMaydon sarlavha="Sog'lom chiqish" qiymat={foizMatn(j.soglomChiqish)} />
      <Text style={u.izoh}>Foizlar sonlar yig'indisidan qayta hisoblanadi (o'rtacha foiz emas).</Text>
      {j.jarayonda > 0 && (
        <HolatChizigi turi="axborot" matn={`${j.jarayonda} ta partiya hali jarayonda — natijaga kirmagan.`} />
      )}
    </>
  );
}

function Kesim({ qatorlar }: Pick<InkubatorNatijalariJavobi, "qatorlar">) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  return (
    <>
      {qatorlar.length === 0 && <Text style={u.matn}>Bu davrda natija yo'q.</Text>}
      {qatorlar.map((q) => {
        const yagona = q.ids.length === 1 ? q.ids[0] : undefined;
        return (
          <KartaQator
            key={q.nom}
            belgi="eggs.group"
            sarlavha={q.nom}
            izoh={`Qo'yilgan ${sonMatn(q.qoyilgan)} · chiqqan ${sonMatn(q.chiqqan)} · ${foizMatn(q.jamiChiqish)} · sog'lom ${foizMatn(q.soglomChiqish)}`}
            onPress={yagona === undefined ? undefined : () => och({ nom: "inkZanjir", batchId: yagona })}
          />
        );
      })}
    </>
  );
}
