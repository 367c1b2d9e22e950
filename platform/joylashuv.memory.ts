import type { Joylashuv } from "./turlar";

export const joylashuv: Joylashuv = {
  ruxsat: async () => ({ berilgan: true, qaytaSorasa: true }),
  sora: async () => ({ berilgan: true, qaytaSorasa: true }),
  yoqilganmi: async () => true,
  hozirgi: async () => ({ lat: 41.3, lng: 69.2, aniqlik: 20 }),
  oxirgi: async () => null,
  hududlar: async () => [],
};
