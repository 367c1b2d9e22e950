/*
 * Checks that days of deaths are remembered even when sent out of order, and that a later answer
 * outranks them.
 */
import { expect, test } from "vitest";
import { vaqt } from "@/platform/vaqt";
import { nobudKunlariniYoz, nobudYozilganmi } from "./nobudKunlari";

test("a forgotten yesterday, sent after today, doesn't make today ask for its deaths again", () => {
  const nusxa = vaqt.hozir() - 1;
  const qayd = (sana: string, nobud: object) => ({
    yol: "/broyler/b1/kunlik-qayd",
    tana: { sana, ...nobud },
  });
  nobudKunlariniYoz([
    qayd("2026-03-14", { nobud: 0 }),
    qayd("2026-03-13", { nobud: 2 }),
    qayd("2026-03-12", { nobudQoshish: 1 }),
  ]);
  const kunlar = ["2026-03-14", "2026-03-13", "2026-03-12"];
  // The last record has no numeric `nobud`, so it leaves no mark, while a `nobud` of 0 does.
  expect(kunlar.map((kun) => nobudYozilganmi("b1", kun, nusxa))).toEqual([true, true, false]);
  expect(nobudYozilganmi("b1", "2026-03-14", vaqt.hozir() + 1)).toBe(false);
});
