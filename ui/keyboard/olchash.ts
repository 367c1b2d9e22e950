import { Platform, type View } from "react-native";

type Olchanadigan = Pick<View, "measure" | "measureInWindow">;

/**
 * Where something stands on the screen, as the keyboard's edge is told. The phone counts `measureInWindow` from below
 * the status bar, though the app draws under it; the browser's `measure` takes no notice of a page drawn smaller.
 */
export function ekrandaOlcha(nima: Olchanadigan | null, ish: (tepa: number, boyi: number) => void): void {
  if (Platform.OS === "web") nima?.measureInWindow((_x, y, _eni, boyi) => ish(y, boyi));
  else nima?.measure((_x, _y, _eni, boyi, _chap, tepa) => ish(tepa, boyi));
}
