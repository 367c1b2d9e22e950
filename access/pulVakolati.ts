import { BOLIMLAR, katakAlmashtir, katakHolati } from "./matritsa";
import type { RuxsatKaliti } from "./ruxsat";

/** One switch of the money permission screen; group 1 is the day's cash work, 2 corrections and control. */
export interface PulVakolati {
  kalit: RuxsatKaliti;
  nom: string;
  izoh: string | null;
  guruh: 1 | 2;
}

export const PUL_VAKOLATLARI: readonly PulVakolati[] = [
  { kalit: "pul.korish", nom: "Qoldiqni koʻrish", izoh: null, guruh: 1 },
  { kalit: "pul.yozish", nom: "Pul qabul qilish", izoh: null, guruh: 1 },
  { kalit: "taminotchi.tolov", nom: "Toʻlov kiritish", izoh: null, guruh: 1 },
  { kalit: "pul.otkazma", nom: "Oʻtkazma qilish", izoh: null, guruh: 1 },
  { kalit: "moliya.bekor", nom: "Hujjatni bekor qilish", izoh: null, guruh: 2 },
  { kalit: "savdo.bekor", nom: "Sotuvni bekor qilish", izoh: null, guruh: 2 },
  { kalit: "pul.boshlangich", nom: "Boshlangʻich qoldiq", izoh: null, guruh: 2 },
  { kalit: "pul.sverka", nom: "Kassa farqini tasdiqlash", izoh: null, guruh: 2 },
];

/** Audit events that belong to money. */
export const PUL_AUDIT_TURLARI = [
  "HISOB_YARATILDI",
  "HISOB_TAHRIR",
  "HISOB_ARXIV",
  "PUL_RUXSAT",
  "OY_YOPISH",
  "OY_OCHISH",
  "FARQ_TASDIQ",
  "PUL_BEKOR",
  "SOTUV_BEKOR",
  "BOSHLANGICH_KIRITILDI",
] as const;

const toplam = (kalitlar: Iterable<string>) => [...new Set(kalitlar)].sort();

/** The first section with the key, and all its actions that list it. */
function joyi(kalit: RuxsatKaliti) {
  for (const bolim of BOLIMLAR) {
    const amallar = bolim.amallar.filter((a) => a.kalitlar.includes(kalit));
    if (amallar[0]) return { bolim: bolim.kalit, amallar, birinchi: amallar[0] };
  }
  throw new Error(`Matritsada yo'q kalit: ${kalit}`);
}

/** One money switch: its own key and what the matrix requires of it, never its siblings in the same cell. */
export function pulVakolatAlmashtir(
  kalitlar: readonly string[],
  kalit: RuxsatKaliti,
  yoqilsin: boolean,
): string[] {
  const { bolim, amallar, birinchi } = joyi(kalit);
  if (yoqilsin) {
    const qoshni = birinchi.kalitlar.filter((k) => k !== kalit && !kalitlar.includes(k));
    return katakAlmashtir(kalitlar, bolim, birinchi.amal, true).filter(
      (k) => !(qoshni as readonly string[]).includes(k),
    );
  }
  let natija = toplam(kalitlar).filter((k) => k !== kalit);
  for (const { amal } of amallar) {
    if (katakHolati(natija, bolim, amal) === "yoq") natija = katakAlmashtir(natija, bolim, amal, false);
  }
  return natija;
}

/** The granter must hold every key that the flip would give or take. */
export function pulVakolatBerishMumkin(
  beruvchi: readonly string[],
  oluvchi: readonly string[],
  kalit: RuxsatKaliti,
): boolean {
  const bor = oluvchi.includes(kalit);
  const keyin = pulVakolatAlmashtir(oluvchi, kalit, !bor);
  const farq = bor ? oluvchi.filter((k) => !keyin.includes(k)) : keyin.filter((k) => !oluvchi.includes(k));
  return farq.length > 0 && farq.every((k) => beruvchi.includes(k));
}

export function kalitlarOzgardimi(a: readonly string[], b: readonly string[]): boolean {
  return toplam(a).join() !== toplam(b).join();
}

/** Sum of opening balances; null when an entry or the sum can't be exact. */
export function boshlangichJami(summalar: readonly (number | null | undefined)[]): number | null {
  let jami = 0;
  for (const summa of summalar) {
    if (summa == null) continue;
    jami += summa;
    if (!Number.isSafeInteger(summa) || !Number.isSafeInteger(jami)) return null;
  }
  return jami;
}

export function pulRuxsatKesimi(kalitlar: readonly string[]): string[] {
  return toplam(kalitlar.filter((k) => k.startsWith("pul.") || PUL_VAKOLATLARI.some((v) => v.kalit === k)));
}
