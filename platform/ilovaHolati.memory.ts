import type { IlovaHolati, IlovaKorinishi } from "./turlar";
import { qurilmaXotirasi, tinglovchilar } from "./xotira";

const hodisa = tinglovchilar<IlovaKorinishi>();

export const ilovaHolati: IlovaHolati = {
  hozir: () => qurilmaXotirasi.korinish,
  tingla: (ish) => hodisa.qosh(ish),
  tark: () => korinishQoy("background"),
};

export function korinishQoy(yangi: IlovaKorinishi): void {
  qurilmaXotirasi.korinish = yangi;
  hodisa.ayt(yangi);
}
