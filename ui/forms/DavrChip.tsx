import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { davrMatn } from "@/domain/core/davr";
import { Ikonka } from "@/ui/icons/Ikonka";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { davrVariantlari } from "./davrVariantlari";
import type { DavrTanlovProps } from "./turlar";

/** One of the last twelve months, for the header of a page. */
export function DavrChip({ bugun, davr, onTanla }: DavrTanlovProps) {
  const { r, u } = useTema();
  const [oyna, setOyna] = useState(false);
  const matn = davrMatn(davr);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-label={`Davr: ${matn}`}
        hitSlop={(ENG_KICHIK_BOSISH - CHIP_H) / 2}
        onPress={() => setOyna(true)}
        style={({ pressed }) => [
          uslub.chip,
          { borderColor: r.chiziq, backgroundColor: r.karta },
          pressed && u.bosilgan,
        ]}
      >
        <Ikonka id="calendar.field" olcham={18} />
        <Text numberOfLines={1} style={[uslub.matn, { color: r.matn }]}>
          {matn}
        </Text>
      </Pressable>
      <TanlovOynasi
        korinadi={oyna}
        sarlavha="Davr"
        variantlar={davrVariantlari(bugun)}
        tanlangan={davr}
        onTanla={(oy) => {
          setOyna(false);
          onTanla(oy);
        }}
        onYop={() => setOyna(false)}
      />
    </>
  );
}

const CHIP_H = 36;

const uslub = StyleSheet.create({
  chip: {
    minHeight: CHIP_H,
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: oraliq.xs + 2,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1, fontSize: 14, fontWeight: "600" },
});
