/*
 * Turns stock data into icons, colour names, short texts and request paths for the stock screens,
 * with no state of its own. A chosen place travels as one string: `joyKaliti` joins store and lot,
 * `joydan` takes them apart again, and both the product's path and the balance title start from
 * that key. Colours are returned as token names, which the caller looks up in the current theme.
 */
import type {
  MahsulotHarakatJavobi,
  MahsulotJoyi,
  OmborJamisi,
  OmborMahsuloti,
} from "@/data/warehouse/javoblar";
import { davrMatn } from "@/domain/core/davr";
import { kiritilganmi } from "@/domain/core/son";
import type { DavrKalit } from "@/domain/core/turlar";
import { OCHILADIGAN_HUJJATLAR } from "@/domain/trade/omborHujjati";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { yemKunMatni } from "@/ui/panel/yemPlitkasi";
import type { RangNomi } from "@/ui/theme/tokenlar";

// How stock, its places and its movements look.

/** All warehouses, or all places of a product. */
export const HAMMASI = "__hammasi__";

const TOIFA_IKONKALARI: Readonly<Record<string, IkonkaId>> = {
  YEM: "feed.sack.burlap",
  DORI: "health.syringe",
  TUXUM: "egg.single",
  NASLLI_TUXUM: "egg.fertile",
  GOSHT: "meat.steak",
  JOJA: "chick.outline",
  TIRIK_QUSH: "revavez.hen.flat",
  SARF_MATERIAL: "doc.list",
};
/**
 * A category missing from the table gets the general warehouse icon.
 */
export const toifaIkonka = (toifa: string): IkonkaId => TOIFA_IKONKALARI[toifa] ?? "warehouse.accent";

const HARAKAT_IKONKALARI: Readonly<Record<string, IkonkaId>> = {
  ROOM_ISSUE: "feed.bowl",
  ROOM_RETURN: "feed.bag.outline",
  ROOM_TRANSFER: "action.swap",
  TRANSFER: "action.swap",
  STOCK_COUNT: "record.clipboard",
  WRITE_OFF: "egg.broken",
  OPENING: "doc.outline",
  PURCHASE: "warehouse.accent",
  PURCHASE_BEKOR: "warehouse.accent",
  FEED_USE: "feed.consumed.accent",
  FEED_USE_BEKOR: "feed.consumed.accent",
  SALE: "sale.cart.accent",
  SALE_BEKOR: "sale.cart.accent",
  SLAUGHTER: "meat.steak",
  SOYISH_BEKOR: "meat.steak",
  EGG_COLLECTION: "eggs.group",
};
/**
 * Null is looked up as an empty text, which the table doesn't hold, so it ends at the plain
 * document icon like any unknown kind.
 */
export const harakatIkonka = (hujjatTuri: string | null): IkonkaId =>
  HARAKAT_IKONKALARI[hujjatTuri ?? ""] ?? "doc.outline";

/** A loss is red; what was sold or eaten is no loss. */
export function harakatRangi(ming: number | null, hujjatTuri: string | null): RangNomi {
  // Has to come first: `null > 0` is false, so an unknown amount would otherwise be coloured as an
  // outflow.
  if (ming == null) return "matn3";
  if (ming > 0) return "yaxshi";
  return hujjatTuri === "STOCK_COUNT" || hujjatTuri === "WRITE_OFF" ? "yomon" : "matn";
}

/**
 * Unknown is as plain as zero here; a caller that wants it dimmed tests for null beforehand, as
 * QoldiqKartasi does.
 */
export const manfiyRang = (ming: number | null): RangNomi => (ming != null && ming < 0 ? "yomon" : "matn");

/**
 * The flag decides whenever it is set, even a false one beside a balance below zero. That is why
 * it is `??` and not `||`; the sign of the balance counts only without a flag.
 */
export const mahsulotManfiymi = ({ manfiy, qoldiqMing }: Pick<OmborMahsuloti, "manfiy" | "qoldiqMing">) =>
  manfiy ?? (qoldiqMing != null && qoldiqMing < 0);

/** Only documents that were written in the warehouse have a page. */
export const hujjatiOchiladimi = (hujjatTuri: string | null): boolean =>
  (OCHILADIGAN_HUJJATLAR as readonly (string | null)[]).includes(hujjatTuri);

/** How long the feed lasts. */
export function omborKunSatri(jami: Partial<OmborJamisi> | null | undefined): string | null {
  // The order of these checks is the order of precedence: feed that isn't needed gives no line,
  // even with `kunYetadi` at 5.
  if (!jami || jami.ehtiyojYoq) return null;
  if (jami.fazaOxirigachaYetadi) return "faza oxirigacha yetadi";
  const { kunYetadi } = jami;
  if (!kiritilganmi(kunYetadi)) return null;
  // The tilde marks a cut number of days, 12.7 giving "~12 kunga yetadi". Below one day the text
  // already says "less than", so it goes without.
  return `${kunYetadi < 1 ? "" : "~"}${yemKunMatni(kunYetadi)}`;
}

/** "Mart" of March. */
export const oyNomi = (davr: DavrKalit): string => davrMatn(davr).split(" ")[0] ?? "";

/**
 * Empty parts drop out of the query, and with none left the question mark goes too. Store "o 1"
 * with search "yem" gives "/ombor?omborId=o%201&q=yem".
 */
export function omborYoli(omborId: string | null, q: string): string {
  const sorov = [omborId && `omborId=${encodeURIComponent(omborId)}`, q && `q=${encodeURIComponent(q)}`];
  const matn = sorov.filter(Boolean).join("&");
  return matn ? `/ombor?${matn}` : "/ombor";
}

/**
 * The bar is there even without a lot: "o1|" for stock outside of lots, "o1|L1" for a lot. Neither
 * id may contain a bar, or `joydan` would cut it in the wrong place.
 */
export const joyKaliti = ({ omborId, lotId }: { omborId: string; lotId: string | null }): string =>
  `${omborId}|${lotId ?? ""}`;

/** The store and the lot behind a place's key. */
export function joydan(joy: string): { omborId: string | null; lotId: string | null } {
  if (joy === HAMMASI) return { omborId: null, lotId: null };
  const [omborId = "", lotId = ""] = joy.split("|");
  // `||` and not `??`, because the missing lot of "o1|" comes out of the split as an empty text
  // and has to become null.
  return { omborId: omborId || null, lotId: lotId || null };
}

/**
 * HAMMASI gives two nulls, so both filters drop out and the product is asked for in all its
 * places. The limit is always there, so the query can't be empty.
 */
export function mahsulotYoli(productId: string, joy: string, davr: DavrKalit | null): string {
  const { omborId, lotId } = joydan(joy);
  const sorov = [
    omborId && `omborId=${encodeURIComponent(omborId)}`,
    lotId && `lotId=${encodeURIComponent(lotId)}`,
    davr && `davr=${davr}`,
    "limit=50",
  ];
  return `/ombor/mahsulot/${encodeURIComponent(productId)}?${sorov.filter(Boolean).join("&")}`;
}

export const joyNomi = ({ ombor, lotKod }: Pick<MahsulotJoyi, "ombor" | "lotKod">): string =>
  lotKod ? `${ombor} · ${lotKod}` : ombor;

/** What the large balance of a product counts. */
export function qoldiqSarlavhasi(joy: string, { joylar, joySoni }: MahsulotHarakatJavobi): string {
  if (joy === HAMMASI) return kiritilganmi(joySoni) ? `Qoldiq · ${joySoni} joyda` : "Qoldiq";
  const { omborId, lotId } = joydan(joy);
  // "o1|" may stand for a store whose listed places all have lots. No key matches then, and any
  // place of that store serves to name it.
  const topilgan = joylar.find((j) => joyKaliti(j) === joy) ?? joylar.find((j) => j.omborId === omborId);
  if (!topilgan) return "Qoldiq · tanlangan joy";
  return `Qoldiq · ${lotId == null ? topilgan.ombor : joyNomi(topilgan)}`;
}
