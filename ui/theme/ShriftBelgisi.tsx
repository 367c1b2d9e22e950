import { type StyleProp, Text, type TextStyle } from "react-native";
import { shriftlar } from "@/platform/shriftlar";
import { ikonkaShriftlari } from "./shriftFayllari";

// Nobody waits for them: the place of an icon stays empty till then
shriftlar.yukla(ikonkaShriftlari, "ikonka").catch(() => {});

interface Props {
  oila: "material-community" | "ionicons";
  kod: number;
  olcham: number;
  rang: string;
  style?: StyleProp<TextStyle>;
}

/** A character of an icon font. To a screen reader it would be a letter without a name, so it stays hidden. */
export function ShriftBelgisi({ oila, kod, olcham, rang, style }: Props) {
  return (
    <Text
      aria-hidden
      importantForAccessibility="no"
      allowFontScaling={false}
      style={[
        { fontSize: olcham, color: rang },
        style,
        { fontFamily: oila, fontWeight: "normal", fontStyle: "normal" },
      ]}
    >
      {String.fromCodePoint(kod)}
    </Text>
  );
}
