import { kunQosh, OZBEKISTON_SILJISH_DAQIQA, sanaKaliti, sanaKalitMi } from "@/domain/core/sana";

/** Today in Tashkent: the later of the phone's date and the server's, since a phone's clock may lag. */
export function bugunSanasi(lahza: number, serverSanasi?: string | null): string {
  const telefonda = sanaKaliti(lahza);
  return sanaKalitMi(serverSanasi) && serverSanasi > telefonda ? serverSanasi : telefonda;
}

export function bugunEskirganmi(lahza: number, sana?: string | null): boolean {
  return sanaKalitMi(sana) && sana < sanaKaliti(lahza);
}

/** Until the next midnight in Tashkent. */
export function yarimTungachaMs(lahza: number): number {
  const ertaga = Date.parse(kunQosh(sanaKaliti(lahza), 1)) - OZBEKISTON_SILJISH_DAQIQA * 60_000;
  return Math.max(1, ertaga - lahza);
}
