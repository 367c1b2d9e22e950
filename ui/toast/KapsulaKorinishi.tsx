import { type ComponentProps, useEffect, useRef, useState } from "react";
import { Animated, PanResponder, StyleSheet, useWindowDimensions, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { useElon } from "@/ui/kit/elon";
import { kapsulaTema } from "@/ui/theme/palitralar";
import { suvMatn } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { CHIZIQ_UZUNLIGI, useKapsulaHarakati } from "./harakat";
import {
  BOSH_BOYI,
  type KapsulaJoyi,
  kapsulaBoshSiljishi,
  kapsulaSurishi,
  kapsulaYopiladimi,
} from "./joylashuv";
import { kapsulaMatnJoyi } from "./matnSigdirish";
import type { JoriyKapsula, KapsulaVarianti } from "./turlar";
import { KAPSULA_OGOH_ENG_KOP_QATOR } from "./vaqtlar";

const SHAKL = {
  toliq: { boyi: 60, radius: 30, doira: 40, belgi: 22, oraliq: 11, tikPad: 9, chapPad: 10, ongPad: 12 },
  kichik: { boyi: 48, radius: 24, doira: 34, belgi: 19, oraliq: 9, tikPad: 6, chapPad: 7, ongPad: 20 },
};
const CHET = 14;
const ENG_KENG = 420;
const SARLAVHA = 15.5;
const KONTEKST = 13;
const QIYMAT = 20;
const QIYMAT_HARF = -0.2;
/** Of the capsule's width, what neither texts, value nor icon take. */
const BOSH_JOY = 41;

const SOAT_MILLARI = "M12 6.5V12l3.5 2.2";
const TASDIQ = "M5 12.5l4.6 4.6L19 7.5";
const UNDOV = "M12 5v8.5M12 18.8v.2";

interface Props extends KapsulaJoyi {
  k: JoriyKapsula;
  variant: KapsulaVarianti;
  ekranEni: number;
  kamHarakat: boolean;
  onYop: () => void;
}

/** The capsule that grows out of the camera's cut-out and shrinks back into it. */
export function KapsulaKorinishi({ k, variant, ekranEni, tepa, halqaMarkaz, kamHarakat, onYop }: Props) {
  const { rejim } = useTema();
  const { fontScale } = useWindowDimensions();
  const rang = kapsulaTema[variant][rejim][k.turi === "navbat" || k.turi === "ogoh" ? "sariq" : "yashil"];
  const o = SHAKL[k.shakl];
  const eni = Math.min(ekranEni - 2 * CHET, ENG_KENG);
  const harakat = useKapsulaHarakati({
    k,
    variant,
    kamHarakat,
    boshSiljishi: kapsulaBoshSiljishi({ tepa, halqaMarkaz, balandlik: o.boyi, boshY: BOSH_BOYI }),
  });
  const tegish = useTegish(harakat.sur, harakat.qaytar, onYop);

  const yorliq = [k.sarlavha, k.kontekst, k.qiymat].filter(Boolean).join(". ");
  useElon(yorliq);

  const ogohmi = k.turi === "ogoh";
  const joy = kapsulaMatnJoyi({
    sarlavha: k.sarlavha,
    kontekst: k.kontekst,
    qiymat: k.qiymat,
    joy: (eni - o.doira - BOSH_JOY) / fontScale,
    oraliq: SHAKL.toliq.oraliq,
    sarlavhaShrift: SARLAVHA,
    kontekstShrift: KONTEKST,
    asos: QIYMAT,
    harf: QIYMAT_HARF,
    kontekstKopQator: ogohmi,
  });
  const sarlavha = (
    <Text
      numberOfLines={ogohmi || !k.qiymat ? 2 : 1}
      style={[uslub.sarlavha, { fontSize: joy.sarlavhaShrift, color: rang.sarlavha }]}
    >
      {k.sarlavha}
    </Text>
  );
  const qiymat = k.qiymat ? (
    <Text
      numberOfLines={1}
      style={[uslub.qiymat, suvMatn("manrope", joy.qiymatShrift), { color: rang.qiymat }]}
    >
      {k.qiymat}
    </Text>
  ) : null;

  return (
    <View style={uslub.oyna}>
      {harakat.halqalar.map((progress, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: always the same two rings
        <Halqa key={i} qiymat={progress} markaz={halqaMarkaz} rang={rang.halqa} />
      ))}
      <Animated.View
        {...tegish}
        accessible
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        accessibilityLabel={yorliq}
        style={[
          uslub.kapsula,
          k.shakl === "toliq" ? { width: eni } : { maxWidth: eni },
          {
            marginTop: tepa,
            minHeight: o.boyi,
            borderRadius: o.radius,
            gap: o.oraliq,
            paddingVertical: o.tikPad,
            paddingLeft: o.chapPad,
            paddingRight: o.ongPad,
            backgroundColor: rang.fon,
            shadowColor: rang.soya,
          },
          harakat.uslub,
        ]}
      >
        <View
          style={[
            uslub.doira,
            { width: o.doira, height: o.doira, borderRadius: o.doira / 2, backgroundColor: rang.belgiFon },
          ]}
        >
          <Svg width={o.belgi} height={o.belgi} viewBox="0 0 24 24">
            <ChizilganYol
              d={k.muammo ? UNDOV : k.turi === "navbat" ? SOAT_MILLARI : TASDIQ}
              stroke={rang.belgi}
              strokeWidth={3}
              strokeLinecap="round"
              strokeLinejoin="round"
              strokeDasharray={[CHIZIQ_UZUNLIGI, CHIZIQ_UZUNLIGI]}
              strokeDashoffset={harakat.chiziq}
              fill="none"
            />
          </Svg>
        </View>
        <View style={k.shakl === "toliq" ? uslub.ustun : uslub.torUstun}>
          {joy.joylashuv === "ustma" ? (
            <View style={uslub.birinchiQator}>
              {sarlavha}
              {qiymat}
            </View>
          ) : (
            sarlavha
          )}
          {k.kontekst ? (
            <Text
              numberOfLines={ogohmi ? KAPSULA_OGOH_ENG_KOP_QATOR : 1}
              style={[uslub.kontekst, { fontSize: joy.kontekstShrift, color: rang.kontekst }]}
            >
              {k.kontekst}
            </Text>
          ) : null}
        </View>
        {joy.joylashuv === "yonma" && qiymat}
      </Animated.View>
    </View>
  );
}

/** Animations mark what they move as not `collapsable`; a browser's drawing knows no such attribute. */
const ChizilganYol = Animated.createAnimatedComponent(
  ({ collapsable: _, ...yol }: ComponentProps<typeof Path> & { collapsable?: boolean }) => <Path {...yol} />,
);

function useTegish(sur: (siljish: number) => void, qaytar: () => void, onYop: () => void) {
  const yop = useRef(onYop);
  useEffect(() => {
    yop.current = onYop;
  }, [onYop]);
  const [pan] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderMove: (_, { dy }) => sur(kapsulaSurishi(dy)),
      onPanResponderRelease(_, { dx, dy, vy }) {
        if (kapsulaYopiladimi(dx, dy, vy)) yop.current();
        else qaytar();
      },
      onPanResponderTerminate: qaytar,
    }),
  );
  return pan.panHandlers;
}

/** A ripple around the cut-out. */
export function Halqa({ qiymat, markaz, rang }: { qiymat: Animated.Value; markaz: number; rang: string }) {
  return (
    <Animated.View
      style={[
        uslub.halqa,
        {
          top: markaz - HALQA / 2,
          borderColor: rang,
          opacity: qiymat.interpolate({ inputRange: [0, 1], outputRange: [0.9, 0] }),
          transform: [{ scale: qiymat.interpolate({ inputRange: [0, 1], outputRange: [1, 4.4] }) }],
        },
      ]}
    />
  );
}

const HALQA = 18;

const uslub = StyleSheet.create({
  oyna: { ...StyleSheet.absoluteFill, alignItems: "center", pointerEvents: "box-none" },
  halqa: {
    position: "absolute",
    width: HALQA,
    height: HALQA,
    borderRadius: HALQA / 2,
    borderWidth: 2,
    pointerEvents: "none",
  },
  kapsula: {
    flexDirection: "row",
    alignItems: "center",
    shadowOpacity: 0.18,
    shadowRadius: 18,
    shadowOffset: { width: 0, height: 6 },
    elevation: 6,
  },
  doira: { alignItems: "center", justifyContent: "center" },
  ustun: { flex: 1, minWidth: 0 },
  torUstun: { flexShrink: 1 },
  birinchiQator: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  sarlavha: { flexShrink: 1, fontWeight: "700", lineHeight: 18.6 },
  kontekst: { marginTop: 2, lineHeight: 16.25 },
  qiymat: { letterSpacing: QIYMAT_HARF, paddingRight: 8, fontVariant: ["tabular-nums"] },
});
