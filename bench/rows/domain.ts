/*
 * Times calculations of trade, feed analytics and feed stock on made-up records. Each row pairs a
 * maker, which builds input of a given size, with the calculation to time; `ikkiHajmda` runs the
 * pair at that size and at twice it, and gives a text that the bench prints as it is. The makers
 * use fixed dates and no chance, so runs can be compared.
 */
import { analitikaKunlari } from "@/domain/core/analitikaKunlari";
import { analitikaKunHolatlari } from "@/domain/core/meyorHolati";
import { kunQosh } from "@/domain/core/sana";
import type { SarfYozuvi } from "@/domain/core/sarf";
import { type YemZaxiraHolati, yemTuriSilosi } from "@/domain/core/silos";
import { yemZaxiraXulosasi } from "@/domain/core/yemXulosasi";
import { savdoQatorlarJamisi } from "@/domain/trade/savdo";
import { type XaridXulosaKirimi, xaridBolimXulosasi } from "@/domain/trade/xaridBolimi";
import { birChaqiriq } from "../olchov";

const BOSHI = "2024-01-01";
const OXIRI = "2025-12-30";

/** One call, and how much longer it takes at twice the data. */
async function ikkiHajmda<T>(n: number, yasa: (n: number) => T, ish: (kirim: T) => unknown): Promise<string> {
  // Through JSON, as records reach the app: the engine keeps such texts and objects in another form
  const [bir, ikki] = [n, 2 * n].map((soni) => JSON.parse(JSON.stringify(yasa(soni))) as T) as [T, T];
  // Both inputs are ready before the clock starts, so making them costs nothing here. One input
  // serves all the calls of a measurement: `ish` must leave it unchanged, or later calls would
  // time something else.
  const birMs = await birChaqiriq(() => ish(bir));
  const ikkiMs = await birChaqiriq(() => ish(ikki));
  // With 0.5 ms and 1.1 ms this reads 2.2 times. Near 2 is growth in step with the data, near 4
  // growth with its square.
  return `${birMs.toFixed(3)} ms, at twice the data ${(ikkiMs / birMs).toFixed(1)} times`;
}

const sotuvQatorlari = (n: number) =>
  Array.from({ length: n }, (_, i) => ({ summaTiyin: 1_000_003 * (i + 1), foiz: i % 3 === 0 ? 2.5 : null }));

/** Two years of purchases: one to three lines each, every fiftieth over several sections. */
function xaridlar(n: number): XaridXulosaKirimi {
  const toifalar = ["YEM", "DORI", "SARF_MATERIAL", "JIHOZ"];
  const hujjatlar = Array.from({ length: n }, (_, i) => {
    // The dates below spread any `n` over the same 728 days, so twice the documents means denser
    // days, not a longer period.
    const qabulTiyin = 1_000_000 + i * 37;
    return {
      id: `xarid-${i}`,
      raqam: `X-${i}`,
      sana: kunQosh(BOSHI, Math.floor((i * 728) / n)),
      supplierId: `taminotchi-${i % 40}`,
      taminotchi: `Ta'minotchi ${i % 40}`,
      turi: null,
      jamiTiyin: qabulTiyin,
      qabulTiyin,
      qaytarilganTiyin: 0,
      tolanganTiyin: i % 5 === 0 ? qabulTiyin - 1001 : qabulTiyin,
      qaytganPulTiyin: 0,
      qabulHolati: "QABUL",
      muddat: null,
    };
  });
  // One to three lines by `i % 3`, so a document has several sections only if it also has several
  // lines: number 50 has three, number 150 just one.
  const qatorlar = hujjatlar.flatMap(({ id, qabulTiyin }, i) =>
    Array.from({ length: 1 + (i % 3) }, (_, j) => ({
      purchaseId: id,
      mahsulotTuri: toifalar[(i + (i % 50 === 0 ? j : 0)) % toifalar.length]!,
      mahsulotNomi: `Mahsulot ${j}`,
      miqdor: "12.5",
      qabulMiqdor: "12.5",
      summaTiyin: Math.floor(qabulTiyin / (1 + (i % 3))),
      qaytganTiyin: 0,
      birlik: "KG",
    })),
  );
  return { hujjatlar, qatorlar, tashishlar: [], boshi: BOSHI, oraliq: null, oxiri: OXIRI, bugun: OXIRI };
}

/** Feed given to a flock in the morning and in the evening. */
const sarflar = (kunlar: number): SarfYozuvi[] =>
  Array.from({ length: 2 * kunlar }, (_, i) => ({
    sana: kunQosh(BOSHI, Math.floor(i / 2)),
    miqdor: `${100 + (i % 7)}.25`,
    lahza: i,
  }));

function podaKunlari(yozuvlar: readonly SarfYozuvi[]) {
  // The last record sets the end of the period, so the records must be in date order and not
  // empty. 730 days end on 2025-12-30; the doubled input runs on to the end of 2027.
  const gacha = yozuvlar.at(-1)!.sana;
  const manba = { birlik: "hafta", chiqqan: BOSHI } as const;
  const kunlar = analitikaKunlari(yozuvlar, { dan: BOSHI, gacha }, manba, gacha, {
    bolim: "yem",
    tirikBosh: () => 5000,
    broyler: null,
  });
  return analitikaKunHolatlari("yem", kunlar);
}

/** Pools with a day-old batch each, which eats three feeds in turn until it is slaughtered. */
const yemZaxirasi = (havzalar: number): YemZaxiraHolati => ({
  bugun: BOSHI,
  yemlar: ["start", "grow", "finish"].map((faza) => ({
    productId: faza,
    nom: faza,
    templateKey: `feed.broyler.${faza}`,
  })),
  havzalar: Array.from({ length: havzalar }, (_, i) => ({
    kalit: `havza-${i}`,
    qoldiqKg: { start: 4000, grow: 20_000, finish: 30_000 },
  })),
  partiyalar: Array.from({ length: havzalar }, (_, i) => ({
    id: `partiya-${i}`,
    havza: `havza-${i}`,
    yoshBugun: 0,
    tirikBosh: 20_000,
    oxirgiYemId: "start",
    soyishKun: 60,
    tuzatish: 0.95,
    pasayish: { oldingi: 1, oxirgi: 0.8, foiz: 20, pasaydi: true },
    bugunFaktKg: 100,
  })),
});

function silosYur(holat: YemZaxiraHolati) {
  // Ten pools and three feeds make 30 simulations, 20 pools make 60, each given the whole state.
  // Their results are dropped, as only the time counts.
  for (const { kalit } of holat.havzalar) {
    for (const yem of holat.yemlar) yemTuriSilosi(holat, kalit, yem, "tiklansa");
  }
  return yemZaxiraXulosasi(holat);
}

/**
 * Functions, not results: nothing is measured until the bench calls a row.
 */
export default {
  "Sale totals, 50 lines": () => ikkiHajmda(50, sotuvQatorlari, (q) => savdoQatorlarJamisi(q, 12_345)),
  "Purchase sections, 5,000 documents": () => ikkiHajmda(5000, xaridlar, xaridBolimXulosasi),
  "Analytics of feed, flock of two years": () => ikkiHajmda(730, sarflar, podaKunlari),
  "Silo simulation, 10 pools over 60 days": () => ikkiHajmda(10, yemZaxirasi, silosYur),
};
