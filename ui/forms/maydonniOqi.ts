import { kiritilganQiymat } from "@/domain/core/son";
import type { KiritishNatijasi } from "@/domain/core/turlar";

/** The number in a number field, or the reason why it is none; empty reads as null. */
export function maydonniOqi(xom: string | number | null | undefined, kasr: number): KiritishNatijasi {
  return kiritilganQiymat(xom, kasr);
}
