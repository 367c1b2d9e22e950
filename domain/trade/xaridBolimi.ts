import { xarajatQarzi } from "@/domain/core/davr";
import { nomTaqqosla } from "@/domain/core/matn";
import { kunFarqi } from "@/domain/core/sana";
import { YEM_SHABLONLARI, type YemShabloni } from "@/domain/core/shablonlar";
import type { KalitNom, SanaKalit, SanaOraligi, XaridPullari } from "@/domain/core/turlar";
import { muddatOtganmi } from "./qarzMuddati";
import { savdoTurNomKaliti } from "./savdo";
import { taqsimlaButun } from "./taqsimlaQatiy";
import { ulushSummasi, xaridQarzi } from "./xarid";

export const XARID_GRAFIK_QATLAMLARI = ["joja", "yem", "dori", "boshqa"] as const;
export type XaridGrafikQatlami = (typeof XARID_GRAFIK_QATLAMLARI)[number];

/** The order also decides every split and tie. `qatlam`: the chart layer that the section is drawn in. */
export const XARID_BOLIM_TURLARI = [
  { kalit: "JOJA", nom: "Jo'ja", qatlam: "joja" },
  { kalit: "YEM", nom: "Yem", qatlam: "yem" },
  { kalit: "DORI", nom: "Dori", qatlam: "dori" },
  { kalit: "SARF", nom: "Sarf material", qatlam: "boshqa" },
  { kalit: "JIHOZ", nom: "Jihoz", qatlam: "boshqa" },
  { kalit: "BOSHQA", nom: "Boshqa", qatlam: "boshqa" },
] as const satisfies readonly (KalitNom & { qatlam: XaridGrafikQatlami })[];
export type XaridBolimi = (typeof XARID_BOLIM_TURLARI)[number]["kalit"];

/** The product categories that a purchase line may carry. */
export const XARID_MAHSULOT_TURLARI = ["YEM", "DORI", "SARF_MATERIAL", "JIHOZ"] as const;

export const XARAJAT_XARID_KALITI = "XARID";
export const XARAJAT_XARID_NOMI = "Xarid (mahsulot)";
export const XARAJAT_XARID_SHABLONI = "purchase.bag";

const OXIRGI_SONI = 5;

export interface XaridHujjati extends XaridPullari {
  id: string;
  raqam: string | number | null;
  sana: SanaKalit;
  supplierId: string | null;
  taminotchi: string | null;
  /** "JOJA", "YEM" or another kind. */
  turi: string | null;
  /** The ordered total. */
  jamiTiyin: number;
  qabulHolati: string | null;
  muddat: SanaKalit | null;
}
export interface XaridQatori {
  purchaseId: string;
  mahsulotTuri: string | null;
  mahsulotNomi: string | null;
  miqdor: string;
  qabulMiqdor: string;
  summaTiyin: number;
  qaytganTiyin: number;
  birlik: string | null;
}
/** Transport paid for chicks. */
export interface JojaTashishi {
  id: string;
  raqam: string | number | null;
  sana: SanaKalit;
  supplierId: string | null;
  taminotchi: string | null;
  summaTiyin: number;
  tolanganTiyin: number;
  muddat: SanaKalit | null;
}
export interface XaridKirimi {
  hujjatlar: readonly XaridHujjati[];
  qatorlar: readonly XaridQatori[];
  tashishlar: readonly JojaTashishi[];
}
export interface XaridXulosaKirimi extends XaridKirimi {
  /** Where week 1 begins, such as a batch's arrival. */
  boshi?: SanaKalit | null;
  oraliq: SanaOraligi | null;
  /** The last day when there is no range. */
  oxiri: SanaKalit;
  bugun: SanaKalit;
}

interface ElementAsosi {
  id: string;
  manba: "XARID" | "TASHISH";
  raqam: string | number | null;
  sana: SanaKalit;
  supplierId: string | null;
  taminotchi: string | null;
  tur: XaridBolimi;
  nom: string;
  tolanganTiyin: number;
  qarzTiyin: number;
  /** Paid beyond the amount: an advance. */
  ortiqchaTiyin: number;
  qabulHolati: string | null;
  muddat: SanaKalit | null;
}
export interface XaridElementi extends ElementAsosi {
  jamiTiyin: number;
  buyurtmaTiyin: number;
}
export interface XaridBolagi extends ElementAsosi {
  /** The section's share of the document's net amount. */
  tiyin: number;
  mahsulotlar: { nom: string; miqdor: string; birlik: string | null }[];
}

/** Net amount per section, in the order of the sections. */
export type BolimUlushlari = ReadonlyMap<XaridBolimi, number>;
interface Element extends XaridElementi {
  ulush: BolimUlushlari;
}

export function mahsulotXaridTuri(mahsulotTuri: string | null): XaridBolimi {
  switch (mahsulotTuri) {
    case "YEM":
    case "DORI":
    case "JIHOZ":
      return mahsulotTuri;
    case "SARF_MATERIAL":
      return "SARF";
    default:
      return "BOSHQA";
  }
}

export function xaridMahsulotBirligi(mahsulotTuri: string | null): "KG" | "DONA" {
  return mahsulotTuri === "YEM" ? "KG" : "DONA";
}

/** A purchase of equipment and nothing else. */
export function xaridInvestitsiyami(
  turi: string | null,
  mahsulotTurlari: readonly (string | null)[],
): boolean {
  if (turi === "JOJA" || turi === "YEM" || mahsulotTurlari.length === 0) return false;
  return mahsulotTurlari.every((t) => mahsulotXaridTuri(t) === "JIHOZ");
}

/** The same feed name stands in several groups, so a name may come with its group in front. */
export function yemShabloniNomBilan(nom: string): YemShabloni | null {
  const kalit = savdoTurNomKaliti(nom);
  return (
    YEM_SHABLONLARI.find((s) =>
      [s.nom, `${s.guruh} · ${s.nom}`, `${s.guruh} ${s.nom}`].some((n) => savdoTurNomKaliti(n) === kalit),
    ) ?? null
  );
}

/** The value of what was received on the line and kept. A line that can't be priced counts 0. */
export function qatorQiymati(
  qator: Pick<XaridQatori, "miqdor" | "qabulMiqdor" | "summaTiyin" | "qaytganTiyin">,
): number {
  let qabul = 0;
  try {
    qabul = ulushSummasi(qator.qabulMiqdor, qator.miqdor, qator.summaTiyin);
  } catch {
    // one bad line must not hide the whole summary
  }
  return Math.max(0, qabul - qator.qaytganTiyin);
}

const tartibla = (yigindi: Map<XaridBolimi, number>): Map<XaridBolimi, number> =>
  yigindi.size < 2
    ? yigindi
    : new Map(
        XARID_BOLIM_TURLARI.flatMap(({ kalit }) => {
          const tiyin = yigindi.get(kalit);
          return tiyin === undefined ? [] : [[kalit, tiyin] as const];
        }),
      );

/** The earlier section wins a tie. */
function engKattaBolim(ulushlar: BolimUlushlari): XaridBolimi {
  let bolim: XaridBolimi = "BOSHQA";
  let engKop = Number.NEGATIVE_INFINITY;
  for (const [kalit, tiyin] of ulushlar) {
    if (tiyin > engKop) {
      bolim = kalit;
      engKop = tiyin;
    }
  }
  return bolim;
}

function turUlushi(hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): BolimUlushlari {
  const sof = hujjat.qabulTiyin - hujjat.qaytarilganTiyin;
  if (hujjat.turi === "JOJA") return new Map([["JOJA", sof]]);
  const yigindi = new Map<XaridBolimi, number>();
  let jami = 0;
  for (const q of qatorlar) {
    const bolim = mahsulotXaridTuri(q.mahsulotTuri);
    const qiymat = qatorQiymati(q);
    yigindi.set(bolim, (yigindi.get(bolim) ?? 0) + qiymat);
    jami += qiymat;
  }
  const bolimlar = tartibla(yigindi);
  if (sof <= 0 || jami === 0)
    return new Map([[hujjat.turi === "YEM" ? "YEM" : engKattaBolim(bolimlar), sof]]);
  if (bolimlar.size === 1) return new Map([[engKattaBolim(bolimlar), sof]]);
  const ulushlar = taqsimlaButun(sof, Array.from(bolimlar.values()));
  return new Map(Array.from(bolimlar.keys(), (kalit, i) => [kalit, ulushlar[i]!]));
}

export function hujjatTurUlushi(hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): BolimUlushlari {
  return turUlushi(
    hujjat,
    qatorlar.filter((q) => q.purchaseId === hujjat.id),
  );
}

function xaridNomi(turi: string | null, qatorlar: readonly XaridQatori[]): string {
  if (turi === "JOJA") return "Jo'ja xaridi";
  const nomlar = Array.from(new Set(qatorlar.map((q) => q.mahsulotNomi ?? "—")));
  if (nomlar.length === 0) return turi === "YEM" ? "Yem xaridi" : "Xarid";
  const boshi = nomlar.slice(0, 2).join(", ");
  return nomlar.length > 2 ? `${boshi} +${nomlar.length - 2}` : boshi;
}

function hujjatQatorlari(qatorlar: readonly XaridQatori[]): (id: string) => readonly XaridQatori[] {
  const guruhlar = new Map<string, XaridQatori[]>();
  for (const q of qatorlar) {
    const guruh = guruhlar.get(q.purchaseId);
    if (guruh) guruh.push(q);
    else guruhlar.set(q.purchaseId, [q]);
  }
  return (id) => guruhlar.get(id) ?? [];
}

/** Purchases in their order, then chick deliveries. */
function elementlarYasa(
  { hujjatlar, tashishlar }: XaridKirimi,
  qatorlari: (id: string) => readonly XaridQatori[],
): { elementlar: Element[]; kutilmoqda: number; qaytarilgan: number } {
  let kutilmoqda = 0;
  let qaytarilgan = 0;
  const elementlar: Element[] = [];
  for (const h of hujjatlar) {
    const qatorlar = qatorlari(h.id);
    const ulush = turUlushi(h, qatorlar);
    const { qarzTiyin, ortiqchaTiyin } = xaridQarzi(h);
    kutilmoqda += Math.max(0, h.jamiTiyin - h.qabulTiyin);
    qaytarilgan += h.qaytarilganTiyin;
    elementlar.push({
      id: h.id,
      manba: "XARID",
      raqam: h.raqam,
      sana: h.sana,
      supplierId: h.supplierId,
      taminotchi: h.taminotchi,
      tur: engKattaBolim(ulush),
      nom: xaridNomi(h.turi, qatorlar),
      jamiTiyin: h.qabulTiyin - h.qaytarilganTiyin,
      buyurtmaTiyin: h.jamiTiyin,
      tolanganTiyin: h.tolanganTiyin - h.qaytganPulTiyin,
      qarzTiyin,
      ortiqchaTiyin,
      qabulHolati: h.qabulHolati,
      muddat: h.muddat,
      ulush,
    });
  }
  for (const t of tashishlar) {
    elementlar.push({
      id: t.id,
      manba: "TASHISH",
      raqam: t.raqam,
      sana: t.sana,
      supplierId: t.supplierId,
      taminotchi: t.taminotchi,
      tur: "JOJA",
      nom: "Jo'ja tashishi",
      jamiTiyin: t.summaTiyin,
      buyurtmaTiyin: t.summaTiyin,
      tolanganTiyin: t.tolanganTiyin,
      qarzTiyin: xarajatQarzi(t),
      ortiqchaTiyin: Math.max(0, t.tolanganTiyin - t.summaTiyin),
      qabulHolati: null,
      muddat: t.muddat,
      ulush: new Map([["JOJA", t.summaTiyin]]),
    });
  }
  return { elementlar, kutilmoqda, qaytarilgan };
}

/** Debt and advance follow the shares, so that the parts add up to the document to the tiyin. */
function ulushBoyicha(summa: number, ulushlar: readonly number[]): number[] {
  if (summa === 0) return ulushlar.map(() => 0);
  if (ulushlar.length === 1) return [summa];
  if (ulushlar.some((u) => u < 0) || ulushlar.every((u) => u === 0)) {
    throw new Error("Ichki xato: sof ≤ 0 hujjatda bir nechta tur ulushi");
  }
  return taqsimlaButun(summa, ulushlar);
}

function bolaklarYasa(e: Element, qatorlar: readonly XaridQatori[]): XaridBolagi[] {
  const { ulush, jamiTiyin: _jami, buyurtmaTiyin: _buyurtma, ...asos } = e;
  const ulushlar = Array.from(ulush.values());
  const qarzlar = ulushBoyicha(e.qarzTiyin, ulushlar);
  const ortiqchalar = ulushBoyicha(e.ortiqchaTiyin, ulushlar);
  const bolaklar: XaridBolagi[] = [];
  Array.from(ulush).forEach(([tur, tiyin], i) => {
    const qarzTiyin = qarzlar[i]!;
    const ortiqchaTiyin = ortiqchalar[i]!;
    if (tiyin === 0 && qarzTiyin === 0 && ortiqchaTiyin === 0) return;
    bolaklar.push({
      ...asos,
      tur,
      tiyin,
      tolanganTiyin: tiyin - qarzTiyin + ortiqchaTiyin,
      qarzTiyin,
      ortiqchaTiyin,
      mahsulotlar: qatorlar
        .filter((q) => mahsulotXaridTuri(q.mahsulotTuri) === tur)
        .map((q) => ({ nom: q.mahsulotNomi ?? "—", miqdor: q.qabulMiqdor, birlik: q.birlik })),
    });
  });
  return bolaklar;
}

export function xaridKategoriyaHisobi(kirim: XaridKirimi): {
  bolaklar: XaridBolagi[];
  /** Ordered and not yet received. */
  kutilmoqda: number;
  qaytarilgan: number;
} {
  const qatorlari = hujjatQatorlari(kirim.qatorlar);
  const { elementlar, kutilmoqda, qaytarilgan } = elementlarYasa(kirim, qatorlari);
  const bolaklar = elementlar.flatMap((e) => bolaklarYasa(e, e.manba === "XARID" ? qatorlari(e.id) : []));
  return { bolaklar, kutilmoqda, qaytarilgan };
}

export function xaridKategoriyaElementlari(kirim: XaridKirimi): XaridBolagi[] {
  return xaridKategoriyaHisobi(kirim).bolaklar;
}

/** Whole percent; 100 is kept for a purchase that owes nothing. */
export function xaridTolanganFoizi(
  jamiTiyin: number,
  tolanganTiyin: number,
  qarzTiyin: number,
): number | null {
  if (jamiTiyin <= 0) return null;
  const foiz = Number((100n * BigInt(tolanganTiyin)) / BigInt(jamiTiyin));
  return Math.max(0, Math.min(foiz, qarzTiyin > 0 ? 99 : 100));
}

export function xaridFoizMatni(foiz: number | null, tolanganTiyin: number): string {
  if (foiz === null) return "—";
  return foiz === 0 && tolanganTiyin > 0 ? "<1%" : `${foiz}%`;
}

export interface BolimQatori {
  kalit: XaridBolimi;
  nom: string;
  tiyin: number;
  hujjatSoni: number;
}
export interface XaridGrafikUstuni extends Record<XaridGrafikQatlami, number> {
  hafta: number;
  nom: string;
  jamiTiyin: number;
}
export interface TaminotchiQarzi {
  supplierId: string | null;
  nom: string;
  qarzTiyin: number;
  hujjatSoni: number;
  muddat: SanaKalit | null;
  muddatOtgan: boolean;
}
export interface XaridBolimXulosasi {
  hero: {
    jamiTiyin: number;
    tolanganTiyin: number;
    qarzTiyin: number;
    ortiqchaTiyin: number;
    foiz: number | null;
    kutilmoqdaTiyin: number;
    qaytarilganTiyin: number;
    hujjatSoni: number;
  };
  turlar: BolimQatori[];
  grafik: { qatlamlar: readonly XaridGrafikQatlami[]; ustunlar: XaridGrafikUstuni[] };
  oxirgi: XaridElementi[];
  soni: number;
  qarzlar: TaminotchiQarzi[];
}

const bolimQatorlari = (): Record<XaridBolimi, BolimQatori> =>
  Object.fromEntries(
    XARID_BOLIM_TURLARI.map(({ kalit, nom }) => [kalit, { kalit, nom, tiyin: 0, hujjatSoni: 0 }]),
  ) as Record<XaridBolimi, BolimQatori>;

function haftalikGrafik(
  elementlar: readonly Element[],
  { boshi, oraliq, oxiri }: XaridXulosaKirimi,
): XaridGrafikUstuni[] {
  const engErta = () => elementlar.reduce<SanaKalit | null>((s, e) => (s && s <= e.sana ? s : e.sana), null);
  const boshlanish = boshi ?? oraliq?.dan ?? engErta() ?? oxiri;
  const hafta = (sana: SanaKalit) => {
    const kun = kunFarqi(boshlanish, sana);
    return kun < 0 ? 0 : Math.floor(kun / 7) + 1;
  };
  let birinchi = oraliq ? Math.max(1, hafta(oraliq.dan)) : 1;
  let oxirgi = Math.max(birinchi, hafta(oraliq ? oraliq.gacha : oxiri));
  const haftalar = elementlar.map((e) => hafta(e.sana));
  for (const h of haftalar) {
    // A document between the start and the range has to have its column too, or the chart loses its money.
    if (h > 0) birinchi = Math.min(birinchi, h);
    oxirgi = Math.max(oxirgi, h);
  }
  const ustunlar = new Map<number, XaridGrafikUstuni>();
  const ustunQosh = (h: number, nom: string) =>
    ustunlar.set(h, { hafta: h, nom, jamiTiyin: 0, joja: 0, yem: 0, dori: 0, boshqa: 0 });
  if (haftalar.includes(0)) ustunQosh(0, "Kelishgacha");
  for (let h = birinchi; h <= oxirgi; h++) ustunQosh(h, `${h}-hafta`);
  elementlar.forEach((e, i) => {
    const ustun = ustunlar.get(haftalar[i]!)!;
    for (const [bolim, tiyin] of e.ulush) {
      ustun[QATLAMI[bolim]] += tiyin;
      ustun.jamiTiyin += tiyin;
    }
  });
  return Array.from(ustunlar.values());
}

const QATLAMI = Object.fromEntries(XARID_BOLIM_TURLARI.map((b) => [b.kalit, b.qatlam])) as Record<
  XaridBolimi,
  XaridGrafikQatlami
>;

/** Newest first, equal dates in their order, without sorting the whole list. */
function engYangilari(elementlar: readonly Element[]): XaridElementi[] {
  const oxirgi: Element[] = [];
  for (const e of elementlar) {
    let orni = oxirgi.length;
    while (orni > 0 && oxirgi[orni - 1]!.sana < e.sana) orni--;
    if (orni === OXIRGI_SONI) continue;
    oxirgi.splice(orni, 0, e);
    if (oxirgi.length > OXIRGI_SONI) oxirgi.pop();
  }
  return oxirgi.map(({ ulush: _ulush, ...e }) => e);
}

function taminotchiQarzlari(elementlar: readonly Element[], bugun: SanaKalit): TaminotchiQarzi[] {
  const guruhlar = new Map<string | null, TaminotchiQarzi>();
  for (const e of elementlar) {
    if (e.qarzTiyin <= 0) continue;
    const guruh = guruhlar.get(e.supplierId);
    if (guruh) {
      guruh.qarzTiyin += e.qarzTiyin;
      guruh.hujjatSoni++;
      if (e.muddat && (!guruh.muddat || e.muddat < guruh.muddat)) guruh.muddat = e.muddat;
    } else {
      guruhlar.set(e.supplierId, {
        supplierId: e.supplierId,
        nom: e.taminotchi ?? "Ta'minotchisiz",
        qarzTiyin: e.qarzTiyin,
        hujjatSoni: 1,
        muddat: e.muddat,
        muddatOtgan: false,
      });
    }
  }
  const qarzlar = Array.from(guruhlar.values());
  for (const q of qarzlar) q.muddatOtgan = muddatOtganmi(q.muddat, q.qarzTiyin, bugun);
  return qarzlar.sort((a, b) => b.qarzTiyin - a.qarzTiyin || nomTaqqosla(a.nom, b.nom));
}

export function xaridBolimXulosasi(kirim: XaridXulosaKirimi): XaridBolimXulosasi {
  const { elementlar, kutilmoqda, qaytarilgan } = elementlarYasa(kirim, hujjatQatorlari(kirim.qatorlar));
  const jami = { jamiTiyin: 0, tolanganTiyin: 0, qarzTiyin: 0, ortiqchaTiyin: 0 };
  const turlar = bolimQatorlari();
  for (const e of elementlar) {
    jami.jamiTiyin += e.jamiTiyin;
    jami.tolanganTiyin += e.tolanganTiyin;
    jami.qarzTiyin += e.qarzTiyin;
    jami.ortiqchaTiyin += e.ortiqchaTiyin;
    for (const [bolim, tiyin] of e.ulush) {
      if (tiyin === 0) continue;
      turlar[bolim].tiyin += tiyin;
      turlar[bolim].hujjatSoni++;
    }
  }
  return {
    hero: {
      ...jami,
      foiz: xaridTolanganFoizi(jami.jamiTiyin, jami.tolanganTiyin, jami.qarzTiyin),
      kutilmoqdaTiyin: kutilmoqda,
      qaytarilganTiyin: qaytarilgan,
      hujjatSoni: elementlar.length,
    },
    turlar: Object.values(turlar),
    grafik: { qatlamlar: XARID_GRAFIK_QATLAMLARI, ustunlar: haftalikGrafik(elementlar, kirim) },
    oxirgi: engYangilari(elementlar),
    soni: elementlar.length,
    qarzlar: taminotchiQarzlari(elementlar, kirim.bugun),
  };
}

/**
 * The purchase row of an expense breakdown. With `summalar` (purchase id → tiyin) those amounts are spread over
 * the sections instead of the documents' own.
 */
export function xarajatXaridQatori(
  kirim: XaridKirimi,
  summalar: ReadonlyMap<string, number> | null,
): { jamiTiyin: number; turlar: BolimQatori[] } {
  const turlar = bolimQatorlari();
  const qatorlari = hujjatQatorlari(kirim.qatorlar);
  let jamiTiyin = 0;
  for (const hujjat of kirim.hujjatlar) {
    let ulush = turUlushi(hujjat, qatorlari(hujjat.id));
    if (summalar) ulush = summaUlushi(summalar.get(hujjat.id) ?? 0, ulush);
    for (const [bolim, tiyin] of ulush) {
      if (tiyin === 0) continue;
      turlar[bolim].tiyin += tiyin;
      turlar[bolim].hujjatSoni++;
      jamiTiyin += tiyin;
    }
  }
  return { jamiTiyin, turlar: Object.values(turlar).filter((t) => t.hujjatSoni > 0) };
}

function summaUlushi(summa: number, ulush: BolimUlushlari): BolimUlushlari {
  const bolimlar = Array.from(ulush.keys());
  const ulushlar = Array.from(ulush.values());
  if (ulushlar.length === 1 || ulushlar.some((u) => u < 0) || ulushlar.every((u) => u === 0)) {
    return new Map([[bolimlar[0]!, summa]]);
  }
  const bolaklar = taqsimlaButun(summa, ulushlar);
  return new Map(bolimlar.map((bolim, i) => [bolim, bolaklar[i]!]));
}

/** For summaries put together elsewhere: the first sum that doesn't agree. */
export function xaridBolimInvariantXatosi(x: XaridBolimXulosasi): string | null {
  const { jamiTiyin, tolanganTiyin, qarzTiyin, ortiqchaTiyin } = x.hero;
  const ustunlar = x.grafik.ustunlar;
  const yigindi = (sonlar: number[]) => sonlar.reduce((s, n) => s + n, 0);
  if (jamiTiyin - tolanganTiyin !== qarzTiyin - ortiqchaTiyin) return "jami − to'langan ≠ qarz − ortiqcha";
  if (yigindi(x.turlar.map((t) => t.tiyin)) !== jamiTiyin) return "Σ turlar ≠ jami";
  if (yigindi(ustunlar.map((u) => u.jamiTiyin)) !== jamiTiyin) return "Σ grafik ≠ jami";
  if (ustunlar.some((u) => u.joja + u.yem + u.dori + u.boshqa !== u.jamiTiyin)) {
    return "ustun qatlamlari ≠ ustun jami";
  }
  return yigindi(x.qarzlar.map((q) => q.qarzTiyin)) === qarzTiyin ? null : "Σ qarzlar ≠ qarz";
}
