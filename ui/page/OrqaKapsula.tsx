import { useNav } from "@/ui/nav/nav";
import { OrqagaTugma, otaNomi } from "@/ui/nav/OrqagaTugma";
import type { SahifaProps } from "./turlar";

/** The way back from an inner page, called after the page below it. */
export function OrqaKapsula({
  orqaTur = "orqa",
  orqaMatn,
  onOrtga,
}: Pick<SahifaProps, "orqaTur" | "orqaMatn" | "onOrtga">) {
  const { oldingi, tab, orqaga } = useNav();
  return <OrqagaTugma tur={orqaTur} matn={orqaMatn ?? otaNomi(oldingi, tab)} onPress={onOrtga ?? orqaga} />;
}
