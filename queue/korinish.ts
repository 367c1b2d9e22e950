import { pulMatn } from "@/domain/core/pul";
import { sanaKalitMi, sanaMatn } from "@/domain/core/sana";
import type { KorinishQatori, YozuvKorinishi } from "./turlar";

const obyekt = (x: unknown): Record<string, unknown> | null =>
  typeof x === "object" && x !== null ? (x as Record<string, unknown>) : null;

export const qatormi = (x: unknown): x is KorinishQatori => {
  const q = obyekt(x);
  return typeof q?.yorliq === "string" && typeof q.qiymat === "string";
};

/** A clean copy of a valid readable copy, else null. An amount must be whole tiyin. */
export function korinishShakli(x: unknown): YozuvKorinishi | null {
  const k = obyekt(x);
  if (!k || typeof k.sarlavha !== "string") return null;
  if (!Array.isArray(k.qatorlar) || !k.qatorlar.every(qatormi)) return null;
  const summa = k.summaTiyin ?? null;
  if (summa !== null && !Number.isSafeInteger(summa)) return null;
  if (k.tur !== undefined && typeof k.tur !== "string") return null;
  return navbatKorinishNusxa(k as unknown as YozuvKorinishi);
}

export function navbatKorinishNusxa(k: YozuvKorinishi): YozuvKorinishi {
  return {
    sarlavha: k.sarlavha,
    qatorlar: k.qatorlar.map(({ yorliq, qiymat }) => ({ yorliq, qiymat })),
    ...(typeof k.summaTiyin === "number" && { summaTiyin: k.summaTiyin }),
    ...(k.tur !== undefined && { tur: k.tur }),
  };
}

/** The account that money goes through, where some does. */
export const hisobQatori = (
  kassalar: readonly { id: string; nom: string }[] | null,
  id: string | null | undefined,
): KorinishQatori[] =>
  (kassalar ?? []).filter((k) => k.id === id).map((k) => ({ yorliq: "Hisob", qiymat: k.nom }));

const pul = (x: unknown) => (Number.isSafeInteger(x) && x !== 0 ? pulMatn(x as number) : null);
const sana = (x: unknown) => (typeof x === "string" && sanaKalitMi(x) ? sanaMatn(x) : null);
const matn = (x: unknown) => (typeof x === "string" && x !== "" ? x : null);

/** Fields that are read without their form, and mean the same in every body. */
const TANA_QATORLARI = [
  ["chegirmaTiyin", "Chegirma", pul],
  ["transportTiyin", "Transport xarajati", pul],
  ["tashuvchi", "Tashuvchi", matn],
  ["komissiyaTiyin", "Komissiya", pul],
  ["tolanganTiyin", "To'landi", pul],
  ["muddat", "Qarz muddati", sana],
  ["ijrochi", "Ijrochi", matn],
  ["mutaxassis", "Mutaxassis", matn],
  ["cheklovTugashi", "Sotuv cheklovi", sana],
  ["izoh", "Izoh", matn],
] as const;

/** All that was typed: a refused record is typed anew from here. Forms only name what the body holds by its id. */
export function toliqQatorlar({ qatorlar }: YozuvKorinishi, tana: unknown): KorinishQatori[] {
  const maydonlar = { ...obyekt(tana), ...obyekt(obyekt(tana)?.qabul) };
  return [
    ...qatorlar,
    ...TANA_QATORLARI.flatMap(([nom, yorliq, oqi]) => {
      const qiymat = oqi(maydonlar[nom]);
      return qiymat === null || qatorlar.some((q) => q.yorliq === yorliq) ? [] : [{ yorliq, qiymat }];
    }),
  ];
}
