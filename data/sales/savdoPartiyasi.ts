import { xaridTabPartiyasi, xaridTabVariantlari } from "../today/birlik";
import type { XojalikBirligi } from "../today/javoblar";
import type { SavdoVaragi } from "./sheets/varaq";

export interface SavdoPartiyaTanlovi {
  id: string | null;
  /** The farm has broiler batches, so one must be named. */
  kerak: boolean;
}

/** The broiler batch that a sale or a delivery belongs to: the one asked for, else the selected unit. */
export function savdoPartiyasi(
  birliklar: readonly XojalikBirligi[],
  tanlanganPartiya: string | null | undefined,
  joriyId: string | null,
): SavdoPartiyaTanlovi {
  const variantlar = xaridTabVariantlari(birliklar);
  const tanlangan = variantlar.find((b) => b.id === tanlanganPartiya);
  return {
    id: (tanlangan ?? xaridTabPartiyasi(birliklar, joriyId))?.id ?? null,
    kerak: variantlar.length > 0,
  };
}

/**
 * The batch of a sheet. A sale that is being edited stays with its own, which may be closed and gone from the
 * units by now, or have none: the selected unit has no say in it.
 */
export function varaqPartiyasi(
  { partiya, tahrir }: Pick<SavdoVaragi, "partiya" | "tahrir">,
  birliklar: readonly XojalikBirligi[],
  joriyId: string | null,
): SavdoPartiyaTanlovi {
  return tahrir ? { id: partiya ?? null, kerak: false } : savdoPartiyasi(birliklar, partiya, joriyId);
}
