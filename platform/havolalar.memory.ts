/*
 * Opens and dials nothing; each call simply resolves.
 */
import type { Havolalar } from "./turlar";

export const havolalar: Havolalar = {
  och: async () => {},
  qongiroq: async () => {},
  ilovaSozlamasi: async () => {},
};
