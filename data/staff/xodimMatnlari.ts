import { ruxsatliBolimlarSoni } from "@/access/matritsa";
import type { XodimYozuvi } from "./javoblar";
import { aslJoyTanlovi, joyMatni } from "./joyTanlovi";

/** What the pages of one employee call the same things. */

const BIRIKTIRILMAGAN = "Biriktirilmagan";

export function fermaMatni(
  { hammasi, xojaliklar }: Pick<XodimYozuvi, "hammasi" | "xojaliklar">,
  farmIds: readonly string[],
): string {
  if (hammasi) return "Barcha fermalar";
  const [birinchi] = farmIds;
  if (birinchi === undefined) return BIRIKTIRILMAGAN;
  const nom = farmIds.length === 1 ? xojaliklar.find((x) => x.id === birinchi)?.nom : undefined;
  return nom ?? `${farmIds.length} ta`;
}

export const loginMatni = ({ login, identifikator }: XodimYozuvi["xodim"]): string =>
  login || identifikator || "—";

export const bolimMatni = (ruxsatlar: readonly string[]): string =>
  `${ruxsatliBolimlarSoni(ruxsatlar)} bo'lim`;

export const joyCheklanadi = (y: XodimYozuvi): boolean => y.joyCheklanadi !== false;

export const yozuvJoyMatni = (y: XodimYozuvi): string =>
  joyMatni(aslJoyTanlovi(y), y.xonalar ?? [], y.partiyaVariantlari ?? [], joyCheklanadi(y));

/** Whether the signed-in user may open a row for this employee; undefined leaves it to his own rows. */
export function qatorBerishi(y: XodimYozuvi): ((id: string) => boolean) | undefined {
  if (!y.qatorlar) return undefined;
  const mumkin = new Set(y.qatorlar.filter((q) => q.berishMumkin === true).map((q) => q.id));
  return (id) => mumkin.has(id);
}
