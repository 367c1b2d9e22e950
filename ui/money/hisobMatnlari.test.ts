/*
 * Checks the wording and parsing helpers of the money forms by calling them directly, with nothing
 * rendered. Tables of cases feed date keys, typed amounts and pairs of accounts to the text
 * helpers; the last two tests cover where to go after an account is created and how opening
 * balances are gathered into a request.
 */
import { expect, test } from "vitest";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { boshlangichEkranJami, boshlangichHammasiKiritilgan, boshlangichToplamTanasi } from "./boshlangich";
import { hisobJoyi, hisobYaratilgachNav, oldingiQoldiqIzohi, sanaUzun, summaOqi } from "./hisobMatnlari";

// Only the shape of the key and a month from 01 to 12 are checked, so 31 February stands, while
// month 13, one-digit parts or a time after the day give the fallback texts.
test.each([
  ["2024-03-05", "5 mart 2024", "5 martdagi amallardan oldingi qoldiq"],
  ["2024-02-31", "31 fevral 2024", "31 fevraldagi amallardan oldingi qoldiq"],
  ["2024-13-01", "—", "Amallardan oldingi qoldiq"],
  ["2024-2-1", "—", "Amallardan oldingi qoldiq"],
  ["2024-03-05T00:00", "—", "Amallardan oldingi qoldiq"],
])("date %s", (sana, uzun, izoh) => {
  expect([sanaUzun(sana), oldingiQoldiqIzohi(sana)]).toEqual([uzun, izoh]);
});

// Results are in tiyin: 1 250,50 becomes 125 050. Blank input is null and not 0, and a third
// decimal is refused, not rounded.
test.each([
  ["1 250,50", 125_050],
  ["0", 0],
  ["  ", null],
  ["1,005", "xato"],
  ["12,", "xato"],
  ["-5", "xato"],
])("typed amount %j", (matn, tiyin) => expect(summaOqi(matn)).toBe(tiyin));

const kassa = { turi: "NAQD", nom: "Asosiy kassa" } as const;
const ferma = { turi: "NAQD", nom: "Ferma kassasi" } as const;
const bank = { turi: "BANK", nom: "Joriy hisob" } as const;
const karta = (nom: string) => ({ turi: "KARTA", nom }) as const;
// Cash and bank accounts go by the word for their kind unless the other account has the same kind.
// After a final k or q the ending "ga" takes that letter: Oq gives Oqqa.
test.each([
  [kassa, bank, "Kassada", "Kassaga"],
  [bank, kassa, "Bankda", "Bankka"],
  [kassa, ferma, "Asosiy kassada", "Asosiy kassaga"],
  [karta("Tezkor kartochka"), null, "Tezkor kartochkada", "Tezkor kartochkaga"],
  [karta("PLASTIK"), kassa, "PLASTIKda", "PLASTIKka"],
  [karta("Oq"), kassa, "Oqda", "Oqqa"],
  [null, bank, "Kassada", "Kassaga"],
])("place of %j beside %j", (hisob, boshqa, da, ga) => {
  expect([hisobJoyi(hisob, "da", boshqa), hisobJoyi(hisob, "ga", boshqa)]).toEqual([da, ga]);
});

test("a new account is shown in the list of accounts", () => {
  const marshrut = (m: object) => hisobYaratilgachNav(m as EkranMarshruti);
  expect(marshrut({ nom: "pulHisoblari" })).toBe("orqaga");
  expect(marshrut({ nom: "pulHisoblari", arxiv: true })).toBe("almashtir");
  expect(marshrut({ nom: "pulSozlamalari" })).toBe("almashtir");
  expect(hisobYaratilgachNav(null)).toBe("almashtir");
});

test("opening balances: only new ones are sent, and the total knows them all", () => {
  const qator = (hisobId: string, docId: string | null, summaTiyin: number | null) => ({
    hisobId,
    docId,
    summaTiyin,
  });
  // Only "d" is sent: "a" already has a document, "b" has no amount and "c" is zero.
  const qatorlar = [qator("a", "d1", 5), qator("b", null, null), qator("c", null, 0), qator("d", null, 100)];
  expect(boshlangichToplamTanasi("2024-01-05", qatorlar)).toEqual({
    sana: "2024-01-05",
    qatorlar: [{ hisobId: "d", summaTiyin: 100 }],
  });
  // An empty list doesn't count as fully entered.
  expect([[], qatorlar, [qatorlar[0]!]].map(boshlangichHammasiKiritilgan)).toEqual([false, false, true]);
  expect(boshlangichEkranJami(1000, [200, null, 300])).toBe(1500);
  expect(boshlangichEkranJami(null, [200])).toBe(null);
});
