/*
 * Draws the round picture of a category. Any side but "XARID" goes to the expense icon, while a
 * purchase key is looked up for its mark and two colour names, which the current theme then turns
 * into real colours for the disc.
 */
import type { PlitkaBelgisi } from "@/data/purchases/plitkalar";
import { turPlitkasi } from "@/data/purchases/plitkalar";
import { ToifaIkonkasi } from "@/ui/expenses/ToifaIkonkasi";
import { BelgiDoirasi } from "@/ui/kit/BelgiDoirasi";
import { useTema } from "@/ui/theme/tema";
import { MahsulotBelgiChiz } from "@/ui/trade/MahsulotBelgi";

interface DoiraProps {
  belgi: PlitkaBelgisi;
  rang: string;
  fon: string;
  olcham: number;
}

/** A mark on a disc. */
export function Doira({ belgi, rang, fon, olcham }: DoiraProps) {
  // The mark scales with the disc: at 36, a "registr" mark gets Math.round(20.16) = 20 and any
  // other gets Math.round(18.72) = 19.
  return (
    <BelgiDoirasi olcham={olcham} fon={fon}>
      <MahsulotBelgiChiz
        belgi={belgi}
        olcham={Math.round((belgi.turi === "registr" ? 0.56 : 0.52) * olcham)}
        rang={rang}
      />
    </BelgiDoirasi>
  );
}

interface Props {
  tomon: string;
  kalit: string;
  /** The look of an expense category, once it is known. */
  templateKey?: string | null;
  ikonka?: string | null;
  olcham?: number;
}

/** The round picture of a category of either side. */
export function KategoriyaDoirasi({ tomon, kalit, templateKey, ikonka, olcham = 36 }: Props) {
  const { r } = useTema();
  if (tomon !== "XARID")
    return <ToifaIkonkasi templateKey={templateKey ?? null} ikonka={ikonka ?? null} olcham={olcham} />;
  const { belgi, rang, fon } = turPlitkasi(kalit);
  return <Doira belgi={belgi} rang={r[rang]} fon={r[fon]} olcham={olcham} />;
}
