import type { Yozuvchi } from "../ledger";
import {
  marshrutlar,
  partiyaTop,
  podaTop,
  type Soqov,
  soralganKun,
  talab,
  tana,
  xojalik,
  yozuvchi,
} from "../muhit";
import { suvOynasi } from "../views/suv";
import { type Birlik, partiyaBirligi, podaBirligi } from "../writes/birlik";
import { suvOqi } from "../writes/kunlik";

/** The water window: courses in the water and vaccination. */
export const suvMarshrutlari = marshrutlar();

async function suvYozuvi(c: Soqov, d: Yozuvchi, b: Birlik) {
  const { kun } = suvOqi(d, b, await tana(c));
  return c.json({ kun: { litr: kun.jami }, ogohlantirishlar: [] });
}

suvMarshrutlari.post("/broyler/:id/suv", (c) => {
  talab(c, "broyler.qayd:suv");
  const d = yozuvchi(c);
  return suvYozuvi(c, d, partiyaBirligi(partiyaTop(c, d.x)));
});

suvMarshrutlari.post("/podalar/:id/suv", (c) => {
  talab(c, "tuxum.yigim:yem-suv");
  const d = yozuvchi(c);
  return suvYozuvi(c, d, podaBirligi(podaTop(c, d.x)));
});

suvMarshrutlari.get("/suv/:tur{partiya|poda}/:id", (c) => {
  const partiyami = c.req.param("tur") === "partiya";
  talab(c, partiyami ? "broyler.korish:yem-suv" : "tuxum.korish:poda-kunlik");
  const x = xojalik(c);
  const birligi = partiyami ? { partiya: partiyaTop(c, x) } : { poda: podaTop(c, x) };
  return c.json(suvOynasi(c.var.holat, x, birligi, soralganKun(c), c.var.kim));
});
