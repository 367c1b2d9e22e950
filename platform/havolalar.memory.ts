import type { Havolalar } from "./turlar";

export const havolalar: Havolalar = {
  och: async () => {},
  ilovaSozlamasi: async () => {},
};
