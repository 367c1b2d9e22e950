/*
 * Draws the input controls of the money screens: a segmented control, a chip that opens a picker,
 * a search field and a switch. All of them are controlled: the value comes in as a prop, a touch
 * or typed text goes out through a callback, and the look follows when the caller passes the new
 * value. The switch alone keeps something between renders that affects its look, an animated
 * position that runs after its value. The hook for the track and pill colours is exported so that
 * other controls can match the segmented one.
 */
import { Fragment, useEffect, useRef } from "react";
import { Animated, Pressable, StyleSheet, View } from "react-native";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import { Text } from "@/ui/theme/Text";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { BOSILGAN, NOFAOL, PulIkonkaChiz } from "./oila";
import { pulUrguUstiVazn, pulV2O, pulV2Shrift } from "./tokenlar";
import type { PulVariant } from "./turlar";

/** Track and chosen pill of everything that looks like a segmented control. */
export function usePulSegmentRangi(): { trek: string; pill: string } {
  const { r } = useTema();
  return { trek: r.pulTrek, pill: r.pulPill };
}

/**
 * Keys must not repeat: they serve as React keys, and two equal ones would both look chosen.
 */
export interface PulSegmentV2Props<K extends string = string> {
  variantlar: readonly PulVariant<K>[];
  tanlangan: K | null;
  onTanla: (kalit: K) => void;
  /** The chosen one on the accent. */
  urgu?: boolean;
}

/**
 * The options share the width equally, whatever the length of their names; a long name shrinks to
 * 85% at most and is then cut.
 */
export function PulSegmentV2<K extends string>(s: PulSegmentV2Props<K>) {
  const { variantlar, tanlangan, onTanla, urgu = false } = s;
  const { r } = useTema();
  const { trek, pill } = usePulSegmentRangi();
  // The two digits after the colour are its alpha in hex, so `pulMatn` has to be a six-digit hex
  // colour. Here 14 is 20 of 255, about 8%.
  const pillUslubi = urgu
    ? { backgroundColor: r.pulUrgu }
    : { backgroundColor: pill, boxShadow: `0px 1px 3px ${r.pulMatn}14` };
  return (
    <View accessibilityRole="tablist" style={[uslub.segment, { backgroundColor: trek }]}>
      {variantlar.map(({ kalit, nom, a11y }, i) => {
        const shu = kalit === tanlangan;
        // Needed to hide the divider after the chosen option as well as the one before it. With
        // the second of three chosen, the divider before it goes by `shu` and the one before the
        // third by this. For the first option the index is -1, which gives undefined and so false,
        // even when `tanlangan` is null.
        const oldingisi = variantlar[i - 1]?.kalit === tanlangan;
        // Each option yields a divider and a button, so the key sits on the fragment around them.
        // A hidden divider turns transparent and keeps its place, so the options don't shift when
        // the choice changes.
        return (
          <Fragment key={kalit}>
            {i > 0 && (
              <View
                style={[uslub.ajratgich, { backgroundColor: shu || oldingisi ? "transparent" : r.pulChiziq }]}
              />
            )}
            <Pressable
              accessibilityRole="tab"
              accessibilityLabel={a11y ?? nom}
              aria-selected={shu}
              hitSlop={{ top: 7, bottom: 7 }}
              onPress={() => onTanla(kalit)}
              style={[uslub.variant, shu && pillUslubi]}
            >
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.85}
                style={[
                  shu ? pulV2Shrift.segment : pulV2Shrift.segmentNofaol,
                  shu && urgu && pulUrguUstiVazn,
                  uslub.variantMatni,
                  { color: !shu ? r.matn2 : urgu ? r.urguUstidagiMatn : r.pulMatn },
                ]}
              >
                {nom}
              </Text>
            </Pressable>
          </Fragment>
        );
      })}
    </View>
  );
}

interface TanlovChipProps {
  matn: string;
  onPress: () => void;
  /**
   * The default background is `karta`, so on a surface of that same colour the chip wouldn't stand
   * out without this.
   */
  kulrang?: boolean;
}

/** Shows a choice; the screen opens the picker. */
export function PulTanlovChip({ matn, onPress, kulrang = false }: TanlovChipProps) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      hitSlop={7}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.chip,
        { backgroundColor: kulrang ? r.pulChipKulrang : r.karta },
        pressed && { opacity: BOSILGAN },
      ]}
    >
      <Text numberOfLines={1} style={[pulV2Shrift.chip, uslub.chipMatni, { color: r.pulMatn }]}>
        {matn}
      </Text>
      <PulIkonkaChiz ikonka="chevron-down" olcham={pulV2O.tanlovChip.chevron} rang={r.matn2} />
    </Pressable>
  );
}

interface QidiruvProps {
  qiymat: string;
  /**
   * Gets the whole text after each edit. The caller must store it and pass it back as `qiymat`, or
   * the field won't keep what was typed.
   */
  onChange: (matn: string) => void;
  placeholder?: string;
}

/**
 * The outer Pressable makes the icon and the padding focus the field. It is hidden from screen
 * readers and from the Tab order, so that the input inside is the one stop for both.
 */
export function PulQidiruv({ qiymat, onChange, placeholder = "Qidirish…" }: QidiruvProps) {
  const { r } = useTema();
  const maydon = useRef<Kiritish>(null);
  // The touch area grows by half of what the box lacks to the smallest allowed size: a box of 36
  // against a minimum of 44 would get 4 on each side.
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      hitSlop={(ENG_KICHIK_BOSISH - qidiruv.h) / 2}
      onPress={() => maydon.current?.focus()}
      style={[uslub.qidiruv, { backgroundColor: r.pulTrek }]}
    >
      <PulIkonkaChiz ikonka="search" olcham={18} rang={r.matn2} />
      <TextInput
        ref={maydon}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={r.pulMatn3}
        returnKeyType="search"
        autoCorrect={false}
        value={qiymat}
        onChangeText={onChange}
        style={[pulV2Shrift.qator, uslub.qidiruvMatni, { color: r.pulMatn }]}
      />
    </Pressable>
  );
}

interface ToggleProps {
  qiymat: boolean;
  /**
   * Gets the opposite of `qiymat`.
   */
  onChange: (yoqilgan: boolean) => void;
  /**
   * False blocks the press and dims the whole switch.
   */
  ochiq?: boolean;
  a11y: string;
}

const TUGMACHA = 27;
const CHET = 2;
/**
 * How far the knob travels: the track less the knob and a margin at both ends, so a track 51 wide
 * would give 51 - 27 - 4 = 20. It reads `pulV2O` directly because the `toggle` constant further
 * down isn't initialised yet when this line runs.
 */
const YOL = pulV2O.toggle.w - TUGMACHA - 2 * CHET;
const TOGGLE_MS = 180;

/** Moves only when the screen hands the new value back. */
export function PulToggle({ qiymat, onChange, ochiq = true, a11y }: ToggleProps) {
  const { r } = useTema();
  // 0 is off and 1 is on. It is set up from the first value, so a switch that is already on has no
  // need to slide there when it appears.
  const joy = useHarakatQiymati(qiymat ? 1 : 0);
  useEffect(() => {
    // This one value drives opacity and a translation, both of which the native driver can
    // animate. A colour or a width added to it could not run there.
    const harakat = Animated.timing(joy, {
      toValue: qiymat ? 1 : 0,
      duration: kamHarakatmi() ? 0 : TOGGLE_MS,
      useNativeDriver: NATIV_HARAKAT,
    });
    harakat.start();
    // Stops a run that is still going when the value changes again or the switch unmounts, so two
    // animations don't pull at the same value.
    return () => harakat.stop();
  }, [joy, qiymat]);
  // The coloured layer comes before the knob so that the knob is painted over it. Both follow
  // `joy`: at 0.5 the layer is half visible and the knob is halfway along `YOL`.
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={a11y}
      aria-checked={qiymat}
      disabled={!ochiq}
      hitSlop={9}
      onPress={() => onChange(!qiymat)}
      style={[uslub.toggle, { backgroundColor: r.pulToggleOchiq }, !ochiq && { opacity: NOFAOL }]}
    >
      {/* A layer that fades in: the native side can't blend two colours on every phone */}
      <Animated.View style={[uslub.yoqilgan, { backgroundColor: r.pulUrgu, opacity: joy }]} />
      <Animated.View
        style={[
          uslub.tugmacha,
          {
            backgroundColor: r.urguUstidagiMatn,
            boxShadow: `0px 2px 3px ${r.pulMatn}26`,
            transform: [{ translateX: joy.interpolate({ inputRange: [0, 1], outputRange: [0, YOL] }) }],
          },
        ]}
      />
    </Pressable>
  );
}

/**
 * The components above use these names too, which works because they read them while rendering,
 * after the module has loaded.
 */
const { segment, tanlovChip, qidiruv, toggle } = pulV2O;
/**
 * A divider is half as high as the space inside the track: a height of 36 with a padding of 2
 * would give 16. The knob's `top` and `left` equal the margin that `YOL` subtracts, so changing
 * one without the other would leave the knob off centre at one end.
 */
const uslub = StyleSheet.create({
  segment: {
    flexDirection: "row",
    alignItems: "center",
    height: segment.h,
    padding: segment.pad,
    borderRadius: segment.radius,
  },
  variant: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
    borderRadius: segment.ichRadius,
  },
  variantMatni: { maxWidth: "100%" },
  ajratgich: { width: 1, height: (segment.h - 2 * segment.pad) / 2 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    height: tanlovChip.h,
    gap: tanlovChip.gap,
    paddingHorizontal: tanlovChip.padH,
    borderRadius: tanlovChip.radius,
  },
  chipMatni: { flexShrink: 1, minWidth: 0 },
  qidiruv: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: qidiruv.h,
    paddingHorizontal: 12,
    borderRadius: qidiruv.radius,
  },
  qidiruvMatni: { flex: 1, minWidth: 0, alignSelf: "stretch", paddingVertical: 0 },
  toggle: { width: toggle.w, height: toggle.h, borderRadius: toggle.h / 2 },
  yoqilgan: { ...StyleSheet.absoluteFill, borderRadius: toggle.h / 2 },
  tugmacha: {
    position: "absolute",
    top: CHET,
    left: CHET,
    width: TUGMACHA,
    height: TUGMACHA,
    borderRadius: TUGMACHA / 2,
  },
});
