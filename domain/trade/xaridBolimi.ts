import { xarajatQarzi } from "@/domain/core/davr";
import { kalitBoyicha } from "@/domain/core/jadval";
import { kodTaqqosla, nomTaqqosla } from "@/domain/core/matn";
import { kunRaqami } from "@/domain/core/sana";
import { YEM_SHABLONLARI, type YemShabloni } from "@/domain/core/shablonlar";
import type { KalitNom, SanaKalit, SanaOraligi, XaridPullari } from "@/domain/core/turlar";
import { muddatOtganmi } from "./qarzMuddati";
import { savdoTurNomKaliti } from "./savdo";
import { taqsimlaButun } from "./taqsimlaQatiy";
import { ulushSummasi, xaridQarzi, xaridSofi } from "./xarid";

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

/** A section with its place in the table, under which lists of sums keep its own. */
type Bolim = (typeof XARID_BOLIM_TURLARI)[number] & { orni: number };
const BOLIMLAR = XARID_BOLIM_TURLARI.map((b, orni): Bolim => ({ ...b, orni }));
const [JOJA, YEM, DORI, SARF, JIHOZ, BOSHQA] = BOLIMLAR as [Bolim, Bolim, Bolim, Bolim, Bolim, Bolim];

/** A section's share of a document's net amount. */
interface Ulush {
  bolim: Bolim;
  tiyin: number;
}
/** A document's money: its net amount, what was paid for it, and what is still owed or paid beyond it. */
interface Pul {
  jamiTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  ortiqchaTiyin: number;
}
/** One document as it is shown or split into parts. */
type Element = Pul & { qatorlar: readonly XaridQatori[]; ulushlar: readonly Ulush[] } & (
    | { manba: "XARID"; hujjat: XaridHujjati }
    | { manba: "TASHISH"; hujjat: JojaTashishi }
  );

function mahsulotBolimi(mahsulotTuri: string | null): Bolim {
  switch (mahsulotTuri) {
    case "YEM":
      return YEM;
    case "DORI":
      return DORI;
    case "SARF_MATERIAL":
      return SARF;
    case "JIHOZ":
      return JIHOZ;
    default:
      return BOSHQA;
  }
}

export function mahsulotXaridTuri(mahsulotTuri: string | null): XaridBolimi {
  return mahsulotBolimi(mahsulotTuri).kalit;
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

/** The earlier section wins a tie. */
function engKattaBolim(ulushlar: readonly Ulush[]): Bolim {
  return ulushlar.reduce((eng, u) => (u.tiyin > eng.tiyin ? u : eng)).bolim;
}

/**
 * The one section that takes the whole document; null when its lines have to be weighed against each other.
 * Its lines may be a stretch of a longer list: to cut one out for each document costs more than to read it.
 */
function yagonaBolim(
  turi: string | null,
  qatorlar: readonly XaridQatori[],
  dan = 0,
  gacha = qatorlar.length,
): Bolim | null {
  if (turi === "JOJA") return JOJA;
  let yagona = turi === "YEM" ? YEM : null;
  for (let i = dan; i < gacha; i++) {
    const bolim = mahsulotBolimi(qatorlar[i]!.mahsulotTuri);
    if (yagona != null && yagona !== bolim) return null;
    yagona = bolim;
  }
  return yagona ?? BOSHQA;
}

/** The net amount of a document whose lines are of several sections, in the order of the table. */
function aralashUlushlar(hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): Ulush[] {
  const tiyin = xaridSofi(hujjat);
  const qiymatlar: Ulush[] = [];
  for (const bolim of BOLIMLAR) {
    const ozi = qatorlar.filter((q) => mahsulotBolimi(q.mahsulotTuri) === bolim);
    if (ozi.length > 0) qiymatlar.push({ bolim, tiyin: ozi.reduce((s, q) => s + qatorQiymati(q), 0) });
  }
  if (tiyin > 0 && qiymatlar.some((u) => u.tiyin > 0)) return ulushlarga(tiyin, qiymatlar);
  return [{ bolim: hujjat.turi === "YEM" ? YEM : engKattaBolim(qiymatlar), tiyin }];
}

function turUlushlari(hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): Ulush[] {
  const bolim = yagonaBolim(hujjat.turi, qatorlar);
  return bolim ? [{ bolim, tiyin: xaridSofi(hujjat) }] : aralashUlushlar(hujjat, qatorlar);
}

/** The amount split in proportion to the shares. */
function ulushlarga(summa: number, ulushlar: readonly Ulush[]): Ulush[] {
  const bolaklar = taqsimlaButun(
    summa,
    ulushlar.map((u) => u.tiyin),
  );
  return ulushlar.map(({ bolim }, i) => ({ bolim, tiyin: bolaklar[i]! }));
}

/** The document's net amount over the sections of its lines, in the order of the sections. */
export function hujjatTurUlushi(
  hujjat: XaridHujjati,
  qatorlar: readonly XaridQatori[],
): ReadonlyMap<XaridBolimi, number> {
  const ozi = qatorlar.filter((q) => q.purchaseId === hujjat.id);
  return new Map(turUlushlari(hujjat, ozi).map((u) => [u.bolim.kalit, u.tiyin]));
}

/** The lines in the order of their documents, and where those of each document begin and the last ones end. */
function tartibliQatorlar({ hujjatlar, qatorlar }: XaridKirimi): {
  qatorlar: readonly XaridQatori[];
  chegaralar: readonly number[];
} {
  // They mostly come in this order and are then read only once
  const chegaralar = [0];
  const qatorsiz = new Set<string>();
  let keyingi = 0;
  for (const { id } of hujjatlar) {
    const boshi = keyingi;
    while (keyingi < qatorlar.length && qatorlar[keyingi]!.purchaseId === id) keyingi++;
    if (keyingi === boshi) qatorsiz.add(id);
    chegaralar.push(keyingi);
  }
  // Pages that overlap list a document twice: then the second one's lines have gone to the first
  const ikkiMarta = () => qatorsiz.size > 0 && qatorlar.some((q) => qatorsiz.has(q.purchaseId));
  if (keyingi === qatorlar.length && !ikkiMarta()) return { qatorlar, chegaralar };
  const guruhlar = kalitBoyicha(qatorlar, (q) => q.purchaseId);
  const tartibli: XaridQatori[] = [];
  hujjatlar.forEach(({ id }, i) => {
    tartibli.push(...(guruhlar.get(id) ?? []));
    chegaralar[i + 1] = tartibli.length;
  });
  return { qatorlar: tartibli, chegaralar };
}

/** The lines of each document. */
function hujjatQatorlari(kirim: XaridKirimi): (readonly XaridQatori[])[] {
  const { qatorlar, chegaralar } = tartibliQatorlar(kirim);
  return kirim.hujjatlar.map((_, i) => qatorlar.slice(chegaralar[i], chegaralar[i + 1]));
}

function xaridPuli(hujjat: XaridHujjati): Pul {
  const { qarzTiyin, ortiqchaTiyin } = xaridQarzi(hujjat);
  return {
    jamiTiyin: xaridSofi(hujjat),
    tolanganTiyin: hujjat.tolanganTiyin - hujjat.qaytganPulTiyin,
    qarzTiyin,
    ortiqchaTiyin,
  };
}

function tashishPuli(tashish: JojaTashishi): Pul {
  const { summaTiyin: jamiTiyin, tolanganTiyin } = tashish;
  const ortiqchaTiyin = Math.max(0, tolanganTiyin - jamiTiyin);
  return { jamiTiyin, tolanganTiyin, qarzTiyin: xarajatQarzi(tashish), ortiqchaTiyin };
}

const xaridElementi = (hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): Element => ({
  manba: "XARID",
  hujjat,
  qatorlar,
  ...xaridPuli(hujjat),
  ulushlar: turUlushlari(hujjat, qatorlar),
});

const tashishElementi = (hujjat: JojaTashishi): Element => ({
  manba: "TASHISH",
  hujjat,
  qatorlar: [],
  ...tashishPuli(hujjat),
  ulushlar: [{ bolim: JOJA, tiyin: hujjat.summaTiyin }],
});

function buyurtmaJami(hujjatlar: readonly XaridHujjati[]): {
  /** Ordered and not yet received. */
  kutilmoqda: number;
  qaytarilgan: number;
} {
  const jami = { kutilmoqda: 0, qaytarilgan: 0 };
  for (const { jamiTiyin, qabulTiyin, qaytarilganTiyin } of hujjatlar) {
    jami.kutilmoqda += Math.max(0, jamiTiyin - qabulTiyin);
    jami.qaytarilgan += qaytarilganTiyin;
  }
  return jami;
}

function xaridNomi(turi: string | null, qatorlar: readonly XaridQatori[]): string {
  if (turi === "JOJA") return "Jo'ja xaridi";
  const nomlar = Array.from(new Set(qatorlar.map((q) => q.mahsulotNomi ?? "—")));
  if (nomlar.length === 0) return turi === "YEM" ? "Yem xaridi" : "Xarid";
  const boshi = nomlar.slice(0, 2).join(", ");
  return nomlar.length > 2 ? `${boshi} +${nomlar.length - 2}` : boshi;
}

function elementKorinishi(e: Element): XaridElementi {
  const { id, raqam, sana, supplierId, taminotchi, muddat } = e.hujjat;
  const xarid = e.manba === "XARID" ? e.hujjat : null;
  return {
    id,
    manba: e.manba,
    raqam,
    sana,
    supplierId,
    taminotchi,
    tur: engKattaBolim(e.ulushlar).kalit,
    nom: xarid ? xaridNomi(xarid.turi, e.qatorlar) : "Jo'ja tashishi",
    jamiTiyin: e.jamiTiyin,
    buyurtmaTiyin: xarid ? xarid.jamiTiyin : e.jamiTiyin,
    tolanganTiyin: e.tolanganTiyin,
    qarzTiyin: e.qarzTiyin,
    ortiqchaTiyin: e.ortiqchaTiyin,
    qabulHolati: xarid ? xarid.qabulHolati : null,
    muddat,
  };
}

/** Debt and advance follow the shares, so that the parts add up to the document to the tiyin. */
function ulushBoyicha(summa: number, ulushlar: readonly Ulush[]): number[] {
  if (summa === 0) return ulushlar.map(() => 0);
  if (ulushlar.length === 1) return [summa];
  if (ulushlar.some((u) => u.tiyin < 0) || ulushlar.every((u) => u.tiyin === 0)) {
    throw new Error("Ichki xato: sof ≤ 0 hujjatda bir nechta tur ulushi");
  }
  return ulushlarga(summa, ulushlar).map((u) => u.tiyin);
}

function bolaklarYasa(e: Element): XaridBolagi[] {
  const qarzlar = ulushBoyicha(e.qarzTiyin, e.ulushlar);
  const ortiqchalar = ulushBoyicha(e.ortiqchaTiyin, e.ulushlar);
  const { id, manba, raqam, sana, supplierId, taminotchi, nom, qabulHolati, muddat } = elementKorinishi(e);
  const bolaklar: XaridBolagi[] = [];
  for (const [i, { bolim, tiyin }] of e.ulushlar.entries()) {
    const qarzTiyin = qarzlar[i]!;
    const ortiqchaTiyin = ortiqchalar[i]!;
    if (tiyin === 0 && qarzTiyin === 0 && ortiqchaTiyin === 0) continue;
    bolaklar.push({
      tur: bolim.kalit,
      id,
      manba,
      raqam,
      sana,
      supplierId,
      taminotchi,
      nom,
      tiyin,
      tolanganTiyin: tiyin - qarzTiyin + ortiqchaTiyin,
      qarzTiyin,
      ortiqchaTiyin,
      qabulHolati,
      muddat,
      mahsulotlar: e.qatorlar
        .filter((q) => mahsulotBolimi(q.mahsulotTuri) === bolim)
        .map((q) => ({ nom: q.mahsulotNomi ?? "—", miqdor: q.qabulMiqdor, birlik: q.birlik })),
    });
  }
  return bolaklar;
}

export function xaridKategoriyaHisobi(
  kirim: XaridKirimi,
): { bolaklar: XaridBolagi[] } & ReturnType<typeof buyurtmaJami> {
  const qatorlari = hujjatQatorlari(kirim);
  const elementlar = [
    ...kirim.hujjatlar.map((hujjat, i) => xaridElementi(hujjat, qatorlari[i]!)),
    ...kirim.tashishlar.map(tashishElementi),
  ];
  return { bolaklar: elementlar.flatMap(bolaklarYasa), ...buyurtmaJami(kirim.hujjatlar) };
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
  if (foiz == null) return "—";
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

/** One empty row for each section, in the order of the table. */
const bolimQatorlari = (): BolimQatori[] =>
  BOLIMLAR.map(({ kalit, nom }) => ({ kalit, nom, tiyin: 0, hujjatSoni: 0 }));

function bolimgaQosh(turlar: readonly BolimQatori[], bolim: Bolim, tiyin: number): void {
  if (tiyin === 0) return;
  const qator = turlar[bolim.orni]!;
  qator.tiyin += tiyin;
  qator.hujjatSoni++;
}

/** A week of the chart, with its money by section in the order of the table. */
interface Hafta {
  hafta: number;
  tiyinlar: number[];
}
/** A day that has documents. */
interface Kun {
  sana: SanaKalit;
  hafta: Hafta;
  /** One of the last days, which hold the newest documents. */
  yangimi: boolean;
}

/** The chart's weeks in their order, and the days on which anything was bought. */
function haftalarYasa({ hujjatlar, tashishlar, boshi, oraliq, oxiri }: XaridXulosaKirimi): {
  haftalar: Hafta[];
  kunlar: ReadonlyMap<SanaKalit, Kun>;
} {
  const sanalari = new Set<SanaKalit>();
  let oldingi: SanaKalit | null = null;
  for (const { sana } of hujjatlar) {
    if (sana !== oldingi) sanalari.add(sana);
    oldingi = sana;
  }
  for (const { sana } of tashishlar) sanalari.add(sana);
  const sanalar = Array.from(sanalari).sort(kodTaqqosla);
  const boshlanish = kunRaqami(boshi ?? oraliq?.dan ?? sanalar[0] ?? oxiri);
  const raqami = (sana: SanaKalit) => Math.max(0, Math.floor((kunRaqami(sana) - boshlanish) / 7) + 1);
  const raqamlar = sanalar.map(raqami);
  // A document between the start and the range has to have its column too, or the chart loses its money.
  const birinchi = Math.min(
    oraliq ? Math.max(1, raqami(oraliq.dan)) : 1,
    raqamlar.find((raqam) => raqam > 0) ?? Number.POSITIVE_INFINITY,
  );
  const oxirgi = Math.max(birinchi, raqami(oraliq ? oraliq.gacha : oxiri), ...raqamlar.slice(-1));
  const haftalar = new Map<number, Hafta>();
  const qosh = (hafta: number) => haftalar.set(hafta, { hafta, tiyinlar: BOLIMLAR.map(() => 0) });
  if (raqamlar[0] === 0) qosh(0);
  for (let hafta = birinchi; hafta <= oxirgi; hafta++) qosh(hafta);
  const kunlar = new Map<SanaKalit, Kun>();
  for (const [i, sana] of sanalar.entries()) {
    const yangimi = i >= sanalar.length - OXIRGI_SONI;
    kunlar.set(sana, { sana, hafta: haftalar.get(raqamlar[i]!)!, yangimi });
  }
  return { haftalar: Array.from(haftalar.values()), kunlar };
}

function grafikUstuni({ hafta, tiyinlar }: Hafta): XaridGrafikUstuni {
  const nom = hafta === 0 ? "Kelishgacha" : `${hafta}-hafta`;
  const ustun = { hafta, nom, jamiTiyin: 0, joja: 0, yem: 0, dori: 0, boshqa: 0 };
  for (const { orni, qatlam } of BOLIMLAR) {
    ustun[qatlam] += tiyinlar[orni]!;
    ustun.jamiTiyin += tiyinlar[orni]!;
  }
  return ustun;
}

function qarzgaQosh(
  qarzlar: Map<string | null, TaminotchiQarzi>,
  { supplierId, taminotchi, muddat }: XaridHujjati | JojaTashishi,
  qarzTiyin: number,
): void {
  const qarz = qarzlar.get(supplierId);
  if (qarz) {
    qarz.qarzTiyin += qarzTiyin;
    qarz.hujjatSoni++;
    if (muddat && (!qarz.muddat || muddat < qarz.muddat)) qarz.muddat = muddat;
  } else {
    const nom = taminotchi ?? "Ta'minotchisiz";
    qarzlar.set(supplierId, { supplierId, nom, qarzTiyin, hujjatSoni: 1, muddat, muddatOtgan: false });
  }
}

/** Adds the documents up as it reads them, and keeps only the newest: there may be thousands. */
export function xaridBolimXulosasi(kirim: XaridXulosaKirimi): XaridBolimXulosasi {
  const { haftalar, kunlar } = haftalarYasa(kirim);
  const { kutilmoqda, qaytarilgan } = buyurtmaJami(kirim.hujjatlar);
  const hero: XaridBolimXulosasi["hero"] = {
    jamiTiyin: 0,
    tolanganTiyin: 0,
    qarzTiyin: 0,
    ortiqchaTiyin: 0,
    foiz: null,
    kutilmoqdaTiyin: kutilmoqda,
    qaytarilganTiyin: qaytarilgan,
    hujjatSoni: kirim.hujjatlar.length + kirim.tashishlar.length,
  };
  const turlar = bolimQatorlari();
  const qarzlar = new Map<string | null, TaminotchiQarzi>();
  const yangilari: Element[] = [];
  let kun: Kun | undefined;

  const pulQosh = (hujjat: XaridHujjati | JojaTashishi, pul: Pul): Kun => {
    hero.jamiTiyin += pul.jamiTiyin;
    hero.tolanganTiyin += pul.tolanganTiyin;
    hero.qarzTiyin += pul.qarzTiyin;
    hero.ortiqchaTiyin += pul.ortiqchaTiyin;
    if (pul.qarzTiyin > 0) qarzgaQosh(qarzlar, hujjat, pul.qarzTiyin);
    if (kun?.sana !== hujjat.sana) kun = kunlar.get(hujjat.sana)!;
    return kun;
  };
  const ulushQosh = (bolim: Bolim, tiyin: number) => {
    bolimgaQosh(turlar, bolim, tiyin);
    kun!.hafta.tiyinlar[bolim.orni]! += tiyin;
  };
  const { qatorlar, chegaralar } = tartibliQatorlar(kirim);
  for (let i = 0; i < kirim.hujjatlar.length; i++) {
    const hujjat = kirim.hujjatlar[i]!;
    const dan = chegaralar[i]!;
    const gacha = chegaralar[i + 1]!;
    const pul = xaridPuli(hujjat);
    const { yangimi } = pulQosh(hujjat, pul);
    const bolim = yagonaBolim(hujjat.turi, qatorlar, dan, gacha);
    if (bolim) ulushQosh(bolim, pul.jamiTiyin);
    else for (const u of aralashUlushlar(hujjat, qatorlar.slice(dan, gacha))) ulushQosh(u.bolim, u.tiyin);
    if (yangimi) yangilari.push(xaridElementi(hujjat, qatorlar.slice(dan, gacha)));
  }
  for (const tashish of kirim.tashishlar) {
    const { yangimi } = pulQosh(tashish, tashishPuli(tashish));
    ulushQosh(JOJA, tashish.summaTiyin);
    if (yangimi) yangilari.push(tashishElementi(tashish));
  }

  hero.foiz = xaridTolanganFoizi(hero.jamiTiyin, hero.tolanganTiyin, hero.qarzTiyin);
  return {
    hero,
    turlar,
    grafik: { qatlamlar: XARID_GRAFIK_QATLAMLARI, ustunlar: haftalar.map(grafikUstuni) },
    oxirgi: yangilari
      .sort((a, b) => kodTaqqosla(b.hujjat.sana, a.hujjat.sana))
      .slice(0, OXIRGI_SONI)
      .map(elementKorinishi),
    soni: hero.hujjatSoni,
    qarzlar: Array.from(qarzlar.values(), (q) => ({
      ...q,
      muddatOtgan: muddatOtganmi(q.muddat, q.qarzTiyin, kirim.bugun),
    })).sort((a, b) => b.qarzTiyin - a.qarzTiyin || nomTaqqosla(a.nom, b.nom)),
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
  const qatorlar = bolimQatorlari();
  const qatorlari = hujjatQatorlari(kirim);
  kirim.hujjatlar.forEach((hujjat, i) => {
    const ulushlar = turUlushlari(hujjat, qatorlari[i]!);
    const bolaklar = summalar ? summaUlushlari(summalar.get(hujjat.id) ?? 0, ulushlar) : ulushlar;
    for (const { bolim, tiyin } of bolaklar) bolimgaQosh(qatorlar, bolim, tiyin);
  });
  const turlar = qatorlar.filter((q) => q.hujjatSoni > 0);
  return { jamiTiyin: turlar.reduce((s, q) => s + q.tiyin, 0), turlar };
}

function summaUlushlari(summa: number, ulushlar: readonly Ulush[]): Ulush[] {
  if (ulushlar.length === 1 || ulushlar.some((u) => u.tiyin < 0) || ulushlar.every((u) => u.tiyin === 0)) {
    return [{ bolim: ulushlar[0]!.bolim, tiyin: summa }];
  }
  return ulushlarga(summa, ulushlar);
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
