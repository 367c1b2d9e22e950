import type { SaralashTanasi, TuxumRezervi, TuxumRezerviTanasi } from "@/data/layers/javoblar";
import { kunQosh, sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  qadoqlash,
  rezervXatosi,
  saralashTekshir,
  TUXUM_QADOQ_TURLARI,
  TUXUM_SMENALARI,
} from "@/domain/core/tuxum";
import { yangiId } from "../id";
import { type Hodisa, hodisalar, qoldiqMing, type Yozuvchi, yozuvTop } from "../ledger";
import { donaOqi, type Kelgan, matnOqi, musbatDona, sanaOqi } from "../oqish";
import type { Lot, Ombor, Xojalik } from "../turlar";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";

interface Yigim {
  sana: SanaKalit;
  smena: string;
  butun: number;
  singan: number;
  brak: number;
  /** Of a parent flock's whole eggs, those for the incubator. */
  inkubatsiyaga?: number;
}

export interface Saralash {
  yirik: number;
  orta: number;
  mayda: number;
  qadoqTuri: string | null;
  qadoqSigimi: number | null;
  omborId: string;
}

/** What a lot of eggs keeps with it. */
export interface TuxumLoti {
  yigimId: string;
  saralash: Saralash | null;
  /** Plans for the incubator; a setting takes its own away. */
  rezervlar: TuxumRezervi[];
}

const TOIFALAR = ["TUXUM", "NASLLI_TUXUM"];
const toifasi = (x: Xojalik, lot: Lot) => x.mahsulotlar.find((m) => m.id === lot.mahsulotId)?.toifa ?? "";

export const tuxumLotiMi = (x: Xojalik, lot: Lot): boolean => TOIFALAR.includes(toifasi(x, lot));
export const nasllimi = (x: Xojalik, lot: Lot): boolean => toifasi(x, lot) === "NASLLI_TUXUM";
export const tuxumLoti = (lot: Lot): TuxumLoti => lot.tafsilot as TuxumLoti;

/** The collection that a lot came from, and how many of its eggs went into the lot. */
export function lotYigimi(x: Xojalik, lot: Lot): { yigim: Hodisa<"TUXUM">; dona: number } {
  const yigim = yozuvTop(x, "TUXUM", tuxumLoti(lot).yigimId);
  const naslli = yigim.inkubatsiyaga ?? 0;
  return { yigim, dona: nasllimi(x, lot) ? naslli : yigim.butun - naslli };
}

/** What is left of a product's lots, in thousandths. Eggs sold from no certain lot have left the oldest ones. */
function lotQoldiqlari(x: Xojalik, mahsulotId: string): Map<string, number> {
  const qoldiqlar = new Map<string | null, number>();
  for (const o of x.daftar.ombor.get(mahsulotId) ?? []) {
    const ming = o.turi === "CHIQIM" ? -o.ming : o.ming;
    if (!o.bekor) qoldiqlar.set(o.lotId, (qoldiqlar.get(o.lotId) ?? 0) + ming);
  }
  let lotsiz = -(qoldiqlar.get(null) ?? 0);
  const natija = new Map<string, number>();
  for (const lot of x.lotlar) {
    if (lot.mahsulotId !== mahsulotId) continue;
    const oziniki = qoldiqlar.get(lot.id) ?? 0;
    const olindi = Math.max(0, Math.min(lotsiz, oziniki));
    natija.set(lot.id, oziniki - olindi);
    lotsiz -= olindi;
  }
  return natija;
}
/** Whole eggs of a lot that are in the stock, reserved or not. */
export const lotdagiDona = (x: Xojalik, lot: Lot): number =>
  Math.floor((lotQoldiqlari(x, lot.mahsulotId).get(lot.id) ?? 0) / 1000);

/** The lot's id among the sources of the sale form. */
export const lotManbaId = (lotId: string): string => `LOT:${lotId}`;

/** Sorted lots that still have eggs to sell, with what each has, in thousandths. */
export function sotiladiganTuxumLotlari(x: Xojalik, mahsulotId: string): { lot: Lot; ming: number }[] {
  const qoldiqlar = lotQoldiqlari(x, mahsulotId);
  return x.lotlar.flatMap((lot) => {
    const ming = qoldiqlar.get(lot.id) ?? 0;
    return ming > 0 && tuxumLotiMi(x, lot) && tuxumLoti(lot).saralash ? { lot, ming } : [];
  });
}

/** Hatching eggs of a lot that are neither set nor reserved. */
export const qoyilishgaTayyor = (x: Xojalik, lot: Lot): number =>
  Math.max(
    0,
    tuxumLoti(lot).rezervlar.reduce((qoldi, r) => qoldi - r.miqdor, lotdagiDona(x, lot)),
  );

/** The farm's egg stores; without any, eggs lie where everything else does. */
export function tuxumOmborlari(x: Xojalik): Ombor[] {
  const tuxumniki = x.omborlar.filter((o) => o.turi === "TUXUM");
  return tuxumniki.length > 0 ? tuxumniki : x.omborlar.filter((o) => o.xonaId === null);
}

/** A shift's eggs. The whole ones become a lot in the stock, those for the incubator one of their own. */
export function yigimYoz(d: Yozuvchi, b: Birlik, y: Yigim): { yigim: Hodisa<"TUXUM">; lot: Lot | null } {
  if (!TUXUM_SMENALARI.some((s) => s.kalit === y.smena)) throw notogri("Smenani tanlang");
  if (hodisalar(d.x, b.id, "TUXUM", { dan: y.sana, gacha: y.sana }).some((h) => h.smena === y.smena))
    throw new Rad(409, "SMENA_BOR", "Bu smenaning yig'imi yozilgan");
  const yigim = d.hodisa({ ...y, tur: "TUXUM", birlikId: b.id });
  const naslli = y.inkubatsiyaga ?? 0;
  const lot = (toifa: string, nom: string, dona: number): Lot | null => {
    if (dona === 0) return null;
    const mahsulot =
      d.x.mahsulotlar.find((m) => m.toifa === toifa) ??
      d.qosh(d.x.mahsulotlar, { id: yangiId(), nom, toifa, birlik: "DONA", templateKey: null });
    const { sana } = y;
    const tafsilot: TuxumLoti = { yigimId: yigim.id, saralash: null, rezervlar: [] };
    const yangi = d.qosh(d.x.lotlar, {
      id: yangiId(),
      kod: `${b.kod}/${sana.slice(2).replaceAll("-", "")}-${d.x.lotlar.length + 1}`,
      mahsulotId: mahsulot.id,
      sana,
      birlikId: b.id,
      tafsilot,
    });
    d.ombor({
      mahsulotId: mahsulot.id,
      omborId: tuxumOmborlari(d.x)[0]!.id,
      lotId: yangi.id,
      sana,
      turi: "KIRIM",
      ming: dona * 1000,
      hujjatTuri: "EGG_COLLECTION",
      birlikId: b.id,
      asosId: yigim.id,
    });
    return yangi;
  };
  const nasl = lot("NASLLI_TUXUM", "Inkubatsion tuxum", naslli);
  const oddiy = lot("TUXUM", "Tuxum", y.butun - naslli);
  return { yigim, lot: nasl ?? oddiy };
}

/** Sizes and packs of a lot, once; its eggs go to the chosen store. */
export function sarala(d: Yozuvchi, lot: Lot, s: Saralash): void {
  const { saralash } = tuxumLoti(lot);
  if (saralash || nasllimi(d.x, lot)) throw new Rad(409, "SARALANGAN", "Bu tuxum partiyasi saralangan");
  const { xato } = saralashTekshir(lotYigimi(d.x, lot).dona, s);
  if (xato) throw notogri(xato);
  d.ozgartir(tuxumLoti(lot), { saralash: s });
}

export function saralashOqi(d: Yozuvchi, lot: Lot, t: Kelgan<SaralashTanasi>): void {
  const dona = (x: unknown) => {
    const soni = donaOqi(x, "Tuxum soni");
    if (soni === null) throw notogri("Yirik, o'rta va mayda sonini kiriting (yo'q bo'lsa 0)");
    return soni;
  };
  const qadoqTuri = matnOqi(t.qadoqTuri);
  if (qadoqTuri !== null && !TUXUM_QADOQ_TURLARI.some((q) => q.kalit === qadoqTuri))
    throw notogri("Qadoqni tanlang");
  const ombor = tuxumOmborlari(d.x).find((o) => o.id === t.omborId);
  if (!ombor) throw notogri("Omborni tanlang");
  sarala(d, lot, {
    yirik: dona(t.yirik),
    orta: dona(t.orta),
    mayda: dona(t.mayda),
    qadoqTuri,
    qadoqSigimi: qadoqTuri === null ? null : musbatDona(t.qadoqSigimi, "Qadoq sig'imi"),
    omborId: ombor.id,
  });
  const { mahsulotId, id: lotId } = lot;
  for (const o of d.x.omborlar) {
    const ming = o === ombor ? 0 : qoldiqMing(d.x, mahsulotId, { omborId: o.id, lotId });
    if (ming <= 0) continue;
    const yuk = { mahsulotId, lotId, ming, sana: sanaKaliti(d.lahza), hujjatTuri: "TRANSFER" };
    const chiqim = d.ombor({ ...yuk, omborId: o.id, turi: "CHIQIM" });
    d.ombor({ ...yuk, omborId: ombor.id, turi: "KIRIM", asosId: chiqim.id });
  }
}

export function lotQadogi(s: Saralash) {
  const nom = TUXUM_QADOQ_TURLARI.find((q) => q.kalit === s.qadoqTuri)?.nom;
  const qadoq = qadoqlash(s.yirik + s.orta + s.mayda, s.qadoqSigimi);
  return nom && qadoq ? { nom, sigim: s.qadoqSigimi!, ...qadoq } : null;
}

/** A plan only: the eggs stay in the store until they are set. */
export function rezervYoz(d: Yozuvchi, lot: Lot, t: Kelgan<TuxumRezerviTanasi>): TuxumRezervi {
  if (!nasllimi(d.x, lot)) throw notogri("Bu naslli tuxum partiyasi emas");
  const miqdor = musbatDona(t.miqdor, "Miqdor");
  const xato = rezervXatosi(qoyilishgaTayyor(d.x, lot), miqdor);
  if (xato) throw notogri(xato);
  const apparat = matnOqi(t.apparat);
  const lotokGuruhi = matnOqi(t.lotokGuruhi, 60);
  const rejaSana = sanaOqi(t.rejaSana);
  if (apparat === null) throw notogri("Inkubatorni tanlang");
  if (lotokGuruhi === null) throw notogri("Lotok guruhini yozing");
  // A plan typed just before midnight may come a moment after it
  if (rejaSana === null || rejaSana < kunQosh(sanaKaliti(d.lahza), -1))
    throw notogri("Rejalangan sana o'tib ketgan");
  return d.qosh(tuxumLoti(lot).rezervlar, { id: yangiId(), miqdor, apparat, rejaSana, lotokGuruhi });
}
