import { Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  /** Stands in place of a missing icon. */
  belgiMatn?: string;
  ikonka?: IkonkaId;
  yorliq: string;
  qiymat: string;
  onPress?: () => void;
}

/** One line that names what is chosen, and opens the choice. */
export function TanlovQatori({ belgiMatn, ikonka, yorliq, qiymat, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole={onPress ? "button" : "text"}
      accessibilityLabel={`${yorliq}: ${qiymat}`}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [u.karta, uslub.qator, pressed && u.bosilgan]}
    >
      <View style={uslub.belgi}>
        {ikonka ? (
          <Ikonka id={ikonka} olcham={26} />
        ) : (
          <Text style={{ fontSize: belgi.kichik }}>{belgiMatn}</Text>
        )}
      </View>
      <Text numberOfLines={1} style={[u.matnQalin, uslub.qiymat]}>
        {qiymat}
      </Text>
      {onPress && <Glif nom="chevron-down" olcham={22} rang={r.matn2} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: oraliq.sm,
  },
  belgi: { width: 32, alignItems: "center" },
  qiymat: { flex: 1 },
});
