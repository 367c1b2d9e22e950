import { StyleSheet, View } from "react-native";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema, VARAQ_CHETI } from "./doiraTemasi";

interface Props {
  matn: string;
  onOrtga: () => void;
  tur?: "bekor" | "orqa";
}

/** The top of every page of the sheet but the first. */
export function SahifaSarlavha({ matn, onOrtga, tur = "bekor" }: Props) {
  const d = useDoiraTema();
  return (
    <View style={uslub.qator}>
      <OrqagaTugma tur={tur} onPress={onOrtga} style={uslub.tugma} />
      <Text accessibilityRole="header" numberOfLines={1} style={[uslub.matn, { color: d.matn }]}>
        {matn}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingHorizontal: VARAQ_CHETI,
    paddingVertical: oraliq.sm,
  },
  tugma: { flexShrink: 0 },
  matn: { flex: 1, fontSize: 22, fontWeight: "800" },
});
