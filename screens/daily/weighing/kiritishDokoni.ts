import { ApiXato, yozuvNoaniqmi } from "@/data/net/xato";
import { soatMatni } from "@/domain/core/lahza";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  vaznHammasiYuborildimi,
  vaznJoylarniYubor,
  vaznTugaganmi,
  vaznYetganiBilan,
} from "@/domain/core/vaznKiritish";
import {
  type VaznJoyJismi,
  type VaznQoralama,
  vaznJoyHisobi,
  vaznJoyYangila,
  vaznQoralamaSanaMoslashtir,
  vaznQoralamaYangi,
} from "@/domain/core/vaznQoralama";
import type { VaznOlchovi } from "@/domain/core/vaznTuzatishi";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import { NAVBAT_KOD_IDEM_BOSHQA_EGA } from "@/queue/qatorlar";
import { idemTanaFarqmi } from "@/ui/kit/yuborishXatosi";
import { vaznQoralamaOchir, vaznQoralamaSaqla, vaznQoralamaYukla } from "./qoralamaFayli";

export interface KiritishHolati {
  q: VaznQoralama;
  /** Why the last change isn't on the disk. */
  xato: string | null;
  /** Its places are being sent; it takes no change meanwhile. */
  band: boolean;
}

export interface VaznYuborilishi {
  /** Places that were handed over. */
  yuborildi: number;
  xato: unknown;
  /** Nothing is left to send; the draft is gone. */
  tugadi: boolean;
}

const soat = () => soatMatni(new Date(vaqt.hozir()).toISOString());

/**
 * Takes a kept draft up again. What was refused under a taken key stays refused, or a place stands twice; typed anew,
 * or on another day, it is another record.
 */
function davomi(saqlangan: VaznQoralama, sana: SanaKalit): VaznQoralama {
  const q = vaznQoralamaSanaMoslashtir(saqlangan, sana, soat());
  const band = q.joylar.find((j) => j.kalit === q.bandKalit);
  if (!band || (q.sana === saqlangan.sana && !vaznJoyHisobi(band, q.usul).bosmi)) return q;
  return { ...vaznJoyYangila(q, band.joy, { kalit: kripto.uuid() }), bandKalit: undefined };
}

const sahifasiBir = (a: KiritishHolati, b: KiritishHolati): boolean =>
  a.xato === b.xato &&
  a.band === b.band &&
  a.q.joylar === b.q.joylar &&
  a.q.usul === b.q.usul &&
  a.q.sana === b.q.sana &&
  a.q.vaqt === b.q.vaqt &&
  a.q.kalkulyator?.joy === b.q.kalkulyator?.joy;

/** On a shared phone the place went out in another user's name: it stands, though nobody heard how that ended. */
const boshqanikimi = (x: unknown): boolean => x instanceof ApiXato && x.kod === NAVBAT_KOD_IDEM_BOSHQA_EGA;

/** Those that are sending, though their page may have been closed. */
const yuborayotganlar = new Map<string, KiritishDokoni>();

/** The draft of a batch's weighing, as it lies on the disk after every change. */
export class KiritishDokoni {
  private h: KiritishHolati;
  private sahifa: KiritishHolati;
  private readonly tinglovchilar = new Set<() => void>();

  static och(batchId: string, sana: SanaKalit): KiritishDokoni {
    const dokon = yuborayotganlar.get(batchId);
    dokon?.kunQoy(sana);
    return dokon ?? new KiritishDokoni(batchId, sana);
  }

  private constructor(
    private readonly batchId: string,
    /** The day that the page was last opened for. */
    private sana: SanaKalit,
  ) {
    const saqlangan = vaznQoralamaYukla(batchId);
    const q = saqlangan && !vaznTugaganmi(saqlangan) ? davomi(saqlangan, sana) : this.yangi();
    this.h = { q, xato: null, band: false };
    this.sahifa = this.h;
  }

  readonly holat = (): KiritishHolati => this.h;

  /** What lies behind the calculator; a key of that one leaves it as it is, whatever `kalkulyator` holds by now. */
  readonly sahifaHolati = (): KiritishHolati => this.sahifa;

  readonly obuna = (ish: () => void): (() => void) => {
    this.tinglovchilar.add(ish);
    return () => this.tinglovchilar.delete(ish);
  };

  /** Two keys of the calculator can come within one frame: each is applied to what the other left. */
  ozgartir(ish: (q: VaznQoralama) => VaznQoralama): void {
    if (this.h.band) return;
    const q = ish(this.h.q);
    if (q !== this.h.q) this.yoz(q);
  }

  kunQoy(sana: SanaKalit): void {
    this.sana = sana;
    this.ozgartir((q) => vaznQoralamaSanaMoslashtir(q, sana, soat()));
  }

  /** The server's measurements tell of a place whose answer was lost. */
  serverdagi(olchovlar: readonly VaznOlchovi[]): void {
    const { q, band } = this.h;
    const yangi = band ? q : vaznYetganiBilan(q, olchovlar);
    if (yangi === q) return;
    if (vaznTugaganmi(yangi)) this.tugat();
    else this.yoz(yangi);
  }

  async yubor(
    tirikBosh: number | null,
    post: (jism: VaznJoyJismi, kalit: string) => Promise<unknown>,
  ): Promise<VaznYuborilishi> {
    yuborayotganlar.set(this.batchId, this);
    let bandKalit: string | undefined;
    this.yoz({ ...this.h.q, yuborilmoqda: true }, true);
    const { q, yuborildi, xato } = await vaznJoylarniYubor(
      this.h.q,
      tirikBosh,
      async (_joy, jism, kalit) => {
        try {
          await post(jism, kalit);
        } catch (x) {
          if (idemTanaFarqmi(x)) bandKalit = kalit;
          throw x;
        }
      },
      (yangi) => this.yoz(yangi, true),
    );
    yuborayotganlar.delete(this.batchId);
    const tugadi = xato == null && vaznHammasiYuborildimi(q);
    if (tugadi) this.tugat();
    else {
      const yolda = xato != null && (yozuvNoaniqmi(xato) || boshqanikimi(xato));
      const qolgani = { ...q, yuborilmoqda: yolda, bandKalit };
      this.yoz(bandKalit ? qolgani : vaznQoralamaSanaMoslashtir(qolgani, this.sana, soat()));
    }
    return { yuborildi, xato, tugadi };
  }

  private tugat(): void {
    try {
      vaznQoralamaOchir(this.batchId);
    } catch {
      // all of it is sent: the next opening knows it for finished
    }
    this.qoy({ q: this.yangi(), xato: null, band: false });
  }

  private yangi(): VaznQoralama {
    return vaznQoralamaYangi(
      this.batchId,
      this.sana,
      soat(),
      VAZN_JOYLARI.map(() => kripto.uuid()),
    );
  }

  private yoz(q: VaznQoralama, band = false): void {
    let xato: string | null = null;
    try {
      vaznQoralamaSaqla(q);
    } catch (e) {
      xato = `Qoralama saqlanmadi: ${(e instanceof Error && e.message) || "Saqlab bo'lmadi"}`;
    }
    this.qoy({ q, xato, band });
  }

  private qoy(h: KiritishHolati): void {
    this.h = h;
    if (!sahifasiBir(this.sahifa, h)) this.sahifa = h;
    for (const ish of [...this.tinglovchilar]) ish();
  }
}
