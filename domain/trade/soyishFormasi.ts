import { sonMatn } from "@/domain/core/son";

/** Who slaughters: the farm's own people, or a paid service. */
export const SOYISH_IJROCHILARI = [
  { kalit: "OZ", nom: "O'z seximiz" },
  { kalit: "XIZMAT", nom: "Xizmat ko'rsatuvchi" },
] as const;
export type SoyishIjrochisi = (typeof SOYISH_IJROCHILARI)[number]["kalit"];
/** The performer's name when no service is hired. */
export const OZ_SEXIMIZ = SOYISH_IJROCHILARI[0].nom;

/** The only one of a list; a choice among several is the user's. */
export const yagonasi = <T>(royxat: readonly T[]): T | null => (royxat.length === 1 ? royxat[0]! : null);

/**
 * What was chosen, else what is offered at the start. A choice that is no longer offered stays empty: nothing else
 * may slip in under what was typed for it.
 */
export function formadagiTanlov<T extends { id: string }>(
  royxat: readonly T[],
  tanlangan: string | null,
  joriyId: string | null = null,
): T | null {
  if (tanlangan != null) return royxat.find((x) => x.id === tanlangan) ?? null;
  return royxat.find((x) => x.id === joriyId) ?? yagonasi(royxat);
}

export function soyishBoshXatosi(bosh: number | null, tirikBosh: number | null | undefined): string | null {
  if (bosh == null || tirikBosh == null || bosh <= tirikBosh) return null;
  return `Partiyada ${sonMatn(tirikBosh)} tirik bosh`;
}

/** What is done with the fee: nothing to ask for without one, and the own people are paid from an account. */
export function soyishXarajatiTayyormi(x: {
  /** Null when the form has no fee. */
  matn: string | null;
  tiyin: number | null;
  ijrochi: SoyishIjrochisi;
  kassaId: string | null;
}): boolean {
  if (x.matn == null || x.matn.trim() === "") return true;
  return x.tiyin != null && x.tiyin > 0 && (x.ijrochi === "XIZMAT" || x.kassaId != null);
}
