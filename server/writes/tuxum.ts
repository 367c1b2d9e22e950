import type { SanaKalit } from "@/domain/core/turlar";
import { TUXUM_SMENALARI } from "@/domain/core/tuxum";
import { yangiId } from "../id";
import { type Hodisa, hodisalar, type Yozuvchi } from "../ledger";
import type { Lot } from "../turlar";
import { notogri, Rad } from "../xato";
import type { Birlik } from "./birlik";

interface Yigim {
  sana: SanaKalit;
  smena: string;
  butun: number;
  singan: number;
  brak: number;
  /** Of a parent flock's whole eggs, those for the incubator. */
  inkubatsiyaga?: number;
}

/** A shift's eggs. The whole ones become a lot in the stock, those for the incubator one of their own. */
export function yigimYoz(d: Yozuvchi, b: Birlik, y: Yigim): { yigim: Hodisa<"TUXUM">; lot: Lot | null } {
  if (!TUXUM_SMENALARI.some((s) => s.kalit === y.smena)) throw notogri("Smenani tanlang");
  if (hodisalar(d.x, b.id, "TUXUM", { dan: y.sana, gacha: y.sana }).some((h) => h.smena === y.smena))
    throw new Rad(409, "SMENA_BOR", "Bu smenaning yig'imi yozilgan");
  if (y.butun + y.singan + y.brak === 0) throw notogri("Tuxum sonini kiriting");
  const yigim = d.hodisa({ ...y, tur: "TUXUM", birlikId: b.id });
  const naslli = y.inkubatsiyaga ?? 0;
  const lot = (toifa: string, dona: number): Lot | null => {
    const mahsulot = d.x.mahsulotlar.find((m) => m.toifa === toifa);
    if (dona === 0 || !mahsulot) return null;
    const { sana } = y;
    const kod = `${b.kod}/${sana.slice(2).replaceAll("-", "")}-${d.x.lotlar.length + 1}`;
    const yangi = d.qosh(d.x.lotlar, { id: yangiId(), kod, mahsulotId: mahsulot.id, sana, birlikId: b.id });
    d.ombor({
      mahsulotId: mahsulot.id,
      omborId: (d.x.omborlar.find((o) => o.turi === "TUXUM") ?? d.x.omborlar[0]!).id,
      lotId: yangi.id,
      sana,
      turi: "KIRIM",
      ming: dona * 1000,
      hujjatTuri: "EGG_COLLECTION",
      birlikId: b.id,
      asosId: yigim.id,
    });
    return yangi;
  };
  const nasl = lot("NASLLI_TUXUM", naslli);
  const oddiy = lot("TUXUM", y.butun - naslli);
  return { yigim, lot: nasl ?? oddiy };
}
