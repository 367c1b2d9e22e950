import { kunFarqi, kunQosh, OZBEKISTON_SILJISH_DAQIQA, sanaKaliti, sanaKalitMi } from "@/domain/core/sana";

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
 * Whether a copy of "today" was fetched on an earlier day. Told by when it was fetched: the date inside is the
 * server's, and the phone's clock may be ahead of it.
 */
export const kechagiNusxami = (olingan: number | null, hozir: number): boolean =>
  olingan != null && sanaKaliti(olingan) < sanaKaliti(hozir);

/**
 * How old the birds are today that such a copy of `kun` tells of. An age in weeks stays as it came: the copy doesn't
 * say how much of the week was over.
 */
export function bugungiYosh(yosh: number | null, kun: string, bugun: string, birlik = "kun"): number | null {
  return yosh == null || birlik === "hafta" ? yosh : yosh + kunFarqi(kun, bugun);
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
