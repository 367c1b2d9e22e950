/*
 * Handles layer and parent flocks and the eggs they give: opening and moving flocks, daily
 * records, egg collection, and the sorting and reserving of egg lots. A handler checks the
 * permission, finds the flock or lot within the farm and hands it to a view or a write function.
 * Both collection routes end in the same write, which may yield a lot that the later sorting and
 * reserving work on.
 */
import type { OnaTuxumSonlari, TuxumSonlari, YigimTanasi } from "@/data/layers/javoblar";
import { bugun } from "../holat";
import { begonami } from "../joy";
import { marshrutlar, podaTop, type Sorov, soralganKun, talab, tana, xojalik, yozuvchi } from "../muhit";
import { donaOqi, majburiy } from "../oqish";
import type { Xojalik } from "../turlar";
import { podaKorinishi, podaKunlikQaydi } from "../views/poda";
import { saralanmaganTuxumlar, tuxumPartiyaKorinishi } from "../views/tuxum";
import { podaBirligi } from "../writes/birlik";
import { hodisaYoz, kunlikQayd, yozuvKuni } from "../writes/kunlik";
import { podaKochir, podaOch, xorozYoz } from "../writes/poda";
import { rezervYoz, saralashOqi, tuxumLotiMi, yigimYoz } from "../writes/tuxum";
import { notogri, topilmadi } from "../xato";

/** Layer and parent flocks with their eggs. */
export const podaMarshrutlari = marshrutlar();

/**
 * A lot that holds no eggs, or that begonami marks as foreign to this user, gets the same answer
 * as an unknown id, so the reply does not tell that it exists.
 */
function lotTop(c: Sorov, x: Xojalik) {
  const lot = x.lotlar.find((l) => l.id === c.req.param("lotId") && tuxumLotiMi(x, l));
  if (!lot || begonami(c.var.kim, x, lot.birlikId)) throw topilmadi("Tuxum partiyasi topilmadi");
  return lot;
}

podaMarshrutlari.get("/tuxum/partiyalar", (c) => {
  talab(c, "tuxum.korish:partiyalar");
  return c.json(saralanmaganTuxumlar(xojalik(c), c.var.kim));
});

podaMarshrutlari.get("/tuxum/partiya/:lotId", (c) => {
  talab(c, "tuxum.korish:partiyalar");
  const x = xojalik(c);
  return c.json(tuxumPartiyaKorinishi(x, lotTop(c, x)));
});

podaMarshrutlari.post("/tuxum/partiya/:lotId/saralash", async (c) => {
  talab(c, "tuxum.yigim:saralash");
  const d = yozuvchi(c);
  saralashOqi(d, lotTop(c, d.x), await tana(c));
  return c.json({});
});

podaMarshrutlari.post("/tuxum/partiya/:lotId/rezerv", async (c) => {
  talab(c, "inkubator.taqsimlash:rezerv");
  const d = yozuvchi(c);
  return c.json({ id: rezervYoz(d, lotTop(c, d.x), await tana(c)).id });
});

podaMarshrutlari.post("/podalar", async (c) => {
  talab(c, "poda.boshqarish:ochish");
  return c.json({ id: podaOch(yozuvchi(c), await tana(c)).id });
});

podaMarshrutlari.post("/podalar/:id/kochirish", async (c) => {
  talab(c, "poda.boshqarish:kochirish");
  const d = yozuvchi(c);
  podaKochir(d, podaTop(c, d.x), await tana(c));
  return c.json({});
});

podaMarshrutlari.post("/podalar/:id/xoroz", async (c) => {
  talab(c, "poda.boshqarish:xoroz");
  const d = yozuvchi(c);
  xorozYoz(d, podaTop(c, d.x), await tana(c));
  return c.json({});
});

// Has to stay below /tuxum/partiyalar: this pattern matches that path too, and would take
// "partiyalar" for a flock id.
podaMarshrutlari.get("/tuxum/:id", (c) => {
  talab(c, "tuxum.korish:poda-karta");
  const x = xojalik(c);
  return c.json(podaKorinishi(x, podaTop(c, x), soralganKun(c), bugun(c.var.holat)));
});

podaMarshrutlari.get("/podalar/:id/kunlik-qayd", (c) => {
  talab(c, "tuxum.korish:poda-kunlik");
  const x = xojalik(c);
  return c.json(podaKunlikQaydi(x, podaTop(c, x), soralganKun(c)));
});

podaMarshrutlari.post("/podalar/:id/kunlik-qayd", async (c) => {
  talab(c, "tuxum.yigim:kunlik-qayd");
  const d = yozuvchi(c);
  // The daily writers take what podaBirligi makes of a flock, not the flock itself; the event and
  // collection routes do the same.
  return c.json(kunlikQayd(d, podaBirligi(podaTop(c, d.x)), await tana(c)));
});

podaMarshrutlari.post("/podalar/:id/hodisa", async (c) => {
  talab(c, "tuxum.yigim:hodisa");
  const d = yozuvchi(c);
  return c.json({ id: hodisaYoz(d, podaBirligi(podaTop(c, d.x)), await tana(c)).id });
});

podaMarshrutlari.post("/tuxum/yigim", async (c) => {
  talab(c, "tuxum.yigim:yigim");
  const d = yozuvchi(c);
  const t = await tana<YigimTanasi & TuxumSonlari>(c);
  // The flock comes from the body here, not from the path, so its id is passed to podaTop
  // explicitly.
  const b = podaBirligi(podaTop(c, d.x, String(t.flockId)));
  majburiy(t.yiguvchiUserId, "Yig'uvchini tanlang");
  // The day and all counts are read while the arguments are built, so a missing count stops the
  // request before yigimYoz runs.
  const { lot } = yigimYoz(d, b, {
    sana: yozuvKuni(d, b, t.sana),
    smena: String(t.smena),
    butun: dona(t.butun),
    singan: dona(t.singan),
    brak: dona(t.brak),
  });
  // A collection may leave no lot, and the reply then says null.
  return c.json({ partiyaId: lot?.id ?? null });
});

podaMarshrutlari.post("/tuxum/ona-yigim", async (c) => {
  talab(c, "tuxum.yigim:yigim");
  const d = yozuvchi(c);
  const t = await tana<YigimTanasi & OnaTuxumSonlari>(c);
  const b = podaBirligi(podaTop(c, d.x, String(t.flockId)));
  const inkubatsiyaga = dona(t.inkubatsiyaga);
  majburiy(t.yiguvchiUserId, "Yig'uvchini tanlang");
  // A parent flock's whole eggs are the hatching and the food eggs together: 800 for hatching and
  // 150 for food give butun 950, with the 800 also passed on its own. Broken and rejected eggs
  // come as one number, which goes under singan, so brak is 0.
  const { lot } = yigimYoz(d, b, {
    sana: yozuvKuni(d, b, t.sana),
    smena: String(t.smena),
    butun: inkubatsiyaga + dona(t.oziqOvqatga),
    singan: dona(t.singanBrak),
    brak: 0,
    inkubatsiyaga,
  });
  return c.json({ partiyaId: lot?.id ?? null });
});

/**
 * Tests for null and not for falsiness, so a count of 0 is accepted while a missing one is
 * refused.
 */
function dona(x: unknown): number {
  const soni = donaOqi(x, "Tuxum soni");
  if (soni === null) throw notogri("Tuxum sonini kiriting");
  return soni;
}
