/*
 * Computes with calendar months and date ranges kept as text, and with the tiyin sums that belong
 * to them. Keys run from year to day with zero padding, so comparing them as strings gives
 * calendar order, and the code relies on this throughout. Month arithmetic goes through one parser
 * that throws on a malformed key, and both the share of a monthly amount and its caption rest on
 * the same clipping of a range to a month. Functions that check form input return the message to
 * show, or null when there is nothing to object to. No state is kept, and today's date comes from
 * the caller.
 */
import { bolNoldan, xavfsizSon } from "./butun";
import { jadvaldan } from "./jadval";
import { pulMatn } from "./pul";
import { kunFarqi, kunOy, kunQosh, kunRaqami, oyUzunligi } from "./sana";
import { foiz, kiritilganmi, musbatButunmi } from "./son";
import type { DavrKalit, SanaKalit, SanaOraligi } from "./turlar";

/** Ways to reach an expense total: typed directly, heads × price, trips × price. */
export const XARAJAT_HISOBLASHLARI = ["JAMI", "BOSHIGA", "REYS"] as const;
/**
 * Derived from the array, so a new entry widens the type. The functions below test for "JAMI" and
 * treat the rest as quantity × price, so another way of computing needs its own branch there.
 */
export type XarajatHisoblash = (typeof XARAJAT_HISOBLASHLARI)[number];

/**
 * The order decides ties in `tezDavrQaysi`: on the 7th, "HAFTA" and "OY" both run from the 1st to
 * today, and the earlier entry wins.
 */
export const TEZ_DAVRLAR = [
  { kalit: "BUGUN", nom: "Bugun" },
  { kalit: "HAFTA", nom: "7 kun" },
  { kalit: "OY", nom: "Shu oy" },
  { kalit: "OTGAN_OY", nom: "O'tgan oy" },
] as const;
export type TezDavrKaliti = (typeof TEZ_DAVRLAR)[number]["kalit"];

/** Full names of the months. */
export const OY_TOLIQ = [
  "Yanvar",
  "Fevral",
  "Mart",
  "Aprel",
  "May",
  "Iyun",
  "Iyul",
  "Avgust",
  "Sentabr",
  "Oktabr",
  "Noyabr",
  "Dekabr",
];

const TOLOV_HOLATLARI = { TOLANDI: "To'landi", QISMAN: "Qisman to'landi", TOLANMADI: "To'lanmadi" } as const;
export type TolovHolati = keyof typeof TOLOV_HOLATLARI;

/**
 * "JAMI" reads only `jamiTiyin`; the other ways read only the quantity and the unit price. Values
 * left over in the unused fields do no harm.
 */
export type XarajatJamiKirimi = {
  jamiTiyin?: number | null;
  /** Heads or trips. */
  miqdor?: number | null;
  birlikNarxTiyin?: number | null;
};

export type TolovTekshiruvi = {
  xato: string | null;
  qarzTiyin: number | null;
  holat: TolovHolati | null;
};

export function davrKalitMi(x: unknown): x is DavrKalit {
  return typeof x === "string" && /^\d{4}-(?:0[1-9]|1[0-2])$/.test(x);
}

/**
 * Text that is not a month key comes back unchanged, so a filter value such as "hammasi" can be
 * passed through.
 */
export function davrMatn(x: string): string {
  return davrKalitMi(x) ? `${OY_TOLIQ[Number(x.slice(5)) - 1]} ${x.slice(0, 4)}` : x;
}

/**
 * The compiler accepts any string as a `DavrKalit`, so the format is tested again at run time
 * before the parts are cut out by position.
 */
function yilVaOy(davr: DavrKalit): { yil: number; oy: number } {
  if (!davrKalitMi(davr)) throw new Error(`Davr noto'g'ri: ${davr}`);
  return { yil: Number(davr.slice(0, 4)), oy: Number(davr.slice(5)) };
}

/** First and last day of the month. */
export function davrOraligi(davr: DavrKalit): SanaOraligi {
  const { yil, oy } = yilVaOy(davr);
  // The length of a month always has two digits, so it needs no padding.
  return { dan: `${davr}-01`, gacha: `${davr}-${oyUzunligi(yil, oy)}` };
}

export function sanadanDavr(sana: SanaKalit): DavrKalit {
  kunRaqami(sana);
  return sana.slice(0, 7);
}

/**
 * Counts months from year 0, so `n` may be negative and may cross years. For "2024-01" and -1:
 * 2024 × 12 + 0 - 1 = 24287, whose floor by 12 is 2023, and the remainder 11 plus 1 gives
 * "2023-12".
 */
export function davrQosh(davr: DavrKalit, n: number): DavrKalit {
  const { yil, oy } = yilVaOy(davr);
  const oylar = yil * 12 + oy - 1 + n;
  const yangiYil = Math.floor(oylar / 12);
  return `${yangiYil}-${String(oylar - yangiYil * 12 + 1).padStart(2, "0")}`;
}

/** Every month that the range touches. */
export function oraliqOylari(dan: SanaKalit, gacha: SanaKalit): DavrKalit[] {
  const birinchi = sanadanDavr(dan);
  const oxirgi = sanadanDavr(gacha);
  const oylar: DavrKalit[] = [];
  // The end month is included. When the start month is later than the end month, the loop never
  // runs and the list is empty.
  for (let davr = birinchi; davr <= oxirgi; davr = davrQosh(davr, 1)) oylar.push(davr);
  return oylar;
}

export function tezDavr(kalit: TezDavrKaliti, bugun: SanaKalit): SanaOraligi {
  if (kalit === "BUGUN") return { dan: bugun, gacha: bugun };
  if (kalit === "HAFTA") return { dan: kunQosh(bugun, -6), gacha: bugun };
  const davr = sanadanDavr(bugun);
  // The current month stops at today, not at its last day, which keeps the range acceptable to
  // `oraliqXatosi`.
  if (kalit === "OY") return { dan: `${davr}-01`, gacha: bugun };
  return davrOraligi(davrQosh(davr, -1));
}

/** The first quick period that is exactly this range today. */
export function tezDavrQaysi(dan: SanaKalit, gacha: SanaKalit, bugun: SanaKalit): TezDavrKaliti | null {
  const topilgan = TEZ_DAVRLAR.find(({ kalit }) => {
    const oraliq = tezDavr(kalit, bugun);
    return oraliq.dan === dan && oraliq.gacha === gacha;
  });
  return topilgan?.kalit ?? null;
}

/**
 * Reversed ends are reported before a future end. Once both checks pass, the start can't be in the
 * future either, so it needs no check of its own.
 */
export function oraliqXatosi(dan: SanaKalit, gacha: SanaKalit, bugun: SanaKalit): string | null {
  if (gacha < dan) return "Tugash sanasi boshlanishdan oldin bo'lmaydi";
  return gacha > bugun ? "Kelajak sana tanlanmaydi" : null;
}

/** Days of the month before the range and up to its end; null when the range doesn't touch the month. */
function oydagiKunlar(davr: DavrKalit, dan?: SanaKalit | null, gacha?: SanaKalit | null) {
  const oy = davrOraligi(davr);
  // A missing bound leaves that side open, so the month's own first or last day stands in for it.
  const boshi = dan && dan > oy.dan ? dan : oy.dan;
  const oxiri = gacha && gacha < oy.gacha ? gacha : oy.gacha;
  const uzunlik = Number(oy.gacha.slice(8));
  // Clipping a range that misses the month makes the ends cross: for February 2024 and 1–20 March,
  // the start becomes 1 March and the end 29 February.
  if (boshi > oxiri) return null;
  // `oldin` counts the days before the start, so 10–20 February gives 9 and 20, and their
  // difference is the 11 days covered.
  return { oldin: Number(boshi.slice(8)) - 1, gachasi: Number(oxiri.slice(8)), uzunlik };
}

/**
 * The part of a monthly amount that falls on the range's days. It is a difference of running totals, so that
 * the shares of ranges that cut a month into pieces add up to the amount.
 */
export function davrUlushiTiyin(
  oylikTiyin: bigint,
  davr: DavrKalit,
  dan?: SanaKalit | null,
  gacha?: SanaKalit | null,
): bigint {
  const kunlar = oydagiKunlar(davr, dan, gacha);
  if (!kunlar) return 0n;
  // Rounds the total up to a day, never a single share. 100 over 30 days cut into tens has running
  // totals 33, 67 and 100, so the shares are 33, 34 and 33. Rounding each share separately would
  // give 99.
  const kungacha = (kun: number) => bolNoldan(oylikTiyin * BigInt(kun), BigInt(kunlar.uzunlik));
  return kungacha(kunlar.gachasi) - kungacha(kunlar.oldin);
}

/**
 * Null has two causes: the range covers the whole month, or it doesn't touch the month at all. A
 * caller that must tell them apart can't do it from this result.
 */
export function oraliqUlushMatni(
  davr: DavrKalit,
  dan?: SanaKalit | null,
  gacha?: SanaKalit | null,
): string | null {
  const kunlar = oydagiKunlar(davr, dan, gacha);
  if (!kunlar) return null;
  const soni = kunlar.gachasi - kunlar.oldin;
  return soni === kunlar.uzunlik ? null : `${soni}/${kunlar.uzunlik} kun`;
}

/** The expense total, exact; a form that computes while typing wraps it in `summaYokiXato`. */
export function xarajatJami(hisoblash: XarajatHisoblash, kirim: XarajatJamiKirimi): number | null {
  const { jamiTiyin, miqdor, birlikNarxTiyin } = kirim;
  if (hisoblash === "JAMI") return kiritilganmi(jamiTiyin) ? jamiTiyin : null;
  if (!kiritilganmi(miqdor) || !kiritilganmi(birlikNarxTiyin)) return null;
  // The product is formed in bigint, so it is exact before the range check. `BigInt` throws a
  // RangeError on a fraction, and `summaYokiXato` lets that error through, so fractional input has
  // to be refused beforehand.
  return xavfsizSon(BigInt(miqdor) * BigInt(birlikNarxTiyin));
}

/**
 * Mirrors the branches of `xarajatJami`, but also refuses zero. The quantity is checked before the
 * price, so the user sees one message at a time, in that order.
 */
export function xarajatJamiXatosi(hisoblash: XarajatHisoblash, kirim: XarajatJamiKirimi): string | null {
  const { jamiTiyin, miqdor, birlikNarxTiyin } = kirim;
  if (hisoblash === "JAMI") {
    if (!kiritilganmi(jamiTiyin)) return "Summa kiritilmagan";
    return musbatButunmi(jamiTiyin) ? null : "Summa 0 dan katta bo'lsin";
  }
  const nom = hisoblash === "BOSHIGA" ? "Bosh soni" : "Reys soni";
  if (!kiritilganmi(miqdor)) return `${nom} kiritilmagan`;
  if (!musbatButunmi(miqdor)) return `${nom} 0 dan katta butun son bo'lsin`;
  if (!kiritilganmi(birlikNarxTiyin)) return "Narx kiritilmagan";
  return musbatButunmi(birlikNarxTiyin) ? null : "Narx 0 dan katta bo'lsin";
}

export function tolovTekshir(qarzTiyin: number, tolanganTiyin: number | null | undefined): TolovTekshiruvi {
  const xatoli = (xato: string): TolovTekshiruvi => ({ xato, qarzTiyin: null, holat: null });
  // An empty field is not read as zero: paying nothing has to be stated, and then it gives
  // "TOLANMADI".
  if (!kiritilganmi(tolanganTiyin)) return xatoli("To'langan summani kiriting yoki «To'lanmadi»ni tanlang");
  if (!Number.isInteger(tolanganTiyin) || tolanganTiyin < 0) return xatoli("To'lov manfiy bo'lmaydi");
  const qoldiq = qarzTiyin - tolanganTiyin;
  if (qoldiq < 0) return xatoli(qarzdanKopMatni(-qoldiq));
  // The zero remainder is tested first, so a debt of 0 with 0 paid counts as "TOLANDI". With
  // 100000 due, paying 40000 leaves 60000 and gives "QISMAN".
  const holat = qoldiq === 0 ? "TOLANDI" : tolanganTiyin > 0 ? "QISMAN" : "TOLANMADI";
  return { xato: null, qarzTiyin: qoldiq, holat };
}

export function qarzdanKopMatni(ortiqchaTiyin: number): string {
  return `Qarzdan ko'p — summani qarz miqdorigacha kamaytiring (ortiqcha: ${pulMatn(ortiqchaTiyin)})`;
}

/**
 * An overpaid expense owes 0, so its surplus can't reduce the debt of others when debts are added
 * up.
 */
export function xarajatQarzi(xarajat: { summaTiyin: number; tolanganTiyin: number }): number {
  return Math.max(0, xarajat.summaTiyin - xarajat.tolanganTiyin);
}

/**
 * Takes any string, and a state outside the table gives undefined instead of an error.
 */
export function tolovHolatMatni(holat: string): string | undefined {
  return jadvaldan<string>(TOLOV_HOLATLARI, holat) ?? undefined;
}

/** Each category's percentage of the sums that are known. */
export function toifaTaqsimoti<Q extends { kalit: string; summaTiyin: number | null }>(
  toifalar: readonly Q[],
): { jamiTiyin: number; toliqmi: boolean; qatorlar: (Q & { ulush: number | null })[] } {
  // Unknown sums add nothing here, so the total may be partial; `toliqmi` tells the caller so. For
  // an empty list the total is 0 and `toliqmi` is true.
  const jamiTiyin = toifalar.reduce((jami, { summaTiyin }) => jami + (summaTiyin ?? 0), 0);
  return {
    jamiTiyin,
    toliqmi: toifalar.every(({ summaTiyin }) => summaTiyin != null),
    qatorlar: toifalar.map((toifa) => ({ ...toifa, ulush: foiz(toifa.summaTiyin, jamiTiyin) })),
  };
}

/**
 * At most one of the two differences is above zero: 500 earned and 700 paid gives 0 remaining and
 * 200 in advance.
 */
export function oylikQatori(hisoblanganTiyin: number, tolanganTiyin: number) {
  return {
    hisoblanganTiyin,
    tolanganTiyin,
    qolganTiyin: Math.max(0, hisoblanganTiyin - tolanganTiyin),
    avansTiyin: Math.max(0, tolanganTiyin - hisoblanganTiyin),
  };
}

/** The days of a range, both ends counted. */
export function oraliqKunSoni(dan: SanaKalit, gacha: SanaKalit): number {
  return kunFarqi(dan, gacha) + 1;
}

/** The caption of a whole period. */
export function butunIzohi(kod: string | null | undefined, boshi: SanaKalit, bugun: SanaKalit): string {
  // A missing or blank code becomes undefined or an empty string, which the filter drops together
  // with its separator.
  const qismlar = [kod?.trim(), `${kunOy(boshi)} – ${kunOy(bugun)}`, `${oraliqKunSoni(boshi, bugun)} kun`];
  return qismlar.filter(Boolean).join(" · ");
}
