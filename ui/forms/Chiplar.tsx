import { Pressable, StyleSheet, View } from "react-native";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import type { ChiplarProps } from "./turlar";

export function Chiplar<K extends string>({ variantlar, tanlangan, onTanla, ochiqmi }: ChiplarProps<K>) {
  const { r, u } = useTema();
  return (
    <View style={uslub.qator}>
      {variantlar.map(({ kalit, nom }) => {
        const shu = kalit === tanlangan;
        const ochiq = ochiqmi?.(kalit) ?? true;
        const fon = shu ? r.urguYumshoq : ochiq ? r.karta : r.ustun;
        const rang = shu ? r.urguMatn : ochiq ? r.matn : r.matn2;
        return (
          <Pressable
            key={kalit}
            accessibilityRole="button"
            aria-selected={shu}
            disabled={!ochiq}
            onPress={() => onTanla(kalit)}
            style={[uslub.chip, { backgroundColor: fon, borderColor: shu ? r.urgu : r.chiziq }]}
          >
            <Text {...BITTA_QATOR} style={[u.matnQalin, { color: rang }]}>
              {shu && "✓ "}
              {nom}
              {!ochiq && " (kiritilgan)"}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    maxWidth: "100%",
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    borderRadius: radius.toliq,
    borderWidth: 1.5,
  },
});
