/*
 * Creates a farm from a posted form and answers with its id. Both lists are pushed to directly,
 * without the ledger's undo, so the checks that refuse a request come before the first push.
 */
import type { XojalikYaratildi } from "@/data/xojalik/javoblar";
import { YONALISH_MOBIL } from "@/domain/core/yonalish";
import { yangiXojalik } from "../ferma";
import { yangiId } from "../holat";
import { marshrutlar, talab, tana } from "../muhit";
import { notogri } from "../xato";

export const xojalikMarshrutlari = marshrutlar();

xojalikMarshrutlari.post("/xojaliklar", async (c) => {
  talab(c, "xojalik.boshqarish:yangi");
  const { holat, kim } = c.var;
  const t = await tana(c);
  const nom = typeof t.nom === "string" ? t.nom.trim() : "";
  if (!nom) throw notogri("Xo'jalik nomini kiriting");
  if (holat.xojaliklar.some((x) => kim.xojaliklar.includes(x.id) && !x.arxiv && x.nom === nom))
    throw notogri("Bu nomli xo'jalik bor");
  const kalitlar = Array.isArray(t.yonalishlar) ? t.yonalishlar : [];
  // Walks the table, not the request: unknown keys drop out, a key sent twice counts once, and the
  // order is the table's.
  const yonalishlar = Object.entries(YONALISH_MOBIL)
    .filter(([kalit]) => kalitlar.includes(kalit))
    .map(([, yonalish]) => yonalish);
  if (yonalishlar.length === 0) throw notogri("Yo'nalishni tanlang");
  // Drawn first because the house ids are built on it: "abc" with two houses gives "abc-x1" and
  // "abc-x2".
  const id = yangiId();
  const xonaSoni = typeof t.xonaSoni === "number" ? t.xonaSoni : 0;
  holat.xojaliklar.push(
    yangiXojalik({
      id,
      nom,
      hudud: typeof t.hudud === "string" ? t.hudud : null,
      rang: typeof t.rang === "string" ? t.rang : null,
      yonalishlar,
      xonalar: Array.from({ length: xonaSoni }, (_, i) => ({
        id: `${id}-x${i + 1}`,
        nom: `${i + 1}-xona`,
        sigim: null,
      })),
    }),
  );
  // Without this the farm lookups would refuse the new farm to its own creator.
  kim.xojaliklar.push(id);
  return c.json<XojalikYaratildi>({ id });
});
