import { jamla } from "@/domain/core/son";

type Hisob = { id: string; qoldiqTiyin: number | null };

/** What both accounts hold after a transfer. The commission leaves the first and reaches nobody's account. */
export function otkazmaNatija(
  manba: Hisob | null,
  manzil: Hisob | null,
  summaTiyin: number | null,
  komissiyaTiyin: number | null,
): { qolar: number | null; bolar: number | null } {
  if (manba && manba.id === manzil?.id) return { qolar: null, bolar: null };
  const chiqim = jamla(summaTiyin, komissiyaTiyin);
  return {
    qolar: jamla(manba?.qoldiqTiyin, chiqim == null ? null : -chiqim),
    bolar: jamla(manzil?.qoldiqTiyin, summaTiyin),
  };
}
