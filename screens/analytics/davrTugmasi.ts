import { kunFarqi, kunOy } from "@/domain/core/sana";
import type { SanaKalit, TanlanganDavr } from "@/domain/core/turlar";

/** A period as its button names it. */
export function davrMatni(davr: TanlanganDavr, butunMatn: string): string {
  if (davr.tur === "butun") return butunMatn;
  const { dan, gacha } = davr;
  return dan === gacha ? kunOy(dan) : `${kunOy(dan)} – ${kunOy(gacha)}`;
}

/** How old a batch was in a period, from its age today. */
export function davrYoshi(yoshKun: number, bugun: SanaKalit) {
  const yoshi = (sana: SanaKalit) => yoshKun - kunFarqi(sana, bugun);
  return (dan: SanaKalit, gacha: SanaKalit): string => {
    const [boshi, oxiri] = [yoshi(dan), yoshi(gacha)];
    return boshi === oxiri ? `${boshi}-kun` : `${boshi}–${oxiri}-kun`;
  };
}
