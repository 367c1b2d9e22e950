import type { YemSilosJavobi } from "@/data/feed/javoblar";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { bugun } from "../holat";
import { marshrutlar, partiyaTop, talab, tana, xojalik, yozuvchi } from "../muhit";
import { yemSilosi } from "../views/yemSilos";
import { hisobdanChiqar, xonadanQaytar, yemFazasiQoy } from "../writes/yemZaxirasi";

/** Stock, stores and counts. */
export const omborMarshrutlari = marshrutlar();

omborMarshrutlari.get("/ombor/yem-silos", (c) => {
  talab(c, "ombor.korish:silos");
  const x = xojalik(c);
  const faollar = x.partiyalar.filter(partiyaFaolmi);
  const batchId = c.req.query("batchId");
  const partiya = batchId === undefined ? faollar[0] : partiyaTop(c, x, batchId);
  return c.json<YemSilosJavobi>(
    partiya ? yemSilosi(x, partiya, faollar, bugun(c.var.holat)) : { partiya: null, partiyalar: [] },
  );
});

omborMarshrutlari.post("/ombor/yem-faza", async (c) => {
  talab(c, "ombor.yozish:yem-faza");
  yemFazasiQoy(yozuvchi(c), await tana(c));
  return c.json({});
});

omborMarshrutlari.post("/ombor/xonadan", async (c) => {
  talab(c, "ombor.yozish:xonadan");
  return c.json({ id: xonadanQaytar(yozuvchi(c), await tana(c)).id });
});

omborMarshrutlari.post("/ombor/chiqarish", async (c) => {
  talab(c, "ombor.yozish:chiqarish");
  return c.json({ id: hisobdanChiqar(yozuvchi(c), await tana(c)).id });
});
