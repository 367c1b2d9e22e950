import type { PodalarQatori } from "@/data/batches/javoblar";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { broylerQiyofasi } from "@/domain/core/partiya";
import { sonMatn } from "@/domain/core/son";
import { BROYLER_SOYISH_KUN_STANDART } from "@/domain/core/yemFazasi";
import { XOJALIK_RANGLARI } from "@/ui/theme/tokenlar";

/** What the circles of farms and the cards of units show. */

export type XojalikRangi = (typeof XOJALIK_RANGLARI)[number];

/** The longest first word that a farm's short name keeps whole. */
export const DOIRA_NOM_MAX = 10;
/** The smallest share of the age ring that can still be seen. */
export const HALQA_ENG_KAM = 0.04;

/** One word gives its first two letters, more words the first letter of two. */
export function xojalikBoshHarflari(nom: string): string {
  const sozlar = nom
    .split(/[\s\-–—_.,/]+/)
    .map((soz) => [...soz.replace(/^['ʻʼ‘’`"«(]+/, "")])
    .filter((soz) => soz.length > 0);
  const [birinchi, ikkinchi] = sozlar;
  if (!birinchi) return "?";
  const harflar = ikkinchi ? [birinchi[0], ikkinchi[0]] : birinchi.slice(0, 2);
  return harflar.join("").toUpperCase();
}

export function xojalikQisqaNom(nom: string): string {
  const [soz = ""] = nom.trim().split(/\s+/);
  const harflar = [...soz];
  return harflar.length > DOIRA_NOM_MAX ? `${harflar.slice(0, DOIRA_NOM_MAX - 1).join("")}…` : soz;
}

export function palitraRangi(rang: unknown): XojalikRangi | null {
  if (typeof rang !== "string") return null;
  const toza = rang.trim().toUpperCase();
  return XOJALIK_RANGLARI.find((r) => r === toza) ?? null;
}

/** The farm's own colour, else one that its id gives it: the same on every phone. */
export function xojalikRangi({ id, rang }: { id: string; rang?: string | null }): XojalikRangi {
  const oziniki = palitraRangi(rang);
  if (oziniki) return oziniki;
  let xesh = 0;
  for (const belgi of id) xesh = (Math.imul(xesh, 31) + belgi.charCodeAt(0)) >>> 0;
  return XOJALIK_RANGLARI[xesh % XOJALIK_RANGLARI.length]!;
}

type BirlikQatori = Pick<PodalarQatori, "nom" | "yoshKun" | "tirikBosh">;

/** In days. The note of a unit says it too, for those who may not read the list of flocks. */
export function birlikYoshi(
  birlik: Pick<XojalikBirligi, "izoh">,
  qator: Pick<BirlikQatori, "yoshKun"> | null | undefined,
): number | null {
  const yosh = qator?.yoshKun;
  if (typeof yosh === "number" && Number.isFinite(yosh)) return yosh;
  const kun = birlik.izoh?.match(/(\d+)-kun/)?.[1];
  return kun === undefined ? null : Number(kun);
}

/** How much of the way to the slaughter is done. */
export function yoshHalqaUlushi(yosh: number | null): number {
  if (yosh == null || yosh < 0) return 0;
  return Math.min(1, Math.max(HALQA_ENG_KAM, yosh / BROYLER_SOYISH_KUN_STANDART));
}

export const yoshHalqaTon = (yosh: number | null): "yosh" | "katta" =>
  broylerQiyofasi(yosh) === "TOVUQ" ? "katta" : "yosh";

export function partiyaKartaMatni(
  birlik: Pick<XojalikBirligi, "turi" | "kod" | "xona">,
  qator: Pick<BirlikQatori, "nom" | "tirikBosh"> | null | undefined,
): { sarlavha: string; ostki: string } {
  const nom = qator?.nom?.trim();
  const ozNomi = nom && nom !== birlik.kod ? nom : null;
  const ostki = [
    ozNomi && birlik.kod,
    birlik.turi === "INKUBATOR" ? null : birlik.xona,
    qator && qator.tirikBosh != null ? sonMatn(qator.tirikBosh) : null,
  ];
  return { sarlavha: ozNomi ?? birlik.kod, ostki: ostki.filter(Boolean).join(" · ") };
}

/** Stands over the cards of the farm's units. */
export function bolimYorligi(nom: string, birliklar: number, boshXonalar: number | null): string {
  return [
    nom.trim().toUpperCase(),
    birliklar > 0 && `${birliklar} FAOL`,
    boshXonalar != null && boshXonalar > 0 && `${boshXonalar} XONA BO'SH`,
  ]
    .filter(Boolean)
    .join(" · ");
}
