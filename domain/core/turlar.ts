/** A calendar day in Tashkent time, "YYYY-MM-DD"; text order is date order. */
export type SanaKalit = string;

/** A calendar month, "YYYY-MM"; text order is month order. */
export type DavrKalit = string;

/** Both days included, `dan` not after `gacha`. */
export type SanaOraligi = { dan: SanaKalit; gacha: SanaKalit };

/** A unit's whole life, or a range of days. */
export type TanlanganDavr = { tur: "butun" } | { tur: "oraliq"; dan: SanaKalit; gacha: SanaKalit };

/** One entry of a choice table: the key that is stored and sent, and its label. */
export type KalitNom<K extends string = string> = { readonly kalit: K; readonly nom: string };

/** What was read from a typed field; null when it was left empty. */
export type KiritishNatijasi = { ok: true; qiymat: number | null } | { ok: false; xato: string };

/** A value against its norm or trend; "jarayonda" is today's value while the day is still being filled. */
export type MeyorRangi = "yashil" | "sariq" | "qizil" | "kulrang" | "jarayonda";

/** One day of an analytics section. */
export type AnalitikaKuni = {
  sana: SanaKalit;
  /** Days for a batch, the week of life for a flock. */
  yosh: number | null;
  /** The day's value in the section's unit; null when nothing was entered. */
  jami: number | null;
  /** Entries that count as separate givings. */
  soni: number;
  farq: number | null;
  bugunmi: boolean;
  tirikBosh: number | null;
  /** Whole millilitres of water or grams of feed per head. */
  boshga: number | null;
  boshgaFarq: number | null;
  /** Mortality only: the day's dead heads as a percent of the live ones. */
  foiz: number | null;
  /** Norm per head: water ml, feed g, mortality basis points, temperature °C, weight g. */
  meyor: number | null;
};

export type BoshHodisaTuri =
  "KELDI" | "NOBUD" | "SARALANDI" | "TIRIK_SOTILDI" | "SOYILDI" | "KOCHIRILIB_KELDI" | "KOCHIRILIB_KETDI";

/** One change of a batch's or flock's head count. */
export type BoshHodisasi = {
  turi: BoshHodisaTuri;
  bosh: number;
  sana: SanaKalit;
  /** Orders the events of one day. */
  lahza: number;
  /** "XOROZ" marks roosters. */
  jins?: string | null;
};

/** One stock movement; the quantity is never negative, its direction is in `turi`. */
export type OmborHarakati = {
  turi: "KIRIM" | "QAYTARISH" | "CHIQIM";
  miqdor: string | number;
  /** The document kind that caused it. */
  hujjatTuri: string | null;
  qiymatTiyin?: number | null;
};

/** The money fields of one sale that the debt rules read. */
export type SotuvSummalari = {
  jamiTiyin: number;
  /** Value of the goods taken back. */
  qaytarilganTiyin: number;
  tolanganTiyin: number;
  /** Money paid back to the customer. */
  qaytganPulTiyin: number;
  muddat: SanaKalit | null;
  mijozId: string | null;
};

/** The money fields of a purchase; a sale passes its own, with its total as `qabulTiyin`. */
export type XaridPullari = {
  /** Value of the goods received. */
  qabulTiyin: number;
  /** Value of the goods returned. */
  qaytarilganTiyin: number;
  tolanganTiyin: number;
  /** Money paid back by the other side. */
  qaytganPulTiyin: number;
};
