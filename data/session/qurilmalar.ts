/*
 * Turns the server's untyped answers about device sessions into checked values, and those into the
 * Uzbek texts and groups for display. Parsing comes first and is lenient within an entry: a bad
 * field becomes null and a bad entry is dropped, so the text functions need to handle only null.
 * They take the current time as an argument and read no clock. Whether devices may be signed out
 * is decided apart from the list's content, by a gate and by where the list came from.
 */
import { istalganLahza } from "@/domain/core/lahza";
import { kunFarqi, qisqaSana, sanaKaliti } from "@/domain/core/sana";
import { PLATFORMALAR, type Platforma } from "./qurilmaMeta";

/** The user's device sessions, as the devices screens show them. */

export const PROFIL_QATOR_SONI = 2;
/**
 * Serves as the answer to the server's JORIY_QURILMA code, in place of the message that came with
 * it.
 */
export const JORIY_QURILMA_MATN = "Bu qurilmadan chiqish uchun Profil pastidagi «Chiqish» tugmasini bosing";

const DAQIQA_MS = 60_000;
const SOAT_MS = 60 * DAQIQA_MS;
const KUN_MS = 24 * SOAT_MS;

/**
 * Only the id is certain. Null in another field means that the server sent nothing usable, and the
 * texts then leave that part out or use a general name.
 */
export interface Qurilma {
  id: string;
  qurilma: string | null;
  platforma: Platforma | null;
  ilovaVersiya: string | null;
  kirgan: number | null;
  oxirgiFaollik: number | null;
  /** The device that asks. */
  joriy: boolean;
}

export interface QurilmalarRoyxati {
  qurilmalar: Qurilma[];
  /** The asking device's sign-in is no device session yet, so the list lacks it. */
  eskiKirish: boolean;
}

type Obyekt = Record<string, unknown>;
/**
 * Arrays pass too; the field checks that follow turn them away.
 */
const obyektmi = (x: unknown): x is Obyekt => typeof x === "object" && x != null;
/**
 * Gives the trimmed text; a blank one ends as "" and so becomes null.
 */
const matn = (x: unknown): string | null => (typeof x === "string" && x.trim()) || null;

/**
 * Null means an unreadable answer, while an empty list is a valid one.
 */
export function qurilmalarOqi(javob: unknown): QurilmalarRoyxati | null {
  if (!obyektmi(javob) || !Array.isArray(javob.qurilmalar)) return null;
  // The filter makes a new array, so the sort leaves the answer as it was. The sort is stable:
  // behind the asking device the server's order stays.
  const qurilmalar = javob.qurilmalar
    .filter((q): q is Obyekt & { id: string } => obyektmi(q) && typeof q.id === "string" && q.id !== "")
    .map(
      (q): Qurilma => ({
        id: q.id,
        qurilma: matn(q.qurilma),
        platforma: PLATFORMALAR.find((p) => p === q.platforma) ?? null,
        ilovaVersiya: matn(q.ilovaVersiya),
        kirgan: istalganLahza(q.kirgan),
        oxirgiFaollik: istalganLahza(q.oxirgiFaollik),
        joriy: q.joriy === true,
      }),
    )
    .sort((a, b) => Number(b.joriy) - Number(a.joriy));
  return { qurilmalar, eskiKirish: javob.eskiKirish === true };
}

/** The new access token of an answer to a device action; an unreadable expiry is 0. */
export function accessJavobOqi(javob: unknown): { token: string; tokenMuddat: number } | null {
  if (!obyektmi(javob) || typeof javob.token !== "string" || javob.token === "") return null;
  // The token is kept even when its expiry can't be read; 0 keeps the field a number.
  return { token: javob.token, tokenMuddat: istalganLahza(javob.tokenMuddat) ?? 0 };
}

/**
 * Measures elapsed time below 24 hours and calendar days above it. Something 23 hours old is
 * therefore "23 soat oldin" even if it fell on yesterday's date.
 */
export function faollikMatni(vaqt: number | null, hozir: number): string | null {
  if (vaqt == null || !Number.isFinite(vaqt) || !Number.isFinite(hozir)) return null;
  const farq = hozir - vaqt;
  // A negative difference lands here too, so a server clock slightly ahead reads as now.
  if (farq < DAQIQA_MS) return "hozir";
  if (farq < SOAT_MS) return `${Math.floor(farq / DAQIQA_MS)} daqiqa oldin`;
  if (farq < KUN_MS) return `${Math.floor(farq / SOAT_MS)} soat oldin`;
  const kun = kunFarqi(sanaKaliti(vaqt), sanaKaliti(hozir));
  return kun <= 1 ? "kecha" : `${kun} kun oldin`;
}

/** Day and month; the year only when it isn't the current one. */
export function kirganSana(vaqt: number | null, hozir: number): string | null {
  if (vaqt == null || !Number.isFinite(vaqt)) return null;
  // The year is cut from the day key, not taken from the timestamp, so day and year agree around
  // New Year.
  const kalit = sanaKaliti(vaqt);
  const yil = kalit.slice(0, 4);
  const sana = qisqaSana(kalit);
  return sanaKaliti(hozir).startsWith(`${yil}-`) ? sana : `${sana} ${yil}`;
}

/**
 * The Record type makes a new platform without a name a compile error.
 */
const PLATFORMA_NOMLARI: Record<Platforma, string> = { ANDROID: "Android", IOS: "iOS", WEB: "Brauzer" };

export const platformaNomi = (p: Platforma | null): string | null => (p ? PLATFORMA_NOMLARI[p] : null);

export const qurilmaSarlavha = (q: Qurilma): string =>
  q.qurilma ?? (q.platforma === "WEB" ? "Brauzer" : "Noma'lum qurilma");

/** `tasdiqlangan`: the list came from the server just now, so "active now" is true of this device. */
export function qurilmaIzohi(q: Qurilma, hozir: number, tasdiqlangan: boolean): string {
  const platforma = platformaNomi(q.platforma);
  const kirgan = kirganSana(q.kirgan, hozir);
  // The platform is skipped when the device's name already says it. For the asking device the last
  // activity and sign-in date are left out, so an unconfirmed list may leave just the app version.
  const qismlar = [
    platforma !== q.qurilma ? platforma : null,
    q.ilovaVersiya && `ilova ${q.ilovaVersiya}`,
    ...(q.joriy
      ? [tasdiqlangan ? "hozir faol" : null]
      : [faollikMatni(q.oxirgiFaollik, hozir), kirgan && `kirgan ${kirgan}`]),
  ];
  return qismlar.filter(Boolean).join(" · ");
}

export function qurilmaAmalXatosi(xato: unknown): string {
  // The empty object lets the reads below work for null or a thrown string.
  const x = obyektmi(xato) ? xato : {};
  if (x.kod === "JORIY_QURILMA") return JORIY_QURILMA_MATN;
  return typeof x.message === "string" && x.message.trim() !== ""
    ? x.message
    : "Amal bajarilmadi — qayta urinib ko‘ring";
}

/** Devices may be signed out only from a list that the server has just confirmed. */
export function qurilmaAmalHolati(k: {
  darvoza: { nofaol: boolean; sabab: string | null };
  keshdan: boolean;
}): { ochiq: boolean; sabab: string | null } {
  // The gate comes first, so its reason is shown even when the list is cached as well.
  if (k.darvoza.nofaol) return { ochiq: false, sabab: k.darvoza.sabab };
  if (k.keshdan) return { ochiq: false, sabab: "Ro‘yxat serverdan tasdiqlanmoqda — biroz kuting" };
  return { ochiq: true, sabab: null };
}

/**
 * `joriy` is null when the list lacks the asking device, as with an old sign-in.
 */
export function qurilmaGuruhlari(r: QurilmalarRoyxati): { joriy: Qurilma | null; boshqalar: Qurilma[] } {
  return {
    joriy: r.qurilmalar.find((q) => q.joriy) ?? null,
    boshqalar: r.qurilmalar.filter((q) => !q.joriy),
  };
}

/**
 * Returns a copy without that device and leaves the given list unchanged, keeping its other
 * fields; an unknown id removes nothing.
 */
export const qurilmaniOlibTashla = <R extends { qurilmalar: { id: string }[] }>(r: R, id: string): R => ({
  ...r,
  qurilmalar: r.qurilmalar.filter((q) => q.id !== id),
});
