import { sinovda } from "./sinov";
import type { Yangilanish } from "./turlar";

export const yangilanish: Yangilanish = sinovda("yangilanish", {
  hozir: () => ({ yoqilgan: false, ishgaTushganId: null, ichki: true, yaratilgan: null }),
  tekshir: async () => false,
  yukla: async () => {},
  kutilmoqda: () => false,
  tingla: () => () => {},
  qaytaOch: async () => location.reload(),
});
