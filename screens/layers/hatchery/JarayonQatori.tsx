import type { InkubatsiyaQatori } from "@/data/hatchery/javoblar";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import type { NishonProps } from "@/ui/kit/turlar";
import { useTema } from "@/ui/theme/tema";
import { InkQatori } from "./InkQatori";
import { KunChizigi } from "./KunChizigi";

interface Props {
  p: InkubatsiyaQatori;
  birinchi: boolean;
  onPress: () => void;
}

function kunMatni(p: InkubatsiyaQatori): string {
  if (p.muddatiOtgan && kiritilganmi(p.muddatOtganKun)) return `+${sonMatn(p.muddatOtganKun)} kun`;
  return kiritilganmi(p.qolganKun) ? `${sonMatn(p.qolganKun)} kun` : `${sonMatn(p.kun)}-kun`;
}

/** What a setting waits for; an overdue one says only that. */
function holatNishoni({ muddatiOtgan, holatMatni, keyingiQadam }: InkubatsiyaQatori): NishonProps {
  if (muddatiOtgan) return { turi: "xato", matn: holatMatni };
  const shoshilinch = keyingiQadam?.tur === "KOCHIRISH" || keyingiQadam?.tur === "CHIQARISH";
  return { turi: shoshilinch ? "ogohlantirish" : "axborot", matn: keyingiQadam?.matn ?? holatMatni };
}

/** A setting of eggs among others: its day, and what it waits for. */
export function JarayonQatori({ p, birinchi, onPress }: Props) {
  const { r } = useTema();
  const otgan = p.muddatiOtgan === true;
  return (
    <InkQatori
      birinchi={birinchi}
      ikonka={p.mijozniki ? "expense.salary" : "egg.single"}
      fon={otgan ? r.yomonYumshoq : r.urguYumshoq}
      nomi={[p.kod, p.lotoklar].filter(Boolean).join(" · ")}
      izoh={`${sonMatn(p.qoyilgan)} tuxum · ${sonMatn(p.kun)}-kun${p.mijozniki ? " · mijoz tuxumi" : ""}`}
      son={kunMatni(p)}
      nishon={holatNishoni(p)}
      xavf={otgan}
      onPress={onPress}
    >
      {kiritilganmi(p.jarayonKun) && <KunChizigi kun={p.kun} jarayonKun={p.jarayonKun} otgan={otgan} />}
    </InkQatori>
  );
}
