/*
 * Prepares the correction and the voiding of one expense: which field is edited, what the new
 * total would be, why an action is refused or absent, and how past changes read.
 * `xarajatTahrirMaydoni` decides between total and price, and the preview and its check follow
 * that choice. Amounts are typed in som and turned into tiyin before they are compared or sent.
 */
import { summaYokiXato } from "@/domain/core/butun";
import { pulMatn, qatorSummasi, somdanTiyin, tiyindanSom } from "@/domain/core/pul";
import { type YozuvIzi, yozuvIzKorinishi } from "@/domain/core/yozuvAmali";
import {
  kassaQaytishiMatnlari,
  tolangandanKamMatni,
  XARAJAT_TAHRIR_MATNI,
} from "@/domain/trade/xarajatTahriri";
import type { RuxsatTekshiruvi } from "../cache/qatorliRuxsat";
import type { XarajatHujjatJavobi, XarajatTuzatishTanasi } from "./javoblar";

// Correcting and voiding a saved expense. The server works out the new total; here it is only previewed.

export const XARAJAT_TAHRIR_KALITI = "xarajat.tahrir:hujjat";
export const XARAJAT_BEKOR_KALITI = "xarajat.bekor:hujjat";
export const XARAJAT_SOM_KASRI = 2;

type Hujjat = XarajatHujjatJavobi;
type Maydon = Exclude<keyof XarajatTuzatishTanasi, "sabab">;

/** An expense counted by heads or trips is corrected by its price. */
export function xarajatTahrirMaydoni(h: Hujjat): { kalit: Maydon; nom: string; joriySom: number } {
  // A missing price or count falls back to the total as well, since a price alone couldn't give a
  // sum.
  if (h.hisoblash === "JAMI" || h.birlikNarxTiyin == null || h.miqdor == null)
    return { kalit: "jamiTiyin", nom: "Summa", joriySom: tiyindanSom(h.summaTiyin) };
  const nom = h.hisoblash === "BOSHIGA" ? "1 bosh narxi" : "1 reys narxi";
  return { kalit: "birlikNarxTiyin", nom, joriySom: tiyindanSom(h.birlikNarxTiyin) };
}

/**
 * An empty field is sent as null, which stays distinct from a typed 0.
 */
export const xarajatTuzatishTanasi = (
  kalit: Maydon,
  som: number | null,
  sabab: string,
): XarajatTuzatishTanasi => ({
  sabab: sabab.trim(),
  [kalit]: som == null ? null : somdanTiyin(som),
});

export function xarajatYangiSumma(h: Hujjat, som: number): number {
  const tiyin = somdanTiyin(som);
  return xarajatTahrirMaydoni(h).kalit === "jamiTiyin" || h.miqdor == null
    ? tiyin
    : qatorSummasi(h.miqdor, tiyin);
}

/**
 * A failure in working out the sum is reported first. Then the new total is held against what is
 * already paid: with 50000 tiyin paid, 50000 passes and 49999 is refused.
 */
export function xarajatTahrirOldiXatosi(h: Hujjat, som: number): string | null {
  const { summaTiyin, xato } = summaYokiXato(() => xarajatYangiSumma(h, som));
  if (xato) return xato;
  return h.tolangan > 0 && (summaTiyin ?? 0) < h.tolangan ? tolangandanKamMatni(h.tolangan) : null;
}

/**
 * `||` also turns an empty text into null, so callers test for one thing only.
 */
export const xarajatTahrirTosigi = (h: Hujjat): string | null => h.tuzatishTosigi || null;

export const xarajatOchirishTasiri = (h: Pick<Hujjat, "kassaQaytishi">): string =>
  kassaQaytishiMatnlari(h).join("\n") || "Xarajat hisobotlardan chiqadi";

/**
 * Gives a reason only to a user who has the right, on an expense that isn't voided and offers
 * neither action. The note on its source goes before the closed batch.
 */
export function xarajatAmalYoqSababi(h: Hujjat, vakolatBor: boolean): string | null {
  if (!vakolatBor || h.amallar.tuzatish || h.amallar.bekor || h.holat === "BEKOR") return null;
  return h.manbaIzohi || (h.bogYopiq ? XARAJAT_TAHRIR_MATNI.PARTIYA_YOPIQ : null);
}

/**
 * Both have to agree: the user's permission and what the server allows for this very document.
 */
export const xarajatVakolati = ({ amallar }: Pick<Hujjat, "amallar">, ruxsat: RuxsatTekshiruvi) => ({
  tahrir: ruxsat(XARAJAT_TAHRIR_KALITI) && amallar.tuzatish,
  bekor: ruxsat(XARAJAT_BEKOR_KALITI) && amallar.bekor,
});

// ——— The history ———

const IZ_MAYDONLARI: Readonly<Partial<Record<string, string>>> = {
  summa: "Summa",
  birlikNarx: "Narx",
  miqdor: "Miqdor",
  izoh: "Izoh",
  sana: "Sana",
  toifa: "Toifa",
  bog: "Bog'lash",
  muddat: "Muddat",
  davr: "Davr",
  hisoblash: "Hisoblash",
  xodim: "Xodim",
  kontragent: "Kontragent",
};

/**
 * Null and empty text become a dash, but 0 is shown. A sum that isn't a number is printed as it
 * stands.
 */
export function xarajatIzQiymati(maydon: string | null | undefined, qiymat: string | number | null): string {
  if (qiymat == null || qiymat === "") return "—";
  const pulmi = maydon === "summa" || maydon === "birlikNarx";
  return pulmi && Number.isFinite(Number(qiymat)) ? pulMatn(Number(qiymat)) : String(qiymat);
}

/**
 * A void shows only the sum that was there. A field without a label here goes by its own key.
 */
export function xarajatIzOzgarishi({ turi, maydon, oldingi, yangi }: YozuvIzi): string {
  if (turi === "BEKOR") return `${xarajatIzQiymati("summa", oldingi)} edi`;
  const nom = IZ_MAYDONLARI[maydon ?? ""] ?? maydon ?? "";
  return `${nom}: ${xarajatIzQiymati(maydon, oldingi)} → ${xarajatIzQiymati(maydon, yangi)}`;
}

export function xarajatIzKorinishi(iz: YozuvIzi) {
  // Its change line is for numbers only: what a history of expenses holds may be a text
  const korinish = yozuvIzKorinishi({ ...iz, oldingi: null, yangi: null }, String);
  // Set after the spread, so that this change line replaces the one made from the nulls.
  return { ...korinish, ozgarish: xarajatIzOzgarishi(iz), id: iz.id, bekor: iz.turi === "BEKOR" };
}
