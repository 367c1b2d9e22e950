/*
 * Lays out one row of a grouped card: separator, leading mark, texts, value, trailing control and
 * a lock or chevron. Two things can move to lines of their own below the texts: the value when the
 * phone's letters are large, and the trailing control when an estimate of word widths says it
 * won't fit beside them. The same content is then wrapped either in a plain view, which leaves
 * inner controls reachable, or in a YaxlitQator, which presents the row under one joined label.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { OlchovShrifti } from "@/ui/theme/matnEni";
import { engUzunSoz } from "@/ui/theme/sozJoyi";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { guruhQatorJoyi, PLITKA } from "./olchamlar";
import type { GuruhQatoriProps } from "./turlar";
import { YaxlitQator } from "./YaxlitQator";

/**
 * The font sizes below feed both the styles and the width estimate, so a change here keeps the two
 * in step.
 */
const BELGI = 28;
const SARLAVHA = 17;
const IZOH = 14;
/** Of the page and the row, and between the texts. */
const QATOR_CHETLARI = 4 * oraliq.lg + oraliq.md + oraliq.sm;
const QALINLIK = { oddiy: "400", orta: "600", qalin: "700" } as const;

export function GuruhQatori(props: GuruhQatoriProps) {
  const { ikonka, chap, sarlavha, izoh, qiymat, ong, onPress, birinchi = false, ajratgichChap } = props;
  const {
    qiymatQoyuq = false,
    tanlangan = false,
    sarlavhaSatr = 1,
    izohSatr = 1,
    ostida,
    ochiq = true,
  } = props;
  const { r } = useTema();
  // Large letters would leave too little of a name on one line
  const kattaShrift = useKattaShrift();
  // Added to the line limits of the title and the note. An izohSatr of 0 stays 0 in the expression
  // below, which means no limit at all.
  const qoshimchaSatr = kattaShrift ? 1 : 0;
  // The separator starts where the texts start: past the row's padding, and also past the mark and
  // its gap if there is one. A chap counts as 28 wide here, so one of another width needs its own
  // ajratgichChap.
  const chiziqChapi = ajratgichChap ?? oraliq.lg + (chap || ikonka ? BELGI + oraliq.md : 0);
  const qalin =
    props.sarlavhaQalin === "orta" ? QALINLIK.orta : props.sarlavhaQalin ? QALINLIK.qalin : QALINLIK.oddiy;

  // Both heavier weights are measured with the bold face.
  const ongOstida = useOngOstida(props, qalin === QALINLIK.oddiy ? "inter400" : "inter700");

  // Built once and placed in one of two spots in the content: under the texts with large letters,
  // beside them otherwise.
  const qiymatMatni = qiymat ? (
    <Text
      {...BITTA_QATOR}
      style={[
        qiymatQoyuq ? [uslub.qiymatQoyuq, { color: r.matn }] : [uslub.qiymat, { color: r.matn2 }],
        kattaShrift && uslub.qiymatOstida,
      ]}
    >
      {qiymat}
    </Text>
  ) : null;

  const ichi = (
    <>
      {!birinchi && <View style={[uslub.ajratgich, { left: chiziqChapi, backgroundColor: r.chiziq }]} />}
      {chap ?? (ikonka && <Glif nom={ikonka} olcham={BELGI} rang={r.matn} />)}
      <View style={uslub.orta}>
        <Text
          numberOfLines={sarlavhaSatr + qoshimchaSatr}
          style={[uslub.sarlavha, { fontWeight: qalin, color: ochiq ? r.matn : r.matn3 }]}
        >
          {sarlavha}
        </Text>
        {izoh ? (
          <Text numberOfLines={izohSatr && izohSatr + qoshimchaSatr} style={[uslub.izoh, { color: r.matn2 }]}>
            {izoh}
          </Text>
        ) : null}
        {kattaShrift && qiymatMatni}
        {ongOstida && <View style={uslub.ongOstida}>{ong}</View>}
        {ostida}
      </View>
      {!kattaShrift && qiymatMatni}
      {!ongOstida && ong}
      {!ochiq && <Glif nom="lock-outline" olcham={18} rang={r.matn2} />}
      {ochiq && onPress && <Glif nom="chevron-right" olcham={26} rang={r.urgu} />}
    </>
  );
  const qator = [guruhQatorJoyi, tanlangan && { backgroundColor: r.urguYumshoq }, !ochiq && uslub.yopiq];

  // What stands in such a row may be a control with a name of its own
  if (!onPress && (ong || ostida)) return <View style={qator}>{ichi}</View>;
  // The spoken name joins the texts with commas, and filter drops the empty ones so that no stray
  // comma remains. A row without onPress gets here only if it has neither ong nor ostida.
  return (
    <YaxlitQator
      yorliq={[sarlavha, izoh, qiymat, props.ongYorliq].filter(Boolean).join(", ")}
      onPress={onPress}
      ochiq={ochiq}
      tanlangan={tanlangan || undefined}
      style={qator}
      bosilgan={{ backgroundColor: r.belgilangan }}
    >
      {ichi}
    </YaxlitQator>
  );
}

/** Whether a word of the texts would be broken beside the value, which then goes below. */
function useOngOstida(q: GuruhQatoriProps, yuz: OlchovShrifti): boolean {
  // Stands before the early return because a hook must run on every render.
  const { width, fontScale } = useWindowDimensions();
  // The width of ong is judged by its spoken text, so without ongYorliq there is nothing to
  // measure and the control stays beside the title.
  if (!q.ong || !q.ongYorliq) return false;
  // Widths come per unit of font size and are multiplied up. If the longest title word measures 6
  // and the longest note word 5, the larger of 6 × 17 = 102 and 5 × 14 = 70 counts: 102.
  const soz = Math.max(engUzunSoz(q.sarlavha, yuz) * SARLAVHA, engUzunSoz(q.izoh ?? "", "inter400") * IZOH);
  const qiymat = engUzunSoz(q.ongYorliq, "inter700", ", ") * SARLAVHA;
  const belgilar = (q.chap || q.ikonka ? PLITKA + oraliq.md : 0) + (q.onPress ? 26 + oraliq.md : 0);
  // Only the words grow with the font scale, while marks and margins don't. With 102 for the texts
  // and 68 for the value, 170 is needed at scale 1 and 340 at scale 2, plus the marks. An exact
  // fit still stays beside.
  return (soz + qiymat) * fontScale + belgilar > width - QATOR_CHETLARI;
}

const uslub = StyleSheet.create({
  ajratgich: { position: "absolute", top: 0, right: 0, height: StyleSheet.hairlineWidth },
  orta: { flex: 1, minWidth: 0 },
  sarlavha: { fontSize: SARLAVHA },
  izoh: { fontSize: IZOH },
  qiymat: { fontSize: 16, flexShrink: 0 },
  qiymatQoyuq: { fontSize: 17, maxWidth: "50%" },
  qiymatOstida: { maxWidth: "100%", alignSelf: "flex-end" },
  ongOstida: { flexDirection: "row", justifyContent: "flex-end" },
  yopiq: { opacity: 0.55 },
});
