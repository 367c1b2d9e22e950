import type { SanaKalit } from "@/domain/core/turlar";

/** Body of POST "/broyler/:id/harorat". */
export const haroratTanasi = (f: {
  haroratC: number;
  izoh: string;
  fotolar: readonly object[];
  sana: SanaKalit;
}) => ({ ...f, izoh: f.izoh.trim() || null });
