import { test } from "vitest";
import { navbatMuhiti, nosozlikYur } from "@/testing/nosozlik";

// NOSOZLIK_URUG=17 repeats one run; `npm run bench navbat` makes 10,000 of them
const { NOSOZLIK_URUG } = process.env;
const uruglar = NOSOZLIK_URUG ? [Number(NOSOZLIK_URUG)] : Array.from({ length: 200 }, (_, i) => i + 1);

test("nothing is lost and nothing happens twice", { timeout: 60_000 }, async () => {
  for (const urug of uruglar) await nosozlikYur(urug, navbatMuhiti);
});
