/*
 * Parses, edits and guards the set of sale sheets that one farm keeps open at a time. Stored text
 * passes through savdoVaraqlarTikla, which gives a checked state or an error text. The change
 * functions then take a state and return a new one without mutating the old, or the same object
 * when nothing applies. Before a write, savdoVaraqlarYozuvi leaves out the empty sheets and
 * savdoVaraqlarKeyingi compares the result with the previous state. Sheets that a change doesn't
 * touch keep their object, which lets that comparison skip them.
 */
import { KALK_AMAL_TURLARI, KALK_MAYDONLARI, type KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { savdoMazmunlimi } from "@/domain/trade/savdoQatori";
import {
  SAVDO_QORALAMA_V,
  SAVDO_YANGI_MIJOZ,
  type SavdoQoralama,
  type SavdoVaragi,
  type TahrirBelgisi,
  type VaraqKimligi,
} from "./varaq";

/** The open sales of a farm, as one file holds them: reading it, changing it, and what a change may never do. */

export const SAVDO_VARAQLAR_V = 2;
/**
 * Inclusive: a tenth sheet is fine, an eleventh isn't. Reading enforces it too, so lowering it
 * makes a stored file with more sheets unreadable as a whole.
 */
export const SAVDO_VARAQ_MAX = 10;

export interface SavdoVaraqlarFayli {
  v: typeof SAVDO_VARAQLAR_V;
  xojalikId: string;
  /** The id of the sheet in front. */
  joriy: string;
  /** In tab order. */
  varaqlar: readonly SavdoVaragi[];
}

type Xom = Record<string, unknown>;

const obyektmi = (x: unknown): x is Xom => typeof x === "object" && x !== null && !Array.isArray(x);
const matnmi = (x: unknown): x is string => typeof x === "string";
const toliqMatnmi = (x: unknown): x is string => matnmi(x) && x !== "";
/**
 * Null passes here but a missing field doesn't; `yoqYokiMatn` is the other way round.
 */
const matnYokiNull = (x: unknown): x is string | null => x === null || matnmi(x);
const yoqYokiMatn = (x: unknown): boolean => x === undefined || matnmi(x);

const KOP_VARAQ = `varaqlar ${SAVDO_VARAQ_MAX} tadan ko'p`;
const BOSHQA_XOJALIK = "boshqa xo'jalik qoralamasi";

// ——— Reading ———

const hodisami = (x: unknown): x is KalkHodisasi =>
  obyektmi(x) &&
  matnmi(x.t) &&
  matnYokiNull(x.q) &&
  (KALK_MAYDONLARI as readonly unknown[]).includes(x.m) &&
  (KALK_AMAL_TURLARI as readonly unknown[]).includes(x.a) &&
  yoqYokiMatn(x.v) &&
  yoqYokiMatn(x.n);

/**
 * The value stands under the name M, with `xato` beside it. A value comes with a null `xato`, a
 * refusal with a null value and a text. Both are null only when there was no text to read.
 */
type Oqilgan<M extends string, T> = { [K in M]: T | null } & { xato: string | null };

/**
 * Stops at the first mismatch and names it. Journal entries are checked one by one, while the rows
 * only have to be an array.
 */
export function qoralamaShakli(x: unknown, xojalikId: string): Oqilgan<"qoralama", SavdoQoralama> {
  const rad = (xato: string) => ({ qoralama: null, xato });
  if (!obyektmi(x)) return rad("obyekt emas");
  if (x.v !== SAVDO_QORALAMA_V) return rad(`noma'lum versiya ${x.v}`);
  if (x.xojalikId !== xojalikId) return rad(BOSHQA_XOJALIK);
  const { qatorlar, jurnal, chegirma, mijoz, yangiIsm, sana, partiya } = x;
  if (!Array.isArray(qatorlar)) return rad("qatorlar yo'q");
  if (!Array.isArray(jurnal)) return rad("jurnal yo'q");
  const buzuq = jurnal.findIndex((h) => !hodisami(h));
  // Places in messages count from 1: a bad entry at index 2 is reported as 3.
  if (buzuq >= 0) return rad(`jurnal ${buzuq + 1}-yozuvi buzuq`);
  if (!matnmi(chegirma) || !matnmi(yangiIsm) || !matnmi(sana)) return rad("maydon turi buzuq");
  if (!matnYokiNull(mijoz)) return rad("mijoz turi buzuq");
  if (partiya !== undefined && !matnmi(partiya)) return rad("partiya turi buzuq");
  // Built field by field, so unknown keys in the stored JSON don't get through. A missing
  // `partiya` stays missing instead of becoming an undefined key.
  const qoralama: SavdoQoralama = {
    v: SAVDO_QORALAMA_V,
    xojalikId,
    qatorlar: qatorlar as SavdoQatori[],
    jurnal: jurnal as KalkHodisasi[],
    chegirma,
    mijoz,
    yangiIsm,
    sana,
    ...(partiya !== undefined && { partiya }),
  };
  return { qoralama, xato: null };
}

/**
 * One bad field voids the whole mark. `kassaId`, `muddat` and `izoh` may be null but must be
 * present; `raqam` may be empty, while `sabab` needs more than spaces.
 */
export function tahrirBelgisiShakli(x: unknown): TahrirBelgisi | null {
  if (!obyektmi(x)) return null;
  const { saleId, raqam, versiya, sabab, tolanganTiyin, kassaId, muddat, izoh } = x;
  const butun =
    toliqMatnmi(saleId) &&
    matnmi(raqam) &&
    Number.isInteger(versiya) &&
    matnmi(sabab) &&
    sabab.trim() !== "" &&
    Number.isInteger(tolanganTiyin) &&
    [kassaId, muddat, izoh].every(matnYokiNull);
  return butun
    ? ({ saleId, raqam, versiya, sabab, tolanganTiyin, kassaId, muddat, izoh } as TahrirBelgisi)
    : null;
}

/**
 * Checks the draft part first, then what makes it a sheet. `idlar` is shared by all sheets of one
 * read and collects their ids, which the caller uses again to check `joriy`.
 */
function varaqShakli(x: unknown, xojalikId: string, idlar: Set<string>): Oqilgan<"varaq", SavdoVaragi> {
  const rad = (xato: string) => ({ varaq: null, xato });
  const oqilgan = qoralamaShakli(x, xojalikId);
  const { qoralama } = oqilgan;
  // The assertion holds because qoralamaShakli gives an error text whenever it gives no draft.
  if (!qoralama) return rad(oqilgan.xato!);
  const { id, idem, yaratildi, tahrir: xomBelgi } = x as Xom;
  if (!toliqMatnmi(id) || !toliqMatnmi(idem) || !toliqMatnmi(yaratildi)) return rad("id/kalit buzuq");
  if (idlar.has(id)) return rad("id takrorlandi");
  idlar.add(id);
  const tahrir = xomBelgi === undefined ? null : tahrirBelgisiShakli(xomBelgi);
  // Only an absent mark means "not an edit". A stored null or a broken mark refuses the sheet, so
  // an edit can't quietly turn into a new sale.
  if (xomBelgi !== undefined && !tahrir) return rad("tahrir belgisi buzuq");
  return { varaq: { ...qoralama, id, idem, yaratildi, ...(tahrir && { tahrir }) }, xato: null };
}

/**
 * The wrapper keeps the valid JSON text `null`, which gives `{ qiymat: null }`, apart from a
 * failed parse, which gives null.
 */
const jsonOqi = (matn: string): { qiymat: unknown } | null => {
  try {
    return { qiymat: JSON.parse(matn) };
  } catch {
    return null;
  }
};

/** Neither a state nor an error: there is nothing to read. */
export function savdoVaraqlarTikla(
  matn: string | null,
  xojalikId: string,
): Oqilgan<"holat", SavdoVaraqlarFayli> {
  const rad = (xato: string) => ({ holat: null, xato });
  if (!matn) return { holat: null, xato: null };
  const json = jsonOqi(matn);
  if (!json) return rad("JSON buzuq");
  const x = json.qiymat;
  if (!obyektmi(x)) return rad("obyekt emas");
  if (x.v !== SAVDO_VARAQLAR_V) return rad(`noma'lum versiya ${x.v}`);
  if (x.xojalikId !== xojalikId) return rad(BOSHQA_XOJALIK);
  if (!matnmi(x.joriy)) return rad("joriy turi buzuq");
  if (!Array.isArray(x.varaqlar)) return rad("varaqlar yo'q");
  if (x.varaqlar.length > SAVDO_VARAQ_MAX) return rad(KOP_VARAQ);
  const idlar = new Set<string>();
  const varaqlar: SavdoVaragi[] = [];
  for (const [i, xom] of x.varaqlar.entries()) {
    const { varaq, xato } = varaqShakli(xom, xojalikId, idlar);
    // One bad sheet refuses the whole file, so a sheet is never lost here without an error.
    if (!varaq) return rad(`${i + 1}-varaq: ${xato}`);
    varaqlar.push(varaq);
  }
  // The sheet in front may be absent from the file, since savdoVaraqlarYozuvi drops empty sheets
  // but leaves `joriy` alone. With sheets a and b and `joriy` c, b comes to the front.
  const joriy = varaqlar.length === 0 || idlar.has(x.joriy) ? x.joriy : varaqlar.at(-1)!.id;
  return { holat: { v: SAVDO_VARAQLAR_V, xojalikId, joriy, varaqlar }, xato: null };
}

/** The file of a single draft that older versions of the app wrote. */
export function savdoQoralamaTikla(
  matn: string | null,
  xojalikId: string,
): Oqilgan<"qoralama", SavdoQoralama> {
  if (!matn) return { qoralama: null, xato: null };
  const json = jsonOqi(matn);
  return json ? qoralamaShakli(json.qiymat, xojalikId) : { qoralama: null, xato: "JSON buzuq" };
}

// ——— Changing ———

export const savdoVaraqMazmuni = ({ qatorlar, jurnal, chegirma, yangiIsm }: SavdoVaragi): boolean =>
  savdoMazmunlimi({ qatorlar, jurnalSoni: jurnal.length, chegirma, yangiIsm });

export const savdoVaraqlarBosh = (varaq: SavdoVaragi): SavdoVaraqlarFayli => ({
  v: SAVDO_VARAQLAR_V,
  xojalikId: varaq.xojalikId,
  joriy: varaq.id,
  varaqlar: [varaq],
});

/**
 * Falls back to the last sheet just as reading does; undefined only when there are no sheets.
 */
export const savdoJoriyVaraq = ({ joriy, varaqlar }: SavdoVaraqlarFayli): SavdoVaragi | undefined =>
  varaqlar.find((v) => v.id === joriy) ?? varaqlar.at(-1);

/** What the sheet's tab says; `n` is its place, from 1. */
export function savdoVaraqNomi(
  { mijoz, yangiIsm }: Pick<SavdoVaragi, "mijoz" | "yangiIsm">,
  mijozlar: readonly { id: string; ism: string }[],
  n: number,
): string {
  // A listed customer's name wins, then the trimmed new name, then the place. A new name of spaces
  // only, on the second sheet, gives "Savdo 2", as does an id that isn't in the list.
  const yangi = mijoz === SAVDO_YANGI_MIJOZ ? yangiIsm.trim() : "";
  return mijozlar.find((m) => m.id === mijoz)?.ism ?? (yangi || `Savdo ${n}`);
}

export function savdoVaraqYangila(h: SavdoVaraqlarFayli, varaq: SavdoVaragi): SavdoVaraqlarFayli {
  // A late update for a closed sheet must not bring it back.
  if (!h.varaqlar.some((v) => v.id === varaq.id)) return h;
  return { ...h, varaqlar: h.varaqlar.map((v) => (v.id === varaq.id ? varaq : v)) };
}

export function savdoVaraqTanla(h: SavdoVaraqlarFayli, id: string): SavdoVaraqlarFayli {
  // Compares with the sheet actually shown, which can be the fallback, and not with the raw
  // `joriy`.
  if (savdoJoriyVaraq(h)?.id === id || !h.varaqlar.some((v) => v.id === id)) return h;
  return { ...h, joriy: id };
}

export const savdoVaraqQoshMumkinmi = ({ varaqlar }: SavdoVaraqlarFayli): boolean =>
  varaqlar.length < SAVDO_VARAQ_MAX;

export function savdoVaraqQosh(h: SavdoVaraqlarFayli, varaq: SavdoVaragi): SavdoVaraqlarFayli {
  // A full file comes back as the same object; otherwise the new sheet goes last and to the front.
  return savdoVaraqQoshMumkinmi(h) ? { ...h, joriy: varaq.id, varaqlar: [...h.varaqlar, varaq] } : h;
}

/** `orniga` takes the place of the last sheet. */
export function savdoVaraqOchir(h: SavdoVaraqlarFayli, id: string, orniga: SavdoVaragi): SavdoVaraqlarFayli {
  const varaqlar = h.varaqlar.filter((v) => v.id !== id);
  const oxirgi = varaqlar.at(-1);
  // Closing leaves at least one sheet, so `orniga` is used only when no other remains.
  if (!oxirgi) return { ...h, joriy: orniga.id, varaqlar: [orniga] };
  // Closing b, in front of a, b and c, brings c forward; closing a sheet behind leaves the front
  // as it is.
  return { ...h, joriy: h.joriy === id ? oxirgi.id : h.joriy, varaqlar };
}

/** Empty sheets are never written. */
export function savdoVaraqlarYozuvi(h: SavdoVaraqlarFayli): {
  yozuv: SavdoVaraqlarFayli;
  tushgan: string[];
} {
  // `tushgan` names the sheets left out. If one of them was in the previous file,
  // savdoVaraqlarKeyingi refuses the write unless its id is among `ketganlar`.
  const tushgan = h.varaqlar.filter((v) => !savdoVaraqMazmuni(v)).map((v) => v.id);
  if (tushgan.length === 0) return { yozuv: h, tushgan };
  return { yozuv: { ...h, varaqlar: h.varaqlar.filter((v) => !tushgan.includes(v.id)) }, tushgan };
}

export const savdoVaraqlarSoni = (h: SavdoVaraqlarFayli | null): number =>
  h?.varaqlar.filter(savdoVaraqMazmuni).length ?? 0;

/**
 * Appends to a copy, so earlier entries keep their objects and hodisaBir settles them by identity.
 */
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

/**
 * Entries read back from JSON are new objects, so identity is only a shortcut and the fields
 * decide.
 */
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
  // Walks the old entries only, so whatever follows them counts as added. Old [a, b] against new
  // [a, b, c] passes; against [a, x, c] it stops at index 1 and reports entry 2.
  const i = eski.findIndex((hodisa, n) => !hodisaBir(hodisa, hozir[n]));
  return i < 0 ? MUMKIN : taqiq(`kalkulyator tarixi ${i + 1}-yozuvda o'zgardi — tarix faqat qo'shiladi`);
}

/** `ketganlar`: the sheets that were taken out on purpose. */
export function savdoVaraqlarKeyingi(
  oldingi: SavdoVaraqlarFayli | null,
  yangi: SavdoVaraqlarFayli,
  ketganlar: readonly string[],
): YozishHukmi {
  // The checks on the new state alone come before the look at `oldingi`, so they hold for a first
  // write too.
  if (yangi.varaqlar.length > SAVDO_VARAQ_MAX) return taqiq(KOP_VARAQ);
  const yangilar = new Map(yangi.varaqlar.map((v) => [v.id, v]));
  // The map keeps one sheet per id: ids a, b, a give a size of 2 against 3 sheets.
  if (yangilar.size < yangi.varaqlar.length) return taqiq("varaq id takrorlandi");
  if (yangi.varaqlar.some((v) => v.xojalikId !== yangi.xojalikId)) return taqiq("boshqa xo'jalik varag'i");
  if (!oldingi) return MUMKIN;
  if (oldingi.xojalikId !== yangi.xojalikId) return taqiq(BOSHQA_XOJALIK);
  // Goes by id, so sheets may change places. The place in a message is the one in the previous
  // file.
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
    // A stored sheet keeps its sending key even when its contents change.
    if (hozir.idem !== eski.idem) return taqiq(`${joyi}: yuborish kaliti o'zgardi`);
  }
  return MUMKIN;
}
