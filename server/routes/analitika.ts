import { PARTIYA_HISOBOT_QATORLARI } from "@/access/qator";
import type { AnalitikaSorovBolimi, VaznRejimiTanasi } from "@/data/analytics/javoblar";
import { analitikaTanlovidan, HAMMASI_BOLIMLARI } from "@/domain/core/analitika";
import { vaznRejimiMi } from "@/domain/core/olchash";
import { kunlikQaydKutiladimi } from "@/domain/core/partiya";
import { bugun } from "../holat";
import { marshrutlar, partiyaTop, podaTop, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import type { Xojalik } from "../turlar";
import { analitikaJavobi } from "../views/analitika";
import type { Birligi } from "../views/kunlik";
import { partiyaKorinishi } from "../views/partiya";
import { partiyaPuli } from "../views/partiyaPuli";
import { notogri, Rad } from "../xato";

/** Charts and their figures. */
export const analitikaMarshrutlari = marshrutlar();

const SOROVLAR: readonly unknown[] = ["hammasi", "soyish", "pul", ...HAMMASI_BOLIMLARI];

function javob(c: Sorov, x: Xojalik, birligi: Birligi) {
  talab(c, "broyler.korish:analitika");
  const { bolim, dan, gacha } = c.req.query();
  const tanlov = analitikaTanlovidan(dan, gacha);
  if ("xato" in tanlov) throw notogri(tanlov.xato);
  if (!SOROVLAR.includes(bolim)) throw notogri("Bo'lim noto'g'ri");
  const hozir = bugun(c.var.holat);
  const umumiy = analitikaJavobi(x, birligi, bolim as AnalitikaSorovBolimi, tanlov, hozir);
  if (bolim !== "pul" || !("partiya" in birligi)) return c.json(umumiy);
  for (const qator of PARTIYA_HISOBOT_QATORLARI) talab(c, qator);
  return c.json({ ...partiyaPuli(x, birligi.partiya, hozir), ...umumiy });
}

analitikaMarshrutlari.get("/broyler/:id/analitika", async (c) => {
  const x = xojalik(c);
  return javob(c, x, { partiya: partiyaTop(c, x) });
});

analitikaMarshrutlari.get("/podalar/:id/analitika", async (c) => {
  const x = xojalik(c);
  return javob(c, x, { poda: podaTop(c, x) });
});

analitikaMarshrutlari.post("/broyler/:id/vazn-rejimi", async (c) => {
  talab(c, "broyler.boshqarish:vazn-rejim");
  const d = yozuvchi(c);
  const p = partiyaTop(c, d.x);
  const { vaznRejimi } = await tana<VaznRejimiTanasi>(c);
  if (!vaznRejimiMi(vaznRejimi)) throw notogri("O'lchash tartibi noto'g'ri");
  if (!kunlikQaydKutiladimi(p.bosqich)) throw new Rad(409, "PARTIYA_YOPIQ", "Partiya yopilgan");
  d.ozgartir(p, { vaznRejimi });
  return c.json({ korinish: partiyaKorinishi(d.x, p, bugun(c.var.holat), c.var.kim) });
});
