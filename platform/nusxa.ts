import { requireOptionalNativeModule } from "expo";
import type { Nusxa } from "./turlar";

// Of this repository, in modules/: the ready-made package can't mark a text as secret.
const taxta = requireOptionalNativeModule<{ nusxala(matn: string, maxfiy: boolean): Promise<void> }>(
  "VexoraNusxa",
);

export const nusxa: Nusxa = {
  async nusxala(matn, { maxfiy = false } = {}) {
    if (!taxta) throw new Error("Nusxa olib bo'lmadi");
    await taxta.nusxala(matn, maxfiy);
  },
};
