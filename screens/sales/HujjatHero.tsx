import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { Defs, Line, Pattern, Rect, Svg } from "react-native-svg";
import { somMatn } from "@/domain/core/pul";
import { DiagonalGradient } from "@/ui/kit/DiagonalGradient";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  yorliq: string;
  summaTiyin: number | null;
  bekor: boolean;
  /** Tiles reach over the lower edge. */
  plitkaUstida: boolean;
}

/** The amount of a document; a cancelled one is struck through and stamped. */
export function HujjatHero({ yorliq, summaTiyin, bekor, plitkaUstida }: Props) {
  const { r } = useTema();
  const rang = bekor ? r.matn2 : r.pulHeroMatn;
  const summa = somMatn(summaTiyin);
  return (
    <View style={bekor && uslub.muhrJoyi}>
      <View
        accessible
        role="group"
        aria-label={`${yorliq}: ${summa} so'm${bekor ? ", BEKOR QILINGAN" : ""}`}
        style={[
          uslub.karta,
          { backgroundColor: bekor ? r.ustun : r.pulHeroA },
          plitkaUstida && uslub.plitkaJoyi,
        ]}
      >
        {bekor ? <Yollar rang={r.karta} /> : <DiagonalGradient ranglar={[r.pulHeroA, r.pulHeroB]} />}
        <Text style={[uslub.yorliq, { color: bekor ? r.matn2 : r.pulHeroMatn2 }]}>{yorliq}</Text>
        <View style={uslub.summaQatori}>
          <View style={uslub.summa}>
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.5}
              style={[uslub.raqam, { color: rang }]}
            >
              {summa}
            </Text>
            {bekor && <View style={[uslub.chiziq, { backgroundColor: r.yomon }]} />}
          </View>
          <Text style={[uslub.som, { color: rang }]}>so'm</Text>
        </View>
      </View>
      {bekor && (
        <View aria-hidden style={[uslub.muhr, { borderColor: r.yomon, backgroundColor: r.karta }]}>
          <Text style={[uslub.muhrMatni, { color: r.yomon }]}>BEKOR QILINGAN</Text>
        </View>
      )}
    </View>
  );
}

function Yollar({ rang }: { rang: string }) {
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <Pattern id={id} width={18} height={18} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
          <Line x1={0} y1={0} x2={0} y2={18} stroke={rang} strokeWidth={10} strokeOpacity={0.35} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const uslub = StyleSheet.create({
  karta: { overflow: "hidden", borderRadius: radius.lg, padding: oraliq.xl, gap: oraliq.xs },
  plitkaJoyi: { paddingBottom: 34 + oraliq.xl },
  muhrJoyi: { marginBottom: oraliq.lg },
  yorliq: { fontSize: 15 },
  summaQatori: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  summa: { flexShrink: 1, justifyContent: "center" },
  raqam: { fontSize: 40, fontWeight: "800" },
  chiziq: { position: "absolute", left: 0, right: 0, height: 4, borderRadius: 2 },
  som: { fontSize: 18, fontWeight: "600" },
  muhr: {
    position: "absolute",
    right: oraliq.lg,
    bottom: -oraliq.md,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderWidth: 2,
    borderRadius: radius.sm,
    transform: [{ rotate: "-4deg" }],
  },
  muhrMatni: { fontSize: 15, fontWeight: "800", letterSpacing: 0.5 },
});
