import type { Javobsizlar } from "@/data/net/javobsizlar";
import { type ApiXato, yozuvJavobsizmi, yozuvNoaniqmi, yozuvRadEtildimi } from "@/data/net/xato";
import { vaqt } from "@/platform/vaqt";
import { idemTanaFarqmi } from "@/ui/kit/yuborishXatosi";

/**
 * What a write does when it arrives twice. "qoyadi" sets values (a name, a colour, a right, a state): twice is as
 * good as once. "qoshadi" adds or moves something (money, birds, stock, a person): twice is a false record.
 */
export type YozuvTuri = "qoyadi" | "qoshadi";

export interface Yozuv {
  yol: string;
  /** What is sent, or whatever tells it apart from another: of a photo its address on the phone will do. */
  tana: unknown;
  /** For writes that add, where the path doesn't say to whom: the house that only the body names. */
  nishon?: string | null;
}

/** `javobsiz`: an earlier press under this key went unanswered. */
type Yuborish<T> = (kalit: string, javobsiz: boolean) => Promise<T>;

interface Qayd {
  kalit: string;
  /** The bodies sent under it. */
  imzolar: Set<string>;
  /** A press under this key went unanswered: the write may stand, or still arrive. */
  noaniq: boolean;
}

/** The server has answered for the key: it took no such write, or holds it with another body. */
export const javobmi = (xato: unknown): boolean => yozuvRadEtildimi(xato) || idemTanaFarqmi(xato);

/** A press has failed: may its write stand, or that of the press before it, which was so already (`oldin`)? */
export const javobsizmi = (xato: unknown, oldin: boolean): boolean =>
  yozuvJavobsizmi(xato) || (oldin && !javobmi(xato));

/** Who was told "not saved" types it anew within this time; later the very same is another record. */
const QAYTA_TERISH_MS = 3_600_000;

/** The idempotency keys of one kind of write of one form. */
export class YozuvKalitlari {
  private readonly qaydlar = new Map<string, Qayd>();
  private urinish: Promise<void> | null = null;
  /** The key of the last press. */
  oxirgi?: string;

  constructor(
    private readonly tur: YozuvTuri,
    private readonly yasa: () => string,
    /** A plain refusal, too, ends a key. */
    private readonly radYangilar = false,
    /** The unanswered ones of the farm, which outlive the form. */
    private readonly javobsizlar: Javobsizlar = new Map(),
  ) {}

  /** Sends a write under its key: the old one for a repeat, a new one for another write. */
  async yubor<T>(yozuv: Yozuv, yoz: Yuborish<T>): Promise<T> {
    const joy = JSON.stringify([yozuv.yol, yozuv.nishon]);
    const imzo = JSON.stringify(yozuv.tana) ?? "";
    const qayd = this.qayd(joy, imzo);
    this.oxirgi = qayd.kalit;
    // The server has answered for this key: that ends it for every figure that was sent under it
    const javobKeldi = () => {
      for (const [iz, { kalit }] of this.javobsizlar) if (kalit === qayd.kalit) this.javobsizlar.delete(iz);
    };
    const unut = () => {
      if (this.qaydlar.get(joy) === qayd) this.qaydlar.delete(joy);
    };
    try {
      const natija = await yoz(qayd.kalit, qayd.noaniq);
      javobKeldi();
      unut();
      return natija;
    } catch (xato) {
      if (javobmi(xato)) javobKeldi();
      if (idemTanaFarqmi(xato)) {
        // The server holds another body than this one
        qayd.noaniq = true;
        qayd.imzolar.delete(imzo);
      } else if (yozuvNoaniqmi(xato)) {
        qayd.noaniq = true;
        if (this.tur === "qoshadi")
          this.javobsizlar.set(joy + imzo, { kalit: qayd.kalit, yol: yozuv.yol, lahza: vaqt.hozir() });
      } else if (yozuvRadEtildimi(xato) && this.radYangilar && !qayd.noaniq) unut();
      throw xato;
    }
  }

  /** The press that is on its way, or the last one if it went unanswered. */
  get kutilayotgan(): Promise<void> | null {
    return this.urinish;
  }

  kuzat(urinish: Promise<void>): Promise<void> {
    this.urinish = urinish;
    const unut = () => {
      if (this.urinish === urinish) this.urinish = null;
    };
    urinish.then(unut, (xato) => {
      if (!yozuvNoaniqmi(xato)) unut();
    });
    return urinish;
  }

  /**
   * The write has its end: the user was asked about a refusal, or the record turned up in a list. The very same once
   * more is another write.
   */
  unut({ yol, nishon }: Pick<Yozuv, "yol" | "nishon">): void {
    const joy = JSON.stringify([yol, nishon]);
    this.qaydlar.delete(joy);
    for (const iz of this.javobsizlar.keys()) if (iz.startsWith(joy)) this.javobsizlar.delete(iz);
    this.urinish = null;
  }

  /** The form begins another record. To add the very same one is still the repeat of a lost one. */
  boshqaYozuv(): void {
    // Somebody may have set it back meanwhile: the old key would answer "done" and do nothing
    if (this.tur === "qoyadi") this.qaydlar.clear();
    this.urinish = null;
    for (const qayd of this.qaydlar.values()) qayd.noaniq = false;
  }

  private qayd(joy: string, imzo: string): Qayd {
    const eski = this.qaydlar.get(joy);
    if (eski && (eski.imzolar.has(imzo) || (this.tur === "qoshadi" && eski.noaniq))) {
      eski.imzolar.add(imzo);
      return eski;
    }
    // On, off, on again: the first key would give its stored answer and switch nothing
    if (this.tur === "qoyadi") this.qaydlar.clear();
    const javobsiz = this.javobsizlar.get(joy + imzo);
    const qaytami = javobsiz != null && vaqt.hozir() - javobsiz.lahza < QAYTA_TERISH_MS;
    const kalit = qaytami ? javobsiz.kalit : this.yasa();
    const yangi = { kalit, imzolar: new Set([imzo]), noaniq: false };
    this.qaydlar.set(joy, yangi);
    return yangi;
  }
}

export interface YozuvBosqichlari<T> {
  /** After the write is accepted or queued: reload, close the page. It can't fail the submit. */
  keyin?: (natija: T) => unknown;
  /** A refusal: true when the form answers it with a dialog of its own, whose confirmed write is another one. */
  rad?: (xato: ApiXato) => boolean;
}

/** The toast waits for the page to close and the list to load again, but no longer than this. */
const KAPSULA_KUTISHI_MS = 1000;

/** One press from the key to the end. `saqlandi` tells the user; it isn't called after a refusal, handled or not. */
export async function yozuvniBajar<T>(
  kalitlar: YozuvKalitlari,
  yozuv: Yozuv,
  yubor: Yuborish<T>,
  { keyin, rad }: YozuvBosqichlari<T>,
  saqlandi: (natija: T) => void,
): Promise<void> {
  let natija: T;
  try {
    natija = await kalitlar.yubor(yozuv, yubor);
  } catch (xato) {
    if (!yozuvRadEtildimi(xato) || !rad?.(xato as ApiXato)) throw xato;
    kalitlar.unut(yozuv);
    return;
  }
  // The write stands; of what fails from here on the page shows its own trouble
  const tugashi = (async () => keyin?.(natija))().catch(() => {});
  let toxtat = () => {};
  const muddat = new Promise<void>((hal) => {
    toxtat = vaqt.taymer(hal, KAPSULA_KUTISHI_MS);
  });
  await Promise.race([tugashi, muddat]);
  toxtat();
  saqlandi(natija);
  await tugashi;
}
