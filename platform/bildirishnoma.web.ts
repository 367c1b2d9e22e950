import { sinovda } from "./sinov";
import type { Bildirishnomalar } from "./turlar";

const YOQ = { berilgan: false, qaytaSorashMumkin: false, soralmagan: false };

/** The browser build shows no notifications, and says that they are not granted. */
export const bildirishnoma: Bildirishnomalar = sinovda("bildirishnoma", {
  odatiyAmal: "odatiy",
  tayyorla: async () => {},
  ruxsat: async () => YOQ,
  sora: async () => YOQ,
  rejala: async () => {},
  darhol: async () => {},
  idlar: async () => [],
  bekor: async () => {},
  yop: async () => {},
  tingla: () => () => {},
  oxirgi: async () => null,
  oxirginiTozala: async () => {},
  sozlama: async () => {},
});
