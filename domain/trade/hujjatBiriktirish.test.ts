/*
 * Checks what a payment form shows while a party's documents are loading, missing or failed. The
 * cases cover a card left over from another customer, the texts in place of the list, and when the
 * server may spread a payment by itself.
 */
import { expect, test } from "vitest";
import { joriyMijozHujjatlari, qarzBolimHolati, taminotchiKartaHolati } from "./hujjatBiriktirish";

test("another customer's documents are never used", () => {
  const karta = { mijoz: { id: "a" } };
  expect(["a", "b", null].map((id) => joriyMijozHujjatlari(karta, id))).toEqual([karta, null, null]);
});

test.each([
  [null, "yuklanmoqda", null, "Avval mijozni tanlang"],
  ["a", "yuklanmoqda", null, "Yuklanmoqda…"],
  ["a", "tayyor", 0, "Ochiq hujjat yoʻq"],
  // A reload that fails leaves the documents where they are
  ["a", "xato", 2, undefined],
  ["a", "xato", null, "Hujjatlar yuklanmadi — server FIFO boʻyicha taqsimlaydi"],
] as const)("documents of %j, %s, %j: %j", (id, holat, soni, matn) =>
  expect(qarzBolimHolati(id, holat, soni)?.matn).toBe(matn),
);

test("without its card only a known supplier is paid, and no chosen document", () => {
  // The fixed part is a chosen party whose load failed with no card; the two varied flags then
  // decide alone.
  const holat = { tanlangan: true, holat: "xato", kartaBor: false } as const;
  const fifo = (supplierMalum: boolean, hujjatTanlangan: boolean) =>
    taminotchiKartaHolati({ ...holat, supplierMalum, hujjatTanlangan })?.fifo;
  // A chosen document blocks the payment even for a known supplier, since spreading by age could
  // pay a different one.
  expect([fifo(true, false), fifo(true, true), fifo(false, false)]).toEqual([true, false, false]);
  expect(
    taminotchiKartaHolati({ ...holat, kartaBor: true, supplierMalum: true, hujjatTanlangan: true }),
  ).toBeNull();
});
