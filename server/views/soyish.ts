/*
 * Builds the read models for slaughters: the choices for a new one, the list, the detail, and the
 * history of one part. They are worked out from the ledger's documents, weighings and stock
 * entries at each call, with no state kept between calls. Weighed slaughters are documents of
 * their own whose id doubles as the lot id, while unweighed ones are derived from sales and
 * hand-written head events. Both take one row shape, so the list can filter, sort and total them
 * together. Batches foreign to the user are filtered out or answered as not found, and money has
 * its own access checks.
 */
import { qatorMumkin } from "@/access/qator";
import type {
  GoshtLotTarixi,
  LotHarakati,
  LotQismi,
  LotVoqeasi,
  SavdoTortishlari,
  SoyishMalumotnomasi,
  SoyishQatori,
  SoyishRoyxatHolati,
  SoyishRoyxatJavobi,
  SoyishTafsiloti,
  TortishYozuvi,
} from "@/data/slaughter/javoblar";
import { davrOraligi } from "@/domain/core/davr";
import { mingdanBirdanMiqdor, miqdorMatn } from "@/domain/core/miqdor";
import { partiyaFaolmi } from "@/domain/core/partiya";
import {
  GOSHT_MAHSULOTLARI,
  goshtQismi,
  SOYISH_CHIQISH_QISMI,
  soyishChiqishi,
  soyishlarChiqishi,
} from "@/domain/core/soyish";
import type { DavrKalit } from "@/domain/core/turlar";
import type { Holat } from "../holat";
import { begonami, birliklari } from "../joy";
import { boshHodisalari, type Hujjat, hujjatPuli, type OmborYozuvi, qoldiqMing, tirikBosh } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { savdoTafsiloti } from "../writes/savdo";
import {
  lotKodi,
  qismMing,
  soyishHoli,
  soyishTop,
  soyishXarajati,
  type Tortish,
  tortishlar,
} from "../writes/soyish";
import { topilmadi } from "../xato";
import { summalarOchiq } from "./pul";
import { ism } from "./yozuv";

/**
 * Access row that opens both the cash accounts in the form data and the cost sums in the detail.
 */
const XARAJAT_QATORI = "pul.korish:soyish-xarajat";
const vaqtMatni = (lahza: number) => new Date(lahza).toISOString();
const partiyaKodi = (x: Xojalik, id: string | null | undefined) =>
  x.partiyalar.find((p) => p.id === id)?.kod ?? null;

/** Drafts that hold a batch back from its closing. */
export const ochiqSoyishlar = (x: Xojalik, partiyaId: string): string[] =>
  x.daftar.hujjatlar
    .filter(
      (h) =>
        h.turi === "SOYISH" &&
        soyishHoli(h).holat === "QORALAMA" &&
        h.qatorlar.some((q) => q.birlikId === partiyaId),
    )
    .map((h) => h.raqam);

/**
 * A batch is offered while it is active and has live birds; an unknown live count is treated as 0
 * and drops it. Stores tied to a room or of the quality kind are left out. For `kassalar`, null
 * means he may not see costs, while an empty list means no account is active.
 */
export function soyishMalumotnomasi(x: Xojalik, kim: Foydalanuvchi): SoyishMalumotnomasi {
  return {
    partiyalar: birliklari(kim, x)
      .partiyalar.filter(partiyaFaolmi)
      .map(({ id, kod }) => ({ id, kod, tirikBosh: tirikBosh(x, id) }))
      .filter((p) => (p.tirikBosh ?? 0) > 0),
    omborlar: x.omborlar
      .filter((o) => o.xonaId === null && o.turi !== "SIFAT")
      .map(({ id, nom }) => ({ id, nom })),
    kassalar: qatorMumkin(kim, XARAJAT_QATORI)
      ? x.hisoblar.filter((h) => h.active).map(({ id, nom }) => ({ id, nom }))
      : null,
  };
}

// ——— The lot ———

const LOT_HUJJATLARI = ["SLAUGHTER", "SALE", "SALE_RETURN"];

/** What a lot gave and what was sold of it, void movements too. One between stores is neither. */
function lotYozuvlari(x: Xojalik, lotId: string): { kalit: string; y: OmborYozuvi }[] {
  // One lot id can stand on several lot rows, one for each product, and stock entries are kept by
  // product. So the entries are looked up per row and then narrowed to the lot. Two rows with the
  // same product would count its entries twice.
  return x.lotlar
    .filter((l) => l.id === lotId)
    .flatMap((l) => {
      const kalit = goshtQismi(x.mahsulotlar.find((m) => m.id === l.mahsulotId)?.templateKey) ?? "";
      return (x.daftar.ombor.get(l.mahsulotId) ?? [])
        .filter((y) => y.lotId === lotId && LOT_HUJJATLARI.includes(y.hujjatTuri ?? ""))
        .map((y) => ({ kalit, y }));
    });
}

/**
 * Sums the lot by part, in the fixed order of `GOSHT_MAHSULOTLARI`. Void entries count for
 * nothing, and a part with no valid entry is left out instead of being shown with zeros.
 */
function lotQismlari(x: Xojalik, lotId: string): LotQismi[] {
  const yozuvlar = lotYozuvlari(x, lotId);
  return GOSHT_MAHSULOTLARI.flatMap(({ kalit, nom }) => {
    const shu = yozuvlar.filter((q) => q.kalit === kalit && !q.y.bekor).map((q) => q.y);
    if (shu.length === 0) return [];
    const jami = (turi: OmborYozuvi["turi"], hujjatTuri?: string) =>
      shu.reduce(
        (s, y) => (y.turi === turi && (!hujjatTuri || y.hujjatTuri === hujjatTuri) ? s + y.ming : s),
        0,
      );
    // Returns lower what was sold: 40000 in, 15000 out by sale and 2000 returned give 13000 sold.
    // The stock left is asked from the ledger, not taken as the difference, and can be null.
    return {
      mahsulot: kalit,
      nom,
      kirimMing: jami("KIRIM"),
      sotilganMing: jami("CHIQIM", "SALE") - jami("QAYTARISH", "SALE_RETURN"),
      qoldiqMing: qoldiqMing(x, shu[0]!.mahsulotId, { lotId }),
    };
  });
}

/**
 * Oldest first. The void mark is tested before the direction, so a cancelled receipt and a
 * cancelled sale both show as BEKOR. Sorting in place is harmless, as `lotYozuvlari` builds a new
 * array for each call.
 */
function lotHarakatlari(x: Xojalik, lotId: string): LotHarakati[] {
  return lotYozuvlari(x, lotId)
    .sort((a, b) => a.y.lahza - b.y.lahza)
    .map(({ kalit, y }) => {
      // The id map holds records of several kinds, so the kind is checked before a document number
      // is read.
      const hujjat = x.daftar.idlar.get(y.asosId ?? "");
      const kirim = y.turi === "KIRIM";
      return {
        id: y.id,
        tur: y.bekor ? "BEKOR" : kirim ? "KIRIM" : y.turi === "QAYTARISH" ? "QAYTDI" : "SOTILDI",
        sana: y.sana,
        raqam: hujjat?.tur === "HUJJAT" ? hujjat.raqam : null,
        mahsulot: kalit,
        ming: y.ming,
      };
    });
}

// ——— One slaughter ———

/** A slaughter of the batches that he works with. */
export function oziSoyishi(x: Xojalik, kim: Foydalanuvchi, id: string): Hujjat {
  const soyish = soyishTop(x, id);
  // A foreign batch gets a not-found error, not a refusal, so the answer doesn't reveal that the
  // slaughter exists.
  if (begonami(kim, x, soyish.qatorlar[0]!.birlikId)) throw topilmadi("So'yish topilmadi");
  return soyish;
}

const tortishYozuvi = (holat: Holat, t: Tortish): TortishYozuvi => ({
  id: t.id,
  mahsulot: t.mahsulot,
  holat: t.holat,
  usul: t.usul,
  versiya: t.versiya,
  sofKg: mingdanBirdanMiqdor(t.ming),
  ifoda: t.ifoda,
  sabab: t.sabab,
  operator: ism(holat, t.kimId),
  vaqt: vaqtMatni(t.lahza),
});

/**
 * The list carries every weighing of the draft, but the total and count take active ones only, and
 * only of the named part if one is given. With active weighings of 2000 and 3000 and a void one of
 * 1000, three are listed, `soni` is 2 and the total comes from 5000.
 */
export function savdoTortishlari(
  holat: Holat,
  x: Xojalik,
  qoralamaId: string,
  mahsulot?: string,
): SavdoTortishlari {
  const hammasi = tortishlar(x, qoralamaId);
  const shu = hammasi.filter((t) => t.holat === "FAOL" && (!mahsulot || t.mahsulot === mahsulot));
  return {
    tortishlar: hammasi.map((t) => tortishYozuvi(holat, t)),
    ...(mahsulot && { mahsulot }),
    jamiKg: mingdanBirdanMiqdor(shu.reduce((s, t) => s + t.ming, 0)),
    soni: shu.length,
  };
}

export function soyishTafsiloti(holat: Holat, x: Xojalik, id: string, kim: Foydalanuvchi): SoyishTafsiloti {
  // Unweighed slaughters go first because their ids belong to sales or head events, not to
  // slaughter documents. A foreign one doesn't match here and falls through to `oziSoyishi`.
  const tarozisiz = tarozisizlar(x).find((s) => s.id === id && !begonami(kim, x, s.partiyaId));
  if (tarozisiz) return tarozisizTafsiloti(tarozisiz);
  const soyish = oziSoyishi(x, kim, id);
  const holi = soyishHoli(soyish);
  const { bosh, birlikId } = soyish.qatorlar[0]!;
  const hammasi = tortishlar(x, id);
  const goshtMing = qismMing(hammasi, SOYISH_CHIQISH_QISMI);
  const qismlar = lotQismlari(x, id);
  const xarajat = soyishXarajati(x, id);
  const pul = xarajat && hujjatPuli(x, xarajat.id);
  // Without this access the sums go out as null, but the flags still tell that a cost exists and
  // whether anything has been paid on it. A part payment is enough for the paid flag.
  const ochiq = qatorMumkin(kim, XARAJAT_QATORI);
  // The facts are added only once the slaughter is in store. Their weight per bird divides the
  // live weight by the birds: 250 kg over 100 birds gives 2.5.
  return {
    id,
    holat: holi.holat,
    kod: soyish.raqam,
    lotKod: lotKodi(soyish),
    sana: soyish.sana,
    partiyaKod: partiyaKodi(x, birlikId),
    bosh: bosh!,
    tirikVaznKg: mingdanBirdanMiqdor(holi.tirikMing),
    mahsulotlar: GOSHT_MAHSULOTLARI.map(({ kalit, nom }) => ({
      mahsulot: kalit,
      nom,
      sofKg: mingdanBirdanMiqdor(qismMing(hammasi, kalit)),
    })),
    tortishlar: hammasi.map((t) => tortishYozuvi(holat, t)),
    saqlashJoyi: holi.saqlashJoyi,
    ijrochi: holi.ijrochi,
    xarajatTiyin: pul && ochiq ? pul.jamiTiyin : null,
    xarajatBor: !!pul,
    xarajatTolanganmi: !!pul && pul.tolanganTiyin > 0,
    xarajatTolanganTiyin: pul && ochiq ? pul.tolanganTiyin : null,
    tasdiqlagan: holi.tasdiq && ism(holat, holi.tasdiq.kimId),
    tasdiqVaqt: holi.tasdiq && vaqtMatni(holi.tasdiq.lahza),
    ...(holi.holat === "OMBORGA" && {
      faktlar: {
        tirikMing: holi.tirikMing,
        goshtMing,
        bosh: bosh!,
        chiqishFoiz: soyishChiqishi(holi.tirikMing, goshtMing),
        kgBosh: mingdanBirdanMiqdor(holi.tirikMing) / bosh!,
      },
    }),
    qismlar,
    lotlar: qismlar.map((q) => ({
      mahsulot: q.mahsulot,
      nom: q.nom,
      kirimKg: mingdanBirdanMiqdor(q.kirimMing),
      sotilganKg: mingdanBirdanMiqdor(q.sotilganMing),
      qoldiqKg: q.qoldiqMing === null ? null : mingdanBirdanMiqdor(q.qoldiqMing),
    })),
    harakat: lotHarakatlari(x, id),
  };
}

// ——— The list ———

interface Qator extends SoyishQatori {
  /** Orders the slaughters of one day. */
  lahza: number;
  /**
   * Null marks a slaughter without a live weighing; the list totals count those by it.
   */
  tirikMing: number | null;
  /**
   * Needed for the access check; removed before the rows leave the list.
   */
  partiyaId: string | null;
}

/** Birds that never lay on the live scale: slaughtered for a sale, or written down by hand. */
function tarozisizlar(x: Xojalik): Qator[] {
  // Fills what an unweighed slaughter can't know with null. The given fields are spread last.
  const qator = (q: Pick<Qator, "id" | "sana" | "lahza" | "kod" | "partiyaId" | "bosh" | "usul">): Qator => ({
    holat: "SOTILDI",
    royxatHolati: "SOTILGAN",
    lotKod: q.kod,
    partiyaKod: partiyaKodi(x, q.partiyaId),
    tirikMing: null,
    goshtMing: null,
    chiqishFoiz: null,
    omborQoldiqMing: null,
    ...q,
  });
  const savdoda = x.daftar.hujjatlar
    .filter((h) => h.turi === "SAVDO" && !h.bekor)
    .flatMap((h) => {
      // The birds slaughtered stand in the sale's details, keyed by row id. Rows with no birds or
      // zero are skipped, and a sale left without rows gives no entry.
      const tafsillar = savdoTafsiloti(x, h).qatorlar;
      const soyilgan = h.qatorlar.filter((q) => tafsillar[q.id]?.soyish?.bosh);
      if (soyilgan.length === 0) return [];
      const { id, sana, lahza, raqam: kod } = h;
      // A sale becomes one entry however many rows it has: rows of 30 and 20 birds give 50. Meat
      // is summed only from rows of the main yield part, so a row of another part adds its birds
      // but no meat. The first row alone names the batch.
      const bosh = soyilgan.reduce((s, q) => s + tafsillar[q.id]!.soyish!.bosh!, 0);
      const gosht = soyilgan.filter((q) => tafsillar[q.id]!.qism === SOYISH_CHIQISH_QISMI);
      const partiyaId = soyilgan[0]!.birlikId ?? null;
      return {
        ...qator({ id, sana, lahza, kod, partiyaId, bosh, usul: "SAVDO" }),
        goshtMing: gosht.reduce((s, q) => s + (q.ming ?? 0), 0),
      };
    });
  // Only events without a source document count as hand-written, so a slaughter that came from a
  // document isn't listed again here.
  const qolda = x.partiyalar.flatMap((p) =>
    boshHodisalari(x, p.id)
      .filter((h) => h.turi === "SOYILDI" && h.asosId === null)
      .map(({ id, sana, lahza, bosh }) =>
        qator({ id, sana, lahza, kod: "So'yildi", partiyaId: p.id, bosh, usul: "QOLDA" }),
      ),
  );
  return [...savdoda, ...qolda];
}

function tarozisizTafsiloti(s: Qator): SoyishTafsiloti {
  const { id, holat, kod, lotKod, partiyaKod, bosh, sana, goshtMing } = s;
  return {
    id,
    holat,
    kod,
    lotKod,
    partiyaKod,
    bosh,
    sana,
    tirikVaznKg: null,
    mahsulotlar: [],
    tortishlar: [],
    saqlashJoyi: null,
    ijrochi: null,
    xarajatTiyin: null,
    tasdiqlagan: null,
    tasdiqVaqt: null,
    lotlar: [],
    faktlar: { tirikMing: null, goshtMing, chiqishFoiz: null, bosh, kgBosh: null },
  };
}

/**
 * Turns a slaughter document into a list row. The batch and birds are read from its first row,
 * which must exist.
 */
function tarozili(x: Xojalik, h: Hujjat): Qator {
  const { holat, tirikMing } = soyishHoli(h);
  const { bosh, birlikId } = h.qatorlar[0]!;
  const hammasi = tortishlar(x, h.id);
  // Keeps "not weighed yet" (null) apart from a weighed amount. Void weighings don't count as
  // weighed.
  const tortildi = hammasi.some((t) => t.holat === "FAOL" && t.mahsulot === SOYISH_CHIQISH_QISMI);
  const goshtMing = tortildi ? qismMing(hammasi, SOYISH_CHIQISH_QISMI) : null;
  const omborda = holat === "OMBORGA";
  const qolganlar = lotQismlari(x, h.id).filter((q) => (q.qoldiqMing ?? 0) > 0);
  // Any part still in stock keeps the lot OMBORDA, even when the main part is sold out. In that
  // case `gosht` is undefined and the remaining main stock shows as null, not 0.
  const lotHolati = qolganlar.length > 0 ? "OMBORDA" : "SOTILGAN";
  const gosht = qolganlar.find((q) => q.mahsulot === SOYISH_CHIQISH_QISMI);
  // The list state stays null for a slaughter that is neither in store nor a draft, such as a void
  // one: it appears in the unfiltered list but under no state.
  return {
    id: h.id,
    sana: h.sana,
    lahza: h.lahza,
    holat,
    kod: h.raqam,
    lotKod: lotKodi(h),
    royxatHolati: omborda ? lotHolati : holat === "QORALAMA" ? holat : null,
    partiyaId: birlikId ?? null,
    partiyaKod: partiyaKodi(x, birlikId),
    bosh: bosh!,
    usul: "TAROZI",
    tirikMing,
    goshtMing,
    chiqishFoiz: omborda ? soyishChiqishi(tirikMing, goshtMing) : null,
    omborQoldiqMing: omborda ? (gosht?.qoldiqMing ?? null) : null,
  };
}

export function soyishRoyxati(
  x: Xojalik,
  kim: Foydalanuvchi,
  s: { davr: DavrKalit; holat?: string; boshi: number; limit: number },
): SoyishRoyxatJavobi {
  const { dan, gacha } = davrOraligi(s.davr);
  // Period and access are applied before anything is counted, so the totals cover only what he may
  // see. Both ends of the period are included. Newest day first, and within a day the latest
  // moment first.
  const hammasi = [
    ...x.daftar.hujjatlar.filter((h) => h.turi === "SOYISH").map((h) => tarozili(x, h)),
    ...tarozisizlar(x),
  ]
    .filter((q) => q.sana >= dan && q.sana <= gacha && !begonami(kim, x, q.partiyaId))
    .sort((a, b) => (a.sana === b.sana ? b.lahza - a.lahza : a.sana < b.sana ? 1 : -1));
  const soni = (k: SoyishRoyxatHolati) => hammasi.filter((q) => q.royxatHolati === k).length;
  // Drafts and void slaughters stay out of the totals; unweighed ones are in.
  const tasdiqlangan = hammasi.filter((q) => q.holat !== "QORALAMA" && q.holat !== "BEKOR");
  // The chosen state narrows the page only. Totals and state counts come from `hammasi`, so they
  // hold still when the state changes.
  const tanlangan = s.holat ? hammasi.filter((q) => q.royxatHolati === s.holat) : hammasi;
  // The cursor is the offset of the next page. With 45 matches and a limit of 20 it goes "20",
  // "40", then null.
  const oxiri = s.boshi + s.limit;
  return {
    soyishlar: tanlangan
      .slice(s.boshi, oxiri)
      .map(({ lahza: _lahza, tirikMing: _tirikMing, partiyaId: _partiyaId, ...qator }) => qator),
    jami: {
      soni: tasdiqlangan.length,
      bosh: tasdiqlangan.reduce((n, q) => n + q.bosh, 0),
      goshtMing: tasdiqlangan.reduce((n, q) => n + (q.goshtMing ?? 0), 0),
      ortachaChiqishFoiz: soyishlarChiqishi(tasdiqlangan),
      qoralama: soni("QORALAMA"),
      tarozisiz: tasdiqlangan.filter((q) => q.tirikMing === null).length,
      holatSonlari: {
        QORALAMA: soni("QORALAMA"),
        OMBORDA: soni("OMBORDA"),
        SOTILGAN: soni("SOTILGAN"),
      },
    },
    keyingiKursor: oxiri < tanlangan.length ? String(oxiri) : null,
  };
}

// ——— The history of one part ———

export function goshtLotTarixi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  lotId: string,
  mahsulot: string,
): GoshtLotTarixi {
  // Runs first, so a foreign lot fails before the part is looked at.
  const soyish = oziSoyishi(x, kim, lotId);
  const qism = lotQismlari(x, lotId).find((q) => q.mahsulot === mahsulot);
  const nom = GOSHT_MAHSULOTLARI.find((m) => m.kalit === mahsulot)?.nom;
  if (!nom) throw topilmadi("Qism topilmadi");
  // Keeps a missing part or unknown stock as null instead of 0.
  const kg = (ming: number | null | undefined) =>
    ming === null || ming === undefined ? null : mingdanBirdanMiqdor(ming);
  const matni = (ming: number) => `${miqdorMatn(mingdanBirdanMiqdor(ming))} kg`;
  const voqealar: (LotVoqeasi & { lahza: number })[] = [];
  // Each event keeps its raw moment beside the text time, so that weighings and stock entries,
  // gathered in two passes, can be sorted together at the end.
  const yoz = (lahza: number, kimId: string, v: Omit<LotVoqeasi, "vaqt" | "muallif">) =>
    voqealar.push({ lahza, vaqt: vaqtMatni(lahza), muallif: ism(holat, kimId), ...v });

  for (const t of x.daftar.idlar.values()) {
    if (t.tur !== "TORTISH" || t.lotId !== lotId || t.mahsulot !== mahsulot) continue;
    // A weighing made in the slaughter itself has the lot as its unit; any other unit means the
    // meat was weighed out of the lot for a sale. The first is finished when the slaughter is in
    // store, the second when it has a sale id.
    const savdoda = t.birlikId !== lotId;
    const yakunlandi = savdoda ? t.savdoId !== null : soyishHoli(soyish).holat === "OMBORGA";
    // Void wins over correction: version 2 shows as TUZATISH while active, but as BEKOR once void.
    const turi = t.holat === "BEKOR" ? "BEKOR" : t.versiya > 1 ? "TUZATISH" : "TORTISH";
    // Only an active weighing carries a state. The reason is dropped from the text when there is
    // none.
    yoz(t.lahza, t.kimId, {
      turi,
      holat: t.holat !== "FAOL" ? null : yakunlandi ? (savdoda ? "Sotildi" : "Tasdiqlandi") : "Qoralama",
      matn: [
        turi === "BEKOR" ? "Tortish bekor" : turi === "TUZATISH" ? "Tuzatildi" : "Tortildi",
        matni(t.ming),
        t.sabab,
      ]
        .filter(Boolean)
        .join(" · "),
    });
  }
  for (const { kalit, y } of lotYozuvlari(x, lotId)) {
    if (kalit !== mahsulot) continue;
    const hujjat = x.daftar.idlar.get(y.asosId ?? "");
    const savdo = hujjat?.tur === "HUJJAT" && hujjat.turi === "SAVDO" ? hujjat : null;
    // Entries whose base is not a sale document are told as stock coming in, either from the
    // slaughter or as a return.
    if (!savdo) {
      yoz(y.lahza, y.kimId, {
        turi: "KIRIM",
        matn: `${y.turi === "QAYTARISH" ? "Qaytdi" : "Omborga kirdi"} · ${matni(y.ming)}`,
      });
      continue;
    }
    // The sum and debt are those of the whole sale document, not of this part's share. They stay
    // null for a void sale entry or when he may not see sums.
    const pul = summalarOchiq(kim) && !y.bekor ? hujjatPuli(x, savdo.id) : null;
    yoz(y.lahza, y.kimId, {
      turi: y.bekor ? "BEKOR" : "SOTUV",
      matn: `${savdo.raqam} · ${matni(y.ming)}${y.bekor ? " · sotuv bekor qilingan" : ""}`,
      summaTiyin: pul?.jamiTiyin ?? null,
      qarzTiyin: pul?.qarzTiyin ?? null,
    });
  }
  // Newest first, the reverse of the lot's movement list.
  return {
    mahsulotNomi: nom,
    lotKod: lotKodi(soyish),
    kirimKg: kg(qism?.kirimMing),
    sotilganKg: kg(qism?.sotilganMing),
    qoldiqKg: kg(qism?.qoldiqMing),
    voqealar: voqealar.sort((a, b) => b.lahza - a.lahza).map(({ lahza: _lahza, ...v }) => v),
  };
}
