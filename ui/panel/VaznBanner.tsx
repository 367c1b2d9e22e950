import { Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";

const { broyler, shrift } = kundalikPanel;

/** Calls for the weighing of the day. */
export function VaznBanner({ matn, onPress }: { matn: string; onPress: () => void }) {
  const { r } = useTema();
  const olch = useOlch();
  const izoh = { fontSize: olch(shrift.izoh), fontWeight: "700" } as const;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Bugun vazn o'lchash kuni: ${matn}. O'lchash`}
      hitSlop={bosishKengaytmasi(olch(broyler.banner))}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.banner,
        { gap: olch(oraliq.sm), paddingHorizontal: olch(oraliq.md), backgroundColor: r.urguYumshoq },
        pressed && uslub.bosilgan,
      ]}
    >
      <Ikonka id="weight.scale.reference" olcham={olch(24)} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.75}
        style={[uslub.matn, izoh, { color: r.urguMatn }]}
      >
        {matn}
      </Text>
      <View
        style={[
          uslub.tugma,
          {
            minHeight: Math.min(ENG_KICHIK_BOSISH, olch(34)),
            paddingHorizontal: olch(oraliq.md),
            borderRadius: olch(radius.md),
            backgroundColor: r.urgu,
          },
        ]}
      >
        <Text style={[izoh, { color: r.karta }]}>O'lchash</Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  banner: { flex: 1, flexDirection: "row", alignItems: "center", borderRadius: radius.lg },
  bosilgan: { transform: [{ scale: 0.98 }] },
  matn: { flex: 1 },
  tugma: { justifyContent: "center" },
});
