/*
 * Checks which changes between two states of a sale are reported, in what order, and how field
 * names get their labels.
 */
import { expect, test } from "vitest";
import { sotuvTahrirFarqi, tahrirMaydonMalumoti } from "./sotuvTahriri";

const sotuv = {
  mijozId: "m1",
  muddat: null,
  jamiTiyin: 500,
  qatorlar: [
    { kalit: "a", nom: "Go'sht", miqdor: "12.5", narxTiyin: "1000", chegirmaFoiz: null },
    { kalit: "b", nom: "Tuxum", miqdor: "30" },
  ],
};

test("changes of the sale, then of its lines by key", () => {
  // The clone shares no objects with the original, so equality must come from the values.
  expect(sotuvTahrirFarqi(sotuv, structuredClone(sotuv))).toEqual([]);
  const yangi = {
    ...sotuv,
    muddat: "2025-03-09",
    qatorlar: [
      // the quantity is the same number, the price another text
      { ...sotuv.qatorlar[0]!, miqdor: "12.50", narxTiyin: "1000.0", chegirmaFoiz: 5 },
      { kalit: "c", nom: "Tuxum", miqdor: "30" },
    ],
  };
  // The quantity is compared as a number and drops out, but the price as text. Lines b and c look
  // alike, yet their keys differ, so one is removed and the other added.
  expect(sotuvTahrirFarqi(sotuv, yangi)).toEqual([
    { maydon: "muddat", oldingi: null, yangi: "2025-03-09" },
    { maydon: "qator:a:narxTiyin", oldingi: "1000", yangi: "1000.0" },
    { maydon: "qator:a:chegirmaFoiz", oldingi: null, yangi: "5" },
    { maydon: "qator:b:olibTashlandi", oldingi: '{"nom":"Tuxum","miqdor":"30"}', yangi: null },
    { maydon: "qator:c:qoshildi", oldingi: null, yangi: '{"nom":"Tuxum","miqdor":"30"}' },
  ]);
});

test("labels", () => {
  // The line key itself may hold a colon, and \"constructor\" must not find what plain objects
  // inherit.
  expect(["qator:a:b:chegirmaFoiz", "constructor"].map(tahrirMaydonMalumoti)).toEqual([
    { yorliq: "Foiz chegirma", tur: "foiz" },
    { yorliq: "constructor", tur: "matn" },
  ]);
});
