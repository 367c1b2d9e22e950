import { matnEmEni } from "@/ui/theme/matnEni";

/** Sizes of the water pages' frame. */
export const SUV_SARLAVHA = {
  holatH: 46,
  sarYon: 12,
  sarTepa: 6,
  sarPast: 2,
  ustun: 40,
  chevron: 28,
  sarlavha: 19,
  pastOlcham: 13,
  pastPast: 9,
  boshBoshliq: 8,
  scrollTepa: 2,
  scrollYon: 14,
  scrollPast: 12,
  gap: 9,
  ctaYon: 14,
  ctaPast: 22,
  ctaRadius: 14,
  ctaPad: 15,
  ctaShrift: 17,
};

/** A long list that fills the frame has the insets of the frame's own scroll. */
export const SUV_ROYXAT = {
  style: { flex: 1 },
  contentContainerStyle: {
    paddingHorizontal: SUV_SARLAVHA.scrollYon,
    paddingBottom: SUV_SARLAVHA.scrollPast,
  },
} as const;

export interface LitrOlchami {
  shrift: number;
  /** Letter spacing. */
  harf: number;
  /** Size of the unit. */
  birlik: number;
}

const LITR: LitrOlchami = { shrift: 40, harf: -0.8, birlik: 22 };
const HARF_EM = -0.02;
const BIRLIK_ULUSHI = 0.55;
const LITR_ENG_KICHIK = 16;
/** Between the figure and its unit, and a point to spare. */
const LITR_ORALIQ = 4 + 1;

const yarim = (x: number, yaxlitla: (son: number) => number) => yaxlitla(x * 2) / 2;

/** The day's litres as large as they fit beside the tank. */
export function litrOlchami(matn: string, eni: number | null): LitrOlchami {
  if (eni == null) return LITR;
  const em =
    matnEmEni(matn, "manrope800") + matn.length * HARF_EM + matnEmEni("l", "manrope800") * BIRLIK_ULUSHI;
  const sigadi = (eni - LITR_ORALIQ) / em;
  if (sigadi >= LITR.shrift) return LITR;
  const shrift = Math.max(LITR_ENG_KICHIK, yarim(sigadi, Math.floor));
  return { shrift, harf: shrift * HARF_EM, birlik: yarim(shrift * BIRLIK_ULUSHI, Math.round) };
}

/** Pushes the second row of buttons to the foot of the first screen while the courses are folded into one card. */
export function ikkinchiQatorOraligi(
  yigilgan: boolean,
  korinishH: number | null,
  tepa: number | null,
  birinchiH: number | null,
  engKam = 8,
): number {
  if (!yigilgan || korinishH == null || tepa == null || birinchiH == null) return engKam;
  return Math.max(engKam, korinishH - tepa - birinchiH);
}
