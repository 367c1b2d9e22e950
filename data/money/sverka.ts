import { serverLahzasi } from "@/domain/core/lahza";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import type { PulDavri } from "@/domain/trade/pulDavri";
import { pulSom } from "@/domain/trade/summa";
import { ApiXato } from "../net/xato";
import type { KassaAktiJavobi } from "./javoblar";
import { davrParametrlari, sorovMatni } from "./yollar";

const ikki = (son: number) => String(son).padStart(2, "0");

/** Hours and minutes on the phone's own clock, which the counter looked at; empty for no instant. */
export function soatDaqiqa(iso: string): string {
  const lahza = serverLahzasi(iso);
  if (lahza == null) return "";
  const vaqt = new Date(lahza);
  return `${ikki(vaqt.getHours())}:${ikki(vaqt.getMinutes())}`;
}

/** The day on the same clock. */
export function mahalliyKun(iso: string): SanaKalit {
  const lahza = serverLahzasi(iso);
  if (lahza == null) return "";
  const vaqt = new Date(lahza);
  return `${vaqt.getFullYear()}-${ikki(vaqt.getMonth() + 1)}-${ikki(vaqt.getDate())}`;
}

/** "5 mart, 14:05". */
export const sanoqVaqti = (iso: string): string => `${kunOyMatn(mahalliyKun(iso))}, ${soatDaqiqa(iso)}`;

/** The counts of an account; of the server's own choice without one. */
export function sverkaYoli(hisobId: string | null | undefined, davr?: PulDavri): string {
  const davrniki = davr && davr.rejim !== "hammasi" ? davrParametrlari(davr) : {};
  return `/pul/sverka?${sorovMatni({ ...(hisobId && { hisobId }), ...davrniki })}`;
}

export const aktYoli = (hisobId: string, aktId: string): string =>
  `/pul/sverka?${sorovMatni({ hisobId, aktId })}`;

/** How a count ended, in a few words. A hidden difference leaves only that it was approved. */
export function aktIzohi({ holat, farqTiyin, xodim }: KassaAktiJavobi): string {
  if (holat === "KUTILMOQDA") return "Koʻrib chiqilmoqda";
  if (holat === "QAYTA") return "Qayta sanash soʻraldi";
  return farqTiyin === 0 ? `Mos keldi • ${xodim ?? "—"}` : "Tasdiqlangan";
}

/** The spoken difference of a count; null where there is none, or none to be told. */
export const farqAytilishi = (farqTiyin: number | null): string | null =>
  farqTiyin ? `farq ${pulSom(farqTiyin, { ishorali: true })}` : null;

/** Asks before a difference is booked; null when there is nothing to book. */
export function sverkaTasdiqIzohi(farqTiyin: number | null | undefined): string | null {
  if (farqTiyin === 0) return null;
  if (typeof farqTiyin !== "number" || !Number.isFinite(farqTiyin))
    return "Farq kassaga yoziladi. Tasdiqlaysizmi?";
  const summa = pulSom(Math.abs(farqTiyin));
  return farqTiyin < 0
    ? `Farq ${summa} kamomad sifatida yoziladi. Tasdiqlaysizmi?`
    : `Farq ${summa} kassaga kirim sifatida yoziladi. Tasdiqlaysizmi?`;
}

/** Did the server answer with one of these statuses? */
export function radmi(xato: unknown, ...statuslar: number[]): xato is ApiXato {
  return xato instanceof ApiXato && xato.status != null && statuslar.includes(xato.status);
}
