import { beforeEach, expect, test } from "vitest";
import { vaqt } from "@/platform/vaqt";
import { xotiraniNolla } from "@/platform/xotira";
import { soat } from "@/testing/soat";
import { chiqishEgri, easeInOut, easeOut, kubikBezier, qaytishEgri } from "./egri";
import {
  chayqalGrad,
  namunaNuqtalari,
  OCHILISH_NUQTALARI,
  ochilishKadri,
  qaytaYonShaffofligi,
  yoyShaffofligi,
} from "./kadrlar";
import { tortishBoshlandimi, tortishSiljishi, tortishYangilasinmi } from "./tortish";
import { tortishKutish } from "./tortishKutish";

beforeEach(xotiraniNolla);

test.each([
  [easeInOut, 0.25, 0.1292],
  [easeInOut, 0.5, 0.5],
  [easeOut, 0.25, 0.3781],
  [chiqishEgri, 0.5, 1.11],
  [qaytishEgri, 0.25, 0.7673],
  // Flat in the middle: the first method gives up there
  [kubikBezier(1, 0, 0, 1), 0.5, 0.5],
])("easing %#", (egri, x, y) => {
  expect(egri(x)).toBeCloseTo(y, 3);
  expect([egri(-1), egri(0), egri(1), egri(2)]).toEqual([0, 0, 1, 1]);
});

test("sample points", () => {
  expect([2200, 1400, 2240].map((davr) => namunaNuqtalari(davr, 25).length)).toEqual([89, 57, 91]);
  expect(OCHILISH_NUQTALARI).toHaveLength(79);
  expect(OCHILISH_NUQTALARI).toEqual(expect.arrayContaining([549.5, 550, 1099.5, 1100, 1900]));
  expect(namunaNuqtalari(100, 50, [0, 100])).toEqual([0, 50, 100]);
});

test("the egg rocks and the arcs pulse outwards", () => {
  expect([0, 550, 1100, 2200].map((t) => chayqalGrad(t))).toEqual([-5, 0, 5, -5]);
  expect([yoyShaffofligi(0, "y3"), yoyShaffofligi(770, "y1"), yoyShaffofligi(990, "y2")]).toEqual([
    0.18, 1, 1,
  ]);
  expect([439, 755, 2240].map((t) => qaytaYonShaffofligi(t, "y3"))).toEqual([0.18, 1, 0.18]);
  expect([315, 1215].map((t) => qaytaYonShaffofligi(t, "y1"))).toEqual([1, 1]);
});

test("the hatch", () => {
  const yoq = { shaffof: 0, x: 0, y: 0, grad: 0 };
  const kutyapti = { shaffof: 0, masshtab: 0.55, pastga: 10 };
  const chiqdi = { shaffof: 1, masshtab: 1, pastga: 0 };
  const hech = { yorilish: 0, silkGrad: 0, ochilish: 0, parchaA: yoq, parchaB: yoq };
  expect(ochilishKadri(137.5)).toEqual({ ...hech, yorilish: 1, silkGrad: -7, jonzot: kutyapti });
  expect(ochilishKadri(550)).toEqual({ ...hech, ochilish: 1, jonzot: kutyapti });
  expect(ochilishKadri(1100)).toMatchObject({ ochilish: 0, jonzot: kutyapti, parchaA: { shaffof: 1 } });
  expect(ochilishKadri(1800)).toEqual({ ...hech, jonzot: chiqdi });
  expect(ochilishKadri(1370).jonzot.masshtab).toBeCloseTo(1.05, 2);
  const { parchaA, parchaB } = ochilishKadri(1500);
  expect([parchaA.x, parchaB.x, parchaA.y, parchaB.y].map(Math.sign)).toEqual([-1, 1, -1, -1]);
});

test("the pull", () => {
  expect([-40, 200, 300].map(tortishSiljishi)).toEqual([0, 110, 110]);
  expect([60, 60.5].map(tortishYangilasinmi)).toEqual([false, true]);
  expect([tortishBoshlandimi(0, 10), tortishBoshlandimi(-8, 11), tortishBoshlandimi(7, 11)]).toEqual([
    false,
    false,
    true,
  ]);
});

test.each([
  ["a quick refresh is held", 100, 900],
  ["a slow one is awaited", 3000, 3000],
  ["one that takes too long is given up", 20_000, 8000],
])("%s, and a failed one ends like any other", async (_, davomi, tugashi) => {
  let tugadi = false;
  void tortishKutish(() => new Promise((_tugat, xato) => vaqt.taymer(xato, davomi))).then(() => {
    tugadi = true;
  });
  await soat.sur(tugashi - 1);
  expect(tugadi).toBe(false);
  await soat.sur(1);
  expect(tugadi).toBe(true);
});
