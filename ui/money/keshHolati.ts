import { useSyncExternalStore } from "react";
import { keshVaqtMatni } from "@/data/cache/engEski";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { tarmoqHozirOflaynmi, tarmoqObuna } from "@/data/net/tarmoq";
import type { PulHisobi } from "@/domain/trade/mablag";
import { pulSom } from "@/domain/trade/summa";
import { vaqt } from "@/platform/vaqt";
import type { PulJamlanmaQatori } from "./turlar";

/** How fresh the money on a screen is. */
export interface KeshHolati {
  /** Online, and nothing shown is a stored copy. */
  yangi: boolean;
  /** When the oldest of it came from the server, in milliseconds. */
  olingan: number | null;
  eski: boolean;
}

export const KESH_YANGI: KeshHolati = { yangi: true, olingan: null, eski: false };
export const KESH_ESKI_MS = 86400000;
export const QOLDIQ_OXIRGI_MALUM = "oxirgi maʻlum";
export const OFLAYN_NOMALUM_MATN = "oflaynda nomaʻlum";

export type KeshYuklashi = Pick<YuklashNatijasi<unknown>, "keshdan" | "olingan">;

/** Offline everything shown counts as a copy, however lately it came. */
export function keshHolati(
  yuklar: readonly KeshYuklashi[],
  oflayn: boolean,
  hozir: number = vaqt.hozir(),
): KeshHolati {
  const nusxalar = oflayn ? yuklar : yuklar.filter((y) => y.keshdan);
  if (!oflayn && nusxalar.length === 0) return KESH_YANGI;
  const vaqtlar = nusxalar.flatMap((y) => y.olingan ?? []);
  const olingan = vaqtlar.length > 0 ? Math.min(...vaqtlar) : null;
  return { yangi: false, olingan, eski: olingan != null && hozir - olingan > KESH_ESKI_MS };
}

export function useKeshHolati(...yuklar: KeshYuklashi[]): KeshHolati {
  const oflayn = useSyncExternalStore(tarmoqObuna, tarmoqHozirOflaynmi, tarmoqHozirOflaynmi);
  return keshHolati(yuklar, oflayn);
}

export const keshHolatMatni = (olingan: number, hozir?: number): string =>
  `${keshVaqtMatni(olingan, hozir)} holati`;

/** The second line of an account in a picker: its balance, and how old that is. */
export function qoldiqIzohi(tiyin: unknown, holat: KeshHolati, prefiks = "", hozir?: number): string | null {
  if (typeof tiyin !== "number" || !Number.isFinite(tiyin)) return null;
  const qoldiq = `${prefiks}${pulSom(tiyin)}`;
  if (holat.yangi) return qoldiq;
  const yoshi = holat.olingan == null ? QOLDIQ_OXIRGI_MALUM : keshHolatMatni(holat.olingan, hozir);
  return `${qoldiq} · ${yoshi}${holat.eski ? " · eski" : ""}`;
}

/** Whether this user may not see the account's balance. */
export function qoldiqYashirin(hisob: Pick<PulHisobi, "qoldiqTiyin"> | null | undefined): boolean {
  return hisob != null && hisob.qoldiqTiyin == null;
}

const oxirgiMalum = (olingan: number | null, hozir?: number): string =>
  `Oxirgi maʻlum qoldiq ${olingan == null ? "" : `${keshVaqtMatni(olingan, hozir)} `}boʻyicha`;

export const keshQoldiqOgohMatni = (matn: string, olingan: number | null, hozir?: number): string =>
  `${oxirgiMalum(olingan, hozir)}: ${matn}`;

/** Begins the warning of a negative balance; nothing leaves the warning its own beginning. */
export function keshMinusYorligi(holat: KeshHolati, hozir?: number): string | undefined {
  return holat.yangi ? undefined : `${oxirgiMalum(holat.olingan, hozir)} hisobda`;
}

export type KeshSummaKorinishi =
  { tur: "yoq" } | { tur: "nomalum" } | { tur: "summa"; tiyin: number; vaqt: string | null };

/** How to show a balance; `korsat` is false where it doesn't apply at all. */
export function keshSummaKorinishi(
  tiyin: number | null,
  holat: KeshHolati,
  korsat: boolean,
  hozir?: number,
): KeshSummaKorinishi {
  if (!korsat) return { tur: "yoq" };
  if (tiyin == null) return { tur: holat.yangi ? "yoq" : "nomalum" };
  const { olingan } = holat;
  return { tur: "summa", tiyin, vaqt: olingan == null ? null : keshHolatMatni(olingan, hozir) };
}

export function keshSummaQatori(
  yorliq: string,
  korinish: KeshSummaKorinishi,
  format: (tiyin: number) => string,
): PulJamlanmaQatori {
  switch (korinish.tur) {
    case "yoq":
      return { yorliq, summa: "—" };
    case "nomalum":
      return { yorliq, summa: OFLAYN_NOMALUM_MATN, birliksiz: true };
    case "summa":
      return { yorliq, summa: format(korinish.tiyin), izoh: korinish.vaqt };
  }
}
