import { davrKalitMi, davrOraligi, sanadanDavr } from "./davr";
import { sanaKalitMi } from "./sana";
import type { KalitNom, SanaKalit, SanaOraligi, TanlanganDavr } from "./turlar";

/** The keys are also what the server is asked for. */
export const ANALITIKA_BOLIMLARI = [
  { kalit: "suv", nom: "Suv", birlik: "l" },
  { kalit: "yem", nom: "Yem", birlik: "kg" },
  { kalit: "nobud", nom: "Chiqim", birlik: "bosh" },
  { kalit: "harorat", nom: "Harorat", birlik: "°C" },
  { kalit: "vazn", nom: "Vazn", birlik: "g" },
] as const satisfies readonly (KalitNom & { birlik: string })[];
export type AnalitikaBolimi = (typeof ANALITIKA_BOLIMLARI)[number]["kalit"];

export const HARORAT_BOLIMI = ANALITIKA_BOLIMLARI[3];
export const VAZN_BOLIMI = ANALITIKA_BOLIMLARI[4];
export const HAMMASI_BOLIMLARI: readonly AnalitikaBolimi[] = ANALITIKA_BOLIMLARI.map((b) => b.kalit);

export function analitikaBolimiMi(x: unknown): x is AnalitikaBolimi {
  return (HAMMASI_BOLIMLARI as readonly unknown[]).includes(x);
}

/** Two days in either order make a range, none the unit's whole life. */
export function analitikaTanlovidan(
  dan: string | null | undefined,
  gacha: string | null | undefined,
): TanlanganDavr | { xato: string } {
  if (!dan && !gacha) return { tur: "butun" };
  if (!sanaKalitMi(dan) || !sanaKalitMi(gacha)) return { xato: "dan va gacha: YYYY-MM-DD (ikkalasi birga)" };
  return dan <= gacha ? { tur: "oraliq", dan, gacha } : { tur: "oraliq", dan: gacha, gacha: dan };
}

/** The period of a request; `davr` names it: a month, "hammasi", or both days joined by "..". */
export interface SorovDavri {
  davr: string;
  dan: SanaKalit | null;
  gacha: SanaKalit | null;
}

export function sorovDavri(
  sorov: { davr?: string; dan?: string; gacha?: string },
  bugun: SanaKalit,
): SorovDavri | { xato: string } {
  if (davrKalitMi(sorov.davr)) return { davr: sorov.davr, ...davrOraligi(sorov.davr) };
  if (sorov.dan === undefined && sorov.gacha === undefined) {
    const davr = sanadanDavr(bugun);
    return { davr, ...davrOraligi(davr) };
  }
  const tanlov = analitikaTanlovidan(sorov.dan, sorov.gacha);
  if ("xato" in tanlov) return tanlov;
  if (tanlov.tur === "butun") return { davr: "hammasi", dan: null, gacha: null };
  return { davr: `${tanlov.dan}..${tanlov.gacha}`, dan: tanlov.dan, gacha: tanlov.gacha };
}

/** Cuts the chosen period to the days that the unit has lived; null when none of them is among these. */
export function tanlovOraligi(
  tanlov: TanlanganDavr,
  oxirgiKun: SanaKalit,
  birlik: { boshi: SanaKalit | null; birinchiYozuv: SanaKalit | null },
): SanaOraligi | null {
  // a record may be older than the start that was entered
  const engErta = [birlik.boshi, birlik.birinchiYozuv].filter((s) => s != null).sort()[0];
  if (tanlov.tur === "butun") {
    return { dan: engErta !== undefined && engErta <= oxirgiKun ? engErta : oxirgiKun, gacha: oxirgiKun };
  }
  const dan = engErta !== undefined && engErta > tanlov.dan ? engErta : tanlov.dan;
  const gacha = tanlov.gacha < oxirgiKun ? tanlov.gacha : oxirgiKun;
  return dan > gacha ? null : { dan, gacha };
}
