import { kunQosh } from "@/domain/core/sana";
import type { AnalitikaKuni, SanaKalit } from "@/domain/core/turlar";

/** A day of a section on which nothing was recorded, but for what is given. */
const boshKun = (kun: Partial<AnalitikaKuni> & Pick<AnalitikaKuni, "sana" | "yosh">): AnalitikaKuni => ({
  jami: null,
  soni: 0,
  farq: null,
  bugunmi: false,
  tirikBosh: null,
  boshga: null,
  boshgaFarq: null,
  foiz: null,
  meyor: null,
  ...kun,
});

/** Days one after another, the first of them `yosh` days old. */
export const analitikaKunlari = (
  bosh: SanaKalit,
  yosh: number,
  kunlar: readonly Partial<AnalitikaKuni>[],
): AnalitikaKuni[] => kunlar.map((kun, i) => boshKun({ sana: kunQosh(bosh, i), yosh: yosh + i, ...kun }));
