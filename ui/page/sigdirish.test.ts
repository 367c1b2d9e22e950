import { expect, test } from "vitest";
import { kundalikPanel, sigdirish } from "@/ui/theme/tokenlar";
import {
  eslanganJoy,
  panelKoeffitsiyenti,
  type SigdirHolati,
  sahifaKoeffitsiyenti,
  sahifaSigdimi,
  sigadiganOlcham,
  sigdirBoshi,
  sigdirQadami,
  tabiiyKoeffitsiyent,
} from "./sigdirish";

/** Draws and measures until nothing changes; the content's height depends on its width and the density. */
function sigdir(
  mazmun: (eni: number, zich: boolean) => number,
  joyH: number,
  { holat = sigdirBoshi(false), yozmoqda = false } = {},
) {
  const joy = { w: 360, h: joyH };
  for (let marta = 0; ; marta++) {
    if (marta > 20) throw new Error("The page never settles");
    const { k } = sahifaKoeffitsiyenti(holat.k, sigdirish.kMin);
    const mazmunH = mazmun(joy.w / k, holat.zich);
    const keyingi = sigdirQadami(holat, { joy, mazmunH, k: holat.k, zich: holat.zich, yozmoqda });
    if (keyingi === holat) return { holat, ...natija(holat, joyH, yozmoqda) };
    holat = keyingi;
  }
}

function natija(holat: SigdirHolati, joyH: number, klaviatura: boolean) {
  const { k, aylanadi } = sahifaKoeffitsiyenti(holat.k, sigdirish.kMin);
  const mazmunH = holat.mazmun?.mazmunH ?? null;
  return { k, sigadi: sahifaSigdimi({ joyH, mazmunH, k, aylanadi, klaviatura }) };
}

test.each([
  ["fits as it is", () => 590, { k: 1, zich: false, sigadi: true }],
  [
    "fits with dense forms",
    (_: number, zich: boolean) => (zich ? 596 : 640),
    { k: 1, zich: true, sigadi: true },
  ],
  ["no form inside to make dense", () => 640, { k: 0.94, zich: true, sigadi: true }],
  ["within the tolerance", () => 602, { k: 1, zich: true, sigadi: true }],
  [
    "half of it text, which gets longer lines",
    (eni: number) => 325 + 325 * (360 / eni),
    { k: 0.94, zich: true, sigadi: true },
  ],
  ["too long to shrink", () => 800, { k: 1, zich: true, sigadi: false }],
  // At 0.92 the last line goes, at 0.96 it comes back
  ["two scales in turn", (eni: number) => (eni > 380 ? 625 : 652), { k: 0.92, zich: true, sigadi: true }],
])("a page of 600: %s", (_, mazmun, { k, zich, sigadi }) => {
  const n = sigdir(mazmun, 600);
  expect(n.k).toBeCloseTo(k, 2);
  expect(n).toMatchObject({ sigadi, holat: { zich, tayyor: true } });
});

test("typing changes no size, and the keyboard leaves no trace", () => {
  const { holat } = sigdir(() => 590, 600);
  const yozuvda = sigdir(() => 620, 250, { holat, yozmoqda: true });
  expect(yozuvda).toMatchObject({ k: 1, sigadi: false, holat: { zich: false, tayyor: true } });
  expect(sigdir(() => 590, 600, { holat: yozuvda.holat })).toMatchObject({ k: 1, sigadi: true });
});

test("a page grows again with its room, but stays dense", () => {
  const { holat } = sigdir(() => 640, 600);
  expect(sigdir(() => 640, 700, { holat })).toMatchObject({ k: 1, sigadi: true, holat: { zich: true } });
});

test("a size measured before the last change says nothing", () => {
  const holat = { ...sigdirBoshi(false), k: 0.95 };
  const eski = { joy: { w: 360, h: 600 }, mazmunH: 900, k: 1, zich: false, yozmoqda: false };
  expect(sigdirQadami(holat, eski)).toBe(holat);
});

test("sizes of texts and panels", () => {
  expect(sigadiganOlcham(300, 40, 20, 0.78, 1, 0.56)).toBeCloseTo(15.6);
  expect(sigadiganOlcham(300, 20, 20, 0.78, 1, 0.56)).toBe(20);
  expect(sigadiganOlcham(0, 20, 20, 0.78, 1)).toBe(20);
  expect(tabiiyKoeffitsiyent(720, 400, [100, 200, 300], kundalikPanel)).toBeCloseTo(400 / 360);
  expect(panelKoeffitsiyenti(0.5, 1, 0.6)).toEqual({ kk: 0.6, aylanadi: true });
  expect(panelKoeffitsiyenti(1, 1.3, 0.6).kk).toBeCloseTo(1.17);
  expect(panelKoeffitsiyenti(1, 1, 0.6)).toEqual({ kk: 1, aylanadi: false });
  const eslangan = { w: 360, h: 500, oynaW: 360, oynaH: 740 };
  expect(eslanganJoy(eslangan, 360, 740)).toEqual({ w: 360, h: 500 });
  expect(eslanganJoy(eslangan, 740, 360)).toBeNull();
  expect(eslanganJoy(null, 360, 740)).toBeNull();
});
