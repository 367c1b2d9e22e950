/*
 * Carries a broiler batch from opening through moves and closing steps to its finish or reopening,
 * and also serves the flock list, the history and the renaming of batches and houses. A write
 * checks the permission, takes a writer, finds the batch in the farm that the writer holds (d.x)
 * and passes both on. The closing routes answer with the closing view rebuilt after the write, so
 * the screen needs no second request.
 */
import type { NomTanasi, PartiyaYaratildi, TezPartiyaSorovi } from "@/data/batches/javoblar";
import { NOM_TAHRIR_MAX } from "@/data/batches/nomTahriri";
import { bugun } from "../holat";
import { marshrutlar, partiyaTop, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { podalarJavobi } from "../views/podalar";
import { partiyaTarixi } from "../views/tarix";
import { yopishKorinishi } from "../views/yopish";
import { boshlangichPoda } from "../writes/boshlangich";
import { kochir } from "../writes/kochirish";
import { partiyaOch } from "../writes/partiya";
import { bosqichSur, qaytaOch, shartBelgila, yakunla } from "../writes/yopish";
import { notogri, Rad, topilmadi } from "../xato";

/** Batches, flocks and their houses. */
export const partiyaMarshrutlari = marshrutlar();

partiyaMarshrutlari.get("/podalar", (c) => {
  talab(c, "broyler.korish:podalar");
  const { yonalish, qidiruv, holat } = c.req.query();
  // Only the exact value YOPILGAN asks for closed flocks; a missing or different value gives
  // false.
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

partiyaMarshrutlari.post("/broyler/:id/kochirish", async (c) => {
  talab(c, "broyler.boshqarish:kochirish");
  const d = yozuvchi(c);
  kochir(d, partiyaTop(c, d.x), await tana(c));
  return c.json({});
});

partiyaMarshrutlari.get("/broyler/:id/yopish", (c) => {
  talab(c, "broyler.korish:karta");
  const x = xojalik(c);
  return c.json(yopishKorinishi(x, partiyaTop(c, x), c.var.kim));
});

const YOPISH_AMALLARI = {
  bosqich: { qator: "broyler.boshqarish:bosqich", bajar: bosqichSur },
  "yopish-sharti": { qator: "broyler.boshqarish:yopish", bajar: shartBelgila },
  "qayta-ochish": { qator: "broyler.boshqarish:yopish", bajar: qaytaOch },
} as const;

// The pattern in the path lets through just the three keys of the table above, and the cast below
// relies on that. A new action has to be added in both places.
partiyaMarshrutlari.post("/broyler/:id/:amal{bosqich|yopish-sharti|qayta-ochish}", async (c) => {
  const { qator, bajar } = YOPISH_AMALLARI[c.req.param("amal") as keyof typeof YOPISH_AMALLARI];
  talab(c, qator);
  const d = yozuvchi(c);
  const p = partiyaTop(c, d.x);
  bajar(d, p, await tana(c));
  // Built after the write from the same farm and batch objects, so it shows the new state.
  return c.json({ korinish: yopishKorinishi(d.x, p, c.var.kim) });
});

partiyaMarshrutlari.post("/broyler/:id/yakunlash", (c) => {
  talab(c, "broyler.boshqarish:yopish");
  const d = yozuvchi(c);
  const p = partiyaTop(c, d.x);
  yakunla(d, p, c.var.kim);
  return c.json({ korinish: yopishKorinishi(d.x, p, c.var.kim) });
});

partiyaMarshrutlari.post("/poda/boshlangich", async (c) => {
  talab(c, "pul.ega:poda-boshlangich");
  return c.json({ id: boshlangichPoda(yozuvchi(c), await tana(c)) });
});

/**
 * The list passed in decides both where the id is looked up and which names count as taken, so a
 * batch and a house may share a name. The permission is the caller's to check. The name is trimmed
 * before it is measured and compared; the comparison is exact, so case matters. The record itself
 * is left out of it, so saving an unchanged name passes.
 */
async function nomla(c: Sorov, royxat: { id: string; nom: string | null }[]) {
  const yozuv = royxat.find((y) => y.id === c.req.param("id"));
  if (!yozuv) throw topilmadi("Yozuv topilmadi");
  const { nom: xom } = await tana<NomTanasi>(c);
  const nom = typeof xom === "string" ? xom.trim() : "";
  if (!nom || nom.length > NOM_TAHRIR_MAX) throw notogri("Nomini kiriting");
  if (royxat.some((y) => y !== yozuv && y.nom === nom)) throw new Rad(409, "NOM_BAND", "Bu nom band");
  yozuv.nom = nom;
  return c.json({});
}

partiyaMarshrutlari.patch("/broyler/:id/nom", (c) => {
  talab(c, "broyler.boshqarish:nom");
  const x = xojalik(c);
  // The result is not used: the call is here for its check, because nomla searches all batches of
  // the farm by id and does not ask who the user is.
  partiyaTop(c, x);
  return nomla(c, x.partiyalar);
});

partiyaMarshrutlari.patch("/xonalar/:id/nom", (c) => {
  talab(c, "xona.boshqarish:nom");
  return nomla(c, xojalik(c).xonalar);
});
