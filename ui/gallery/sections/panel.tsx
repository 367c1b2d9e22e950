/*
 * Lays out the blocks of a daily panel in one KundalikPanel, fed with fixed data that puts them in
 * unusual states. Each hand-written block is an object with a key, a height taken from the theme
 * tokens and the element to draw; warnings arrive as ready-made arrays and are spread into the
 * same list. The weight cards and feed stocks are two parallel lists, joined by position into
 * paired tiles. Nothing here keeps state, and every press handler does nothing.
 */
import { View } from "react-native";
import { KundalikPanel } from "@/ui/panel/KundalikPanel";
import { PanelAmal } from "@/ui/panel/PanelAmal";
import { PanelHolat } from "@/ui/panel/PanelHolat";
import { PanelJuft } from "@/ui/panel/PanelJuft";
import { ogohBloklari } from "@/ui/panel/PanelOgoh";
import { PanelStat } from "@/ui/panel/PanelStat";
import { PanelTanlov } from "@/ui/panel/PanelTanlov";
import { PanelTugma } from "@/ui/panel/PanelTugma";
import { PanelVaznStat } from "@/ui/panel/PanelVaznStat";
import { VaznBanner } from "@/ui/panel/VaznBanner";
import { vaznBugunKartasi } from "@/ui/panel/vaznKartasi";
import { yemZaxiraKorinishi } from "@/ui/panel/yemPlitkasi";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";

const hech = () => {};
const { broyler, inkubator, ichki, belgi } = kundalikPanel;
const UZUN = "Qoʻqon parrand… · B-024 · Katta xona";

/**
 * Base card with no weight for today. The entries of KARTALAR spread it and change one field each,
 * so an edit here reaches all four. The const assertion keeps literal types such as "HAFTALIK"
 * instead of widening them to string.
 */
const kun = {
  bugungiVazn: null,
  otganKun: false,
  nasl: "Ross 308",
  yosh: 21,
  faol: true,
  rejim: "HAFTALIK",
  bugun: "2026-03-05",
} as const;
/**
 * Only the text is derived: 1062 g gives 1.062, then "1.06", then "1,06 kg". toFixed leaves a
 * single dot, so replacing the first match is enough. The colour state is passed in by hand and
 * not worked out from g and meyorG, so a new weight needs a matching state chosen with it.
 */
const vazn = (g: number, holat: "sariq" | "qizil" | "yashil") => ({
  g,
  meyorG: 1012,
  holat,
  matn: `${(g / 1000).toFixed(2).replace(".", ",")} kg`,
});
/**
 * Above the 1012 g norm, well below it, not weighed at age 21, and not weighed at age 23.
 */
const KARTALAR = [
  { ...kun, bugungiVazn: vazn(1062, "sariq") },
  { ...kun, bugungiVazn: vazn(801, "qizil") },
  kun,
  { ...kun, yosh: 23 },
];
/**
 * Read by index next to KARTALAR, so both lists must keep the same length and order. The entries
 * run from a full record, through a negative balance without a name and less than a day of feed
 * left, to an empty object.
 */
const ZAXIRALAR = [
  { yemNom: "Start", qoldiqKg: 12_501.5, kun: 12.7, kam: false, xonaKg: 340 },
  { qoldiqKg: -120.5, xonaKg: 20 },
  { qoldiqKg: 80, kun: 0.4, kam: true },
  {},
];

/** The blocks of Today's panels in their rarer states. */
export default function Panel() {
  const juftlar = KARTALAR.map((karta, i) => {
    // The non-null assertion hides a missing entry from the type checker: a fifth card without a
    // fifth stock would pass undefined on.
    const zaxira = yemZaxiraKorinishi(ZAXIRALAR[i]!);
    return {
      kalit: `stat${i}`,
      h: broyler.statlar,
      chiz: (
        <PanelJuft>
          <PanelVaznStat karta={vaznBugunKartasi(karta)} onPress={hech} />
          <PanelStat
            ikonka="feed.sacks"
            ikonkaOlcham={belgi.qop}
            {...zaxira}
            izoh={zaxira.soz ? zaxira.qiymat : undefined}
          />
        </PanelJuft>
      ),
    };
  });
  // Blocks are drawn from one array, so their order here is the order handed to the panel. The
  // error list repeats the same message on purpose of display: two equal texts still need two
  // distinct blocks, which a key built from the text alone could not give.
  return (
    <View style={{ flex: 1, padding: oraliq.lg }}>
      <KundalikPanel
        bloklar={[
          {
            kalit: "tanlov",
            h: broyler.tanlov,
            chiz: <PanelTanlov ikonka="revavez.hen.hero" matn={UZUN} onPress={hech} />,
          },
          {
            kalit: "holat",
            h: broyler.holat,
            chiz: <PanelHolat matn="27-kun · Boqildi" onPress={hech} onAnalitika={hech} />,
          },
          ...ogohBloklari("xato", ["Tirik bosh manfiy", "Tirik bosh manfiy"], broyler.ogoh, { xato: true }),
          ...ogohBloklari(
            "maslahat",
            ["Tuxumlarni aylantirish to'xtatiladi, namlik 65 foizgacha ko'tariladi"],
            inkubator.maslahat,
            { ikkiQator: true },
          ),
          ...juftlar,
          {
            kalit: "banner",
            h: broyler.banner,
            chiz: <VaznBanner matn="100 bosh · 3 joydan · donalab" onPress={hech} />,
          },
          {
            kalit: "amal",
            h: broyler.amal,
            chiz: (
              <PanelJuft>
                <PanelAmal ikonka="sale.cart.accent" matn="Sotish" ochiq sanoq={3} onPress={hech} />
                <PanelAmal
                  ikonka="expense.receipt.reference"
                  matn="Xarajat"
                  ochiq={false}
                  izoh="Ruxsat yo'q"
                  onPress={hech}
                />
              </PanelJuft>
            ),
          },
          {
            kalit: "tugma",
            h: ichki.tugma,
            chiz: <PanelTugma matn="Jo'jalarni taqsimlash" grafik="chick.distribute" onPress={hech} />,
          },
        ]}
      />
    </View>
  );
}
