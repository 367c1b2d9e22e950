/*
 * Creates, lists, summarises, renames and archives farms. Farms live in one shared list, and a
 * user's xojaliklar holds the ids that he may see, so creating one has to update both. The money
 * summary serves two purposes: it is an answer of its own, and it decides whether a farm may be
 * archived.
 */
import { qatorMumkin } from "@/access/qator";
import type {
  FermalarJavobi,
  XojalikPuli,
  XojalikXulosasi,
  XojalikYaratildi,
  XojalikYaratishTanasi,
  YangiXojalikTanasi,
} from "@/data/farms/javoblar";
import { qidiruvKaliti } from "@/domain/core/matn";
import { kunlikQaydKutiladimi, partiyaFaolmi } from "@/domain/core/partiya";
import { YONALISH_MOBIL } from "@/domain/core/yonalish";
import { yangiXojalik } from "../ferma";
import { yangiId } from "../id";
import { hamkorHisoblari, hisobQoldigi, type Tomon } from "../ledger";
import { marshrutlar, talab, tana, yoldagiXojalik } from "../muhit";
import { lokatsiyaOqi, matnOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { notogri, Rad } from "../xato";
import { VAQT_MINTAQALARI } from "./sozlama";

export const xojalikMarshrutlari = marshrutlar();

xojalikMarshrutlari.post("/xojaliklar", async (c) => {
  talab(c, "xojalik.boshqarish:yangi");
  const { holat, kim } = c.var;
  const t = await tana<XojalikYaratishTanasi | YangiXojalikTanasi>(c);
  // A name that isn't text becomes empty and is refused on the next line. Trimming comes first, so
  // that "Oqtepa " is recognised as a duplicate of "Oqtepa".
  const nom = typeof t.nom === "string" ? t.nom.trim() : "";
  if (!nom) throw notogri("Xo'jalik nomini kiriting");
  // Names have to be unique only among the caller's own farms that aren't archived. The same name
  // elsewhere is no obstacle and isn't revealed.
  if (holat.xojaliklar.some((x) => kim.xojaliklar.includes(x.id) && !x.arxiv && x.nom === nom))
    throw notogri("Bu nomli xo'jalik bor");
  const kalitlar = Array.isArray(t.yonalishlar) ? t.yonalishlar : [];
  // Goes through the known directions, not the list that was sent: unknown keys and repeats drop
  // out and the order stays fixed. That order matters, since the farm list shows the first
  // direction.
  const yonalishlar = Object.entries(YONALISH_MOBIL)
    .filter(([kalit]) => kalitlar.includes(kalit))
    .map(([, yonalish]) => yonalish);
  if (yonalishlar.length === 0) throw notogri("Yo'nalishni tanlang");
  // A missing time zone means the first in the list, while one that isn't in the list gives
  // undefined and is refused.
  const vaqtMintaqasi = VAQT_MINTAQALARI.find((v) => v === (t.vaqtMintaqasi ?? VAQT_MINTAQALARI[0]));
  if (!vaqtMintaqasi) throw notogri("Vaqt mintaqasini tanlang");
  if ((t.valyuta ?? "UZS") !== "UZS") throw notogri("Valyutani tanlang");
  const id = yangiId();
  // The fields are read before push runs, so if reading one throws, no farm has been added.
  holat.xojaliklar.push(
    yangiXojalik({
      id,
      nom,
      hudud: typeof t.hudud === "string" ? t.hudud : null,
      lokatsiya: lokatsiyaOqi(t.lokatsiya),
      masul: matnOqi(t.masul, 200),
      manzil: matnOqi(t.manzil),
      vaqtMintaqasi,
      rang: typeof t.rang === "string" ? t.rang : null,
      yonalishlar,
      xonaSoni: typeof t.xonaSoni === "number" ? t.xonaSoni : undefined,
    }),
  );
  // What a manager makes belongs to the owners that he works for, too
  const egalar = holat.foydalanuvchilar.filter(
    (f) => f.rol === "EGASI" && f.xojaliklar.some((x) => kim.xojaliklar.includes(x)),
  );
  // An owner who creates a farm is also found among egalar; the Set keeps the id from being added
  // to him twice.
  for (const f of new Set([kim, ...egalar])) f.xojaliklar.push(id);
  return c.json<XojalikYaratildi>({ id });
});

xojalikMarshrutlari.get("/xojaliklar", (c) => {
  const { holat, kim } = c.var;
  const izlanadi = qidiruvKaliti(c.req.query("q") ?? "");
  // The cursor is an offset into the filtered list. With 120 matches and a limit of 50, the
  // cursors sent are "50", "100" and then null.
  const boshi = Number(c.req.query("kursor") ?? 0);
  const oxiri = boshi + Number(c.req.query("limit") ?? 50);
  const mos = holat.xojaliklar.filter(
    (x) => kim.xojaliklar.includes(x.id) && !x.arxiv && qidiruvKaliti(x.nom).includes(izlanadi),
  );
  // Without this right the counts are null, not 0, so that "not allowed to see" doesn't look like
  // "none".
  const sonli = qatorMumkin(kim, "broyler.korish:podalar");
  return c.json<FermalarJavobi>({
    qatorlar: mos.slice(boshi, oxiri).map((x) => {
      const podalar = x.podalar.filter((p) => p.yopilganSana === null).length;
      // Two different counts: batches that are due a daily entry, and further down, batches that
      // are still open. Flocks without a closing date are added to both.
      const faol = x.partiyalar.filter((p) => kunlikQaydKutiladimi(p.bosqich)).length;
      return {
        id: x.id,
        nom: x.nom,
        yonalish: x.yonalishlar[0] ?? null,
        xonaSoni: sonli ? x.xonalar.length : null,
        faolPartiya: sonli ? faol + podalar : null,
        ochiqPartiya: sonli ? x.partiyalar.filter(partiyaFaolmi).length + podalar : null,
        joriy: x.id === c.req.header("x-xojalik-id"),
      };
    }),
    jami: { soni: mos.length },
    keyingiKursor: oxiri < mos.length ? String(oxiri) : null,
  });
});

function xulosa(x: Xojalik): XojalikXulosasi {
  // Debts and advances are added up separately over all partners on one side, so one customer's
  // advance never hides another's debt.
  const jami = (tomon: Tomon, maydon: "qarzTiyin" | "avansTiyin") =>
    [...hamkorHisoblari(x, tomon).values()].reduce((s, h) => s + h[maydon], 0);
  const pul: XojalikPuli = {
    kassaQoldiqTiyin: x.hisoblar.reduce((s, h) => s + hisobQoldigi(x, h.id), 0),
    mijozQarzTiyin: jami("MIJOZ", "qarzTiyin"),
    taminotchiQarzTiyin: jami("TAMINOTCHI", "qarzTiyin"),
    mijozAvansTiyin: jami("MIJOZ", "avansTiyin"),
    taminotchiAvansTiyin: jami("TAMINOTCHI", "avansTiyin"),
  };
  return {
    ...pul,
    xonaSoni: x.xonalar.length,
    ochiqPartiyaSoni: x.partiyalar.filter(partiyaFaolmi).length,
    pulBor: Object.values(pul).some((tiyin) => tiyin !== 0),
  };
}

xojalikMarshrutlari.get("/xojaliklar/:id/xulosa", (c) => c.json<XojalikXulosasi>(xulosa(yoldagiXojalik(c))));

xojalikMarshrutlari.patch("/xojaliklar/:id", async (c) => {
  talab(c, "xojalik.boshqarish:xojalik");
  const x = yoldagiXojalik(c);
  const { nom, rang } = await tana(c);
  // A field that isn't sent stays as it is. A blank name is refused before the colour is touched,
  // so the change is not half made.
  if (typeof nom === "string") {
    if (!nom.trim()) throw notogri("Xo'jalik nomini kiriting");
    x.nom = nom.trim();
  }
  if (typeof rang === "string") x.rang = rang;
  return c.json({});
});

xojalikMarshrutlari.post("/xojaliklar/:id/arxiv", async (c) => {
  talab(c, "xojalik.boshqarish:xojalik");
  const x = yoldagiXojalik(c);
  // Only the boolean true confirms; "true" or 1 is refused.
  if ((await tana(c)).tasdiq !== true) throw notogri("Tasdiqlang");
  // The two counts are taken out so that the 409 carries just the sums, which show what is still
  // to be settled.
  const { xonaSoni: _, ochiqPartiyaSoni: __, pulBor, ...pul } = xulosa(x);
  if (pulBor) throw new Rad(409, "XOJALIK_PUL_BOR", "Avval kassani nolga keltiring va qarzlarni yoping", pul);
  // Archiving sets a flag and deletes nothing. The list and the check for duplicate names skip
  // farms that have it.
  x.arxiv = true;
  return c.json({});
});
