import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { type SorovFn, sorov } from "../net/sorov";
import { tarmoqHozirOflaynmi } from "../net/tarmoq";
import { ApiXato } from "../net/xato";
import { bekorYuborgichYarat } from "./bekor";
import { type BoshlashNatijasi, sessiyaniBoshla } from "./boshla";
import { sessiyaDiskYarat } from "./disk";
import type { Holat } from "./holat";
import { sid } from "./jeton";
import { oilaKechikishKeyingi } from "./oila";
import { postFnYarat } from "./post";
import { proaktivYangila, type QaytaNazorati, qaytaUrinib, yangilashKechikishi } from "./qayta";
import type { SessiyaKeshi } from "./sessiyaKeshi";
import type { SessiyaYadrosi } from "./yadro";
import { type YangilashNatijasi, yangilagichYarat } from "./yangilagich";

/** A phone clock far ahead makes every new token look expired: it must not be renewed in a ring. */
const TETIK_ORALIQ_MS = 60_000;

const parolKerakXatosimi = (xato: unknown): boolean =>
  xato instanceof ApiXato && xato.status === 403 && xato.kod === "PAROL_ALMASHTIRISH_KERAK";

/** The credential: requests under it, its renewal ahead of time, and a login token's trade for a device session. */
export class SessiyaJetonlari {
  readonly disk = sessiyaDiskYarat(sirlar);
  private readonly post = postFnYarat(sorov);
  readonly y = yangilagichYarat(this.disk, this.post, vaqt);
  private readonly bekorlar = bekorYuborgichYarat(
    this.disk,
    (tana) => this.post("/auth/bekor", { tana }),
    vaqt,
  );
  private almashuv: Promise<BoshlashNatijasi> | null = null;
  private oxirgiTetik = Number.NEGATIVE_INFINITY;
  private yangilashTaymeri: (() => void) | null = null;
  private oilaTaymeri: (() => void) | null = null;

  constructor(
    private readonly s: SessiyaYadrosi,
    private readonly kesh: SessiyaKeshi,
    /** The description of this phone for a new device session. */
    private readonly meta: () => Promise<object | null>,
  ) {}

  /** With the present token; the farm is the caller's to name. */
  readonly sorov: SorovFn = async (usul, yol, qoshimcha) => {
    const g = this.s.avlod;
    const { token } = this.s.h;
    const yubor = (t: string | null) => sorov(usul, yol, { ...qoshimcha, token: t });
    try {
      return await (token == null ? yubor(null) : qaytaUrinib(yubor, token, this.nazorat()));
    } catch (xato) {
      if (parolKerakXatosimi(xato) && g === this.s.avlod) this.s.ornat({ parolKerak: true });
      throw xato;
    }
  };

  nazorat(): QaytaNazorati {
    const { s } = this;
    const { avlod: g, shaxs } = s;
    return {
      joriyToken: () => this.y.holat()?.token ?? null,
      yangila: this.yangila,
      tokenQoy: (token) => {
        if (g === s.avlod) s.ornat({ token });
      },
      chiq: async () => {
        if (g === s.avlod) await s.chiq();
      },
      shaxsOzgarmadimi: () => shaxs === s.shaxs,
    };
  }

  /** The server drops a login token as it trades it, so a refused request waits for a trade under way first. */
  readonly yangila = async (): Promise<YangilashNatijasi> => {
    const natija = await this.almashuv?.catch(() => null);
    if (natija?.tur === "token" && sid(natija.token) != null) return { tur: "ok", token: natija.token };
    return this.y.yangila();
  };

  /** Trades a login token for a device session, or takes the ready one that a registration gave. */
  yuksaltir(token: string, juftJavobi?: unknown): Promise<BoshlashNatijasi> {
    const g = this.s.avlod;
    const kontekst = {
      post: this.post,
      disk: this.disk,
      y: this.y,
      meta: this.meta,
      oilaNatija: (natija: { retryAfterMs: number | null } | null) => {
        if (g !== this.s.avlod) return;
        const { oilaKechikish } = this.s.h;
        const keyingi = natija && oilaKechikishKeyingi(oilaKechikish, natija.retryAfterMs, vaqt.hozir());
        this.s.ornat({ oilaKechikish: keyingi });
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
  async fonNatijasi(qadam: Promise<BoshlashNatijasi | null>, token: string, g: number): Promise<void> {
    const natija = await qadam.catch(() => null);
    if (natija == null || g !== this.s.avlod) return;
    if (natija.tur === "rad") return this.s.chiq();
    if (natija.tur === "parol") this.s.ornat({ parolKerak: true });
    // another renewal may have come since
    const yangi = this.y.holat()?.token ?? natija.token;
    if (yangi === token) return;
    await this.kesh.qaytaBogla(token, yangi);
    if (g === this.s.avlod) this.s.ornat({ token: yangi });
  }

  /** Tells the server of the sessions that have ended, also of those that ended without a network. */
  async bekorlarniYubor(): Promise<void> {
    if (!tarmoqHozirOflaynmi()) await this.bekorlar.yubor().catch(() => {});
  }

  /** Sets the timers anew when what they wait for has changed. */
  rejala(eski: Holat): void {
    const { token, holat, oilaKechikish } = this.s.h;
    if (token !== eski.token || holat !== eski.holat) this.yangilashniRejala();
    if (token !== eski.token || oilaKechikish !== eski.oilaKechikish) this.oilaniRejala();
  }

  private yangilashniRejala(): void {
    this.yangilashTaymeri?.();
    this.yangilashTaymeri = null;
    if (this.s.h.holat !== "kirilgan" || this.s.h.token == null) return;
    const ms = yangilashKechikishi(this.y.holat()?.tokenMuddat ?? null, vaqt.hozir());
    if (ms != null) this.yangilashTaymeri = vaqt.taymer(() => this.tetik(), ms);
  }

  /** Renews the access token ahead of its expiry. */
  tetik(): void {
    const { s } = this;
    if (s.h.holat !== "kirilgan" || s.h.token == null || s.chiqilyaptimi()) return;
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
    const keyingi = this.s.h.oilaKechikish?.keyingi ?? null;
    if (keyingi == null || this.s.h.token == null) return;
    this.oilaTaymeri = vaqt.taymer(() => this.oilaTetigi(), Math.max(0, keyingi - vaqt.hozir()));
  }

  /** Tries the trade of a login token again. */
  private oilaTetigi(): void {
    const { s } = this;
    const { token, oilaKechikish } = s.h;
    if (token == null || s.chiqilyaptimi() || this.almashuv) return;
    if (sid(token) != null) s.ornat({ oilaKechikish: null });
    else if (tarmoqHozirOflaynmi())
      s.ornat({ oilaKechikish: oilaKechikishKeyingi(oilaKechikish, null, vaqt.hozir()) });
    else void this.fonNatijasi(this.yuksaltir(token), token, s.avlod).catch(() => {});
  }
}
