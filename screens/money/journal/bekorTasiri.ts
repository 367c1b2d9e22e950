/*
 * Turns the effect of a void into text: one sentence for the warning, and a row with a signed
 * amount for each changed balance. The amounts arrive as signed changes in tiyin, and the sign
 * decides the wording, the plus or minus, and the spoken form.
 */
import type { BekorTasiriJavobi } from "@/data/money/javoblar";
import { MINUS } from "@/domain/core/matn";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { BEKOR_TASIR_TURI, type PulTasirTuri } from "@/ui/money/tasirTonu";
import type { PulGlifNomi } from "@/ui/money/turlar";

/** What a void does to the debts, as a sentence. */
export function bekorJumlasi(nom: string, t: BekorTasiriJavobi): string {
  // The sign is dropped because the verb after the amount already tells the direction.
  const ga = (tiyin: number) => `${pulSom(Math.abs(tiyin))}ga`;
  const { mijozQarziTiyin: qarz, mijozAvansiTiyin: avans } = t;
  const { taminotchiQarziTiyin: bizniki, taminotchiAvansiTiyin: undagi } = t;
  // With a debt of 0 and an advance of -5000, only the part about the customer's advance going
  // down is left.
  const qismlar = [
    qarz > 0 && `mijoz qarzi ${ga(qarz)} qayta oshadi`,
    avans < 0 && `mijoz avansi ${ga(avans)} kamayadi`,
    avans > 0 && `mijoz avansi ${ga(avans)} qayta oshadi`,
    bizniki > 0 && `taʻminotchiga qarzimiz ${ga(bizniki)} qayta oshadi`,
    undagi < 0 && `taʻminotchidagi avansimiz ${ga(undagi)} kamayadi`,
  ].filter(Boolean);
  // Joining no parts gives an empty string, so `||` is needed here; `??` would let it through.
  return `${nom} bekor qilinsa, ${qismlar.join(", ") || "hisob qoldiqlari asl holiga qaytadi"}.`;
}

export interface TasirQatori {
  kalit: string;
  ikonka: PulGlifNomi;
  yorliq: string;
  tiyin: number;
  tur: PulTasirTuri;
}

/**
 * Each `kalit` is both a field of the answer and a key of `BEKOR_TASIR_TURI`; `as const` keeps
 * these names exact for the type checker.
 */
const QARZLAR = [
  { kalit: "mijozQarziTiyin", ikonka: "person-outline", yorliq: "Mijoz qarzi" },
  { kalit: "mijozAvansiTiyin", ikonka: "person-outline", yorliq: "Mijoz avansi" },
  { kalit: "taminotchiQarziTiyin", ikonka: "storefront-outline", yorliq: "Taʻminotchiga qarz" },
  { kalit: "taminotchiAvansiTiyin", ikonka: "storefront-outline", yorliq: "Taʻminotchidagi avans" },
] as const;

/** Every balance that a void changes. */
export function tasirQatorlari(t: BekorTasiriJavobi): TasirQatori[] {
  // Accounts come first in the order received, then the debts and advances that are not 0.
  return [
    ...t.hisoblar.map(
      ({ hisobId, nom, tiyin }): TasirQatori => ({
        kalit: hisobId,
        ikonka: "wallet-outline",
        yorliq: nom,
        tiyin,
        tur: "hisob",
      }),
    ),
    ...QARZLAR.filter(({ kalit }) => t[kalit] !== 0).map((q) => ({
      ...q,
      tiyin: t[q.kalit],
      tur: BEKOR_TASIR_TURI[q.kalit],
    })),
  ];
}

/**
 * 500 gives a plus before `pulSon(500)`, -500 a minus before the same text.
 */
export const tasirMatni = (tiyin: number): string => `${tiyin > 0 ? "+" : MINUS}${pulSon(Math.abs(tiyin))}`;

export const tasirA11y = ({ yorliq, tiyin }: Pick<TasirQatori, "yorliq" | "tiyin">): string =>
  `${yorliq}: ${tiyin > 0 ? "plyus" : "minus"} ${pulSom(Math.abs(tiyin))}`;
