import type { PartiyaYaratildi, TezPartiyaSorovi } from "@/data/batches/javoblar";
import { NOM_TAHRIR_MAX } from "@/data/batches/nomTahriri";
import { bugun } from "../holat";
import { marshrutlar, partiyaTop, type Soqov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { podalarJavobi } from "../views/podalar";
import { partiyaTarixi } from "../views/tarix";
import { partiyaOch } from "../writes/partiya";
import { notogri, Rad, topilmadi } from "../xato";

/** Batches, flocks and their houses. */
export const partiyaMarshrutlari = marshrutlar();

partiyaMarshrutlari.get("/podalar", (c) => {
  talab(c, "broyler.korish:podalar");
  const { yonalish, qidiruv, holat } = c.req.query();
  const filtr = { yonalish, qidiruv, yopilgan: holat === "YOPILGAN" };
  return c.json(podalarJavobi(xojalik(c), c.var.kim, bugun(c.var.holat), filtr));
});

partiyaMarshrutlari.get("/broyler/:id/tarix", (c) => {
  talab(c, "broyler.korish:karta");
  const x = xojalik(c);
  return c.json(partiyaTarixi(x, partiyaTop(c, x)));
});

partiyaMarshrutlari.post("/broyler/tez", async (c) => {
  talab(c, "broyler.boshqarish:ochish");
  const d = yozuvchi(c);
  const { xonaId } = await tana<TezPartiyaSorovi>(c);
  return c.json<PartiyaYaratildi>({ id: partiyaOch(d, xonaId).id });
});

async function nomla(c: Soqov, royxat: { id: string; nom: string | null }[]) {
  const yozuv = royxat.find((y) => y.id === c.req.param("id"));
  if (!yozuv) throw topilmadi("Yozuv topilmadi");
  const { nom: xom } = await tana(c);
  const nom = typeof xom === "string" ? xom.trim() : "";
  if (!nom || nom.length > NOM_TAHRIR_MAX) throw notogri("Nomini kiriting");
  if (royxat.some((y) => y !== yozuv && y.nom === nom)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  yozuv.nom = nom;
  return c.json({});
}

partiyaMarshrutlari.patch("/broyler/:id/nom", (c) => {
  talab(c, "broyler.boshqarish:nom");
  return nomla(c, xojalik(c).partiyalar);
});

partiyaMarshrutlari.patch("/xonalar/:id/nom", (c) => {
  talab(c, "xona.boshqarish:nom");
  return nomla(c, xojalik(c).xonalar);
});
