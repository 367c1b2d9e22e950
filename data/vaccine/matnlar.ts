import { lahzaOqi, oraliqBolaklari } from "@/domain/core/kursVaqti";
import { mahalliySoat } from "@/domain/core/sana";
import type { VaksinaJarayoni } from "../water/javoblar";

// Times and spans of a vaccination, on the phone's own clock.

const ikkiXona = (son: number) => String(son).padStart(2, "0");

/** Time left as 59:59 or 1:00:00; a second that has begun counts. */
export function sanoqMatni(ms: number | null): string {
  if (ms == null) return "—";
  const soniyalar = Math.max(0, Math.ceil(ms / 1000));
  const soat = Math.floor(soniyalar / 3600);
  const qolgani = `${ikkiXona(Math.floor(soniyalar / 60) % 60)}:${ikkiXona(soniyalar % 60)}`;
  return soat > 0 ? `${soat}:${qolgani}` : qolgani;
}

/** HH:MM, or a dash. */
export function lahzaSoati(lahza: number | string | null | undefined): string {
  const ms = lahzaOqi(lahza);
  return ms == null ? "—" : mahalliySoat(ms, -new Date(ms).getTimezoneOffset());
}

export function qisqaOraliq(ms: number): string {
  const bolaklar = oraliqBolaklari(ms).filter(([soni]) => soni > 0);
  return bolaklar.map(([soni, birlik]) => `${soni} ${birlik}`).join(" ") || "1 daq dan kam";
}

export const daqiqaMatni = (daqiqa: number): string => qisqaOraliq(daqiqa * 60_000);

export const suvsizIzohi = (v: Pick<VaksinaJarayoni, "suvsizBoshlandi" | "reja">) => ({
  toxtadi: lahzaSoati(v.suvsizBoshlandi),
  beriladi: lahzaSoati(v.reja.beriladi),
});

export const ichishIzohi = (v: Pick<VaksinaJarayoni, "ichishBoshlandi" | "reja">): string =>
  `${lahzaSoati(v.ichishBoshlandi)} da berildi · ${lahzaSoati(v.reja.gacha)} gacha`;

export function ichildiIzohi(boshlandi: string | null, ichildi: number): string {
  const bosh = lahzaOqi(boshlandi);
  if (bosh == null) return "—";
  return `${lahzaSoati(bosh)} – ${lahzaSoati(ichildi)} · ${qisqaOraliq(ichildi - bosh)} da ichildi`;
}

export const kursNomlari = (kurslar: readonly { nom: string }[]): string | null =>
  kurslar.map((k) => k.nom).join(", ") || null;
