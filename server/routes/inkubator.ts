/*
 * Serves the incubator side of a farm: views answer the GET requests and the imported `...Yoz`
 * functions carry out the POST ones. Each handler first demands a right with talab, then reaches
 * the farm, through xojalik(c) for reading or through the writer from yozuvchi(c) for writing. A
 * record named in the path is looked up in that farm's own lists by one shared helper, so an
 * unknown id ends the request before a view or a write runs.
 */
import { qatorMumkin } from "@/access/qator";
import { can } from "@/access/ruxsat";
import type { ApparatMalumotnomasi, XizmatHujjati } from "@/data/hatchery/javoblar";
import { APPARAT_HOLATLARI, APPARAT_VAZIFALARI } from "@/domain/core/inkubatsiya";
import { bugun } from "../holat";
import { marshrutlar, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import type { Xojalik } from "../turlar";
import { inkubatsiyaKorinishi, kelibChiqishZanjiri } from "../views/inkubator";
import {
  apparatKorinishi,
  inkubatorlarJavobi,
  inkubatsiyaMalumotnomasi,
  xizmatHujjati,
} from "../views/inkubatorlar";
import { inkChiqishYoz, inkKochirishYoz, muhitYoz, taqsimlashYoz, tekshiruvYoz } from "../writes/inkubator";
import { apparatYoz, mijozTuxumYoz, qoyishYoz } from "../writes/qoyish";
import { topilmadi } from "../xato";

/** Incubators, the eggs in them, and customers' eggs. */
export const inkubatorMarshrutlari = marshrutlar();

/**
 * The caller passes the list, and with it the scope: an id that belongs to another farm is simply
 * not found in this farm's list. Because a miss throws, callers get a T and have no undefined to
 * handle.
 */
function top<T extends { id: string }>(c: Sorov, royxat: T[], xabar: string): T {
  const topilgan = royxat.find(({ id }) => id === c.req.param("id"));
  if (!topilgan) throw topilmadi(xabar);
  return topilgan;
}
const inkubatsiyaTop = (c: Sorov, x: Xojalik) => top(c, x.inkubatsiyalar, "Inkubatsiya topilmadi");

inkubatorMarshrutlari.get("/inkubatorlar", (c) => {
  talab(c, "inkubator.korish:tsikl");
  return c.json(inkubatorlarJavobi(xojalik(c), bugun(c.var.holat)));
});

inkubatorMarshrutlari.get("/inkubatorlar/apparat/:id", (c) => {
  talab(c, "inkubator.korish:apparat");
  const x = xojalik(c);
  return c.json(apparatKorinishi(x, top(c, x.apparatlar, "Apparat topilmadi"), bugun(c.var.holat)));
});

inkubatorMarshrutlari.get("/inkubatsiya/malumotnoma", (c) => {
  talab(c, "inkubator.korish:tsikl");
  return c.json(inkubatsiyaMalumotnomasi(xojalik(c)));
});

inkubatorMarshrutlari.post("/inkubatsiya", async (c) => {
  talab(c, "inkubator.yozish:qoyish");
  return c.json({ id: qoyishYoz(yozuvchi(c), await tana(c)).id });
});

inkubatorMarshrutlari.get("/inkubator-apparat/malumotnoma", (c) => {
  talab(c, "inkubator.boshqarish:apparat");
  return c.json<ApparatMalumotnomasi>({
    vazifalar: [...APPARAT_VAZIFALARI],
    holatlar: [...APPARAT_HOLATLARI],
  });
});

inkubatorMarshrutlari.post("/inkubator-apparat", async (c) => {
  talab(c, "inkubator.boshqarish:apparat");
  return c.json({ id: apparatYoz(yozuvchi(c), await tana(c)).id });
});

inkubatorMarshrutlari.post("/mijoz-tuxum", async (c) => {
  talab(c, "inkubator.boshqarish:mijoz-tuxum");
  return c.json({ id: mijozTuxumYoz(yozuvchi(c), await tana(c)).id });
});

inkubatorMarshrutlari.get("/mijoz-tuxum/:id", (c) => {
  talab(c, "inkubator.korish:mijoz-tuxum");
  const x = xojalik(c);
  // The lookup runs while the arguments are being built, so a missing record throws before any
  // document is made from it.
  const hujjat = xizmatHujjati(x, top(c, x.mijozTuxumlari, "Mijoz tuxumi topilmadi"));
  // The fee is known to who sees money, and to who agreed on it
  const ochiq = can(c.var.kim, "pul.korish") || qatorMumkin(c.var.kim, "inkubator.boshqarish:mijoz-tuxum");
  // When ochiq is false, the three nulls are spread after the document and override its amounts;
  // when it is true, spreading `false` adds nothing and the amounts stay. The order matters:
  // placed before `...hujjat`, the nulls would themselves be overwritten.
  return c.json<XizmatHujjati>({
    ...hujjat,
    ...(!ochiq && { xizmatTiyin: null, olinganTiyin: null, qolganTiyin: null }),
  });
});

inkubatorMarshrutlari.get("/inkubator/:id", (c) => {
  talab(c, "inkubator.korish:tsikl");
  const x = xojalik(c);
  return c.json(inkubatsiyaKorinishi(c.var.holat, x, c.var.kim, inkubatsiyaTop(c, x)));
});

inkubatorMarshrutlari.get("/inkubator/:id/zanjir", (c) => {
  talab(c, "inkubator.korish:tsikl");
  const x = xojalik(c);
  return c.json(kelibChiqishZanjiri(x, inkubatsiyaTop(c, x)));
});

// Each row gives the last part of the path, the right it needs and the function that writes it.
// The first row, for example, becomes POST /inkubator/:id/tekshiruv, which demands
// inkubator.yozish:tekshiruv and calls tekshiruvYoz.
for (const [amal, qator, yoz] of [
  ["tekshiruv", "inkubator.yozish:tekshiruv", tekshiruvYoz],
  ["muhit", "inkubator.yozish:muhit", muhitYoz],
  ["kochirish", "inkubator.yozish:kochirish", inkKochirishYoz],
  ["chiqish", "inkubator.yozish:chiqish", inkChiqishYoz],
  ["taqsimlash", "inkubator.taqsimlash:taqsim", taqsimlashYoz],
] as const)
  inkubatorMarshrutlari.post(`/inkubator/:id/${amal}`, async (c) => {
    talab(c, qator);
    const d = yozuvchi(c);
    // The incubation comes from d.x, the farm this writer writes to, and arguments are evaluated
    // left to right, so an unknown id is refused before the body is read.
    yoz(d, inkubatsiyaTop(c, d.x), await tana(c));
    return c.json({});
  });
