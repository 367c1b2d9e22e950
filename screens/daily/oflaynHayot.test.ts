import { test } from "vitest";
import { oflaynHayot } from "@/testing/oflaynHayot";

// OFLAYN_URUG=17 repeats one run; `npm run bench kunlik` makes 10,000 of them
const { OFLAYN_URUG } = process.env;
const uruglar = OFLAYN_URUG ? [Number(OFLAYN_URUG)] : Array.from({ length: 200 }, (_, i) => i + 1);

test("whatever the network does, each daily record arrives once, in order, under its day", {
  timeout: 60_000,
}, async () => {
  for (const urug of uruglar) await oflaynHayot(urug);
});
