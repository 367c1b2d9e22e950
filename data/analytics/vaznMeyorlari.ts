import { grafikQatori } from "@/domain/core/matn";
import { vaznMeyoriG } from "@/domain/core/meyor";
import { kunVazniMatni, vaznMatni } from "@/domain/core/olchash";
import { kunOy } from "@/domain/core/sana";
import { yoshMatni } from "@/domain/core/sarf";
import type { AnalitikaKuni, MeyorRangi, SanaKalit } from "@/domain/core/turlar";
import type { AnalitikaBolimJavobi, YoshBirlik } from "./javoblar";
import { vaznFarqiMatni } from "./vaznMatni";

/** The breed's weight at an age, else the section's own norm. The tables are of broilers and know no weeks. */
export function yoshMeyoriG(
  nasl: string | null,
  yosh: number | null,
  meyorG: number | null,
  yoshBirlik: YoshBirlik,
): number | null {
  return (nasl != null && yoshBirlik === "kun" ? vaznMeyoriG(nasl, yosh) : null) ?? meyorG;
}

/** What the norm gains on that day. */
export function vaznMeyorKunlikOsish(
  nasl: string | null,
  yosh: number | null,
  meyorG: number | null,
): string | null {
  if (yosh == null || yosh < 1 || meyorG == null) return null;
  const kechagi = vaznMeyoriG(nasl, yosh - 1);
  return kechagi == null ? null : `${vaznFarqiMatni(meyorG - kechagi)}/kun`;
}

export interface VaznMeyorQatori {
  kalit: SanaKalit;
  sana: string;
  kun: string | null;
  meyor: string;
  osish: string | null;
  /** The weight of that day, where birds were weighed. */
  haqiqiy: string | null;
  holat: MeyorRangi | null;
  bugunmi: boolean;
}

/** The norms day by day, the latest first. */
export function vaznKunlikMeyorlar(
  bolim: AnalitikaBolimJavobi,
  yoshBirlik: YoshBirlik,
  nasl: string | null,
): VaznMeyorQatori[] {
  return bolim.kunlar
    .flatMap(({ sana, yosh, jami, meyor, bugunmi }, i): VaznMeyorQatori[] => {
      if (meyor == null) return [];
      const olchandi = jami != null;
      const qator = {
        kalit: sana,
        sana: kunOy(sana),
        kun: yoshMatni(yosh, yoshBirlik),
        meyor: vaznMatni(meyor),
        osish: yoshBirlik === "kun" ? vaznMeyorKunlikOsish(nasl, yosh, meyor) : null,
        haqiqiy: olchandi ? kunVazniMatni(jami, bolim.xomlar?.[i]) : null,
        holat: olchandi && !bugunmi ? (bolim.holatlar?.[i] ?? null) : null,
        bugunmi,
      };
      return [qator];
    })
    .reverse();
}

/** The norm over the form that takes a batch's weighing. */
export function vaznKiritishMeyorBandi(
  kun: AnalitikaKuni | null | undefined,
  nasl: string | null,
): { sarlavha: string; meyor: string; izoh: string | null } | null {
  if (!kun || kun.meyor == null) return null;
  const { yosh, meyor } = kun;
  return {
    sarlavha: kun.bugunmi ? "Bugungi me'yor" : `${kunOy(kun.sana)} me'yori`,
    meyor: vaznMatni(meyor),
    izoh: grafikQatori([yoshMatni(yosh, "kun"), vaznMeyorKunlikOsish(nasl, yosh, meyor)]) || null,
  };
}
