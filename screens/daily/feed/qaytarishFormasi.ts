import type { YemSilosJavobi } from "@/data/feed/javoblar";
import { mingdanBir } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import { uchXona } from "@/domain/core/yemPrognozi";
import {
  type QaytarishYoli,
  type QaytarishYollari,
  qaytarishYollari,
  type YemJoyi,
} from "@/domain/core/yemQaytarish";
import type { SilosYemTuri } from "@/domain/core/yemZaxira";
import { chiqimXatosi, type HISOBDAN_CHIQARISH_SABABLARI } from "@/domain/trade/ombor";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export type ChiqarishSababi = (typeof HISOBDAN_CHIQARISH_SABABLARI)[number]["kalit"];

/** Feed on its way back, as it is being entered. */
export interface QaytarishFormasi {
  yol: QaytarishYoli | null;
  miqdor: string;
  /** The quantity's error shows only once the field was touched. */
  tegildi: boolean;
  /** The write-off was pressed once and waits to be confirmed. */
  tasdiqda: boolean;
  lineId: string | null;
  /** Why it goes back to the store. */
  izoh: string;
  /** Why it is written off. */
  sabab: ChiqarishSababi;
}

export const qaytarishBoshHolati = ({ kirimlar }: Pick<SilosYemTuri, "kirimlar">): QaytarishFormasi => ({
  yol: null,
  miqdor: "",
  tegildi: false,
  tasdiqda: false,
  lineId: kirimlar.length === 1 ? kirimlar[0]!.lineId : null,
  izoh: "",
  sabab: "BUZILGAN",
});

/** The stores and the person behind a return, as far as they are known. */
export interface QaytarishJoyi {
  joy: YemSilosJavobi["joy"];
  roomId: string | null;
  masulId: string | null;
}

export interface QaytarishHukmi extends QaytarishYollari {
  joyTuri: YemJoyi;
  miqdorKerak: boolean;
  kg: number | null;
  miqdorXatosi: string | null;
  /** Of the reason, which stands under its field. */
  izohXatosi: string | null;
  /** Above the buttons. */
  xatolar: string[];
  tayyor: boolean;
  /** Only the quantity is missing: the button is open, and its press shows the error. */
  faqatMiqdor: boolean;
}

export function qaytarishHukmi(
  f: QaytarishFormasi,
  tur: Pick<SilosYemTuri, "balans" | "kirimlar">,
  j: QaytarishJoyi,
): QaytarishHukmi {
  const { qoldiqKg } = tur.balans;
  const joyTuri = j.joy?.turi ?? "XOJALIK";
  const xonadan = f.yol === "OMBOR" || (f.yol === "TAMINOTCHI" && joyTuri === "XONA");
  const miqdorKerak = xonadan || f.yol === "BUZILDI";
  const oqildi = maydonniOqi(f.miqdor, 3);
  const kg = oqildi.ok ? oqildi.qiymat : null;
  const qoldiqMing = kiritilganmi(qoldiqKg) ? mingdanBir(uchXona(qoldiqKg)) : null;
  const miqdorXatosi =
    !miqdorKerak || !oqildi.ok
      ? null
      : kg == null
        ? "Miqdorni kiriting"
        : chiqimXatosi(qoldiqMing, mingdanBir(kg), "KG");

  const joyXatosi = () => {
    if (f.yol == null) return null;
    if (j.masulId == null) return "Mas'ul foydalanuvchi aniqlanmadi — qayta kiring";
    if (f.yol === "BUZILDI") return j.joy?.omborId ? null : "Yem ombori topilmadi";
    return xonadan && !(j.joy?.asosiyOmborId && j.roomId) ? "Xo'jalik asosiy ombori topilmadi" : null;
  };
  const kirimXatosi =
    f.yol === "TAMINOTCHI" && !tur.kirimlar.some((k) => k.lineId === f.lineId)
      ? "Qaysi kirimdan qaytarilishini tanlang"
      : null;
  const izohXatosi = f.yol === "OMBOR" && f.izoh.trim() === "" ? "Sababni yozing" : null;
  const xatolar = [kirimXatosi, joyXatosi()].filter((x) => x != null);
  const qolgani = f.yol != null && xatolar.length === 0 && izohXatosi == null;
  return {
    ...qaytarishYollari(joyTuri, tur.kirimlar.length, qoldiqKg),
    joyTuri,
    miqdorKerak,
    kg,
    miqdorXatosi,
    izohXatosi,
    xatolar,
    tayyor: qolgani && (!miqdorKerak || (oqildi.ok && miqdorXatosi == null)),
    faqatMiqdor: qolgani && !f.tegildi && miqdorXatosi != null,
  };
}
