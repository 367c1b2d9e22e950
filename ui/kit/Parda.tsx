import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

interface Props {
  yorliq?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The page around a sheet or a menu: a tap there closes it. */
export function Parda({ yorliq = "Yopish", onPress, style }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      onPress={onPress}
      style={[uslub.parda, style]}
    />
  );
}

const uslub = StyleSheet.create({
  // A browser gives it the focus as the sheet opens, and would frame the whole page
  parda: { flex: 1, outlineStyle: "solid", outlineWidth: 0 },
});
