/*
 * Checks the rows, the blank cells and the names of the day-by-day sheet, using days computed by
 * the real cost function.
 */
import { expect, test } from "vitest";
import { kunlikTannarx } from "@/domain/trade/partiyaPuli";
import { pulKunlari } from "@/domain/trade/pulKunlari";
import { pulKunlarFaylNomi, pulKunlarVaragi } from "./pulKunlarXlsx";

/**
 * The first day has 100 birds for 100 000 tiyin, so 10 so'm a bird. The second adds 5 050 tiyin of
 * feed, the 50.5 expected below.
 */
const kunlar = kunlikTannarx({
  boshlangan: "2024-03-05",
  bugun: "2024-03-07",
  kirimlar: [{ sana: "2024-03-05", bosh: 100, tiyin: 100_000, tur: "joja" }],
  chiqimlar: [{ sana: "2024-03-06", bosh: 20, tur: "sotildi" }],
  nobudlar: [],
  xarajatlar: [{ sana: "2024-03-06", tur: "yem", tiyin: 5_050 }],
  davriy: [],
  // Only the last day lacks a record, which is why "ha" is expected in its row alone.
  qaydBor: (sana) => sana !== "2024-03-07",
});

test("one row a day, oldest first, and a cost that isn't known leaves its cells empty", () => {
  // The days go in newest first, which proves that the sheet sorts them itself. The copy matters
  // because reverse works in place and kunlar is used again below.
  const { nom, sarlavha, qatorlar, enlar } = pulKunlarVaragi([...kunlar].reverse(), "P-12");
  expect([nom, sarlavha.length, enlar?.slice(7, 10)]).toEqual(["P-12 kunma-kun", 15, [9, 34, 24]]);
  expect(qatorlar[0]).toEqual([0, "05.03.2024", 100, 100, 0, 0, 0, 0, 0, 1000, 0, 0, 1000, 10, ""]);
  expect(qatorlar.map((q) => q[14])).toEqual(["", "", "ha"]);

  const narxsiz = pulKunlarVaragi(pulKunlari({ jojaNarxKiritilmagan: true, kunlar })!).qatorlar;
  // I to N of each day
  expect(narxsiz.map((q) => q.slice(8, 14))).toEqual([
    [0, 1000, null, 0, null, null],
    [null, 50.5, null, 0, null, null],
    [null, 0, null, 0, null, null],
  ]);
});

test.each([
  ["P-12", "P-12-kunma-kun", "P-12 kunma-kun"],
  ["", "-kunma-kun", "Kunma-kun"],
  [undefined, "partiya-kunma-kun", "Kunma-kun"],
])("names for the code %j", (kod, fayl, varaq) => {
  expect([pulKunlarFaylNomi(kod), pulKunlarVaragi([], kod).nom]).toEqual([fayl, varaq]);
});
