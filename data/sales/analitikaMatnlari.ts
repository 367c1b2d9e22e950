import { MINUS } from "@/domain/core/matn";
import { somMatn } from "@/domain/core/pul";
import { sanaKalitMi } from "@/domain/core/sana";
import { foiz, kiritilganmi, sonMatn, yaxlit } from "@/domain/core/son";
import { foizKgHosilasi, kgE7Matn } from "@/domain/trade/savdo";
import type { TovuqYoli } from "@/domain/trade/savdoKuni";

/** Figures of one bird as texts. Masses are whole 1/10⁷ kg; money of one bird is a fraction of a tiyin. */

const E7_KG = 10_000_000;
const E7_MINGDA = 10_000;

export const pulSon = (tiyin: number | null): string => somMatn(tiyin == null ? null : yaxlit(tiyin));

export function ishoraliPul(tiyin: number | null): string {
  if (!kiritilganmi(tiyin)) return "—";
  const butun = yaxlit(tiyin);
  if (butun === 0) return "0";
  return (butun > 0 ? "+" : MINUS) + somMatn(Math.abs(butun));
}

export const foizQisqa = (x: number): string => sonMatn(x, 2).replace(/,?0+$/, "");

export const boshKgMatn = (e7: number, bosh: number): string => kgE7Matn(Math.round(e7 / bosh));

/** The mean price of a weighed kilogram, before any percent is taken off the weight. */
export function ortachaNarxKgTiyin({ narxKgTiyin, karkasTiyin, bosh, jami }: TovuqYoli): number | null {
  if (narxKgTiyin == null || karkasTiyin == null || !(jami.yalpiE7 > 0) || !(bosh > 0)) return null;
  return Math.round(karkasTiyin * bosh) / (jami.yalpiE7 / E7_KG);
}

/** What a percent took off the weight; a mixture of several percents is marked as a mean. */
export function vaznChegirmaChipi(chegirmaE7: number, yalpiE7: number): { matn: string; bor: boolean } {
  if (!(chegirmaE7 > 0) || !(yalpiE7 > 0)) return { matn: "chegirmasiz", bor: false };
  const ulush = foiz(chegirmaE7, yalpiE7)!;
  const aniqmi = foizKgHosilasi(yalpiE7 / E7_MINGDA, ulush)?.chegirmaE7 === chegirmaE7;
  const matn = `${MINUS}${foizQisqa(ulush)} % = ${kgE7Matn(chegirmaE7)} kg`;
  return { matn: aniqmi ? matn : `o'rt. ${matn}`, bor: true };
}

export const kunOyQisqa = (sana: string): string =>
  sanaKalitMi(sana) ? `${sana.slice(8)}.${sana.slice(5, 7)}` : sana;

export function oraliqQisqa(dan: string, gacha: string): string {
  const [a, b] = [kunOyQisqa(dan), kunOyQisqa(gacha)];
  if (dan === gacha) return b;
  return `${a.slice(3) === b.slice(3) ? a.slice(0, 2) : a}–${b}`;
}
