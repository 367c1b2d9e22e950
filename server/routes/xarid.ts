/*
 * Serves the purchase, feed delivery and batch cost endpoints, turning requests into calls to
 * views that read a farm's ledger and writers that add to it. A handler typically checks rights,
 * resolves the farm or a writer for it, finds the document inside that farm and answers with JSON.
 * Refusals are thrown, not returned. Routes that may carry a payment check a second right once the
 * body is read, before anything is written. The batch cost routes share one helper that checks
 * rights and computes the figures, and differ in which part of the result they show.
 */
import { qatorMumkin } from "@/access/qator";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import type {
  XaridHujjatiJavobi,
  XaridlarJavobi,
  XaridMalumotnomasi,
  XaridQaytarishHujjati,
  YangiMahsulotJavobi,
  YemKirimHujjatJavobi,
  YemTurlariJavobi,
} from "@/data/purchases/javoblar";
import type {
  XaridMahsulotiTanasi,
  XaridQabulTanasi,
  XaridQaytarishTanasi,
  XaridTanasi,
  YemKirimTanasi,
} from "@/data/purchases/tanalar";
import type {
  HujjatSahifasi,
  XaridXarajatIchiJavobi,
  XaridXarajatJavobi,
} from "@/data/purchases/xaridXarajat";
import {
  HUJJATLAR_LIMIT_MAX,
  HUJJATLAR_LIMIT_STANDART,
  XARID_XARAJAT_TOMONLARI,
  type XaridXarajatTomoni,
} from "@/domain/trade/xaridXarajat";
import { bugun } from "../holat";
import { type Hujjat, yozuvTop } from "../ledger";
import { marshrutlar, partiyaTop, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import type { Xojalik } from "../turlar";
import {
  xaridHujjati,
  xaridlar,
  xaridMalumotnomasi,
  xaridQaytarishi,
  yemKirimHujjati,
  yemTurlari,
} from "../views/xarid";
import {
  type PartiyaSarfi,
  partiyaSarfi,
  sarfHujjatlari,
  sarfToifasi,
  sarfXulosasi,
} from "../views/xaridXarajat";
import { mahsulotOqi, qabulOqi, qoldiqBekorla, xaridOqi, xaridQaytar } from "../writes/xarid";
import { yemKirimBekorla, yemKirimTuzat, yemKirimYoz } from "../writes/yemKirimi";
import { notogri, Rad, ruxsatYoq, topilmadi } from "../xato";

/** Purchases, what was received of them and what went back. */
export const xaridMarshrutlari = marshrutlar();

/** Paying a supplier along with a purchase is a right of its own. */
function tolovTalabi(c: Sorov, qabul: unknown): void {
  // A null body, a missing amount and an amount of 0 all pass without the payment right; an amount
  // of 1 already needs it. The parameter is unknown because callers pass different things: the
  // receipt nested in a purchase, or a whole receipt or feed delivery body.
  if ((qabul as { tolanganTiyin?: number } | null | undefined)?.tolanganTiyin)
    talab(c, "taminotchi.tolov:kirim-tolov");
}

/**
 * Finds a purchase within one farm. A document of another kind gets the same "not found" as a
 * cancelled purchase, so the caller can't tell them apart. The feed routes pass true for
 * bekorBilan because they also deal with deliveries that have been cancelled.
 */
function xaridTop(x: Xojalik, id: string | undefined, bekorBilan = false): Hujjat {
  const xarid = yozuvTop(x, "HUJJAT", id);
  if (xarid.turi !== "XARID" || (xarid.bekor && !bekorBilan)) throw topilmadi("Xarid topilmadi");
  return xarid;
}

/** Whoever buys, receives or pays needs what the forms choose from. */
function formaTalabi(c: Sorov): void {
  // Either key is enough, and the refusal comes only when both are absent. The comparison is on
  // whole keys, without the part after the colon that the row checks use.
  const kalitlar = amaldagiRuxsatlar(c.var.kim);
  if (!kalitlar.includes("xarid.yozish") && !kalitlar.includes("taminotchi.tolov")) throw ruxsatYoq();
}

/** A purchase is read by those who see purchases and by those who enter them. */
function korishTalabi(c: Sorov): void {
  // Either of the two rows opens the document, so somebody who enters purchases can read them back
  // without the right to see money.
  if (!qatorMumkin(c.var.kim, "pul.korish:xaridlar") && !qatorMumkin(c.var.kim, "xarid.yozish:xarid"))
    throw ruxsatYoq();
}

xaridMarshrutlari.get("/xaridlar", (c) => {
  talab(c, "pul.korish:xaridlar");
  // Whatever is left of the query after limit and kursor goes to the view as filters, still as
  // strings. The limit is put back as a number.
  const { limit, kursor = null, ...saralash } = c.req.query();
  const soni = Number(limit ?? 50);
  // Number turns "abc" into NaN and "" into 0, and both are refused here, as are "20.5" and "201".
  // Without a limit the page holds 50.
  if (!Number.isInteger(soni) || soni < 1 || soni > 200) throw notogri("Sahifa hajmi noto'g'ri");
  const sorov = { ...saralash, kursor, limit: soni };
  return c.json<XaridlarJavobi>(xaridlar(xojalik(c), c.var.kim, bugun(c.var.holat), sorov));
});

// Has to stay above "/xarid/:id", whose pattern also matches this path and would take
// "malumotnoma" for an id.
xaridMarshrutlari.get("/xarid/malumotnoma", (c) => {
  formaTalabi(c);
  return c.json<XaridMalumotnomasi>(xaridMalumotnomasi(xojalik(c), c.var.kim));
});

xaridMarshrutlari.get("/xarid/qaytarish/:id", (c) => {
  korishTalabi(c);
  const x = xojalik(c);
  const hujjat = yozuvTop(x, "HUJJAT", c.req.param("id"));
  // A return points to its source through hujjatId. Both ends are checked, so a return whose
  // source isn't a purchase is "not found" here.
  const manba = x.daftar.idlar.get(hujjat.hujjatId ?? "") as Hujjat | undefined;
  if (hujjat.turi !== "QAYTARISH" || manba?.turi !== "XARID") throw topilmadi("Qaytarish topilmadi");
  return c.json<XaridQaytarishHujjati>(xaridQaytarishi(c.var.holat, x, hujjat));
});

xaridMarshrutlari.get("/xarid/:id", (c) => {
  korishTalabi(c);
  const x = xojalik(c);
  return c.json<XaridHujjatiJavobi>(xaridHujjati(x, xaridTop(x, c.req.param("id")), bugun(c.var.holat)));
});

xaridMarshrutlari.post("/xarid/mahsulot", async (c) => {
  talab(c, "xarid.yozish:mahsulot");
  const { id, nom, templateKey, ikonka } = mahsulotOqi(yozuvchi(c), await tana<XaridMahsulotiTanasi>(c));
  // A missing icon is sent as null, because JSON would drop an undefined field from the answer.
  return c.json<YangiMahsulotJavobi>({ mahsulot: { id, nom, templateKey, ikonka: ikonka ?? null } });
});

xaridMarshrutlari.post("/xarid", async (c) => {
  talab(c, "xarid.yozish:xarid");
  const t = await tana<XaridTanasi>(c);
  // The receipt is optional within a purchase. Its payment is checked before the writer runs, so a
  // refusal leaves no purchase behind.
  tolovTalabi(c, t.qabul);
  return c.json({ id: xaridOqi(yozuvchi(c), t).id });
});

xaridMarshrutlari.post("/xarid/:id/qabul", async (c) => {
  talab(c, "xarid.yozish:qabul");
  const d = yozuvchi(c);
  // The purchase is looked up in the writer's own farm, d.x, so the document and the entries made
  // for it belong to the same ledger.
  const xarid = xaridTop(d.x, c.req.param("id"));
  const t = await tana<XaridQabulTanasi>(c);
  tolovTalabi(c, t);
  return c.json({ id: qabulOqi(d, xarid, t).id });
});

xaridMarshrutlari.post("/xarid/:id/qaytarish", async (c) => {
  talab(c, "xarid.yozish:qaytarish");
  const d = yozuvchi(c);
  const t = await tana<XaridQaytarishTanasi>(c);
  // Only a return settled in money needs the supplier payment right; other ways of settling pass
  // with the return right alone.
  if (t.usul === "PUL") talab(c, "taminotchi.tolov:qaytarish");
  return c.json({ id: xaridQaytar(d, xaridTop(d.x, c.req.param("id")), t).id });
});

xaridMarshrutlari.post("/xarid/:id/qoldiq-bekor", async (c) => {
  talab(c, "xarid.yozish:buyurtma-bekor");
  const d = yozuvchi(c);
  return c.json({ id: qoldiqBekorla(d, xaridTop(d.x, c.req.param("id")), await tana(c)).id });
});

// ——— Feed ———

xaridMarshrutlari.get("/yem/turlar", (c) => {
  formaTalabi(c);
  return c.json<YemTurlariJavobi>(yemTurlari(xojalik(c), c.var.kim));
});

xaridMarshrutlari.post("/yem/kirim", async (c) => {
  talab(c, "xarid.yozish:yem-kirim");
  const t = await tana<YemKirimTanasi>(c);
  tolovTalabi(c, t);
  return c.json({ id: yemKirimYoz(yozuvchi(c), t).id });
});

xaridMarshrutlari.get("/yem/kirim/:id", (c) => {
  korishTalabi(c);
  const x = xojalik(c);
  const xarid = xaridTop(x, c.req.param("id"), true);
  return c.json<YemKirimHujjatJavobi>(yemKirimHujjati(c.var.holat, x, xarid));
});

xaridMarshrutlari.post("/yem/kirim/:id/tuzatish", async (c) => {
  talab(c, "xarid.tahrir:kirim");
  const d = yozuvchi(c);
  yemKirimTuzat(d, xaridTop(d.x, c.req.param("id"), true), await tana(c));
  return c.json({ ok: true });
});

xaridMarshrutlari.post("/yem/kirim/:id/bekor", async (c) => {
  talab(c, "xarid.bekor:kirim");
  const d = yozuvchi(c);
  yemKirimBekorla(d, xaridTop(d.x, c.req.param("id"), true), await tana(c));
  return c.json({ ok: true });
});

// ——— Where a batch's money goes ———

function soralganSarf(c: Sorov): PartiyaSarfi {
  // Both rights are required here, unlike in korishTalabi, since the answer shows money and the
  // batch together.
  talab(c, "pul.korish:xarid-xarajat");
  talab(c, "broyler.korish:xarid-xarajat");
  const x = xojalik(c);
  const p = partiyaTop(c, x, c.req.query("bogId"));
  return partiyaSarfi(c.var.holat, x, c.var.kim, p, bugun(c.var.holat), c.req.query());
}

function soralganTomon(c: Sorov): XaridXarajatTomoni {
  // Using find gives the value its narrow type without a cast; a missing or unknown side comes out
  // undefined and is refused.
  const tomon = XARID_XARAJAT_TOMONLARI.find((t) => t === c.req.query("tomon"));
  if (!tomon) throw notogri("Xarid yoki xarajatni tanlang");
  return tomon;
}

xaridMarshrutlari.get("/xarid-xarajat/partiya", (c) =>
  c.json<XaridXarajatJavobi>(sarfXulosasi(soralganSarf(c))),
);

xaridMarshrutlari.get("/xarid-xarajat/partiya/ichi", (c) => {
  const javob = sarfToifasi(soralganSarf(c), soralganTomon(c), c.req.query("kalit") ?? "");
  if (!javob) throw topilmadi("Toifa topilmadi");
  return c.json<XaridXarajatIchiJavobi>(javob);
});

xaridMarshrutlari.get("/xarid-xarajat/partiya/hujjatlar", (c) => {
  const limit = Number(c.req.query("limit") ?? HUJJATLAR_LIMIT_STANDART);
  if (!Number.isInteger(limit) || limit < 1 || limit > HUJJATLAR_LIMIT_MAX)
    throw notogri("Sahifa hajmi noto'g'ri");
  // An empty "keyingi=" counts as no cursor and gives the first page, which ?? wouldn't do.
  const keyingi = c.req.query("keyingi") || null;
  const javob = sarfHujjatlari(soralganSarf(c), soralganTomon(c), { keyingi, limit });
  // No result means that the cursor no longer fits the list. The separate code lets a client tell
  // this from a bad request and load from the start.
  if (!javob) throw new Rad(422, "KURSOR_YOQ", "Ro'yxat o'zgardi — boshidan yuklang");
  return c.json<HujjatSahifasi>(javob);
});
