import { useState } from "react";
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import { type MeyorTolishi, meyorTolishi } from "@/domain/core/meyorHolati";
import { meyorHolatRangi } from "@/ui/records/meyorQatori";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { IDISH_TOMCHI_JOYLARI, Idish } from "./Idish";
import { litrOlchami } from "./joylashuv";
import { idishSathi, qisqaKasr } from "./matnlar";
import { kursRangi } from "./ranglar";

interface Props {
  litr: number | null;
  /** Entries of the day; null when they aren't known. */
  marta: number | null;
  meyorLitr: number | null;
  kurslar: readonly Pick<SuvKursi, "id" | "rang" | "harf">[];
  yorliq: string;
  onTarix: () => void;
}

/** The day's water against its norm, in a tank that shows what is in it. */
export function BugunKarta({ litr, marta, meyorLitr, kurslar, yorliq, onTarix }: Props) {
  const { r, u, rejim } = useTema();
  const { fontScale } = useWindowDimensions();
  const [eni, setEni] = useState<number | null>(null);
  const matn = qisqaKasr(litr, 3);
  const olcham = litrOlchami(matn, eni == null ? null : eni / fontScale);
  const bugungi = `${yorliq} · ${marta ?? "—"} marta`;
  const tolish = meyorTolishi("suv", litr, meyorLitr);
  const meyor = tolish && `Me'yor ${qisqaKasr(meyorLitr, 0)} l · ${tolish.foiz}%`;
  const tus = (k: { rang: string }) => kursRangi(rejim, k.rang).c;
  return (
    <View style={[u.karta, uslub.karta]}>
      <Idish
        foiz={idishSathi(litr, meyorLitr)}
        ranglar={kurslar.map(tus)}
        tomchilar={IDISH_TOMCHI_JOYLARI.slice(0, kurslar.length).map((joy, i) => {
          const kurs = kurslar[i]!;
          return { ...joy, kalit: kurs.id, rang: tus(kurs), olcham: 24, harf: kurs.harf };
        })}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Suv tarixi"
        aria-valuetext={[`${matn} l`, bugungi, meyor].filter(Boolean).join(", ")}
        onPress={onTarix}
        onLayout={(hodisa) => setEni(hodisa.nativeEvent.layout.width)}
        style={({ pressed }) => [uslub.ong, pressed && u.bosilgan]}
      >
        <View style={uslub.litr}>
          <Text
            style={[suvMatn("manrope", olcham.shrift, 1.1), { letterSpacing: olcham.harf, color: r.matn }]}
          >
            {matn}
          </Text>
          <Text style={[suvMatn("manrope", olcham.birlik, 1.1), { color: r.matn2 }]}>l</Text>
        </View>
        <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{`${bugungi} ›`}</Text>
        {tolish && <MeyorChizigi tolish={tolish} matn={meyor} />}
      </Pressable>
    </View>
  );
}

function MeyorChizigi({ tolish, matn }: { tolish: MeyorTolishi; matn: string | null }) {
  const { r, rejim } = useTema();
  const p = suvPalitra[rejim].idish;
  const rang = tolish.holat === "sariq" ? meyorHolatRangi(r, "sariq") : p.meyor;
  return (
    <View style={uslub.meyor}>
      <View style={[uslub.trek, { backgroundColor: p.meyorTrek }]}>
        <View style={[uslub.tolish, { width: `${Math.round(tolish.eni)}%`, backgroundColor: rang }]} />
      </View>
      <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: oraliq.lg },
  ong: { flex: 1, gap: 2 },
  litr: { flexDirection: "row", alignItems: "baseline", gap: 4 },
  meyor: { marginTop: oraliq.sm, gap: oraliq.xs },
  trek: { height: 6, borderRadius: radius.toliq, overflow: "hidden" },
  tolish: { height: 6, borderRadius: radius.toliq },
});
