import type { HodisaTanasi } from "@/data/daily/javoblar";
import { ALOHIDA_HODISA_TURLARI, NOBUD_SABABLARI } from "@/domain/core/boshHodisa";
import { sonMatn } from "@/domain/core/son";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export type AlohidaHodisaTuri = (typeof ALOHIDA_HODISA_TURLARI)[number]["kalit"];
export type NobudSababi = (typeof NOBUD_SABABLARI)[number]["kalit"];

interface HodisaMaydonlari {
  turi: AlohidaHodisaTuri | null;
  bosh: string;
  sabab: NobudSababi | null;
  /** Null when unknown. */
  tirik: number | null;
  kunlikQaydKutiladi: boolean;
}

export interface HodisaHukmi {
  bosh: number | null;
  boshXatosi: string | null;
  tugma: { matn: string; ochiq: boolean };
}

const boshXatosi = (bosh: number | null, tirik: number | null): string | null => {
  if (bosh == null) return null;
  if (bosh <= 0) return "0 dan katta bo'lsin";
  return tirik != null && bosh > tirik ? `Tirik boshdan (${sonMatn(tirik)}) ko'p` : null;
};

export function hodisaHukmi({ turi, sabab, tirik, kunlikQaydKutiladi, ...m }: HodisaMaydonlari): HodisaHukmi {
  const oqilgan = maydonniOqi(m.bosh, 0);
  const bosh = oqilgan.ok ? (oqilgan.qiymat ?? null) : null;
  const xato = boshXatosi(bosh, tirik);
  const tayyor = turi != null && bosh != null && sabab != null;
  const matn = tayyor ? "Hodisani yozish" : "Tur, bosh va sababni kiriting";
  return {
    bosh,
    boshXatosi: xato,
    tugma: {
      matn: kunlikQaydKutiladi ? matn : "Yozuv yopiq",
      ochiq: kunlikQaydKutiladi && tayyor && xato == null,
    },
  };
}

export const hodisaTanasi = (f: HodisaTanasi & { izoh: string }): HodisaTanasi => ({
  ...f,
  izoh: f.izoh.trim() || null,
});

export const hodisaNomi = (turi: AlohidaHodisaTuri | null): string | null =>
  ALOHIDA_HODISA_TURLARI.find((t) => t.kalit === turi)?.nom ?? null;
export const sababNomi = (sabab: NobudSababi | null): string | null =>
  NOBUD_SABABLARI.find((s) => s.kalit === sabab)?.nom ?? null;
