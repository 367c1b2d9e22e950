import {
  joriyMing,
  type KalkAmali,
  type KalkHolat,
  kalkKorinishi,
  kalkQatorMatni,
  kalkQatorTozala,
  kalkReduktor,
  tortishHadi,
  tortishQatori,
} from "@/domain/core/kalkulyator";
import { KALK_N_MAX, KALK_V_MAX, type KalkHodisasi, type KalkMaydoni } from "./kalkJurnal";

/** Most decimals of a percent, and the largest one. */
export const FOIZ_KASR = 2;
export const FOIZ_MAX = 100;
export const IZOH_YOZILMOQDA = "yozilmoqda";
export const IZOH_QOSHILDI = "qo'shildi · keyingisini yozing";

/** What the calculator sheet shows of a state. */
export interface KalkVaraqKorinishi {
  readonly ifoda: string;
  natija: string;
  birlik: string;
  tasdiqOchiq: boolean;
  xato: string | null;
  joriy: string;
  /** The weighings added so far. */
  lenta: readonly string[];
  oxirgiQoshilgan: string | null;
  soni: number;
  holat: "bosh" | "yozilmoqda" | "qoshildi";
  /** On the display, with a note under it. */
  katta: string;
  izoh: string;
}

/** A percent is typed as a plain number. */
export function foizdaOchiqmi({ tur }: KalkAmali): boolean {
  return tur === "raqam" || tur === "vergul" || tur === "ochir" || tur === "tozala";
}

export function foizMatni({ joriy }: KalkHolat): string {
  return joriy.replace(/,$/, "") || "0";
}

/** One key in the given measure; the very same state when it changes nothing. */
export function kalkVaraqAmal(h: KalkHolat, amal: KalkAmali, m: KalkMaydoni = "kg"): KalkHolat {
  if (m !== "foiz") return kalkReduktor(h, amal);
  if (!foizdaOchiqmi(amal)) return h;
  const keyingi = kalkReduktor(h, amal);
  const kasr = keyingi.joriy.split(",")[1] ?? "";
  const rad =
    keyingi.tortishlar.length > 0 ||
    kasr.length > FOIZ_KASR ||
    (joriyMing(keyingi.joriy) ?? 0) > FOIZ_MAX * 1000;
  return rad ? h : keyingi;
}

function foizKorinishi(h: KalkHolat): KalkVaraqKorinishi {
  const { joriy } = h;
  const natija = foizMatni(h);
  const tasdiqOchiq = joriyMing(joriy) != null;
  return {
    ifoda: joriy,
    natija,
    birlik: "%",
    tasdiqOchiq,
    xato: null,
    joriy,
    lenta: [],
    oxirgiQoshilgan: null,
    soni: tasdiqOchiq ? 1 : 0,
    holat: joriy === "" ? "bosh" : "yozilmoqda",
    katta: natija,
    izoh: joriy === "" ? "" : IZOH_YOZILMOQDA,
  };
}

export function varaqKorinishi(h: KalkHolat, m: KalkMaydoni = "kg"): KalkVaraqKorinishi {
  if (m === "foiz") return foizKorinishi(h);
  const k = kalkKorinishi(h);
  const joriy = kalkQatorMatni(h.joriy);
  const lenta = h.tortishlar.map(tortishHadi);
  const oxirgiQoshilgan = lenta.at(-1) ?? null;
  const umumiy = {
    get ifoda() {
      return k.ifoda;
    },
    natija: k.jamiMatn,
    birlik: m,
    tasdiqOchiq: k.tasdiqOchiq,
    xato: k.xato,
    joriy,
    lenta,
    oxirgiQoshilgan,
    soni: k.soni,
  };
  const holati = (holat: KalkVaraqKorinishi["holat"], katta: string, izoh: string) =>
    Object.assign(umumiy, { holat, katta, izoh });
  if (joriy !== "") return holati("yozilmoqda", joriy, IZOH_YOZILMOQDA);
  if (oxirgiQoshilgan == null) return holati("bosh", "0", "");
  return holati("qoshildi", oxirgiQoshilgan, IZOH_QOSHILDI);
}

// ——— The journal ———

/** The end of a long text, from a whole term on. */
export function matnSigdir(matn: string, max: number): string {
  if (matn.length <= max) return matn;
  const oxiri = matn.slice(-max);
  const amal = oxiri.search(/[+−×÷]/);
  return oxiri.slice(amal + 1).trimStart();
}

/** The line of the sale is the caller's to add. */
export type KalkVaraqHodisasi = Omit<KalkHodisasi, "q">;

/** What a key press leaves in the journal: weighings that were added, taken back or cleared. */
export function kalkTugmaHodisasi({
  m,
  amal,
  oldingi,
  keyingi,
  vaqt,
}: {
  m: KalkMaydoni;
  amal: KalkAmali;
  oldingi: KalkHolat;
  keyingi: KalkHolat;
  vaqt: string;
}): KalkVaraqHodisasi | null {
  if (keyingi === oldingi) return null;
  const hodisa = (a: "qosh" | "ochir" | "tozala", v: string): KalkVaraqHodisasi => ({
    t: vaqt,
    m,
    a,
    v: matnSigdir(v, KALK_V_MAX),
    ...((keyingi.joriy !== "" || keyingi.tortishlar.length > 0) && {
      n: matnSigdir(varaqKorinishi(keyingi, m).natija, KALK_N_MAX),
    }),
  });
  const farq = keyingi.tortishlar.length - oldingi.tortishlar.length;
  if (amal.tur === "tozala" && amal.hammasi) return hodisa("tozala", varaqKorinishi(oldingi, m).ifoda);
  // Worded as taking it back will word it, "12,5" for a typed "12,50": the journal finds the weighing by its text
  if (amal.tur === "qosh" && farq > 0) return hodisa("qosh", tortishQatori(keyingi.tortishlar.at(-1)!));
  return farq < 0 ? hodisa("ochir", kalkQatorTozala(keyingi.joriy)) : null;
}

export function kalkTasdiqHodisasi(h: KalkHolat, m: KalkMaydoni, t: string): KalkVaraqHodisasi {
  return { t, m, a: m === "foiz" ? "foiz" : "tasdiq", v: varaqKorinishi(h, m).natija };
}

// ——— Counting heads ———

export const BOSH_BUTUN_XATO = "Bosh butun son bo'lsin";

/** The calculator's total as a number of heads. */
export function boshKalkNatijasi(h: KalkHolat): { bosh: number | null; xato: string | null } {
  const { jamiMing } = kalkKorinishi(h);
  return jamiMing % 1000 === 0
    ? { bosh: jamiMing / 1000, xato: null }
    : { bosh: null, xato: BOSH_BUTUN_XATO };
}

/** What the field of heads receives; nothing for none. */
export function boshMatni(bosh: number): string {
  return bosh > 0 ? String(bosh) : "";
}

export function boshKalkOstki(maydon: string, yorliq: string): string {
  return `${yorliq} · ${maydon === "miqdor" ? "sotiladigan bosh" : "so'yilgan bosh"}`;
}
