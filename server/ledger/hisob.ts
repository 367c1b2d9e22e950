import { broylerBalansi, broylerHodisalardan } from "@/domain/core/boshHodisa";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { type KunlikJami, kunlikJami } from "@/domain/core/sarf";
import type { BoshHodisasi, SanaKalit, XaridPullari } from "@/domain/core/turlar";
import { xaridQarzi } from "@/domain/trade/xarid";
import type { Xojalik } from "../turlar";
import { topilmadi } from "../xato";
import {
  type Hodisa,
  type HodisaTuri,
  HUJJAT_TOMONI,
  type Hujjat,
  hodisaKaliti,
  type OmborYozuvi,
  type Tomon,
  type Yozuv,
} from "./turlar";

interface Oraliq {
  /** Both days included. */
  dan?: SanaKalit;
  gacha?: SanaKalit;
}
const ichida = ({ dan, gacha }: Oraliq, sana: SanaKalit) =>
  (!dan || sana >= dan) && (!gacha || sana <= gacha);

/** The records of one kind of a batch or flock in the order of writing; void ones only on request. */
export function hodisalar<T extends HodisaTuri>(
  x: Xojalik,
  birlikId: string,
  tur: T,
  oraliq: Oraliq & { bekorBilan?: boolean } = {},
): Hodisa<T>[] {
  const { dan = "", gacha = "9999", bekorBilan = false } = oraliq;
  const hammasi = (x.daftar.hodisalar.get(hodisaKaliti(birlikId, tur)) ?? []) as unknown as Hodisa<T>[];
  return hammasi.filter((h) => h.sana >= dan && h.sana <= gacha && (bekorBilan || !h.bekor));
}

/** A record by its id and kind ("YEM", "OMBOR", "PUL", "HUJJAT"…); refuses an unknown one. */
export function yozuvTop<T extends Yozuv["tur"]>(
  x: Xojalik,
  tur: T,
  id: string | null | undefined,
): Extract<Yozuv, { tur: T }> {
  const yozuv = x.daftar.idlar.get(id ?? "");
  if (yozuv?.tur !== tur) throw topilmadi("Yozuv topilmadi");
  return yozuv as Extract<Yozuv, { tur: T }>;
}

/** Head events as the rules of `domain/core/boshHodisa` read them. */
export function boshHodisalari(
  x: Xojalik,
  birlikId: string,
  { jins, ...oraliq }: Oraliq & { jins?: "URGOCHI" | "XOROZ" } = {},
): (Hodisa<"BOSH"> & BoshHodisasi)[] {
  const hammasi = hodisalar(x, birlikId, "BOSH", oraliq);
  return jins ? hammasi.filter((h) => (h.jins ?? "URGOCHI") === jins) : hammasi;
}

/** Sums of the head events with the live heads; all null until birds have arrived. */
export function boshBalansi(x: Xojalik, birlikId: string, sana?: SanaKalit) {
  const jamlar = broylerHodisalardan(0, boshHodisalari(x, birlikId, { gacha: sana }));
  const keldi = jamlar.keldi + jamlar.kochirilibKeldi > 0;
  return { ...jamlar, ...broylerBalansi(keldi ? jamlar : { ...jamlar, keldi: null }), kelganmi: keldi };
}

/** Live heads at the end of a day, or by all that is written; null until birds have arrived. */
export function tirikBosh(
  x: Xojalik,
  birlikId: string,
  sana?: SanaKalit,
  jins?: "URGOCHI" | "XOROZ",
): number | null {
  const hammasi = boshHodisalari(x, birlikId, { gacha: sana, jins });
  return hammasi.length === 0 ? null : broylerBalansi(broylerHodisalardan(0, hammasi)).tirikBosh;
}

/** Feed in kg or water in litres that was given on a day. */
export function kunSarfi(x: Xojalik, birlikId: string, tur: "YEM" | "SUV", sana: SanaKalit): KunlikJami {
  const kun = hodisalar(x, birlikId, tur, { dan: sana, gacha: sana });
  return kunlikJami(kun.map((h) => ({ miqdor: mingdanBirdanMiqdor(h.ming) })));
}

/** Stock movements of a product, oldest entry first. */
export function omborHarakatlari(
  x: Xojalik,
  mahsulotId: string,
  joy: Oraliq & { omborId?: string; lotId?: string | null; bekorBilan?: boolean } = {},
): (OmborYozuvi & { miqdor: number })[] {
  return (x.daftar.ombor.get(mahsulotId) ?? [])
    .filter(
      (o) =>
        (!o.bekor || !!joy.bekorBilan) &&
        (joy.omborId === undefined || o.omborId === joy.omborId) &&
        (joy.lotId === undefined || o.lotId === joy.lotId) &&
        ichida(joy, o.sana),
    )
    .map((o) => ({ ...o, miqdor: mingdanBirdanMiqdor(o.ming) }));
}

/** Stock of a product in thousandths: in all places, or in one store or lot. May be negative. */
export function qoldiqMing(
  x: Xojalik,
  mahsulotId: string,
  { omborId, lotId, gacha }: { omborId?: string; lotId?: string | null; gacha?: SanaKalit } = {},
): number {
  let ming = 0;
  for (const o of x.daftar.ombor.get(mahsulotId) ?? []) {
    if (o.bekor || (omborId !== undefined && o.omborId !== omborId)) continue;
    if ((lotId !== undefined && o.lotId !== lotId) || (gacha !== undefined && o.sana > gacha)) continue;
    ming += o.turi === "CHIQIM" ? -o.ming : o.ming;
  }
  return ming;
}

/** Balance of a cash account, today or at the end of a day. */
export function hisobQoldigi(x: Xojalik, hisobId: string, sana?: SanaKalit): number {
  let tiyin = 0;
  for (const p of x.daftar.pul) {
    if (p.bekor || p.hisobId !== hisobId || (sana && p.sana > sana)) continue;
    tiyin += p.turi === "KIRIM" ? p.summaTiyin : -p.summaTiyin;
  }
  return tiyin;
}

export const hujjatJami = (h: Pick<Hujjat, "qatorlar">) => h.qatorlar.reduce((s, q) => s + q.summaTiyin, 0);

/** The money of one document, named as the debt rules of `domain/` name it. */
export interface HujjatPuli extends XaridPullari {
  jamiTiyin: number;
  /** What is still owed, whichever side owes it. */
  qarzTiyin: number;
  /** Paid beyond what is owed: the party's advance. */
  ortiqchaTiyin: number;
}

/** The money of all documents that can owe something, by their id; or of one party's. */
export function hujjatlarPuli(x: Xojalik, hamkorId?: string): Map<string, HujjatPuli> {
  const pullar = new Map<string, HujjatPuli>();
  for (const h of x.daftar.hujjatlar) {
    if (HUJJAT_TOMONI[h.turi] === null || (hamkorId !== undefined && h.hamkorId !== hamkorId)) continue;
    const jamiTiyin = h.bekor ? 0 : hujjatJami(h);
    pullar.set(h.id, {
      jamiTiyin,
      // A purchase is owed for as its goods come in
      qabulTiyin: h.turi === "XARID" ? 0 : jamiTiyin,
      qaytarilganTiyin: 0,
      tolanganTiyin: 0,
      qaytganPulTiyin: 0,
      qarzTiyin: 0,
      ortiqchaTiyin: 0,
    });
  }
  for (const h of x.daftar.hujjatlar) {
    const pul = pullar.get(h.hujjatId ?? "");
    if (!pul || h.bekor) continue;
    if (h.turi === "QABUL") pul.qabulTiyin += hujjatJami(h);
    if (h.turi === "QAYTARISH") pul.qaytarilganTiyin += hujjatJami(h);
  }
  for (const p of x.daftar.pul) {
    const pul = pullar.get(p.hujjatId ?? "");
    if (!pul || p.bekor) continue;
    const hujjat = x.daftar.idlar.get(p.hujjatId!) as Hujjat;
    const tolov = HUJJAT_TOMONI[hujjat.turi] === "MIJOZ" ? "KIRIM" : "CHIQIM";
    pul[p.turi === tolov ? "tolanganTiyin" : "qaytganPulTiyin"] += p.summaTiyin;
  }
  for (const pul of pullar.values()) Object.assign(pul, xaridQarzi(pul));
  return pullar;
}

export function hujjatPuli(x: Xojalik, hujjatId: string): HujjatPuli {
  const pul = hujjatlarPuli(x).get(hujjatId);
  if (!pul) throw topilmadi("Hujjat topilmadi");
  return pul;
}

export interface HamkorHisobi {
  qarzTiyin: number;
  avansTiyin: number;
  /** The earliest due day of an open document. */
  muddat: SanaKalit | null;
  /** Documents still owed, the oldest first: what a payment is spread over. */
  ochiq: (Hujjat & HujjatPuli)[];
}

/** Open debts and advances of all customers or all suppliers, by their id. */
export function hamkorHisoblari(x: Xojalik, tomon: Tomon, faqat?: string): Map<string, HamkorHisobi> {
  const hisoblar = new Map<string, HamkorHisobi>();
  const ol = (id: string) => {
    let hisob = hisoblar.get(id);
    if (!hisob) {
      hisob = { qarzTiyin: 0, avansTiyin: 0, muddat: null, ochiq: [] };
      hisoblar.set(id, hisob);
    }
    return hisob;
  };
  const pullar = hujjatlarPuli(x, faqat);
  for (const h of x.daftar.hujjatlar) {
    const pul = pullar.get(h.id);
    if (h.hamkorId === null || !pul || HUJJAT_TOMONI[h.turi] !== tomon) continue;
    const hisob = ol(h.hamkorId);
    hisob.qarzTiyin += pul.qarzTiyin;
    hisob.avansTiyin += pul.ortiqchaTiyin;
    if (pul.qarzTiyin === 0) continue;
    hisob.ochiq.push({ ...h, ...pul });
    if (h.muddat !== null && (hisob.muddat === null || h.muddat < hisob.muddat)) hisob.muddat = h.muddat;
  }
  const kirim = tomon === "MIJOZ" ? "KIRIM" : "CHIQIM";
  for (const p of x.daftar.pul) {
    if (p.bekor || p.hujjatId !== null || p.hamkorId === null || pulTomoni(p.pulTuri) !== tomon) continue;
    if (faqat !== undefined && p.hamkorId !== faqat) continue;
    ol(p.hamkorId).avansTiyin += p.turi === kirim ? p.summaTiyin : -p.summaTiyin;
  }
  for (const hisob of hisoblar.values())
    hisob.ochiq.sort((a, b) => (a.sana === b.sana ? a.lahza - b.lahza : a.sana < b.sana ? -1 : 1));
  return hisoblar;
}

const MIJOZ_PULI: readonly string[] = [
  "SALE_PAYMENT",
  "CUSTOMER_ADVANCE",
  "SALE_RETURN",
  "CUSTOMER_ADVANCE_REFUND",
];
const pulTomoni = (pulTuri: string): Tomon => (MIJOZ_PULI.includes(pulTuri) ? "MIJOZ" : "TAMINOTCHI");

export function hamkorHisobi(x: Xojalik, tomon: Tomon, id: string): HamkorHisobi {
  return hamkorHisoblari(x, tomon, id).get(id) ?? { qarzTiyin: 0, avansTiyin: 0, muddat: null, ochiq: [] };
}
