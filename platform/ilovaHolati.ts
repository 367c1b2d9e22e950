import { AppState, BackHandler } from "react-native";
import type { IlovaHolati, IlovaKorinishi } from "./turlar";

const korinish = (holat: string): IlovaKorinishi =>
  holat === "active" || holat === "inactive" ? holat : "background";

export const ilovaHolati: IlovaHolati = {
  hozir: () => korinish(AppState.currentState),
  tingla(ish) {
    const obuna = AppState.addEventListener("change", (holat) => ish(korinish(holat)));
    return () => obuna.remove();
  },
  tark: () => BackHandler.exitApp(),
};
