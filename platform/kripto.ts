import * as Crypto from "expo-crypto";
import type { Kripto } from "./turlar";

const TEG = 16;

export const kripto: Kripto = {
  // Not getRandomBytes: a development build answers that from Math.random.
  tasodifiy: (soni) => Crypto.getRandomValues(new Uint8Array(soni)),
  uuid: () => Crypto.randomUUID(),
  sha256Hex: (matn) => Crypto.digestStringAsync(Crypto.CryptoDigestAlgorithm.SHA256, matn),
  async gcmYop(kalit, nonce, ochiq, qoshimcha) {
    const k = await Crypto.AESEncryptionKey.import(kalit);
    const yopiq = await Crypto.aesEncryptAsync(ochiq, k, {
      nonce: { bytes: nonce },
      additionalData: qoshimcha,
      tagLength: TEG,
    });
    return yopiq.ciphertext({ includeTag: true });
  },
  async gcmOch(kalit, nonce, yopiq, qoshimcha) {
    const k = await Crypto.AESEncryptionKey.import(kalit);
    const muhrli = Crypto.AESSealedData.fromParts(nonce, yopiq, TEG);
    const ochiq = await Crypto.aesDecryptAsync(muhrli, k, { additionalData: qoshimcha });
    // The phone's buffer may be as long as the ciphertext with its tag, filled up with zeros.
    return ochiq.subarray(0, yopiq.length - TEG);
  },
};
