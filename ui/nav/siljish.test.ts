import { beforeEach, expect, test } from "vitest";
import { qurilmaXotirasi } from "@/platform/xotira";
import { type Siljish, siljishKuzatuvi } from "./siljish";

const OYNA = 600;
const joy: { siljish: Siljish | null } = { siljish: null };

/** The page was left at 900, and is drawn anew. */
beforeEach(() => {
  joy.siljish = { y: 900, mazmun: 900 + OYNA };
});
const chiz = () => {
  const k = siljishKuzatuvi(joy);
  k.tanaChizildi();
  return k;
};

test("a page is brought back once, as soon as it is long enough", () => {
  const k = chiz();
  expect(k.osdi(700)).toBeNull();
  k.surildi(0, OYNA);
  // The real page takes the place of the spinner's
  k.tanaChizildi();
  expect(k.osdi(1500)).toBe(900);
  expect(k.osdi(2000)).toBeNull();
  k.surildi(900, OYNA);

  // Another tab of it begins at its top, and comes back there
  k.tanaChizildi();
  expect(chiz().osdi(2000)).toBeNull();
});

test("never after the user has scrolled, nor late", () => {
  const k = chiz();
  k.surildi(40, OYNA);
  expect(k.osdi(2000)).toBeNull();
  expect(chiz().osdi(2000)).toBe(40);

  const kech = chiz();
  qurilmaXotirasi.monoton += 5000;
  expect(kech.osdi(2000)).toBeNull();
});

test("put away overnight, it goes back over what midnight has drawn meanwhile", () => {
  const k = chiz();
  k.osdi(2000);
  k.ketdi();
  k.surildi(0, OYNA);
  k.qaytdi();
  k.tanaChizildi();
  expect(k.osdi(2000)).toBe(900);
});
