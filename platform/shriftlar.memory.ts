import type { Shriftlar } from "./turlar";

export const shriftlar: Shriftlar = {
  yukla: async () => {},
  bormi: () => true,
};
