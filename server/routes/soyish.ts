/*
 * Serves slaughter, the weighing scale and meat sales over HTTP. A handler settles the right to
 * act, then hands the request to a view for reading or to a write function for changing, and turns
 * the result into JSON. Views get the farm from xojalik(c), while write functions get a writer
 * from yozuvchi(c). The weighing routes pick the right to ask for from the data itself, because
 * slaughter weighings and sale weighings belong to different rights.
 */
import { qatorMumkin } from "@/access/qator";
import type { GoshtSotuvMalumotnomasi, SoyishTanasi, TortishTanasi } from "@/data/slaughter/javoblar";
import { davrKalitMi } from "@/domain/core/davr";
import { bugun } from "../holat";
import { yozuvTop } from "../ledger";
import { marshrutlar, partiyaTop, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { matnOqi } from "../oqish";
import {
  goshtLotTarixi,
  oziSoyishi,
  savdoTortishlari,
  soyishMalumotnomasi,
  soyishRoyxati,
  soyishTafsiloti,
} from "../views/soyish";
import {
  goshtSot,
  soyishBekorla,
  soyishOch,
  soyishTasdiqla,
  tortishBekorla,
  tortishTuzat,
  tortishYoz,
} from "../writes/soyish";
import { notogri, ruxsatYoq } from "../xato";

/** Slaughter, its scale, and meat. */
export const soyishMarshrutlari = marshrutlar();

soyishMarshrutlari.get("/soyish", (c) => {
  talab(c, "broyler.korish:soyish");
  // Without davr the current month is used: the first seven characters of today's key, so
  // 2025-03-14 gives 2025-03. A key that davrKalitMi refuses ends the request before any list is
  // built.
  const { davr = bugun(c.var.holat).slice(0, 7), holat, kursor, limit } = c.req.query();
  if (!davrKalitMi(davr)) throw notogri("Davr noto'g'ri");
  return c.json(
    soyishRoyxati(xojalik(c), c.var.kim, {
      davr,
      holat,
      boshi: Number(kursor ?? 0),
      limit: Number(limit ?? 50),
    }),
  );
});

// Must stay above "/soyish/:id": routes match in the order they are registered, and the other
// order would take "malumotnoma" for an id.
soyishMarshrutlari.get("/soyish/malumotnoma", (c) => {
  talab(c, "broyler.boshqarish:soyish");
  return c.json(soyishMalumotnomasi(xojalik(c), c.var.kim));
});

/** The scale and the sale of its meat read the slaughter too. */
const KORUVCHILAR = [
  "broyler.korish:soyish",
  "broyler.boshqarish:soyish",
  "broyler.qayd:soyish-tortish",
  "savdo.yozish:sotuv",
];

soyishMarshrutlari.get("/soyish/:id", (c) => {
  // One right out of the list is enough. talab demands a single given right, so the list is tested
  // by hand here.
  if (!KORUVCHILAR.some((q) => qatorMumkin(c.var.kim, q))) throw ruxsatYoq();
  return c.json(soyishTafsiloti(c.var.holat, xojalik(c), c.req.param("id"), c.var.kim));
});

soyishMarshrutlari.post("/soyish", async (c) => {
  talab(c, "broyler.boshqarish:soyish");
  const t = await tana<SoyishTanasi>(c);
  // The money right is asked for just when the body carries an expense. A missing or zero amount
  // needs no more than the slaughter right.
  if (t.xarajatTiyin) talab(c, "pul.korish:soyish-xarajat");
  const d = yozuvchi(c);
  return c.json({ id: soyishOch(d, partiyaTop(c, d.x, matnOqi(t.broilerBatchId) ?? ""), t).id });
});

soyishMarshrutlari.post("/soyish/:id/tasdiq", async (c) => {
  talab(c, "broyler.boshqarish:soyish");
  const d = yozuvchi(c);
  // The slaughter is looked up for this user before the body is read, since arguments are
  // evaluated from left to right.
  soyishTasdiqla(d, oziSoyishi(d.x, c.var.kim, c.req.param("id")), await tana(c));
  return c.json({});
});

soyishMarshrutlari.post("/soyish/:id/bekor", async (c) => {
  talab(c, "broyler.boshqarish:soyish");
  const d = yozuvchi(c);
  // This right is passed on as a flag instead of being demanded, so a user without it still
  // reaches soyishBekorla, with false.
  const qaytaradi = qatorMumkin(c.var.kim, "xarajat.yozish:soyish-qaytarish");
  soyishBekorla(d, oziSoyishi(d.x, c.var.kim, c.req.param("id")), await tana(c), qaytaradi);
  return c.json({});
});

// ——— The scale ———

const taroziQatori = (savdo: boolean) => (savdo ? "savdo.yozish:sotuv" : "broyler.qayd:soyish-tortish");

/** Whoever may weigh there may also mend. */
function tortishTalabi(c: Sorov, id: string): void {
  // A weighing whose birlikId differs from its lotId counts as a sale weighing. With birlikId A
  // and lotId A the slaughter scale right is asked for; with birlikId S and lotId A it is the sale
  // right.
  const { birlikId, lotId } = yozuvTop(xojalik(c), "TORTISH", id);
  talab(c, taroziQatori(birlikId !== lotId));
}

soyishMarshrutlari.get("/tortish/savdo/:id", (c) => {
  talab(c, "savdo.yozish:sotuv");
  return c.json(savdoTortishlari(c.var.holat, xojalik(c), c.req.param("id"), c.req.query("mahsulot")));
});

soyishMarshrutlari.post("/tortish", async (c) => {
  const t = await tana<TortishTanasi>(c);
  // The right depends on kontekst, so the body has to be read first. Any value other than "SAVDO"
  // asks for the slaughter scale right.
  talab(c, taroziQatori(t.kontekst === "SAVDO"));
  return c.json({ id: tortishYoz(yozuvchi(c), t).id });
});

soyishMarshrutlari.post("/tortish/:id/tuzatish", async (c) => {
  tortishTalabi(c, c.req.param("id"));
  return c.json({ id: tortishTuzat(yozuvchi(c), c.req.param("id"), await tana(c)).id });
});

soyishMarshrutlari.post("/tortish/:id/bekor", async (c) => {
  tortishTalabi(c, c.req.param("id"));
  tortishBekorla(yozuvchi(c), c.req.param("id"), await tana(c));
  return c.json({});
});

// ——— Meat ———

soyishMarshrutlari.get("/savdo", (c) => {
  talab(c, "savdo.yozish:sotuv");
  const x = xojalik(c);
  // Closed cash accounts are left out of the choice, while customers are sent unfiltered, with nom
  // renamed to ism.
  return c.json<GoshtSotuvMalumotnomasi>({
    mijozlar: x.mijozlar.map(({ id, nom }) => ({ id, ism: nom })),
    kassalar: x.hisoblar.filter((h) => h.active).map(({ id, nom }) => ({ id, nom })),
  });
});

soyishMarshrutlari.post("/gosht/sotuv", async (c) => {
  talab(c, "savdo.yozish:sotuv");
  return c.json({ id: goshtSot(yozuvchi(c), await tana(c)).id });
});

soyishMarshrutlari.get("/gosht/lot/:id/:qism", (c) => {
  talab(c, "broyler.korish:gosht-lot");
  const { id, qism } = c.req.param();
  return c.json(goshtLotTarixi(c.var.holat, xojalik(c), c.var.kim, id, qism));
});
