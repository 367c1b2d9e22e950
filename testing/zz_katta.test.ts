/*
 * Runs `nosozlikYur` for N successive numbers from B; a non-empty Q picks `navbatMuhiti`.
 */
import { test } from "vitest";
import { navbatMuhiti, nosozlikYur } from "@/testing/nosozlik";
import { sessiyaMuhiti } from "@/testing/sessiyaMuhiti";
const B = Number(process.env.B ?? 1), N = Number(process.env.N ?? 100);
test("x", { timeout: 6e6 }, async () => {
  let k = 0;
  // A caught failure lets later numbers run; twelve are printed, all are counted.
  for (let u = B; u < B + N; u++) await nosozlikYur(u, process.env.Q ? navbatMuhiti : sessiyaMuhiti).catch((e) => { if (k++ < 12) console.log("XATO " + e.message.slice(0, 180).replace(/\n/g, " | ")); });
  console.log("XATOLAR", k);
});
