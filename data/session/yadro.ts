import { BOSH_HOLAT, type Holat } from "./holat";

/**
 * What the parts of the session share: its state, the way out, and two counters that keep late results out.
 * `avlod` moves whenever a start, a sign-out or a new credential makes the steps before it void; `shaxs` only when
 * somebody signs in or out, and then nothing of before may be repeated.
 */
export class SessiyaYadrosi {
  h: Holat = BOSH_HOLAT;
  avlod = 0;
  shaxs = 0;
  private chiqish: Promise<void> | null = null;

  constructor(
    /** Hears of each change, with the state before it. */
    private readonly ozgardi: (eski: Holat) => void,
    private readonly chiqar: () => Promise<void>,
  ) {}

  /** The only way to change the state. */
  ornat(qism: Partial<Holat>): void {
    const eski = this.h;
    this.h = { ...eski, ...qism };
    this.ozgardi(eski);
  }

  /** From here on nothing that was begun before may act. */
  yangiShaxs(): number {
    this.shaxs++;
    return ++this.avlod;
  }

  /** One sign-out at a time. */
  readonly chiq = (): Promise<void> => {
    this.chiqish ??= this.chiqar().finally(() => {
      this.chiqish = null;
    });
    return this.chiqish;
  };

  readonly chiqilyaptimi = (): boolean => this.chiqish != null;
}
