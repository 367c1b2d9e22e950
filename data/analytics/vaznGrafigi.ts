import { kunVazniMatni } from "@/domain/core/olchash";
import { kunFarqi } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { AnalitikaKuni, MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import type { AnalitikaBolimJavobi } from "./javoblar";
import { vaznHolatSozi, vaznOgishi } from "./vaznMatni";

/** A day on which birds were weighed. */
export interface VaznGrafikNuqtasi {
  /** The day's place in the section. */
  i: number;
  kalit: SanaKalit;
  x: number;
  g: number;
  /** The unrounded average. */
  xom: number | null;
  meyor: number | null;
  holat: MeyorRangi | null;
  bugunmi: boolean;
}

export interface VaznGrafikMalumoti {
  nuqtalar: VaznGrafikNuqtasi[];
  meyorNuqtalari: { x: number; g: number }[];
  xMin: number;
  xMax: number;
}

/** Where a day stands on the x axis: at its age, or at its distance from the section's first day. */
export function kunX(
  kun: Pick<AnalitikaKuni, "yosh" | "sana">,
  birinchiSana: SanaKalit,
  yoshOqda: boolean,
): number {
  return yoshOqda && kun.yosh != null ? kun.yosh : kunFarqi(birinchiSana, kun.sana);
}

/** Ages serve as the axis only if each day has its own. A flock's are weeks: seven days would share one place. */
export function yoshOqdami(kunlar: readonly AnalitikaKuni[]): boolean {
  return kunlar.every(({ yosh }, i) => {
    const oldingi = kunlar[i - 1]?.yosh ?? null;
    return yosh != null && (oldingi == null || oldingi < yosh);
  });
}

export function vaznGrafikMalumoti({ kunlar, holatlar, xomlar }: AnalitikaBolimJavobi): VaznGrafikMalumoti {
  const yoshOqda = yoshOqdami(kunlar);
  const joylar = kunlar.map((kun, i) => ({ kun, i, x: kunX(kun, kunlar[0]!.sana, yoshOqda) }));
  joylar.sort((a, b) => a.x - b.x);
  return {
    nuqtalar: joylar.flatMap(({ kun, i, x }) => {
      const { sana, jami, meyor, bugunmi } = kun;
      if (jami == null) return [];
      const [xom, holat] = [xomlar?.[i] ?? null, holatlar?.[i] ?? null];
      return [{ i, kalit: sana, x, g: jami, xom, meyor, holat, bugunmi }];
    }),
    meyorNuqtalari: joylar.flatMap(({ kun, x }) => (kun.meyor == null ? [] : [{ x, g: kun.meyor }])),
    xMin: joylar[0]?.x ?? 0,
    xMax: joylar.at(-1)?.x ?? 0,
  };
}

const BOSH_JOY = 1.08;
const BOSH_YUQORI = 100;
/** From here on the axis counts kilograms. */
const KG_CHEGARASI = 1000;

export interface VaznShkalasi {
  past: number;
  yuqori: number;
  /** Values of the grid lines. */
  torlar: number[];
}

export function vaznYShkala(qiymatlar: readonly number[]): VaznShkalasi {
  const engKatta = Math.max(0, ...qiymatlar);
  const yuqori = engKatta > 0 ? engKatta * BOSH_JOY : BOSH_YUQORI;
  return { past: 0, yuqori, torlar: [0, 1, 2, 3, 4].map((k) => (yuqori * k) / 4) };
}

/** The scale of a whole chart; the next planned weighing, where it shows one, has to find room too. */
export function vaznGrafikShkalasi(
  { nuqtalar, meyorNuqtalari }: VaznGrafikMalumoti,
  keyingi: { g: number } | null = null,
): VaznShkalasi {
  return vaznYShkala([...nuqtalar, ...meyorNuqtalari, ...(keyingi ? [keyingi] : [])].map((n) => n.g));
}

export function vaznOqYorligi(g: number, yuqori: number): string {
  return yuqori < KG_CHEGARASI ? sonMatn(g) : sonMatn(g / 1000, 1).replace(/,0$/, "");
}

/** What stands over a weight chart: the last weighing, how it compares, and the unit of the chart's axis. */
export function vaznKartaSarlavhasi(
  bolim: AnalitikaBolimJavobi,
  keyingi: { g: number } | null = null,
): {
  katta: string;
  chip: { holat: MeyorRangi; matn: string } | null;
  birlik: "kg" | "g";
} {
  const malumot = vaznGrafikMalumoti(bolim);
  const birlik = vaznGrafikShkalasi(malumot, keyingi).yuqori < KG_CHEGARASI ? "g" : "kg";
  const oxirgi = malumot.nuqtalar.at(-1);
  if (!oxirgi) return { katta: "—", chip: null, birlik };
  const { g, xom, meyor, bugunmi } = oxirgi;
  const holat = bugunmi ? null : oxirgi.holat;
  const matn = [vaznHolatSozi(holat), vaznOgishi(g, meyor)?.foizMatn].filter(Boolean).join(" ");
  return { katta: kunVazniMatni(g, xom), chip: holat && { holat, matn }, birlik };
}

/** A unit that was never weighed has no weight card among the others. */
export function hammasidaKorinadimi({ kunlar }: AnalitikaBolimJavobi): boolean {
  return kunlar.some((kun) => kun.jami != null);
}
