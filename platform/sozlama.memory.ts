import type { Sozlama } from "./sozlama";

export type { Sozlama };
export const SERVER_SOZLAMASI = "EXPO_PUBLIC_API_MANZIL";

export const sozlama: Sozlama = {
  apiManzil: "https://server.sinov",
  namunaServer: false,
  saytManzil: "https://sayt.sinov",
};
