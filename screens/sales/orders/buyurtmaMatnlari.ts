import type {
  Buyurtma,
  BuyurtmaFiltri,
  BuyurtmaManbaTuri,
  BuyurtmaQatori,
  BuyurtmaRoyxatQatori,
} from "@/data/sales/buyurtmaJavoblari";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn, somMatn } from "@/domain/core/pul";
import { kiritilganmi } from "@/domain/core/son";
import type { KalitNom } from "@/domain/core/turlar";
import type { BuyurtmaHolati } from "@/domain/trade/buyurtma";
import { birlik } from "@/domain/trade/savdoBirligi";
import type { NishonProps } from "@/ui/kit/turlar";

/** The words of the orders, which their list and their card share. */

type Nishon = Pick<NishonProps, "matn" | "turi">;

export const BUYURTMA_HOLATLARI: Record<BuyurtmaHolati, Nishon> = {
  OCHIQ: { matn: "Ochiq · rezervda", turi: "axborot" },
  QISMAN: { matn: "Qisman topshirildi", turi: "ogohlantirish" },
  TOPSHIRILDI: { matn: "Topshirildi", turi: "muvaffaqiyat" },
  BEKOR: { matn: "Bekor", turi: "xato" },
};

export const HOLAT_CHIPLARI: readonly KalitNom<BuyurtmaFiltri>[] = [
  { kalit: "OCHIQ", nom: "Ochiq" },
  { kalit: "MUDDATI_OTGAN", nom: "Muddati o'tgan" },
  { kalit: "BU_HAFTA", nom: "Bu hafta" },
  { kalit: "TOPSHIRILGAN", nom: "Topshirilgan" },
  { kalit: "BEKOR", nom: "Bekor" },
];

export const BOSH_HOLAT_MATNLARI: Record<BuyurtmaFiltri, string> = {
  OCHIQ: "Ochiq buyurtma yo'q",
  MUDDATI_OTGAN: "Muddati o'tgan buyurtma yo'q",
  BU_HAFTA: "Bu hafta topshiriladigan buyurtma yo'q",
  TOPSHIRILGAN: "Topshirilgan buyurtma hali yo'q",
  BEKOR: "Bekor qilingan buyurtma yo'q",
};

export const NOMALUM_MATN = "noma'lum";

/** An amount without its currency; estimates carry the sign for "about". */
export function summaMatni(tiyin: number | null | undefined, taxminiy = false): string | null {
  return kiritilganmi(tiyin) ? `${taxminiy ? "≈ " : ""}${somMatn(tiyin)}` : null;
}

export function kunNishoni(kunFarqi: number | null | undefined): Nishon | null {
  if (!kiritilganmi(kunFarqi)) return null;
  if (kunFarqi < 0) return { matn: `${-kunFarqi} kun o'tdi`, turi: "xato" };
  if (kunFarqi < 2) return { matn: kunFarqi === 0 ? "Bugun" : "Ertaga", turi: "ogohlantirish" };
  return { matn: `${kunFarqi} kun`, turi: "neytral" };
}

export function holatNishoni({ holat, qatorlar }: Pick<BuyurtmaRoyxatQatori, "holat" | "qatorlar">): Nishon {
  // A state of a newer server is shown as it came
  const nishon = (BUYURTMA_HOLATLARI as Partial<Record<string, Nishon>>)[holat];
  if (!nishon) return { matn: holat, turi: "neytral" };
  return holat === "TOPSHIRILDI" && qatorlar.some((q) => q.bekorMiqdor > 0)
    ? { ...nishon, matn: "Topshirildi · qisman bekor" }
    : nishon;
}

const MANBA_TURI_NOMLARI: Record<BuyurtmaManbaTuri, string> = {
  INKUBATSIYA: "Inkubatsiya",
  PARTIYA: "Partiya",
  PODA: "Poda",
  MAHSULOT: "Mahsulot",
  LOT: "Lot",
};

/** What was ordered at which price, and where it is taken from. */
export function qatorIzohi(q: BuyurtmaQatori): string {
  const b = birlik(q.turi);
  const { manba } = q;
  return [
    `${yaxlitMiqdorMatn(q.miqdor)} ${b} × ${pulMatn(q.narxTiyin)}/${q.narxBirligi === "KG" ? "kg" : b}`,
    manba && [MANBA_TURI_NOMLARI[manba.turi], manba.kod].filter(Boolean).join(" "),
    q.kelgusi && "kelgusi — jo'ja chiqqach",
  ]
    .filter(Boolean)
    .join(" · ");
}

export function qatorQiymati(q: BuyurtmaQatori): string {
  const topshirilgan = yaxlitMiqdorMatn(q.topshirilgan);
  return q.bekorMiqdor > 0
    ? `${topshirilgan} topshirildi · ${yaxlitMiqdorMatn(q.bekorMiqdor)} bekor`
    : `${topshirilgan}/${yaxlitMiqdorMatn(q.miqdor)} ${birlik(q.turi)}`;
}

export const buyurtmaNomi = (b: Pick<Buyurtma, "raqam" | "mijoz">): string =>
  `${b.raqam} · ${b.mijoz?.ism ?? "—"}`;
