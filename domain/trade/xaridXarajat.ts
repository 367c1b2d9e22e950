/*
 * Turns purchase parts and expense documents into category groups, a two-sided summary and a
 * pageable document list. xaridXarajatHisobi is the root: it gets the purchase parts from
 * xaridKategoriyaHisobi, has guruhYasa total the elements of both sides into rows, then adds the
 * rows up per side and the two sides into jami. ichiTanla, hujjatlarRoyxati and hujjatlarSahifasi
 * read that result and share its element objects, so a change to an element needs a copy first.
 * xaridXarajatYopiq blanks the sums of a finished summary, and xaridXarajatInvariantXatosi adds
 * them up again to find a disagreement.
 */
import { xarajatQarzi } from "@/domain/core/davr";
import { kodTaqqosla, nomTaqqosla } from "@/domain/core/matn";
import { miqdorMatn } from "@/domain/core/miqdor";
import { JOJA_TASHISH_KALITI } from "@/domain/core/shablonlar";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikNomi } from "./ombor";
import { muddatOtganmi } from "./qarzMuddati";
import {
  XARID_BOLIM_TURLARI,
  type XaridBolagi,
  type XaridBolimXulosasi,
  type XaridKirimi,
  xaridKategoriyaHisobi,
} from "./xaridBolimi";

export const XARID_XARAJAT_TOMONLARI = ["XARID", "XARAJAT"] as const;
export type XaridXarajatTomoni = (typeof XARID_XARAJAT_TOMONLARI)[number];

/** The row of expenses that have no usable category. */
export const XARAJAT_ESKI_KALITI = "ESKI";
export const XARAJAT_ESKI_NOMI = "Toifasiz (eski yozuvlar)";

export const XARID_XARAJAT_YAKUN_NOMLARI = {
  XARID: "Jami xarid",
  XARAJAT: "Jami xarajat",
  JAMI: "Partiya jami sarfi",
  JAMI_OSTI: "xarid + xarajat",
  VARAQ: "Jami sarf",
  TOLANGAN: "To'langan",
  QARZ: "Qarz",
  MUDDATI_OTGAN: "Muddati o'tgan",
} as const;
export const XARID_XARAJAT_QARZ_IZOHI =
  "Qarz — biz ta'minotchi va xodimlarga to'lashimiz kerak (savdodagi qarz — mijoz bizga)";

export const HUJJATLAR_LIMIT_STANDART = 100;
export const HUJJATLAR_LIMIT_MAX = 500;

export interface XarajatToifasi {
  id: string;
  /**
   * Null marks a top-level category. Grouping knows two levels: a category whose parent has a
   * parent itself falls into the ESKI row.
   */
  parentId: string | null;
  templateKey: string | null;
  nom: string;
  ikonka: string | null;
}
export interface XarajatHujjati {
  id: string;
  raqam: string | number | null;
  sana: SanaKalit;
  expenseCategoryId: string | null;
  /**
   * Stands in for the category's name when its id leads to no usable top-level category.
   */
  toifaNomi: string;
  izoh: string | null;
  tolovUsullari: readonly string[];
  muddat: SanaKalit | null;
  /** Which share of a shared expense this is. */
  ulushMatni: string | null;
  kimga: string | null;
  /** The whole document. */
  summaTiyin: number;
  /** The part that falls into this batch and period. */
  shuDavrTiyin: number;
  /**
   * Paid on the whole document, so it is compared with summaTiyin and not with shuDavrTiyin.
   */
  tolanganTiyin: number;
}
export interface XarajatKirimi {
  toifalar: readonly XarajatToifasi[];
  hujjatlar: readonly XarajatHujjati[];
}
export interface XaridXarajatKirimi {
  /**
   * bugun is the day overdue debts are measured against, for the expenses as well.
   */
  xarid: XaridKirimi & { bugun: SanaKalit };
  xarajat: XarajatKirimi;
}

interface Pullar {
  /**
   * For an expense this is the share in shuDavrTiyin, while the other three sums belong to the
   * whole document. Where nothing is cut, tiyin − tolanganTiyin = qarzTiyin − ortiqchaTiyin must
   * hold: 100 due and 130 paid gives −30 on both sides.
   */
  tiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  /** Paid beyond the amount: an advance. */
  ortiqchaTiyin: number;
}
export interface XaridXarajatElementi extends Pullar {
  id: string;
  /**
   * Needed beside id to tell documents apart, see toliqKalit.
   */
  manba: "XARAJAT" | "XARID" | "TASHISH";
  raqam: string | number | null;
  sana: SanaKalit;
  sarlavha: string;
  izoh: string;
  muddat: SanaKalit | null;
  qabulHolati: string | null;
  ulushMatni: string | null;
  toifaNomi: string;
  kimga: string | null;
  muddatOtgan: boolean;
  /** Only a part of the document falls into this batch and period. */
  kesilgan?: boolean;
}
interface QatorAsosi {
  kalit: string;
  nom: string;
  ikonka: string | null;
  templateKey: string | null;
  /**
   * Elements in the group, deliveries not counted.
   */
  hujjatSoni: number;
  /**
   * Date of the newest counted element with a non-zero amount, null when there is none.
   */
  oxirgiSana: SanaKalit | null;
}
export interface KategoriyaQatori extends QatorAsosi, Pullar {
  kesilgan: boolean;
  muddatOtganQarzTiyin: number;
}
/** The row for a user who may not see money. */
export interface YopiqKategoriyaQatori extends QatorAsosi {
  tiyin: null;
  tolanganTiyin: null;
  qarzTiyin: null;
  ortiqchaTiyin: null;
  muddatOtganQarzTiyin: null;
}
export interface XaridXarajatGuruhi {
  tomon: XaridXarajatTomoni;
  qator: KategoriyaQatori;
  elementlar: XaridXarajatElementi[];
}
export interface TomonXulosasi {
  jamiTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  ortiqchaTiyin: number;
  muddatOtganQarzTiyin: number;
  kategoriyalar: KategoriyaQatori[];
}
export interface XaridXarajatXulosasi {
  /**
   * The two extra sums stand beside the totals: jami does not include them.
   */
  xarid: TomonXulosasi & { kutilmoqdaTiyin: number; qaytarilganTiyin: number };
  xarajat: TomonXulosasi;
  jami: { chiqimTiyin: number; tolanganTiyin: number; qarzTiyin: number; ortiqchaTiyin: number };
}
export interface XaridXarajatNatijasi {
  xulosa: XaridXarajatXulosasi;
  guruhlar: XaridXarajatGuruhi[];
  bugun: SanaKalit;
}

export function xaridKategoriyaKalitiMi(kalit: string): boolean {
  return XARID_BOLIM_TURLARI.some((b) => b.kalit === kalit);
}

/**
 * Totals the elements into one row. The array is sorted in place and kept in the group, so the
 * caller must hand over one that nobody else relies on. With no elements the row stays at zero and
 * oxirgiSana at null.
 */
function guruhYasa(
  tomon: XaridXarajatTomoni,
  asos: Omit<QatorAsosi, "hujjatSoni" | "oxirgiSana">,
  elementlar: XaridXarajatElementi[],
): XaridXarajatGuruhi {
  // Newest first. The search for oxirgiSana below depends on this order.
  elementlar.sort((a, b) => kodTaqqosla(b.sana, a.sana));
  const qator: KategoriyaQatori = {
    ...asos,
    tiyin: 0,
    tolanganTiyin: 0,
    qarzTiyin: 0,
    ortiqchaTiyin: 0,
    hujjatSoni: 0,
    kesilgan: false,
    oxirgiSana: null,
    muddatOtganQarzTiyin: 0,
  };
  for (const e of elementlar) {
    qator.tiyin += e.tiyin;
    qator.tolanganTiyin += e.tolanganTiyin;
    qator.qarzTiyin += e.qarzTiyin;
    qator.ortiqchaTiyin += e.ortiqchaTiyin;
    // The element's whole debt counts as overdue or none of it does, so the overdue sum is a part
    // of qarzTiyin.
    if (e.muddatOtgan) qator.muddatOtganQarzTiyin += e.qarzTiyin;
    // One cut element marks the whole row, which takes the row out of the balance check in
    // tomonXatosi.
    if (e.kesilgan) qator.kesilgan = true;
    // A delivery goes with its chicks: it is no document of its own.
    if (e.manba === "TASHISH") continue;
    qator.hujjatSoni++;
    // ??= keeps the first hit, which is the newest because of the sort. With amounts 0, 200 and
    // 100 on the 5th, 3rd and 1st, hujjatSoni is 3 and oxirgiSana is the 3rd.
    if (e.tiyin !== 0) qator.oxirgiSana ??= e.sana;
  }
  return { tomon, qator, elementlar };
}

/**
 * Gives one group per purchase kind, in the order of XARID_BOLIM_TURLARI and also when it is
 * empty. A document with parts of several kinds appears in several groups under the same id;
 * hujjatlarRoyxati joins them again. kesilgan stays unset here, so purchase rows have to pass the
 * balance check.
 */
export function xaridKategoriyalari(
  bolaklar: readonly XaridBolagi[],
  bugun: SanaKalit,
): XaridXarajatGuruhi[] {
  return XARID_BOLIM_TURLARI.map(({ kalit, nom }) =>
    guruhYasa(
      "XARID",
      { kalit, nom, ikonka: null, templateKey: null },
      bolaklar
        .filter((b) => b.tur === kalit)
        .map((b) => ({
          id: b.id,
          manba: b.manba,
          raqam: b.raqam,
          sana: b.sana,
          sarlavha: b.taminotchi ?? "Ta'minotchisiz",
          izoh: b.mahsulotlar.length > 0 ? b.mahsulotlar.map(mahsulotMatni).join(", ") : b.nom,
          tiyin: b.tiyin,
          tolanganTiyin: b.tolanganTiyin,
          qarzTiyin: b.qarzTiyin,
          ortiqchaTiyin: b.ortiqchaTiyin,
          muddat: b.muddat,
          qabulHolati: b.qabulHolati,
          ulushMatni: null,
          toifaNomi: nom,
          kimga: b.taminotchi,
          muddatOtgan: muddatOtganmi(b.muddat, b.qarzTiyin, bugun),
        })),
    ),
  );
}

function mahsulotMatni({ nom, miqdor, birlik }: XaridBolagi["mahsulotlar"][number]): string {
  return `${nom} · ${miqdorMatn(miqdor)}${birlik ? ` ${birlikNomi(birlik)}` : ""}`;
}

/**
 * Works in two passes: documents are first collected under the key of their top-level category,
 * then a group is built for each top-level category in the given order, with the ESKI group last.
 * Empty categories get a group too.
 */
export function xarajatToifalari(
  { toifalar, hujjatlar }: XarajatKirimi,
  bugun: SanaKalit,
): XaridXarajatGuruhi[] {
  const toifa = new Map(toifalar.map((t) => [t.id, t]));
  // Climbs at most one level. A top-level category gives itself and its child gives the parent; a
  // grandchild, an unknown parent or no category gives undefined.
  const yuqorisi = (t: XarajatToifasi | undefined) => {
    const yuqori = t?.parentId ? toifa.get(t.parentId) : t;
    return yuqori && yuqori.parentId == null ? yuqori : undefined;
  };
  const elementlar = new Map<string, XaridXarajatElementi[]>();
  for (const h of hujjatlar) {
    const ozi = h.expenseCategoryId == null ? undefined : toifa.get(h.expenseCategoryId);
    // Deliveries are counted on the purchase side. Let through, one in a top-level category would
    // vanish, because the filter below gives that category no row, and one in a subcategory would
    // be counted under its parent as well. Throwing makes the wrong input visible.
    if (ozi?.templateKey === JOJA_TASHISH_KALITI) {
      throw new Error(
        `Jo'ja tashishi (${h.raqam ?? h.id}) xarajat universumiga kirmaydi — u Xarid › Jo'ja da sanaladi`,
      );
    }
    const qarzTiyin = xarajatQarzi(h);
    // A document with no share in this period stays as long as it has a debt or a payment: with
    // shuDavrTiyin 0 and a debt of 300 it adds 0 to the amount and 300 to the debt.
    if (h.shuDavrTiyin === 0 && qarzTiyin === 0 && h.tolanganTiyin === 0) continue;
    const yuqori = yuqorisi(ozi);
    // No category id, an id that is not in the list and a category nested too deep all end in the
    // ESKI row.
    const kalit = yuqori?.id ?? XARAJAT_ESKI_KALITI;
    const guruh = elementlar.get(kalit) ?? [];
    // Stored before the push below, so that a newly made array is the one the map holds.
    elementlar.set(kalit, guruh);
    // The title is the subcategory's name, else a note that is not blank, else the document's
    // category name. The advance is measured against the whole document: with summaTiyin 1000,
    // shuDavrTiyin 400 and 1200 paid, tiyin is 400, ortiqchaTiyin is 200 and kesilgan is true.
    guruh.push({
      id: h.id,
      manba: "XARAJAT",
      raqam: h.raqam,
      sana: h.sana,
      sarlavha: ozi?.parentId ? ozi.nom : h.izoh?.trim() ? h.izoh : h.toifaNomi,
      izoh: [...h.tolovUsullari, ...(qarzTiyin > 0 ? ["Qarz"] : [])].join(", ") || "—",
      tiyin: h.shuDavrTiyin,
      tolanganTiyin: h.tolanganTiyin,
      qarzTiyin,
      ortiqchaTiyin: Math.max(0, h.tolanganTiyin - h.summaTiyin),
      muddat: h.muddat,
      qabulHolati: null,
      ulushMatni: h.ulushMatni,
      toifaNomi: yuqori?.nom ?? h.toifaNomi,
      kimga: h.kimga,
      muddatOtgan: muddatOtganmi(h.muddat, qarzTiyin, bugun),
      kesilgan: h.shuDavrTiyin !== h.summaTiyin,
    });
  }
  const yuqorilar = toifalar.filter((t) => t.parentId == null && t.templateKey !== JOJA_TASHISH_KALITI);
  return [
    ...yuqorilar.map(({ id, nom, ikonka, templateKey }) =>
      guruhYasa("XARAJAT", { kalit: id, nom, ikonka, templateKey }, elementlar.get(id) ?? []),
    ),
    guruhYasa(
      "XARAJAT",
      { kalit: XARAJAT_ESKI_KALITI, nom: XARAJAT_ESKI_NOMI, ikonka: null, templateKey: null },
      elementlar.get(XARAJAT_ESKI_KALITI) ?? [],
    ),
  ];
}

/**
 * Adds up one side from the rows it keeps, so the totals match kategoriyalar by construction. Rows
 * without money are dropped, but one with only a payment stays, since its tolanganTiyin would
 * otherwise be missing from the total. The map and filter make new arrays, so sorting by amount
 * leaves the order of guruhlar alone.
 */
function tomonXulosasi(guruhlar: readonly XaridXarajatGuruhi[]): TomonXulosasi {
  const kategoriyalar = guruhlar
    .map((g) => g.qator)
    .filter((q) => !kategoriyaPuliYoqmi(q) || q.tolanganTiyin !== 0)
    .sort((a, b) => b.tiyin - a.tiyin || nomTaqqosla(a.nom, b.nom));
  return {
    jamiTiyin: yigindi(kategoriyalar, "tiyin"),
    tolanganTiyin: yigindi(kategoriyalar, "tolanganTiyin"),
    qarzTiyin: yigindi(kategoriyalar, "qarzTiyin"),
    ortiqchaTiyin: yigindi(kategoriyalar, "ortiqchaTiyin"),
    muddatOtganQarzTiyin: yigindi(kategoriyalar, "muddatOtganQarzTiyin"),
    kategoriyalar,
  };
}

/**
 * Used both to build the totals and to check them; no rows give 0.
 */
function yigindi(
  qatorlar: readonly KategoriyaQatori[],
  maydon: keyof Pullar | "muddatOtganQarzTiyin",
): number {
  return qatorlar.reduce((s, q) => s + q[maydon], 0);
}

/**
 * Both sides are grouped with the same bugun, which is also returned so that hujjatlarRoyxati can
 * judge merged debts by the same day. guruhlar keeps the empty categories that the summary leaves
 * out, so ichiTanla still finds them.
 */
export function xaridXarajatHisobi({
  xarid: xaridKirimi,
  xarajat: xarajatKirimi,
}: XaridXarajatKirimi): XaridXarajatNatijasi {
  const { bugun } = xaridKirimi;
  const { bolaklar, kutilmoqda, qaytarilgan } = xaridKategoriyaHisobi(xaridKirimi);
  const xaridGuruhlari = xaridKategoriyalari(bolaklar, bugun);
  const xarajatGuruhlari = xarajatToifalari(xarajatKirimi, bugun);
  const xarid = tomonXulosasi(xaridGuruhlari);
  const xarajat = tomonXulosasi(xarajatGuruhlari);
  return {
    xulosa: {
      xarid: { ...xarid, kutilmoqdaTiyin: kutilmoqda, qaytarilganTiyin: qaytarilgan },
      xarajat,
      jami: {
        chiqimTiyin: xarid.jamiTiyin + xarajat.jamiTiyin,
        tolanganTiyin: xarid.tolanganTiyin + xarajat.tolanganTiyin,
        qarzTiyin: xarid.qarzTiyin + xarajat.qarzTiyin,
        ortiqchaTiyin: xarid.ortiqchaTiyin + xarajat.ortiqchaTiyin,
      },
    },
    guruhlar: [...xaridGuruhlari, ...xarajatGuruhlari],
    bugun,
  };
}

/**
 * Runs the full calculation and drops the groups.
 */
export function xaridXarajatXulosasi(kirim: XaridXarajatKirimi): XaridXarajatXulosasi {
  return xaridXarajatHisobi(kirim).xulosa;
}

/**
 * Leaves tolanganTiyin out of the question, which is why tomonXulosasi tests it separately. A row
 * whose sums are hidden gives false, because null is not 0.
 */
export function kategoriyaPuliYoqmi(
  qator: Record<"tiyin" | "qarzTiyin" | "ortiqchaTiyin", number | null>,
): boolean {
  return qator.tiyin === 0 && qator.qarzTiyin === 0 && qator.ortiqchaTiyin === 0;
}

/**
 * Picks the open fields by name instead of spreading the row, so that no sum, nor kesilgan, gets
 * through by accident.
 */
export function kategoriyaYopiq(qator: KategoriyaQatori): YopiqKategoriyaQatori {
  const { kalit, nom, ikonka, templateKey, hujjatSoni, oxirgiSana } = qator;
  return {
    kalit,
    nom,
    ikonka,
    templateKey,
    hujjatSoni,
    oxirgiSana,
    tiyin: null,
    tolanganTiyin: null,
    qarzTiyin: null,
    ortiqchaTiyin: null,
    muddatOtganQarzTiyin: null,
  };
}

/** Sorted by name: the order by amount would give the hidden sums away. */
export function xaridXarajatYopiq(xulosa: XaridXarajatXulosasi) {
  // The filter has to run before kategoriyaYopiq: once the sums are null, no row would count as
  // empty any more.
  const tomon = ({ kategoriyalar }: TomonXulosasi) => ({
    jamiTiyin: null,
    tolanganTiyin: null,
    qarzTiyin: null,
    ortiqchaTiyin: null,
    muddatOtganQarzTiyin: null,
    kategoriyalar: kategoriyalar
      .filter((q) => !kategoriyaPuliYoqmi(q))
      .map(kategoriyaYopiq)
      .sort((a, b) => nomTaqqosla(a.nom, b.nom)),
  });
  // The literal true in summalarYopiq lets the type tell a hidden summary from an open one.
  return {
    xarid: { ...tomon(xulosa.xarid), kutilmoqdaTiyin: null, qaytarilganTiyin: null },
    xarajat: tomon(xulosa.xarajat),
    jami: { chiqimTiyin: null, tolanganTiyin: null, qarzTiyin: null, ortiqchaTiyin: null },
    summalarYopiq: true as const,
  };
}

/**
 * Matches the side as well as the key, because the keys of the two sides come from different
 * sources. Returns the group itself, not a copy, and null for an unknown key.
 */
export function ichiTanla(
  natija: XaridXarajatNatijasi,
  tomon: XaridXarajatTomoni,
  kalit: string,
): XaridXarajatGuruhi | null {
  return natija.guruhlar.find((g) => g.tomon === tomon && g.qator.kalit === kalit) ?? null;
}

/**
 * A purchase and a delivery with id 7 become "XARID:7" and "TASHISH:7".
 */
const toliqKalit = (e: XaridXarajatElementi) => `${e.manba}:${e.id}`;

/** A document that is split over several rows is listed once, with the money of all its parts. */
export function hujjatlarRoyxati(
  natija: XaridXarajatNatijasi,
  tomon: XaridXarajatTomoni,
  kalit: string | null,
): XaridXarajatElementi[] {
  const hujjatlar = new Map<string, XaridXarajatElementi>();
  for (const guruh of natija.guruhlar) {
    // A null kalit takes in the whole side.
    if (guruh.tomon !== tomon || (kalit != null && guruh.qator.kalit !== kalit)) continue;
    for (const e of guruh.elementlar) {
      const bor = hujjatlar.get(toliqKalit(e));
      if (!bor) {
        // The copy matters: the additions below would otherwise change the element inside natija,
        // and a second call would add the parts again.
        hujjatlar.set(toliqKalit(e), { ...e });
        continue;
      }
      bor.tiyin += e.tiyin;
      bor.tolanganTiyin += e.tolanganTiyin;
      bor.qarzTiyin += e.qarzTiyin;
      bor.ortiqchaTiyin += e.ortiqchaTiyin;
      if (e.kesilgan) bor.kesilgan = true;
      // Compares whole names, so a name that is merely contained in another one is still added.
      if (!bor.toifaNomi.split(", ").includes(e.toifaNomi)) bor.toifaNomi += `, ${e.toifaNomi}`;
      if (bor.izoh === "") bor.izoh = e.izoh;
      else if (e.izoh !== "" && e.izoh !== bor.izoh) bor.izoh += `, ${e.izoh}`;
    }
  }
  const royxat = Array.from(hujjatlar.values());
  // The flag copied from the first part reflects that part's debt alone. If it owes 0 and the
  // second part owes 500, the merged document can be overdue although the first part was not.
  for (const h of royxat) h.muddatOtgan = muddatOtganmi(h.muddat, h.qarzTiyin, natija.bugun);
  // Date, number and id, all descending. Paging relies on the order being the same on each call;
  // entries equal in all three keep their group order, as the sort is stable.
  return royxat.sort(
    (a, b) =>
      kodTaqqosla(b.sana, a.sana) ||
      kodTaqqosla(String(b.raqam ?? ""), String(a.raqam ?? "")) ||
      kodTaqqosla(b.id, a.id),
  );
}

export interface HujjatlarSahifasi {
  elementlar: XaridXarajatElementi[];
  /**
   * Cursor to pass back for the next page, null when this is the last one.
   */
  keyingi: string | null;
}

/**
 * The cursor is the last document's id. A purchase and a delivery may share one: then it carries the source too,
 * or the next page would start after the wrong document and paging would never end.
 */
export function hujjatlarSahifasi(
  natija: XaridXarajatNatijasi,
  tomon: XaridXarajatTomoni,
  kalit: string | null,
  { keyingi, limit }: { keyingi?: string | null; limit: number },
): HujjatlarSahifasi | "KURSOR_YOQ" {
  const royxat = hujjatlarRoyxati(natija, tomon, kalit);
  let boshi = 0;
  if (keyingi) {
    // findIndex + 1 is the position after the cursor, and "not found" becomes 0, which lets the
    // search by bare id follow. A cursor at index 1 gives boshi 2. The full key has to be tried
    // first, since it names exactly one entry.
    boshi =
      royxat.findIndex((e) => toliqKalit(e) === keyingi) + 1 || royxat.findIndex((e) => e.id === keyingi) + 1;
    // Neither form is in the list, for instance because the document no longer belongs to this
    // category.
    if (boshi === 0) return "KURSOR_YOQ";
  }
  const elementlar = royxat.slice(boshi, boshi + limit);
  const oxirgi = elementlar[elementlar.length - 1];
  // With 5 documents and limit 2, boshi 2 ends at 4 and a cursor follows; boshi 4 reaches 6 and
  // ends the paging.
  if (!oxirgi || boshi + limit >= royxat.length) return { elementlar, keyingi: null };
  // Looks through the whole list, not just the page, for another entry with this id. Comparing by
  // reference works because slice keeps the same objects.
  const yagona = royxat.every((e) => e === oxirgi || e.id !== oxirgi.id);
  return { elementlar, keyingi: yagona ? oxirgi.id : toliqKalit(oxirgi) };
}

/**
 * Returns the first broken rule of one side: the sums against the rows, then overdue within debt,
 * then signs, then the balance of each row. The later tests look at rows alone, so they also catch
 * errors that cancel out in the totals.
 */
function tomonXatosi(t: TomonXulosasi): string | null {
  const qatorlar = t.kategoriyalar;
  if (yigindi(qatorlar, "tiyin") !== t.jamiTiyin) return "Σ kategoriya ≠ jami";
  if (yigindi(qatorlar, "qarzTiyin") !== t.qarzTiyin) return "Σ kategoriya qarzi ≠ qarz";
  if (yigindi(qatorlar, "ortiqchaTiyin") !== t.ortiqchaTiyin) return "Σ kategoriya avansi ≠ avans";
  if (yigindi(qatorlar, "tolanganTiyin") !== t.tolanganTiyin) return "Σ kategoriya to'langani ≠ to'langan";
  if (yigindi(qatorlar, "muddatOtganQarzTiyin") !== t.muddatOtganQarzTiyin) {
    return "Σ kategoriya muddati o'tgan qarzi ≠ tomon";
  }
  const kop = qatorlar.find((q) => q.muddatOtganQarzTiyin > q.qarzTiyin);
  if (kop) return `«${kop.nom}» qatorida muddati o'tgan qarz > qarz`;
  // tiyin is not tested for its sign.
  const manfiy = qatorlar.find((q) => q.tolanganTiyin < 0 || q.qarzTiyin < 0 || q.ortiqchaTiyin < 0);
  if (manfiy) return `«${manfiy.nom}» qatorida manfiy son`;
  // A row that was cut shows a part of the amount against the whole document's debt.
  const farqli = qatorlar.find(
    (q) => !q.kesilgan && q.tiyin - q.tolanganTiyin !== q.qarzTiyin - q.ortiqchaTiyin,
  );
  return farqli ? `«${farqli.nom}» qatorida jami − to'langan ≠ qarz − avans` : null;
}

/** For summaries put together elsewhere: the first sum that doesn't agree. */
export function xaridXarajatInvariantXatosi(
  { xarid, xarajat, jami }: XaridXarajatXulosasi,
  bolim?: Pick<XaridBolimXulosasi, "hero">,
): string | null {
  if (jami.chiqimTiyin !== xarid.jamiTiyin + xarajat.jamiTiyin) return "jami chiqim ≠ xarid + xarajat";
  if (jami.qarzTiyin !== xarid.qarzTiyin + xarajat.qarzTiyin)
    return "jami qarz ≠ xarid qarzi + xarajat qarzi";
  if (jami.tolanganTiyin !== xarid.tolanganTiyin + xarajat.tolanganTiyin) {
    return "jami to'langan ≠ xarid to'langani + xarajat to'langani";
  }
  // The key of the entry becomes the prefix that tells which side the message is about.
  for (const [nom, tomon] of Object.entries({ xarid, xarajat })) {
    const xato = tomonXatosi(tomon);
    if (xato) return `${nom}: ${xato}`;
  }
  // Without bolim the summary is checked against itself only.
  if (!bolim) return null;
  if (xarid.jamiTiyin !== bolim.hero.jamiTiyin) return "xarid jami ≠ xarid bo'limi hero jami";
  if (xarid.qarzTiyin !== bolim.hero.qarzTiyin) return "xarid qarzi ≠ xarid bo'limi hero qarzi";
  return xarid.ortiqchaTiyin === bolim.hero.ortiqchaTiyin ? null : "xarid avansi ≠ xarid bo'limi hero avansi";
}
