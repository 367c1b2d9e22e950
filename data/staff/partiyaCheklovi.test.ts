import { expect, test } from "vitest";
import {
  cheklanmaslikSababi,
  fermaPartiyaGuruhlari,
  formaJoyCheklanadimi,
  formaPartiyaBos,
  formaPartiyalarFermada,
  guruhSarlavhasi,
  korishKafolatIzohi,
  type PartiyaVarianti,
  partiyaQatorOstki,
  saqlashMatni,
} from "./partiyaCheklovi";

const variant = (id: string, farmId: string, x: Partial<PartiyaVarianti> = {}): PartiyaVarianti => ({
  id,
  farmId,
  tur: "partiya",
  kod: id,
  xona: null,
  faol: true,
  ...x,
});
const VARIANTLAR = [
  variant("a", "f2"),
  variant("b", "f1"),
  variant("c", "yoq"),
  variant("d", "f1", { faol: false }),
];
const FERMALAR = [
  { id: "f1", nom: "Bahor" },
  { id: "f2", nom: "Kuz" },
  { id: "f3", nom: "Yoz" },
];

test("groups by farm; those of a lost farm come last and only without a filter", () => {
  const guruhlar = (sozlama?: Parameters<typeof fermaPartiyaGuruhlari>[2]) =>
    fermaPartiyaGuruhlari(VARIANTLAR, FERMALAR, sozlama).map(
      (g) => `${g.nom}:${g.variantlar.map((v) => v.id).join("")}`,
    );
  expect(guruhlar()).toEqual(["Bahor:bd", "Kuz:a", ":c"]);
  expect(guruhlar({ farmIds: ["f3", "f2"], bosh: true })).toEqual(["Kuz:a", "Yoz:"]);
  expect([guruhSarlavhasi("", "poda", false), guruhSarlavhasi("Kuz", "partiya", true)]).toEqual([
    "Podalar",
    "Kuz · Faol partiyalar",
  ]);
});

test("the choice keeps the options' order and loses what can't be chosen", () => {
  expect([
    formaPartiyaBos(["b", "eski"], "a", VARIANTLAR),
    formaPartiyaBos(["a", "b"], "a", VARIANTLAR),
    formaPartiyaBos([], "eski", VARIANTLAR),
    formaPartiyalarFermada(["d", "b", "a"], VARIANTLAR, ["f1"]),
  ]).toEqual([["a", "b"], ["b"], [], ["b"]]);
});

test("texts", () => {
  expect([
    partiyaQatorOstki(variant("a", "f", { faol: false, yosh: 3 })),
    partiyaQatorOstki(variant("a", "f", { tur: "poda", yosh: 30 })),
    partiyaQatorOstki(variant("a", "f", { yosh: null })),
  ]).toEqual(["Yopilgan — tanlab bo'lmaydi", "Poda · 30-kun", "Broyler"]);
  expect([
    saqlashMatni({ xonalar: [], partiyalar: [] }),
    saqlashMatni({ xonalar: ["1", "2"], podalar: ["3"] }),
  ]).toEqual(["Saqlash", "Saqlash · 2 xona · 1 poda"]);
});

test("who can be held to places, and why not", () => {
  expect([formaJoyCheklanadimi("EGASI", []), formaJoyCheklanadimi("ISHCHI", [])]).toEqual([false, true]);
  expect(cheklanmaslikSababi({ rol: "EGASI", ruxsatlar: ["xodim.boshqarish"] }).ruxsatYoli).toBe(false);
  expect(cheklanmaslikSababi({ rol: "BOSHQARUVCHI", ruxsatlar: ["xodim.boshqarish"] })).toMatchObject({
    matn: expect.stringContaining("«Xodimlarni boshqarish»"),
    ruxsatYoli: true,
  });
  expect([
    korishKafolatIzohi([], ["broyler.korish"], ["a"]),
    korishKafolatIzohi([], ["broyler.korish"], []),
    korishKafolatIzohi([], [], ["a"]),
  ]).toEqual([true, false, false]);
});
