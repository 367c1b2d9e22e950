import { MINUS } from "@/domain/core/matn";
import { vaznMatni } from "@/domain/core/olchash";
import { pulMlnMatn } from "@/domain/core/pul";
import { kiritilganmi, sonMatn, yaxlit } from "@/domain/core/son";
import type { PartiyaPuli } from "./partiyaPulJavobi";

// Bars, rings, the cost line and the number texts of a batch's money cards.

type Son = number | null | undefined;

const orada = (x: number) => Math.min(1, Math.max(0, x));

/** A part of the whole as the filled part of a bar, 0 to 1. */
export function pulUlushi(qism: Son, butun: Son): number | null {
  return kiritilganmi(qism) && kiritilganmi(butun) && butun > 0 ? orada(qism / butun) : null;
}

/** Sales against sales and expenses together. */
export function heroSotuvUlushi(sofSavdoTiyin: number, xarajatTiyin: number | null): number | null {
  if (xarajatTiyin == null) return null;
  const savdo = Math.max(0, sofSavdoTiyin);
  return pulUlushi(savdo, savdo + Math.max(0, xarajatTiyin));
}

/** The length of a ring and of its filled arc. */
export function halqaYoyi(ulush: number | null, radius: number): { aylana: number; yoy: number } {
  const aylana = 2 * Math.PI * radius;
  return { aylana, yoy: ulush == null ? 0 : aylana * orada(ulush) };
}

interface Nuqta {
  x: number;
  y: number;
}

export interface Sparkline {
  /** One path for each unbroken run of known days. */
  bolaklar: string[];
  /** The last step, when it leads to an estimate. */
  shtrix: string | null;
  nuqta: Nuqta | null;
}

const yol = (nuqtalar: readonly Nuqta[]) =>
  nuqtalar.map(({ x, y }, i) => `${i === 0 ? "M" : "L"}${yaxlit(x, 1)},${yaxlit(y, 1)}`).join(" ");

export function sparklineYol(
  qiymatlar: readonly (number | null)[],
  eni: number,
  boyi: number,
  chet: number,
  oxirgiTaxminiy: boolean,
): Sparkline {
  const malum = qiymatlar.flatMap((qiymat, i) => (kiritilganmi(qiymat) ? [{ i, qiymat }] : []));
  if (malum.length < 2) return { bolaklar: [], shtrix: null, nuqta: null };
  const past = Math.min(...malum.map(({ qiymat }) => qiymat));
  const yuqori = Math.max(...malum.map(({ qiymat }) => qiymat));
  const nuqtalar = malum.map(({ i, qiymat }) => ({
    i,
    x: chet + (i * (eni - 2 * chet)) / (qiymatlar.length - 1),
    y: past === yuqori ? boyi / 2 : chet + ((yuqori - qiymat) * (boyi - 2 * chet)) / (yuqori - past),
  }));
  const [oldingi, oxirgi] = nuqtalar.slice(-2) as [Nuqta & { i: number }, Nuqta & { i: number }];
  const shtrixli = oxirgiTaxminiy && oxirgi.i === oldingi.i + 1;
  const bolaklar: Nuqta[][] = [];
  let avvalgi = -2;
  for (const nuqta of shtrixli ? nuqtalar.slice(0, -1) : nuqtalar) {
    if (nuqta.i !== avvalgi + 1) bolaklar.push([]);
    bolaklar.at(-1)?.push(nuqta);
    avvalgi = nuqta.i;
  }
  const { x, y } = shtrixli ? oldingi : oxirgi;
  return {
    bolaklar: bolaklar.filter((b) => b.length > 1).map(yol),
    shtrix: shtrixli ? yol([oldingi, oxirgi]) : null,
    nuqta: { x, y },
  };
}

export type JojaSegmentKaliti = "tirik" | "chiqdi" | "nobud" | "kochdi";
export interface JojaSegmenti {
  kalit: JojaSegmentKaliti;
  nom: string;
  son: number;
  ulush: number;
}

export function chiqdiNomi({
  sotildi,
  soyildi,
}: Pick<PartiyaPuli["jojalar"], "sotildi" | "soyildi">): string {
  if (sotildi === 0) return "So'yildi";
  return soyildi === 0 ? "Sotildi" : "Chiqdi";
}

/** Where the chicks are now: all of it for the legend, what isn't empty for the strip. */
export function jojaSegmentlari(j: PartiyaPuli["jojalar"]): {
  afsona: JojaSegmenti[];
  chiziq: JojaSegmenti[];
} {
  const sonlar: [JojaSegmentKaliti, string, number][] = [
    ["tirik", "Tirik", j.tirik],
    ["chiqdi", chiqdiNomi(j), j.chiqdi],
    ["nobud", "Nobud", j.nobud],
    ...(j.kochdi > 0 ? [["kochdi", "Ko'chdi", j.kochdi] satisfies [JojaSegmentKaliti, string, number]] : []),
  ];
  const jami = sonlar.reduce((s, [, , son]) => s + Math.max(0, son), 0);
  const afsona = sonlar.map(([kalit, nom, son]) => ({ kalit, nom, son, ulush: pulUlushi(son, jami) ?? 0 }));
  return { afsona, chiziq: afsona.filter(({ ulush }) => ulush > 0) };
}

/** With no more decimals than the number needs. */
export function aniqSonMatn(x: Son, engKopKasr = 3): string {
  if (!kiritilganmi(x)) return "—";
  let kasr = 0;
  while (kasr < engKopKasr && Math.abs(x * 10 ** kasr - Math.round(x * 10 ** kasr)) >= 1e-6) kasr++;
  return sonMatn(x, kasr);
}

/** Tonnes, without the unit. */
export function tonnaMatn(kg: Son): string {
  return kiritilganmi(kg) ? aniqSonMatn(kg / 1000, 6) : "—";
}

export function boshKgQismlari(boshKg: Son): { son: string; birlik: string } {
  const matn = vaznMatni(kiritilganmi(boshKg) ? boshKg * 1000 : null);
  const joy = matn.lastIndexOf(" ");
  return joy < 0 ? { son: matn, birlik: "" } : { son: matn.slice(0, joy), birlik: matn.slice(joy + 1) };
}

export function ishoraliMln(tiyin: Son): string {
  if (!kiritilganmi(tiyin)) return "—";
  return `${tiyin > 0 ? "+" : tiyin < 0 ? MINUS : ""}${pulMlnMatn(Math.abs(tiyin))}`;
}

/** Whose debts make up the amount. */
export function qarzEgalariIzohi(soni: number | null, kim: string, tiyin: number): string {
  if (soni != null && soni > 0) return `${sonMatn(soni)} ${kim}`;
  return tiyin === 0 ? "qarz yo'q" : "kontragentsiz";
}
