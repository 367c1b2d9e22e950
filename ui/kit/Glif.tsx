// Its own module: the package's index would put the fonts of all its icon sets into the app.
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import type { StyleProp, TextStyle } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";

interface Props {
  nom: GlifNomi;
  olcham: number;
  rang: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the icon font. To a screen reader it would be a letter without a name, so it stays hidden. */
export function Glif({ nom, olcham, rang, style }: Props) {
  return (
    <MaterialCommunityIcons
      name={nom}
      size={olcham}
      color={rang}
      style={style}
      aria-hidden
      importantForAccessibility="no"
    />
  );
}
