import { sinovda } from "./sinov";
import type { Nusxa } from "./turlar";

export const nusxa: Nusxa = sinovda("nusxa", {
  nusxala: (matn) => navigator.clipboard.writeText(matn),
});
