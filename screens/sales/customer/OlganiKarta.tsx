import { StyleSheet, View } from "react-native";
import type { SavdoMijozTafsiloti } from "@/data/sales/javoblar";
import { type HeroManbai, heroKgYolagi, type KgNarxSatri, kgNarxSatrlari } from "@/data/sales/mijozMatnlari";
import { halqaQiymatRangi, kunOyMatni } from "@/data/sales/savdoMatnlari";
import { somMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import { KgYolak } from "./KgYolak";

export const davrMatni = (a: Pick<SavdoMijozTafsiloti, "oraliq">, sana: SanaKalit | null): string =>
  sana == null ? (a.oraliq?.matn ?? "butun partiya") : kunOyMatni(sana);

interface Props {
  m: HeroManbai;
  davri: string;
  /** Of one day, not of the whole period. */
  kunlikmi: boolean;
  yashirin: boolean;
  /** The day's documents. */
  raqamlar: readonly string[];
}

/** What a customer took, gave and owes, over a period or on a day. */
export function OlganiKarta({ m: hammasi, davri, kunlikmi, yashirin, raqamlar }: Props) {
  const { r, u } = useTema();
  const m = yashirin
    ? { ...hammasi, narxlar: hammasi.narxlar?.map((n) => ({ ...n, narxTiyin: null })) }
    : hammasi;
  const yolak = heroKgYolagi(m);
  return (
    <View style={[u.karta, uslub.karta]}>
      <View style={uslub.boshi}>
        <Text style={[u.izoh, uslub.davr]}>{`Olgani · ${davri}`}</Text>
        {m.hujjat > 0 && <Text style={u.izoh}>{`${m.hujjat} hujjat`}</Text>}
      </View>
      {!yashirin && (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[uslub.summa, { color: m.yoq ? r.matn3 : r.matn }]}
        >
          {somMatn(m.sofTiyin)}
          <Text style={uslub.som}> so'm</Text>
        </Text>
      )}
      {m.yoq && <Text style={u.matn}>Bu kuni olmagan</Text>}
      {yolak ? (
        <KgYolak y={yolak} raqamlar={raqamlar} />
      ) : (
        kgNarxSatrlari(m, kunlikmi).map((s) => <NarxSatri key={`${s.yorliq}:${s.miqdor}`} s={s} />)
      )}
      {!yashirin && (
        <View style={uslub.plitkalar}>
          <PulPlitkasi nom="Bergani" tiyin={m.olindiTiyin} rang="pulYashil" fon="pulYashilYumshoq" />
          <PulPlitkasi nom="Qarz" tiyin={m.qarzTiyin} rang="yomonMatn" fon="pulQizilYumshoq" />
        </View>
      )}
    </View>
  );
}

function NarxSatri({ s }: { s: KgNarxSatri }) {
  const { u } = useTema();
  const qalin = { fontWeight: "700" } as const;
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7} style={u.matn}>
      {s.yorliq == null ? "" : `${s.yorliq}: `}
      <Text style={qalin}>{s.miqdor}</Text>
      {s.narxSon != null && (
        <>
          {s.bog === "×" ? " × " : ` · ${s.bog} `}
          <Text style={qalin}>{s.narxSon}</Text>
          {` ${s.narxBirlik}`}
        </>
      )}
    </Text>
  );
}

interface PlitkaProps {
  nom: string;
  tiyin: number | null;
  rang: RangNomi;
  fon: RangNomi;
}

function PulPlitkasi({ nom, tiyin, rang, fon }: PlitkaProps) {
  const { r, u } = useTema();
  return (
    <View
      accessible
      role="group"
      aria-label={`${nom}: ${somMatn(tiyin)}`}
      style={[uslub.plitka, { backgroundColor: tiyin === 0 ? r.pulYuza2 : r[fon] }]}
    >
      <Text style={u.izoh}>{nom}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.55}
        style={[uslub.plitkaSummasi, { color: r[halqaQiymatRangi(tiyin, rang)] }]}
      >
        {somMatn(tiyin)}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  boshi: { flexDirection: "row", gap: oraliq.sm },
  davr: { flex: 1 },
  summa: { fontSize: 32, fontWeight: "800", fontVariant: ["tabular-nums"] },
  som: { fontSize: 17, fontWeight: "600" },
  plitkalar: { flexDirection: "row", gap: oraliq.sm },
  plitka: { flex: 1, padding: oraliq.md, borderRadius: radius.md },
  plitkaSummasi: { fontSize: 18, fontWeight: "700", fontVariant: ["tabular-nums"] },
});
