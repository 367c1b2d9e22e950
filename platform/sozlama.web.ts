import type { Sozlama } from "./sozlama";

export type { Sozlama };
export const SERVER_SOZLAMASI = "EXPO_PUBLIC_API_MANZIL";

const namunaServer = process.env.EXPO_PUBLIC_NAMUNA === "1";

export const sozlama: Sozlama = {
  // The sample server serves the page too, on whatever port was free.
  apiManzil: process.env.EXPO_PUBLIC_API_MANZIL || (namunaServer ? location.origin : null),
  namunaServer,
  saytManzil: process.env.EXPO_PUBLIC_SAYT_MANZIL || null,
};
