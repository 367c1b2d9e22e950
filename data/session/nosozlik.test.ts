import { test } from "vitest";
import { nosozlikYur } from "@/testing/nosozlik";
import { sessiyaMuhiti } from "@/testing/sessiyaMuhiti";

// NOSOZLIK_URUG=17 repeats one run; `npm run bench sessiya` makes 10,000 of them
const { NOSOZLIK_URUG } = process.env;
const uruglar = NOSOZLIK_URUG ? [Number(NOSOZLIK_URUG)] : Array.from({ length: 200 }, (_, i) => i + 1);

test("two users, two farms, one phone: each record once, in its own name, and no trace of who has left", {
  timeout: 60_000,
}, async () => {
  for (const urug of uruglar) await nosozlikYur(urug, sessiyaMuhiti);
});
