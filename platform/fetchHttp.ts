import type { Http, HttpSorov } from "./turlar";

/** `keshsiz` adds to a request what keeps its answer out of this platform's own cache. */
export const fetchHttp = (keshsiz: (sorov: HttpSorov) => RequestInit): Http => ({
  async sorov(manzil, sorov) {
    const javob = await fetch(manzil, {
      ...keshsiz(sorov),
      // The session travels in its header only
      credentials: "omit",
      // A redirected write goes on as an empty GET, and the page found there would count as its success
      redirect: sorov.method === "GET" ? "follow" : "error",
    });
    return {
      status: javob.status,
      header: (nom) => javob.headers.get(nom),
      matn: () => javob.text(),
      baytlar: async () => new Uint8Array(await javob.arrayBuffer()),
    };
  },
});
