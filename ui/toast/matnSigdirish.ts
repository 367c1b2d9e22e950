import { harfSoni, matnEmEni, sigadiganShrift } from "@/ui/theme/matnEni";

const ENG_KICHIK_SHRIFT = 11;
/** Between the title and a value on its line. */
const QATOR_ORALIQ = 8;
/** Keeps a text that just fits from being cut by the rounding of the screen. */
const ZAXIRA = 1;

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
