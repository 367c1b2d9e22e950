import type { Http } from "./turlar";

export const http: Http = {
  async sorov(manzil, sorov) {
    // The session travels in its header only.
    const javob = await fetch(manzil, { ...sorov, credentials: "omit" });
    return {
      status: javob.status,
      header: (nom) => javob.headers.get(nom),
      matn: () => javob.text(),
      baytlar: async () => new Uint8Array(await javob.arrayBuffer()),
    };
  },
};
