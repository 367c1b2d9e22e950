import { yangiHolat } from "@/server/holat";
import { daftarYur } from "@/testing/daftar";

export default {
  "sample server: its farms made anew": () => {
    const boshi = performance.now();
    // A day of its own, so that no ready copy is taken
    yangiHolat(() => Date.now() - 86_400_000);
    return performance.now() - boshi;
  },
};

export const uzoq = {
  "5,000 random lives of the ledger": async () => {
    const boshi = performance.now();
    for (let urug = 1; urug <= 5000; urug++) await daftarYur(urug);
    return `all answers agree (${Math.round((performance.now() - boshi) / 1000)} s)`;
  },
};
