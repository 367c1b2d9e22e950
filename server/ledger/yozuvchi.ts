import { boshManfiyKuni } from "@/domain/core/boshHodisa";
import { BEKOR_MAYDONI } from "@/domain/core/yozuvHolati";
import { yangiId } from "../id";
import { rasmOqi } from "../rasm";
import type { Xojalik } from "../turlar";
import { notogri, Rad } from "../xato";
import { boshHodisalari } from "./hisob";
import {
  type Hodisa,
  type HodisaTuri,
  type HodisaTurlari,
  type Hujjat,
  type HujjatQatori,
  hodisaKaliti,
  type OmborYozuvi,
  type PulYozuvi,
  type Yozuv,
  type YozuvAsosi,
} from "./turlar";

/** A record as it is handed in: what is left out is empty, and `id` is drawn unless given. */
type Yangi<Y extends YozuvAsosi, Ixtiyoriy extends keyof Y = never> = Omit<
  Y,
  keyof YozuvAsosi | "tur" | Ixtiyoriy
> &
  Pick<Y, "sana"> &
  Partial<Pick<Y, "id" | "asosId" | "izoh" | "fotolar" | "lahza" | Ixtiyoriy>>;
export type YangiHodisa<T extends HodisaTuri = HodisaTuri> = {
  [K in T]: { tur: K; birlikId: string } & HodisaTurlari[K] &
    Pick<YozuvAsosi, "sana"> &
    Partial<Pick<YozuvAsosi, "id" | "asosId" | "izoh" | "fotolar" | "lahza">>;
}[T];

const RAQAM_BOSHI: Record<Hujjat["turi"], string> = {
  SAVDO: "S",
  OLINADIGAN_QARZ: "BQ",
  XARID: "X",
  XARAJAT: "XR",
  BERILADIGAN_QARZ: "BQ",
  QABUL: "QB",
  QAYTARISH: "QT",
  QOLDIQ_BEKOR: "QK",
  BUYURTMA: "B",
  SOYISH: "SY",
  TOLOV: "T",
  PUL: "P",
  SANASH: "SN",
  OMBOR: "OM",
};

function qosh<K, V>(jadval: Map<K, V[]>, kalit: K, qiymat: V): void {
  const qatorlar = jadval.get(kalit);
  if (qatorlar) qatorlar.push(qiymat);
  else jadval.set(kalit, [qiymat]);
}

/**
 * Writes into a farm's ledger in one person's name. Every step can be taken back, and is when the request ends
 * in a refusal: a route may check first or throw halfway, nothing stays behind.
 */
export class Yozuvchi {
  constructor(
    readonly x: Xojalik,
    readonly kimId: string,
    readonly lahza: number,
  ) {}

  private asos(y: Partial<YozuvAsosi> & Pick<YozuvAsosi, "sana">): YozuvAsosi {
    return {
      id: y.id ?? yangiId(),
      sana: y.sana,
      lahza: y.lahza ?? this.lahza,
      kimId: this.kimId,
      asosId: y.asosId ?? null,
      izoh: y.izoh ?? null,
      fotolar: y.fotolar ?? [],
      izlar: [],
      bekor: false,
    };
  }

  private kirit(yozuv: Yozuv, royxat: Yozuv[]): void {
    const { idlar, ortga } = this.x.daftar;
    if (idlar.has(yozuv.id)) throw new Error(`Yozuv ikki marta: ${yozuv.id}`);
    idlar.set(yozuv.id, yozuv);
    ortga.push(() => {
      idlar.delete(yozuv.id);
      royxat.splice(royxat.lastIndexOf(yozuv), 1);
    });
  }

  /** Something that happened to a batch, a flock or an incubation. Heads below zero are refused. */
  hodisa<T extends HodisaTuri>(h: YangiHodisa<T>): Hodisa<T> {
    const yozuv = { ...h, ...this.asos(h) } as unknown as Hodisa;
    const { hodisalar } = this.x.daftar;
    const kalit = hodisaKaliti(yozuv.birlikId, yozuv.tur);
    qosh(hodisalar, kalit, yozuv);
    this.kirit(yozuv, hodisalar.get(kalit)!);
    this.boshTekshir(yozuv);
    return yozuv as unknown as Hodisa<T>;
  }

  ombor(o: Yangi<OmborYozuvi, "lotId" | "hujjatTuri" | "birlikId" | "qiymatTiyin">): OmborYozuvi {
    const yozuv: OmborYozuvi = {
      ...this.asos(o),
      tur: "OMBOR",
      mahsulotId: o.mahsulotId,
      omborId: o.omborId,
      turi: o.turi,
      ming: o.ming,
      lotId: o.lotId ?? null,
      hujjatTuri: o.hujjatTuri ?? null,
      birlikId: o.birlikId ?? null,
      qiymatTiyin: o.qiymatTiyin ?? null,
    };
    if (!Number.isSafeInteger(yozuv.ming) || yozuv.ming < 0) throw notogri("Miqdor noto'g'ri");
    const { ombor } = this.x.daftar;
    qosh(ombor, yozuv.mahsulotId, yozuv);
    this.kirit(yozuv, ombor.get(yozuv.mahsulotId)!);
    return yozuv;
  }

  pul(p: Yangi<PulYozuvi, "hujjatId" | "hamkorId" | "xodimId">): PulYozuvi {
    const yozuv: PulYozuvi = {
      ...this.asos(p),
      tur: "PUL",
      hisobId: p.hisobId,
      turi: p.turi,
      summaTiyin: p.summaTiyin,
      pulTuri: p.pulTuri,
      hujjatId: p.hujjatId ?? null,
      hamkorId: p.hamkorId ?? null,
      xodimId: p.xodimId ?? null,
    };
    if (!Number.isSafeInteger(yozuv.summaTiyin) || yozuv.summaTiyin <= 0) throw notogri("Summa noto'g'ri");
    if (yozuv.hisobId !== null && !this.x.hisoblar.some((h) => h.id === yozuv.hisobId))
      throw notogri("Hisobni tanlang");
    this.x.daftar.pul.push(yozuv);
    this.kirit(yozuv, this.x.daftar.pul);
    return yozuv;
  }

  /** A document with its lines; the next free number unless one is given. */
  hujjat(
    h: Omit<Yangi<Hujjat, "raqam" | "hujjatId" | "hamkorId" | "xodimId" | "muddat">, "qatorlar"> & {
      qatorlar: (Omit<HujjatQatori, "id"> & { id?: string })[];
    },
  ): Hujjat {
    const { hujjatlar } = this.x.daftar;
    const soni = hujjatlar.reduce((s, y) => (y.turi === h.turi ? s + 1 : s), 0);
    const asos = this.asos(h);
    const yozuv: Hujjat = {
      ...h,
      ...asos,
      tur: "HUJJAT",
      raqam: h.raqam ?? `${RAQAM_BOSHI[h.turi]}-${String(soni + 1).padStart(4, "0")}`,
      hujjatId: h.hujjatId ?? null,
      hamkorId: h.hamkorId ?? null,
      xodimId: h.xodimId ?? null,
      muddat: h.muddat ?? null,
      qatorlar: h.qatorlar.map((q, i) => ({ ...q, id: q.id ?? `${asos.id}-${i + 1}` })),
    };
    if (yozuv.qatorlar.some((q) => !Number.isSafeInteger(q.summaTiyin) || q.summaTiyin < 0))
      throw notogri("Summa noto'g'ri");
    hujjatlar.push(yozuv);
    this.kirit(yozuv, hujjatlar);
    return yozuv;
  }

  /** Corrects fields of a record and keeps the old values in its history. Stock follows the feed it was taken for. */
  tuzat<Y extends Yozuv>(yozuv: Y, yangi: Partial<Y>, sabab: string | null = null): void {
    this.ochiqmi(yozuv);
    for (const maydon of Object.keys(yangi) as (keyof Y & string)[]) {
      const eski = yozuv[maydon];
      if (eski === yangi[maydon]) continue;
      this.iz(yozuv, maydon, eski, yangi[maydon], sabab);
    }
    this.ozgartir(yozuv, yangi);
    if (yozuv.tur === "YEM") {
      for (const y of this.x.daftar.ombor.get(yozuv.mahsulotId ?? "") ?? [])
        if (y.asosId === yozuv.id) this.ozgartir(y, { ming: yozuv.ming });
    }
    this.boshTekshir(yozuv);
  }

  /** Voids a record with all that belongs to it: stock, money and heads are as if it had never been. */
  bekor(yozuv: Yozuv, sabab: string | null = null): void {
    this.ochiqmi(yozuv);
    const bekorlar = new Set<string>([yozuv.id]);
    // What belongs to a record is always written after it, so one pass finds the whole tree
    const hammasi = [yozuv];
    for (const y of this.x.daftar.idlar.values()) {
      if (y.bekor || y.asosId === null || !bekorlar.has(y.asosId)) continue;
      bekorlar.add(y.id);
      hammasi.push(y);
    }
    for (const y of hammasi) {
      this.iz(y, BEKOR_MAYDONI, null, true, sabab);
      this.ozgartir<Yozuv>(y, { bekor: true });
    }
    for (const y of hammasi) this.boshTekshir(y);
  }

  /** Changes any other fact of the farm, as the house of a batch. */
  ozgartir<T extends object>(narsa: T, yangi: Partial<T>): void {
    const maydonlar = Object.keys(yangi) as (keyof T)[];
    const eski = maydonlar.map((m) => narsa[m]);
    Object.assign(narsa, yangi);
    this.x.daftar.ortga.push(() => {
      for (const [i, m] of maydonlar.entries()) narsa[m] = eski[i]!;
    });
  }

  /** Adds to any list of the farm, as a customer or a house. */
  qosh<T>(royxat: T[], narsa: T): T {
    royxat.push(narsa);
    this.x.daftar.ortga.push(() => royxat.splice(royxat.lastIndexOf(narsa), 1));
    return narsa;
  }

  /** Keeps the photos of a request, `[{base64}]`, and gives their ids for a record's `fotolar`. */
  fotolar(xom: unknown): string[] {
    if (!Array.isArray(xom)) return [];
    if (xom.length > 3) throw notogri("Ko'pi bilan 3 ta rasm");
    const { fotolar, ortga } = this.x.daftar;
    return xom.map((r) => {
      const id = yangiId();
      fotolar.set(id, rasmOqi(r));
      ortga.push(() => fotolar.delete(id));
      return id;
    });
  }

  /** Adds to a record's history what changed beside it. */
  iz(yozuv: Yozuv, maydon: string, eski: unknown, yangi: unknown, sabab: string | null): void {
    const { kimId, lahza } = this;
    yozuv.izlar.push({ id: yangiId(), maydon, eski, yangi, sabab, kimId, lahza });
    this.x.daftar.ortga.push(() => yozuv.izlar.pop());
  }

  private ochiqmi(yozuv: Yozuv): void {
    if (yozuv.bekor) throw new Rad(409, "BEKOR_QILINGAN", "Yozuv allaqachon o'chirilgan");
  }

  private boshTekshir(yozuv: Yozuv): void {
    if (yozuv.tur !== "BOSH") return;
    const manfiy = boshManfiyKuni(
      null,
      boshHodisalari(this.x, yozuv.birlikId, { jins: yozuv.jins ?? "URGOCHI" }),
    );
    if (manfiy) throw notogri(`Tirik boshdan ko'p: ${-manfiy.tirik} bosh yetmaydi`);
  }
}

/** Takes back what the running write has done so far. */
export function ortgaQaytar({ daftar: { ortga } }: Xojalik): void {
  while (ortga.length > 0) ortga.pop()!();
}

/** Carries out a write outside of a request: whole, or not at all. */
export function butunlay<T>(x: Xojalik, ish: () => T): T {
  x.daftar.ortga.length = 0;
  try {
    return ish();
  } catch (xato) {
    ortgaQaytar(x);
    throw xato;
  }
}
