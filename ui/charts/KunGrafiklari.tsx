import { type ReactNode, useMemo } from "react";
import type { AnalitikaBolimJavobi, MeyorManbalari, YoshBirlik } from "@/data/analytics/javoblar";
import { gradus } from "@/domain/core/haroratMatni";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import type { AnalitikaKuni } from "@/domain/core/turlar";
import { chiziqLegendasi } from "./belgilar";
import { type BolimGrafikMalumoti, bolimGrafigi } from "./bolimGrafigi";
import { bolimManbasi, bolimOqishQatori, bolimSolishtirishRejimi } from "./bolimOqishi";
import { ChiziqGrafik } from "./ChiziqGrafik";
import { GrafikOqishSatri } from "./GrafikOqishSatri";
import {
  type HaroratGrafikMalumoti,
  haroratGrafigi,
  haroratOqishQatori,
  haroratZonalari,
} from "./haroratGrafigi";
import { oqSoni } from "./kunYozuvlari";
import { MeyorLegenda } from "./MeyorLegenda";
import { korinadiganKunlar } from "./oq";
import type { OqishQatori } from "./turlar";
import { useTanlov } from "./useTanlov";
import { yoziladiganIndekslar } from "./yorliqlar";

/** The chosen one of the days that a chart shows. */
export interface KunTanlovi {
  /** Its place in the chart, out of `n`. */
  joy: number;
  n: number;
  onTanla: (joy: number) => void;
  /** Its place in the section. */
  i: number;
  kun: AnalitikaKuni;
}

interface Props {
  b: AnalitikaBolimJavobi;
  yoshBirlik: YoshBirlik;
  meyorManba: MeyorManbalari | null;
  /** Names the line of real values. */
  kod?: string | null;
  /** Writes values at some of the points. */
  sonli?: boolean;
  /** Draws the line about the chosen day; the plain one unless given. */
  chizOqish?: (q: OqishQatori, tanlov: KunTanlovi) => ReactNode;
  /** In place of a chart without days. */
  bosh: ReactNode;
}

const oddiyOqish: NonNullable<Props["chizOqish"]> = (q) => <GrafikOqishSatri q={q} />;

/** Begins at the last day; today shows only where there is no other. */
function useKorinadigan(b: AnalitikaBolimJavobi) {
  const korinadigan = useMemo(() => korinadiganKunlar(b.kunlar), [b]);
  const n = korinadigan.length;
  const { joy, onTanla } = useTanlov(n);
  const i = korinadigan[joy] ?? -1;
  const kun = b.kunlar[i];
  return { korinadigan, tanlov: kun ? { joy, n, onTanla, i, kun } : null };
}

/** Water, feed or mortality as a line, with the chosen day in words and the legend. */
export function BolimChizigi({
  grafik,
  ...h
}: Props & {
  /** Where the caller has it already. */
  grafik?: BolimGrafikMalumoti;
}) {
  const { b, yoshBirlik, meyorManba, kod, sonli = false, chizOqish = oddiyOqish, bosh } = h;
  const { korinadigan, tanlov } = useKorinadigan(b);
  const g = useMemo(() => grafik ?? bolimGrafigi(b, yoshBirlik), [grafik, b, yoshBirlik]);
  const nuqtalar = useMemo(() => korinadigan.map((k) => g.nuqtalar[k]!), [korinadigan, g]);
  if (!tanlov) return bosh;
  const { joy, i, kun, onTanla } = tanlov;
  const oqish = bolimOqishQatori(kun, {
    bolim: b.bolim,
    birlik: b.birlik,
    solishtir: bolimSolishtirishRejimi(b),
    holat: g.holatlar[i] ?? null,
    yoshBirlik,
  });
  return (
    <>
      <ChiziqGrafik
        nuqtalar={nuqtalar}
        bolim={b.bolim}
        tanlangan={joy}
        onTanla={onTanla}
        qiymatMatn={g.ustunMatn}
        oqMatn={g.oqMatn}
        sonIndekslari={sonli ? yoziladiganIndekslar(nuqtalar, joy) : undefined}
      />
      {chizOqish(oqish, tanlov)}
      <MeyorLegenda
        bolim={b.bolim}
        meyorBor={g.meyorBor}
        bugun={kun.bugunmi}
        manba={bolimManbasi(meyorManba, b.bolim)}
        chiziqNomi={chiziqLegendasi(b.bolim, kod)}
      />
    </>
  );
}

const haroratSoni = (qiymat: number) => yaxlitMiqdorMatn(qiymat, 2);

/** The same of temperature: the norm goes in steps. */
export function HaroratChizigi({
  grafik,
  zonali = false,
  diapazonli = false,
  ...h
}: Props & {
  grafik?: HaroratGrafikMalumoti;
  /** Shades the comfortable band. */
  zonali?: boolean;
  /** Draws each day from its lowest to its highest reading. */
  diapazonli?: boolean;
}) {
  const { b, yoshBirlik, meyorManba, kod, sonli = false, chizOqish = oddiyOqish, bosh } = h;
  const { korinadigan, tanlov } = useKorinadigan(b);
  const g = useMemo(() => grafik ?? haroratGrafigi(b, yoshBirlik), [grafik, b, yoshBirlik]);
  const { nuqtalar, zonalar, diapazonlar } = useMemo(() => {
    const kunlar = korinadigan.map((k) => g.nuqtalar[k]!);
    return {
      nuqtalar: kunlar,
      zonalar: haroratZonalari(kunlar.map((n) => n.meyor)),
      diapazonlar: korinadigan.map((k) => g.diapazonlar[k] ?? null),
    };
  }, [korinadigan, g]);
  if (!tanlov) return bosh;
  const { joy, i, kun, onTanla } = tanlov;
  return (
    <>
      <ChiziqGrafik
        nuqtalar={nuqtalar}
        bolim="harorat"
        tanlangan={joy}
        onTanla={onTanla}
        qiymatMatn={gradus}
        ustunMatn={haroratSoni}
        oqMatn={oqSoni}
        manfiyRuxsat
        meyorPogona
        sonIndekslari={sonli ? yoziladiganIndekslar(nuqtalar, joy) : undefined}
        meyorZonalari={zonali ? zonalar : undefined}
        diapazonlar={diapazonli ? diapazonlar : undefined}
      />
      {chizOqish(haroratOqishQatori(kun, b.holatlar?.[i] ?? null, yoshBirlik), tanlov)}
      <MeyorLegenda
        bolim="harorat"
        meyorBor={nuqtalar.some((n) => n.meyor != null)}
        bugun={kun.bugunmi}
        manba={bolimManbasi(meyorManba, "harorat")}
        chiziqNomi={chiziqLegendasi("harorat", kod)}
      />
    </>
  );
}
