import { analitikaTanlovidan } from "@/domain/core/analitika";
import { bugun } from "../holat";
import { marshrutlar, partiyaTop, talab, xojalik } from "../muhit";
import { partiyaPuli } from "../views/partiyaPuli";
import { samaradorlikJavobi } from "../views/samaradorlik";
import { vaznAnalitikasi } from "../views/vaznAnalitikasi";
import { notogri } from "../xato";

/** Charts and their figures. */
export const analitikaMarshrutlari = marshrutlar();

// The batch's money; the other sections have routes of their own
analitikaMarshrutlari.get("/broyler/:id/analitika", async (c, keyingi) => {
  if (c.req.query("bolim") !== "pul") return keyingi();
  for (const qator of ["broyler.korish:analitika", "pul.korish:partiya-hisobot", "pul.korish:summalar"])
    talab(c, qator);
  const x = xojalik(c);
  return c.json(partiyaPuli(x, partiyaTop(c, x), bugun(c.var.holat)));
});

analitikaMarshrutlari.get("/broyler/:id/analitika", (c, keyingi) => {
  if (c.req.query("bolim") !== "vazn") return keyingi();
  talab(c, "broyler.korish:analitika");
  const tanlov = analitikaTanlovidan(c.req.query("dan"), c.req.query("gacha"));
  if ("xato" in tanlov) throw notogri(tanlov.xato);
  const x = xojalik(c);
  return c.json(vaznAnalitikasi(x, partiyaTop(c, x), bugun(c.var.holat), tanlov));
});

analitikaMarshrutlari.get("/statistika/samaradorlik", async (c, keyingi) => {
  const partiya = c.req.query("partiya");
  if (partiya === undefined) return keyingi();
  talab(c, "broyler.korish:analitika");
  const x = xojalik(c);
  return c.json(samaradorlikJavobi(x, [partiyaTop(c, x, partiya)], bugun(c.var.holat)));
});
