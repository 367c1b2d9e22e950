/*
 * Creates expense categories and corrects or voids expense documents. Both document changes pass
 * through ochiqTekshir, which builds the expense's view and refuses what is voided, managed
 * elsewhere or tied to a closed batch. The same view supplies the paid sum and the obstacles to
 * voiding, so these rules are read from one place.
 */
import type { XarajatTuzatishTanasi, YangiToifaTanasi } from "@/data/expenses/javoblar";
import { xarajatJami } from "@/domain/core/davr";
import { toifaNomiTozala } from "@/domain/core/shablonlar";
import type { BekorTanasi } from "@/domain/core/yozuvAmali";
import { tolangandanKamMatni, XARAJAT_TAHRIR_MATNI } from "@/domain/trade/xarajatTahriri";
import type { Holat } from "../holat";
import { yangiId } from "../id";
import { type Hujjat, type HujjatQatori, hujjatJami, type Yozuvchi } from "../ledger";
import { type Kelgan, matnOqi, musbatTiyin, sababOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { type XarajatTafsiloti, xarajatHujjati, xarajatTafsiloti } from "../views/xarajat";
import { notogri, Rad, topilmadi } from "../xato";

type Toifa = Xojalik["toifalar"][number];

const UMUMIY_TUR = "Umumiy";

/** A category begins with one sub-category, for expenses are booked to those only. */
export function toifaYarat(d: Yozuvchi, t: Kelgan<YangiToifaTanasi>): { ota: Toifa; quyi: Toifa } {
  const nom = toifaNomiTozala(t.nom);
  if (!nom.ok) throw notogri(nom.xato);
  const ikonka = matnOqi(t.ikonka, 60);
  const yarat = (yangi: Pick<Toifa, "nom" | "parentId" | "ikonka">): Toifa =>
    d.qosh(d.x.toifalar, { id: yangiId(), templateKey: null, ...yangi });
  const otaId = matnOqi(t.otaId);
  if (otaId === null) {
    const ota = yarat({ nom: nom.nom, parentId: null, ikonka });
    // The pair is made together, the parent first because the child needs its id. The icon stays
    // with the parent.
    return { ota, quyi: yarat({ nom: UMUMIY_TUR, parentId: ota.id, ikonka: null }) };
  }
  // Only a top-level category can be a parent, which keeps the tree two levels deep.
  const ota = d.x.toifalar.find((x) => x.id === otaId && x.parentId === null);
  if (!ota) throw topilmadi("Toifa topilmadi");
  return { ota, quyi: yarat({ nom: nom.nom, parentId: ota.id, ikonka }) };
}

function ochiqTekshir(holat: Holat, d: Yozuvchi, h: Hujjat) {
  const javob = xarajatHujjati(holat, d.x, h);
  if (h.bekor) throw new Rad(409, "BEKOR_QILINGAN", XARAJAT_TAHRIR_MATNI.OCHIRILGAN);
  if (javob.manbaIzohi) throw notogri(javob.manbaIzohi);
  if (javob.bogYopiq) throw notogri(XARAJAT_TAHRIR_MATNI.PARTIYA_YOPIQ);
  return javob;
}

/** Another total, or another price of a head or a trip. */
export function xarajatTuzat(holat: Holat, d: Yozuvchi, h: Hujjat, t: Kelgan<XarajatTuzatishTanasi>): void {
  const sabab = sababOqi(t.sabab);
  const { tolangan } = ochiqTekshir(holat, d, h);
  const eski = xarajatTafsiloti(h);
  const narxi = t.birlikNarxTiyin !== undefined;
  const yangi: XarajatTafsiloti = narxi
    ? { ...eski, birlikNarxTiyin: musbatTiyin(t.birlikNarxTiyin, "Narx") }
    : eski;
  // A new price has the total worked out from the stored calculation, and a total sent beside it
  // is ignored.
  const summaTiyin = narxi ? xarajatJami(yangi.hisoblash, yangi) : musbatTiyin(t.jamiTiyin);
  if (summaTiyin === null) throw notogri("Summani kiriting");
  // With 100 already paid, a total of 90 is refused. A total of 150 leaves 50 owing, which the
  // check below allows only if a worker or partner is named to owe it to.
  if (summaTiyin < tolangan) throw notogri(tolangandanKamMatni(tolangan));
  // This compares totals, so a new price that comes to the same sum is refused too.
  if (summaTiyin === hujjatJami(h)) throw notogri(XARAJAT_TAHRIR_MATNI.OZGARISH_YOQ);
  if (summaTiyin > tolangan && !h.xodimId && !h.hamkorId) throw notogri("Qarz qolsa kontragentni tanlang");
  if (narxi) d.iz(h, "birlikNarx", eski.birlikNarxTiyin, yangi.birlikNarxTiyin, sabab);
  // The trail is written before the line changes, while hujjatJami still gives the old total.
  d.iz(h, "summa", hujjatJami(h), summaTiyin, sabab);
  d.ozgartir(h, { tafsilot: yangi });
  // The whole total is put on the document's first line.
  d.ozgartir<HujjatQatori>(h.qatorlar[0]!, { summaTiyin });
}

/** The money goes back to the accounts that paid. */
export function xarajatBekorla(holat: Holat, d: Yozuvchi, h: Hujjat, t: Kelgan<BekorTanasi>): void {
  const sabab = sababOqi(t.sabab);
  const { bekorTosigi, kassaQaytishiXatosi } = ochiqTekshir(holat, d, h);
  // Either obstacle is enough to refuse; the first one found is the one shown.
  const tosiq = bekorTosigi ?? kassaQaytishiXatosi;
  if (tosiq) throw notogri(tosiq);
  // The document is voided first, then its payments that still stand; those voided earlier are
  // passed over and keep their own reason.
  d.bekor(h, sabab);
  // Later payments belong to a document of their own
  for (const p of d.x.daftar.pul) if (p.hujjatId === h.id && !p.bekor) d.bekor(p, sabab);
}
