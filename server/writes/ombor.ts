import type {
  OmborAmalAsosi,
  OmborAmalTanasi,
  OmborChiqimi,
  YangiMahsulotTanasi,
  YangiOmborTanasi,
} from "@/data/warehouse/javoblar";
import { sanaKaliti } from "@/domain/core/sana";
import {
  ASOSIY_BIRLIKLAR,
  boshlangichQiymat,
  chiqimXatosi,
  HISOBDAN_CHIQARISH_SABABLARI,
  kochirishXatosi,
  MAHSULOT_TOIFALARI,
  mingdanMiqdorMatn,
  OMBOR_TURLARI,
  QADOQLAR,
} from "@/domain/trade/ombor";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { yangiId } from "../id";
import type { Hujjat, OmborYozuvi, Yozuvchi } from "../ledger";
import { type Kelgan, kunOqi, matnOqi, mingOqi, musbatMing, tiyinOqi } from "../oqish";
import type { Mahsulot, Ombor } from "../turlar";
import { joydagiMing, type OmborTafsiloti } from "../views/ombor";
import { notogri, Rad } from "../xato";

type Tana<A extends OmborAmalTuri> = Kelgan<OmborAmalTanasi<A>>;

export function mahsulotTop(d: Yozuvchi, id: unknown): Mahsulot {
  const mahsulot = d.x.mahsulotlar.find((m) => m.id === id);
  if (!mahsulot) throw notogri("Mahsulotni tanlang");
  return mahsulot;
}

/** One of the farm's stores, and no house's own. */
function omborTop(d: Yozuvchi, id: unknown, xato = "Omborni tanlang"): Ombor {
  const ombor = d.x.omborlar.find((o) => o.id === id && o.xonaId === null);
  if (!ombor) throw notogri(xato);
  return ombor;
}

function xonaZaxirasi(d: Yozuvchi, roomId: unknown): Ombor {
  const ombor = d.x.omborlar.find((o) => o.xonaId !== null && o.xonaId === roomId);
  if (!ombor) throw notogri("Xonada yem ombori yo'q");
  return ombor;
}

/** A house has no stock of its own until feed first comes there. */
function xonaZaxirasiOch(d: Yozuvchi, roomId: unknown): Ombor {
  const xona = d.x.xonalar.find((x) => x.id === roomId);
  if (!xona) throw notogri("Xonani tanlang");
  return (
    d.x.omborlar.find((o) => o.xonaId === xona.id) ??
    d.qosh(d.x.omborlar, { id: `${xona.id}-yem`, nom: `${xona.nom} yemi`, turi: "XONA", xonaId: xona.id })
  );
}

interface Amal extends Partial<Omit<OmborTafsiloti, "amal" | "manbaId" | "manzilId">> {
  amal: OmborTafsiloti["amal"];
  mahsulot: Mahsulot;
  sana: string;
  ming: number;
  lotId: string | null;
  manba?: Ombor | null;
  manzil?: Ombor | null;
  izoh?: string | null;
  narxTiyin?: number;
  summaTiyin?: number;
}

/** The document, and what it takes from one place and puts into another. */
function amalYoz(d: Yozuvchi, a: Amal): Hujjat {
  const { amal, mahsulot, sana, ming, lotId, manba = null, manzil = null, narxTiyin, summaTiyin } = a;
  const tafsilot: OmborTafsiloti = {
    amal,
    manbaId: manba?.id ?? null,
    manzilId: manzil?.id ?? null,
    masulId: a.masulId ?? null,
    sabab: a.sabab ?? null,
    dalil: a.dalil ?? null,
    hisobdagiMing: a.hisobdagiMing,
    sanalganMing: a.sanalganMing,
  };
  const { id: mahsulotId, nom, birlik } = mahsulot;
  const hujjat = d.hujjat({
    turi: "OMBOR",
    sana,
    izoh: a.izoh ?? null,
    tafsilot,
    qatorlar: [{ nom, mahsulotId, lotId, ming, birlik, narxTiyin, summaTiyin: summaTiyin ?? 0 }],
  });
  const harakat = (ombor: Ombor | null, turi: OmborYozuvi["turi"]) => {
    if (!ombor || ming === 0) return;
    const izoh = a.sabab ?? a.izoh ?? null;
    const asos = { mahsulotId, sana, ming, lotId, hujjatTuri: amal, izoh, asosId: hujjat.id };
    d.ombor({ ...asos, omborId: ombor.id, turi, qiymatTiyin: summaTiyin ?? null });
  };
  harakat(manba, "CHIQIM");
  harakat(manzil, "KIRIM");
  return hujjat;
}

/** What every operation brings. Without `lotId` the goods of a place count whole. */
function asosOqi(d: Yozuvchi, t: Kelgan<OmborAmalAsosi>) {
  // The feed of a house is moved without a day: now
  const sana = t.sana === undefined ? sanaKaliti(d.lahza) : kunOqi(t.sana, d.lahza);
  const mahsulot = mahsulotTop(d, t.productId);
  const lotId = matnOqi(t.lotId);
  if (lotId !== null && !d.x.lotlar.some((l) => l.id === lotId && l.mahsulotId === mahsulot.id))
    throw notogri("Lot topilmadi");
  return { sana, mahsulot, lotId, izoh: matnOqi(t.izoh) };
}

/** Never more than the place holds. */
function chiqimOqi(d: Yozuvchi, manba: Ombor, t: Kelgan<OmborAmalAsosi & OmborChiqimi>) {
  const asos = asosOqi(d, t);
  const { id, birlik } = asos.mahsulot;
  const ming = musbatMing(t.miqdor);
  const qoldiq = joydagiMing(d.x, id, manba.id, t.lotId === undefined ? undefined : asos.lotId);
  const xato = chiqimXatosi(qoldiq, ming, birlik);
  if (xato) throw notogri(xato);
  return { ...asos, ming, manba, masulId: matnOqi(t.masulUserId) };
}

const yemmi = ({ toifa }: Mahsulot) => {
  if (toifa !== "YEM") throw notogri("Xonaga faqat yem beriladi");
};

export function omborlararoKochir(d: Yozuvchi, t: Tana<"TRANSFER">): Hujjat {
  const xato = kochirishXatosi(matnOqi(t.manbaOmborId), matnOqi(t.manzilOmborId));
  if (xato) throw notogri(xato);
  const manzil = omborTop(d, t.manzilOmborId);
  return amalYoz(d, { ...chiqimOqi(d, omborTop(d, t.manbaOmborId), t), amal: "TRANSFER", manzil });
}

export function xonagaBer(d: Yozuvchi, t: Tana<"ROOM_ISSUE">): Hujjat {
  yemmi(mahsulotTop(d, t.productId));
  const chiqim = chiqimOqi(d, omborTop(d, t.manbaOmborId), t);
  return amalYoz(d, { ...chiqim, amal: "ROOM_ISSUE", manzil: xonaZaxirasiOch(d, t.roomId) });
}

/** From the store of a house back to one of the farm. */
export function xonadanQaytar(d: Yozuvchi, t: Tana<"ROOM_RETURN">): Hujjat {
  const manba = xonaZaxirasi(d, t.roomId);
  const manzil = omborTop(d, t.manzilOmborId, "Manzil omborni tanlang");
  const sabab = matnOqi(t.sabab);
  if (sabab === null) throw notogri("Sababni yozing");
  return amalYoz(d, { ...chiqimOqi(d, manba, t), amal: "ROOM_RETURN", manzil, sabab });
}

export function xonalararoKochir(d: Yozuvchi, t: Tana<"ROOM_TRANSFER">): Hujjat {
  yemmi(mahsulotTop(d, t.productId));
  if (t.manbaRoomId === t.manzilRoomId) throw notogri("Manba va manzil xona bir xil bo'lmaydi");
  const chiqim = chiqimOqi(d, xonaZaxirasi(d, t.manbaRoomId), t);
  const manzil = xonaZaxirasiOch(d, t.manzilRoomId);
  return amalYoz(d, { ...chiqim, amal: "ROOM_TRANSFER", manzil, sabab: matnOqi(t.sabab) });
}

/** Spoiled, broken or lost; also from the stock of a house. */
export function hisobdanChiqar(d: Yozuvchi, t: Tana<"WRITE_OFF">): Hujjat {
  const ombor = d.x.omborlar.find((o) => o.id === t.omborId);
  if (!ombor) throw notogri("Omborni tanlang");
  const sabab = HISOBDAN_CHIQARISH_SABABLARI.find((s) => s.kalit === t.sabab);
  if (!sabab) throw notogri("Sababni tanlang");
  return amalYoz(d, { ...chiqimOqi(d, ombor, t), amal: "WRITE_OFF", sabab: sabab.nom });
}

/** Books the difference, unless the stock has changed since the user compared it. */
export function omborSana(d: Yozuvchi, t: Tana<"STOCK_COUNT">): Hujjat {
  const asos = asosOqi(d, t);
  const ombor = omborTop(d, t.omborId);
  const sabab = matnOqi(t.sabab);
  if (sabab === null) throw notogri("Sababni yozing");
  const sanalganMing = mingOqi(t.sanalgan, "Sanab topilgan miqdor");
  if (sanalganMing === null) throw notogri("Sanab topilgan miqdorni kiriting");
  const hisobdagiMing = joydagiMing(d.x, asos.mahsulot.id, ombor.id, asos.lotId);
  if (t.hisobdagiMing !== hisobdagiMing)
    throw new Rad(409, "QOLDIQ_OZGARDI", "Hisobdagi qoldiq o'zgardi — qayta tekshiring");
  const farq = sanalganMing - hisobdagiMing;
  return amalYoz(d, {
    ...asos,
    amal: "STOCK_COUNT",
    sabab,
    hisobdagiMing,
    sanalganMing,
    ming: Math.abs(farq),
    ...(farq < 0 ? { manba: ombor } : { manzil: ombor }),
  });
}

/** What lay there before the books were opened. */
export function omborBoshlangich(d: Yozuvchi, t: Tana<"OPENING">): Hujjat {
  const { mahsulot, sana, izoh } = asosOqi(d, t);
  const manzil = omborTop(d, t.omborId);
  const dalil = matnOqi(t.dalil, 200);
  if (dalil === null) throw notogri("Manba yoki dalilni yozing");
  const narxTiyin = tiyinOqi(t.birlikTannarxTiyin, "Tannarx");
  if (narxTiyin === null) throw notogri("Birlik tannarxini kiriting");
  const ming = musbatMing(t.miqdor);
  const xato = chiqimXatosi(ming, ming, mahsulot.birlik);
  if (xato) throw notogri(xato);
  const kod = mahsulot.lotHisobi ? matnOqi(t.lotKod, 40) : null;
  const lot = kod && { id: yangiId(), kod, mahsulotId: mahsulot.id, sana, birlikId: null };
  if (lot) d.qosh(d.x.lotlar, lot);
  const summaTiyin = boshlangichQiymat(mingdanMiqdorMatn(ming), narxTiyin);
  return amalYoz(d, {
    amal: "OPENING",
    mahsulot,
    sana,
    izoh,
    manzil,
    dalil,
    ming,
    narxTiyin,
    summaTiyin,
    lotId: lot ? lot.id : null,
  });
}

const kaliti = <K extends string>(royxat: readonly { kalit: K }[], x: unknown, xato: string): K => {
  const topilgan = royxat.find((r) => r.kalit === x);
  if (!topilgan) throw notogri(xato);
  return topilgan.kalit;
};

export function mahsulotQosh(d: Yozuvchi, t: Kelgan<YangiMahsulotTanasi>): Mahsulot {
  const nom = matnOqi(t.nom, 80);
  if (nom === null) throw notogri("Nomini yozing");
  const qadoq = t.qadoq === null ? null : kaliti(QADOQLAR, t.qadoq, "Qadoqni tanlang");
  return d.qosh(d.x.mahsulotlar, {
    id: yangiId(),
    nom,
    toifa: kaliti(MAHSULOT_TOIFALARI, t.turi, "Toifani tanlang"),
    birlik: kaliti(ASOSIY_BIRLIKLAR, t.birlik, "Asosiy birlikni tanlang"),
    templateKey: null,
    qadoq,
    sigimMing: qadoq === null ? null : musbatMing(t.sigim, "Qadoq sig'imi"),
    minimalMing: mingOqi(t.minimalZaxira, "Minimal zaxira"),
    lotHisobi: t.lotHisobi === true,
    omborId: t.omborId === null ? null : omborTop(d, t.omborId).id,
  });
}

export function omborQosh(d: Yozuvchi, t: Kelgan<YangiOmborTanasi>): Ombor {
  const nom = matnOqi(t.nom, 60);
  if (nom === null) throw notogri("Nomini yozing");
  const turi = kaliti(OMBOR_TURLARI, t.turi, "Turini tanlang");
  if (turi === "XONA") throw notogri("Xona zaxirasi alohida yaratilmaydi");
  return d.qosh(d.x.omborlar, { id: yangiId(), nom, turi, xonaId: null });
}
