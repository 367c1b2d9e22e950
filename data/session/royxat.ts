/*
 * Checks a registration form, sends it and hands the session from the answer to a callback,
 * without storing anything itself. A form passes `royxatTana` before any request, so its errors
 * are plain messages for the user, while server failures arrive as `ApiXato` and get their text
 * from `royxatXabari`. Whether a region can replace the position depends on one switch,
 * `lokatsiyaIxtiyoriy`, which the body, the submit button's condition and both position checks
 * share.
 */
import { parolXatosi } from "@/access/parol";
import { HUDUDLAR, ozbBboxIchida } from "@/access/sozlamaQoidalari";
import { telefonNormal, telefonTogrimi } from "@/domain/core/telefon";
import type { LokatsiyaNatijasi } from "../location/lokatsiya";
import { sorov } from "../net/sorov";
import { ApiXato } from "../net/xato";
import { juftOqi } from "./jeton";

/**
 * Registration of a farm owner. `tizim` is the phone's system: only "ios" may register by region alone, and the
 * server's other client needs that.
 */

export interface Lokatsiya {
  lat: number;
  lng: number;
  aniqlik?: number | null;
}

/**
 * The fields as typed, not yet trimmed or checked. `takror` is the repeated password; it is
 * compared and never sent.
 */
export interface RoyxatFormasi {
  ism: string;
  tashkilot: string;
  telefon: string;
  parol: string;
  takror: string;
  lokatsiya: Lokatsiya | null;
  hudud: string | null;
}

/**
 * Holds a position, a region or both, but never neither. An absent value is left out rather than
 * sent as null.
 */
export interface RoyxatTanasi {
  ism: string;
  tashkilot: string;
  telefon: string;
  parol: string;
  lokatsiya?: { lat: number; lng: number; aniqlik?: number };
  hudud?: string;
}

export const IOS_LOKATSIYA_SABABI =
  "Xo'jalik joylashuvini aniqlash uchun lokatsiyangiz kerak (viloyat avtomatik tanlanadi).";

/**
 * Changing this moves all rules about the position together; a separate check elsewhere would let
 * the form and the body disagree.
 */
export const lokatsiyaIxtiyoriy = (tizim: string): boolean => tizim === "ios";

/**
 * The cast lets `includes` take an unknown value, which the list's own type would refuse.
 */
const hududmi = (x: unknown): x is string => (HUDUDLAR as readonly unknown[]).includes(x);
const nuqtami = (l: Lokatsiya | null): l is Lokatsiya =>
  l != null && Number.isFinite(l.lat) && Number.isFinite(l.lng);

/**
 * The length is measured after trimming, so " A " counts as 1 and fails.
 */
function matnTekshir(matn: string, engKop: number, xabar: string): string {
  const toza = matn.trim();
  if (toza.length < 2 || toza.length > engKop) throw new Error(xabar);
  return toza;
}

/** The request body; throws the message of the first rule that failed. */
export function royxatTana(f: RoyxatFormasi, tizim: string): RoyxatTanasi {
  // The order decides which message the user sees when several fields are wrong.
  const ism = matnTekshir(f.ism, 100, "Ism 2–100 belgidan iborat bo‘lsin");
  const tashkilot = matnTekshir(f.tashkilot, 150, "Tashkilot nomi 2–150 belgidan iborat bo‘lsin");
  if (!telefonTogrimi(f.telefon)) throw new Error("Telefon raqamini to‘g‘ri kiriting");
  const telefon = telefonNormal(f.telefon);
  // The password is judged against the cleaned name and phone, so both must be ready by now.
  const xato = parolXatosi(f.parol, { ism, telefon });
  if (xato) throw new Error(xato);
  if (f.parol !== f.takror) throw new Error("Parollar bir xil emas");
  // The password goes out exactly as typed; trimming it would change what the user has to enter
  // later.
  const asos = { ism, tashkilot, telefon, parol: f.parol };
  // A usable position wins; the region alone is considered only without one, and must then be on
  // the list.
  if (!nuqtami(f.lokatsiya)) {
    if (!lokatsiyaIxtiyoriy(tizim)) throw new Error("Lokatsiyani aniqlang");
    if (!hududmi(f.hudud)) throw new Error("Viloyatni tanlang");
    return { ...asos, hudud: f.hudud };
  }
  const { lat, lng, aniqlik } = f.lokatsiya;
  // 0 is valid, so the test is on the type and range, not on truthiness. A negative accuracy is
  // dropped and the position still goes out.
  const aniq = typeof aniqlik === "number" && Number.isFinite(aniqlik) && aniqlik >= 0;
  const hudud = f.hudud?.trim();
  // Spreading false, undefined or an empty string adds no key, which keeps unknown values out of
  // the body.
  return { ...asos, lokatsiya: { lat, lng, ...(aniq && { aniqlik }) }, ...(hudud && { hudud }) };
}

/**
 * A failed request counts as closed, and so does any answer but a literal true; the caller never
 * has to catch.
 */
export async function royxatOchiq(): Promise<boolean> {
  try {
    const javob = (await sorov("GET", "/auth/royxat")) as { ochiq?: unknown } | null;
    return javob?.ochiq === true;
  } catch {
    return false;
  }
}

/** `sessiyaOl` is the session service's `royxatSessiyasi`. */
export async function royxatdanOt(
  f: RoyxatFormasi,
  sessiyaOl: (sessiya: unknown, xojalikBor: boolean) => Promise<void>,
  tizim: string,
): Promise<void> {
  // Throws before the request when a rule fails, so an invalid form never reaches the server.
  const tana = royxatTana(f, tizim);
  const javob = (await sorov("POST", "/auth/royxat", { tana })) as {
    sessiya?: unknown;
    xojalikId?: unknown;
  } | null;
  // The server has already answered the registration here, so the message sends the user to sign
  // in rather than to register again.
  if (!juftOqi(javob?.sessiya, null))
    throw new Error("Server sessiya javobi noto‘g‘ri — kirish ekranidan kiring");
  // The session is passed on as the server sent it. A missing or empty farm id gives false, which
  // leads to the farm choice.
  await sessiyaOl(javob?.sessiya, typeof javob?.xojalikId === "string" && javob.xojalikId !== "");
}

export function royxatXabari(xato: unknown): string {
  if (xato instanceof ApiXato) {
    if (xato.status === 409) return "Bu telefon band — kirish ekraniga o‘ting";
    if (xato.status === 404) return "Ro‘yxatdan o‘tish yopiq";
    if (xato.status === 429)
      return xato.retryAfterMs == null
        ? "Urinishlar ko‘p — biroz kutib, qayta urinib ko‘ring"
        : `Urinishlar ko‘p — ${Math.ceil(xato.retryAfterMs / 1000)} soniya kutib, qayta urinib ko‘ring`;
    // With no answer, the account may or may not have been opened, and the text says so: a taken
    // phone on the next try can be the user's own.
    if (xato.tarmoqmi)
      return "Serverga ulanib bo‘lmadi — internetni tekshiring. Hisob ochilganini tasdiqlab bo‘lmadi; qayta urinishda telefon band bo‘lsa, kirish ekranidan kiring.";
  }
  // Messages thrown by the form rules arrive here as ordinary errors and are shown unchanged.
  return xato instanceof Error ? xato.message : "Ro‘yxatdan o‘tib bo‘lmadi";
}

export function royxatYuborishOchiq(
  rozilik: boolean,
  lokatsiya: Lokatsiya | null,
  tizim: string,
  hudud: string | null,
): boolean {
  // Looks only at consent and place. The other fields are checked on sending, where the user gets
  // a message.
  return rozilik === true && (nuqtami(lokatsiya) || (lokatsiyaIxtiyoriy(tizim) && hududmi(hudud)));
}

/** An account that came without a farm goes to the farm choice. */
export const royxatdanKeyinTanlovKerak = (xojalikBor: boolean): boolean => xojalikBor !== true;

/** Where the region may be chosen by hand, a point outside the country asks for that. */
export function lokatsiyaHolati(
  n: LokatsiyaNatijasi,
  tizim: string,
): LokatsiyaNatijasi | { tur: "tashqarida" } {
  // Failed readings, and points on systems that need a position, pass through as the same object.
  if (n.tur !== "ok" || !lokatsiyaIxtiyoriy(tizim) || ozbBboxIchida(n.lat, n.lng)) return n;
  return { tur: "tashqarida" };
}

/** The server refused the position where a region would do. */
export const royxatLokatsiyaRadmi = (xato: unknown, tizim: string): boolean =>
  lokatsiyaIxtiyoriy(tizim) &&
  xato instanceof ApiXato &&
  xato.status === 422 &&
  /lokatsiya/i.test(xato.message);
