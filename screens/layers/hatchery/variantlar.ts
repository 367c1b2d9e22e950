import type { KalitNom } from "@/domain/core/turlar";

/** A list of the server's as the options of a picker. */
export const variantlar = (royxat: readonly KalitNom[]) =>
  royxat.map(({ kalit, nom }) => ({ id: kalit, matn: nom }));
