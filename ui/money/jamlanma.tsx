/*
 * Draws two cards of labels with amounts: a summary whose rows may be totals or carry a note, and
 * a table with one unit written above all its rows. The summary card works out where dividers go,
 * since only it knows a row's place, and leaves the rest to an inner row component. In both, a row
 * is one PulElement with a spoken label put together from the texts it shows, and amounts arrive
 * already formatted.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulElement, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulJamlanmaQatori } from "./turlar";

interface JamlanmaProps {
  /**
   * The label is also the React key of its row, so labels within one card must differ. Order is
   * kept as given.
   */
  qatorlar: readonly PulJamlanmaQatori[];
  /**
   * When left out it reaches the row as undefined, and the default there puts in PUL_SOM.
   */
  birlik?: string;
  /** On grey, for use inside another card. */
  kulrang?: boolean;
  /**
   * Lowers the rows to a minimum of 30 and gives a total the same type as its neighbours; the
   * divider above a total stays.
   */
  ixcham?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Labels with their amounts, a total among them. */
export function PulJamlanma({ qatorlar, birlik, kulrang = false, ixcham = false, style }: JamlanmaProps) {
  const { r } = useTema();
  // The first row never has a divider. For rows a, b and a total, the plain card draws lines above
  // b and the total, the grey or compact one above the total only. The caller's style comes last
  // and so overrides the card's own.
  return (
    <View
      style={[
        uslub.karta,
        { backgroundColor: kulrang ? r.pulYuza2 : r.karta },
        kulrang && uslub.kulrang,
        style,
      ]}
    >
      {qatorlar.map((q, i) => (
        <JamlanmaQatori
          key={q.yorliq}
          q={q}
          birlik={birlik}
          ixcham={ixcham}
          chiziqli={i > 0 && (q.jami === true || !(ixcham || kulrang))}
        />
      ))}
    </View>
  );
}

interface JamlanmaQatoriProps {
  q: PulJamlanmaQatori;
  birlik?: string;
  ixcham: boolean;
  chiziqli: boolean;
}

function JamlanmaQatori({ q, birlik = PUL_SOM, ixcham, chiziqli }: JamlanmaQatoriProps) {
  const { r } = useTema();
  // A null, undefined or empty note all mean a row without one.
  const { yorliq, summa, izoh, birliksiz = false, jami = false } = q;
  // The label of a total turns into a heading only outside the compact look, while the divider
  // depends on `jami` alone.
  const kattaJami = jami && !ixcham;
  const shrift = ixcham
    ? pulV2Shrift.ixchamQiymat
    : [jami ? pulV2Shrift.hujjatSumma : pulV2Shrift.qiymat, tizim(jami ? "700" : "600")];
  // Emptied where the amount is words and not a figure, as in the offline row of keshSummaQatori;
  // otherwise a currency would follow "unknown".
  const birlikMatni = birliksiz ? "" : birlik;
  // A spoken label given with the row replaces the built one entirely, note included. The label
  // column may shrink while the amount may not, so a long label is cut before any figure is.
  return (
    <PulElement
      a11y={q.a11y ?? yorliqYasa(", ", yorliqYasa(" ", yorliq, summa, birlikMatni), izoh)}
      style={[
        uslub.qator,
        { minHeight: ixcham ? 30 : jami ? 44 : 34 },
        // As high with a note as without one, which is gone when the server has answered
        !!izoh && uslub.izohli,
        chiziqli && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.pulChiziq },
      ]}
    >
      <View style={uslub.toliq}>
        <Text
          numberOfLines={izoh ? 2 : 1}
          style={[
            kattaJami ? pulV2Shrift.bolim : pulV2Shrift.yorliq,
            { color: kattaJami ? r.pulMatn : r.matn2 },
          ]}
        >
          {yorliq}
        </Text>
        {!!izoh && (
          <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
            {izoh}
          </Text>
        )}
      </View>
      <Text numberOfLines={1} style={[shrift, uslub.qisilmas, { color: q.rang ?? r.pulMatn }]}>
        {summa}
        {birlikMatni !== "" && <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}> {birlikMatni}</Text>}
      </Text>
    </PulElement>
  );
}

/** A row of a table card. */
export interface PulJadvalQatori {
  yorliq: string;
  /**
   * Comes without the unit, which the card writes once at the top and adds to every spoken label.
   */
  summa: string;
  rang?: string;
  /** The final row, on a band of its own. */
  yakun?: boolean;
}

/** Rows of amounts under their common unit. */
export function PulJadvalKarta(p: { qatorlar: readonly PulJadvalQatori[]; birlik?: string }) {
  const { r } = useTema();
  const { qatorlar, birlik = PUL_SOM } = p;
  // Each row speaks its unit although it is written only once, because a row is heard apart from
  // the heading. A final row swaps the divider and the minimum height of 40 for a band at least 48
  // high.
  return (
    <View style={[uslub.karta, uslub.jadval, { backgroundColor: r.karta }]}>
      <Text style={[pulV2Shrift.izoh, uslub.ongga, { color: r.matn2 }]}>{birlik}</Text>
      {qatorlar.map(({ yorliq, summa, rang, yakun = false }, i) => (
        <PulElement
          key={yorliq}
          a11y={`${yorliq}: ${yorliqYasa(" ", summa, birlik)}`}
          style={[
            uslub.qator,
            yakun
              ? [uslub.yakun, { backgroundColor: r.pulKrem }]
              : [
                  uslub.jadvalQatori,
                  i > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.pulChiziq },
                ],
          ]}
        >
          <Text
            numberOfLines={1}
            style={[
              yakun ? pulV2Shrift.bolim : pulV2Shrift.qiymat,
              tizim(yakun ? "700" : "400"),
              uslub.toliq,
              { color: r.pulMatn },
            ]}
          >
            {yorliq}
          </Text>
          <Text
            numberOfLines={1}
            style={[
              yakun ? pulV2Shrift.bolim : pulV2Shrift.qiymat,
              tizim(yakun ? "700" : "500"),
              uslub.raqamli,
              uslub.qisilmas,
              { color: rang ?? r.pulMatn },
            ]}
          >
            {summa}
          </Text>
        </PulElement>
      ))}
    </View>
  );
}

const { karta } = pulV2O;
/**
 * Later entries of a style array win. `kulrang`, `izohli` and `jadval` change the padding of
 * `karta` or `qator` only because they are listed after them, so the order at the places of use
 * matters.
 */
const uslub = StyleSheet.create({
  karta: { borderRadius: karta.radius, paddingHorizontal: karta.padH, paddingVertical: 6 },
  kulrang: { borderRadius: 12, paddingHorizontal: 12 },
  qator: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap, paddingVertical: 4 },
  izohli: { paddingVertical: 0 },
  toliq: { flex: 1, minWidth: 0 },
  qisilmas: { flexShrink: 0 },
  raqamli: { fontVariant: ["tabular-nums"] },
  ongga: { textAlign: "right" },
  jadval: { paddingVertical: 10 },
  jadvalQatori: { minHeight: 40 },
  // The band reaches into the card's side margins, so that its figures stay in line with the others
  yakun: { minHeight: 48, marginTop: 6, marginHorizontal: -8, paddingHorizontal: 8, borderRadius: 10 },
});
