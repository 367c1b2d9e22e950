import { bolYuqoriga } from "@/domain/core/butun";
import { kasrliMatn } from "@/domain/core/matn";
import { foizBp } from "@/domain/core/son";
import { taqsimlaQatiy, YemZavodXato } from "./taqsimlaQatiy";

/** A raw material may stray this far from its recipe share without a warning. */
export const RETSEPT_CHEGARA_BP = 200;
export const YOQOTISH_CHEGARA_BP = 1000;

const TOLIQ_BP = 10_000;

export interface RetseptKirimi {
  productId: string;
  foizReja: number | null | undefined;
}
export interface RetseptQatori {
  productId: string;
  /** The share in basis points. */
  foizYuzdan: number;
}
/** What was received into a pool, and its value: together the pool's average cost. */
export interface XomashyoHavzasi {
  gramm: bigint;
  qiymatTiyin: bigint;
}
export interface RetseptFarqi {
  productId: string;
  rejaBp: number;
  faktBp: number;
  farqBp: number;
  chegaradanOshdi: boolean;
}
export type YemZavodOgohi =
  | { tur: "RETSEPT_FARQ"; productId: string; rejaBp: number; faktBp: number; farqBp: number }
  | { tur: "YOQOTISH_KOP"; yoqotishBp: number; chegaraBp: number };

export interface IshlabChiqarish {
  xomashyo: readonly { productId: string; kgGramm: bigint; havza: XomashyoHavzasi | null }[];
  yem: readonly { productId: string; kgGramm: bigint }[];
  /** Expenses that enter the feed's value. */
  kapital: readonly { tiyin: bigint }[];
  yoqotishGramm: bigint | null;
  retsept: readonly RetseptQatori[] | null;
}
export interface QiymatliQator {
  productId: string;
  kgGramm: bigint;
  qiymatTiyin: bigint;
}
export interface IshlabChiqarishNatijasi {
  jamiQiymatTiyin: bigint;
  xomashyoQatorlari: QiymatliQator[];
  yemQatorlari: QiymatliQator[];
  retseptFarqi: RetseptFarqi[] | null;
  ogohlar: YemZavodOgohi[];
}

export function bpFoizMatn(bp: number): string {
  return `${kasrliMatn(bp, 2, { guruh: "" })}%`;
}

const yigindi = (sonlar: readonly bigint[]) => sonlar.reduce((s, x) => s + x, 0n);

function takrorBormi(qatorlar: readonly { productId: string }[]): boolean {
  return new Set(qatorlar.map((q) => q.productId)).size < qatorlar.length;
}

export function retseptNormallashtir(retsept: readonly RetseptKirimi[]): RetseptQatori[] {
  if (retsept.length === 0) throw new YemZavodXato("RETSEPT_BOSH", "Retseptda xomashyo yo'q");
  const korilgan = new Set<string>();
  const qatorlar = retsept.map(({ productId, foizReja }): RetseptQatori => {
    if (korilgan.has(productId)) {
      throw new YemZavodXato("RETSEPT_TAKROR", "Xomashyo retseptda ikki marta yozilgan");
    }
    korilgan.add(productId);
    // biome-ignore lint/plugin: left out is a wrong share, null one not entered
    if (foizReja === null) throw new YemZavodXato("FOIZ_KIRITILMAGAN", "Foiz kiritilmagan");
    if (foizReja === undefined || !Number.isFinite(foizReja))
      throw new YemZavodXato("FOIZ_NOTOGRI", "Foiz noto'g'ri");
    const foizYuzdan = foizBp(foizReja);
    if (foizYuzdan == null) {
      throw new YemZavodXato("FOIZ_ANIQLIK", "Foiz 0,01 aniqlikda kiritilsin");
    }
    if (foizYuzdan <= 0) throw new YemZavodXato("FOIZ_NOL", "Foiz 0 dan katta bo'lsin");
    if (foizYuzdan > TOLIQ_BP) throw new YemZavodXato("FOIZ_KATTA", "Foiz 100 dan oshmaydi");
    return { productId, foizYuzdan };
  });
  const jami = qatorlar.reduce((s, q) => s + q.foizYuzdan, 0);
  if (jami !== TOLIQ_BP) {
    const farq = `${bpFoizMatn(Math.abs(TOLIQ_BP - jami))} ${jami < TOLIQ_BP ? "yetmaydi" : "ortiqcha"}`;
    throw new YemZavodXato("RETSEPT_JAMI", `Jami ${bpFoizMatn(jami)} — 100% bo'lishi kerak (${farq})`);
  }
  return qatorlar;
}

export function retseptSolishtir(
  retsept: readonly RetseptQatori[],
  xomashyo: readonly { productId: string; kgGramm: bigint }[],
  chegaraBp = RETSEPT_CHEGARA_BP,
): { qatorlar: RetseptFarqi[]; ogohlar: YemZavodOgohi[] } {
  if (!Number.isInteger(chegaraBp) || chegaraBp < 0)
    throw new YemZavodXato("CHEGARA_NOTOGRI", "Chegara noto'g'ri");
  const jami = yigindi(xomashyo.map((x) => x.kgGramm));
  if (jami <= 0n) throw new YemZavodXato("FAKT_BOSH", "Fakt xomashyo grammi 0 — foiz hisoblanmaydi");
  // The recipe's products lead, whatever else was used follows.
  const mahsulotlar = new Map(retsept.map((r) => [r.productId, { rejaBp: r.foizYuzdan, gramm: 0n }]));
  for (const { productId, kgGramm } of xomashyo) {
    const m = mahsulotlar.get(productId) ?? { rejaBp: 0, gramm: 0n };
    m.gramm += kgGramm;
    mahsulotlar.set(productId, m);
  }
  const qatorlar = Array.from(mahsulotlar, ([productId, { rejaBp, gramm }]): RetseptFarqi => {
    const faktBp = Number(bolYuqoriga(gramm * BigInt(TOLIQ_BP), jami));
    // Compared before any rounding: exactly the limit is still allowed.
    const chetlanish = gramm * BigInt(TOLIQ_BP) - BigInt(rejaBp) * jami;
    const chegaradanOshdi = (chetlanish < 0n ? -chetlanish : chetlanish) > BigInt(chegaraBp) * jami;
    return { productId, rejaBp, faktBp, farqBp: faktBp - rejaBp, chegaradanOshdi };
  });
  const ogohlar = qatorlar
    .filter((q) => q.chegaradanOshdi)
    .map(({ chegaradanOshdi: _, ...q }): YemZavodOgohi => ({ tur: "RETSEPT_FARQ", ...q }));
  return { qatorlar, ogohlar };
}

export function xomashyoQiymati(gramm: bigint, havza: XomashyoHavzasi | null): bigint {
  if (!havza || havza.gramm <= 0n || havza.qiymatTiyin < 0n) {
    throw new YemZavodXato("NARXSIZ_KIRIM", "Narxli kirim yo‘q — xomashyo baholanmaydi");
  }
  if (gramm < 0n) throw new YemZavodXato("MIQDOR_MANFIY", "Miqdor manfiy bo'lmaydi");
  return bolYuqoriga(gramm * havza.qiymatTiyin, havza.gramm);
}

function tekshir({ xomashyo, yem, kapital, yoqotishGramm }: IshlabChiqarish): bigint {
  if (xomashyo.length === 0) throw new YemZavodXato("XOMASHYO_BOSH", "Xomashyo qatori yo'q");
  if (yem.length === 0) throw new YemZavodXato("YEM_BOSH", "Chiqqan yem qatori yo'q");
  if (takrorBormi(xomashyo)) throw new YemZavodXato("XOMASHYO_TAKROR", "Xomashyo ikki marta yozilgan");
  if (takrorBormi(yem)) throw new YemZavodXato("YEM_TAKROR", "Yem turi ikki marta yozilgan");
  if (xomashyo.some((x) => x.kgGramm <= 0n)) {
    throw new YemZavodXato("MIQDOR_NOL", "Xomashyo miqdori 0 dan katta bo'lsin");
  }
  if (yem.some((y) => y.kgGramm <= 0n))
    throw new YemZavodXato("MIQDOR_NOL", "Yem miqdori 0 dan katta bo'lsin");
  if (kapital.some((k) => k.tiyin < 0n)) {
    throw new YemZavodXato("KAPITAL_MANFIY", "Xarajat summasi manfiy bo'lmaydi");
  }
  if (yoqotishGramm == null) {
    throw new YemZavodXato(
      "YOQOTISH_KIRITILMAGAN",
      "Yo'qotish kiritilmagan (yo'qotish yo'q bo'lsa 0 yozing)",
    );
  }
  if (yoqotishGramm < 0n) throw new YemZavodXato("YOQOTISH_MANFIY", "Yo'qotish manfiy bo'lmaydi");
  const farq = yigindi(xomashyo.map((x) => x.kgGramm)) - yoqotishGramm - yigindi(yem.map((y) => y.kgGramm));
  if (farq !== 0n) {
    throw new YemZavodXato(
      "Z2_BALANS",
      `Xomashyo − yo'qotish ≠ yem: ${farq} g farq — yo'qotish qatoriga yozing`,
    );
  }
  return yoqotishGramm;
}

/** Checks a production run and values its feed: raw materials and expenses, split by mass to the tiyin. */
export function ishlabChiqarishBalansi(
  ish: IshlabChiqarish,
  {
    retseptBp = RETSEPT_CHEGARA_BP,
    yoqotishBp = YOQOTISH_CHEGARA_BP,
  }: { retseptBp?: number; yoqotishBp?: number } = {},
): IshlabChiqarishNatijasi {
  const yoqotish = tekshir(ish);
  const xomashyoQatorlari = ish.xomashyo.map(({ productId, kgGramm, havza }) => ({
    productId,
    kgGramm,
    qiymatTiyin: xomashyoQiymati(kgGramm, havza),
  }));
  const jamiQiymatTiyin =
    yigindi(xomashyoQatorlari.map((q) => q.qiymatTiyin)) + yigindi(ish.kapital.map((k) => k.tiyin));
  const ulushlar = taqsimlaQatiy(
    jamiQiymatTiyin,
    ish.yem.map((y) => y.kgGramm),
  );
  if (yigindi(ulushlar) !== jamiQiymatTiyin) {
    throw new YemZavodXato("Z1_BALANS", "Ichki xato: yem qiymati xomashyo + xarajatga teng emas");
  }
  const solishtirish = ish.retsept && retseptSolishtir(ish.retsept, ish.xomashyo, retseptBp);
  const ogohlar = [...(solishtirish?.ogohlar ?? [])];
  const xomashyoGrammi = yigindi(ish.xomashyo.map((x) => x.kgGramm));
  if (yoqotish * BigInt(TOLIQ_BP) > BigInt(yoqotishBp) * xomashyoGrammi) {
    ogohlar.push({
      tur: "YOQOTISH_KOP",
      yoqotishBp: Number(bolYuqoriga(yoqotish * BigInt(TOLIQ_BP), xomashyoGrammi)),
      chegaraBp: yoqotishBp,
    });
  }
  return {
    jamiQiymatTiyin,
    xomashyoQatorlari,
    yemQatorlari: ish.yem.map(({ productId, kgGramm }, i) => ({
      productId,
      kgGramm,
      qiymatTiyin: ulushlar[i]!,
    })),
    retseptFarqi: solishtirish?.qatorlar ?? null,
    ogohlar,
  };
}
