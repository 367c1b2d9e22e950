import type { XojalikBirligi } from "./javoblar";

/** The selected unit, else the first one: a stored selection may name a unit that is gone for now. */
export function joriyBirlik(
  birliklar: readonly XojalikBirligi[],
  tanlanganId: string | null,
): XojalikBirligi | null {
  return birliklar.find((b) => b.id === tanlanganId) ?? birliklar[0] ?? null;
}
