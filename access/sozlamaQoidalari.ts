/*
 * Holds the checks for the reminder, packaging and location settings. The two form checks return
 * the message for the first field that fails, or null when the form may be saved, so the order of
 * their lines decides what the user sees first. `tinchVaqtdami` relies on the times that
 * `eslatmaSozlamaXatosi` lets through.
 */
import { soatMinutMi } from "@/domain/core/sana";
import { kiritilganmi } from "@/domain/core/son";

export const QARZ_ESLATMA_VARIANTLARI = [
  { kalit: 0, nom: "Muddat kuni" },
  { kalit: 1, nom: "1 kun oldin" },
  { kalit: 3, nom: "3 kun oldin" },
] as const;

export interface EslatmaQiymatlari {
  qaydVaqti: string | null;
  yemChegaraKun: number | null;
  /**
   * Must equal one of the `kalit` numbers above; null is refused, while 0 is a valid choice.
   */
  qarzKun: number | null;
  tinchBoshi: string | null;
  tinchOxiri: string | null;
}

/** A time of day, HH:MM. */
export const vaqtMi = soatMinutMi;

export function eslatmaSozlamaXatosi(s: EslatmaQiymatlari): string | null {
  if (!vaqtMi(s.qaydVaqti)) return "Kunlik qayd vaqtini tanlang (SS:DD)";
  const kun = s.yemChegaraKun;
  // The threshold is optional, so an empty one passes. If entered, 1 and 60 are accepted; 0, 61
  // and 2.5 are not.
  if (kiritilganmi(kun) && !(Number.isInteger(kun) && kun >= 1 && kun <= 60))
    return "Yem chegarasi 1–60 kun oralig'ida butun son";
  if (!QARZ_ESLATMA_VARIANTLARI.some((v) => v.kalit === s.qarzKun)) return "Qarz eslatmasini tanlang";
  // Both ends empty means no quiet hours. One end alone is an error.
  if (s.tinchBoshi == null && s.tinchOxiri == null) return null;
  if (s.tinchBoshi == null || s.tinchOxiri == null) return "Tinch vaqtning boshi va oxirini birga kiriting";
  if (!vaqtMi(s.tinchBoshi) || !vaqtMi(s.tinchOxiri)) return "Tinch vaqt noto'g'ri (SS:DD)";
  // Equal ends can't be allowed: `tinchVaqtdami` would take them as passing midnight and match the
  // whole day.
  return s.tinchBoshi === s.tinchOxiri ? "Tinch vaqt boshi va oxiri bir xil bo'lmaydi" : null;
}

/** From the start to just before the end; hours that end before they start pass midnight. */
export function tinchVaqtdami(vaqt: string, boshi?: string | null, oxiri?: string | null): boolean {
  if (boshi == null || oxiri == null) return false;
  // Plain text comparison, which needs two-digit hours. For 22:00 to 07:00, 23:30 matches by the
  // first half, 06:59 by the second, and 07:00 by neither.
  return boshi < oxiri ? vaqt >= boshi && vaqt < oxiri : vaqt >= boshi || vaqt < oxiri;
}

export const QADOQ_ASOSIY_BIRLIKLARI = [
  { kalit: "DONA", nom: "dona" },
  { kalit: "KG", nom: "kg" },
] as const;

export function qadoqXatosi(q: {
  nom: string;
  asosiyBirlik: string | null;
  sigim: number | null;
}): string | null {
  if (q.nom.trim().length < 2) return "Nomini kiriting";
  if (!QADOQ_ASOSIY_BIRLIKLARI.some((b) => b.kalit === q.asosiyBirlik)) return "Asosiy birlikni tanlang";
  if (!kiritilganmi(q.sigim)) return "Bir qadoqdagi miqdorni kiriting";
  if (q.sigim <= 0) return "Bir qadoqdagi miqdor 0 dan katta bo'lsin";
  // Pieces can't be split, so 2.5 is refused for DONA but accepted for KG.
  return q.asosiyBirlik === "DONA" && !Number.isInteger(q.sigim) ? "Dona — butun son" : null;
}

/** The region's name itself is stored and sent. */
export const HUDUDLAR = [
  "Toshkent shahri",
  "Toshkent viloyati",
  "Andijon viloyati",
  "Farg'ona viloyati",
  "Namangan viloyati",
  "Samarqand viloyati",
  "Buxoro viloyati",
  "Navoiy viloyati",
  "Qashqadaryo viloyati",
  "Surxondaryo viloyati",
  "Jizzax viloyati",
  "Sirdaryo viloyati",
  "Xorazm viloyati",
  "Qoraqalpog'iston Respublikasi",
] as const;

/** A coarse box around Uzbekistan, in degrees. */
export const OZB_BBOX = { latMin: 37.1, latMax: 45.6, lngMin: 55.9, lngMax: 73.2 } as const;

export function ozbBboxIchida(lat: number, lng: number): boolean {
  const b = OZB_BBOX;
  // The edges count as inside. Latitude 41.3 with longitude 69.2 passes; swapped, 69.2 is above
  // the highest latitude and fails.
  return lat >= b.latMin && lat <= b.latMax && lng >= b.lngMin && lng <= b.lngMax;
}
