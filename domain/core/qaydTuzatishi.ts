/*
 * Decides whether a value of a saved daily record may be corrected, under which permission, and by
 * how much. The field list is the source of the field type, which in turn keys the permission map.
 * Names from older records still get a label but no permission.
 */
import { jadvaldan } from "./jadval";
import { mingdanBir } from "./miqdor";
import { kiritilganmi } from "./son";
import type { KalitNom } from "./turlar";

/** The values of a saved daily record that may be corrected. */
export const TUZATILADIGAN_MAYDONLAR = [
  { kalit: "yemKg", nom: "Yem", birlik: "kg", kasr: 3 },
  { kalit: "suvLitr", nom: "Suv", birlik: "litr", kasr: 3 },
  { kalit: "ortachaVaznKg", nom: "O'rtacha vazn", birlik: "kg", kasr: 3 },
] as const satisfies readonly (KalitNom & { birlik: string; kasr: number })[];
export type TuzatishMaydoni = (typeof TUZATILADIGAN_MAYDONLAR)[number]["kalit"];

/**
 * A field added to the list without a permission here fails to compile. The permission list below
 * has no such tie and must be extended by hand.
 */
export const TUZATISH_MAYDON_RUXSATI: Readonly<Record<TuzatishMaydoni, string>> = {
  yemKg: "yem.tahrir",
  suvLitr: "suv.tahrir",
  ortachaVaznKg: "hujjat.tuzatish",
};
/** Any of these allows some correction. */
export const KUNLIK_TUZATISH_RUXSATLARI = ["hujjat.tuzatish", "yem.tahrir", "suv.tahrir"] as const;
/** Fields of older corrections that can't be corrected any more. */
export const TARIXIY_MAYDON_NOMLARI: Readonly<Record<string, string>> = { haroratC: "Harorat" };

export function tuzatishMaydonimi(maydon: string): maydon is TuzatishMaydoni {
  return TUZATILADIGAN_MAYDONLAR.some((m) => m.kalit === maydon);
}

/**
 * Current fields come first, then the historical ones; an unknown name is shown as it is.
 */
export function tuzatishMaydonNomi(maydon: string): string {
  const joriy = TUZATILADIGAN_MAYDONLAR.find((m) => m.kalit === maydon)?.nom;
  return joriy ?? jadvaldan(TARIXIY_MAYDON_NOMLARI, maydon) ?? maydon;
}

export function tuzatishMaydonRuxsati(maydon: string): string | null {
  return jadvaldan(TUZATISH_MAYDON_RUXSATI, maydon);
}

export const TUZATISH_SABABI_XATOSI = "Tuzatish sababini yozing";

/**
 * Checks in a fixed order and stops at the first failure, so a value never entered is reported
 * before a missing reason. Any refusal carries a difference of 0.
 */
export function tuzatishTekshiruvi(
  eski: string | null,
  yangi: number | null,
  sabab: string | null,
): { xato: string | null; farqMing: number } {
  const rad = (xato: string) => ({ xato, farqMing: 0 });
  if (eski == null) return rad("Bu qiymat hali kiritilmagan — tuzatish emas, kunlik qayd orqali kiriting");
  if (!kiritilganmi(yangi)) return rad("To'g'ri qiymatni kiriting");
  if (!sabab?.trim()) return rad(TUZATISH_SABABI_XATOSI);
  // New minus old, in thousandths: "12.5" corrected to 12 gives -500.
  const farqMing = mingdanBir(yangi) - mingdanBir(eski);
  return farqMing === 0 ? rad("Yangi qiymat oldingisi bilan bir xil") : { xato: null, farqMing };
}
