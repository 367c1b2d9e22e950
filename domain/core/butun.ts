export const SUMMA_KATTA = "Summa juda katta";

const ENG_KATTA = BigInt(Number.MAX_SAFE_INTEGER);

/** a ÷ b to the nearest whole number, a half going up. `b` is above 0. */
export function bolYuqoriga(a: bigint, b: bigint): bigint {
  const surat = 2n * a + b;
  const maxraj = 2n * b;
  const butun = surat / maxraj;
  return surat < 0n && surat % maxraj !== 0n ? butun - 1n : butun;
}

/** a ÷ b to the nearest whole number, a half going away from zero. `b` is above 0. */
export function bolNoldan(a: bigint, b: bigint): bigint {
  return a < 0n ? -bolYuqoriga(-a, b) : bolYuqoriga(a, b);
}

/** `bolYuqoriga` for whole numbers whose double stays within the exact range. */
export function butunBol(a: number, b: number): number {
  return Math.floor((2 * a + b) / (2 * b));
}

/** Back to an ordinary number; `xato` is thrown when that would lose digits. */
export function xavfsizSon(x: bigint, xato = SUMMA_KATTA): number {
  if (x > ENG_KATTA || x < -ENG_KATTA) throw new Error(xato);
  return Number(x);
}

/**
 * For forms that compute while the user types: the sum, or the text to show when it is beyond the exact
 * range. Any other error is a fault of the program and passes through.
 */
export function summaYokiXato(hisob: () => number | null): {
  xato: string | null;
  summaTiyin: number | null;
} {
  try {
    return { xato: null, summaTiyin: hisob() };
  } catch (e) {
    if (e instanceof Error && e.message === SUMMA_KATTA) return { xato: SUMMA_KATTA, summaTiyin: null };
    throw e;
  }
}
