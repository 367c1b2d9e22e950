import { bugun } from "../holat";
import { marshrutlar, talab, xojalik } from "../muhit";
import { inkubatsiyaKorinishi } from "../views/inkubator";
import { topilmadi } from "../xato";

/** Incubators and incubations. */
export const inkubatorMarshrutlari = marshrutlar();

inkubatorMarshrutlari.get("/inkubator/:id", (c) => {
  talab(c, "inkubator.korish:tsikl");
  const x = xojalik(c);
  const i = x.inkubatsiyalar.find(({ id }) => id === c.req.param("id"));
  if (!i) throw topilmadi("Inkubatsiya topilmadi");
  return c.json(inkubatsiyaKorinishi(x, i, bugun(c.var.holat), c.var.holat.foydalanuvchilar));
});
