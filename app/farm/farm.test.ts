import { expect, test } from "vitest";
import type { PodalarQatori } from "@/data/batches/javoblar";
import type { XojalikXulosasi } from "@/data/farms/javoblar";
import { menyuChapi, qatorAylanishi } from "./joylashuv";
import { arxivIzohi, arxivPulDialogi, arxivPulDialogiXatodan, menyuBandlari } from "./menyu";
import {
  birlikYoshi,
  bolimYorligi,
  partiyaKartaMatni,
  xojalikBoshHarflari,
  xojalikQisqaNom,
  xojalikRangi,
  yoshHalqaTon,
  yoshHalqaUlushi,
} from "./qiyofa";
import { xonalarPlitkalari, xonalarYorligi } from "./xonalar";
import { xojalikNomiBand, xonaSoniChegarada, yangiXojalikTanasi } from "./yangiXojalik";

test.each([
  ["Bahor", "BA"],
  ["Yangi hayot", "YH"],
  ["«Oltin» ferma", "OF"],
  ["ʻUlugʻbek-2", "U2"],
  ["« — ", "?"],
  [" ", "?"],
  ["𝒜bc", "𝒜B"],
])("initials of %j: %s", (nom, harflar) => expect(xojalikBoshHarflari(nom)).toBe(harflar));

test("short names and colours", () => {
  expect(["Parrandala r", "Parrandalar 2", " "].map(xojalikQisqaNom)).toEqual([
    "Parrandala",
    "Parrandal…",
    "",
  ]);
  const rang = (id: string, r?: string | null) => xojalikRangi({ id, rang: r });
  expect([
    rang("a", " #ea580c "),
    rang("a", "#000000"),
    rang("a"),
    rang("3f2b8c1e-77aa-4d0e-9b61-5cf0a1e2d3b7"),
  ]).toEqual(["#EA580C", "#EA580C", "#EA580C", "#0EA5E9"]);
});

test("the age ring and the card of a unit", () => {
  expect([null, -1, 0, 21, 63].map(yoshHalqaUlushi)).toEqual([0, 0, 0.04, 0.5, 1]);
  expect([null, 24, 25].map(yoshHalqaTon)).toEqual(["yosh", "yosh", "katta"]);
  const izoh = { izoh: "30 hafta · 12-kun" };
  expect([birlikYoshi(izoh, { yoshKun: 3 }), birlikYoshi(izoh, { yoshKun: null })]).toEqual([3, 12]);
  expect(birlikYoshi({ izoh: null }, null)).toBeNull();

  const b = { turi: "BROYLER", kod: "B-1", xona: "1-xona" } as const;
  expect([
    partiyaKartaMatni(b, { nom: " Birinchi ", tirikBosh: 0 }),
    partiyaKartaMatni(b, { nom: "B-1", tirikBosh: null }),
    partiyaKartaMatni({ ...b, turi: "INKUBATOR" }, null),
  ]).toEqual([
    { sarlavha: "Birinchi", ostki: "B-1 · 1-xona · 0" },
    { sarlavha: "B-1", ostki: "1-xona" },
    { sarlavha: "B-1", ostki: "" },
  ]);
  expect([bolimYorligi(" Bahor ", 3, 1), bolimYorligi("Bahor", 0, null)]).toEqual([
    "BAHOR · 3 FAOL · 1 XONA BO'SH",
    "BAHOR",
  ]);
});

const xulosa: XojalikXulosasi = {
  xonaSoni: 4,
  ochiqPartiyaSoni: 0,
  pulBor: true,
  kassaQoldiqTiyin: -150_000,
  mijozQarzTiyin: 0,
  taminotchiQarzTiyin: 200_000,
  mijozAvansTiyin: 0,
  taminotchiAvansTiyin: 0,
};

test("the farm menu and what speaks against the archive", () => {
  expect(menyuBandlari(() => true, 2, true)).toEqual(["nom", "xonalar", "rang", "arxiv"]);
  expect(menyuBandlari(() => true, 1, false)).toEqual(["nom", "rang"]);
  expect(menyuBandlari(() => false, 2, true)).toEqual(["xonalar"]);

  const nomlar = (d: ReturnType<typeof arxivPulDialogi>) => d?.summalar.map((s) => s.nom) ?? null;
  const kamomad = ["Kassa qoldig'i", "Ta'minotchilar qarzi"];
  expect([
    nomlar(arxivPulDialogi(xulosa)),
    nomlar(arxivPulDialogi({ ...xulosa, pulBor: false })),
    nomlar(arxivPulDialogi(null)),
    nomlar(arxivPulDialogiXatodan(409, "XOJALIK_PUL_BOR", { ...xulosa })),
    nomlar(arxivPulDialogiXatodan(409, "XOJALIK_PUL_BOR", null)),
    nomlar(arxivPulDialogiXatodan(409, "BOSHQA", { ...xulosa })),
  ]).toEqual([kamomad, null, null, kamomad, [], null]);
  expect(arxivIzohi("Bahor", null)).not.toContain("Diqqat");
  expect(arxivIzohi("Bahor", { ochiqPartiyaSoni: 2 })).toContain(" Diqqat: 2 ta ochiq partiya bor");
});

test("the menu opens inside the sheet, and the row shows the chosen circle", () => {
  const menyu = (markaz: number, eni = 200) => menyuChapi(markaz, eni, 390, 18);
  expect([menyu(50), menyu(120), menyu(300), menyu(250, 380)]).toEqual([18, 68, 172, 18]);
  const qator = (hozirgi: number, doira: number | null, eni = 390) =>
    qatorAylanishi(hozirgi, doira, eni, 800, 70, 18);
  expect([
    qator(0, 500),
    qator(300, 100),
    qator(100, 200),
    qator(900, null),
    qator(50, 500, 0),
    qator(0, 780),
  ]).toEqual([198, 82, 100, 410, 50, 410]);
});

test("houses: one tile each, in the order of their numbers", () => {
  const birlik = (id: string, roomId: string | null, xona: string | null, faol = true) =>
    ({ id, kod: id, roomId, xona, faol }) as PodalarQatori;
  const plitkalar = xonalarPlitkalari({
    birliklar: [
      birlik("B-1", "x10", "10-xona"),
      birlik("B-2", "x10", "10-xona"),
      birlik("B-3", null, null),
      birlik("B-4", "x3", "3-xona", false),
      birlik("B-5", "x5", null),
    ],
    boshXonalar: [
      { id: "x10", nom: "10-xona", sigim: null },
      { id: "x2", nom: "2-xona", sigim: null },
    ],
  });
  expect(plitkalar.map((p) => [p.nom, p.birlik?.id])).toEqual([
    ["2-xona", undefined],
    ["10-xona", "B-1"],
    ["B-5", "B-5"],
  ]);
  expect([xonalarYorligi("Bahor", plitkalar), xonalarYorligi(null, [])]).toEqual([
    "BAHOR · 3 XONA · 1 BO'SH",
    "0 XONA",
  ]);
});

test("a new farm", () => {
  expect([0, 4.5, 51].map(xonaSoniChegarada)).toEqual([1, 5, 50]);
  const joy = { tur: "ok", lat: 41, lng: 69, aniqlik: null, hudud: "Toshkent" } as const;
  expect(yangiXojalikTanasi(" Bahor ", "#22C55E", 4, joy, ["ONA_PODA", "YEM_ZAVOD"])).toEqual({
    yonalishlar: ["onaPoda"],
    nom: "Bahor",
    rang: "#22C55E",
    xonaSoni: 4,
    lokatsiya: { lat: 41, lng: 69 },
  });
  const rad = yangiXojalikTanasi("B", "#22C55E", 4, { tur: "rad", qaytaSorasa: true }, ["YEM_ZAVOD"]);
  expect([rad.yonalishlar, "lokatsiya" in rad]).toEqual([["broyler"], false]);

  const bor = [{ id: "a", nom: "Bahor " }];
  expect([
    xojalikNomiBand(" bahor", bor, null),
    xojalikNomiBand("bahor", bor, "a"),
    xojalikNomiBand(" ", [{ id: "b", nom: "" }], null),
  ]).toEqual([true, false, false]);
});
