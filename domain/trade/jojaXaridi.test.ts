/*
 * Follows the chicks' purchase from typed numbers to request bodies, and then through its later
 * correction. The first half checks totals, debts, readiness and bodies for chicks and transport.
 * The second half starts from a saved purchase, changes single form fields, and checks the body,
 * the preview and the history text. Typed amounts are in so'm and results in tiyin, a hundred
 * times larger.
 */
import { expect, test } from "vitest";
import {
  type JojaTuzatishQiymatlari,
  type JojaXaridiKorinishi,
  jojaTuzatishBoshlangich,
  jojaTuzatishOldindan,
  jojaTuzatishTanasi,
  tiyinKiritma,
  tuzatishIzMatni,
} from "./jojaTuzatishi";
import {
  jojaXaridiHisobi,
  jojaXaridiTanasi,
  jojaXaridiTayyormi,
  tashishHisobi,
  tashishTanasi,
  tashishTayyormi,
} from "./jojaXaridi";

/**
 * Still exact as a number of so'm, but a hundred times as much passes the largest integer a number
 * holds exactly, which sets off the "too large" errors.
 */
const ADOQSIZ = 999_999_999_999_999;

// price, heads, paid, may pay, may be free → total, debt, ready without an account
test.each([
  [[4500.5, 5000, 2_000_000, true], 2_250_250_000, 2_050_250_000, false, null],
  [[4500.5, 5000, 2_000_000, false], 2_250_250_000, 2_250_250_000, true, null],
  [[0, 5000, null, true, true], 0, 0, true, null],
  [[0, 5000, null, true], null, null, false, "Jo'ja narxi 0 dan katta bo'lsin"],
  [[-1, 5000, null, true, true], null, null, false, "Jo'ja narxi manfiy bo'lmasin"],
  [[1, 1, 1.01, true], 100, null, false, /^Qarzdan ko'p .*\(ortiqcha: 0,01 so'm\)$/],
  [[ADOQSIZ, 5000, null, true], null, null, false, "Jo'ja narxi juda katta"],
  [[8000, null, null, true], null, null, false, null],
] as [Parameters<typeof jojaXaridiHisobi>, number | null, number | null, boolean, string | RegExp | null][])(
  "purchase %j",
  (kirim, jami, qarz, tayyor, xato) => {
    // In the first row 4,500.5 so'm is 450,050 tiyin, times 5,000 heads is 2,250,250,000, less
    // 200,000,000 paid. The second row may not pay, so its payment counts as 0 and the whole total
    // stays owed.
    const h = jojaXaridiHisobi(...kirim);
    // No account is passed, so a row with money paid can't be ready even when its sums are right.
    expect([h.jamiTiyin, h.qarzTiyin, jojaXaridiTayyormi(h, null)]).toEqual([jami, qarz, tayyor]);
    if (xato instanceof RegExp) expect(h.xato).toMatch(xato);
    else expect(h.xato).toBe(xato);
  },
);

test("a body names an account only for money, and a due day only for a debt", () => {
  // Nothing is paid and nothing owed, so both the account and the day handed over below are
  // dropped.
  const bepul = jojaXaridiHisobi(0, 100, null, true, true);
  expect(jojaXaridiTanasi(bepul, "k", "2026-03-01")).toEqual({
    jojaNarxTiyin: 0,
    tolanganTiyin: 0,
    kassaId: null,
    muddat: null,
  });
  // A debt of 10,000,000 tiyin remains, which is why the same transport is refused without a due
  // day and accepted with one.
  const tashish = tashishHisobi(150_000, 50_000, true);
  expect(tashishTayyormi(tashish, "Ali", "k", null)).toBe(false);
  expect(tashishTayyormi(tashish, "Ali", "k", "2026-03-01")).toBe(true);
  expect(tashishTanasi(tashish, " Ali ", "k", "2026-03-01")).toEqual({
    tashishTiyin: 15_000_000,
    tashuvchi: "Ali",
    tashishTolanganTiyin: 5_000_000,
    tashishKassaId: "k",
    tashishMuddat: "2026-03-01",
  });
  // A sum of 0 means no transport at all: it is ready without a driver and adds no keys to the
  // body.
  const yoq = tashishHisobi(0, null, true);
  expect([tashishTayyormi(yoq, "", null, null), tashishTanasi(yoq, "", null, null)]).toEqual([true, {}]);
  expect(tashishHisobi(ADOQSIZ, null, true).xato).toBe("Summa juda katta");
});

/**
 * The sums fit together: 5,000 heads at 800,000 make 4,000,000,000, and 3,900,000,000 paid leaves
 * 100,000,000. The previews below rely on this.
 */
const XARIDLI: JojaXaridiKorinishi = {
  kod: "B-1",
  tuzatishMumkin: true,
  sabab: null,
  partiyaTaminotchi: null,
  keldi: 5000,
  kelishdaNobud: null,
  kelishdaNobudTuzatiladi: true,
  narxQoshishMumkin: false,
  xarid: {
    id: "x",
    raqam: "X-1",
    taminotchi: null,
    narxTiyin: 800_000,
    jamiTiyin: 4_000_000_000,
    tolanganTiyin: 3_900_000_000,
    qarzTiyin: 100_000_000,
    muddat: "2026-03-01",
  },
  tashish: { summaTiyin: 15_000_000, tolanganTiyin: 15_000_000, tashuvchi: "Ali", muddat: null },
  tuzatishlar: [],
};
/**
 * A batch that came without a purchase, where a price may still be added.
 */
const NARXSIZ: JojaXaridiKorinishi = { ...XARIDLI, xarid: null, tashish: null, narxQoshishMumkin: true };
/** The fields as the form opens with them. */
const asli = (k: JojaXaridiKorinishi): JojaTuzatishQiymatlari => {
  const { muddat, tashuvchi, tashishMuddat } = jojaTuzatishBoshlangich(k);
  return {
    keldi: k.keldi,
    kelishdaNobud: k.kelishdaNobud,
    narxSom: k.xarid && k.xarid.narxTiyin / 100,
    tashishSom: k.tashish && k.tashish.summaTiyin / 100,
    muddat,
    tashuvchi,
    tashishMuddat,
    taminotchi: null,
  };
};

// An emptied price or head count sends nothing, while an emptied transport sum sends 0. A loss of
// 0 equals the saved null, and a locked head count is ignored. With a price of 0 the due day is
// dropped.
test.each([
  [XARIDLI, {}, null],
  [XARIDLI, { keldi: null, narxSom: null }, null],
  [XARIDLI, { muddat: null, narxSom: 7000 }, { jojaNarxTiyin: 700_000, muddat: null }],
  [XARIDLI, { tashishSom: null }, { tashishTiyin: 0 }],
  [XARIDLI, { kelishdaNobud: 0 }, null],
  [{ ...XARIDLI, soniTuzatiladi: false }, { keldi: 4000 }, null],
  [NARXSIZ, { narxSom: 0, muddat: "2026-04-01" }, { jojaNarxTiyin: 0 }],
  [
    NARXSIZ,
    { narxSom: 10, muddat: "2026-04-01", taminotchi: { yangiTaminotchi: " Ali " } },
    { jojaNarxTiyin: 1000, muddat: "2026-04-01", yangiTaminotchi: "Ali" },
  ],
] as [JojaXaridiKorinishi, Partial<JojaTuzatishQiymatlari>, object | null][])(
  "only what was changed is sent (%#)",
  (k, yangi, tana) => {
    const q = { ...asli(k), ...yangi };
    expect(jojaTuzatishTanasi(k, q, " xato ")).toEqual(tana && { ...tana, sabab: "xato" });
    // A blank reason stops even a body that has changes.
    expect(jojaTuzatishTanasi(k, q, "  ")).toBeNull();
  },
);

test("the preview counts lost chicks in, and no debt falls below zero", () => {
  const oldindan = (q: Partial<JojaTuzatishQiymatlari>) =>
    jojaTuzatishOldindan(XARIDLI, { ...asli(XARIDLI), ...q });
  // 5,100 heads at 800,000 make 4,080,000,000; less the 3,900,000,000 paid, 180,000,000 is owed.
  expect(oldindan({ kelishdaNobud: 100 })).toMatchObject({
    yangiJami: 4_080_000_000,
    yangiQarz: 180_000_000,
  });
  // The cheaper purchase comes to 2,500,000,000, below what was paid, so its debt is 0. The
  // transport rises to 20,000,000 against 15,000,000 paid.
  expect(oldindan({ narxSom: 5000, tashishSom: 200_000 })).toMatchObject({
    eskiQarz: 100_000_000,
    yangiQarz: 0,
    yangiTashishQarz: 5_000_000,
  });
});

test("a correction in words", () => {
  const iz = (maydon: string, oldingi: string | null, yangi: string, hujjatTuri = "PURCHASE") => {
    const { yorliq, qiymat } = tuzatishIzMatni({
      id: "1",
      sana: "",
      sabab: "",
      maydon,
      hujjatTuri,
      oldingi,
      yangi,
    });
    // Non-breaking spaces in the formatted numbers become plain ones, so the expected texts can be
    // typed normally.
    return `${yorliq}: ${qiymat}`.replaceAll("\u00a0", " ");
  };
  // Covers the transport prefix, a missing old value, a day that doesn't exist and an unknown
  // field, whose name and values pass through unchanged.
  expect([
    iz("tolanganTiyin", "15000000", "20000000", "EXPENSE"),
    iz("keldi", "5000", "5100"),
    iz("muddat", null, "2026-13-01"),
    iz("begona", "a", "b"),
    tiyinKiritma(123_450),
    tiyinKiritma(150_000),
  ]).toEqual([
    "Tashish: to'langan: 150 000 so'm → 200 000 so'm",
    "Jo'ja soni (keldi): 5 000 bosh → 5 100 bosh",
    "To'lov muddati: — → —",
    "begona: a → b",
    "1234,50",
    "1500",
  ]);
});
