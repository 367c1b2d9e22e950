import { istalganLahza } from "@/domain/core/lahza";
import { telefonNormal, telefonTogrimi } from "@/domain/core/telefon";
import { ApiXato, xatoMatni } from "../net/xato";
import type { ProfilJavobi } from "./javoblar";

/** The change of the user's own phone number: a code goes to the new number and confirms it. */

export const KOD_UZUNLIGI = 6;
export const KARTA_OCHIQ_IZOH = "Yangi raqamga SMS kod yuboriladi";
export const KARTA_YOPIQ_IZOH = "SMS tasdig'i ulanganda";
export const SMS_ULANMAGAN_MATN = "SMS xizmati hali ulanmagan";
export const OGOHLANTIRISH_MATN =
  "Tasdiqlangach siz yangi raqam bilan kirasiz. Boshqa qurilmalardagi kirishlar yopiladi.";

const FORMAT_XATO = "Format: +998 XX XXX XX XX";
const JORIY_RAQAM_XATO = "Bu sizning joriy raqamingiz";
const YANA_YUBORISH = "Kodni yana yuborish";

export interface KodSorovTanasi {
  joriyParol: string;
  yangiTelefon: string;
}

/** Milliseconds since the epoch. */
export interface KodMuddati {
  muddat: number;
  qaytaYuborish: number;
}

export function telefonKartaHolati(profil: unknown): { ochiq: boolean; izoh: string } {
  const ochiq = (profil as Partial<ProfilJavobi> | null)?.smsUlangan === true;
  return { ochiq, izoh: ochiq ? KARTA_OCHIQ_IZOH : KARTA_YOPIQ_IZOH };
}

/** Under the field of the new number; nothing while it is empty. */
export function telefonMaydonXatosi(yangi: string, joriy: string | null | undefined): string | null {
  if (yangi.trim() === "") return null;
  if (!telefonTogrimi(yangi)) return FORMAT_XATO;
  const shu = joriy && telefonTogrimi(joriy) && telefonNormal(joriy) === telefonNormal(yangi);
  return shu ? JORIY_RAQAM_XATO : null;
}

export function birinchiQadamXatosi(k: KodSorovTanasi & { joriyTelefon?: string | null }): string | null {
  if (k.joriyParol === "") return "Joriy parolni kiriting";
  if (k.yangiTelefon.trim() === "") return "Yangi raqamni kiriting";
  return telefonMaydonXatosi(k.yangiTelefon, k.joriyTelefon);
}

export const kodSorovTanasi = (joriyParol: string, yangiTelefon: string): KodSorovTanasi => ({
  joriyParol,
  yangiTelefon: telefonNormal(yangiTelefon),
});

/** Null for an answer that can't be used. The resend time comes as seconds from now, or as a date. */
export function kodJavobOqi(javob: unknown, hozir: number): KodMuddati | null {
  if (typeof javob !== "object" || javob == null) return null;
  const { muddat: m, qaytaYuborish: q } = javob as Record<string, unknown>;
  const muddat = istalganLahza(m);
  const soniyadan = typeof q === "number" && q >= 0 ? hozir + q * 1000 : Number.NaN;
  const qaytaYuborish = Number.isFinite(soniyadan) ? soniyadan : istalganLahza(q);
  return muddat == null || qaytaYuborish == null ? null : { muddat, qaytaYuborish };
}

export const kodKiritish = (matn: string): string => matn.replace(/\D/g, "").slice(0, KOD_UZUNLIGI);

export const kodTayyormi = (matn: string): boolean => /^[0-9]+$/.test(matn) && matn.length === KOD_UZUNLIGI;

export function qolganSoniya(vaqt: number | null, hozir: number): number {
  const qoldi = vaqt == null ? Number.NaN : Math.ceil((vaqt - hozir) / 1000);
  return Number.isFinite(qoldi) ? Math.max(0, qoldi) : 0;
}

export function taymerMatn(soniya: number): string {
  const s = Math.max(0, Math.floor(soniya));
  return `${Math.floor(s / 60)}:${String(s % 60).padStart(2, "0")}`;
}

export function qaytaYuborishHolati(vaqt: number | null, hozir: number): { ochiq: boolean; matn: string } {
  const qoldi = qolganSoniya(vaqt, hozir);
  return qoldi > 0
    ? { ochiq: false, matn: `${YANA_YUBORISH} ${taymerMatn(qoldi)}` }
    : { ochiq: true, matn: YANA_YUBORISH };
}

export const kodMuddatiOtdimi = (muddat: number | null, hozir: number): boolean =>
  muddat != null && Number.isFinite(muddat) && hozir >= muddat;

/** When the server lets a code be asked for again, after it was asked too often. */
export function kutishChegarasi(xato: unknown, hozir: number): number | null {
  const { status, retryAfterMs: ms } = (xato ?? {}) as Partial<ApiXato>;
  return status === 429 && typeof ms === "number" && Number.isFinite(ms) && ms > 0 ? hozir + ms : null;
}

export const smsUlanmaganmi = (xato: unknown): boolean =>
  xato instanceof ApiXato && xato.status === 503 && xato.kod === "SMS_ULANMAGAN";

export function telefonXatoMatni(xato: unknown): string {
  if (smsUlanmaganmi(xato)) return SMS_ULANMAGAN_MATN;
  if (xato instanceof ApiXato && xato.tarmoqmi)
    return "Serverga ulanib bo‘lmadi — internetni tekshirib, qayta urinib ko‘ring";
  return xatoMatni(xato)?.trim() ? (xato as Error).message : "Amal bajarilmadi — qayta urinib ko‘ring";
}
