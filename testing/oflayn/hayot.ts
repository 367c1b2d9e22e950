import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import { qurilmaXotirasi, urugli } from "@/platform/xotira";
import { navbatKalitTeng } from "@/queue/ega";
import { kunlikKorinish } from "@/queue/kunlik";
import type { NavbatKaliti, NavbatYozuvi, YozuvKorinishi } from "@/queue/turlar";
import { YozuvKalitlari, type YozuvTuri, yozuvniBajar } from "@/ui/forms/yozuvKalitlari";
import { type PulSorovi, pulPost, pulQoralama } from "@/ui/money/pulYozuvi";
import { kunlikYubor, navbatgaYubor } from "@/ui/queue/yuborgich";
import { fayllar } from "../fayllar";
import type { Ferma } from "./ferma";
import { ilovaOch } from "./ilova";

/** A form, as it stands when its button is pressed. */
interface Forma {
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

/** One phone through its life: who is signed in, what he presses, and what he was told. */
export class Hayot {
  readonly tasodif: () => number;
  readonly izlar: string[] = [];
  /** By the record's key. */
  readonly bosishlar = new Map<string, Bosish[]>();
  /** Records that the server refused at some time, or that waited for such a one: they leave out of turn. */
  readonly navbatsiz = new Set<string>();
  /** Records that the user gave up. */
  readonly ochirilgan = new Set<string>();
  private ilova!: ReturnType<typeof ilovaOch>;
  private bosildi = 0;
  private ochildi = 0;
  private raqam = 0;

  constructor(
    readonly urug: number,
    readonly fermalar: readonly Ferma[],
    /** The answers kept on the phone, by farm and path. */
    readonly nusxalar: Map<string, Nusxa>,
    /** Who has the phone in his hand; `kirilganmi` tells whether he is signed in. */
    public ega: NavbatKaliti,
    private readonly serverda: (kalit: string) => boolean,
  ) {
    this.tasodif = urugli(urug);
  }

  // ——— Chance ———

  son = (dan: number, gacha: number) => dan + Math.floor(this.tasodif() * (gacha - dan + 1));
  tanla = <T>(royxat: readonly T[]): T => royxat[this.son(0, royxat.length - 1)]!;
  /** Three digits that stand in no other record of this life. */
  yangi = () => `${100 + ++this.raqam}`;
  ehtimol = (qancha: number) => this.tasodif() < qancha;

  // ——— The app ———

  och(): void {
    this.ilova = ilovaOch();
    this.xizmat.navbat.obuna(() => {
      for (const y of this.navbat()) if (y.holat !== "KUTMOQDA") this.navbatsiz.add(y.id);
    });
  }

  async olim(): Promise<void> {
    for (const b of [...this.bosishlar.values()].flat()) if (b.aytildi === "yolda") b.aytildi = "nomalum";
    qurilmaXotirasi.tirik = false;
    this.ilova.yop();
    await fayllar.qaytaOch();
    this.och();
  }

  egaQoy(ega: NavbatKaliti): void {
    this.ega = ega;
    this.ilova.egaQoy(ega).catch(() => {});
  }

  /** Whether pages can be opened; they are those of whoever is signed in by now. */
  kirilganmi(): boolean {
    const ega = this.ilova.ega();
    this.ega = ega ?? this.ega;
    return ega !== null;
  }

  get xizmat() {
    return this.ilova.xizmat;
  }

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
    const javob = await this.ilova
      .api()("GET", yol)
      .catch(() => null);
    if (javob) this.nusxalar.set(`${xojalikId} ${yol}`, { javob, olingan: vaqt.hozir() });
  }

  varaqlar = () => this.ilova.varaqlar(this.ega.xojalikId);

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
    const { ilova } = this;
    const bosishlar = this.bosishlar.get(kalit) ?? [];
    const turibdi = this.serverda(kalit) || this.navbat(ega).some((y) => y.id === kalit);
    const b: Bosish = {
      ega,
      yol,
      tana: JSON.stringify(tana),
      forma,
      aytildi: "yolda",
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
      const natija = await Promise.race([ilova.oxiri, ish()]);
      ayt("saqlandi");
      return natija;
    } catch (e) {
      const nomalum = fayllar.xatosimi(e) || ilova.tugadi || !fayllar.tirikmi();
      ayt(nomalum ? "nomalum" : "rad", (e as Error).message);
      throw e;
    }
  }

  /** The page of a form: pressed, and pressed again when that failed, as long as it is open. */
  private bos<T>(forma: Forma, yubor: (y: Yuboruvchi, tana: object, kalit: string) => Promise<T>): void {
    const { ega, ilova } = this;
    const { yol, nishon } = forma;
    const kalitlar = new YozuvKalitlari(forma.tur ?? "qoshadi", kripto.uuid);
    const id = `${++this.ochildi}`;
    let izoh: string | null = null;
    const tanasi = (kalit: string | null, tasdiq: boolean): object => {
      const tana = forma.tana(kalit, tasdiq);
      return izoh && "izoh" in tana ? { ...tana, izoh } : tana;
    };
    const bir = async (tasdiq: boolean): Promise<void> => {
      // The page goes with its user
      if (ilova.tugadi || !navbatKalitTeng(ilova.ega(), ega)) return;
      const y = this.yuboruvchi(ega);
      await yozuvniBajar(
        kalitlar,
        { yol, nishon, tana: tanasi(null, tasdiq) },
        (kalit) => {
          const tana = tanasi(kalit, tasdiq);
          return this.kuzat(ega, kalit, yol, tana, () => yubor(y, tana, kalit), id);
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
    };
    const yana = () => {
      // Now and then he corrects something first
      if (this.ehtimol(0.4)) izoh = "tuzatildi";
      bir(false).catch(() => {});
    };
    void bir(false).catch(() => {
      if (!ilova.tugadi) vaqt.taymer(yana, this.son(0, 20) * 1000);
    });
  }

  kunlik(forma: Forma): void {
    const { yol, korinish = kunlikKorinish(forma.yol, []) } = forma;
    this.bos(forma, ({ api, ega, xizmat }, tana, idempotencyKey) =>
      kunlikYubor(api, ega, { yol, tana, idempotencyKey, korinish }, xizmat),
    );
  }

  navbatli({ marshrut, ...forma }: Forma & { marshrut: string }): void {
    this.bos(forma, ({ post }, tana, kalit) => post(marshrut, forma.yol, tana, kalit));
  }

  pul(yasa: () => PulSorovi): void {
    const forma = { yol: yasa().yol, tana: () => yasa().tana as object };
    this.bos(forma, ({ api, ega, xizmat }, tana, kalit) =>
      pulPost(api, ega, pulQoralama({ ...yasa(), tana, kalit }), xizmat),
    );
  }

  /** What a page has in its hands when its button is pressed, and keeps while it sends. */
  yuboruvchi(ega = this.ega) {
    const { xizmat } = this;
    const api = this.ilova.api();
    return {
      api,
      ega,
      xizmat,
      post: (marshrut: string, yol: string, tana: object, kalit: string) =>
        navbatgaYubor(
          ...([api, ega, { marshrut, yol, tana, kalit, korinish: kunlikKorinish(marshrut, []) }] as const),
          xizmat,
        ),
    };
  }
}
type Yuboruvchi = ReturnType<Hayot["yuboruvchi"]>;

/** What a farmer does on a page of his; it may find that the button is closed. */
export type Amal = (h: Hayot) => unknown;
