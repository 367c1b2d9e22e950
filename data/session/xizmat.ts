import { ilovaHolati } from "@/platform/ilovaHolati";
import { sirlar } from "@/platform/sirlar";
import { navbatKalit } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { almashishdaTozala } from "../cache/fonNavbat";
import { onlaynYangilaIshga } from "../cache/onlaynYangila";
import { tarmoqHozirOflaynmi, tarmoqOnlaynBolganda } from "../net/tarmoq";
import { sessiyaIzlariniTozala, sessiyaniYop } from "./chiqish";
import { chiqishOldiSanagichQosh } from "./chiqishOldi";
import { oxirgiYozuvchi, XOJALIK_KALIT } from "./disk";
import { BOSH_HOLAT, type Holat } from "./holat";
import { SessiyaJetonlari } from "./jetonlar";
import { SessiyaKirishi } from "./kirish";
import { sessiyaniOch } from "./ochilish";
import { SessiyaProfili } from "./profil";
import { SessiyaKeshi } from "./sessiyaKeshi";
import { type Sorovlar, sorovlarYasa } from "./sorovlar";
import type { SessiyaQiymati } from "./turlar";
import { SessiyaYadrosi } from "./yadro";

/** What the session asks of its neighbours. */
export interface Qoshnilar {
  /** The description of this phone for a new device session. */
  meta(): Promise<object | null>;
  /** Unsent records of a queue. */
  navbatSoni(ega: NavbatKaliti): number;
  /** What else of the user goes at sign-out: reminders, files, filters. */
  chiqishdaTozala: readonly (() => unknown)[];
}

/**
 * The signed-in identity as the app sees it. Joins the parts of the session, each with one task: the start
 * (`ochilish`), new credentials (`kirish`), their upkeep (`jetonlar`), the profile, the cache and the sign-out.
 */
export class SessiyaXizmati {
  private readonly s = new SessiyaYadrosi(
    (eski) => this.ozgardi(eski),
    () => sessiyaniYop(this.qismlar),
  );
  private readonly kesh = new SessiyaKeshi(() => this.xabarBer());
  private readonly jetonlar = new SessiyaJetonlari(this.s, this.kesh, () => this.q.meta());
  private readonly profil = new SessiyaProfili(this.s, this.jetonlar, this.kesh);
  private readonly kirish = new SessiyaKirishi(this.s, this.jetonlar, this.profil);

  private readonly xojalikYoz = oxirgiYozuvchi((id: string) => sirlar.qoy(XOJALIK_KALIT, id, "odatiy"));
  private xojalikBekor = new AbortController();
  private sorovlar: { kalit: unknown[]; s: Sorovlar } | null = null;
  private korinish: SessiyaQiymati | null = null;
  private readonly obunachilar = new Set<() => void>();

  private readonly qismlar = {
    s: this.s,
    jetonlar: this.jetonlar,
    profil: this.profil,
    kirish: this.kirish,
    kesh: this.kesh,
    izlarniTozala: () => sessiyaIzlariniTozala(this.q.chiqishdaTozala),
  };

  /** The operations, which never change. */
  private readonly amallar = {
    qaytaUlan: (): void => {
      this.s.ornat({ holat: "yuklanmoqda" });
      void sessiyaniOch(this.qismlar);
    },
    tanlovTasdiqla: (): void => this.s.ornat({ tanlovKerak: false }),
    menniYangila: this.profil.yangila,
    kir: this.kirish.kir,
    royxatSessiyasi: this.kirish.royxatSessiyasi,
    parolOrnat: this.kirish.parolOrnat,
    boshqaQurilmalardanChiq: this.kirish.boshqaQurilmalardanChiq,
    telefonTasdiqla: this.kirish.telefonTasdiqla,
    chiq: this.s.chiq,
    xojalikTanla: async (id: string): Promise<void> => {
      if (!this.s.h.men?.xojaliklar.some((x) => x.id === id)) return;
      this.s.ornat({ xojalikId: id });
      await this.xojalikYoz(id);
    },
  };

  constructor(private readonly q: Qoshnilar) {}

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
    const { s, jetonlar } = this;
    s.ornat(BOSH_HOLAT);
    // Nothing else tells of a right or a farm that was given since the start, nor renews the copy of the profile that
    // opens the app without a network
    const yangila = () => {
      jetonlar.tetik();
      if (!tarmoqHozirOflaynmi()) void this.profil.yangila().catch(() => {});
    };
    const uzgichlar = [
      tarmoqOnlaynBolganda(() => {
        void jetonlar.bekorlarniYubor();
        yangila();
        onlaynYangilaIshga();
      }),
      ilovaHolati.tingla((holat) => {
        if (holat === "active") yangila();
      }),
      chiqishOldiSanagichQosh(() => {
        const ega = navbatKalit(s.h.men, s.h.xojalikId);
        return ega ? this.q.navbatSoni(ega) : 0;
      }),
    ];
    void sessiyaniOch(this.qismlar);
    return () => {
      s.avlod++;
      for (const uz of uzgichlar) uz();
      s.ornat(BOSH_HOLAT);
    };
  };

  /** What depends on the state follows here, whoever has changed it. */
  private ozgardi(eski: Holat): void {
    const { token, men, xojalikId, parolKerak } = this.s.h;
    if (xojalikId !== eski.xojalikId) {
      this.xojalikBekor.abort();
      this.xojalikBekor = new AbortController();
      if (eski.xojalikId != null) almashishdaTozala();
    }
    if (parolKerak && !eski.parolKerak) this.kesh.menOchir();
    if (men !== eski.men || xojalikId !== eski.xojalikId || token !== eski.token)
      this.kesh.kuzat(men, xojalikId, token);
    this.jetonlar.rejala(eski);
    this.xabarBer();
  }

  private xabarBer(): void {
    const yangi = this.qiymatYasa();
    const eski = this.korinish;
    const kalitlar = Object.keys(yangi) as (keyof SessiyaQiymati)[];
    if (eski && kalitlar.every((k) => Object.is(eski[k], yangi[k]))) return;
    this.korinish = yangi;
    for (const ish of [...this.obunachilar]) ish();
  }

  private qiymatYasa(): SessiyaQiymati {
    const { token: _, ...korinadigan } = this.s.h;
    return {
      ...korinadigan,
      ...this.amallar,
      ...this.sorovlarniOl(),
      kesh: this.kesh.ega,
      keshIzi: this.kesh.iz,
    };
  }

  /** Made anew for every token and farm, so that the screens load again. */
  private sorovlarniOl(): Sorovlar {
    const { token, xojalikId } = this.s.h;
    const { shaxs } = this.s;
    const kalit = [token, xojalikId, shaxs];
    if (this.sorovlar?.kalit.every((x, i) => x === kalit[i])) return this.sorovlar.s;
    const s = sorovlarYasa({
      token,
      xojalikId,
      ega: () => navbatKalit(this.s.h.men, xojalikId),
      signal: this.xojalikBekor.signal,
      shaxsOzgarmadimi: () => shaxs === this.s.shaxs,
      chiqilyaptimi: this.s.chiqilyaptimi,
      sorov: this.jetonlar.sorov,
    });
    this.sorovlar = { kalit, s };
    return s;
  }
}
