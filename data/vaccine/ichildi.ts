import { sirlar } from "@/platform/sirlar";

// The moment at which the vaccine water was all drunk, kept on the phone until the server knows it.

const ICHILDI_KALIT = "revavez_vaksina_ichildi.";

/** False when it couldn't be kept. */
export async function ichildiSaqla(id: string, lahza: number): Promise<boolean> {
  try {
    await sirlar.qoy(ICHILDI_KALIT + id, String(lahza), "odatiy");
    return true;
  } catch {
    return false;
  }
}

export async function ichildiOqi(id: string): Promise<number | null> {
  try {
    const matn = await sirlar.ol(ICHILDI_KALIT + id);
    const lahza = matn ? Number(matn) : Number.NaN;
    return Number.isFinite(lahza) ? lahza : null;
  } catch {
    return null;
  }
}

export const ichildiOchir = (id: string): Promise<void> => sirlar.ochir(ICHILDI_KALIT + id).catch(() => {});
