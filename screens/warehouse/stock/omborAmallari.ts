/*
 * Describes the warehouse operations as plain data. One table gives each kind of operation the
 * title, button text, path and note of its form; a second list holds the further entries of the
 * warehouse page with their permission, queue name and group. Four kinds are in both, each with
 * wording of its own, so a change of words may be needed twice. Two small marks for product
 * categories close the file's data.
 */
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { NavbatsizAmal } from "@/ui/queue/navbatsizAmallar";

/**
 * The table is a Record over OmborAmalTuri, so a kind added there without an entry here doesn't
 * compile.
 */
interface OmborAmali {
  sarlavha: string;
  /**
   * Counting and opening stock speak of checking, the others of confirming. This goes with
   * TASDIQLI_AMALLAR in `omborFormasi`, whose operations are looked over before they are sent.
   */
  cta: string;
  /**
   * No two kinds share a path, and the body that `omborAmalTanasi` builds differs by kind, so path
   * and body must be picked by the same kind.
   */
  yol: string;
  /** What the form says below its fields. */
  info?: string;
}

/** The operations that change stock by hand. */
export const OMBOR_AMAL_JADVALI: Readonly<Record<OmborAmalTuri, OmborAmali>> = {
  ROOM_ISSUE: {
    sarlavha: "Xonaga yem berish",
    cta: "Berishni tasdiqlash",
    yol: "/ombor/xonaga",
    info: "Xonaga berilgan yem hali yeyilmagan: sarf kunlik qaydda bir marta yoziladi va shu xona zaxirasidan chiqadi.",
  },
  ROOM_RETURN: {
    sarlavha: "Yemni omborga qaytarish",
    cta: "Qaytarishni tasdiqlash",
    yol: "/ombor/xonadan",
    info: "Faqat xonada sarflanmagan qoldiq qaytadi. Ta'minotchiga qaytarish — xarid qaytarish hujjati.",
  },
  ROOM_TRANSFER: {
    sarlavha: "Xonalararo yem ko'chirish",
    cta: "Ko'chirishni tasdiqlash",
    yol: "/ombor/xonalararo",
  },
  TRANSFER: {
    sarlavha: "Omborlararo ko'chirish",
    cta: "Ko'chirishni tasdiqlash",
    yol: "/ombor/kochirish",
  },
  WRITE_OFF: {
    sarlavha: "Buzilish yoki yo'qotish",
    cta: "Chiqimni tasdiqlash",
    yol: "/ombor/chiqarish",
    info: "Hisobdan chiqarish sotuv ham, chiqim qush hodisasi ham emas. Foto dalil biriktirish hali qo'shilmagan.",
  },
  STOCK_COUNT: {
    sarlavha: "Qoldiqni sanash",
    cta: "Sanashni tekshirish",
    yol: "/ombor/sanash",
    info: "Farq avtomatik yozilmaydi: tasdiqdan keyin alohida tuzatish hujjati yaratiladi (ombor.tuzatish ruxsati).",
  },
  OPENING: {
    sarlavha: "Ombor boshlang'ich qoldig'i",
    cta: "Qoldiqni tekshirish",
    yol: "/ombor/boshlangich",
    info: "Hisob boshlanishidan oldingi qoldiq: xarid, sotuv yoki pul harakati yaratilmaydi.",
  },
};

export interface OmborBoshqaAmal {
  /**
   * The upper-case keys are kinds of operation and can be looked up in OMBOR_AMAL_JADVALI. The
   * other three have no entry there and need a way of their own.
   */
  kalit:
    | "WRITE_OFF"
    | "ROOM_RETURN"
    | "ROOM_TRANSFER"
    | "OPENING"
    | "yemZaxirasi"
    | "mahsulotQoshish"
    | "omborQoshish";
  /**
   * Shorter than the form's title: "Qaytarish" here, "Yemni omborga qaytarish" there.
   */
  matn: string;
  izoh: string;
  ikonka: IkonkaId;
  /** Permission row; null is open to all. */
  ruxsat: QatorIdi | null;
  /**
   * Null for the feed overview, which needs no permission either. Opening stock is the one entry
   * with a name of its own; the rest share "ombor".
   */
  navbatsiz: Extract<NavbatsizAmal, "ombor" | "boshlangichQoldiq"> | null;
  /**
   * Separates daily work on stock from setting up products, stores and opening balances.
   */
  guruh: "amal" | "malumot";
}

/** What has no tile of its own on the warehouse page. */
export const OMBOR_BOSHQA_AMALLAR: readonly OmborBoshqaAmal[] = [
  {
    kalit: "WRITE_OFF",
    matn: "Hisobdan chiqarish",
    izoh: "Buzilish yoki yo'qotish",
    ikonka: "egg.broken",
    ruxsat: "ombor.yozish:chiqarish",
    navbatsiz: "ombor",
    guruh: "amal",
  },
  {
    kalit: "ROOM_RETURN",
    matn: "Qaytarish",
    izoh: "Xonada ishlatilmagan yem omborga",
    ikonka: "feed.bag.outline",
    ruxsat: "ombor.yozish:xonadan",
    navbatsiz: "ombor",
    guruh: "amal",
  },
  {
    kalit: "ROOM_TRANSFER",
    matn: "Xonalararo ko'chirish",
    izoh: "Bir xonadan boshqasiga",
    ikonka: "action.swap",
    ruxsat: "ombor.yozish:xonalararo",
    navbatsiz: "ombor",
    guruh: "amal",
  },
  {
    kalit: "yemZaxirasi",
    matn: "Yem zaxirasi",
    izoh: "Necha kunga yetadi",
    ikonka: "chart.bars.rising",
    ruxsat: null,
    navbatsiz: null,
    guruh: "amal",
  },
  {
    kalit: "mahsulotQoshish",
    matn: "Yangi mahsulot",
    izoh: "Yem, dori, sarf materiali…",
    ikonka: "feed.sack.burlap",
    ruxsat: "ombor.yozish:mahsulot",
    navbatsiz: "ombor",
    guruh: "malumot",
  },
  {
    kalit: "omborQoshish",
    matn: "Ombor qo'shish",
    izoh: "Sovutkich, tuxum ombori…",
    ikonka: "warehouse.accent",
    ruxsat: "ombor.tuzatish:ombor",
    navbatsiz: "ombor",
    guruh: "malumot",
  },
  {
    kalit: "OPENING",
    matn: "Boshlang'ich qoldiq",
    izoh: "Hisob boshlanishidan oldingi qoldiq",
    ikonka: "doc.outline",
    ruxsat: "ombor.tuzatish:boshlangich",
    navbatsiz: "boshlangichQoldiq",
    guruh: "malumot",
  },
];

/** Marks of the product categories in pickers. */
export const TOIFA_BELGILARI: Readonly<Record<string, string>> = {
  YEM: "🌾",
  TUXUM: "🥚",
  NASLLI_TUXUM: "🥚",
  GOSHT: "🍗",
  DORI: "💊",
  SARF_MATERIAL: "📦",
  JOJA: "🐥",
  TIRIK_QUSH: "🐔",
};
/**
 * An unknown or missing category gets the box, the same mark as SARF_MATERIAL.
 */
export const toifaBelgisi = (toifa: string | undefined): string => TOIFA_BELGILARI[toifa ?? ""] ?? "📦";
