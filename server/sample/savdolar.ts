/*
 * Writes sample sales from one batch of birds and then puts some of them through a return, a
 * cancellation and a correction. Small builders make the sale lines, and two local helpers turn
 * these into documents on a day counted from today. The follow-up steps need the document that the
 * sale returned, since they refer to it and to the ids of its lines. The regular sales of all
 * fourteen days are written first, so the special cases go back in time.
 */
import { kunQosh } from "@/domain/core/sana";
import type { KalkHodisasi } from "@/domain/trade/kalkJurnal";
import type { Hujjat } from "../ledger";
import { savdoBekorla, savdoQaytar, savdoTahrirla, savdoYoz } from "../writes/savdo";
import type { Hayot } from "./hayot";

const PARTIYA = "b-024";
const som = (x: number) => x * 100;

const karkas = (kg: number, bosh: number, foiz: number | null = null) => ({
  turi: "GOSHT",
  kirimsiz: true,
  qism: "GOSHT",
  soyilganBosh: bosh,
  broilerBatchId: PARTIYA,
  miqdor: String(kg),
  narxTiyin: som(34_000),
  chegirmaFoiz: foiz,
});
/**
 * Cuts carry no count of slaughtered birds; the carcass line is the one that does.
 */
const qism = (kalit: string, kg: number, narx: number) => ({
  turi: "GOSHT",
  kirimsiz: true,
  qism: kalit,
  soyilganBosh: null,
  broilerBatchId: PARTIYA,
  miqdor: String(kg),
  narxTiyin: som(narx),
});
const tirik = (bosh: number, kg: number) => ({
  turi: "TIRIK",
  broilerBatchId: PARTIYA,
  bosh: String(bosh),
  vaznKg: String(kg),
  narxBirligi: "KG",
  narxTiyin: som(24_500),
});
const tuxum = (dona: number) => ({
  turi: "TUXUM",
  productId: "tx-1",
  miqdor: String(dona),
  narxTiyin: som(1_050),
});

/** Thirty weighings of a line, two of them taken back, and the total that was confirmed. */
function tortishlar(q: string, boshi: number): { kalkJurnal: KalkHodisasi[]; kg: number } {
  // Steps are 20 seconds apart. Weighings take the even steps and removals the odd ones, so a
  // removal falls between its weighing and the next.
  const vaqt = (i: number) => new Date(boshi + i * 20_000).toISOString();
  const kalkJurnal: KalkHodisasi[] = [];
  // Summed in whole grams to keep fractions from drifting; only the final total is divided.
  let gramm = 0;
  for (let i = 0; i < 30; i++) {
    const had = 18_000 + ((i * 739) % 4_000);
    const v = String(had / 1000).replace(".", ",");
    kalkJurnal.push({ t: vaqt(2 * i), q, m: "kg", a: "qosh", v });
    // True at i = 13 and 27. Those 19.607 and 21.953 kg stay out of the sum, and the other 28
    // weighings make 555.905 kg.
    if (i % 14 === 13) kalkJurnal.push({ t: vaqt(2 * i + 1), q, m: "kg", a: "ochir", v });
    else gramm += had;
  }
  const kg = gramm / 1000;
  kalkJurnal.push({ t: vaqt(60), q, m: "kg", a: "tasdiq", v: String(kg).replace(".", ",") });
  return { kalkJurnal, kg };
}

/** Two weeks of small sales from the grown batch, with everything that can happen to one. */
export function savdoNamunalari(h: Hayot): void {
  // The extra fields are spread last, so they can replace the defaults. With none given, no paid
  // sum is passed.
  const sot = (kun: number, soat: number, mijozId: string | null, qatorlar: object[], yana = {}): Hujjat => {
    const sana = kunQosh(h.bugun, kun);
    const d = h.yozuvchi(sana, soat, "dilnoza");
    return savdoYoz(d, { sana, mijozId, broilerBatchId: PARTIYA, kassaId: "h-naqd", qatorlar, ...yana });
  };
  /** Paid in full at once. */
  const naqd = (kun: number, soat: number, mijozId: string | null, qatorlar: object[], jami: number) =>
    sot(kun, soat, mijozId, qatorlar, { tolanganTiyin: som(jami) });

  for (let kun = -14; kun < 0; kun++) {
    // The minus sign keeps the remainder from going negative: day -14 gives 518 % 50 = 18, so 58
    // kg. The weight stays between 40 and 89.
    const kg = 40 + ((kun * -37) % 50);
    naqd(kun, 9, null, [qism("JIGAR", 6, 22_000), qism("OSHQOZON", 4, 18_000)], 204_000);
    naqd(kun, 10, "m-1", [karkas(kg, Math.round(kg / 2))], kg * 34_000);
    // Odd days only, as -13 % 2 is -1 and counts as true. Nothing is paid, and the sum is due in
    // ten days.
    if (kun % 2) sot(kun, 11, "m-5", [tirik(12, 30.5)], { muddat: kunQosh(h.bugun, kun + 10) });
  }

  const nuqta = h.yozuvchi(kunQosh(h.bugun, -1), 8).lahza;
  const { kalkJurnal, kg } = tortishlar("tarozi", nuqta);
  // The line's key equals the name in the weighing journal, which ties the two together. Before
  // discounts it comes to about 18.9 million som, of which 10 million is paid.
  sot(-1, 12, "m-1", [{ ...karkas(kg, 280, 2), kalit: "tarozi" }], {
    kalkJurnal,
    chegirmaTiyin: som(50_000),
    tolanganTiyin: som(10_000_000),
    muddat: kunQosh(h.bugun, 6),
  });

  const tuxumlar = naqd(-3, 12, "m-4", [tuxum(300)], 315_000);
  // One tray of 30 out of 300 eggs comes back the next day, worth 31,500 som at the sale price.
  savdoQaytar(h.yozuvchi(kunQosh(h.bugun, -2), 9, "dilnoza"), tuxumlar, {
    lineId: tuxumlar.qatorlar[0]!.id,
    miqdor: "30",
    holati: "YAROQLI",
    omborId: h.x.omborlar[0]!.id,
    usul: "PUL",
    kassaId: "h-naqd",
    sabab: "Bir lotok singan",
  });

  const bekor = naqd(-2, 13, null, [tirik(5, 12)], 294_000);
  savdoBekorla(h.yozuvchi(kunQosh(h.bugun, -2), 14, "dilnoza"), bekor, "Takror kiritilgan");

  const xato = naqd(-2, 15, "m-2", [karkas(25, 12)], 850_000);
  // The line keeps its old id as key, so it stands for the same line. At 24 kg it costs 816,000
  // som against 850,000 paid, and the 34,000 over is kept as an advance.
  savdoTahrirla(h.yozuvchi(kunQosh(h.bugun, -1), 10, "dilnoza"), xato, {
    sana: xato.sana,
    mijozId: "m-2",
    broilerBatchId: PARTIYA,
    kassaId: "h-naqd",
    qatorlar: [{ ...karkas(24, 12), kalit: xato.qatorlar[0]!.id }],
    tolanganTiyin: som(850_000),
    ortiqcha: { usul: "AVANS" },
    sabab: "Xato yozilgan",
  });
}
