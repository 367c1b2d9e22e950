import kodlar from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json";
import type { StyleProp, TextStyle } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { ShriftBelgisi } from "@/ui/theme/ShriftBelgisi";

interface Props {
  nom: GlifNomi;
  olcham: number;
  rang: string;
  style?: StyleProp<TextStyle>;
}

/** Drawn by hundreds in long lists: the icon package's own component costs three for each glyph. */
export function Glif({ nom, ...qolgani }: Props) {
  return <ShriftBelgisi oila="material-community" kod={kodlar[nom]} {...qolgani} />;
}

/** Whether a name that came from outside is a glyph's. */
export const glifNomimi = (nom: string | null | undefined): nom is GlifNomi =>
  !!nom && Object.hasOwn(kodlar, nom);
