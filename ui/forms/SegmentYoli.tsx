import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { KalitNom } from "@/domain/core/turlar";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

const SEGMENT = 40;

interface Props<K extends string> {
  variantlar: readonly KalitNom<K>[];
  tanlangan: K | null;
  onTanla: (kalit: K) => void;
  rol: "radio" | "tab";
  /** The track behind the segments and the space between its edge and them. */
  yol: { fon: string; radius: number; ichki: number };
  /** Draws one segment; it fills the 40 in the middle of what the thumb can hit. */
  chiz: (v: KalitNom<K>, holat: { shu: boolean; bosilgan: boolean; i: number }) => ReactNode;
}

/** Options side by side on one track. The pressables are higher than the track, which the eye doesn't see. */
export function SegmentYoli<K extends string>({ variantlar, tanlangan, onTanla, rol, yol, chiz }: Props<K>) {
  const { fon, radius, ichki } = yol;
  const chet = (ENG_KICHIK_BOSISH - SEGMENT) / 2 - ichki;
  return (
    <View
      accessibilityRole={rol === "radio" ? "radiogroup" : "tablist"}
      style={[uslub.qator, { gap: ichki, paddingHorizontal: ichki }]}
    >
      <View style={[uslub.yol, { top: chet, bottom: chet, backgroundColor: fon, borderRadius: radius }]} />
      {variantlar.map((v, i) => {
        const shu = v.kalit === tanlangan;
        return (
          <Pressable
            key={v.kalit}
            accessibilityRole={rol}
            aria-label={v.nom}
            aria-selected={shu}
            aria-checked={rol === "radio" ? shu : undefined}
            onPress={() => onTanla(v.kalit)}
            style={uslub.segment}
          >
            {({ pressed }) => chiz(v, { shu, bosilgan: pressed, i })}
          </Pressable>
        );
      })}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row" },
  yol: { position: "absolute", left: 0, right: 0 },
  segment: { flex: 1, minHeight: ENG_KICHIK_BOSISH, paddingVertical: (ENG_KICHIK_BOSISH - SEGMENT) / 2 },
});
