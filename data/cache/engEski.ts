import { useSyncExternalStore } from "react";
import { vaqt } from "@/platform/vaqt";

/** How old the oldest data on screen is. */
const belgilar = new Map<object, number>();
const obunachilar = new Set<() => void>();
let engEski: number | null = null;

export function keshKorinishBelgila(belgi: object, olingan: number | null): void {
  if (olingan == null) belgilar.delete(belgi);
  else belgilar.set(belgi, olingan);
  const yangi = belgilar.size === 0 ? null : Math.min(...belgilar.values());
  if (yangi === engEski) return;
  engEski = yangi;
  for (const ish of [...obunachilar]) ish();
}

export function keshKorinishObuna(ish: () => void): () => void {
  obunachilar.add(ish);
  return () => obunachilar.delete(ish);
}

export const keshEngEskiOlingan = (): number | null => engEski;
export const useKeshEngEski = (): number | null =>
  useSyncExternalStore(keshKorinishObuna, keshEngEskiOlingan, keshEngEskiOlingan);

const ikki = (son: number) => String(son).padStart(2, "0");

/** When data was fetched, on the phone's own clock; the day is named unless it is today's. */
export function keshVaqtMatni(ms: number, hozir: number = vaqt.hozir()): string {
  const lahza = new Date(ms);
  const soat = `${ikki(lahza.getHours())}:${ikki(lahza.getMinutes())}`;
  if (lahza.toDateString() === new Date(hozir).toDateString()) return soat;
  return `${ikki(lahza.getDate())}.${ikki(lahza.getMonth() + 1)} ${soat}`;
}
