/*
 * Checks the pure rules for dates and units with fixed inputs, without React or a real clock. The
 * first tests cover today's date, its staleness, the wait until midnight and the day whose figures
 * are shown. The later ones share one flock, one broiler batch and one incubation, and follow them
 * through selection, sheet state and the texts on screen.
 */
import { expect, test } from "vitest";
import {
  birlikGuruhlari,
  birlikSatri,
  joriyBirlik,
  kontekstChipMatni,
  varaqStegi,
  varaqTanlangani,
  xaridTabPartiyasi,
} from "./birlik";
import type { XojalikBirligi } from "./javoblar";
import { bugunEskirganmi, bugunSanasi, kechagiNusxami, korsatilganKun, yarimTungachaMs } from "./sana";

/**
 * The offset is fixed, so results don't depend on the time zone of the machine that runs the
 * tests.
 */
const lahza = (matn: string) => Date.parse(`${matn}+05:00`);

test("today is the later of the phone's date and the server's", () => {
  // Half past midnight in Tashkent is still 19:30 on 28 February in UTC, so a date taken in UTC
  // would fail here.
  const tong = lahza("2025-03-01T00:30:00");
  expect([null, "2025-02-28", "2025-03-02", "x"].map((sana) => bugunSanasi(tong, sana))).toEqual([
    "2025-03-01",
    "2025-03-01",
    "2025-03-02",
    "2025-03-01",
  ]);
  expect(["2025-02-28", "2025-03-01", null, "x"].map((sana) => bugunEskirganmi(tong, sana))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  // Exactly at midnight the wait is a whole day, not zero, which would fire a timer at once.
  expect([lahza("2025-03-01T23:59:59"), lahza("2025-03-01T00:00:00")].map(yarimTungachaMs)).toEqual([
    1000, 86_400_000,
  ]);
});

test("yesterday's copy is told by when it came, in Tashkent", () => {
  const [kech, tong] = [lahza("2025-02-28T23:59:00"), lahza("2025-03-01T00:01:00")];
  expect([kechagiNusxami(kech, tong), kechagiNusxami(tong, tong), kechagiNusxami(null, tong)]).toEqual([
    true,
    false,
    false,
  ]);
});

test.each([
  ["chosen", "2025-02-20", true, "2025-02-20"],
  [null, "2025-02-28", true, "2025-02-28"],
  [null, "2025-02-28", false, null],
  [null, "2025-03-01", true, null],
  [null, undefined, true, null],
])("figures of %j, in a copy of %s (%j), carry the name %j", (tanlov, sana, keshdan, kun) => {
  // The word in the table only serves the test's title; a null choice stays null.
  const tanlangan = tanlov && "2025-02-20";
  expect(korsatilganKun(tanlangan, { sana, keshdan }, "2025-03-01")).toBe(kun);
});

const birlik = (
  turi: XojalikBirligi["turi"],
  id: string,
  xona: string | null,
  izoh: string | null,
): XojalikBirligi => ({ id, turi, kod: id, xona, izoh });
const poda = birlik("TUXUMCHI", "T-1", "2-xona", "30 hafta");
const broyler = birlik("BROYLER", "B-1", "1-xona", "12-kun");
const inkubator = birlik("INKUBATOR", "I-1", null, "18-kun");

test("the current unit", () => {
  expect([
    joriyBirlik([], "a"),
    joriyBirlik([poda, broyler], "yoq"),
    joriyBirlik([poda, broyler], "B-1"),
  ]).toEqual([null, poda, broyler]);
  // The flock comes first and becomes the current unit, so the broiler filter gives null instead
  // of searching on for B-1.
  expect([
    xaridTabPartiyasi([poda, broyler], null),
    varaqTanlangani("broyler", [poda, broyler], null),
    varaqTanlangani("hammasi", [poda, broyler], null),
  ]).toEqual([null, null, "T-1"]);
  expect([
    varaqStegi({ xojalikId: "a", stek: ["asosiy", "nom"] }, "a"),
    varaqStegi({ xojalikId: "a", stek: ["nom"] }, "b"),
  ]).toEqual([["asosiy", "nom"], ["asosiy"]]);
});

test("texts of units", () => {
  // This name has 17 characters, one over the limit: 15 are kept, the trailing space goes and the
  // ellipsis follows. The next has exactly 16 and stays whole.
  expect(kontekstChipMatni("Bahor parranda fe", poda)).toBe("Bahor parranda… · T-1 · 2-xona · 30 hafta");
  expect(kontekstChipMatni("Bahor parranda f", broyler)).toBe("Bahor parranda f · B-1 · 1-xona");
  expect(kontekstChipMatni(null, inkubator)).toBe("I-1 · 18-kun");
  expect(birlikSatri({ ...broyler, xona: "", izoh: "" })).toEqual({ sarlavha: "B-1", izoh: null });
  // Groups follow their own fixed order, not the input's, and the empty one for parent flocks is
  // dropped.
  expect(birlikGuruhlari([inkubator, poda, broyler]).map((g) => g.sarlavha)).toEqual([
    "Broyler partiyalari",
    "Tuxumchi podalar",
    "Inkubator",
  ]);
});
