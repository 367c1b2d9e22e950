/*
 * Opens https addresses in a new tab and dials through a tel: address reduced to digits and plus
 * signs.
 */
import { sinovda } from "./sinov";
import type { Havolalar } from "./turlar";

export const havolalar: Havolalar = sinovda("havolalar", {
  async och(manzil) {
    if (!/^https:\/\//i.test(manzil)) throw new Error("Havola https emas");
    window.open(manzil, "_blank", "noopener");
  },
  async qongiroq(telefon) {
    window.location.assign(`tel:${telefon.replace(/[^\d+]/g, "")}`);
  },
  ilovaSozlamasi: async () => {},
});
