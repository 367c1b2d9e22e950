import type { Sirlar } from "./turlar";

const BOSH = "sir:";

/** No secure place: they live as long as the window. The browser build serves development and tests. */
export const sirlar: Sirlar = {
  ol: async (kalit) => sessionStorage.getItem(BOSH + kalit),
  qoy: async (kalit, matn) => sessionStorage.setItem(BOSH + kalit, matn),
  ochir: async (kalit) => sessionStorage.removeItem(BOSH + kalit),
};
