import { expect, test } from "vitest";
import { idempotentKalitYarat, kalitOynasida } from "./kalit";

const yasa = () => {
  let soni = 0;
  return idempotentKalitYarat(() => `k${++soni}`);
};
/** A promise that the test ends by hand. */
function kutish() {
  let hal = () => {};
  let uzil = () => {};
  const tugash = new Promise<void>((h, r) => {
    hal = h;
    uzil = () => r(new Error("uzildi"));
  });
  return { tugash, hal, uzil };
}

test("keys taken by hand live as long as a submit that took them is open or has failed", async () => {
  const k = yasa();
  expect([k.kalit(), k.kalit()]).toEqual(["k1", "k1"]);
  await kalitOynasida(async () => {});
  expect(k.kalit()).toBe("k1");
  const a = kutish();
  const b = kutish();
  const oynaA = kalitOynasida(() => a.tugash);
  const oynaB = kalitOynasida(() => b.tugash).catch(() => {});
  k.kalit();
  a.hal();
  await oynaA;
  expect(k.kalit()).toBe("k1");
  b.uzil();
  await oynaB;
  expect(k.kalit()).toBe("k1");
  await kalitOynasida(async () => k.kalit());
  expect(k.kalit()).toBe("k2");
});
