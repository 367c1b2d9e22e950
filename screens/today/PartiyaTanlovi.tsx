/*
 * Shows the chosen batch as a chip and opens a window with the choices when it is pressed. Only
 * whether the window is open is kept here. The choice itself belongs to the parent, which gets the
 * picked id through onTanla and hands back the new name and id.
 */
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  /** The chosen batch, as the chip names it. */
  matn: string;
  variantlar: TanlovVarianti[];
  tanlangan: string;
  onTanla: (id: string) => void;
}

/** Beside a page's title: the batch that the page is about. */
export function PartiyaTanlovi({ matn, variantlar, tanlangan, onTanla }: Props) {
  const { r, u } = useTema();
  const [oyna, setOyna] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-label={`Partiya: ${matn}`}
        hitSlop={(ENG_KICHIK_BOSISH - CHIP_H) / 2}
        onPress={() => setOyna(true)}
        style={({ pressed }) => [
          uslub.chip,
          { borderColor: r.chiziq, backgroundColor: r.karta },
          pressed && u.bosilgan,
        ]}
      >
        <Text numberOfLines={1} style={[uslub.matn, { color: r.matn }]}>
          {matn}
        </Text>
        <Glif nom="chevron-down" olcham={18} rang={r.matn2} />
      </Pressable>
      <TanlovOynasi
        korinadi={oyna}
        sarlavha="Partiya"
        variantlar={variantlar}
        tanlangan={tanlangan}
        onTanla={(id) => {
          // The window's visibility hangs on oyna alone, so a pick has to close it here; this also
          // covers picking the batch that is already chosen, where the parent may have nothing to
          // change.
          setOyna(false);
          onTanla(id);
        }}
        onYop={() => setOyna(false)}
      />
    </>
  );
}

/**
 * The hitSlop above makes up what the chip lacks to the smallest touch size, half on each side:
 * for a size of 44 that would be (44 - 36) / 2 = 4. The constant may stand below the component
 * because it is read only on render.
 */
const CHIP_H = 36;

/**
 * The chip takes at most 55% of the width, which leaves room for the title. Inside it the name
 * shrinks and is cut to one line, and the chevron stays in view.
 */
const uslub = StyleSheet.create({
  chip: {
    minHeight: CHIP_H,
    maxWidth: "55%",
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingLeft: oraliq.md,
    paddingRight: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1, fontSize: 14, fontWeight: "600" },
});
