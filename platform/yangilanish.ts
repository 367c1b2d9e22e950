import * as Updates from "expo-updates";
import type { Yangilanish } from "./turlar";

export const yangilanish: Yangilanish = {
  hozir: () => ({
    yoqilgan: Updates.isEnabled,
    ishgaTushganId: Updates.updateId,
    ichki: Updates.isEmbeddedLaunch,
    yaratilgan: Updates.createdAt?.getTime() ?? null,
  }),
  tekshir: async () => (await Updates.checkForUpdateAsync()).isAvailable,
  async yukla() {
    await Updates.fetchUpdateAsync();
  },
  kutilmoqda: () => Updates.latestContext.isUpdatePending,
  tingla(ish) {
    const obuna = Updates.addUpdatesStateChangeListener(ish);
    return () => obuna.remove();
  },
  qaytaOch: () => Updates.reloadAsync(),
};
