import { vaqt } from "@/platform/vaqt";

/** How far a page is scrolled, and how high its content has to be to be scrolled there again. */
export interface Siljish {
  y: number;
  mazmun: number;
}

/** A page that hasn't grown for so long stays at its top: the user has begun to read. */
const QAYTISH_MS = 1500;

export type SiljishKuzatuvi = ReturnType<typeof siljishKuzatuvi>;

/**
 * Keeps the place of a page, and brings it back once when the page is drawn anew: in its first moments, and never
 * after the user has scrolled. What is drawn later in the same page, such as another tab of it, begins at its top.
 */
export function siljishKuzatuvi(joy: { siljish: Siljish | null }) {
  let gacha = Number.POSITIVE_INFINITY;
  const qaytishi = () => (vaqt.monoton() < gacha ? joy.siljish : null);
  const kut = () => {
    gacha = vaqt.monoton() + QAYTISH_MS;
  };
  let ketishda = joy.siljish;
  return {
    /** The app is put away; at midnight the page may load another day behind it, and stand at its top. */
    ketdi() {
      ketishda = joy.siljish;
    },
    /** The page is about to be drawn once more, and goes to where it stood as the app was put away. */
    qaytdi() {
      joy.siljish = ketishda;
      gacha = Number.POSITIVE_INFINITY;
    },
    tanaChizildi() {
      if (qaytishi()) kut();
      else joy.siljish = null;
    },
    surildi(y: number, oynaBoyi: number) {
      // A list that is taken off the screen while it still glides tells of one more scroll, in a window without height
      if (oynaBoyi === 0) return;
      // As long as its content is on its way, a page stands at its top by itself
      if (y <= 0 && qaytishi()) return;
      gacha = 0;
      joy.siljish = { y, mazmun: y + oynaBoyi };
    },
    /** How high the content has to become for the place to come back; 0 when none is waited for. */
    kutilganBoyi: () => qaytishi()?.mazmun ?? 0,
    /** The content is that high now: where to scroll to, null for nowhere. */
    osdi(mazmun: number): number | null {
      const joyi = qaytishi();
      if (!joyi) return null;
      // Heights come in whole pixels, offsets don't
      if (mazmun + 1 < joyi.mazmun) {
        kut();
        return null;
      }
      gacha = 0;
      return joyi.y;
    },
  };
}
