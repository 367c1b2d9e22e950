import type { Shriftlar } from "./turlar";

/** The app carries its fonts in it: Android knows each by its name, and there is nothing to load. */
export const shriftlar: Shriftlar = {
  yukla: async () => {},
  bormi: () => true,
};
