import type { YemFazasiTanasi } from "@/data/feed/javoblar";
import { yemFazaKalitiMi } from "@/domain/core/yemFazasi";
import type { Yozuvchi } from "../ledger";
import type { Kelgan } from "../oqish";
import { notogri } from "../xato";
import { mahsulotTop } from "./ombor";

/** The phase of a feed that was made from no template; null takes it away. */
export function yemFazasiQoy(d: Yozuvchi, { productId, fazaKalit }: Kelgan<YemFazasiTanasi>): void {
  const mahsulot = mahsulotTop(d, productId);
  if (mahsulot.toifa !== "YEM" || mahsulot.templateKey !== null)
    throw notogri("Bu yemning fazasi shablonidan ma'lum");
  if (fazaKalit !== null && !yemFazaKalitiMi(fazaKalit)) throw notogri("Fazani tanlang");
  d.ozgartir(mahsulot, { fazaKalit });
}
