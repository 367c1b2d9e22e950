import { Keyboard } from "react-native";
import type { Klaviatura } from "./turlar";

export const klaviatura: Klaviatura = {
  tingla(ish) {
    const obunalar = [
      Keyboard.addListener("keyboardDidShow", (h) => ish(h.endCoordinates.screenY)),
      Keyboard.addListener("keyboardDidHide", () => ish(null)),
    ];
    return () => {
      for (const o of obunalar) o.remove();
    };
  },
  yashir: () => Keyboard.dismiss(),
};
