/*
 * Supports giving a customer's advance back: whether to offer it, whether the amount is allowed,
 * the texts to show and the data to send. The amounts on the customer are of unknown type, so they
 * are read through `erkinAvansTiyin` and `bandAvansTiyin`, which turn unusable values into 0. The
 * free part decides both the offer and, passed in by the caller, the upper limit.
 */
import type { SanaKalit } from "@/domain/core/turlar";
import { pulSom } from "./summa";
import { hisobChiqimXatosi } from "./tolov";

/** Rows that giving an advance back needs, both of them. */
export const AVANS_QAYTARISH_KALITLARI = ["pul.yozish:tolov", "taminotchi.tolov:mijoz-avans"] as const;
export const AVANS_QAYTARISH_IZOH_MAX = 200;

/** A customer's advance: the free part can be given back, the other is held by his open orders. */
type MijozAvansi = { erkinAvansTiyin?: unknown; bandAvansTiyin?: unknown };

/**
 * Fractions, negatives, strings and missing values become 0, so a bad record offers no refund
 * instead of failing.
 */
const musbat = (x: unknown): number => (Number.isSafeInteger(x) && (x as number) > 0 ? (x as number) : 0);

export const erkinAvansTiyin = (mijoz: MijozAvansi): number => musbat(mijoz.erkinAvansTiyin);
export const bandAvansTiyin = (mijoz: MijozAvansi): number => musbat(mijoz.bandAvansTiyin);

export function avansQaytarishKorinadimi(k: {
  mijoz: MijozAvansi | null;
  /** The user is held to some houses or batches. */
  xonaCheklangan: boolean;
  ruxsat: (kalit: (typeof AVANS_QAYTARISH_KALITLARI)[number]) => boolean;
}): boolean {
  // Both rights are required, and a user held to some houses is refused even with both.
  if (!k.mijoz || k.xonaCheklangan || !AVANS_QAYTARISH_KALITLARI.every((kalit) => k.ruxsat(kalit)))
    return false;
  return erkinAvansTiyin(k.mijoz) > 0;
}

/**
 * The general check of an outgoing amount goes first, so its message wins over the one on the
 * limit. The limit is inclusive: of 30000 free, 30000 passes and 30100 is refused.
 */
export function avansQaytarishXatosi(summaTiyin: number | null, erkinTiyin: number): string | null {
  const xato = hisobChiqimXatosi(summaTiyin);
  if (xato != null || summaTiyin == null) return xato;
  return summaTiyin > erkinTiyin
    ? `Qaytarish mumkin boʻlgan avans: ${pulSom(erkinTiyin)} — undan oshmasin`
    : null;
}

export function avansQaytarishTasdiqMatni(summaTiyin: number): string {
  return `Mijozga ${pulSom(summaTiyin)} qaytariladi (kassadan chiqadi)`;
}

/** Under the advance on the partner's card. */
export function avansQatorIzohi(mijoz: MijozAvansi, pul: (tiyin: number) => string = pulSom): string {
  const band = bandAvansTiyin(mijoz);
  return `Avans (mijoz oldindan bergan)${band > 0 ? ` · Buyurtmaga band: ${pul(band)}` : ""}`;
}

export function avansQaytarishIzohi(mijoz: MijozAvansi, pul: (tiyin: number) => string = pulSom): string {
  return `Qaytarish mumkin: ${pul(erkinAvansTiyin(mijoz))}`;
}

export function avansQaytarishTanasi(a: {
  kassaId: string;
  summaTiyin: number;
  sana: SanaKalit;
  izoh: string;
}): { kassaId: string; summaTiyin: number; sana: SanaKalit; izoh?: string } {
  const { kassaId, summaTiyin, sana } = a;
  const izoh = a.izoh.trim();
  // Spreading `false` adds nothing, so a blank note leaves the key out instead of sending an empty
  // string.
  return { kassaId, summaTiyin, sana, ...(izoh !== "" && { izoh }) };
}
