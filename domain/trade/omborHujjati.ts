import { mingdanBir } from "@/domain/core/miqdor";
import type { OmborHarakati } from "@/domain/core/turlar";

/** Reversals of a feed-mill run and of an internal transfer. */
export const STORNO_HUJJATLAR: readonly string[] = ["YEM_ISHLAB_STORNO", "ICHKI_OTKAZMA_STORNO"];
export const HAVZA_STORNO = STORNO_HUJJATLAR;

/** Documents that move, count or correct what the farm already has. */
export const ICHKI_HUJJATLAR: readonly string[] = [
  "TRANSFER",
  "ROOM_ISSUE",
  "ROOM_RETURN",
  "ROOM_TRANSFER",
  "STOCK_COUNT",
  "CORRECTION",
  "FEED_USE_BEKOR",
  "SALE_BEKOR",
  "SOYISH_BEKOR",
  "SUV_DORI_BEKOR",
  ...STORNO_HUJJATLAR,
];

/** Documents that a person writes in the warehouse: each has a page of its own. */
export const OCHILADIGAN_HUJJATLAR = [
  "TRANSFER",
  "ROOM_ISSUE",
  "ROOM_RETURN",
  "ROOM_TRANSFER",
  "STOCK_COUNT",
  "WRITE_OFF",
  "OPENING",
] as const;
export type OmborAmalTuri = (typeof OCHILADIGAN_HUJJATLAR)[number];

/** Inflows that don't count as received by a pool. */
export const KIRIM_HAJMIDAN_TASHQARI: readonly string[] = ["ICHKI_OTKAZMA", ...ICHKI_HUJJATLAR];

export const DAVR_KIRIM_HUJJATLARI: readonly string[] = [
  "PURCHASE",
  "SLAUGHTER",
  "EGG_COLLECTION",
  "YEM_ISHLAB",
  "OPENING",
];
/** Outflows that take a period's inflow back. */
export const DAVR_KIRIM_STORNO: readonly string[] = ["PURCHASE_BEKOR", "SOYISH_BEKOR", "YEM_ISHLAB_STORNO"];

/** 1 for goods that came in, -1 for those taken back, 0 for any other movement. */
function kirimIshorasi({ turi, hujjatTuri }: OmborHarakati): 1 | 0 | -1 {
  if (turi === "KIRIM") return hujjatTuri != null && KIRIM_HAJMIDAN_TASHQARI.includes(hujjatTuri) ? 0 : 1;
  // A voided purchase stays in the pool's average cost, unlike in a period's inflow.
  return turi === "CHIQIM" && (hujjatTuri === "YEM_ISHLAB_STORNO" || hujjatTuri === "SOYISH_BEKOR") ? -1 : 0;
}

/** What really came into a pool; its value is unknown as soon as one movement has none. */
export function kirimHajmi(harakatlar: readonly OmborHarakati[]): {
  gramm: number;
  qiymatTiyin: bigint | null;
  soni: number;
} {
  let gramm = 0;
  let qiymatTiyin: bigint | null = 0n;
  let soni = 0;
  for (const h of harakatlar) {
    const ishora = kirimIshorasi(h);
    if (ishora === 0) continue;
    gramm += ishora * mingdanBir(h.miqdor);
    soni++;
    if (h.qiymatTiyin == null) qiymatTiyin = null;
    else if (qiymatTiyin != null) qiymatTiyin += BigInt(ishora) * BigInt(h.qiymatTiyin);
  }
  return { gramm, qiymatTiyin, soni };
}

/** A period's inflow and the feed eaten in it, in thousandths. */
export function davrKirimSarf(harakatlar: readonly OmborHarakati[]): { kirimMing: number; sarfMing: number } {
  let kirimMing = 0;
  let sarfMing = 0;
  for (const { turi, hujjatTuri, miqdor } of harakatlar) {
    if (hujjatTuri == null) continue;
    const ming = mingdanBir(miqdor);
    if (turi === "KIRIM") {
      if (DAVR_KIRIM_HUJJATLARI.includes(hujjatTuri)) kirimMing += ming;
      else if (hujjatTuri === "FEED_USE_BEKOR") sarfMing -= ming;
    } else if (turi === "CHIQIM") {
      if (DAVR_KIRIM_STORNO.includes(hujjatTuri)) kirimMing -= ming;
      else if (hujjatTuri === "FEED_USE") sarfMing += ming;
    }
  }
  return { kirimMing, sarfMing };
}
