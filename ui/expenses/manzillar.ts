import type { EkranMarshruti } from "@/ui/nav/marshrut";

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
