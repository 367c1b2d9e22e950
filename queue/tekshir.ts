import { isoLahza } from "@/domain/core/lahza";
import { sanaKalitMi } from "@/domain/core/sana";
import { NAVBAT_MAX_YOSH_KUN, NAVBAT_SOAT_OLDINDA_MS } from "./kodlar";
import type { NavbatYozuvi } from "./turlar";

/** A field of a body, undefined when the body is no object. */
export const tanaMaydoni = (tana: unknown, nom: string): unknown =>
  typeof tana === "object" && tana !== null ? (tana as Record<string, unknown>)[nom] : undefined;

/** Bodies are equal when the file would hold the same text for both. */
export const tanaTeng = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** What the file holds: later changes of the form's own object must not reach a queued write. */
export const tanaNusxasi = (tana: unknown): unknown => JSON.parse(JSON.stringify(tana));

/** A write sent days later must name its own day, or the server would book it on the day it arrives. */
export function navbatSanaXatosi(tana: unknown): string | null {
  const sana = tanaMaydoni(tana, "sana");
  if (typeof sana !== "string" || !/^\d{4}-\d\d-\d\d$/.test(sana)) {
    return "Yozuv sanasi yo'q — internetsiz saqlanmaydi";
  }
  return sanaKalitMi(sana) ? null : `Yozuv sanasi noto'g'ri (${sana})`;
}

/** Too old to be sent by itself, or dated so far ahead that its clock can't have been right. */
export function navbatEskirganmi(yozuv: Pick<NavbatYozuvi, "yaratildi">, hozir: string): boolean {
  const yaratildi = isoLahza(yozuv.yaratildi);
  if (yaratildi === null) return true;
  const endi = isoLahza(hozir);
  if (endi === null) return false;
  const yosh = endi - yaratildi;
  return yosh > NAVBAT_MAX_YOSH_KUN * 86_400_000 || yosh < -NAVBAT_SOAT_OLDINDA_MS;
}
