/*
 * Prepares temperature days for display as chart points with spoken descriptions, comfort zones,
 * the reading line and a small chip. Arrays built from the days keep their order and length, so a
 * point, its range and its zone are matched by index. Texts leave out today's norm through
 * `kunMeyori`, while the points keep it for drawing. Unlike the other sections, deviations here
 * are in degrees, not percent.
 */
import { kunDiapazoni } from "@/data/analytics/haroratBolimi";
import type { AnalitikaBolimJavobi, YoshBirlik } from "@/data/analytics/javoblar";
import { haroratOgishi, haroratOraligi } from "@/domain/core/harorat";
import { diapazonMatni, gradus, type HaroratDiapazoni } from "@/domain/core/haroratMatni";
import { grafikQatori } from "@/domain/core/matn";
import { meyorOgishi } from "@/domain/core/meyorOgishi";
import type { AnalitikaKuni, MeyorRangi } from "@/domain/core/turlar";
import { ogishMatni } from "./bolimOqishi";
import { hozircha, kunBoshi, kunNomi, kunXYorligi } from "./kunYozuvlari";
import type { GrafikNuqtasi, OqishQatori } from "./turlar";

/** The comfortable temperatures of a day, in °C. */
export interface MeyorZonasi {
  past: number;
  yuqori: number;
}

/**
 * A day without a norm gives null instead of being skipped, which keeps the zones in step with the
 * days. A norm of 30 gives 28 to 32.
 */
export function haroratZonalari(meyorlar: readonly (number | null)[]): (MeyorZonasi | null)[] {
  return meyorlar.map((meyor) => {
    const oraliq = haroratOraligi(meyor);
    return oraliq && { past: oraliq.pastC, yuqori: oraliq.yuqoriC };
  });
}

const kunMeyori = ({ meyor, bugunmi }: AnalitikaKuni) => (bugunmi ? null : meyor);
const meyorMatni = (meyor: number | null) => (meyor == null ? null : `me'yor ${gradus(meyor)}`);

export interface HaroratGrafikMalumoti {
  nuqtalar: GrafikNuqtasi[];
  diapazonlar: (HaroratDiapazoni | null)[];
  qatorMatni: (kun: AnalitikaKuni) => string;
}

export function haroratGrafigi(b: AnalitikaBolimJavobi, yoshBirlik: YoshBirlik): HaroratGrafikMalumoti {
  const qatorMatni = (kun: AnalitikaKuni) => {
    const boshi = kunNomi(kun, yoshBirlik);
    if (kun.jami == null) return grafikQatori([...boshi, "kiritilmagan"]);
    return grafikQatori([...boshi, hozircha(kun, gradus(kun.jami)), meyorMatni(kunMeyori(kun))]);
  };
  // Ranges are looked up by position, so they must be taken from the same unfiltered list as the
  // points below.
  const diapazonlar = b.kunlar.map((_, i) => kunDiapazoni(b, i));
  // A missing colour becomes null, and `filter(Boolean)` removes an absent range so that no
  // separator is left hanging.
  const nuqtalar = b.kunlar.map(
    (kun, i): GrafikNuqtasi => ({
      kalit: kun.sana,
      qiymat: kun.jami,
      meyor: kun.meyor,
      holat: b.holatlar?.[i] ?? null,
      bugunmi: kun.bugunmi,
      xYorliq: kunXYorligi(kun, yoshBirlik),
      izoh: [qatorMatni(kun), diapazonMatni(diapazonlar[i])].filter(Boolean).join(" · "),
    }),
  );
  return { nuqtalar, diapazonlar, qatorMatni };
}

/** The line under the temperature chart. */
export function haroratOqishQatori(
  kun: AnalitikaKuni,
  holat: MeyorRangi | null,
  yoshBirlik: YoshBirlik,
): OqishQatori {
  const { jami } = kun;
  const meyor = kunMeyori(kun);
  const matn = jami == null ? "kiritilmagan" : hozircha(kun, gradus(jami));
  // For today `meyor` is already null, so there is nothing to deviate from and the colour below
  // goes as well.
  const ogish = jami == null ? null : ogishMatni(meyorOgishi(jami, meyor, "gradus"));
  return {
    asosiy: grafikQatori([...kunBoshi(kun, yoshBirlik), matn, meyorMatni(meyor)]),
    ogish,
    holat: ogish == null ? null : holat,
  };
}

export interface KunChipi {
  holat: MeyorRangi | null;
  matn: string;
}

/** How far a day lies from its norm, or without one from the day before. */
export function haroratChipi(
  { jami, meyor, farq }: AnalitikaKuni,
  holat: MeyorRangi | null,
): KunChipi | null {
  if (jami == null) return null;
  if (meyor == null) {
    // The arrow carries the direction, so the number loses its sign; no change at all gets the
    // upward arrow. The colour is null because no norm was there to judge by.
    return farq == null ? null : { holat: null, matn: `${farq < 0 ? "▼" : "▲"} ${gradus(Math.abs(farq))}` };
  }
  const ogish = haroratOgishi(jami, meyor);
  // Only a plus has to be added, as `gradus` writes the minus itself: 24.5 against 26 gives "−1,5
  // °C", and an exact hit gives "0 °C".
  return ogish == null ? null : { holat, matn: `${ogish > 0 ? "+" : ""}${gradus(ogish)}` };
}
