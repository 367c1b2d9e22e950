/*
 * Turns a partner's open documents and payments into ready texts, with no drawing of its own. The
 * rows that show them add colours, icons and presses, so flags such as `otgan` and `kirim` travel
 * beside the texts. Nothing is kept between calls: a result depends on the arguments alone.
 */
import type {
  HamkorHujjatTuri,
  HamkorKartasi,
  HamkorTolovi,
  OchiqHujjatJavobi,
} from "@/data/money/hamkorJavoblari";
import { MINUS } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";

export const HAMKOR_HUJJAT_TURI_NOMI: Record<HamkorHujjatTuri, string> = {
  OPENING: "Boshlang'ich qarz",
  SALE: "Sotuv",
  PURCHASE: "Xarid",
  EXPENSE: "Xarajat (xizmat/transport)",
};

/** An open document of a partner's card. */
export function ochiqHujjatKorinishi(d: OchiqHujjatJavobi) {
  // A missing day count is taken as 0, so the document isn't overdue. Once it is overdue, its date
  // takes the place of the kind and the due date.
  const otgan = (d.kunOtdi ?? 0) > 0;
  const muddat = d.muddat ? ` · muddat ${sanaMatn(d.muddat)}` : "";
  return {
    otgan,
    izoh: otgan ? sanaMatn(d.sana) : HAMKOR_HUJJAT_TURI_NOMI[d.tur] + muddat,
    qoldiq: pulMatn(d.qoldiqTiyin ?? d.qarzTiyin),
    kunOtdi: otgan ? `${d.kunOtdi} kun o'tdi` : null,
  };
}

/** A payment of one side: above zero is the side's usual direction. */
export function tolovKorinishi(t: HamkorTolovi, tomon: "m" | "t") {
  const mijoz = tomon === "m";
  const qaytgan = t.summaTiyin < 0;
  // Side and sign decide together: a customer's 5 comes in and -5 goes out, a supplier's 5 goes
  // out and -5 comes in.
  const kirim = mijoz !== qaytgan;
  const yorliq = mijoz
    ? qaytgan
      ? "Avans qaytarish"
      : t.avans
        ? "Avans"
        : "To'lov"
    : qaytgan
      ? "Qaytim"
      : t.avans
        ? "Avans berildi"
        : "Berildi";
  // The sign follows the direction and the sum loses its own, so a supplier's -5 reads as plus 5.
  return {
    kirim,
    sarlavha: `${sanaMatn(t.sana)} · ${yorliq}`,
    izoh: mijoz ? "Mijoz" : "Ta'minotchi",
    son: (kirim ? "+" : MINUS) + pulMatn(Math.abs(t.summaTiyin)),
  };
}

type Tomon = NonNullable<HamkorKartasi["mijoz"] | HamkorKartasi["taminotchi"]>;

/** Under what one side owes. */
export function tomonIzohi({ hujjatlar, avansTiyin }: Tomon, avansSozi: string): string {
  const avans = avansTiyin > 0 ? `${avansSozi} ${pulMatn(avansTiyin)}` : "avans yo'q";
  return `${hujjatlar.length} ochiq hujjat · ${avans}`;
}
