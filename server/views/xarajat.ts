/*
 * Prepares what the expense screens show: the choices for the form, spending by category, the
 * documents of a category, wages by employee and a single expense. One request shape,
 * XarajatSorovi, narrows most of these through davrda (the period) and bogda (the unit).
 * Statistics and the document list both start from xarajatSarflari, so a category's total and its
 * documents follow the same rule of what counts; purchases join the statistics through
 * xaridSarflari. Void documents are left out of the spending, and amounts are whole documents or
 * payments in tiyin, depending on the mode asked for.
 */
import type {
  OylikJavobi,
  XarajatHujjatJavobi,
  XarajatHujjatQatori,
  XarajatKatalogi,
  XarajatRejimi,
  XarajatStatJavobi,
} from "@/data/expenses/javoblar";
import { toifaTaqsimoti, tolovHolatMatni, tolovTekshir, type XarajatHisoblash } from "@/domain/core/davr";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { kunQosh } from "@/domain/core/sana";
import {
  JOJA_TASHISH_KALITI,
  OYLIK_KALITI,
  XARAJAT_YORLIQLARI,
  XARID_TASHISH_KALITI,
} from "@/domain/core/shablonlar";
import type { SanaKalit } from "@/domain/core/turlar";
import { izBekormi } from "@/domain/core/yozuvHolati";
import {
  type BoshqariladiganToifa,
  KOP_TOIFA_KUNLARI,
  kopIshlatiladigan,
  tanlagichdaKorinadimi,
  yashirinToifaSoni,
} from "@/domain/trade/toifaBoshqaruvi";
import {
  tizimXarajatiMatni,
  type XARAJAT_MANBA_NOMI,
  xarajatBekorTosigi,
  xarajatKassaQaytishi,
} from "@/domain/trade/xarajatTahriri";
import { XARAJAT_XARID_KALITI, XARAJAT_XARID_NOMI, XARAJAT_XARID_SHABLONI } from "@/domain/trade/xaridBolimi";
import type { Holat } from "../holat";
import { birliklari } from "../joy";
import { type Hujjat, hujjatJami, hujjatlarPuli, hujjatPuli, xodimOyliklari } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { notogri } from "../xato";
import { pulHisoblari, summalarOchiq } from "./pul";
import { holati, ism, izlari } from "./yozuv";

/** What an expense keeps of the way it was counted. */
export interface XarajatTafsiloti {
  hisoblash: XarajatHisoblash;
  miqdor: number | null;
  birlikNarxTiyin: number | null;
}

/**
 * A document that kept no details is read as entered by its total alone, without quantity or unit
 * price.
 */
export const xarajatTafsiloti = (h: Hujjat): XarajatTafsiloti =>
  (h.tafsilot as XarajatTafsiloti | undefined) ?? { hisoblash: "JAMI", miqdor: null, birlikNarxTiyin: null };

/** The farm's categories with their place and whether they are hidden. */
export const toifalari = (x: Xojalik): BoshqariladiganToifa[] =>
  x.toifalar.map((t, i) => ({ ...t, yashirin: t.yashirin ?? false, tartib: t.tartib ?? i }));

/** The categories of the last weeks' expenses, one entry for each. */
export const ishlatilganToifalar = (x: Xojalik, bugun: SanaKalit): (string | null)[] =>
  x.daftar.hujjatlar
    .filter((h) => h.turi === "XARAJAT" && !h.bekor && h.sana > kunQosh(bugun, -KOP_TOIFA_KUNLARI))
    .map((h) => h.toifaId ?? null);

/**
 * Gathers the choices of the expense form in one answer. Categories come as a tree of two levels,
 * and units, accounts, suppliers and people are cut down to the few fields a choice needs.
 */
export function xarajatKatalogi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  bugun: SanaKalit,
): XarajatKatalogi {
  const { partiyalar, podalar } = birliklari(kim, x);
  const hammasi = toifalari(x);
  const korinadigan = hammasi.filter((t) => tanlagichdaKorinadimi(t, hammasi));
  // Filtering first gives a new array, so sorting leaves the farm's list as it was. A sub-category
  // is reached only through its parent here: if the parent is not among the visible ones, its
  // children do not show either. Sub-categories keep the farm's order and are not sorted by
  // `tartib`.
  const toifalar = korinadigan
    .filter((t) => t.parentId === null)
    .sort((a, b) => a.tartib - b.tartib)
    .map(({ id, nom, templateKey, ikonka }) => ({
      id,
      nom,
      templateKey,
      ikonka,
      oylikmi: templateKey === OYLIK_KALITI,
      quyi: korinadigan
        .filter((q) => q.parentId === id)
        .map((q) => ({ id: q.id, nom: q.nom, templateKey: q.templateKey, ikonka: q.ikonka })),
    }));
  // Frequently used categories are picked from the full list, hidden ones included, while the tree
  // holds visible ones. Units on offer are active batches and flocks without a closing date, after
  // the entry for the farm as a whole.
  return {
    toifalar,
    yorliqlar: XARAJAT_YORLIQLARI.flatMap(({ nom, templateKey }) => {
      // A shortcut is looked up among visible sub-categories and dropped when its target is not
      // there, so it cannot lead to a category missing from the tree.
      const ota = toifalar.find((t) => t.quyi.some((q) => q.templateKey === templateKey));
      const quyi = ota?.quyi.find((q) => q.templateKey === templateKey);
      return ota && quyi ? [{ templateKey, nom, toifaId: quyi.id, otaNom: ota.nom, toifaNom: quyi.nom }] : [];
    }),
    kop: kopIshlatiladigan(hammasi, ishlatilganToifalar(x, bugun)),
    boglar: [
      { turi: "UMUMIY", nom: "Umumiy" },
      ...partiyalar
        .filter(partiyaFaolmi)
        .map((p) => ({ turi: "BROYLER" as const, id: p.id, nom: p.nom ?? p.kod })),
      ...podalar
        .filter((f) => f.yopilganSana === null)
        .map((f) => ({ turi: "PODA" as const, id: f.id, nom: f.nom ?? f.kod, podaTuri: f.turi })),
    ],
    kassalar: pulHisoblari(x, kim)
      .hisoblar.filter((h) => h.active)
      .map(({ id, nom, qoldiqTiyin }) => ({ id, nom, qoldiqTiyin })),
    hamkorlar: x.taminotchilar.map(({ id, nom }) => ({ id, nom })),
    odamlar: holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism: odam }) => ({ id, ism: odam })),
    yashirinSoni: yashirinToifaSoni(hammasi),
  };
}

// ——— What was spent ———

export interface XarajatSorovi {
  /**
   * Both ends belong to the period, and a missing or empty end leaves that side open.
   */
  dan?: string;
  gacha?: string;
  /**
   * "TOLANGAN" counts money by the day it moved; any other value, or none, counts documents by
   * their own day.
   */
  rejim?: string;
  /**
   * Left out, it means HAMMASI, which lets lines of every unit through.
   */
  bogTuri?: string;
  bogId?: string;
}

const davrda = (s: XarajatSorovi, sana: SanaKalit) =>
  (!s.dan || sana >= s.dan) && (!s.gacha || sana <= s.gacha);

/** Whether a line belongs to the batch, the flock or the farm as a whole that was asked for. */
function bogda({ bogTuri = "HAMMASI", bogId }: XarajatSorovi, birlikId: string | null | undefined): boolean {
  if (bogTuri === "HAMMASI") return true;
  // UMUMIY takes lines tied to no unit. For other kinds the id alone decides, and the kind is not
  // checked against it.
  return bogTuri === "UMUMIY" ? !birlikId : birlikId === bogId;
}

/**
 * A document with the amount that counts for the request, which may be less than the document's
 * total.
 */
interface Sarf {
  hujjat: Hujjat;
  tiyin: number;
}

/** Expenses of the period, or what was paid for them in it. */
function xarajatSarflari(x: Xojalik, s: XarajatSorovi): Sarf[] {
  const rejim: XarajatRejimi = s.rejim === "TOLANGAN" ? "TOLANGAN" : "HISOBLANGAN";
  // The first line decides which unit an expense belongs to. An expense of 100 000 booked in May
  // with 40 000 paid in June shows this: asked for June, the booked mode gives 0 and drops it,
  // while the paid mode keeps it with 40 000. The rest are ordered by moment, newest first, which
  // the cursor of the document list relies on.
  return x.daftar.hujjatlar
    .filter((h) => h.turi === "XARAJAT" && !h.bekor && bogda(s, h.qatorlar[0]?.birlikId))
    .map((hujjat) => ({
      hujjat,
      tiyin: rejim === "TOLANGAN" ? tolangani(x, hujjat, s) : davrda(s, hujjat.sana) ? hujjatJami(hujjat) : 0,
    }))
    .filter(({ tiyin }) => tiyin > 0)
    .sort((a, b) => b.hujjat.lahza - a.hujjat.lahza);
}

/**
 * Net money for one document in the period, by the date of each movement: 70 000 out and 20 000
 * back make 50 000. If only the refund falls in the period the result is negative, and the callers
 * drop it.
 */
const tolangani = (x: Xojalik, { id }: Hujjat, s: XarajatSorovi) =>
  x.daftar.pul
    .filter((p) => p.hujjatId === id && !p.bekor && davrda(s, p.sana))
    .reduce((jami, p) => jami + (p.turi === "CHIQIM" ? p.summaTiyin : -p.summaTiyin), 0);

/** Goods that came in less those that went back, by their name; or what was paid for purchases. */
function xaridSarflari(x: Xojalik, s: XarajatSorovi): Map<string, number> {
  // Keyed by the name of the goods, so lines of different purchases with the same name add up to
  // one entry.
  const sarflar = new Map<string, number>();
  const qosh = (nom: string, tiyin: number) => sarflar.set(nom, (sarflar.get(nom) ?? 0) + tiyin);
  const xaridlar = new Map(x.daftar.hujjatlar.filter((h) => h.turi === "XARID").map((h) => [h.id, h]));
  if (s.rejim === "TOLANGAN") {
    // A payment belongs to a purchase and not to one of its lines, so the whole sum goes under the
    // first line's name. The purchase qualifies if at least one line belongs to the unit asked
    // for.
    for (const h of xaridlar.values())
      if (!h.bekor && h.qatorlar.some((q) => bogda(s, q.birlikId)))
        qosh(h.qatorlar[0]?.nom ?? XARAJAT_XARID_NOMI, tolangani(x, h, s));
  } else
    for (const h of x.daftar.hujjatlar) {
      if (h.bekor || !xaridlar.has(h.hujjatId ?? "") || !davrda(s, h.sana)) continue;
      // Receipts of 500 and a return of 120 under one name leave 380. Another kind of document
      // tied to the purchase counts as nothing.
      const ishora = h.turi === "QABUL" ? 1 : h.turi === "QAYTARISH" ? -1 : 0;
      for (const q of h.qatorlar) if (bogda(s, q.birlikId)) qosh(q.nom, ishora * q.summaTiyin);
    }
  // Names at zero or below are removed, as when a period holds the return but not the receipt.
  return new Map([...sarflar].filter(([, tiyin]) => tiyin > 0));
}

/** Spending by category, or by the sub-categories of `ota`. */
export function xarajatStatistikasi(
  x: Xojalik,
  kim: Foydalanuvchi,
  s: XarajatSorovi & { ota?: string },
): XarajatStatJavobi {
  // A missing id finds nothing and gives null, which the lookup of a parent below depends on.
  const toifa = (id: string | null | undefined) => x.toifalar.find((t) => t.id === id) ?? null;
  const guruhlar = new Map<string, XarajatStatJavobi["qatorlar"][number] & { summaTiyin: number }>();
  const qosh = (
    t: { id: string; nom: string; templateKey: string | null; ikonka: string | null },
    n: number,
  ) => {
    // The stored group is changed in place, so the map need not be written again. The first amount
    // for a key creates the group with its name and icon.
    const bor = guruhlar.get(t.id);
    if (bor) bor.summaTiyin += n;
    else {
      const { id: kalit, nom, templateKey, ikonka } = t;
      guruhlar.set(kalit, { kalit, nom, templateKey, ikonka, summaTiyin: n, ulush: null, izoh: null });
    }
  };
  const asos = { templateKey: XARAJAT_XARID_SHABLONI, ikonka: null };
  // Without `ota`, purchases form a single group beside the categories. When `ota` is the key of
  // that group, it is opened up by goods, with the name serving as the id; for another category
  // purchases are skipped.
  if (s.ota === undefined || s.ota === XARAJAT_XARID_KALITI)
    for (const [nom, tiyin] of xaridSarflari(x, s))
      qosh(
        s.ota ? { ...asos, id: nom, nom } : { ...asos, id: XARAJAT_XARID_KALITI, nom: XARAJAT_XARID_NOMI },
        tiyin,
      );
  for (const { hujjat, tiyin } of xarajatSarflari(x, s)) {
    const quyi = toifa(hujjat.toifaId);
    // A top-level category has no parent and stands in for itself, so an expense booked directly
    // on it counts there, and appears as a row of its own when that category is opened. Expenses
    // whose category is not found are passed over.
    const ota = toifa(quyi?.parentId) ?? quyi;
    if (!quyi || !ota) continue;
    if (s.ota === undefined) qosh(ota, tiyin);
    else if (s.ota === ota.id) qosh(quyi, tiyin);
  }
  // The groups go in from largest to smallest, and the result is taken apart so that the rows can
  // be changed separately from the totals.
  const { qatorlar, ...jami } = toifaTaqsimoti(
    [...guruhlar.values()].sort((a, b) => b.summaTiyin - a.summaTiyin),
  );
  const oylikToifaId = x.toifalar.find((t) => t.templateKey === OYLIK_KALITI)?.id ?? null;
  if (summalarOchiq(kim)) return { ...jami, oylikToifaId, qatorlar };
  // Someone without access to sums still gets the rows with their names, but with null in place of
  // amounts and shares.
  return {
    jamiTiyin: null,
    toliqmi: true,
    summalarYopiq: true,
    oylikToifaId,
    qatorlar: qatorlar.map((q) => ({ ...q, summaTiyin: null, ulush: null })),
  };
}

const SAHIFADA = 20;

/** The documents of one category, the latest first. */
export function xarajatHujjatlari(x: Xojalik, s: XarajatSorovi & { toifa?: string; kursor?: string }) {
  const pullar = hujjatlarPuli(x);
  // Asking for a parent category takes in its sub-categories as well; asking for a sub-category
  // takes only its own documents.
  const hammasi = xarajatSarflari(x, s).filter(({ hujjat: { toifaId } }) => {
    const quyi = x.toifalar.find((t) => t.id === toifaId);
    return quyi !== undefined && (quyi.id === s.toifa || quyi.parentId === s.toifa);
  });
  // The cursor is the id of the last document already shown, and adding 1 moves to the one after
  // it: found at index 19, the page begins at 20. A cursor that is no longer in the list gives -1
  // + 1 = 0, and the next line turns that into an error instead of silently starting over.
  const boshi = s.kursor ? hammasi.findIndex(({ hujjat }) => hujjat.id === s.kursor) + 1 : 0;
  if (s.kursor && boshi === 0) throw notogri("Ro'yxat o'zgardi — yangilang");
  const sahifa = hammasi.slice(boshi, boshi + SAHIFADA);
  return {
    hujjatlar: sahifa.map(({ hujjat: h, tiyin }): XarajatHujjatQatori => {
      // `tolanganTiyin` and the debt are those of the document as a whole, not limited to the
      // period; what falls in the period is `shuDavrdaTiyin`. The lookup counts on hujjatlarPuli
      // having an entry for each expense.
      const { tolanganTiyin, qarzTiyin } = pullar.get(h.id)!;
      return {
        id: h.id,
        raqam: h.raqam,
        sana: h.sana,
        toifa: h.qatorlar[0]?.nom ?? "",
        muddat: h.muddat,
        kontragent: x.taminotchilar.find((t) => t.id === h.hamkorId)?.nom ?? null,
        hisoblanganTiyin: hujjatJami(h),
        tolanganTiyin,
        qarzTiyin,
        holatMatni: holatMatni(h, tolanganTiyin),
        shuDavrdaTiyin: tiyin,
        davr: h.davr ?? null,
        ulushMatni: null,
      };
    }),
    keyingiKursor: boshi + SAHIFADA < hammasi.length ? (sahifa.at(-1)?.hujjat.id ?? null) : null,
  };
}

const holatMatni = (h: Hujjat, tolanganTiyin: number): string | null =>
  tolovHolatMatni(tolovTekshir(hujjatJami(h), tolanganTiyin).holat ?? "") ?? null;

/** The wages of a period, employee by employee. */
export function oyliklar(holat: Holat, x: Xojalik, kim: Foydalanuvchi, s: XarajatSorovi): OylikJavobi {
  // Expenses without an employee turn into an empty array and vanish in the flattening, and the
  // set leaves each employee once.
  const xodimlar = new Set(x.daftar.hujjatlar.flatMap((h) => (h.turi === "XARAJAT" && h.xodimId) || []));
  const qatorlar = [...xodimlar].flatMap((xodimUserId) => {
    const oyliklari = xodimOyliklari(x, xodimUserId).oyliklar.filter(
      ({ hujjat }) => davrda(s, hujjat.sana) && bogda(s, hujjat.qatorlar[0]?.birlikId),
    );
    // An employee with no wages in the period or unit asked for gets no row.
    if (oyliklari.length === 0) return [];
    const jami = (ol: (o: (typeof oyliklari)[number]) => number) => oyliklari.reduce((n, o) => n + ol(o), 0);
    // Paid is `naqdTiyin` plus `avansTiyin`: 300 and 200 make 500, and the 200 is also shown on
    // its own.
    return {
      xodimUserId,
      ism: ism(holat, xodimUserId) ?? "",
      hisoblanganTiyin: jami((o) => o.hisoblanganTiyin),
      tolanganTiyin: jami((o) => o.naqdTiyin + o.avansTiyin),
      qolganTiyin: jami((o) => o.qolganTiyin),
      avansTiyin: jami((o) => o.avansTiyin),
      hujjatlar: oyliklari.map((o) => o.hujjat.raqam),
    };
  });
  // Adds one field over the employees' rows, or gives null when sums are closed to this user.
  const jami = (ol: (q: (typeof qatorlar)[number]) => number) =>
    summalarOchiq(kim) ? qatorlar.reduce((n, q) => n + ol(q), 0) : null;
  return {
    hisoblanganTiyin: jami((q) => q.hisoblanganTiyin),
    tolanganTiyin: jami((q) => q.tolanganTiyin),
    qolganTiyin: jami((q) => q.qolganTiyin),
    qatorlar,
  };
}

// ——— One expense ———

/** The document that the system booked an expense from. */
function manbasi(x: Xojalik, h: Hujjat): keyof typeof XARAJAT_MANBA_NOMI | null {
  // The category's template is tested before `asosId`, so the two transport kinds win over it.
  // Null means that the system did not book the expense, which is what leaves it open to
  // correction below.
  const kalit = x.toifalar.find((t) => t.id === h.toifaId)?.templateKey;
  if (kalit === JOJA_TASHISH_KALITI) return "JOJA_TASHISH";
  if (kalit === XARID_TASHISH_KALITI) return "XARID_TRANSPORT";
  return h.asosId === null ? null : "SOYISH";
}

/**
 * An expense of the farm as a whole has no unit, matches nothing here and so counts as not closed.
 */
const yopiqmi = (x: Xojalik, birlikId: string | null | undefined): boolean =>
  x.partiyalar.some((p) => p.id === birlikId && !partiyaFaolmi(p)) ||
  x.podalar.some((p) => p.id === birlikId && p.yopilganSana !== null);

export function xarajatHujjati(holat: Holat, x: Xojalik, h: Hujjat): XarajatHujjatJavobi {
  // Payments are looked at twice further down, once the valid ones and once the void ones, so
  // `pullar` keeps both.
  const { tolanganTiyin, qarzTiyin } = hujjatPuli(x, h.id);
  const manba = manbasi(x, h);
  const bogYopiq = yopiqmi(x, h.qatorlar[0]?.birlikId);
  const pullar = x.daftar.pul.filter((p) => p.hujjatId === h.id);
  // Works out which accounts would get the money back if the expense were voided. A document
  // already void has nothing left to return, hence 0.
  const qaytim = xarajatKassaQaytishi(
    pullar.filter((p) => !p.bekor).map((p) => ({ ...p, kassaId: p.hisobId ?? "" })),
    h.bekor ? 0 : tolanganTiyin,
  );
  // Only payments with a voiding in their trail count as given back, and the sum is shown only
  // when the expense itself is void.
  const qaytgan = pullar
    .filter((p) => p.bekor && p.izlar.some(izBekormi))
    .reduce((s, p) => s + p.summaTiyin, 0);
  const oylik = h.xodimId && xodimOyliklari(x, h.xodimId).oyliklar.find((o) => o.hujjat.id === h.id);
  // Correcting and voiding share this condition: not booked by the system, not tied to a closed
  // unit and not void already.
  const ochiq = !manba && !bogYopiq && !h.bekor;
  return {
    id: h.id,
    raqam: h.raqam,
    toifa: h.qatorlar[0]?.nom ?? "",
    sana: h.sana,
    holat: holati(h),
    summaTiyin: hujjatJami(h),
    ...xarajatTafsiloti(h),
    holatMatni: holatMatni(h, tolanganTiyin),
    tolangan: tolanganTiyin,
    qarzTiyin,
    muddat: h.muddat,
    qaytarilganTiyin: h.bekor ? qaytgan : null,
    kontragent: x.taminotchilar.find((t) => t.id === h.hamkorId) ?? null,
    xodim: h.xodimId ? { ism: ism(holat, h.xodimId) } : null,
    davr: h.davr ?? null,
    izoh: h.izoh,
    tuzatishlar: izlari(holat, h, hujjatJami(h), (qiymat: number | string | null) => qiymat),
    amallar: { tuzatish: ochiq, bekor: ochiq },
    bogYopiq,
    manbaIzohi: manba && tizimXarajatiMatni(manba),
    bekorTosigi: xarajatBekorTosigi({ kapitalRaqam: null, avansTiyin: oylik ? oylik.avansTiyin : 0 }),
    kassaQaytishi: qaytim.qatorlar.map(({ kassaId, summaTiyin }) => {
      // An account that is not found is shown without a name and as inactive.
      const hisob = x.hisoblar.find((y) => y.id === kassaId);
      return { summaTiyin, nom: hisob?.nom ?? null, faol: hisob?.active ?? false };
    }),
    kassaQaytishiXatosi: qaytim.xato,
  };
}
