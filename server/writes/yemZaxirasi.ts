import { sanaKaliti } from "@/domain/core/sana";
import { yemFazaKalitiMi } from "@/domain/core/yemFazasi";
import { chiqimXatosi, HISOBDAN_CHIQARISH_SABABLARI } from "@/domain/trade/ombor";
import { type OmborYozuvi, qoldiqMing, type Yozuvchi } from "../ledger";
import { matnOqi, musbatMing } from "../oqish";
import type { Mahsulot, Ombor } from "../turlar";
import { notogri } from "../xato";

type Tana = Record<string, unknown>;

function mahsulotTop(d: Yozuvchi, id: unknown): Mahsulot {
  const mahsulot = d.x.mahsulotlar.find((m) => m.id === id);
  if (!mahsulot) throw notogri("Mahsulotni tanlang");
  return mahsulot;
}

/** Goods leave a store; never more than it holds. */
function omborChiqimi(
  d: Yozuvchi,
  ombor: Ombor,
  t: Tana,
  yuk: Pick<OmborYozuvi, "hujjatTuri" | "izoh">,
): OmborYozuvi {
  const { id: mahsulotId, birlik } = mahsulotTop(d, t.productId);
  const ming = musbatMing(t.miqdor);
  const xato = chiqimXatosi(qoldiqMing(d.x, mahsulotId, { omborId: ombor.id }), ming, birlik);
  if (xato) throw notogri(xato);
  return d.ombor({ ...yuk, mahsulotId, omborId: ombor.id, sana: sanaKaliti(d.lahza), turi: "CHIQIM", ming });
}

/** From the store of a house back to one of the farm. */
export function xonadanQaytar(d: Yozuvchi, t: Tana): OmborYozuvi {
  const xonaniki = d.x.omborlar.find((o) => o.xonaId !== null && o.xonaId === t.roomId);
  if (!xonaniki) throw notogri("Xonada yem ombori yo'q");
  const manzil = d.x.omborlar.find((o) => o.id === t.manzilOmborId && o.xonaId === null);
  if (!manzil) throw notogri("Manzil omborni tanlang");
  const izoh = matnOqi(t.sabab);
  if (izoh === null) throw notogri("Sababni yozing");
  const chiqim = omborChiqimi(d, xonaniki, t, { hujjatTuri: "ROOM_RETURN", izoh });
  const { mahsulotId, sana, ming, hujjatTuri } = chiqim;
  d.ombor({ mahsulotId, sana, ming, hujjatTuri, izoh, omborId: manzil.id, turi: "KIRIM", asosId: chiqim.id });
  return chiqim;
}

/** Spoiled, broken or lost. */
export function hisobdanChiqar(d: Yozuvchi, t: Tana): OmborYozuvi {
  const ombor = d.x.omborlar.find((o) => o.id === t.omborId);
  if (!ombor) throw notogri("Omborni tanlang");
  const sabab = HISOBDAN_CHIQARISH_SABABLARI.find((s) => s.kalit === t.sabab);
  if (!sabab) throw notogri("Sababni tanlang");
  return omborChiqimi(d, ombor, t, { hujjatTuri: "WRITE_OFF", izoh: sabab.nom });
}

/** The phase of a feed that was made from no template; null takes it away. */
export function yemFazasiQoy(d: Yozuvchi, { productId, fazaKalit }: Tana): void {
  const mahsulot = mahsulotTop(d, productId);
  if (mahsulot.toifa !== "YEM" || mahsulot.templateKey !== null)
    throw notogri("Bu yemning fazasi shablonidan ma'lum");
  if (fazaKalit !== null && !yemFazaKalitiMi(fazaKalit)) throw notogri("Fazani tanlang");
  d.ozgartir(mahsulot, { fazaKalit });
}
