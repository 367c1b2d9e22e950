import type { SavdoManbasi } from "@/domain/trade/savdoManbasi";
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
 * The batch of a sheet: its own, else the one whose live birds it names. A sale that is being edited stays with its
 * own, which may be closed and gone from the units by now, or have none: the selected unit has no say in it.
 */
export function varaqPartiyasi(
  { partiya, tahrir, qatorlar }: Pick<SavdoVaragi, "partiya" | "tahrir" | "qatorlar">,
  manbalar: readonly SavdoManbasi[],
  birliklar: readonly XojalikBirligi[],
  joriyId: string | null,
): SavdoPartiyaTanlovi {
  if (tahrir) return { id: partiya ?? null, kerak: false };
  const tiriklar = () => manbalar.find((m) => m.broilerBatchId && qatorlar.some((q) => q.manbaId === m.id));
  return savdoPartiyasi(birliklar, partiya ?? tiriklar()?.broilerBatchId, joriyId);
}
