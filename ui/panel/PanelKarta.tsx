import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { KARTA_BOSILGAN } from "@/ui/kit/kartaUslubi";

interface Props {
  onPress?: () => void;
  a11y: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function PanelKarta({ onPress, a11y, style, children }: Props) {
  if (!onPress) {
    return (
      <View accessible accessibilityLabel={a11y} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={a11y}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && KARTA_BOSILGAN]}
    >
      {children}
    </Pressable>
  );
}
