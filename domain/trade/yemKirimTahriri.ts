/*
 * Decides whether a feed receipt may be deleted or corrected, and works out what such a change
 * touches. yemKirimBekorTosigi and yemKirimTuzatXatosi take a state gathered beforehand and return
 * the first refusal text, or null when the change may go ahead. yemKirimOzgarishlari lists the
 * changed fields, while yemSarfTasiri and lotsizQoldiqMinimumi derive their answers from feed use
 * and stock movements. Stock is counted in thousandths here and turned into kilograms just for the
 * messages.
 */
import { kodTaqqosla } from "@/domain/core/matn";
import { mingdanBirdanMiqdor, miqdorMatn } from "@/domain/core/miqdor";
import type { OmborHarakati, SanaKalit } from "@/domain/core/turlar";
import { joyQoldigi } from "./ombor";
import {
  type MaydonOzgarishi,
  ozgarganlar,
  partiyaYopiqmi,
  podaYopiqmi,
  tolangandanKamMatni,
} from "./xarajatTahriri";

/** Refusals of a deletion. */
export const YEM_KIRIM_TAHRIR_MATNI = {
  ALLAQACHON_OCHIRILGAN: "Bu yem kirimi allaqachon o'chirilgan",
  BIR_VAQTDA: "Yem kirimi bir vaqtda o'zgardi — qayta yuboring",
  QABUL_EMAS: "Kirim to'liq qabul qilinmagan — o'chirib bo'lmaydi",
  QAYTARISH_BOR: "Bu kirim bo'yicha qaytarish bor — avval qaytarishni hal qiling",
  YOPIQ_PARTIYA: "Bu yem yopilgan partiya(lar)da sarflangan — o'zgartirib bo'lmaydi",
  BOG_YOPIQ: "Partiya yopilgan — tannarxi muzlatilgan, yem kirimini o'chirib bo'lmaydi",
  QOLDIQ_NOMALUM: "Ombor qoldig'i noma'lum — o'chirib bo'lmaydi",
  OMBOR_YOQ: "Kirimda ombor yo'q — o'chirib bo'lmaydi",
  TOLOV_MOS_EMAS:
    "Kirim to'lovlari kassa harakatlari bilan mos emas — o'chirib bo'lmaydi, buxgalterga murojaat qiling",
} as const;

/** Refusals of a correction. */
export const YEM_KIRIM_TUZAT_MATNI = {
  QABUL_EMAS: "Kirim to'liq qabul qilinmagan — tahrirlab bo'lmaydi",
  OCHIRILGAN: "Bu yem kirimi o'chirilgan — tahrirlab bo'lmaydi",
  QAYTA_KIRITING: "Mahsulot, ombor yoki sanani o'zgartirib bo'lmaydi — o'chirib, qaytadan kiriting",
  TAMINOTCHI_TOLOVLI: "To'lov qilingan — yetkazib beruvchini o'zgartirish uchun o'chirib, qaytadan kiriting",
  YOPIQ_PARTIYA: "Bu yem yopilgan partiya(lar)da sarflangan — narx yoki miqdorni o'zgartirib bo'lmaydi",
  BOG_YOPIQ: "Partiya yopilgan — tannarxi muzlatilgan, faqat izohni o'zgartirish mumkin",
  QOLDIQ_NOMALUM: "Ombor qoldig'i noma'lum — miqdorni kamaytirib bo'lmaydi",
  OMBOR_YOQ: "Kirimda ombor yo'q — miqdorni kamaytirib bo'lmaydi",
  MUDDAT_KERAK: "Qarz qolsa to'lov muddatini kiriting",
  MUDDAT_OLDIN: "Muddat sanadan oldin bo'lmaydi",
  TUZILMA: "Kirim tuzilmasi kutilganidek emas — tahrirlab bo'lmaydi, buxgalterga murojaat qiling",
} as const;

/**
 * Takes kilograms, so thousandths must go through mingdanBirdanMiqdor first.
 */
export function sarflanganMatni(kg: number): string {
  return `Bu kirimdan ${miqdorMatn(kg)} kg yem sarflangan — avval sarf yozuvlarini tuzating yoki o'chiring`;
}

export function kamaytirishMatni(kg: number): string {
  return `Kirimdan ${miqdorMatn(kg)} kg sarflangan/qaytarilgan — miqdor undan kam bo'lmaydi`;
}

interface KirimHolati {
  /** "QABUL" when fully received. */
  qabulHolati: string;
  /** The batch that the receipt is linked to is closed. */
  bogYopiq: boolean;
  /** Value of the feed already returned to the supplier. */
  qaytarilganTiyin: number;
  /**
   * A deletion needs the warehouse in every case, a correction only when the quantity goes down.
   */
  omborBor: boolean;
  /** The feed was eaten in closed batches. */
  yopiqSarf: boolean;
}
export interface YemKirimBekorHolati extends KirimHolati {
  /** The stock now at each line's place, null when unknown, and what the deletion has to take out of it. */
  qatorlar: readonly { qoldiqMing: number | null; kerakMing: number }[];
}
export interface YemKirimTuzatHolati extends KirimHolati {
  /**
   * Lets a correction through although the linked batch is closed.
   */
  faqatIzoh: boolean;
  /** The product, the warehouse or the date changes. */
  qattiqOzgarish: boolean;
  yangiMing: number;
  qabulMing: number;
  qoldiqMing: number | null;
  yangiJamiTiyin: number;
  tolanganTiyin: number;
  taminotchiOzgardi: boolean;
  /** The price or the quantity changes, and with it the cost of the batches that ate the feed. */
  narxTasiri: boolean;
}

/**
 * The order of the tests decides which obstacle the user sees: the state of the receipt first,
 * then the stock, and use in closed batches last.
 */
export function yemKirimBekorTosigi(k: YemKirimBekorHolati): string | null {
  if (k.qabulHolati !== "QABUL") return YEM_KIRIM_TAHRIR_MATNI.QABUL_EMAS;
  if (k.bogYopiq) return YEM_KIRIM_TAHRIR_MATNI.BOG_YOPIQ;
  if (k.qaytarilganTiyin > 0) return YEM_KIRIM_TAHRIR_MATNI.QAYTARISH_BOR;
  if (!k.omborBor) return YEM_KIRIM_TAHRIR_MATNI.OMBOR_YOQ;
  let kamomadMing = 0;
  for (const { qoldiqMing, kerakMing } of k.qatorlar) {
    // Returns at once, even if an earlier line already showed a shortage, as the total could not
    // be known.
    if (qoldiqMing == null) return YEM_KIRIM_TAHRIR_MATNI.QOLDIQ_NOMALUM;
    // Shortages add up per line, and a surplus on one line does not cover another. Needing
    // 1_000_000 with 400_000 in stock lacks 600_000. The inner max treats negative stock as empty;
    // otherwise the shortage would exceed what the receipt brought.
    kamomadMing += Math.max(0, kerakMing - Math.max(0, qoldiqMing));
  }
  if (kamomadMing > 0) return sarflanganMatni(mingdanBirdanMiqdor(kamomadMing));
  return k.yopiqSarf ? YEM_KIRIM_TAHRIR_MATNI.YOPIQ_PARTIYA : null;
}

/**
 * Like the deletion, the first obstacle wins. The stock is looked at only when the quantity goes
 * down, so an unknown stock does not stop a change of price or note.
 */
export function yemKirimTuzatXatosi(k: YemKirimTuzatHolati): string | null {
  if (k.qabulHolati !== "QABUL") return YEM_KIRIM_TUZAT_MATNI.QABUL_EMAS;
  if (k.bogYopiq && !k.faqatIzoh) return YEM_KIRIM_TUZAT_MATNI.BOG_YOPIQ;
  if (k.qaytarilganTiyin > 0) return YEM_KIRIM_TAHRIR_MATNI.QAYTARISH_BOR;
  if (k.qattiqOzgarish) return YEM_KIRIM_TUZAT_MATNI.QAYTA_KIRITING;
  if (k.yangiMing < k.qabulMing) {
    if (!k.omborBor) return YEM_KIRIM_TUZAT_MATNI.OMBOR_YOQ;
    if (k.qoldiqMing == null) return YEM_KIRIM_TUZAT_MATNI.QOLDIQ_NOMALUM;
    // What is gone is the received quantity less the stock, held between 0 and the received
    // quantity. 2_000_000 received with 1_500_000 left gives 500_000; with 2_500_000 left it gives
    // 0, and with negative stock the full 2_000_000.
    const sarflanganMing = Math.min(k.qabulMing, Math.max(0, k.qabulMing - k.qoldiqMing));
    if (k.yangiMing < sarflanganMing) return kamaytirishMatni(mingdanBirdanMiqdor(sarflanganMing));
  }
  // A new total equal to the paid sum is still allowed.
  if (k.yangiJamiTiyin < k.tolanganTiyin) return tolangandanKamMatni(k.tolanganTiyin);
  if (k.taminotchiOzgardi && k.tolanganTiyin > 0) return YEM_KIRIM_TUZAT_MATNI.TAMINOTCHI_TOLOVLI;
  // Use in closed batches matters only if the change alters their cost.
  return k.narxTasiri && k.yopiqSarf ? YEM_KIRIM_TUZAT_MATNI.YOPIQ_PARTIYA : null;
}

export interface TahrirYemKirimi {
  /**
   * Counted in birlik, not in thousandths.
   */
  miqdor: number;
  birlik: "kg" | "t";
  narxTiyin: number;
  jamiTiyin: number;
  supplierId: string | null;
  muddat: SanaKalit | null;
  izoh: string | null;
}

export function yemKirimOzgarishlari(eski: TahrirYemKirimi, yangi: TahrirYemKirimi): MaydonOzgarishi[] {
  return ozgarganlar([
    ["miqdor", `${eski.miqdor} ${eski.birlik}`, `${yangi.miqdor} ${yangi.birlik}`],
    ["narx", eski.narxTiyin, yangi.narxTiyin],
    ["summa", eski.jamiTiyin, yangi.jamiTiyin],
    ["kontragent", eski.supplierId, yangi.supplierId],
    ["muddat", eski.muddat, yangi.muddat],
    ["izoh", eski.izoh, yangi.izoh],
  ]);
}

/**
 * Whom a change of the receipt's price reaches: whether somebody whose cost is frozen, and how many open batches
 * and flocks. The feed's average price changes from the receipt's month on, so earlier meals stay untouched.
 */
export function yemSarfTasiri(
  kirimSanasi: SanaKalit,
  sarflar: readonly { broilerBatchId: string | null; flockId: string | null; sana: SanaKalit }[],
  partiyalar: ReadonlyMap<string, { bosqich: string; yopilganSana: SanaKalit | null }>,
  podalar: ReadonlyMap<string, { holat: string }>,
): { yopiq: boolean; ochiq: number } {
  // Date keys compare as text, so the month's first day can be set against sana directly: a
  // receipt of 2024-03-15 gives 2024-03-01.
  const oyBoshi = `${kirimSanasi.slice(0, 7)}-01`;
  const ochiqlar = new Set<string>();
  let yopiq = false;
  for (const { broilerBatchId, flockId, sana } of sarflar) {
    // The batch id goes first if both are set; a use with neither id affects nobody.
    if (broilerBatchId) {
      const partiya = partiyalar.get(broilerBatchId);
      // The prefix keeps a batch and a flock with the same id apart, and the set counts repeated
      // meals once. A batch that is not in the map counts as frozen, as does a closed one without
      // a closing date, one closed on or after the receipt's day, or one that ate from the month's
      // start on.
      if (partiya && !partiyaYopiqmi(partiya.bosqich)) ochiqlar.add(`b:${broilerBatchId}`);
      else if (!partiya?.yopilganSana || partiya.yopilganSana >= kirimSanasi || sana >= oyBoshi) yopiq = true;
    } else if (flockId) {
      const poda = podalar.get(flockId);
      // For a closed flock only the date of the meal decides.
      if (poda && !podaYopiqmi(poda.holat)) ochiqlar.add(`f:${flockId}`);
      else if (!poda || sana >= oyBoshi) yopiq = true;
    }
  }
  return { yopiq, ochiq: ochiqlar.size };
}

/** The lowest balance, in thousandths, that the stock without a lot falls to from that day on. */
export function lotsizQoldiqMinimumi(
  harakatlar: readonly (Pick<OmborHarakati, "turi" | "miqdor"> & { sana: SanaKalit })[],
  dan: SanaKalit,
): number | null {
  // Movements are netted per day, so the minimum is taken over day-end balances and the order
  // within a day does not matter.
  const kunlar = new Map<SanaKalit, Pick<OmborHarakati, "turi" | "miqdor">[]>();
  for (const { sana, turi, miqdor } of harakatlar) {
    const kun = kunlar.get(sana);
    if (kun) kun.push({ turi, miqdor });
    else kunlar.set(sana, [{ turi, miqdor }]);
  }
  let qoldiq = 0;
  let engKam: number | null = null;
  for (const [sana, kun] of Array.from(kunlar).sort(([a], [b]) => kodTaqqosla(a, b))) {
    const farq = joyQoldigi(kun, null);
    // One day that can't be worked out makes the whole result unknown, even if it lies before dan.
    if (farq == null) return null;
    qoldiq += farq;
    // Earlier days still build up the balance but are no candidates for the minimum.
    if (sana >= dan) engKam = engKam == null ? qoldiq : Math.min(engKam, qoldiq);
  }
  // With no movement from dan on, the stock stays at the last balance; with no movements at all
  // that is 0.
  return engKam ?? qoldiq;
}
