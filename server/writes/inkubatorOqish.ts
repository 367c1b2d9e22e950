/*
 * Checks raw form values against a list of choices, a clock-time test or the devices of the farm,
 * and returns the checked value or throws a form error.
 */
import { soatMinutMi } from "@/domain/core/sana";
import type { KalitNom } from "@/domain/core/turlar";
import type { Apparat, Xojalik } from "../turlar";
import { notogri } from "../xato";

/** Readers of what the forms of the hatchery send. */

export function tanlov(royxat: readonly KalitNom[], x: unknown, xabar: string): string {
  // Strict equality, so a missing value or one of another type matches no key and ends in the
  // caller's message.
  const topilgan = royxat.find((r) => r.kalit === x);
  if (!topilgan) throw notogri(xabar);
  return topilgan.kalit;
}

export function soatOqi(x: unknown): string {
  if (typeof x !== "string" || !soatMinutMi(x)) throw notogri("Vaqt SS:DD ko'rinishida bo'lsin");
  return x;
}

export function apparatTop(x: Xojalik, id: unknown, xabar = "Apparatni tanlang"): Apparat {
  const apparat = x.apparatlar.find((a) => a.id === id);
  if (!apparat) throw notogri(xabar);
  return apparat;
}
