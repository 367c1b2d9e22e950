import { StyleSheet, View } from "react-native";
import { MINUS } from "@/domain/core/matn";
import { pulMatn, somMatn } from "@/domain/core/pul";
import { kgE7Matn } from "@/domain/trade/savdo";
import type { FoizNatijasi } from "@/domain/trade/savdoQatori";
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

/** One amount of a reckoning. */
export function JamiQator({ nom, qiymat, izoh, qalin = false, rang }: JamiQatorProps) {
  const { r, u } = useTema();
  return (
    <View
      accessible
      aria-label={[`${nom}: ${qiymat}`, izoh].filter(Boolean).join(", ")}
      style={uslub.qator}
    >
      <View style={uslub.nomlar}>
        <Text style={qalin ? u.matnQalin : u.matn}>{nom}</Text>
        {izoh ? <Text style={u.izoh}>{izoh}</Text> : null}
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[uslub.qiymat, { fontSize: qalin ? 19 : 16, color: rang ?? r.matn }]}
      >
        {qiymat}
      </Text>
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
  if (!f || f.xato !== null || f.foizTiyin === null || f.sofTiyin === null) {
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
    <View style={[uslub.katak, { backgroundColor: r.ustun }]}>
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
  // the amount keeps its room, the name wraps
  qiymat: { flexShrink: 0, maxWidth: "70%", fontWeight: "700", fontVariant: ["tabular-nums"] },
  blok: { gap: oraliq.xs },
  chiziq: { height: StyleSheet.hairlineWidth },
  katak: { flex: 1, gap: oraliq.xs, padding: oraliq.md, borderRadius: radius.md },
  katakSummasi: { fontSize: 20, fontWeight: "700", fontVariant: ["tabular-nums"] },
  chizilgan: { textDecorationLine: "line-through" },
});
