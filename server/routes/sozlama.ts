import type { Malumotnoma } from "@/data/farms/javoblar";
import { BROYLER_NASLLARI } from "@/domain/core/meyor";
import { marshrutlar, xojalik } from "../muhit";

/** Settings of the farm, and the lists that many forms choose from. */
export const sozlamaMarshrutlari = marshrutlar();

sozlamaMarshrutlari.get("/malumotnoma", (c) => {
  const x = xojalik(c);
  return c.json<Malumotnoma>({
    xonalar: x.xonalar.map(({ id, nom }) => ({ id, nom })),
    odamlar: c.var.holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism, rol }) => ({ id, ism, rol })),
    nasllar: [...BROYLER_NASLLARI, "Lohmann LSL", "Lohmann Brown", "Hy-Line W-36"],
    taminotchilar: x.taminotchilar.map(({ id, nom }) => ({ id, nom })),
  });
});
