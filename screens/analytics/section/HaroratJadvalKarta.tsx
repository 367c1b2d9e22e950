import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { type HaroratQatori, haroratJadvali } from "@/data/analytics/haroratBolimi";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import { HARORAT_CHEGARA_YUZDAN } from "@/domain/core/meyor";
import { miqdorMatn } from "@/domain/core/miqdor";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import { OynaliQatorlar, useQatorShkalasi } from "@/ui/page/OynaliQatorlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta } from "../AnalitikaKarta";

const QATOR_BOYI = 50;
const DIAPAZON_BOYI = 20;

const chegara = (yuzdan: number) => `±\u00a0${miqdorMatn(yuzdan / 100)}\u00a0°C`;
const IZOH = `Norma oralig'idan past — sovuq, yuqori — issiq (me'yor ${chegara(HARORAT_CHEGARA_YUZDAN.yashil)}; ${chegara(HARORAT_CHEGARA_YUZDAN.sariq)} dan ko'p — qizil)`;

/** Each day's temperature beside the comfortable band, or without norms beside the day before. */
export function HaroratJadvalKarta({ b, yoshBirlik }: { b: AnalitikaBolimJavobi; yoshBirlik: YoshBirlik }) {
  const { r } = useTema();
  const shkala = useQatorShkalasi();
  const { meyorli, qatorlar } = useMemo(() => haroratJadvali(b, yoshBirlik), [b, yoshBirlik]);
  if (qatorlar.length === 0) return null;
  const nomlar = meyorli ? ["Kun", "Haqiqiy", "Norma", "Holat"] : ["Kun", "Harorat", "Kechagidan"];
  return (
    <AnalitikaKarta sarlavha="Kunma-kun">
      {meyorli && <Text style={[maketMatn("izohMatn"), { color: r.matn2 }]}>{IZOH}</Text>}
      <View>
        <View style={[uslub.kataklar, uslub.bosh, { borderBottomColor: r.chiziq }]}>
          {nomlar.map((nom, i) => (
            <Text
              key={nom}
              {...BITTA_QATOR}
              style={[maketMatn("jadvalTh"), katakUslubi(i, meyorli ? 4 : 3), { color: r.matn2 }]}
            >
              {nom}
            </Text>
          ))}
        </View>
        <OynaliQatorlar
          qatorlar={qatorlar.map(({ kalit, diapazonMatn }) => ({
            kalit,
            boy: Math.round((QATOR_BOYI + (diapazonMatn == null ? 0 : DIAPAZON_BOYI)) * shkala),
          }))}
          chiz={(i) => <Qator q={qatorlar[i]!} meyorli={meyorli} birinchi={i === 0} />}
        />
      </View>
    </AnalitikaKarta>
  );
}

function Qator({ q, meyorli, birinchi }: { q: HaroratQatori; meyorli: boolean; birinchi: boolean }) {
  const { r } = useTema();
  const uchinchi = `${meyorli ? "norma" : "kechagidan"} ${q.uchinchi}`;
  const soni = meyorli ? 4 : 3;
  return (
    <View
      accessible
      accessibilityLabel={[q.kun, q.kunIzoh, q.haqiqiy, q.diapazonMatn, uchinchi, q.holatMatn]
        .filter(Boolean)
        .join(", ")}
      style={[uslub.qator, !birinchi && { borderTopWidth: 1, borderTopColor: r.chiziq }]}
    >
      <View style={uslub.kataklar}>
        <View style={katakUslubi(0, soni)}>
          <Text {...BITTA_QATOR} style={[maketMatn("jadvalFerma"), { color: r.matn }]}>
            {q.kun}
          </Text>
          {q.kunIzoh != null && (
            <Text {...BITTA_QATOR} style={[maketMatn("jadvalSana"), { color: r.matn2 }]}>
              {q.kunIzoh}
            </Text>
          )}
        </View>
        <Text
          {...BITTA_QATOR}
          style={[
            maketMatn("jadvalFerma"),
            katakUslubi(1, soni),
            { color: q.haqiqiy === "—" ? r.matn2 : r.matn },
          ]}
        >
          {q.haqiqiy}
        </Text>
        <Text {...BITTA_QATOR} style={[maketMatn("jadvalKatak"), katakUslubi(2, soni), { color: r.matn2 }]}>
          {q.uchinchi}
        </Text>
        {meyorli && (
          <View style={[katakUslubi(3, soni), uslub.holat]}>
            {q.holatMatn != null && q.holat ? (
              <View>
                <HolatChipi holat={q.holat} matn={q.holatMatn} />
              </View>
            ) : (
              <Text numberOfLines={2} style={[maketMatn("izohMatn"), uslub.ongda, { color: r.matn2 }]}>
                {q.holatMatn ?? "—"}
              </Text>
            )}
          </View>
        )}
      </View>
      {q.diapazonMatn != null && (
        <Text {...BITTA_QATOR} style={[maketMatn("izohMatn"), { color: r.matn2 }]}>
          {q.diapazonMatn}
        </Text>
      )}
    </View>
  );
}

/** Shares of the columns; a state takes the most room. */
const ENLAR = { 3: [1, 1, 1.25], 4: [0.75, 1, 1.1, 1.85] };

const katakUslubi = (i: number, soni: 3 | 4) => ({
  flexGrow: ENLAR[soni][i],
  flexBasis: 0,
  flexShrink: 1,
  minWidth: 0,
  textAlign: i === soni - 1 ? ("right" as const) : ("left" as const),
});

const uslub = StyleSheet.create({
  bosh: { borderBottomWidth: 1, paddingBottom: 6 },
  kataklar: { flexDirection: "row", alignItems: "center", gap: 6 },
  qator: { flex: 1, justifyContent: "center", gap: 2 },
  holat: { alignItems: "flex-end" },
  ongda: { textAlign: "right" },
});
