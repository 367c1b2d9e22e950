import { Platform, type View } from "react-native";

type Olchanadigan = Pick<View, "measure" | "measureInWindow">;

/**
 * Where something stands on the screen, as the keyboard's edge is told. Whether the phone counts `measureInWindow`
 * from below the status bar hangs on a setting of the build, though the app always draws under it; the browser's
 * `measure` takes no notice of a page drawn smaller.
 */
export function ekrandaOlcha(
  nima: Olchanadigan | null,
  ish: (tepa: number, boyi: number, chap: number) => void,
): void {
  if (Platform.OS === "web") nima?.measureInWindow((chap, tepa, _eni, boyi) => ish(tepa, boyi, chap));
  else nima?.measure((_x, _y, _eni, boyi, chap, tepa) => ish(tepa, boyi, chap));
}
