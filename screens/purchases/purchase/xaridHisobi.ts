import type { XaridMahsuloti } from "@/data/purchases/javoblar";
import type { XaridTanasi, YangiXaridQabuli } from "@/data/purchases/tanalar";
import { summaYokiXato } from "@/domain/core/butun";
import { mingdanBir } from "@/domain/core/miqdor";
import { qatorSummasi, somniOqi } from "@/domain/core/pul";
import { musbatmi } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikKasri } from "@/domain/trade/ombor";
import { ulushSummasi } from "@/domain/trade/xarid";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** The last option of the suppliers: one that is typed by name. */
export const YANGI_TAMINOTCHI_ID = "__yangi__";

export interface XaridFormaQatori {
  /** Tells the line apart while others come and go. Not sent. */
  id: number;
  productId: string | null;
  miqdor: string;
  narx: string;
}

export const boshQator = (id: number, productId: string | null = null): XaridFormaQatori => ({
  id,
  productId,
  miqdor: "",
  narx: "",
});

export interface QatorHisobi {
  qator: XaridFormaQatori;
  mahsulot: XaridMahsuloti | null;
  kasr: number;
  /** With a point as its decimal sign. */
  miqdor: string | null;
  miqdorXatosi: string | null;
  narxTiyin: number | null;
  narxXatosi: string | null;
  summaTiyin: number | null;
}

export function qatorHisobi(qator: XaridFormaQatori, mahsulotlar: readonly XaridMahsuloti[]): QatorHisobi {
  const mahsulot = mahsulotlar.find((m) => m.id === qator.productId) ?? null;
  const kasr = mahsulot ? birlikKasri(mahsulot.birlik) : 3;
  const oqilgan = maydonniOqi(qator.miqdor, kasr);
  const miqdor = oqilgan.ok && musbatmi(oqilgan.qiymat) ? String(oqilgan.qiymat) : null;
  const { summaTiyin: narxTiyin, xato } = somniOqi(qator.narx);
  const summa = summaYokiXato(() =>
    miqdor != null && musbatmi(narxTiyin) ? qatorSummasi(miqdor, narxTiyin) : null,
  );
  return {
    qator,
    mahsulot,
    kasr,
    miqdor,
    narxTiyin,
    miqdorXatosi: oqilgan.ok ? null : oqilgan.xato,
    narxXatosi: xato ?? summa.xato,
    summaTiyin: summa.summaTiyin,
  };
}

export const qatorTayyormi = (h: QatorHisobi): boolean => h.mahsulot != null && h.summaTiyin != null;

/** The value of what came of a line; null while it isn't typed well, or is more than was ordered. */
export function qabulQiymati({ kasr, miqdor, summaTiyin }: QatorHisobi, qabulMatni: string): number | null {
  const oqilgan = maydonniOqi(qabulMatni, kasr);
  if (!oqilgan.ok || oqilgan.qiymat == null || miqdor == null || summaTiyin == null) return null;
  if (mingdanBir(oqilgan.qiymat) > mingdanBir(miqdor)) return null;
  return ulushSummasi(oqilgan.qiymat, miqdor, summaTiyin);
}

/** A typed quantity as the server reads it. */
export const qabulMiqdorMatni = (matn: string): string => matn.trim().replace(",", ".");

export function xaridTanasi(x: {
  taminotchiId: string | null;
  yangiTaminotchi: string;
  sana: SanaKalit;
  batchId: string | null;
  omborId: string;
  qatorlar: readonly QatorHisobi[];
  qabul: YangiXaridQabuli | null;
}): XaridTanasi {
  return {
    ...(x.taminotchiId === YANGI_TAMINOTCHI_ID
      ? { yangiTaminotchi: x.yangiTaminotchi.trim() }
      : { supplierId: x.taminotchiId }),
    sana: x.sana,
    ...(x.batchId != null && { bog: { turi: "BROYLER", id: x.batchId } }),
    warehouseId: x.omborId,
    qatorlar: x.qatorlar.map(({ qator, miqdor, narxTiyin }) => ({
      productId: qator.productId,
      miqdor,
      narxTiyin,
    })),
    qabul: x.qabul,
  };
}
