import type {
  XaridMahsulotiTanasi,
  XaridQabulTanasi,
  XaridQaytarishTanasi,
  XaridTanasi,
  YangiXaridQabuli,
} from "@/data/purchases/tanalar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sanaKaliti } from "@/domain/core/sana";
import {
  toifaIkonkasiniTekshir,
  toifaNomiTeng,
  toifaNomiTozala,
  XARID_TASHISH_KALITI,
} from "@/domain/core/shablonlar";
import type { BekorTanasi } from "@/domain/core/yozuvAmali";
import { bekorSababiXatosi } from "@/domain/trade/bekor";
import {
  kumulyativQaytarishSummasi,
  qabulXatosi,
  qaytarishTaqsimoti,
  qaytarishXatosi,
  qoldiqBekorQatorlari,
  ulushSummasi,
  XARID_QAYTARISH_SABABLARI,
} from "@/domain/trade/xarid";
import {
  XARID_MAHSULOT_TURLARI,
  xaridMahsulotBirligi,
  yemShabloniNomBilan,
} from "@/domain/trade/xaridBolimi";
import { yangiId } from "../id";
import { type Hujjat, type HujjatQatori, hujjatPuli, qoldiqMing, type Yozuvchi } from "../ledger";
import {
  type Kelgan,
  kunOqi,
  matnOqi,
  mingOqi,
  musbatMing,
  musbatTiyin,
  royxatOqi,
  sanaOqi,
  tiyinOqi,
} from "../oqish";
import type { Mahsulot } from "../turlar";
import { type QaytarishTafsiloti, qatorMingi, xaridTafsiloti, xaridTarixi } from "../views/xarid";
import { notogri, Rad, topilmadi } from "../xato";
import { bogOqi } from "./birlik";
import { qabulYoz, xarajatYoz, xaridYoz } from "./hujjat";
import { taminotchiOqi } from "./kelish";
import { hujjatgaTolov } from "./pul";

/** A purchase order; with a receipt in the same body its goods come in at once. */
export function xaridOqi(d: Yozuvchi, t: Kelgan<XaridTanasi>): Hujjat {
  const sana = kunOqi(t.sana, d.lahza);
  const birlikId = t.bog ? bogOqi(d.x, t.bog) : null;
  const qatorlar = royxatOqi<XaridTanasi["qatorlar"][number]>(t.qatorlar).map((q) => {
    const mahsulot = d.x.mahsulotlar.find((m) => m.id === q.productId);
    if (!mahsulot) throw notogri("Mahsulotni tanlang");
    const { id: mahsulotId, nom, birlik } = mahsulot;
    return {
      nom,
      mahsulotId,
      birlik,
      birlikId,
      ming: musbatMing(q.miqdor),
      narxTiyin: musbatTiyin(q.narxTiyin, "Narx"),
    };
  });
  if (qatorlar.length === 0) throw notogri("Kamida bitta qator qo'shing");
  const taminotchiId = taminotchiOqi(d, t.supplierId, t.yangiTaminotchi);
  const omborId = omborOqi(d, t.warehouseId);
  const xarid = xaridYoz(d, { sana, taminotchiId, qatorlar, qabul: false });
  d.ozgartir(xarid, { tafsilot: { omborId } });
  if (t.qabul) qabulOqi(d, xarid, t.qabul, sana);
  return xarid;
}

function omborOqi(d: Yozuvchi, id: unknown): string {
  const ombor = matnOqi(id) === null ? d.x.omborlar[0] : d.x.omborlar.find((o) => o.id === id);
  if (!ombor) throw notogri("Omborni tanlang");
  return ombor.id;
}

/** Goods of a purchase that came in, the money paid for them and their transport. */
export function qabulOqi(
  d: Yozuvchi,
  xarid: Hujjat,
  t: Kelgan<XaridQabulTanasi>,
  sana = kunOqi(t.sana, d.lahza),
): Hujjat {
  if (t.supplierId !== undefined && t.supplierId !== xarid.hamkorId)
    throw notogri("Xarid boshqa ta'minotchiniki");
  const tarix = xaridTarixi(d.x);
  type Qator = XaridQabulTanasi["qabulQatorlari"][number] & YangiXaridQabuli["qabulQatorlari"][number];
  const qatorlar = royxatOqi<Qator>(t.qabulQatorlari).flatMap((q) => {
    const qator = xarid.qatorlar.find((x, i) => x.id === q.lineId || i === q.tartib);
    const ming = mingOqi(q.miqdor) ?? 0;
    if (!qator || ming === 0) return [];
    const { qabul: avval, bekor } = tarix(qator.id);
    const jami = qatorMingi(qator);
    const xato = qabulXatosi(jami, avval, ming, bekor);
    if (xato) throw notogri(xato);
    // Shares of the running total: parts that come one after another add up to the line's sum
    const ulush = (qism: number) =>
      ulushSummasi(mingdanBirdanMiqdor(qism), mingdanBirdanMiqdor(jami), qator.summaTiyin);
    return { id: qator.id, ming, summaTiyin: ulush(avval + ming) - ulush(avval) };
  });
  if (qatorlar.length === 0) throw notogri("Qabul qilingan miqdorni kiriting");
  const omborId = omborOqi(d, xaridTafsiloti(xarid).omborId);
  const qabul = qabulYoz(d, xarid, { sana, omborId, qatorlar });
  const muddat = sanaOqi(t.muddat);
  if (muddat !== null) d.ozgartir(xarid, { muddat });

  const summaTiyin = tiyinOqi(t.tolanganTiyin, "To'lov") ?? 0;
  const hisobId = matnOqi(t.kassaId) ?? "";
  if (summaTiyin > hujjatPuli(d.x, xarid.id).qarzTiyin) throw notogri("To'lov qarzdan ko'p");
  if (summaTiyin > 0) hujjatgaTolov(d, xarid, { hisobId, summaTiyin }, { sana, asosId: qabul.id });
  const transportTiyin = tiyinOqi(t.transportTiyin, "Tashish summasi") ?? 0;
  if (transportTiyin > 0)
    xarajatYoz(d, {
      sana,
      toifaId: d.x.toifalar.find((x) => x.templateKey === XARID_TASHISH_KALITI)?.id ?? "",
      summaTiyin: transportTiyin,
      birlikId: xarid.qatorlar[0]?.birlikId,
      taminotchiId: taminotchiOqi(d, null, t.tashuvchi),
      muddat,
    });
  return qabul;
}

/** Goods of one line go back to the supplier: off the debt, or for money. */
export function xaridQaytar(d: Yozuvchi, xarid: Hujjat, t: Kelgan<XaridQaytarishTanasi>): Hujjat {
  const qator = xarid.qatorlar.find((q) => q.id === t.lineId);
  if (!qator) throw topilmadi("Xarid qatori topilmadi");
  const sabab = XARID_QAYTARISH_SABABLARI.find((s) => s.kalit === t.sabab)?.kalit;
  if (!sabab) throw notogri("Sababni tanlang");
  const ming = musbatMing(t.miqdor);
  const omborId = omborOqi(d, xaridTafsiloti(xarid).omborId);
  const { qabul, qaytdi, qaytdiTiyin } = xaridTarixi(d.x)(qator.id);
  const { mahsulotId } = qator;
  const xato = qaytarishXatosi({
    yangiMing: ming,
    qabulMing: qabul,
    qaytarilganMing: qaytdi,
    omborQoldiqMing: mahsulotId ? Math.max(0, qoldiqMing(d.x, mahsulotId, { omborId })) : null,
  });
  if (xato) throw notogri(xato);
  const summaTiyin = kumulyativQaytarishSummasi(
    mingdanBirdanMiqdor(qaytdi + ming),
    mingdanBirdanMiqdor(qatorMingi(qator)),
    qator.summaTiyin,
    qaytdiTiyin,
  );
  const usul = t.usul === "PUL" ? "PUL" : "QARZDAN";
  const {
    xato: pulXatosi,
    pulTiyin,
    qarzdanTiyin,
    avansTiyin,
  } = qaytarishTaqsimoti(usul, summaTiyin, hujjatPuli(d.x, xarid.id));
  if (pulXatosi) throw notogri(pulXatosi);
  const sana = sanaKaliti(d.lahza);
  const { nom, birlik, narxTiyin } = qator;
  const hujjat = d.hujjat({
    turi: "QAYTARISH",
    sana,
    hujjatId: xarid.id,
    hamkorId: xarid.hamkorId,
    izoh: matnOqi(t.izoh),
    // Without the batch: there a return is of sold birds
    qatorlar: [{ nom, birlik, narxTiyin, mahsulotId, asosQatorId: qator.id, ming, summaTiyin }],
    tafsilot: { usul, sabab, pulTiyin, qarzdanTiyin, avansTiyin } satisfies QaytarishTafsiloti,
  });
  const asosId = hujjat.id;
  if (mahsulotId)
    d.ombor({
      mahsulotId,
      omborId,
      sana,
      ming,
      asosId,
      turi: "CHIQIM",
      hujjatTuri: "PURCHASE_RETURN",
    });
  if (pulTiyin > 0)
    d.pul({
      sana,
      asosId,
      hujjatId: xarid.id,
      hamkorId: xarid.hamkorId,
      summaTiyin: pulTiyin,
      hisobId: matnOqi(t.kassaId) ?? "",
      turi: "KIRIM",
      pulTuri: "PURCHASE_RETURN",
    });
  return hujjat;
}

/** What is still open of an order won't come; the debt stays as it is. */
export function qoldiqBekorla(
  d: Yozuvchi,
  xarid: Hujjat,
  t: Kelgan<BekorTanasi & { izoh: string | null }>,
): Hujjat {
  const xato = bekorSababiXatosi(t.sabab, "Qoldiqni bekor qilish");
  if (xato) throw notogri(xato);
  const tarix = xaridTarixi(d.x);
  const miqdor = (ming: number) => String(mingdanBirdanMiqdor(ming));
  const bekorlar = qoldiqBekorQatorlari(
    xarid.qatorlar.map((q) => ({
      lineId: q.id,
      miqdor: miqdor(qatorMingi(q)),
      summaTiyin: q.summaTiyin,
      qabulMiqdor: miqdor(tarix(q.id).qabul),
      bekorMiqdor: miqdor(tarix(q.id).bekor),
    })),
  );
  if (bekorlar.length === 0) throw new Rad(409, "QOLDIQ_YOQ", "Bekor qilinadigan qoldiq yo'q");
  return d.hujjat({
    turi: "QOLDIQ_BEKOR",
    sana: sanaKaliti(d.lahza),
    hujjatId: xarid.id,
    asosId: xarid.id,
    izoh: matnOqi(t.izoh),
    tafsilot: { sabab: matnOqi(t.sabab) },
    qatorlar: bekorlar.map((b) => {
      const { nom, birlik } = xarid.qatorlar.find((q) => q.id === b.lineId) as HujjatQatori;
      return { nom, birlik, asosQatorId: b.lineId, ming: b.bekorMing, summaTiyin: b.qiymatTiyin };
    }),
  });
}

/** A product by its name: the one that the farm has, the feed of the catalogue that is called so, or a new one. */
export function mahsulotOqi(d: Yozuvchi, t: Kelgan<XaridMahsulotiTanasi>): Mahsulot {
  const turi = XARID_MAHSULOT_TURLARI.find((k) => k === t.turi);
  if (!turi) throw notogri("Turini tanlang");
  const nom = toifaNomiTozala(t.nom);
  if (!nom.ok) throw notogri(nom.xato);
  const ikonka = toifaIkonkasiniTekshir(t.ikonka);
  if (!ikonka.ok) throw notogri(ikonka.xato);
  const shablon = turi === "YEM" ? yemShabloniNomBilan(nom.nom) : null;
  const bor = d.x.mahsulotlar.find(
    (m) =>
      m.toifa === turi && (shablon ? m.templateKey === shablon.templateKey : toifaNomiTeng(m.nom, nom.nom)),
  );
  if (bor) return bor;
  const birlik = (["KG", "DONA", "LITR"] as const).find((b) => b === t.birlik) ?? xaridMahsulotBirligi(turi);
  return d.qosh<Mahsulot>(d.x.mahsulotlar, {
    id: yangiId(),
    nom: nom.nom,
    toifa: turi,
    birlik,
    ikonka: ikonka.ikonka,
    templateKey: shablon?.templateKey ?? null,
  });
}
