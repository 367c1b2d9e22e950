import { DISK_XATOSI, qurilmaXotirasi as q, xotiraniNolla } from "@/platform/xotira";
import { soat } from "./soat";

/**
 * The disk of the in-memory services, and the death of the app's process. Writing a file takes two steps (half
 * of it, all of it), a move over a present file two (deletion, renaming), a deletion or a change of a secret
 * one.
 */
export const fayllar = {
  /** A new device: nothing on the disk, no secrets, no timers, the clock at its start. For `beforeEach`. */
  nolla: xotiraniNolla,
  /** The process dies instead of taking step `n` from now (0: the very next one); each later call throws. */
  olimQoy(n: number): void {
    q.qolganQadam = n;
  },
  /** Step `n` from now fails, once; the app lives on. */
  xatoQoy(n: number): void {
    q.xatogacha = n;
  },
  /** How many steps have failed so. */
  xatoSoni: () => q.xatoSoni,
  /** Whether an error is such a step's, or was made of one. */
  xatosimi: (e: unknown): boolean =>
    e instanceof Error && (e.message === DISK_XATOSI || fayllar.xatosimi(e.cause)),
  tirikmi: () => q.tirik,
  /**
   * The app is opened again: the disk as the dead process left it, its timers gone, its answers never to
   * arrive. Rebuild the app's own objects after this.
   */
  async qaytaOch(): Promise<void> {
    q.tirik = false;
    await soat.tin();
    q.jarayon++;
    q.taymerlar = q.taymerlar.filter((t) => t.tashqi);
    q.qolganQadam = Number.POSITIVE_INFINITY;
    q.tirik = true;
  },
  /** The battery died: of what wasn't out on the disk yet only the names are left. */
  tokUz(): void {
    for (const nom of q.diskkacha) if (q.hujjatlar.has(nom)) q.hujjatlar.set(nom, "");
    q.diskkacha.clear();
  },
  /** What lies there now, by name; a test may put in or damage what it likes. */
  get hujjatlar() {
    return q.hujjatlar;
  },
  get kesh() {
    return q.kesh;
  },
  get sirlar() {
    return q.sirlar;
  },
};
