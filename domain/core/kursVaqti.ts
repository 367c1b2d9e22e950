import { serverLahzasi } from "./lahza";

/** A course day lasts from its start's time of day to the same time of the next day. */
export const KURS_KUN_MS = 86_400_000;
/** Time left below which the end is at hand, and below which it is near. */
export const KURS_OXIR_MS = 86_400_000;
export const KURS_YAQIN_MS = 172_800_000;
/** The longest course that is drawn day by day, and the most days drawn of one without an end. */
export const KURS_ENG_KOP_KUN = 180;
export const KURS_NUQTA_ENG_KOP = 14;

/** Milliseconds since 1970, a date, or an ISO date-time with its offset. */
export type Lahza = number | string | Date;

export interface KursVaqti {
  bosh: Lahza;
  /** Null for a course without an end; anything else that is no instant leaves the end unknown. */
  oxir: Lahza | null;
}

export function lahzaOqi(x: unknown): number | null {
  const ms = x instanceof Date ? x.getTime() : typeof x === "number" ? x : serverLahzasi(x);
  return ms != null && Number.isFinite(ms) ? ms : null;
}

/** The day of the course, from 1; 0 before it starts. */
export function kursKuni(bosh: Lahza, hozir: Lahza): number | null {
  const [b, h] = [lahzaOqi(bosh), lahzaOqi(hozir)];
  if (b == null || h == null) return null;
  return h < b ? 0 : Math.floor((h - b) / KURS_KUN_MS) + 1;
}

export function kursJamiKun({ bosh, oxir }: KursVaqti): number | null {
  const [b, o] = [lahzaOqi(bosh), lahzaOqi(oxir)];
  return b == null || o == null || o < b ? null : Math.ceil((o - b) / KURS_KUN_MS);
}

export function kursOxiri(bosh: Lahza, kunSoni: number): number | null {
  const b = lahzaOqi(bosh);
  return b == null || !Number.isInteger(kunSoni) || kunSoni < 1 ? null : b + kunSoni * KURS_KUN_MS;
}

export interface KursHolati {
  tur: "BOSHLANMAGAN" | "DAVOM" | "TUGADI" | "QOLDI";
  /** Until the start, since the start, or left, as `tur` says. */
  ms: number;
  sinf: "" | "yaqin" | "oxir";
  izoh: string;
}

export function kursHolati({ bosh, oxir }: KursVaqti, hozir: Lahza): KursHolati | null {
  const [b, h] = [lahzaOqi(bosh), lahzaOqi(hozir)];
  if (b == null || h == null) return null;
  if (h < b) return { tur: "BOSHLANMAGAN", ms: b - h, sinf: "", izoh: "boshlanmagan" };
  // biome-ignore lint/plugin: an endless course says null; an end left out can't be told
  if (oxir === null) return { tur: "DAVOM", ms: h - b, sinf: "", izoh: "davom etmoqda" };
  const o = lahzaOqi(oxir);
  if (o == null) return null;
  const qoldi = o - h;
  if (qoldi <= 0) return { tur: "TUGADI", ms: 0, sinf: "oxir", izoh: "tugadi" };
  const sinf = qoldi < KURS_OXIR_MS ? "oxir" : qoldi < KURS_YAQIN_MS ? "yaqin" : "";
  return { tur: "QOLDI", ms: qoldi, sinf, izoh: "qoldi" };
}

export type KursNuqtasi = "OTGAN" | "BUGUN" | "KELADI";

/** A dot for each day; `kesilgan` when only the latest days of an endless course are drawn. */
export function kursNuqtalari(
  vaqt: KursVaqti,
  hozir: Lahza,
): { nuqtalar: KursNuqtasi[]; cheksiz: boolean; kesilgan: boolean } | null {
  const kun = kursKuni(vaqt.bosh, hozir);
  if (kun == null) return null;
  const nuqtalar = (soni: number, bugun: number) =>
    Array.from({ length: soni }, (_, i): KursNuqtasi => {
      if (i + 1 === bugun) return "BUGUN";
      return i + 1 < bugun ? "OTGAN" : "KELADI";
    });
  // biome-ignore lint/plugin: only null is endless
  if (vaqt.oxir === null) {
    const soni = Math.min(kun, KURS_NUQTA_ENG_KOP);
    return { nuqtalar: nuqtalar(soni, soni), cheksiz: true, kesilgan: kun > KURS_NUQTA_ENG_KOP };
  }
  const jami = kursJamiKun(vaqt);
  if (jami == null || jami > KURS_ENG_KOP_KUN) return null;
  return { nuqtalar: nuqtalar(jami, kun), cheksiz: false, kesilgan: false };
}

/** The end as a number, endless included; null when it can't be told. */
// biome-ignore lint/plugin: only null is endless
const oxiri = (oxir: Lahza | null) => (oxir === null ? Infinity : lahzaOqi(oxir));

export function kursFaolmi({ bosh, oxir }: KursVaqti, hozir: Lahza): boolean {
  const [b, o, h] = [lahzaOqi(bosh), oxiri(oxir), lahzaOqi(hozir)];
  return b != null && o != null && h != null && b <= h && h < o;
}

/** Whether the course runs at any time of the day from `kunBoshi` up to `kunOxiri`. */
export function kursKundaFaolmi({ bosh, oxir }: KursVaqti, kunBoshi: Lahza, kunOxiri: Lahza): boolean {
  const [b, o] = [lahzaOqi(bosh), oxiri(oxir)];
  const [kb, ko] = [lahzaOqi(kunBoshi), lahzaOqi(kunOxiri)];
  return b != null && o != null && kb != null && ko != null && kb < ko && b < ko && o > kb;
}

/** After a vaccination the courses wait until that moment. */
export function kursQaytishKutilmoqda(gacha: Lahza | null, hozir: Lahza): boolean {
  const [g, h] = [lahzaOqi(gacha), lahzaOqi(hozir)];
  return g != null && h != null && h < g;
}

type OraliqBolagi = [soni: number, birlik: "kun" | "soat" | "daq"];

export function oraliqBolaklari(ms: number): [OraliqBolagi, OraliqBolagi] {
  const daqiqalar = Math.floor(Math.max(0, ms) / 60_000);
  const kun = Math.floor(daqiqalar / 1440);
  const soat = Math.floor((daqiqalar % 1440) / 60);
  if (kun > 0) {
    return [
      [kun, "kun"],
      [soat, "soat"],
    ];
  }
  return [
    [soat, "soat"],
    [daqiqalar % 60, "daq"],
  ];
}

export function oraliqMatn(ms: number): string {
  return oraliqBolaklari(ms)
    .map(([soni, birlik]) => `${soni} ${birlik}`)
    .join(" ");
}
