/*
 * Serves the money side of staff: the monthly list, one person's card, the owner's funds and
 * payments. Reading needs one of several rights, while a payment needs the right for its own kind.
 * The month comes from the query, or is the current one.
 */
import { qatorMumkin } from "@/access/qator";
import type { XodimTolovTanasi } from "@/data/money/tanalar";
import { davrKalitMi } from "@/domain/core/davr";
import { bugun } from "../holat";
import { marshrutlar, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { egaMablagi, xodimKartasi, xodimlarPuli } from "../views/xodimPuli";
import { xodimTolovi } from "../writes/xodimPuli";
import { notogri, ruxsatYoq, topilmadi } from "../xato";

/** Wages, advances and accountable money. */
export const xodimPuliMarshrutlari = marshrutlar();

const korish = (c: Sorov) => {
  // One matching row is enough, so whoever pays only advances can still open the cards.
  const qatorlar = ["pul.korish:xodim-karta", "pul.oylik:ish-haqi", "pul.oylik:avans"];
  if (!qatorlar.some((q) => qatorMumkin(c.var.kim, q))) throw ruxsatYoq();
};

const davri = (c: Sorov) => {
  // The first seven characters of a date key are its month: "2025-03-14" gives "2025-03".
  const davr = c.req.query("davr") ?? bugun(c.var.holat).slice(0, 7);
  if (!davrKalitMi(davr)) throw notogri("Oy noto'g'ri");
  return davr;
};

const xodimTop = (c: Sorov, id: string) => {
  const xodim = c.var.holat.foydalanuvchilar.find((f) => f.id === id);
  // An unknown id makes the optional chain undefined, so it ends in the same refusal as a person
  // from another farm.
  if (!xodim?.xojaliklar.includes(xojalik(c).id)) throw topilmadi("Xodim topilmadi");
  return xodim;
};

xodimPuliMarshrutlari.get("/pul/xodimlar", (c) => {
  korish(c);
  return c.json(xodimlarPuli(c.var.holat, xojalik(c), c.var.kim, davri(c)));
});

xodimPuliMarshrutlari.get("/pul/ega", (c) => {
  talab(c, "pul.ega:mablag");
  return c.json(egaMablagi(xojalik(c), davri(c)));
});

xodimPuliMarshrutlari.get("/pul/xodim/:userId", (c) => {
  korish(c);
  return c.json(xodimKartasi(xojalik(c), xodimTop(c, c.req.param("userId")), davri(c)));
});

xodimPuliMarshrutlari.post("/pul/xodim/:userId/tolov", async (c) => {
  const t = await tana<XodimTolovTanasi>(c);
  // The body is read first because the right depends on it. Anything other than AVANS falls under
  // the wage right.
  talab(c, t.turi === "AVANS" ? "pul.oylik:avans" : "pul.oylik:ish-haqi");
  const d = yozuvchi(c);
  const xodim = xodimTop(c, c.req.param("userId"));
  const { id } = xodimTolovi(d, xodim.id, t);
  // The card is built after the write, so it already includes this payment, for the month the
  // payment names.
  return c.json({ id, korinish: xodimKartasi(d.x, xodim, String(t.davr)) });
});
