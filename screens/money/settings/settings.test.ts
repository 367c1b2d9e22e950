import { expect, test } from "vitest";
import type { PulAmalYozuvi } from "@/data/money/javoblar";
import { amalIzohi, amallarniGuruhla, amalSummasi, sahifaQosh } from "./amallar";
import { type Burish, burilganKalitlar, fermaMatni } from "./vakolatlar";

const yoq = (kalit: Burish["kalit"]) => ({ kalit, yoqilsin: true });
const och = (kalit: Burish["kalit"]) => ({ kalit, yoqilsin: false });
const EGA = ["pul.korish", "pul.yozish", "pul.otkazma", "savdo.yozish", "savdo.bekor"];

test.each<[string, string[], Burish[], string[], string[]]>([
  ["on and off again", ["pul.korish"], [yoq("pul.yozish"), och("pul.yozish")], EGA, ["pul.korish"]],
  ["what it needs stays", [], [yoq("pul.yozish"), och("pul.yozish")], EGA, ["pul.korish"]],
  [
    "without sight of the money none of its rights, and all others as they were",
    ["broyler.korish", "pul.korish", "pul.yozish"],
    [och("pul.korish")],
    EGA,
    ["broyler.korish"],
  ],
  ["a right that the giver lacks half", [], [yoq("savdo.bekor")], ["savdo.bekor"], []],
  [
    "given by somebody else meanwhile",
    ["pul.korish", "pul.yozish"],
    [yoq("pul.yozish")],
    EGA,
    EGA.slice(0, 2),
  ],
])("switches of money rights: %s", (_, yozuvdagi, burishlar, beruvchi, natija) =>
  expect(burilganKalitlar(yozuvdagi, burishlar, beruvchi)).toEqual(natija),
);

test("an employee's farms that the viewer doesn't know aren't counted", () => {
  const xojaliklar = ["a", "b"].map((id) => ({ id, nom: id.toUpperCase() }));
  expect([[], ["x"], ["b", "x"], ["a", "b"]].map((farmIds) => fermaMatni({ xojaliklar, farmIds }))).toEqual([
    "—",
    "—",
    "B",
    "2 ta ferma",
  ]);
});

const amal = (id: string, vaqt: string, q: Partial<PulAmalYozuvi> = {}): PulAmalYozuvi => ({
  id,
  vaqt,
  turi: "PUL_BEKOR",
  matn: "Bekor",
  ...q,
});

test("events stand under Tashkent's days, each run of a day by itself", () => {
  const qatorlar = [
    amal("1", "2026-03-06T19:30:00Z"),
    amal("2", "2026-03-06T18:59:00Z"),
    amal("3", "2026-03-05T05:00:00Z"),
    amal("4", "qachondir"),
    amal("5", "2025-03-05T05:00:00Z"),
    amal("6", "2026-03-05T05:00:00Z"),
  ];
  expect(amallarniGuruhla(qatorlar, "2026-03-07").map(({ nom }) => nom)).toEqual([
    "Bugun",
    "Kecha",
    "5 mart",
    "Nomaʻlum sana",
    "5 mart 2025",
    "5 mart",
  ]);
  expect(amalIzohi(qatorlar[3]!)).toBe("Tizim • —");
  expect(amalIzohi(amal("7", "2026-03-06T19:30:00Z", { tafsil: "Naqd", kim: { ism: "Botir" } }))).toBe(
    "Naqd • Botir • 00:30",
  );
  expect(sahifaQosh(qatorlar.slice(0, 2), qatorlar.slice(1, 3)).map(({ id }) => id)).toEqual(["1", "2", "3"]);
});

test("only an event with a title of its own may show its amount", () => {
  const summa = (q: Partial<PulAmalYozuvi>) => amalSummasi(amal("1", "", { summaTiyin: 15_050, ...q }));
  expect([summa({}), summa({ sarlavha: null }), summa({ sarlavha: "P-1", summaTiyin: null })]).toEqual([
    null,
    "150,50",
    null,
  ]);
});
