import { sarfKiritishXatosi } from "@/domain/core/sarf";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export interface BakLitri {
  /** What can be written down. */
  litr: number | null;
  /** Under the field; nothing while it is empty. */
  xato: string | null;
  /** What the button says in place of "Saqlash". */
  talab: string | null;
}

/** The litres of a tank as they are typed. */
export function bakLitri(matn: string): BakLitri {
  const oqilgan = maydonniOqi(matn, 3);
  const son = oqilgan.ok ? oqilgan.qiymat : null;
  if (son == null)
    return { litr: null, xato: oqilgan.ok ? null : oqilgan.xato, talab: "Majburiy: bak litri" };
  const xato = sarfKiritishXatosi(son);
  return { litr: xato ? null : son, xato, talab: xato && `Majburiy: ${xato}` };
}
