import { createCipheriv, createDecipheriv, createHash } from "node:crypto";
import type { Kripto } from "./turlar";
import { qurilmaXotirasi } from "./xotira";

const TEG = 16;

function tasodifiy(soni: number): Uint8Array {
  return Uint8Array.from({ length: soni }, () => Math.floor(qurilmaXotirasi.kriptoTasodif() * 256));
}

/** Real ciphers, but random bytes from the test's seed, so that a failing run can be repeated. */
export const kripto: Kripto = {
  tasodifiy,
  uuid: () => {
    const b = tasodifiy(16);
    b[6] = (b[6]! & 0x0f) | 0x40;
    b[8] = (b[8]! & 0x3f) | 0x80;
    const h = Buffer.from(b).toString("hex");
    return [h.slice(0, 8), h.slice(8, 12), h.slice(12, 16), h.slice(16, 20), h.slice(20)].join("-");
  },
  sha256Hex: async (matn) => createHash("sha256").update(matn, "utf8").digest("hex"),
  gcmYop: async (kalit, nonce, ochiq, qoshimcha) => {
    const c = createCipheriv("aes-256-gcm", kalit, nonce).setAAD(qoshimcha);
    return new Uint8Array(Buffer.concat([c.update(ochiq), c.final(), c.getAuthTag()]));
  },
  gcmOch: async (kalit, nonce, yopiq, qoshimcha) => {
    const d = createDecipheriv("aes-256-gcm", kalit, nonce, { authTagLength: TEG }).setAAD(qoshimcha);
    d.setAuthTag(yopiq.subarray(-TEG));
    return new Uint8Array(Buffer.concat([d.update(yopiq.subarray(0, -TEG)), d.final()]));
  },
};
