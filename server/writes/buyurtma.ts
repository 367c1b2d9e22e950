/*
 * Takes a customer's order and carries it through delivery, a new date or the cancelling of what
 * is left. The order is a document whose `tafsilot` keeps details for each line under the line's
 * id. A delivery writes an ordinary sale through `savdoYoz` and ties its lines back to the order's
 * lines. The three later steps start with `ochiqQatorlari`, which refuses a closed order. Advance
 * money comes in with the order and is spent by its deliveries.
 */
import type {
  BuyurtmaMuddatiTanasi,
  QoldiqBekorTanasi,
  TopshirishTanasi,
  YangiBuyurtmaTanasi,
} from "@/data/sales/buyurtmaJavoblari";
import { summaYokiXato } from "@/domain/core/butun";
import { qatorSummasi } from "@/domain/core/pul";
import { sanaKaliti } from "@/domain/core/sana";
import { avansQollash, buyurtmaOchiqmi, sotishXatosi, topshirishXatosi } from "@/domain/trade/buyurtma";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { sotuvTolovi } from "@/domain/trade/savdo";
import { TUR_NOMI } from "@/domain/trade/savdoBirligi";
import type { SavdoManbasi } from "@/domain/trade/savdoManbasi";
import { yangiId } from "../id";
import { type Hujjat, type HujjatQatori, hujjatJami, tirikBosh, type Yozuvchi } from "../ledger";
import { type Kelgan, matnOqi, musbatMing, musbatTiyin, royxatOqi, sanaOqi, tiyinOqi } from "../oqish";
import {
  type BuyurtmaQatorAhvoli,
  type BuyurtmaTafsiloti,
  buyurtmaAvansi,
  buyurtmaQatorlari,
  holati,
  qoldigi,
} from "../views/buyurtmaAhvoli";
import { mijoznikimi } from "../views/inkubatsiyaAhvoli";
import { notogri, Rad } from "../xato";
import { avansYoz } from "./pul";
import { savdoSababi, savdoYoz } from "./savdo";

type Qator<T extends { qatorlar: object[] }> = Kelgan<T["qatorlar"][number]>;

const qatorlariOqi = <T extends { qatorlar: object[] }>(t: { qatorlar?: unknown }): Qator<T>[] => {
  const qatorlar = royxatOqi<T["qatorlar"][number]>(t.qatorlar);
  if (qatorlar.length === 0) throw notogri("Kamida bitta qator qo'shing");
  return qatorlar;
};

/**
 * Together with `turi`, these fields tell one source from another.
 */
const BELGILAR = ["productId", "lotId", "incubationBatchId", "broilerBatchId", "flockId", "jins"] as const;

/** Chicks that are still to hatch have no source yet. */
function manbaTop(
  { x }: Yozuvchi,
  q: Qator<YangiBuyurtmaTanasi>,
  manbalar: readonly SavdoManbasi[],
): SavdoManbasi | null {
  // All the fields must agree, with a missing one equal to null. A line that leaves out `lotId`
  // therefore doesn't match a source that has a lot, and sources marked `kirimsiz` are passed
  // over.
  const manba = manbalar.find(
    (m) => m.turi === q.turi && !m.kirimsiz && BELGILAR.every((b) => (m[b] ?? null) === (q[b] ?? null)),
  );
  // Awaited chicks must come from a hatching batch of the farm's own eggs that has no head count
  // yet. Once it has one, even 0, the line needs a real source.
  const kutilmoqda = x.inkubatsiyalar.some(
    (i) =>
      q.turi === "JOJA" && i.id === q.incubationBatchId && !mijoznikimi(i) && tirikBosh(x, i.id) === null,
  );
  if (!manba && !kutilmoqda) throw notogri("Mahsulot topilmadi");
  return manba ?? null;
}

/** `manbalar`: what is free to sell. */
export function buyurtmaYoz(
  d: Yozuvchi,
  t: Kelgan<YangiBuyurtmaTanasi>,
  manbalar: readonly SavdoManbasi[],
): Hujjat {
  const bugun = sanaKaliti(d.lahza);
  const hamkorId = matnOqi(t.mijozId);
  if (!d.x.mijozlar.some((m) => m.id === hamkorId)) throw notogri("Mijozni tanlang");
  const muddat = sanaOqi(t.topshirishSana);
  if (muddat === null || muddat < bugun) throw notogri("Topshirish sanasini tanlang");
  // The id is made before the document because the line ids, and the keys of `tafsilot`, are built
  // from it: the second line is the order's id followed by "-2".
  const id = yangiId();
  const tafsilot: BuyurtmaTafsiloti = {};
  const qatorlar = qatorlariOqi<YangiBuyurtmaTanasi>(t).map((q, i): HujjatQatori => {
    const manba = manbaTop(d, q, manbalar);
    // `manbaTop` returns null only for awaited chicks, so "JOJA" is certain here.
    const turi = manba?.turi ?? "JOJA";
    // Birds that nobody has weighed yet have no price by weight
    if (turi === "TIRIK" && q.narxBirligi !== "BOSH") throw notogri("Tirik tovuq narxi bosh uchun yoziladi");
    // Quantities are held in thousandths, for birds as well: 5 head are 5000. Live birds are read
    // from `bosh`, everything else from `miqdor`.
    const ming = musbatMing(turi === "TIRIK" ? q.bosh : q.miqdor);
    const narxTiyin = musbatTiyin(q.narxTiyin, "Narx");
    const nom = turi === "TIRIK" || turi === "JOJA" || !manba ? TUR_NOMI[turi] : manba.nom;
    // Awaited chicks have no source and so no free amount to be checked against.
    const xato = manba && sotishXatosi(manba.boshMing, ming, nom);
    if (xato) throw notogri(xato);
    const { summaTiyin, xato: summaXatosi } = summaYokiXato(() =>
      qatorSummasi(mingdanMiqdorMatn(ming), narxTiyin),
    );
    if (summaTiyin === null) throw notogri(summaXatosi ?? "Summa noto'g'ri");
    const incubationBatchId = turi === "JOJA" ? matnOqi(q.incubationBatchId) : null;
    const qatorId = `${id}-${i + 1}`;
    // What a document line has no field for is kept here. `bekorMing` starts at 0 and grows when
    // the remainder is cancelled; awaited chicks get a source id built from their hatching batch.
    tafsilot[qatorId] = {
      turi,
      incubationBatchId,
      bekorMing: 0,
      jins: manba?.jins ?? null,
      narxBirligi: turi === "GOSHT" ? "KG" : turi === "TUXUM" ? "DONA" : "BOSH",
      manbaId: manba?.id ?? `JOJA:${incubationBatchId}`,
      broilerBatchId: manba?.broilerBatchId ?? null,
      flockId: manba?.flockId ?? null,
    };
    const { productId: mahsulotId, lotId, birlik } = manba ?? {};
    return { id: qatorId, nom, mahsulotId, lotId, birlik, ming, narxTiyin, summaTiyin };
  });
  const hujjat = d.hujjat({ id, turi: "BUYURTMA", sana: bugun, hamkorId, muddat, qatorlar, tafsilot });
  const summaTiyin = tiyinOqi(t.avansTiyin, "Avans") ?? 0;
  // A missing or zero advance writes no money. The entry comes after the document since it refers
  // to it by `asosId`.
  if (summaTiyin > 0) {
    const hisobId = matnOqi(t.kassaId) ?? "";
    avansYoz(d, "MIJOZ", { sana: bugun, hisobId, summaTiyin, hamkorId: hamkorId!, asosId: id });
  }
  return hujjat;
}

function ochiqQatorlari(d: Yozuvchi, h: Hujjat): BuyurtmaQatorAhvoli[] {
  const qatorlar = buyurtmaQatorlari(d.x, h);
  if (!buyurtmaOchiqmi(holati(qatorlar)))
    throw new Rad(409, "BUYURTMA_YOPILGAN", "Buyurtma allaqachon yopilgan");
  return qatorlar;
}

/** A delivery is a sale. The order's advance pays it first, the customer owes the rest. */
export function buyurtmaTopshir(d: Yozuvchi, h: Hujjat, t: Kelgan<TopshirishTanasi>): Hujjat {
  const qatorlar = ochiqQatorlari(d, h);
  const qabulQiluvchi = matnOqi(t.qabulQiluvchi, 200);
  if (qabulQiluvchi === null) throw notogri("Qabul qiluvchini yozing");
  const partiyaId = matnOqi(t.broilerBatchId);
  // Read before the sale is written, so this is the advance as it stood before this delivery.
  const { qolganAvansTiyin } = buyurtmaAvansi(d.x, h);

  // Filled in the order of the delivered lines. It links the sale to the order afterwards and also
  // stops one order line from being delivered twice in the same form.
  const asoslar: string[] = [];
  const savdoQatorlari = qatorlariOqi<TopshirishTanasi>(t).map((s) => {
    const q = qatorlar.find((y) => y.id === s.lineId && !asoslar.includes(y.id));
    if (!q) throw notogri("Buyurtma qatori topilmadi");
    if (q.kelgusi) throw notogri("Jo'ja hali chiqmagan — topshirib bo'lmaydi");
    // The new quantity is judged together with what was ordered, already delivered and cancelled,
    // so part deliveries add up across sales.
    const xato = topshirishXatosi(q.miqdorMing, q.topshirilganMing, musbatMing(s.miqdor), q.bekorMing);
    if (xato) throw notogri(xato);
    asoslar.push(q.id);
    const { mahsulotId: productId, lotId } = h.qatorlar.find((y) => y.id === q.id)!;
    const { turi, narxTiyin, narxBirligi, jins, flockId, incubationBatchId } = q;
    return {
      turi,
      narxTiyin,
      narxBirligi,
      jins,
      flockId,
      incubationBatchId,
      productId,
      lotId,
      // The birds may come from another batch than the one they were promised from
      broilerBatchId: q.broilerBatchId && (partiyaId ?? q.broilerBatchId),
      ...(turi === "TIRIK" ? { bosh: s.miqdor, vaznKg: s.vaznKg } : { miqdor: s.miqdor }),
    };
  });
  const savdo = savdoYoz(d, {
    sana: sanaKaliti(d.lahza),
    mijozId: h.hamkorId,
    broilerBatchId: partiyaId,
    qatorlar: savdoQatorlari,
    tolanganTiyin: t.tolanganTiyin,
    kassaId: t.kassaId,
    izoh: `Qabul qiluvchi: ${qabulQiluvchi}`,
  });
  d.ozgartir(savdo, {
    hujjatId: h.id,
    qatorlar: savdo.qatorlar.map((q, i) => ({ ...q, asosQatorId: asoslar[i]! })),
  });

  const jamiTiyin = hujjatJami(savdo);
  const avansTiyin = avansQollash(qolganAvansTiyin, jamiTiyin);
  // The cash paid now is judged against the sale's total with the advance already taken into
  // account.
  const tolov = sotuvTolovi(jamiTiyin, avansTiyin, tiyinOqi(t.tolanganTiyin) ?? 0, false);
  if (tolov.xato) throw notogri(tolov.xato);
  if (avansTiyin > 0) avansniQolla(d, savdo, avansTiyin);
  return savdo;
}

/** No cash moves: the advance goes down, and the sale's debt with it. An edit of the sale leaves this payment be. */
function avansniQolla(d: Yozuvchi, savdo: Hujjat, summaTiyin: number): void {
  const { sana, hamkorId } = savdo;
  // Two entries of the same sum, both without an account, hang on one payment document. For an
  // advance of 300, 300 leaves the customer's advance and 300 comes in as payment of the sale, so
  // the net is zero. Only the second names the sale, by `hujjatId`.
  const tolov = d.hujjat({ turi: "TOLOV", sana, hamkorId, qatorlar: [] });
  const asos = { sana, hisobId: null, summaTiyin, hamkorId, asosId: tolov.id };
  d.pul({ ...asos, turi: "CHIQIM", pulTuri: "CUSTOMER_ADVANCE" });
  d.pul({ ...asos, turi: "KIRIM", pulTuri: "SALE_PAYMENT", hujjatId: savdo.id });
}

export function buyurtmaMuddati(d: Yozuvchi, h: Hujjat, t: Kelgan<BuyurtmaMuddatiTanasi>): void {
  // Called for its check alone: a closed order can't get a new date.
  ochiqQatorlari(d, h);
  const muddat = sanaOqi(t.topshirishSana);
  if (muddat === null) throw notogri("Yangi sanani tanlang");
  d.tuzat(h, { muddat });
}

/** What the customer won't take is free again; a used part of the advance stays used, the rest is his. */
export function buyurtmaQoldiqBekor(d: Yozuvchi, h: Hujjat, t: Kelgan<QoldiqBekorTanasi>): void {
  const qatorlar = ochiqQatorlari(d, h);
  const sabab = savdoSababi(t.sabab);
  const eski = h.tafsilot as BuyurtmaTafsiloti;
  // The remainder of each line is added to what was cancelled before: with 1000 cancelled and 3000
  // left, `bekorMing` becomes 4000. The other details are copied over, since the deliveries and
  // views still need them.
  const tafsilot = Object.fromEntries(
    qatorlar.map((q) => [q.id, { ...eski[q.id]!, bekorMing: q.bekorMing + qoldigi(q) }]),
  );
  // The reason is kept only in this history entry; the order's lines hold just the quantities.
  d.iz(h, "qoldiq", null, "bekor", sabab);
  d.ozgartir(h, { tafsilot });
}
