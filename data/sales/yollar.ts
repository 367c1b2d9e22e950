/*
 * Builds the request paths of sales, customers and orders as strings, and mostly ties them through
 * `Yol` to the type of their answer. Query parameters go through sorovli, while ids inside a path
 * are escaped on the spot. Equal inputs give equal strings, because the parameter order is fixed.
 */
import type { SanaKalit, TanlanganDavr } from "@/domain/core/turlar";
import type { Yol } from "../cache/yuklashTuri";
import type { Buyurtma } from "./buyurtmaJavoblari";
import type {
  SavdoHujjati,
  SavdoKunBoshJavobi,
  SavdoKunHisobotJavobi,
  SavdoKunJavobi,
  SavdoMalumotnomasi,
  SavdoXulosaJavobi,
} from "./javoblar";

/** Paths of selling. Parameters that aren't set stay out, the others keep their order. */

function sorovli(yol: string, parametrlar: Record<string, string | null | undefined>): string {
  // Null, undefined and empty values give an empty array, which flatMap removes. Values are
  // escaped, names are not: a `partiya` of "a b" becomes `partiya=a%20b`.
  const sorov = Object.entries(parametrlar)
    .flatMap(([nom, qiymat]) => (qiymat ? [`${nom}=${encodeURIComponent(qiymat)}`] : []))
    .join("&");
  return sorov ? `${yol}?${sorov}` : yol;
}

/** For a sent sale that is being edited, the sources with what that sale itself holds. */
export const savdoMalumotnomaYoli = (tahrirSaleId?: string | null): Yol<SavdoMalumotnomasi> =>
  sorovli("/savdo/malumotnoma", { tahrir: tahrirSaleId });

export const savdoKunBoshSorovi = (sana: SanaKalit): Yol<SavdoKunBoshJavobi> =>
  sorovli("/savdo/kun-bosh", { sana });

/**
 * Escaping keeps an id within one path segment: "a/b" becomes "a%2Fb".
 */
export const savdoHujjatYoli = (id: string): Yol<SavdoHujjati> => `/savdo/hujjat/${encodeURIComponent(id)}`;

export const buyurtmaYoli = (id: string): Yol<Buyurtma> => `/buyurtma/${encodeURIComponent(id)}`;

export function savdoXulosaSorovi(partiya: string | null, davr: TanlanganDavr): Yol<SavdoXulosaJavobi> {
  // Only a chosen range sends its bounds; for other kinds of period the query has none.
  const oraliq = davr.tur === "oraliq" ? { dan: davr.dan, gacha: davr.gacha } : {};
  return sorovli("/savdo/xulosa", { partiya, ...oraliq });
}

export const savdoKunSorovi = (partiya: string | null, sana: SanaKalit): Yol<SavdoKunJavobi> =>
  sorovli("/savdo/kun", { partiya, sana });

export const savdoKunHisobotSorovi = (
  partiya: string | null,
  sana: SanaKalit | null,
): Yol<SavdoKunHisobotJavobi> => sorovli("/savdo/kun-hisobot", { partiya, sana });

export function savdoMijozSorovi(s: {
  id: string;
  partiya?: string | null;
  dan?: SanaKalit | null;
  gacha?: SanaKalit | null;
}): string {
  // The bounds go together or not at all: with only `dan` set, neither is sent.
  const oraliq = s.dan && s.gacha ? { dan: s.dan, gacha: s.gacha } : {};
  return sorovli(`/savdo/mijoz/${encodeURIComponent(s.id)}`, { partiya: s.partiya, ...oraliq });
}

/** Under which farm, unit and period a day was chosen. */
export const savdoKunKaliti = (
  xojalikId: string | null,
  birlikId: string | null,
  davrMatni: string,
): string => `${xojalikId ?? "-"}|${birlikId ?? "-"}|${davrMatni}`;
