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

/**
 * The past day whose figures are shown, or null for today's. The stored copy of "today" is yesterday's on a morning
 * without a network: it keeps its own name, and nothing of it was entered today.
 */
export function korsatilganKun(
  tanlangan: string | null,
  nusxa: { sana: string | undefined; keshdan: boolean },
  bugun: string,
): string | null {
  if (tanlangan != null) return tanlangan;
  return nusxa.keshdan && nusxa.sana !== undefined && nusxa.sana < bugun ? nusxa.sana : null;
}
