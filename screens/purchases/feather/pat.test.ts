/*
 * Pins the geometry, the colours and the grouping of categories to exact values, without rendering
 * a component. Counts go straight into the drawing, hex colours into the ramps, and small made-up
 * answers through the tuft functions to their labels, counts and focus. The tests share just
 * constant inputs and builders, so their order does not matter.
 */
import { expect, test } from "vitest";
import type { XaridXarajatJavobi, XaridXarajatQatori } from "@/data/purchases/xaridXarajat";
import { momiqGuruhlari, patChizmasi } from "./patChizmasi";
import { auraDoglari, hslHex, momiqShaffofi, patTutamRanglari, tov } from "./patRanglari";
import {
  fokusTutami,
  hujjatQatori,
  patRangi,
  patSoni,
  patTutamlari,
  patYozuvlari,
  tolaTaqsimoti,
} from "./patTutamlari";

/**
 * Adds up to 150, the pairs in a whole feather. It is also the expected split of 5, 3, 2, 1, 1, 1,
 * 1, 1 below, where one unit of 15 earns ten pairs.
 */
const SAKKIZ = [50, 30, 20, 10, 10, 10, 10, 10];

test("the feather stands as designed: one draw more or less would move its labels", () => {
  const { yozuvlar, tolalar, choklar } = patChizmasi(SAKKIZ);
  // From 190 upwards the labels are packed at the least step of 30, and the top one ends at 40,
  // the highest place allowed.
  const kutilgan = [321.6, 234.2, 190, 160, 130, 100, 70, 40];
  yozuvlar.forEach((y, i) => {
    expect(y.ly).toBeCloseTo(kutilgan[i]!, 1);
  });
  // 150 pairs make 300 barbs, and eight tufts have seven seams between them.
  expect([tolalar.length, choklar.length]).toEqual([300, 7]);
  // Each call starts its own generator from the fixed seed, so an earlier drawing cannot change a
  // later one.
  expect(patChizmasi(SAKKIZ)).toEqual(patChizmasi(SAKKIZ));
});

test("focus dims every other tuft and takes the labels away", () => {
  const oddiy = patChizmasi([100, 50]);
  const { yozuvlar, ustlar, tolalar, momiq } = patChizmasi([100, 50], { fokus: 1 });
  expect([yozuvlar, ustlar.map((u) => u.fokus)]).toEqual([[], [0.13, 1]]);
  // The last barb belongs to the focused tuft. Its equality shows that focus changes strength
  // alone and uses up no extra random draws.
  expect(tolalar.at(-1)).toEqual(oddiy.tolalar.at(-1));
  // A barb's own opacity is at most 1, so dimming by 0.13 keeps it under 0.14.
  expect(tolalar[0]!.shaffof).toBeLessThan(0.14);
  expect(momiqGuruhlari(momiq)).toHaveLength(3);
  // A category that is owed for, with nothing spent: the feather stands back, without labels
  const tutamsiz = patChizmasi([100, 50], { fokus: -1 });
  // Index -1 matches no tuft and is not null, so both are dimmed and the labels go.
  expect([tutamsiz.yozuvlar, tutamsiz.ustlar.map((u) => u.fokus)]).toEqual([[], [0.13, 0.13]]);
});

test("no tufts, and tufts without barbs", () => {
  const { tolalar, uchqunlar, momiq } = patChizmasi([]);
  // Down and sparks are drawn even for an empty feather. Their tuft falls back to 0, since a
  // remainder by zero tufts would be NaN.
  expect([tolalar.length, momiq.length, uchqunlar.map((u) => u.tutam)]).toEqual([0, 70, Array(26).fill(0)]);
  const bosh = patChizmasi([0, 0]);
  // JSON writes a NaN number as null, while a NaN inside a path string stays readable, so the
  // pattern looks for both.
  expect(JSON.stringify(bosh)).not.toMatch(/NaN|null/);
  expect(bosh.yozuvlar).toHaveLength(2);
});

// For 1000, 1, 1 the floors with the minimum are 149, 2, 2, which is 153; three pairs are then
// taken from the largest, leaving 146. Seven equal values floor to 21 each, and the missing three
// go to the first three.
test.each([
  [
    [100, 1],
    [148, 2],
  ],
  [
    [1, 1, 1],
    [50, 50, 50],
  ],
  [Array(7).fill(1), [22, 22, 22, 21, 21, 21, 21]],
  [
    [1000, 1, 1],
    [146, 2, 2],
  ],
  [[5, 3, 2, 1, 1, 1, 1, 1], SAKKIZ],
  [
    [0, Number.NaN],
    [75, 75],
  ],
  [[], []],
])("%j gets %j pairs of barbs", (qiymatlar, soni) => expect(tolaTaqsimoti(qiymatlar)).toEqual(soni));

test("the ramps of a colour", () => {
  const yorug = patTutamRanglari("#FF6A2B", false, "#FFFFFF");
  // The second stop is the input itself and keeps its capitals; computed colours come out in lower
  // case.
  expect(yorug.tana.map(([, rang]) => rang)).toEqual(["#ff8668", "#FF6A2B", "#ff7d1c", "#ff8f07"]);
  expect(yorug.nur.map(([, rang]) => rang)).toEqual([
    "#ffd9c4",
    "#ffbf9b",
    "#ffbf9b",
    "#912b00",
    "#912b00",
    "#912b00",
  ]);
  const qorongi = patTutamRanglari("#FF6A2B", true, "#FFFFFF");
  expect(qorongi.tana.map(([, rang]) => rang)).toEqual(["#ffa791", "#FF6A2B", "#ff862b", "#ffb65e"]);
  // The dark shade is lowered by 0.38 and the last stop by 0.3, so they differ here, while in the
  // light theme both use 0.3.
  expect(qorongi.nur.map(([, rang]) => rang)).toEqual([
    "#ffd9c4",
    "#ffc6a5",
    "#ffc6a5",
    "#681f00",
    "#681f00",
    "#912b00",
  ]);
  expect([qorongi.sh.rang, qorongi.hi.rang, qorongi.uchqun]).toEqual(["#aa3300", "#ffe0ce", "#ffe4c4"]);
  expect([hslHex(359.96, 1, 0.5), tov("#9AA3AF", 0), tov("#9AA3AF", 0, 1)]).toEqual([
    "#ff0000",
    "#9aa3af",
    "#ffffff",
  ]);
  expect([momiqShaffofi(0.246, false), momiqShaffofi(0.246, true)]).toEqual([0.25, 0.15]);
});

test("the glows stand against their edges and fade out", () => {
  const [a, b, c] = auraDoglari(400, 800, "yorug");
  // For the first glow: -80 + 150 = 70, 160 + 150 = 310, and a radius of 150 + 2.4 · 90 = 366.
  expect([a, b, c].map((d) => [d!.cx, d!.cy, d!.r])).toEqual([
    [70, 310, 366],
    [350, 160, 336],
    [310, 730, 370],
  ]);
  const kutilgan = [0.18, 0.175, 0.159, 0.133, 0.103, 0.071, 0.044, 0.024, 0.011, 0.005, 0];
  a!.toxtash.forEach(([, shaffof], i) => {
    expect(shaffof).toBeCloseTo(kutilgan[i]!, 3);
  });
});

const qator = (kalit: string, tiyin: number, templateKey: string | null = null) =>
  ({ kalit, nom: kalit, tiyin, qarzTiyin: 0, ortiqchaTiyin: 0, templateKey }) as XaridXarajatQatori;
const javob = (xarid: XaridXarajatQatori[], xarajat: XaridXarajatQatori[]) =>
  ({
    xarid: { kategoriyalar: xarid },
    xarajat: { kategoriyalar: xarajat },
    jami: { chiqimTiyin: [...xarid, ...xarajat].reduce((s, q) => s + q.tiyin!, 0) },
  }) as XaridXarajatJavobi;

test("nine categories: seven tufts of their own, purchases first, and one for the rest", () => {
  // The last two are equal on purpose: x5 wins the seventh place because it comes first, and x6
  // joins JOJA in the rest.
  const xarajat = [90, 80, 70, 60, 50, 40, 40].map((t, i) => qator(`x${i}`, t));
  const tutamlar = patTutamlari(javob([qator("YEM", 45), qator("JOJA", 30)], xarajat));
  expect(tutamlar.map((t) => t.nom)).toEqual(["Yem", "x0", "x1", "x2", "x3", "x4", "x5", "Boshqa"]);
  expect(patYozuvlari(tutamlar).at(-1)).toEqual({
    rang: "patBoshqa",
    nom: "Boshqa",
    ulush: "",
    summa: "2 ta toifa",
  });
  // A merged category is still found, in the tuft of the rest at index 7.
  expect(fokusTutami(tutamlar, "XARID", "JOJA")).toBe(7);
  expect(patSoni(tutamlar).reduce((s, x) => s + x, 0)).toBe(150);
  expect(patTutamlari(javob([], xarajat))).toHaveLength(7);
});

test("a category keeps its colour", () => {
  expect(patRangi("XARAJAT", qator("id-1", 1, "expense.salary"))).toBe("patX1");
  // This template has no fixed place, so its colour comes from the hash of the template key and
  // different ids do not matter.
  expect(patRangi("XARAJAT", qator("id-1", 1, "expense.tax"))).toBe(
    patRangi("XARAJAT", qator("id-2", 1, "expense.tax")),
  );
  expect(patRangi("XARID", qator("YANGI", 1))).toBe("patBoshqa");
});

test("the days of a list have one width", () => {
  const e = { sana: "2026-03-05", sarlavha: "Gaz", izoh: "Naqd", ulushMatni: null };
  expect(hujjatQatori(e, "2026-03-06")).toEqual({ sana: "05-mar", sarlavha: "Gaz", izoh: "Naqd" });
  expect(hujjatQatori(e, "2026-03-05").sana).toBe("bugun");
});
