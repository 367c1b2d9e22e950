import { mingdanBir } from "@/domain/core/miqdor";
import { kiritishXomi, sigimXatosi } from "@/domain/core/son";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export interface YozilganMiqdor {
  xato: string | null;
  qiymat: number | null;
  /** In thousandths. */
  ming: number | null;
}

/** A number as typed: what is wrong with it, or what it says. */
export function yozilganMiqdor(matn: string, kasr: number): YozilganMiqdor {
  const o = maydonniOqi(matn, kasr);
  const xato = o.ok ? sigimXatosi(o.qiymat) : o.xato;
  if (xato != null || !o.ok || o.qiymat == null) return { xato, qiymat: null, ming: null };
  return { xato: null, qiymat: o.qiymat, ming: mingdanBir(kiritishXomi(matn)) };
}
