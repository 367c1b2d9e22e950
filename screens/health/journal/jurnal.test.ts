import { expect, test } from "vitest";
import { jurnalFiltri } from "./jurnal";
import { vazifaIkonkasi } from "./vazifaIkonkasi";
import { BOSH_YOZUV, yozuvHukmi } from "./yozuvFormasi";

test.each([
  [
    { nom: "salomatlik", tur: "VAKSINA", davr: "2026-01" },
    { tur: "VAKSINA", davr: "2026-01" },
  ],
  [
    { nom: "salomatlik", tur: "BOSHQA", davr: "2026-1" },
    { tur: null, davr: null },
  ],
  [
    { nom: "suv", tur: "VAKSINA", davr: "2026-01" },
    { tur: null, davr: null },
  ],
])("the journal opened by %j", (marshrut, filtr) => expect(jurnalFiltri(marshrut)).toEqual(filtr));

test.each([
  ["La Sota", "health.syringe"],
  ["Suv tozalash", "expense.cleaning"],
  ["Brudyor isitish", "utility.temperature"],
  ["Generator moyi", "record.clipboard"],
])("icon of %s", (nom, ikonka) => expect(vazifaIkonkasi(nom)).toBe(ikonka));

const f = {
  ...BOSH_YOZUV,
  poda: "B:1",
  turi: "MUOLAJA",
  sana: "2026-01-15",
  vosita: " Vitamin C ",
  mutaxassis: "Olim",
};
test.each([
  [{}, { vosita: "Vitamin C", miqdorMatn: null, doriMiqdor: null, izoh: null }, null],
  [{ doriId: "d", doriMiqdor: "1,5" }, { doriId: "d", doriMiqdor: "1.5" }, null],
  [{ doriId: null, doriMiqdor: "1,5" }, { doriId: null, doriMiqdor: null }, null],
  [{ doriId: "d", doriMiqdor: "0" }, null, null],
  [{ cheklov: "2026-01-15" }, { cheklovTugashi: "2026-01-15" }, null],
  [{ cheklov: "2026-01-14" }, null, "Cheklov tugashi yozuv sanasidan oldin bo'lmaydi"],
  [{ cheklov: "2026-01-14", mutaxassis: " " }, null, null],
  [{ poda: null }, null, null],
])("a health record with %j", (yangi, tana, xato) => {
  const hukm = yozuvHukmi({ ...f, ...yangi });
  expect(hukm.xato).toBe(xato);
  if (tana) expect(hukm.tana).toMatchObject(tana);
  else expect(hukm.tana).toBeNull();
});
