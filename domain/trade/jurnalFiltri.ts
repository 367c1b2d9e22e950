import { davrKalitMi, davrMatn, davrOraligi } from "@/domain/core/davr";
import { somdanTiyin } from "@/domain/core/pul";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit, SanaOraligi } from "@/domain/core/turlar";
import { kunOyMatn } from "./hamkorKorinishi";
import { kunDavri, oyDavri, type PulDavri, type PulPartiyasi, partiyaDavri } from "./pulDavri";

/** What the money journal is narrowed to. */
export type JurnalFiltri = {
  /** Null is the journal's usual range: the current month. */
  oraliq: SanaOraligi | null;
  hisobId: string | null;
  /** While a batch is chosen it counts, and not the range. `nom` is its code. */
  partiya: { id: string; nom: string } | null;
  /** A key of `CHIP_NOMI`. */
  tur: string | null;
  /** A key of `HOLAT_NOMI`. */
  holat: string | null;
  xodim: { id: string; nom: string } | null;
  /** As typed, in soʻm. */
  summaDan: string;
  summaGacha: string;
};

export const BOSH_FILTR: JurnalFiltri = {
  oraliq: null,
  hisobId: null,
  partiya: null,
  tur: null,
  holat: null,
  xodim: null,
  summaDan: "",
  summaGacha: "",
};

/** Kinds of operations. */
export const CHIP_NOMI = {
  TOLOV: "Toʻlov",
  XARAJAT: "Xarajat",
  OYLIK: "Oylik",
  OTKAZMA: "Oʻtkazma",
  EGA: "Ega",
  STORNO: "Storno",
  BOSHLANGICH: "Boshlangʻich",
  QAYTARISH: "Qaytarish",
  TUZATISH: "Tuzatish",
  SVERKA: "Sverka",
} as const satisfies Record<string, string>;

export const HOLAT_NOMI = { TASDIQLANGAN: "Tasdiqlangan", BEKOR: "Bekor qilingan" } as const;

export function jurnalBoshFiltri(
  dan?: SanaKalit | null,
  gacha?: SanaKalit | null,
  tur?: string | null,
): JurnalFiltri {
  return { ...BOSH_FILTR, oraliq: dan && gacha ? { dan, gacha } : null, tur: tur ?? null };
}

/** How many filters are set that no chip of the journal shows. */
export function qoshimchaSoni(f: JurnalFiltri): number {
  const summa = f.summaDan.trim() !== "" || f.summaGacha.trim() !== "";
  return [f.tur != null, f.holat != null, f.xodim != null, summa].filter(Boolean).length;
}

/** The period that the picker shows; of a range that is no period the month that it begins in. */
export function jurnalDavri(
  partiya: { id: string } | null | undefined,
  oraliq: SanaOraligi | null | undefined,
): PulDavri | null {
  if (partiya) return partiyaDavri(partiya.id);
  if (!oraliq) return null;
  return oraliq.dan === oraliq.gacha ? kunDavri(oraliq.dan) : oyDavri(oraliq.dan.slice(0, 7));
}

export function davrniQolla(
  f: JurnalFiltri,
  { rejim, dan, gacha, partiyaId: id }: PulDavri,
  partiyalar: readonly PulPartiyasi[],
): JurnalFiltri {
  if (rejim === "partiya" && id != null) {
    const nom = partiyalar.find((p) => p.id === id)?.kod ?? f.partiya?.nom ?? "…";
    return { ...f, partiya: { id, nom } };
  }
  return dan && gacha ? { ...f, partiya: null, oraliq: { dan, gacha } } : f;
}

/** A typed bound in tiyin; null when it is empty or no amount. */
export function somMatndanTiyin(matn: string): number | null {
  const son = matn.replace(/\s/g, "").replace(",", ".");
  return /^\d+(\.\d{1,2})?$/.test(son) ? somdanTiyin(Number(son)) : null;
}

/** What is wrong with the typed bounds. */
export function summaOraligiXatosi({
  summaDan,
  summaGacha,
}: Pick<JurnalFiltri, "summaDan" | "summaGacha">): string | null {
  const [dan, gacha] = [somMatndanTiyin(summaDan), somMatndanTiyin(summaGacha)];
  if ((summaDan.trim() !== "" && dan == null) || (summaGacha.trim() !== "" && gacha == null))
    return "Summani toʻgʻri kiriting";
  return dan != null && gacha != null && dan > gacha ? "«Summadan» «Summagacha» dan katta" : null;
}

const butunOymi = ({ dan, gacha }: SanaOraligi): boolean => {
  const oy = dan.slice(0, 7);
  if (!davrKalitMi(oy)) return false;
  const butun = davrOraligi(oy);
  return butun.dan === dan && butun.gacha === gacha;
};

/** The name of a range, the year only where it isn't this one. */
export function jurnalDavrMatni(oraliq: SanaOraligi | null, bugun: SanaKalit): string {
  if (!oraliq) return "Davr";
  const { dan, gacha } = oraliq;
  if (dan === gacha) {
    if (dan === bugun) return "Bugun";
    return dan === kunQosh(bugun, -1) ? "Kecha" : sanaMatn(dan);
  }
  if (!butunOymi(oraliq)) return `${sanaMatn(dan)} – ${sanaMatn(gacha)}`;
  const oy = davrMatn(dan.slice(0, 7));
  return dan.slice(0, 4) === bugun.slice(0, 4) ? oy.slice(0, -5) : oy;
}

/** The same in the filter, where a month shows its days and always its year. */
export function filtrDavrMatni(
  { partiya, oraliq }: Pick<JurnalFiltri, "partiya" | "oraliq">,
  bugun: SanaKalit,
): string {
  if (partiya) return `${partiya.nom} partiya`;
  if (!oraliq || !butunOymi(oraliq)) return jurnalDavrMatni(oraliq, bugun);
  return `1–${Number(oraliq.gacha.slice(8))} ${davrMatn(oraliq.dan.slice(0, 7)).toLowerCase()}`;
}

/** The heading over a day's rows. */
export function jurnalKunMatni(sana: SanaKalit, bugun: SanaKalit): string {
  if (sana === bugun) return "Bugun";
  if (sana === kunQosh(bugun, -1)) return "Kecha";
  return kunOyMatn(sana, sana.slice(0, 4) !== bugun.slice(0, 4));
}

/** Days in the order of the rows: one that comes up again makes another group. */
export function kunlargaAjrat<Q extends { sana: SanaKalit }>(
  qatorlar: readonly Q[],
): { sana: SanaKalit; qatorlar: Q[] }[] {
  const kunlar: { sana: SanaKalit; qatorlar: Q[] }[] = [];
  for (const q of qatorlar) {
    const oxirgi = kunlar.at(-1);
    if (oxirgi?.sana === q.sana) oxirgi.qatorlar.push(q);
    else kunlar.push({ sana: q.sana, qatorlar: [q] });
  }
  return kunlar;
}
