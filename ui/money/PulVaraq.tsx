/*
 * Draws a modal sheet at the bottom of the screen, with a backdrop, a title bar, a body and an
 * optional row of buttons below. The outer component ties the modal to the `korinadi` prop and
 * passes everything on to the inner one, which lays out the content inside a keyboard wrapper. No
 * open or closed state is kept here: each way of closing calls `onYop`, and the sheet stays until
 * the caller changes `korinadi`.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Parda } from "@/ui/kit/Parda";
import { PASTKI_OYNA, TemaModal } from "@/ui/kit/TemaModal";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulVaraqProps {
  korinadi: boolean;
  sarlavha: string;
  /**
   * Null, undefined and an empty string all leave the second line out.
   */
  ostSarlavha?: string | null;
  /** The sheet never hides itself. */
  onYop: () => void;
  /**
   * Without `aylanma` the children stand directly in the sheet's column, so content that scrolls
   * by itself must be able to shrink there.
   */
  children?: ReactNode;
  /** As high as its content, or nearly the whole screen. */
  balandlik?: "avto" | "katta";
  /** Scrolls the body. */
  aylanma?: boolean;
  /** Buttons under the body. */
  pastki?: ReactNode;
}

/** The money screens' bottom sheet. */
export function PulVaraq(props: PulVaraqProps) {
  // `onRequestClose` covers the system's request, such as the Android back button; the backdrop
  // and the close button inside call the same handler.
  return (
    <TemaModal {...PASTKI_OYNA} visible={props.korinadi} onRequestClose={props.onYop}>
      <Ichi {...props} />
    </TemaModal>
  );
}

function Ichi({ sarlavha, ostSarlavha, onYop, children, pastki, ...v }: PulVaraqProps) {
  const { r } = useTema();
  // The inset is added to the usual margin, so the last row clears the system's bottom bar while
  // the sheet's background still reaches the screen edge. With an inset of 0 the margin alone
  // remains.
  const { bottom } = useSafeAreaInsets();
  // Left out, `balandlik` counts as "avto".
  const katta = v.balandlik === "katta";
  // In a high sheet the scrolling body fills the free space and so holds the `pastki` buttons at
  // the bottom; in an automatic one it is as high as its content and shrinks once the sheet meets
  // its limit.
  return (
    <KlaviaturaQobiq style={{ backgroundColor: r.pulParda }}>
      <Parda yorliq="Varaqni yopish" onPress={onYop} />
      <View
        style={[
          uslub.varaq,
          katta ? uslub.katta : uslub.avto,
          { backgroundColor: r.pulFon, paddingBottom: bottom + pulV2O.chet },
        ]}
      >
        <PulVaraqTutqich />
        <View style={uslub.boshi}>
          <View style={uslub.nomlar}>
            <Text
              accessibilityRole="header"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.75}
              style={[pulV2Shrift.bolimKatta, { color: r.pulMatn }]}
            >
              {sarlavha}
            </Text>
            {!!ostSarlavha && (
              <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
                {ostSarlavha}
              </Text>
            )}
          </View>
          <OrqagaTugma tur="yopish" onPress={onYop} />
        </View>
        {v.aylanma ? (
          <View style={katta ? uslub.toliq : uslub.tana}>
            <KlaviaturaScroll contentContainerStyle={uslub.bloklar}>{children}</KlaviaturaScroll>
          </View>
        ) : (
          children
        )}
        {pastki ? <View style={uslub.pastki}>{pastki}</View> : null}
      </View>
    </KlaviaturaQobiq>
  );
}

/** The bar at the top of a sheet. */
export function PulVaraqTutqich({ style }: { style?: StyleProp<ViewStyle> }) {
  // `pointerEvents` "none" keeps the bar from taking touches. The caller's style comes last and
  // can override the colour and the size.
  const { r } = useTema();
  return <View pointerEvents="none" style={[uslub.tutqich, { backgroundColor: r.matn3 }, style]} />;
}

/**
 * `avto` is an upper limit, so short content gives a low sheet; `katta` is a fixed height, taken
 * even when the content is short.
 */
const uslub = StyleSheet.create({
  varaq: {
    paddingTop: 8,
    paddingHorizontal: pulV2O.chet,
    gap: pulV2O.kartaOraliq,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  avto: { maxHeight: "88%" },
  katta: { height: "92%" },
  tutqich: { alignSelf: "center", width: 36, height: 5, borderRadius: 3, opacity: 0.5 },
  boshi: { flexDirection: "row", alignItems: "center", gap: 8 },
  nomlar: { flex: 1, minWidth: 0 },
  toliq: { flex: 1 },
  tana: { flexShrink: 1 },
  bloklar: { gap: pulV2O.kartaOraliq },
  pastki: { gap: 10 },
});
