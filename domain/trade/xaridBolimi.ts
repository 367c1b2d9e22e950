import { xarajatQarzi } from "@/domain/core/davr";
import { kodTaqqosla, nomTaqqosla } from "@/domain/core/matn";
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

/** A section's share of a document's net amount. */
interface Ulush {
  tur: XaridBolimi;
  tiyin: number;
}
/** One document with its money worked out. Its texts wait until somebody shows it: summaries read thousands. */
type Element = ({ manba: "XARID"; hujjat: XaridHujjati } | { manba: "TASHISH"; hujjat: JojaTashishi }) & {
  qatorlar: readonly XaridQatori[];
  jamiTiyin: number;
  tolanganTiyin: number;
  qarzTiyin: number;
  ortiqchaTiyin: number;
  /** In the order of the sections. */
  ulushlar: readonly Ulush[];
};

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

/** The earlier section wins a tie. */
function engKattaBolim(ulushlar: readonly Ulush[]): XaridBolimi {
  return (
    ulushlar.reduce<Ulush | null>((eng, u) => (eng && eng.tiyin >= u.tiyin ? eng : u), null)?.tur ?? "BOSHQA"
  );
}

function turUlushlari(hujjat: XaridHujjati, qatorlar: readonly XaridQatori[]): Ulush[] {
  const { turi } = hujjat;
  const tiyin = hujjat.qabulTiyin - hujjat.qaytarilganTiyin;
  if (turi === "JOJA") return [{ tur: turi, tiyin }];
  const birinchi = qatorlar[0]
    ? mahsulotXaridTuri(qatorlar[0].mahsulotTuri)
    : turi === "YEM"
      ? turi
      : "BOSHQA";
  const birTurli = qatorlar.every((q) => mahsulotXaridTuri(q.mahsulotTuri) === birinchi);
  // Nearly every document: one section gets all, so its lines need no exact pricing.
  if (birTurli && (turi !== "YEM" || birinchi === "YEM")) return [{ tur: birinchi, tiyin }];

  const yigindi = new Map<XaridBolimi, number>();
  for (const q of qatorlar) {
    const tur = mahsulotXaridTuri(q.mahsulotTuri);
    yigindi.set(tur, (yigindi.get(tur) ?? 0) + qatorQiymati(q));
  }
  const bolimlar = XARID_BOLIM_TURLARI.filter((b) => yigindi.has(b.kalit)).map(
    (b): Ulush => ({ tur: b.kalit, tiyin: yigindi.get(b.kalit)! }),
  );
  if (tiyin <= 0 || bolimlar.every((b) => b.tiyin === 0)) {
    return [{ tur: turi === "YEM" ? turi : engKattaBolim(bolimlar), tiyin }];
  }
  const ulushlar = taqsimlaButun(
    tiyin,
    bolimlar.map((b) => b.tiyin),
  );
  return bolimlar.map(({ tur }, i) => ({ tur, tiyin: ulushlar[i]! }));
}

/** The document's net amount over the sections of its lines, in the order of the sections. */
export function hujjatTurUlushi(
  hujjat: XaridHujjati,
  qatorlar: readonly XaridQatori[],
): ReadonlyMap<XaridBolimi, number> {
  const ozi = qatorlar.filter((q) => q.purchaseId === hujjat.id);
  return new Map(turUlushlari(hujjat, ozi).map((u) => [u.tur, u.tiyin]));
}

/**
 * The lines of the document at a place of the list. They are threaded by number: with thousands of documents,
 * keeping a list for each would cost more than all the sums.
 */
function hujjatQatorlari({ hujjatlar, qatorlar }: XaridKirimi): (orni: number) => XaridQatori[] {
  const birinchi = new Int32Array(hujjatlar.length).fill(-1);
  const keyingi = new Int32Array(qatorlar.length);
  let orinlar: Map<string, number> | undefined;
  let ega = hujjatlar.length - 1;
  for (let i = qatorlar.length - 1; i >= 0; i--) {
    const id = qatorlar[i]!.purchaseId;
    // Lines mostly come in the order of their documents: look at this one and its neighbour before searching.
    if (hujjatlar[ega]?.id !== id && hujjatlar[--ega]?.id !== id) {
      orinlar ??= new Map(hujjatlar.map((h, orni) => [h.id, orni]));
      ega = orinlar.get(id) ?? -1;
      if (ega < 0) continue;
    }
    keyingi[i] = birinchi[ega]!;
    birinchi[ega] = i;
  }
  return (orni) => {
    const ozi: XaridQatori[] = [];
    for (let i = birinchi[orni]!; i >= 0; i = keyingi[i]!) ozi.push(qatorlar[i]!);
    return ozi;
  };
}

/** Hands over purchases in their order, then chick deliveries. */
function harElement(
  kirim: XaridKirimi,
  ish: (e: Element) => void,
): { kutilmoqda: number; qaytarilgan: number } {
  const qatorlari = hujjatQatorlari(kirim);
  let kutilmoqda = 0;
  let qaytarilgan = 0;
  kirim.hujjatlar.forEach((hujjat, i) => {
    const qatorlar = qatorlari(i);
    const { qarzTiyin, ortiqchaTiyin } = xaridQarzi(hujjat);
    kutilmoqda += Math.max(0, hujjat.jamiTiyin - hujjat.qabulTiyin);
    qaytarilgan += hujjat.qaytarilganTiyin;
    ish({
      hujjat,
      manba: "XARID",
      qatorlar,
      jamiTiyin: hujjat.qabulTiyin - hujjat.qaytarilganTiyin,
      tolanganTiyin: hujjat.tolanganTiyin - hujjat.qaytganPulTiyin,
      qarzTiyin,
      ortiqchaTiyin,
      ulushlar: turUlushlari(hujjat, qatorlar),
    });
  });
  for (const hujjat of kirim.tashishlar) {
    const { summaTiyin: jamiTiyin, tolanganTiyin } = hujjat;
    ish({
      hujjat,
      manba: "TASHISH",
      qatorlar: [],
      jamiTiyin,
      tolanganTiyin,
      qarzTiyin: xarajatQarzi(hujjat),
      ortiqchaTiyin: Math.max(0, tolanganTiyin - jamiTiyin),
      ulushlar: [{ tur: "JOJA", tiyin: jamiTiyin }],
    });
  }
  return { kutilmoqda, qaytarilgan };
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
    tur: engKattaBolim(e.ulushlar),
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
  return taqsimlaButun(
    summa,
    ulushlar.map((u) => u.tiyin),
  );
}

function bolaklarYasa(e: Element): XaridBolagi[] {
  const qarzlar = ulushBoyicha(e.qarzTiyin, e.ulushlar);
  const ortiqchalar = ulushBoyicha(e.ortiqchaTiyin, e.ulushlar);
  const { id, manba, raqam, sana, supplierId, taminotchi, nom, qabulHolati, muddat } = elementKorinishi(e);
  const bolaklar: XaridBolagi[] = [];
  for (const [i, { tur, tiyin }] of e.ulushlar.entries()) {
    const qarzTiyin = qarzlar[i]!;
    const ortiqchaTiyin = ortiqchalar[i]!;
    if (tiyin === 0 && qarzTiyin === 0 && ortiqchaTiyin === 0) continue;
    bolaklar.push({
      tur,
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
        .filter((q) => mahsulotXaridTuri(q.mahsulotTuri) === tur)
        .map((q) => ({ nom: q.mahsulotNomi ?? "—", miqdor: q.qabulMiqdor, birlik: q.birlik })),
    });
  }
  return bolaklar;
}

export function xaridKategoriyaHisobi(kirim: XaridKirimi): {
  bolaklar: XaridBolagi[];
  /** Ordered and not yet received. */
  kutilmoqda: number;
  qaytarilgan: number;
} {
  const bolaklar: XaridBolagi[] = [];
  const jami = harElement(kirim, (e) => bolaklar.push(...bolaklarYasa(e)));
  return { bolaklar, ...jami };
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
type Qatlamlar = Record<XaridGrafikQatlami, number>;
export interface XaridGrafikUstuni extends Qatlamlar {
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

const QATLAMI = Object.fromEntries(XARID_BOLIM_TURLARI.map((b) => [b.kalit, b.qatlam])) as Record<
  XaridBolimi,
  XaridGrafikQatlami
>;

const bosh = (): Qatlamlar => ({ joja: 0, yem: 0, dori: 0, boshqa: 0 });

function haftalikGrafik(
  kunlar: ReadonlyMap<SanaKalit, Qatlamlar>,
  { boshi, oraliq, oxiri }: XaridXulosaKirimi,
): XaridGrafikUstuni[] {
  const sanalar = Array.from(kunlar.keys()).sort(kodTaqqosla);
  const boshlanish = boshi ?? oraliq?.dan ?? sanalar[0] ?? oxiri;
  const hafta = (sana: SanaKalit) => {
    const kun = kunFarqi(boshlanish, sana);
    return kun < 0 ? 0 : Math.floor(kun / 7) + 1;
  };
  const haftalar = sanalar.map(hafta);
  // A document between the start and the range has to have its column too, or the chart loses its money.
  const birinchi = Math.min(
    oraliq ? Math.max(1, hafta(oraliq.dan)) : 1,
    haftalar.find((h) => h > 0) ?? Number.POSITIVE_INFINITY,
  );
  const oxirgi = Math.max(birinchi, hafta(oraliq ? oraliq.gacha : oxiri), ...haftalar.slice(-1));
  const ustunlar = new Map<number, XaridGrafikUstuni>();
  if (haftalar[0] === 0) ustunlar.set(0, { hafta: 0, nom: "Kelishgacha", jamiTiyin: 0, ...bosh() });
  for (let h = birinchi; h <= oxirgi; h++) {
    ustunlar.set(h, { hafta: h, nom: `${h}-hafta`, jamiTiyin: 0, ...bosh() });
  }
  sanalar.forEach((sana, i) => {
    const kun = kunlar.get(sana)!;
    const ustun = ustunlar.get(haftalar[i]!)!;
    for (const qatlam of XARID_GRAFIK_QATLAMLARI) {
      ustun[qatlam] += kun[qatlam];
      ustun.jamiTiyin += kun[qatlam];
    }
  });
  return Array.from(ustunlar.values());
}

function kungaQosh(kunlar: Map<SanaKalit, Qatlamlar>, { hujjat, ulushlar }: Element): void {
  let kun = kunlar.get(hujjat.sana);
  if (!kun) {
    kun = bosh();
    kunlar.set(hujjat.sana, kun);
  }
  for (const { tur, tiyin } of ulushlar) kun[QATLAMI[tur]] += tiyin;
}

/** Keeps the newest documents, newest first, equal dates in their order. */
function oxirgigaQosh(oxirgi: Element[], e: Element): void {
  let orni = oxirgi.length;
  while (orni > 0 && oxirgi[orni - 1]!.hujjat.sana < e.hujjat.sana) orni--;
  if (orni === OXIRGI_SONI) return;
  oxirgi.splice(orni, 0, e);
  if (oxirgi.length > OXIRGI_SONI) oxirgi.pop();
}

function qarzgaQosh(qarzlar: Map<string | null, TaminotchiQarzi>, { qarzTiyin, hujjat }: Element): void {
  if (qarzTiyin <= 0) return;
  const { supplierId, taminotchi, muddat } = hujjat;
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

export function xaridBolimXulosasi(kirim: XaridXulosaKirimi): XaridBolimXulosasi {
  const jami = { jamiTiyin: 0, tolanganTiyin: 0, qarzTiyin: 0, ortiqchaTiyin: 0 };
  const turlar = bolimQatorlari();
  const kunlar = new Map<SanaKalit, Qatlamlar>();
  const oxirgi: Element[] = [];
  const qarzlar = new Map<string | null, TaminotchiQarzi>();
  const { kutilmoqda, qaytarilgan } = harElement(kirim, (e) => {
    jami.jamiTiyin += e.jamiTiyin;
    jami.tolanganTiyin += e.tolanganTiyin;
    jami.qarzTiyin += e.qarzTiyin;
    jami.ortiqchaTiyin += e.ortiqchaTiyin;
    ulushQosh(turlar, e.ulushlar);
    kungaQosh(kunlar, e);
    oxirgigaQosh(oxirgi, e);
    qarzgaQosh(qarzlar, e);
  });
  const soni = kirim.hujjatlar.length + kirim.tashishlar.length;
  return {
    hero: {
      ...jami,
      foiz: xaridTolanganFoizi(jami.jamiTiyin, jami.tolanganTiyin, jami.qarzTiyin),
      kutilmoqdaTiyin: kutilmoqda,
      qaytarilganTiyin: qaytarilgan,
      hujjatSoni: soni,
    },
    turlar: Object.values(turlar),
    grafik: { qatlamlar: XARID_GRAFIK_QATLAMLARI, ustunlar: haftalikGrafik(kunlar, kirim) },
    oxirgi: oxirgi.map(elementKorinishi),
    soni,
    qarzlar: Array.from(qarzlar.values(), (q) => ({
      ...q,
      muddatOtgan: muddatOtganmi(q.muddat, q.qarzTiyin, kirim.bugun),
    })).sort((a, b) => b.qarzTiyin - a.qarzTiyin || nomTaqqosla(a.nom, b.nom)),
  };
}

/** Adds one document's shares to the rows of the sections. */
function ulushQosh(turlar: Record<XaridBolimi, BolimQatori>, ulushlar: readonly Ulush[]): void {
  for (const { tur, tiyin } of ulushlar) {
    if (tiyin === 0) continue;
    const qator = turlar[tur];
    qator.tiyin += tiyin;
    qator.hujjatSoni++;
  }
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
    const ulushlar = turUlushlari(hujjat, qatorlari(i));
    ulushQosh(qatorlar, summalar ? summaUlushlari(summalar.get(hujjat.id) ?? 0, ulushlar) : ulushlar);
  });
  const turlar = Object.values(qatorlar).filter((q) => q.hujjatSoni > 0);
  return { jamiTiyin: turlar.reduce((s, q) => s + q.tiyin, 0), turlar };
}

function summaUlushlari(summa: number, ulushlar: readonly Ulush[]): Ulush[] {
  if (ulushlar.length === 1 || ulushlar.some((u) => u.tiyin < 0) || ulushlar.every((u) => u.tiyin === 0)) {
    return [{ tur: ulushlar[0]!.tur, tiyin: summa }];
  }
  const bolaklar = taqsimlaButun(
    summa,
    ulushlar.map((u) => u.tiyin),
  );
  return ulushlar.map(({ tur }, i) => ({ tur, tiyin: bolaklar[i]! }));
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
