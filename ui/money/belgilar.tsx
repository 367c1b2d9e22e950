/*
 * Draws the small controls and labels of the money screens: chips to choose from, a tinted badge,
 * a row with a checkbox, an icon button, a link and captions. What is chosen or ticked comes in as
 * props, and a press only reports to the caller, who must pass the new value back before the look
 * changes. Colours are read from the theme at each render and sizes from the shared tokens. The
 * chips take their background from the same hook as the segmented control, so the two match.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { usePulSegmentRangi } from "./boshqaruv";
import {
  BOSILGAN,
  Chevron,
  PulElement,
  PulIkonkaChiz,
  pulTonRangi,
  QATOR_KENGAYTMASI,
  yorliqYasa,
} from "./oila";
import { PulSanoqBelgi } from "./PulSanoqBelgi";
import { PUL_SOM, pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulGlifNomi, PulTon, PulVariant } from "./turlar";

/**
 * `K` ties the keys of the choices, `tanlangan` and `onTanla` together, so a caller with a union
 * of keys gets that union back. The keys also serve as React keys and must not repeat.
 */
interface ChiplarProps<K extends string> {
  variantlar: readonly PulVariant<K>[];
  /**
   * With null no chip is marked.
   */
  tanlangan: K | null;
  /**
   * Runs for a press on the chosen chip too, with that chip's key.
   */
  onTanla: (kalit: K) => void;
  /** All on one line, equally wide. */
  tengKenglik?: boolean;
  /** Each line filled. */
  toldir?: boolean;
}

/**
 * With `tengKenglik` the chips share one line in equal parts and a long name shrinks, down to 75%
 * of its size. Otherwise they wrap onto further lines at their own width, and `toldir` lets them
 * grow to fill each line. If both are set, `tengKenglik` wins.
 */
export function PulChiplarV2<K extends string>(c: ChiplarProps<K>) {
  const { variantlar, tanlangan, onTanla, tengKenglik = false, toldir = false } = c;
  const { r, rejim } = useTema();
  const { trek, pill } = usePulSegmentRangi();
  return (
    <View style={[uslub.chiplar, !tengKenglik && uslub.oraladi]}>
      {variantlar.map(({ kalit, nom, soni = 0, pastga }) => {
        const shu = kalit === tanlangan;
        const rang = shu ? r.pulMatn : r.matn2;
        // The count is spoken only when it isn't 0: a chip with `soni` 3 is read as its name, a
        // comma and 3. A chip without a visible border keeps a transparent one, so choosing it
        // doesn't change its size.
        return (
          <Pressable
            key={kalit}
            accessibilityRole="button"
            accessibilityLabel={soni ? `${nom}, ${soni}` : nom}
            aria-selected={shu}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onTanla(kalit)}
            style={({ pressed }) => [
              uslub.chip,
              {
                backgroundColor: shu ? pill : trek,
                borderColor: shu && rejim === "yorug" ? r.pulChiziq : "transparent",
              },
              tengKenglik ? uslub.teng : toldir && uslub.osadi,
              pressed && { opacity: BOSILGAN },
            ]}
          >
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit={tengKenglik}
              minimumFontScale={0.75}
              style={[shu ? pulV2Shrift.segment : pulV2Shrift.segmentNofaol, uslub.qisiladi, { color: rang }]}
            >
              {nom}
            </Text>
            {pastga && <PulIkonkaChiz ikonka="chevron-down" olcham={14} rang={rang} />}
            <PulSanoqBelgi soni={soni} olcham={20} />
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The "kul" tone takes its background from the tone but its letters from `matn2`. The badge is as
 * wide as its text, because its style opts out of the parent's stretching.
 */
export function PulBelgi({ matn, ton = "urgu" }: { matn: string; ton?: PulTon }) {
  const { r } = useTema();
  const ranglar = pulTonRangi(r, ton);
  return (
    <View style={[uslub.belgi, { backgroundColor: ranglar.fon }]}>
      <Text
        numberOfLines={1}
        style={[pulV2Shrift.kichik, tizim("500"), { color: ton === "kul" ? r.matn2 : ranglar.matn }]}
      >
        {matn}
      </Text>
    </View>
  );
}

interface BelgiQatorProps {
  belgilangan: boolean;
  /** The document's number. */
  raqam: string;
  /**
   * Text that is already formatted; the row only joins the unit to it.
   */
  summa: string;
  birlik?: string;
  /**
   * Gets the state wanted next, the opposite of `belgilangan`.
   */
  onBelgila: (belgilangan: boolean) => void;
  /**
   * Left out, the part beside the checkbox is disabled; the checkbox still works.
   */
  onPress?: () => void;
  /**
   * Left out, the chevron follows `onPress`; false hides it on a row that opens.
   */
  chevron?: boolean;
  /**
   * Replaces the spoken label of the checkbox alone; the part that opens is still read as `raqam`.
   */
  a11y?: string;
}

/** A document that can be ticked and, apart from that, opened. */
export function PulBelgiQator(q: BelgiQatorProps) {
  const { r } = useTema();
  const { belgilangan, raqam, summa, birlik = PUL_SOM, onBelgila, onPress } = q;
  // Used for the shown amount and for the checkbox's default label, so both name the same sum and
  // unit.
  const summaMatni = yorliqYasa(" ", summa, birlik);
  // The checkbox and the rest of the row are siblings, not one inside the other. A tap on one
  // therefore doesn't set off the other, and a screen reader meets two controls with their own
  // roles.
  return (
    <View style={uslub.qator}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={q.a11y ?? `${raqam}, ${summaMatni}`}
        aria-checked={belgilangan}
        hitSlop={12}
        onPress={() => onBelgila(!belgilangan)}
        style={[
          uslub.katak,
          belgilangan
            ? { backgroundColor: r.pulUrgu, borderColor: r.pulUrgu }
            : { backgroundColor: r.karta, borderColor: r.matn3 },
        ]}
      >
        {belgilangan && <PulIkonkaChiz ikonka="checkmark" olcham={18} rang={r.urguUstidagiMatn} />}
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={raqam}
        disabled={!onPress}
        hitSlop={QATOR_KENGAYTMASI}
        onPress={onPress}
        style={({ pressed }) => [uslub.qatorIchi, pressed && { opacity: BOSILGAN }]}
      >
        <Text numberOfLines={1} style={[pulV2Shrift.qatorQalin, uslub.belgiRaqami, { color: r.pulMatn }]}>
          {raqam}
        </Text>
        <Text style={[pulV2Shrift.qiymat, uslub.nuqta, { color: r.matn2 }]}>•</Text>
        <View style={uslub.toliq}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.5}
            style={[pulV2Shrift.qiymat, tizim(), { color: r.matn2 }]}
          >
            {summaMatni}
          </Text>
        </View>
        {(q.chevron ?? !!onPress) && <Chevron />}
      </Pressable>
    </View>
  );
}

/**
 * The icon carries no text, so `a11y` is required. The box of 36 with 10 more on each side gives a
 * touch area of 56 by 56.
 */
export function PulIkonkaTugma(t: { ikonka: PulGlifNomi; a11y: string; onPress: () => void }) {
  const { r } = useTema();
  return (
    <PulElement a11y={t.a11y} onPress={t.onPress} hitSlop={10} style={uslub.ikonkaTugma}>
      <PulIkonkaChiz ikonka={t.ikonka} olcham={24} rang={r.pulUrgu} />
    </PulElement>
  );
}

/**
 * A line of text is low, so the touch area grows more above and below than at the sides.
 */
const HAVOLA_KENGAYTMASI = { top: 14, bottom: 14, left: 8, right: 8 };

/**
 * The text may shrink and wrap, which leaves the chevron its room when the link is long. The
 * caller's style comes after the link's own and can override it.
 */
export function PulHavola(h: { matn: string; onPress: () => void; style?: StyleProp<ViewStyle> }) {
  const { r } = useTema();
  return (
    <PulElement
      a11y={h.matn}
      rol="link"
      onPress={h.onPress}
      hitSlop={HAVOLA_KENGAYTMASI}
      style={[uslub.havola, h.style]}
    >
      <Text style={[pulV2Shrift.hujjatNom, tizim("500"), uslub.qisiladi, { color: r.pulUrguMatn }]}>
        {h.matn}
      </Text>
      <PulIkonkaChiz ikonka="chevron-forward" olcham={16} rang={r.pulUrguMatn} />
    </PulElement>
  );
}

/** How many rows stand above, or what they add up to. */
export function PulJamiSoni({ matn }: { matn: string }) {
  // `jamiSoni` must come after the font style, since it replaces that style's size and line
  // height.
  const { r } = useTema();
  return <Text style={[pulV2Shrift.izoh, uslub.jamiSoni, { color: r.matn2 }]}>{matn}</Text>;
}

/** A note that belongs to the card above, and so stands closer to it than the next card. */
export function PulKartaOstiIzoh({ matn }: { matn: string }) {
  // The margin is negative when the gap between cards is above 8, and takes back the rest of that
  // gap: with a gap of 16 it would be -8, leaving 8. This holds only in a column that uses
  // `kartaOraliq` as its gap.
  const { r } = useTema();
  return <Text style={[pulV2Shrift.izoh, uslub.ostiIzoh, { color: r.matn2 }]}>{matn}</Text>;
}

/**
 * Must stand above the styles, which read it as soon as the module loads.
 */
const { chip } = pulV2O;
/**
 * `teng` and `osadi` are applied after `chip`, so the smaller side padding of `teng` replaces the
 * one from the tokens. `minWidth: 0` lets a flex child become narrower than its text, without
 * which long names would push their neighbours out.
 */
const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  qisiladi: { flexShrink: 1, minWidth: 0 },
  chiplar: { flexDirection: "row", gap: 8 },
  oraladi: { flexWrap: "wrap" },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    height: chip.h,
    maxWidth: "100%",
    borderRadius: chip.radius,
    borderWidth: 1,
    // The border is part of the width that the chip has
    paddingHorizontal: chip.padH - 1,
  },
  teng: { flex: 1, minWidth: 0, paddingHorizontal: 6 },
  osadi: { flexGrow: 1 },
  belgi: { alignSelf: "flex-start", borderRadius: 999, paddingHorizontal: 8, paddingVertical: 3 },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: pulV2O.qator.minH,
  },
  katak: {
    width: 26,
    height: 26,
    borderRadius: 8,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
  qatorIchi: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", alignSelf: "stretch" },
  // A long number gives way, then the amount shrinks: it is never cut
  belgiRaqami: { maxWidth: "45%" },
  nuqta: { marginHorizontal: 8 },
  ikonkaTugma: { width: 36, height: 36, alignItems: "center", justifyContent: "center" },
  havola: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: 2 },
  jamiSoni: { fontSize: 14, lineHeight: 19 },
  ostiIzoh: { marginTop: 8 - pulV2O.kartaOraliq },
});
