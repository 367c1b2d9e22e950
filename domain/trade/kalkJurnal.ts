import { isoLahza } from "@/domain/core/lahza";
import { MINUS } from "@/domain/core/matn";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { mahalliySoat } from "@/domain/core/sana";
import { mingMatn } from "./ombor";

export const KALK_AMAL_TURLARI = [
  "raqam",
  "vergul",
  "qosh",
  "ayir",
  "ochir",
  "tozala",
  "tasdiq",
  "foiz",
  "qator_ochirildi",
] as const;
export const KALK_MAYDONLARI = ["kg", "foiz", "bosh"] as const;
/** The most events of one journal. */
export const KALK_JURNAL_MAX = 5000;
/** The longest value and the longest result text. */
export const KALK_V_MAX = 32;
export const KALK_N_MAX = 120;
export const KALK_QATOR_KALITI = /^[A-Za-z0-9_-]{1,40}$/;

export type KalkHodisaAmali = (typeof KALK_AMAL_TURLARI)[number];
export type KalkMaydoni = (typeof KALK_MAYDONLARI)[number];

/** One action on the calculator sheet. */
export interface KalkHodisasi {
  /** ISO 8601 with seconds and an offset. */
  t: string;
  /** The sale line that the calculator served. */
  q: string | null;
  m: KalkMaydoni;
  a: KalkHodisaAmali;
  /** The action's value. */
  v?: string;
  /** The result after it, often the running total. */
  n?: string;
}

const MAYDONLAR = ["t", "q", "m", "a", "v", "n"];
const RUXSATLI_MATN = /^[0-9.,+\-\u2212\u00d7\u00f7% \u00a0\u202f]*$/;
const FOIZDA_YOQ: readonly KalkHodisaAmali[] = ["qosh", "ayir", "tasdiq", "qator_ochirildi"];

const biriMi = <T extends string>(royxat: readonly T[], x: unknown): x is T =>
  (royxat as readonly unknown[]).includes(x);
const matnmi = (x: unknown, engUzun: number): x is string =>
  typeof x === "string" && x.length <= engUzun && RUXSATLI_MATN.test(x);

/** One event rebuilt with its known fields only, or what is wrong with it. */
function hodisaTekshir(xom: unknown): KalkHodisasi | string {
  if (typeof xom !== "object" || xom == null || Array.isArray(xom)) return "obyekt bo'lsin";
  const begona = Object.keys(xom).find((maydon) => !MAYDONLAR.includes(maydon));
  if (begona !== undefined) return `noma'lum maydon «${begona}»`;
  const { t, q, m, a, v, n } = xom as Record<string, unknown>;
  if (typeof t !== "string" || isoLahza(t) == null) return "vaqt noto'g'ri";
  if (!biriMi(KALK_MAYDONLARI, m)) return "maydon noto'g'ri";
  if (!biriMi(KALK_AMAL_TURLARI, a)) return "amal noto'g'ri";
  if (m === "foiz" && FOIZDA_YOQ.includes(a)) return "foiz maydonida bu amal yo'q";
  if (m === "kg" && a === "foiz") return "kg maydonida foiz amali yo'q";
  if (m === "bosh" && (a === "foiz" || a === "qator_ochirildi")) return "bosh maydonida bu amal yo'q";
  // biome-ignore lint/plugin: what is sent names its line or null
  if (q !== null && !(typeof q === "string" && KALK_QATOR_KALITI.test(q))) return "qator kaliti noto'g'ri";
  if (v !== undefined && !matnmi(v, KALK_V_MAX)) return "qiymat noto'g'ri";
  if (n !== undefined && !matnmi(n, KALK_N_MAX)) return "natija noto'g'ri";
  return { t, q, m, a, ...(v !== undefined && { v }), ...(n !== undefined && { n }) };
}

/** Checks a journal before it is sent with a sale and gives its clean copy. */
export function kalkJurnalTekshir(xom: unknown): { xato: string | null; jurnal: KalkHodisasi[] | null } {
  const rad = (xato: string) => ({ xato, jurnal: null });
  if (!Array.isArray(xom)) return rad("Kalkulyator jurnali ro'yxat bo'lsin");
  if (xom.length > KALK_JURNAL_MAX) {
    return rad(`Kalkulyator jurnali ${KALK_JURNAL_MAX} hodisadan oshmasin`);
  }
  const jurnal: KalkHodisasi[] = [];
  for (const [i, xomHodisa] of xom.entries()) {
    const hodisa = hodisaTekshir(xomHodisa);
    if (typeof hodisa === "string") return rad(`Kalkulyator jurnali ${i + 1}-hodisa: ${hodisa}`);
    jurnal.push(hodisa);
  }
  return { xato: null, jurnal };
}

export interface KalkTarixQatori {
  vaqt: string;
  maydon: string;
  matn: string;
  natija: string | null;
  chizilgan: boolean;
}

const MAYDON_NOMI: Record<KalkMaydoni, string> = { kg: "Kg", foiz: "Foiz", bosh: "Bosh" };

function amalMatni({ a, m, v = "", n }: KalkHodisasi): string {
  switch (a) {
    case "raqam":
      return v;
    case "vergul":
      return ",";
    case "qosh":
      if (v === "") return "+";
      return n === undefined ? v : `+ ${v}`;
    case "ayir":
      return MINUS;
    case "ochir":
      return v === "" ? "⌫" : `⌫ ${v}`;
    case "tozala":
      return v === "" ? "C" : `C ${v}`;
    case "tasdiq":
      return v === "" ? "Tayyor" : `Tayyor: ${v} ${m === "bosh" ? "bosh" : "kg"}`;
    case "foiz":
      return v === "" ? "Foiz olib tashlandi" : `Foiz: ${v} %`;
    case "qator_ochirildi":
      return n?.trim() ? `Qator o'chirildi · ${n.trim()} kg` : "Qator o'chirildi";
  }
}

/** Thousandths of a plain number with a decimal comma; null for anything else. */
function hadMing(matn: string): number | null {
  const toza = matn.replace(/\s/g, "");
  return /^\d+(?:,\d{1,3})?$/.test(toza) ? mingdanBir(toza) : null;
}

function ifodaYigindisi(ifoda: string): string | null {
  // A text of the full length may have been cut off in the middle of a number.
  if (ifoda.length >= KALK_N_MAX) return null;
  let jami = 0;
  for (const had of ifoda.replace(/\+\s*$/, "").split("+")) {
    const ming = hadMing(had);
    if (ming == null) return null;
    jami += ming;
  }
  return mingMatn(jami);
}

function amalNatijasi({ a, n }: KalkHodisasi): string | null {
  if (n === undefined || a === "qator_ochirildi") return null;
  if ((a === "qosh" || a === "ochir") && /[+\u2212\u00d7\u00f7%]/.test(n)) return ifodaYigindisi(n);
  return a === "foiz" && n.trim() ? `${n.trim()} so'm` : n;
}

/** The journal in words, one row an event. */
export function kalkJurnalKorinishi(jurnal: readonly KalkHodisasi[]): KalkTarixQatori[] {
  const foizlar = new Map<string | null, string>();
  return jurnal.map((hodisa) => {
    const { t, q, m, a, v = "" } = hodisa;
    let matn = amalMatni(hodisa);
    if (a === "foiz") {
      const oldingi = foizlar.get(q);
      if (oldingi !== undefined && oldingi !== v) {
        matn = `Foiz: ${oldingi || "0"} % → ${v === "" ? "yo'q" : `${v} %`}`;
      }
      foizlar.set(q, v);
    }
    const lahza = isoLahza(t);
    return {
      // Offsets are whole minutes, so the seconds are the text's own.
      vaqt: lahza == null ? t : `${mahalliySoat(lahza)}:${t.slice(17, 19)}`,
      maydon: MAYDON_NOMI[m],
      matn,
      natija: amalNatijasi(hodisa),
      chizilgan: a === "ochir" || a === "tozala",
    };
  });
}

export interface KalkHadi {
  had: string;
  /** Taken back or cleared before the total was confirmed. */
  ochirilgan: boolean;
}
/** How one confirmed total of a line came about. */
export interface KalkIfodasi {
  q: string | null;
  m: KalkMaydoni;
  /** The terms that add up to the total. */
  hadlar: string[];
  tortishlar: KalkHadi[];
  jami: string;
  jamiSon: number | null;
}

/** Makes the terms add up to the confirmed total, which the user may have typed over. */
function tasdiqla(hadlar: readonly KalkHadi[], jami: string): Omit<KalkIfodasi, "q" | "m"> {
  const tiriklar = hadlar.filter((h) => !h.ochirilgan).map((h) => h.had);
  // A total may carry a decimal point; the tape never groups with one.
  const ming = (matn: string) => hadMing(matn.replace(".", ","));
  const jamiMing = ming(jami);
  const jamiSon = jamiMing == null ? null : mingdanBirdanMiqdor(jamiMing);
  let yigindi: number | null = tiriklar.length > 0 ? 0 : null;
  for (const had of tiriklar) {
    const x = ming(had);
    yigindi = x == null || yigindi == null ? null : yigindi + x;
  }
  if (jami === "" || (jamiMing != null && jamiMing === yigindi)) {
    return { hadlar: tiriklar, tortishlar: [...hadlar], jami, jamiSon };
  }
  if (jamiMing != null && yigindi != null && yigindi < jamiMing) {
    const farq = mingMatn(jamiMing - yigindi);
    const tortishlar = [...hadlar, { had: farq, ochirilgan: false }];
    return { hadlar: [...tiriklar, farq], tortishlar, jami, jamiSon };
  }
  const tortishlar = [...hadlar.filter((h) => h.ochirilgan), { had: jami, ochirilgan: false }];
  return { hadlar: [jami], tortishlar, jami, jamiSon };
}

/** Replays the journal: for each line and field, the weighings behind its last confirmed total. */
export function kalkKgIfodalari(jurnal: readonly KalkHodisasi[]): KalkIfodasi[] {
  const ochiqlar = new Map<string, KalkHadi[]>();
  const ifodalar = new Map<string, KalkIfodasi>();
  for (const { q, m, a, v } of jurnal) {
    if (m === "foiz") continue;
    const kalit = q == null ? m : `${m}:${q}`;
    const hadlar = ochiqlar.get(kalit) ?? [];
    ochiqlar.set(kalit, hadlar);
    const qiymat = v?.trim() ?? "";
    if (a === "qosh") {
      if (qiymat !== "") hadlar.push({ had: qiymat, ochirilgan: false });
    } else if (a === "ochir") {
      let i = hadlar.length - 1;
      while (i >= 0 && (hadlar[i]!.ochirilgan || (qiymat !== "" && hadlar[i]!.had !== qiymat))) i--;
      if (i >= 0) hadlar[i]!.ochirilgan = true;
    } else if (a === "tozala" || a === "qator_ochirildi") {
      for (const had of hadlar) had.ochirilgan = true;
    } else if (a === "tasdiq") {
      const ifoda = tasdiqla(hadlar, qiymat);
      if (qiymat !== "" || ifoda.hadlar.length > 0) ifodalar.set(kalit, { q, m, ...ifoda });
      ochiqlar.delete(kalit);
    }
  }
  return Array.from(ifodalar.values());
}
