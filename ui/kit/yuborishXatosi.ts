import { ApiXato } from "@/data/net/xato";
import { NAVBAT_KOD_BOSHQA_EGA } from "@/queue/boshqaEgaXato";
import { NAVBAT_KOD_TANA_FARQ } from "@/queue/kodlar";
import { NavbatDiskXato, NavbatRadXato } from "@/queue/radXato";

export const FORMA_BOSHQA_EGA_MATN =
  "Yozuv SAQLANMADI — ilovaga boshqa foydalanuvchi kirgan. Kiritilgan maʼlumot ekranda qoldi; oʻz hisobingiz bilan qayta kiring.";
export const FORMA_TANA_FARQ_MATN =
  "Bu yozuv daftarda BOR (oldingi maʻlumot bilan). Yangi yozuv KIRITMANG — roʻyxatdan tekshiring, farq boʻlsa tuzatish kiriting. Bu boshqa, alohida yozuv boʻlsa — formani yopib qayta oching.";
export const FORMA_TARMOQ_AMAL = "Ulanish tiklangach tugmani yana bosing — takror yozilmaydi.";
export const FORMA_DISK_AMAL = "Joy boʻshatib, tugmani yana bosing — takror yozilmaydi.";
export const FORMA_KUTILMAGAN_MATN =
  "Kutilmagan xato — yozuv saqlanmagan bo'lishi mumkin. Roʻyxatni tekshirib, tugmani yana bosing.";

/** The server already holds this key with another body. */
export function idemTanaFarqmi(xato: unknown): boolean {
  return (xato as { kod?: unknown } | null)?.kod === NAVBAT_KOD_TANA_FARQ;
}

/** The write stands and only what was to follow it failed: the message alone says so. */
export class YozuvdanKeyinXato extends Error {}

/** What a form shows under its button after a failed submit. */
export function yuborishXatosi(xato: unknown): string {
  if (xato instanceof YozuvdanKeyinXato) return xato.message;
  if ((xato as { kod?: unknown } | null)?.kod === NAVBAT_KOD_BOSHQA_EGA) return FORMA_BOSHQA_EGA_MATN;
  if (idemTanaFarqmi(xato)) return FORMA_TANA_FARQ_MATN;
  const saqlanmadi = () => `Yozuv SAQLANMADI — ${(xato as Error).message}`;
  if (xato instanceof NavbatRadXato) return saqlanmadi();
  if (xato instanceof NavbatDiskXato) return `${saqlanmadi()}. ${FORMA_DISK_AMAL}`;
  if (!(xato instanceof ApiXato)) return FORMA_KUTILMAGAN_MATN;
  return xato.tarmoqmi ? `${saqlanmadi()}. ${FORMA_TARMOQ_AMAL}` : xato.message;
}
