import { sinovda } from "./sinov";
import type { IlovaHolati } from "./turlar";

const hozir = () => (document.visibilityState === "visible" ? "active" : "background");

export const ilovaHolati: IlovaHolati = sinovda("ilovaHolati", {
  hozir,
  tingla(ish) {
    const xabar = () => ish(hozir());
    document.addEventListener("visibilitychange", xabar);
    return () => document.removeEventListener("visibilitychange", xabar);
  },
  // A page can't close a window that the user opened.
  tark: () => {},
});
