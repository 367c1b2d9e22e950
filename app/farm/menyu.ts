import type { RuxsatTekshiruvi } from "@/data/cache/qatorliRuxsat";
import type { XojalikPuli, XojalikXulosasi } from "@/data/farms/javoblar";
import { pulMatn } from "@/domain/core/pul";

/** The menu of a farm circle, and what speaks against archiving a farm. */

export type MenyuBandi = "nom" | "xonalar" | "rang" | "arxiv";

/** Nothing at all: the circle has no menu. */
export function menyuBandlari(
  ruxsat: RuxsatTekshiruvi,
  xojalikSoni: number,
  podalarniKoradi: boolean,
): MenyuBandi[] {
  const boshqaradi = ruxsat("xojalik.boshqarish:xojalik");
  const bandlar: [MenyuBandi, boolean][] = [
    ["nom", boshqaradi],
    ["xonalar", podalarniKoradi],
    ["rang", boshqaradi],
    ["arxiv", boshqaradi && xojalikSoni > 1],
  ];
  return bandlar.filter(([, bor]) => bor).map(([band]) => band);
}

export const xonalarBandMatni = (xulosa: Pick<XojalikXulosasi, "xonaSoni"> | null): string =>
  xulosa ? `Xonalar (${xulosa.xonaSoni})` : "Xonalar";

export const XOJALIK_PUL_BOR_KOD = "XOJALIK_PUL_BOR";
export const XOJALIK_PUL_BOR_MATNI = "Avval kassani nolga keltiring va qarzlarni yoping";

export const PUL_MAYDONLARI: readonly (readonly [keyof XojalikPuli, string])[] = [
  ["kassaQoldiqTiyin", "Kassa qoldig'i"],
  ["mijozQarzTiyin", "Mijozlar qarzi"],
  ["taminotchiQarzTiyin", "Ta'minotchilar qarzi"],
  ["mijozAvansTiyin", "Mijozlar avansi"],
  ["taminotchiAvansTiyin", "Ta'minotchilarga avans"],
];

export interface PulBorDialogi {
  sarlavha: string;
  matn: string;
  summalar: { nom: string; qiymat: string }[];
}

function pulBorDialogi(pul: { readonly [K in keyof XojalikPuli]?: unknown }): PulBorDialogi {
  return {
    sarlavha: "Arxivga olib bo'lmaydi",
    matn: `${XOJALIK_PUL_BOR_MATNI}.`,
    summalar: PUL_MAYDONLARI.flatMap(([maydon, nom]) => {
      const tiyin = pul[maydon];
      return typeof tiyin === "number" && Number.isFinite(tiyin) && tiyin !== 0
        ? [{ nom, qiymat: pulMatn(tiyin) }]
        : [];
    }),
  };
}

export const arxivPulDialogi = (xulosa: XojalikXulosasi | null): PulBorDialogi | null =>
  xulosa?.pulBor === true ? pulBorDialogi(xulosa) : null;

/** The server's refusal carries the same sums: the farm may have got money since its summary was read. */
export const arxivPulDialogiXatodan = (
  status: number | null,
  kod: string,
  tafsilot: Record<string, unknown> | null,
): PulBorDialogi | null =>
  status === 409 && kod === XOJALIK_PUL_BOR_KOD ? pulBorDialogi(tafsilot ?? {}) : null;

export function arxivIzohi(nom: string, xulosa: Pick<XojalikXulosasi, "ochiqPartiyaSoni"> | null): string {
  const izoh = `«${nom}» ro'yxatdan olinadi. Ma'lumotlari o'chmaydi.`;
  const ochiq = xulosa?.ochiqPartiyaSoni ?? 0;
  return ochiq > 0 ? `${izoh} Diqqat: ${ochiq} ta ochiq partiya bor — ular ham ko'rinmay qoladi.` : izoh;
}
