import { marshrutlar, talab, tana, yozuvchi } from "../muhit";
import { xodimTolovi } from "../writes/xodimPuli";
import { topilmadi } from "../xato";

/** Wages, advances and accountable money. */
export const xodimPuliMarshrutlari = marshrutlar();

xodimPuliMarshrutlari.post("/pul/xodim/:userId/tolov", async (c) => {
  const t = await tana(c);
  talab(c, t.turi === "AVANS" ? "pul.oylik:avans" : "pul.oylik:ish-haqi");
  const d = yozuvchi(c);
  const xodim = c.var.holat.foydalanuvchilar.find((f) => f.id === c.req.param("userId"));
  if (!xodim?.xojaliklar.includes(d.x.id)) throw topilmadi("Xodim topilmadi");
  return c.json({ id: xodimTolovi(d, xodim.id, t).id, korinish: null });
});
