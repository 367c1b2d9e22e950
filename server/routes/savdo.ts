/*
 * Takes in sales, their edits, voidings and returns, reports on them by period, day and customer,
 * and keeps the kinds of goods that a farm adds itself. Documents are reached through two lookups,
 * one that checks the kind and one that also checks whether the user may see the sale. Writes go
 * through a writer on the farm, and period reports share one reading of the query. Report replies
 * pass through pulsiz with the current user before they are sent.
 */
import { qatorMumkin } from "@/access/qator";
import type { SotuvBekorJavobi } from "@/data/sales/javoblar";
import { GOSHT_MAHSULOTLARI } from "@/domain/core/soyish";
import { sotishXatosi } from "@/domain/trade/buyurtma";
import {
  SAVDO_MAHSULOT_BIRLIKLARI,
  SAVDO_MAHSULOT_TOIFASI,
  savdoTabTemplateKey,
  savdoTurNomiXatosi,
} from "@/domain/trade/savdo";
import { bugun } from "../holat";
import { yangiId } from "../id";
import { type Hujjat, ortgaQaytar, type Yozuvchi, yozuvTop } from "../ledger";
import { marshrutlar, partiyaTop, type Sorov, soralganKun, talab, tana, xojalik, yozuvchi } from "../muhit";
import { matnOqi, sanaOqi } from "../oqish";
import type { Mahsulot, Xojalik } from "../turlar";
import { summalarOchiq } from "../views/pul";
import {
  boshManbalar,
  kunBoshi,
  kunHisoboti,
  kunJavobi,
  mijozJavobi,
  pulsiz,
  qaytarishHujjati,
  type SavdoSorovi,
  savdoBekorHolati,
  savdoHujjati,
  savdoMalumotnomasi,
  savdoOchiqmi,
  savdoTarixi,
  xulosaJavobi,
} from "../views/savdo";
import {
  savdoBekorla,
  savdoIziniOl,
  savdoQaytar,
  savdoSababi,
  savdoTahririniTekshir,
  savdoTahrirla,
  savdoYoz,
} from "../writes/savdo";
import { notogri, ruxsatYoq, topilmadi } from "../xato";

/** Sales and returns. */
export const savdoMarshrutlari = marshrutlar();

/**
 * Sales and returns are both ledger documents, so an id of the wrong kind is answered as not
 * found.
 */
function hujjatTop(x: Xojalik, turi: "SAVDO" | "QAYTARISH", id: string | null | undefined): Hujjat {
  const hujjat = yozuvTop(x, "HUJJAT", id);
  if (hujjat.turi !== turi) throw topilmadi("Hujjat topilmadi");
  return hujjat;
}

/**
 * The id defaults to the one in the path; a caller that has it from elsewhere passes it in. A sale
 * the user may not see gets the same answer as one that does not exist.
 */
function savdoTop(c: Sorov, x: Xojalik, id: string | null | undefined = c.req.param("id")): Hujjat {
  const hujjat = hujjatTop(x, "SAVDO", id);
  if (!savdoOchiqmi(x, c.var.kim, hujjat)) throw topilmadi("Hujjat topilmadi");
  return hujjat;
}

// ——— A new sale ———

savdoMarshrutlari.get("/savdo/malumotnoma", (c) => {
  const kim = c.var.kim;
  // Orders and customers' eggs are taken in by people who sell nothing
  const qatorlar = ["savdo.yozish:sotuv", "savdo.yozish:buyurtma", "inkubator.boshqarish:mijoz-tuxum"];
  if (!qatorlar.some((q) => qatorMumkin(kim, q))) throw ruxsatYoq();
  const x = xojalik(c);
  const tahrir = c.req.query("tahrir");
  if (!tahrir) return c.json(savdoMalumotnomasi(x, kim));
  // What the sale itself holds is free to it: looked at with the sale taken back, which is then undone
  const hujjat = savdoTop(c, x, tahrir);
  savdoTahririniTekshir(x, hujjat);
  const { ortga } = x.daftar;
  // Emptying the undo list in place keeps the earlier entries aside, so that ortgaQaytar below
  // takes back only the trial removal of this sale.
  const boshqaYozuvniki = ortga.splice(0);
  try {
    savdoIziniOl(yozuvchi(c), hujjat, null);
    return c.json(savdoMalumotnomasi(x, kim, hujjat));
  } finally {
    // Runs even if the view throws, so the sale is put back either way. The undo must come before
    // the saved entries return to the list, or it would reach them too. There is no await between
    // removal and undo, so no other request can see the farm without the sale.
    ortgaQaytar(x);
    ortga.push(...boshqaYozuvniki);
  }
});

/** What open orders hold back is sold to nobody else, in however many lines. */
function rezervniTekshir(boshlar: ReturnType<typeof boshManbalar>, { qatorlar }: Hujjat): void {
  // Sums all lines of a source before comparing, so splitting a sale does not get round the limit.
  // Amounts are in thousandths: two lines of 40 and 60 birds from one batch make 100000, which is
  // held against boshMing.
  for (const m of boshlar) {
    // Skipped are sources without a limit, those tied to a lot, and those that are neither eggs
    // nor a batch.
    if (m.boshMing === null || m.lotId || (m.turi !== "TUXUM" && !m.broilerBatchId)) continue;
    const ming = qatorlar.reduce((jami, q) => {
      if (m.turi === "TUXUM") return q.mahsulotId === m.productId ? jami + (q.ming ?? 0) : jami;
      return q.birlikId === m.broilerBatchId ? jami + (q.bosh ?? 0) * 1000 : jami;
    }, 0);
    const xato = ming > 0 ? sotishXatosi(m.boshMing, ming, m.nom) : null;
    if (xato) throw notogri(xato);
  }
}

savdoMarshrutlari.post("/savdo", async (c) => {
  talab(c, "savdo.yozish:sotuv");
  const d = yozuvchi(c);
  // The free amounts must be read before the sale is written; afterwards they would already be
  // short by the sale itself, and it would be counted twice.
  const boshlar = boshManbalar(d.x);
  const hujjat = savdoYoz(d, await tana(c));
  rezervniTekshir(boshlar, hujjat);
  return c.json({ id: hujjat.id });
});

savdoMarshrutlari.get("/savdo/kun-bosh", (c) => {
  talab(c, "savdo.yozish:sotuv");
  return c.json(kunBoshi(xojalik(c), soralganKun(c)));
});

// ——— The sales of a period ———

function sorov(c: Sorov, x: Xojalik): SavdoSorovi {
  const { partiya, dan, gacha } = c.req.query();
  // Without a batch in the query the report covers no particular one, while a given batch must
  // pass partiyaTop.
  return {
    kim: c.var.kim,
    partiya: partiya ? partiyaTop(c, x, partiya) : null,
    dan: sanaOqi(dan),
    gacha: sanaOqi(gacha),
    bugun: bugun(c.var.holat),
  };
}

savdoMarshrutlari.get("/savdo/xulosa", (c) => {
  talab(c, "savdo.yozish:xulosa");
  const x = xojalik(c);
  // Passed on as a flag and not demanded: the summary opens without the customers permission too.
  const ochiq = qatorMumkin(c.var.kim, "savdo.yozish:mijozlar");
  return c.json(pulsiz(c.var.kim, xulosaJavobi(x, sorov(c, x), ochiq)));
});

savdoMarshrutlari.get("/savdo/kun", (c) => {
  talab(c, "savdo.yozish:xulosa");
  const x = xojalik(c);
  return c.json(pulsiz(c.var.kim, kunJavobi(x, sorov(c, x), soralganKun(c))));
});

savdoMarshrutlari.get("/savdo/kun-hisobot", (c) => {
  talab(c, "savdo.yozish:kun-hisobot");
  const x = xojalik(c);
  // With no date in the query the view receives null and not a day chosen by soralganKun.
  const sana = c.req.query("sana") ? soralganKun(c) : null;
  const ochiq = summalarOchiq(c.var.kim);
  return c.json(pulsiz(c.var.kim, kunHisoboti(x, sorov(c, x), sana, ochiq)));
});

savdoMarshrutlari.get("/savdo/mijoz/:id", (c) => {
  talab(c, "savdo.yozish:mijozlar");
  const x = xojalik(c);
  // Editing voids as well as writes, so the flag needs both permissions, the same two that the
  // edit route demands.
  const tahrir = ["savdo.yozish:sotuv", "savdo.bekor:sotuv"].every((q) => qatorMumkin(c.var.kim, q));
  const javob = mijozJavobi(x, sorov(c, x), c.req.param("id"), tahrir);
  if (!javob) throw topilmadi("Mijoz topilmadi");
  const boshi = Number(c.req.query("kursor") ?? 0);
  // With 250 documents, cursor 100 and limit 100 give items 100 to 199 and the next cursor "200".
  // The page after that ends at 300, past the last one, so its next cursor is null.
  const oxiri = boshi + Number(c.req.query("limit") ?? 100);
  const sahifa = {
    ...javob,
    hujjatlar: javob.hujjatlar.slice(boshi, oxiri),
    keyingiKursor: oxiri < javob.hujjatlar.length ? String(oxiri) : null,
  };
  return c.json(pulsiz(c.var.kim, sahifa));
});

// ——— One document ———

savdoMarshrutlari.get("/savdo/hujjat/:id", (c) => {
  talab(c, "savdo.yozish:sotuv");
  const x = xojalik(c);
  return c.json(savdoHujjati(c.var.holat, x, savdoTop(c, x)));
});

savdoMarshrutlari.get("/savdo/hujjat/:id/tarix", (c) => {
  talab(c, "savdo.yozish:sotuv");
  const x = xojalik(c);
  return c.json(savdoTarixi(c.var.holat, x, savdoTop(c, x)));
});

savdoMarshrutlari.get("/savdo/hujjat/:id/bekor-holat", (c) => {
  talab(c, "savdo.bekor:sotuv");
  const x = xojalik(c);
  return c.json(savdoBekorHolati(x, savdoTop(c, x)));
});

savdoMarshrutlari.post("/savdo/hujjat/:id/tahrir", async (c) => {
  talab(c, "savdo.yozish:sotuv");
  talab(c, "savdo.bekor:sotuv");
  const d = yozuvchi(c);
  const hujjat = savdoTop(c, d.x);
  savdoTahrirla(d, hujjat, await tana(c));
  return c.json({ id: hujjat.id });
});

savdoMarshrutlari.post("/savdo/hujjat/:id/bekor", async (c) => {
  talab(c, "savdo.bekor:sotuv");
  const d = yozuvchi(c);
  // The reason is read before the sale is looked up and passed to savdoBekorla as savdoSababi
  // returns it.
  const sabab = savdoSababi((await tana(c)).sabab);
  const qoldiqManfiy = savdoBekorla(d, savdoTop(c, d.x), sabab);
  return c.json({ qoldiqManfiy } satisfies SotuvBekorJavobi);
});

savdoMarshrutlari.post("/savdo/hujjat/:id/qaytarish", async (c) => {
  talab(c, "savdo.yozish:qaytarish");
  const d = yozuvchi(c);
  return c.json({ id: savdoQaytar(d, savdoTop(c, d.x), await tana(c)).id });
});

savdoMarshrutlari.get("/savdo/qaytarish/:id", (c) => {
  talab(c, "savdo.yozish:qaytarish");
  const x = xojalik(c);
  const hujjat = hujjatTop(x, "QAYTARISH", c.req.param("id"));
  // Called for its check alone: a return may be seen only by someone who may see the sale it
  // belongs to.
  savdoTop(c, x, hujjat.hujjatId);
  return c.json(qaytarishHujjati(x, hujjat));
});

// ——— Kinds of goods that the farm adds itself ———

const ozTurlari = (x: Xojalik) => x.mahsulotlar.filter((m) => m.toifa === SAVDO_MAHSULOT_TOIFASI);

/**
 * Searches only the farm's own kinds, so other goods cannot be renamed or removed through these
 * routes, even with a valid id.
 */
function turTop(c: Sorov, x: Xojalik): Mahsulot {
  const tur = ozTurlari(x).find((m) => m.id === c.req.param("id"));
  if (!tur) throw topilmadi("Savdo turi topilmadi");
  return tur;
}

/**
 * On a rename the kind itself is left out of the taken names, so keeping the same name passes. The
 * last line counts on savdoTurNomiXatosi to refuse whatever matnOqi would read as null.
 */
function turNomi({ x }: Yozuvchi, xom: unknown, ozi?: Mahsulot): string {
  const xato = savdoTurNomiXatosi(
    xom,
    ozTurlari(x).flatMap((m) => (m === ozi ? [] : m.nom)),
  );
  if (xato) throw notogri(xato);
  return matnOqi(xom)!;
}

savdoMarshrutlari.post("/savdo/tur", async (c) => {
  talab(c, "savdo.yozish:turlar");
  const d = yozuvchi(c);
  const t = await tana(c);
  const asos = { id: yangiId(), toifa: SAVDO_MAHSULOT_TOIFASI };
  // A request with qism adds a ready-made meat cut: name and key come from the known list, the
  // unit is KG, and each key can be present once. Without it the user gives the name and picks a
  // unit.
  if (t.qism !== undefined) {
    const qism = GOSHT_MAHSULOTLARI.find((m) => m.kalit === t.qism);
    const templateKey = savdoTabTemplateKey(String(t.qism));
    if (!qism || ozTurlari(d.x).some((m) => m.templateKey === templateKey)) throw notogri("Bu tur bor");
    d.qosh(d.x.mahsulotlar, { ...asos, nom: qism.nom, birlik: "KG", templateKey });
  } else {
    const birlik = SAVDO_MAHSULOT_BIRLIKLARI.find((b) => b === t.birlik);
    if (!birlik) throw notogri("Birlikni tanlang");
    d.qosh(d.x.mahsulotlar, { ...asos, nom: turNomi(d, t.nom), birlik, templateKey: null });
  }
  return c.json({ id: asos.id });
});

savdoMarshrutlari.patch("/savdo/tur/:id", async (c) => {
  talab(c, "savdo.yozish:turlar");
  const d = yozuvchi(c);
  const tur = turTop(c, d.x);
  // The new name is worked out in full before ozgartir is called, so a refused name changes
  // nothing.
  d.ozgartir(tur, { nom: turNomi(d, (await tana(c)).nom, tur) });
  return c.json({ id: tur.id });
});

savdoMarshrutlari.post("/savdo/tur/:id/olib-tashlash", (c) => {
  // Removal asks for a farm management permission, not the one that adding and renaming need.
  talab(c, "xojalik.boshqarish:savdo-tur");
  const d = yozuvchi(c);
  const tur = turTop(c, d.x);
  // Its old sales keep their name
  d.ozgartir(d.x, { mahsulotlar: d.x.mahsulotlar.filter((m) => m !== tur) });
  return c.json({ id: tur.id });
});
