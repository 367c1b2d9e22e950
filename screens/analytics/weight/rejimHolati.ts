import { type VaznRejimi, vaznRejimiMi } from "@/domain/core/olchash";

/**
 * The weighing mode shows as chosen before the server has answered, and holds until the analytics, loaded again,
 * tell the same.
 */
export interface RejimHolati {
  /** Sent, not yet answered. */
  kutilmoqda: VaznRejimi | null;
  /** Confirmed, but the analytics on the page are older. */
  tasdiq: VaznRejimi | null;
}

export const REJIM_BOSHLANGICH: RejimHolati = { kutilmoqda: null, tasdiq: null };

export const rejimKorinishi = (server: VaznRejimi, h: RejimHolati): VaznRejimi =>
  h.kutilmoqda ?? h.tasdiq ?? server;

/** Null when a press on that mode does nothing. */
export function rejimBosish(
  server: VaznRejimi,
  h: RejimHolati,
  maqsad: VaznRejimi,
  band: boolean,
): RejimHolati | null {
  return band || rejimKorinishi(server, h) === maqsad ? null : { ...h, kutilmoqda: maqsad };
}

/** The mode that the server now holds; the one asked for where its answer doesn't say. */
export function tasdiqJavobdan(javob: unknown, zaxira: VaznRejimi): VaznRejimi {
  const { korinish } = (javob ?? {}) as { korinish?: { partiya?: { vaznRejimi?: unknown } } };
  const rejim = korinish?.partiya?.vaznRejimi;
  return vaznRejimiMi(rejim) ? rejim : zaxira;
}

export const rejimMuvaffaqiyat = (javob: unknown, maqsad: VaznRejimi): RejimHolati => ({
  kutilmoqda: null,
  tasdiq: tasdiqJavobdan(javob, maqsad),
});

export const rejimXato = (h: RejimHolati): RejimHolati => ({ ...h, kutilmoqda: null });

export const rejimServerKeldi = (h: RejimHolati, server: VaznRejimi): RejimHolati =>
  h.tasdiq === server ? { ...h, tasdiq: null } : h;
