import type { KalitNom } from "@/domain/core/turlar";
import { mahsulotXaridTuri, type XaridBolimi } from "@/domain/trade/xaridBolimi";

/** A picture of the icon set, or a glyph of the icon font. */
export type PlitkaBelgisi = { turi: "registr"; id: string } | { turi: "mci"; nom: string };

/** A kind of purchase with its look; `rang` and `fon` are colours of the theme. */
export interface XaridPlitka extends KalitNom<XaridBolimi> {
  belgi: PlitkaBelgisi;
  rang: string;
  fon: string;
}

const registr = (id: string): PlitkaBelgisi => ({ turi: "registr", id });
const mci = (nom: string): PlitkaBelgisi => ({ turi: "mci", nom });

const BOSHQA = {
  kalit: "BOSHQA",
  nom: "Boshqa",
  belgi: mci("dots-horizontal"),
  rang: "xaridBoshqa",
  fon: "xaridBoshqaFon",
} as const;

/** In the order of every picker. */
export const XARID_PLITKALARI = [
  { kalit: "YEM", nom: "Yem", belgi: registr("feed.sack.burlap"), rang: "xaridYem", fon: "xaridYemFon" },
  { kalit: "JOJA", nom: "Jo'ja", belgi: registr("chick"), rang: "xaridJoja", fon: "xaridJojaFon" },
  { kalit: "DORI", nom: "Dori", belgi: registr("health.syringe"), rang: "xaridDori", fon: "xaridDoriFon" },
  { kalit: "SARF", nom: "Sarf", belgi: mci("package-variant"), rang: "xaridSarf", fon: "xaridSarfFon" },
  { kalit: "JIHOZ", nom: "Jihoz", belgi: mci("wrench"), rang: "xaridJihoz", fon: "xaridJihozFon" },
  BOSHQA,
] as const satisfies readonly XaridPlitka[];

export const turPlitkasi = (kalit: string) => XARID_PLITKALARI.find((p) => p.kalit === kalit) ?? BOSHQA;

/** A product's mark: the glyph that the farm chose, else that of its kind. */
export const mahsulotBelgisi = (ikonka: string | null | undefined, turi: string | null): PlitkaBelgisi =>
  ikonka ? mci(ikonka) : turPlitkasi(mahsulotXaridTuri(turi)).belgi;
