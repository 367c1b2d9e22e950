/*
 * Derives the state of purchases from the ledger and shapes it for the list, the single purchase,
 * a return, the entry forms and a feed receipt. A purchase stores no progress of its own here:
 * xaridTarixi adds up the later documents that point to its lines, and xaridHolati turns those
 * sums into a state. The list and the purchase page share bandi for their common fields. For feed,
 * yemKirimAhvoli collects the facts that the rules of correction need, and yemKirimHujjati puts
 * them on the page. Quantities are counted in thousandths and money in tiyin until they are shown.
 */
import type {
  XaridHujjatiJavobi,
  XaridlarJavobi,
  XaridMalumotnomasi,
  XaridQaytarishHujjati,
  XaridRoyxatBandi,
  YemKirimHujjatJavobi,
  YemTurlariJavobi,
} from "@/data/purchases/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunFarqi, sanaKaliti } from "@/domain/core/sana";
import { YEM_SHABLONLARI } from "@/domain/core/shablonlar";
import type { SanaKalit } from "@/domain/core/turlar";
import { izBekormi } from "@/domain/core/yozuvHolati";
import { kassaNettoQaytishi } from "@/domain/trade/xarajatTahriri";
import { qabulHolati, XARID_QAYTARISH_SABABLARI, xaridQabulYopiqmi } from "@/domain/trade/xarid";
import { XARID_MAHSULOT_TURLARI } from "@/domain/trade/xaridBolimi";
import { XARID_HOLAT_FILTRI } from "@/domain/trade/xaridQoldigi";
import {
  lotsizQoldiqMinimumi,
  YEM_KIRIM_TAHRIR_MATNI,
  YEM_KIRIM_TUZAT_MATNI,
  yemKirimBekorTosigi,
  yemKirimTuzatXatosi,
  yemSarfTasiri,
} from "@/domain/trade/yemKirimTahriri";
import type { Holat } from "../holat";
import { birliklari } from "../joy";
import {
  type Hujjat,
  type HujjatPuli,
  type HujjatQatori,
  hamkorHisoblari,
  hodisalar,
  hujjatJami,
  hujjatlarPuli,
  hujjatPuli,
  omborHarakatlari,
  qoldiqMing,
} from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { pulHisoblari, summalarOchiq } from "./pul";
import { holati, ism, yozilgan } from "./yozuv";

/** What an area of its own keeps with a purchase. */
export interface XaridTafsiloti {
  /**
   * When absent, yemKirimAhvoli takes the farm's first warehouse.
   */
  omborId?: string;
  /** A feed receipt as it was typed: tonnes stay tonnes. */
  yem?: { miqdor: number; birlik: "kg" | "t"; narxTiyin: number };
}
/**
 * A purchase without details reads as an empty object, so callers can take the fields apart
 * without a check and find them undefined.
 */
export const xaridTafsiloti = (h: Hujjat) => (h.tafsilot ?? {}) as XaridTafsiloti;

/** What is kept with the return of a purchase. */
export interface QaytarishTafsiloti {
  usul: string;
  /**
   * A key from XARID_QAYTARISH_SABABLARI; one that is not listed there is shown as it stands.
   */
  sabab: string;
  pulTiyin: number;
  qarzdanTiyin: number;
  avansTiyin: number;
}

/** Chicks are counted in heads. */
export const qatorMingi = (q: HujjatQatori): number => q.ming ?? (q.bosh ?? 0) * 1000;

/** What has happened to a line of a purchase so far, in thousandths and tiyin. */
export interface QatorTarixi {
  /**
   * In thousandths, so 2.5 kg is 2500 and one head is 1000.
   */
  qabul: number;
  qaytdi: number;
  qaytdiTiyin: number;
  /**
   * The part of the order that QOLDIQ_BEKOR documents gave up waiting for; this has nothing to do
   * with a document being void.
   */
  bekor: number;
}
/**
 * Shared by lines without history, so it must not be changed in place.
 */
const BOSH_TARIX: QatorTarixi = { qabul: 0, qaytdi: 0, qaytdiTiyin: 0, bekor: 0 };

export type XaridTarixi = (qatorId: string) => QatorTarixi;

/**
 * Goes through the ledger once and returns a lookup by purchase line, so a list of purchases need
 * not search the documents for each line. The sums are taken at the time of the call: after
 * documents change, a new lookup is needed.
 */
export function xaridTarixi(x: Xojalik): XaridTarixi {
  const tarix = new Map<string, QatorTarixi>();
  for (const h of x.daftar.hujjatlar) {
    // Void documents leave no trace in the history, so voiding a receipt takes its quantity back
    // out of these sums.
    if (h.bekor || (h.turi !== "QABUL" && h.turi !== "QAYTARISH" && h.turi !== "QOLDIQ_BEKOR")) continue;
    for (const q of h.qatorlar) {
      if (!q.asosQatorId) continue;
      // Copied before adding, because the starting value may be the shared BOSH_TARIX. For an
      // order of 1000 kg, receipts of 600 and 300 kg and a write-off of 100 kg leave `qabul` at
      // 900 000 and `bekor` at 100 000.
      const t = { ...(tarix.get(q.asosQatorId) ?? BOSH_TARIX) };
      if (h.turi === "QABUL") t.qabul += qatorMingi(q);
      if (h.turi === "QOLDIQ_BEKOR") t.bekor += qatorMingi(q);
      if (h.turi === "QAYTARISH") {
        t.qaytdi += qatorMingi(q);
        t.qaytdiTiyin += q.summaTiyin;
      }
      tarix.set(q.asosQatorId, t);
    }
  }
  return (id) => tarix.get(id) ?? BOSH_TARIX;
}

/**
 * Compares what was ordered, received and written off line by line. Returns are not passed on, so
 * sending goods back does not by itself change the state of receipt.
 */
export const xaridHolati = (h: Hujjat, tarix: XaridTarixi) =>
  qabulHolati(
    h.qatorlar.map((q) => {
      const { qabul, bekor } = tarix(q.id);
      return { buyurtmaMing: qatorMingi(q), qabulMing: qabul, bekorMing: bekor };
    }),
  );

/**
 * A state missing from this table is shown by its own key.
 */
const HOLAT_NOMI: Record<string, string> = {
  KUTILMOQDA: "Kutilmoqda",
  QISMAN: "Qisman qabul",
  QABUL: "Qabul qilingan",
  BEKOR: "Bekor qilingan",
};

const yemmi = (x: Xojalik, mahsulotId: string | null | undefined) =>
  x.mahsulotlar.some((m) => m.id === mahsulotId && m.toifa === "YEM");

/** A purchase of one feed has a page of its own, where it can be corrected. */
export const xaridTuri = (x: Xojalik, { bolim, qatorlar }: Hujjat): string | null =>
  bolim ?? (qatorlar.length === 1 && yemmi(x, qatorlar[0]?.mahsulotId) ? "YEM" : null);

const taminotchi = (x: Xojalik, id: string | null) => x.taminotchilar.find((t) => t.id === id) ?? null;

/**
 * What a batch's purchases cost it, day by day: goods as they came in, less what went back. Chicks are counted on
 * their own, and feed when it is eaten.
 */
export function partiyaXaridlari(
  x: Xojalik,
  birlikId: string,
  hisobda: (h: Hujjat) => boolean = () => true,
): { sana: SanaKalit; tiyin: number }[] {
  // Lines are chosen in the purchases first, since that is where the unit, the chick section and
  // the feed are checked. Receipts and returns are then matched to them through `asosQatorId`.
  const qatorlar = new Set<string>();
  for (const h of x.daftar.hujjatlar)
    if (h.turi === "XARID" && h.bolim !== "JOJA")
      for (const q of h.qatorlar) if (q.birlikId === birlikId && !yemmi(x, q.mahsulotId)) qatorlar.add(q.id);
  return x.daftar.hujjatlar.flatMap((h) => {
    // `hisobda` lets the caller leave out documents; by default it accepts them.
    if (h.bekor || (h.turi !== "QABUL" && h.turi !== "QAYTARISH") || !hisobda(h)) return [];
    // Receipts and returns stay separate entries on their own days: 800 received and 200 sent back
    // later give 800 and -200, not one entry of 600.
    const ishora = h.turi === "QABUL" ? 1 : -1;
    return h.qatorlar
      .filter((q) => qatorlar.has(q.asosQatorId ?? ""))
      .map((q) => ({ sana: h.sana, tiyin: ishora * q.summaTiyin }));
  });
}

// ——— The list ———

interface Saralash {
  /**
   * Matched against the beginning of the day key, so a year with a month selects that month.
   */
  davr?: string;
  bogTuri?: string;
  bogId?: string;
  dan?: string;
  gacha?: string;
  /**
   * HAMMASI or nothing for no filter, OCHIQ for purchases that can still receive goods, otherwise
   * one exact state.
   */
  holat?: string;
  limit: number;
  /**
   * The id of the last purchase already shown; null asks for the first page, which also carries
   * the totals.
   */
  kursor: string | null;
}

export function xaridlar(x: Xojalik, kim: Foydalanuvchi, bugun: SanaKalit, s: Saralash): XaridlarJavobi {
  const tarix = xaridTarixi(x);
  const pullar = hujjatlarPuli(x);
  // The state filter is not applied yet, because the total and the counts by state cover the whole
  // selection. Purchases run from the latest day to the earliest, then by moment and at last by
  // id, so that equal ones keep a fixed order between pages.
  const doirada = x.daftar.hujjatlar
    .filter((h) => {
      if (h.turi !== "XARID" || h.bekor) return false;
      if (s.davr && !h.sana.startsWith(s.davr)) return false;
      if ((s.dan && h.sana < s.dan) || (s.gacha && h.sana > s.gacha)) return false;
      // A purchase is general only if none of its lines has a unit, whereas one matching line is
      // enough for a particular unit.
      if (s.bogTuri === "UMUMIY") return h.qatorlar.every((q) => !q.birlikId);
      return !s.bogId || h.qatorlar.some((q) => q.birlikId === s.bogId);
    })
    .sort((a, b) => kunFarqi(a.sana, b.sana) || b.lahza - a.lahza || (a.id < b.id ? 1 : -1))
    .map((h) => ({ h, holat: xaridHolati(h, tarix) }));
  // Serves both the filter and the counts, so the number beside a state agrees with the list it
  // opens.
  const mosmi = (holat: string, kalit = "HAMMASI") =>
    kalit === "HAMMASI" || (kalit === "OCHIQ" ? !xaridQabulYopiqmi(holat) : holat === kalit);
  const mos = doirada.filter(({ holat }) => mosmi(holat, s.holat));
  // A null cursor starts at 0, and so does an id that is not found, since -1 + 1 is 0.
  const boshi = s.kursor === null ? 0 : mos.findIndex(({ h }) => h.id === s.kursor) + 1;
  const sahifa = mos.slice(boshi, boshi + s.limit);
  const javob: XaridlarJavobi = {
    xaridlar: sahifa.map(({ h, holat }) => bandi(x, h, holat, pullar.get(h.id)!, bugun)),
    keyingiKursor: mos.length > boshi + s.limit ? (sahifa.at(-1)?.h.id ?? null) : null,
  };
  // Further pages end here and skip the totals, which the first page has already brought.
  if (s.kursor !== null) return javob;
  // Debts come from the accounts of the suppliers as they stand, and the filters of the list do
  // not narrow them.
  const hisoblar = [...hamkorHisoblari(x, "TAMINOTCHI").values()];
  const ochiqlar = hisoblar.flatMap((y) => y.ochiq);
  const qarz = (royxat: typeof ochiqlar) =>
    summalarOchiq(kim) ? royxat.reduce((jami, h) => jami + h.qarzTiyin, 0) : null;
  const soni = XARID_HOLAT_FILTRI.map(({ kalit }) => [
    kalit,
    doirada.filter(({ holat }) => mosmi(holat, kalit)).length,
  ]);
  // A debt due today is not overdue yet, as the due day must be before today. Totals are null for
  // a user to whom sums are closed, but the counts by state remain.
  return {
    ...javob,
    jami: {
      davrTiyin: summalarOchiq(kim) ? doirada.reduce((jami, { h }) => jami + hujjatJami(h), 0) : null,
      qarzTiyin: qarz(ochiqlar),
      muddatiOtganTiyin: qarz(ochiqlar.filter((h) => h.muddat !== null && h.muddat < bugun)),
      holatSonlari: Object.fromEntries(soni),
    },
  };
}

/**
 * A purchase paid in full is not overdue, whatever its due day, and one without a due day cannot
 * become so.
 */
const otganmi = (h: Hujjat, { qarzTiyin }: HujjatPuli, bugun: SanaKalit) =>
  qarzTiyin > 0 && h.muddat !== null && h.muddat < bugun;

function bandi(x: Xojalik, h: Hujjat, holat: string, pul: HujjatPuli, bugun: SanaKalit): XaridRoyxatBandi {
  return {
    id: h.id,
    raqam: h.raqam,
    sana: h.sana,
    taminotchi: taminotchi(x, h.hamkorId)?.nom ?? null,
    mahsulotlar: h.qatorlar.map((q) => q.nom),
    jamiTiyin: pul.jamiTiyin,
    qarzTiyin: pul.qarzTiyin,
    muddatiOtgan: otganmi(h, pul, bugun),
    qabulHolati: holat,
    holatNomi: HOLAT_NOMI[holat] ?? holat,
  };
}

// ——— One purchase ———

export function xaridHujjati(x: Xojalik, h: Hujjat, bugun: SanaKalit): XaridHujjatiJavobi {
  const tarix = xaridTarixi(x);
  const pul = hujjatPuli(x, h.id);
  const { yem } = xaridTafsiloti(h);
  // Valid documents of one kind that point to this purchase; void ones drop out of the page
  // together with their sums.
  const bogliq = (turi: Hujjat["turi"]) =>
    x.daftar.hujjatlar.filter((y) => y.turi === turi && y.hujjatId === h.id && !y.bekor);
  // The first batch found on one of the lines, as a purchase may also have lines without a unit.
  const partiya = x.partiyalar.find((p) => h.qatorlar.some((q) => q.birlikId === p.id));
  const bekorlar = bogliq("QOLDIQ_BEKOR").flatMap((b) =>
    b.qatorlar.map((q) => ({
      id: q.id,
      raqam: b.raqam,
      qiymatTiyin: q.summaTiyin,
      sana: b.sana,
      lineId: q.asosQatorId ?? "",
      miqdor: mingdanBirdanMiqdor(qatorMingi(q)),
      sabab: (b.tafsilot as { sabab: string }).sabab,
    })),
  );
  // The product names and the overdue mark are taken off, because this page shows full lines and
  // the number of days overdue instead.
  const { mahsulotlar: _, muddatiOtgan, ...asos } = bandi(x, h, xaridHolati(h, tarix), pul, bugun);
  // The due day can be used without a check where `muddatiOtgan` is true, since otganmi has
  // already ruled out null.
  return {
    ...asos,
    turi: xaridTuri(x, h),
    supplierId: h.hamkorId,
    partiyaKod: partiya?.kod ?? null,
    qabulTiyin: pul.qabulTiyin,
    bekorTiyin: bekorlar.reduce((s, b) => s + b.qiymatTiyin, 0),
    tolanganTiyin: pul.tolanganTiyin,
    qaytganPulTiyin: pul.qaytganPulTiyin,
    qaytarilganTiyin: pul.qaytarilganTiyin,
    qarzTiyin: pul.qarzTiyin,
    ortiqchaTiyin: pul.ortiqchaTiyin,
    muddat: h.muddat,
    muddatKunOtdi: muddatiOtgan ? kunFarqi(h.muddat!, bugun) : null,
    qatorlar: h.qatorlar.map((q) => {
      // The price as typed goes before the line's own, together with its unit: a price typed per
      // tonne is shown per tonne. Without it the line's price is shown and its unit is null.
      const t = tarix(q.id);
      return {
        id: q.id,
        nom: q.nom,
        birlik: q.birlik ?? "DONA",
        miqdor: mingdanBirdanMiqdor(qatorMingi(q)),
        qabulMiqdor: mingdanBirdanMiqdor(t.qabul),
        bekorMiqdor: mingdanBirdanMiqdor(t.bekor),
        qaytarilganMiqdor: mingdanBirdanMiqdor(t.qaytdi),
        summaTiyin: q.summaTiyin,
        narxTiyin: yem?.narxTiyin ?? q.narxTiyin ?? null,
        narxBirligi: yem?.birlik ?? null,
        lotKod: null,
        qaytarilganSummaTiyin: t.qaytdiTiyin,
      };
    }),
    tolovlar: x.daftar.pul
      .filter((p) => p.hujjatId === h.id && !p.bekor)
      .map((p) => ({
        id: p.id,
        sana: p.sana,
        qaytim: p.turi === "KIRIM",
        kassa: x.hisoblar.find((y) => y.id === p.hisobId)?.nom ?? null,
        summaTiyin: p.summaTiyin,
      })),
    qaytarishlar: bogliq("QAYTARISH").map((q) => ({
      id: q.id,
      raqam: q.raqam,
      summaTiyin: hujjatJami(q),
      sana: q.sana,
      usul: (q.tafsilot as QaytarishTafsiloti).usul,
    })),
    bekorlar,
  };
}

export function xaridQaytarishi(holat: Holat, x: Xojalik, h: Hujjat): XaridQaytarishHujjati {
  const { usul, sabab, pulTiyin, qarzdanTiyin, avansTiyin } = h.tafsilot as QaytarishTafsiloti;
  // The index holds documents by id regardless of kind, hence the cast; a return whose purchase is
  // not found is shown without a source.
  const manba = x.daftar.idlar.get(h.hujjatId ?? "") as Hujjat | undefined;
  // Only the first line is shown. Without one the quantity is 0 and the product and unit are null.
  const [q] = h.qatorlar;
  return {
    raqam: h.raqam,
    holat: h.bekor ? "Bekor qilingan" : "Tasdiqlangan",
    manba: manba ? { id: manba.id, raqam: manba.raqam } : null,
    mahsulot: q?.nom ?? null,
    miqdor: mingdanBirdanMiqdor(q ? qatorMingi(q) : 0),
    birlik: q?.birlik ?? null,
    summaTiyin: hujjatJami(h),
    usul,
    pulTiyin,
    qarzdanTiyin,
    avansTiyin,
    sabab: XARID_QAYTARISH_SABABLARI.find((s) => s.kalit === sabab)?.nom ?? sabab,
    izoh: h.izoh,
    audit: { kim: ism(holat, h.kimId), qachon: sanaKaliti(h.lahza) },
  };
}

// ——— What the forms choose from ———

const kassalar = (x: Xojalik, kim: Foydalanuvchi) =>
  pulHisoblari(x, kim)
    .hisoblar.filter((h) => h.active)
    .map(({ id, nom, qoldiqTiyin }) => ({ id, nom, qoldiqTiyin: qoldiqTiyin ?? null }));

const idNom = ({ id, nom }: { id: string; nom: string }) => ({ id, nom });

/**
 * The first warehouse is marked as the main one, which agrees with yemKirimAhvoli falling back to
 * the same one.
 */
export function xaridMalumotnomasi(x: Xojalik, kim: Foydalanuvchi): XaridMalumotnomasi {
  return {
    taminotchilar: x.taminotchilar.map(idNom),
    omborlar: x.omborlar.map((o, i) => ({ ...idNom(o), asosiy: i === 0 })),
    mahsulotlar: x.mahsulotlar
      .filter((m) => (XARID_MAHSULOT_TURLARI as readonly string[]).includes(m.toifa))
      .map(({ id, nom, toifa, birlik, ikonka }) => ({
        id,
        nom,
        turi: toifa,
        birlik,
        ikonka: ikonka ?? null,
      })),
    kassalar: kassalar(x, kim),
    sabablar: [...XARID_QAYTARISH_SABABLARI],
  };
}

/**
 * Translates the template's direction into the key that the answer uses; an unlisted direction
 * passes unchanged.
 */
const YONALISH: Record<string, string> = {
  broyler: "BROYLER",
  tuxumchi: "TUXUMCHI",
  "ona-poda": "ONA_PODA",
};

export function yemTurlari(x: Xojalik, kim: Foydalanuvchi): YemTurlariJavobi {
  // The last price paid for a feed. It searches from the end of the ledger, so the purchase added
  // last wins, even if another bears a later date. When no typed form was kept, the line's price
  // is taken with kg as its unit.
  const oxirgi = (mahsulotId: string | undefined) => {
    if (!mahsulotId) return null;
    const shu = (y: HujjatQatori) => y.mahsulotId === mahsulotId;
    const h = x.daftar.hujjatlar.findLast((y) => y.turi === "XARID" && !y.bekor && y.qatorlar.some(shu));
    const q = h?.qatorlar.find(shu);
    if (!h || !q) return null;
    const { yem } = xaridTafsiloti(h);
    return { narxTiyin: yem?.narxTiyin ?? q.narxTiyin ?? null, birlik: yem?.birlik ?? "kg", sana: h.sana };
  };
  const yemlar = x.mahsulotlar.filter((m) => m.toifa === "YEM");
  // Standard feeds are listed from the templates even if the farm has no such product, in which
  // case `oxirgi` is null. The farm's own feeds, those without a template, come separately and
  // with their stock. Rooms are offered only if a warehouse stands in them.
  return {
    turlar: YEM_SHABLONLARI.map(({ templateKey, nom, guruh, yonalish }) => ({
      templateKey,
      nom,
      guruh,
      yonalish: YONALISH[yonalish] ?? yonalish,
      oxirgi: oxirgi(yemlar.find((m) => m.templateKey === templateKey)?.id),
    })),
    mahsulotlar: yemlar
      .filter((m) => m.templateKey === null)
      .map((m) => ({
        productId: m.id,
        nom: m.nom,
        birlik: m.birlik,
        ikonka: m.ikonka ?? null,
        qoldiqKg: mingdanBirdanMiqdor(qoldiqMing(x, m.id)),
        oxirgi: oxirgi(m.id),
      })),
    kassalar: kassalar(x, kim),
    hamkorlar: x.taminotchilar.map(idNom),
    partiyalar: birliklari(kim, x)
      .partiyalar.filter(partiyaFaolmi)
      .map((p) => ({ id: p.id, kod: p.kod, nom: p.nom ?? p.kod })),
    xonalar: x.xonalar
      .filter((xona) => x.omborlar.some((o) => o.xonaId === xona.id))
      .map(({ id, nom }) => ({ roomId: id, nom })),
  };
}

// ——— A feed receipt ———

/** What the rules of a correction ask for; the caller adds what it wants to change. */
export function yemKirimAhvoli(x: Xojalik, h: Hujjat) {
  // The document must have a line, and the first is taken as the feed; the farm must have a
  // warehouse if the receipt names none.
  const [q] = h.qatorlar as [HujjatQatori];
  const pul = hujjatPuli(x, h.id);
  const mahsulotId = q.mahsulotId ?? "";
  const omborId = xaridTafsiloti(h).omborId ?? x.omborlar[0]!.id;
  const qabulMing = xaridTarixi(x)(q.id).qabul;
  // Taken from this feed's movements in this warehouse, counted from the receipt's day. It limits
  // how much of the receipt can be withdrawn, and it may be null.
  const qoldiq = lotsizQoldiqMinimumi(
    omborHarakatlari(x, mahsulotId, { omborId }).map((o) => ({ ...o, miqdor: String(o.miqdor) })),
    h.sana,
  );
  const partiyalar = new Map(x.partiyalar.map((p) => [p.id, p]));
  const podalar = new Map(x.podalar.map((p) => [p.id, { holat: p.yopilganSana ? "YOPIQ" : "OCHIQ" }]));
  // Collects who ate this feed from the day of the receipt on, since a change in it may affect
  // them. Both id fields start as null and the computed key at the end fills the one asked for, so
  // an entry names either a batch or a flock.
  const yeganlar = (idlar: Iterable<string>, kalit: "broilerBatchId" | "flockId") =>
    [...idlar].flatMap((id) =>
      hodisalar(x, id, "YEM", { dan: h.sana })
        .filter((y) => y.mahsulotId === mahsulotId)
        .map(({ sana }) => ({ broilerBatchId: null, flockId: null, sana, [kalit]: id })),
    );
  const sarf = [...yeganlar(partiyalar.keys(), "broilerBatchId"), ...yeganlar(podalar.keys(), "flockId")];
  // Separates the affected units into open ones, which are listed on the page, and closed ones,
  // which go to the rules as `yopiqSarf`.
  const tasir = yemSarfTasiri(h.sana, sarf, partiyalar, podalar);
  const bog = q.birlikId ? partiyalar.get(q.birlikId) : undefined;
  return {
    q,
    pul,
    omborId,
    qoldiqMing: qoldiq,
    qabulMing,
    tasirPartiyalar: tasir.ochiq,
    holat: {
      qabulHolati: xaridHolati(h, xaridTarixi(x)),
      bogYopiq: bog !== undefined && !partiyaFaolmi(bog),
      qaytarilganTiyin: pul.qaytarilganTiyin,
      omborBor: true,
      yopiqSarf: tasir.yopiq,
    },
  };
}

export function yemKirimHujjati(holat: Holat, x: Xojalik, h: Hujjat): YemKirimHujjatJavobi {
  // Two fields are renamed on the way: `holat` would clash with the parameter of that name.
  const {
    q,
    pul,
    omborId,
    qoldiqMing: qoldiq,
    qabulMing,
    tasirPartiyalar,
    holat: ahvol,
  } = yemKirimAhvoli(x, h);
  // Without a typed form the quantity is rebuilt from the line in kg, with the line's price.
  const yem = xaridTafsiloti(h).yem ?? {
    miqdor: mingdanBirdanMiqdor(qatorMingi(q)),
    birlik: "kg" as const,
    narxTiyin: q.narxTiyin ?? null,
  };
  // Money that came back is taken off: 900 paid and 100 returned leave 800.
  const tolangan = pul.tolanganTiyin - pul.qaytganPulTiyin;
  // Void payments are kept in, because a void receipt reports the sum of its movements as
  // returned; the refund by account below leaves them out.
  const harakatlar = x.daftar.pul.filter((p) => p.hujjatId === h.id);
  const qaytim = kassaNettoQaytishi(
    harakatlar.filter((p) => !p.bekor).map((p) => ({ ...p, kassaId: p.hisobId ?? "" })),
    tolangan,
    YEM_KIRIM_TAHRIR_MATNI.TOLOV_MOS_EMAS,
  );
  // Asks the rules about a correction that keeps quantity and total as they are but touches the
  // price, so an obstacle can be shown before the user has typed anything.
  const tuzatish = yemKirimTuzatXatosi({
    ...ahvol,
    faqatIzoh: false,
    qattiqOzgarish: false,
    taminotchiOzgardi: false,
    narxTasiri: true,
    yangiMing: qabulMing,
    qabulMing,
    qoldiqMing: qoldiq,
    yangiJamiTiyin: pul.jamiTiyin,
    tolanganTiyin: tolangan,
  });
  // `minKg` is the least the receipt can be reduced to. With 1000 kg received and a lowest stock
  // of 300 kg it is 1000 - 300 = 700; a lowest stock of 1200 gives 0, and one of -50 gives 1050,
  // held down to 1000. If the lowest stock is null, so is the minimum.
  return {
    id: h.id,
    raqam: h.raqam,
    holat: holati(h),
    izoh: h.izoh,
    sana: h.sana,
    mahsulot: { nom: q.nom },
    yetkazuvchi: taminotchi(x, h.hamkorId) && idNom(taminotchi(x, h.hamkorId)!),
    ombor: { nom: x.omborlar.find((o) => o.id === omborId)?.nom ?? "" },
    miqdor: yem.miqdor,
    birlik: yem.birlik,
    kg: mingdanBirdanMiqdor(qatorMingi(q)),
    narxTiyin: yem.narxTiyin,
    jamiTiyin: hujjatJami(h),
    tolanganTiyin: tolangan,
    qarzTiyin: pul.qarzTiyin,
    qaytarilganTiyin: h.bekor ? harakatlar.reduce((s, p) => s + p.summaTiyin, 0) : null,
    muddat: h.muddat,
    minKg: qoldiq === null ? null : mingdanBirdanMiqdor(Math.min(qabulMing, Math.max(0, qabulMing - qoldiq))),
    tasirPartiyalar,
    amallar: { tuzatish: !h.bekor, bekor: !h.bekor },
    tuzatishTosigi: h.bekor ? YEM_KIRIM_TUZAT_MATNI.OCHIRILGAN : tuzatish,
    narxTosigi: null,
    bekorTosigi: h.bekor
      ? YEM_KIRIM_TAHRIR_MATNI.ALLAQACHON_OCHIRILGAN
      : yemKirimBekorTosigi({ ...ahvol, qatorlar: [{ qoldiqMing: qoldiq, kerakMing: qabulMing }] }),
    kassaQaytishi: qaytim.qatorlar.map(({ kassaId, summaTiyin }) => {
      // The refund still lists an account that cannot be found, with no name and marked inactive.
      const hisob = x.hisoblar.find((y) => y.id === kassaId);
      return { summaTiyin, nom: hisob?.nom ?? null, faol: hisob?.active ?? false };
    }),
    kassaQaytishiXatosi: qaytim.xato,
    tuzatishlar: h.izlar.map((iz, i) => {
      // A voiding is shown as the document's total going to nothing, whereas a correction shows
      // the old and new values kept in its trail. Numbers follow the order of the trail, so the
      // first entry is T-1.
      const bekor = izBekormi(iz);
      return {
        id: iz.id,
        raqam: `T-${i + 1}`,
        turi: bekor ? "BEKOR" : "TUZATISH",
        maydon: iz.maydon,
        oldingi: bekor ? String(hujjatJami(h)) : (iz.eski as string | null),
        yangi: bekor ? null : (iz.yangi as string | null),
        sabab: iz.sabab ?? "",
        ...yozilgan(holat, iz),
      };
    }),
  };
}
