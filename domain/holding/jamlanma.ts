/** One farm's figure: entered, missing, or of no meaning for this farm. */
export interface XojalikQiymati {
  farmId: string;
  holat: "bor" | "kiritilmagan" | "taalluqsiz";
  /** Read only with "bor". */
  qiymat?: number | null;
}

export interface HoldingJami {
  /** The sum of what is known. */
  malum: number;
  /** The same, or null while a farm that it applies to is missing. */
  toliq: number | null;
  kiritgan: number;
  /** Farms that it applies to. */
  jami: number;
  nomalumXojaliklar: string[];
}

export interface XojalikTiyini {
  farmId: string;
  tiyin: number | null;
}

export interface HoldingPulJami {
  toliq: number | null;
  xatoXojaliklar: string[];
}

/** A farm given twice would count twice. */
export function takrorsiz(kalitlar: Iterable<string>, nom: string): void {
  const korilgan = new Set<string>();
  for (const kalit of kalitlar) {
    if (korilgan.has(kalit)) throw new Error(`${nom}: xo'jalik takrorlandi (${kalit})`);
    korilgan.add(kalit);
  }
}

export function xavfsizmi(yigindi: number, nom: string): void {
  if (!(Math.abs(yigindi) <= Number.MAX_SAFE_INTEGER))
    throw new Error(`${nom}: yig'indi xavfsiz chegaradan oshdi`);
}

export function holdingJamla(qiymatlar: readonly XojalikQiymati[]): HoldingJami {
  takrorsiz(
    qiymatlar.map((q) => q.farmId),
    "holdingJamla",
  );
  const nomalumXojaliklar: string[] = [];
  let [malum, kiritgan, jami] = [0, 0, 0];
  for (const { farmId, holat, qiymat } of qiymatlar) {
    if (holat === "taalluqsiz") continue;
    jami++;
    if (holat === "kiritilmagan" || !Number.isFinite(qiymat)) {
      nomalumXojaliklar.push(farmId);
      continue;
    }
    malum += qiymat as number;
    xavfsizmi(malum, "holdingJamla");
    kiritgan++;
  }
  return { malum, toliq: nomalumXojaliklar.length === 0 ? malum : null, kiritgan, jami, nomalumXojaliklar };
}

/** Money is whole or unknown: no sum of only some farms is given out. */
export function holdingPulJamla(tiyinlar: readonly XojalikTiyini[]): HoldingPulJami {
  takrorsiz(
    tiyinlar.map((q) => q.farmId),
    "holdingPulJamla",
  );
  const xatoXojaliklar: string[] = [];
  let jami = 0;
  for (const { farmId, tiyin } of tiyinlar) {
    if (!Number.isSafeInteger(tiyin)) {
      xatoXojaliklar.push(farmId);
      continue;
    }
    jami += tiyin as number;
    xavfsizmi(jami, "holdingPulJamla");
  }
  return { toliq: xatoXojaliklar.length === 0 ? jami : null, xatoXojaliklar };
}
