import { vaqt } from "@/platform/vaqt";

/**
 * A trip to a screen of the system that comes back: camera, gallery, share sheet, folder picker. The PIN lock
 * gives it time, or the half-made photo would meet a locked app.
 */
export const TASHQI_AMAL_OYNA_MS = 300_000;

let soni = 0;
let boshi = 0;

export async function tashqiAmal<T>(ish: () => Promise<T>, hozir: () => number = vaqt.hozir): Promise<T> {
  soni++;
  boshi = hozir();
  try {
    return await ish();
  } finally {
    soni--;
  }
}

export const tashqiAmalDavomida = (): boolean => soni > 0;

/** Whether leaving the foreground at this time belongs to such a trip. */
export function tashqiFonIzi(hozir: number): boolean {
  const otdi = hozir - boshi;
  return soni > 0 && otdi >= 0 && otdi <= TASHQI_AMAL_OYNA_MS;
}
