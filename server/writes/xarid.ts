import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { sanaKaliti } from "@/domain/core/sana";
import { XARID_TASHISH_KALITI } from "@/domain/core/shablonlar";
import { ulushSummasi } from "@/domain/trade/xarid";
import { type Hujjat, hujjatPuli, type Yozuvchi } from "../ledger";
import { matnOqi, mingOqi, musbatMing, musbatTiyin, sanaOqi, tiyinOqi } from "../oqish";
import { notogri } from "../xato";
import { qabulYoz, xarajatYoz, xaridYoz } from "./hujjat";
import { taminotchiOqi } from "./kelish";
import { hujjatgaTolov } from "./pul";

type Tana = Record<string, unknown>;

/** What of each line came in before, in thousandths. */
function qabulQilingan(d: Yozuvchi, xarid: Hujjat): Map<string, number> {
  const soni = new Map<string, number>();
  for (const h of d.x.daftar.hujjatlar) {
    if (h.turi !== "QABUL" || h.hujjatId !== xarid.id || h.bekor) continue;
    for (const q of h.qatorlar)
      if (q.asosQatorId) soni.set(q.asosQatorId, (soni.get(q.asosQatorId) ?? 0) + (q.ming ?? 0));
  }
  return soni;
}

/** A purchase order; with a receipt in the same body its goods come in at once. */
export function xaridOqi(d: Yozuvchi, t: Tana): Hujjat {
  const hozir = sanaKaliti(d.lahza);
  const sana = sanaOqi(t.sana) ?? hozir;
  if (sana > hozir) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  const bog = t.bog as Tana | undefined;
  const birlikId = bog ? matnOqi(bog.id) : null;
  const qatorlar = (Array.isArray(t.qatorlar) ? (t.qatorlar as Tana[]) : []).map((q) => {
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
  if (t.qabul) qabulOqi(d, xarid, { ...(t.qabul as Tana), sana });
  return xarid;
}

function omborOqi(d: Yozuvchi, id: unknown): string {
  const ombor = matnOqi(id) === null ? d.x.omborlar[0] : d.x.omborlar.find((o) => o.id === id);
  if (!ombor) throw notogri("Omborni tanlang");
  return ombor.id;
}

/** Goods of a purchase that came in, the money paid for them and their transport. */
export function qabulOqi(d: Yozuvchi, xarid: Hujjat, t: Tana): Hujjat {
  const hozir = sanaKaliti(d.lahza);
  const sana = sanaOqi(t.sana) ?? hozir;
  if (sana > hozir) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  const oldin = qabulQilingan(d, xarid);
  const xom = Array.isArray(t.qabulQatorlari) ? (t.qabulQatorlari as Tana[]) : [];
  const qatorlar = xom.flatMap((q) => {
    const qator = xarid.qatorlar.find((x, i) => x.id === q.lineId || i === q.tartib);
    const ming = mingOqi(q.miqdor) ?? 0;
    if (!qator || ming === 0) return [];
    const avval = oldin.get(qator.id) ?? 0;
    const jami = qator.ming ?? 0;
    if (avval + ming > jami) throw notogri("Buyurtmadan ko'p qabul qilib bo'lmaydi");
    // Shares of the running total: parts that come one after another add up to the line's sum
    const ulush = (qism: number) =>
      ulushSummasi(mingdanBirdanMiqdor(qism), mingdanBirdanMiqdor(jami), qator.summaTiyin);
    return { id: qator.id, ming, summaTiyin: ulush(avval + ming) - ulush(avval) };
  });
  if (qatorlar.length === 0) throw notogri("Qabul qilingan miqdorni kiriting");
  const omborId = omborOqi(d, (xarid.tafsilot as { omborId?: string } | undefined)?.omborId);
  const qabul = qabulYoz(d, xarid, { sana, omborId, qatorlar });
  const muddat = sanaOqi(t.muddat);
  if (muddat !== null) d.ozgartir(xarid, { muddat });

  const summaTiyin = tiyinOqi(t.tolanganTiyin, "To'lov") ?? 0;
  if (summaTiyin > hujjatPuli(d.x, xarid.id).qarzTiyin) throw notogri("To'lov qarzdan ko'p");
  if (summaTiyin > 0)
    hujjatgaTolov(d, xarid, { hisobId: matnOqi(t.kassaId) ?? "", summaTiyin }, { sana, asosId: qabul.id });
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
