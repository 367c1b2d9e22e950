import { expect, test } from "vitest";
import { idempotentKalitYarat, kalitOynasida, yozuvniYubor } from "./kalit";
import { nishonKalitlariYarat } from "./nishonKalitlari";

const yasa = () => {
  let soni = 0;
  return idempotentKalitYarat(() => `k${++soni}`);
};
const rad = () => Promise.reject(new Error("javob yo'q"));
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

test("no answer, press again: the same key; after a success a new one", async () => {
  const k = yasa();
  const yuborilgan: string[] = [];
  const bos = (natija: () => Promise<unknown>) =>
    kalitOynasida(() =>
      yozuvniYubor(k, (kalit) => {
        yuborilgan.push(kalit);
        return natija();
      }),
    ).catch(() => {});
  await bos(rad);
  await bos(rad);
  await bos(async () => 1);
  await bos(async () => 2);
  k.yangila();
  await bos(async () => 3);
  expect(yuborilgan).toEqual(["k1", "k1", "k1", "k2", "k3"]);
});

test("another submit that fails meanwhile doesn't keep the key of a saved record", async () => {
  const k = yasa();
  const boshqa = kutish();
  const boshqaOyna = kalitOynasida(() => boshqa.tugash).catch(() => {});
  await kalitOynasida(() => yozuvniYubor(k, async () => "saqlandi"));
  boshqa.uzil();
  await boshqaOyna;
  expect(k.kalit()).toBe("k2");
});

test("what follows a saved record can't make it a failed one", async () => {
  const k = yasa();
  await expect(kalitOynasida(() => yozuvniYubor(k, async () => 5, rad))).resolves.toBe(5);
  expect(k.kalit()).toBe("k2");
});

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

test("a lost answer keeps the key of its own target only", async () => {
  let soni = 0;
  const kalitlar = nishonKalitlariYarat(() => `k${++soni}`);
  const yuborilgan: string[] = [];
  const bos = (natija: () => Promise<unknown>, ...nishon: string[]) =>
    kalitOynasida(() =>
      yozuvniYubor(kalitlar(...nishon), (kalit) => {
        yuborilgan.push(kalit);
        return natija();
      }),
    ).catch(() => {});
  await bos(rad, "f1", "x1");
  await bos(async () => 1, "f2", "x1");
  await bos(rad, "f1", "x1");
  await bos(async () => 1, "f1", "x1");
  await bos(async () => 1, "f1", "x1");
  expect(yuborilgan).toEqual(["k1", "k2", "k1", "k1", "k3"]);
});
