import type { RasmTanlash } from "./turlar";

export const rasmTanlash: RasmTanlash = {
  kameraSora: async () => true,
  galereyaSora: async () => true,
  kamera: async () => ({ tur: "bekor" }),
  galereya: async () => ({ tur: "bekor" }),
};
