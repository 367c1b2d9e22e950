import { expect, test } from "vitest";
import { NAVBAT_MARSHRUTLARI } from "@/queue/marshrutlar";
import { oflaynHayot } from "./oflaynHayot";

// OFLAYN_URUG=17 repeats one run; `npm run bench kunlik` makes 10,000 of them
const { OFLAYN_URUG } = process.env;
const uruglar = OFLAYN_URUG ? [Number(OFLAYN_URUG)] : Array.from({ length: 200 }, (_, i) => i + 1);

test("whatever the network does, each record arrives once, as it was confirmed, under its user, farm, batch and day", {
  timeout: 240_000,
}, async () => {
  const yetgan = new Set<string>();
  for (const urug of uruglar) for (const yol of await oflaynHayot(urug)) yetgan.add(yol);
  // a route whose records never arrive isn't tried at all
  if (!OFLAYN_URUG) expect([...yetgan].sort()).toEqual(NAVBAT_MARSHRUTLARI.map((m) => m.kalit).sort());
});
