/*
 * Shows a wobbling egg as one large button for trying again. A tap first signals the eggs through
 * `signallar` and then calls the page's retry, if it has one.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useKamHarakat } from "@/ui/theme/kamHarakat";
import { CHAYQAL_MS } from "./kadrlar";
import { HERO_ASOS, HERO_TUXUM, HERO_YOY } from "./olchamlar";
import { useQaytaYonish } from "./qaytaYon";
import { tuxumQaytaYon, useOflaynKartaSanash } from "./signallar";
import { TuxumRasmi, useChayqalish } from "./TuxumRasmi";

interface Props {
  /** The page's own retry. */
  onQayta?: () => void;
  kartaStil?: StyleProp<ViewStyle>;
}

/** In place of an error when there is no connection: a tap tries again. */
export function OflaynTuxumKarta({ onQayta, kartaStil }: Props) {
  useOflaynKartaSanash();
  const { burchak, yoylar } = useChayqalish(CHAYQAL_MS);
  // Reduced motion passes false here. Where the hook gives null, the arcs of the wobble are drawn
  // instead.
  const yonish = useQaytaYonish(!useKamHarakat());
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Aloqa yoʻq, qayta urinish uchun bosing"
      onPress={() => {
        tuxumQaytaYon();
        onQayta?.();
      }}
      style={[kartaStil, uslub.karta]}
    >
      <View style={uslub.ramka}>
        <TuxumRasmi tuxum={HERO_TUXUM} yoy={HERO_YOY} burchak={burchak} yoylar={yonish ?? yoylar} />
      </View>
    </Pressable>
  );
}

/**
 * `karta` comes after the caller's style, so its centring wins. The frame ignores touches, which
 * leaves the whole press to the Pressable around it.
 */
const uslub = StyleSheet.create({
  karta: { alignItems: "center", justifyContent: "center" },
  ramka: { width: HERO_ASOS, height: HERO_ASOS, pointerEvents: "none" },
});
