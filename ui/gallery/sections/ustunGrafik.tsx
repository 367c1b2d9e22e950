/*
 * Draws the column chart with its reading line and legend for a set of generated series, followed
 * by the status chips. The series are built once at load and cover one point, two points, hundreds
 * of points, very large numbers, and zeros mixed with gaps. Each card keeps its own selected
 * index; tapping a column changes it, and the reading line then shows that point.
 */
import { useState } from "react";
import { View } from "react-native";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { meyorNisbatHolati } from "@/domain/core/meyorHolati";
import { miqdorMatn } from "@/domain/core/miqdor";
import { kunOy, kunQosh } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { GrafikOqishSatri } from "@/ui/charts/GrafikOqishSatri";
import { HolatChipi } from "@/ui/charts/HolatChipi";
import { oxirgiYopilgan } from "@/ui/charts/oq";
import type { GrafikNuqtasi } from "@/ui/charts/turlar";
import { UstunGrafik } from "@/ui/charts/UstunGrafik";
import { UstunLegenda } from "@/ui/charts/UstunLegenda";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { useTema } from "@/ui/theme/tema";

/** Days that grow towards today, which is the last; every ninth was forgotten, and some are far off the norm. */
function kunlar(soni: number, karra = 1): GrafikNuqtasi[] {
  return Array.from({ length: soni }, (_, i) => {
    const meyor = (40 + i * 4) * karra;
    // A series of one point has no today, so its single day counts as closed.
    const bugunmi = i === soni - 1 && soni > 1;
    // The gap test comes first and hits indexes 4, 13, 22 and so on. Other days swing by up to a
    // seventh around the norm, and today reaches just 40% of it. With seven days, index 1 has norm
    // 44 and value 50, and index 6 has norm 64 and value 26.
    const qiymat = i % 9 === 4 ? null : Math.round(meyor * (bugunmi ? 0.4 : 1 + Math.sin(i * 1.7) / 7));
    const sana = kunQosh("2025-03-01", i);
    // Today gets no status, because an unfinished day compared with a full norm would look like a
    // shortfall.
    return {
      kalit: sana,
      qiymat,
      meyor,
      holat: bugunmi ? null : meyorNisbatHolati(qiymat, meyor),
      bugunmi,
      izoh: kunOy(sana),
      xYorliq: String(i + 1),
    };
  });
}

/**
 * The status goes together with the norm, as it is the result of comparing with it. The copy
 * leaves the source point unchanged.
 */
const meyorsiz = (n: GrafikNuqtasi): GrafikNuqtasi => ({ ...n, meyor: null, holat: null });

/**
 * In the last entry, odd indexes hold 0 and even ones null, so a recorded zero can be told from a
 * day without data. It also clears bugunmi, so no column there is marked as today.
 */
const NAMUNALAR: [nom: string, bolim: AnalitikaBolimi, nuqtalar: GrafikNuqtasi[]][] = [
  ["7 kun", "yem", kunlar(7)],
  ["45 kun", "suv", kunlar(45)],
  ["700 kun", "harorat", kunlar(700)],
  ["1 kun", "vazn", kunlar(1)],
  ["2 kun, me'yorsiz", "nobud", kunlar(2).map(meyorsiz)],
  ["Katta sonlar", "yem", kunlar(7, 12_345)],
  [
    "Nol va boʻsh",
    "nobud",
    kunlar(7).map((n, i) => meyorsiz({ ...n, qiymat: i % 2 ? 0 : null, bugunmi: false })),
  ],
];

export default function UstunGrafikNamunasi() {
  return (
    <Namunalar>
      {NAMUNALAR.map(([nom, bolim, nuqtalar]) => (
        <Namuna key={nom} nom={nom}>
          <Karta bolim={bolim} nuqtalar={nuqtalar} />
        </Namuna>
      ))}
      <Namuna nom="Holat chiplari">
        <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 8 }}>
          <HolatChipi holat="yashil" matn="Norma +1,2%" />
          <HolatChipi holat="kulrang" matn="Sekin o'sish" />
          <HolatChipi holat="sariq" matn="▲ 12,4%" />
          <HolatChipi holat="qizil" matn="▼ 12,4%" />
          <HolatChipi holat={null} matn="▲ 0,8 °C" />
        </View>
      </Namuna>
    </Namunalar>
  );
}

function Karta({ bolim, nuqtalar }: { bolim: AnalitikaBolimi; nuqtalar: GrafikNuqtasi[] }) {
  const { u } = useTema();
  // The function form runs once per mount, so the starting index is not searched for again on
  // later renders. It also means that a new nuqtalar array would not reset the selection.
  const [tanlangan, setTanlangan] = useState(() => oxirgiYopilgan(nuqtalar));
  // The selection is an index, not a key, and the assertion relies on it being in range; an empty
  // series would fail here.
  const { izoh, qiymat, holat } = nuqtalar[tanlangan]!;
  // The deviation text is a fixed sample and appears only when the point has a status. The legend
  // takes the norm from the first point and today from the last, so a series must have norms on
  // all points or on none, and must end with the newest day. Axis labels show whole numbers
  // without decimals and others with two.
  return (
    <View style={u.karta}>
      <UstunGrafik
        nuqtalar={nuqtalar}
        bolim={bolim}
        tanlangan={tanlangan}
        onTanla={setTanlangan}
        qiymatMatn={miqdorMatn}
        oqMatn={(x) => sonMatn(x, Number.isInteger(x) ? 0 : 2)}
      />
      <GrafikOqishSatri
        q={{ asosiy: `${izoh} · ${miqdorMatn(qiymat)}`, ogish: holat && "me'yordan yuqori · +12,4%", holat }}
      />
      <UstunLegenda bolim={bolim} meyorBor={nuqtalar[0]!.meyor != null} bugun={nuqtalar.at(-1)!.bugunmi} />
    </View>
  );
}
