import type { PulHisobi } from "@/domain/trade/mablag";

export const hisobNamunasi = (
  id: string,
  nom: string,
  turi: PulHisobi["turi"],
  qoldiqTiyin: number | null,
): PulHisobi => ({ id, nom, turi, qoldiqTiyin, active: true, valyuta: "UZS", manfiyRuxsat: id === "minus" });
