import type { HaroratTanasi } from "@/data/daily/javoblar";

export const haroratTanasi = (f: HaroratTanasi & { izoh: string }): HaroratTanasi => ({
  ...f,
  izoh: f.izoh.trim() || null,
});
