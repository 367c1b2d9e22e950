import type { TanlanganToifa } from "@/domain/trade/toifaTanlovi";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { BelgiDoirasi } from "@/ui/kit/BelgiDoirasi";
import { Glif, glifNomimi } from "@/ui/kit/Glif";
import { useTema } from "@/ui/theme/tema";
import { toifaIkonkasi, toifaRegistrIkonkasi } from "./toifaKorinishi";

interface Props {
  /** A picture of the app's own set; it wins. */
  registr: IkonkaId | null;
  /** Name of a glyph, as of `toifaIkonkasi`. */
  glif: string;
  registrOlcham: number;
  glifOlcham: number;
  rang: string;
}

/** The picture of a category without a ground of its own. */
export function ToifaBelgisi({ registr, glif, registrOlcham, glifOlcham, rang }: Props) {
  if (registr) return <Ikonka id={registr} olcham={registrOlcham} />;
  // A newer server may know glyphs that this version lacks
  return <Glif nom={glifNomimi(glif) ? glif : "tag-outline"} olcham={glifOlcham} rang={rang} />;
}

interface DoiraProps {
  t: Pick<TanlanganToifa, "templateKey" | "ikonka">;
  olcham?: number;
}

/** The same in a soft circle, for choosing a category. */
export function ToifaDoira({ t, olcham = 36 }: DoiraProps) {
  const { r } = useTema();
  return (
    <BelgiDoirasi olcham={olcham} fon={r.urguYumshoq}>
      <ToifaBelgisi
        registr={t.ikonka ? null : toifaRegistrIkonkasi(t.templateKey)}
        glif={toifaIkonkasi(t.templateKey, t.ikonka)}
        registrOlcham={Math.round(olcham * 0.6)}
        glifOlcham={Math.round(olcham * 0.52)}
        rang={r.urgu}
      />
    </BelgiDoirasi>
  );
}
