import { expect, test } from "vitest";
import type { NavbatHujjati } from "@/queue/turlar";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { navbatsizDarvozaHolati, OFLAYN_SABAB } from "./darvoza";
import type { NavbatsizAmal } from "./navbatsizAmallar";

const navbat = {
  royxat: [
    { marshrut: "/pul/tolov", holat: "XATO" },
    { marshrut: "/broyler/:id/yem", holat: "KUTMOQDA" },
  ],
} as unknown as NavbatHujjati;

test.each([
  ["ombor", true, OFLAYN_SABAB],
  ["ombor", false, null],
  // A refused one never leaves by itself: its user has to settle it
  ["sanash", false, /^1 ta yozuv .* 1 xato — .* hal qiling/],
  ["tuzatish", false, /^2 ta yozuv .* 1 xato/],
] as [NavbatsizAmal, boolean, string | RegExp | null][])("%s, offline %s", (amal, oflayn, sabab) => {
  const holat = navbatsizDarvozaHolati(amal, { oflayn, navbat, reyestr: yozuvNavbati.reyestr });
  expect(holat.nofaol).toBe(sabab !== null);
  if (sabab === null) expect(holat.sabab).toBeNull();
  else expect(holat.sabab).toMatch(sabab);
});
