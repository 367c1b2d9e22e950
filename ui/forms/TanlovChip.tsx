import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  tanlangan: boolean;
  onPress: () => void;
  matn?: string;
  /** Before the text. */
  chap?: ReactNode;
  /** Padding at the sides. */
  px?: number;
  /** For a screen reader, where the text isn't enough. */
  label?: string;
  ochiq?: boolean;
}

const BOYI = 40;
const KENGAYTMA = (ENG_KICHIK_BOSISH - BOYI) / 2;

/** One choice of a row of pills. */
export function TanlovChip({ tanlangan, onPress, matn, chap, px = 14, label, ochiq = true }: Props) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={label ?? matn}
      aria-selected={tanlangan}
      disabled={!ochiq}
      hitSlop={{ top: KENGAYTMA, bottom: KENGAYTMA }}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { paddingHorizontal: px, borderColor: r.chiziq, backgroundColor: r.karta },
        tanlangan && { borderColor: r.urgu, backgroundColor: r.urguYumshoq },
        !ochiq && uslub.yopiq,
        pressed && u.bosilgan,
      ]}
    >
      {chap}
      {matn ? (
        <Text numberOfLines={1} style={[uslub.matn, { color: tanlangan ? r.urguMatn : r.matn }]}>
          {matn}
        </Text>
      ) : null}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  chip: {
    minHeight: BOYI,
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs + 2,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  yopiq: { opacity: 0.35 },
  matn: { flexShrink: 1, fontSize: 15, fontWeight: "600" },
});
