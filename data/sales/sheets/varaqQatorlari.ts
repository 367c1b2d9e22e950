import { type SavdoManbasi, type SavdoQatori, tirikManbaId } from "@/domain/trade/savdoManbasi";
import { amaldagiQator, qatorOchirildiHodisasi } from "@/domain/trade/savdoQatori";
import type { XojalikBirligi } from "../../today/javoblar";
import type { SavdoVaragi } from "./varaq";
import { yangiQator } from "./yangiQator";

/** Changes of a sheet's lines. */

type Qatorlari = Pick<SavdoVaragi, "qatorlar">;
type Partiyasi = Pick<SavdoVaragi, "qatorlar" | "partiya">;

export const qatorniAlmashtir = (
  { qatorlar }: Qatorlari,
  kalit: string,
  ish: (q: SavdoQatori) => SavdoQatori,
): Qatorlari => ({ qatorlar: qatorlar.map((q) => (q.kalit === kalit ? ish(q) : q)) });

/** What is typed into a line most. */
const MATNLAR = ["miqdor", "vazn", "narx", "chegirmaFoiz"] as const;
export type QatorMatni = (typeof MATNLAR)[number];

const birxil = <T extends object>(a: T, b: T, matnlar: readonly (keyof T)[]): boolean =>
  [...new Set([...Object.keys(a), ...Object.keys(b)] as (keyof T)[])].every(
    (k) => matnlar.includes(k) || Object.is(a[k], b[k]),
  );

/** Nothing but such texts differs between two states of a sheet. */
export const faqatYozildimi = (eski: SavdoVaragi, yangi: SavdoVaragi): boolean =>
  eski !== yangi &&
  birxil(eski, yangi, ["qatorlar"]) &&
  eski.qatorlar.length === yangi.qatorlar.length &&
  eski.qatorlar.every((q, i) => q === yangi.qatorlar[i] || birxil(q, yangi.qatorlar[i]!, MATNLAR));

/** What a page fills a sheet in with. */
export interface Toldiruvchi {
  manbalar: readonly SavdoManbasi[];
  /** The unit that the sheet works for. */
  birlik: XojalikBirligi | null;
  partiyaId: string | null;
  /** A batch has to be named first. */
  partiyaYoq: boolean;
}

/** What the sheet's batch has a say in. */
const qushdan = ({ turi }: SavdoQatori): boolean => turi === "TIRIK" || turi === "GOSHT";

/**
 * The sheet with all that its page fills in. Whatever is typed is typed beside that, and stored with it: once a batch is
 * sold out elsewhere, the only one left must not take its place under the figures. But as long as a batch has to be
 * named, a selected flock's birds are a guess, and give way to those of the batch.
 */
export const korsatilgani = (
  { partiya, qatorlar }: Partiyasi,
  { manbalar, birlik, partiyaId, partiyaYoq }: Toldiruvchi,
): Partiyasi => ({
  partiya: partiya ?? partiyaId ?? undefined,
  qatorlar: qatorlar.map((q) => (partiyaYoq && qushdan(q) ? q : amaldagiQator(q, manbalar, birlik))),
});

/** Something is typed into a line, or chosen for it. */
export function qatorgaYoz(
  varaq: Partiyasi,
  kalit: string,
  farq: Partial<SavdoQatori>,
  toldiruvchi: Toldiruvchi,
): Partiyasi {
  const toliq = korsatilgani(varaq, toldiruvchi);
  return { ...toliq, ...qatorniAlmashtir(toliq, kalit, (q) => ({ ...q, ...farq })) };
}

/**
 * Another batch for the sheet, in place of its own and of the one that the page showed, which differ where its own is
 * closed by now. It takes along the lines with their birds or with none yet, and no others.
 */
export function partiyaniAlmashtir(
  { partiya, qatorlar }: Partiyasi,
  yangi: string,
  korsatilgan: string | null,
): Partiyasi {
  const eskilar = [partiya, korsatilgan].filter((id) => id != null);
  const tiriklar = [null, ...eskilar.map(tirikManbaId)];
  return {
    partiya: yangi,
    qatorlar: qatorlar.map((q) => {
      if (q.turi === "TIRIK" && tiriklar.includes(q.manbaId)) return { ...q, manbaId: tirikManbaId(yangi) };
      // Null was filled in where no batch had birds
      const ergashadi = q.turi === "GOSHT" && (q.soyishPartiya == null || eskilar.includes(q.soyishPartiya));
      return ergashadi ? { ...q, soyishPartiya: undefined } : q;
    }),
  };
}

/** One more of the same kind. */
export function qatorQosh(varaq: Partiyasi, toldiruvchi: Toldiruvchi): Partiyasi {
  const toliq = korsatilgani(varaq, toldiruvchi);
  const { turi = "TUXUM", manbaId = null, productId } = toliq.qatorlar.at(-1) ?? {};
  const yangi =
    turi === "MAHSULOT" && productId ? { ...yangiQator(turi, manbaId), productId } : yangiQator(turi);
  return { ...toliq, qatorlar: [...toliq.qatorlar, yangi] };
}

/** Meat, and whatever was weighed, leaves a trace in the journal. */
export function qatorniOchir(
  { qatorlar, jurnal }: Pick<SavdoVaragi, "qatorlar" | "jurnal">,
  kalit: string,
  t: string,
): Partial<Pick<SavdoVaragi, "qatorlar" | "jurnal">> {
  const q = qatorlar.find((x) => x.kalit === kalit);
  if (!q || qatorlar.length < 2) return {};
  const qolgani = { qatorlar: qatorlar.filter((x) => x !== q) };
  if (q.turi !== "GOSHT" && !jurnal.some((h) => h.q === kalit)) return qolgani;
  return { ...qolgani, jurnal: [...jurnal, qatorOchirildiHodisasi(q, t)] };
}
