import type {
  Bildirishnoma,
  BildirishnomaJavobi,
  BildirishnomaRuxsati,
  IlovaKorinishi,
  UlanishHolati,
} from "./turlar";

/**
 * What the in-memory services share: one pretended device with its disk, secrets, clock and the process of
 * the app, which a test can let die after any step. Tests reach it through the testing folder.
 */
export interface XotiraTaymeri {
  tartib: number;
  /** On the monotonic clock. */
  muddat: number;
  ish: () => void;
  /** Belongs to the outside world (a server's delay), so it outlives the app's process. */
  tashqi: boolean;
}

function yangiQurilma() {
  return {
    /** Raised at each start of the app; what an older process still waits for never arrives. */
    jarayon: 0,
    tirik: true,
    /** Steps on the disk that the process still lives to see. */
    qolganQadam: Number.POSITIVE_INFINITY,
    /** Steps until one fails without harm to the process: the disk is full, the key store busy. */
    xatogacha: Number.POSITIVE_INFINITY,
    xatoSoni: 0,
    hujjatlar: new Map<string, string>(),
    /** Documents that the system still holds in memory: a power cut leaves them empty. */
    diskkacha: new Set<string>(),
    kesh: new Map<string, string>(),
    sirlar: new Map<string, { matn: string; himoya: string }>(),
    bildirishnomaRuxsati: {
      berilgan: true,
      qaytaSorashMumkin: true,
      soralmagan: false,
    } as BildirishnomaRuxsati,
    bosilgan: null as BildirishnomaJavobi | null,
    ulangan: true as UlanishHolati,
    korinish: "active" as IlovaKorinishi,
    /** By id, with the time at which each is to show. */
    rejalangan: new Map<string, Bildirishnoma & { vaqt: number }>(),
    korsatilgan: [] as Omit<Bildirishnoma, "id">[],
    // noon in Tashkent
    hozir: Date.UTC(2026, 0, 15, 7),
    monoton: 1_000_000,
    taymerlar: [] as XotiraTaymeri[],
    taymerSoni: 0,
    tasodif: urugli(1),
    kriptoTasodif: urugli(2),
  };
}

/** Uniform numbers in [0, 1), the same row for the same seed. */
export function urugli(urug: number): () => number {
  let a = urug >>> 0;
  return () => {
    a = (a + 0x6d2b79f5) >>> 0;
    let t = a;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

// Hangs on the global object: a test that loads the app's modules afresh to restart it keeps its disk.
const joy = globalThis as { __xotiraQurilma?: ReturnType<typeof yangiQurilma> };
joy.__xotiraQurilma ??= yangiQurilma();
export const qurilmaXotirasi = joy.__xotiraQurilma;

export function xotiraniNolla(): void {
  const jarayon = qurilmaXotirasi.jarayon + 1;
  Object.assign(qurilmaXotirasi, yangiQurilma(), { jarayon });
}

export const DISK_XATOSI = "diskda joy yo'q";

/** Called before each step that touches the disk; a dead process gets no further. */
export function qadam(): void {
  const q = qurilmaXotirasi;
  if (q.tirik && q.qolganQadam > 0) {
    q.qolganQadam--;
    if (q.xatogacha-- > 0) return;
    q.xatogacha = Number.POSITIVE_INFINITY;
    q.xatoSoni++;
    throw new Error(DISK_XATOSI);
  }
  q.tirik = false;
  throw new Error("jarayon to'xtagan");
}

/** A file is written in two steps, and replaced by deleting the old one first, as on the phone. */
export const xotiraDiski = {
  oqi(fayllar: Map<string, string>, nom: string): string | null {
    if (!qurilmaXotirasi.tirik) qadam();
    return fayllar.get(nom) ?? null;
  },
  yoz(fayllar: Map<string, string>, nom: string, matn: string): void {
    qadam();
    fayllar.set(nom, matn.slice(0, Math.floor(matn.length / 2)));
    qadam();
    fayllar.set(nom, matn);
  },
  kochir(fayllar: Map<string, string>, dan: string, ga: string): void {
    const matn = fayllar.get(dan);
    if (matn === undefined) throw new Error(`fayl yo'q: ${dan}`);
    if (fayllar.has(ga)) {
      qadam();
      fayllar.delete(ga);
    }
    qadam();
    fayllar.delete(dan);
    fayllar.set(ga, matn);
  },
  ochir(fayllar: Map<string, string>, nom: string): void {
    if (!qurilmaXotirasi.tirik || fayllar.has(nom)) qadam();
    fayllar.delete(nom);
  },
};

/** Those who listen to an event of the system. The listeners of a dead process hear nothing more. */
export function tinglovchilar<T>() {
  const royxat = new Set<{ ish: (xabar: T) => void; jarayon: number }>();
  return {
    qosh(ish: (xabar: T) => void): () => void {
      const t = { ish, jarayon: qurilmaXotirasi.jarayon };
      royxat.add(t);
      return () => royxat.delete(t);
    },
    ayt(xabar: T): void {
      for (const t of [...royxat]) {
        if (t.jarayon !== qurilmaXotirasi.jarayon) royxat.delete(t);
        else if (qurilmaXotirasi.tirik) t.ish(xabar);
      }
    },
  };
}
