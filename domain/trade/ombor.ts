/*
 * Holds the keyed label lists for stores, goods, units and packaging, and the stock arithmetic
 * that goes with them. Quantities pass through `mingdanBir` into thousandths of a unit, and nearly
 * everything below adds, compares and splits in that scale. Balances are folded from movements by
 * `joyQoldiqlari` and summed by `joyQoldigi`; a null on that path means "unknown" and must not be
 * read as zero, which `chiqimXatosi` and `sanashFarqi` respect. The checks return a message to
 * show, or null when nothing stands in the way. Splitting over places goes through `tartibdaOl`,
 * so the order of the places passed in decides who gives first.
 */
import { kasrliMatn } from "@/domain/core/matn";
import { mingdanBir } from "@/domain/core/miqdor";
import { qatorSummasi, tartibdaOl } from "@/domain/core/pul";
import { kunFarqi } from "@/domain/core/sana";
import { kiritilganmi, musbatButunmi } from "@/domain/core/son";
import { mingdanKgMatn } from "@/domain/core/soyish";
import type { KalitNom, OmborHarakati, SanaKalit } from "@/domain/core/turlar";

/**
 * `as const satisfies` checks the shape yet keeps the literal keys. "XONA" is also compared as a
 * plain string in `manbaOmborlari`, so the compiler won't notice if the key is renamed only here.
 */
export const OMBOR_TURLARI = [
  { kalit: "UMUMIY", nom: "Markaziy ombor" },
  { kalit: "YEM", nom: "Yem ombori" },
  { kalit: "TUXUM", nom: "Tuxum ombori" },
  { kalit: "SOVUTKICH", nom: "Sovutkich" },
  { kalit: "SAVDO", nom: "Savdo ombori" },
  { kalit: "XONA", nom: "Xona zaxirasi" },
  { kalit: "SIFAT", nom: "Sifat nazorati" },
] as const satisfies readonly KalitNom[];

export const MAHSULOT_TOIFALARI = [
  { kalit: "YEM", nom: "Yem" },
  { kalit: "TUXUM", nom: "Tuxum" },
  { kalit: "NASLLI_TUXUM", nom: "Inkubatsion tuxum" },
  { kalit: "GOSHT", nom: "Go'sht" },
  { kalit: "DORI", nom: "Dori va vaksina" },
  { kalit: "SARF_MATERIAL", nom: "Sarf material" },
  { kalit: "XOMASHYO", nom: "Xomashyo" },
  { kalit: "JIHOZ", nom: "Jihoz" },
] as const satisfies readonly KalitNom[];

/** `kasr`: how many decimals a quantity in the unit may have. */
export const ASOSIY_BIRLIKLAR = [
  { kalit: "KG", nom: "kg", kasr: 3 },
  { kalit: "DONA", nom: "dona", kasr: 0 },
  { kalit: "LITR", nom: "litr", kasr: 3 },
] as const satisfies readonly (KalitNom & { kasr: 0 | 3 })[];

export const QADOQLAR = [
  { kalit: "QOP", nom: "Qop" },
  { kalit: "LOTOK", nom: "Lotok" },
  { kalit: "KARTON", nom: "Karton" },
  { kalit: "QUTI", nom: "Quti" },
  { kalit: "SHISHA", nom: "Shisha" },
] as const satisfies readonly KalitNom[];

export const HISOBDAN_CHIQARISH_SABABLARI = [
  { kalit: "SINGAN", nom: "Singan" },
  { kalit: "BUZILGAN", nom: "Buzilgan" },
  { kalit: "MUDDATI_OTGAN", nom: "Muddati o'tgan" },
  { kalit: "YOQOLGAN", nom: "Yo'qolgan" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];

/** Stores that goods are moved between by hand; a house's own stock is none of them. */
export function manbaOmborlari<O extends { turi: string }>(omborlar: readonly O[]): O[] {
  return omborlar.filter((o) => o.turi !== "XONA");
}

/**
 * Gives an id only when exactly one store is left after the filter: one "YEM" and one "XONA" give
 * the "YEM" id, while two stores or none give null.
 */
export function yagonaManbaOmbor(omborlar: readonly { id: string; turi: string }[]): string | null {
  const [birinchi, ikkinchi] = manbaOmborlari(omborlar);
  return birinchi && !ikkinchi ? birinchi.id : null;
}

/**
 * A unit outside the list is shown as its own key in lower case.
 */
export function birlikNomi(birlik: string): string {
  return ASOSIY_BIRLIKLAR.find((b) => b.kalit === birlik)?.nom ?? birlik.toLowerCase();
}

/**
 * An unlisted unit gets 3 decimals, so `butunEmas` never rejects a fraction of it.
 */
export function birlikKasri(birlik: string): 0 | 3 {
  return ASOSIY_BIRLIKLAR.find((b) => b.kalit === birlik)?.kasr ?? 3;
}

/**
 * ("KG", "QOP", 25.5) becomes "kg · qop 25,5 kg". Without a package or an entered capacity only
 * the unit's name is left.
 */
export function qadoqMatn(birlik: string, qadoq: string | null, sigim: number | null | undefined): string {
  const nom = birlikNomi(birlik);
  if (!qadoq || !kiritilganmi(sigim)) return nom;
  const qadoqNomi = QADOQLAR.find((q) => q.kalit === qadoq)?.nom ?? qadoq;
  return `${nom} · ${qadoqNomi.toLowerCase()} ${String(sigim).replace(".", ",")} ${nom}`;
}

/**
 * Three packs of 25 give 3 × 25 000 = 75 000 thousandths. Zero packs are accepted; a fraction, a
 * negative number or NaN throws.
 */
export function qadoqdanAsosiy(soni: number, sigim: string | number): number {
  if (!Number.isInteger(soni) || soni < 0) throw new Error(`Qadoq soni noto'g'ri: ${soni}`);
  return soni * mingdanBir(sigim);
}

export function mingMatn(ming: number): string {
  return kasrliMatn(ming, 3);
}

/** The text in which quantities are sent to the server; the scale writes its weights the same way. */
export const mingdanMiqdorMatn = mingdanKgMatn;

/** A stock movement with the place it happened at; stock may lie in a warehouse without a lot. */
export interface OmborJoyHarakati extends Pick<OmborHarakati, "turi" | "miqdor"> {
  omborId?: string | null;
  lotId?: string | null;
}
/**
 * One place is a pair of warehouse and lot, so a warehouse with two lots yields two of these.
 */
export interface JoyQoldigi {
  omborId: string | null;
  lotId: string | null;
  /** Null when it can't be known. */
  ming: number | null;
}

/**
 * Places come out in the order they first appear. An inflow of 10 and an outflow of 4 leave 6000;
 * a balance may drop below zero and isn't clamped.
 */
export function joyQoldiqlari(harakatlar: readonly OmborJoyHarakati[]): JoyQoldigi[] {
  const joylar = new Map<string, JoyQoldigi>();
  for (const h of harakatlar) {
    // `||` rather than `??`, so that an empty string joins null and undefined in a single place.
    const omborId = h.omborId || null;
    const lotId = h.lotId || null;
    // JSON keeps the pair unambiguous: no separator inside an id can merge two places, and null
    // differs from the text "null".
    const kalit = JSON.stringify([omborId, lotId]);
    let joy = joylar.get(kalit);
    if (!joy) {
      joy = { omborId, lotId, ming: 0 };
      joylar.set(kalit, joy);
    }
    // Unknown is final for a place: later movements can't bring a figure back.
    if (joy.ming == null) continue;
    const ming = mingdanBir(h.miqdor);
    // The direction comes from `turi` alone, so a negative quantity contradicts it and makes the
    // balance unknown, as does a `turi` that none of the branches lists.
    if (ming < 0) joy.ming = null;
    else if (h.turi === "KIRIM" || h.turi === "QAYTARISH") joy.ming += ming;
    else if (h.turi === "CHIQIM") joy.ming -= ming;
    else joy.ming = null;
  }
  return Array.from(joylar.values());
}

/** Without `lotId` all lots of the warehouse count; with null only the stock that has no lot. */
export function joyQoldigi(
  harakatlar: readonly OmborJoyHarakati[],
  omborId: string | null,
  lotId?: string | null,
): number | null {
  // Stays 0 when no place matches: that is a known empty stock, unlike null.
  let jami = 0;
  for (const joy of joyQoldiqlari(harakatlar)) {
    if (joy.omborId !== omborId || (lotId !== undefined && joy.lotId !== lotId)) continue;
    // One unknown place spoils the whole sum, but only if it passed the filter above.
    if (joy.ming == null) return null;
    jami += joy.ming;
  }
  return jami;
}

/**
 * 2500 thousandths of "DONA" is two and a half pieces, hence true; for "KG" the answer is false
 * whatever the amount.
 */
const butunEmas = (ming: number, birlik: string) => birlikKasri(birlik) === 0 && ming % 1000 !== 0;

/**
 * The entered amount is judged before the balance, so a mistyped quantity is reported even when
 * the balance is unknown. Taking out exactly what is there is allowed.
 */
export function chiqimXatosi(qoldiqMing: number | null, miqdorMing: number, birlik = "KG"): string | null {
  if (!musbatButunmi(miqdorMing)) return "Miqdor 0 dan katta bo'lsin";
  if (butunEmas(miqdorMing, birlik)) return "Dona butun son bo'lsin";
  // Has to precede the comparison, where null would act as 0 and be reported as a shortage.
  if (qoldiqMing == null) return "Qoldiq noma'lum — avval ombor harakatlarini tekshiring";
  if (miqdorMing <= qoldiqMing) return null;
  return `Omborda yetarli emas: qoldiq ${mingMatn(qoldiqMing)} ${birlikNomi(birlik)}`;
}

/**
 * Missing choices are reported first, so two empty fields don't count as the same warehouse.
 */
export function kochirishXatosi(manbaId: string | null, manzilId: string | null): string | null {
  if (!manbaId) return "Manba omborni tanlang";
  if (!manzilId) return "Manzil omborni tanlang";
  return manbaId === manzilId ? "Manba va manzil ombor bir xil bo'lmaydi" : null;
}

export interface SanashNatijasi {
  xato: string | null;
  sanalganMing: number | null;
  /** Counted minus books: negative for a shortage. */
  farqMing: number | null;
}

/**
 * Books of 10 000 and a count of 9.5 give 9500 and a difference of -500. A count of 0 is a real
 * result and passes.
 */
export function sanashFarqi(
  hisobdaMing: number | null,
  sanalgan: number | null | undefined,
  birlik = "KG",
): SanashNatijasi {
  const rad = (xato: string): SanashNatijasi => ({ xato, sanalganMing: null, farqMing: null });
  if (!kiritilganmi(sanalgan)) return rad("Sanab topilgan miqdorni kiriting (bo'sh — 0 emas)");
  if (sanalgan < 0) return rad("Manfiy bo'lmaydi");
  const sanalganMing = mingdanBir(sanalgan);
  if (butunEmas(sanalganMing, birlik)) return rad("Dona butun son bo'lsin");
  if (hisobdaMing == null) {
    // The count itself is valid here, so it is kept beside the error; only the difference is
    // missing.
    return { xato: "Hisobdagi qoldiq noma'lum — farq hisoblanmaydi", sanalganMing, farqMing: null };
  }
  return { xato: null, sanalganMing, farqMing: sanalganMing - hisobdaMing };
}

/**
 * Stock equal to the minimum is "YETARLI". Null means there is nothing to compare, as one of the
 * two wasn't entered.
 */
export function minimalZaxiraHolati(
  zaxira: number | null | undefined,
  minimal: number | null | undefined,
): "KAM" | "YETARLI" | null {
  if (!kiritilganmi(zaxira) || !kiritilganmi(minimal)) return null;
  return mingdanBir(zaxira) < mingdanBir(minimal) ? "KAM" : "YETARLI";
}

export function sarfKiritilganKunlar(
  sanalar: readonly SanaKalit[],
  bugun: SanaKalit,
  kunlar: number,
): number {
  let soni = 0;
  // The set makes several records of one day count once.
  for (const sana of new Set(sanalar)) {
    const farq = kunFarqi(sana, bugun);
    // With `kunlar` 7 the differences 0 to 6 count; a negative one or 7 falls outside.
    if (farq >= 0 && farq < kunlar) soni++;
  }
  return soni;
}

/** Throws for a sum too large to hold exactly. */
export function boshlangichQiymat(miqdor: string, narxTiyin: number): number {
  return qatorSummasi(miqdor, narxTiyin);
}

/**
 * `ming` is what a place has when passed in, and what is taken from it when returned.
 */
export interface OmborUlushi {
  omborId: string;
  ming: number;
}

/** Takes from the places in their order; `kamomadMing` is what they could not cover. */
export function taqsimlaKamomadBilan(
  joylar: readonly OmborUlushi[],
  kerakMing: number,
): { ulushlar: OmborUlushi[]; kamomadMing: number } | null {
  // Null marks an invalid request, which callers can tell from a shortage.
  if (!musbatButunmi(kerakMing)) return null;
  // Places of 3000 and 5000 cover 6000 as 3000 + 3000; for 10 000 they leave `qoldi` at 2000.
  const { ulushlar, qoldi } = tartibdaOl(joylar, ({ ming }) => ming, kerakMing);
  return { ulushlar: ulushlar.map(([{ omborId }, ming]) => ({ omborId, ming })), kamomadMing: qoldi };
}

/**
 * All or nothing: any shortage gives null instead of partial shares, and so does an invalid
 * amount.
 */
export function lotdanTaqsimla(joylar: readonly OmborUlushi[], kerakMing: number): OmborUlushi[] | null {
  const taqsimot = taqsimlaKamomadBilan(joylar, kerakMing);
  return taqsimot?.kamomadMing === 0 ? taqsimot.ulushlar : null;
}

export interface YemQaytarUlushi extends OmborUlushi {
  lotId: string | null;
  lotKod: string | null;
}
/** An issue ("CHIQIM") of feed to a batch, or a return of it. */
export interface YemBerishHarakati extends YemQaytarUlushi {
  /**
   * Anything but "CHIQIM" is subtracted as a return.
   */
  yonalish: string;
}

/** Feed goes back to the lots it came from, the latest issue first. */
export function yemQaytarTaqsimoti(
  harakatlar: readonly YemBerishHarakati[],
  qaytarMing: number,
): YemQaytarUlushi[] | null {
  if (!musbatButunmi(qaytarMing)) return null;
  // Nets issues against returns for each warehouse and lot. `harakatlar` must run from oldest to
  // newest, because the index serves as the time. Issues of 5000 from A, then 3000 from B, then a
  // return of 1000 to A leave 4000 and 3000; returning 4000 more gives B 3000 and A 1000.
  const juftlar = new Map<string, YemQaytarUlushi & { oxirgi: number }>();
  for (const [i, { omborId, lotId, lotKod, ming, yonalish }] of harakatlar.entries()) {
    const kalit = JSON.stringify([omborId, lotId]);
    let juft = juftlar.get(kalit);
    if (!juft) {
      // -1 sorts a pair without any issue behind those that have one.
      juft = { omborId, lotId, lotKod, ming: 0, oxirgi: -1 };
      juftlar.set(kalit, juft);
    }
    if (yonalish === "CHIQIM") {
      juft.ming += ming;
      // Only an issue moves a pair forward; a return leaves its rank alone.
      juft.oxirgi = i;
      juft.lotKod ??= lotKod;
    } else {
      juft.ming -= ming;
    }
  }
  const oxirgidan = Array.from(juftlar.values()).sort((a, b) => b.oxirgi - a.oxirgi);
  const { ulushlar, qoldi } = tartibdaOl(oxirgidan, ({ ming }) => ming, qaytarMing);
  // More than is still out can't be returned, so the whole request is refused.
  if (qoldi > 0) return null;
  return ulushlar.map(([{ lotId, omborId, lotKod }, ming]) => ({ lotId, omborId, lotKod, ming }));
}
