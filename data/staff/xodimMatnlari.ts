import { ruxsatliBolimlarSoni } from "@/access/matritsa";
import type { XodimYozuvi } from "./javoblar";
import { aslJoyTanlovi, joyMatni, tanlanganJoylar } from "./joyTanlovi";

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

export const JOY_TANLANG = "Tanlang";

/** The employee's places in a row. One who was moved away from all of them sees nothing, and needs others. */
export function yozuvJoyMatni(y: XodimYozuvi, tanlov = aslJoyTanlovi(y), farmIds = y.farmIds): string {
  const xonalar = y.xonalar ?? [];
  const partiyaVariantlari = y.partiyaVariantlari ?? [];
  const tanlangan = tanlanganJoylar(tanlov);
  const boshqaFermada = (id: string) =>
    [...xonalar, ...partiyaVariantlari].some((b) => b.id === id && !farmIds.includes(b.farmId));
  if (joyCheklanadi(y) && !y.hammasi && tanlangan.length > 0 && tanlangan.every(boshqaFermada))
    return JOY_TANLANG;
  return joyMatni(tanlov, xonalar, partiyaVariantlari, joyCheklanadi(y));
}

/** Whether the signed-in user may open a row for this employee; undefined leaves it to his own rows. */
export function qatorBerishi(y: XodimYozuvi): ((id: string) => boolean) | undefined {
  if (!y.qatorlar) return undefined;
  const mumkin = new Set(y.qatorlar.filter((q) => q.berishMumkin === true).map((q) => q.id));
  return (id) => mumkin.has(id);
}
