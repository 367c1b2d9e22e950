/*
 * Serves the daily records of a batch: heads, temperature, weighings, feed and water, the last two
 * for flocks as well. A handler typically demands a right, finds the batch or flock on the farm,
 * and passes it to a view or to a write function. The write functions take a Birlik, built from
 * either a batch or a flock, which is what lets both share them. The routes that correct or void
 * an entry are not written out one by one: amalMarshruti makes them for heads, temperature and
 * weighings, and the loop over MANBALAR for feed and water.
 */
import type { QatorIdi } from "@/access/qatorKatalogi";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import type {
  HaroratTanasi,
  KelishTanasi,
  NobudTanasi,
  SarfAmalJavobi,
  SoyildiTanasi,
  VaznOlchovlariJavobi,
  YemBerishJavobi,
} from "@/data/daily/javoblar";
import { oraliqXatosi } from "@/domain/core/davr";
import type { QiymatTuzatishTanasi } from "@/domain/core/yozuvAmali";
import type { JojaTuzatishTanasi } from "@/domain/trade/jojaTuzatishi";
import { jojaTuzatishKalitlari } from "@/domain/trade/tuzatish";
import { bugun, type Holat } from "../holat";
import { type Hodisa, type HodisaTuri, hodisalar, type Yozuvchi, yozuvTop } from "../ledger";
import {
  marshrutlar,
  partiyaTop,
  podaTop,
  type Sorov,
  soralganKun,
  talab,
  tana,
  xojalik,
  yozuvchi,
} from "../muhit";
import { donaOqi, matnOqi, musbatDona } from "../oqish";
import type { Partiya, Xojalik } from "../turlar";
import { jojaXaridi } from "../views/jojaXaridi";
import {
  type Birligi,
  haroratJavobi,
  haroratTafsiloti,
  hodisaTafsiloti,
  podaSarfOynasi,
  sarfTafsiloti,
  sarfTarixi,
  soyildiKuni,
  tovuqSoni,
  vaznOlchovi,
  vaznTafsiloti,
} from "../views/kunlik";
import { partiyaKorinishi } from "../views/partiya";
import { type Birlik, partiyaBirligi, podaBirligi } from "../writes/birlik";
import { jojaTuzat } from "../writes/jojaTuzatish";
import { kelishYoz } from "../writes/kelish";
import {
  chiqimYoz,
  haroratYoz,
  hodisaYoz,
  izohliKun,
  kunlikQayd,
  vaznYoz,
  yemOqi,
  yozuvKuni,
} from "../writes/kunlik";
import { bekorQil, boshTuzat, haroratTuzat, sarfTuzat, vaznTuzat } from "../writes/tuzatish";
import { notogri, ruxsatYoq, topilmadi } from "../xato";

/** The daily records of broiler batches, and those of flocks that are kept the same way. */
export const kunlikMarshrutlari = marshrutlar();

/**
 * One right opens the batch card and its pages for heads, temperature and weighings; viewing feed
 * and water has rights of its own in MANBALAR.
 */
const KORISH = "broyler.korish:karta";

/** The record of the path: one of this batch or flock. */
function yozuvi<T extends HodisaTuri>(c: Sorov, x: Xojalik, birlikId: string, tur: T): Hodisa & Hodisa<T> {
  // The cast takes the compiler's word for the entry's shape, so at run time it is the tur handed
  // to yozuvTop that has to make it true.
  const yozuv = yozuvTop(x, tur, c.req.param("yozuvId")) as unknown as Hodisa & Hodisa<T>;
  // Without this check, an entry of one batch could be opened or changed through the path of
  // another, since the search above does not look at the unit.
  if (yozuv.birlikId !== birlikId) throw topilmadi("Yozuv topilmadi");
  return yozuv;
}

/** Where a batch's records of one kind are corrected and voided. */
function amalMarshruti<T extends HodisaTuri>(
  nom: "nobud" | "harorat" | "vazn",
  tur: T,
  tuzat: (d: Yozuvchi, b: Birlik, yozuv: Hodisa<T>, t: Record<string, unknown>) => void,
  tafsiloti: (holat: Holat, x: Xojalik, p: Partiya, yozuv: Hodisa<T>) => object,
) {
  // The pattern lets only two words through as the last part of the path, so whatever is not
  // tuzatish is bekor.
  kunlikMarshrutlari.post(`/broyler/:id/${nom}/:yozuvId/:amal{tuzatish|bekor}`, async (c) => {
    const tuzatish = c.req.param("amal") === "tuzatish";
    // The right is put together from the route's name: "vazn" asks for vazn.tahrir:yozuv to
    // correct and vazn.bekor:yozuv to void.
    talab(c, `${nom}.${tuzatish ? "tahrir" : "bekor"}:yozuv`);
    const d = yozuvchi(c);
    const p = partiyaTop(c, d.x);
    const yozuv = yozuvi(c, d.x, p.id, tur);
    // A correction and a void take the same four arguments, so one call serves both, and a new
    // tuzat function has to keep that shape.
    (tuzatish ? tuzat : bekorQil)(d, partiyaBirligi(p), yozuv, await tana(c));
    // The detail is built after the write and from the same yozuv object, so the answer shows the
    // change only if the write functions update that object in place.
    return c.json({ tafsilot: tafsiloti(c.var.holat, d.x, p, yozuv) });
  });
}

kunlikMarshrutlari.get("/broyler/:id", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  return c.json<PartiyaKorinishi>(partiyaKorinishi(x, partiyaTop(c, x), soralganKun(c), c.var.kim));
});

kunlikMarshrutlari.post("/broyler/:id/kunlik-qayd", async (c) => {
  talab(c, "broyler.qayd:kunlik-qayd");
  const d = yozuvchi(c);
  return c.json(kunlikQayd(d, partiyaBirligi(partiyaTop(c, d.x)), await tana(c)));
});

// ——— Heads ———

kunlikMarshrutlari.get("/broyler/:id/tovuq-soni", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  const { dan, gacha, sana } = c.req.query();
  const hozir = bugun(c.var.holat);
  // A range counts only when both ends are given; with one of them alone it is neither checked nor
  // passed on. The sana parameter only decides whether a day is sent to the view, and soralganKun
  // does the reading.
  if (dan && gacha && oraliqXatosi(dan, gacha, hozir)) throw notogri("Davr noto'g'ri");
  return c.json(
    tovuqSoni(c.var.holat, x, partiyaTop(c, x), hozir, {
      ...(sana && { sana: soralganKun(c) }),
      ...(dan && gacha && { oraliq: { dan, gacha } }),
    }),
  );
});

/** Rights of their own for what may come along with an arrival. */
const KELISH_QATORLARI: readonly (readonly [keyof KelishTanasi, QatorIdi])[] = [
  ["nobud", "broyler.qayd:kelish-nobud"],
  ["jojaNarxTiyin", "xarid.yozish:joja-narx"],
  ["tolanganTiyin", "taminotchi.tolov:joja-tolov"],
  ["tashishTiyin", "xarajat.yozish:joja-tashish"],
  ["tashishTolanganTiyin", "taminotchi.tolov:tashuvchi"],
];

kunlikMarshrutlari.post("/broyler/:id/kelish", async (c) => {
  talab(c, "broyler.boshqarish:joja-kelishi");
  const d = yozuvchi(c);
  const p = partiyaTop(c, d.x);
  const t = await tana<KelishTanasi>(c);
  // Each extra right is demanded only when its field is filled in, so someone without rights to
  // prices can still record a plain arrival. All of this happens before kelishYoz, so a refusal
  // leaves nothing written.
  for (const [maydon, qator] of KELISH_QATORLARI) if (t[maydon]) talab(c, qator);
  kelishYoz(d, p, t);
  return c.json({ korinish: tovuqSoni(c.var.holat, d.x, p, bugun(c.var.holat)) });
});

kunlikMarshrutlari.post("/broyler/:id/nobud", async (c) => {
  talab(c, "broyler.qayd:nobud");
  const d = yozuvchi(c);
  const b = partiyaBirligi(partiyaTop(c, d.x));
  const t = await tana<NobudTanasi>(c);
  const bosh = donaOqi(t.nobud, "Chiqim");
  if (bosh === null) throw notogri("Chiqim sonini kiriting");
  // Only a real `true` counts as confirmation; the text "true" or a 1 does not.
  const tasdiq = t.ziddiyatTasdiq === true;
  const { id } = chiqimYoz(d, b, { turi: "NOBUD", bosh, kunlik: true, tasdiq, ...izohliKun(d, b, t) });
  return c.json({ id });
});

kunlikMarshrutlari.post("/broyler/:id/hodisa", async (c) => {
  talab(c, "broyler.qayd:hodisa");
  const d = yozuvchi(c);
  return c.json({ id: hodisaYoz(d, partiyaBirligi(partiyaTop(c, d.x)), await tana(c)).id });
});

/** Heads that went to slaughter, written by hand: neither stock nor money moves. */
kunlikMarshrutlari.post("/broyler/:id/soyildi", async (c) => {
  talab(c, "broyler.qayd:soyildi");
  const d = yozuvchi(c);
  const b = partiyaBirligi(partiyaTop(c, d.x));
  const t = await tana<SoyildiTanasi>(c);
  // The day and the head count are checked while this object is being built, so if either is
  // refused, no entry reaches the ledger. The entry is of the BOSH kind and is told apart by its
  // turi.
  const { id } = d.hodisa({
    tur: "BOSH",
    birlikId: b.id,
    sana: yozuvKuni(d, b, t.sana),
    turi: "SOYILDI",
    bosh: musbatDona(t.bosh, "So'yilgan bosh"),
    izoh: matnOqi(t.izoh),
  });
  return c.json({ id });
});

kunlikMarshrutlari.get("/soyildi/kun", (c) => c.json(soyildiKuni(xojalik(c), soralganKun(c))));

kunlikMarshrutlari.get("/broyler/:id/hodisa/:yozuvId", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  const p = partiyaTop(c, x);
  return c.json(hodisaTafsiloti(c.var.holat, x, p, yozuvi(c, x, p.id, "BOSH")));
});

// The path says nobud, but the search is by the BOSH kind, so other head entries, such as those
// with turi SOYILDI, are corrected and voided here too, under the nobud rights.
amalMarshruti("nobud", "BOSH", boshTuzat, hodisaTafsiloti);

kunlikMarshrutlari.get("/broyler/:id/joja-xaridi", (c) => {
  talab(c, "hujjat.tuzatish:joja-xarid");
  const x = xojalik(c);
  return c.json(jojaXaridi(x, partiyaTop(c, x)));
});

kunlikMarshrutlari.post("/broyler/:id/joja-tuzatish", async (c) => {
  talab(c, "hujjat.tuzatish:joja-xarid");
  // Both rights are required: talab stops the request at the first one that is missing.
  talab(c, "xarid.yozish:joja-xarid");
  const d = yozuvchi(c);
  const p = partiyaTop(c, d.x);
  const t = await tana<JojaTuzatishTanasi>(c);
  const kalitlar: readonly string[] = amaldagiRuxsatlar(c.var.kim);
  // Which permissions are needed depends on what the body asks to change, so they can be worked
  // out only once it has been read. A single missing one refuses the whole correction before
  // anything is written.
  if (!jojaTuzatishKalitlari(t).every((kalit) => kalitlar.includes(kalit))) throw ruxsatYoq();
  jojaTuzat(d, p, t);
  return c.json({ korinish: jojaXaridi(d.x, p) });
});

// ——— Temperature ———

kunlikMarshrutlari.get("/broyler/:id/harorat", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  return c.json(haroratJavobi(c.var.holat, x, partiyaTop(c, x), soralganKun(c)));
});

kunlikMarshrutlari.post("/broyler/:id/harorat", async (c) => {
  talab(c, "broyler.qayd:harorat");
  const d = yozuvchi(c);
  const b = partiyaBirligi(partiyaTop(c, d.x));
  const t = await tana<HaroratTanasi>(c);
  // The day and note part comes from izohliKun, which the nobud route also uses, so both kinds of
  // record read it in the same way.
  const { id } = haroratYoz(d, b, { haroratC: t.haroratC, ...izohliKun(d, b, t) });
  return c.json({ id });
});

kunlikMarshrutlari.get("/broyler/:id/harorat/:yozuvId", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  const p = partiyaTop(c, x);
  return c.json(haroratTafsiloti(c.var.holat, x, p, yozuvi(c, x, p.id, "HARORAT")));
});

amalMarshruti("harorat", "HARORAT", haroratTuzat, haroratTafsiloti);

// ——— Weighings ———

kunlikMarshrutlari.get("/broyler/:id/vazn", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  // Voided weighings are asked for as well, so they stay in the list. The map below makes a new
  // array, so reverse turns only the answer around and leaves the ledger's order alone.
  const olchovlar = hodisalar(x, partiyaTop(c, x).id, "VAZN", { bekorBilan: true });
  return c.json<VaznOlchovlariJavobi>({
    olchovlar: olchovlar.map((h) => vaznOlchovi(c.var.holat, h)).reverse(),
  });
});

kunlikMarshrutlari.post("/broyler/:id/vazn", async (c) => {
  talab(c, "broyler.qayd:vazn");
  const d = yozuvchi(c);
  return c.json({ id: vaznYoz(d, partiyaBirligi(partiyaTop(c, d.x)), await tana(c)).id });
});

kunlikMarshrutlari.get("/broyler/:id/vazn/:yozuvId", (c) => {
  talab(c, KORISH);
  const x = xojalik(c);
  const p = partiyaTop(c, x);
  return c.json(vaznTafsiloti(c.var.holat, x, p, yozuvi(c, x, p.id, "VAZN")));
});

amalMarshruti("vazn", "VAZN", vaznTuzat, vaznTafsiloti);

// ——— Feed and water, of batches and flocks ———

interface Manba {
  /**
   * The same unit in two forms: birligi is what the views take, and its key tells a batch from a
   * flock, while birlik is what the write functions take. Both must come from one lookup, or an
   * answer could describe a different unit from the one written to.
   */
  birligi: Birligi;
  birlik: Birlik;
}
/**
 * Each row holds a base path, the right to view, the right to add feed and the lookup of the unit.
 * Giving another kind of unit these routes takes a new row here, plus a branch wherever the code
 * asks which key birligi has.
 */
const MANBALAR = [
  {
    asos: "/broyler/:id",
    korish: "broyler.korish:yem-suv",
    yozish: "broyler.qayd:yem",
    top: (c: Sorov, x: Xojalik): Manba => {
      const partiya = partiyaTop(c, x);
      return { birligi: { partiya }, birlik: partiyaBirligi(partiya) };
    },
  },
  {
    asos: "/podalar/:id",
    korish: "tuxum.korish:poda-kunlik",
    yozish: "tuxum.yigim:yem-suv",
    top: (c: Sorov, x: Xojalik): Manba => {
      const poda = podaTop(c, x);
      return { birligi: { poda }, birlik: podaBirligi(poda) };
    },
  },
] as const;
const TURLAR = { yem: "YEM", suv: "SUV" } as const;
/**
 * The cast relies on the route pattern, which allows only yem or suv for :tur. On a route with a
 * wider pattern TURLAR would give undefined and the search would have no kind.
 */
const sarfNomi = (c: Sorov) => c.req.param("tur") as keyof typeof TURLAR;
const sarfTuri = (c: Sorov) => TURLAR[sarfNomi(c)];

// Each pass registers the same set of routes under one base path, and the handlers keep the rights
// and the lookup of their own row.
for (const { asos, korish, yozish, top } of MANBALAR) {
  // Adding has a fixed path for feed only, while the routes below, which list, show, correct and
  // void, serve feed and water alike through :tur.
  kunlikMarshrutlari.post(`${asos}/yem`, async (c) => {
    talab(c, yozish);
    const d = yozuvchi(c);
    const { birligi, birlik } = top(c, d.x);
    const { sana, ogohlantirish } = yemOqi(d, birlik, await tana(c));
    // A batch is answered with its whole card and a flock with its feed and water view, both for
    // the day that yemOqi returned, which need not be today.
    const korinish =
      "partiya" in birligi
        ? partiyaKorinishi(d.x, birligi.partiya, sana, c.var.kim)
        : podaSarfOynasi(d.x, birligi.poda, sana);
    return c.json<YemBerishJavobi>({ ogohlantirish, korinish });
  });

  kunlikMarshrutlari.get(`${asos}/:tur{yem|suv}`, (c) => {
    talab(c, korish);
    const x = xojalik(c);
    return c.json(sarfTarixi(c.var.holat, x, top(c, x).birligi, sarfTuri(c), bugun(c.var.holat)));
  });

  kunlikMarshrutlari.get(`${asos}/:tur{yem|suv}/:yozuvId`, (c) => {
    talab(c, korish);
    const x = xojalik(c);
    const { birligi, birlik } = top(c, x);
    // The entry is looked up by the id of the unit just found and by the kind named in the path,
    // so a water entry cannot be opened under /yem.
    return c.json(sarfTafsiloti(c.var.holat, x, birligi, yozuvi(c, x, birlik.id, sarfTuri(c))));
  });

  kunlikMarshrutlari.post(`${asos}/:tur{yem|suv}/:yozuvId/:amal{tuzatish|bekor}`, async (c) => {
    const { amal } = c.req.param();
    talab(c, `${sarfNomi(c)}.${amal === "tuzatish" ? "tahrir" : "bekor"}:yozuv`);
    const d = yozuvchi(c);
    const { birligi, birlik } = top(c, d.x);
    const yozuv = yozuvi(c, d.x, birlik.id, sarfTuri(c));
    const t = await tana<QiymatTuzatishTanasi>(c);
    // Stays null for a void; only a correction can bring back a stock warning.
    let ogohlantirish: SarfAmalJavobi["ogohlantirish"] = null;
    if (amal === "tuzatish") ogohlantirish = sarfTuzat(d, birlik, yozuv, t);
    else bekorQil(d, birlik, yozuv, t);
    return c.json<SarfAmalJavobi>({
      tafsilot: sarfTafsiloti(c.var.holat, d.x, birligi, yozuv),
      ogohlantirish,
    });
  });

  // Both photo words lead to the same handler, which uses only fotoId. foto is a function
  // declaration and therefore hoisted, so it can be used here although it stands further down.
  kunlikMarshrutlari.get(`${asos}/:tur{sarf-foto|harorat-foto}/:fotoId`, (c) => foto(c));
}

kunlikMarshrutlari.get("/podalar/:id/sarf", (c) => {
  talab(c, "tuxum.korish:poda-kunlik");
  const x = xojalik(c);
  return c.json(podaSarfOynasi(x, podaTop(c, x), soralganKun(c)));
});

kunlikMarshrutlari.get("/broyler/foto/:fotoId", (c) => foto(c));

/** A record's photo; the farm of the request is the one that has to hold it. */
function foto(c: Sorov) {
  // The right is demanded inside the handler, so every route that leads here is covered by it
  // without repeating the check.
  talab(c, "broyler.korish:foto");
  const rasm = xojalik(c).daftar.fotolar.get(c.req.param("fotoId") ?? "");
  if (!rasm) throw topilmadi("Rasm topilmadi");
  // The content type is the one kept with the photo, so the bytes go out exactly as they are
  // stored.
  return c.body(rasm.baytlar, 200, { "content-type": rasm.turi });
}
