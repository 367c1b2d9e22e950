/*
 * Runs the functions of `sarf.ts` on small hand-made entries and compares their results and
 * finished Uzbek texts exactly. Day totals pass through the real `miqdorMatn`, so a change to
 * number formatting fails here as well as a change to the sums. The tables cover the zero, null
 * and too-fine inputs, and the longer tests follow age, history order and stock warnings. No state
 * is shared between the cases.
 */
import { describe, expect, test } from "vitest";
import { miqdorMatn } from "./miqdor";
import {
  jamidanKeyin,
  kunlikJami,
  kunlikJamiMatn,
  oldindanYemTuri,
  sarfKiritishXatosi,
  sarfTarixi,
  sarfYoshi,
  yemTuriOgohi,
  type ZaxiraOgohi,
  zaxiraOgohlantirishi,
  zaxiraOgohMatni,
  zaxiraSaqlanganMatni,
} from "./sarf";

const berish = (miqdor: string | number) => ({ miqdor });
const tuzatish = (miqdor: string | number) => ({ miqdor, tuzatish: true });
const bekor = (miqdor: string | number) => ({ miqdor, bekor: true });

// Only plain givings count towards "marta": 12,5 less a correction of 2,5 is 10 kg given once. A
// cancelled 5 with its correction of -5 sums to zero with no giving left, hence "kiritilmagan",
// while an entered 0 is a giving and shows "0 kg".
test.each([
  [[berish("12,5"), tuzatish("-2.5")], "10 kg · 1 marta"],
  [[bekor(5), tuzatish(-5)], "kiritilmagan"],
  [[berish(0)], "0 kg"],
  [[tuzatish(3)], "3 kg"],
  [[berish(0.1), berish(0.2)], "0,3 kg · 2 marta"],
  [[], "kiritilmagan"],
])("day of %j: %s", (yozuvlar, matn) => {
  expect(kunlikJamiMatn(kunlikJami(yozuvlar), "kg", miqdorMatn)).toBe(matn);
});

// `toBe` makes the sums exact: 0.1 and 0.2 must give 0.3, which plain floating-point addition
// would miss.
test.each([
  [sarfKiritishXatosi(0), "0 dan katta son kiriting"],
  [sarfKiritishXatosi(Number.NaN), "0 dan katta son kiriting"],
  [sarfKiritishXatosi(999999999.999), null],
  [sarfKiritishXatosi(1e9), "Qiymat juda katta"],
  [sarfKiritishXatosi(null), null],
  [oldindanYemTuri([{ id: 7 }], 3), 7],
  [oldindanYemTuri([{ id: 1 }, { id: 2 }], 2), 2],
  [oldindanYemTuri([{ id: 1 }, { id: 2 }], 5), null],
  [oldindanYemTuri([], 5), null],
  [jamidanKeyin(null, 2.5), 2.5],
  [jamidanKeyin(0.1, 0.2), 0.3],
  [jamidanKeyin(1, 0.0001), null],
  [jamidanKeyin(1, null), null],
])("entry %#", (natija, kutilgan) => expect(natija).toBe(kutilgan));

test("a flock's age is its week of life", () => {
  const poda = (chiqqan: string | null) => ({ birlik: "hafta" as const, chiqqan });
  // Six days after the start is still week 1, since floor(6 / 7) + 1 = 1; the seventh opens week
  // 2.
  expect(sarfYoshi(poda("2024-01-01"), "2024-01-07")).toBe(1);
  expect(sarfYoshi(poda("2024-01-01"), "2024-01-08")).toBe(2);
  expect(sarfYoshi(poda(null), "2024-01-08")).toBeNull();
});

test("history by day, the latest first", () => {
  const y = (sana: string, lahza: number) => ({ sana, lahza, miqdor: lahza });
  const yozuvlar = [y("2024-02-29", 1), y("2024-03-10", 2), y("2024-03-10", 3)];
  // 10 March is nine days after the start, plus a starting age of 1, so day 10. The entry from
  // before the start keeps its total and only loses its age.
  expect(sarfTarixi(yozuvlar, "2024-03-01", 1)).toEqual([
    { sana: "2024-03-10", partiyaKuni: 10, jami: 5, soni: 2, yozuvlar: [yozuvlar[2], yozuvlar[1]] },
    { sana: "2024-02-29", partiyaKuni: null, jami: 1, soni: 1, yozuvlar: [yozuvlar[0]] },
  ]);
});

describe("feed that runs short", () => {
  test("warns below zero and where the stock can't be told", () => {
    // Using up exactly what is there leaves zero, which is no shortage.
    expect(zaxiraOgohlantirishi(10, 10)).toBeNull();
    expect(zaxiraOgohlantirishi(10, 12.5)).toEqual({
      tur: "ZAXIRA_MANFIY",
      qoldiqKg: 10,
      sarfKg: 12.5,
      keyinKg: -2.5,
    });
    // A stock with a fourth decimal is handled as unknown, so the warning carries null and not
    // 1.2345.
    expect(zaxiraOgohlantirishi(1.2345, 1)).toEqual(zaxiraOgohlantirishi(null, 1));
    // sums of the server
    expect(yemTuriOgohi({ qoldiqKg: 12.1 + 0.2 }, 12.3)).toBeNull();
    expect(yemTuriOgohi({ qoldiqKg: null }, 1)?.tur).toBe("ZAXIRA_NOMALUM");
  });

  test("says so before and after saving", () => {
    const xonada = zaxiraOgohlantirishi(1000, 1002.5, "3-xona")!;
    expect(zaxiraOgohMatni(xonada)).toBe(
      "Omborda yetarli yem yo'q: 1 000 kg bor, 1 002,5 kg yozilyapti → −2,5 kg. Kirim kechikkan bo'lsa saqlashingiz mumkin.",
    );
    expect(zaxiraSaqlanganMatni(xonada)).toBe(
      "Saqlandi. Xonada yem yetmadi: −2,5 kg (3-xona). Umumiy ombordan «Xonaga yem» bilan bering.",
    );
    expect(zaxiraSaqlanganMatni(zaxiraOgohlantirishi(0, 1)!)).toBe(
      "Saqlandi, lekin yem zaxirasi minusda: −1 kg. Yem kirimini yozing.",
    );
    // The raw value is -0.30000000000000004; the text has to round it.
    expect(zaxiraSaqlanganMatni({ ...xonada, keyinKg: -(0.1 + 0.2) } as ZaxiraOgohi)).toContain("−0,3 kg");
  });
});
