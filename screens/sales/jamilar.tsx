import { StyleSheet, useWindowDimensions, View } from "react-native";
import { MINUS } from "@/domain/core/matn";
import { pulMatn, somMatn } from "@/domain/core/pul";
import { kgE7Matn } from "@/domain/trade/savdo";
import type { FoizNatijasi } from "@/domain/trade/savdoQatori";
import { sigadiganShrift } from "@/ui/theme/matnEni";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface JamiQatorProps {
  nom: string;
  qiymat: string;
  izoh?: string | null;
  qalin?: boolean;
  rang?: string;
}

/** How much of the screen's width an amount may take. */
const SUMMA_ULUSHI = 0.5;

/** One amount of a reckoning. It is fitted by reckoning, too: many of these change at every key. */
export function JamiQator({ nom, qiymat, izoh, qalin = false, rang }: JamiQatorProps) {
  const { r, u } = useTema();
  const { width, fontScale } = useWindowDimensions();
  const olcham = qalin ? 19 : 16;
  const eni = (SUMMA_ULUSHI * width) / fontScale;
  const fontSize = sigadiganShrift(qiymat, "inter700", eni, 0.7 * olcham, olcham);
  return (
    <View accessible aria-label={[`${nom}: ${qiymat}`, izoh].filter(Boolean).join(", ")} style={uslub.qator}>
      <View style={uslub.nomlar}>
        <Text style={qalin ? u.matnQalin : u.matn}>{nom}</Text>
        {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
      </View>
      <Text style={[uslub.qiymat, { fontSize, color: rang ?? r.matn }]}>{qiymat}</Text>
    </View>
  );
}

interface QatorJamiProps {
  summa: number;
  /** As typed. */
  foizMatn: string;
  f: FoizNatijasi | null;
}

/** What a line comes to, with what its percent takes off. */
export function QatorJamiBloki({ summa, foizMatn, f }: QatorJamiProps) {
  const { r } = useTema();
  if (!f || f.xato != null || f.foizTiyin == null || f.sofTiyin == null) {
    return <JamiQator qalin nom="Summa" qiymat={pulMatn(summa)} />;
  }
  const kg = f.kg && f.kg.chegirmaE7 > 0 ? f.kg : null;
  return (
    <View style={uslub.blok}>
      <JamiQator nom="Summa" qiymat={pulMatn(summa)} />
      <JamiQator
        nom={`Chegirma ${MINUS}${foizMatn} %`}
        qiymat={MINUS + pulMatn(f.foizTiyin)}
        izoh={kg && `${MINUS}${kgE7Matn(kg.chegirmaE7)} kg`}
        rang={r.yomon}
      />
      {kg && <JamiQator nom="Hisob vazn" qiymat={`${kgE7Matn(kg.hisobE7)} kg`} />}
      <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />
      <JamiQator qalin nom="Sof summa" qiymat={pulMatn(f.sofTiyin)} />
    </View>
  );
}

interface PulKatakProps {
  nom: string;
  tiyin: number | null;
  rang: string;
  /** Struck through: it counts no more. */
  chizilgan?: boolean;
}

/** An amount of a document in a tile. */
export function PulKatak({ nom, tiyin, rang, chizilgan = false }: PulKatakProps) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.katak, { backgroundColor: r.oraliqFon }]}>
      <Text style={u.izoh}>{nom}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[uslub.katakSummasi, { color: chizilgan ? r.matn2 : rang }, chizilgan && uslub.chizilgan]}
      >
        {somMatn(tiyin)}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: oraliq.md },
  nomlar: { flexShrink: 1 },
  // the name wraps, the amount keeps its room
  qiymat: {
    flexShrink: 0,
    maxWidth: "70%",
    textAlign: "right",
    fontWeight: "700",
    fontVariant: ["tabular-nums"],
  },
  blok: { gap: oraliq.xs },
  chiziq: { height: StyleSheet.hairlineWidth },
  katak: { flex: 1, gap: oraliq.xs, padding: oraliq.md, borderRadius: radius.md },
  katakSummasi: { fontSize: 20, fontWeight: "700", fontVariant: ["tabular-nums"] },
  chizilgan: { textDecorationLine: "line-through" },
});
