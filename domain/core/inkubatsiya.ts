/*
 * Rules for a batch of eggs in a setting machine and a hatching machine: option lists, checks of
 * typed counts, and where the batch stands on a given day. The checks return the message to show,
 * or null when the input passes. The state is built from date keys and a status string: the length
 * of the process is settled first, and stage, overdue flag, next step and text all follow from
 * that one length. Nothing is stored between calls, and the caller passes in today's date.
 */
import { type InkubatsiyaChiqishi, inkubatorHolatMatni } from "./inkubatorNatijasi";
import { jadvaldan } from "./jadval";
import { kunFarqi, kunQosh, sanaKalitMi } from "./sana";
import { kiritilganmi, musbatButunmi } from "./son";
import type { KalitNom, SanaKalit } from "./turlar";

/**
 * `as const` keeps each key as a literal type, while `satisfies` still checks the shape of the
 * entries.
 */
export const APPARAT_VAZIFALARI = [
  { kalit: "QOYISH", nom: "Qo'yish (inkubatsiya)" },
  { kalit: "CHIQARISH", nom: "Chiqarish" },
  { kalit: "UNIVERSAL", nom: "Universal" },
] as const satisfies readonly KalitNom[];

export const APPARAT_HOLATLARI = [
  { kalit: "TAYYOR", nom: "Tayyor" },
  { kalit: "TAMIRDA", nom: "Ta'mirda" },
  { kalit: "ISHLAMAYDI", nom: "Ishlamaydi" },
] as const satisfies readonly KalitNom[];

export const TEKSHIRUV_USULLARI = [
  { kalit: "YORUG", nom: "Yorug'ga tutish" },
  { kalit: "TAHLIL", nom: "Tahlil" },
] as const satisfies readonly KalitNom[];

export const TEKSHIRUV_QAMROVI = [
  { kalit: "TOLIQ", nom: "To'liq" },
  { kalit: "NAMUNA", nom: "Namuna" },
] as const satisfies readonly KalitNom[];

export const AYLANTIRISH_HOLATLARI = [
  { kalit: "TEKSHIRILDI", nom: "Tekshirildi" },
  { kalit: "MUAMMO", nom: "Muammo bor" },
] as const satisfies readonly KalitNom[];

export const FAVQULODDA_HOLATLAR = [
  { kalit: "YOQ", nom: "Yo'q" },
  { kalit: "TOK", nom: "Tok o'chdi" },
  { kalit: "HARORAT", nom: "Harorat me'yordan chiqdi" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];

/** Days from setting to hatch when no usable plan is given. */
export const TOVUQ_INKUBATSIYA_KUNI = 21;
/** The day on which the eggs are candled. */
export const OVOSKOP_KUNI = 10;
/** A plan of this many days or fewer is a slip of the finger: no egg hatches that fast. */
const ENG_QISQA_REJA = 3;

/**
 * In order of time. The first four follow from the day count, the last from the status alone.
 */
export type InkubatsiyaBosqichi = "INKUBATSIYA" | "TAYYORLOV" | "CHATNASH" | "OCHILISH" | "NATIJA";

/**
 * The Record type demands an entry for each stage, so a new stage won't compile without its text.
 * A null `maslahat` means that there is no advice to show.
 */
const BOSQICH_MATNLARI: Record<InkubatsiyaBosqichi, { nom: string; maslahat: string | null }> = {
  INKUBATSIYA: { nom: "Inkubatsiya", maslahat: null },
  TAYYORLOV: {
    nom: "Aylantirish to'xtatiladi",
    maslahat: "Chiqishga 3 kun: aylantirishni to'xtating, namlikni oshiring",
  },
  CHATNASH: {
    nom: "Tuxum chatnayapti",
    maslahat: "Jo'jalar po'choqni teshyapti — inkubatorni ochmang",
  },
  OCHILISH: {
    nom: "Jo'ja chiqmoqda",
    maslahat: "Chiqish 24–48 soat davom etishi mumkin — tugagach natijani kiriting",
  },
  NATIJA: { nom: "Natija", maslahat: null },
};

const QADAM_NOMI = { OVOSKOP: "Ovoskop", KOCHIRISH: "Ko'chirish", CHIQARISH: "Chiqarish" } as const;
export type InkubatsiyaQadami = keyof typeof QADAM_NOMI;

/** Still waiting to be moved to the hatcher. */
const kochmaganmi = (holat: string) => holat === "QOYILDI" || holat === "TEKSHIRILDI";
/**
 * Statuses in which the eggs still take up a machine, before or after the move.
 */
const apparatdami = (holat: string) => kochmaganmi(holat) || holat === "KOCHIRILDI";
/**
 * Not the opposite of `apparatdami`: an unknown status is neither, so it gets a stage by its day
 * but no next step, and is never overdue.
 */
const tugaganmi = (holat: string) => holat === "CHIQDI" || holat === "TAQSIMLANDI" || holat === "YOPILDI";

export function apparatdagiTuxum(
  qoyilgan: number,
  olinganlar: readonly number[],
  malum: number | null,
): number {
  // A known count wins even when it is 0, since `??` passes over null only. Otherwise 1000 set
  // with 40 and 10 taken out leaves 950.
  return malum ?? olinganlar.reduce((qoldiq, olingan) => qoldiq - olingan, qoyilgan);
}

export function apparatBandligi(
  apparatId: string,
  partiyalar: readonly {
    holat: string;
    apparatId: string | null;
    qabulApparatId: string | null;
    apparatdagi: number;
  }[],
): number {
  let band = 0;
  for (const p of partiyalar) {
    // A batch counts where it stands now: in its first machine until the move, then in the
    // receiving one. With any other status it gives null, which matches no machine, so it takes no
    // room.
    const joyi = kochmaganmi(p.holat) ? p.apparatId : p.holat === "KOCHIRILDI" ? p.qabulApparatId : null;
    if (joyi === apparatId) band += p.apparatdagi;
  }
  return band;
}

/**
 * Checks run from the single fields to the sums, so the later comparisons work on whole positive
 * numbers. The first failure is the one reported.
 */
export function qoyishXatosi(q: {
  jami: number | null;
  /** Eggs of each source. */
  manbalar: readonly (number | null)[];
  sigim: number;
  band: number;
}): string | null {
  if (!musbatButunmi(q.jami)) return "Jami qo'yiladigan sonni kiriting";
  if (q.manbalar.length === 0) return "Kamida bitta manba tanlang";
  let yigindi = 0;
  for (const soni of q.manbalar) {
    if (!musbatButunmi(soni)) return "Har manba soni 0 dan katta bo'lsin";
    yigindi += soni;
  }
  if (yigindi !== q.jami) return `Manbalar yig'indisi (${yigindi}) jamiga (${q.jami}) teng emas`;
  // An overfull machine has no room rather than negative room: 500 places with 520 taken gives 0,
  // and any positive total is then refused.
  const bosh = Math.max(0, q.sigim - q.band);
  return q.jami > bosh ? `Apparatda bo'sh joy ${bosh} tuxum` : null;
}

const apparatdaMatni = (apparatdagi: number) => `Apparatda ${apparatdagi} tuxum bor`;

/** `ajratilgan` is what leaves the machine: a sample only estimates, so it takes nothing out. */
export function tekshiruvNatijasi(t: {
  qamrov: string | null;
  tekshirilgan: number | null;
  tiniq: number | null;
  toxtagan: number | null;
  apparatdagi: number;
}): { xato: string | null; ajratilgan: number } {
  // A refused check takes no eggs out, whatever was typed.
  const rad = (xato: string) => ({ xato, ajratilgan: 0 });
  const toliq = t.qamrov === "TOLIQ";
  if (!toliq && t.qamrov !== "NAMUNA") return rad("Qamrovni tanlang");
  if (!kiritilganmi(t.tekshirilgan) || t.tekshirilgan <= 0) return rad("Tekshirilgan sonni kiriting");
  if (!kiritilganmi(t.tiniq)) return rad("Tiniq ko'ringan sonni kiriting (bo'lmasa 0)");
  if (!kiritilganmi(t.toxtagan)) return rad("Rivojlanish to'xtagan sonni kiriting (bo'lmasa 0)");
  if (t.tiniq < 0 || t.toxtagan < 0) return rad("Son manfiy bo'lmaydi");
  // Clear and stopped eggs are counted as separate groups, so together they can't pass the number
  // checked.
  const yaroqsiz = t.tiniq + t.toxtagan;
  if (yaroqsiz > t.tekshirilgan) return rad("Tiniq + to'xtagan tekshirilgandan ko'p bo'lmaydi");
  if (t.tekshirilgan > t.apparatdagi) {
    return rad(
      toliq ? apparatdaMatni(t.apparatdagi) : `Namuna apparatdagidan (${t.apparatdagi}) ko'p bo'lmaydi`,
    );
  }
  // With 5 clear and 3 stopped eggs, a full check takes out 8 and a sample 0.
  return { xato: null, ajratilgan: toliq ? yaroqsiz : 0 };
}

/**
 * A null source is accepted, as it can't equal the chosen receiver. The receiver must be chosen
 * before the two are compared.
 */
export function inkubatorKochirishXatosi(k: {
  manbaApparatId: string | null;
  qabulApparatId: string | null;
  kochirilgan: number | null;
  apparatdagi: number;
}): string | null {
  if (!k.qabulApparatId) return "Qabul apparatini tanlang";
  if (k.qabulApparatId === k.manbaApparatId) return "Qabul apparati manbadan boshqa bo'lsin";
  if (!musbatButunmi(k.kochirilgan)) return "Ko'chirilgan sonni kiriting";
  return k.kochirilgan > k.apparatdagi ? apparatdaMatni(k.apparatdagi) : null;
}

/**
 * The three hatch counts are required, with 0 typed for none. The egg counts they are held against
 * are optional, and a missing one only skips its own comparison.
 */
export function chiqishXatosi(i: InkubatsiyaChiqishi): string | null {
  const { chiqqanJami: chiqqan, soglom, saralangan, uruglangan, qoyilgan, apparatdagi } = i;
  if (!kiritilganmi(chiqqan) || chiqqan < 0) return "Chiqqan jami jo'jani kiriting";
  if (!kiritilganmi(soglom) || soglom < 0) return "Sog'lom jo'jani kiriting";
  if (!kiritilganmi(saralangan) || saralangan < 0) return "Saralangan jo'jani kiriting (bo'lmasa 0)";
  const ajratilgan = soglom + saralangan;
  // Every hatched chick must be either healthy or culled: 80 and 5 need a total of exactly 85.
  if (ajratilgan !== chiqqan) {
    return `Sog'lom + saralangan (${ajratilgan}) chiqqan jamiga (${chiqqan}) teng emas`;
  }
  if (kiritilganmi(apparatdagi) && chiqqan > apparatdagi) {
    return `Chiqqan jo'ja apparatdagi tuxumdan (${apparatdagi}) ko'p bo'lmaydi`;
  }
  // Without a fertile count there is nothing left to compare, so the hatch passes here.
  if (!kiritilganmi(uruglangan)) return null;
  if (uruglangan < 0 || (kiritilganmi(qoyilgan) && uruglangan > qoyilgan)) {
    return "Urug'langan qo'yilgandan ko'p bo'lmaydi";
  }
  return chiqqan > uruglangan ? "Chiqqan jo'ja urug'langandan ko'p bo'lmaydi" : null;
}

/** Not a number when a key is no date. */
export function inkubatsiyaKuni(qoyilganSana: SanaKalit, sana: SanaKalit): number {
  return sanaKalitMi(qoyilganSana) && sanaKalitMi(sana) ? kunFarqi(qoyilganSana, sana) : Number.NaN;
}

/**
 * Percent done, held within 0 to 100: day 7 of 21 gives about 33, day 25 gives 100. Both callers
 * rule out a zero total first, which would make 0 / 0 not a number.
 */
const foizUlush = (otgan: number, jami: number) => Math.min(100, Math.max(0, (otgan / jami) * 100));

export function inkubatsiyaJarayoni(
  qoyilganSana: SanaKalit,
  chiqishReja: SanaKalit | null,
  bugun: SanaKalit,
): { kun: number; jamiKun: number | null; ulush: number | null } {
  const kun = inkubatsiyaKuni(qoyilganSana, bugun);
  // A missing plan gives 0 and a bad key NaN. Both fail the `> 0` test below, as does a plan on or
  // before the setting day, so the share is null while `kun` is still returned.
  const jamiKun = chiqishReja == null ? 0 : inkubatsiyaKuni(qoyilganSana, chiqishReja);
  return jamiKun > 0 ? { kun, jamiKun, ulush: foizUlush(kun, jamiKun) } : { kun, jamiKun: null, ulush: null };
}

export function inkubatsiyaQoldi(otgan: number, jami: number): { qolganKun: number; ulush: number } {
  // With no length to wait for, the process counts as complete; this also keeps the division from
  // a zero.
  if (jami <= 0) return { qolganKun: 0, ulush: 100 };
  return { qolganKun: Math.max(0, jami - otgan), ulush: foizUlush(otgan, jami) };
}

/**
 * Only a plan of 4 days or more is used; null, negative and shorter ones give 21. The transfer, 3
 * days before the hatch, thus falls after the setting day.
 */
const jarayonUzunligi = (rejaKun: number | null) =>
  rejaKun != null && rejaKun > ENG_QISQA_REJA ? rejaKun : TOVUQ_INKUBATSIYA_KUNI;

/**
 * A finished status beats any day count. The bounds are tested from the latest down, so their
 * order matters: for 21 days, day 18 is TAYYORLOV, 19 and 20 are CHATNASH, and 21 onwards is
 * OCHILISH.
 */
export function inkubatsiyaBosqichi(holat: string, kun: number, rejaKun: number | null): InkubatsiyaBosqichi {
  if (tugaganmi(holat)) return "NATIJA";
  const uzunlik = jarayonUzunligi(rejaKun);
  if (kun >= uzunlik) return "OCHILISH";
  if (kun >= uzunlik - 2) return "CHATNASH";
  return kun >= uzunlik - 3 ? "TAYYORLOV" : "INKUBATSIYA";
}

export function inkubatsiyaBosqichMatni(
  bosqich: string,
): { nom: string; maslahat: string | null } | undefined {
  // Takes any string, so an unknown stage gives undefined instead of throwing.
  return jadvaldan(BOSQICH_MATNLARI, bosqich) ?? undefined;
}

export type InkubatsiyaAmali = "TEKSHIRUV" | "KOCHIRISH" | "MUHIT" | "CHIQISH";

/** The page's main action: null when there is none left, nothing for an unknown stage. */
export function inkubatsiyaAsosiyAmali(bosqich: string, holat: string): InkubatsiyaAmali | null | undefined {
  switch (bosqich) {
    case "INKUBATSIYA":
      // Candling is offered only before the move; afterwards the remaining work is to record the
      // surroundings.
      return kochmaganmi(holat) ? "TEKSHIRUV" : "MUHIT";
    case "TAYYORLOV":
      return kochmaganmi(holat) ? "KOCHIRISH" : "MUHIT";
    case "CHATNASH":
      // Even a batch not yet moved gets no transfer here, in line with the stage's advice to keep
      // the machine shut.
      return "MUHIT";
    case "OCHILISH":
      return "CHIQISH";
    case "NATIJA":
      return null;
    default:
      return undefined;
  }
}

export interface InkubatsiyaKirimi {
  qoyilganSana: SanaKalit;
  bugun: SanaKalit;
  chiqishReja: SanaKalit | null;
  holat: string;
  /**
   * When given, replaces the transfer date worked out from the length.
   */
  kochirishReja?: SanaKalit | null;
}

export interface InkubatsiyaHolati {
  holatMatni: string;
  bosqich: InkubatsiyaBosqichi;
  kun: number;
  jarayonKun: number;
  qolganKun: number;
  keyingiQadam: { tur: InkubatsiyaQadami; sana: SanaKalit; matn: string } | null;
  muddatiOtgan: boolean;
  /**
   * Null unless `muddatiOtgan` is true.
   */
  muddatOtganKun: number | null;
}

function keyingiQadam(
  k: InkubatsiyaKirimi,
  jarayonKun: number,
  chiqishSana: SanaKalit,
): InkubatsiyaHolati["keyingiQadam"] {
  if (!apparatdami(k.holat)) return null;
  const ovoskopSana = kunQosh(k.qoyilganSana, OVOSKOP_KUNI);
  const kochirishSana = k.kochirishReja ?? kunQosh(k.qoyilganSana, jarayonKun - 3);
  const qadam = (tur: InkubatsiyaQadami, sana: SanaKalit) => {
    // Above zero when the step's date has passed, below zero while it lies ahead. A step ahead
    // shows its day counted from setting, such as "18-kun".
    const kechikdi = kunFarqi(sana, k.bugun);
    let qachon = `${kunFarqi(k.qoyilganSana, sana)}-kun`;
    if (kechikdi === 0) qachon = "bugun";
    else if (kechikdi > 0) qachon = `${kechikdi} kun kechikdi`;
    return { tur, sana, matn: `${QADAM_NOMI[tur]} · ${qachon}` };
  };
  // Candling is named only while its day is still ahead and comes before the transfer. A 12-day
  // plan moves the eggs on day 9, so day 10 is skipped. Comparing keys directly relies on their
  // sorting in date order.
  if (k.holat === "QOYILDI" && ovoskopSana > k.bugun && ovoskopSana < kochirishSana) {
    return qadam("OVOSKOP", ovoskopSana);
  }
  return kochmaganmi(k.holat) ? qadam("KOCHIRISH", kochirishSana) : qadam("CHIQARISH", chiqishSana);
}

/**
 * The order decides: a batch out of the machine shows its own status, then overdue beats the
 * stage, and in the later stages a batch not yet moved shows that the transfer is awaited.
 */
function holatMatni(holat: string, bosqich: InkubatsiyaBosqichi, muddatiOtgan: boolean): string {
  if (!apparatdami(holat)) return inkubatorHolatMatni(holat);
  if (muddatiOtgan) return "Chiqarish yozilmagan";
  if (bosqich === "INKUBATSIYA") return holat === "QOYILDI" ? "Inkubatsiya" : inkubatorHolatMatni(holat);
  return kochmaganmi(holat) ? "Ko'chirish kutilmoqda" : BOSQICH_MATNLARI[bosqich].nom;
}

/** Where a batch stands on a day: stage, days left, next step and whether the hatch is overdue. */
export function inkubatsiyaHolati(k: InkubatsiyaKirimi): InkubatsiyaHolati {
  const kun = kunFarqi(k.qoyilganSana, k.bugun);
  const jarayonKun = jarayonUzunligi(k.chiqishReja == null ? null : kunFarqi(k.qoyilganSana, k.chiqishReja));
  const chiqishSana = kunQosh(k.qoyilganSana, jarayonKun);
  // `jarayonKun` is already settled, and settling it again inside gives the same number, so stage
  // and dates can't disagree.
  const bosqich = inkubatsiyaBosqichi(k.holat, kun, jarayonKun);
  // Overdue starts the day after the hatch date: with 21 days, day 21 is on time and day 22 is 1
  // day late.
  const muddatiOtgan = apparatdami(k.holat) && k.bugun > chiqishSana;
  return {
    holatMatni: holatMatni(k.holat, bosqich, muddatiOtgan),
    bosqich,
    kun,
    jarayonKun,
    qolganKun: Math.max(0, jarayonKun - kun),
    keyingiQadam: keyingiQadam(k, jarayonKun, chiqishSana),
    muddatiOtgan,
    muddatOtganKun: muddatiOtgan ? kunFarqi(chiqishSana, k.bugun) : null,
  };
}

export type ZanjirHolati = "BAJARILDI" | "OTKAZILDI" | "JORIY" | "KUTILMOQDA";

/**
 * A step left undone before the last done one counts as skipped, and the one right after that is
 * current: done, undone, done, undone, undone gives BAJARILDI, OTKAZILDI, BAJARILDI, JORIY,
 * KUTILMOQDA. With nothing done `lastIndexOf` gives -1, so the first step is current; with all
 * done none is.
 */
export function zanjirHolatlari(bajarilganlar: readonly boolean[]): ZanjirHolati[] {
  const oxirgi = bajarilganlar.lastIndexOf(true);
  return bajarilganlar.map((bajarildi, i) => {
    if (bajarildi) return "BAJARILDI";
    if (i < oxirgi) return "OTKAZILDI";
    return i === oxirgi + 1 ? "JORIY" : "KUTILMOQDA";
  });
}
