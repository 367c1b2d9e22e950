/*
 * Stacks a figure with its unit between optional small texts above and below. Long figures shrink
 * to stay on one line, so neighbouring columns keep their height. With yashirin set, a fixed text
 * takes the figure's place, while the texts around it stay.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { JamiUstunProps } from "./turlar";

/**
 * The font size from which a figure gets the heaviest weight and tighter letters: the default 26
 * does, while 18 gets the plain bold style.
 */
const KATTA = 19;

/** One total of several that stand side by side. */
export function JamiUstun(props: JamiUstunProps) {
  // With the default flex of 1, columns in a row share its width equally; a larger number takes a
  // larger share.
  const { son, birlik, tepa, yorliq, izoh, rang, izohRang, olcham = 26, flex = 1 } = props;
  const { r } = useTema();
  const kichik = [uslub.kichik, { color: r.matn2 }];
  return (
    <View style={[uslub.ustun, { flex }, props.chiziq && [uslub.chiziq, { borderLeftColor: r.chiziq }]]}>
      {tepa ? <Text style={kichik}>{tepa}</Text> : null}
      {props.yashirin ? (
        <Text numberOfLines={1} style={[uslub.yashirin, { color: r.matn3 }]}>
          ruxsat yo'q
        </Text>
      ) : (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={[olcham >= KATTA ? uslub.kattaSon : uslub.son, { fontSize: olcham, color: rang ?? r.matn }]}
        >
          {son}
          {birlik ? <Text style={[uslub.birlik, { color: r.matn2 }]}> {birlik}</Text> : null}
        </Text>
      )}
      {yorliq ? <Text style={kichik}>{yorliq}</Text> : null}
      {izoh ? (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[uslub.izoh, { color: izohRang ?? r.matn2 }]}
        >
          {izoh}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The unit is nested in the figure's text and would inherit its tight letter spacing, so birlik
 * sets it back to 0.
 */
const uslub = StyleSheet.create({
  ustun: { minWidth: 0 },
  chiziq: { borderLeftWidth: 1, paddingLeft: oraliq.md },
  kichik: { fontSize: 13 },
  yashirin: { fontSize: 17, fontWeight: "600" },
  kattaSon: { fontWeight: "800", letterSpacing: -0.8 },
  son: { fontWeight: "700" },
  birlik: { fontSize: 15, fontWeight: "600", letterSpacing: 0 },
  izoh: { fontSize: 12 },
});
