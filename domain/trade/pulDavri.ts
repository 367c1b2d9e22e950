import { davrKalitMi, davrMatn, davrOraligi } from "@/domain/core/davr";
import { sanaKalitMi } from "@/domain/core/sana";
import type { DavrKalit, KalitNom, SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "./hamkorKorinishi";

export const PUL_DAVR_REJIMLARI = [
  { kalit: "kun", nom: "Kun" },
  { kalit: "oy", nom: "Oy" },
  { kalit: "partiya", nom: "Partiya" },
] as const satisfies readonly KalitNom[];
export type PulDavrRejimi = (typeof PUL_DAVR_REJIMLARI)[number]["kalit"];

export const PUL_DAVR_BARCHASI = "Barchasi";

/** The period of a money page. It travels in routes, so that its parts may be missing or wrong. */
export type PulDavri = {
  readonly rejim: PulDavrRejimi | "hammasi";
  /** First and last day of "kun" and "oy". */
  readonly dan: SanaKalit | null;
  readonly gacha: SanaKalit | null;
  readonly partiyaId: string | null;
};

/** A batch as the money pages see it. */
export type PulPartiyasi = { id: string; kod: string; faol: boolean; izoh?: string | null };

export function kunDavri(dan: SanaKalit): PulDavri {
  if (!sanaKalitMi(dan)) throw new RangeError(`Sana notoʻgʻri: ${dan}`);
  return { rejim: "kun", dan, gacha: dan, partiyaId: null };
}

export function oyDavri(oy: DavrKalit): PulDavri {
  return { rejim: "oy", ...davrOraligi(oy), partiyaId: null };
}

export function partiyaDavri(partiyaId: string): PulDavri {
  if (partiyaId.trim() === "") throw new RangeError("Partiya tanlanmagan");
  return { rejim: "partiya", dan: null, gacha: null, partiyaId };
}

export function hammasiDavri(): PulDavri {
  return { rejim: "hammasi", dan: null, gacha: null, partiyaId: null };
}

/** `oy` counts from 0. */
export function oyKaliti(yil: number, oy: number): DavrKalit {
  return `${yil}-${String(oy + 1).padStart(2, "0")}`;
}

/** The month that a period lies in, else that of `zaxira`, as a rule today. */
export function davrOyi(davr: PulDavri | null | undefined, zaxira: SanaKalit): DavrKalit {
  const kunli = davr?.rejim === "kun" || davr?.rejim === "oy";
  return (kunli && sanaKalitMi(davr.dan) ? davr.dan : zaxira).slice(0, 7);
}

/** The short name of a period; the year only where it isn't this one. */
export function davrYorligi(
  { rejim, dan, partiyaId }: PulDavri,
  partiyalar: readonly PulPartiyasi[] = [],
  bugun?: SanaKalit | null,
  barchasiMatn = PUL_DAVR_BARCHASI,
): string {
  if (rejim === "hammasi") return barchasiMatn;
  if (rejim === "partiya") {
    const partiya = partiyalar.find(({ id }) => id === partiyaId);
    return partiya ? `${partiya.kod} partiya` : "Partiya";
  }
  if (!dan) return rejim === "kun" ? "Kun" : "Oy";
  const shuYil = sanaKalitMi(bugun) && bugun.slice(0, 4) === dan.slice(0, 4);
  if (rejim === "kun") return kunOyMatn(dan, !shuYil);
  const oy = dan.slice(0, 7);
  if (!davrKalitMi(oy)) return "Oy";
  return shuYil ? davrMatn(oy).slice(0, -5) : davrMatn(oy);
}

/** Open batches first. */
export function partiyaTartibi<P extends Pick<PulPartiyasi, "faol">>(partiyalar: readonly P[]): P[] {
  return [...partiyalar.filter((p) => p.faol), ...partiyalar.filter((p) => !p.faol)];
}
