import { broylerQiyofasi } from "@/domain/core/partiya";
import type { IkonkaId } from "./ikonkalar";

export const QIYOFA_BELGISI = {
  JOJA: "revavez.chick.hero",
  OSMIR: "revavez.pullet.hero",
  TOVUQ: "revavez.hen.hero",
} as const satisfies Record<string, IkonkaId>;

/** The picture of a batch grows with its birds. */
export const qiyofaIkonkasi = (yoshKun: number | null): IkonkaId =>
  QIYOFA_BELGISI[broylerQiyofasi(yoshKun) ?? "TOVUQ"];
