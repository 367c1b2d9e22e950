/*
 * Gathers the notices of the money screens: the empty state, the offline banner, the saved draft,
 * the lack of funds and the warning of a negative balance. None of them keeps state; texts come in
 * as props or defaults, and taps go out through the caller's callbacks. The two about an account's
 * balance hand their text to PulOgohQator, while the others are laid out here. Only the
 * negative-balance warning may draw nothing, since its text is computed from the amounts.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { MablagYetishmovchiligi } from "@/domain/trade/mablag";
import { pulKassaMinusMatni } from "@/domain/trade/summa";
import { PUL_QORALAMA_AVTO_MATN } from "@/queue/matnlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulElement, PulIkonkaChiz, TonDoira } from "./oila";
import { PulGuruhKarta } from "./PulGuruhKarta";
import { PulOgohQator } from "./PulOgohQator";
import { PulQatorForma } from "./PulQatorForma";
import { pulUrguUstiVazn, pulV2O, pulV2Shrift } from "./tokenlar";
import type { PulGlifNomi } from "./turlar";

/**
 * Placed after a notice's own styles, or passed on to PulOgohQator, so the caller can set margins
 * without wrapping the notice in another view.
 */
type Joy = { style?: StyleProp<ViewStyle> };

interface BoshHolatProps extends Joy {
  ikonka?: PulGlifNomi;
  sarlavha: string;
  /**
   * Null, undefined and an empty string all leave the line out, without a gap in its place.
   */
  matn?: string | null;
  /**
   * `matn` is both the writing on the button and its spoken label. Without `amal` there is no
   * button.
   */
  amal?: { matn: string; onPress: () => void };
}

/** What a list or a screen shows while it has nothing to show. */
export function PulBoshHolat({ ikonka = "receipt-outline", sarlavha, matn, amal, style }: BoshHolatProps) {
  const { r } = useTema();
  // The size is renamed because `ikonka` is already the glyph's name in the props.
  const { doira, ikonka: ikonkaOlchami } = pulV2O.bosh;
  // The button's style is a function of `pressed`, so its background changes only while it is held
  // down. The text below the title is kept to 260 wide, and the button never grows wider than the
  // notice.
  return (
    <View style={[uslub.bosh, style]}>
      <TonDoira ikonka={ikonka} ton="urgu" olcham={doira} ikonkaOlchami={ikonkaOlchami} />
      <Text accessibilityRole="header" style={[pulV2Shrift.boshSarlavha, uslub.markaz, { color: r.pulMatn }]}>
        {sarlavha}
      </Text>
      {!!matn && (
        <Text style={[pulV2Shrift.boshMatn, uslub.markaz, uslub.boshMatn, { color: r.matn2 }]}>{matn}</Text>
      )}
      {amal && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={amal.matn}
          onPress={amal.onPress}
          style={({ pressed }) => [uslub.amal, { backgroundColor: pressed ? r.urguTiniq : r.pulUrgu }]}
        >
          <Text
            {...BITTA_QATOR}
            style={[pulV2Shrift.cta, pulUrguUstiVazn, uslub.amalMatn, { color: r.urguUstidagiMatn }]}
          >
            {amal.matn}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

interface OflaynBannerProps extends Joy {
  matn?: string;
  /** A pill as wide as its text. */
  ixcham?: boolean;
}

export function PulOflaynBanner({ matn = "Internet yoʻq", ixcham = false, style }: OflaynBannerProps) {
  const { r } = useTema();
  // `ixcham` has to follow `banner` in the list: it stops the stretching to full width and
  // replaces the radius and vertical padding. The text may shrink, so a long one wraps beside the
  // icon instead of pushing past the edge.
  return (
    <PulElement
      a11y={matn}
      rol="alert"
      style={[uslub.banner, ixcham && uslub.ixcham, { backgroundColor: r.urguYumshoq }, style]}
    >
      <PulIkonkaChiz ikonka="cellular-outline" olcham={18} rang={r.pulUrgu} />
      <Text style={[pulV2Shrift.qiymat, uslub.bannerMatn, { color: r.urguMatn }]}>{matn}</Text>
    </PulElement>
  );
}

interface QoralamaProps {
  sarlavha?: string;
  matn?: string;
}

/** A record that waits on the phone. */
export function PulQoralamaHolati({
  sarlavha = "Qoralama saqlandi",
  matn = PUL_QORALAMA_AVTO_MATN,
}: QoralamaProps) {
  const { r } = useTema();
  // Title and text are joined by a full stop for speech, so a title passed in shouldn't end with
  // one.
  return (
    <PulElement a11y={`${sarlavha}. ${matn}`} style={uslub.qoralama}>
      <PulIkonkaChiz ikonka="time-outline" olcham={24} rang={r.matn2} />
      <View style={uslub.toliq}>
        <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>{sarlavha}</Text>
        <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{matn}</Text>
      </View>
    </PulElement>
  );
}

interface YetarliEmasProps extends Joy {
  /**
   * Only the finished sentence is used; the amounts behind it aren't needed here.
   */
  m: Pick<MablagYetishmovchiligi, "matn">;
  /**
   * A form that has no other account to offer leaves this out, and the row disappears. The same
   * goes for `onSummaOzgartir`.
   */
  onBoshqaHisob?: () => void;
  onSummaOzgartir?: () => void;
}

/** The account can't give the amount; offers the ways out that the form has. */
export function PulYetarliEmas({ m, onBoshqaHisob, onSummaOzgartir, style }: YetarliEmasProps) {
  // Without either callback the group card is left out too, or an empty card would hang under the
  // warning. `birinchi` belongs to the topmost row drawn: the amount row gets it only when the
  // account row is absent.
  return (
    <View style={[uslub.ustun, style]}>
      <PulOgohQator ton="yomon" matn={m.matn} />
      {(onBoshqaHisob || onSummaOzgartir) && (
        <PulGuruhKarta>
          {onBoshqaHisob && (
            <PulQatorForma
              birinchi
              ikonka="wallet-outline"
              yorliq="Boshqa hisobni tanlash"
              onPress={onBoshqaHisob}
            />
          )}
          {onSummaOzgartir && (
            <PulQatorForma
              birinchi={!onBoshqaHisob}
              ikonka="swap-horizontal-outline"
              yorliq="Summani oʻzgartirish"
              onPress={onSummaOzgartir}
            />
          )}
        </PulGuruhKarta>
      )}
    </View>
  );
}

interface KassaMinusProps extends Joy {
  summaTiyin: number | null;
  qoldiqTiyin: number | null;
  /**
   * Beginning of the warning, for example from keshMinusYorligi when the balance is a stored copy.
   * Undefined keeps the usual beginning.
   */
  yorliq?: string;
}

/** Warns that the account would go below zero, and stops nobody. */
export function PulKassaMinusOgohi({ summaTiyin, qoldiqTiyin, yorliq, style }: KassaMinusProps) {
  // Both amounts are in tiyin. Spending 30 000 000 from 20 000 000 gives a text that ends in −100
  // 000 soʻm; a null result means there is nothing to warn of, and no empty row is left behind.
  const matn = pulKassaMinusMatni(summaTiyin, qoldiqTiyin, yorliq);
  return matn == null ? null : <PulOgohQator ikonka="warning-outline" matn={matn} style={style} />;
}

const { banner, ctaIxcham } = pulV2O;
/**
 * `toliq` needs the zero minimum width so that long text wraps beside an icon. The radius of 999
 * exceeds half the height of a pill, which makes its ends round at whatever height the text gives
 * it.
 */
const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  ustun: { gap: pulV2O.kartaOraliq },
  markaz: { textAlign: "center" },
  bosh: { alignItems: "center", gap: pulV2O.kartaOraliq, paddingVertical: 24 },
  boshMatn: { maxWidth: 260 },
  amal: {
    maxWidth: "100%",
    height: ctaIxcham.h,
    borderRadius: ctaIxcham.radius,
    paddingHorizontal: ctaIxcham.padH,
    marginTop: 8,
    justifyContent: "center",
  },
  amalMatn: { textAlign: "center" },
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    borderRadius: banner.radius,
    paddingHorizontal: banner.padH,
    paddingVertical: banner.padV,
  },
  ixcham: { alignSelf: "flex-start", borderRadius: 999, paddingVertical: 6 },
  bannerMatn: { flexShrink: 1 },
  qoralama: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 8 },
});
