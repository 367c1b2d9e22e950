import { expect, test } from "vitest";
import { javobsizlari, javobsizlarniKuzat } from "./javobsizlar";

test("lost keys are their user's and farm's, until something is taken back or put right there", () => {
  const ega = { userId: "u", xojalikId: "f" };
  const boshqa = { ...ega, xojalikId: "g" };
  for (const e of [ega, boshqa]) javobsizlari(e).set("xarid", { kalit: "k", lahza: 1 });
  const soni = () => [ega, boshqa].map((e) => javobsizlari(e).size);
  javobsizlarniKuzat(ega, "/xarid");
  expect(soni()).toEqual([1, 1]);
  javobsizlarniKuzat(ega, "/xarid/x1/qoldiq-bekor");
  expect(soni()).toEqual([0, 1]);
  javobsizlarniKuzat(null, "/xarid/x1/tuzatish");
  expect(soni()).toEqual([0, 1]);
});
