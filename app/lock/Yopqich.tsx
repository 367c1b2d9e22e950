import { StyleSheet, View } from "react-native";
import { Brend } from "@/ui/page/Brend";
import { useTema } from "@/ui/theme/tema";

/** Lies over everything while the app is out of sight. */
export function Yopqich() {
  const { r } = useTema();
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[uslub.yopqich, { backgroundColor: r.sahifa }]}
    >
      <Brend katta />
    </View>
  );
}

const uslub = StyleSheet.create({
  yopqich: {
    ...StyleSheet.absoluteFill,
    zIndex: 10000,
    elevation: 10000,
    alignItems: "center",
    justifyContent: "center",
  },
});
