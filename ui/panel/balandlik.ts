import { ENG_KICHIK_BOSISH, kundalikPanel, maketShrift } from "@/ui/theme/tokenlar";

const { broyler, shrift, ichki } = kundalikPanel;

/** Sizes of the weight card at scale 1. */
export const VAZN_KARTA_MAKET = {
  ikonka: 16,
  sarlavhaShrift: shrift.izoh - 1,
  qiymatShrift: shrift.stat - 2,
  olchagichH: 14,
  olchagichMargin: 1,
  olchagichNuqta: 10,
  meyorShrift: shrift.izoh - 2,
  gap: 2,
  chegara: 2,
  chipShrift: maketShrift.chip.olcham,
  chipPadV: 2,
  chipChegara: 2,
  qatorKoef: 1.2,
};

/** Sizes of the card with the day's record. */
export const QAYD_BLOK_MAKET = {
  padV: 10,
  sarlavhaOchiq: ENG_KICHIK_BOSISH,
  sarlavhaYopiq: ichki.qaydSarlavha,
  qator: ichki.qaydQator,
  izohShrift: shrift.izoh,
  qatorKoef: 1.2,
  chegara: 2,
};

export function vaznKartaBalandligi(m = VAZN_KARTA_MAKET): number {
  const qator = (olcham: number) => olcham * m.qatorKoef;
  return (
    Math.max(m.ikonka, qator(m.sarlavhaShrift)) +
    Math.max(qator(m.qiymatShrift), qator(m.chipShrift) + 2 * m.chipPadV + m.chipChegara) +
    (m.olchagichH + 2 * m.olchagichMargin) +
    qator(m.meyorShrift) +
    3 * m.gap +
    m.chegara
  );
}

/** A row that the viewer may see counts even when nothing was entered in it. */
export function qaydKorinarQatorlar(q: {
  yemKg?: number | null;
  suvLitr?: number | null;
  nobud?: number | null;
}): number {
  return 1 + [q.yemKg, q.suvLitr, q.nobud].filter((x) => x !== undefined).length;
}

export function qaydBlokH(qatorlar: number): number {
  if (qatorlar >= 4) return broyler.qaydVazn;
  return Math.ceil(qaydBlokBalandligi({ ochiq: true, qatorlar, izohQatorlar: 0 }));
}

export function qaydBlokBalandligi(
  blok: { ochiq: boolean; qatorlar: number; izohQatorlar: number },
  m = QAYD_BLOK_MAKET,
): number {
  return (
    2 * m.padV +
    (blok.ochiq ? m.sarlavhaOchiq : m.sarlavhaYopiq) +
    blok.qatorlar * m.qator +
    (blok.ochiq ? 0 : blok.izohQatorlar * m.izohShrift * m.qatorKoef) +
    m.chegara
  );
}
