/*
 * Turns one customer's sales answer into ready strings and colour tokens for the header, the
 * weight bar, the price rows and the document cards. mijozHeroManbai first picks one set of
 * numbers, for the whole range or a single day, and heroKgYolagi and kgNarxSatrlari work from that
 * result. The document functions take slices of MijozHujjati, and the chips share hujjatXiraMi, so
 * they agree on what counts as paid. For billed kilograms undefined means that the field wasn't
 * sent and null that its value is unknown, and the two lead to different displays. Nothing here
 * keeps state.
 */
import { MINUS } from "@/domain/core/matn";
import { pulMatn, somMatn } from "@/domain/core/pul";
import { kunOy } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, yaxlit } from "@/domain/core/son";
import { telefonMatn, telefonTogrimi } from "@/domain/core/telefon";
import type { SanaKalit } from "@/domain/core/turlar";
import { aniqMiqdorMatn, type KgNarxi } from "@/domain/trade/hujjatMiqdori";
import { kgE7Matn, savdoFoizQoyiladimi } from "@/domain/trade/savdo";
import { SAVDO_NAQD_ID, SAVDO_NAQD_ISM } from "@/domain/trade/savdoXulosasi";
import type { MijozHujjati, SavdoMijozTafsiloti } from "./javoblar";
import type { PulRangi } from "./savdoMatnlari";

/** Texts of one customer's sales. Money is written by `somMatn`, DD.MM by `kunOy`. */

type Mijoz = SavdoMijozTafsiloti["mijoz"];

// ——— The customer ———

/** Sales without a customer are gathered under a customer of their own. */
export const mijozsizMi = ({ id }: Pick<Mijoz, "id">): boolean => id === SAVDO_NAQD_ID;

/**
 * A blank name falls back to the same name as sales without a customer. Trimming serves the test
 * alone; a real name is returned as it was written.
 */
export const mijozIsmi = (mijoz: Pick<Mijoz, "id" | "ism">): string =>
  mijozsizMi(mijoz) || !mijoz.ism.trim() ? SAVDO_NAQD_ISM : mijoz.ism;

/**
 * The missing customer is tested first, so such sales stay neutral even with a debt. An unknown
 * debt is neutral too, while zero or an overpayment is green.
 */
export function avatarRangi(mijozsiz: boolean, qarzTiyin: number | null): PulRangi {
  if (mijozsiz || qarzTiyin == null) return "matn3";
  return qarzTiyin > 0 ? "pulQizil" : "pulYashil";
}

export function avatarHarfi(mijoz: Pick<Mijoz, "id" | "ism">): string {
  // Destructuring a string walks by code points, so a first character made of two UTF-16 units
  // isn't cut in half. An empty name leaves harf undefined, which ends in the dash.
  const [harf] = mijozsizMi(mijoz) ? [] : mijoz.ism.trim();
  return harf?.toUpperCase() ?? "—";
}

/**
 * A number that fails telefonTogrimi is shown as typed, only trimmed, and a blank one leaves just
 * the document count.
 */
export function mijozIzohi(telefon: string | null, hujjatSoni: number): string {
  const raqam = telefon?.trim();
  const soni = `${hujjatSoni} hujjat`;
  return raqam ? `${telefonTogrimi(raqam) ? telefonMatn(raqam) : raqam} · ${soni}` : soni;
}

export function ongMatni({ partiya, oraliq }: Pick<SavdoMijozTafsiloti, "partiya" | "oraliq">): string {
  const matn = oraliq?.matn ?? "ma'lumot yo'q";
  return partiya ? `${partiya.kod} · ${matn}` : matn;
}

// ——— What was bought, paid and is owed ———

export interface HeroManbai {
  sofTiyin: number | null;
  olindiTiyin: number | null;
  qarzTiyin: number | null;
  hujjat: number;
  bosh: number;
  dona: number;
  /**
   * Absent gives no price rows at all; an empty list makes kgNarxSatrlari fall back to heads and
   * pieces.
   */
  narxlar?: Pick<KgNarxi, "turi" | "kg" | "narxTiyin">[];
  /** Nothing was bought on the chosen day. */
  yoq: boolean;
  kg?: number;
  goshtKg?: number;
  tirikKg?: number;
  /**
   * Keep undefined apart from null: heroKgYolagi hides the bar for the first and reports an
   * undetermined weight for the second.
   */
  hisobKgE7?: number | null;
  chegirmaKgE7?: number | null;
}

/**
 * Picks the totals for a null date, the matching day otherwise, and zeros with yoq set when that
 * day isn't found.
 */
export function mijozHeroManbai(a: SavdoMijozTafsiloti, sana: SanaKalit | null): HeroManbai {
  if (sana == null) {
    const { sofTiyin, olindiTiyin, qarzTiyin, hujjat, bosh, dona, kg } = a.jami;
    const jami = { sofTiyin, olindiTiyin, qarzTiyin, hujjat, bosh, dona, kg, yoq: false };
    // Without umumiy the split of kilograms and the prices stay undefined, so neither the bar nor
    // the price rows appear.
    if (!a.umumiy) return jami;
    const { narxlar, goshtKg, tirikKg, hisobKgE7, chegirmaKgE7 } = a.umumiy;
    return { ...jami, narxlar, goshtKg, tirikKg, hisobKgE7, chegirmaKgE7 };
  }
  const kun = a.kunlar?.find((k) => k.sana === sana);
  if (kun) {
    // Takes out the fields that describe the day itself; what remains has the shape of HeroManbai.
    const { sana: _, kun: __, belgi: ___, ulush: ____, ...son } = kun;
    return { ...son, yoq: false };
  }
  const pul = { sofTiyin: 0, olindiTiyin: 0, qarzTiyin: 0 };
  const miqdor = { hujjat: 0, bosh: 0, dona: 0, kg: 0, goshtKg: 0, tirikKg: 0 };
  // Spreading undefined adds nothing, so narxlar is an empty list only when the answer has days.
  return { ...pul, ...miqdor, yoq: true, ...(a.kunlar && { narxlar: [] }) };
}

export interface HeroKgYolagi {
  /** Kilograms on the scale, billed, and taken off. */
  tarozida: string;
  hisobga: string | null;
  chegirma: string | null;
  /** The part of the bar drawn for the discount. */
  chegirmaUlush: number;
  /** The server couldn't work out what was billed. */
  aniqlanmadi: boolean;
}

/** Never less of a bar than can be seen. */
const ENG_KAM_ULUSH = 0.02;

/** Billed kilograms of 1/10⁷ kg; "≈" when a returned share left a fraction. */
export function hisobKgMatni(e7: number): string {
  // Rounds to a whole unit before formatting. The tolerance of 1e-6 lets floating-point noise pass
  // as exact, while 975 000 000.4 is off by 0.4 and reads "≈97,5".
  const butun = Math.round(e7);
  return `${Math.abs(e7 - butun) <= 1e-6 ? "" : "≈"}${kgE7Matn(butun)}`;
}

export function heroKgYolagi(m: HeroManbai): HeroKgYolagi | null {
  const { kg, goshtKg, tirikKg, hisobKgE7, chegirmaKgE7 } = m;
  // Strict comparison with undefined lets null through to its own branch below.
  if (m.yoq || hisobKgE7 === undefined || goshtKg === undefined || tirikKg === undefined) return null;
  // The bar stands for one kind of weight, so meat and live animals together give none, nor does a
  // zero weight.
  if (!kg || kg <= 0 || (goshtKg > 0 && tirikKg > 0)) return null;
  const tarozida = aniqMiqdorMatn(kg);
  const chegirmasiz = { tarozida, hisobga: null, chegirma: null, chegirmaUlush: 0 };
  if (hisobKgE7 == null) return { ...chegirmasiz, aniqlanmadi: true };
  // Without a discount the billed weight would add nothing to the scale's, so hisobga stays null.
  if (!chegirmaKgE7 || chegirmaKgE7 <= 0) return { ...chegirmasiz, aniqlanmadi: false };
  // The share is of billed plus taken off, not of the scale weight: 25 000 000 / (975 000 000 + 25
  // 000 000) = 0.025. A share of 0.005 would be raised to 0.02.
  const ulush = chegirmaKgE7 / (hisobKgE7 + chegirmaKgE7);
  // Subtracting the discount from zero makes it negative, so the minus sign comes from the
  // number's own formatting, behind a possible "≈".
  return {
    tarozida,
    hisobga: hisobKgMatni(hisobKgE7),
    chegirma: `${hisobKgMatni(0 - chegirmaKgE7)} kg chegirma`,
    chegirmaUlush: Math.min(1, Math.max(ENG_KAM_ULUSH, ulush)),
    aniqlanmadi: false,
  };
}

export interface KgNarxSatri {
  yorliq: string | null;
  miqdor: string;
  /** "×" for the price of one document, "o'rtacha" for an average. */
  bog: string | null;
  narxSon: string | null;
  narxBirlik: string | null;
}

const KG_TURI_NOMI: Record<string, string> = { GOSHT: "Go'sht", TIRIK: "Tirik" };
/**
 * The three price fields are emptied together, so a row never has a joining word without a price.
 */
const NARXSIZ = { bog: null, narxSon: null, narxBirlik: null };

export function kgNarxSatrlari(m: HeroManbai, kunlikmi: boolean): KgNarxSatri[] {
  const { narxlar } = m;
  if (!narxlar) return [];
  // Nothing was sold by weight, so heads and pieces take the row, without a price. If both are
  // zero, the joined text is empty and no row is made.
  if (narxlar.length === 0) {
    const miqdor = [
      m.bosh > 0 ? `${aniqMiqdorMatn(m.bosh)} bosh` : null,
      m.dona > 0 ? `${aniqMiqdorMatn(m.dona)} dona` : null,
    ]
      .filter(Boolean)
      .join(" · ");
    return miqdor ? [{ yorliq: null, miqdor, ...NARXSIZ }] : [];
  }
  // One document on one day has a price that can stand as a multiplication; over a range, or with
  // several documents, it is called an average.
  const bog = kunlikmi && m.hujjat === 1 ? "×" : "o'rtacha";
  // The kind is named only when there are several rows to tell apart. An unlisted kind shows its
  // code, and prices are rounded to whole tiyin before they are written.
  return narxlar.map(({ turi, kg, narxTiyin }) => ({
    yorliq: narxlar.length > 1 ? (KG_TURI_NOMI[turi] ?? turi) : null,
    miqdor: `${aniqMiqdorMatn(kg)} kg`,
    ...(narxTiyin == null ? NARXSIZ : { bog, narxSon: somMatn(yaxlit(narxTiyin)), narxBirlik: "so'm/kg" }),
  }));
}

/**
 * The remainder stops at zero when the list is shorter than n: five numbers give two shown and 3
 * left, one gives one and 0.
 */
export const raqamlarQisqa = (
  raqamlar: readonly string[],
  n = 2,
): { korinadi: string[]; qolgan: number } => ({
  korinadi: raqamlar.slice(0, n),
  qolgan: Math.max(0, raqamlar.length - n),
});

// ——— One document ———

const NARX_BIRLIGI: Record<string, string> = { KG: "/kg", BOSH: "/bosh", DONA: "/dona" };

/**
 * An unlisted or null unit adds no suffix. The number must stay in front, because narxBirligiMatni
 * cuts off as many characters as somMatn's text has.
 */
export const narxMatni = (narxTiyin: number | null, narxBirligi: string | null): string =>
  narxTiyin == null ? "—" : `${pulMatn(narxTiyin)}${NARX_BIRLIGI[narxBirligi ?? ""] ?? ""}`;

/** What a price is for, without the price. */
export const narxBirligiMatni = (narxTiyin: number | null, narxBirligi: string | null): string =>
  narxMatni(narxTiyin, narxBirligi).slice(somMatn(narxTiyin).length).trim();

/**
 * Zero and negative discounts give null, which hujjatPulChegirmasi also relies on to leave early.
 */
export function chegirmaMatni({ tiyin, foiz }: MijozHujjati["chegirma"]): string | null {
  if (tiyin == null || tiyin <= 0) return null;
  const summa = `${MINUS}${somMatn(tiyin)}`;
  return foiz == null ? summa : `${MINUS}${foizMatn(foiz)} · ${summa}`;
}

type Qatorlar = MijozHujjati["qatorlar"];

export const asosiyQator = (qatorlar: Qatorlar): Qatorlar[number] | null => qatorlar[0] ?? null;

export function nimaMatni(
  qatorlar: readonly Pick<Qatorlar[number], "nom" | "bosh" | "miqdorKg" | "dona">[],
): string {
  if (qatorlar.length === 0) return "qatorsiz hujjat";
  // A null quantity counts as zero, so lines measured in different units can be summed side by
  // side.
  const jami = (son: (q: (typeof qatorlar)[number]) => number | null) =>
    qatorlar.reduce((s, q) => s + (son(q) ?? 0), 0);
  const miqdorlar = [
    [jami((q) => q.bosh), "bosh"],
    [jami((q) => q.miqdorKg), "kg"],
    [jami((q) => q.dona), "dona"],
  ] as const;
  // The set counts a repeated name once: lines of Go'sht 80 kg, Go'sht 20 kg and Jigar 20 kg give
  // "Go'sht +1 120 kg".
  const [birinchi, ...qolgan] = new Set(qatorlar.map((q) => q.nom ?? "—"));
  const miqdor = miqdorlar
    .filter(([son]) => son > 0)
    .map(([son, birlik]) => `${aniqMiqdorMatn(son)} ${birlik}`)
    .join(" · ");
  return `${birinchi}${qolgan.length > 0 ? ` +${qolgan.length}` : ""} ${miqdor}`.trim();
}

export function hujjatSarlavhasi(h: Pick<MijozHujjati, "raqam" | "sana" | "qatorlar">): string {
  const qismlar = [h.raqam, kunOy(h.sana)];
  // Here the lines after the first are counted, repeated names included, unlike in nimaMatni.
  const [q, ...qolgan] = h.qatorlar;
  if (q) {
    const yozilgan = q.nom?.trim() ?? "";
    // A blank name or a bare dash gives way to the name of the kind; with an unlisted kind what
    // was written stays.
    const nom = yozilgan && yozilgan !== "—" ? yozilgan : (KG_TURI_NOMI[q.turi ?? ""] ?? yozilgan);
    qismlar.push(`${nom}${qolgan.length > 0 ? ` +${qolgan.length}` : ""}`);
  }
  return qismlar.filter(Boolean).join(" · ");
}

export interface HujjatChipi {
  matn: string;
  rang: "yashil" | "qizil" | "amber";
}

type Holatli = Pick<MijozHujjati, "qarzTiyin" | "holat" | "sana" | "muddat" | "oxirgiTolovSana">;

/** By the debt itself: the state tells of its due date. */
export const hujjatXiraMi = ({ qarzTiyin, holat }: Pick<MijozHujjati, "qarzTiyin" | "holat">): boolean =>
  qarzTiyin == null ? holat.kalit === "TOLANGAN" : qarzTiyin <= 0;

/**
 * The number of days is added only when it is above zero, so a null or 0 never reads as "0 kun".
 */
const kechikdiChipi = ({ holat: { kun } }: Holatli): HujjatChipi => ({
  matn: kun != null && kun > 0 ? `muddat o'tdi ${kun} kun` : "muddat o'tdi",
  rang: "qizil",
});

export function hujjatHolatChipi(h: Holatli): HujjatChipi {
  // Must come before the state: a document paid from an advance can still be marked KECHIKDI.
  if (hujjatXiraMi(h)) return { matn: "To'landi", rang: "yashil" };
  return h.holat.kalit === "KECHIKDI" ? kechikdiChipi(h) : { matn: "Qarz", rang: "qizil" };
}

export function hujjatChiplari(h: Holatli): HujjatChipi[] {
  if (hujjatXiraMi(h)) {
    // Without a payment date the document's own date stands in.
    return [{ matn: `to'langan · ${kunOy(h.oxirgiTolovSana ?? h.sana)}`, rang: "yashil" }];
  }
  const chiplar: HujjatChipi[] = [{ matn: `qarz ${somMatn(h.qarzTiyin)}`, rang: "qizil" }];
  // Late replaces the due date, so at most two chips are shown.
  if (h.holat.kalit === "KECHIKDI") chiplar.push(kechikdiChipi(h));
  else if (h.muddat) chiplar.push({ matn: `muddat ${kunOy(h.muddat)}`, rang: "amber" });
  return chiplar;
}

/** The discount beside the lines' percents, which stand on the lines. */
export function hujjatPulChegirmasi(
  h: Pick<MijozHujjati, "chegirma" | "qatorlar">,
): { nom: string; qiymat: string } | null {
  const { tiyin } = h.chegirma;
  const matn = chegirmaMatni(h.chegirma);
  if (tiyin == null || matn == null) return null;
  // Only lines to which savdoFoizQoyiladimi applies count as explained by their percent; the rest
  // stays in the money discount.
  const foizdan = h.qatorlar
    .filter((q) => q.turi && savdoFoizQoyiladimi(q.turi, q.narxBirligi))
    .reduce((s, q) => s + (q.foizChegirmaTiyin ?? 0), 0);
  const qoshimcha = tiyin - foizdan;
  // With no line percents, or with more from them than the document's discount, a split would
  // mislead, so the whole sum is shown: 80 000 − 90 000 falls here.
  if (foizdan <= 0 || qoshimcha < 0) return { nom: "Chegirma", qiymat: matn };
  return qoshimcha === 0 ? null : { nom: "Qo'shimcha chegirma", qiymat: `${MINUS}${somMatn(qoshimcha)}` };
}

export function tolandiMatni(h: Pick<MijozHujjati, "olindiTiyin" | "tolovlar" | "oxirgiTolovSana">): string {
  // A bare 0 needs an empty payment list too; a zero sum with payments keeps its date.
  if (h.olindiTiyin === 0 && h.tolovlar.length === 0) return "0";
  const summa = somMatn(h.olindiTiyin);
  return h.oxirgiTolovSana ? `${summa} · ${kunOy(h.oxirgiTolovSana)}` : summa;
}

/** What else moved the document's balance. */
export function yaroqlashQatorlari({
  qaytarildi,
  avansdanTiyin,
}: Pick<MijozHujjati, "qaytarildi" | "avansdanTiyin">): { nom: string; matn: string; ogoh: boolean }[] {
  const qatorlar: [nom: string, tiyin: number | null, belgi: string][] = [
    ["Pul qaytarildi", qaytarildi.pulTiyin, MINUS],
    ["Avansga o'tdi", qaytarildi.avansTiyin, MINUS],
    ["Avansdan qo'llandi", avansdanTiyin, ""],
  ];
  // Null and zero rows are dropped. A negative sum stays and raises ogoh.
  return qatorlar.flatMap(([nom, tiyin, belgi]) =>
    tiyin ? [{ nom, matn: `${belgi}${somMatn(tiyin)}`, ogoh: tiyin < 0 }] : [],
  );
}

export interface KgPlitkalari {
  olingan: string;
  hisobYorliq: "Chegirmasiz" | "Chegirmadan keyin";
  /** Null when the server couldn't work it out. */
  hisob: string | null;
  foiz: string | null;
}

export function hujjatKgPlitkalari(
  h: Pick<MijozHujjati, "miqdor" | "qatorlar" | "hisobKgE7">,
): KgPlitkalari | null {
  // A single line can stand in for missing document totals; with several lines there is no such
  // fallback and the result is null.
  const yagona = h.qatorlar.length === 1 ? h.qatorlar[0]!.miqdorKg : null;
  const kg = h.miqdor ? h.miqdor.jamiKg : yagona;
  if (!kg || kg <= 0) return null;
  const olingan = aniqMiqdorMatn(kg);
  const { hisobKgE7 } = h;
  // Distinct positive percents only, so two lines at 2 make one entry, and lines at 2 and 3 make
  // two, which leaves foiz null.
  const foizlar = new Set(h.qatorlar.map((q) => q.chegirmaFoiz).filter((f) => kiritilganmi(f) && f > 0));
  if (foizlar.size === 0) {
    // No percent and no billed weight sent means that what was taken is what was billed.
    const hisob = kiritilganmi(hisobKgE7) ? hisobKgMatni(hisobKgE7) : olingan;
    return { olingan, hisobYorliq: "Chegirmasiz", hisob, foiz: null };
  }
  const [foiz] = foizlar;
  // A field that wasn't sent gives the dash, an unknown weight gives null. The percent keeps its
  // decimals, so 2.25 reads "−2,25 %".
  return {
    olingan,
    hisobYorliq: "Chegirmadan keyin",
    hisob: hisobKgE7 === undefined ? "—" : hisobKgE7 == null ? null : hisobKgMatni(hisobKgE7),
    foiz: foizlar.size === 1 ? `${MINUS}${String(foiz).replace(".", ",")} %` : null,
  };
}
