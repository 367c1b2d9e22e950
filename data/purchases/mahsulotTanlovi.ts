import { type XaridMahsulotShabloni, xaridShablonlari } from "@/domain/core/shablonlar";
import type { KalitNom } from "@/domain/core/turlar";
import { savdoTurNomKaliti } from "@/domain/trade/savdo";
import { mahsulotXaridTuri, xaridMahsulotBirligi } from "@/domain/trade/xaridBolimi";
import type { XaridMahsuloti, XaridMalumotnomasi, YangiMahsulotJavobi } from "./javoblar";
import type { XaridMahsulotiTanasi } from "./tanalar";

// Choosing what a purchase line buys. The tiles of the purchase section open the form for one kind of product.

/** Begins the id of an option that is a ready name, not yet a product. */
export const SHABLON_ID = "sh:";

/** Kinds of product that can be created from a purchase; `plitka` is their tile. */
export const YANGI_MAHSULOT_TURLARI = [
  { turi: "YEM", nom: "Yem", plitka: "YEM" },
  { turi: "DORI", nom: "Dori", plitka: "DORI" },
  { turi: "SARF_MATERIAL", nom: "Sarf", plitka: "SARF" },
  { turi: "JIHOZ", nom: "Jihoz", plitka: "JIHOZ" },
] as const satisfies readonly { turi: string; nom: KalitNom["nom"]; plitka: string }[];
export type YangiMahsulotTuri = (typeof YANGI_MAHSULOT_TURLARI)[number]["turi"];

const plitkaTuri = (plitka: string | null | undefined) =>
  YANGI_MAHSULOT_TURLARI.find((t) => t.plitka === plitka);

export const plitkaMahsulotTuri = (plitka: string | null | undefined): YangiMahsulotTuri | null =>
  plitkaTuri(plitka)?.turi ?? null;

export interface MahsulotVarianti {
  id: string;
  matn: string;
  izoh?: string;
}

/** `qoshimcha` adds the product's picture. */
export function mahsulotVariantlari<Q extends object = object>(
  mahsulotlar: readonly XaridMahsuloti[],
  plitka: string | null | undefined,
  tanlanganId: string | null,
  qoshimcha?: (mahsulot: XaridMahsuloti) => Q,
): (MahsulotVarianti & Partial<Q>)[] {
  const bor = mahsulotlar
    .filter((m) => !plitka || mahsulotXaridTuri(m.turi) === plitka || m.id === tanlanganId)
    .map((m) => ({ id: m.id, matn: m.nom, ...(qoshimcha?.(m) as Partial<Q>) }));
  const turi = plitkaMahsulotTuri(plitka);
  if (!turi) return bor;
  const nomlar = new Set(mahsulotlar.filter((m) => m.turi === turi).map((m) => savdoTurNomKaliti(m.nom)));
  const tayyor = xaridShablonlari(turi)
    .filter((s) => !nomlar.has(savdoTurNomKaliti(s.nom)))
    .map(
      (s) =>
        ({ id: SHABLON_ID + s.nom, matn: s.nom, izoh: `${s.guruh} · tayyor nom` }) as MahsulotVarianti &
          Partial<Q>,
    );
  return [...bor, ...tayyor];
}

export function tanlanganShablon(
  id: string,
  plitka: string | null | undefined,
): XaridMahsulotShabloni | null {
  const turi = plitkaMahsulotTuri(plitka);
  if (!turi || !id.startsWith(SHABLON_ID)) return null;
  return xaridShablonlari(turi).find((s) => s.nom === id.slice(SHABLON_ID.length)) ?? null;
}

/** Makes a product of a ready name. */
export const shablonMahsulotTanasi = ({
  nom,
  turi,
  birlik,
}: XaridMahsulotShabloni): XaridMahsulotiTanasi => ({
  nom,
  turi,
  birlik,
});

export function xaridMahsulotQosh(
  malumotnoma: XaridMalumotnomasi,
  { id, nom, ikonka }: YangiMahsulotJavobi["mahsulot"],
  turi: string,
  birlik: string = xaridMahsulotBirligi(turi),
): XaridMalumotnomasi {
  const { mahsulotlar } = malumotnoma;
  if (!id || mahsulotlar.some((m) => m.id === id)) return malumotnoma;
  const yangi = { id, nom, turi, birlik, omborId: null, ikonka: ikonka ?? null };
  return { ...malumotnoma, mahsulotlar: [...mahsulotlar, yangi] };
}

export function xaridSarlavhasi(plitka: string | null | undefined): string {
  if (plitka === "BOSHQA") return "Boshqa xarid";
  const turi = plitkaTuri(plitka);
  return turi ? `${turi.nom} xaridi` : "Yangi xarid";
}

export const yangiXaridOrqaMatn = (plitka: string | null | undefined): string =>
  plitka ? "Xarid" : "Xaridlar";
