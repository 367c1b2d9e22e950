/*
 * Draws the weight chart, its reading row and its legend for made-up series from one day to 700
 * days long. A row of the sample table becomes a section answer, and the chart helpers derive the
 * points, the next weighing and the text from that answer. The weights follow a sine instead of
 * random numbers, so a new render gives the same picture.
 */
import { useState } from "react";
import { View } from "react-native";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import { kunX, vaznGrafikMalumoti, yoshOqdami } from "@/data/analytics/vaznGrafigi";
import { vaznOqishQatori } from "@/data/analytics/vaznMatni";
import { vaznKeyingiNuqta } from "@/data/analytics/vaznOlchovlari";
import { vaznMeyoriG } from "@/domain/core/meyor";
import { type VaznRejimi, vaznKunHolatlari } from "@/domain/core/olchash";
import { kunOy, kunQosh } from "@/domain/core/sana";
import type { AnalitikaKuni } from "@/domain/core/turlar";
import { GrafikOqishSatri } from "@/ui/charts/GrafikOqishSatri";
import { UstunLegenda } from "@/ui/charts/UstunLegenda";
import { VaznGrafik } from "@/ui/charts/VaznGrafik";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { useTema } from "@/ui/theme/tema";

interface Namunaviy {
  nom: string;
  kunlar: number;
  /** Days between two weighings. */
  qadam: number;
  yoshBirlik?: YoshBirlik;
  /**
   * Read by Karta alone, for the next weighing; the spacing of the made-up weighings comes from
   * qadam.
   */
  rejim?: VaznRejimi;
}

function bolim({ kunlar: soni, qadam, yoshBirlik = "kun" }: Namunaviy): AnalitikaBolimJavobi {
  const kunlar = Array.from({ length: soni }, (_, i): AnalitikaKuni => {
    // For a flock aged in weeks the norm is a straight line that gains 1 g in four days: day 28
    // gives 1507.
    const meyor = yoshBirlik === "kun" ? vaznMeyoriG(null, i) : 1500 + i / 4;
    // With 25 days and a step of 7, days 0, 7, 14 and 21 are weighed and the last day is not. A
    // day without a norm stays unweighed, since the weight is the norm times at most 1/12 more or
    // less.
    const olchandi = i % qadam === 0 && meyor != null;
    return {
      sana: kunQosh("2025-03-01", i),
      yosh: yoshBirlik === "kun" ? i : 20 + Math.floor(i / 7),
      jami: olchandi ? Math.round(meyor * (1 + Math.sin(i) / 12)) : null,
      soni: olchandi ? 1 : 0,
      farq: null,
      bugunmi: i === soni - 1,
      tirikBosh: null,
      boshga: null,
      boshgaFarq: null,
      foiz: null,
      meyor,
    };
  });
  return { bolim: "vazn", nom: "Vazn", birlik: "g", kunlar, holatlar: vaznKunHolatlari(kunlar) };
}

const NAMUNALAR: Namunaviy[] = [
  { nom: "Haftalik, 24-kun", kunlar: 25, qadam: 7 },
  { nom: "Har kuni, 45 kun", kunlar: 45, qadam: 1, rejim: "HAR_KUNI" },
  { nom: "Birinchi kun", kunlar: 1, qadam: 1 },
  { nom: "Ikki oʻlchov", kunlar: 8, qadam: 7 },
  { nom: "Poda, 700 kun", kunlar: 700, qadam: 14, yoshBirlik: "hafta" },
];

export default function VaznGrafikNamunasi() {
  return (
    <Namunalar>
      {NAMUNALAR.map((n) => (
        <Namuna key={n.nom} nom={n.nom}>
          <Karta {...n} />
        </Namuna>
      ))}
    </Namunalar>
  );
}

function Karta(n: Namunaviy) {
  const { u } = useTema();
  const { yoshBirlik = "kun", rejim = "HAFTALIK" } = n;
  const b = bolim(n);
  const { nuqtalar } = vaznGrafikMalumoti(b);
  // An index into nuqtalar, not into the days; i leads back to the day. It starts at the last
  // point, so a sample needs at least one: an empty list would give -1 and the destructuring below
  // would throw.
  const [tanlangan, setTanlangan] = useState(nuqtalar.length - 1);
  const { i, holat } = nuqtalar[tanlangan]!;
  const keyingi = vaznKeyingiNuqta(b, rejim, "Ross 308", yoshBirlik);
  return (
    <View style={u.karta}>
      <VaznGrafik
        b={b}
        yoshBirlik={yoshBirlik}
        tanlangan={tanlangan}
        onTanla={setTanlangan}
        keyingi={
          keyingi?.meyor
            ? {
                x: kunX(keyingi, b.kunlar[0]!.sana, yoshOqdami(b.kunlar)),
                g: keyingi.meyor,
                yorliq: kunOy(keyingi.sana),
              }
            : null
        }
      />
      <GrafikOqishSatri q={vaznOqishQatori(b.kunlar[i]!, holat, yoshBirlik)} />
      <UstunLegenda bolim="vazn" meyorBor bugun={false} chiziq="Haqiqiy" />
    </View>
  );
}
