import { requireOptionalNativeModule } from "expo";
import * as SystemUI from "expo-system-ui";
import { Appearance, StatusBar } from "react-native";
import type { Ekran } from "./turlar";

// The native part of expo-navigation-bar, asked directly: its script drops a call that repeats the last style, but a dialog's window or the
// way back from another app can have changed the bar meanwhile.
const navPanel = requireOptionalNativeModule<{ setStyle(uslub: string): Promise<void> }>("ExpoNavigationBar");

// Of this repository, in modules/. The ready-made package for it forbids screenshots or reports each one to the user.
const yashirish = requireOptionalNativeModule<{ yashir(yoqilsin: boolean): Promise<void> }>(
  "VexoraYashirish",
);

const jim = () => {};
const sabablar = new Set<object>();

export const ekran: Ekran = {
  tizimPanellari(belgilar, fon) {
    StatusBar.setBarStyle(belgilar === "light" ? "light-content" : "dark-content");
    // The bars are transparent: the app's own background shows through them.
    SystemUI.setBackgroundColorAsync(fon).catch(jim);
    navPanel?.setStyle(belgilar).catch(jim);
  },
  sxema: (rejim) => Appearance.setColorScheme(rejim),
  yashir() {
    // The lock and a page with a password can ask for it at the same time
    const sabab = {};
    sabablar.add(sabab);
    yashirish?.yashir(true).catch(jim);
    return () => {
      if (sabablar.delete(sabab) && sabablar.size === 0) yashirish?.yashir(false).catch(jim);
    };
  },
};
