import type { YangiMahsulotJavobi } from "@/data/purchases/javoblar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** What the list's button opens. A purchase of the farm as a whole says null, else the form takes the selected batch. */
export function xaridlarYangiXaridManzili(
  bogBatchId: string | null | undefined,
  kolam: string | null | undefined,
): EkranMarshruti<"yangiXarid"> {
  if (bogBatchId) return { nom: "yangiXarid", bogBatchId };
  return kolam === "UMUMIY" ? { nom: "yangiXarid", bogBatchId: null } : { nom: "yangiXarid" };
}

/** The form to go on with after a product was created from a batch's purchases. */
export function yangiMahsulotManzili(
  { id, templateKey }: YangiMahsulotJavobi["mahsulot"],
  turi: string,
  bogBatchId: string,
): EkranMarshruti<"yemXaridi" | "yangiXarid"> {
  const mahsulot = id ? { productId: id } : {};
  if (turi === "YEM") return { nom: "yemXaridi", bogBatchId, ...(templateKey ? { templateKey } : mahsulot) };
  const plitka = turi === "DORI" ? "DORI" : turi === "SARF_MATERIAL" ? "SARF" : "JIHOZ";
  return { nom: "yangiXarid", bogBatchId, turi: plitka, ...mahsulot };
}
