import { oraliq } from "@/ui/theme/tokenlar";

/** Top and bottom of something on screen, in window coordinates. */
export interface Bolak {
  tepa: number;
  past: number;
}

/** Free room kept above and below a field that is brought into view. */
export const KORINISH_CHETI = oraliq.md;
const ENG_KOP_KEYINGI = 160;

/** Room below the focused field for about two more of its height, so that the user sees what comes next. */
export function keyingiMaydonChet(boyi: number, chet: number): number {
  return boyi > 0 ? Math.min(Math.round(2 * boyi) + chet, ENG_KOP_KEYINGI) : 0;
}

/** How far the keyboard covers something that ends at `past`. */
export function klaviaturaKesishmasi(past: number, klaviaturaTepa: number | null): number {
  return klaviaturaTepa == null ? 0 : Math.max(0, Math.round(past - klaviaturaTepa));
}

/** How far the content has to scroll to show the field: up when positive, down when negative. */
export function korinishSiljishi(
  maydon: Bolak,
  ramka: Bolak,
  klaviaturaTepa: number | null,
  chet: number,
  keyingi = 0,
): number {
  const past = Math.min(ramka.past, klaviaturaTepa ?? Number.POSITIVE_INFINITY) - chet;
  const tepa = ramka.tepa + chet;
  if (past <= tepa) return 0;
  const kerak = maydon.past + Math.max(0, keyingi);
  // The field's own top stays in sight, whatever comes below it.
  if (kerak > past) return Math.min(kerak - past, maydon.tepa - tepa);
  return maydon.tepa < tepa ? maydon.tepa - tepa : 0;
}
