import { mingdanBir, mingdanBirdanMiqdor, yaxlitMiqdorMatn } from "./miqdor";
import { foizMatn, kiritilganmi, musbatmi } from "./son";
import type { SanaKalit } from "./turlar";
import { uchXona } from "./yemPrognozi";
import { type SilosYemTuri, ulush } from "./yemZaxira";

// A batch's feed day by day against the norm: a bar of the day's givings, and a mark where the norm lies.

/** Percent of the norm: below it a day is underfed, above the other overfed. */
export const FOIZ_KAM = 85;
export const FOIZ_KOP = 110;
/** Days that the window grows by, and its limit. */
export const TARIX_QADAM = 7;
export const TARIX_ENG_KOP = 120;
/** A character of a chunk's label, and the room beside it. */
export const BOLAK_BELGI_PX = 8;
export const BOLAK_ICHKI_PX = 8;

export interface YemTarixKuni {
  sana: SanaKalit;
  yosh: number | null;
  faktKg: number | null;
  meyorKg: number | null;
  foiz: number | null;
}

export interface YemKunYozuvlari {
  sana: SanaKalit;
  yozuvlar: readonly {
    id: string;
    yozilganSoat: string;
    miqdor: number;
    yemTuri: string | null;
    /** Null while the record is in force. */
    tuzatish: unknown;
  }[];
}

export interface YemBolagi {
  id: string;
  soat: string;
  kg: number;
  ulush: number;
  yemTuri: string | null;
  templateKey: string | null;
}

type FoizRangi = "kiritilmaganMatn" | "ogohMatn" | "matnOrta" | "yomon" | "yaxshiMatn";

export interface YemTarixQatori extends YemTarixKuni {
  bugun: boolean;
  foizYorligi: string | null;
  rang: FoizRangi;
  bolaklar: YemBolagi[];
  meyorUlush: number | null;
}

/** A day that isn't over can be overfed already, but not underfed. */
export function foizRangi(foiz: number | null | undefined, bugunmi = false): FoizRangi {
  if (!kiritilganmi(foiz)) return "kiritilmaganMatn";
  if (foiz > FOIZ_KOP) return "ogohMatn";
  if (bugunmi) return "matnOrta";
  return foiz < FOIZ_KAM ? "yomon" : "yaxshiMatn";
}

export const tarixFoizMatn = (foiz: number | null | undefined, bugunmi: boolean): string | null =>
  kiritilganmi(foiz) ? `${bugunmi ? "hozircha " : ""}${foizMatn(foiz, 0)}` : null;

export function tarixQatorlari(
  kunlar: readonly YemTarixKuni[],
  guruhlar: readonly YemKunYozuvlari[],
  bugun: SanaKalit | null,
  turlar: readonly Pick<SilosYemTuri, "nom" | "templateKey">[],
): YemTarixQatori[] {
  const shkala = kunlar
    .flatMap((k) => [k.meyorKg, k.faktKg])
    .reduce<number>((eng, kg) => (kiritilganmi(kg) ? Math.max(eng, kg) : eng), 0);
  // Backwards, so that the first of equal ones stays
  const kunYozuvlari = new Map([...guruhlar].reverse().map((g) => [g.sana, g.yozuvlar]));
  const kalitlar = new Map([...turlar].reverse().map((t) => [t.nom, t.templateKey]));
  return kunlar.map((kun) => {
    const bugunmi = bugun != null && kun.sana === bugun;
    const foiz = kun.faktKg == null ? null : kun.foiz;
    const bolaklar = (kunYozuvlari.get(kun.sana) ?? [])
      .filter((y) => y.tuzatish == null && y.miqdor > 0)
      .sort((a, b) => (a.yozilganSoat < b.yozilganSoat ? -1 : a.yozilganSoat > b.yozilganSoat ? 1 : 0))
      .map(({ id, yozilganSoat, miqdor, yemTuri }) => ({
        id,
        soat: yozilganSoat,
        kg: miqdor,
        ulush: ulush(miqdor, shkala) ?? 0,
        yemTuri,
        templateKey: (yemTuri != null && kalitlar.get(yemTuri)) || null,
      }));
    return {
      ...kun,
      bugun: bugunmi,
      foizYorligi: tarixFoizMatn(foiz, bugunmi),
      rang: foizRangi(foiz, bugunmi),
      bolaklar,
      meyorUlush: ulush(kun.meyorKg, shkala),
    };
  });
}

export function jamiBerildi(kunlar: readonly Pick<YemTarixKuni, "faktKg">[]): number | null {
  const kglar = kunlar.map((k) => k.faktKg).filter((kg) => kiritilganmi(kg));
  if (kglar.length === 0) return null;
  return mingdanBirdanMiqdor(kglar.reduce((jami, kg) => jami + mingdanBir(uchXona(kg)), 0));
}

/** Whether there are days before those that came; the batch began on day 0. */
export function yanaKunBormi(keldi: number, soralgan: number, yosh?: number | null): boolean {
  if (soralgan >= TARIX_ENG_KOP || keldi < soralgan) return false;
  return !kiritilganmi(yosh) || yosh + 1 > soralgan;
}

export const keyingiTarixKun = (soralgan: number): number => Math.min(TARIX_ENG_KOP, soralgan + TARIX_QADAM);

/** As much of the label as fits into a chunk. */
export function bolakYorligi(
  nom: string,
  kg: number,
  eni: number,
  belgiEni = BOLAK_BELGI_PX,
  ichki = BOLAK_ICHKI_PX,
): string {
  const miqdor = yaxlitMiqdorMatn(kg);
  const sigadimi = (matn: string) => matn.length * belgiEni + ichki <= eni;
  return musbatmi(eni) ? ([`${nom} · ${miqdor}`, miqdor].find(sigadimi) ?? "") : "";
}

/** Where the norm's line begins, so that it ends inside the bar. */
export function meyorChiziqX(meyorUlush: number | null, eni: number, chiziqEni: number): number {
  if (!kiritilganmi(meyorUlush) || !musbatmi(eni)) return 0;
  return Math.max(0, Math.min(meyorUlush * eni, eni - chiziqEni));
}
