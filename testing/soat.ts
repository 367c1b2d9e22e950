import { qurilmaXotirasi as q, urugli } from "@/platform/xotira";

// Taken before a test could replace the global timers.
const keyingiAylanish = setImmediate;

/** What happens outside the phone, such as a server at work. */
let tashqiIshlar = 0;

/** The clock of the in-memory `vaqt`: it stands still until a test moves it. */
export const soat = {
  /** Lets `ms` pass: due timers run in order, and what they started settles before the next one. */
  async sur(ms: number): Promise<void> {
    const oxir = q.monoton + ms;
    await soat.tin();
    for (;;) {
      const t = q.taymerlar.filter((x) => x.muddat <= oxir).sort(tartibda)[0];
      if (!t) break;
      otkaz(Math.max(0, t.muddat - q.monoton));
      q.taymerlar = q.taymerlar.filter((x) => x !== t);
      t.ish();
      await soat.tin();
    }
    otkaz(oxir - q.monoton);
  },
  /** Lets everything that waits for no timer settle. */
  async tin(): Promise<void> {
    do await new Promise<void>((hal) => keyingiAylanish(hal));
    while (tashqiIshlar > 0);
  },
  /** The clock waits for work that needs turns of its own. */
  async kutsin<T>(ish: Promise<T>): Promise<T> {
    tashqiIshlar++;
    try {
      return await ish;
    } finally {
      tashqiIshlar--;
    }
  },
  /** The phone sleeps: time passes, no timer runs until the clock is moved next. */
  uxla: (ms: number) => otkaz(ms),
  /** Somebody sets the wall clock; the monotonic one doesn't notice. */
  qoy(hozir: number): void {
    q.hozir = hozir;
  },
  /** Timers of the app still to come. */
  taymerSoni: () => q.taymerlar.filter((t) => !t.tashqi).length,
  /** Fixes the random numbers: one value for ever, or a row that starts at a seed. */
  tasodif(x: { qiymat: number } | { urug: number }): void {
    q.tasodif = "qiymat" in x ? () => x.qiymat : urugli(x.urug);
    if ("urug" in x) q.kriptoTasodif = urugli(x.urug ^ 0x5bd1e995);
  },
};

function otkaz(ms: number): void {
  q.hozir += ms;
  q.monoton += ms;
}

const tartibda = (a: { muddat: number; tartib: number }, b: { muddat: number; tartib: number }) =>
  a.muddat - b.muddat || a.tartib - b.tartib;
