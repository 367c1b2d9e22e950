import { HARF_ENLARI } from "./harfEnlari";

/** Second lines, titles, values. */
export type KapsulaShrifti = keyof typeof HARF_ENLARI;

const QOSHIMCHA: Record<KapsulaShrifti, Record<string, number>> = {
  inter400: { "·": 288, ʻ: 268, ʼ: 261, "‘": 261, "’": 261, "—": 1000, "–": 500, "°": 456, "×": 662 },
  inter700: { "·": 334, ʻ: 293, ʼ: 311, "‘": 311, "’": 311, "—": 1000, "–": 500, "°": 459, "×": 679 },
  manrope800: { "·": 280, ʻ: 333, ʼ: 333, "‘": 305, "’": 305, "—": 780, "–": 540, "°": 450, "×": 513 },
};
/** Other letters and emoji. */
const NOMALUM = 700;

const ENG_KICHIK_SHRIFT = 11;
/** Between the title and a value on its line. */
const QATOR_ORALIQ = 8;
/** Keeps a text that just fits from being cut by the rounding of the screen. */
const ZAXIRA = 1;

/** Width of a text in em, without measuring it on screen. */
export function matnEmEni(matn: string, yuz: KapsulaShrifti): number {
  let eni = 0;
  for (const harf of matn) {
    const kod = harf === "\u00a0" ? 32 : harf.codePointAt(0)!;
    eni += HARF_ENLARI[yuz][kod - 32] ?? QOSHIMCHA[yuz][harf] ?? NOMALUM;
  }
  return eni / 1000;
}

const harfSoni = (matn: string) => [...matn].length;

/** The font size at which a text fills a width, in halves of a point between the two limits. */
export function sigadiganShrift(
  matn: string,
  yuz: KapsulaShrifti,
  eni: number,
  engKichik: number,
  engKatta: number,
  harfOraliq = 0,
): number {
  const em = matnEmEni(matn, yuz);
  if (em <= 0) return engKatta;
  const olcham = (eni - harfSoni(matn) * harfOraliq) / em;
  return Math.floor(Math.min(engKatta, Math.max(engKichik, olcham)) * 2) / 2;
}

export interface KapsulaMatnlari {
  sarlavha: string;
  kontekst: string | null;
  qiymat: string | null;
  /** What the texts and the value share, in points before the system's font scale. */
  joy: number;
  /** Between the column of texts and a value beside it. */
  oraliq: number;
  sarlavhaShrift: number;
  kontekstShrift: number;
  /** Full size of the value. */
  asos: number;
  /** Letter spacing of the value. */
  harf: number;
  /** The second line may wrap. */
  kontekstKopQator: boolean;
}

export interface KapsulaMatnJoyi {
  /** The value beside both lines, or on the title's line with the second one below across the whole width. */
  joylashuv: "yonma" | "ustma";
  sarlavhaShrift: number;
  kontekstShrift: number;
  qiymatShrift: number;
}

export function kapsulaMatnJoyi(m: KapsulaMatnlari): KapsulaMatnJoyi {
  const { sarlavha, kontekst, qiymat, joy, sarlavhaShrift, kontekstShrift, asos, harf } = m;
  if (!qiymat) return { joylashuv: "yonma", sarlavhaShrift, kontekstShrift, qiymatShrift: asos };

  const sarlavhaEni = matnEmEni(sarlavha, "inter700") * sarlavhaShrift;
  const kontekstEni = kontekst ? matnEmEni(kontekst, "inter400") * kontekstShrift : 0;
  const yonda = joy - m.oraliq - Math.max(sarlavhaEni, kontekstEni) - ZAXIRA;
  const yonma = sigadiganShrift(qiymat, "manrope800", yonda, 0, asos, harf);
  if (yonma >= (kontekst ? kontekstShrift : ENG_KICHIK_SHRIFT))
    return { joylashuv: "yonma", sarlavhaShrift, kontekstShrift, qiymatShrift: yonma };

  const sarlavhaYonida = joy - QATOR_ORALIQ - sarlavhaEni - ZAXIRA;
  const qiymatShrift = sigadiganShrift(
    qiymat,
    "manrope800",
    sarlavhaYonida,
    ENG_KICHIK_SHRIFT,
    Math.min(asos, sarlavhaShrift),
    harf,
  );
  const qiymatEni = matnEmEni(qiymat, "manrope800") * qiymatShrift + harfSoni(qiymat) * harf;
  const kontekstChegarasi = Math.min(kontekstShrift, qiymatShrift);
  return {
    joylashuv: "ustma",
    sarlavhaShrift: sigadiganShrift(
      sarlavha,
      "inter700",
      joy - QATOR_ORALIQ - qiymatEni - ZAXIRA,
      ENG_KICHIK_SHRIFT,
      sarlavhaShrift,
    ),
    kontekstShrift:
      kontekst && !m.kontekstKopQator
        ? sigadiganShrift(kontekst, "inter400", joy - ZAXIRA, ENG_KICHIK_SHRIFT, kontekstChegarasi)
        : kontekst
          ? kontekstChegarasi
          : kontekstShrift,
    qiymatShrift,
  };
}
