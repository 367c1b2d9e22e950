import { joyCheklanadimi } from "@/access/ruxsat";
import type { Foydalanuvchi } from "./turlar";

/** Whether a person works everywhere, or only in the places that he was given. */
export function joyiCheklangan(kim: Foydalanuvchi): boolean {
  const { xonalar, partiyalar, podalar } = kim.joylar;
  return joyCheklanadimi(kim) && xonalar.length + partiyalar.length + podalar.length > 0;
}

/** Whether he works with this batch or flock. */
export function joyidami(kim: Foydalanuvchi, birlik: { id: string; xonaId: string }): boolean {
  const { xonalar, partiyalar, podalar } = kim.joylar;
  return (
    !joyiCheklangan(kim) ||
    xonalar.includes(birlik.xonaId) ||
    partiyalar.includes(birlik.id) ||
    podalar.includes(birlik.id)
  );
}
