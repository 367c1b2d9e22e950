import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { Ikonka } from "./Ikonka";
import { IKONKA_IDLAR, type IkonkaId } from "./ikonkalar";

interface Props {
  /** An icon id; any other text, an emoji as a rule, is drawn as it stands. */
  belgi?: string | null;
  olcham: number;
  style?: StyleProp<ViewStyle>;
  /** For the emoji alone. */
  matnUslubi?: StyleProp<TextStyle>;
}

export function BelgiChiz({ belgi, olcham, style, matnUslubi }: Props) {
  if (!belgi) return null;
  if (IKONKA_IDLAR.has(belgi)) return <Ikonka id={belgi as IkonkaId} olcham={olcham} style={style} />;
  return (
    <Text aria-hidden style={[{ fontSize: 0.85 * olcham }, matnUslubi, style]}>
      {belgi}
    </Text>
  );
}
