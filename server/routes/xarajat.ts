import type { ToifaSozlashJavobi, XarajatKatalogi } from "@/data/expenses/javoblar";
import { davrKalitMi, XARAJAT_HISOBLASHLARI, xarajatJami, xarajatJamiXatosi } from "@/domain/core/davr";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { sanaKaliti } from "@/domain/core/sana";
import { OYLIK_KALITI, toifaNomiTozala } from "@/domain/core/shablonlar";
import {
  type BoshqariladiganToifa,
  toifaBoshqaruvi,
  toifaYashirishXatosi,
} from "@/domain/trade/toifaBoshqaruvi";
import { marshrutlar, talab, tana, xojalik, yozuvchi } from "../muhit";
import { donaOqi, matnOqi, sanaOqi, tiyinOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { pulHisoblari } from "../views/pul";
import { xarajatYoz } from "../writes/hujjat";
import { taminotchiOqi } from "../writes/kelish";
import { notogri, topilmadi } from "../xato";

/** Expenses and their categories. */
export const xarajatMarshrutlari = marshrutlar();

/** So many sub-categories count as in frequent use. */
const KOP_SONI = 6;

xarajatMarshrutlari.get("/xarajat/katalog", (c) => {
  talab(c, "xarajat.yozish:xarajat");
  const x = xojalik(c);
  const soni = new Map<string, number>();
  for (const h of x.daftar.hujjatlar)
    if (h.turi === "XARAJAT" && h.toifaId) soni.set(h.toifaId, (soni.get(h.toifaId) ?? 0) + 1);
  const { hisoblar } = pulHisoblari(x, c.var.kim);
  return c.json<XarajatKatalogi>({
    toifalar: x.toifalar
      .filter((t) => t.parentId === null)
      .map((t) => ({
        id: t.id,
        nom: t.nom,
        oylikmi: t.templateKey === OYLIK_KALITI,
        quyi: x.toifalar
          .filter((q) => q.parentId === t.id)
          .map(({ id, nom, templateKey, ikonka }) => ({ id, nom, templateKey, ikonka })),
      })),
    kop: [...soni.keys()].sort((a, b) => soni.get(b)! - soni.get(a)!).slice(0, KOP_SONI),
    boglar: [
      { turi: "UMUMIY", nom: "Umumiy" },
      ...x.partiyalar
        .filter(partiyaFaolmi)
        .map((p) => ({ turi: "BROYLER" as const, id: p.id, nom: p.nom ?? p.kod })),
      ...x.podalar
        .filter((f) => f.yopilganSana === null)
        .map((f) => ({ turi: "PODA" as const, id: f.id, nom: f.nom ?? f.kod, podaTuri: f.turi })),
    ],
    kassalar: hisoblar.filter((h) => h.active).map(({ id, nom, qoldiqTiyin }) => ({ id, nom, qoldiqTiyin })),
    hamkorlar: x.taminotchilar.map(({ id, nom }) => ({ id, nom })),
    odamlar: c.var.holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .map(({ id, ism }) => ({ id, ism })),
    yashirinSoni: 0,
  });
});

/** The farm's categories with their place and whether they are hidden. */
const toifalari = (x: Xojalik): BoshqariladiganToifa[] =>
  x.toifalar.map((t, i) => ({ ...t, yashirin: t.yashirin ?? false, tartib: t.tartib ?? i }));

xarajatMarshrutlari.get("/xarajat/toifa-sozlash", (c) => {
  const { toifalar } = toifaBoshqaruvi(toifalari(xojalik(c)), []);
  return c.json<ToifaSozlashJavobi>({ toifalar });
});

xarajatMarshrutlari.patch("/xarajat/toifa-sozlash", async (c) => {
  talab(c, "xarajat.toifa:sozlash");
  const d = yozuvchi(c);
  const { toifalar } = await tana(c);
  if (!Array.isArray(toifalar)) throw notogri("Toifalarni tanlang");
  for (const { id, yashirin, tartib } of toifalar.map(Object)) {
    const hammasi = toifalari(d.x);
    const toifa = hammasi.find((t) => t.id === id);
    if (!toifa) throw topilmadi("Toifa topilmadi");
    const xato = toifaYashirishXatosi(toifa, hammasi, yashirin === true);
    if (xato) throw notogri(xato);
    d.ozgartir(d.x.toifalar.find((t) => t.id === id)!, {
      yashirin: yashirin === true,
      tartib: Number(tartib),
    });
  }
  return c.json({ ok: true });
});

xarajatMarshrutlari.post("/xarajat/toifa/:id", async (c) => {
  talab(c, "xarajat.toifa:nom");
  const d = yozuvchi(c);
  const toifa = d.x.toifalar.find((t) => t.id === c.req.param("id"));
  if (!toifa) throw topilmadi("Toifa topilmadi");
  const nom = toifaNomiTozala((await tana(c)).nom);
  if (!nom.ok) throw notogri(nom.xato);
  d.ozgartir(toifa, { nom: nom.nom });
  return c.json({ id: toifa.id, nom: toifa.nom });
});

xarajatMarshrutlari.post("/xarajat", async (c) => {
  talab(c, "xarajat.yozish:xarajat");
  const d = yozuvchi(c);
  const t = await tana(c);
  const bugun = sanaKaliti(d.lahza);
  const sana = sanaOqi(t.sana) ?? bugun;
  if (sana > bugun) throw notogri("Kelgusi kunga yozib bo'lmaydi");
  const hisoblash = XARAJAT_HISOBLASHLARI.find((h) => h === t.hisoblash) ?? "JAMI";
  const kirim = {
    jamiTiyin: tiyinOqi(t.jamiTiyin),
    miqdor: donaOqi(t.miqdor),
    birlikNarxTiyin: tiyinOqi(t.birlikNarxTiyin),
  };
  const xato = xarajatJamiXatosi(hisoblash, kirim);
  const summaTiyin = xarajatJami(hisoblash, kirim);
  if (xato || summaTiyin === null) throw notogri(xato ?? "Summani kiriting");
  const bog = (t.bog ?? {}) as { turi?: string; id?: string };
  const birlikId = bog.turi === "BROYLER" || bog.turi === "PODA" ? (bog.id ?? null) : null;
  if (birlikId !== null && ![...d.x.partiyalar, ...d.x.podalar].some((b) => b.id === birlikId))
    throw notogri("Partiya yoki poda topilmadi");
  const taminotchiId = taminotchiOqi(d, t.supplierId, t.yangiKontragent);
  const tolangan = tiyinOqi(t.tolanganTiyin) ?? 0;
  const { id } = xarajatYoz(d, {
    sana,
    summaTiyin,
    toifaId: matnOqi(t.toifaId) ?? "",
    birlikId,
    taminotchiId,
    xodimId: matnOqi(t.xodimUserId),
    davr: davrKalitMi(t.davr) ? t.davr : null,
    muddat: sanaOqi(t.muddat),
    izoh: matnOqi(t.izoh),
    tolovlar: tolangan > 0 ? [{ hisobId: matnOqi(t.kassaId) ?? "", summaTiyin: tolangan }] : [],
  });
  return c.json({ id });
});
