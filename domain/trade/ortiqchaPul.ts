/*
 * Settles what becomes of a surplus and what blocks a changed sale. `ortiqchaKorinishi` fixes the
 * method and the account, and its result feeds both `ortiqchaTanasi`, which keeps only the fields
 * of the chosen method, and `ortiqchaSatri`, which puts it into words. `sotuvTolovTosigi` works
 * apart from them. All functions are pure, so they can be called anew after each change of input.
 */
import { somMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";

/** Money that a customer paid beyond the new total of a sale, and what keeps such a change from being saved. */

export type OrtiqchaUsuli = "AVANS" | "QAYTARISH";

export const ORTIQCHA_USUL_NOMI: Record<OrtiqchaUsuli, string> = {
  AVANS: "Avansga",
  QAYTARISH: "Kassadan qaytarish",
};

export interface OrtiqchaKorinishi {
  summaTiyin: number;
  variantlar: OrtiqchaUsuli[];
  usul: OrtiqchaUsuli;
  /** The account that pays it back. */
  kassaId: string | null;
  /** Whether the user picks that account. */
  kassaTanlov: boolean;
}

/** Without a customer there is no advance, and the money goes back where it came from. */
export function ortiqchaKorinishi(o: {
  summaTiyin: number;
  mijozli: boolean;
  usul: OrtiqchaUsuli | null;
  qaytarishKassaId: string | null;
  tolovKassaId: string | null | undefined;
}): OrtiqchaKorinishi | null {
  // Written as a negated `>` so that NaN also ends here.
  if (!(o.summaTiyin > 0)) return null;
  const variantlar: OrtiqchaUsuli[] = o.mijozli ? ["AVANS", "QAYTARISH"] : ["QAYTARISH"];
  // A choice that no longer fits is dropped: "AVANS" without a customer becomes "QAYTARISH".
  const usul = o.usul != null && variantlar.includes(o.usul) ? o.usul : variantlar[0]!;
  const kassaTanlov = o.mijozli && usul === "QAYTARISH";
  // The picked account counts only while the user may pick; otherwise, or if none is picked, the
  // payment's account is used.
  const kassaId =
    usul === "AVANS" ? null : ((kassaTanlov ? o.qaytarishKassaId : null) ?? o.tolovKassaId ?? null);
  return { summaTiyin: o.summaTiyin, variantlar, usul, kassaId, kassaTanlov };
}

export type OrtiqchaTanasi = { usul: "AVANS" } | { usul: "QAYTARISH"; qaytarishKassaId: string | null };

export const ortiqchaTanasi = (o: OrtiqchaKorinishi): OrtiqchaTanasi =>
  o.usul === "AVANS" ? { usul: "AVANS" } : { usul: "QAYTARISH", qaytarishKassaId: o.kassaId };

export function ortiqchaSatri(o: OrtiqchaKorinishi, kassaNomi: string | null): string {
  const summa = `${somMatn(o.summaTiyin)} so'm`;
  if (o.usul === "AVANS") return `${summa} mijoz avansiga o'tadi`;
  return `${summa} kassadan qaytariladi${kassaNomi ? ` (${kassaNomi})` : ""}`;
}

export const muddatYoq = (muddat: SanaKalit | null | undefined): boolean => !muddat?.trim();

export interface TolovTosigi {
  tur: "mijoz-qarz" | "muddat" | "mijoz-avans";
  matn: string;
}

/**
 * Reports only the first obstacle, so a due date is asked for once the debt has a customer.
 */
export function sotuvTolovTosigi(s: {
  qarzTiyin: number;
  mijozId: string | null | undefined;
  muddat: SanaKalit | null | undefined;
  avansTiyin: number;
}): TolovTosigi | null {
  if (s.qarzTiyin > 0 && !s.mijozId) {
    return {
      tur: "mijoz-qarz",
      matn: "Mijozsiz sotuvda qarz qoldirib bo'lmaydi — narxni oshirish uchun to'liq tahrirdan mijozni tanlang",
    };
  }
  if (s.qarzTiyin > 0 && muddatYoq(s.muddat))
    return { tur: "muddat", matn: "Qarz qoladi — muddatni kiriting" };
  if (s.avansTiyin > 0 && !s.mijozId) {
    return {
      tur: "mijoz-avans",
      matn: "Mijozsiz sotuvda ortiqcha pul avansga o'tmaydi — narxni bunchalik tushirib bo'lmaydi",
    };
  }
  return null;
}
