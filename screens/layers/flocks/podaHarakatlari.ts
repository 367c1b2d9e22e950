import type { PodaHodisasiTanasi } from "@/data/layers/javoblar";
import { ALOHIDA_HODISA_TURLARI } from "@/domain/core/boshHodisa";
import { podaChiqimXatosi } from "@/domain/core/tuxum";

/** What happens to birds: the whole flock moves, some go, or a sale begins. */
export const PODA_HARAKATLARI = [
  { kalit: "KOCHIRISH", nom: "Ko'chirish (butun poda)" },
  ...ALOHIDA_HODISA_TURLARI,
  { kalit: "SOTISH", nom: "Tirik sotish", izoh: "Naqd · qisman · qarzga" },
] as const;
export type PodaHarakatTuri = (typeof PODA_HARAKATLARI)[number]["kalit"];

export type Jins = "URGOCHI" | "XOROZ";

/** Where the flock's heads aren't known, only the server can tell that they are too many. */
export const chiqimXatosi = (podada: number | null, bosh: number | null): string | null =>
  bosh == null ? null : podaChiqimXatosi(podada ?? Number.POSITIVE_INFINITY, bosh);

export const podaHodisasiTanasi = (f: PodaHodisasiTanasi & { izoh: string }): PodaHodisasiTanasi => ({
  ...f,
  izoh: f.izoh.trim() || null,
});
