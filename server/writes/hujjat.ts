import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { qatorSummasi } from "@/domain/core/pul";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { chiqimXatosi } from "@/domain/trade/ombor";
import { type Hujjat, type HujjatQatori, hujjatJami, qoldiqMing, type Yozuvchi } from "../ledger";
import { notogri } from "../xato";
import { hujjatgaTolov, type Tolov } from "./pul";

interface Asos {
  sana: SanaKalit;
  /** Money that moves at once; what is left is owed. */
  tolovlar?: Tolov[];
  muddat?: SanaKalit | null;
  izoh?: string | null;
  fotolar?: string[];
  /** The record that the document belongs to. */
  asosId?: string | null;
}
type Qator = Omit<HujjatQatori, "id" | "summaTiyin"> & { summaTiyin?: number };

/** Quantity × price, unless the sum is given. */
const summali = (q: Qator) => ({
  ...q,
  summaTiyin:
    q.summaTiyin ?? qatorSummasi(mingdanBirdanMiqdor(q.ming ?? (q.bosh ?? 0) * 1000), q.narxTiyin ?? 0),
});

function tolovlarniYoz(d: Yozuvchi, hujjat: Hujjat, tolovlar: Tolov[] = []): Hujjat {
  if (tolovlar.reduce((s, t) => s + t.summaTiyin, 0) > hujjatJami(hujjat))
    throw notogri("To'lov hujjat summasidan ko'p");
  for (const t of tolovlar) hujjatgaTolov(d, hujjat, t);
  return hujjat;
}

/** A sale: live birds leave their batch (`birlikId`, `bosh`), goods their store (`mahsulotId`, `ming`). */
export function sotuvYoz(
  d: Yozuvchi,
  s: Asos & { mijozId: string | null; qatorlar: Qator[]; omborId?: string },
): Hujjat {
  const { sana, mijozId, muddat, izoh, fotolar } = s;
  const qatorlar = s.qatorlar.map(summali);
  const hujjat = d.hujjat({ turi: "SAVDO", sana, hamkorId: mijozId, muddat, izoh, fotolar, qatorlar });
  for (const q of hujjat.qatorlar) {
    if (q.mahsulotId) {
      const omborId = s.omborId ?? d.x.omborlar[0]!.id;
      const joy = { omborId, ...(q.lotId && { lotId: q.lotId }) };
      const xato = chiqimXatosi(qoldiqMing(d.x, q.mahsulotId, joy), q.ming ?? 0, q.birlik ?? "KG");
      if (xato) throw notogri(xato);
      d.ombor({
        mahsulotId: q.mahsulotId,
        ...joy,
        sana,
        turi: "CHIQIM",
        ming: q.ming ?? 0,
        hujjatTuri: "SALE",
        asosId: hujjat.id,
      });
    } else if (q.birlikId && q.bosh) {
      const { birlikId, bosh } = q;
      d.hodisa({ tur: "BOSH", birlikId, sana, turi: "TIRIK_SOTILDI", bosh, asosId: hujjat.id });
    }
  }
  return tolovlarniYoz(d, hujjat, s.tolovlar);
}

/** A purchase. Its goods are owed for as they come in: at once, unless `qabul` is false. */
export function xaridYoz(
  d: Yozuvchi,
  y: Asos & {
    taminotchiId: string | null;
    /** "JOJA" for chicks, whose lines name their batch. */
    bolim?: string;
    qatorlar: Qator[];
    qabul?: boolean;
    omborId?: string;
  },
): Hujjat {
  const { sana, taminotchiId, muddat, izoh, fotolar, bolim } = y;
  const xarid = d.hujjat({
    turi: "XARID",
    sana,
    hamkorId: taminotchiId,
    muddat,
    izoh,
    fotolar,
    bolim,
    qatorlar: y.qatorlar.map(summali),
  });
  if (y.qabul !== false)
    qabulYoz(d, xarid, { sana, omborId: y.omborId, qatorlar: xarid.qatorlar.map((q) => ({ id: q.id })) });
  return tolovlarniYoz(d, xarid, y.tolovlar);
}

/** Goods of a purchase that came in: the whole line, or the quantity given. */
export function qabulYoz(
  d: Yozuvchi,
  xarid: Hujjat,
  q: { sana: SanaKalit; omborId?: string; qatorlar: { id: string; ming?: number; summaTiyin?: number }[] },
): Hujjat {
  const { sana, omborId = d.x.omborlar[0]!.id } = q;
  const qabul = d.hujjat({
    turi: "QABUL",
    sana,
    hujjatId: xarid.id,
    asosId: xarid.id,
    hamkorId: xarid.hamkorId,
    qatorlar: q.qatorlar.map(({ id, ...qism }) => {
      const qator = xarid.qatorlar.find((x) => x.id === id);
      if (!qator) throw notogri("Xarid qatori topilmadi");
      const { id: asosQatorId, ...asl } = qator;
      return { ...asl, ...qism, asosQatorId };
    }),
  });
  for (const { mahsulotId, ming, summaTiyin } of qabul.qatorlar) {
    if (!mahsulotId || !ming) continue;
    d.ombor({
      mahsulotId,
      omborId,
      sana,
      turi: "KIRIM",
      ming,
      hujjatTuri: "PURCHASE",
      qiymatTiyin: summaTiyin,
      asosId: qabul.id,
    });
  }
  return qabul;
}

/** An expense: of a batch or flock when `birlikId` is given, else of the whole farm. */
export function xarajatYoz(
  d: Yozuvchi,
  y: Asos & {
    toifaId: string;
    summaTiyin: number;
    birlikId?: string | null;
    taminotchiId?: string | null;
    xodimId?: string | null;
    /** The month of a wage. */
    davr?: DavrKalit | null;
  },
): Hujjat {
  const { sana, toifaId, davr, summaTiyin, birlikId, taminotchiId, xodimId, muddat, izoh, fotolar } = y;
  const { asosId } = y;
  const toifa = d.x.toifalar.find((t) => t.id === toifaId);
  if (!toifa) throw notogri("Toifani tanlang");
  const hujjat = d.hujjat({
    turi: "XARAJAT",
    sana,
    asosId,
    toifaId,
    davr,
    hamkorId: taminotchiId,
    xodimId,
    muddat,
    izoh,
    fotolar,
    qatorlar: [{ nom: toifa.nom, birlikId, summaTiyin }],
  });
  return tolovlarniYoz(d, hujjat, y.tolovlar);
}
