import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { DARVOZA_OCHIQ, useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { OMBOR_BOSHQA_AMALLAR, type OmborBoshqaAmal } from "./omborAmallari";

const GURUHLAR = [
  { guruh: "amal", sarlavha: "Ombor amallari" },
  { guruh: "malumot", sarlavha: "Ma'lumotnoma" },
] as const;

function manzili({ kalit }: OmborBoshqaAmal): EkranMarshruti {
  if (kalit === "yemZaxirasi" || kalit === "mahsulotQoshish" || kalit === "omborQoshish")
    return { nom: kalit };
  return { nom: "omborAmal", amal: kalit };
}

/** What else can be done in the warehouse. */
export function OmborAmallar() {
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const darvozalar = {
    ombor: useNavbatsizAmalDarvozasi("ombor"),
    boshlangichQoldiq: useNavbatsizAmalDarvozasi("boshlangichQoldiq"),
  };
  const qator = (a: OmborBoshqaAmal, i: number) => {
    const mumkin = a.ruxsat == null || ruxsat(a.ruxsat);
    const { nofaol, sabab } = a.navbatsiz ? darvozalar[a.navbatsiz] : DARVOZA_OCHIQ;
    return (
      <GuruhQatori
        key={a.kalit}
        birinchi={i === 0}
        ajratgichChap={AJRATGICH_CHAP}
        chap={<Plitka ikonka={a.ikonka} />}
        sarlavha={a.matn}
        izoh={mumkin ? (sabab ?? a.izoh) : "Ruxsat yo'q"}
        izohSatr={2}
        ochiq={mumkin && !nofaol}
        onPress={() => och(manzili(a))}
      />
    );
  };
  return (
    <Sahifa ichki kattaSarlavha sarlavha="Boshqa amallar" orqaMatn="Ombor">
      {GURUHLAR.map(({ guruh, sarlavha }) => (
        <GuruhKarta key={guruh} sarlavha={sarlavha}>
          {OMBOR_BOSHQA_AMALLAR.filter((a) => a.guruh === guruh).map(qator)}
        </GuruhKarta>
      ))}
    </Sahifa>
  );
}
