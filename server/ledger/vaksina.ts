import { VAKSINA_OCHIQ_HOLATLARI, vaksinaVaqtlari } from "@/domain/core/vaksina";
import type { Xojalik } from "../turlar";
import { hodisalar } from "./hisob";
import type { Hodisa } from "./turlar";

export type Vaksina = Hodisa<"VAKSINA">;

/** A unit has one vaccination at a time. */
export const ochiqVaksina = (x: Xojalik, birlikId: string): Vaksina | null =>
  hodisalar(x, birlikId, "VAKSINA").findLast((v) => VAKSINA_OCHIQ_HOLATLARI.includes(v.holat)) ?? null;

/** The birds have their whole time to drink, however late the water came. */
export function vaksinaRejasi(v: Vaksina): { beriladi: string; gacha: string } {
  const { beriladi, gacha } = vaksinaVaqtlari(v.suvsizBoshlandi, v.suvsizDaq, v.ichishDaq)!;
  const kechikish = v.ichishBoshlandi === null ? 0 : Date.parse(v.ichishBoshlandi) - beriladi;
  return { beriladi: new Date(beriladi).toISOString(), gacha: new Date(gacha + kechikish).toISOString() };
}

/** When the additives go back into the water after the last vaccination; null once they have. */
export function kursQaytishi(x: Xojalik, birlikId: string, lahza: number): { gacha: string } | null {
  const gacha = hodisalar(x, birlikId, "VAKSINA").at(-1)?.kursQaytish;
  return gacha && Date.parse(gacha) > lahza ? { gacha } : null;
}
