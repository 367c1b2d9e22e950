const BOSQICHLAR = [1, 1.2, 1.6, 2, 2.4, 3, 4, 5, 6, 8, 10];
/** Keeps a value on its step that is above it by rounding noise only. */
const SHOVQIN = 0.999999999999;

/** A round top for an axis that has to reach `max`. */
export function chiroyliYuqori(max: number): number {
  if (!(max > 0)) return 1;
  const daraja = 10 ** Math.floor(Math.log10(max));
  return (BOSQICHLAR.find((b) => max * SHOVQIN <= b * daraja) ?? 10) * daraja;
}

/** Five intervals from zero, or from below the smallest value where an axis may leave zero. */
export function chiziqShkalasi(
  qiymatlar: readonly number[],
  manfiyRuxsat: boolean,
): { past: number; yuqori: number; torlar: number[] } {
  const yuqori = chiroyliYuqori(Math.max(0, ...qiymatlar) * 1.05);
  const qadam = yuqori / 5;
  const engKichik = Math.min(...qiymatlar);
  const ozod = manfiyRuxsat && qiymatlar.length > 0;
  const past = ozod ? Math.floor((engKichik - Math.abs(engKichik) * 0.1) / qadam) * qadam : 0;
  return { past, yuqori, torlar: [0, 1, 2, 3, 4, 5].map((k) => past + (k * (yuqori - past)) / 5) };
}

/** Which days have their label under the axis: every k-th, and always the last. */
export function xYorliqIndekslari(n: number, qadam: number, yorliqEni: number): Set<number> {
  const indekslar = new Set<number>();
  if (n <= 0) return indekslar;
  const k = qadam > 0 ? Math.max(1, Math.ceil(yorliqEni / qadam)) : n;
  for (let i = 0; n - 1 - i >= k; i += k) indekslar.add(i);
  return indekslar.add(n - 1);
}

/** The chosen day always has its label; those that it would cover give way. */
export function xYorliqTanlovBilan(
  indekslar: ReadonlySet<number>,
  tanlangan: number,
  n: number,
  qadam: number,
  minOraliq: number,
): Set<number> {
  if (tanlangan < 0 || tanlangan >= n || indekslar.has(tanlangan)) return new Set(indekslar);
  const qolgan = [...indekslar].filter((i) => Math.abs(i - tanlangan) * qadam >= minOraliq);
  return new Set([...qolgan, tanlangan]);
}

/** The days that a chart shows: today only when there is no other. */
export function korinadiganKunlar(kunlar: readonly { bugunmi: boolean }[]): number[] {
  const yopilgan = [...kunlar.keys()].filter((i) => !kunlar[i]!.bugunmi);
  return yopilgan.length > 0 ? yopilgan : [...kunlar.keys()];
}

/** The day to begin with: the last one that isn't being filled any more. */
export function oxirgiYopilgan(kunlar: readonly { bugunmi: boolean }[]): number {
  const i = kunlar.findLastIndex((kun) => !kun.bugunmi);
  return i < 0 ? kunlar.length - 1 : i;
}
