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
