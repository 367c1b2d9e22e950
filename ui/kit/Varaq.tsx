/*
 * Draws a sheet at the bottom of a window of its own, below a pressable area that closes it. The
 * props pass whole to an inner component, which stacks the free area, the header, the content and
 * an optional call to action. Visibility stays with the caller: each way of closing only calls
 * `onYop`.
 */
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import type { VaraqProps } from "./oynaTurlari";
import { Parda } from "./Parda";
import { PASTKI_OYNA, TemaModal } from "./TemaModal";

/** The bottom sheet. Long content scrolls by itself: the sheet only shrinks it. */
export function Varaq(props: VaraqProps) {
  return (
    <TemaModal {...PASTKI_OYNA} visible={props.korinadi} onRequestClose={props.onYop}>
      <Ichi {...props} />
    </TemaModal>
  );
}

/**
 * Later entries of the style list win, so `fon` and the radius of `bezak` override the theme's
 * sheet. `bezak.orqa` comes first among the children and so lies behind them.
 */
function Ichi({ onYop, katta = false, fon, bezak, children, cta, ...nomlar }: VaraqProps) {
  const { r, u } = useTema();
  const { top, bottom } = useSafeAreaInsets();
  // `StatusBar.currentHeight` is there on Android only. With an inset of 0 and a bar of 24, the
  // space kept free is 24 plus `oraliq.sm`; a larger `bezak.tepaMin` replaces it.
  const tepa = Math.max(top, StatusBar.currentHeight ?? 0) + oraliq.sm;
  return (
    <KlaviaturaQobiq style={u.qoplama}>
      <Parda onPress={onYop} style={{ minHeight: Math.max(bezak?.tepaMin ?? 0, tepa) }} />
      <View
        style={[
          u.pastkiOyna,
          uslub.varaq,
          { paddingBottom: bottom + oraliq.lg },
          katta && uslub.katta,
          fon !== undefined && { backgroundColor: fon },
          bezak && uslub.kesilgan,
          bezak?.radius !== undefined && {
            borderTopLeftRadius: bezak.radius,
            borderTopRightRadius: bezak.radius,
          },
        ]}
      >
        {bezak?.orqa}
        {katta && <View style={[uslub.tutqich, { backgroundColor: bezak?.tutqich ?? r.ustun }]} />}
        <Sarlavha {...nomlar} katta={katta} onYop={onYop} />
        {children}
        {cta ? <View style={uslub.cta}>{cta}</View> : null}
      </View>
    </KlaviaturaQobiq>
  );
}

function Sarlavha({
  sarlavha,
  ostki,
  katta,
  onYop,
}: Pick<VaraqProps, "sarlavha" | "ostki" | "katta" | "onYop">) {
  const { r, u } = useTema();
  // The plain header has neither `ostki` nor a close button.
  if (!katta) {
    return sarlavha ? (
      <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.sarlavha]}>
        {sarlavha}
      </Text>
    ) : null;
  }
  // Only an undefined title drops the large header, and its close button with it; an empty string
  // still draws the row.
  if (sarlavha === undefined) return null;
  return (
    <View style={uslub.kattaSarlavha}>
      <View style={uslub.nomlar}>
        <Text
          accessibilityRole="header"
          style={[maketMatn("sahifaSarlavha"), uslub.kattaNom, { color: r.matn }]}
        >
          {sarlavha}
        </Text>
        {ostki ? <Text style={[uslub.ostki, { color: r.matn2 }]}>{ostki}</Text> : null}
      </View>
      <OrqagaTugma tur="yopish" onPress={onYop} />
    </View>
  );
}

/**
 * React Native doesn't shrink a view by default: without `flexShrink`, long content would make the
 * sheet taller than the space left.
 */
const uslub = StyleSheet.create({
  varaq: { flexShrink: 1 },
  katta: { paddingTop: oraliq.xl },
  kesilgan: { overflow: "hidden" },
  tutqich: { width: 36, height: 5, borderRadius: 3, alignSelf: "center", marginBottom: oraliq.md },
  sarlavha: { marginBottom: oraliq.md },
  kattaSarlavha: { flexDirection: "row", gap: oraliq.md, marginBottom: oraliq.md },
  nomlar: { flex: 1 },
  kattaNom: { fontSize: 28, letterSpacing: -0.4 },
  ostki: { fontSize: 15 },
  cta: { marginTop: oraliq.md },
});
