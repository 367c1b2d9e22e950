import { taminotchiPuliBormi, yangiTaminotchiBormi } from "@/domain/trade/tuzatish";
import { ApiXato } from "../net/xato";

export const TOLOV_RUXSATI_YOQ = "Ta'minotchiga to'lov uchun ruxsat yo'q — summa qarzga yoziladi";
export const HAMKOR_RUXSATI_YOQ =
  "Yangi kontragent qo'shish uchun «Hamkorlar» ruxsati yo'q — ro'yxatdan tanlang";

export type TaminotchiYozuvi = "kirim" | "qabul" | "qaytarish" | "xarajat";

/**
 * Runs on a finished body before it is sent or queued: a write that the server would forbid doesn't wait in the queue
 * for hours to be refused there.
 */
export function taminotchiPulDarvozasi(ruxsatBor: boolean, turi: TaminotchiYozuvi, tana: unknown): void {
  if (!ruxsatBor && taminotchiPuliBormi(turi, tana)) throw new ApiXato(403, "RUXSAT_YOQ", TOLOV_RUXSATI_YOQ);
}

export function yangiHamkorDarvozasi(ruxsatBor: boolean, tana: unknown): void {
  if (!ruxsatBor && yangiTaminotchiBormi(tana)) throw new ApiXato(403, "RUXSAT_YOQ", HAMKOR_RUXSATI_YOQ);
}
