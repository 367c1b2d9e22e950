import type { TarmoqHodisa } from "./turlar";

export const tarmoqHodisa: TarmoqHodisa = {
  hozir: async () => navigator.onLine,
  tingla(ish) {
    const xabar = () => ish(navigator.onLine);
    addEventListener("online", xabar);
    addEventListener("offline", xabar);
    xabar();
    return () => {
      removeEventListener("online", xabar);
      removeEventListener("offline", xabar);
    };
  },
};
