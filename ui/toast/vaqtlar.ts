import type { JoriyKapsula, KapsulaShakli, KapsulaTuri, KapsulaVarianti } from "./turlar";

/** Milliseconds. */
export const KAPSULA_VAQT = {
  korinishMs: 2500,
  teshik: {
    kirishKechikish: 200,
    kirish: 620,
    chiqish: 340,
    chizKechikish: 580,
    chizDavom: 340,
    halqa: 620,
    halqa2Kechikish: 140,
  },
  titrash: { birinchi: 380, ikkinchi: 700, zarba: 12 },
} as const;

/** A warning stays as long as it takes to read. */
const OGOH = { asos: 1500, harf: 60, engKop: 10_000 };

export const KAPSULA_OGOH_ENG_KOP_QATOR = 8;

export function kapsulaVarianti(_platforma: "android"): KapsulaVarianti {
  return "teshik";
}

export function kapsulaShakli(qiymat: string | null | undefined): KapsulaShakli {
  return qiymat ? "toliq" : "kichik";
}

/** How long a toast stays open. */
export function kapsulaKorinishMs(k: Pick<JoriyKapsula, "turi" | "kontekst">): number {
  if (k.turi !== "ogoh" || !k.kontekst) return KAPSULA_VAQT.korinishMs;
  const oqish = OGOH.asos + OGOH.harf * k.kontekst.length;
  return Math.min(OGOH.engKop, Math.max(KAPSULA_VAQT.korinishMs, oqish));
}

/** When the entrance is over, counted from the opening. */
export function kapsulaKirishMs(variant: KapsulaVarianti): number {
  const v = KAPSULA_VAQT[variant];
  return v.kirishKechikish + v.kirish;
}

export function kapsulaChiqishMs(variant: KapsulaVarianti, kamHarakat: boolean): number {
  return kamHarakat ? 0 : KAPSULA_VAQT[variant].chiqish;
}

/** Pauses and pulses in turn, in step with the capsule's entrance. */
export function kapsulaTitrashi(k: {
  platforma: "android";
  almashtirish: boolean;
  kamHarakat: boolean;
  turi: KapsulaTuri;
}): number[] {
  const { birinchi, ikkinchi, zarba } = KAPSULA_VAQT.titrash;
  if (k.almashtirish) return [0, zarba];
  const kutish = k.kamHarakat ? 0 : birinchi;
  if (k.turi === "navbat") return [kutish, zarba];
  return [kutish, zarba, ikkinchi - birinchi - zarba, zarba];
}
