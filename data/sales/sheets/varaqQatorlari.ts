import type { SavdoManbasi, SavdoQatori } from "@/domain/trade/savdoManbasi";
import { amaldagiQator, qatorOchirildiHodisasi } from "@/domain/trade/savdoQatori";
import type { XojalikBirligi } from "../../today/javoblar";
import type { SavdoVaragi } from "./varaq";
import { yangiQator } from "./yangiQator";

/** Changes of a sheet's lines. */

type Qatorlari = Pick<SavdoVaragi, "qatorlar">;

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

/**
 * What went without saying in the lines is theirs from now on: once a batch is sold out elsewhere, the only one left
 * must not take its place.
 */
export const qatorlarniToldir = (
  { qatorlar }: Qatorlari,
  manbalar: readonly SavdoManbasi[],
  birlik: XojalikBirligi | null,
): Qatorlari => ({ qatorlar: qatorlar.map((q) => amaldagiQator(q, manbalar, birlik)) });

/** The sheet goes over to another batch: lines with birds of the one before, or with none left, take the new one's. */
export const partiyaniAlmashtir = (
  { qatorlar }: Qatorlari,
  partiya: string,
  manbalar: readonly SavdoManbasi[],
  eskisi: string | null,
): Qatorlari & Pick<SavdoVaragi, "partiya"> => ({
  partiya,
  qatorlar: qatorlar.map((q) => {
    const manba = manbalar.find((m) => m.id === q.manbaId);
    if (q.turi === "TIRIK" && (!manba || (eskisi != null && manba.broilerBatchId === eskisi)))
      return { ...q, manbaId: null };
    // Null stands for what was filled in where no batch had birds
    return q.turi === "GOSHT" && (q.soyishPartiya ?? eskisi) === eskisi
      ? { ...q, soyishPartiya: undefined }
      : q;
  }),
});

/** One more of the same kind. */
export function qatorQosh(
  varaq: Qatorlari,
  manbalar: readonly SavdoManbasi[],
  birlik: XojalikBirligi | null,
): Qatorlari {
  const { qatorlar: toliqlar } = qatorlarniToldir(varaq, manbalar, birlik);
  const { turi = "TUXUM", manbaId = null, productId } = toliqlar.at(-1) ?? {};
  const yangi =
    turi === "MAHSULOT" && productId ? { ...yangiQator(turi, manbaId), productId } : yangiQator(turi);
  return { qatorlar: [...toliqlar, yangi] };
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
