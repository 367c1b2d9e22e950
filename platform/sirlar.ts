import * as SecureStore from "expo-secure-store";
import type { SirHimoyasi, Sirlar } from "./turlar";

// Android keeps every entry under a key that never leaves this phone, whatever the class; systems that tell the
// classes apart are told.
const HIMOYA: Record<SirHimoyasi, SecureStore.SecureStoreOptions> = {
  odatiy: {},
  shuQurilma: { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY },
  birinchiOchilgach: { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY },
};

export const sirlar: Sirlar = {
  ol: (kalit) => SecureStore.getItemAsync(kalit),
  qoy: (kalit, matn, himoya) => SecureStore.setItemAsync(kalit, matn, HIMOYA[himoya]),
  ochir: (kalit) => SecureStore.deleteItemAsync(kalit),
};
