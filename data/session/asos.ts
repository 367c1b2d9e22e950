import { ilovaHolati } from "@/platform/ilovaHolati";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { navbatKalit } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { almashishdaTozala } from "../cache/fonNavbat";
import { onlaynYangilaIshga } from "../cache/onlaynYangila";
import { type SorovFn, sorov } from "../net/sorov";
import { tarmoqHozirOflaynmi, tarmoqOnlaynBolganda } from "../net/tarmoq";
import { ApiXato } from "../net/xato";
import { bekorYuborgichYarat } from "./bekor";
import { type BoshlashNatijasi, sessiyaniBoshla } from "./boshla";
import { chiqishOldiSanagichQosh } from "./chiqishOldi";
import { sessiyaDiskYarat } from "./disk";
import { BOSH_HOLAT, type Holat, menTekshir } from "./holat";
import { sid } from "./jeton";
import { oilaKechikishKeyingi } from "./oila";
import { postFnYarat } from "./post";
import type { MenJavobi } from "./qaror";
import { proaktivYangila, type QaytaNazorati, qaytaUrinib, yangilashKechikishi } from "./qayta";
import { SessiyaKeshi } from "./sessiyaKeshi";
import { type Sorovlar, sorovlarYasa } from "./sorovlar";
import type { SessiyaQiymati } from "./turlar";
import { type YangilashNatijasi, yangilagichYarat } from "./yangilagich";

/** What the session asks of its neighbours. */
export interface Qoshnilar {
  /** The description of this phone for a new device session. */
  meta(): Promise<object | null>;
  /** Unsent records of a queue. */
  navbatSoni(ega: NavbatKaliti): number;
  /** What else of the user goes at sign-out: reminders, files, filters. */
  chiqishdaTozala: readonly (() => unknown)[];
}

/** A phone clock far ahead makes every new token look expired: it must not be renewed in a ring. */
const TETIK_ORALIQ_MS = 60_000;

const parolKerakXatosimi = (xato: unknown): boolean =>
  xato instanceof ApiXato && xato.status === 403 && xato.kod === "PAROL_ALMASHTIRISH_KERAK";

/**
 * The signed-in identity and everything that follows it by itself: timers, the cache, the request functions.
 * Two counters keep late results out. `avlod` moves whenever a start, a sign-out or a new credential makes the
 * steps before it void; `shaxs` only when somebody signs in or out, and then nothing of before may be repeated.
 */
export abstract class SessiyaAsosi {
  protected h: Holat = BOSH_HOLAT;
  protected avlod = 0;
  protected shaxs = 0;
  protected chiqish: Promise<void> | null = null;

  protected readonly disk = sessiyaDiskYarat(sirlar);
  protected readonly post = postFnYarat(sorov);
  protected readonly y = yangilagichYarat(this.disk, this.post, vaqt);
  private readonly bekorlar = bekorYuborgichYarat(
    this.disk,
    (tana) => this.post("/auth/bekor", { tana }),
    vaqt,
  );

  protected readonly kesh = new SessiyaKeshi(() => this.xabarBer());
  private almashuv: Promise<BoshlashNatijasi> | null = null;
  private menSorovi = 0;
  private menQabuli = 0;
  private oxirgiTetik = Number.NEGATIVE_INFINITY;
  private xojalikBekor = new AbortController();
  private yangilashTaymeri: (() => void) | null = null;
  private oilaTaymeri: (() => void) | null = null;

  private sorovlar: { kalit: unknown[]; s: Sorovlar } | null = null;
  private korinish: SessiyaQiymati | null = null;
  private readonly obunachilar = new Set<() => void>();

  constructor(protected readonly q: Qoshnilar) {}

  /** The operations, which never change. */
  protected abstract readonly amallar: Omit<
    SessiyaQiymati,
    keyof Sorovlar | "kesh" | "keshIzi" | Exclude<keyof Holat, "token">
  >;
  abstract chiq(): Promise<void>;
  protected abstract boshla(): Promise<void>;

  readonly obuna = (ish: () => void): (() => void) => {
    this.obunachilar.add(ish);
    return () => {
      this.obunachilar.delete(ish);
    };
  };

  readonly qiymat = (): SessiyaQiymati => {
    this.korinish ??= this.qiymatYasa();
    return this.korinish;
  };

  /** Begins the service; the answer ends it and lets go of every timer and listener. */
  readonly ula = (): (() => void) => {
    this.ornat(BOSH_HOLAT);
    const uzgichlar = [
      tarmoqOnlaynBolganda(() => {
        void this.bekorlarniYubor();
        this.tetik();
        onlaynYangilaIshga();
      }),
      ilovaHolati.tingla((holat) => {
        if (holat === "active") this.tetik();
      }),
      chiqishOldiSanagichQosh(() => {
        const ega = navbatKalit(this.h.men, this.h.xojalikId);
        return ega ? this.q.navbatSoni(ega) : 0;
      }),
    ];
    void this.boshla();
    return () => {
      this.avlod++;
      for (const uz of uzgichlar) uz();
      this.ornat(BOSH_HOLAT);
    };
  };

  /** The only way to change the state: what depends on it follows here. */
  protected ornat(qism: Partial<Holat>): void {
    const eski = this.h;
    this.h = { ...eski, ...qism };
    const { token, men, xojalikId, holat, parolKerak, oilaKechikish } = this.h;
    if (xojalikId !== eski.xojalikId) {
      this.xojalikBekor.abort();
      this.xojalikBekor = new AbortController();
      if (eski.xojalikId !== null) almashishdaTozala();
    }
    if (parolKerak && !eski.parolKerak) this.kesh.menOchir();
    if (men !== eski.men || xojalikId !== eski.xojalikId || token !== eski.token)
      this.kesh.kuzat(men, xojalikId, token);
    if (token !== eski.token || holat !== eski.holat) this.yangilashniRejala();
    if (token !== eski.token || oilaKechikish !== eski.oilaKechikish) this.oilaniRejala();
    this.xabarBer();
  }

  protected xabarBer(): void {
    const yangi = this.qiymatYasa();
    const eski = this.korinish;
    const kalitlar = Object.keys(yangi) as (keyof SessiyaQiymati)[];
    if (eski && kalitlar.every((k) => Object.is(eski[k], yangi[k]))) return;
    this.korinish = yangi;
    for (const ish of [...this.obunachilar]) ish();
  }

  private qiymatYasa(): SessiyaQiymati {
    const { token: _, ...korinadigan } = this.h;
    return {
      ...korinadigan,
      ...this.amallar,
      ...this.sorovlarniOl(),
      kesh: this.kesh.ega,
      keshIzi: this.kesh.iz,
    };
  }

  // ---- requests

  /** Made anew for every token and farm, so that the screens load again. */
  private sorovlarniOl(): Sorovlar {
    const { token, xojalikId } = this.h;
    const { shaxs } = this;
    const kalit = [token, xojalikId, shaxs];
    if (this.sorovlar?.kalit.every((x, i) => x === kalit[i])) return this.sorovlar.s;
    const s = sorovlarYasa({
      token,
      xojalikId,
      signal: this.xojalikBekor.signal,
      shaxsOzgarmadimi: () => shaxs === this.shaxs,
      chiqilyaptimi: () => this.chiqish !== null,
      sorov: this.ichkiSorov,
    });
    this.sorovlar = { kalit, s };
    return s;
  }

  /** With the present token; the farm is the caller's to name. */
  protected readonly ichkiSorov: SorovFn = async (usul, yol, s) => {
    const g = this.avlod;
    const { token } = this.h;
    const yubor = (t: string | null) => sorov(usul, yol, { ...s, token: t });
    try {
      return await (token === null ? yubor(null) : qaytaUrinib(yubor, token, this.nazorat()));
    } catch (xato) {
      if (parolKerakXatosimi(xato) && g === this.avlod) this.ornat({ parolKerak: true });
      throw xato;
    }
  };

  protected nazorat(): QaytaNazorati {
    const { avlod: g, shaxs } = this;
    return {
      joriyToken: () => this.y.holat()?.token ?? null,
      yangila: this.yangila,
      tokenQoy: (token) => {
        if (g === this.avlod) this.ornat({ token });
      },
      chiq: async () => {
        if (g === this.avlod) await this.chiq();
      },
      shaxsOzgarmadimi: () => shaxs === this.shaxs,
    };
  }

  /** The server drops a login token as it trades it, so a refused request waits for a trade under way first. */
  protected readonly yangila = async (): Promise<YangilashNatijasi> => {
    const natija = await this.almashuv?.catch(() => null);
    if (natija?.tur === "token" && sid(natija.token) !== null) return { tur: "ok", token: natija.token };
    return this.y.yangila();
  };

  /** Trades a login token for a device session, or takes the ready one that a registration gave. */
  protected yuksaltir(token: string, juftJavobi?: unknown): Promise<BoshlashNatijasi> {
    const g = this.avlod;
    const kontekst = {
      post: this.post,
      disk: this.disk,
      y: this.y,
      meta: this.q.meta,
      oilaNatija: (natija: { retryAfterMs: number | null } | null) => {
        if (g !== this.avlod) return;
        const { oilaKechikish } = this.h;
        const keyingi = natija && oilaKechikishKeyingi(oilaKechikish, natija.retryAfterMs, vaqt.hozir());
        this.ornat({ oilaKechikish: keyingi });
      },
    };
    const ish = sessiyaniBoshla(kontekst, token, juftJavobi);
    this.almashuv = ish;
    const tugat = () => {
      if (this.almashuv === ish) this.almashuv = null;
    };
    ish.then(tugat, tugat);
    return ish;
  }

  /** Takes over what a trade or a renewal in the background came to; null: nothing new. */
  protected async fonNatijasi(
    qadam: Promise<BoshlashNatijasi | null>,
    token: string,
    g: number,
  ): Promise<void> {
    const natija = await qadam.catch(() => null);
    if (natija === null || g !== this.avlod) return;
    if (natija.tur === "rad") return this.chiq();
    if (natija.tur === "parol") this.ornat({ parolKerak: true });
    // another renewal may have come since
    const yangi = this.y.holat()?.token ?? natija.token;
    if (yangi === token) return;
    await this.kesh.qaytaBogla(token, yangi);
    if (g === this.avlod) this.ornat({ token: yangi });
  }

  protected async bekorlarniYubor(): Promise<void> {
    if (!tarmoqHozirOflaynmi()) await this.bekorlar.yubor().catch(() => {});
  }

  // ---- profile

  protected readonly menOl = async (token: string): Promise<MenJavobi> => {
    let sana: number | null = null;
    const javob = await sorov("GET", "/men", {
      token,
      javobKuzat: (bosh) => {
        sana = bosh.sana;
      },
    });
    return { men: menTekshir(javob), sana };
  };

  /** Reads the profile; `token` of the answer is the one that worked. */
  protected async menniOl(token: string): Promise<MenJavobi & { token: string }> {
    let oxirgi = token;
    const javob = await qaytaUrinib(
      (t) => {
        oxirgi = t;
        return this.menOl(t);
      },
      token,
      this.nazorat(),
    );
    return { ...javob, token: oxirgi };
  }

  /** Numbers a profile read; the answer tells whether a later one has been taken over meanwhile. */
  protected menNavbati(): () => boolean {
    const tartib = ++this.menSorovi;
    return () => {
      if (tartib < this.menQabuli) return false;
      this.menQabuli = tartib;
      return true;
    };
  }

  // ---- timers

  private yangilashniRejala(): void {
    this.yangilashTaymeri?.();
    this.yangilashTaymeri = null;
    if (this.h.holat !== "kirilgan" || this.h.token === null) return;
    const ms = yangilashKechikishi(this.y.holat()?.tokenMuddat ?? null, vaqt.hozir());
    if (ms !== null) this.yangilashTaymeri = vaqt.taymer(() => this.tetik(), ms);
  }

  /** Renews the access token ahead of its expiry. */
  private tetik(): void {
    if (this.h.holat !== "kirilgan" || this.h.token === null || this.chiqish) return;
    if (vaqt.monoton() - this.oxirgiTetik < TETIK_ORALIQ_MS) return;
    const n = this.nazorat();
    const tokenQoy = (token: string) => {
      this.oxirgiTetik = vaqt.monoton();
      n.tokenQoy(token);
    };
    void proaktivYangila({ ...n, tokenQoy, oflaynmi: tarmoqHozirOflaynmi, kerakmi: this.y.kerakmi }).catch(
      () => {},
    );
  }

  private oilaniRejala(): void {
    this.oilaTaymeri?.();
    this.oilaTaymeri = null;
    const keyingi = this.h.oilaKechikish?.keyingi ?? null;
    if (keyingi === null || this.h.token === null) return;
    this.oilaTaymeri = vaqt.taymer(() => this.oilaTetigi(), Math.max(0, keyingi - vaqt.hozir()));
  }

  /** Tries the trade of a login token again. */
  private oilaTetigi(): void {
    const { token, oilaKechikish } = this.h;
    if (token === null || this.chiqish || this.almashuv) return;
    if (sid(token) !== null) this.ornat({ oilaKechikish: null });
    else if (tarmoqHozirOflaynmi())
      this.ornat({ oilaKechikish: oilaKechikishKeyingi(oilaKechikish, null, vaqt.hozir()) });
    else void this.fonNatijasi(this.yuksaltir(token), token, this.avlod).catch(() => {});
  }
}
