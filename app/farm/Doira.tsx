import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { DoiraTana, type DoiraXojaligi } from "./DoiraTana";
import { useDoiraTema } from "./doiraTemasi";
import { xojalikQisqaNom, xojalikRangi } from "./qiyofa";
import { yangiXojalikmi } from "./yangiXojalik";

/** Sizes of a circle in the row of farms. */
export const DOIRA = { katak: 70, tana: { olcham: 64, qalinlik: 3, shrift: 18 } } as const;

const BOSIB_TURISH_MS = 350;
/** How far the glow of a new farm reaches beyond its circle. */
const NUR = 6;

export function QoshishDoira({ onPress }: { onPress: () => void }) {
  const { u } = useTema();
  const d = useDoiraTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Yangi xo'jalik"
      onPress={onPress}
      style={({ pressed }) => [uslub.katak, pressed && u.bosilgan]}
    >
      <View style={[uslub.qoshish, { borderColor: d.qoshishChiziq, backgroundColor: d.qoshishFon }]}>
        <Glif nom="plus" olcham={28} rang={d.qoshishMatn} />
      </View>
      <DoiraNomi matn="Xo'jalik" rang={d.qoshishMatn} />
    </Pressable>
  );
}

interface Props {
  x: DoiraXojaligi;
  tanlangan: boolean;
  onPress: () => void;
  /** Opens the farm's menu; null where it would be empty. */
  onMenyu: (() => void) | null;
  onJoy: (chap: number) => void;
}

export function Doira({ x, tanlangan, onPress, onMenyu, onJoy }: Props) {
  const { u } = useTema();
  const d = useDoiraTema();
  const yangi = yangiXojalikmi(x.id);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={x.nom}
      accessibilityHint={onMenyu ? "Bosib turing — xo'jalik menyusi" : undefined}
      aria-selected={tanlangan}
      onPress={onPress}
      delayLongPress={BOSIB_TURISH_MS}
      onLongPress={onMenyu ?? undefined}
      onLayout={(hodisa) => onJoy(hodisa.nativeEvent.layout.x)}
      style={({ pressed }) => [uslub.katak, pressed && u.bosilgan]}
    >
      <View>
        {yangi && tanlangan && (
          <View style={[uslub.nur, { backgroundColor: d.ranglar[xojalikRangi(x)].halqa[0] }]} />
        )}
        <DoiraTana x={x} tanlangan={tanlangan} {...DOIRA.tana} />
        {yangi && (
          <View style={[uslub.yangi, { backgroundColor: d.yangiFon, borderColor: d.varaq }]}>
            <Text allowFontScaling={false} style={[uslub.yangiMatni, { color: d.yangiMatn }]}>
              YANGI
            </Text>
          </View>
        )}
      </View>
      <DoiraNomi matn={xojalikQisqaNom(x.nom)} rang={d.matn} qalin={tanlangan} />
    </Pressable>
  );
}

/** The caption of a circle. */
export function DoiraNomi({ matn, rang, qalin = false }: { matn: string; rang: string; qalin?: boolean }) {
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={[uslub.nom, { color: rang, fontWeight: qalin ? "700" : "500" }]}
    >
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  katak: { width: DOIRA.katak, alignItems: "center", gap: 6 },
  qoshish: {
    width: DOIRA.tana.olcham,
    height: DOIRA.tana.olcham,
    borderRadius: DOIRA.tana.olcham / 2,
    borderWidth: 2,
    borderStyle: "dashed",
    alignItems: "center",
    justifyContent: "center",
  },
  nur: {
    position: "absolute",
    top: -NUR,
    right: -NUR,
    bottom: -NUR,
    left: -NUR,
    borderRadius: DOIRA.tana.olcham,
    opacity: 0.15,
  },
  yangi: {
    position: "absolute",
    top: -oraliq.xs,
    right: -oraliq.sm,
    borderRadius: oraliq.sm,
    borderWidth: 1.5,
    paddingHorizontal: 5,
    paddingVertical: 1,
  },
  yangiMatni: { fontSize: 10, fontWeight: "800" },
  nom: { fontSize: 13, maxWidth: "100%", textAlign: "center" },
});
