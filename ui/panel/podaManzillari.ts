export const podaQaydManzili = (flockId: string, sana: string | null) =>
  ({ nom: "podaQayd", flockId, ...(sana != null && { sana }) }) as const;

/** Feed and water have pages of their own for today alone; a past day's belong to its record. */
export const podaSarfManzili = (nom: "podaYem" | "podaSuv", flockId: string, sana: string | null) =>
  sana == null ? ({ nom, flockId } as const) : podaQaydManzili(flockId, sana);
