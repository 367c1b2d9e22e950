/*
 * Judges a warehouse operation while it is being filled in and builds the body to send, with one
 * form shared by seven kinds of operation. `omborBoshFormasi` gives the blank form, `omborHukmi`
 * derives places, balance, errors and readiness from it and the reference data, and
 * `omborAmalTanasi` combines form and verdict into the body. The last two must get the same form
 * and kind, since the body takes fields from both. Quantities are in thousandths of a unit, so
 * 10_000 is 10 kg, and money is in tiyin.
 */
import type {
  OmborAmalAsosi,
  OmborAmalQismlari,
  OmborAmalTanasi,
  OmborMalumotnomasi,
  OmborQoldigi,
  OmborXonasi,
} from "@/data/warehouse/javoblar";
import { summaYokiXato } from "@/domain/core/butun";
import { somdanTiyin } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  birlikKasri,
  birlikNomi,
  boshlangichQiymat,
  chiqimXatosi,
  kochirishXatosi,
  manbaOmborlari,
  mingdanMiqdorMatn,
  mingMatn,
  type SanashNatijasi,
  sanashFarqi,
  yagonaManbaOmbor,
} from "@/domain/trade/ombor";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { yozilganMiqdor } from "./yozilganMiqdor";

/** Stock that is kept outside of all lots. */
export const LOTSIZ = "__lotsiz__";

/**
 * These move feed alone, so products of other categories aren't offered for them.
 */
const XONA_AMALLARI: readonly OmborAmalTuri[] = ["ROOM_ISSUE", "ROOM_RETURN", "ROOM_TRANSFER"];
/** They name no responsible person, and are looked over before they are sent. */
export const TASDIQLI_AMALLAR: readonly OmborAmalTuri[] = ["STOCK_COUNT", "OPENING"];
/**
 * Goods leave a room here, so the balance is that of the room's own store, not of a chosen one.
 */
const XONADAN: readonly OmborAmalTuri[] = ["ROOM_RETURN", "ROOM_TRANSFER"];

/** A warehouse operation as it is being filled in. */
export interface OmborFormasi {
  /** Null for today. */
  kun: SanaKalit | null;
  /** Where goods are taken from, counted or written off. */
  omborId: string | null;
  manzilOmborId: string | null;
  /**
   * The receiving room of an issue, but the source of a return or a transfer between rooms.
   */
  roomId: string | null;
  manzilRoomId: string | null;
  productId: string | null;
  /**
   * A lot's id or LOTSIZ, so stock outside of lots is a choice like any other.
   */
  lot: string;
  miqdor: string;
  /** The book balance beside which a count was typed; null for the one on the screen. */
  asosMing: number | null;
  masulUserId: string | null;
  /**
   * Required for a count and a return, optional for a transfer between rooms; a write-off uses
   * `sabab` instead.
   */
  sababMatni: string;
  /** Of a write-off. */
  sabab: string | null;
  izoh: string;
  /**
   * In so'm per unit, as typed. Sent for opening stock only, like the two fields below.
   */
  tannarx: string;
  dalil: string;
  lotKod: string;
}

export interface OmborAmalParametrlari {
  amal: OmborAmalTuri;
  productId?: string | null;
  omborId?: string | null;
  roomId?: string | null;
}

export function omborBoshFormasi({
  amal,
  productId = null,
  omborId = null,
  roomId = null,
}: OmborAmalParametrlari): OmborFormasi {
  // A store handed in is normally the source. For a return it is where the feed goes, and a
  // transfer between rooms has no use for it.
  return {
    kun: null,
    productId,
    roomId,
    manzilRoomId: null,
    lot: LOTSIZ,
    miqdor: "",
    asosMing: null,
    omborId: XONADAN.includes(amal) ? null : omborId,
    manzilOmborId: amal === "ROOM_RETURN" ? omborId : null,
    masulUserId: null,
    sababMatni: "",
    sabab: null,
    izoh: "",
    tannarx: "",
    dalil: "",
    lotKod: "",
  };
}

export interface OmborHukmi {
  sana: SanaKalit;
  /** Only what the form offers counts as chosen: never a place that it doesn't show. */
  ombor: OmborMalumotnomasi["omborlar"][number] | null;
  manzilOmbor: OmborMalumotnomasi["omborlar"][number] | null;
  xona: OmborXonasi | null;
  manzilXona: OmborXonasi | null;
  mahsulot: OmborMalumotnomasi["mahsulotlar"][number] | null;
  mahsulotlar: OmborMalumotnomasi["mahsulotlar"];
  lot: string;
  /**
   * Lots of the chosen place with a known amount above zero.
   */
  lotlar: OmborQoldigi[];
  birlik: string;
  /** Whether a balance belongs to what was chosen so far. */
  joyMalum: boolean;
  /**
   * Null while no place is known or a part of the balance is unknown; 0 means known to be empty.
   */
  hisobdagiMing: number | null;
  miqdorMing: number | null;
  miqdorXatosi: string | null;
  /** Of a count. */
  sanash: SanashNatijasi | null;
  tannarxTiyin: number | null;
  jamiTiyin: number | null;
  tannarxXatosi: string | null;
  /** About several fields together. */
  xatolar: string[];
  tayyor: boolean;
}

/**
 * An id that isn't in the list gives null, just like no id. This is how a choice the form doesn't
 * offer is dropped.
 */
const top = <T extends { id: string }>(royxat: readonly T[], id: string | null): T | null =>
  royxat.find((x) => x.id === id) ?? null;

/** The stock of one place and lot; a place that no balance names holds nothing. */
function qoldiq(qatorlar: readonly OmborQoldigi[], lotId: string | null): number | null {
  let jami = 0;
  for (const { lotId: qatorLoti, ming } of qatorlar) {
    // A row may lack the field altogether; undefined is made null so that it matches stock outside
    // of lots.
    if ((qatorLoti ?? null) !== lotId) continue;
    // One unknown part makes the sum unknown; adding up the rest would pass for the full balance.
    if (ming == null) return null;
    jami += ming;
  }
  return jami;
}

/** What follows from the fields. With `keshdan` the balances are a stored copy, which no count is measured against. */
export function omborHukmi(
  amal: OmborAmalTuri,
  f: OmborFormasi,
  m: OmborMalumotnomasi,
  { bugun, keshdan }: { bugun: SanaKalit; keshdan: boolean },
): OmborHukmi {
  const omborlar = manbaOmborlari(m.omborlar);
  const xonadan = XONADAN.includes(amal);
  // Only an issue to a room may do without a choice, by falling back to the single source store.
  // With two stores it stays null until one is chosen.
  const ombor =
    top(omborlar, f.omborId) ?? (amal === "ROOM_ISSUE" ? top(omborlar, yagonaManbaOmbor(omborlar)) : null);
  const manzilOmbor = top(omborlar, f.manzilOmborId);
  // Nothing can be taken from a room without a store, but such a room may still receive feed.
  const xona = top(xonadan ? m.xonalar.filter((x) => x.omborId != null) : m.xonalar, f.roomId);
  const manzilXona = top(m.xonalar, f.manzilRoomId);
  const mahsulotlar = XONA_AMALLARI.includes(amal)
    ? m.mahsulotlar.filter((x) => x.turi === "YEM")
    : m.mahsulotlar;
  const mahsulot = top(mahsulotlar, f.productId);
  // Decimals and texts need a unit even before a product is chosen.
  const birlik = mahsulot?.birlik ?? "KG";

  // The store whose balance the quantity is held against. Opening stock has none, so its quantity
  // isn't checked against what is there.
  const joyId = amal === "OPENING" ? null : xonadan ? (xona?.omborId ?? null) : (ombor?.id ?? null);
  const joyMalum = mahsulot != null && joyId != null;
  const joydagi = joyMalum
    ? m.qoldiqlar.filter((q) => q.productId === mahsulot.id && q.omborId === joyId)
    : [];
  const lotlar = joydagi.filter((q) => q.lotId != null && q.ming != null && q.ming > 0);
  // A lot that was used up meanwhile holds nothing; what was typed for it must not be taken from elsewhere
  const { lot } = f;
  // With L1 chosen and its rows gone, the balance is 0 and this flag keeps the form from being
  // ready. The lot itself stays in the verdict instead of silently turning into LOTSIZ.
  const lotTugagan = lot !== LOTSIZ && !lotlar.some((q) => q.lotId === lot);
  const hisobdagiMing = joyMalum ? qoldiq(joydagi, lot === LOTSIZ ? null : lot) : null;

  const sanaladi = amal === "STOCK_COUNT";
  const yozilgan = yozilganMiqdor(f.miqdor, birlikKasri(birlik));
  // From a stored copy the book balance is passed as null, so there is no difference to show and
  // the count can't become ready.
  const sanash = sanaladi ? sanashFarqi(keshdan ? null : hisobdagiMing, yozilgan.qiymat, birlik) : null;
  // A typing error comes first. A count's own error is held back while the field is empty, the
  // balances are a stored copy or no place is chosen, yet it still blocks through `tayyor`. The
  // other kinds are checked against the balance: 10_001 out of 10_000 is refused.
  const miqdorXatosi =
    yozilgan.xato ??
    (sanash != null
      ? f.miqdor.trim() === "" || keshdan || !joyMalum
        ? null
        : sanash.xato
      : yozilgan.ming != null && joyMalum
        ? chiqimXatosi(hisobdagiMing, yozilgan.ming, birlik)
        : null);

  // Two decimals, as a tiyin is a hundredth of a so'm: "0,99" gives 99.
  const narx = yozilganMiqdor(f.tannarx, 2);
  const tannarxTiyin = narx.qiymat == null ? null : somdanTiyin(narx.qiymat);
  // Run through `summaYokiXato` so that a total too large becomes a message beside the cost and
  // not a wrong number.
  const jami = summaYokiXato(() =>
    yozilgan.ming == null || tannarxTiyin == null
      ? null
      : boshlangichQiymat(mingdanMiqdorMatn(yozilgan.ming), tannarxTiyin),
  );

  // Rooms can be compared by identity because both were found among the same objects of
  // `m.xonalar`; filtering doesn't copy them. The check for `xona` keeps two unchosen rooms from
  // counting as equal.
  const xatolar = [
    amal === "TRANSFER" && ombor && manzilOmbor ? kochirishXatosi(ombor.id, manzilOmbor.id) : null,
    amal === "ROOM_TRANSFER" && xona && xona === manzilXona ? "Manba va manzil xona bir xil bo'lmaydi" : null,
  ].filter((x) => x != null);
  // What a kind needs beyond product, quantity and person. Entries are tested for truthiness, so
  // the cost goes in as a comparison: a cost of 0 would otherwise count as missing.
  const kerak: Record<OmborAmalTuri, unknown[]> = {
    TRANSFER: [ombor, manzilOmbor],
    ROOM_ISSUE: [ombor, xona],
    ROOM_RETURN: [xona, manzilOmbor, f.sababMatni.trim()],
    ROOM_TRANSFER: [xona, manzilXona],
    WRITE_OFF: [ombor, f.sabab],
    STOCK_COUNT: [ombor, f.sababMatni.trim()],
    OPENING: [ombor, f.dalil.trim(), tannarxTiyin != null, jami.xato == null],
  };
  // A count may be 0, as a shelf can turn out empty; any other operation has to move more than
  // nothing. The person is asked for only where TASDIQLI_AMALLAR doesn't exempt the kind.
  const tayyor =
    mahsulot != null &&
    !lotTugagan &&
    xatolar.length === 0 &&
    kerak[amal].every(Boolean) &&
    (TASDIQLI_AMALLAR.includes(amal) || top(m.xodimlar, f.masulUserId) != null) &&
    miqdorXatosi == null &&
    (sanash != null ? sanash.xato == null : yozilgan.ming != null && yozilgan.ming > 0);

  return {
    sana: f.kun ?? bugun,
    ombor,
    manzilOmbor,
    xona,
    manzilXona,
    mahsulot,
    mahsulotlar,
    lot,
    lotlar,
    birlik,
    joyMalum,
    hisobdagiMing,
    miqdorMing: yozilgan.ming,
    miqdorXatosi,
    sanash,
    tannarxTiyin,
    jamiTiyin: jami.summaTiyin,
    tannarxXatosi: narx.xato ?? jami.xato,
    xatolar,
    tayyor,
  };
}

export const omborMiqdori = (ming: number | null, birlik: string): string | null =>
  ming == null ? null : `${mingMatn(Math.round(ming))} ${birlikNomi(birlik)}`;

/** A difference with its sign. */
export const farqMatni = (ming: number, birlik: string): string =>
  `${ming > 0 ? "+" : ""}${omborMiqdori(ming, birlik)}`;

/** What is sent once the form is ready. */
export function omborAmalTanasi(amal: OmborAmalTuri, f: OmborFormasi, h: OmborHukmi): OmborAmalTanasi {
  const boshMi = (matn: string) => matn.trim() || null;
  // Decimal text with a point, 12_500 as "12.5".
  const miqdor = h.miqdorMing == null ? null : mingdanMiqdorMatn(h.miqdorMing);
  const { masulUserId } = f;
  // Ids come from the verdict, not from the form: an issue with an unoffered store in `f.omborId`
  // is sent with the fallback store.
  const omborId = h.ombor?.id ?? null;
  const manzilOmborId = h.manzilOmbor?.id ?? null;
  const roomId = h.xona?.id ?? null;
  const manzilRoomId = h.manzilXona?.id ?? null;
  const sabab = boshMi(f.sababMatni);
  // All parts are built and one is picked at the end. A count sends the balance it was typed
  // beside, so that a later refresh doesn't alter what it was measured against; `??` lets a 0
  // there stand.
  const qismlar: OmborAmalQismlari = {
    TRANSFER: { manbaOmborId: omborId, manzilOmborId, miqdor, masulUserId },
    ROOM_ISSUE: { manbaOmborId: omborId, roomId, miqdor, masulUserId },
    ROOM_RETURN: { roomId, manzilOmborId, miqdor, masulUserId, sabab },
    ROOM_TRANSFER: { manbaRoomId: roomId, manzilRoomId, miqdor, masulUserId, sabab },
    WRITE_OFF: { omborId, miqdor, sabab: f.sabab, masulUserId },
    STOCK_COUNT: { omborId, sanalgan: miqdor, sabab, hisobdagiMing: f.asosMing ?? h.hisobdagiMing },
    OPENING: {
      omborId,
      miqdor,
      birlikTannarxTiyin: h.tannarxTiyin,
      dalil: f.dalil.trim(),
      lotKod: h.mahsulot?.lotHisobi ? boshMi(f.lotKod) : null,
    },
  };
  // Opening stock names no existing lot here; its lot goes as a code in `lotKod`, and only for a
  // product kept by lots.
  const asos: OmborAmalAsosi = {
    sana: h.sana,
    productId: h.mahsulot?.id ?? null,
    lotId: amal === "OPENING" || h.lot === LOTSIZ ? null : h.lot,
    izoh: boshMi(f.izoh),
  };
  return { ...asos, ...qismlar[amal] };
}
