import { expect, test } from "vitest";
import { bugunQatori, formulaMatni, hisoblagichDozasi, hisobNatijasi, meyorQatori } from "./hisoblagich";

const kontekst = { bosh: 10_000, ortachaVaznKg: 2.5, kechaSuvL: 4000 };
const oddiy = (matn: string) => matn.replaceAll("\u00a0", " ");

test("a dose by live weight for a tank and for the day, with its formula", () => {
  const doza = hisoblagichDozasi("KG", "10", "50");
  expect(hisobNatijasi(doza, "200", kontekst)).toEqual({ bakka: 25, kuniga: 500 });
  expect(oddiy(formulaMatni(doza, "200", kontekst))).toBe("25 000 kg × 10 mg ÷ 50%, keyin 200 ÷ 4 000 l");
});

test.each([
  ["KG", "10", "10,125"],
  ["KG", "10", "x"],
  ["L", "0,1234", ""],
  ["L", "", ""],
] as const)("%s: what can't be read is no dose, never 100 %%: %j, %j", (asos, doza, kuch) =>
  expect(hisoblagichDozasi(asos, doza, kuch)).toBeNull(),
);

test("only what the known figures allow is reckoned", () => {
  const suvsiz = { ...kontekst, kechaSuvL: null };
  const litrga = hisoblagichDozasi("L", "0,5", "");
  const boshga = hisoblagichDozasi("MING_BOSH", "40", "");
  expect(hisobNatijasi(litrga, "200", suvsiz)).toEqual({ bakka: 100, kuniga: null });
  expect(hisobNatijasi(boshga, "200", suvsiz)).toEqual({ bakka: null, kuniga: 400 });
  expect(hisobNatijasi(boshga, "", kontekst)).toEqual({ bakka: null, kuniga: 400 });
  expect([formulaMatni(boshga, "", kontekst), formulaMatni(boshga, "200", suvsiz)]).toEqual(["", ""]);
  expect([meyorQatori(null, 5), bugunQatori(null, 9), oddiy(bugunQatori(1400, 2000))]).toEqual([
    "—",
    "—",
    "1 400 l · 70%",
  ]);
});
