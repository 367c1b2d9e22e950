/*
 * Records the expenses of a farm, manages their categories and serves the lists and statistics
 * drawn from them. Reads go to view functions with the farm, and changes go through the writer
 * that yozuvchi(c) gives, whose ozgartir updates stored records. A new expense passes through a
 * fixed order: rights, day, amount, supplier, document and last the details of its calculation.
 * Reading, correcting or cancelling one document starts with hujjatTop, which makes sure that it
 * is an expense.
 */
import type {
  OylikJavobi,
  OylikTanasi,
  ToifaNomiTanasi,
  ToifaSozlashJavobi,
  ToifaSozlashTanasi,
  XarajatHujjatJavobi,
  XarajatHujjatlariJavobi,
  XarajatKatalogi,
  XarajatStatJavobi,
  XarajatTanasi,
  YangiToifaJavobi,
} from "@/data/expenses/javoblar";
import { davrKalitMi, XARAJAT_HISOBLASHLARI, xarajatJami, xarajatJamiXatosi } from "@/domain/core/davr";
import { toifaNomiTozala } from "@/domain/core/shablonlar";
import { toifaBoshqaruvi, toifaYashirishXatosi } from "@/domain/trade/toifaBoshqaruvi";
import { taminotchiPuliBormi, yangiTaminotchiBormi } from "@/domain/trade/tuzatish";
import { bugun } from "../holat";
import { type Hujjat, yozuvTop } from "../ledger";
import { marshrutlar, sorovi, talab, tana, xojalik, yozuvchi } from "../muhit";
import { donaOqi, type Kelgan, kunOqi, matnOqi, sanaOqi, tiyinOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import {
  ishlatilganToifalar,
  oyliklar,
  toifalari,
  type XarajatTafsiloti,
  xarajatHujjati,
  xarajatHujjatlari,
  xarajatKatalogi,
  xarajatStatistikasi,
} from "../views/xarajat";
import { bogOqi } from "../writes/birlik";
import { xarajatYoz } from "../writes/hujjat";
import { taminotchiOqi, tolovOqi } from "../writes/kelish";
import { toifaYarat, xarajatBekorla, xarajatTuzat } from "../writes/xarajat";
import { notogri, topilmadi } from "../xato";

/** Expenses and their categories. */
export const xarajatMarshrutlari = marshrutlar();

// The fixed GET paths under "/xarajat/" have to be registered before "/xarajat/:id" near the end;
// below it, "katalog" would be looked up as a document id.
xarajatMarshrutlari.get("/xarajat/katalog", (c) => {
  talab(c, "xarajat.yozish:xarajat");
  return c.json<XarajatKatalogi>(xarajatKatalogi(c.var.holat, xojalik(c), c.var.kim, bugun(c.var.holat)));
});

xarajatMarshrutlari.get("/xarajat/statistika", (c) => {
  talab(c, "pul.korish:xarajat");
  return c.json<XarajatStatJavobi>(xarajatStatistikasi(xojalik(c), c.var.kim, sorovi(c)));
});

xarajatMarshrutlari.get("/xarajat/hujjatlar", (c) => {
  talab(c, "pul.korish:xarajat");
  return c.json<XarajatHujjatlariJavobi>(xarajatHujjatlari(xojalik(c), sorovi(c)));
});

xarajatMarshrutlari.get("/xarajat/oylik", (c) => {
  talab(c, "pul.korish:xarajat");
  return c.json<OylikJavobi>(oyliklar(c.var.holat, xojalik(c), c.var.kim, sorovi(c)));
});

xarajatMarshrutlari.get("/xarajat/toifa-sozlash", (c) => {
  const { toifalar } = toifaBoshqaruvi(
    toifalari(xojalik(c)),
    ishlatilganToifalar(xojalik(c), bugun(c.var.holat)),
  );
  return c.json<ToifaSozlashJavobi>({ toifalar });
});

xarajatMarshrutlari.patch("/xarajat/toifa-sozlash", async (c) => {
  talab(c, "xarajat.toifa:sozlash");
  const d = yozuvchi(c);
  const { toifalar } = await tana<ToifaSozlashTanasi>(c);
  if (!Array.isArray(toifalar)) throw notogri("Toifalarni tanlang");
  // Object turns each element into an object, so a null in the list becomes {} and can be taken
  // apart below. Its id is then undefined, and the request ends with "not found" instead of a type
  // error.
  const ozgarganlar: Kelgan<ToifaSozlashTanasi["toifalar"][number]>[] = toifalar.map(Object);
  for (const { id, yashirin, tartib } of ozgarganlar) {
    // The list is read afresh on each pass so that the check can take earlier changes of the same
    // request into account. When two categories are hidden together, the second is judged with the
    // first already hidden.
    const hammasi = toifalari(d.x);
    const toifa = hammasi.find((t) => t.id === id);
    if (!toifa) throw topilmadi("Toifa topilmadi");
    const xato = toifaYashirishXatosi(toifa, hammasi, yashirin === true);
    if (xato) throw notogri(xato);
    // The change goes to the entry in d.x.toifalar, found by the same id, and not to the row that
    // the view returned.
    d.ozgartir(d.x.toifalar.find((t) => t.id === id)!, {
      yashirin: yashirin === true,
      tartib: Number(tartib),
    });
  }
  return c.json({ ok: true });
});

xarajatMarshrutlari.post("/xarajat/toifa", async (c) => {
  talab(c, "xarajat.toifa:yangi");
  const { ota, quyi } = toifaYarat(yozuvchi(c), await tana(c));
  // Picks three fields by name, so that anything else kept on a category stays out of the answer.
  const qismi = ({ id, nom, ikonka }: typeof ota) => ({ id, nom, ikonka });
  return c.json<YangiToifaJavobi>({ ota: qismi(ota), quyi: qismi(quyi) });
});

xarajatMarshrutlari.post("/xarajat/toifa/:id", async (c) => {
  talab(c, "xarajat.toifa:nom");
  const d = yozuvchi(c);
  const toifa = d.x.toifalar.find((t) => t.id === c.req.param("id"));
  if (!toifa) throw topilmadi("Toifa topilmadi");
  // The cleaner returns either an error text or the tidied name, and it is the tidied name that
  // gets stored.
  const nom = toifaNomiTozala((await tana<ToifaNomiTanasi>(c)).nom);
  if (!nom.ok) throw notogri(nom.xato);
  d.ozgartir(toifa, { nom: nom.nom });
  return c.json({ id: toifa.id, nom: toifa.nom });
});

xarajatMarshrutlari.post("/xarajat", async (c) => {
  talab(c, "xarajat.yozish:xarajat");
  const d = yozuvchi(c);
  const t = await tana<XarajatTanasi & OylikTanasi>(c);
  // Two more rights depend on what the body holds: one when money for a supplier is involved, one
  // when a new partner is to be added. Both are demanded before any write function is called.
  if (taminotchiPuliBormi("xarajat", t)) talab(c, "taminotchi.tolov:xarajat-tolov");
  if (yangiTaminotchiBormi(t)) talab(c, "hamkor.boshqarish:kontragent");
  const sana = kunOqi(t.sana, d.lahza);
  // An unknown or missing method counts as "JAMI" and is not refused.
  const hisoblash = XARAJAT_HISOBLASHLARI.find((h) => h === t.hisoblash) ?? "JAMI";
  const kirim = {
    jamiTiyin: tiyinOqi(t.jamiTiyin),
    miqdor: donaOqi(t.miqdor),
    birlikNarxTiyin: tiyinOqi(t.birlikNarxTiyin),
  };
  // The error text and the sum are worked out from the same input. The text takes precedence, and
  // a null sum without a text still stops the request, so summaTiyin is a number from here on.
  const xato = xarajatJamiXatosi(hisoblash, kirim);
  const summaTiyin = xarajatJami(hisoblash, kirim);
  if (xato || summaTiyin === null) throw notogri(xato ?? "Summani kiriting");
  // This call gets the writer and the form of a new partner, so it stands after the amount checks:
  // a refused sum never reaches it.
  const taminotchiId = taminotchiOqi(d, t.supplierId, t.yangiKontragent);
  // A davr that is not a valid period key is stored as null and does not fail the request, unlike
  // a bad amount.
  const hujjat = xarajatYoz(d, {
    sana,
    summaTiyin,
    toifaId: matnOqi(t.toifaId) ?? "",
    birlikId: bogOqi(d.x, t.bog),
    taminotchiId,
    xodimId: matnOqi(t.xodimUserId),
    davr: davrKalitMi(t.davr) ? t.davr : null,
    muddat: sanaOqi(t.muddat),
    izoh: matnOqi(t.izoh),
    tolovlar: tolovOqi(t.tolanganTiyin, t.kassaId),
  });
  const { miqdor, birlikNarxTiyin } = kirim;
  // xarajatYoz is not given the way the sum was reached, so the method, quantity and unit price
  // are attached to the finished document. satisfies checks their shape against what the views
  // read.
  d.ozgartir(hujjat, { tafsilot: { hisoblash, miqdor, birlikNarxTiyin } satisfies XarajatTafsiloti });
  return c.json({ id: hujjat.id });
});

function hujjatTop(x: Xojalik, id: string): Hujjat {
  const hujjat = yozuvTop(x, "HUJJAT", id);
  // The lookup finds documents of any kind, so the kind is tested here. An id of another kind is
  // answered as "not found", which keeps such documents out of reach of the three routes below.
  if (hujjat.turi !== "XARAJAT") throw topilmadi("Hujjat topilmadi");
  return hujjat;
}

xarajatMarshrutlari.get("/xarajat/:id", (c) => {
  talab(c, "pul.korish:xarajat");
  const x = xojalik(c);
  return c.json<XarajatHujjatJavobi>(xarajatHujjati(c.var.holat, x, hujjatTop(x, c.req.param("id"))));
});

xarajatMarshrutlari.post("/xarajat/:id/tuzatish", async (c) => {
  talab(c, "xarajat.tahrir:hujjat");
  const d = yozuvchi(c);
  // The document is taken from d.x, the farm of the writer itself, so that the writer changes a
  // record that belongs to it. The lookup also comes before the body is read, so a wrong id fails
  // first.
  xarajatTuzat(c.var.holat, d, hujjatTop(d.x, c.req.param("id")), await tana(c));
  return c.json({ ok: true });
});

xarajatMarshrutlari.post("/xarajat/:id/bekor", async (c) => {
  talab(c, "xarajat.bekor:hujjat");
  const d = yozuvchi(c);
  xarajatBekorla(c.var.holat, d, hujjatTop(d.x, c.req.param("id")), await tana(c));
  return c.json({ ok: true });
});
