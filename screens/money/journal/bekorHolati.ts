/*
 * Combines the user's permission, the movement's own flag and its closed lots into one verdict
 * with a reason.
 */
import type { PulHarakatTafsiloti } from "@/data/money/javoblar";
import { partiyaYopiqXabari } from "@/domain/trade/bekor";

type Harakat = Pick<PulHarakatTafsiloti, "bekorMumkin" | "yopiqPartiyalar">;

/** Whether this user can void a movement, and why not. */
export function bekorHolati(h: Harakat, ruxsat: boolean): { mumkin: boolean; sabab: string | null } {
  const yopiq = partiyaYopiqXabari((h.yopiqPartiyalar ?? []).map(({ kod }) => kod));
  if (!ruxsat) return { mumkin: false, sabab: "Hujjatni bekor qilish ruxsati yoʻq" };
  // The movement's own reason goes before the closed-lot message.
  return { mumkin: h.bekorMumkin.ok && yopiq == null, sabab: h.bekorMumkin.sabab ?? yopiq };
}
