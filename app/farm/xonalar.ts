import type { PodalarJavobi } from "@/data/batches/javoblar";

/** A house on the page of houses, with the unit that is in it. */
export interface XonaPlitkasi {
  id: string;
  nom: string;
  birlik: { id: string; kod: string } | null;
}

export function xonalarPlitkalari({
  birliklar,
  boshXonalar,
}: Pick<PodalarJavobi, "birliklar" | "boshXonalar">): XonaPlitkasi[] {
  const plitkalar = new Map<string, XonaPlitkasi>();
  for (const { roomId, xona, id, kod, faol } of birliklar)
    if (faol && roomId != null && !plitkalar.has(roomId))
      plitkalar.set(roomId, { id: roomId, nom: xona ?? kod, birlik: { id, kod } });
  for (const { id, nom } of boshXonalar) if (!plitkalar.has(id)) plitkalar.set(id, { id, nom, birlik: null });
  const { compare } = new Intl.Collator("uz", { numeric: true });
  return [...plitkalar.values()].sort((a, b) => compare(a.nom, b.nom));
}

export function xonalarYorligi(xojalikNomi: string | null, plitkalar: readonly XonaPlitkasi[]): string {
  const bosh = plitkalar.filter((p) => p.birlik == null).length;
  return [xojalikNomi, `${plitkalar.length} XONA`, bosh > 0 && `${bosh} BO'SH`]
    .filter(Boolean)
    .join(" · ")
    .toUpperCase();
}
