/*
 * Holds the arithmetic of purchases: what is owed, what part of a line is worth, how a return is
 * settled, and how far an order has been received. Everything works on plain values and keeps no
 * state. Money is in whole tiyin and quantities are compared in whole thousandths, which keeps the
 * limits exact. Share pricing is the base for returns and cancellations, and the debt calculation
 * is the base for settling a return. Checks that concern a person's input return a message or
 * null, while broken preconditions in pricing throw.
 */
import { mingdanBir, yaxlitMing } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { musbatButunmi } from "@/domain/core/son";
import type { KalitNom, XaridPullari } from "@/domain/core/turlar";
import { mingdanMiqdorMatn } from "./ombor";

/**
 * The literal keys survive in the type because of "as const", while "satisfies" still checks the
 * shape of each entry.
 */
export const HAMKOR_TURLARI = [
  { kalit: "MIJOZ", nom: "Mijoz" },
  { kalit: "TAMINOTCHI", nom: "Ta'minotchi" },
  { kalit: "IKKALASI", nom: "Ikkalasi" },
] as const satisfies readonly KalitNom[];

/** `yonalish`: "BIZGA" is owed to the farm, "BIZ" is owed by it. */
export const BOSHLANGICH_QARZ_TURLARI = [
  { kalit: "OLINADIGAN_QARZ", nom: "Olinadigan qarz", hamkor: "MIJOZ", yonalish: "BIZGA" },
  { kalit: "BERILADIGAN_QARZ", nom: "Beriladigan qarz", hamkor: "TAMINOTCHI", yonalish: "BIZ" },
  { kalit: "OLINGAN_AVANS", nom: "Olingan avans", hamkor: "MIJOZ", yonalish: "BIZ" },
  { kalit: "BERILGAN_AVANS", nom: "Berilgan avans", hamkor: "TAMINOTCHI", yonalish: "BIZGA" },
] as const satisfies readonly (KalitNom & { hamkor: "MIJOZ" | "TAMINOTCHI"; yonalish: "BIZGA" | "BIZ" })[];

export const XARID_QAYTARISH_SABABLARI = [
  { kalit: "SIFAT", nom: "Sifat bo'yicha" },
  { kalit: "ORTIQCHA", nom: "Ortiqcha keldi" },
  { kalit: "NOTOGRI", nom: "Noto'g'ri mahsulot" },
  { kalit: "MUDDAT", nom: "Muddati o'tgan" },
  { kalit: "BOSHQA", nom: "Boshqa" },
] as const satisfies readonly KalitNom[];

/**
 * Derived from the lines by qabulHolati; QISMAN means that something has arrived but at least one
 * line is still open.
 */
export type XaridQabulHolati = "KUTILMOQDA" | "QISMAN" | "QABUL" | "BEKOR";
/** Nothing more will be received. */
export const XARID_QABUL_YOPIQ: readonly string[] = ["QABUL", "BEKOR"];

/** The value of what was received and kept. */
export const xaridSofi = (pullar: Pick<XaridPullari, "qabulTiyin" | "qaytarilganTiyin">): number =>
  pullar.qabulTiyin - pullar.qaytarilganTiyin;

/**
 * At most one of the two results is above zero, and their difference is the signed balance.
 */
export function xaridQarzi(pullar: XaridPullari): { qarzTiyin: number; ortiqchaTiyin: number } {
  // Money refunded by the supplier lowers what counts as paid. With 100 000 kept, 120 000 paid and
  // 10 000 refunded, the balance is 100 000 − 110 000 = −10 000, an overpayment.
  const ochiq = xaridSofi(pullar) - (pullar.tolanganTiyin - pullar.qaytganPulTiyin);
  return { qarzTiyin: Math.max(0, ochiq), ortiqchaTiyin: Math.max(0, -ochiq) };
}

/**
 * What a part of a line's quantity is worth. Steps that must add up to the line's sum are priced as the share
 * of the running total after the step less the share before it.
 */
export function ulushSummasi(qism: string | number, qator: string | number, summaTiyin: number): number {
  const qismMing = yaxlitMing(qism);
  const qatorMing = yaxlitMing(qator);
  // Without this check a zero quantity would reach the BigInt division below and fail there with a
  // less helpful error.
  if (qatorMing <= 0) throw new Error("Qator miqdori 0 — ulush hisoblanmaydi");
  // Keeps the share of a non-negative sum between 0 and that sum.
  if (qismMing < 0 || qismMing > qatorMing) throw new Error("Qism qator miqdoridan oshmaydi");
  const maxraj = BigInt(qatorMing);
  // The product can pass the largest exact double, so it is formed in BigInt. BigInt also throws
  // on a fractional sum, so the amount must be whole tiyin.
  const kopaytma = BigInt(summaTiyin) * BigInt(qismMing);
  // Rounds halves up without fractions. For 1 of 2 at 5 tiyin, 5000 / 2000 gives 2 with remainder
  // 1000; doubled, that reaches 2000, so the share becomes 3.
  const yuqoriga = 2n * (kopaytma % maxraj) >= maxraj ? 1n : 0n;
  return Number(kopaytma / maxraj + yuqoriga);
}

/** The value of this return, when `jamiQaytgan` is everything returned so far with this return included. */
export function kumulyativQaytarishSummasi(
  jamiQaytgan: string | number,
  qator: string | number,
  summaTiyin: number,
  avvalgiTiyin: number,
): number {
  if (!Number.isInteger(avvalgiTiyin) || avvalgiTiyin < 0)
    throw new Error("Avvalgi qaytarish summasi noto'g'ri");
  // Three returns of 1 from a line of 3 worth 100 give 33, 67 − 33 = 34 and 100 − 67 = 33. If
  // earlier returns already took more than the running share, this one is worth 0, not a negative
  // amount.
  return Math.max(0, ulushSummasi(jamiQaytgan, qator, summaTiyin) - avvalgiTiyin);
}

/**
 * Without an error, the debt, money and advance parts add up to the value of the return. With one,
 * all three are 0.
 */
export interface QaytarishTaqsimoti {
  xato: string | null;
  /** Taken off the open debt. */
  qarzdanTiyin: number;
  /** Paid back in money. */
  pulTiyin: number;
  /** Beyond the open debt: it becomes an advance. */
  avansTiyin: number;
  /**
   * The debt left after the return; on an error it is the debt as it stood.
   */
  yangiQarzTiyin: number;
}

export function qaytarishTaqsimoti(
  usul: string,
  qiymatTiyin: number,
  pullar: XaridPullari,
): QaytarishTaqsimoti {
  const { qarzTiyin } = xaridQarzi(pullar);
  // The debt stays as it is for a money return too, since the goods kept and the net payment fall
  // by the same amount.
  const bosh = { xato: null, qarzdanTiyin: 0, pulTiyin: 0, avansTiyin: 0, yangiQarzTiyin: qarzTiyin };
  if (!musbatButunmi(qiymatTiyin)) {
    return { ...bosh, xato: "Qaytarish summasi noto'g'ri" };
  }
  if (usul === "QARZDAN") {
    // A return of 50 against a debt of 30 takes 30 off the debt and turns 20 into an advance.
    const qarzdanTiyin = Math.min(qiymatTiyin, qarzTiyin);
    return {
      ...bosh,
      qarzdanTiyin,
      avansTiyin: qiymatTiyin - qarzdanTiyin,
      yangiQarzTiyin: qarzTiyin - qarzdanTiyin,
    };
  }
  // Any method other than QARZDAN is settled in money, up to what was paid and not yet refunded.
  const tolangan = pullar.tolanganTiyin - pullar.qaytganPulTiyin;
  if (qiymatTiyin > tolangan) {
    return {
      ...bosh,
      xato: `To'langan summadan ko'p pul qaytmaydi (to'langan ${pulMatn(tolangan)}) — «Qarzdan kamaytirish»ni tanlang`,
    };
  }
  return { ...bosh, pulTiyin: qiymatTiyin };
}

/**
 * Returns the first reason to refuse, or null when the return may go ahead. All quantities are in
 * thousandths.
 */
export function qaytarishXatosi(m: {
  yangiMing: number;
  qabulMing: number;
  qaytarilganMing: number;
  /** Unused stock in the warehouse; null when it isn't known. */
  omborQoldiqMing: number | null;
}): string | null {
  const mumkinMing = m.qabulMing - m.qaytarilganMing;
  if (!musbatButunmi(m.yangiMing)) return "Qaytariladigan miqdor 0 dan katta bo'lsin";
  if (m.yangiMing > mumkinMing) {
    return `Xariddan ko'p qaytarib bo'lmaydi (qaytarish mumkin: ${mingdanMiqdorMatn(mumkinMing)})`;
  }
  // Unknown stock refuses the return instead of counting as zero or as enough.
  if (m.omborQoldiqMing == null) return "Ombor qoldig'i noma'lum — qaytarib bo'lmaydi";
  if (m.yangiMing > m.omborQoldiqMing) {
    return `Sarflanmagan qoldiq yetmaydi (omborda ${mingdanMiqdorMatn(m.omborQoldiqMing)})`;
  }
  return null;
}

export function qabulHolati(
  qatorlar: readonly { buyurtmaMing: number; qabulMing: number; bekorMing: number }[],
): XaridQabulHolati {
  const qabulBor = qatorlar.some((q) => q.qabulMing > 0);
  // The length check matters because "every" is true for an empty list, which would make an order
  // without lines look cancelled.
  if (qatorlar.length > 0 && qatorlar.every((q) => q.qabulMing + q.bekorMing >= q.buyurtmaMing)) {
    // One received quantity on any line is enough for QABUL; BEKOR needs a closed order that
    // brought nothing.
    return qabulBor ? "QABUL" : "BEKOR";
  }
  return qabulBor ? "QISMAN" : "KUTILMOQDA";
}

export function xaridQabulYopiqmi(holat: string): boolean {
  return XARID_QABUL_YOPIQ.includes(holat);
}

export function qabulXatosi(
  buyurtmaMing: number,
  qabulMing: number,
  yangiMing: number,
  bekorMing: number,
): string | null {
  // Zero passes here, so a line may be left out of a delivery; a fraction of a thousandth does
  // not.
  if (!Number.isInteger(yangiMing) || yangiMing < 0) return "Qabul miqdori noto'g'ri";
  // Ordered 3000, received 1000 and cancelled 500 leave 1500, so 2000 more is refused with "qolgan
  // 1.5".
  const qolganMing = buyurtmaMing - qabulMing - bekorMing;
  if (yangiMing <= qolganMing) return null;
  // Chosen only when nothing is left and some of the line was cancelled; otherwise the message
  // names the quantity still open.
  if (bekorMing > 0 && qolganMing <= 0) return "Buyurtma qoldig'i bekor qilingan — qabul qilib bo'lmaydi";
  return `Buyurtmadan ko'p qabul qilib bo'lmaydi (qolgan ${mingdanMiqdorMatn(qolganMing)})`;
}

export interface QoldiqBekorQatori {
  lineId: string;
  /**
   * Only the part cancelled now, in thousandths, without what was cancelled before.
   */
  bekorMing: number;
  /** The line's cancelled quantity once its remainder is cancelled too. */
  yangiBekorMiqdor: string;
  qiymatTiyin: number;
}

/** What cancelling the open remainder does, for each line that has one. */
export function qoldiqBekorQatorlari(
  qatorlar: readonly {
    lineId: string;
    miqdor: string;
    qabulMiqdor: string;
    bekorMiqdor: string;
    summaTiyin: number;
  }[],
): QoldiqBekorQatori[] {
  const natija: QoldiqBekorQatori[] = [];
  for (const { lineId, miqdor, qabulMiqdor, bekorMiqdor, summaTiyin } of qatorlar) {
    const bekorgacha = mingdanBir(bekorMiqdor);
    const hisobda = mingdanBir(qabulMiqdor) + bekorgacha;
    const bekorMing = mingdanBir(miqdor) - hisobda;
    // Skips lines that are fully received or cancelled, and those that went over the order.
    if (bekorMing <= 0) continue;
    // The share function takes quantities, not thousandths, so the count is turned back into
    // quantity text first.
    const ulush = (ming: number) => ulushSummasi(mingdanMiqdorMatn(ming), miqdor, summaTiyin);
    // The value is the share up to the end of the line less the share already accounted for. For 3
    // worth 100 with 1.5 accounted for, that is 100 − 50 = 50, so rounding leaves no tiyin behind.
    natija.push({
      lineId,
      bekorMing,
      yangiBekorMiqdor: mingdanMiqdorMatn(bekorgacha + bekorMing),
      qiymatTiyin: ulush(hisobda + bekorMing) - ulush(hisobda),
    });
  }
  return natija;
}

export function boshlangichQarzJami(qatorlar: readonly { turi: string; summaTiyin: number }[]): {
  bizgaQarz: number;
  bizQarz: number;
} {
  const jami = { bizgaQarz: 0, bizQarz: 0 };
  for (const { turi, summaTiyin } of qatorlar) {
    // Searching the list, not indexing an object, keeps a kind such as "constructor" from matching
    // an inherited property. Unknown kinds are left out of both totals.
    const yonalish = BOSHLANGICH_QARZ_TURLARI.find((t) => t.kalit === turi)?.yonalish;
    if (yonalish === "BIZGA") jami.bizgaQarz += summaTiyin;
    else if (yonalish === "BIZ") jami.bizQarz += summaTiyin;
  }
  return jami;
}

export function sverkaYakuni(akt: {
  boshlangichTiyin: number;
  hujjatlarTiyin: number;
  qaytarishTiyin: number;
  tolovTiyin: number;
}): { yakuniyQarzTiyin: number; avansTiyin: number } {
  // Opening 10 + documents 50 − returns 20 − payments 45 = −5, which comes out as no debt and an
  // advance of 5.
  const yakun = akt.boshlangichTiyin + akt.hujjatlarTiyin - akt.qaytarishTiyin - akt.tolovTiyin;
  return { yakuniyQarzTiyin: Math.max(0, yakun), avansTiyin: Math.max(0, -yakun) };
}
