import { amaldagiRuxsatlar } from "@/access/ruxsat";
import type { XaridKassalari } from "@/data/daily/javoblar";
import { yozuvTop } from "../ledger";
import { marshrutlar, type Soqov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { pulHisoblari } from "../views/pul";
import { qabulOqi, xaridOqi } from "../writes/xarid";
import { ruxsatYoq, topilmadi } from "../xato";

/** Purchases and what was received of them. */
export const xaridMarshrutlari = marshrutlar();

/** Paying a supplier along with a purchase is a right of its own. */
function tolovTalabi(c: Soqov, qabul: unknown): void {
  if ((qabul as { tolanganTiyin?: number } | null | undefined)?.tolanganTiyin)
    talab(c, "taminotchi.tolov:kirim-tolov");
}

/** What a purchase is paid from. */
xaridMarshrutlari.get("/yem/turlar", (c) => {
  const kalitlar = amaldagiRuxsatlar(c.var.kim);
  if (!kalitlar.includes("xarid.yozish") && !kalitlar.includes("taminotchi.tolov")) throw ruxsatYoq();
  const { hisoblar } = pulHisoblari(xojalik(c), c.var.kim);
  return c.json<XaridKassalari>({
    kassalar: hisoblar
      .filter((h) => h.active)
      .map(({ id, nom, qoldiqTiyin }) => ({ id, nom, qoldiqTiyin: qoldiqTiyin ?? null })),
  });
});

xaridMarshrutlari.post("/xarid", async (c) => {
  talab(c, "xarid.yozish:xarid");
  const t = await tana(c);
  tolovTalabi(c, t.qabul);
  return c.json({ id: xaridOqi(yozuvchi(c), t).id });
});

xaridMarshrutlari.post("/xarid/:id/qabul", async (c) => {
  talab(c, "xarid.yozish:qabul");
  const d = yozuvchi(c);
  const xarid = yozuvTop(d.x, "HUJJAT", c.req.param("id"));
  if (xarid.turi !== "XARID" || xarid.bekor) throw topilmadi("Xarid topilmadi");
  const t = await tana(c);
  tolovTalabi(c, t);
  return c.json({ id: qabulOqi(d, xarid, t).id });
});
