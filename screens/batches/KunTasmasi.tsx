/*
 * Lets the user pick a day from a horizontal strip and keeps the chosen one in view. The component
 * holds no selection: a press reports the day through onTanla, and the new kun prop then recolours
 * the cells and moves the strip. The scroll position is calculated from fixed cell measures, not
 * measured on screen.
 */
import { useEffect, useRef } from "react";
import { Pressable, ScrollView, StyleSheet } from "react-native";
import { vaqt } from "@/platform/vaqt";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";

/**
 * The cell width and gap feed both the styles and the scroll sum, so they must change together.
 * One step is 52 + 8 = 60, which makes CHAPDA 120.
 */
const ENI = 52;
const ORALIQ = 8;
/** The chosen day stands two places from the left. */
const CHAPDA = 2 * (ENI + ORALIQ);

interface Props {
  kunlar: readonly number[];
  kun: number;
  bugun: number | null;
  onTanla: (kun: number) => void;
}

/** All days of the batch side by side. */
export function KunTasmasi({ kunlar, kun, bugun, onTanla }: Props) {
  const { r } = useTema();
  const tasma = useRef<ScrollView>(null);
  const joy = kunlar.indexOf(kun);
  // Index 5 scrolls to 5 * 60 - 120 = 180; index 1 would give -60 and is held at 0. The effect
  // runs again only when the index changes. What vaqt.taymer returns is handed to React as the
  // cleanup.
  useEffect(() => {
    if (joy < 0) return;
    // The strip can only move once it has been laid out
    return vaqt.taymer(
      () => tasma.current?.scrollTo({ x: Math.max(0, joy * (ENI + ORALIQ) - CHAPDA), animated: false }),
      0,
    );
  }, [joy]);
  return (
    <ScrollView
      ref={tasma}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={uslub.qator}
    >
      {kunlar.map((k) => {
        const shu = k === kun;
        // Being chosen wins over being today, since the chosen cell has a dark-on-light scheme
        // swapped: its text takes the colour that is the background elsewhere.
        const son = shu ? r.karta : k === bugun ? r.matn2 : r.matn;
        return (
          <Pressable
            key={k}
            accessibilityRole="button"
            accessibilityLabel={`${k}-kun`}
            aria-selected={shu}
            onPress={() => onTanla(k)}
            style={[uslub.kun, { backgroundColor: shu ? r.matn : r.karta }]}
          >
            <Text style={[uslub.son, { color: son }]}>{k}</Text>
            <Text style={[uslub.izoh, { color: shu ? r.karta : r.matn2 }]}>
              {k === bugun ? "bugun" : "kun"}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const uslub = StyleSheet.create({
  qator: { gap: ORALIQ },
  kun: {
    width: ENI,
    minHeight: ENG_KICHIK_BOSISH,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
  },
  son: { fontSize: 17, fontWeight: "700" },
  izoh: { fontSize: 12 },
});
