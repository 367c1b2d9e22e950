import type { NobudTanasi, SoyildiTanasi } from "@/data/daily/javoblar";

// What the two tabs of the losses send.

export const nobudTanasi = (f: NobudTanasi & { izoh: string }): NobudTanasi => ({
  ...f,
  izoh: f.izoh.trim() || null,
});

export const soyildiTanasi = (f: SoyildiTanasi & { izoh: string }): SoyildiTanasi => ({
  ...f,
  izoh: f.izoh.trim() || null,
});
