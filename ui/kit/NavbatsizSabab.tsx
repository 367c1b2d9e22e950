import { StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useElon } from "./elon";

/** Says under a closed button why it can't be pressed now. */
export function NavbatsizSabab({ sabab }: { sabab: string | null }) {
  const { u } = useTema();
  useElon(sabab);
  if (sabab === null) return null;
  return (
    <Text role="status" style={[u.izoh, uslub.sabab]}>
      {sabab}
    </Text>
  );
}

const uslub = StyleSheet.create({ sabab: { marginTop: oraliq.xs, textAlign: "center" } });
