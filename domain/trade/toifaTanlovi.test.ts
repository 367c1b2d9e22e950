/*
 * The tests cover choosing a category from the catalogue: lookup by id, the quick chips, and
 * search. The last one checks when an action keeps its key and when a typed name counts as a new
 * one.
 */
import { expect, test } from "vitest";
import { amalKalitQarori, nomSaqlansinmi } from "./amalKaliti";
import {
  barchaToifalarSoni,
  kopChiplar,
  type TanlovKatalogi,
  toifaGuruhlari,
  toifaTop,
} from "./toifaTanlovi";

const quyi = (id: string, nom = id) => ({ id, nom, templateKey: null, ikonka: null });
/**
 * "suv" stands under two parents on purpose, and "b" has no children. The frequent ids mix in an
 * unknown one, a repeat and a parent's id.
 */
const katalog: TanlovKatalogi = {
  toifalar: [
    { id: "k", nom: "Kommunal", oylikmi: false, quyi: [quyi("gaz"), quyi("suv"), quyi("svet")] },
    { id: "b", nom: "Bo'sh", oylikmi: false, quyi: [] },
    { id: "t", nom: "Transport", oylikmi: false, quyi: [quyi("y", "Yoqilg'i"), quyi("suv"), quyi("moy")] },
    { id: "o", nom: "Oylik", oylikmi: true, quyi: [quyi("asosiy"), quyi("mukofot")] },
  ],
  kop: ["yo'q", "moy", "moy", "gaz", "k", "suv", "svet", "y", "asosiy", "mukofot"],
};

test("a category is found by its own id, the first parent winning", () => {
  expect(toifaTop(katalog, "suv")).toMatchObject({ otaId: "k", oylikmi: false });
  expect(toifaTop(katalog, "k")).toBeNull();
  expect(toifaTop(katalog, null)).toBeNull();
  // Counted per place, 3 + 0 + 3 + 2, so "suv" counts twice.
  expect(barchaToifalarSoni(katalog)).toBe(8);
});

test("six chips, and what can't be shown takes no place", () => {
  // "yo'q", the second "moy" and the parent "k" are passed over; "asosiy" is the sixth chip, so
  // "mukofot" is cut.
  expect(kopChiplar(katalog).map((c) => c.id)).toEqual(["moy", "gaz", "suv", "svet", "y", "asosiy"]);
  expect(kopChiplar({ toifalar: katalog.toifalar })).toEqual([]);
});

// Each result reads as parent id and number of children left. A blank search drops only the empty
// parent, and a hit on "Transport" keeps all three under it.
test.each([
  ["  ", "k3 t3 o2"],
  ["YOQILGʻI", "t1"],
  ["trans", "t3"],
  ["suv", "k1 t1"],
])("search %j", (matn, kutilgan) => {
  expect(
    toifaGuruhlari(katalog, matn)
      .map((g) => `${g.ota.id}${g.quyi.length}`)
      .join(" "),
  ).toBe(kutilgan);
});

test("the same action keeps its key, a renamed one doesn't", () => {
  const { imzo, yangilansin } = amalKalitQarori(null, "a", { nom: "Gaz" });
  expect(yangilansin).toBe(true);
  expect(amalKalitQarori(imzo, "a", { nom: "Gaz" }).yangilansin).toBe(false);
  expect(amalKalitQarori(imzo, "a", { nom: "Suv" }).yangilansin).toBe(true);
  expect(amalKalitQarori(imzo, "b", { nom: "Gaz" }).yangilansin).toBe(true);
  // Extra spaces don't make a new name, nor does a lone control character.
  expect([" Gaz  balon ", "\u0007", "Gaz"].map((nom) => nomSaqlansinmi("Gaz balon", nom))).toEqual([
    false,
    false,
    true,
  ]);
});
