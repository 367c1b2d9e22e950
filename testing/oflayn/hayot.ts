import { nobudKunlariniYoz } from "@/data/daily/nobudKunlari";
import { type ApiSorov, sorov } from "@/data/net/sorov";
import { tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { VaraqDokoni } from "@/data/sales/varaqDokoni";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import { DISK_XATOSI, qurilmaXotirasi, urugli } from "@/platform/xotira";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { kunlikKorinish } from "@/queue/kunlik";
import type { NavbatKaliti, NavbatYozuvi, YozuvKorinishi } from "@/queue/turlar";
import { navbatXizmati } from "@/queue/xizmat";
import { YozuvKalitlari, type YozuvTuri, yozuvniBajar } from "@/ui/forms/yozuvKalitlari";
import { idemTanaFarqmi } from "@/ui/kit/yuborishXatosi";
import { type PulSorovi, pulPost, pulQoralama } from "@/ui/money/pulYozuvi";
import { kunlikYubor, navbatgaYubor } from "@/ui/queue/yuborgich";
import { fayllar } from "../fayllar";
import type { Ferma } from "./ferma";

/** A form, as it stands when its button is pressed. */
export interface Forma {
  yol: string;
  /** Before there is a key (null) the body only tells this write apart from others. */
  tana: (kalit: string | null, tasdiq: boolean) => object;
  korinish?: YozuvKorinishi;
  tur?: YozuvTuri;
  nishon?: string | null;
}

/** One press of a button: what was confirmed, and what the user was told of it. */
export interface Bosish {
  ega: NavbatKaliti;
  yol: string;
  tana: string;
  /** Presses of one form are about one record, whatever was corrected between them. */
  forma: string;
  tartib: number;
  /** He was told that it is safe, that it isn't saved and why, or nothing he could rely on. */
  aytildi: "yolda" | "saqlandi" | "rad" | "nomalum";
}

export interface Nusxa {
  javob: unknown;
  olingan: number;
}

/** What waits in a process when it dies never hears an answer; here it is told, so that a test leaves nothing behind. */
function yangiJarayon() {
  let rad!: (xato: Error) => void;
  const jarayon = {
    tugadi: false,
    oxiri: new Promise<never>((_, r) => {
      rad = r;
    }),
    tugat() {
      jarayon.tugadi = true;
      rad(new Error("olim"));
    },
  };
  jarayon.oxiri.catch(() => {});
  return jarayon;
}

/** One phone through its life: who is signed in, what he presses, and what he was told. */
export class Hayot {
  readonly tasodif: () => number;
  readonly izlar: string[] = [];
  /** By the record's key. */
  readonly bosishlar = new Map<string, Bosish[]>();
  /** Records that the server refused at some time, or that waited for such a one: they leave out of turn. */
  readonly navbatsiz = new Set<string>();
  readonly ochirilgan = new Set<string>();
  xizmat!: ReturnType<typeof navbatXizmati>;
  private avto!: ReturnType<typeof avtoYuborish>;
  private toxtat = () => {};
  private varaqDokonlari = new Map<string, VaraqDokoni>();
  private jarayon = yangiJarayon();
  private bosildi = 0;
  private ochildi = 0;

  constructor(
    readonly urug: number,
    readonly fermalar: readonly Ferma[],
    /** The answers kept on the phone, by farm and path. */
    readonly nusxalar: Map<string, Nusxa>,
    private readonly tokenlar: ReadonlyMap<string, string>,
    public ega: NavbatKaliti,
    private readonly serverda: (kalit: string) => boolean,
  ) {
    this.tasodif = urugli(urug);
  }

  // ——— Chance ———

  son = (dan: number, gacha: number) => dan + Math.floor(this.tasodif() * (gacha - dan + 1));
  tanla = <T>(royxat: readonly T[]): T => royxat[this.son(0, royxat.length - 1)]!;
  ehtimol = (qancha: number) => this.tasodif() < qancha;

  // ——— The app ———

  och(): void {
    tarmoqniTiklaTest();
    this.jarayon = yangiJarayon();
    this.varaqDokonlari = new Map();
    this.xizmat = navbatXizmati();
    this.avto = avtoYuborish(this.xizmat);
    this.xizmat.yuborildiQoy(nobudKunlariniYoz);
    this.xizmat.navbat.obuna(() => {
      for (const y of this.navbat()) if (y.holat !== "KUTMOQDA") this.navbatsiz.add(y.id);
    });
    this.toxtat = () => {};
    this.egaQoy(this.ega);
  }

  egaQoy(ega: NavbatKaliti): void {
    this.toxtat();
    this.ega = ega;
    this.toxtat = this.avto.egaUchun(this.api(ega), ega);
  }

  async olim(): Promise<void> {
    for (const b of [...this.bosishlar.values()].flat()) if (b.aytildi === "yolda") b.aytildi = "nomalum";
    qurilmaXotirasi.tirik = false;
    this.jarayon.tugat();
    await fayllar.qaytaOch();
    this.och();
  }

  api = (ega = this.ega): ApiSorov =>
    ((usul, yol, tana, idempotentKalit, kutishMs) =>
      sorov(usul, yol, {
        ...{ tana, idempotentKalit, kutishMs, xojalikId: ega.xojalikId },
        token: this.tokenlar.get(ega.userId)!,
      })) as ApiSorov;

  bugun = (): SanaKalit => sanaKaliti(vaqt.hozir());
  ferma = (xojalikId = this.ega.xojalikId): Ferma => this.fermalar.find((f) => f.x.id === xojalikId)!;
  navbat = (ega = this.ega): NavbatYozuvi[] => this.xizmat.navbat.royxat(ega).royxat;

  nusxa<T>(yol: string): T {
    const nusxa = this.nusxalar.get(`${this.ega.xojalikId} ${yol}`);
    if (!nusxa) throw this.buzildi(`no copy of ${yol}`);
    return nusxa.javob as T;
  }
  olingan = (yol: string): number => this.nusxalar.get(`${this.ega.xojalikId} ${yol}`)!.olingan;

  async yukla(yol: string): Promise<void> {
    const { xojalikId } = this.ega;
    const javob = await this.api()("GET", yol).catch(() => null);
    if (javob) this.nusxalar.set(`${xojalikId} ${yol}`, { javob, olingan: vaqt.hozir() });
  }

  /** The open sales, which the page, like the store of the app, shares for as long as the process lives. */
  varaqlar(): VaraqDokoni {
    const { xojalikId } = this.ega;
    const dokon = this.varaqDokonlari.get(xojalikId) ?? new VaraqDokoni(xojalikId);
    this.varaqDokonlari.set(xojalikId, dokon);
    return dokon;
  }

  buzildi = (nima: string) => new Error(`seed ${this.urug}: ${nima}\n${this.izlar.join("\n")}`);

  // ——— Writing ———

  /** Follows one press to what the user is told. A dead process tells nothing more. */
  async kuzat<T>(
    ega: NavbatKaliti,
    kalit: string,
    yol: string,
    tana: object,
    ish: () => Promise<T>,
    forma = kalit,
  ): Promise<T> {
    const { jarayon } = this;
    const bosishlar = this.bosishlar.get(kalit) ?? [];
    const turibdi = this.serverda(kalit) || this.navbat(ega).some((y) => y.id === kalit);
    const b: Bosish = {
      ...{ ega, yol, tana: JSON.stringify(tana), forma, aytildi: "yolda" },
      // pressed again, it keeps its place if the first press got anywhere
      tartib: (turibdi && bosishlar.at(-1)?.tartib) || ++this.bosildi,
    };
    this.bosishlar.set(kalit, [...bosishlar, b]);
    const nomi = `  ${kalit.slice(0, 8)}`;
    this.izlar.push(`${nomi} ${ega.userId} ${ega.xojalikId} ${yol} ${b.tana}`);
    const ayt = (nima: Bosish["aytildi"], sabab = "") => {
      if (b.aytildi !== "yolda") return;
      b.aytildi = nima;
      this.izlar.push(`${nomi} ${nima} ${sabab}`);
    };
    try {
      const natija = await Promise.race([jarayon.oxiri, ish()]);
      ayt("saqlandi");
      return natija;
    } catch (e) {
      const { message } = e as Error;
      // Of a used key he hears that another value stands: about this one that is a plain no
      ayt(
        message === DISK_XATOSI || jarayon.tugadi || !fayllar.tirikmi() ? "nomalum" : "rad",
        `${message}${idemTanaFarqmi(e)}`,
      );
      throw e;
    }
  }

  /** The page of a form: pressed, and pressed again when that failed, as long as it is open. */
  private bos<T>(forma: Forma, yubor: (ega: NavbatKaliti, tana: object, kalit: string) => Promise<T>): void {
    const { ega } = this;
    const { jarayon } = this;
    const { yol, nishon } = forma;
    const kalitlar = new YozuvKalitlari(forma.tur ?? "qoshadi", kripto.uuid);
    const id = `${++this.ochildi}`;
    let izoh: string | null = null;
    const tanasi = (kalit: string | null, tasdiq: boolean): object => {
      const tana = forma.tana(kalit, tasdiq);
      return izoh && "izoh" in tana ? { ...tana, izoh } : tana;
    };
    const bir = (tasdiq: boolean): Promise<void> =>
      yozuvniBajar(
        kalitlar,
        { yol, nishon, tana: tanasi(null, tasdiq) },
        (kalit) => {
          const tana = tanasi(kalit, tasdiq);
          return this.kuzat(ega, kalit, yol, tana, () => yubor(ega, tana, kalit), id);
        },
        {
          rad: (e) => {
            if (e.kod !== "OGOHLANTIRISH") return false;
            void bir(true).catch(() => {});
            return true;
          },
        },
        () => {},
      );
    const yana = () => {
      if (jarayon.tugadi || this.ega !== ega) return;
      // Now and then he corrects something first
      if (this.ehtimol(0.4)) izoh = "tuzatildi";
      bir(false).catch(() => {});
    };
    void bir(false).catch(() => {
      if (!jarayon.tugadi) vaqt.taymer(yana, this.son(0, 20) * 1000);
    });
  }

  kunlik(forma: Forma): void {
    const { yol, korinish = kunlikKorinish(forma.yol, []) } = forma;
    this.bos(forma, (ega, tana, idempotencyKey) =>
      kunlikYubor(this.api(ega), ega, { yol, tana, idempotencyKey, korinish }, this.xizmat),
    );
  }

  navbatli(forma: Forma & { marshrut: string }): void {
    this.bos(forma, (ega, tana, kalit) => this.ozKaliti(forma.marshrut, forma.yol, ega, tana, kalit));
  }

  /** For what keeps its key in a store of its own, and is followed from there. */
  ozKaliti = (marshrut: string, yol: string, ega: NavbatKaliti, tana: object, kalit: string) =>
    navbatgaYubor(
      ...([
        this.api(ega),
        ega,
        { marshrut, yol, tana, kalit, korinish: kunlikKorinish(marshrut, []) },
      ] as const),
      this.xizmat,
    );

  pul(yasa: () => PulSorovi): void {
    const forma = { yol: yasa().yol, tana: () => yasa().tana as object };
    this.bos(forma, (ega, tana, kalit) =>
      pulPost(this.api(ega), ega, pulQoralama({ ...yasa(), tana, kalit }), this.xizmat),
    );
  }
}

/** What a farmer does on a page of his; it may find that the button is closed. */
export type Amal = (h: Hayot) => unknown;
