/*
 * Times two trade calculations on made-up records, each at a given size and at twice that size.
 * The makers depend on nothing but the size, so every run measures the same data, and `ikkiHajmda`
 * turns the two timings into one line of text.
 */
import { kunQosh } from "@/domain/core/sana";
import { savdoQatorlarJamisi } from "@/domain/trade/savdo";
import { type XaridXulosaKirimi, xaridBolimXulosasi } from "@/domain/trade/xaridBolimi";
import { birChaqiriq } from "../olchov";

const BOSHI = "2024-01-01";
const OXIRI = "2025-12-30";

/** One call, and how much longer it takes at twice the data. */
async function ikkiHajmda<T>(n: number, yasa: (n: number) => T, ish: (kirim: T) => unknown): Promise<string> {
  // Through JSON, as records reach the app: the engine keeps such texts and objects in another form
  const [bir, ikki] = [n, 2 * n].map((soni) => JSON.parse(JSON.stringify(yasa(soni))) as T) as [T, T];
  const birMs = await birChaqiriq(() => ish(bir));
  const ikkiMs = await birChaqiriq(() => ish(ikki));
  // About 2 means that time grows in step with the data, about 4 that it grows with its square.
  return `${birMs.toFixed(3)} ms, at twice the data ${(ikkiMs / birMs).toFixed(1)} times`;
}

const sotuvQatorlari = (n: number) =>
  Array.from({ length: n }, (_, i) => ({ summaTiyin: 1_000_003 * (i + 1), foiz: i % 3 === 0 ? 2.5 : null }));

/** Two years of purchases: one to three lines each, every fiftieth over several sections. */
function xaridlar(n: number): XaridXulosaKirimi {
  const toifalar = ["YEM", "DORI", "SARF_MATERIAL", "JIHOZ"];
  const hujjatlar = Array.from({ length: n }, (_, i) => {
    // Amounts differ from document to document; every fifth one is left 1001 short of paid.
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
  // Document 1 has two lines of 500,018 for its 1,000,037: rounding down may leave the lines one
  // below the document. Document 50 has three lines, in sections 2, 3 and 0 of `toifalar`.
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

export default {
  "Sale totals, 50 lines": () => ikkiHajmda(50, sotuvQatorlari, (q) => savdoQatorlarJamisi(q, 12_345)),
  "Purchase sections, 5,000 documents": () => ikkiHajmda(5000, xaridlar, xaridBolimXulosasi),
};
