/*
 * Ties write permissions to the view permissions they need and repairs a key list after an edit.
 * The map holds the pairs, and the exceptions record why other keys bring no view key. One
 * function reports the gaps in a list; the other closes each gap by adding the view key or
 * dropping the write key, within what the editor holds. One pass is enough, because no view key in
 * the map needs a further key.
 */
import { RUXSAT_KALITLARI, type RuxsatKaliti } from "./ruxsat";

/** Who may write must also see: the view key that each write key needs. */
export const RUXSAT_BOGLIQLIGI: Readonly<Partial<Record<RuxsatKaliti, readonly RuxsatKaliti[]>>> = {
  "broyler.qayd": ["broyler.korish"],
  "broyler.boshqarish": ["broyler.korish"],
  "hujjat.tuzatish": ["broyler.korish"],
  "vazifa.yozish": ["broyler.korish"],
  "yem.tahrir": ["broyler.korish"],
  "yem.bekor": ["broyler.korish"],
  "suv.tahrir": ["broyler.korish"],
  "suv.bekor": ["broyler.korish"],
  "nobud.tahrir": ["broyler.korish"],
  "nobud.bekor": ["broyler.korish"],
  "harorat.tahrir": ["olchov.korish"],
  "harorat.bekor": ["olchov.korish"],
  "vazn.tahrir": ["olchov.korish"],
  "vazn.bekor": ["olchov.korish"],
  "tuxum.yigim": ["tuxum.korish"],
  "poda.boshqarish": ["tuxum.korish"],
  "inkubator.yozish": ["inkubator.korish"],
  "inkubator.boshqarish": ["inkubator.korish"],
  "inkubator.taqsimlash": ["inkubator.korish"],
  "ombor.yozish": ["ombor.korish"],
  "ombor.tuzatish": ["ombor.korish"],
  "salomatlik.yozish": ["salomatlik.korish"],
};

/**
 * pul.korish is listed although no write key in the map brings it; PUL_IZOHI gives the reason.
 */
export const BOGLIQLIK_KORISH_KALITLARI: readonly RuxsatKaliti[] = [
  "broyler.korish",
  "tuxum.korish",
  "inkubator.korish",
  "ombor.korish",
  "olchov.korish",
  "salomatlik.korish",
  "pul.korish",
];

const PUL_IZOHI = "pul.korish opens the whole of the farm's finances; a cashier works without it.";

/** Keys that bring no view key with them, and why. */
export const BOGLIQLIK_ISTISNOLARI: Readonly<Partial<Record<RuxsatKaliti, string>>> = {
  "xojalik.hammasi": "A scope, not an action: it also shows farms that the user isn't assigned to.",
  "holding.korish": "Scope and view of the all-farms desk, where each section asks for its own key.",
  "xojalik.boshqarish": "Settings: the key itself also opens viewing.",
  "xona.boshqarish": "Settings: the key itself also opens viewing.",
  "xodim.boshqarish": "Management: there is no separate view key.",
  "ruxsat.boshqarish": "Needs xodim.boshqarish, a write key, and those are never given by themselves.",
  "hisobot.eksport": "Requires no action in the matrix; the server leaves money columns out by itself.",
  "xarid.yozish": "The purchase form opens with this key alone.",
  "xarid.tahrir": PUL_IZOHI,
  "xarid.bekor": PUL_IZOHI,
  "savdo.yozish": PUL_IZOHI,
  "savdo.bekor": PUL_IZOHI,
  "pul.yozish": PUL_IZOHI,
  "taminotchi.tolov": PUL_IZOHI,
  "xarajat.yozish": PUL_IZOHI,
  "xarajat.toifa": PUL_IZOHI,
  "xarajat.tahrir": PUL_IZOHI,
  "xarajat.bekor": PUL_IZOHI,
  "pul.oylik": PUL_IZOHI,
  "hamkor.boshqarish": PUL_IZOHI,
  "pul.hisob": PUL_IZOHI,
  "pul.otkazma": PUL_IZOHI,
  "pul.sverka": PUL_IZOHI,
  "pul.farq": PUL_IZOHI,
  "pul.ega": PUL_IZOHI,
  "pul.boshlangich": PUL_IZOHI,
  "moliya.bekor": PUL_IZOHI,
};

export function ruxsatBogliqlik(
  kalitlar: readonly string[],
): { kalit: RuxsatKaliti; yetishmaydi: RuxsatKaliti[] }[] {
  // The result follows the order of RUXSAT_KALITLARI, and keys unknown to that list are passed
  // over. A key with no entry in the map has nothing missing and drops out.
  return RUXSAT_KALITLARI.filter((kalit) => kalitlar.includes(kalit))
    .map((kalit) => ({
      kalit,
      yetishmaydi: (RUXSAT_BOGLIQLIGI[kalit] ?? []).filter((k) => !kalitlar.includes(k)),
    }))
    .filter((b) => b.yetishmaydi.length > 0);
}

/**
 * Keeps write and view keys together after a change: a write key switched on brings its view key, a view key
 * switched off takes its write keys along. Keys that the editor lacks stay as they are.
 */
export function bogliqlikQoll(
  kalitlar: readonly string[],
  { aktyorda, oldingi }: { aktyorda: readonly string[]; oldingi: readonly string[] },
): { kalitlar: string[]; qoshildi: string[]; olindi: string[] } {
  const natija = new Set(kalitlar);
  const qoshildi: string[] = [];
  const olindi: string[] = [];
  // The gaps are worked out once, from the list as it came in, so changes made in the loop don't
  // affect them.
  for (const { kalit, yetishmaydi } of ruxsatBogliqlik(kalitlar)) {
    if (!aktyorda.includes(kalit)) continue;
    // A view key found in the old list was switched off just now, so its write key goes:
    // ["broyler.korish", "broyler.qayd"] cut to ["broyler.qayd"] ends empty. The write key also
    // goes when the editor lacks the view key and so can't add it.
    if (yetishmaydi.some((k) => oldingi.includes(k) || !aktyorda.includes(k))) {
      natija.delete(kalit);
      olindi.push(kalit);
      continue;
    }
    for (const k of yetishmaydi) {
      // Two write keys may miss the same view key; it is added and reported once.
      if (natija.has(k)) continue;
      natija.add(k);
      qoshildi.push(k);
    }
  }
  return { kalitlar: [...natija].sort(), qoshildi, olindi };
}
