/*
 * Runs 10,000 seeded lives in the session environment, one after another; a rejected one ends the
 * bench before its success line.
 */
import { nosozlikYur } from "@/testing/nosozlik";
import { sessiyaMuhiti } from "@/testing/sessiyaMuhiti";

export const uzoq = {
  "10,000 random lives of two users on one phone": async () => {
    const boshi = performance.now();
    for (let urug = 1; urug <= 10_000; urug++) await nosozlikYur(urug, sessiyaMuhiti);
    return `nothing lost, nothing twice, nothing left (${Math.round((performance.now() - boshi) / 1000)} s)`;
  },
};
