import { test } from "vitest";
import { daftarYur } from "@/testing/daftar";

// DAFTAR_URUG=17 repeats one run; `npm run bench daftar` makes 5,000 of them
const { DAFTAR_URUG } = process.env;
const uruglar = DAFTAR_URUG ? [Number(DAFTAR_URUG)] : Array.from({ length: 200 }, (_, i) => i + 1);

test("whatever is written, corrected and voided, all answers agree", { timeout: 60_000 }, async () => {
  for (const urug of uruglar) await daftarYur(urug);
});
