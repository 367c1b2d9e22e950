import type { ReactNode } from "react";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { vaznGrafikMalumoti } from "@/data/analytics/vaznGrafigi";
import { vaznOqishQatori } from "@/data/analytics/vaznMatni";
import { chiziqLegendasi } from "./belgilar";
import { bolimManbasi } from "./bolimOqishi";
import { GrafikOqishSatri } from "./GrafikOqishSatri";
import type { KunTanlovi } from "./KunGrafiklari";
import { MeyorLegenda } from "./MeyorLegenda";
import type { OqishQatori } from "./turlar";
import { useTanlov } from "./useTanlov";
import { type KeyingiVazn, VaznGrafik } from "./VaznGrafik";

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  meyorManba: MeyorManbalari | null;
  /** Names the line of real weights. */
  kod?: string | null;
  balandlik?: number;
  keyingi?: KeyingiVazn | null;
  /** Draws the line about the chosen day; the plain one unless given. */
  chizOqish?: (q: OqishQatori, tanlov: KunTanlovi) => ReactNode;
  /** In place of a chart without weighings. */
  bosh: ReactNode;
}

/** The weighings as a line, with the chosen one in words and the legend; begins at the last one. */
export function VaznChizigi(h: Props) {
  const { b, yoshBirlik, balandlik, keyingi, chizOqish, bosh } = h;
  const { nuqtalar, meyorNuqtalari } = vaznGrafikMalumoti(b);
  const n = nuqtalar.length;
  const { joy, onTanla } = useTanlov(n);
  const nuqta = nuqtalar[joy];
  if (!nuqta) return bosh;
  const { i, holat, xom } = nuqta;
  const kun = b.kunlar[i]!;
  const q = vaznOqishQatori(kun, holat, yoshBirlik, xom);
  return (
    <>
      <VaznGrafik
        b={b}
        yoshBirlik={yoshBirlik}
        tanlangan={joy}
        onTanla={onTanla}
        balandlik={balandlik}
        keyingi={keyingi}
      />
      {chizOqish ? chizOqish(q, { joy, n, onTanla, i, kun }) : <GrafikOqishSatri q={q} />}
      <MeyorLegenda
        bolim="vazn"
        meyorBor={meyorNuqtalari.length > 0}
        bugun={false}
        manba={bolimManbasi(h.meyorManba, "vazn")}
        chiziqNomi={chiziqLegendasi("vazn", h.kod)}
      />
    </>
  );
}
