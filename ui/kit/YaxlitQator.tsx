import type { ReactNode } from "react";
import { type Insets, Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { useElon } from "./elon";

interface Props {
  yorliq: string;
  /** Read out after the label: figures of the row that it lacks. */
  qiymat?: string;
  onPress?: () => void;
  ochiq?: boolean;
  tanlangan?: boolean;
  /** Other than a button or a group; an alert is also read out when it appears or changes. */
  rol?: "link" | "alert";
  hitSlop?: number | Insets;
  style?: StyleProp<ViewStyle>;
  /** Over `style` while the finger is down. */
  bosilgan?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row or a card that a screen reader takes as one thing: a button where it leads somewhere. */
export function YaxlitQator(props: Props) {
  const { yorliq, qiymat, onPress, ochiq = true, tanlangan, rol, hitSlop, style, bosilgan, children } = props;
  const { u } = useTema();
  useElon(rol === "alert" ? yorliq : null);
  if (!onPress) {
    return (
      <View
        accessible
        role={rol ?? "group"}
        aria-label={yorliq}
        aria-valuetext={qiymat}
        aria-disabled={!ochiq || undefined}
        style={style}
      >
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole={rol === "link" ? "link" : "button"}
      aria-label={yorliq}
      aria-valuetext={qiymat}
      aria-selected={tanlangan}
      disabled={!ochiq}
      onPress={onPress}
      hitSlop={hitSlop}
      style={({ pressed }) => [style, pressed && (bosilgan ?? u.bosilgan)]}
    >
      {children}
    </Pressable>
  );
}
