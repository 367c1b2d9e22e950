/*
 * Draws the buttons of money pages: the wide main one and the small quick actions that share a
 * row. Each kind is split in three: an entry that looks at `navbatsiz`, a wrapper that asks the
 * queue's gate whether the action is possible now, and a part that only draws. The wrappers merge
 * the gate's answer into `ochiq`, so the drawing parts know one reason-free flag for being closed.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useBoshlangichFokus } from "@/ui/kit/boshlangichFokus";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BOSILGAN, NOFAOL, PulIkonkaChiz, TonDoira } from "./oila";
import { pulUrguUstiVazn, pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulGlifNomi, PulIkonkaTuri, PulTon } from "./turlar";

export interface PulCtaProps {
  matn: string;
  onPress?: () => void;
  /**
   * Left out, it counts as open; `band` closes the button either way.
   */
  ochiq?: boolean;
  /** The write is on its way. */
  band?: boolean;
  ikkilamchi?: boolean;
  /** With `ikkilamchi`. */
  chegarasiz?: boolean;
  /**
   * Colours the background of a filled button, but only the text of an `ikkilamchi` one.
   */
  xavfli?: boolean;
  ikonkalar?: readonly PulIkonkaTuri[];
  boshlangichFokus?: boolean;
  /** Closes the button, and says why, while this action can neither be sent nor queued. */
  navbatsiz?: NavbatsizAmal;
}

/** The main button of a money page. */
export function PulCta({ navbatsiz, ...tugma }: PulCtaProps) {
  // The gate is a hook and can't be called conditionally, so the choice is made between two
  // components. Going from one to the other at run time mounts the button anew.
  return navbatsiz ? <NavbatsizPulCta {...tugma} navbatsiz={navbatsiz} /> : <PulCtaChiz {...tugma} />;
}

/**
 * Open only when both the caller and the gate allow it: an open gate doesn't override
 * `ochiq={false}`. The reason is written under the button, unlike that of a quick action, which is
 * only spoken.
 */
export function NavbatsizPulCta({
  navbatsiz,
  ochiq = true,
  ...tugma
}: PulCtaProps & { navbatsiz: NavbatsizAmal }) {
  const { r } = useTema();
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi(navbatsiz);
  return (
    <View>
      <PulCtaChiz {...tugma} ochiq={ochiq && !nofaol} />
      <ElonMatni matn={sabab} style={[pulV2Shrift.izoh, uslub.sabab, { color: r.matn2 }]} />
    </View>
  );
}

/**
 * Doesn't look at `navbatsiz`; a button that depends on the gate has to come through `PulCta` or
 * `NavbatsizPulCta`.
 */
export function PulCtaChiz(t: PulCtaProps) {
  const { r } = useTema();
  const { matn, band = false, ikkilamchi = false, chegarasiz = false, xavfli = false } = t;
  const fokus = useBoshlangichFokus(t.boshlangichFokus ?? false);
  // A write on its way closes the button too, so a second press can't start it again.
  const ochiq = (t.ochiq ?? true) && !band;
  // Filled and open: only then does the label lie on a strong colour and take the heavier weight.
  const toq = !ikkilamchi && ochiq;

  const yozuvRangi = ikkilamchi ? (xavfli ? r.yomon : r.pulMatn) : ochiq ? r.urguUstidagiMatn : r.pulMatn3;
  // The order decides: a closed filled button turns grey even when it is `xavfli`. Only the accent
  // fill has a pressed colour of its own; the other open buttons show a press through opacity in
  // the style below, so no button gets both.
  const fon = (bosilgan: boolean) => {
    if (ikkilamchi) return r.karta;
    if (!ochiq) return r.pulTrek;
    if (xavfli) return r.pulXavfliFon;
    return bosilgan ? r.urguTiniq : r.pulUrgu;
  };
  // The spoken label stays `matn` without the ellipsis, since `aria-busy` already tells of the
  // wait. In the text's style later entries win: `chegarasizMatn` brings the size down from 17 to
  // 15.
  return (
    <Pressable
      {...fokus}
      accessibilityRole="button"
      accessibilityLabel={matn}
      aria-busy={band}
      disabled={!ochiq}
      onPress={t.onPress}
      style={({ pressed }) => [
        uslub.cta,
        { backgroundColor: fon(pressed) },
        ikkilamchi && !chegarasiz && { borderWidth: 1, borderColor: r.pulChiziq },
        pressed && (ikkilamchi || xavfli) && { opacity: BOSILGAN },
      ]}
    >
      {t.ikonkalar?.map((ikonka, i) => (
        <PulIkonkaChiz
          // biome-ignore lint/suspicious/noArrayIndexKey: the same icon may stand twice
          key={i}
          ikonka={ikonka}
          olcham={22}
          rang={yozuvRangi}
        />
      ))}
      {!!t.ikonkalar?.length && <View style={uslub.ikonkadanKeyin} />}
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={[
          pulV2Shrift.cta,
          toq && pulUrguUstiVazn,
          ikkilamchi && chegarasiz && uslub.chegarasizMatn,
          uslub.matn,
          { color: yozuvRangi },
        ]}
      >
        {band ? `${matn}…` : matn}
      </Text>
    </Pressable>
  );
}

export interface PulAmalTugmaProps {
  ikonka: PulGlifNomi;
  matn: string;
  ton?: PulTon;
  /** As a card of its own. */
  karta?: boolean;
  /**
   * Counts as open when left out.
   */
  ochiq?: boolean;
  /** Why it is closed; spoken only. */
  sabab?: string | null;
  onPress?: () => void;
  /**
   * Can close the button as well, and a reason from the gate goes before `sabab`.
   */
  navbatsiz?: NavbatsizAmal;
}

/** One of several quick actions that share a row. */
export function PulAmalTugma({ navbatsiz, ...tugma }: PulAmalTugmaProps) {
  return navbatsiz ? (
    <NavbatsizPulAmalTugma {...tugma} navbatsiz={navbatsiz} />
  ) : (
    <PulAmalTugmaChiz {...tugma} />
  );
}

/**
 * The caller's `sabab` is heard only while the gate gives none, for example when the gate is open
 * but `ochiq` is false.
 */
export function NavbatsizPulAmalTugma({
  navbatsiz,
  ochiq = true,
  sabab,
  ...tugma
}: PulAmalTugmaProps & { navbatsiz: NavbatsizAmal }) {
  const darvoza = useNavbatsizAmalDarvozasi(navbatsiz);
  return <PulAmalTugmaChiz {...tugma} ochiq={ochiq && !darvoza.nofaol} sabab={darvoza.sabab ?? sabab} />;
}

/**
 * The reason becomes a hint only while the button is closed, so one passed to an open button stays
 * silent. The closed look comes after the pressed one in the style and wins if the button closes
 * under a finger: 0.45, not 0.6.
 */
export function PulAmalTugmaChiz(t: PulAmalTugmaProps) {
  const { r } = useTema();
  const { ikonka, matn, ton = "urgu", karta = false, ochiq = true, sabab } = t;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      accessibilityHint={ochiq ? undefined : (sabab ?? undefined)}
      disabled={!ochiq}
      onPress={t.onPress}
      style={({ pressed }) => [
        uslub.amal,
        karta && [uslub.amalKarta, { backgroundColor: r.karta }],
        pressed && { opacity: BOSILGAN },
        !ochiq && { opacity: NOFAOL },
      ]}
    >
      <TonDoira ikonka={ikonka} ton={ton} olcham={pulV2O.amal.doira} ikonkaOlchami={pulV2O.amal.ikonka} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={[karta ? pulV2Shrift.amalKarta : pulV2Shrift.amal, uslub.amalMatn, { color: r.pulMatn }]}
      >
        {matn}
      </Text>
    </Pressable>
  );
}

/**
 * `ikonkadanKeyin` is a flex child like the icons, so the gap applies on both of its sides: 6 + 4
 * + 6 puts 16 between the last icon and the label, against 6 between two icons. `amalKarta` must
 * be laid over `amal`, whose vertical padding of 4 it raises to 12. `flex: 1` with `minWidth: 0`
 * gives quick actions equal shares of the row, whatever the length of their labels.
 */
const uslub = StyleSheet.create({
  cta: {
    height: pulV2O.cta.h,
    borderRadius: pulV2O.cta.radius,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
  ikonkadanKeyin: { width: 4 },
  matn: { flexShrink: 1, minWidth: 0 },
  chegarasizMatn: { ...tizim("500"), fontSize: 15, lineHeight: 20 },
  sabab: { marginTop: 4, textAlign: "center" },
  amal: {
    flex: 1,
    minWidth: 0,
    alignItems: "center",
    justifyContent: "center",
    gap: pulV2O.amal.gap,
    paddingVertical: 4,
  },
  amalKarta: {
    minHeight: pulV2O.amal.kartaMinH,
    borderRadius: pulV2O.karta.radius,
    paddingVertical: 12,
    paddingHorizontal: 4,
  },
  amalMatn: { maxWidth: "100%", textAlign: "center" },
});
