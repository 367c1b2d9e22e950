/*
 * Shows the line chart with awkward series and inside a horizontally paged carousel. Each card
 * owns the index of the chosen day and passes it both to the chart and to the function that picks
 * which points get a written number; the chart reports a new choice through onTanla, which renders
 * both again. In the carousel a lock setter also travels down through context, so that dragging
 * over days and turning pages don't compete.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { gradus } from "@/domain/core/haroratMatni";
import { miqdorMatn } from "@/domain/core/miqdor";
import { ChiziqGrafik } from "@/ui/charts/ChiziqGrafik";
import { haroratGrafigi, haroratZonalari } from "@/ui/charts/haroratGrafigi";
import { oqSoni } from "@/ui/charts/kunYozuvlari";
import { SurishQulfi } from "@/ui/charts/surishQulfi";
import type { GrafikNuqtasi } from "@/ui/charts/turlar";
import { yoziladiganIndekslar } from "@/ui/charts/yorliqlar";
import { analitikaNamunasi } from "@/ui/gallery/analitikaNamunasi";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

/**
 * The assertion needs the generated sample to contain this section. The points are computed once
 * here, so the carousel gets the same arrays on each render.
 */
const harorat = analitikaNamunasi(45).bolimlar.find((b) => b.bolim === "harorat")!;
const { nuqtalar: HARORAT, diapazonlar } = haroratGrafigi(harorat, "kun");

/** Every seventh day missing, every fifth too high. */
const kunlar = (soni: number, karra = 1): GrafikNuqtasi[] =>
  Array.from({ length: soni }, (_, i) => ({
    kalit: String(i),
    qiymat: i % 7 === 3 ? null : Math.round((20 + i + (i % 5 ? 0 : 12)) * karra),
    meyor: (22 + i) * karra,
    holat: i % 5 ? null : "sariq",
    bugunmi: false,
    xYorliq: String(i + 1),
    izoh: `${i + 1}-kun`,
  }));

/**
 * In kunlar, index 3 of each seven has no value, and each fifth index from 0 gets 12 extra and the
 * "sariq" state: index 0 is 32 against a norm of 22, index 1 is 21 against 23. A factor of 12 345
 * turns that first 32 into 395 040. In the "Nol" row, n.qiymat && 0 keeps null as null and makes
 * each number 0, so the gaps survive.
 */
const NAMUNALAR: [nom: string, bolim: AnalitikaBolimi, nuqtalar: GrafikNuqtasi[]][] = [
  ["1 kun", "suv", kunlar(1)],
  ["2 kun", "suv", kunlar(2)],
  ["Katta sonlar", "yem", kunlar(7, 12_345)],
  ["700 kun", "nobud", kunlar(700)],
  ["Nol", "vazn", kunlar(7).map((n) => ({ ...n, qiymat: n.qiymat && 0, meyor: null, holat: null }))],
  ["Boʻsh", "vazn", []],
];

export default function ChiziqGrafikNamunasi() {
  return (
    <Namunalar>
      <Namuna nom="Karuselda">
        <Karusel />
      </Namuna>
      {NAMUNALAR.map(([nom, bolim, nuqtalar]) => (
        <Namuna key={nom} nom={nom}>
          <Karta bolim={bolim} nuqtalar={nuqtalar} />
        </Namuna>
      ))}
    </Namunalar>
  );
}

/**
 * Used for the scroll view and for both pages, since paging stops at multiples of the scroll
 * view's own width; a page of another width would come to rest off its edge.
 */
const SAHIFA = 320;

/** A drag on the chart goes from day to day; beside it, it turns the page. */
function Karusel() {
  const { u } = useTema();
  // The setter goes down through SurishQulfi. While it holds true, scrollEnabled is false and a
  // drag can't turn the page.
  const [qulf, setQulf] = useState(false);
  // Starts at the last day. The title reads HORARAT by this index with an assertion, so the list
  // must not be empty and the chart must report indices within it.
  const [tanlangan, setTanlangan] = useState(HARORAT.length - 1);
  return (
    <SurishQulfi value={setQulf}>
      <ScrollView horizontal pagingEnabled scrollEnabled={!qulf} testID="karusel" style={{ width: SAHIFA }}>
        <View style={[u.karta, { width: SAHIFA }]}>
          <Text style={u.matnQalin}>{HARORAT[tanlangan]!.izoh}</Text>
          <ChiziqGrafik
            nuqtalar={HARORAT}
            bolim="harorat"
            tanlangan={tanlangan}
            onTanla={setTanlangan}
            qiymatMatn={gradus}
            ustunMatn={miqdorMatn}
            oqMatn={oqSoni}
            manfiyRuxsat
            meyorPogona
            sonIndekslari={yoziladiganIndekslar(HARORAT, tanlangan)}
            meyorZonalari={haroratZonalari(HARORAT.map((n) => n.meyor))}
            diapazonlar={diapazonlar}
          />
        </View>
        <View style={[u.karta, { width: SAHIFA }]}>
          <Text style={u.matnQalin}>Ikkinchi sahifa</Text>
        </View>
      </ScrollView>
    </SurishQulfi>
  );
}

function Karta({ bolim, nuqtalar }: { bolim: AnalitikaBolimi; nuqtalar: GrafikNuqtasi[] }) {
  const { u } = useTema();
  // An empty list gives -1, so the chart and yoziladiganIndekslar both have to accept an index
  // that names no point. The length is read on mount only; a later change of nuqtalar doesn't move
  // the choice.
  const [tanlangan, setTanlangan] = useState(nuqtalar.length - 1);
  return (
    <View style={u.karta}>
      <ChiziqGrafik
        nuqtalar={nuqtalar}
        bolim={bolim}
        tanlangan={tanlangan}
        onTanla={setTanlangan}
        qiymatMatn={miqdorMatn}
        oqMatn={oqSoni}
        sonIndekslari={yoziladiganIndekslar(nuqtalar, tanlangan)}
      />
    </View>
  );
}
