import { bugun } from "../holat";
import { type Hujjat, yozuvTop } from "../ledger";
import { marshrutlar, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import type { Xojalik } from "../turlar";
import { buyurtmaKartasi, buyurtmaRoyxati, filtrmi } from "../views/buyurtma";
import { boshManbalar } from "../views/savdo";
import { buyurtmaMuddati, buyurtmaQoldiqBekor, buyurtmaTopshir, buyurtmaYoz } from "../writes/buyurtma";
import { notogri, topilmadi } from "../xato";

/** Orders and their delivery. */
export const buyurtmaMarshrutlari = marshrutlar();

const QATOR = "savdo.yozish:buyurtma";

function buyurtmaTop(c: Sorov, x: Xojalik): Hujjat {
  const hujjat = yozuvTop(x, "HUJJAT", c.req.param("id"));
  if (hujjat.turi !== "BUYURTMA") throw topilmadi("Buyurtma topilmadi");
  return hujjat;
}

buyurtmaMarshrutlari.get("/buyurtmalar", (c) => {
  talab(c, QATOR);
  const filtr = c.req.query("holat") ?? "OCHIQ";
  const boshi = Number(c.req.query("kursor") ?? 0);
  const limit = Number(c.req.query("limit") ?? 50);
  if (!filtrmi(filtr) || !Number.isInteger(boshi) || !(limit > 0)) throw notogri("So'rov noto'g'ri");
  return c.json(buyurtmaRoyxati(xojalik(c), c.var.kim, { bugun: bugun(c.var.holat), filtr, boshi, limit }));
});

buyurtmaMarshrutlari.get("/buyurtma/:id", (c) => {
  talab(c, QATOR);
  const x = xojalik(c);
  return c.json(buyurtmaKartasi(x, c.var.kim, buyurtmaTop(c, x), bugun(c.var.holat)));
});

buyurtmaMarshrutlari.post("/buyurtma", async (c) => {
  talab(c, QATOR);
  const d = yozuvchi(c);
  return c.json({ id: buyurtmaYoz(d, await tana(c), boshManbalar(d.x)).id });
});

buyurtmaMarshrutlari.post("/buyurtma/:id/topshirish", async (c) => {
  talab(c, QATOR);
  const d = yozuvchi(c);
  return c.json({ id: buyurtmaTopshir(d, buyurtmaTop(c, d.x), await tana(c)).id });
});

buyurtmaMarshrutlari.post("/buyurtma/:id/muddat", async (c) => {
  talab(c, QATOR);
  const d = yozuvchi(c);
  const hujjat = buyurtmaTop(c, d.x);
  buyurtmaMuddati(d, hujjat, await tana(c));
  return c.json({ id: hujjat.id });
});

buyurtmaMarshrutlari.post("/buyurtma/:id/qoldiq-bekor", async (c) => {
  talab(c, QATOR);
  const d = yozuvchi(c);
  const hujjat = buyurtmaTop(c, d.x);
  buyurtmaQoldiqBekor(d, hujjat, await tana(c));
  return c.json({ id: hujjat.id });
});
