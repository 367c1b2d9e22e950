/*
 * Describes the permission matrix and computes every change and summary of it from plain lists of
 * keys. Sections hold actions, and an action stands for a set of keys and names the actions it
 * needs. Switching a cell follows those needs within its section and returns a new sorted list;
 * the list passed in is left alone. States, counts and captions are derived from the key list each
 * time, so the list is the only thing to store. Unknown section or action names throw.
 */
import { type QatorRuxsati, RUXSAT_TAFSILOTI } from "./qatorKatalogi";
import type { RolKaliti, RuxsatKaliti } from "./ruxsat";

/** One cell of the permission matrix: an action of a section, and the keys that it stands for. */
export interface RuxsatAmali {
  /**
   * Lookups take the first match, so the name must be unique within its section. "korish" has a
   * special meaning: other actions need it by default.
   */
  amal: string;
  nom: string;
  izoh: string;
  /** Empty: the cell shows an action that the system doesn't have. */
  kalitlar: readonly RuxsatKaliti[];
  /** Actions that this one needs; left out it is "korish", which itself needs nothing. */
  talab?: readonly string[];
  /** An edit and its void share this label and show as one line with two switches. */
  juft?: string;
}

export interface RuxsatBolimi {
  kalit: string;
  nom: string;
  ikonka: string;
  amallar: readonly RuxsatAmali[];
}

/**
 * From "amalsiz", a cell without keys, through none and some of its keys held to "bor", all of
 * them held.
 */
export type KatakHolati = "amalsiz" | "yoq" | "qisman" | "bor";

/**
 * The template's kalit is not the role: template "XODIM" gives the role ISHCHI, and template
 * "ISHCHI" gives KUNLIK_ISHCHI. A null role is for permissions picked by hand.
 */
export interface RuxsatAndozasi {
  kalit: string;
  nom: string;
  rol: RolKaliti | null;
  izoh: string;
}

/**
 * Names in talab are looked up in the same section, and each section needs a "korish" action
 * because it is the default need. "korish" must stand before "kiritish", since bolimIzohi compares
 * the names in this order. Cells may share keys: sozlamalar.korish and sozlamalar.tahrirlash both
 * use xojalik.boshqarish, so switching the second off darkens the first as well. An action may
 * name only its nearest need, as savdoBekor names savdo, which in turn brings korish.
 */
export const BOLIMLAR: readonly RuxsatBolimi[] = [
  {
    kalit: "partiyalar",
    nom: "Partiyalar",
    ikonka: "partiya",
    amallar: [
      {
        amal: "korish",
        nom: "Ko'rish",
        izoh: "Partiyalar holatini ko'rish",
        kalitlar: ["broyler.korish", "tuxum.korish", "inkubator.korish"],
      },
      {
        amal: "kiritish",
        nom: "Kiritish",
        izoh: "Yangi partiya qo'shish",
        kalitlar: [
          "broyler.boshqarish",
          "poda.boshqarish",
          "inkubator.yozish",
          "inkubator.boshqarish",
          "inkubator.taqsimlash",
        ],
      },
      {
        amal: "tahrirlash",
        nom: "Tahrirlash",
        izoh: "Partiya ma'lumotlarini o'zgartirish",
        kalitlar: ["broyler.boshqarish", "poda.boshqarish"],
      },
      { amal: "ochirish", nom: "O'chirish", izoh: "Tizimda o'chirish yo'q", kalitlar: [] },
    ],
  },
  {
    kalit: "yem",
    nom: "Yem ombori",
    ikonka: "ombor",
    amallar: [
      { amal: "korish", nom: "Ko'rish", izoh: "Qoldiq va harakatlarni ko'rish", kalitlar: ["ombor.korish"] },
      {
        amal: "kirim",
        nom: "Yem kirimi",
        izoh: "Yem kirimi va xarid (to'lovsiz)",
        kalitlar: ["xarid.yozish"],
      },
      {
        amal: "harakat",
        nom: "Ombor harakati",
        izoh: "Ko'chirish va xonaga yem berish",
        kalitlar: ["ombor.yozish"],
      },
      {
        amal: "tahrirlash",
        nom: "Ombor tuzatishi",
        izoh: "Boshlang'ich qoldiq, ombor qo'shish, orqa sana",
        kalitlar: ["ombor.tuzatish"],
      },
      {
        amal: "kirimTahrir",
        nom: "Yem kirimini tahrirlash",
        izoh: "Miqdor va narxni tuzatish",
        kalitlar: ["xarid.tahrir"],
        juft: "Kirim yozuvi",
      },
      {
        amal: "kirimBekor",
        nom: "Yem kirimini o'chirish",
        izoh: "Kirimni bekor qilish (izi qoladi)",
        kalitlar: ["xarid.bekor"],
        talab: ["korish", "kirimTahrir"],
        juft: "Kirim yozuvi",
      },
    ],
  },
  {
    kalit: "olchovlar",
    nom: "O'lchovlar",
    ikonka: "olchov",
    amallar: [
      {
        amal: "korish",
        nom: "Ko'rish",
        izoh: "Vazn va o'sish natijalarini ko'rish",
        kalitlar: ["olchov.korish"],
      },
      {
        amal: "kiritish",
        nom: "Kiritish",
        izoh: "Yangi o'lchov qo'shish",
        kalitlar: ["broyler.qayd", "tuxum.yigim"],
      },
      {
        amal: "tahrirlash",
        nom: "Kunlik qaydni tuzatish",
        izoh: "Kun jami, jo'ja xaridi",
        kalitlar: ["hujjat.tuzatish"],
      },
      {
        amal: "yemTahrir",
        nom: "Yem berishni tahrirlash",
        izoh: "Yem berish yozuvi va kun jami yem",
        kalitlar: ["yem.tahrir"],
        juft: "Yem berish",
      },
      {
        amal: "yemBekor",
        nom: "Yem berishni o'chirish",
        izoh: "Yem berish yozuvini bekor qilish",
        kalitlar: ["yem.bekor"],
        talab: ["korish", "yemTahrir"],
        juft: "Yem berish",
      },
      {
        amal: "suvTahrir",
        nom: "Suvni tahrirlash",
        izoh: "Suv yozuvi va kun jami suv",
        kalitlar: ["suv.tahrir"],
        juft: "Suv",
      },
      {
        amal: "suvBekor",
        nom: "Suvni o'chirish",
        izoh: "Suv yozuvini bekor qilish",
        kalitlar: ["suv.bekor"],
        talab: ["korish", "suvTahrir"],
        juft: "Suv",
      },
      {
        amal: "nobudTahrir",
        nom: "Nobudni tahrirlash",
        izoh: "Nobud yozuvini tuzatish",
        kalitlar: ["nobud.tahrir"],
        juft: "Nobud",
      },
      {
        amal: "nobudBekor",
        nom: "Nobudni o'chirish",
        izoh: "Nobud yozuvini bekor qilish",
        kalitlar: ["nobud.bekor"],
        talab: ["korish", "nobudTahrir"],
        juft: "Nobud",
      },
      {
        amal: "haroratTahrir",
        nom: "Haroratni tahrirlash",
        izoh: "Harorat o'lchovini tuzatish",
        kalitlar: ["harorat.tahrir"],
        juft: "Harorat",
      },
      {
        amal: "haroratBekor",
        nom: "Haroratni o'chirish",
        izoh: "Harorat o'lchovini bekor qilish",
        kalitlar: ["harorat.bekor"],
        talab: ["korish", "haroratTahrir"],
        juft: "Harorat",
      },
      {
        amal: "vaznTahrir",
        nom: "Vaznni tahrirlash",
        izoh: "Vazn o'lchovini tuzatish",
        kalitlar: ["vazn.tahrir"],
        juft: "Vazn",
      },
      {
        amal: "vaznBekor",
        nom: "Vaznni o'chirish",
        izoh: "Vazn o'lchovini bekor qilish",
        kalitlar: ["vazn.bekor"],
        talab: ["korish", "vaznTahrir"],
        juft: "Vazn",
      },
    ],
  },
  {
    kalit: "salomatlik",
    nom: "Sog'liq va vaksina",
    ikonka: "salomatlik",
    amallar: [
      {
        amal: "korish",
        nom: "Ko'rish",
        izoh: "Davolash va vaksina tarixini ko'rish",
        kalitlar: ["salomatlik.korish"],
      },
      {
        amal: "kiritish",
        nom: "Kiritish",
        izoh: "Yangi tadbirni qayd etish",
        kalitlar: ["salomatlik.yozish", "vazifa.yozish"],
      },
      { amal: "tahrirlash", nom: "Tahrirlash", izoh: "Bu bo'limda tahrir yo'q", kalitlar: [] },
      { amal: "ochirish", nom: "O'chirish", izoh: "Tizimda o'chirish yo'q", kalitlar: [] },
    ],
  },
  {
    kalit: "moliya",
    nom: "Moliya va hisobot",
    ikonka: "pul",
    amallar: [
      {
        amal: "korish",
        nom: "Ko'rish",
        izoh: "Butun moliya va hisobotlar (har yozish bilan o'zi yoqiladi)",
        kalitlar: ["pul.korish"],
      },
      {
        amal: "savdo",
        nom: "Savdo qilish",
        izoh: "Sotuv, buyurtma, qaytarish, mijozlar",
        kalitlar: ["savdo.yozish"],
      },
      {
        amal: "tolov",
        nom: "To'lov va qarzlar",
        izoh: "Mijozdan to'lov olish, qarzdorlar",
        kalitlar: ["pul.yozish"],
      },
      {
        amal: "taminotchi",
        nom: "Ta'minotchi to'lovi",
        izoh: "Qarz, avans, kirim va xarajatda darhol to'lash",
        kalitlar: ["taminotchi.tolov"],
      },
      {
        amal: "xarajat",
        nom: "Xarajat yozish",
        izoh: "Xarajat, oylik va ularning to'lovlari",
        kalitlar: ["xarajat.yozish", "pul.oylik"],
      },
      {
        amal: "toifa",
        nom: "Xarajat toifalari",
        izoh: "Toifa qo'shish, nomini o'zgartirish, yashirish",
        kalitlar: ["xarajat.toifa"],
        talab: ["korish", "xarajat"],
      },
      {
        amal: "xarajatTahrir",
        nom: "Xarajatni tahrirlash",
        izoh: "Xarajat hujjatini tuzatish",
        kalitlar: ["xarajat.tahrir"],
        juft: "Xarajat",
      },
      {
        amal: "xarajatBekor",
        nom: "Xarajatni o'chirish",
        izoh: "Xarajatni bekor qilish (to'langani hisobga qaytadi)",
        kalitlar: ["xarajat.bekor"],
        talab: ["korish", "xarajatTahrir"],
        juft: "Xarajat",
      },
      {
        amal: "hamkor",
        nom: "Hamkorlar",
        izoh: "Ta'minotchi va mijoz ro'yxati",
        kalitlar: ["hamkor.boshqarish"],
      },
      {
        amal: "hisob",
        nom: "Hisoblar va ega mablag'i",
        izoh: "Pul hisoblari, kassa sverkasi va ega mablag'i",
        kalitlar: ["pul.hisob", "pul.otkazma", "pul.ega", "pul.boshlangich", "pul.sverka", "pul.farq"],
      },
      {
        amal: "savdoBekor",
        nom: "Sotuvni bekor qilish",
        izoh: "Xato sotuvni sabab bilan bekor qilish (to'lovi qaytadi, izi qoladi)",
        kalitlar: ["savdo.bekor"],
        talab: ["savdo"],
      },
      {
        amal: "bekor",
        nom: "Hujjatni bekor qilish",
        izoh: "Pul hujjatini sabab bilan bekor qilish (izi qoladi)",
        kalitlar: ["moliya.bekor"],
      },
      {
        amal: "eksport",
        nom: "Eksport qilish",
        izoh: "Hisobotlarni yuklab olish",
        kalitlar: ["hisobot.eksport"],
        talab: [],
      },
    ],
  },
  {
    kalit: "sozlamalar",
    nom: "Sozlamalar",
    ikonka: "sozlama",
    amallar: [
      {
        amal: "korish",
        nom: "Ko'rish",
        izoh: "Ferma sozlamalarini ko'rish",
        kalitlar: ["xojalik.boshqarish"],
      },
      {
        amal: "tahrirlash",
        nom: "Tahrirlash",
        izoh: "Tanlangan ferma sozlamalari",
        kalitlar: ["xojalik.boshqarish", "xona.boshqarish"],
      },
      {
        amal: "xodimlar",
        nom: "Xodimlarni boshqarish",
        izoh: "Xodim qo'shish va tahrirlash",
        kalitlar: ["xodim.boshqarish"],
        talab: [],
      },
      {
        amal: "ruxsatlar",
        nom: "Ruxsatlarni boshqarish",
        izoh: "Xodim huquqlarini belgilash",
        kalitlar: ["ruxsat.boshqarish"],
        talab: ["xodimlar"],
      },
    ],
  },
];

/** Keys that come with a role only; no cell switches them. */
export const MATRITSADAN_TASHQARI: readonly RuxsatKaliti[] = ["xojalik.hammasi", "holding.korish"];

/** What a new employee starts from. */
export const ROL_ANDOZALARI: readonly RuxsatAndozasi[] = [
  { kalit: "XODIM", nom: "Xodim", rol: "ISHCHI", izoh: "Kundalik ma'lumotlarni kiritish" },
  {
    kalit: "ISHCHI",
    nom: "Ishchi",
    rol: "KUNLIK_ISHCHI",
    izoh: "Bugungi ish: suv, yem, harorat, chiqim, vazn — yozadi, tuzatadi",
  },
  { kalit: "MENEJER", nom: "Menejer", rol: "BOSHQARUVCHI", izoh: "Ferma ishlarini boshqarish" },
  { kalit: "VETERINAR", nom: "Veterinar", rol: "VETERINAR", izoh: "Sog'liq va vaksina yozuvlari" },
  { kalit: "MAXSUS", nom: "Maxsus", rol: null, izoh: "Ruxsatlarni alohida belgilash" },
];

/**
 * Throws on an unknown name, so that a typing error doesn't pass for a section without
 * permissions.
 */
function bolimOl(bolim: string): RuxsatBolimi {
  const topildi = BOLIMLAR.find((b) => b.kalit === bolim);
  if (!topildi) throw new Error(`Noma'lum bo'lim: ${bolim}`);
  return topildi;
}

function amalOl(bolim: string, amal: string): RuxsatAmali {
  const topildi = bolimOl(bolim).amallar.find((a) => a.amal === amal);
  if (!topildi) throw new Error(`Noma'lum amal: ${bolim}.${amal}`);
  return topildi;
}

function talabi(a: RuxsatAmali): readonly string[] {
  // An empty talab differs from a missing one: export lists no needs and stands alone, while an
  // action that leaves it out needs "korish". Without the exception, "korish" would need itself.
  return a.talab ?? (a.amal === "korish" ? [] : ["korish"]);
}

function holati(kalitlar: readonly string[], a: RuxsatAmali): KatakHolati {
  // This must come first: with no keys both counts are 0, and the cell would read as "yoq", a
  // permission that could be given.
  if (a.kalitlar.length === 0) return "amalsiz";
  const bor = a.kalitlar.filter((k) => kalitlar.includes(k)).length;
  return bor === 0 ? "yoq" : bor === a.kalitlar.length ? "bor" : "qisman";
}

/**
 * One key is enough here, so a cell that holatni "qisman" describes counts as on in the counts and
 * captions below.
 */
const yoqilgan = (kalitlar: readonly string[], a: RuxsatAmali) =>
  a.kalitlar.some((k) => kalitlar.includes(k));

export function katakHolati(kalitlar: readonly string[], bolim: string, amal: string): KatakHolati {
  return holati(kalitlar, amalOl(bolim, amal));
}

/** Nobody switches a cell of which he lacks a key. */
export function katakBerishMumkin(beruvchi: readonly string[], bolim: string, amal: string): boolean {
  const { kalitlar } = amalOl(bolim, amal);
  // every() is true for an empty list, so the length check is what keeps cells without keys from
  // being switched.
  return kalitlar.length > 0 && kalitlar.every((k) => beruvchi.includes(k));
}

/** On brings every action that this one needs; off takes every action that needs it. */
export function katakAlmashtir(
  kalitlar: readonly string[],
  bolim: string,
  amal: string,
  yoqilsin: boolean,
): string[] {
  const natija = new Set(kalitlar);
  const katak = amalOl(bolim, amal);
  // Without this exit, switching partiyalar.ochirish on would bring the keys of "korish", its
  // default need, although the cell has none of its own.
  if (katak.kalitlar.length === 0) return [...natija].sort();
  // The chain holds action names, not keys. It is completed first, and only then are keys added or
  // removed.
  const zanjir = new Set([amal]);
  // For moliya.toifa the chain grows from toifa to korish and xarajat, which adds pul.korish,
  // xarajat.yozish and pul.oylik besides xarajat.toifa. Actions that need each other wouldn't
  // loop, as a set takes a name once.
  if (yoqilsin) {
    // a set walked while it grows: each required action is visited once
    for (const a of zanjir) for (const t of talabi(amalOl(bolim, a))) zanjir.add(t);
    for (const a of zanjir) for (const k of amalOl(bolim, a).kalitlar) natija.add(k);
  } else {
    // Repeats until a pass adds nothing, because an action may stand in the list before the one it
    // depends on. The set only grows and the section is finite, so it ends. For moliya.korish the
    // first pass takes in everything but eksport, including savdoBekor, which needs only savdo;
    // the second pass finds nothing new.
    for (let oldin = 0; oldin !== zanjir.size; ) {
      oldin = zanjir.size;
      for (const a of bolimOl(bolim).amallar) if (talabi(a).some((t) => zanjir.has(t))) zanjir.add(a.amal);
    }
    // Keys go even when a cell outside the chain shares them. After partiyalar.tahrirlash is
    // switched off, a full "kiritish" cell keeps only its incubator keys and reads "qisman".
    for (const a of zanjir) for (const k of amalOl(bolim, a).kalitlar) natija.delete(k);
  }
  return [...natija].sort();
}

/**
 * Gives the direct needs only, without following them further: for moliya.toifa "Ko'rish" and
 * "Xarajat yozish".
 */
export function katakTalabNomlari(bolim: string, amal: string): string[] {
  return talabi(amalOl(bolim, amal)).map((t) => amalOl(bolim, t).nom);
}

export function katakQatorlari(bolim: string, amal: string): QatorRuxsati[] {
  // The set compares objects by reference, so a row drops out only when two keys lead to the very
  // same object.
  return [...new Set(amalOl(bolim, amal).kalitlar.flatMap((k) => RUXSAT_TAFSILOTI[k]))];
}

export function katakTafsiloti(bolim: string, amal: string): string[] {
  // Different rows may carry the same text, so repeats are removed once more by the text itself.
  return [...new Set(katakQatorlari(bolim, amal).map((q) => q.matn))];
}

export function yoqilganAmallarSoni(kalitlar: readonly string[], bolim: string): number {
  return bolimOl(bolim).amallar.filter((a) => yoqilgan(kalitlar, a)).length;
}

export function ruxsatliBolimlarSoni(kalitlar: readonly string[]): number {
  // Counts sections with at least one key held, and a partly held cell is enough. Keys from
  // MATRITSADAN_TASHQARI belong to no section and add nothing.
  return BOLIMLAR.filter((b) => b.amallar.some((a) => yoqilgan(kalitlar, a))).length;
}

export function bolimIzohi(kalitlar: readonly string[], bolim: string): string {
  // Cells without keys are left out first; otherwise partiyalar, with its empty "ochirish", could
  // never read as full.
  const amallar = bolimOl(bolim).amallar.filter((a) => a.kalitlar.length > 0);
  const bor = amallar.filter((a) => yoqilgan(kalitlar, a));
  if (bor.length === 0) return "Ruxsat yo'q";
  // Must be tested before the fixed phrases: in salomatlik, korish and kiritish are all there is,
  // so holding both reads "To'liq ruxsat" and not "Ko'rish va kiritish".
  if (bor.length === amallar.length) return "To'liq ruxsat";
  // The names joined in catalogue order make one string to compare, so "korish,kiritish" matches
  // only when exactly these two are on. Any other mix falls through to the list of labels.
  const kalit = bor.map((a) => a.amal).join();
  if (kalit === "korish") return "Faqat ko'rish";
  if (kalit === "korish,kiritish") return "Ko'rish va kiritish";
  return bor.map((a) => a.nom).join(", ");
}

export function matritsadagiKalitlar(kalitlar: readonly string[]): string[] {
  // The keys that come only with a role are included, so a list that holds them keeps them; keys
  // unknown to the matrix are dropped.
  const bor = new Set<string>([
    ...BOLIMLAR.flatMap((b) => b.amallar.flatMap((a) => a.kalitlar)),
    ...MATRITSADAN_TASHQARI,
  ]);
  return [...new Set(kalitlar.filter((k) => bor.has(k)))].sort();
}

/** The template that describes a user; "MAXSUS" for any list picked by hand. */
export function rolAndozasi(rol: string, kalitlar: readonly string[]): string {
  // Tested before the role, so an owner with a list of his own is also "MAXSUS". An empty list
  // means that the role alone decides.
  if (kalitlar.length > 0) return "MAXSUS";
  if (rol === "EGASI") return "EGASI";
  // The owner has no template and is answered above. A role without a template, such as OMBORCHI,
  // gives "BOSHQA"; the template with a null role can't match, since rol is a string.
  return ROL_ANDOZALARI.find((a) => a.rol === rol)?.kalit ?? "BOSHQA";
}
