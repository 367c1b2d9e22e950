import { useId } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Defs, LinearGradient, Path, Stop, Svg } from "react-native-svg";
import { orqagaTema } from "@/ui/theme/palitralar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

export { otaNomi } from "./nomlar";

export const ORQAGA_KAPSULA_H = 36;
export const ORQAGA_MAX_KENGLIK = 220;
const DOIRA = 34;

interface Props {
  /** The way back, the end of a form, or a round closing cross. */
  tur: "orqa" | "bekor" | "yopish";
  matn?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function OrqagaTugma({ tur, matn = "", onPress, style }: Props) {
  const { rejim } = useTema();
  const t = orqagaTema[rejim];
  const soya = rejim === "yorug" && { boxShadow: `0px 1px 3px ${t.soya}` };

  if (tur === "yopish") {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Yopish"
        onPress={onPress}
        style={({ pressed }) => [uslub.yopish, pressed && uslub.bosilgan, style]}
      >
        <View style={[uslub.doira, { backgroundColor: t.yopishFon, borderColor: t.yopishChet }, soya]}>
          <Svg width={14} height={14} viewBox="0 0 14 14">
            <Path d="M2 2L12 12M12 2L2 12" stroke={t.yopishBelgi} strokeWidth={2} strokeLinecap="round" />
          </Svg>
        </View>
      </Pressable>
    );
  }

  const orqa = tur === "orqa";
  const nom = matn.trim();
  const yozuv = nom || (orqa ? "Orqaga" : "Bekor");
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={orqa && nom ? `Orqaga: ${nom}` : yozuv}
      onPress={onPress}
      style={({ pressed }) => [uslub.maydon, pressed && uslub.bosilgan, style]}
    >
      <View
        style={[
          uslub.kapsula,
          orqa ? uslub.orqaIchi : uslub.bekorIchi,
          { backgroundColor: t.kapsula, borderColor: t.chet },
          soya,
        ]}
      >
        {orqa && <TuxumBelgisi ranglar={t.tuxum} belgi={t.tuxumBelgi} />}
        <Text numberOfLines={1} style={[uslub.matn, { color: t.matn }]}>
          {yozuv}
        </Text>
      </View>
    </Pressable>
  );
}

/** An egg on its side, its narrow end pointing back. */
function TuxumBelgisi({ ranglar, belgi }: { ranglar: readonly string[]; belgi: string }) {
  const id = useId();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      <Svg width={24} height={20} viewBox="0 0 68 56">
        <Defs>
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={68} y2={56}>
            {ranglar.map((rang, i) => (
              <Stop key={rang} offset={i / (ranglar.length - 1)} stopColor={rang} />
            ))}
          </LinearGradient>
        </Defs>
        <Path
          d="M0 28C0 13 22 0 42 0C58 0 68 12 68 28C68 44 58 56 42 56C22 56 0 43 0 28Z"
          fill={`url(#${id})`}
        />
        <Path
          d="M40 15L27 28L40 41"
          fill="none"
          stroke={belgi}
          strokeWidth={7}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

const uslub = StyleSheet.create({
  bosilgan: { opacity: 0.6 },
  yopish: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    // The circle stands where a button of its own width would.
    marginRight: (DOIRA - ENG_KICHIK_BOSISH) / 2,
  },
  doira: {
    width: DOIRA,
    height: DOIRA,
    borderRadius: DOIRA / 2,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  maydon: {
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    alignSelf: "flex-start",
    maxWidth: ORQAGA_MAX_KENGLIK,
    flexShrink: 1,
  },
  kapsula: {
    height: ORQAGA_KAPSULA_H,
    borderRadius: ORQAGA_KAPSULA_H / 2,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
  },
  orqaIchi: { paddingLeft: 6, paddingRight: 14 },
  bekorIchi: { paddingHorizontal: 16 },
  matn: { fontSize: 16, fontWeight: "600", flexShrink: 1 },
});
