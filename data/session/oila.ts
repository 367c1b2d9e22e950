/** Retries of a sign-in that the server couldn't yet turn into a device session. */

export const OILA_QAYTA_MAKS = 5;
export const OILA_QAYTA_STANDART_MS = 60000;

export interface OilaKechikishi {
  /** The last failure was a 429. */
  cheklangan: boolean;
  /** Failures so far. */
  urinish: number;
  /** Time of the next try; null when no more will be made. */
  keyingi: number | null;
}

export function oilaKechikishKeyingi(
  oldingi: OilaKechikishi | null,
  kutish: number | null,
  hozir: number,
): OilaKechikishi {
  const urinish = (oldingi?.urinish ?? 0) + 1;
  return {
    cheklangan: kutish != null,
    urinish,
    keyingi: urinish > OILA_QAYTA_MAKS ? null : hozir + (kutish ?? OILA_QAYTA_STANDART_MS),
  };
}

export const ESKI_KIRISH_MATN =
  "Bu qurilma ro'yxatda ko'rinmaydi — ilovaning eski kirishi. Ilovani yangilab, qayta kiring.";

/** Why this device is missing from the list of devices. */
export function eskiKirishMatni(k: OilaKechikishi | null, hozir: number): string {
  if (!k) return ESKI_KIRISH_MATN;
  if (k.keyingi == null) return "Bu qurilma hali ro'yxatga qo'shilmadi — ilovani keyinroq qayta oching.";
  if (!k.cheklangan) return "Bu qurilma hali ro'yxatga qo'shilmadi — ulanish tiklangach o'zi qo'shiladi.";
  const daqiqa = Math.ceil(Math.max(0, k.keyingi - hozir) / 60000);
  const qachon = daqiqa > 0 ? `${daqiqa} daqiqadan keyin` : "birozdan keyin";
  return `Kirish urinishlari ko'payib ketdi — bu qurilma ro'yxatga ${qachon} o'zi qo'shiladi. Qayta kirish shart emas.`;
}
