/*
 * Runs the offline simulation for seeds 1 to 10,000 in turn; a rejected one ends the bench.
 */
import { oflaynHayot } from "@/testing/oflaynHayot";

export const uzoq = {
  "10,000 random days of all that the queue takes": async () => {
    const boshi = performance.now();
    for (let urug = 1; urug <= 10_000; urug++) await oflaynHayot(urug);
    return `each record once, as it was confirmed (${Math.round((performance.now() - boshi) / 1000)} s)`;
  },
};
