import type { Nusxa } from "./turlar";

export const nusxa: Nusxa = { nusxala: async () => {} };
