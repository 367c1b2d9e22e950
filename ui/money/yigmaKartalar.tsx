import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulElement, PulIkonkaChiz, yorliqYasa } from "./oila";
import { PUL_SOM, pulV2O, pulV2Shrift, tizim } from "./tokenlar";
import type { PulJamlanmaQatori } from "./turlar";

interface JamlanmaProps {
  qatorlar: readonly PulJamlanmaQatori[];
  birlik?: string;
  /** On grey, for use inside another card. */
  kulrang?: boolean;
  ixcham?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Labels with their amounts, a total among them. */
export function PulJamlanma({ qatorlar, birlik, kulrang = false, ixcham = false, style }: JamlanmaProps) {
  const { r } = useTema();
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
  const { yorliq, summa, izoh, birliksiz = false, jami = false } = q;
  const kattaJami = jami && !ixcham;
  const shrift = ixcham
    ? pulV2Shrift.ixchamQiymat
    : [jami ? pulV2Shrift.hujjatSumma : pulV2Shrift.qiymat, tizim(jami ? "700" : "600")];
  const birlikMatni = birliksiz ? "" : birlik;
  return (
    <PulElement
      a11y={yorliqYasa(", ", yorliqYasa(" ", yorliq, summa, birlikMatni), izoh)}
      style={[
        uslub.qator,
        { minHeight: ixcham ? 30 : jami ? 44 : 34 },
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
  summa: string;
  rang?: string;
  /** The final row, on a band of its own. */
  yakun?: boolean;
}

/** Rows of amounts under their common unit. */
export function PulJadvalKarta(p: { qatorlar: readonly PulJadvalQatori[]; birlik?: string }) {
  const { r } = useTema();
  const { qatorlar, birlik = PUL_SOM } = p;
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

interface KpiProps {
  sarlavha: string;
  summa: string;
  birlik?: string;
  rang?: string;
  izoh?: string | null;
  ong?: ReactNode;
  children?: ReactNode;
}

/** A headline figure with what belongs to it. */
export function PulKpiKarta({ sarlavha, summa, birlik = PUL_SOM, rang, izoh, ong, children }: KpiProps) {
  const { r } = useTema();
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
      <PulElement a11y={`${sarlavha}: ${yorliqYasa(" ", summa, birlik)}`} style={uslub.summaQatori}>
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
      {children}
    </View>
  );
}

/** A column of the side-by-side card. */
export interface PulYigmaUstuni {
  yorliq: string;
  qiymat: string;
  rang?: string;
  /** The value as it is spoken. */
  a11y?: string;
}

export function PulYigmaKarta({ ustunlar }: { ustunlar: readonly PulYigmaUstuni[] }) {
  const { r } = useTema();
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
            minimumFontScale={0.7}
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
}

export function PulKattaSumma(s: KattaSummaProps) {
  const { r } = useTema();
  const { summa, birlik = PUL_SOM, izoh, markaz = false, birlikOngda = false } = s;
  const joy = markaz && uslub.markaz;
  return (
    <PulElement a11y={yorliqYasa(", ", yorliqYasa(" ", summa, birlik), izoh)}>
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
const uslub = StyleSheet.create({
  karta: { borderRadius: karta.radius, paddingHorizontal: karta.padH, paddingVertical: 6 },
  kulrang: { borderRadius: 12, paddingHorizontal: 12 },
  qator: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap, paddingVertical: 4 },
  toliq: { flex: 1, minWidth: 0 },
  qisilmas: { flexShrink: 0 },
  raqamli: { fontVariant: ["tabular-nums"] },
  ongga: { textAlign: "right" },
  markaz: { textAlign: "center" },
  jadval: { paddingVertical: 10 },
  jadvalQatori: { minHeight: 40 },
  // The band reaches into the card's side margins, so that its figures stay in line with the others
  yakun: { minHeight: 48, marginTop: 6, marginHorizontal: -8, paddingHorizontal: 8, borderRadius: 10 },
  kpi: { paddingVertical: 14, gap: 8 },
  kpiBoshi: { flexDirection: "row", alignItems: "center", gap: 8 },
  summaQatori: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  kpiSumma: { fontSize: 42, lineHeight: 50 },
  kpiIzohi: { flexDirection: "row", alignItems: "center", gap: 8 },
  yigma: { flexDirection: "row", paddingHorizontal: 0, paddingVertical: 12 },
  ustun: { flex: 1, minWidth: 0, paddingHorizontal: 12, gap: 2 },
  ustunQiymati: { fontSize: 18, lineHeight: 24 },
});
