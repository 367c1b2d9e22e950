import { MINUS } from "@/domain/core/matn";
import { somMatn } from "@/domain/core/pul";
import type { SotuvBekorHolati } from "./javoblar";

/** Cancelling a sent sale: the reasons to choose from, whether it is possible, and what it undoes. */

export const BEKOR_SABAB_CHIPLARI = ["Xato yozilgan", "Mijoz voz kechdi", "Takror kiritilgan"] as const;
/** The choice that asks for a reason in the user's own words. */
export const BEKOR_SABAB_BOSHQA = "BOSHQA";

export function bekorSababi(chip: string | null, yozilgan: string): string {
  return chip === BEKOR_SABAB_BOSHQA ? yozilgan.trim() : (chip ?? "");
}

/** The tiles that edit and cancel a sale: locked, with the reason under them. */
export interface BekorPlitkaHolati {
  korinadi: boolean;
  yopiq: boolean;
  sabab: string | null;
}

export function bekorPlitkaHolati(p: {
  ruxsat: boolean;
  bekor: boolean;
  /** Of the queue's gate for writes that can't wait. */
  darvoza: { nofaol: boolean; sabab: string | null };
  holat: SotuvBekorHolati | null;
  xato: string | null;
}): BekorPlitkaHolati {
  if (!p.ruxsat || p.bekor) return { korinadi: false, yopiq: true, sabab: null };
  const yopiq = (sabab: string | null) => ({ korinadi: true, yopiq: true, sabab });
  if (p.darvoza.nofaol) return yopiq(p.darvoza.sabab);
  if (!p.holat) return yopiq(p.xato);
  return p.holat.mumkin ? { korinadi: true, yopiq: false, sabab: null } : yopiq(p.holat.sabab);
}

export interface BekorTasirQatori {
  nom: string;
  qiymat: string;
  /** Shown as a decrease. */
  ayirma: boolean;
}

export function bekorTasirQatorlari(holat: SotuvBekorHolati): BekorTasirQatori[] {
  const qatorlar: [nom: string, tiyin: number, ayirma: boolean][] = [
    ["Mijoz qarzi", holat.qarzdanChiqadiTiyin, true],
    ["Kassadan qaytadi", holat.pulQaytadiTiyin, true],
    ["Mijoz avansi o'zgarmaydi", holat.avansQoladiTiyin, false],
  ];
  return qatorlar
    .filter(([, tiyin]) => tiyin > 0)
    .map(([nom, tiyin, ayirma]) => ({ nom, qiymat: `${ayirma ? MINUS : ""}${somMatn(tiyin)}`, ayirma }));
}
