import { useSyncExternalStore } from "react";
import { qisqaSana } from "@/domain/core/sana";
import type { TanlanganDavr } from "./sorovlar";

export type { TanlanganDavr } from "./sorovlar";

/** Whose start day is remembered: a batch, a flock. */
export interface DavrEgasi {
  tur: string;
  id: string;
}

/** A new object each time, so that nobody changes another's. */
export const standartDavr = (): TanlanganDavr => ({ tur: "butun" });

// One for the whole app: a period chosen on one screen holds on the next.
let davr = standartDavr();
let joriyBosh: string | null = null;
const boshlar = new Map<string, string>();
const obunachilar = new Set<() => void>();

function obuna(ish: () => void): () => void {
  obunachilar.add(ish);
  return () => obunachilar.delete(ish);
}
function xabarBer(): void {
  for (const ish of [...obunachilar]) ish();
}

export const joriyDavr = (): TanlanganDavr => davr;
const joriyBoshOl = () => joriyBosh;

export function davrniQoy(yangi: TanlanganDavr): void {
  davr = yangi;
  xabarBer();
}

let oxirgiBugun: string | null = null;

/** A period up to today goes on with it: left overnight, it would lead the new day's records to yesterday. */
export function davrniKunga(bugun: string): void {
  const oldingi = oxirgiBugun;
  oxirgiBugun = bugun;
  if (oldingi == null || bugun <= oldingi || davr.tur === "butun" || davr.gacha < oldingi) return;
  davrniQoy({ tur: "oraliq", dan: davr.dan === davr.gacha ? bugun : davr.dan, gacha: bugun });
}

export function butungaQayt(): void {
  if (davr.tur !== "butun") davrniQoy(standartDavr());
}
/** Every sign-in and farm switch starts so: without a chosen period the pages show the whole batch, up to today. */
export const bugungaQayt = butungaQayt;

export const davrKaliti = ({ tur, id }: DavrEgasi): string => `${tur}:${id}`;

export function davrBoshiniEsla(kalit: string, sana: string): void {
  if (boshlar.get(kalit) === sana && joriyBosh === sana) return;
  boshlar.set(kalit, sana);
  joriyBosh = sana;
  xabarBer();
}

export const useDavr = (): TanlanganDavr => useSyncExternalStore(obuna, joriyDavr, joriyDavr);
export const useJoriyBosh = (): string | null => useSyncExternalStore(obuna, joriyBoshOl, joriyBoshOl);

export function useAnalitikaDavri(kalit: string): {
  davr: TanlanganDavr;
  boshi: string | null;
  qoy: (davr: TanlanganDavr) => void;
} {
  const boshiOl = () => boshlar.get(kalit) ?? null;
  return { davr: useDavr(), boshi: useSyncExternalStore(obuna, boshiOl, boshiOl), qoy: davrniQoy };
}

/** The payroll form opens on the month that the period lies in. */
export function oylikYozishOyi(d: TanlanganDavr): string | null {
  if (d.tur === "butun") return null;
  const oy = d.dan.slice(0, 7);
  return oy === d.gacha.slice(0, 7) ? oy : null;
}

/** One day out of two tapped ones: the earlier. */
export function kunTanla(a: string, b: string): void {
  const kun = a < b ? a : b;
  if (davr.tur === "oraliq" && davr.dan === kun && davr.gacha === kun) return;
  davrniQoy({ tur: "oraliq", dan: kun, gacha: kun });
}

export const tanlanganKunXom = (): string | null => (davr.tur === "oraliq" ? davr.gacha : null);

/** A past day, or null for today. */
export function amaldagiKun(kun: string | null, bugun: string | null): string | null {
  return kun && bugun && kun < bugun ? kun : null;
}

export function useTanlanganKun(bugun: string | null): string | null {
  const tanlangan = useDavr();
  return amaldagiKun(tanlangan.tur === "oraliq" ? tanlangan.gacha : null, bugun);
}

/** The past day that a new record is for. A longer period is chosen to read: what is written meanwhile is today's. */
export function useYozuvKuni(bugun: string): string | null {
  const tanlangan = useDavr();
  const birKun = tanlangan.tur === "oraliq" && tanlangan.dan === tanlangan.gacha;
  return amaldagiKun(birKun ? tanlangan.dan : null, bugun);
}

export function kunChipi(kun: string | null, bugun: string): { matn: string; otgan: boolean } {
  return { matn: qisqaSana(kun ?? bugun), otgan: kun != null };
}

export function davrChipi(
  d: TanlanganDavr,
  butunMatn = "Butun partiya",
): { matn: string; tanlangan: boolean } {
  if (d.tur === "butun") return { matn: butunMatn, tanlangan: false };
  const [dan, gacha] = [qisqaSana(d.dan), qisqaSana(d.gacha)];
  if (d.dan === d.gacha) return { matn: dan, tanlangan: true };
  const [kun, oy] = dan.split("-");
  const matn = gacha.endsWith(`-${oy}`) ? `${kun}–${gacha}` : `${dan} – ${gacha}`;
  return { matn, tanlangan: true };
}

export const qaydSarlavhasi = (kun: string | null): string =>
  kun == null ? "Bugungi qayd" : `${qisqaSana(kun)} qaydi`;

export const jamiSarlavhasi = (kun: string | null): string => (kun == null ? "Bugun jami" : "Kun jami");
