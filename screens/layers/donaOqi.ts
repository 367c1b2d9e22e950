import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** Eggs or heads as typed; null while the field is empty or doesn't read. */
export function donaOqi(matn: string): number | null {
  const o = maydonniOqi(matn, 0);
  return o.ok ? o.qiymat : null;
}
