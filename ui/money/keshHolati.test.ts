/*
 * Checks how the age of shown money is worked out and then put into words. The first table turns
 * load results into a freshness state; the later ones pass such states to the account note, the
 * negative-balance warning and the summary row. The same fixed moment is handed in as the present,
 * so no result depends on the clock.
 */
import { expect, test } from "vitest";
import { pulKassaMinusMatni, pulSon } from "@/domain/trade/summa";
import {
  KESH_ESKI_MS,
  KESH_YANGI,
  type KeshHolati,
  keshHolati,
  keshMinusYorligi,
  keshQoldiqOgohMatni,
  keshSummaKorinishi,
  keshSummaQatori,
  qoldiqIzohi,
} from "./keshHolati";

/**
 * Months count from 0, so this is 9 March 2024, 18:00 local time. Moments of that day are expected
 * as a bare clock time, the one of 3 March with its date.
 */
const HOZIR = new Date(2024, 2, 9, 18, 0).getTime();
const soat = (s: number, d = 0) => new Date(2024, 2, 9, s, d).getTime();
const yuk = (keshdan: boolean, olingan: number | null) => ({ keshdan, olingan });
const eskirgan = (olingan: number | null, eski = false): KeshHolati => ({ yangi: false, olingan, eski });
/** The no-break space of money texts, so that the rows below can be read. */
const oddiy = (matn: string | null | undefined) => matn?.replaceAll("\u00a0", " ");

// Online only copies count, so the fresh 9:00 answer doesn't replace the 11:00 of the copy.
// Offline all three count, the one without a time is skipped and 9:00 is the oldest. An age of
// exactly KESH_ESKI_MS isn't old yet; one millisecond more is.
test.each([
  ["online and all answered", [yuk(false, soat(9))], false, KESH_YANGI],
  ["online, one copy", [yuk(true, soat(11)), yuk(false, soat(9))], false, eskirgan(soat(11))],
  ["online, a copy without a time", [yuk(true, null)], false, eskirgan(null)],
  [
    "offline, all count",
    [yuk(false, soat(11, 30)), yuk(true, null), yuk(false, soat(9))],
    true,
    eskirgan(soat(9)),
  ],
  ["offline with nothing loaded", [], true, eskirgan(null)],
  ["a day old", [yuk(true, HOZIR - KESH_ESKI_MS)], false, eskirgan(HOZIR - KESH_ESKI_MS)],
  ["older", [yuk(true, HOZIR - KESH_ESKI_MS - 1)], false, eskirgan(HOZIR - KESH_ESKI_MS - 1, true)],
])("how fresh: %s", (_, yuklar, oflayn, kutilgan) => {
  expect(keshHolati(yuklar, oflayn, HOZIR)).toEqual(kutilgan);
});

// A missing or NaN balance gives no note at all, whereas 0 is a real balance and is written.
test.each([
  [125_000_000, KESH_YANGI, "Qoldiq 1 250 000 soʻm"],
  [125_000_000, eskirgan(soat(14, 5)), "Qoldiq 1 250 000 soʻm · 14:05 holati"],
  [-100, eskirgan(new Date(2024, 2, 3, 9, 40).getTime(), true), "Qoldiq −1 soʻm · 03.03 09:40 holati · eski"],
  [0, eskirgan(null), "Qoldiq 0 soʻm · oxirgi maʻlum"],
  [null, KESH_YANGI, null],
  [Number.NaN, KESH_YANGI, null],
])("account note of %s", (tiyin, holat, kutilgan) => {
  // The optional chaining in `oddiy` turns null into undefined, which `toBe` would tell apart from
  // the expected null.
  expect(oddiy(qoldiqIzohi(tiyin, holat, "Qoldiq ", HOZIR)) ?? null).toBe(kutilgan);
});

test.each([
  [KESH_YANGI, "Hisobda"],
  [eskirgan(null), "Oxirgi maʻlum qoldiq boʻyicha hisobda"],
  [eskirgan(soat(14, 5)), "Oxirgi maʻlum qoldiq 14:05 boʻyicha hisobda"],
])("a warning tells how old its balance is: %j", (holat, boshi) => {
  // Taking 300 000 from 200 000 leaves −100 000. For a fresh state the label is undefined, and the
  // warning uses its own beginning.
  const matn = pulKassaMinusMatni(30_000_000, 20_000_000, keshMinusYorligi(holat, HOZIR));
  expect(oddiy(matn)).toBe(`${boshi} 200 000 soʻm bor — saqlansa −100 000 soʻm boʻladi (minus)`);
  const ogoh = keshQoldiqOgohMatni("yetmaydi", holat.olingan, HOZIR);
  // Skipped for a fresh state, because keshQoldiqOgohMatni speaks of a last known balance whatever
  // it is given.
  if (!holat.yangi) expect(ogoh).toBe(`${boshi.replace(" hisobda", "")}: yetmaydi`);
});

// A null amount is a dash when fresh, but "unknown" from a copy, where hidden and missing can't be
// told apart. A balance that doesn't apply stays a dash even with an amount of 100.
test.each([
  ["hidden, fresh", null, KESH_YANGI, true, { summa: "—" }],
  [
    "hidden or missing in the cache",
    null,
    eskirgan(null),
    true,
    { summa: "oflaynda nomaʻlum", birliksiz: true },
  ],
  ["doesn't apply", 100, KESH_YANGI, false, { summa: "—" }],
  ["cached", 100, eskirgan(soat(14, 5)), true, { summa: "1", izoh: "14:05 holati" }],
  ["fresh", 100, KESH_YANGI, true, { summa: "1", izoh: null }],
])("summary row: %s", (_, tiyin, holat, korsat, kutilgan) => {
  const korinish = keshSummaKorinishi(tiyin, holat, korsat, HOZIR);
  expect(keshSummaQatori("Qoldiq", korinish, pulSon)).toEqual({ yorliq: "Qoldiq", ...kutilgan });
});
