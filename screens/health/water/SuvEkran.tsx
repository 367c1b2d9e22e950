/*
 * Gives the water pages their common frame: a header, a body that scrolls unless the page brings
 * its own scroll, and an action button with space kept at the bottom. SuvEkran stacks these parts
 * from top to bottom and leaves their content to the page. The header and the button are exported
 * as well, for use outside the frame; the button has a form for sheets. Sizes come from
 * SUV_SARLAVHA, so the bottom space and the button's margin are worked out from the same number.
 */
import type { ReactNode, Ref } from "react";
import { Pressable, type ScrollView, StyleSheet, View } from "react-native";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { useNavAmallar, useSarlavhaQoy } from "@/ui/nav/nav";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { SUV_SARLAVHA } from "./joylashuv";

interface SarlavhaProps {
  /**
   * Shown in the header and also handed to the navigation through useSarlavhaQoy.
   */
  sarlavha: string;
  /** The unit, or whatever the page is about. */
  ostki?: string | null;
  /** In place of going back. */
  onOrqaga?: () => void;
  /**
   * Sits at the right end of the header, in a column of fixed width.
   */
  ong?: ReactNode;
}

interface Props extends SarlavhaProps {
  /** Between the header and the body. */
  yuqori?: ReactNode;
  children?: ReactNode;
  /** Between the body and the button. */
  pastki?: ReactNode;
  /** A `SuvCta`. */
  cta?: ReactNode;
  /** The body brings a scroll of its own, such as a list. */
  scrollsiz?: boolean;
  /**
   * This and onKorinishH take effect only with the built-in scroll view; with scrollsiz set
   * neither is used.
   */
  scrollRef?: Ref<ScrollView>;
  /** The height that the scroll view has got. */
  onKorinishH?: (boyi: number) => void;
}

/** The frame of the water pages. */
export function SuvEkran({
  yuqori,
  children,
  pastki,
  cta,
  scrollsiz = false,
  scrollRef,
  onKorinishH,
  ...sarlavha
}: Props) {
  const { r } = useTema();
  // The hook gets the text alone; the other header props travel on to SuvSarlavha in the rest
  // object.
  useSarlavhaQoy(sarlavha.sarlavha);
  // The space to keep free at the bottom. With a button, its own margin is taken off first: if 34
  // were needed and the margin were 20, the spacer would be 14, and if only 10 were needed it
  // would be 0, as a height can't be negative. Without a button the spacer has the full height,
  // and a cta of false or null counts as no button.
  const boshliq = usePastkiBoshliq();
  return (
    <KlaviaturaQobiq style={{ backgroundColor: r.sahifa }}>
      <SuvSarlavha {...sarlavha} />
      {yuqori}
      {scrollsiz ? (
        <View style={uslub.tana}>{children}</View>
      ) : (
        <KlaviaturaScroll
          scrollRef={scrollRef}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={uslub.mazmun}
          onLayout={(hodisa) => onKorinishH?.(hodisa.nativeEvent.layout.height)}
        >
          {children}
        </KlaviaturaScroll>
      )}
      {pastki}
      {cta}
      {/* the button's own margin already keeps clear of a low system bar */}
      <View style={{ height: cta ? Math.max(0, boshliq - SUV_SARLAVHA.ctaPast) : boshliq }} />
    </KlaviaturaQobiq>
  );
}

/**
 * The back arrow and the right-hand slot have the same width, and the slot is drawn even when
 * empty; that keeps the title in the middle. A missing or empty ostki is replaced by a spacer, so
 * the body doesn't move right up to the title.
 */
export function SuvSarlavha({ sarlavha, ostki, onOrqaga, ong }: SarlavhaProps) {
  const { r } = useTema();
  // The default handler calls orqaga without arguments, so the press event is not passed on to it.
  // A page that gives onOrqaga takes over entirely and must leave by itself.
  const { orqaga } = useNavAmallar();
  return (
    <View>
      <View style={uslub.sarlavha}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Orqaga"
          hitSlop={8}
          onPress={onOrqaga ?? (() => orqaga())}
          style={({ pressed }) => [uslub.chet, pressed && uslub.bosilgan]}
        >
          <Text style={[suvQator("inter", SUV_SARLAVHA.chevron), { color: r.urguMatn }]}>‹</Text>
        </Pressable>
        <Text
          accessibilityRole="header"
          {...BITTA_QATOR}
          style={[suvMatn("manrope", SUV_SARLAVHA.sarlavha), uslub.nom, { color: r.matn }]}
        >
          {sarlavha}
        </Text>
        <View style={[uslub.chet, uslub.ong]}>{ong}</View>
      </View>
      {ostki ? (
        <Text
          numberOfLines={1}
          style={[suvQator("inter", SUV_SARLAVHA.pastOlcham), uslub.ostki, { color: r.matn2 }]}
        >
          {ostki}
        </Text>
      ) : (
        <View style={{ height: SUV_SARLAVHA.boshBoshliq }} />
      )}
    </View>
  );
}

interface CtaProps {
  matn: string;
  /**
   * Not called while the button is closed or loading, since the Pressable is then disabled.
   */
  onPress: () => void;
  /**
   * Open unless told otherwise, so a page without conditions can leave it out.
   */
  ochiq?: boolean;
  yuklanmoqda?: boolean;
  /** In a sheet, which has margins of its own. */
  varaqda?: boolean;
}

/** The page's one action, over its full width. */
export function SuvCta({ matn, onPress, ochiq = true, yuklanmoqda = false, varaqda = false }: CtaProps) {
  const { r } = useTema();
  // Closed and loading look the same in colour and both block presses, but only loading swaps the
  // text for dots and reports the button as busy. The accessibility label keeps the real text, so
  // a screen reader still names the action while the dots show.
  const nofaol = !ochiq || yuklanmoqda;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      aria-busy={yuklanmoqda}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.cta,
        !varaqda && uslub.ctaJoyi,
        { backgroundColor: nofaol ? r.ustun : pressed ? r.urguTiniq : r.urgu },
      ]}
    >
      <Text
        style={[
          suvMatn("manrope", SUV_SARLAVHA.ctaShrift),
          uslub.ctaMatn,
          { color: nofaol ? r.matnOrta : r.karta },
        ]}
      >
        {yuklanmoqda ? "…" : matn}
      </Text>
    </Pressable>
  );
}

/**
 * The outer margins are in ctaJoyi, apart from cta, so that a sheet can drop them and keep the
 * padding and the shape. The bottom margin there is the one SuvEkran subtracts from its spacer, so
 * change both together.
 */
const uslub = StyleSheet.create({
  tana: { flex: 1 },
  mazmun: {
    paddingTop: SUV_SARLAVHA.scrollTepa,
    paddingHorizontal: SUV_SARLAVHA.scrollYon,
    paddingBottom: SUV_SARLAVHA.scrollPast,
    gap: SUV_SARLAVHA.gap,
  },
  sarlavha: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: SUV_SARLAVHA.sarYon,
    paddingTop: SUV_SARLAVHA.sarTepa,
    paddingBottom: SUV_SARLAVHA.sarPast,
  },
  chet: { width: SUV_SARLAVHA.ustun, minHeight: SUV_SARLAVHA.ustun, justifyContent: "center" },
  ong: { alignItems: "flex-end" },
  bosilgan: { opacity: 0.6 },
  nom: { flex: 1, textAlign: "center" },
  ostki: {
    textAlign: "center",
    paddingHorizontal: SUV_SARLAVHA.scrollYon,
    paddingBottom: SUV_SARLAVHA.pastPast,
  },
  ctaJoyi: {
    marginTop: SUV_SARLAVHA.gap,
    marginHorizontal: SUV_SARLAVHA.ctaYon,
    marginBottom: SUV_SARLAVHA.ctaPast,
  },
  cta: {
    padding: SUV_SARLAVHA.ctaPad,
    borderRadius: SUV_SARLAVHA.ctaRadius,
    alignItems: "center",
  },
  ctaMatn: { textAlign: "center" },
});
