import { expect, test } from "vitest";
import { davrniKunga, davrniQoy, joriyDavr } from "./davr";

const oraliq = (dan: string, gacha: string) => ({ tur: "oraliq", dan, gacha }) as const;

test.each([
  ["today", oraliq("2025-03-09", "2025-03-09"), oraliq("2025-03-10", "2025-03-10")],
  ["up to today", oraliq("2025-03-01", "2025-03-09"), oraliq("2025-03-01", "2025-03-10")],
  ["a past day", oraliq("2025-03-08", "2025-03-08"), oraliq("2025-03-08", "2025-03-08")],
  ["the whole", { tur: "butun" } as const, { tur: "butun" }],
])("over midnight a chosen period keeps its meaning: %s", (_nom, tanlangan, keyin) => {
  davrniKunga("2025-03-09");
  davrniQoy(tanlangan);
  davrniKunga("2025-03-10");
  expect(joriyDavr()).toEqual(keyin);
});
