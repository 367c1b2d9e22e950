import { useQator } from "@/data/session/ruxsatlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { TanlovMaydon } from "./TanlovMaydon";
import type { TanlovMaydonProps } from "./turlar";

/** Chooses a partner. One who isn't there yet is added on the way; the form waits meanwhile. */
export function HamkorMaydon(
  p: Pick<TanlovMaydonProps, "sarlavha" | "variantlar" | "tanlangan" | "onTanla">,
) {
  const { och } = useNavAmallar();
  const qoshadi = useQator("hamkor.boshqarish:qoshish");
  return (
    <TanlovMaydon
      {...p}
      majburiy
      belgi="expense.salary"
      amal={qoshadi ? { matn: "Yangi hamkor", onPress: () => och({ nom: "hamkorForma" }) } : undefined}
    />
  );
}
