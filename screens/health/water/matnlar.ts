import type { KursTuri, SuvOynaJavobi } from "@/data/water/javoblar";
import { OFLAYN_KURS_MATNI } from "@/data/water/kurslar";
import { qidiruvKaliti } from "@/domain/core/matn";
import { foiz, kiritilganmi, sigimXatosi, sonMatn, yaxlit } from "@/domain/core/son";
import type { DozaAsosi, DozaBirligi } from "@/domain/core/suvKursi";

// Texts and figures of the water pages.

export const TOZA_SUV_MATNI = "Qo'shimcha yo'q — toza suv";
/** On the courses of a past day. */
export const OTGAN_KUN_KURS_MATNI = "Shu kuni faol";

export const KURS_TURI_CHIPLARI = [
  { kalit: "DORI", nom: "Dori", rang: "qizil" },
  { kalit: "VITAMIN", nom: "Vitamin", rang: "sariq" },
  { kalit: "PROBIOTIK", nom: "Probiotik", rang: "binafsha" },
  { kalit: "ELEKTROLIT", nom: "Elektrolit", rang: "yashil" },
  { kalit: "GLYUKOZA", nom: "Glyukoza", rang: "jigar" },
  { kalit: "BOSHQA", nom: "+ Boshqa", rang: "tsariq" },
] as const satisfies readonly { kalit: KursTuri; nom: string; rang: string }[];

export const maketBoshliq = (matn: string): string => matn.replaceAll("\u00a0", " ");

/** With no more decimals than the rounded number has. */
export function qisqaKasr(x: number | null | undefined, engKopKasr: number): string {
  if (!kiritilganmi(x)) return "—";
  const son = yaxlit(x, engKopKasr);
  return maketBoshliq(sonMatn(son, String(son).split(".")[1]?.length ?? 0));
}

const KATTA_BIRLIK = { g: "kg", ml: "l" } as const;

/** A drug for one tank, given in g or ml. */
export function miqdorKorinishi(miqdor: number | null | undefined, birlik: DozaBirligi): string {
  if (!kiritilganmi(miqdor)) return "—";
  return miqdor < 1000 ? `${qisqaKasr(miqdor, 1)} ${birlik}` : solindiKorinishi(miqdor, birlik);
}

/** What has gone into the water so far, always in kg or litres. */
export function solindiKorinishi(miqdor: number | null | undefined, birlik: DozaBirligi): string {
  const katta = kiritilganmi(miqdor) ? miqdor / 1000 : null;
  if (katta == null || sigimXatosi(katta) != null) return "—";
  return `${qisqaKasr(katta, 2)} ${KATTA_BIRLIK[birlik]}`;
}

/** By live weight a dose is typed in milligrams. */
export const dozaMaydonBirligi = (asos: DozaAsosi, birlik: DozaBirligi): string =>
  asos === "KG" ? "mg" : birlik;

/** The heading above the courses, and what stands there when there are none. */
export function kurslarBolimi(
  { oflaynZaxira, bugunmi }: Pick<SuvOynaJavobi, "oflaynZaxira" | "bugunmi">,
  soni: number,
): { sarlavha: { matn: string; soni: string } | null; bosh: string } {
  if (oflaynZaxira) return { sarlavha: null, bosh: OFLAYN_KURS_MATNI };
  return {
    sarlavha: { matn: bugunmi ? "Suvda hozir" : "Shu kuni suvda", soni: `${soni} ta` },
    bosh: TOZA_SUV_MATNI,
  };
}

/** The lowest percent drawn once there is any water. */
export const IDISH_ENG_KAM_FOIZ = 44;

export function idishSathi(litr: number | null, meyorLitr: number | null): number {
  if (!kiritilganmi(litr) || litr <= 0) return 0;
  return Math.max(IDISH_ENG_KAM_FOIZ, Math.round(foiz(litr, meyorLitr) ?? 0));
}

/** A stock product of the typed name, as the stock spells it. */
export function omborNomiMosmi(nom: string, mahsulotlar: readonly string[]): string | null {
  const kerak = qidiruvKaliti(nom);
  return kerak === "" ? null : (mahsulotlar.find((m) => qidiruvKaliti(m) === kerak) ?? null);
}
