import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import { YONALISHLAR_MOBIL, type Yonalish } from "@/domain/core/yonalish";
import type { Yozuvchi } from "../ledger";
import type { Partiya, Poda, Xojalik } from "../turlar";
import { notogri } from "../xato";

/** What a batch and a flock have in common when something is written for them. */
export interface Birlik {
  id: string;
  kod: string;
  xonaId: string;
  yonalish: "broyler" | "tuxumchi" | "ona-poda";
  boshlangan: SanaKalit;
  ochiq: boolean;
  /** Said when it takes no more records. */
  yopiqMatni: string;
}

export const partiyaBirligi = (p: Partiya): Birlik => ({
  id: p.id,
  kod: p.kod,
  xonaId: p.xonaId,
  yonalish: "broyler",
  boshlangan: p.kelganSana,
  ochiq: kunlikQaydKutiladimi(p.bosqich),
  yopiqMatni: `Partiya «${partiyaHolatMatni(p.bosqich)}» bosqichida — yozuv yopiq.`,
});

export const podaBirligi = (p: Poda): Birlik => ({
  id: p.id,
  kod: p.kod,
  xonaId: p.xonaId,
  yonalish: p.turi === "TUXUMCHI" ? "tuxumchi" : "ona-poda",
  boshlangan: p.joylashganSana,
  ochiq: p.yopilganSana === null,
  yopiqMatni: "Poda «Yopilgan» — yozuv yopiq.",
});

/** From its first batch, flock or machine on the farm is of that direction, too. */
export function yonalishQosh(d: Yozuvchi, yangi: Yonalish): void {
  const { yonalishlar } = d.x;
  d.ozgartir(d.x, { yonalishlar: YONALISHLAR_MOBIL.filter((y) => y === yangi || yonalishlar.includes(y)) });
}

/** The batch or flock that a form books its money to; null for the whole farm. */
export function bogOqi(x: Xojalik, bog: unknown): string | null {
  const { turi, id } = Object(bog);
  if (turi === "UMUMIY") return null;
  const birliklar = turi === "BROYLER" ? x.partiyalar : turi === "PODA" ? x.podalar : [];
  const birlik = birliklar.find((b) => b.id === id);
  if (!birlik) throw notogri("Partiya yoki poda topilmadi");
  return birlik.id;
}
