import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { SavdoQatori } from "@/domain/trade/savdoManbasi";
import { diskdagiKalitlar } from "@/queue/boshqaEga";
import { yozuvNoaniqmi, yozuvRadEtildimi } from "../../net/xato";
import { pulOzgarganmi, type SavdoVaragi, savdoVaraqYangi } from "./varaq";
import { savdoVaraqlarSaqla, savdoVaraqlarYukla, savdoVaraqTugi, savdoYuborVaTozala } from "./varaqlarFayli";
import type { QatorMatni } from "./varaqQatorlari";
import { boshTolov, type TolovKiritmasi } from "./varaqTolovi";
import {
  SAVDO_VARAQ_MAX,
  type SavdoVaraqlarFayli,
  savdoJurnalgaQosh,
  savdoVaraqlarBosh,
  savdoVaraqlarSoni,
  savdoVaraqlarYozuvi,
  savdoVaraqMazmuni,
  savdoVaraqOchir,
  savdoVaraqQosh,
  savdoVaraqQoshMumkinmi,
  savdoVaraqTanla,
  savdoVaraqYangila,
  type TahrirVaragi,
  tahrirVaragiQosh,
} from "./varaqToplami";

export interface DokonHolati {
  /** Never without a sheet once the page has opened. */
  toplam: SavdoVaraqlarFayli;
  /** Sheets that were there when the page opened. */
  tiklangan: ReadonlySet<string>;
  /** Sheets whose sale is on its way; they take no change. */
  yuborilmoqda: ReadonlySet<string>;
  /** Why a sheet's last send failed; the page that sent it may be gone by now. */
  radlar: ReadonlyMap<string, unknown>;
  /** How a sheet is going to be paid; kept in memory alone. */
  tolovlar: ReadonlyMap<string, TolovKiritmasi>;
  /** Why the last change isn't on the disk. */
  xato: string | null;
}

/** What of a sheet its form may change. */
export type VaraqFarqi = Partial<
  Pick<SavdoVaragi, "qatorlar" | "jurnal" | "chegirma" | "mijoz" | "yangiIsm" | "sana" | "partiya">
>;

/** What names a sheet's tab. */
export type VaraqTabi = Pick<SavdoVaragi, "id" | "mijoz" | "yangiIsm">;

/** Lines of a sheet that has none yet. */
type BoshQatorlar = () => SavdoQatori[];

const xatoMatni = (xato: unknown): string => (xato instanceof Error ? xato.message : String(xato));

const usiz = <T>(toplam: ReadonlySet<T>, x: T): ReadonlySet<T> => new Set([...toplam].filter((y) => y !== x));

/**
 * The open sales of one farm. The page, the reopening of a sent sale and the counts of open sales share it, so that
 * a late answer never writes an old set over a newer one. Every change is on the disk when its call returns.
 */
export class VaraqDokoni {
  private h: DokonHolati;
  /** What the file holds; null when there was none. */
  private yozilgan: SavdoVaraqlarFayli | null = null;
  private oqilgan = false;
  /** The file couldn't be read: whatever it holds must not be written over. */
  private oqishXatosi: string | null = null;
  /** Taken out since the last write. */
  private readonly ketganlar = new Set<string>();
  private sanoq: { toplam: SavdoVaraqlarFayli; soni: number } | null = null;
  private tabRoyxati: readonly VaraqTabi[] = [];
  private readonly tinglovchilar = new Set<() => void>();

  /** Without a farm nothing is written. */
  constructor(private readonly xojalikId: string | null) {
    this.h = {
      toplam: { ...savdoVaraqlarBosh(this.yangiVaraq([])), varaqlar: [] },
      tiklangan: new Set(),
      yuborilmoqda: new Set(),
      radlar: new Map(),
      tolovlar: new Map(),
      xato: null,
    };
  }

  readonly holat = (): DokonHolati => this.h;

  readonly obuna = (ish: () => void): (() => void) => {
    this.tinglovchilar.add(ish);
    return () => this.tinglovchilar.delete(ish);
  };

  /** How many sales are open with something in them. */
  readonly soni = (): number => {
    const { toplam } = this.h;
    if (this.sanoq?.toplam !== toplam) this.sanoq = { toplam, soni: savdoVaraqlarSoni(toplam) };
    return this.sanoq.soni;
  };

  /** The same list until a tab changes, whatever is typed into the sheets. */
  readonly tablar = (): readonly VaraqTabi[] => {
    const { varaqlar } = this.h.toplam;
    const birxil =
      varaqlar.length === this.tabRoyxati.length &&
      this.tabRoyxati.every((t, i) => {
        const v = varaqlar[i]!;
        return t.id === v.id && t.mijoz === v.mijoz && t.yangiIsm === v.yangiIsm;
      });
    if (!birxil) this.tabRoyxati = varaqlar.map(({ id, mijoz, yangiIsm }) => ({ id, mijoz, yangiIsm }));
    return this.tabRoyxati;
  };

  /**
   * Reads the file unless that was done; throws when it can't. A sheet whose sale waits in a queue was left by a kill
   * in the middle of its send, and goes. A queue that has sent the sale no longer knows its key, so the app reads
   * before any queue sends.
   */
  oqi(): void {
    if (this.oqilgan || !this.xojalikId) return;
    const saqlangan = savdoVaraqlarYukla(this.xojalikId, savdoVaraqTugi());
    this.oqilgan = true;
    this.oqishXatosi = null;
    this.yozilgan = saqlangan;
    if (!saqlangan) return;
    const topshirilgan = diskdagiKalitlar();
    const ochiqlar = saqlangan.varaqlar.filter((v) => !topshirilgan.has(v.idem));
    for (const v of saqlangan.varaqlar) if (!ochiqlar.includes(v)) this.ketganlar.add(v.id);
    // typed while the disk didn't answer
    const yozilmagan = this.h.toplam.varaqlar.filter(savdoVaraqMazmuni);
    const varaqlar = [...ochiqlar, ...yozilmagan].slice(0, SAVDO_VARAQ_MAX);
    this.qoy({ toplam: { ...saqlangan, varaqlar }, xato: null });
    if (this.ketganlar.size > 0) this.yoz();
  }

  /** The page opens: on what was left, else on a fresh sheet. An edit comes to the front again only for `tahrirga`. */
  sahifaOchildi(boshQatorlar: BoshQatorlar, tahrirga = false): void {
    try {
      this.oqi();
    } catch (xato) {
      this.oqishXatosi = `Qoralama o'qilmadi: ${xatoMatni(xato)}`;
    }
    const { toplam, yuborilmoqda } = this.h;
    const yolda = (v: SavdoVaragi) => yuborilmoqda.has(v.id);
    const varaqlar = toplam.varaqlar
      .filter(savdoVaraqMazmuni)
      .map((v) => (v.qatorlar.length > 0 ? v : { ...v, qatorlar: boshQatorlar() }));
    for (const { id } of toplam.varaqlar) if (!varaqlar.some((v) => v.id === id)) this.ketganlar.add(id);
    // the next customer needn't wait for the last one's sale
    const boshlar = varaqlar.filter((v) => !yolda(v) && (!v.tahrir || (tahrirga && v.id === toplam.joriy)));
    const joriy = boshlar.find((v) => v.id === toplam.joriy) ?? boshlar.at(-1);
    const yangi = { ...toplam, varaqlar };
    this.qoy({
      toplam: joriy ? { ...yangi, joriy: joriy.id } : savdoVaraqQosh(yangi, this.yangiVaraq(boshQatorlar())),
      tiklangan: new Set(varaqlar.map((v) => v.id)),
    });
    this.yoz();
  }

  /** What stands in a line's field right now. */
  qatorMatni(id: string, kalit: string, maydon: QatorMatni | "soyilganBosh"): string | undefined {
    const varaq = this.h.toplam.varaqlar.find((v) => v.id === id);
    return varaq?.qatorlar.find((q) => q.kalit === kalit)?.[maydon];
  }

  ozgartir(id: string, farq: VaraqFarqi | ((varaq: SavdoVaragi) => VaraqFarqi)): void {
    this.almashtir(id, (v) => ({ ...v, ...(typeof farq === "function" ? farq(v) : farq) }));
  }

  jurnalga(id: string, ...hodisalar: KalkHodisasi[]): void {
    this.almashtir(id, (v) => savdoJurnalgaQosh(v, ...hodisalar));
  }

  tolovniQoy(id: string, tolov: TolovKiritmasi): void {
    if (this.h.yuborilmoqda.has(id)) return;
    this.qoy({ tolovlar: new Map(this.h.tolovlar).set(id, tolov) });
  }

  tanla(id: string): void {
    this.qoy({ toplam: savdoVaraqTanla(this.h.toplam, id) });
    this.yoz();
  }

  qosh(boshQatorlar: BoshQatorlar): void {
    if (!savdoVaraqQoshMumkinmi(this.h.toplam)) return;
    this.qoy({ toplam: savdoVaraqQosh(this.h.toplam, this.yangiVaraq(boshQatorlar())) });
    this.yoz();
  }

  /** The sheet stays when the disk doesn't take it, or it would be back at the next start. */
  ochir(id: string, boshQatorlar: BoshQatorlar): void {
    if (this.h.yuborilmoqda.has(id)) return;
    try {
      this.olibTashla(id, boshQatorlar);
    } catch (xato) {
      this.qoy({ xato: xatoMatni(xato) });
    }
  }

  /**
   * Sends a sheet's sale and takes the sheet away; after a failure it stands as it was, with its key. The sheet is
   * handed over as it is now, and it takes no change meanwhile: what is typed is what is sent.
   */
  async yubor<T>(
    id: string,
    yuborish: (varaq: SavdoVaragi) => Promise<T>,
    boshQatorlar: BoshQatorlar,
  ): Promise<T> {
    const varaq = this.h.toplam.varaqlar.find((v) => v.id === id);
    if (!varaq || this.h.yuborilmoqda.has(id)) throw new Error("Savdo yuborilmoqda yoki yuborilgan");
    this.qoy({ yuborilmoqda: new Set([...this.h.yuborilmoqda, id]), radlar: this.radsiz(id) });
    try {
      return await savdoYuborVaTozala(
        () => yuborish(varaq),
        () => this.olibTashla(id, boshQatorlar),
      );
    } catch (xato) {
      this.qoy({ radlar: new Map(this.h.radlar).set(id, xato) });
      throw xato;
    } finally {
      this.qoy({ yuborilmoqda: usiz(this.h.yuborilmoqda, id) });
    }
  }

  /**
   * Around the request that carries an edit, inside `yubor`: as long as the server hasn't said yes or no, its sheet is
   * marked as unanswered, on the disk too.
   */
  async javobniKut<T>(id: string, sorov: () => Promise<T>): Promise<T> {
    const oldin = this.h.toplam.varaqlar.find((v) => v.id === id)?.tahrir?.javobsiz ?? false;
    this.javobsizQoy(id, true);
    try {
      return await sorov();
    } catch (xato) {
      this.javobsizQoy(id, yozuvNoaniqmi(xato) || (oldin && !yozuvRadEtildimi(xato)));
      throw xato;
    }
  }

  /** A sent sale comes back as a sheet and is the current one; throws when that can't be stored. */
  tahrirOch(varaq: TahrirVaragi): void {
    this.oqi();
    const { toplam, yuborilmoqda } = this.h;
    const yangi = tahrirVaragiQosh(toplam, varaq, (id) => yuborilmoqda.has(id));
    const ketganlar = toplam.varaqlar.filter((v) => !yangi.varaqlar.some((y) => y.id === v.id));
    this.saqla(
      yangi,
      ketganlar.map((v) => v.id),
    );
    this.qoy({ toplam: yangi, radlar: this.radsiz(yangi.joriy), xato: null });
    const { joriy } = yangi;
    const tolov = joriy != null && this.h.tolovlar.get(joriy);
    const [oldin, keyin] = [toplam, yangi].map((t) => t.varaqlar.find((v) => v.id === joriy)?.tahrir);
    // What was to be paid before may have been paid since
    if (tolov && oldin && keyin && pulOzgarganmi(oldin, keyin)) {
      const { kassaId, muddat, izoh } = tolov;
      this.tolovniQoy(joriy, { ...boshTolov(keyin), kassaId, muddat, izoh });
    }
  }

  private yangiVaraq(qatorlar: SavdoQatori[]): SavdoVaragi {
    return savdoVaraqYangi(this.xojalikId ?? "", "", savdoVaraqTugi(), qatorlar);
  }

  private javobsizQoy(id: string, javobsiz: boolean): void {
    this.yangila(id, (v) => (v.tahrir ? { ...v, tahrir: { ...v.tahrir, javobsiz } } : v));
  }

  private almashtir(id: string, ish: (varaq: SavdoVaragi) => SavdoVaragi): void {
    if (!this.h.yuborilmoqda.has(id)) this.yangila(id, ish);
  }

  private yangila(id: string, ish: (varaq: SavdoVaragi) => SavdoVaragi): void {
    const varaq = this.h.toplam.varaqlar.find((v) => v.id === id);
    if (!varaq) return;
    const yangi = ish(varaq);
    if (yangi === varaq) return;
    this.qoy({ toplam: savdoVaraqYangila(this.h.toplam, yangi) }, false);
    this.yoz();
  }

  private olibTashla(id: string, boshQatorlar: BoshQatorlar): void {
    const yangi = savdoVaraqOchir(this.h.toplam, id, this.yangiVaraq(boshQatorlar()));
    this.saqla(yangi, [id]);
    const tolovlar = new Map(this.h.tolovlar);
    tolovlar.delete(id);
    this.qoy({ toplam: yangi, radlar: this.radsiz(id), tolovlar, xato: null });
  }

  private radsiz(id: string | null): ReadonlyMap<string, unknown> {
    return new Map([...this.h.radlar].filter(([boshqa]) => boshqa !== id));
  }

  /** Of a change that stands in memory whether the disk takes it or not. */
  private yoz(): void {
    let xato: string | null = null;
    try {
      this.saqla(this.h.toplam);
    } catch (e) {
      xato = xatoMatni(e);
    }
    this.qoy({ xato });
  }

  private saqla(toplam: SavdoVaraqlarFayli, ketadi: readonly string[] = []): void {
    if (!this.xojalikId) return;
    if (this.oqishXatosi != null) throw new Error(this.oqishXatosi);
    const { yozuv, tushgan } = savdoVaraqlarYozuvi(toplam);
    savdoVaraqlarSaqla(this.yozilgan, yozuv, [...this.ketganlar, ...ketadi, ...tushgan]);
    this.yozilgan = yozuv;
    this.ketganlar.clear();
  }

  private qoy(farq: Partial<DokonHolati>, xabar = true): void {
    this.h = { ...this.h, ...farq };
    if (xabar) for (const ish of [...this.tinglovchilar]) ish();
  }
}

const dokonlar = new Map<string, VaraqDokoni>();

/** The farm's one store. */
export function savdoDokoni(xojalikId: string | null): VaraqDokoni {
  const kalit = xojalikId ?? "";
  const dokon = dokonlar.get(kalit) ?? new VaraqDokoni(xojalikId);
  dokonlar.set(kalit, dokon);
  return dokon;
}
