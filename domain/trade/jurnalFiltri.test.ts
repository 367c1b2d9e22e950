/*
 * Checks the functions behind the money journal's filter: typed bounds become tiyin, ranges become
 * words, a picked period is merged into a filter and rows are split by day. Today's date is handed
 * in as an argument, so the expected words don't depend on the clock. A filter that one call
 * returns can be fed to the next, as the batch case does.
 */
import { expect, test } from "vitest";
import {
  BOSH_FILTR,
  davrniQolla,
  filtrDavrMatni,
  jurnalDavrMatni,
  jurnalKunMatni,
  kunlargaAjrat,
  qoshimchaSoni,
  somMatndanTiyin,
  summaOraligiXatosi,
} from "./jurnalFiltri";
import { oyDavri, partiyaDavri } from "./pulDavri";

const BUGUN = "2025-03-15";
const mart = { dan: "2025-03-01", gacha: "2025-03-31" };

// Only the first comma turns into a point, so 1,2,3 becomes 1.2,3 and fails the pattern, as 1,234
// does by its third decimal.
test.each([
  ["12,5", 1250],
  ["0,05", 5],
  ["1 000", 100_000],
  ["", null],
  ["1,2,3", null],
  ["1,234", null],
  ["-5", null],
])("the bound %j is %j tiyin", (matn, tiyin) => expect(somMatndanTiyin(matn)).toBe(tiyin));

test.each([
  ["100", "50", "«Summadan» «Summagacha» dan katta"],
  ["1,2,3", "", "Summani toʻgʻri kiriting"],
  ["100", "", null],
])("bounds %j and %j: %j", (summaDan, summaGacha, xato) =>
  expect(summaOraligiXatosi({ summaDan, summaGacha })).toBe(xato),
);

test("a range by its name", () => {
  const kun = (sana: string) => ({ dan: sana, gacha: sana });
  const nomlar = [
    kun(BUGUN),
    kun("2025-03-14"),
    kun("2025-03-02"),
    mart,
    { dan: BUGUN, gacha: "2025-03-31" },
  ];
  expect(nomlar.map((o) => jurnalDavrMatni(o, BUGUN))).toEqual([
    "Bugun",
    "Kecha",
    "02.03.2025",
    "Mart",
    "15.03.2025 – 31.03.2025",
  ]);
  expect(jurnalDavrMatni(mart, "2026-01-01")).toBe("Mart 2025");
  expect(filtrDavrMatni({ partiya: null, oraliq: mart }, BUGUN)).toBe("1–31 mart 2025");
  expect(jurnalKunMatni("2024-12-31", BUGUN)).toBe("31 dekabr 2024");
});

test("a batch stands beside the range, and a month takes its place", () => {
  const partiyali = davrniQolla({ ...BOSH_FILTR, oraliq: mart }, partiyaDavri("b"), [
    { id: "b", kod: "B-12", faol: true },
  ]);
  expect(partiyali).toMatchObject({ partiya: { id: "b", nom: "B-12" }, oraliq: mart });
  const oy = davrniQolla(partiyali, oyDavri("2025-02"), []);
  expect(oy).toMatchObject({ partiya: null, oraliq: { dan: "2025-02-01", gacha: "2025-02-28" } });
  // Type, state and the one typed bound make 3; the batch and the range add nothing.
  expect([partiyali, { ...partiyali, tur: "EGA", holat: "BEKOR", summaDan: "5" }].map(qoshimchaSoni)).toEqual(
    [0, 3],
  );
});

test("a day that comes up again makes another group", () => {
  // A row is compared with the last group alone, so the final 05 can't rejoin the first.
  const kunlar = kunlargaAjrat(["05", "05", "04", "05"].map((kun) => ({ sana: `2025-03-${kun}` })));
  expect(kunlar.map((k) => k.qatorlar.length)).toEqual([2, 1, 1]);
});
