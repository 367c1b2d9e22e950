import { Linking } from "react-native";
import type { Havolalar } from "./turlar";

export const havolalar: Havolalar = {
  async och(manzil) {
    // An address can come from the server: nothing but a web page or a package may be opened by it.
    if (!/^https:\/\//i.test(manzil)) throw new Error("Havola https emas");
    await Linking.openURL(manzil);
  },
  async qongiroq(telefon) {
    await Linking.openURL(`tel:${telefon.replace(/[^\d+]/g, "")}`);
  },
  ilovaSozlamasi: () => Linking.openSettings(),
};
