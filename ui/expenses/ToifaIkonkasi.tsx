import { Ikonka } from "@/ui/icons/Ikonka";
import { BelgiDoirasi } from "@/ui/kit/BelgiDoirasi";
import { Glif, glifNomimi } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { toifaGlifi, toifaRangi } from "./toifaKorinishi";

/** Diameters on tiles and in sheets. */
export const TOIFA_DOIRA_PLITKA = 34;
export const TOIFA_DOIRA_VARAQ = 30;
const GLIF_MAX = 20;

interface Props {
  templateKey: string | null | undefined;
  /** A glyph that the farm chose. */
  ikonka?: string | null;
  /** Template key of the category above. */
  otaKalit?: string | null;
  olcham?: number;
}

/** The round picture of an expense category. */
export function ToifaIkonkasi({ templateKey, ikonka, otaKalit, olcham = TOIFA_DOIRA_PLITKA }: Props) {
  const { rejim } = useTema();
  const { glif, fon } = toifaRangi(templateKey, rejim, otaKalit);
  const belgi = { olcham: Math.min(GLIF_MAX, Math.round(olcham * 0.6)), rang: glif };
  return (
    <BelgiDoirasi olcham={olcham} fon={fon}>
      {/* A newer server may know glyphs that this version lacks */}
      {glifNomimi(ikonka) ? (
        <Glif nom={ikonka} {...belgi} />
      ) : (
        <Ikonka id={toifaGlifi(templateKey)} {...belgi} />
      )}
    </BelgiDoirasi>
  );
}
