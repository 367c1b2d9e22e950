/*
 * Holds the rules for correcting and voiding trade documents: what moves supplier money, which
 * permissions are needed, and whether a deadline, head count or refund allows the change. The body
 * readers take unknown input, turn anything but a plain object into an empty one and then look at
 * single fields. Refusals come back as a message, with null for no objection. The functions keep
 * no state, so they can be called in any order.
 */
import { broylerBalansi, broylerHodisalardan } from "@/domain/core/boshHodisa";
import { kunFarqi, sanaMatn } from "@/domain/core/sana";
import type { BoshHodisasi, SanaKalit } from "@/domain/core/turlar";

export const YEM_KIRIM_BEKOR_PUL_RUXSATI_MATNI =
  "To'langan pul kassaga qaytadi — «Ta'minotchi to'lovi» ruxsati ham kerak";
export const XARAJAT_BEKOR_PUL_RUXSATI_MATNI = YEM_KIRIM_BEKOR_PUL_RUXSATI_MATNI;

/** Head-count fields of a chick-purchase correction. */
export const JOJA_TUZATISH_SONI_MAYDONLARI = ["keldi", "kelishdaNobud"] as const;
/** Its transport fields. */
export const JOJA_TUZATISH_TASHISH_MAYDONLARI = ["tashishTiyin", "tashuvchi", "tashishMuddat"] as const;

/** Documents older than this many days are not corrected. */
export const TUZATISH_MUDDATI_KUN = 10;

export type KassaTolovi = { kassaId: string; summaTiyin: number };

type Tana = Readonly<Record<string, unknown>>;

/**
 * Arrays are objects in JavaScript, so they are shut out by name; otherwise an array would pass as
 * a body without fields.
 */
const tanami = (x: unknown): x is Tana => typeof x === "object" && x != null && !Array.isArray(x);
const tana = (x: unknown): Tana => (tanami(x) ? x : {});

/**
 * Null, undefined and blank strings count as not given; 0 and false count as given.
 */
const bormi = (x: unknown) => x != null && !(typeof x === "string" && x.trim() === "");

/** Whether the field moves money. What can't be read counts as money, so that no right is passed by. */
function summaBormi(x: unknown): boolean {
  if (x == null) return false;
  // "0.0" becomes 0 and moves nothing, while "abc" becomes NaN, which differs from 0 and so counts
  // as money.
  if (typeof x === "string") return x.trim() !== "" && Number(x) !== 0;
  return x !== 0 && x !== 0n;
}

/** Whether the write moves money to or from a supplier, by its kind and body alone. */
export function taminotchiPuliBormi(
  yozuvTuri: "kirim" | "qabul" | "qaytarish" | "xarajat" | (string & {}),
  yozuv: unknown,
): boolean {
  const { usul, supplierId, yangiKontragent, tolanganTiyin, qabul } = tana(yozuv);
  // A return moves money by its method alone; a `tolanganTiyin` sent with "QARZDAN" is ignored.
  if (yozuvTuri === "qaytarish") return usul === "PUL";
  if (yozuvTuri === "xarajat")
    return (bormi(supplierId) || bormi(yangiKontragent)) && summaBormi(tolanganTiyin);
  if (summaBormi(tolanganTiyin)) return true;
  if (yozuvTuri !== "kirim" || qabul == null) return false;
  // A nested `qabul` that isn't a plain object can't be read, so it counts as money.
  return !tanami(qabul) || summaBormi(qabul.tolanganTiyin);
}

/** Whether the write creates a counterparty on the side. */
export function yangiTaminotchiBormi(yozuv: unknown): boolean {
  const { supplierId, yangiKontragent } = tana(yozuv);
  // An existing supplier id wins: a new name sent beside it creates nobody. An id that isn't a
  // string counts as not given.
  return !(typeof supplierId === "string" && supplierId.trim() !== "") && bormi(yangiKontragent);
}

export function yemKirimBekoriPuliBormi(tolanganTiyin: number): boolean {
  return tolanganTiyin !== 0;
}

export function xarajatBekoriPuliBormi(supplierId: string | null, tolanganTiyin: number): boolean {
  return bormi(supplierId) && tolanganTiyin !== 0;
}

export function jojaXaridiBormi(yozuv: unknown): boolean {
  return bormi(tana(yozuv).jojaNarxTiyin);
}

export function jojaYangiTaminotchiBormi(yozuv: unknown): boolean {
  return bormi(tana(yozuv).yangiTaminotchi);
}

export function jojaTashishBormi(yozuv: unknown): boolean {
  const { tashishTiyin, tashishTolanganTiyin } = tana(yozuv);
  return summaBormi(tashishTiyin) || summaBormi(tashishTolanganTiyin);
}

export function jojaTashishTolovBormi(yozuv: unknown): boolean {
  const { tashuvchi, tashishTolanganTiyin } = tana(yozuv);
  return bormi(tashuvchi) && summaBormi(tashishTolanganTiyin);
}

/** Permission keys that a chick-purchase correction needs. */
export function jojaTuzatishKalitlari(yozuv: unknown): string[] {
  const maydonlar = tana(yozuv);
  // Looks for the key and not its value, so a field sent as null, to clear it, still needs the
  // right. Inherited names don't match.
  const birortasi = (nomlar: readonly string[]) => nomlar.some((nom) => Object.hasOwn(maydonlar, nom));
  const kalitlar = ["hujjat.tuzatish", "xarid.yozish"];
  if (birortasi(JOJA_TUZATISH_SONI_MAYDONLARI)) kalitlar.push("broyler.boshqarish");
  if (birortasi(JOJA_TUZATISH_TASHISH_MAYDONLARI)) kalitlar.push("xarajat.yozish");
  // Whatever is neither null, undefined nor false asks for the payment right, even an unexpected
  // value such as 0.
  if (maydonlar.tolovKamaysin != null && maydonlar.tolovKamaysin !== false) kalitlar.push("taminotchi.tolov");
  return kalitlar;
}

export function tuzatishMuddatiXatosi(
  hujjatSanasi: SanaKalit,
  bugun: SanaKalit,
  chegara = TUZATISH_MUDDATI_KUN,
): string | null {
  // The limit itself is still allowed. A document dated after today gives a negative difference
  // and passes.
  return kunFarqi(hujjatSanasi, bugun) > chegara ? `Hujjat ${chegara} kundan eski — tuzatib bo'lmaydi` : null;
}

/** Refuses an arrival count that would leave some day with fewer than no live heads. */
export function keldiTuzatishXatosi(keldi: number, hodisalar: readonly BoshHodisasi[]): string | null {
  if (!Number.isSafeInteger(keldi) || keldi < 0) return "Jo'ja soni noto'g'ri";
  let engKam: { sana: SanaKalit; tirik: number } | null = null;
  // Days are taken once, in date order, so that on a tie the earliest of the worst days is the one
  // reported.
  for (const sana of [...new Set(hodisalar.map((h) => h.sana))].sort()) {
    // The balance at a day's end needs all events up to and including it, whatever order the list
    // came in.
    const shuKungacha = hodisalar.filter((h) => h.sana <= sana);
    const tirik = broylerBalansi(broylerHodisalardan(keldi, shuKungacha)).tirikBosh ?? 0;
    if (engKam == null || tirik < engKam.tirik) engKam = { sana, tirik };
  }
  if (engKam == null || engKam.tirik >= 0) return null;
  const { sana, tirik } = engKam;
  // Each missing head must be added to the arrivals: with 90 arrived and -5 on the worst day, 90 -
  // (-5) gives 95.
  return `${sanaMatn(sana)} kuni tirik ${tirik} bo'lardi — soni kamida ${keldi - tirik} bo'lsin`;
}

/** Refunds to the accounts that paid, the latest payment first; null when the payments can't cover it. */
export function lifoQaytim(
  tolovlar: readonly KassaTolovi[],
  qaytarilganTiyin: number,
  qaytariladiganTiyin: number,
): KassaTolovi[] | null {
  const qatorlar: KassaTolovi[] = [];
  let oldingi = qaytarilganTiyin;
  let qolgan = qaytariladiganTiyin;
  // Copied first, because `reverse` works in place and would turn the caller's list round. The
  // list must come oldest first.
  for (const { kassaId, summaTiyin } of [...tolovlar].reverse()) {
    if (qolgan <= 0) break;
    // Earlier refunds are charged to the latest payments too, which shows what is left of them.
    // With B paid 50000 and 30000 already back, 20000 of B remains.
    const qaytgan = Math.min(summaTiyin, oldingi);
    oldingi -= qaytgan;
    const olinadi = Math.min(summaTiyin - qaytgan, qolgan);
    // This payment was used up by earlier refunds, so the search goes on to an older one.
    if (olinadi <= 0) continue;
    qolgan -= olinadi;
    const oxirgi = qatorlar.at(-1);
    // Adds to a row made here, so the caller's payments stay unchanged. Just neighbouring rows
    // merge: A, B, A can give two rows for A.
    if (oxirgi?.kassaId === kassaId) oxirgi.summaTiyin += olinadi;
    else qatorlar.push({ kassaId, summaTiyin: olinadi });
  }
  // A remainder means the payments fall short, and a partial split is not handed out. Asking for 0
  // gives an empty list, not null.
  return qolgan > 0 ? null : qatorlar;
}
