import { sozlama } from "@/platform/sozlama";
import { apiKeshgaYaroqlimi } from "../cache/keshNomlari";

/** The server's base address: which ones may be used, and the one of this build. */

/** `rad` tells an address that was refused from one that was never set. */
export function apiManzilTanla(
  qiymat: string | null | undefined,
  ochiqMumkin: boolean,
): { manzil: string | null; rad: boolean } {
  if (!qiymat) return { manzil: null, rad: false };
  const mumkin = ochiqMumkin || /^https:\/\//i.test(qiymat);
  return mumkin ? { manzil: qiymat, rad: false } : { manzil: null, rad: true };
}

// only a build made for the sample server speaks plain http, and then only to the developer's own network
const tanlangan = apiManzilTanla(
  sozlama.apiManzil,
  sozlama.namunaServer && apiKeshgaYaroqlimi(sozlama.apiManzil ?? ""),
);

export const API_MANZIL = tanlangan.manzil;
export const API_MANZIL_RAD = tanlangan.rad;
