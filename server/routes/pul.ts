/*
 * Serves the farm's money pages and takes in its money writes, from payments, transfers and
 * owner's funds to opening balances, cash counts and voiding. A handler checks permission first,
 * then takes the farm, either to read it through a view or inside a writer that the write
 * functions record with. Amounts are in tiyin. Payments, transfers and owner's money read their
 * day, amount and note through one shared helper, so they agree on what input is accepted. Some
 * replies have their balances blanked for users who may not see them.
 */
import { qatorMumkin } from "@/access/qator";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import { PUL_HISOB_ROYXAT_KALITLARI } from "@/access/tablar";
import type {
  BoshlangichToplami,
  EgaPulTanasi,
  MijozTolovTanasi,
  OtkazmaTanasi,
  PulHisobTanasi,
  PulTanasi,
  TaminotchiTolovTanasi,
} from "@/data/money/tanalar";
import type { BekorTanasi } from "@/domain/core/yozuvAmali";
import type { avansQaytarishTanasi } from "@/domain/trade/avansQaytarish";
import { bekorSababiXatosi, partiyaYopiqXabari } from "@/domain/trade/bekor";
import {
  EGA_KAPITAL_KIRITISH,
  EGA_KAPITAL_OLISH,
  EGA_QARZ_KIRITISH,
  EGA_QARZ_QAYTARISH,
} from "@/domain/trade/ega";
import { PUL_HISOB_TURLARI } from "@/domain/trade/tolov";
import { bugun } from "../holat";
import { yangiId } from "../id";
import { birliklari } from "../joy";
import { type Yozuvchi, yozuvTop } from "../ledger";
import { marshrutlar, type Sorov, sorovi, talab, tana, xojalik, yozuvchi } from "../muhit";
import { type Kelgan, kunOqi, majburiy, matnOqi, musbatTiyin, tiyinOqi } from "../oqish";
import { hamkorKartasi, pulMijozi } from "../views/hamkor";
import { aktlar, amallarTarixi, boshlangichJavobi, sverkaJavobi } from "../views/kassa";
import { kreditorlar, pulHisoblari, pulHujjati, qarzdorlar, qoldiqlarOchiq } from "../views/pul";
import {
  chiqimTarkibiJavobi,
  partiyalarJavobi,
  pulOqimi,
  pulPaneli,
  tolovRejasiJavobi,
} from "../views/pulHisobotlari";
import {
  amalBekorHolati,
  amalTop,
  amalYopiqPartiyalari,
  pulHarakatTafsiloti,
  pulJurnali,
} from "../views/pulJurnali";
import { boshlangichPul } from "../writes/boshlangich";
import { kassaSana, kassaTasdiqla } from "../writes/kassa";
import { avansQaytar, egaPuli, hamkorTolovi, otkazma } from "../writes/pul";
import { notogri, Rad, ruxsatYoq, topilmadi } from "../xato";

/** Cash accounts, payments, transfers and the money journal. */
export const pulMarshrutlari = marshrutlar();

/**
 * One of the listed permissions is enough, for pages reached from several places. Where every
 * permission is needed, talab is called once for each instead.
 */
const qatorlar = (c: Sorov, ...idlar: string[]) => {
  if (!idlar.some((id) => qatorMumkin(c.var.kim, id))) throw ruxsatYoq();
};

pulMarshrutlari.get("/pul/hisoblar", (c) => {
  // The account list feeds many forms, so it is opened by any one key from a shared list, matched
  // against the user's effective permissions.
  if (!PUL_HISOB_ROYXAT_KALITLARI.some((k) => amaldagiRuxsatlar(c.var.kim).includes(k))) throw ruxsatYoq();
  const x = xojalik(c);
  // Staff are the users who belong to this farm, and only id and name are sent, not the rest of
  // the user record.
  const xodimlar = c.var.holat.foydalanuvchilar.filter((f) => f.xojaliklar.includes(x.id));
  return c.json({
    ...pulHisoblari(x, c.var.kim),
    xodimlar: xodimlar.map(({ id, ism }) => ({ id, ism })),
  });
});

pulMarshrutlari.get("/pul/qarzdorlar", (c) => {
  qatorlar(c, "pul.korish:panel", "pul.korish:hamkor-karta", "pul.yozish:qarzdorlar");
  return c.json(qarzdorlar(xojalik(c), c.var.kim, bugun(c.var.holat), c.req.query("q")));
});

pulMarshrutlari.get("/pul/kreditorlar", (c) => {
  qatorlar(c, "pul.korish:panel", "taminotchi.tolov:kreditorlar");
  return c.json(kreditorlar(xojalik(c), c.var.kim, bugun(c.var.holat), c.req.query("q")));
});

pulMarshrutlari.get("/pul", (c) => {
  qatorlar(c, "pul.korish:panel", "pul.yozish:tolov", "pul.oylik:ish-haqi", "pul.oylik:avans");
  return c.json(pulPaneli(xojalik(c), c.var.kim, bugun(c.var.holat)));
});

pulMarshrutlari.get("/pul/partiyalar", (c) => {
  talab(c, "pul.korish:partiya-hisobot");
  return c.json(partiyalarJavobi(birliklari(c.var.kim, xojalik(c)).partiyalar, bugun(c.var.holat)));
});

/** A report is nothing but sums. */
const hisobotTalab = (c: Sorov) => {
  // Both permissions are required: a user who may open the panel but not see sums gets no report
  // at all.
  talab(c, "pul.korish:panel");
  talab(c, "pul.korish:summalar");
};

pulMarshrutlari.get("/pul/oqim", (c) => {
  hisobotTalab(c);
  const oqim = pulOqimi(xojalik(c), sorovi(c), bugun(c.var.holat));
  // The flows stay in the reply, but the opening and closing balances are both set to null. The
  // two must go together, since either one plus the flows would give the other away.
  if (!qoldiqlarOchiq(c.var.kim)) oqim.boshQoldiqTiyin = oqim.yakuniyQoldiqTiyin = null;
  return c.json(oqim);
});

pulMarshrutlari.get("/pul/chiqim-tarkibi", (c) => {
  hisobotTalab(c);
  return c.json(chiqimTarkibiJavobi(xojalik(c), sorovi(c), bugun(c.var.holat)));
});

pulMarshrutlari.get("/pul/tolov-rejasi", (c) => {
  hisobotTalab(c);
  const { kun, partiyaId } = sorovi(c);
  // Only "30" gives the 30-day plan; a missing or different value gives 7 days.
  const sorov = { kun: kun === "30" ? 30 : 7, partiyaId };
  const reja = tolovRejasiJavobi(xojalik(c), sorov, bugun(c.var.holat));
  // The planned payments remain visible. The present and the expected balance are hidden together,
  // as one could be worked out from the other.
  if (!qoldiqlarOchiq(c.var.kim)) reja.hozirTiyin = reja.kutiladiganQoldiqTiyin = null;
  return c.json(reja);
});

pulMarshrutlari.get("/pul/jurnal", (c) => {
  qatorlar(c, "pul.korish:jurnal", "pul.korish:hamkor-karta", "taminotchi.tolov:kreditorlar");
  return c.json(pulJurnali(c.var.holat, xojalik(c), c.var.kim, sorovi(c)));
});

pulMarshrutlari.get("/pul/harakat/:id", (c) => {
  qatorlar(c, "pul.korish:jurnal", "pul.korish:hamkor-karta", "pul.korish:xodim-karta");
  return c.json(pulHarakatTafsiloti(c.var.holat, xojalik(c), c.var.kim, c.req.param("id")));
});

pulMarshrutlari.post("/pul/harakat/:id/bekor", async (c) => {
  talab(c, "moliya.bekor:bekor");
  const d = yozuvchi(c);
  const { sabab } = await tana<BekorTanasi>(c);
  // The reason is checked before the movement is looked up, so a bad reason is reported first.
  const xato = bekorSababiXatosi(sabab);
  if (xato) throw notogri(xato);
  const amal = amalTop(d.x, c.req.param("id"));
  // Two things can forbid voiding: the state of the movement itself and closed batches that it
  // touches. When both apply, the user sees the first.
  const rad = amalBekorHolati(d.x, c.var.kim, amal).sabab;
  const yopiq = partiyaYopiqXabari(amalYopiqPartiyalari(d.x, amal).map((p) => p.kod));
  if (rad ?? yopiq) throw new Rad(409, "BEKOR_MUMKIN_EMAS", (rad ?? yopiq)!);
  // Money that came with a sale or a purchase is voided alone; the document stays, and is owed for again
  const yozuv = amal.asos?.turi === "TOLOV" || amal.asos?.turi === "PUL" ? amal.asos : amal.bolaklar[0]!;
  // What is voided is the payment or money document if the movement rests on one, and otherwise
  // just the first piece of the movement.
  d.bekor(yozuv, String(sabab).trim());
  // Read again after the voiding, so the details sent back already show it.
  return c.json({
    tafsilot: pulHarakatTafsiloti(c.var.holat, d.x, c.var.kim, c.req.param("id")),
  });
});

pulMarshrutlari.get("/pul/mijoz/:id", (c) => {
  talab(c, "pul.yozish:tolov");
  return c.json(pulMijozi(xojalik(c), c.var.kim, c.req.param("id")));
});

pulMarshrutlari.get("/pul/boshlangich", (c) => {
  talab(c, "pul.boshlangich:hisob");
  return c.json(boshlangichJavobi(xojalik(c), c.var.kim));
});

pulMarshrutlari.post("/pul/boshlangich/toplam", async (c) => {
  talab(c, "pul.boshlangich:hisob");
  const d = yozuvchi(c);
  const { sana, qatorlar: xom } = await tana<BoshlangichToplami>(c);
  if (!Array.isArray(xom) || xom.length === 0) throw notogri("Summalarni kiriting");
  // Object turns a null or a bare number in the list into an object, so such a row yields
  // undefined fields for boundary checks in boshlangichPul, not a crash while it is taken apart.
  // All rows share the one date of the request.
  const idlar = xom.map(Object).map(({ hisobId, summaTiyin }) => {
    return boshlangichPul(d, { hisobId, summaTiyin, sana, dalil: "Boshlangʻich qoldiq" }).id;
  });
  return c.json({ idlar });
});

pulMarshrutlari.get("/pul/amallar-tarixi", (c) => {
  talab(c, "pul.ega:tarix");
  return c.json(amallarTarixi(c.var.holat, xojalik(c), c.var.kim, c.req.query()));
});

pulMarshrutlari.post("/pul/hisob", async (c) => {
  talab(c, "pul.hisob:ochish");
  const d = yozuvchi(c);
  const t = await tana<PulHisobTanasi>(c);
  const nom = matnOqi(t.nom, 60);
  if (nom === null) throw notogri("Hisob nomini yozing");
  // The stored kind is the key from the known list, never the raw text of the request.
  const turi = PUL_HISOB_TURLARI.find((h) => h.kalit === t.turi)?.kalit;
  if (!turi) throw notogri("Hisob turini tanlang");
  if (t.valyuta !== "UZS") throw notogri("Valyutani tanlang");
  // Going below zero takes both the flag in the request and the owner's permission. Without the
  // permission the flag is dropped quietly and the account still opens.
  const manfiyRuxsat = t.manfiyRuxsat === true && qatorMumkin(c.var.kim, "pul.ega:minus");
  // The opening is stamped with the writer's own moment and user, so the request has no say in
  // either.
  const hisob = {
    id: yangiId(),
    nom,
    turi,
    manfiyRuxsat,
    active: true,
    masulId: majburiy(t.masulUserId, "Mas'ulni tanlang"),
    rekvizit: matnOqi(t.rekvizit, 200),
    ochildi: { lahza: d.lahza, kimId: d.kimId },
  };
  return c.json({ id: d.qosh(d.x.hisoblar, hisob).id });
});

pulMarshrutlari.get("/pul/sverka", (c) => {
  qatorlar(c, "pul.sverka:sanash", "pul.korish:panel");
  return c.json(sverkaJavobi(c.var.holat, xojalik(c), c.var.kim, sorovi(c)));
});

pulMarshrutlari.post("/pul/sverka", async (c) => {
  talab(c, "pul.sverka:sanash");
  return c.json({ id: kassaSana(c.var.holat, yozuvchi(c), c.var.kim, await tana(c)).id });
});

pulMarshrutlari.post("/pul/sverka/:id/tasdiq", async (c) => {
  talab(c, "pul.farq:tasdiq");
  const d = yozuvchi(c);
  const id = c.req.param("id");
  // Approval depends on the account that was counted: the act gives the account, and the
  // reconciliation view for it tells whether this user may review. That answer is handed to
  // kassaTasdiqla, so the page and the write follow one rule.
  const hisobId = aktlar(d.x).find((a) => a.id === id)?.tafsilot.hisobId;
  const { koribChiqaOladi } = sverkaJavobi(c.var.holat, d.x, c.var.kim, { hisobId });
  return c.json({ id: kassaTasdiqla(d, id, await tana(c), koribChiqaOladi).id });
});

/** What every payment says: the day, the amount and a note. Each kind names its account in its own way. */
const pulTanasi = (d: Yozuvchi, t: Kelgan<PulTanasi>) => ({
  sana: kunOqi(t.sana, d.lahza),
  summaTiyin: musbatTiyin(t.summaTiyin),
  izoh: matnOqi(t.izoh),
});

pulMarshrutlari.post("/pul/tolov", async (c) => {
  talab(c, "pul.yozish:tolov");
  const d = yozuvchi(c);
  const t = await tana<MijozTolovTanasi>(c);
  // Looked up among this farm's customers only, so an id from another farm is not found.
  const mijoz = d.x.mijozlar.find((m) => m.id === t.mijozId);
  if (!mijoz) throw topilmadi("Mijoz topilmadi");
  // Anything but a list counts as no documents named.
  const hujjatlar = Array.isArray(t.hujjatIdlar) ? t.hujjatIdlar.map(String) : [];
  const { hujjat, avansTiyin } = hamkorTolovi(d, "MIJOZ", {
    ...pulTanasi(d, t),
    hisobId: matnOqi(t.kassaId) ?? "",
    hamkorId: mijoz.id,
    hujjatlar,
    avans: t.avansga === true,
  });
  return c.json({ id: hujjat.id, avansTiyin });
});

pulMarshrutlari.post("/taminotchi/:id/tolov", async (c) => {
  talab(c, "taminotchi.tolov:pul-berish");
  const d = yozuvchi(c);
  const t = await tana<TaminotchiTolovTanasi>(c);
  const taminotchi = d.x.taminotchilar.find((x) => x.id === c.req.param("id"));
  if (!taminotchi) throw topilmadi("Ta'minotchi topilmadi");
  // The form names at most one document, while hamkorTolovi takes a list for customers and
  // suppliers alike, so it is wrapped in a list of one or none.
  const hujjatId = matnOqi(t.hujjatId);
  // An advance can be marked in two ways, by the flag or by the reason AVANS; either is enough.
  const { hujjat } = hamkorTolovi(d, "TAMINOTCHI", {
    ...pulTanasi(d, t),
    hisobId: matnOqi(t.kassaId) ?? "",
    hamkorId: taminotchi.id,
    hujjatlar: hujjatId === null ? [] : [hujjatId],
    avans: t.avansga === true || t.sabab === "AVANS",
  });
  return c.json({ id: hujjat.id });
});

pulMarshrutlari.post("/mijoz/:id/avans-qaytarish", async (c) => {
  talab(c, "pul.yozish:tolov");
  // Needed on top of the payment permission, since here money goes out to a customer.
  talab(c, "taminotchi.tolov:mijoz-avans");
  const d = yozuvchi(c);
  const mijozId = c.req.param("id");
  // The free advance is taken from the customer's card as of today, not from the request, so the
  // sender cannot name a larger one. It is 0 if the card holds no customer.
  const { mijoz } = hamkorKartasi(d.x, "m", mijozId, bugun(c.var.holat));
  const t = await tana<ReturnType<typeof avansQaytarishTanasi>>(c);
  const hujjat = avansQaytar(d, {
    ...pulTanasi(d, t),
    hisobId: matnOqi(t.kassaId) ?? "",
    mijozId,
    erkinTiyin: mijoz?.erkinAvansTiyin ?? 0,
  });
  return c.json({ id: hujjat.id });
});

pulMarshrutlari.post("/pul/otkazma", async (c) => {
  talab(c, "pul.otkazma:otkazma");
  const d = yozuvchi(c);
  const t = await tana<OtkazmaTanasi>(c);
  // A missing commission counts as 0, whereas the amount itself goes through musbatTiyin in the
  // shared helper.
  const hujjat = otkazma(d, {
    ...pulTanasi(d, t),
    manbaId: matnOqi(t.manbaId) ?? "",
    manzilId: matnOqi(t.manzilId) ?? "",
    komissiyaTiyin: tiyinOqi(t.komissiyaTiyin) ?? 0,
  });
  return c.json({ id: hujjat.id });
});

pulMarshrutlari.post("/pul/boshlangich", async (c) => {
  talab(c, "pul.boshlangich:hisob");
  return c.json({ id: boshlangichPul(yozuvchi(c), await tana(c)).id });
});

pulMarshrutlari.get("/pul/hujjat/:id", (c) => {
  qatorlar(c, "pul.korish:panel", "pul.boshlangich:hisob");
  const x = xojalik(c);
  return c.json(pulHujjati(c.var.holat, x, c.var.kim, yozuvTop(x, "HUJJAT", c.req.param("id"))));
});

/** The owner's capital, or a loan of the owner's to the farm. */
const egaYozuvi = async (c: Sorov, kapital: string, qarz: string) => {
  talab(c, "pul.ega:mablag");
  const d = yozuvchi(c);
  const t = await tana<EgaPulTanasi>(c);
  const ega = c.var.holat.foydalanuvchilar.find((f) => f.id === t.egaUserId);
  // An unknown user and a user of some other farm fail the same test: the optional chaining gives
  // undefined, which is refused like false.
  if (!ega?.xojaliklar.includes(d.x.id)) throw notogri("Egani tanlang");
  // Only QARZ makes it a loan; a different or missing kind is booked as capital.
  const pulTuri = t.turi === "QARZ" ? qarz : kapital;
  const hisobId = matnOqi(t.hisobId) ?? "";
  return c.json({ id: egaPuli(d, { ...pulTanasi(d, t), hisobId, pulTuri, egaId: ega.id }).id });
};
// Paying in and taking out run the same steps and differ only in the pair of kinds: capital first,
// then loan. Swapping the two would book one as the other.
pulMarshrutlari.post("/pul/ega/kiritish", (c) => egaYozuvi(c, EGA_KAPITAL_KIRITISH, EGA_QARZ_KIRITISH));
pulMarshrutlari.post("/pul/ega/olish", (c) => egaYozuvi(c, EGA_KAPITAL_OLISH, EGA_QARZ_QAYTARISH));
