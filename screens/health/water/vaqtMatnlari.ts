import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { kursQaytishKutilmoqda, type Lahza, lahzaOqi, oraliqBolaklari } from "@/domain/core/kursVaqti";
import { mahalliySoat, sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

// Times of courses, in the phone's own zone.

const OYLAR = ["yan", "fev", "mar", "apr", "may", "iyn", "iyl", "avg", "sen", "okt", "noy", "dek"];

export interface LahzaQismlari {
  sana: SanaKalit;
  /** "HH:MM" */
  soat: string;
  kun: number;
  oy: number;
  yil: number;
}

export function lahzaQismlari(lahza: Lahza | null): LahzaQismlari | null {
  const ms = lahzaOqi(lahza);
  if (ms == null) return null;
  const siljish = -new Date(ms).getTimezoneOffset();
  const sana = sanaKaliti(ms, siljish);
  const [yil = 0, oy = 0, kun = 0] = sana.split("-").map(Number);
  return { sana, soat: mahalliySoat(ms, siljish), kun, oy, yil };
}

/** "2025-06-05" as 5 iyn. */
export function sanaKalitQisqa(sana: string): string {
  const [, oy = 0, kun = 0] = sana.split("-").map(Number);
  return `${kun} ${OYLAR[oy - 1] ?? ""}`;
}

/** 5 iyn, 08:00 */
export function lahzaMatni(lahza: Lahza | null): string {
  const q = lahzaQismlari(lahza);
  return q ? `${sanaKalitQisqa(q.sana)}, ${q.soat}` : "—";
}

/** When the courses that stand still since a vaccination go on; empty when none do. */
export function kursQaytishMatni(
  { kursQaytish, bugunmi }: Pick<SuvOynaJavobi, "kursQaytish" | "bugunmi">,
  hozir: number,
): string {
  const gacha = kursQaytish?.gacha ?? null;
  const q = lahzaQismlari(gacha);
  if (!bugunmi || !q || !kursQaytishKutilmoqda(gacha, hozir)) return "";
  return `Kurslar ${q.sana === lahzaQismlari(hozir)?.sana ? q.soat : lahzaMatni(gacha)} da qaytadi`;
}

/** A span as its two largest pieces. */
export const oraliqBolakMatni = (ms: number): { son: string; birlik: string }[] =>
  oraliqBolaklari(ms).map(([soni, birlik]) => ({ son: String(soni), birlik }));

/** The day and time of day on the phone's clock as UTC text. */
export function mahalliyLahza(sana: SanaKalit, soat: string): string {
  const [yil = 0, oy = 1, kun = 1] = sana.split("-").map(Number);
  const [s = 0, d = 0] = soat.split(":").map(Number);
  return new Date(yil, oy - 1, kun, s, d).toISOString();
}
