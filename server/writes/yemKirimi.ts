import type { YemKirimTanasi, YemKirimTuzatishTanasi } from "@/data/purchases/tanalar";
import { mingdanBir, mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { YEM_SHABLONLARI } from "@/domain/core/shablonlar";
import type { BekorTanasi } from "@/domain/core/yozuvAmali";
import { kirimKg, kirimSummasi } from "@/domain/trade/yemKirimi";
import {
  type TahrirYemKirimi,
  YEM_KIRIM_TUZAT_MATNI,
  yemKirimBekorTosigi,
  yemKirimOzgarishlari,
  yemKirimTuzatXatosi,
} from "@/domain/trade/yemKirimTahriri";
import type { Hujjat, HujjatQatori, Yozuvchi } from "../ledger";
import { type Kelgan, kunOqi, matnOqi, musbatMing, musbatTiyin, sababOqi, sanaOqi } from "../oqish";
import type { Mahsulot } from "../turlar";
import { type XaridTafsiloti, xaridTafsiloti, yemKirimAhvoli } from "../views/xarid";
import { notogri, Rad } from "../xato";
import { bogOqi } from "./birlik";
import { xaridYoz } from "./hujjat";
import { taminotchiOqi, tolovOqi } from "./kelish";
import { mahsulotOqi } from "./xarid";

type YemMiqdori = NonNullable<XaridTafsiloti["yem"]>;

function yemOqi(d: Yozuvchi, t: Kelgan<YemKirimTanasi>): Mahsulot {
  const bor = d.x.mahsulotlar.find(
    (m) => m.toifa === "YEM" && (t.templateKey ? m.templateKey === t.templateKey : m.id === t.productId),
  );
  if (bor) return bor;
  const shablon = YEM_SHABLONLARI.find((s) => s.templateKey === t.templateKey);
  if (!shablon) throw notogri("Yemni tanlang");
  return mahsulotOqi(d, { turi: "YEM", nom: `${shablon.guruh} ${shablon.nom}` });
}

/** The line of so much feed; a price may be that of a tonne. */
function yemQatori({ miqdor, birlik, narxTiyin }: YemMiqdori) {
  return {
    ming: mingdanBir(kirimKg(miqdor, birlik)),
    narxTiyin: birlik === "t" ? Math.round(narxTiyin / 1000) : narxTiyin,
    summaTiyin: kirimSummasi(miqdor, narxTiyin) ?? 0,
  };
}

/** Feed bought and received at once. */
export function yemKirimYoz(d: Yozuvchi, t: Kelgan<YemKirimTanasi>): Hujjat {
  const sana = kunOqi(t.sana, d.lahza);
  const { id: mahsulotId, nom } = yemOqi(d, t);
  if (t.birlik !== "kg" && t.birlik !== "t") throw notogri("Birlikni tanlang");
  const yem: YemMiqdori = {
    miqdor: mingdanBirdanMiqdor(musbatMing(t.miqdor)),
    birlik: t.birlik,
    narxTiyin: musbatTiyin(t.narxTiyin, "Narx"),
  };
  const birlikId = t.bog ? bogOqi(d.x, t.bog) : null;
  const omborId = (d.x.omborlar.find((o) => t.roomId && o.xonaId === t.roomId) ?? d.x.omborlar[0]!).id;
  const xarid = xaridYoz(d, {
    sana,
    omborId,
    muddat: sanaOqi(t.muddat),
    izoh: matnOqi(t.izoh),
    taminotchiId: taminotchiOqi(d, t.supplierId, t.yangiYetkazuvchi),
    qatorlar: [{ nom, mahsulotId, birlikId, birlik: "KG", ...yemQatori(yem) }],
    tolovlar: tolovOqi(t.tolanganTiyin, t.kassaId),
  });
  d.ozgartir(xarid, { tafsilot: { omborId, yem } satisfies XaridTafsiloti });
  return xarid;
}

/** Another quantity or price: the line, what was received of it and the stock follow. */
export function yemKirimTuzat(d: Yozuvchi, xarid: Hujjat, t: Kelgan<YemKirimTuzatishTanasi>): void {
  const sabab = sababOqi(t.sabab);
  if (xarid.bekor) throw new Rad(409, "BEKOR_QILINGAN", YEM_KIRIM_TUZAT_MATNI.OCHIRILGAN);
  const { q, pul, qoldiqMing, qabulMing, holat } = yemKirimAhvoli(d.x, xarid);
  const tafsilot = xaridTafsiloti(xarid);
  const eski: YemMiqdori = tafsilot.yem ?? {
    miqdor: mingdanBirdanMiqdor(q.ming ?? 0),
    birlik: "kg",
    narxTiyin: q.narxTiyin ?? 0,
  };
  const yangi: YemMiqdori = {
    ...eski,
    ...(t.miqdor !== undefined && { miqdor: mingdanBirdanMiqdor(musbatMing(t.miqdor)) }),
    ...(t.narxTiyin !== undefined && { narxTiyin: musbatTiyin(t.narxTiyin, "Narx") }),
  };
  const qator = yemQatori(yangi);
  const tolanganTiyin = pul.tolanganTiyin - pul.qaytganPulTiyin;
  const xato = yemKirimTuzatXatosi({
    ...holat,
    faqatIzoh: false,
    qattiqOzgarish: false,
    taminotchiOzgardi: false,
    narxTasiri: true,
    yangiMing: qator.ming,
    qabulMing,
    qoldiqMing,
    yangiJamiTiyin: qator.summaTiyin,
    tolanganTiyin,
  });
  if (xato) throw notogri(xato);
  const yangidanQarz = q.summaTiyin <= tolanganTiyin && qator.summaTiyin > tolanganTiyin;
  if (yangidanQarz && !xarid.muddat) throw notogri(YEM_KIRIM_TUZAT_MATNI.MUDDAT_KERAK);

  const asos = { supplierId: xarid.hamkorId, muddat: xarid.muddat, izoh: xarid.izoh };
  const kirim = (y: YemMiqdori, jamiTiyin: number): TahrirYemKirimi => ({ ...asos, ...y, jamiTiyin });
  for (const o of yemKirimOzgarishlari(kirim(eski, q.summaTiyin), kirim(yangi, qator.summaTiyin)))
    d.iz(xarid, o.maydon, o.oldingi, o.yangi, sabab);

  const { omborId } = yemKirimAhvoli(d.x, xarid);
  d.ozgartir(xarid, { tafsilot: { omborId, yem: yangi } satisfies XaridTafsiloti });
  d.ozgartir<HujjatQatori>(q, qator);
  for (const qabul of d.x.daftar.hujjatlar) {
    if (qabul.turi !== "QABUL" || qabul.hujjatId !== xarid.id || qabul.bekor) continue;
    for (const y of qabul.qatorlar) d.ozgartir<HujjatQatori>(y, qator);
    for (const o of d.x.daftar.ombor.get(q.mahsulotId ?? "") ?? [])
      if (o.asosId === qabul.id) d.ozgartir(o, { ming: qator.ming, qiymatTiyin: qator.summaTiyin });
  }
}

/** The feed leaves the store, and the money goes back to the accounts that paid. */
export function yemKirimBekorla(d: Yozuvchi, xarid: Hujjat, t: Kelgan<BekorTanasi>): void {
  const sabab = sababOqi(t.sabab);
  const { qoldiqMing, qabulMing, holat } = yemKirimAhvoli(d.x, xarid);
  const tosiq = yemKirimBekorTosigi({ ...holat, qatorlar: [{ qoldiqMing, kerakMing: qabulMing }] });
  if (tosiq && !xarid.bekor) throw notogri(tosiq);
  d.bekor(xarid, sabab);
  // Later payments belong to a document of their own
  for (const p of d.x.daftar.pul) if (p.hujjatId === xarid.id && !p.bekor) d.bekor(p, sabab);
}
