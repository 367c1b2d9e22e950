import type { TanlanganToifa } from "@/domain/trade/toifaTanlovi";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import type { TabKaliti } from "@/ui/theme/tokenlar";

/** The form of a batch's expense, entered as one total; it comes back to the batch's purchases and expenses. */
export const xarajatFormaManzili = (batchId: string, orqaMatn: string): EkranMarshruti => ({
  nom: "xarajatYozish",
  hisoblash: "JAMI",
  yonalish: "BROYLER",
  bog: `BROYLER:${batchId}`,
  qaytish: "OYNA",
  orqaMatn,
});

/** From the first tab it opens in the purchase tab, whose part for expenses lies under it. */
export const bugunXarajatManzili = (batchId: string): EkranMarshruti => xarajatFormaManzili(batchId, "Xarid");

/** A category of wages has a form of its own; any other one is simply selected. */
export function toifaTanlovManzili(
  toifa: TanlanganToifa,
  bog?: string,
  yonalish?: string,
): EkranMarshruti<"oylikYozish"> | null {
  if (!toifa.oylikmi) return null;
  return { nom: "oylikYozish", toifaId: toifa.id, ...(yonalish && { yonalish }), ...(bog && { bog }) };
}

/** Where the form goes back to after a save: the documents of the batch that the expense was booked on. */
export function saqlashdanKeyingiManzil(
  qaytish: string | null | undefined,
  bog: string,
): EkranMarshruti<"xaridBolimi"> | null {
  const batchId = bog.startsWith("BROYLER:") ? bog.slice("BROYLER:".length) : "";
  if (qaytish !== "OYNA" || !batchId) return null;
  return { nom: "xaridBolimi", batchId, segment: "XARAJAT", korinish: "HUJJATLAR" };
}

/** The purchase tab's root shows those documents itself. */
export const oynaIldizi = (tab: TabKaliti): EkranMarshruti<"ildiz"> | null =>
  tab === "xarid" ? { nom: "ildiz", segment: "XARAJAT", korinish: "HUJJATLAR" } : null;

/** The purchases of what an expense page shows; those of a flock don't exist. */
export function xaridRoyxatiManzili(bog = "HAMMASI"): EkranMarshruti<"xaridlar"> | null {
  const [turi, id] = bog.split(":");
  if (turi === "BROYLER" && id) return { nom: "xaridlar", bogBatchId: id };
  return turi === "UMUMIY" || turi === "HAMMASI" ? { nom: "xaridlar", kolam: turi } : null;
}
