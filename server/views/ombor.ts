/*
 * Answers what lies in the farm's stores: the product list with stock, the reference lists for
 * forms, one product's movements and one warehouse document. Stock is not read from a stored total
 * but derived from the ledger's movements by mahsulotJoylari, which the stock figures in this
 * module share. Amounts are added and compared as ming and converted only where an answer needs
 * the plain unit. Unknown products, stores or documents end in a not-found error, whereas a
 * missing name inside a valid answer becomes null or a dash.
 */
import type {
  MahsulotHarakatJavobi,
  OmborBandi,
  OmborHujjati,
  OmborJavobi,
  OmborMalumotnomasi,
} from "@/data/warehouse/javoblar";
import { sanadanDavr } from "@/domain/core/davr";
import { qidiruvKaliti } from "@/domain/core/matn";
import { mingdanBirdanMiqdor, ortachaKunlikSarf } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh } from "@/domain/core/sana";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import {
  ASOSIY_BIRLIKLAR,
  HISOBDAN_CHIQARISH_SABABLARI,
  joyQoldiqlari,
  MAHSULOT_TOIFALARI,
  OMBOR_TURLARI,
  QADOQLAR,
} from "@/domain/trade/ombor";
import { davrKirimSarf, type OmborAmalTuri } from "@/domain/trade/omborHujjati";
import type { Holat } from "../holat";
import { begonami } from "../joy";
import { type OmborYozuvi, omborHarakatlari, yozuvTop } from "../ledger";
import type { Foydalanuvchi, Mahsulot, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";

/** What a warehouse document keeps beside its line. */
export interface OmborTafsiloti {
  amal: OmborAmalTuri;
  /**
   * Shown by looking the id up among the stores, as is manzilId; an id that belongs to no store
   * gives a null name.
   */
  manbaId: string | null;
  manzilId: string | null;
  masulId: string | null;
  sabab: string | null;
  dalil?: string | null;
  /**
   * Both counting figures are optional, and a document without them shows null rather than 0.
   */
  hisobdagiMing?: number;
  sanalganMing?: number;
}

/**
 * The type asks for every kind of operation, so a new kind does not compile until it has a name
 * here.
 */
const AMAL_NOMI: Record<OmborAmalTuri, string> = {
  TRANSFER: "Omborlararo ko'chirish",
  ROOM_ISSUE: "Xonaga berish",
  ROOM_RETURN: "Xonadan qaytarish",
  ROOM_TRANSFER: "Xonalararo ko'chirish",
  STOCK_COUNT: "Sanash",
  WRITE_OFF: "Hisobdan chiqarish",
  OPENING: "Boshlang'ich qoldiq",
};
/**
 * Keys are plain strings here, because movements also come from documents outside the warehouse. A
 * kind without a name falls back to plain in or out where the movements are listed.
 */
const HARAKAT_NOMI: Record<string, string> = {
  ...AMAL_NOMI,
  PURCHASE: "Xarid",
  FEED_USE: "Yem sarfi",
  SALE: "Sotuv",
  SLAUGHTER: "So'yish",
  EGG_COLLECTION: "Tuxum yig'imi",
};

/**
 * A null lotId means goods outside all lots, and ming may be negative when more went out than came
 * in.
 */
export interface JoydagiQoldiq {
  omborId: string;
  lotId: string | null;
  ming: number;
}

/** What lies where. Goods that left a store from no certain lot have left its oldest ones. */
function mahsulotJoylari(x: Xojalik, mahsulotId: string): JoydagiQoldiq[] {
  // The map makes fresh objects, which matters because the loops below change their amounts in
  // place.
  const joylar = joyQoldiqlari(omborHarakatlari(x, mahsulotId)).map((j) => ({
    omborId: j.omborId ?? "",
    lotId: j.lotId,
    ming: j.ming ?? 0,
  }));
  // The filter picks out the same objects that joylar holds, so a debt settled here is also
  // settled in the result.
  for (const lotsiz of joylar.filter((j) => j.lotId === null && j.ming < 0))
    for (const lot of joylar) {
      // Lots are used up in the order they stand in, so the oldest must come first. A debt is
      // settled only from lots in its own store, and lots with nothing left are passed over.
      if (lot.lotId === null || lot.omborId !== lotsiz.omborId || lot.ming <= 0) continue;
      // With lots of 5000 and 3000 and a debt of -6000, the first lot gives 5000 and the second
      // 1000, leaving 0, 2000 and 0. The sum stays 2000 throughout. A debt larger than the lots
      // remains negative.
      const ming = Math.min(lot.ming, -lotsiz.ming);
      lot.ming -= ming;
      lotsiz.ming += ming;
    }
  // Places that came down to 0 are still in the list, so callers that must not show them filter
  // them out.
  return joylar;
}

const jamMing = (joylar: readonly JoydagiQoldiq[]) => joylar.reduce((s, j) => s + j.ming, 0);
/**
 * An unknown id gives null, which omborRoyxati also uses to test that a store exists.
 */
const omborNomi = (x: Xojalik, id: string | null) => x.omborlar.find((o) => o.id === id)?.nom ?? null;
const lotKodi = (x: Xojalik, id: string | null) => x.lotlar.find((l) => l.id === id)?.kod ?? null;
const toifaNomi = (m: Mahsulot) => MAHSULOT_TOIFALARI.find((t) => t.kalit === m.toifa)?.nom ?? m.toifa;

/**
 * The first store in the farm's list counts as the main one, so the order of that list carries
 * meaning.
 */
const omborlari = (x: Xojalik): OmborBandi[] =>
  x.omborlar.map(({ id, nom, turi }, i) => ({ id, nom, turi, asosiy: i === 0 }));

export function omborRoyxati(
  x: Xojalik,
  bugun: SanaKalit,
  { omborId, q = "" }: { omborId?: string; q?: string },
): OmborJavobi {
  if (omborId !== undefined && omborNomi(x, omborId) === null) throw topilmadi("Ombor topilmadi");
  const hammasi = x.mahsulotlar.flatMap((m) => {
    const joylar = mahsulotJoylari(x, m.id).filter((j) => omborId === undefined || j.omborId === omborId);
    // When a store is chosen, products that have no place there are left out. Without a choice
    // each product is listed, even one with no stock at all.
    return omborId !== undefined && joylar.length === 0 ? [] : [{ m, joylar, ming: jamMing(joylar) }];
  });
  // Feed totals are taken from the unsearched list, so typing in the search box changes the rows
  // but not the summary.
  const yemlar = hammasi.filter(({ m }) => m.toifa === "YEM");
  const yemZaxiraMing = yemlar.reduce((s, y) => s + y.ming, 0);
  // Daily use is averaged over feed movements from seven days back, with yesterday given as the
  // last day. If today is the 10th, the window opens on the 3rd and ends with the 9th, so today's
  // unfinished use does not lower the average.
  const kunlik = ortachaKunlikSarf(
    yemlar.flatMap(({ m }) =>
      omborHarakatlari(x, m.id, { omborId, dan: kunQosh(bugun, -7) }).filter(
        (h) => h.hujjatTuri === "FEED_USE",
      ),
    ),
    kunQosh(bugun, -1),
  );
  const izlanadi = qidiruvKaliti(q);
  // Days of feed left are stock divided by daily use: 1200 at 300 a day gives 4. Without any use
  // the figure is null and ehtiyojYoq is true, which also avoids dividing by zero; negative stock
  // gives 0 days. A product without a minimum has no minimalHolat, and stock equal to the minimum
  // is still enough.
  return {
    omborlar: omborlari(x),
    mahsulotlar: hammasi
      .filter(({ m }) => qidiruvKaliti(m.nom).includes(izlanadi))
      .map(({ m, joylar, ming }) => ({
        id: m.id,
        nom: m.nom,
        turi: m.toifa,
        toifa: toifaNomi(m),
        joylar: [...new Set(joylar.filter((j) => j.ming !== 0).map((j) => omborNomi(x, j.omborId) ?? "—"))],
        qoldiqMing: ming,
        birlik: m.birlik,
        manfiy: ming < 0,
        minimalHolat: m.minimalMing ? (ming < m.minimalMing ? "KAM" : "YETARLI") : null,
      })),
    jami: {
      yemZaxiraMing,
      manfiySoni: hammasi.filter(({ ming }) => ming < 0).length,
      ehtiyojYoq: !kunlik,
      kunYetadi: kunlik ? Math.max(0, mingdanBirdanMiqdor(yemZaxiraMing) / kunlik) : null,
    },
  };
}

export function omborMalumotnomasi(holat: Holat, x: Xojalik, kim: Foydalanuvchi): OmborMalumotnomasi {
  return {
    omborlar: omborlari(x),
    mahsulotlar: x.mahsulotlar.map((m) => ({
      id: m.id,
      nom: m.nom,
      turi: m.toifa,
      birlik: m.birlik,
      lotHisobi: m.lotHisobi === true,
    })),
    // A house that another's birds stand in isn't offered: without them it would look empty
    xonalar: x.xonalar.flatMap(({ id, nom }) => {
      // An active batch is looked for first and an open flock only if there is none. An empty
      // house has neither and is offered with partiya null, unless begonami rules it out.
      const partiya =
        x.partiyalar.find((p) => p.xonaId === id && partiyaFaolmi(p)) ??
        x.podalar.find((p) => p.xonaId === id && p.yopilganSana === null);
      if (begonami(kim, x, partiya?.id)) return [];
      return {
        id,
        nom,
        omborId: x.omborlar.find((o) => o.xonaId === id)?.id ?? null,
        partiya: partiya ? { kod: partiya.kod } : null,
      };
    }),
    qoldiqlar: x.mahsulotlar.flatMap((m) =>
      mahsulotJoylari(x, m.id)
        .filter((j) => j.ming !== 0)
        .map((j) => ({ productId: m.id, ...j, lotKod: lotKodi(x, j.lotId) })),
    ),
    xodimlar: holat.foydalanuvchilar
      .filter((f) => f.active && f.xojaliklar.includes(x.id))
      .map(({ id, ism }) => ({ id, ism })),
    kataloglar: {
      toifalar: [...MAHSULOT_TOIFALARI],
      birliklar: ASOSIY_BIRLIKLAR.map(({ kalit, nom }) => ({ kalit, nom })),
      qadoqlar: [...QADOQLAR],
      omborTurlari: [...OMBOR_TURLARI],
      chiqarishSabablari: [...HISOBDAN_CHIQARISH_SABABLARI],
    },
  };
}

/**
 * Ledger amounts carry their direction in turi, so an outgoing 3000 is shown as -3000.
 */
const ishorali = ({ turi, ming }: OmborYozuvi) => (turi === "CHIQIM" ? -ming : ming);

/** What came into one place and left it, wherever from and to. */
const joyKirimSarf = (harakatlar: readonly OmborYozuvi[]): ReturnType<typeof davrKirimSarf> => {
  // CHIQIM goes to one side and any other kind to the other, so no movement is counted twice. A
  // transfer therefore counts as real income or outgo for the single store being looked at.
  const jami = (chiqimmi: boolean) =>
    harakatlar.reduce((s, h) => ((h.turi === "CHIQIM") === chiqimmi ? s + h.ming : s), 0);
  return { kirimMing: jami(false), sarfMing: jami(true) };
};

/**
 * The place and lot filters apply to the balance, the sums and the movements. The period limits
 * the sums and movements only: qoldiqMing is the present stock, and joylar lists the product's
 * places regardless of the filters.
 */
export function mahsulotHarakati(
  x: Xojalik,
  id: string,
  bugun: SanaKalit,
  s: { omborId?: string; lotId?: string; davr?: DavrKalit; limit: number; kursor: number },
): MahsulotHarakatJavobi {
  const m = x.mahsulotlar.find((y) => y.id === id);
  if (!m) throw topilmadi("Mahsulot topilmadi");
  // The cursor is an offset into the sorted list. A negative one would make slice count from the
  // end, so it is refused.
  if (!Number.isInteger(s.kursor) || s.kursor < 0) throw notogri("Kursor noto'g'ri");
  const davr = s.davr ?? sanadanDavr(bugun);
  const joylar = mahsulotJoylari(x, id);
  const shu = (j: { omborId: string; lotId: string | null }) =>
    (s.omborId === undefined || j.omborId === s.omborId) && (s.lotId === undefined || j.lotId === s.lotId);
  const harakatlar = omborHarakatlari(x, id).filter((h) => shu(h) && sanadanDavr(h.sana) === davr);
  // For the whole farm the domain rule decides what is income and use; for one store each movement
  // in or out of it counts.
  const { kirimMing, sarfMing } =
    s.omborId === undefined ? davrKirimSarf(harakatlar) : joyKirimSarf(harakatlar);
  // This is both the end of the page and the next cursor: from 20 with a limit of 20 it is 40, and
  // a next page is offered only if more than 40 rows exist.
  const oxiri = s.kursor + s.limit;
  // Rows run from the latest day back, and within a day from the latest moment. Movements of 0 are
  // dropped both from the rows and from the count behind keyingiKursor, so they cannot promise an
  // empty page.
  return {
    mahsulot: {
      nom: m.nom,
      turi: m.toifa,
      toifa: toifaNomi(m),
      birlik: m.birlik,
      qadoq: m.qadoq ?? null,
      sigim: m.sigimMing ? mingdanBirdanMiqdor(m.sigimMing) : null,
    },
    davr,
    qoldiqMing: jamMing(joylar.filter(shu)),
    davrKirimMing: kirimMing,
    davrSarfMing: sarfMing,
    joySoni: new Set(joylar.filter((j) => j.ming !== 0).map((j) => j.omborId)).size,
    joylar: joylar.map((j) => ({
      ...j,
      ombor: omborNomi(x, j.omborId) ?? "—",
      lotKod: lotKodi(x, j.lotId),
    })),
    harakatlar: harakatlar
      .filter((h) => h.ming > 0)
      .sort((a, b) => (a.sana === b.sana ? b.lahza - a.lahza : a.sana < b.sana ? 1 : -1))
      .slice(s.kursor, oxiri)
      .map((h) => ({
        id: h.id,
        sana: h.sana,
        ming: ishorali(h),
        hujjatId: h.asosId,
        hujjatTuri: h.hujjatTuri,
        matn: HARAKAT_NOMI[h.hujjatTuri ?? ""] ?? (h.turi === "CHIQIM" ? "Chiqim" : "Kirim"),
        ombor: omborNomi(x, h.omborId),
        lotKod: lotKodi(x, h.lotId),
        sabab: h.izoh,
      })),
    keyingiKursor: harakatlar.filter((h) => h.ming > 0).length > oxiri ? String(oxiri) : null,
  };
}

export function omborHujjati(x: Xojalik, holat: Holat, id: string): OmborHujjati {
  const h = yozuvTop(x, "HUJJAT", id);
  // A document of another kind is reported as not found. The cast of its details on the next line
  // relies on this check.
  if (h.turi !== "OMBOR") throw topilmadi("Hujjat topilmadi");
  const t = h.tafsilot as OmborTafsiloti;
  // Only the first line is shown, and a document without lines gives null for the fields taken
  // from it.
  const q = h.qatorlar[0];
  // Only a missing amount becomes null, so a count that found 0 is not mistaken for one that was
  // not made.
  const miqdor = (ming: number | null | undefined) =>
    ming === null || ming === undefined ? null : mingdanBirdanMiqdor(ming);
  // The total sum is given for opening stock alone, while the unit cost is given whenever the line
  // has one.
  return {
    raqam: h.raqam,
    turiNomi: AMAL_NOMI[t.amal],
    mahsulot: q?.nom ?? null,
    miqdor: miqdor(q?.ming),
    birlik: q?.birlik ?? null,
    sana: h.sana,
    lotKod: lotKodi(x, q?.lotId ?? null),
    manba: omborNomi(x, t.manbaId),
    manzil: omborNomi(x, t.manzilId),
    hisobdagi: miqdor(t.hisobdagiMing),
    sanalgan: miqdor(t.sanalganMing),
    birlikTannarxTiyin: q?.narxTiyin ?? null,
    jamiTiyin: t.amal === "OPENING" ? (q?.summaTiyin ?? null) : null,
    sabab: t.sabab,
    dalil: t.dalil ?? null,
    masul: holat.foydalanuvchilar.find((f) => f.id === t.masulId)?.ism ?? null,
    izoh: h.izoh,
  };
}

/** Of a place without a lot only what lies there outside of all lots. */
export const joydagiMing = (x: Xojalik, mahsulotId: string, omborId: string, lotId?: string | null) =>
  jamMing(
    mahsulotJoylari(x, mahsulotId).filter(
      (j) => j.omborId === omborId && (lotId === undefined || j.lotId === lotId),
    ),
  );
