import { Pressable, StyleSheet, View } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { amalPlitkaSoya, ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

/** How far the tiles reach over the card above them. */
const PLITKA_USTMA_UST = 34;

export interface AmalPlitka {
  kalit: string;
  matn: string;
  ikonka: GlifNomi;
  /** "urgu" or a warning. */
  rang: "urgu" | "xavf";
  yopiq: boolean;
  onPress: () => void;
}

interface Props {
  plitkalar: readonly AmalPlitka[];
  /** On the foot of a document's hero card, or small under a row. */
  korinish: "hero" | "ixcham";
}

/** What can be done to a document, side by side. */
export function AmalPlitkalari({ plitkalar, korinish }: Props) {
  const { r, rejim } = useTema();
  const hero = korinish === "hero";
  return (
    <View style={[uslub.qator, hero && uslub.heroQatori]}>
      {plitkalar.map(({ kalit, matn, ikonka, rang, yopiq, onPress }) => {
        const toq = yopiq ? r.matn3 : rang === "urgu" ? r.urguMatn : r.yomon;
        const yumshoq = yopiq ? r.oraliqFon : rang === "urgu" ? r.urguYumshoq : r.yomonYumshoq;
        const belgi = <Glif nom={yopiq ? "lock-outline" : ikonka} olcham={hero ? 26 : 20} rang={toq} />;
        return (
          <Pressable
            key={kalit}
            accessibilityRole="button"
            aria-label={matn}
            aria-disabled={yopiq}
            disabled={yopiq}
            onPress={onPress}
            style={({ pressed }) => [
              uslub.plitka,
              hero
                ? [
                    uslub.heroPlitka,
                    amalPlitkaSoya[rejim],
                    { backgroundColor: pressed ? yumshoq : r.karta, borderColor: r.chiziq },
                  ]
                : [uslub.ixcham, { backgroundColor: yumshoq }],
              pressed && uslub.bosilgan,
            ]}
          >
            {hero ? <View style={[uslub.doira, { backgroundColor: yumshoq }]}>{belgi}</View> : belgi}
            <Text
              {...BITTA_QATOR}
              style={[hero ? uslub.heroMatn : uslub.ixchamMatn, { color: hero && !yopiq ? r.matn : toq }]}
            >
              {matn}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.md },
  heroQatori: { marginTop: -PLITKA_USTMA_UST, paddingHorizontal: oraliq.md },
  plitka: { flex: 1, minHeight: ENG_KICHIK_BOSISH, alignItems: "center", justifyContent: "center" },
  bosilgan: { transform: [{ scale: 0.95 }] },
  heroPlitka: {
    gap: oraliq.sm,
    padding: oraliq.md,
    borderRadius: radius.xl,
    borderWidth: StyleSheet.hairlineWidth,
  },
  doira: { width: 52, height: 52, borderRadius: 26, alignItems: "center", justifyContent: "center" },
  heroMatn: { fontSize: 16, fontWeight: "700" },
  ixcham: { flexDirection: "row", gap: oraliq.sm, paddingHorizontal: oraliq.sm, borderRadius: radius.lg },
  ixchamMatn: { flexShrink: 1, fontSize: 15, fontWeight: "700" },
});
