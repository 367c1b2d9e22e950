import type { XaridHujjatiJavobi } from "@/data/purchases/javoblar";
import type { XaridQabulTanasi, YangiXaridQabuli } from "@/data/purchases/tanalar";
import type { SanaKalit } from "@/domain/core/turlar";
import { type QabulTolovi, qabulTolovTanasi, type TolovMatnlari } from "./qabulTolovi";
import { qabulMiqdorMatni } from "./xaridHisobi";

export const xaridQabuliTanasi = (
  xarid: Pick<XaridHujjatiJavobi, "muddat" | "supplierId">,
  q: {
    bugun: SanaKalit;
    qatorlar: readonly { qator: { id: string }; matn: string }[];
    tolov: QabulTolovi;
    matnlar: TolovMatnlari;
  },
): XaridQabulTanasi => ({
  sana: q.bugun,
  qabulQatorlari: q.qatorlar.map(({ qator, matn }) => ({ lineId: qator.id, miqdor: qabulMiqdorMatni(matn) })),
  // A due date that was agreed on stays
  ...qabulTolovTanasi(q.tolov, xarid.muddat == null ? q.matnlar : { ...q.matnlar, muddat: null }),
  ...(xarid.supplierId != null && { supplierId: xarid.supplierId }),
});

export const yangiXaridQabuli = (
  qatorlar: readonly { matn: string }[],
  tolov: QabulTolovi,
  matnlar: TolovMatnlari,
): YangiXaridQabuli => ({
  qabulQatorlari: qatorlar.map(({ matn }, tartib) => ({ tartib, miqdor: qabulMiqdorMatni(matn) })),
  ...qabulTolovTanasi(tolov, matnlar),
});
