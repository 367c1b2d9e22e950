import { expect, test } from "vitest";
import type { XodimlarPuliJavobi } from "@/data/money/xodimJavoblari";
import { ochiqAvanslar, xodimTartibi } from "./xodimlarMatnlari";
import { xodimTolovHisobi } from "./xodimTolovi";

const NBSP = /[\u00a0\u202f]/g;
const karta = (qoldiqTiyin: number) => ({ xulosa: { hisoblanganTiyin: 500, qoldiqTiyin } }) as never;

test.each([
  // kind, still due, typed: amount, due afterwards, refused
  ["ISH_HAQI", 150_05, null, 150_05, 0, false],
  ["ISH_HAQI", 150_05, "150,05", 150_05, 0, false],
  ["ISH_HAQI", 150_05, "150,06", 150_06, null, true],
  ["ISH_HAQI", 150_05, "", null, null, false],
  ["ISH_HAQI", -200, null, null, null, false],
  ["ISH_HAQI", -200, "1", 100, null, true],
  ["AVANS", 150_05, null, null, null, false],
  ["AVANS", 150_05, "900", 900_00, null, false],
  // Another employee's card is on its way
  ["ISH_HAQI", null, null, null, null, false],
] as const)("%s: %j due, %j typed", (turi, qoldiq, xom, summaTiyin, keyinTiyin, rad) => {
  const t = xodimTolovHisobi(turi, qoldiq === null ? null : karta(qoldiq), xom);
  expect(t).toMatchObject({ summaTiyin, keyinTiyin });
  expect(t.xato?.startsWith("Qoldiqdan koʻp") ?? false).toBe(rad);
});

test("who is settled stands last, below one who owes", () => {
  const qator = (ism: string, qoldiqTiyin: number) => ({
    ism,
    qoldiqTiyin,
    xodimUserId: ism,
    ochiqAvansTiyin: 0,
  });
  const royxat = [qator("D", 0), qator("C", -2), qator("B", 5), qator("A", 5)];
  expect(royxat.sort(xodimTartibi).map(({ ism }) => ism)).toEqual(["A", "B", "C", "D"]);
});

test("open advances are counted where their sum is hidden", () => {
  const javob = (jami: number | null) =>
    ({
      jami: { ochiqAvansTiyin: jami },
      qatorlar: [100, 0, 300].map((ochiqAvansTiyin) => ({ ism: "A", ochiqAvansTiyin })),
    }) as XodimlarPuliJavobi;
  const izoh = (jami: number | null) => ochiqAvanslar(javob(jami), false).izoh?.replace(NBSP, " ");
  expect([izoh(null), izoh(400), izoh(0)]).toEqual(["2 ta ochiq avans", "Ochiq: 4 soʻm", "Ochiq avans yoʻq"]);
});
