import type { TemaRanglari, TemaRejimi } from "@/ui/theme/ranglar";
import { temaRang } from "@/ui/theme/ranglar";
import type { IkonkaId } from "./ikonkalar";
import { VEKTOR_SIYOH } from "./vector/siyoh";

/** One-colour pictures that take a tint. None today: every picture keeps its own colours. */
export const PNG_MONOXROM: ReadonlySet<IkonkaId> = new Set();

export function pngTint(
  id: IkonkaId,
  r: TemaRanglari,
  rang?: string,
  monoxrom: ReadonlySet<IkonkaId> = PNG_MONOXROM,
): string | undefined {
  return monoxrom.has(id) ? (rang ?? r.matn) : undefined;
}

const SIYOHLAR = {
  yorug: siyohlar(temaRang.yorug),
  qorongi: siyohlar(temaRang.qorongi),
};

function siyohlar(r: TemaRanglari): Record<string, string | undefined> {
  return {
    [VEKTOR_SIYOH.matn.toLowerCase()]: r.matn,
    [VEKTOR_SIYOH.matn2.toLowerCase()]: r.matn2,
    [VEKTOR_SIYOH.oraliq.toLowerCase()]: r.karta,
  };
}

/** The drawing with its inks turned into the colours of the mode; all other colours stay. */
export function vektorTemada(svg: string, rejim: TemaRejimi): string {
  return svg.replace(/#[0-9a-f]{3,8}(?![0-9a-f])/gi, (rang) => SIYOHLAR[rejim][rang.toLowerCase()] ?? rang);
}
