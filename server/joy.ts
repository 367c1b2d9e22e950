import { joyCheklanadimi } from "@/access/ruxsat";
import type { Foydalanuvchi, Partiya, Poda, Xojalik } from "./turlar";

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

/** The batches and flocks of the farm that he works with. */
export function birliklari(kim: Foydalanuvchi, x: Xojalik): { partiyalar: Partiya[]; podalar: Poda[] } {
  const ozinikimi = (birlik: Partiya | Poda) => joyidami(kim, birlik);
  return { partiyalar: x.partiyalar.filter(ozinikimi), podalar: x.podalar.filter(ozinikimi) };
}

/** Whether a record belongs to a batch or flock of another place. Incubations and the farm as a whole have none. */
export const begonami = (kim: Foydalanuvchi, x: Xojalik, birlikId: string | null | undefined): boolean =>
  [...x.partiyalar, ...x.podalar].some((b) => b.id === birlikId && !joyidami(kim, b));
