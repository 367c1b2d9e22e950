import { ekran } from "@/platform/ekran";
import { ilovaHolati } from "@/platform/ilovaHolati";

let joriy: { belgilar: "light" | "dark"; fon: string } | null = null;

/** Symbols of the system bars ("dark" on a light page) and the colour behind them. */
export function navPanelUslubi(belgilar: "light" | "dark", fon: string): void {
  joriy = { belgilar, fon };
  navPanelQayta();
}

/** Android forgets the style of the bars when a window of its own opens or the app comes back. */
export function navPanelQayta(): void {
  if (joriy) ekran.tizimPanellari(joriy.belgilar, joriy.fon);
}

export function navPanelKuzatuv(): () => void {
  return ilovaHolati.tingla((holat) => {
    if (holat === "active") navPanelQayta();
  });
}
