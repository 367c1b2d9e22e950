import { bolYuqoriga, xavfsizSon } from "@/domain/core/butun";
import { mingdanBir } from "@/domain/core/miqdor";
import { ayir, jamla, musbatButunmi } from "@/domain/core/son";
import { mingdanKgMatn } from "@/domain/core/soyish";
import { mingMatn } from "./ombor";

/** The states in which an order can still be delivered. */
export const BUYURTMA_OCHIQ: readonly string[] = ["OCHIQ", "QISMAN"];
export const BUYURTMA_AVANS_QOLLANMAYDI =
  "Avans qo'llanmaydi — buyurtma avansi bekor qilingan, to'lanmagan qism qarzga yoziladi";
export const BUYURTMA_AVANS_KAMAYGAN =
  "Buyurtma avansining bir qismi bekor qilingan — faqat qolgan avans qo'llanadi, to'lanmagan qism qarzga yoziladi";

export type BuyurtmaHolati = "OCHIQ" | "QISMAN" | "TOPSHIRILDI" | "BEKOR";

/** Thousandths of the line's unit. */
export interface BuyurtmaMiqdori {
  buyurtmaMing: number;
  topshirilganMing: number;
  bekorMing: number;
}

/** What of a line is neither delivered nor cancelled. */
export function buyurtmaQoldigi({ buyurtmaMing, topshirilganMing, bekorMing }: BuyurtmaMiqdori): number {
  return Math.max(0, buyurtmaMing - topshirilganMing - bekorMing);
}

export function topshirishXatosi(
  buyurtmaMing: number,
  topshirilganMing: number,
  hozirMing: number,
  bekorMing: number,
): string | null {
  if (!musbatButunmi(hozirMing)) return "Topshiriladigan miqdor 0 dan katta bo'lsin";
  const qoladi = buyurtmaQoldigi({ buyurtmaMing, topshirilganMing, bekorMing });
  if (hozirMing <= qoladi) return null;
  return `Buyurtmadan ko'p topshirib bo'lmaydi (qoladi ${mingdanKgMatn(qoladi)})`;
}

export function buyurtmaOchiqmi(holat: string): boolean {
  return BUYURTMA_OCHIQ.includes(holat);
}

export function buyurtmaHolati(qatorlar: readonly BuyurtmaMiqdori[]): BuyurtmaHolati {
  const topshirilgan = qatorlar.reduce((jami, q) => jami + q.topshirilganMing, 0);
  if (qatorlar.length > 0 && qatorlar.every((q) => buyurtmaQoldigi(q) === 0)) {
    return topshirilgan > 0 ? "TOPSHIRILDI" : "BEKOR";
  }
  return topshirilgan === 0 ? "OCHIQ" : "QISMAN";
}

/** How much of the advance held pays the amount due. */
export function avansQollash(avansTiyin: number, kerakTiyin: number): number {
  return Math.max(0, Math.min(avansTiyin, kerakTiyin));
}

/** Warns when part of the advance was cancelled: less is held than was taken and not yet applied. */
export function buyurtmaAvansOgohi(avans: {
  avansTiyin: number;
  qollanganAvansTiyin: number;
  qolganAvansTiyin: number;
}): string | null {
  if (avans.qolganAvansTiyin >= avans.avansTiyin - avans.qollanganAvansTiyin) return null;
  return avans.qolganAvansTiyin > 0 ? BUYURTMA_AVANS_KAMAYGAN : BUYURTMA_AVANS_QOLLANMAYDI;
}

/** The stock that reservations leave free. */
export function rezervdanBosh(zaxira: number | null, rezervlar: readonly number[]): number | null {
  return zaxira == null ? null : Math.max(0, zaxira - rezervlar.reduce((jami, r) => jami + r, 0));
}

export function sotishXatosi(boshMing: number | null, miqdorMing: number, nom: string): string | null {
  if (!musbatButunmi(miqdorMing)) return `${nom}: miqdor 0 dan katta bo'lsin`;
  if (boshMing == null) return `${nom}: qoldiq noma'lum`;
  if (miqdorMing <= boshMing) return null;
  return `${nom}: sotishga bo'sh qoldiq ${mingdanKgMatn(boshMing)} (rezervlar ayirilgan)`;
}

export interface BuyurtmaQatori {
  /** "TUXUM", "TIRIK", "GOSHT", "JOJA" or "MAHSULOT". */
  turi: string;
  narxBirligi: string;
  narxTiyin: number;
  miqdorMing: number;
  topshirilganMing: number;
  bekorMing: number;
  /** Planned live weight of the whole line; only live birds priced per kilogram have one. */
  vaznKg: string | null;
  /** Chicks that are still to hatch. */
  kelgusi: boolean;
  birlik?: string | null;
  nom?: string | null;
}

/** Live birds by the kilogram are worth what they weigh on the day; until then the planned weight estimates it. */
const vaznBoyicha = (q: BuyurtmaQatori) => q.turi === "TIRIK" && q.narxBirligi === "KG";

export function buyurtmaQatorQiymati(qator: BuyurtmaQatori, miqdorMing: number): number | null {
  if (miqdorMing <= 0) return 0;
  let ming = BigInt(miqdorMing);
  if (vaznBoyicha(qator)) {
    if (qator.vaznKg == null || qator.miqdorMing <= 0) return null;
    ming = bolYuqoriga(BigInt(mingdanBir(qator.vaznKg)) * ming, BigInt(qator.miqdorMing));
  }
  return xavfsizSon(bolYuqoriga(ming * BigInt(qator.narxTiyin), 1000n));
}

export interface BuyurtmaJami {
  jamiTiyin: number | null;
  /** Delivered, at the order's prices and planned weights. */
  topshirilganRejaTiyin: number | null;
  /** Delivered, as weighed where that is known. */
  topshirilganTiyin: number | null;
  /** What the real weights added or took off. */
  vaznFarqiTiyin: number | null;
  bekorTiyin: number | null;
  ochiqTiyin: number | null;
  /** What the customer still has to pay for the open part. */
  qoldiqTiyin: number | null;
  /** Whether the open value is an estimate; under both names. */
  taxminiy: boolean;
  ochiqTaxminiy: boolean;
  jamiTaxminiy: boolean;
  bekorTaxminiy: boolean;
  /** Live birds and chicks held back from other sales, in heads. */
  rezervBosh: number;
}

export function buyurtmaJami(
  qatorlar: readonly BuyurtmaQatori[],
  avansTiyin: number,
  ochiqmi: boolean,
  tortilganTiyin?: number | null,
): BuyurtmaJami {
  let jamiTiyin: number | null = 0;
  let topshirilganRejaTiyin: number | null = 0;
  let bekorTiyin: number | null = 0;
  let ochiqTiyin: number | null = 0;
  let [jamiTaxminiy, bekorTaxminiy, ochiqTaxminiy] = [false, false, false];
  let rezervMing = 0;
  for (const q of qatorlar) {
    const taxminmi = vaznBoyicha(q);
    const jami = buyurtmaQatorQiymati(q, q.miqdorMing);
    const topshirilgan = buyurtmaQatorQiymati(q, q.topshirilganMing);
    // Cancelled and open values are differences, so that the three parts make the whole to the tiyin.
    const yopilgan = buyurtmaQatorQiymati(q, q.topshirilganMing + q.bekorMing);
    jamiTiyin = jamla(jamiTiyin, jami);
    topshirilganRejaTiyin = jamla(topshirilganRejaTiyin, topshirilgan);
    jamiTaxminiy ||= taxminmi && q.miqdorMing > 0;
    if (q.bekorMing !== 0) {
      bekorTiyin = jamla(bekorTiyin, ayir(yopilgan, topshirilgan));
      bekorTaxminiy ||= taxminmi && q.bekorMing > 0;
    }
    const ochiqMing = buyurtmaQoldigi({ ...q, buyurtmaMing: q.miqdorMing });
    if (!ochiqmi || ochiqMing === 0) continue;
    ochiqTiyin = jamla(ochiqTiyin, ayir(jami, yopilgan));
    ochiqTaxminiy ||= taxminmi;
    if ((q.turi === "TIRIK" || q.turi === "JOJA") && !q.kelgusi) rezervMing += ochiqMing;
  }
  return {
    jamiTiyin,
    topshirilganRejaTiyin,
    topshirilganTiyin: tortilganTiyin ?? topshirilganRejaTiyin,
    vaznFarqiTiyin: ayir(tortilganTiyin, topshirilganRejaTiyin),
    bekorTiyin,
    ochiqTiyin,
    qoldiqTiyin: ochiqTiyin == null ? null : Math.max(0, ochiqTiyin - Math.max(0, avansTiyin)),
    taxminiy: ochiqTaxminiy,
    ochiqTaxminiy,
    jamiTaxminiy,
    bekorTaxminiy,
    rezervBosh: rezervMing / 1000,
  };
}

function tarkibBirligi({ turi, birlik, nom }: BuyurtmaQatori): string {
  switch (turi) {
    case "MAHSULOT":
      return `${birlik === "KG" ? "kg" : "dona"} ${nom ?? "mahsulot"}`;
    case "TUXUM":
      return "dona tuxum";
    case "TIRIK":
      return "bosh tirik tovuq";
    case "GOSHT":
      return "kg go'sht";
    case "JOJA":
      return "bosh jo'ja";
    default:
      return turi.toLowerCase();
  }
}

export function buyurtmaTarkibMatn(qatorlar: readonly BuyurtmaQatori[]): string {
  const guruhlar = new Map<string, { birlik: string; ming: number }>();
  for (const q of qatorlar) {
    const birlik = tarkibBirligi(q);
    const kalit = `${q.turi}:${birlik}`;
    const guruh = guruhlar.get(kalit);
    if (guruh) guruh.ming += q.miqdorMing;
    else guruhlar.set(kalit, { birlik, ming: q.miqdorMing });
  }
  return Array.from(guruhlar.values(), (g) => `${mingMatn(g.ming)} ${g.birlik}`).join(" · ");
}
