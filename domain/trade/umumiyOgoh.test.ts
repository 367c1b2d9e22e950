/*
 * Checks that ledger findings are reworded with their unit's code, that foreign texts pass through
 * unchanged, and that repeated findings shrink to one phrase.
 */
import { expect, test } from "vitest";
import { foydaSababiKorinishi, umumiyOgohKorinishi } from "./umumiyOgoh";

const BOSH = "bosh hodisalari jami (-3) podadagi son (120) bilan teng emas";

test.each([
  [`Xato: T-2: ${BOSH}`, "T-2 podasida bosh soni mos emas"],
  ["P-1: hodisa (2024-01-02) poda joylashishidan oldin", "P-1 podasida hodisa sanasi joylashishdan oldin"],
  ["B-9: hodisa () partiya boshlanishidan oldin", "B-9 partiyasida hodisa sanasi boshlanishdan oldin"],
  ["B-9: noma'lum bosh hodisasi QAYTDI", "B-9: noma'lum bosh hodisasi"],
])("%s", (matn, korinish) =>
  expect(umumiyOgohKorinishi({ matn })).toEqual({ matn: korinish, tekshirish: true }),
);

test("other texts stay; in a reason the ledger's findings become one phrase", () => {
  // The pattern takes whole numbers, so "1,5" makes the text a foreign one.
  const begona = BOSH.replace("-3", "1,5");
  expect(umumiyOgohKorinishi({ matn: `T-2: ${begona}` })).toEqual({
    matn: `T-2: ${begona}`,
    tekshirish: false,
  });
  // Both findings map to the same phrase, which stays once, in the place of the first; the feed
  // reason between them is kept.
  expect(foydaSababiKorinishi(`Foyda noma'lum: T-1: ${BOSH} · yem narxi yo'q · T-2: ${BOSH}`)).toBe(
    "Foyda noma'lum: umumxo'jalik hisobida xato · yem narxi yo'q",
  );
  expect(foydaSababiKorinishi("yem narxi yo'q")).toBe("yem narxi yo'q");
});
