/*
 * Prepares corrections of a batch's chick purchase and puts past ones into words. The saved view
 * fills the form's opening texts; the values read from the form are then compared with that same
 * view, both for the request body and for the preview of totals and debts. Body and preview share
 * the rules on what may be edited, so a change to one needs the same change in the other. The
 * history texts rest on a separate table of field labels and value types.
 */
import { jadvaldan } from "@/domain/core/jadval";
import { pulMatn, somdanTiyin, TIYIN } from "@/domain/core/pul";
import { sanaKalitMi, sanaMatn } from "@/domain/core/sana";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { jojaJami } from "./jojaXaridi";

/** One correction of the chicks' purchase. */
export interface JojaTuzatishIzi {
  id: string;
  /** A time text; its first ten characters are the day. */
  sana: string;
  maydon: string;
  /** "EXPENSE" for the transport. */
  hujjatTuri: string;
  oldingi: string | null;
  yangi: string | null;
  sabab: string;
}

/** The chicks' purchase of a batch. */
export interface JojaXaridiKorinishi {
  kod: string;
  tuzatishMumkin: boolean;
  /** Why it can't be corrected. */
  sabab: string | null;
  partiyaTaminotchi: { nom: string } | null;
  keldi: number;
  /**
   * Null counts as 0 both in the comparison and in the total.
   */
  kelishdaNobud: number | null;
  kelishdaNobudTuzatiladi: boolean;
  soniTuzatiladi?: boolean;
  /** The batch has no purchase document yet. */
  narxQoshishMumkin: boolean;
  xarid: {
    id: string;
    raqam: string;
    taminotchi: { nom: string } | null;
    narxTiyin: number;
    jamiTiyin: number;
    tolanganTiyin: number;
    qarzTiyin: number;
    muddat: SanaKalit | null;
  } | null;
  tashish: {
    summaTiyin: number;
    tolanganTiyin: number;
    tashuvchi: string | null;
    muddat: SanaKalit | null;
  } | null;
  tuzatishlar: JojaTuzatishIzi[];
}

/** What the correction form's fields read; null for an empty one. */
export interface JojaTuzatishQiymatlari {
  keldi: number | null;
  kelishdaNobud: number | null;
  narxSom: number | null;
  muddat: SanaKalit | null;
  tashishSom: number | null;
  tashuvchi: string;
  tashishMuddat: SanaKalit | null;
  /**
   * Goes into the body only when a price is being added to a batch without a purchase.
   */
  taminotchi: { supplierId: string } | { yangiTaminotchi: string } | null;
}

/** POST "/broyler/:id/joja-tuzatish": the reason, and whatever is to be another. */
export interface JojaTuzatishTanasi {
  keldi?: number;
  kelishdaNobud?: number;
  jojaNarxTiyin?: number;
  /**
   * Null is sent when a saved day was emptied in the form; an unchanged day leaves the key out.
   */
  muddat?: SanaKalit | null;
  supplierId?: string;
  yangiTaminotchi?: string;
  tashishTiyin?: number;
  tashuvchi?: string | null;
  tashishMuddat?: SanaKalit | null;
  /** The user agreed that what was paid too much goes back. */
  tolovKamaysin?: true;
  sabab: string;
}

/** Totals and debts before and after a correction. */
export interface JojaTuzatishTasiri {
  eskiJami: number | null;
  yangiJami: number | null;
  eskiQarz: number | null;
  yangiQarz: number | null;
  eskiTashish: number;
  yangiTashish: number;
  yangiTashishQarz: number;
}

export const TUZATISH_SABAB_MAX = 300;

type QiymatTuri = "pul" | "bosh" | "sana" | "matn";
/**
 * The second item of each pair picks the format in `izQiymati`. `satisfies` checks the pairs yet
 * keeps the literal keys for the type below.
 */
const MAYDONLAR = {
  narxTiyin: ["1 jo'ja narxi", "pul"],
  jamiTiyin: ["Jo'ja jami", "pul"],
  tolanganTiyin: ["To'langan", "pul"],
  summaTiyin: ["Tashish summasi", "pul"],
  keldi: ["Jo'ja soni (keldi)", "bosh"],
  kelishdaNobud: ["Kelishda chiqim", "bosh"],
  miqdor: ["Xarid soni", "bosh"],
  muddat: ["To'lov muddati", "sana"],
  tashuvchi: ["Tashuvchi", "matn"],
  taminotchi: ["Ta'minotchi", "matn"],
} as const satisfies Record<string, readonly [string, QiymatTuri]>;
export const TUZATISH_MAYDONLARI = Object.keys(MAYDONLAR) as (keyof typeof MAYDONLAR)[];
const maydoni = (kalit: string) => jadvaldan<readonly [string, QiymatTuri]>(MAYDONLAR, kalit);

/** An amount as a field takes it: no unit, no groups. */
export function tiyinKiritma(tiyin: number | null): string {
  if (tiyin == null) return "";
  const kasr = tiyin % TIYIN;
  // Taking the remainder off first makes the division come out whole: 123,405 splits into 1234 and
  // 5, and the padding turns that into "1234,05", not "1234,5".
  const som = String((tiyin - kasr) / TIYIN);
  return kasr === 0 ? som : `${som},${String(kasr).padStart(2, "0")}`;
}

export function jojaTuzatishBoshlangich({ keldi, kelishdaNobud, xarid, tashish }: JojaXaridiKorinishi) {
  return {
    keldi: String(keldi),
    kelishdaNobud: kelishdaNobud == null ? "" : String(kelishdaNobud),
    narx: tiyinKiritma(xarid?.narxTiyin ?? null),
    muddat: xarid?.muddat ?? null,
    tashish: tiyinKiritma(tashish?.summaTiyin ?? null),
    tashuvchi: tashish?.tashuvchi ?? "",
    tashishMuddat: tashish?.muddat ?? null,
  };
}

export function soniTuzatiladimi({ soniTuzatiladi }: JojaXaridiKorinishi): boolean {
  // An absent flag counts as permission; an explicit false is needed to lock the numbers.
  return soniTuzatiladi !== false;
}

export function narxQoshishRejimi({ xarid, narxQoshishMumkin }: JojaXaridiKorinishi): boolean {
  return xarid == null && narxQoshishMumkin;
}

export function tuzatishSababXatosi(sabab: string): string | null {
  // Measured after trimming, as the reason is sent, so blanks alone count as empty and don't use
  // up the limit.
  const uzunlik = sabab.trim().length;
  if (uzunlik === 0) return "Sababni yozing";
  return uzunlik > TUZATISH_SABAB_MAX ? `Sabab ${TUZATISH_SABAB_MAX} belgidan oshmasin` : null;
}

const tiyini = (som: number | null) => (kiritilganmi(som) ? somdanTiyin(som) : null);

/** Only what differs from the saved purchase; null when nothing may be sent. */
export function jojaTuzatishTanasi(
  k: JojaXaridiKorinishi,
  q: JojaTuzatishQiymatlari,
  sabab: string,
  tolovKamaysin = false,
): JojaTuzatishTanasi | null {
  if (tuzatishSababXatosi(sabab) != null) return null;
  const tana: Partial<JojaTuzatishTanasi> = {};
  // Compares with `===`, where null and undefined differ. Callers therefore turn absent old values
  // into null or 0 first, or an untouched field would be sent.
  const farqi = <M extends keyof JojaTuzatishTanasi>(
    maydon: M,
    yangi: JojaTuzatishTanasi[M],
    eski: JojaTuzatishTanasi[M],
  ) => {
    if (yangi !== eski) tana[maydon] = yangi;
  };
  if (soniTuzatiladimi(k)) {
    // An emptied head count means no change, not zero chicks.
    if (q.keldi != null) farqi("keldi", q.keldi, k.keldi);
    if (k.kelishdaNobudTuzatiladi && q.kelishdaNobud != null)
      farqi("kelishdaNobud", q.kelishdaNobud, k.kelishdaNobud ?? 0);
  }
  const narxTiyin = tiyini(q.narxSom);
  const narxQoshiladi = narxQoshishRejimi(k) && narxTiyin != null;
  if (k.xarid) {
    if (narxTiyin != null) farqi("jojaNarxTiyin", narxTiyin, k.xarid.narxTiyin);
    // Unlike the price, an emptied day is a change in itself and goes out as null.
    farqi("muddat", q.muddat, k.xarid.muddat);
  } else if (narxQoshiladi) {
    // There is no old price to compare with, so even 0 is sent. Free chicks leave no debt, hence a
    // due day needs a price above 0.
    tana.jojaNarxTiyin = narxTiyin;
    if (narxTiyin > 0 && q.muddat != null) tana.muddat = q.muddat;
    if (q.taminotchi && "supplierId" in q.taminotchi) tana.supplierId = q.taminotchi.supplierId;
    else if (q.taminotchi?.yangiTaminotchi.trim()) tana.yangiTaminotchi = q.taminotchi.yangiTaminotchi.trim();
  }
  if (k.tashish || k.xarid || narxQoshiladi) {
    // An emptied transport sum means 0: with 15,000,000 saved, the body gets `tashishTiyin: 0`.
    const tashishTiyin = tiyini(q.tashishSom) ?? 0;
    farqi("tashishTiyin", tashishTiyin, k.tashish?.summaTiyin ?? 0);
    // Without a saved or a new transport, a driver or day left in the form has nothing to belong
    // to.
    if (k.tashish || tashishTiyin > 0) {
      farqi("tashuvchi", q.tashuvchi.trim() || null, k.tashish?.tashuvchi ?? null);
      farqi("tashishMuddat", q.tashishMuddat, k.tashish?.muddat ?? null);
    }
  }
  // Has to come before the consent flag is added, or the flag alone would make a body with no
  // change in it.
  if (Object.keys(tana).length === 0) return null;
  if (tolovKamaysin) tana.tolovKamaysin = true;
  return { ...tana, sabab: sabab.trim() };
}

export function jojaTuzatishOldindan(k: JojaXaridiKorinishi, q: JojaTuzatishQiymatlari): JojaTuzatishTasiri {
  const soni = soniTuzatiladimi(k);
  const keldi = (soni ? q.keldi : null) ?? k.keldi;
  // A locked or empty field falls back to the saved loss, then to 0, just as the body leaves such
  // a field out.
  const nobud = (soni && k.kelishdaNobudTuzatiladi ? q.kelishdaNobud : null) ?? k.kelishdaNobud ?? 0;
  const narxTiyin = tiyini(q.narxSom) ?? k.xarid?.narxTiyin ?? null;
  // Chicks lost on arrival are paid for too: 5,000 arrived and 100 lost at 800,000 make
  // 4,080,000,000. No total is given when the price may not be set.
  const yangiJami =
    narxTiyin != null && (k.xarid || narxQoshishRejimi(k)) ? jojaJami(keldi + nobud, narxTiyin) : null;
  const yangiTashish = tiyini(q.tashishSom) ?? 0;
  // Money already paid is held against the new totals. If it exceeds them the debt stops at 0, so
  // the excess doesn't show here.
  return {
    eskiJami: k.xarid?.jamiTiyin ?? null,
    yangiJami,
    eskiQarz: k.xarid?.qarzTiyin ?? null,
    yangiQarz: yangiJami == null ? null : Math.max(0, yangiJami - (k.xarid?.tolanganTiyin ?? 0)),
    eskiTashish: k.tashish?.summaTiyin ?? 0,
    yangiTashish,
    yangiTashishQarz: Math.max(0, yangiTashish - (k.tashish?.tolanganTiyin ?? 0)),
  };
}

/** What is not in the expected shape is shown as it came. */
export function izQiymati(maydon: string, qiymat: string | null): string {
  if (!qiymat) return "—";
  // May be NaN for free text; the branches that use it test the text's shape first.
  const son = Number(qiymat);
  switch (maydoni(maydon)?.[1]) {
    case "pul":
      return /^-?\d+$/.test(qiymat) && Number.isSafeInteger(son) ? pulMatn(son) : qiymat;
    case "bosh": {
      // The number of decimals is taken from the text, so "12.50" keeps both digits.
      const kasr = /^-?\d+(?:\.(\d+))?$/.exec(qiymat);
      return kasr ? `${sonMatn(son, kasr[1]?.length ?? 0)} bosh` : qiymat;
    }
    case "sana":
      // Another shape is shown as it came, but a well-shaped day that doesn't exist, such as
      // 2026-13-01, becomes a dash.
      return /^\d{4}-\d{2}-\d{2}$/.test(qiymat) ? (sanaKalitMi(qiymat) ? sanaMatn(qiymat) : "—") : qiymat;
    default:
      return qiymat;
  }
}

export function tuzatishIzMatni(iz: JojaTuzatishIzi): { yorliq: string; qiymat: string } {
  const nomi = maydoni(iz.maydon)?.[0] ?? iz.maydon;
  // These two field names occur in both the purchase and the transport, so the label has to tell
  // which one was changed.
  const tashishniki =
    iz.hujjatTuri === "EXPENSE" && (iz.maydon === "tolanganTiyin" || iz.maydon === "muddat");
  return {
    yorliq: tashishniki ? `Tashish: ${nomi.charAt(0).toLowerCase()}${nomi.slice(1)}` : nomi,
    qiymat: `${izQiymati(iz.maydon, iz.oldingi)} → ${izQiymati(iz.maydon, iz.yangi)}`,
  };
}
