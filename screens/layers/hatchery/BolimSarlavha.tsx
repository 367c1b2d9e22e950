import { StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The heading of a section of the hatchery; red where something is overdue. */
export function BolimSarlavha({ matn, qizil = false }: { matn: string; qizil?: boolean }) {
  const { r } = useTema();
  return (
    <Text accessibilityRole="header" style={[uslub.matn, { color: qizil ? r.yomon : r.matn2 }]}>
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  matn: {
    fontSize: 13,
    fontWeight: "700",
    textTransform: "uppercase",
    letterSpacing: 0.3,
    marginTop: oraliq.sm,
  },
});
