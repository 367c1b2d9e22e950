import { StyleSheet, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { aralashmaSnapshot, type KursKonteksti } from "@/domain/core/suvKursi";
import { sigadiganShrift } from "@/ui/theme/matnEni";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { SUV_KIRISH_ICHKI, suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { miqdorKorinishi, TOZA_SUV_MATNI } from "./matnlar";
import { kursRangi } from "./ranglar";
import { Tomchi } from "./Tomchi";

interface Props {
  qiymat: string;
  setQiymat: (matn: string) => void;
  /** What was read from the field; null while that is no amount. */
  bakLitr: number | null;
  /** The courses whose medicine goes into this tank. */
  kurslar: readonly SuvKursi[];
  kontekst: KursKonteksti;
  xato: string | null;
  /** There are courses, but none goes into this tank. */
  tozaSuv?: boolean;
  /** When they go into it again. */
  qaytish?: string;
}

const MAYDON = 112;
const MAYDON_SHRIFTI = 22;

/** How much water goes into the tank, and how much of each medicine with it. */
export function BakKarta({
  qiymat,
  setQiymat,
  bakLitr,
  kurslar,
  kontekst,
  xato,
  tozaSuv = false,
  qaytish,
}: Props) {
  const { r, u, rejim } = useTema();
  return (
    <View style={[u.karta, uslub.karta]}>
      <View style={uslub.qator}>
        <Text style={[suvQator("inter", 16), uslub.nom, { color: r.matn }]}>Bakka necha litr</Text>
        <View
          style={[
            uslub.quti,
            { backgroundColor: suvPalitra[rejim].kirish, borderColor: xato ? r.yomon : "transparent" },
          ]}
        >
          <TextInput
            accessibilityLabel="Bak hajmi, litr"
            keyboardType="decimal-pad"
            placeholder="0"
            value={qiymat}
            onChangeText={setQiymat}
            style={[
              suvMatn("manrope", MAYDON_SHRIFTI),
              SUV_KIRISH_ICHKI,
              uslub.maydon,
              {
                color: r.matn,
                fontSize: sigadiganShrift(qiymat, "manrope800", MAYDON - 4, 12, MAYDON_SHRIFTI),
              },
            ]}
          />
          <Text style={[suvQator("inter", 16), { color: r.matn2 }]}>l</Text>
        </View>
      </View>
      {xato ? <Text style={[suvQator("inter", 14), { color: r.yomonMatn }]}>{xato}</Text> : null}
      {kurslar.length > 0 ? (
        <Aralashma kurslar={kurslar} bakLitr={bakLitr} kontekst={kontekst} />
      ) : (
        tozaSuv && (
          <View style={[uslub.ajratgich, { borderColor: r.chiziq }]}>
            <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{TOZA_SUV_MATNI}</Text>
            {qaytish ? <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{qaytish}</Text> : null}
          </View>
        )
      )}
    </View>
  );
}

function Aralashma({ kurslar, bakLitr, kontekst }: Pick<Props, "kurslar" | "bakLitr" | "kontekst">) {
  const { r, rejim } = useTema();
  const miqdorlar = aralashmaSnapshot(kurslar, bakLitr ?? Number.NaN, kontekst);
  return (
    <View style={[uslub.ajratgich, uslub.royxat, { borderColor: r.chiziq }]}>
      <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>Bakka soling</Text>
      {kurslar.map((kurs, i) => {
        const { miqdor, birlik } = miqdorlar[i]!;
        const kam = omborKamMatni(kurs.ombor, miqdor);
        return (
          <View key={kurs.id}>
            <View style={uslub.dori}>
              <Tomchi rang={kursRangi(rejim, kurs.rang).c} olcham={15} />
              <Text style={[suvQator("inter", 16), uslub.nom, { color: r.matn }]}>{kurs.nom}</Text>
              <Text style={[suvQator("inter", 16), uslub.miqdor, { color: r.matn }]}>
                {miqdorKorinishi(miqdor, birlik)}
              </Text>
            </View>
            {kam && <Text style={[suvQator("inter", 13), uslub.kam, { color: r.ogohMatn }]}>{kam}</Text>}
          </View>
        );
      })}
    </View>
  );
}

/** The water is recorded all the same: the birds drink it. */
function omborKamMatni(ombor: SuvKursi["ombor"], miqdor: number | null): string | null {
  if (!ombor || ombor.qoldiq == null || miqdor == null || miqdor <= ombor.qoldiq * 1000) return null;
  const birlik = ombor.birlik === "KG" ? "kg" : "l";
  return `Omborda ${yaxlitMiqdorMatn(ombor.qoldiq)} ${birlik} — yetmaydi, baribir saqlanadi`;
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nom: { flex: 1 },
  quti: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.md,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  maydon: { width: MAYDON, alignSelf: "stretch", textAlign: "right" },
  ajratgich: { borderTopWidth: 1, borderStyle: "dashed", paddingTop: oraliq.sm },
  royxat: { gap: oraliq.sm },
  dori: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  miqdor: { fontWeight: "700", fontVariant: ["tabular-nums"] },
  kam: { marginLeft: 15 + oraliq.sm },
});
