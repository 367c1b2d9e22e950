/*
 * Builds the sample history of two farms by replaying it through the real writers, so that
 * balances, stock and debts result from entries. Days are counted back from today as negative
 * offsets. The larger farm opens its accounts, runs a loop from the oldest day to today, then adds
 * incubations, a growing flock, an egg reservation and closing entries. The smaller one needs just
 * a loop over one flock. Helpers share a Hayot object, which carries the farm and its today, and
 * they change the farm in place, so the order of calls shapes the result.
 */
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { hamkorHisobi, hodisalar, Yozuvchi } from "../ledger";
import type { Partiya, Xojalik } from "../turlar";
import { partiyaBirligi, podaBirligi } from "../writes/birlik";
import { xarajatYoz, xaridYoz } from "../writes/hujjat";
import { chiqimYoz, haroratYoz, suvBer, yemBer } from "../writes/kunlik";
import { hamkorTolovi } from "../writes/pul";
import { nasllimi, qoyilishgaTayyor, rezervYoz } from "../writes/tuxum";
import { vaksinaBoshla } from "../writes/vaksina";
import { salomatlikYoz } from "../writes/veterinariya";
import { buyurtmaNamunalari } from "./buyurtmalar";
import { namunaFoto } from "./foto";
import { type BroylerHayoti, Hayot } from "./hayot";
import { inkubatsiyaIshlari, QOYISHLAR } from "./inkubatorlar";
import { pulNamunalari } from "./pullar";
import { savdoNamunalari } from "./savdolar";
import { xaridNamunalari } from "./xaridlar";

/** Millions of soʻm in whole tiyin. */
const mln = (x: number) => Math.round(x * 1000) * 100_000;

/**
 * Keyed by batch id. The daily loop looks up each batch of the farm here without a check, so a new
 * batch needs an entry too.
 */
const BROYLERLAR: Record<string, BroylerHayoti> = {
  "b-021": { bosh: 7900, jojaNarxi: 780_000 },
  "b-022": { bosh: 9750, jojaNarxi: 795_000 },
  "b-023": { bosh: 7850, jojaNarxi: 810_000 },
  "b-024": { bosh: 9800, jojaNarxi: 820_000, yemsiz: [9, 17], issiq: [19, 20] },
  "b-025": { bosh: 7900, jojaNarxi: 825_000 },
  // The price of the latest chicks isn't written yet
  "b-026": { bosh: 8000, jojaNarxi: null },
};

/** Nine months of a mixed farm. */
export function oqtepaHayoti(x: Xojalik, hozir: number): void {
  const h = new Hayot(x, hozir, 24);
  const { bugun } = h;
  // Set before the first entry, because later helpers sign their documents with these names.
  h.omborchi = "zafar";
  h.hisobchi = "nigora";
  const [loman, ona] = [x.podalar[0]!, x.podalar[1]!];
  // The money is there on day -160, one day before the loop starts spending it.
  h.boshlangichPul(kunQosh(bugun, -160), { "h-naqd": mln(120), "h-bank": mln(1_150), "h-karta": mln(20) });
  for (let kun = -159; kun <= 0; kun++) {
    const sana = kunQosh(bugun, kun);
    const oyKuni = Number(sana.slice(8));
    if (kun === -2) h.xonaOmbori("oqtepa-x3", sana, "y-1", 250);
    suvKurslari(h, sana, kun);
    for (const p of x.partiyalar) {
      h.broylerKuni(p, sana, BROYLERLAR[p.id]!);
      sotuvKuni(h, p, sana);
    }
    const yem = { taminotchiId: "t-1", bankId: "h-bank", ishchi: "jasur" };
    h.podaKuni(loman, sana, { ...yem, tovuq: 4800, yemId: "y-4" });
    h.podaKuni(ona, sana, { ...yem, tovuq: 2350, xoroz: 245, yemId: "y-5" });
    // Keyed by the same day offsets as the loop; a day without an entry is skipped by the optional
    // call.
    QOYISHLAR[kun]?.(h, sana);
    // The offsets are zero or negative: -9 % 3 is -0, which equals 0, and -9 % 2 is -1, which
    // counts as true. So day -9 sells to m-4 and day -6 to m-3.
    if (kun % 3 === 0) h.tuxumSot(sana, "tx-1", kun % 2 ? "m-4" : "m-3", "h-naqd", 3000);
    if (kun % 6 === 0) h.tuxumSot(sana, "tx-2", "m-4", "h-bank", 4000);
    if (kun % 40 === 0) h.mollar(sana, "t-3");
    if (kun % 7 === 0) {
      // Up to day -31 four customers pay every week. After that m-1 and m-5 drop out, so what they
      // owe from then on isn't paid here.
      for (const m of kun < -30 ? ["m-1", "m-3", "m-4", "m-5"] : ["m-3", "m-4"])
        h.mijozTolaydi(sana, m, "h-bank");
      // The whole number is divided by ten to get steps of 0.1 million: 9 becomes 0.9 million
      // soʻm, or 90,000,000 tiyin.
      h.xarajat(sana, "expense.transport.fuel", mln(h.butun(6, 14) / 10));
    }
    // Bills and wages follow the day of the month, not the offset, so they fall on the 5th
    // whatever today is.
    if (oyKuni === 5) {
      h.xarajat(sana, "expense.utility.electricity", mln(h.butun(48, 74) / 10), { hisobId: "h-bank" });
      h.xarajat(sana, "expense.utility.gas", mln(h.butun(30, 95) / 10), { hisobId: "h-bank" });
      h.xarajat(sana, "expense.service.communication", mln(0.25), { hisobId: "h-karta" });
      // Wages are in millions of soʻm. For jasur's latest one 3 of the 4.5 million are paid, which
      // leaves 1.5 million owed; the last 30 days hold at most one 5th, so it happens no more than
      // once.
      for (const [xodimId, oylik] of [
        ["dilnoza", 7],
        ["jasur", 4.5],
        ["olim", 5],
        ["zafar", 4],
        ["nigora", 5.5],
      ] as const)
        h.xarajat(sana, "expense.salary.base", mln(oylik), {
          xodimId,
          // The last one is still owed a part
          ...(xodimId === "jasur" && kun > -30 && { tolanganTiyin: mln(3) }),
        });
    }
    if (oyKuni === 17)
      h.xarajat(sana, "expense.repair.equipment", mln(h.butun(8, 30) / 10), { izoh: "Shamollatgich motori" });
    if (oyKuni === 25) h.ortiqchasi(sana, "h-naqd", mln(60), "h-bank");
  }
  inkubatsiyaIshlari(h, x, bugun);
  yoshPoda(x, hozir);
  // The last lot in the list that passes nasllimi. The farm must have one, as its absence isn't
  // handled.
  const lot = x.lotlar.findLast((l) => nasllimi(x, l))!;
  // Half of what is ready after the incubations above, rounded to whole eggs: 901 would give 451.
  const miqdor = Math.round(qoyilishgaTayyor(x, lot) / 2);
  const reja = { miqdor, apparat: "Inkubator 1", rejaSana: kunQosh(bugun, 2), lotokGuruhi: "A-01 — A-07" };
  rezervYoz(h.yozuvchi(bugun, 0), lot, reja);
  yakun(h, bugun);
}

/** A flock that is still growing; its feed came along with it. */
function yoshPoda(x: Xojalik, hozir: number): void {
  const poda = x.podalar.find((p) => p.id === "t-08")!;
  const h = new Hayot(x, hozir, 8);
  const b = podaBirligi(poda);
  const d = h.yozuvchi(poda.joylashganSana, 6, "jasur");
  const keldi = { tur: "BOSH", birlikId: poda.id, sana: poda.joylashganSana, turi: "KELDI" } as const;
  // The birds have to arrive before anything is fed to them, so this event comes ahead of the
  // loop.
  d.hodisa({ ...keldi, bosh: 3200, jins: "URGOCHI" });
  for (let kun = -13; kun <= 0; kun++) {
    const sana = kunQosh(h.bugun, kun);
    const ertalab = h.yozuvchi(sana, 7, "jasur");
    const ming = h.butun(172, 186) * 1000;
    // The same amount comes in as opening stock just before it is fed. This flock thus leaves the
    // stock of y-4 as it was, which the first flock eats from as well.
    const yuk = { mahsulotId: "y-4", omborId: x.omborlar[0]!.id, sana, ming };
    ertalab.ombor({ ...yuk, turi: "KIRIM", hujjatTuri: "OPENING" });
    yemBer(ertalab, b, { sana, ming, mahsulotId: "y-4" });
    // Today has feed but no water entry yet.
    if (kun < 0) suvBer(ertalab, b, { sana, ming: h.butun(330, 370) * 1000 });
  }
}

/** The grown batch has three additives in its water at once; the layers have had dozens over the year. */
function suvKurslari(h: Hayot, sana: SanaKalit, kun: number): void {
  const broyler = partiyaBirligi(h.x.partiyalar.find((p) => p.id === "b-024")!);
  const tuxumchi = podaBirligi(h.x.podalar[0]!);
  const litrga = (miqdor: number, birlik: "g" | "ml" = "g") => ({ asos: "L", miqdor, birlik }) as const;
  // The three broiler courses begin on days -20, -4 and -2, and their doses use three different
  // bases: MING_BOSH, KG and L.
  if (kun === -20)
    h.kurs(broyler, sana, null, {
      nom: "Probiotik Laktovit",
      turi: "PROBIOTIK",
      rang: "binafsha",
      doza: { asos: "MING_BOSH", miqdor: 40, birlik: "g" },
    });
  // Selling is restricted until twelve days after the start. From day -4 that is eight days ahead
  // of today, so the restriction is still in force.
  if (kun === -4)
    h.kurs(broyler, sana, 5, {
      nom: "Enrofloksatsin 10%",
      turi: "DORI",
      rang: "qizil",
      doza: { asos: "KG", miqdor: 10, birlik: "g", kuchFoiz: 10 },
      sotuvCheklovi: kunQosh(sana, 12),
    });
  if (kun === -2)
    h.kurs(broyler, sana, 7, {
      nom: "Vitamin C",
      turi: "VITAMIN",
      rang: "sariq",
      doza: litrga(0.1),
      productId: "d-1",
    });
  // Runs on days -155, -150 and so on to -10, which makes 30 dates with two courses each. Days -5
  // and 0 are left out by the second condition.
  if (kun % 5 === 0 && kun < -5) {
    h.kurs(tuxumchi, sana, 3, {
      nom: "Vitamin AD3E",
      turi: "VITAMIN",
      rang: "sariq",
      doza: litrga(0.5, "ml"),
    });
    h.kurs(tuxumchi, sana, 5, { nom: "Elektrolit", turi: "ELEKTROLIT", rang: "yashil", doza: litrga(1) });
  }
}

/** Birds go at 39 to 43 days. The last batch sold leaves the debts that are open today. */
function sotuvKuni(h: Hayot, p: Partiya, sana: SanaKalit): void {
  // A batch that is still open has no sales here.
  if (p.yopilganSana === null) return;
  // True when sana is n days after arrival. The day of arrival counts as the first, so 38 stands
  // for an age of 39 days.
  const kun = (n: number) => kunQosh(p.kelganSana, n) === sana;
  // Debts of this batch fall due relative to today, so they look current whenever the sample is
  // built, and keyin(-4) is already overdue. For older batches the due date is counted from the
  // sale.
  const oxirgi = p.id === "b-023";
  const keyin = (n: number) => kunQosh(h.bugun, n);
  // The shares add up to more than 1, so each is a share of the birds still left. Of 1,000 birds
  // the five sales would take 350, 260, 195, 117 and the last 78.
  if (kun(38))
    h.tirikSot(p, sana, {
      mijozId: "m-5",
      ulush: 0.35,
      hisobId: "h-bank",
      ...(oxirgi
        ? { qarzTiyin: mln(126.75), muddat: keyin(12) }
        : { qarzTiyin: mln(60), muddat: kunQosh(sana, 15) }),
    });
  if (kun(39))
    h.tirikSot(p, sana, {
      mijozId: "m-1",
      ulush: 0.4,
      hisobId: "h-bank",
      ...(oxirgi
        ? { qarzTiyin: mln(18.4), muddat: keyin(3) }
        : { qarzTiyin: mln(25), muddat: kunQosh(sana, 10) }),
    });
  // For older batches the spread adds nothing, so no debt is set for this sale.
  if (kun(40))
    h.tirikSot(p, sana, {
      mijozId: "m-2",
      ulush: 0.5,
      ...(oxirgi && { qarzTiyin: mln(6.25), muddat: keyin(-4) }),
    });
  if (kun(41)) h.tirikSot(p, sana, { mijozId: null, ulush: 0.6 });
  if (kun(42)) h.tirikSot(p, sana, { mijozId: "m-4", ulush: 1, hisobId: "h-karta" });
}

/** Yesterday's last entries: an advance, old debts paid, and what the owner takes home. */
function yakun(h: Hayot, bugun: SanaKalit): void {
  const sana = kunQosh(bugun, -1);
  const d = h.yozuvchi(sana, 19, "dilnoza");
  // The correction and the cancellation are both written yesterday evening but concern entries at
  // least four days older. They need a feed and a temperature entry of b-024 from before then.
  const yem = hodisalar(h.x, "b-024", "YEM", { gacha: kunQosh(bugun, -5) }).at(-1)!;
  d.tuzat(yem, { ming: yem.ming + 50_000 }, "Bir qop hisobga olinmagan");
  d.bekor(
    hodisalar(h.x, "b-024", "HARORAT", { gacha: kunQosh(bugun, -4) }).at(-1)!,
    "Boshqa xonada o'lchangan",
  );
  dorixona(h, kunQosh(bugun, -12));
  yemZavodi(h, bugun);
  rasmliYozuvlar(h, sana);
  // Entered weeks after B-023 was closed: its profit isn't what it was then
  xarajatYoz(h.yozuvchi(kunQosh(bugun, -9), 11, h.hisobchi), {
    sana: kunQosh(bugun, -28),
    toifaId: h.x.toifalar.find((t) => t.templateKey === "expense.repair.equipment")!.id,
    summaTiyin: mln(12.4),
    tolovlar: [{ hisobId: "h-bank", summaTiyin: mln(12.4) }],
  });
  savdoNamunalari(h);
  buyurtmaNamunalari(h);
  // Comes after the sample sales and orders, so that debts they have left for these two customers
  // are there to be paid.
  for (const m of ["m-3", "m-4"]) h.mijozTolaydi(sana, m, "h-naqd");
  // Pays whatever m-3 still owes plus 1.5 million soʻm, and the flag lets the excess stand as an
  // advance. The debt is read at this moment, so an entry for m-3 placed in between would change
  // the sum.
  hamkorTolovi(h.yozuvchi(sana, 13, "nigora"), "MIJOZ", {
    hamkorId: "m-3",
    hisobId: "h-naqd",
    sana,
    summaTiyin: mln(1.5) + hamkorHisobi(h.x, "MIJOZ", "m-3").qarzTiyin,
    avans: true,
  });
  pulNamunalari(h);
  xaridNamunalari(h);
  // These close the day, after the payments above have changed what the accounts hold.
  h.ortiqchasi(sana, "h-karta", mln(3.06));
  h.ortiqchasi(sana, "h-naqd", mln(14.35));
  h.ortiqchasi(sana, "h-bank", mln(88.2));
}

/** A mixture that nobody has named the phase of, and an order that is still on its way. */
function yemZavodi(h: Hayot, bugun: SanaKalit): void {
  // Takes kilograms and soʻm and gives the units of the ledger, thousandths and tiyin: 400 kg
  // becomes 400,000 and 3,600 soʻm becomes 360,000.
  const qator = (nom: string, mahsulotId: string, kg: number, narx: number) => ({
    nom,
    mahsulotId,
    ming: kg * 1000,
    birlik: "KG",
    narxTiyin: narx * 100,
  });
  // Bought twice, and paid in full each time: 400 kg at 3,600 soʻm is the 1.44 million in the
  // payment.
  for (const kun of [-9, -6]) {
    const sana = kunQosh(bugun, kun);
    xaridYoz(h.yozuvchi(sana, 8, h.omborchi), {
      sana,
      taminotchiId: "t-1",
      qatorlar: [qator("Makkajo'xori aralashmasi", "y-6", 400, 3600)],
      tolovlar: [{ hisobId: "h-bank", summaTiyin: mln(1.44) }],
    });
  }
  // With qabul set to false the goods are ordered but not received, and nothing is paid yet.
  xaridYoz(h.yozuvchi(bugun, 6, h.omborchi), {
    sana: bugun,
    taminotchiId: "t-1",
    qatorlar: [qator("Finish yem", "y-3", 12_000, 5300)],
    qabul: false,
  });
}

/** What the vet has brought along: a drug in litres, and vaccines in vials. */
function dorixona(h: Hayot, sana: SanaKalit): void {
  const d = h.yozuvchi(sana, 9, h.omborchi);
  const omborId = h.x.omborlar[0]!.id;
  // Amounts are in thousandths of the product's unit: 2500 is 2.5 litres of the drug, 6000 is six
  // vials.
  for (const [mahsulotId, ming] of [
    ["d-2", 2500],
    ["v-1", 6000],
    ["v-2", 3000],
  ] as const)
    d.ombor({ mahsulotId, omborId, sana, ming, turi: "KIRIM", hujjatTuri: "OPENING" });
}

/** The middle of a vaccination: the birds have been without water for 35 minutes. */
export function vaksinaNamunasi(x: Xojalik, hozir: number): void {
  // The clock is set back 35 minutes in milliseconds. Of the 60 minutes without water 25 are still
  // to go.
  const d = new Yozuvchi(x, "olim", hozir - 35 * 60_000);
  // Four vials of 2,500 doses make 10,000, enough for the 7,900 birds that b-025 started with.
  vaksinaBoshla(d, partiyaBirligi(x.partiyalar.find((p) => p.id === "b-025")!), {
    vaksinaNom: "Gumboro D78",
    litr: 320,
    flakonSoni: 4,
    flakonDoza: 2500,
    xlorOchirildi: true,
    neyt: { kalit: "CHIKENBLUE_KUKUN", gramm: 32 },
    suvsizDaq: 60,
    ichishDaq: 120,
    productId: "v-1",
  });
  // Emptied in place, so whatever holds this same array sees it empty too.
  x.daftar.ortga.length = 0;
}

/** Records with photos, and the vet's latest. */
function rasmliYozuvlar(h: Hayot, sana: SanaKalit): void {
  const { fotolar } = h.x.daftar;
  // The photos are stored before the records below refer to them by id.
  fotolar.set("foto-1", namunaFoto([236, 201, 140]));
  fotolar.set("foto-2", namunaFoto([205, 165, 150]));
  const p = partiyaBirligi(h.x.partiyalar[0]!);
  const jasur = h.yozuvchi(sana, 16, "jasur");
  const izoh = "Shamollatgich tagida, eshikdan chapda";
  chiqimYoz(jasur, p, {
    sana,
    turi: "NOBUD",
    bosh: 6,
    sabab: "ISSIQLIK",
    izoh,
    fotolar: ["foto-1", "foto-2"],
  });
  haroratYoz(jasur, p, { sana, haroratC: 24.6, izoh: "Termometr almashtirildi", fotolar: ["foto-1"] });
  // Dated yesterday like the others, with a restriction that ends today. It is written at 10:00,
  // after the entries of 16:00, so the order of writing isn't the order of the clock.
  salomatlikYoz(h.yozuvchi(sana, 10, "olim"), {
    poda: "B:b-025",
    sana,
    turi: "MUOLAJA",
    vosita: "Vitamin C",
    miqdorMatn: "1 g / 1 l suvga",
    mutaxassis: "Olim Yoʻldoshev",
    cheklovTugashi: kunQosh(sana, 1),
    doriId: "d-1",
    doriMiqdor: "0.5",
  });
}

/** Two years of one large flock. */
export function chirchiqHayoti(x: Xojalik, hozir: number): void {
  const h = new Hayot(x, hozir, 2);
  const poda = x.podalar[0]!;
  // This farm's first account serves for everything, so it is passed even where a bank account is
  // asked for.
  const naqd = x.hisoblar[0]!.id;
  h.boshlangichPul(poda.joylashganSana, { [naqd]: mln(400) });
  // Date keys are year, month, day with leading zeros, so comparing them as text puts them in
  // calendar order. Today is included.
  for (let sana = poda.joylashganSana; sana <= h.bugun; sana = kunQosh(sana, 1)) {
    h.podaKuni(poda, sana, {
      tovuq: 11_400,
      yemId: "cy-1",
      taminotchiId: "t-11",
      bankId: naqd,
      ishchi: "malika",
    });
    // Goes by the day of the month: the 4th, 8th and so on to the 28th, seven sales a month. On
    // the 20th the sale comes before the customer's payment, so the payment can cover it.
    if (Number(sana.slice(8)) % 4 === 0) h.tuxumSot(sana, "ctx-1", "m-11", naqd, 8000);
    if (sana.endsWith("-20")) h.mijozTolaydi(sana, "m-11", naqd);
    if (sana.endsWith("-28")) h.ortiqchasi(sana, naqd, mln(150));
  }
}
