import { mahsulotBelgisi, type PlitkaBelgisi } from "@/data/purchases/plitkalar";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif, glifNomimi } from "@/ui/kit/Glif";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";

const NOMALUM_GLIF = "package-variant";

/** A product's mark. A newer server may name glyphs that this version lacks. */
export function MahsulotBelgiChiz({
  belgi,
  olcham,
  rang,
}: {
  belgi: PlitkaBelgisi;
  olcham: number;
  rang: string;
}) {
  if (belgi.turi === "registr") return <Ikonka id={belgi.id as IkonkaId} olcham={olcham} />;
  return <Glif nom={glifNomimi(belgi.nom) ? belgi.nom : NOMALUM_GLIF} olcham={olcham} rang={rang} />;
}

/** The same as the picture of a picker's option. */
export function mahsulotBelgiVarianti(
  ikonka: string | null | undefined,
  turi: string,
): Pick<TanlovVarianti, "belgi" | "ikonka"> {
  const belgi = mahsulotBelgisi(ikonka, turi);
  if (belgi.turi === "registr") return { belgi: belgi.id };
  return { ikonka: glifNomimi(belgi.nom) ? belgi.nom : NOMALUM_GLIF };
}
