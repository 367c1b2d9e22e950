import { joylashuv } from "@/platform/joylashuv";
import type { Joylashuv, Nuqta } from "@/platform/turlar";
import { vaqt } from "@/platform/vaqt";
import { tashqiAmal } from "../lock/tashqiAmal";

/** Where the phone is, as one answer that a form can show. */

export type LokatsiyaNatijasi =
  | { tur: "ok"; lat: number; lng: number; aniqlik: number | null; hudud: string | null }
  | { tur: "rad"; qaytaSorasa: boolean }
  | { tur: "xato"; xabar: string };

export type LokatsiyaManbasi = Omit<Joylashuv, "ruxsat">;

/** The longest wait for the current position. */
export const VAQT_CHEKKASI_MS = 15_000;
/** The oldest known position that stands in for it. */
export const OXIRGI_MAX_YOSH_MS = 600_000;
/** Naming a point may never end, and the position is good without a name. */
export const HUDUD_KUTISH_MS = 5000;
const HUDUD_MAX = 100;

const OCHIQ_EMAS = "Telefonda joylashuv (GPS) o‘chiq — uni yoqib, qayta urinib ko‘ring";
const TOPILMADI = "Joylashuvni aniqlab bo‘lmadi — ochiq joyda qayta urinib ko‘ring";
const ANIQLANMADI = "Joylashuvni aniqlab bo‘lmadi — qayta urinib ko‘ring";

/** Never fails: whatever goes wrong is an answer. */
export const lokatsiyaOl = (): Promise<LokatsiyaNatijasi> =>
  lokatsiyaOlYadro({
    ...joylashuv,
    // The system's question takes the app off the screen; the PIN lock must not take that for leaving.
    sora: () => tashqiAmal(joylashuv.sora),
  });

/** Reads the permission without asking for it. */
export const lokatsiyaRuxsatiBormi = (): Promise<boolean> =>
  joylashuv.ruxsat().then(
    (r) => r.berilgan,
    () => false,
  );

export async function lokatsiyaOlYadro(
  manba: LokatsiyaManbasi,
  kutishMs = VAQT_CHEKKASI_MS,
): Promise<LokatsiyaNatijasi> {
  try {
    const ruxsat = await manba.sora();
    if (!ruxsat.berilgan) return { tur: "rad", qaytaSorasa: ruxsat.qaytaSorasa === true };
    if (!(await manba.yoqilganmi().catch(() => true))) return { tur: "xato", xabar: OCHIQ_EMAS };
    const joy =
      okNatija(await vaqtBilan(manba.hozirgi(), kutishMs)) ??
      okNatija(await manba.oxirgi(OXIRGI_MAX_YOSH_MS).catch(() => null));
    if (!joy) return { tur: "xato", xabar: TOPILMADI };
    return { tur: "ok", ...joy, hudud: await hududNomi(manba, joy) };
  } catch {
    return { tur: "xato", xabar: ANIQLANMADI };
  }
}

/** A position that can be used, with an accuracy only where it means something. */
function okNatija(n: Nuqta | null): Nuqta | null {
  if (!n || !Number.isFinite(n.lat) || !Number.isFinite(n.lng)) return null;
  const aniq = n.aniqlik != null && Number.isFinite(n.aniqlik) && n.aniqlik >= 0;
  return { lat: n.lat, lng: n.lng, aniqlik: aniq ? n.aniqlik : null };
}

async function hududNomi(manba: LokatsiyaManbasi, joy: Nuqta): Promise<string | null> {
  const manzil = (await vaqtBilan(manba.hududlar(joy), HUDUD_KUTISH_MS))?.[0];
  const nom = manzil?.viloyat ?? manzil?.tuman ?? manzil?.shahar;
  return nom?.trim().slice(0, HUDUD_MAX) || null;
}

/** Null when the time is up or the request fails; the request itself goes on unheard. */
function vaqtBilan<T>(sorov: Promise<T>, ms: number): Promise<T | null> {
  return new Promise((hal) => {
    const taymerniOchir = vaqt.taymer(() => hal(null), ms);
    sorov.then(hal, () => hal(null)).finally(taymerniOchir);
  });
}
