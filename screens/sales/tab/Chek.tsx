import { StyleSheet, View } from "react-native";
import { Circle, Line, Svg } from "react-native-svg";
import type { BelgiRangi, ChekQatori, SavdoCheki } from "@/data/sales/analitikaCheki";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { maketShriftOilasi, oraliq, type RangNomi } from "@/ui/theme/tokenlar";

const TISH = { radius: 6, qadam: 14 };
/** Middles of the half discs: more of them than the widest phone shows. */
const TISHLAR = Array.from({ length: 40 }, (_, i) => TISH.qadam * (i + 0.5));
const RANGLAR: Record<BelgiRangi, RangNomi> = { yaxshi: "yaxshi", yomon: "yomon", ogoh: "ogohMatn" };

/** The printed receipt: how the profit came about, line by line. */
export function Chek({ chek }: { chek: SavdoCheki }) {
  const { r } = useTema();
  const { muhr } = chek;
  const muhrRangi = muhr?.yaxshi ? r.yaxshi : r.yomon;
  return (
    <View style={[uslub.qogoz, { backgroundColor: r.chekQogoz }]}>
      <Tishlar joy="tepa" />
      <Tishlar joy="past" />
      <Text accessibilityRole="header" style={[uslub.sarlavha, { color: r.chekMatn }]}>
        {`🐔 ${chek.sarlavha}`}
      </Text>
      <Text style={[uslub.mono, uslub.izoh, { color: r.matn2 }]}>{chek.izoh}</Text>
      <Uzuq rang={r.chekChiziq} />
      {chek.qatorlar.map((q, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rules and names repeat, and the lines hold no state
        <ChekQatorView key={i} q={q} />
      ))}
      {muhr && (
        <View
          accessible
          role="group"
          aria-label={`${muhr.nom} ${muhr.foiz}`}
          style={[uslub.muhr, { borderColor: muhrRangi }]}
        >
          <Text style={[uslub.muhrNomi, { color: muhrRangi }]}>{muhr.nom}</Text>
          <Text style={[uslub.muhrFoizi, { color: muhrRangi }]}>{muhr.foiz}</Text>
        </View>
      )}
    </View>
  );
}

function ChekQatorView({ q }: { q: ChekQatori }) {
  const { r } = useTema();
  if (q.tur === "chiziq") return <Uzuq rang={r.chekChiziq} />;
  if (q.tur === "sek") return <Text style={[uslub.mono, uslub.sek, { color: r.matn2 }]}>{q.matn}</Text>;
  if (q.tur === "izoh") return <Text style={[uslub.mono, uslub.ost, { color: r.matn2 }]}>{q.matn}</Text>;
  if (q.tur === "jami")
    return (
      <View style={uslub.qator}>
        <Text style={[uslub.jamiNomi, { color: r.chekMatn }]}>{q.nom}</Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          style={[uslub.jamiSoni, { color: q.yaxshi ? r.yaxshi : r.yomon }]}
        >
          {q.qiymat}
        </Text>
      </View>
    );
  const qalin = q.qalinQiymat || q.rang !== undefined;
  return (
    <View accessible role="group" aria-label={[`${q.nom}: ${q.qiymat}`, q.ost].filter(Boolean).join(", ")}>
      <View style={uslub.qator}>
        <Text style={[uslub.mono, uslub.nom, q.qalinNom && uslub.qalin, { color: r.chekMatn }]}>{q.nom}</Text>
        <View style={uslub.yetakchi}>
          <Uzuq rang={r.chekChiziq} nuqta />
        </View>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={[
            uslub.mono,
            uslub.qiymat,
            qalin && uslub.qalin,
            { color: q.rang ? r[RANGLAR[q.rang]] : r.chekMatn },
          ]}
        >
          {q.qiymat}
        </Text>
      </View>
      {q.ost ? <Text style={[uslub.mono, uslub.ost, { color: r.matn2 }]}>{q.ost}</Text> : null}
    </View>
  );
}

/** A dashed rule, or the dots that lead from a name to its value. Borders can't be dashed on one side alone. */
function Uzuq({ rang, nuqta = false }: { rang: string; nuqta?: boolean }) {
  return (
    <Svg width="100%" height={2} style={!nuqta && uslub.chiziq}>
      <Line
        x1="0"
        y1="1"
        x2="100%"
        y2="1"
        stroke={rang}
        strokeWidth={1.5}
        strokeDasharray={nuqta ? "1.5 3" : "5 4"}
      />
    </Svg>
  );
}

/** The torn edge: half discs of the page's colour over the paper. */
function Tishlar({ joy }: { joy: "tepa" | "past" }) {
  const { u } = useTema();
  const { radius, qadam } = TISH;
  return (
    <Svg
      width={TISHLAR.length * qadam}
      height={radius}
      style={[uslub.tishlar, joy === "tepa" ? { top: 0 } : { bottom: 0 }]}
    >
      {TISHLAR.map((x) => (
        <Circle key={x} cx={x} cy={joy === "tepa" ? 0 : radius} r={radius} fill={u.ekran.backgroundColor} />
      ))}
    </Svg>
  );
}

const uslub = StyleSheet.create({
  qogoz: {
    gap: 6,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.xl,
    overflow: "hidden",
  },
  tishlar: { position: "absolute", left: 0 },
  mono: { fontFamily: "monospace", fontSize: 13, fontVariant: ["tabular-nums"] },
  qalin: { fontWeight: "700" },
  sarlavha: { fontSize: 18, fontFamily: maketShriftOilasi.displayKuchli },
  // clear of the stamp
  izoh: { marginRight: 92 },
  sek: { fontSize: 12, fontWeight: "700", letterSpacing: 0.8 },
  ost: { fontSize: 12 },
  chiziq: { marginVertical: 4 },
  qator: { flexDirection: "row", alignItems: "center", gap: 6 },
  nom: { flexShrink: 1 },
  yetakchi: { flex: 1, minWidth: 12 },
  // the amount keeps its room, the name wraps
  qiymat: { flexShrink: 0, maxWidth: "62%", textAlign: "right" },
  jamiNomi: { flexShrink: 1, fontSize: 15, fontFamily: maketShriftOilasi.displayKuchli },
  jamiSoni: {
    flexGrow: 1,
    flexShrink: 0,
    maxWidth: "64%",
    fontSize: 22,
    fontFamily: maketShriftOilasi.displayKuchli,
    textAlign: "right",
  },
  muhr: {
    position: "absolute",
    top: 20,
    right: 12,
    alignItems: "center",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 2.5,
    borderRadius: 8,
    opacity: 0.8,
    transform: [{ rotate: "-12deg" }],
  },
  muhrNomi: { fontSize: 12, fontFamily: maketShriftOilasi.displayKuchli },
  muhrFoizi: { fontSize: 17, fontFamily: maketShriftOilasi.displayKuchli },
});
