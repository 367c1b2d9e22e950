import type { XarajatKatalogi, XarajatToifaGuruhi, YangiToifaJavobi } from "@/data/expenses/javoblar";
import {
  type BolimKorinishi,
  type HujjatElementi,
  kategoriyaNomi,
  type XaridXarajatQatori,
} from "@/data/purchases/xaridXarajat";
import type { XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";
import type { ToifaMaqsadi } from "@/ui/expenses/ToifaQoshOyna";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

// Where the section of a batch's purchases and expenses leads.

/** The section keeps its side and its view in its own route: only the top page of a tab stays mounted. */
export const segmentliManzil = (m: EkranMarshruti, segment: XaridXarajatTomoni): EkranMarshruti =>
  ({ ...m, segment }) as EkranMarshruti;

export const korinishliManzil = (m: EkranMarshruti, korinish: BolimKorinishi): EkranMarshruti =>
  ({ ...m, korinish }) as EkranMarshruti;

/** `kod` is left out when nobody has asked for it yet; `jami` opens the category as a part of all spending. */
export function kategoriyaManzili(
  q: XaridXarajatQatori,
  tomon: XaridXarajatTomoni,
  batchId: string,
  kod?: string | null,
  jami = false,
): EkranMarshruti<"xaridXarajatIchi"> {
  return {
    nom: "xaridXarajatIchi",
    batchId,
    tomon,
    kalit: q.kalit,
    nom2: kategoriyaNomi(q, tomon),
    ...(kod !== undefined && { kod }),
    ...(jami && { jami }),
  };
}

/** The form that buys goods of one kind for a batch. Chicks are received and priced on the page of its birds. */
export function plitkaManzili(kalit: string, batchId: string): EkranMarshruti {
  if (kalit === "YEM") return { nom: "yemXaridi", bogBatchId: batchId };
  if (kalit === "JOJA") return { nom: "tovuqSoni", batchId };
  return { nom: "yangiXarid", bogBatchId: batchId, turi: kalit };
}

/** Only purchases have a page of their own. */
export const elementManzili = (e: HujjatElementi): EkranMarshruti<"xaridTafsilot"> | null =>
  e.manba === "XARID" ? { nom: "xaridTafsilot", id: e.id } : null;

const joyi = (batchId: string) => ({ yonalish: "BROYLER", bog: `BROYLER:${batchId}` }) as const;

export const xarajatQuyiManzili = (toifaId: string, batchId: string): EkranMarshruti<"xarajatYozish"> => ({
  nom: "xarajatYozish",
  toifaId,
  hisoblash: "JAMI",
  ...joyi(batchId),
});

/** "quyiTanlov" is no page: the user first picks one of the category's sub-categories. */
export function xarajatPlitkaManzili(
  toifa: XarajatKatalogi["toifalar"][number],
  batchId: string,
): EkranMarshruti<"xarajatYozish" | "oylikYozish"> | { nom: "quyiTanlov"; ota: XarajatToifaGuruhi } {
  const toifaId = toifa.quyi.length === 1 ? toifa.quyi[0]!.id : null;
  if (toifa.oylikmi) return { nom: "oylikYozish", toifaId, ...joyi(batchId) };
  return toifaId == null ? { nom: "quyiTanlov", ota: toifa } : xarajatQuyiManzili(toifaId, batchId);
}

/** A new sub-category goes straight on to its first expense. */
export const yangiQuyiManzili = (
  maqsad: ToifaMaqsadi | null,
  javob: Partial<YangiToifaJavobi>,
  batchId: string,
): EkranMarshruti<"xarajatYozish"> | null =>
  maqsad?.ota && javob.quyi ? xarajatQuyiManzili(javob.quyi.id, batchId) : null;
