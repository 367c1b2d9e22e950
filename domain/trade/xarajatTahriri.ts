/*
 * Decides whether an expense may be edited or deleted, and how the money paid on it returns to the
 * accounts. An edit is first reduced to a list of changed fields, and the refusal rules then work
 * on the names in that list together with the paid amount and the closed or capitalised state.
 * Deletion has its own blockers, and the refund is worked out by netting account movements.
 * Refusals are ready texts for the user, and null means that nothing stands in the way.
 */
import { jadvaldan } from "@/domain/core/jadval";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";

export const XARAJAT_TAHRIR_MATNI = {
  BIR_VAQTDA: "Xarajat bir vaqtda o'zgardi — qayta yuboring",
  OCHIRILGAN: "Bu xarajat o'chirilgan — tahrirlab bo'lmaydi",
  ALLAQACHON_OCHIRILGAN: "Bu xarajat allaqachon o'chirilgan",
  KONTRAGENT_TOLOVLI: "To'lov qilingan — kontragentni o'zgartirish uchun avval to'lovni qaytaring",
  PARTIYA_KOCHIRISH: "Partiya yopilgan — tannarxi muzlatilgan, xarajatni ko'chirib bo'lmaydi",
  PARTIYA_YOPIQ: "Partiya yopilgan — tannarxi muzlatilgan, xarajatni o'zgartirib bo'lmaydi",
  OYLIK: "Oylik hisobini bunday o'zgartirib bo'lmaydi — o'chirib, qaytadan kiriting",
  HISOB_YOPIQ: "To'lov qilingan hisob yopilgan — avval hisobni faollashtiring",
  TOLOV_MOS_EMAS:
    "Xarajat to'lovlari kassa harakatlari bilan mos emas — o'chirib bo'lmaydi, buxgalterga murojaat qiling",
  OZGARISH_YOQ: "Hech narsa o'zgarmadi",
} as const;

/** Documents from which the system itself books expenses. */
export const XARAJAT_MANBA_NOMI = {
  SOYISH: "so'yish",
  KOMISSIYA: "pul o'tkazmasi",
  XARID_TRANSPORT: "xarid",
  SVERKA: "kassa sverkasi",
  JOJA_TASHISH: "partiyaning jo'ja kirimi",
} as const;

export interface TahrirXarajati {
  sana: SanaKalit;
  expenseCategoryId: string;
  /** The category's name. */
  toifa: string;
  /** "JAMI", "BOSHIGA" or "REYS". */
  hisoblash: string;
  summaTiyin: number | null;
  miqdor: number | null;
  birlikNarxTiyin: number | null;
  broilerBatchId: string | null;
  /** Read when no batch is set. */
  flockId: string | null;
  xodimUserId: string | null;
  supplierId: string | null;
  davr: string | null;
  muddat: SanaKalit | null;
  izoh: string | null;
  oylikmi: boolean;
}

/**
 * Values are held as texts, so numbers and strings can be listed alike; null means the field was
 * empty.
 */
export interface MaydonOzgarishi {
  maydon: string;
  oldingi: string | null;
  yangi: string | null;
}

export interface XarajatTahrirHolati {
  /** The feed-production document into whose cost the expense was taken. */
  kapitallashgan: string | null;
  /** The batch that the expense belonged to, or the one that it moves to, is closed. */
  eski: boolean;
  yangi: boolean;
}

export function tolangandanKamMatni(tolanganTiyin: number): string {
  return `To'langan ${pulMatn(tolanganTiyin)} — summani undan kam qilib bo'lmaydi. Avval to'lovni qaytaring`;
}

/** What a void would pay back, by account, and what stands in its way. */
export interface QaytadiganTolov {
  bekorTosigi?: string | null;
  kassaQaytishi: readonly { summaTiyin: number; nom: string | null; faol: boolean }[];
  kassaQaytishiXatosi: string | null;
}

/** Why a document can't be voided: the server's reason, or money that would go back to a closed account. */
export function xarajatOchirishTosigi(h: QaytadiganTolov): string | null {
  const yopiq = h.kassaQaytishi.some((k) => !k.faol);
  // The first reason found wins, and an empty string counts as no reason. The closed account comes
  // last, so it is named when nothing else blocks.
  return h.bekorTosigi || h.kassaQaytishiXatosi || (yopiq ? XARAJAT_TAHRIR_MATNI.HISOB_YOPIQ : null);
}

export const kassaQaytishiMatnlari = ({ kassaQaytishi }: Pick<QaytadiganTolov, "kassaQaytishi">): string[] =>
  kassaQaytishi.map((k) => `${pulMatn(k.summaTiyin)} → «${k.nom || "nomsiz hisob"}» hisobiga qaytariladi`);

export function tizimXarajatiMatni(manba: string): string {
  // An origin missing from the table is shown by its raw key, so the sentence is still complete.
  const nom = jadvaldan(XARAJAT_MANBA_NOMI, manba) ?? manba;
  return `Bu xarajat ${nom} hujjatidan yaratilgan — o'sha hujjat orqali o'zgartiring`;
}

export function kapitallashganTahrirMatni(raqam: string): string {
  return `Bu xarajat ${raqam} yem ishlab chiqarish tannarxiga kiritilgan — faqat izohni o'zgartirish mumkin`;
}

export function kapitallashganBekorMatni(raqam: string): string {
  return `Bu xarajat ${raqam} yem ishlab chiqarish tannarxiga kiritilgan — o'chirib bo'lmaydi`;
}

export function avansQollanganMatni(avansTiyin: number): string {
  return `Bu oylikka ${pulMatn(avansTiyin)} avans qo'llangan — o'chirib bo'lmaydi`;
}

export function partiyaYopiqmi(bosqich: string): boolean {
  return bosqich === "YOPILDI";
}

export function podaYopiqmi(holat: string): boolean {
  // Anything other than "OCHIQ" counts as closed, unlike the batch check above, where just
  // "YOPILDI" does.
  return holat !== "OCHIQ";
}

export function ozgarganlar(
  juftlar: readonly (readonly [
    maydon: string,
    oldingi: string | number | null,
    yangi: string | number | null,
  ])[],
): MaydonOzgarishi[] {
  // Comparing as text makes 1.5 and "1.5" equal, while null stays distinct from 0 and from an
  // empty string.
  const matn = (x: string | number | null) => (x == null ? null : String(x));
  return juftlar
    .map(([maydon, oldingi, yangi]) => ({ maydon, oldingi: matn(oldingi), yangi: matn(yangi) }))
    .filter((o) => o.oldingi !== o.yangi);
}

/**
 * Folds two columns into one link, so moving from a flock to a batch shows as a single change. The
 * batch wins when both are set.
 */
function bog({ broilerBatchId, flockId }: TahrirXarajati): string | null {
  if (broilerBatchId) return `BROYLER:${broilerBatchId}`;
  return flockId ? `PODA:${flockId}` : null;
}

export function xarajatOzgarishlari(eski: TahrirXarajati, yangi: TahrirXarajati): MaydonOzgarishi[] {
  // The date is split off so that the category can be placed right after it. The names given here
  // are the ones the edit rules look up, so renaming one means changing both. `oylikmi` is not
  // listed.
  const [sana, ...qolgani] = [
    ["sana", eski.sana, yangi.sana],
    ["hisoblash", eski.hisoblash, yangi.hisoblash],
    ["summa", eski.summaTiyin, yangi.summaTiyin],
    ["miqdor", eski.miqdor, yangi.miqdor],
    ["birlikNarx", eski.birlikNarxTiyin, yangi.birlikNarxTiyin],
    ["bog", bog(eski), bog(yangi)],
    ["xodim", eski.xodimUserId, yangi.xodimUserId],
    ["kontragent", eski.supplierId, yangi.supplierId],
    ["davr", eski.davr, yangi.davr],
    ["muddat", eski.muddat, yangi.muddat],
    ["izoh", eski.izoh, yangi.izoh],
  ] as const;
  // Two categories may bear one name: their ids decide.
  const toifa =
    eski.expenseCategoryId === yangi.expenseCategoryId
      ? []
      : [{ maydon: "toifa", oldingi: eski.toifa, yangi: yangi.toifa }];
  return [...ozgarganlar([sana]), ...toifa, ...ozgarganlar(qolgani)];
}

/**
 * Returns the first refusal that applies, so the order of the checks decides which message the
 * user sees.
 */
export function xarajatTahrirXatosi(
  eski: TahrirXarajati,
  yangi: TahrirXarajati,
  tolanganTiyin: number,
  holat: XarajatTahrirHolati,
): string | null {
  const maydonlar = new Set(xarajatOzgarishlari(eski, yangi).map((o) => o.maydon));
  // True when something besides the note changed: {izoh} gives 1 > 1, false; {izoh, summa} gives 2
  // > 1, true; {summa} gives 1 > 0, true.
  const izohdanBoshqa = maydonlar.size > (maydonlar.has("izoh") ? 1 : 0);
  // A missing amount counts as 0, so it is refused once anything has been paid.
  const summa = yangi.summaTiyin ?? 0;
  if (maydonlar.size === 0) return XARAJAT_TAHRIR_MATNI.OZGARISH_YOQ;
  // Comes before the payroll and batch checks, so a capitalised expense gets its own message. A
  // change of the note alone passes here and goes on to the checks below.
  if (holat.kapitallashgan != null && izohdanBoshqa) return kapitallashganTahrirMatni(holat.kapitallashgan);
  if (eski.oylikmi !== yangi.oylikmi) return XARAJAT_TAHRIR_MATNI.OYLIK;
  // For payroll that stays payroll, the employee and the period are fixed; other fields may still
  // change.
  if (yangi.oylikmi && (maydonlar.has("xodim") || maydonlar.has("davr"))) return XARAJAT_TAHRIR_MATNI.OYLIK;
  // Moving is refused when either end is closed, so `holat.yangi` matters just here. It precedes
  // the general closed-batch check to give the more exact message.
  if (maydonlar.has("bog") && (holat.eski || holat.yangi)) return XARAJAT_TAHRIR_MATNI.PARTIYA_KOCHIRISH;
  if (holat.eski && izohdanBoshqa) return XARAJAT_TAHRIR_MATNI.PARTIYA_YOPIQ;
  if (summa < tolanganTiyin) return tolangandanKamMatni(tolanganTiyin);
  // Money already paid belongs to a certain party, so the party can't change until it is returned.
  // Employee and supplier are treated alike.
  if (tolanganTiyin > 0 && (maydonlar.has("xodim") || maydonlar.has("kontragent"))) {
    return XARAJAT_TAHRIR_MATNI.KONTRAGENT_TOLOVLI;
  }
  // A smaller sum was refused above, so this means paid in full: no debt is left, and neither a
  // party nor a due date is required.
  if (summa <= tolanganTiyin) return null;
  if (!yangi.xodimUserId && !yangi.supplierId) return "Qarz qolsa kontragentni tanlang";
  if (!yangi.muddat) return "Qarz qolsa to'lov muddatini kiriting";
  // Date keys compare as text. A debt due on the very day of the expense is accepted.
  return yangi.muddat < yangi.sana ? "Muddat sanadan oldin bo'lmaydi" : null;
}

export function xarajatBekorTosigi(x: { kapitalRaqam: string | null; avansTiyin: number }): string | null {
  // Capitalisation is named first, even when an advance was applied as well.
  if (x.kapitalRaqam != null) return kapitallashganBekorMatni(x.kapitalRaqam);
  return x.avansTiyin > 0 ? avansQollanganMatni(x.avansTiyin) : null;
}

export interface KassaQaytimi {
  xato: string | null;
  qatorlar: { kassaId: string; summaTiyin: number }[];
}

/** What each account gets back: paid out less what came back before. All or nothing. */
export function kassaNettoQaytishi(
  harakatlar: readonly { turi: string; kassaId: string; summaTiyin: number }[],
  kutilganTiyin: number,
  xatoMatni: string,
): KassaQaytimi {
  // Net sum by account: money paid out adds, money that came back subtracts. Out 100 and in 30
  // leaves 70 to return.
  const kassalar = new Map<string, number>();
  for (const { turi, kassaId, summaTiyin } of harakatlar) {
    // A movement of another kind can't be netted, so the whole refund is refused, not just that
    // row.
    if (turi !== "CHIQIM" && turi !== "KIRIM") return { xato: xatoMatni, qatorlar: [] };
    kassalar.set(kassaId, (kassalar.get(kassaId) ?? 0) + (turi === "CHIQIM" ? summaTiyin : -summaTiyin));
  }
  // An account whose payments already came back in full needs no row.
  const qatorlar = Array.from(kassalar, ([kassaId, summaTiyin]) => ({ kassaId, summaTiyin })).filter(
    (q) => q.summaTiyin !== 0,
  );
  const jami = qatorlar.reduce((s, q) => s + q.summaTiyin, 0);
  // The total must equal what the expense says was paid. A negative account is refused even then:
  // A at 100 and B at -30 add up to 70, but B would have to give money. No movements and an
  // expected 0 pass with an empty list.
  if (jami !== kutilganTiyin || qatorlar.some((q) => q.summaTiyin < 0))
    return { xato: xatoMatni, qatorlar: [] };
  return { xato: null, qatorlar };
}

export function xarajatKassaQaytishi(
  harakatlar: readonly { turi: string; kassaId: string; summaTiyin: number }[],
  tolanganTiyin: number,
): KassaQaytimi {
  return kassaNettoQaytishi(harakatlar, tolanganTiyin, XARAJAT_TAHRIR_MATNI.TOLOV_MOS_EMAS);
}
