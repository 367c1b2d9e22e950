import { toifaNomiTozala } from "@/domain/core/shablonlar";

/**
 * Whether an action repeated from a list needs a new idempotency key: the very same one on the same row keeps its
 * key, so that a lost answer can't do it twice. The caller remembers `imzo` until the action has succeeded.
 */
export function amalKalitQarori(
  oldingi: string | null,
  qatorId: string,
  tana: unknown,
): { imzo: string; yangilansin: boolean } {
  const imzo = `${qatorId}|${JSON.stringify(tana)}`;
  return { imzo, yangilansin: imzo !== oldingi };
}

/** Whether the typed name is a valid one and differs from the old. */
export function nomSaqlansinmi(eskiNom: string, yozilgan: string): boolean {
  const tekshirilgan = toifaNomiTozala(yozilgan);
  return tekshirilgan.ok && tekshirilgan.nom !== eskiNom.trim();
}
