import type { XaridHujjatiJavobi } from "@/data/purchases/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { type QabulTolovi, qabulTolovTanasi, type TolovMatnlari } from "./qabulTolovi";
import { qabulMiqdorMatni } from "./xaridHisobi";

/** Body of POST "/xarid/:id/qabul". */
export const xaridQabuliTanasi = (
  xarid: Pick<XaridHujjatiJavobi, "muddat" | "supplierId">,
  q: {
    bugun: SanaKalit;
    qatorlar: readonly { qator: { id: string }; matn: string }[];
    tolov: QabulTolovi;
    matnlar: TolovMatnlari;
  },
) => ({
  sana: q.bugun,
  qabulQatorlari: q.qatorlar.map(({ qator, matn }) => ({ lineId: qator.id, miqdor: qabulMiqdorMatni(matn) })),
  // A due date that was agreed on stays
  ...qabulTolovTanasi(q.tolov, xarid.muddat == null ? q.matnlar : { ...q.matnlar, muddat: null }),
  ...(xarid.supplierId != null && { supplierId: xarid.supplierId }),
});

/** The receipt of a purchase that isn't written yet: its lines go by their place. */
export const yangiXaridQabuli = (
  qatorlar: readonly { matn: string }[],
  tolov: QabulTolovi,
  matnlar: TolovMatnlari,
) => ({
  qabulQatorlari: qatorlar.map(({ matn }, tartib) => ({ tartib, miqdor: qabulMiqdorMatni(matn) })),
  ...qabulTolovTanasi(tolov, matnlar),
});
