import { isLoaded, loadAsync } from "expo-font";
import type { Shriftlar } from "./turlar";

export const shriftlar: Shriftlar = {
  yukla: (toplam) => loadAsync(toplam),
  bormi: (oila) => isLoaded(oila),
};
