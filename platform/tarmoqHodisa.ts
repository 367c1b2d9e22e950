import NetInfo from "@react-native-community/netinfo";
import type { TarmoqHodisa } from "./turlar";

export const tarmoqHodisa: TarmoqHodisa = {
  hozir: async () => (await NetInfo.fetch()).isConnected,
  tingla: (ish) => NetInfo.addEventListener((holat) => ish(holat.isConnected)),
};
