import type { ReactNode } from "react";
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { useTema } from "@/ui/theme/tema";

interface Props {
  yorliq: string;
  onPress?: () => void;
  ochiq?: boolean;
  tanlangan?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Over `style` while the finger is down. */
  bosilgan?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row or a card that a screen reader takes as one thing: a button where it leads somewhere. */
export function YaxlitQator({ yorliq, onPress, ochiq = true, tanlangan, style, bosilgan, children }: Props) {
  const { u } = useTema();
  if (!onPress) {
    return (
      <View accessible role="group" aria-label={yorliq} aria-disabled={!ochiq || undefined} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={yorliq}
      aria-selected={tanlangan}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && (bosilgan ?? u.bosilgan)]}
    >
      {children}
    </Pressable>
  );
}
