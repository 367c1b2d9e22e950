/*
 * Turns lists of money movements into three reports: the flow of a period from opening to closing
 * balance, a statement by activity, and a breakdown of the outflows. Movements are checked before
 * they are summed, and a bad one throws, so no partial report comes back. The period report takes
 * its classifier from the caller and accepts grouped rows; the other two classify through
 * `pulHujjat` and take single movements. Amounts are whole tiyin, and functions keep no state
 * between calls.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import {
  type PulChiqimSatri,
  type PulOqimi,
  type PulYonalishi,
  pulChiqimSatri,
  pulFaoliyati,
} from "./pulHujjat";

/** One money movement; the amount is never negative, its direction is in `turi`. */
export type PulHarakati = {
  /**
   * A safe integer of zero or more; `pulHarakatiTekshir` enforces this at run time.
   */
  summaTiyin: number;
  turi: PulYonalishi;
  hujjatTuri?: string | null;
  cashDocTuri?: string | null;
  /**
   * Read by the activity statement alone; the outflow structure doesn't use it, and a period flow
   * sees it only if the caller's classifier does.
   */
  investitsiya?: boolean | null;
  toifaKalit?: string | null;
  /**
   * When present, it is the key under which the expense is grouped, so sibling categories add up
   * in one group.
   */
  otaToifaKalit?: string | null;
  toifaNom?: string | null;
  /** How many movements a grouped row stands for; one when absent. */
  soni?: number | null;
};

export type PulOqimTurQatori = {
  kalit: string;
  /** The class of its movements, or "TASNIFLANMAGAN" when they disagree. */
  tasnif: string;
  /**
   * Includes transfers and opening balances, unlike the period's own totals, so the rows may add
   * up to more than `kirimTiyin` of the period.
   */
  kirimTiyin: number;
  chiqimTiyin: number;
  soni: number;
};

/**
 * The figures keep this equation: boshQoldiq + sof + otkazmaKirim − otkazmaChiqim = yakuniyQoldiq.
 */
export type PulDavrOqimi = {
  /** With the opening-balance movements of the period. */
  boshQoldiqTiyin: number;
  kirimTiyin: number;
  chiqimTiyin: number;
  /**
   * Income less outflow, without transfers and opening balances; negative when more went out.
   */
  sofTiyin: number;
  /**
   * Already part of `kirimTiyin`, as the unclassified income is too; adding it again would count
   * it twice.
   */
  egaKiritishTiyin: number;
  egaOlishTiyin: number;
  tasniflanmaganKirimTiyin: number;
  tasniflanmaganChiqimTiyin: number;
  tasniflanmaganSoni: number;
  otkazmaKirimTiyin: number;
  otkazmaChiqimTiyin: number;
  /**
   * Net of both directions and already inside `boshQoldiqTiyin`; it is given so that the part can
   * be shown.
   */
  boshlangichTiyin: number;
  yakuniyQoldiqTiyin: number;
  /**
   * Counts transfers and opening balances as well, and a grouped row by its `soni`.
   */
  harakatSoni: number;
  turBoyicha: PulOqimTurQatori[];
};

export type FaoliyatQatori = { kirimTiyin: number; chiqimTiyin: number; sofTiyin: number; soni: number };

export type PulFaoliyatOqimi = {
  asosiy: FaoliyatQatori;
  investitsiya: FaoliyatQatori;
  moliya: FaoliyatQatori;
  tasniflanmagan: FaoliyatQatori;
  /** The farm's own moves, counted but not summed. */
  ichkiSoni: number;
  /**
   * The totals equal the sum of the four rows above, the unclassified one included.
   */
  kirimTiyin: number;
  chiqimTiyin: number;
  sofTiyin: number;
};

export type ChiqimGuruhi = {
  kalit: string;
  /**
   * Several expense groups can share the same `tur`; `kalit` is what tells them apart.
   */
  tur: PulChiqimSatri | "BOSHQA";
  nom: string;
  summaTiyin: number;
  soni: number;
};

export type ChiqimTarkibi = {
  jamiTiyin: number;
  soni: number;
  guruhlar: ChiqimGuruhi[];
  /** Keys of the groups folded into "BOSHQA". */
  boshqaIchida: string[];
};

export const PUL_FAOLIYAT_NOMI = {
  ASOSIY: "Asosiy faoliyat",
  INVESTITSIYA: "Investitsiya",
  MOLIYA: "Moliyalashtirish",
  TASNIFLANMAGAN: "Tasniflanmagan",
} as const;

/**
 * The expense category row has no entry here, because its groups are named after their categories.
 */
export const CHIQIM_GURUH_NOMI = {
  YETKAZIB_BERUVCHI: "Yetkazib beruvchilar",
  XODIM: "Xodimlarga",
  MIJOZGA_QAYTARILDI: "Mijozga qaytarildi",
  EGA_OLDI: "Ega oldi",
  EGA_QARZI_QAYTARILDI: "Ega qarzi qaytarildi",
  KASSA_KAMOMAD: "Kassa kamomadi",
  BOSHQA: "Boshqa guruhlar",
  TASNIFLANMAGAN: "Tasniflanmagan",
} as const;

/** Name of an expense group until one of its movements brings a category name. */
export const CHIQIM_TOIFASIZ_NOMI = "Boshqa xarajat";
/** Whether the owner's withdrawals and loan repayments count as outflows of the structure. */
export const CHIQIM_TARKIBIDA_EGA = true;
/** Groups that are always shown on their own. */
export const CHIQIM_DOIMIY_GURUHLAR: readonly string[] = [
  "EGA_OLDI",
  "EGA_QARZI_QAYTARILDI",
  "KASSA_KAMOMAD",
  "TASNIFLANMAGAN",
];

export function pulHarakatiTekshir({ summaTiyin, turi }: Pick<PulHarakati, "summaTiyin" | "turi">): void {
  // This also turns away NaN, infinities and fractions, which would spoil the sums that follow.
  if (!Number.isSafeInteger(summaTiyin)) {
    throw new RangeError(`summa: tiyin butun son bo'lishi shart (${summaTiyin})`);
  }
  if (summaTiyin < 0) throw new RangeError(`summa manfiy bo'lmaydi — yo'nalish \`turi\` da (${summaTiyin})`);
  // The direction serves as a property key in the totals below, so an unknown one would add to a
  // missing field and give NaN.
  if (turi !== "KIRIM" && turi !== "CHIQIM") throw new RangeError(`noma'lum turi: ${turi}`);
}

/**
 * For reports that count each item as one: a grouped row would have the right amount but too low a
 * count.
 */
function yakkaHarakatTekshir(harakat: PulHarakati): void {
  pulHarakatiTekshir(harakat);
  if (harakat.soni !== undefined && harakat.soni !== 1) {
    throw new RangeError(`guruhlangan harakat (soni ${harakat.soni}) faqat pulDavrOqimi uchun`);
  }
}

/** The kind under which a movement is listed; cash documents are told apart by their own kind. */
export function pulOqimTurKaliti({ hujjatTuri, cashDocTuri }: PulHarakati): string {
  if (!hujjatTuri) return "NOMALUM";
  // A cash document without its own kind still gets a key of its own, "CASH_DOC:NOMALUM", apart
  // from movements without any document kind.
  return hujjatTuri === "CASH_DOC" ? `CASH_DOC:${cashDocTuri || "NOMALUM"}` : hujjatTuri;
}

/** Cash flow of a period between its opening and closing balance. */
export function pulDavrOqimi<H extends PulHarakati>(
  boshQoldiqTiyin: number,
  harakatlar: readonly H[],
  tasnifla: (harakat: H) => PulOqimi | (string & {}),
): PulDavrOqimi {
  if (!Number.isSafeInteger(boshQoldiqTiyin)) {
    throw new RangeError(`boshQoldiq: tiyin butun son bo'lishi shart (${boshQoldiqTiyin})`);
  }
  // A function, so that each class gets its own pair of counters; a shared object would mix the
  // classes.
  const ikkala = () => ({ KIRIM: 0, CHIQIM: 0 });
  const [jami, ega, tasniflanmagan, otkazma, boshlangich] = [
    ikkala(),
    ikkala(),
    ikkala(),
    ikkala(),
    ikkala(),
  ];
  const turlar = new Map<string, PulOqimTurQatori>();
  let tasniflanmaganSoni = 0;
  let harakatSoni = 0;
  for (const harakat of harakatlar) {
    pulHarakatiTekshir(harakat);
    const { summaTiyin, turi } = harakat;
    // A missing count means one, but an explicit 0 is kept by `??` and refused by the next check.
    const soni = harakat.soni ?? 1;
    if (!Number.isSafeInteger(soni) || soni < 1) {
      throw new RangeError(`soni musbat butun son bo'lishi shart (${soni})`);
    }
    harakatSoni += soni;
    const tasnif = tasnifla(harakat);
    // Transfers and opening balances stay out of income and outflow: money moved between own
    // accounts isn't earned or spent.
    if (tasnif === "OTKAZMA") otkazma[turi] += summaTiyin;
    else if (tasnif === "BOSHLANGICH") boshlangich[turi] += summaTiyin;
    else {
      // The owner's and unclassified amounts are added here first and then noted separately as
      // parts. A class that isn't named in this loop still counts in the totals, so its money
      // reaches the closing balance.
      jami[turi] += summaTiyin;
      if (tasnif === "EGA") ega[turi] += summaTiyin;
      if (tasnif === "TASNIFLANMAGAN") {
        tasniflanmagan[turi] += summaTiyin;
        tasniflanmaganSoni += soni;
      }
    }
    const kalit = pulOqimTurKaliti(harakat);
    // The first movement of a kind sets the class of its row.
    const qator = turlar.get(kalit) ?? { kalit, tasnif, kirimTiyin: 0, chiqimTiyin: 0, soni: 0 };
    turlar.set(kalit, qator);
    // One disagreement settles it: after this the row stays unclassified whatever the later
    // movements are.
    if (qator.tasnif !== tasnif) qator.tasnif = "TASNIFLANMAGAN";
    qator[turi === "KIRIM" ? "kirimTiyin" : "chiqimTiyin"] += summaTiyin;
    qator.soni += soni;
  }
  const boshlangichTiyin = boshlangich.KIRIM - boshlangich.CHIQIM;
  const sofTiyin = jami.KIRIM - jami.CHIQIM;
  // With 1000 at the start, 50 of opening income and none going out, this is 1050. A period flow
  // of 27 in and 5 out then closes at 1072.
  const boshi = boshQoldiqTiyin + boshlangichTiyin;
  return {
    boshQoldiqTiyin: boshi,
    kirimTiyin: jami.KIRIM,
    chiqimTiyin: jami.CHIQIM,
    sofTiyin,
    egaKiritishTiyin: ega.KIRIM,
    egaOlishTiyin: ega.CHIQIM,
    tasniflanmaganKirimTiyin: tasniflanmagan.KIRIM,
    tasniflanmaganChiqimTiyin: tasniflanmagan.CHIQIM,
    tasniflanmaganSoni,
    otkazmaKirimTiyin: otkazma.KIRIM,
    otkazmaChiqimTiyin: otkazma.CHIQIM,
    boshlangichTiyin,
    yakuniyQoldiqTiyin: boshi + sofTiyin + otkazma.KIRIM - otkazma.CHIQIM,
    harakatSoni,
    turBoyicha: [...turlar.values()].sort((a, b) => kodTaqqosla(a.kalit, b.kalit)),
  };
}

/**
 * There is no entry for "ICHKI": such movements have to be dealt with before this lookup.
 */
const FAOLIYAT_MAYDONI = {
  ASOSIY: "asosiy",
  INVESTITSIYA: "investitsiya",
  MOLIYA: "moliya",
  TASNIFLANMAGAN: "tasniflanmagan",
} as const;

/** The cash-flow statement by activity. */
export function pulFaoliyatOqimi(harakatlar: readonly PulHarakati[]): PulFaoliyatOqimi {
  const bosh = (): FaoliyatQatori => ({ kirimTiyin: 0, chiqimTiyin: 0, sofTiyin: 0, soni: 0 });
  const oqim: PulFaoliyatOqimi = {
    asosiy: bosh(),
    investitsiya: bosh(),
    moliya: bosh(),
    tasniflanmagan: bosh(),
    ichkiSoni: 0,
    kirimTiyin: 0,
    chiqimTiyin: 0,
    sofTiyin: 0,
  };
  for (const harakat of harakatlar) {
    yakkaHarakatTekshir(harakat);
    const { summaTiyin, turi, hujjatTuri, cashDocTuri, investitsiya } = harakat;
    const faoliyat = pulFaoliyati(hujjatTuri, turi, cashDocTuri, investitsiya);
    // Counted and left before the sums, so internal moves can't change the totals or the rows.
    if (faoliyat === "ICHKI") {
      oqim.ichkiSoni++;
      continue;
    }
    const qator = oqim[FAOLIYAT_MAYDONI[faoliyat]];
    qator.soni++;
    // The activity row and the whole statement have the same three sum fields, so one step updates
    // both and they can't drift apart.
    for (const jami of [qator, oqim]) {
      jami[turi === "KIRIM" ? "kirimTiyin" : "chiqimTiyin"] += summaTiyin;
      jami.sofTiyin += turi === "KIRIM" ? summaTiyin : -summaTiyin;
    }
  }
  return oqim;
}

/** The statement's rows for display; unclassified money shows only when there is some. */
export function pulFaoliyatRoyxati(
  oqim: PulFaoliyatOqimi,
): (FaoliyatQatori & { kalit: keyof typeof PUL_FAOLIYAT_NOMI; nom: string })[] {
  // This order is the order of display; it doesn't depend on the amounts.
  const kalitlar = ["ASOSIY", "INVESTITSIYA", "MOLIYA", "TASNIFLANMAGAN"] as const;
  return kalitlar
    .map((kalit) => ({ kalit, nom: PUL_FAOLIYAT_NOMI[kalit], ...oqim[FAOLIYAT_MAYDONI[kalit]] }))
    .filter(({ kalit, soni }) => kalit !== "TASNIFLANMAGAN" || soni > 0);
}

/**
 * Equal amounts are ordered by key, so the result doesn't depend on the order of the input.
 */
const kattasiOldin = (a: ChiqimGuruhi, b: ChiqimGuruhi) =>
  b.summaTiyin - a.summaTiyin || kodTaqqosla(a.kalit, b.kalit);

/** Where the money went: groups by size, the small ones folded into one. */
export function chiqimTarkibi(
  harakatlar: readonly PulHarakati[],
  { topN, egaKiradi = CHIQIM_TARKIBIDA_EGA }: { topN?: number; egaKiradi?: boolean } = {},
): ChiqimTarkibi {
  // Zero is allowed and folds every group that isn't permanent; leaving `topN` out folds nothing.
  if (topN !== undefined && (!Number.isSafeInteger(topN) || topN < 0)) {
    throw new RangeError(`topN manfiy bo'lmagan butun son (${topN})`);
  }
  const guruhlar = new Map<string, ChiqimGuruhi>();
  let jamiTiyin = 0;
  let soni = 0;
  for (const harakat of harakatlar) {
    yakkaHarakatTekshir(harakat);
    const { summaTiyin, turi, hujjatTuri, cashDocTuri, toifaKalit, otaToifaKalit, toifaNom } = harakat;
    const tur = pulChiqimSatri(hujjatTuri, turi, cashDocTuri, toifaKalit, otaToifaKalit);
    // A null row means the movement is no outflow for this report, such as income or an internal
    // move. Skipping comes before the totals, so leaving out the owner lowers `jamiTiyin` too.
    if (tur == null || (!egaKiradi && (tur === "EGA_OLDI" || tur === "EGA_QARZI_QAYTARILDI"))) continue;
    const toifami = tur === "XARAJAT_TOIFA";
    // The parent key comes first, then the category's own key. The prefix keeps category keys
    // apart from the fixed group keys.
    const kalit = toifami ? `XARAJAT:${otaToifaKalit ?? toifaKalit ?? "NOMALUM"}` : tur;
    const guruh = guruhlar.get(kalit) ?? {
      kalit,
      tur,
      nom: toifami ? CHIQIM_TOIFASIZ_NOMI : CHIQIM_GURUH_NOMI[tur],
      summaTiyin: 0,
      soni: 0,
    };
    guruhlar.set(kalit, guruh);
    // The first name that turns up stays; later movements with other names don't replace it. The
    // name can thus be that of a child category though the key is the parent's.
    if (toifami && guruh.nom === CHIQIM_TOIFASIZ_NOMI && toifaNom) guruh.nom = toifaNom;
    guruh.summaTiyin += summaTiyin;
    guruh.soni++;
    jamiTiyin += summaTiyin;
    soni++;
  }
  const hammasi = [...guruhlar.values()].sort(kattasiOldin);
  const doimiymi = ({ kalit }: ChiqimGuruhi) => CHIQIM_DOIMIY_GURUHLAR.includes(kalit);
  // The permanent groups are taken out before the cut, so they don't use up places. With `topN` 1
  // and sizes 500, 30, 30 and a permanent 5, the two of 30 are folded.
  const yigilgan = hammasi.filter((guruh) => !doimiymi(guruh)).slice(topN ?? hammasi.length);
  const korinadigan = hammasi.filter((guruh) => !yigilgan.includes(guruh));
  if (yigilgan.length > 0) {
    // Added after the sorting, so the folded row stands last even when it is larger than the
    // groups before it.
    korinadigan.push({
      kalit: "BOSHQA",
      tur: "BOSHQA",
      nom: CHIQIM_GURUH_NOMI.BOSHQA,
      summaTiyin: yigilgan.reduce((jami, guruh) => jami + guruh.summaTiyin, 0),
      soni: yigilgan.reduce((jami, guruh) => jami + guruh.soni, 0),
    });
  }
  // The total was summed from movements, not from the groups shown, so folding doesn't change it.
  return { jamiTiyin, soni, guruhlar: korinadigan, boshqaIchida: yigilgan.map(({ kalit }) => kalit) };
}
