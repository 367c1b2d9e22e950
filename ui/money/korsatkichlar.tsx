/*
 * Lays out headline figures in three forms: a card around one large amount, a card of columns side
 * by side, and a bare large amount with a note. All take finished texts and do no arithmetic. The
 * figures keep to one line and shrink to fit, down to half their size, and each is wrapped in a
 * PulElement whose spoken label is built from the written parts unless the caller gives another.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulElement, PulIkonkaChiz, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift, tizim } from "./tokenlar";

interface KpiProps {
  sarlavha: string;
  summa: string;
  /**
   * Leaving it out means PUL_SOM; an empty string means no unit.
   */
  birlik?: string;
  rang?: string;
  izoh?: string | null;
  /**
   * Takes the right end of the header, where the unit stands otherwise; the unit then moves down
   * beside the figure.
   */
  ong?: ReactNode;
  /** The whole figure as it is spoken, where the written one is shortened or hidden. */
  a11y?: string;
  /**
   * Drawn under the note, inside the card but outside the element that carries the spoken label.
   */
  children?: ReactNode;
}

/** A headline figure with what belongs to it. */
export function PulKpiKarta({ sarlavha, summa, birlik = PUL_SOM, rang, izoh, ong, ...k }: KpiProps) {
  const { r } = useTema();
  // One piece for two possible places, the header or the figure's row, so that both look alike.
  // With an empty unit it is false, which React draws as nothing.
  const birlikMatni = birlik !== "" && (
    <Text style={[pulV2Shrift.izoh, uslub.qisilmas, { color: r.matn2 }]}>{birlik}</Text>
  );
  return (
    <View style={[uslub.karta, uslub.kpi, { backgroundColor: r.karta }]}>
      <View style={uslub.kpiBoshi}>
        <Text
          numberOfLines={1}
          accessibilityRole="header"
          style={[pulV2Shrift.bolim, uslub.toliq, { color: r.pulMatn }]}
        >
          {sarlavha}
        </Text>
        {ong ?? birlikMatni}
      </View>
      <PulElement a11y={k.a11y ?? `${sarlavha}: ${yorliqYasa(" ", summa, birlik)}`} style={uslub.summaQatori}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={[pulV2Shrift.summaKatta, uslub.kpiSumma, uslub.toliq, { color: rang ?? r.pulMatn }]}
        >
          {summa}
        </Text>
        {!!ong && birlikMatni}
      </PulElement>
      {!!izoh && (
        <View style={uslub.kpiIzohi}>
          <PulIkonkaChiz ikonka="information-circle-outline" olcham={18} rang={r.matn2} />
          <Text style={[pulV2Shrift.izoh, uslub.toliq, { color: r.matn2 }]}>{izoh}</Text>
        </View>
      )}
      {k.children}
    </View>
  );
}

/** A column of the side-by-side card. */
export interface PulYigmaUstuni {
  yorliq: string;
  /**
   * Must already contain its unit if it needs one, since this card adds none.
   */
  qiymat: string;
  rang?: string;
  /** The value as it is spoken. */
  a11y?: string;
}

export function PulYigmaKarta({ ustunlar }: { ustunlar: readonly PulYigmaUstuni[] }) {
  const { r } = useTema();
  // Columns share the width equally, so each added one narrows the rest and their figures may
  // shrink from 18 to 9. Here `a11y` replaces only the value and the label is still spoken before
  // it, unlike in the other two components, where it replaces everything.
  return (
    <View style={[uslub.karta, uslub.yigma, { backgroundColor: r.karta }]}>
      {ustunlar.map(({ yorliq, qiymat, rang, a11y }, i) => (
        <PulElement
          key={yorliq}
          a11y={`${yorliq}: ${a11y ?? qiymat}`}
          style={[uslub.ustun, i > 0 && { borderLeftWidth: 1, borderLeftColor: r.pulChiziq }]}
        >
          <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
            {yorliq}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.5}
            style={[tizim("700"), uslub.ustunQiymati, uslub.raqamli, { color: rang ?? r.pulMatn }]}
          >
            {qiymat}
          </Text>
        </PulElement>
      ))}
    </View>
  );
}

interface KattaSummaProps {
  summa: string;
  birlik?: string;
  izoh?: string | null;
  markaz?: boolean;
  rang?: string;
  /** The unit at the right edge, where the amount can't push it. */
  birlikOngda?: boolean;
  /** Where the amount is spoken otherwise than written. */
  a11y?: string;
}

export function PulKattaSumma(s: KattaSummaProps) {
  const { r } = useTema();
  const { summa, birlik = PUL_SOM, izoh, markaz = false, birlikOngda = false } = s;
  // False when not centred, which style arrays ignore. It goes to both the amount and the note, so
  // that they stay aligned with each other.
  const joy = markaz && uslub.markaz;
  // By default the unit is nested in the amount's Text and is centred along with it. With
  // `birlikOngda` it is a sibling that doesn't shrink, and the amount gets the remaining width. A
  // spoken text from the caller has to include the note, as the built one is dropped whole.
  return (
    <PulElement a11y={s.a11y ?? yorliqYasa(", ", yorliqYasa(" ", summa, birlik), izoh)}>
      <View style={uslub.summaQatori}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={[pulV2Shrift.summaKatta, uslub.toliq, joy, { color: s.rang ?? r.pulMatn }]}
        >
          {summa}
          {!birlikOngda && !!birlik && (
            <Text style={[pulV2Shrift.birlik, { color: r.matn2 }]}> {birlik}</Text>
          )}
        </Text>
        {birlikOngda && <Text style={[pulV2Shrift.izoh, uslub.qisilmas, { color: r.matn2 }]}>{birlik}</Text>}
      </View>
      {!!izoh && <Text style={[pulV2Shrift.qator, joy, { color: r.matn2 }]}>{izoh}</Text>}
    </PulElement>
  );
}

const { karta } = pulV2O;
/**
 * `kpiSumma` and `ustunQiymati` set their own font sizes and must come after the shared type
 * styles. `yigma` clears the card's side padding because each column brings 8 of its own.
 */
const uslub = StyleSheet.create({
  karta: { borderRadius: karta.radius, paddingHorizontal: karta.padH },
  toliq: { flex: 1, minWidth: 0 },
  qisilmas: { flexShrink: 0 },
  raqamli: { fontVariant: ["tabular-nums"] },
  markaz: { textAlign: "center" },
  kpi: { paddingVertical: 14, gap: 8 },
  kpiBoshi: { flexDirection: "row", alignItems: "center", gap: 8 },
  summaQatori: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  kpiSumma: { fontSize: 42, lineHeight: 50 },
  kpiIzohi: { flexDirection: "row", alignItems: "center", gap: 8 },
  yigma: { flexDirection: "row", paddingHorizontal: 0, paddingVertical: 12 },
  ustun: { flex: 1, minWidth: 0, paddingHorizontal: 8, gap: 2 },
  ustunQiymati: { fontSize: 18, lineHeight: 24 },
});
