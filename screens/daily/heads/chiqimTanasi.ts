import type { SanaKalit } from "@/domain/core/turlar";

// What the two tabs of the losses send.

export const nobudTanasi = (f: {
  nobud: number | null;
  izoh: string;
  fotolar: readonly object[];
  /** The user was told that the day has its deaths, and means these too. */
  ziddiyatTasdiq: boolean;
  sana: SanaKalit;
}) => ({ ...f, izoh: f.izoh.trim() || null });

export const soyildiTanasi = (f: { sana: SanaKalit; bosh: number | null; izoh: string }) => ({
  ...f,
  izoh: f.izoh.trim() || null,
});
