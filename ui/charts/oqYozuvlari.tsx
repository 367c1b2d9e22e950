import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";

/** A value at its grid line, left of the plot. */
export function YYorligi({ y, eni, matn }: { y: number; eni: number; matn: string }) {
  const { r } = useTema();
  return (
    <View style={[uslub.y, { top: y - 8, width: eni }]}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        style={[maketMatn("oqMatn"), uslub.yMatni, { color: r.grafikOqMatn }]}
      >
        {matn}
      </Text>
    </View>
  );
}

interface XYorligiProps {
  /** Centre, from the left edge of what it stands in. */
  x: number;
  tepa: number;
  eni: number;
  matn: string;
  tanlangan: boolean;
}

/** A day under the plot. */
export function XYorligi({ x, tepa, eni, matn, tanlangan }: XYorligiProps) {
  const { r } = useTema();
  return (
    <Text
      numberOfLines={1}
      style={[
        maketMatn(tanlangan ? "oqMatnTanlangan" : "oqMatn"),
        uslub.x,
        // in a browser a text on one line is otherwise no wider than the column it stands in
        {
          left: x - eni / 2,
          top: tepa,
          width: eni,
          maxWidth: eni,
          color: tanlangan ? r.matn : r.grafikOqMatn,
        },
      ]}
    >
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  y: { position: "absolute", left: 0, pointerEvents: "none" },
  yMatni: { textAlign: "right" },
  x: { position: "absolute", textAlign: "center", pointerEvents: "none" },
});
