import { ShaklXato } from "../net/xato";
import type { MenProfili } from "./javoblar";
import type { OilaKechikishi } from "./oila";
import type { SessiyaHolati } from "./turlar";

/** The session's state and the rules that read the profile. */

export interface Holat {
  holat: SessiyaHolati;
  token: string | null;
  men: MenProfili | null;
  xojalikId: string | null;
  boshlashXatosi: string | null;
  tanlovKerak: boolean;
  parolKerak: boolean;
  joriyParolMalum: boolean;
  oilaKechikish: OilaKechikishi | null;
}

export const BOSH_HOLAT: Holat = {
  holat: "yuklanmoqda",
  token: null,
  men: null,
  xojalikId: null,
  boshlashXatosi: null,
  tanlovKerak: false,
  parolKerak: false,
  joriyParolMalum: false,
  oilaKechikish: null,
};

/** An answer without these would break every screen. */
export function menTekshir(javob: unknown): MenProfili {
  const m = javob as Partial<MenProfili> | null;
  if (!m?.foydalanuvchi?.id) throw new ShaklXato("men.foydalanuvchi.id");
  if (!Array.isArray(m.ruxsatlar)) throw new ShaklXato("men.ruxsatlar");
  if (!Array.isArray(m.xojaliklar)) throw new ShaklXato("men.xojaliklar");
  return m as MenProfili;
}

/** The given farm while the profile has it, else the profile's first. */
export function xojalikQarori(men: MenProfili, id: string | null): string | null {
  const bor = men.xojaliklar.some((x) => x.id === id);
  return bor ? id : (men.xojaliklar[0]?.id ?? null);
}
