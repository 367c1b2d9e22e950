import { kunlikQaydKutiladimi, partiyaHolatMatni } from "@/domain/core/partiya";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Partiya, Poda } from "../turlar";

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
