import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import { savdoMazmunlimi } from "@/domain/trade/savdoQatori";
import { SAVDO_YANGI_MIJOZ, type SavdoQoralama, type SavdoVaragi, type VaraqKimligi } from "./varaq";

/** The open sales of a farm, as one file holds them: changing them, and what a change may never do. */

export const SAVDO_VARAQLAR_V = 2;
export const SAVDO_VARAQ_MAX = 10;

export interface SavdoVaraqlarFayli {
  v: typeof SAVDO_VARAQLAR_V;
  xojalikId: string;
  /** The id of the sheet in front. */
  joriy: string;
  /** In tab order. */
  varaqlar: readonly SavdoVaragi[];
}

export const KOP_VARAQ = `varaqlar ${SAVDO_VARAQ_MAX} tadan ko'p`;
export const BOSHQA_XOJALIK = "boshqa xo'jalik qoralamasi";

export const savdoVaraqMazmuni = ({ qatorlar, jurnal, chegirma, yangiIsm }: SavdoVaragi): boolean =>
  savdoMazmunlimi({ qatorlar, jurnalSoni: jurnal.length, chegirma, yangiIsm });

export const savdoVaraqlarBosh = (varaq: SavdoVaragi): SavdoVaraqlarFayli => ({
  v: SAVDO_VARAQLAR_V,
  xojalikId: varaq.xojalikId,
  joriy: varaq.id,
  varaqlar: [varaq],
});

export const savdoJoriyVaraq = ({ joriy, varaqlar }: SavdoVaraqlarFayli): SavdoVaragi | undefined =>
  varaqlar.find((v) => v.id === joriy) ?? varaqlar.at(-1);

/** What the sheet's tab says; `n` is its place, from 1. */
export function savdoVaraqNomi(
  { mijoz, yangiIsm }: Pick<SavdoVaragi, "mijoz" | "yangiIsm">,
  mijozlar: readonly { id: string; ism: string }[],
  n: number,
): string {
  const yangi = mijoz === SAVDO_YANGI_MIJOZ ? yangiIsm.trim() : "";
  return mijozlar.find((m) => m.id === mijoz)?.ism ?? (yangi || `Savdo ${n}`);
}

export function savdoVaraqYangila(h: SavdoVaraqlarFayli, varaq: SavdoVaragi): SavdoVaraqlarFayli {
  if (!h.varaqlar.some((v) => v.id === varaq.id)) return h;
  return { ...h, varaqlar: h.varaqlar.map((v) => (v.id === varaq.id ? varaq : v)) };
}

export function savdoVaraqTanla(h: SavdoVaraqlarFayli, id: string): SavdoVaraqlarFayli {
  if (savdoJoriyVaraq(h)?.id === id || !h.varaqlar.some((v) => v.id === id)) return h;
  return { ...h, joriy: id };
}

export const savdoVaraqQoshMumkinmi = ({ varaqlar }: SavdoVaraqlarFayli): boolean =>
  varaqlar.length < SAVDO_VARAQ_MAX;

export function savdoVaraqQosh(h: SavdoVaraqlarFayli, varaq: SavdoVaragi): SavdoVaraqlarFayli {
  return savdoVaraqQoshMumkinmi(h) ? { ...h, joriy: varaq.id, varaqlar: [...h.varaqlar, varaq] } : h;
}

/** `orniga` takes the place of the last sheet. */
export function savdoVaraqOchir(h: SavdoVaraqlarFayli, id: string, orniga: SavdoVaragi): SavdoVaraqlarFayli {
  const varaqlar = h.varaqlar.filter((v) => v.id !== id);
  const oxirgi = varaqlar.at(-1);
  if (!oxirgi) return { ...h, joriy: orniga.id, varaqlar: [orniga] };
  return { ...h, joriy: h.joriy === id ? oxirgi.id : h.joriy, varaqlar };
}

/** Empty sheets are never written. */
export function savdoVaraqlarYozuvi(h: SavdoVaraqlarFayli): {
  yozuv: SavdoVaraqlarFayli;
  tushgan: string[];
} {
  const tushgan = h.varaqlar.filter((v) => !savdoVaraqMazmuni(v)).map((v) => v.id);
  if (tushgan.length === 0) return { yozuv: h, tushgan };
  return { yozuv: { ...h, varaqlar: h.varaqlar.filter((v) => !tushgan.includes(v.id)) }, tushgan };
}

export type TahrirVaragi = SavdoVaragi & Required<Pick<SavdoVaragi, "tahrir">>;

/**
 * Puts a sent sale in front. Of one sale there is never a second sheet, whose send would undo the first: an open one
 * of the same version keeps its lines and learns the rest, an older one gives way.
 */
export function tahrirVaragiQosh(
  h: SavdoVaraqlarFayli,
  varaq: TahrirVaragi,
  yuborilmoqdami: (id: string) => boolean,
): SavdoVaraqlarFayli {
  const { yozuv: ochiqlar } = savdoVaraqlarYozuvi(h);
  const { saleId, versiya } = varaq.tahrir;
  const bor = ochiqlar.varaqlar.find((v) => v.tahrir?.saleId === saleId);
  if (!bor?.tahrir) {
    if (savdoVaraqQoshMumkinmi(ochiqlar)) return savdoVaraqQosh(ochiqlar, varaq);
    throw new Error(`Ochiq savdolar ${SAVDO_VARAQ_MAX} ta. Avval birortasini yakunlang`);
  }
  if (bor.tahrir.versiya >= versiya || yuborilmoqdami(bor.id)) {
    const { javobsiz } = bor.tahrir;
    const tahrir = { ...varaq.tahrir, versiya: bor.tahrir.versiya, ...(javobsiz && { javobsiz }) };
    return { ...savdoVaraqYangila(ochiqlar, { ...bor, tahrir }), joriy: bor.id };
  }
  const varaqlar = ochiqlar.varaqlar.map((v) => (v === bor ? varaq : v));
  return { ...ochiqlar, joriy: varaq.id, varaqlar };
}

export const savdoVaraqlarSoni = (h: SavdoVaraqlarFayli | null): number =>
  h?.varaqlar.filter(savdoVaraqMazmuni).length ?? 0;

export function savdoJurnalgaQosh(varaq: SavdoVaragi, ...hodisalar: KalkHodisasi[]): SavdoVaragi {
  return hodisalar.length === 0 ? varaq : { ...varaq, jurnal: [...varaq.jurnal, ...hodisalar] };
}

/** A sheet made of a draft or of a sent sale. */
export const varaqYasa = (qoralama: SavdoQoralama, kimlik: VaraqKimligi): SavdoVaragi => ({
  ...qoralama,
  ...kimlik,
});

// ——— What a write may never do ———

export type YozishHukmi = { ok: true } | { ok: false; xato: string };

const MUMKIN: YozishHukmi = { ok: true };
const taqiq = (xato: string): YozishHukmi => ({ ok: false, xato });

const hodisaBir = (a: KalkHodisasi, b: KalkHodisasi | undefined): boolean =>
  a === b ||
  (b !== undefined && a.t === b.t && a.q === b.q && a.m === b.m && a.a === b.a && a.v === b.v && a.n === b.n);

/** The calculator's journal only grows: it is the proof of what the scale said. */
export function savdoQoralamaKeyingi(
  oldingi: Pick<SavdoQoralama, "xojalikId" | "jurnal"> | null,
  yangi: Pick<SavdoQoralama, "xojalikId" | "jurnal">,
): YozishHukmi {
  if (!oldingi) return MUMKIN;
  if (oldingi.xojalikId !== yangi.xojalikId) return taqiq(BOSHQA_XOJALIK);
  const [eski, hozir] = [oldingi.jurnal, yangi.jurnal];
  if (eski === hozir) return MUMKIN;
  if (hozir.length < eski.length) {
    return taqiq(`kalkulyator tarixi qisqardi (${eski.length} → ${hozir.length}) — tarix faqat qo'shiladi`);
  }
  const i = eski.findIndex((hodisa, n) => !hodisaBir(hodisa, hozir[n]));
  return i < 0 ? MUMKIN : taqiq(`kalkulyator tarixi ${i + 1}-yozuvda o'zgardi — tarix faqat qo'shiladi`);
}

/** `ketganlar`: the sheets that were taken out on purpose. */
export function savdoVaraqlarKeyingi(
  oldingi: SavdoVaraqlarFayli | null,
  yangi: SavdoVaraqlarFayli,
  ketganlar: readonly string[],
): YozishHukmi {
  if (yangi.varaqlar.length > SAVDO_VARAQ_MAX) return taqiq(KOP_VARAQ);
  const yangilar = new Map(yangi.varaqlar.map((v) => [v.id, v]));
  if (yangilar.size < yangi.varaqlar.length) return taqiq("varaq id takrorlandi");
  if (yangi.varaqlar.some((v) => v.xojalikId !== yangi.xojalikId)) return taqiq("boshqa xo'jalik varag'i");
  if (!oldingi) return MUMKIN;
  if (oldingi.xojalikId !== yangi.xojalikId) return taqiq(BOSHQA_XOJALIK);
  for (const [i, eski] of oldingi.varaqlar.entries()) {
    const hozir = yangilar.get(eski.id);
    if (hozir === eski) continue;
    const joyi = `${i + 1}-varaq`;
    if (!hozir) {
      if (ketganlar.includes(eski.id)) continue;
      return taqiq(`${joyi} ro'yxatdan jimgina yo'qoldi`);
    }
    const jurnal = savdoQoralamaKeyingi(eski, hozir);
    if (!jurnal.ok) return taqiq(`${joyi}: ${jurnal.xato}`);
    if (hozir.idem !== eski.idem) return taqiq(`${joyi}: yuborish kaliti o'zgardi`);
  }
  return MUMKIN;
}
