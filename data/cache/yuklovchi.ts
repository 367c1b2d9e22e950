import { vaqt } from "@/platform/vaqt";
import { ApiXato, SorovBekor, xatoMatni, yopilganmi } from "../net/xato";
import type { SessiyaQiymati } from "../session/turlar";
import { keshKorinishBelgila } from "./engEski";
import { fonNavbat, korinadigan } from "./fonNavbat";
import { keshgaTopshir } from "./kechikkanYozuvlar";
import type { KeshEga } from "./keshEga";
import { keshEpoxasi } from "./keshMuhiti";
import { OFLAYN_ISIT_MS } from "./oflaynYollar";
import { onlaynYangilaRoyxat } from "./onlaynYangila";
import type { Ushlagich } from "./ushlagich";
import { type EgaXotirasi, keyingiTartib, xotiraNusxasi, yuklashXotirasi } from "./xotira";
import type { YuklashNatijasi } from "./yuklashTuri";

export type YuklashSessiyasi = Pick<SessiyaQiymati, "api" | "keshIzi" | "yuklashSorovi" | "menniYangila">;

/** What is on screen, and whose it is. */
export interface Korinish extends Omit<YuklashNatijasi<unknown>, "begona" | "qayta" | "ornat"> {
  iz: string | null;
  /** The path that `data` came from; while another one loads, the old data stays visible. */
  yol: string | null;
}

/** Nothing has come yet. */
export const BOSH = {
  holat: "yuklanmoqda",
  data: null,
  xato: null,
  keshdan: false,
  olingan: null,
  eski: false,
} as const;

const tayyor = (
  { iz, yol }: Pick<Korinish, "iz" | "yol">,
  { data, olingan }: { data: unknown; olingan: number },
  keshdan = false,
): Korinish => ({ iz, yol, holat: "tayyor", data, xato: null, keshdan, olingan, eski: false });

/** What a screen shows the moment it asks for a path: the copy in memory, else what stood there before. */
export function boshKorinish(
  oldingi: Korinish | null,
  yol: string | null,
  iz: string | null,
  xotira: EgaXotirasi,
): Korinish {
  const asos = oldingi?.iz === iz ? oldingi : { ...BOSH, iz, yol: null };
  if (yol == null) return asos;
  const nusxa = xotira.get(yol);
  if (!nusxa) return { ...asos, holat: "yuklanmoqda", xato: null };
  return tayyor({ iz, yol }, nusxa, true);
}

/** Is the data on screen another path's than `yol`? */
export const begonami = (k: Korinish, yol: string | null): boolean => k.data != null && k.yol !== yol;

/** One load of one path under one identity. */
interface Yugurish {
  tirik: boolean;
  yol: string;
  iz: string | null;
  xotira: EgaXotirasi;
  sessiya: YuklashSessiyasi;
  /** Started by the network's return: changes nothing on screen until it has an answer. */
  qaytaUlanish: boolean;
  epoxa: number;
  javobKeldi: boolean;
  korsatildi: boolean;
  /** A failure that is not the network's, met before the disk copy came. */
  xato: string | null;
  /** No answer came for want of a network. */
  uzildi: boolean;
  tugat: () => void;
}

function keshda(
  { iz, epoxa }: Pick<Yugurish, "iz" | "epoxa">,
  ish: (ega: KeshEga) => Promise<unknown>,
): void {
  if (iz != null) keshgaTopshir({ iz, epoxa, ish });
}

interface YuklovchiSozlamasi {
  /** Nobody looks at it: it is loaded ahead, after everything else, and only if its copy isn't fresh. */
  fon?: boolean;
  ushlagich?: Ushlagich | null;
}

/** The loader of one screen, without React: shows what is known at once and asks the server at the same time. */
export class Yuklovchi {
  private korinish: Korinish;
  private yugurish: Yugurish | null = null;
  private yangilanishKerak: boolean;
  /** Pulls to refresh on this path. */
  private qaytaSoni = 0;
  private yol: string | null;
  private ulangan = false;
  /** There was something newer to show while the page was kept as it is. */
  private kechikdi = false;
  private readonly fon: boolean;
  private readonly ushlagich: Ushlagich | null;
  private readonly belgi = {};
  private readonly obunachilar = new Set<() => void>();

  constructor(
    private sessiya: YuklashSessiyasi,
    yol: string | null,
    { fon = false, ushlagich = null }: YuklovchiSozlamasi = {},
  ) {
    this.yol = yol;
    this.fon = fon;
    this.ushlagich = ushlagich;
    const { keshIzi: iz, api } = sessiya;
    this.korinish = ushlagich?.ol(yol, iz) ?? boshKorinish(null, yol, iz, yuklashXotirasi(iz, api));
    this.yangilanishKerak = this.korinish.keshdan;
  }

  readonly obuna = (ish: () => void): (() => void) => {
    this.obunachilar.add(ish);
    return () => this.obunachilar.delete(ish);
  };
  readonly holati = (): Korinish => this.korinish;

  /** While the screen stands; the answer lets go of everything. */
  readonly ulan = (): (() => void) => {
    this.ulangan = true;
    keshKorinishBelgila(this.belgi, this.korinish.olingan);
    const royxatdanChiq = onlaynYangilaRoyxat(this.belgi, {
      kerak: () => this.yol != null && (this.fon || this.yangilanishKerak),
      ish: () =>
        new Promise<void>((tugat) => {
          this.yugur(true, tugat);
          // It has a line of its own, and holds up no page
          if (this.fon) tugat();
        }),
    });
    const ushlagichdanChiq = this.ushlagich?.qosh(this);
    return () => {
      this.ulangan = false;
      ushlagichdanChiq?.();
      royxatdanChiq();
      this.toxtat();
      keshKorinishBelgila(this.belgi, null);
    };
  };

  sessiyaQoy(sessiya: YuklashSessiyasi): void {
    this.sessiya = sessiya;
  }

  /** A new path, identity or request function. */
  boshla(yol: string | null): void {
    if (yol !== this.yol || this.korinish.iz !== this.sessiya.keshIzi) this.qaytaSoni = 0;
    this.yol = yol;
    this.yugur(false);
  }

  ushla(): Korinish | null {
    const { korinish } = this;
    if (korinish.data == null || korinish.yol !== this.yol) return null;
    // What is on its way comes too late
    if (korinish.holat === "yuklanmoqda") this.korsat({ ...korinish, holat: "tayyor" });
    return this.korinish;
  }

  boshatildi(): void {
    if (!this.kechikdi) return;
    this.kechikdi = false;
    this.yugur(true);
  }

  readonly qayta = (): void => {
    this.ushlagich?.unut(this.yol);
    this.qaytaSoni++;
    this.yugur(false);
  };

  /** A change was saved: what was asked for before it must not bring the old data back. */
  readonly ornat = (data: unknown): void => {
    if (data == null) {
      this.qayta();
      return;
    }
    this.ushlagich?.unut(this.yol);
    const { keshIzi: iz, api } = this.sessiya;
    const olingan = vaqt.hozir();
    if (this.yugurish) {
      // neither a disk copy nor a failure still to come takes this away
      this.yugurish.javobKeldi = true;
      this.yugurish.korsatildi = true;
    }
    if (this.yol != null) {
      yuklashXotirasi(iz, api).set(this.yol, xotiraNusxasi(data, olingan, keyingiTartib()));
      const epoxa = keshEpoxasi();
      const { yol } = this;
      keshda({ iz, epoxa }, (ega) => ega.yoz(yol, data, olingan, epoxa));
    }
    this.korsat(tayyor({ iz, yol: this.yol }, { data, olingan }));
  };

  toxtat(): void {
    const y = this.yugurish;
    this.yugurish = null;
    if (!y) return;
    y.tirik = false;
    y.tugat();
  }

  private korsat(yangi: Korinish): void {
    const ushlangan = this.ushlagich?.ol(this.yol, yangi.iz);
    if (ushlangan) this.kechikdi = true;
    const korinish = ushlangan ?? yangi;
    const eski = this.korinish;
    const kalitlar = Object.keys(korinish) as (keyof Korinish)[];
    // A page that opens with its copy is drawn with it already: not again for the same
    if (kalitlar.every((k) => Object.is(eski[k], korinish[k]))) return;
    this.korinish = korinish;
    if (this.ulangan) keshKorinishBelgila(this.belgi, korinish.olingan);
    for (const ish of [...this.obunachilar]) ish();
  }

  private yugur(qaytaUlanish: boolean, tugadi: () => void = () => {}): void {
    this.toxtat();
    const { yol, sessiya } = this;
    if (yol == null) {
      tugadi();
      return;
    }
    const iz = sessiya.keshIzi;
    const xotira = yuklashXotirasi(iz, sessiya.api);
    const xotirada = xotira.has(yol);
    let fondanOl = () => {};
    const y: Yugurish = {
      tirik: true,
      yol,
      iz,
      xotira,
      sessiya,
      qaytaUlanish,
      epoxa: keshEpoxasi(),
      javobKeldi: false,
      korsatildi: qaytaUlanish || xotirada,
      xato: null,
      uzildi: false,
      tugat: () => {
        fondanOl();
        tugadi();
      },
    };
    this.yugurish = y;

    if (!qaytaUlanish) {
      if (xotirada && this.qaytaSoni === 0) {
        this.korsat(boshKorinish(this.korinish, yol, iz, xotira));
        this.yangilanishKerak = true;
      } else {
        const asos = this.korinish.iz === iz ? this.korinish : { ...BOSH, iz, yol: null };
        this.korsat({ ...asos, holat: "yuklanmoqda", xato: null });
        // A retry may be pressed before the disk has answered the first load
        const yoq = !xotirada && (this.qaytaSoni === 0 || this.korinish.data == null);
        if (yoq) keshda(y, (ega) => this.diskdan(y, ega));
      }
    }

    let tartib = 0;
    const ish = () => {
      tartib = keyingiTartib();
      return sessiya.yuklashSorovi(yol);
    };
    let natija: Promise<{ data: unknown; keshlansin: boolean } | null>;
    if (this.fon) {
      const yangi = () => {
        const nusxa = xotira.get(yol);
        return nusxa !== undefined && !nusxa.chala && vaqt.hozir() - nusxa.olingan < OFLAYN_ISIT_MS;
      };
      const band = fonNavbat(2, ish, yangi);
      fondanOl = band.bekor;
      natija = band.natija;
    } else natija = korinadigan(ish);
    void natija
      .then(
        (javob) => (javob ? this.javob(y, javob, tartib) : this.otkazildi(y)),
        (xato) => this.xatolik(y, xato),
      )
      .finally(tugadi);
  }

  private async diskdan(y: Yugurish, ega: KeshEga): Promise<void> {
    const nusxa = await ega.oqi(y.yol).catch(() => null);
    if (!nusxa || !y.tirik || y.javobKeldi || y.epoxa !== keshEpoxasi()) return;
    const { data, olingan, eski } = nusxa;
    y.korsatildi = true;
    this.yangilanishKerak = true;
    if (!y.xotira.has(y.yol)) y.xotira.set(y.yol, xotiraNusxasi(data, olingan));
    this.oflaynKorildimi(y);
    const holat = y.xato == null ? "tayyor" : "xato";
    this.korsat({ iz: y.iz, yol: y.yol, holat, data, xato: y.xato, keshdan: true, olingan, eski });
  }

  /** The copy and the failure may come in either order. */
  private oflaynKorildimi(y: Yugurish): void {
    if (y.uzildi && y.korsatildi && !this.fon) keshda(y, (ega) => ega.oflaynKorildi(y.yol));
  }

  private xotiradan(y: Yugurish): void {
    const nusxa = y.xotira.get(y.yol);
    if (!y.tirik || !nusxa) return;
    this.yangilanishKerak = false;
    this.korsat(tayyor(y, nusxa));
  }

  private otkazildi(y: Yugurish): void {
    y.javobKeldi = true;
    this.xotiradan(y);
  }

  private javob(
    y: Yugurish,
    { data, keshlansin }: { data: unknown; keshlansin: boolean },
    tartib: number,
  ): void {
    y.javobKeldi = true;
    const olingan = vaqt.hozir();
    if (y.epoxa === keshEpoxasi()) {
      // a change saved, or a later question answered, while this one was under way
      if ((y.xotira.get(y.yol)?.tartib ?? 0) > tartib) {
        this.xotiradan(y);
        return;
      }
      y.xotira.set(y.yol, xotiraNusxasi(data, olingan, tartib));
      keshda(
        y,
        (ega): Promise<unknown> => (keshlansin ? ega.yoz(y.yol, data, olingan, y.epoxa) : ega.ochir(y.yol)),
      );
    }
    if (!y.tirik) return;
    this.yangilanishKerak = false;
    this.korsat(tayyor(y, { data, olingan }));
  }

  private xatolik(y: Yugurish, xato: unknown): void {
    if (xato instanceof SorovBekor) return;
    const matn = xatoMatni(xato) ?? "Xato";
    const api = xato instanceof ApiXato ? xato : null;
    // A gateway's bare refusal must not cost the offline copy
    if (yopilganmi(xato)) {
      y.javobKeldi = true;
      y.xotira.delete(y.yol);
      keshda(y, (ega) => ega.ochir(y.yol));
      // gone or no longer allowed: the menus must follow
      void this.sessiya.menniYangila().catch(() => {});
      if (!y.tirik) return;
      this.yangilanishKerak = false;
      this.korsat({ ...BOSH, iz: y.iz, yol: y.yol, holat: "xato", xato: matn });
      return;
    }
    const tarmoqmi = api?.tarmoqmi === true;
    if (tarmoqmi) {
      y.uzildi = true;
      this.oflaynKorildimi(y);
    } else y.xato = matn;
    if (!y.tirik) return;
    if (tarmoqmi) this.yangilanishKerak = true;
    const oz = this.korinish.yol === y.yol && this.korinish.iz === y.iz;
    if (tarmoqmi && oz && this.korinish.data != null && y.korsatildi) {
      this.korsat({ ...this.korinish, holat: "tayyor", xato: null });
      return;
    }
    if (tarmoqmi && y.qaytaUlanish && this.korinish.holat !== "yuklanmoqda") return;
    const asos = oz ? this.korinish : { ...BOSH, iz: y.iz, yol: y.yol };
    this.korsat({ ...asos, holat: "xato", xato: matn });
  }
}
