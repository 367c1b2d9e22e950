import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { useElon } from "./elon";

interface Props {
  matn: string | null | undefined;
  style?: StyleProp<TextStyle>;
}

/** A small line that is also read out when it appears or changes; nothing without a text. */
export function ElonMatni({ matn, style }: Props) {
  const { u } = useTema();
  useElon(matn);
  if (!matn) return null;
  return (
    <Text role="status" style={[u.izoh, style]}>
      {matn}
    </Text>
  );
}
