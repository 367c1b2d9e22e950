import type { Yangilanish } from "./turlar";

export const yangilanish: Yangilanish = {
  hozir: () => ({ yoqilgan: false, ishgaTushganId: null, ichki: true, yaratilgan: null }),
  tekshir: async () => false,
  yukla: async () => {},
  kutilmoqda: () => false,
  tingla: () => () => {},
  qaytaOch: async () => {},
};
