/*
 * Answers for what the farm holds in its stores and records the movements made by hand. Each
 * handler checks one permission before it touches the farm. Reads then go to a view that shapes
 * the reply, while writes hand the writer and the request body to a write function. The plain
 * document writes are all registered from one table of path, permission and function.
 */
import type { YemSilosJavobi } from "@/data/feed/javoblar";
import type {
  MahsulotHarakatJavobi,
  OmborHujjati,
  OmborJavobi,
  OmborMalumotnomasi,
} from "@/data/warehouse/javoblar";
import { davrKalitMi } from "@/domain/core/davr";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { bugun } from "../holat";
import { birliklari } from "../joy";
import { marshrutlar, partiyaTop, talab, tana, xojalik, yozuvchi } from "../muhit";
import { mahsulotHarakati, omborHujjati, omborMalumotnomasi, omborRoyxati } from "../views/ombor";
import { yemSilosi } from "../views/yemSilos";
import {
  hisobdanChiqar,
  mahsulotQosh,
  omborBoshlangich,
  omborlararoKochir,
  omborQosh,
  omborSana,
  xonadanQaytar,
  xonagaBer,
  xonalararoKochir,
} from "../writes/ombor";
import { yemFazasiQoy } from "../writes/yemZaxirasi";
import { notogri } from "../xato";

/** Stock, stores and counts. */
export const omborMarshrutlari = marshrutlar();

omborMarshrutlari.get("/ombor/yem-silos", (c) => {
  talab(c, "ombor.korish:silos");
  const x = xojalik(c);
  const faollar = birliklari(c.var.kim, x).partiyalar.filter(partiyaFaolmi);
  const batchId = c.req.query("batchId");
  // Without a batchId the first active batch is shown, and with none active the reply is an empty
  // view, not an error. A batch that is asked for by id goes through partiyaTop and is not held to
  // the active list.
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

/** Operations by hand: each writes one document. */
const AMALLAR = [
  ["/ombor/kochirish", "ombor.yozish:kochirish", omborlararoKochir],
  ["/ombor/xonaga", "ombor.yozish:xonaga", xonagaBer],
  ["/ombor/xonadan", "ombor.yozish:xonadan", xonadanQaytar],
  ["/ombor/xonalararo", "ombor.yozish:xonalararo", xonalararoKochir],
  ["/ombor/chiqarish", "ombor.yozish:chiqarish", hisobdanChiqar],
  ["/ombor/sanash", "ombor.yozish:sanash", omborSana],
  ["/ombor/boshlangich", "ombor.tuzatish:boshlangich", omborBoshlangich],
  ["/ombor/mahsulot", "ombor.yozish:mahsulot", mahsulotQosh],
  ["/ombor/omborlar", "ombor.tuzatish:ombor", omborQosh],
] as const;
// A new operation needs only a row in the table, but its function must return something with an
// id, since that is the whole reply. The permission is checked before the body is read.
for (const [yol, qator, yoz] of AMALLAR)
  omborMarshrutlari.post(yol, async (c) => {
    talab(c, qator);
    return c.json({ id: yoz(yozuvchi(c), await tana(c)).id });
  });

omborMarshrutlari.get("/ombor", (c) => {
  talab(c, "ombor.korish:qoldiq");
  const { omborId, q } = c.req.query();
  return c.json<OmborJavobi>(omborRoyxati(xojalik(c), bugun(c.var.holat), { omborId, q }));
});

omborMarshrutlari.get("/ombor/malumotnoma", (c) => {
  talab(c, "ombor.korish:qoldiq");
  return c.json<OmborMalumotnomasi>(omborMalumotnomasi(c.var.holat, xojalik(c), c.var.kim));
});

omborMarshrutlari.get("/ombor/mahsulot/:id", (c) => {
  talab(c, "ombor.korish:harakat");
  const { omborId, lotId, davr, kursor = "0", limit = "50" } = c.req.query();
  // The period may be left out; only one that is given has to be a well-formed key.
  if (davr !== undefined && !davrKalitMi(davr)) throw notogri("Davr noto'g'ri");
  // Query values arrive as text. A limit of "abc" or "0" falls back to 50, and "500" is cut to
  // 100.
  const sorov = { omborId, lotId, davr, kursor: Number(kursor), limit: Math.min(Number(limit) || 50, 100) };
  return c.json<MahsulotHarakatJavobi>(
    mahsulotHarakati(xojalik(c), c.req.param("id"), bugun(c.var.holat), sorov),
  );
});

omborMarshrutlari.get("/ombor/hujjat/:id", (c) => {
  talab(c, "ombor.korish:hujjat");
  return c.json<OmborHujjati>(omborHujjati(xojalik(c), c.var.holat, c.req.param("id")));
});
