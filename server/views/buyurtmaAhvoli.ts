import {
  type BuyurtmaQatori,
  buyurtmaHolati,
  buyurtmaOchiqmi,
  buyurtmaQoldigi,
} from "@/domain/trade/buyurtma";
import type { SavdoTuri } from "@/domain/trade/savdoQatori";
import { type Hujjat, hamkorHisobi, hujjatJami, tirikBosh } from "../ledger";
import type { Xojalik } from "../turlar";

/** How far the orders are, worked out from the sales that their deliveries made. */

export interface BuyurtmaQatorTafsiloti {
  turi: SavdoTuri;
  narxBirligi: string;
  /** The source of the sale form that holds the goods back. */
  manbaId: string;
  broilerBatchId: string | null;
  flockId: string | null;
  jins: string | null;
  incubationBatchId: string | null;
  bekorMing: number;
}

/** By line. */
export type BuyurtmaTafsiloti = Record<string, BuyurtmaQatorTafsiloti>;

export type BuyurtmaQatorAhvoli = BuyurtmaQatori & BuyurtmaQatorTafsiloti & { id: string };

export const buyurtmalar = (x: Xojalik): Hujjat[] =>
  x.daftar.hujjatlar.filter((h) => h.turi === "BUYURTMA" && !h.bekor);

/** The sales of its deliveries, cancelled ones included. */
export const topshirishlar = (x: Xojalik, id: string): Hujjat[] =>
  x.daftar.hujjatlar.filter((h) => h.turi === "SAVDO" && h.hujjatId === id);

export function buyurtmaQatorlari(x: Xojalik, h: Hujjat): BuyurtmaQatorAhvoli[] {
  const tafsilot = h.tafsilot as BuyurtmaTafsiloti;
  const sotilgan = topshirishlar(x, h.id)
    .filter((s) => !s.bekor)
    .flatMap((s) => s.qatorlar);
  return h.qatorlar.map((q) => {
    const t = tafsilot[q.id]!;
    const tirik = t.turi === "TIRIK";
    const topshirilganMing = sotilgan
      .filter((s) => s.asosQatorId === q.id)
      .reduce((jami, s) => jami + (tirik ? (s.bosh ?? 0) * 1000 : (s.ming ?? 0)), 0);
    return {
      ...t,
      id: q.id,
      nom: q.nom,
      birlik: q.birlik,
      narxTiyin: q.narxTiyin ?? 0,
      miqdorMing: q.ming ?? 0,
      topshirilganMing,
      vaznKg: null,
      kelgusi: t.incubationBatchId !== null && tirikBosh(x, t.incubationBatchId) === null,
    };
  });
}

const miqdori = (q: BuyurtmaQatorAhvoli) => ({ ...q, buyurtmaMing: q.miqdorMing });
export const holati = (qatorlar: readonly BuyurtmaQatorAhvoli[]) => buyurtmaHolati(qatorlar.map(miqdori));
export const qoldigi = (q: BuyurtmaQatorAhvoli) => buyurtmaQoldigi(miqdori(q));

/** The open part of every order that isn't waiting for a hatch. */
function rezervdagilar(x: Xojalik) {
  return buyurtmalar(x).flatMap((h) =>
    buyurtmaQatorlari(x, h)
      .filter((q) => !q.kelgusi && qoldigi(q) > 0)
      .map((q) => ({ h, q, ming: qoldigi(q) })),
  );
}

/** What the open orders hold back, by the source of the sale form. */
export function rezervlar(x: Xojalik): Map<string, number[]> {
  const natija = new Map<string, number[]>();
  for (const { q, ming } of rezervdagilar(x)) natija.set(q.manbaId, [...(natija.get(q.manbaId) ?? []), ming]);
  return natija;
}

/** Numbers of the orders that still wait for birds of a batch. */
export const partiyaBuyurtmalari = (x: Xojalik, partiyaId: string): string[] => [
  ...new Set(rezervdagilar(x).flatMap(({ h, q }) => (q.broilerBatchId === partiyaId ? h.raqam : []))),
];

/** The advance taken with an order, what the deliveries have used of it, and what is still held. */
export function buyurtmaAvansi(x: Xojalik, h: Hujjat) {
  const olingan = x.daftar.pul.filter((p) => p.asosId === h.id && p.pulTuri === "CUSTOMER_ADVANCE");
  const jami = (pullar: typeof olingan) => pullar.reduce((s, p) => s + p.summaTiyin, 0);
  const sotuvlar = new Set(topshirishlar(x, h.id).flatMap((s) => (s.bekor ? [] : s.id)));
  const qollanganAvansTiyin = jami(
    x.daftar.pul.filter((p) => !p.bekor && p.hisobId === null && sotuvlar.has(p.hujjatId ?? "")),
  );
  const turgani = jami(olingan.filter((p) => !p.bekor)) - qollanganAvansTiyin;
  const mijozniki = h.hamkorId === null ? 0 : hamkorHisobi(x, "MIJOZ", h.hamkorId).avansTiyin;
  return {
    avansTiyin: jami(olingan),
    qollanganAvansTiyin,
    qolganAvansTiyin: Math.max(0, Math.min(turgani, mijozniki)),
  };
}

/** The part of a customer's advance that his open orders hold. */
export const bandAvans = (x: Xojalik, mijozId: string): number =>
  buyurtmalar(x)
    .filter((h) => h.hamkorId === mijozId && buyurtmaOchiqmi(holati(buyurtmaQatorlari(x, h))))
    .reduce((s, h) => s + buyurtmaAvansi(x, h).qolganAvansTiyin, 0);

/** What the deliveries were sold for. */
export function topshirilganTiyin(x: Xojalik, id: string): number | null {
  const sotuvlar = topshirishlar(x, id).filter((s) => !s.bekor);
  return sotuvlar.length === 0 ? null : sotuvlar.reduce((s, h) => s + hujjatJami(h), 0);
}
