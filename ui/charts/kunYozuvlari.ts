import type { YoshBirlik } from "@/data/analytics/javoblar";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import { sonMatn, yaxlit } from "@/domain/core/son";
import type { AnalitikaKuni } from "@/domain/core/turlar";

type Kun = Pick<AnalitikaKuni, "sana" | "yosh" | "bugunmi">;

/** How a day's spoken line begins. */
export function kunNomi(kun: Kun, yoshBirlik: YoshBirlik): (string | null)[] {
  return [kun.bugunmi ? "Bugun" : kunOy(kun.sana), yoshMatni(kun.yosh, yoshBirlik)];
}

/** How the line under a chart begins. */
export function kunBoshi(kun: Kun, yoshBirlik: YoshBirlik): (string | null)[] {
  return [yoshMatni(kun.yosh, yoshBirlik) ?? kunOy(kun.sana), kun.bugunmi ? "bugun" : null];
}

/** Today's value is what there is so far. */
export function hozircha(kun: Kun, matn: string): string {
  return kun.bugunmi ? `${matn} (hozircha)` : matn;
}

export function kunXYorligi(kun: Kun, yoshBirlik: YoshBirlik): string {
  return yoshBirlik === "kun" && kun.yosh != null ? String(kun.yosh) : kunOy(kun.sana);
}

/** A value of an axis: with one decimal where it needs it. */
export function oqSoni(qiymat: number): string {
  return sonMatn(qiymat, Number.isInteger(yaxlit(qiymat, 6)) ? 0 : 1);
}
