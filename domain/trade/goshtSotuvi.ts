import { summaYokiXato } from "@/domain/core/butun";
import { yaxlitMing } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import { mingdanKgMatn, type TolovRejimiNatijasi, tolovRejimi, tortishlarJami } from "@/domain/core/soyish";

/** Paid at once, owed, or paid in part. */
export type SotuvRejimi = "TOLIQ" | "QARZGA" | "QISMAN";

interface Tortish {
  mahsulot: string;
  holat: string;
  sofKg: number;
}

export interface GoshtSotuviHisobi {
  /** What the scale holds of the chosen part; 0 while another part lies on it. */
  sotuvMing: number;
  soni: number;
  boshqaQism: boolean;
  /** What the lot has left of the part, when the sale takes more. */
  lotdanOrtiq: number | null;
  jamiTiyin: number | null;
  /** Why there is no total. */
  jamiXatosi: string | null;
  tolov: TolovRejimiNatijasi | null;
}

/** A sale of one part of a lot, by the very weighings that the server will sell. */
export function goshtSotuviHisobi(s: {
  mahsulot: string | null;
  tortishlar: readonly Tortish[];
  /** Null when the part isn't on offer. */
  qoldiqKg: number | null;
  narxTiyin: number | null;
  rejim: SotuvRejimi;
  olinganTiyin: number | null;
}): GoshtSotuviHisobi {
  const faol = s.tortishlar.filter((t) => t.holat === "FAOL");
  const boshqaQism = s.mahsulot != null && faol.some((t) => t.mahsulot !== s.mahsulot);
  const { ming, soni } = tortishlarJami(faol.filter((t) => t.mahsulot === s.mahsulot));
  const sotuvMing = boshqaQism ? 0 : ming;
  const { narxTiyin } = s;
  const { summaTiyin: jamiTiyin, xato: jamiXatosi } = summaYokiXato(() =>
    narxTiyin == null || sotuvMing <= 0 ? null : qatorSummasi(mingdanKgMatn(sotuvMing), narxTiyin),
  );
  const ortiq = s.qoldiqKg != null && sotuvMing > yaxlitMing(s.qoldiqKg);
  return {
    sotuvMing,
    soni,
    boshqaQism,
    lotdanOrtiq: ortiq ? s.qoldiqKg : null,
    jamiTiyin,
    jamiXatosi,
    tolov: jamiTiyin == null ? null : tolovRejimi(s.rejim, jamiTiyin, s.olinganTiyin),
  };
}
