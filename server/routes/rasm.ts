/*
 * Stores, replaces, removes and serves pictures. The bytes sit in a map in the server state under
 * their path, and the owner record keeps just that path, so both have to change together.
 */
import type { RasmTanasi } from "@/data/photos/yuborish";
import { yangiId } from "../id";
import { marshrutlar, partiyaTop, type Sorov, talab, tana, xojalik, yoldagiXojalik } from "../muhit";
import { rasmOqi } from "../rasm";
import { ruxsatYoq, topilmadi } from "../xato";

/** Pictures of farms, batches and people. Each new one gets a path of its own: phones keep pictures by path. */
export const rasmMarshrutlari = marshrutlar();

async function almashtir(c: Sorov, egasi: { rasm: string | null } | undefined) {
  if (!egasi) throw topilmadi("Yozuv topilmadi");
  const { rasm } = await tana<RasmTanasi>(c);
  let yol: string | null = null;
  if (rasm !== null) {
    // Decoded before the map or the owner is touched, so if this throws the old picture stays in
    // place.
    const yangi = rasmOqi(rasm);
    yol = `/rasm/${yangiId()}`;
    c.var.holat.rasmlar.set(yol, yangi);
  }
  // Also runs when the request sends null, which removes the picture without setting a new one.
  if (egasi.rasm) c.var.holat.rasmlar.delete(egasi.rasm);
  egasi.rasm = yol;
  return c.json({});
}

rasmMarshrutlari.post("/xojaliklar/:id/rasm", (c) => {
  talab(c, "xojalik.boshqarish:xojalik");
  return almashtir(c, yoldagiXojalik(c));
});

rasmMarshrutlari.post("/broyler/:id/rasm", (c) => {
  talab(c, "broyler.boshqarish:nom");
  return almashtir(c, partiyaTop(c, xojalik(c)));
});

rasmMarshrutlari.post("/xodim/:id/rasm", (c) => {
  const { kim, holat } = c.var;
  const xodim = holat.foydalanuvchilar.find((f) => f.id === c.req.param("id"));
  // People may change their own picture without a permission. For somebody else the login
  // permission and a shared farm are needed, and an unknown id is refused here as well.
  if (xodim !== kim) {
    talab(c, "xodim.boshqarish:login");
    if (!xodim?.xojaliklar.some((id) => kim.xojaliklar.includes(id))) throw ruxsatYoq();
  }
  return almashtir(c, xodim);
});

rasmMarshrutlari.get("/rasm/:id", (c) => {
  const rasm = c.var.holat.rasmlar.get(`/rasm/${c.req.param("id")}`);
  if (!rasm) throw topilmadi("Rasm topilmadi");
  return c.body(rasm.baytlar, 200, { "content-type": rasm.turi });
});
