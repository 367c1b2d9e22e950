import type { AnalitikaBolimi } from "./analitika";
import { butunBol } from "./butun";
import { kalitBoyicha } from "./jadval";
import { haroratMeyoriC, NOBUD_MEYORI_BP, suvMeyoriMl, vaznMeyoriG, yemMeyoriG } from "./meyor";
import { mingdanBir, mingdanBirdanMiqdor } from "./miqdor";
import { kunQosh } from "./sana";
import { type KunlikJami, kunlikJami, type SarfYozuvi, sarfYoshi, type YoshManbasi } from "./sarf";
import { ayir, foiz } from "./son";
import type { AnalitikaKuni, SanaKalit, SanaOraligi } from "./turlar";

/** A batch's breed, as far as the norms need it; a flock has none. */
export type BroylerZoti = { nasl: string | null };

export interface BolimKonteksti {
  bolim: AnalitikaBolimi;
  tirikBosh: (sana: SanaKalit) => number | null;
  broyler: BroylerZoti | null;
}

/** Millilitres of water or grams of feed for each live head. */
export function boshgaQiymat(
  bolim: AnalitikaBolimi,
  jami: number | null,
  tirikBosh: number | null,
): number | null {
  if (bolim !== "suv" && bolim !== "yem") return null;
  if (jami == null || tirikBosh == null || tirikBosh <= 0) return null;
  const ming = mingdanBir(jami);
  return ming < 0 ? null : butunBol(ming, tirikBosh);
}

/** The exact difference of two quantities. */
export function kunlarFarqi(kun: number | null, oldingi: number | null): number | null {
  if (kun == null || oldingi == null) return null;
  return mingdanBirdanMiqdor(mingdanBir(kun) - mingdanBir(oldingi));
}

export function kunMeyori(
  bolim: AnalitikaBolimi,
  broyler: BroylerZoti | null,
  yosh: number | null,
): number | null {
  if (broyler == null || yosh == null) return null;
  switch (bolim) {
    case "nobud":
      return NOBUD_MEYORI_BP;
    case "harorat":
      return haroratMeyoriC(yosh);
    case "vazn":
      return vaznMeyoriG(broyler.nasl, yosh);
    case "suv":
      return suvMeyoriMl(broyler.nasl, yosh);
    case "yem":
      return yemMeyoriG(broyler.nasl, yosh);
  }
}

/** One row for each day of the range, whether anything was entered or not. */
export function analitikaKunlari(
  yozuvlar: readonly SarfYozuvi[],
  { dan, gacha }: SanaOraligi,
  manba: YoshManbasi,
  bugun: SanaKalit,
  kontekst?: BolimKonteksti,
): AnalitikaKuni[] {
  const oldingiKun = kunQosh(dan, -1);
  const kunlar = kalitBoyicha(yozuvlar, (y) => y.sana);
  const kunJami = (sana: SanaKalit): KunlikJami => kunlikJami(kunlar.get(sana) ?? []);
  const boshga = (jami: number | null, tirikBosh: number | null) =>
    kontekst ? boshgaQiymat(kontekst.bolim, jami, tirikBosh) : null;

  let oldingi = kunJami(oldingiKun).jami;
  let oldingiBoshga = boshga(oldingi, kontekst?.tirikBosh(oldingiKun) ?? null);
  const qatorlar: AnalitikaKuni[] = [];
  for (let sana = dan; sana <= gacha; sana = kunQosh(sana, 1)) {
    const { jami, soni } = kunJami(sana);
    const yosh = sarfYoshi(manba, sana);
    const tirikBosh = kontekst?.tirikBosh(sana) ?? null;
    const kunBoshga = boshga(jami, tirikBosh);
    qatorlar.push({
      sana,
      yosh,
      jami,
      soni,
      farq: kunlarFarqi(jami, oldingi),
      bugunmi: sana === bugun,
      tirikBosh,
      boshga: kunBoshga,
      boshgaFarq: ayir(kunBoshga, oldingiBoshga),
      foiz: kontekst?.bolim === "nobud" ? foiz(jami, tirikBosh) : null,
      meyor: kontekst ? kunMeyori(kontekst.bolim, kontekst.broyler, yosh) : null,
    });
    oldingi = jami;
    oldingiBoshga = kunBoshga;
  }
  return qatorlar;
}

export function analitikaXulosasi(kunlar: readonly Pick<AnalitikaKuni, "jami">[]): {
  jami: number | null;
  kiritilganKun: number;
  kiritilmaganKun: number;
} {
  let ming = 0;
  let kiritilganKun = 0;
  for (const { jami } of kunlar) {
    if (jami == null) continue;
    ming += mingdanBir(jami);
    kiritilganKun++;
  }
  return {
    jami: kiritilganKun === 0 ? null : mingdanBirdanMiqdor(ming),
    kiritilganKun,
    kiritilmaganKun: kunlar.length - kiritilganKun,
  };
}

export function farqYonalishi(farq: number | null): "oshdi" | "kamaydi" | "teng" | null {
  if (farq == null) return null;
  return farq > 0 ? "oshdi" : farq < 0 ? "kamaydi" : "teng";
}

export function farqMatni(farq: number | null, birlik: string, matn: (x: number) => string): string {
  if (farq == null) return "—";
  const qoshimcha = birlik === "" ? "" : ` ${birlik}`;
  if (farq === 0) return `= 0${qoshimcha}`;
  return `${farq > 0 ? "▲ +" : "▼ −"}${matn(Math.abs(farq))}${qoshimcha}`;
}
