import { davrSoroviAniq, type TanlanganDavr } from "./sorovlar";

export interface SavdoFiltri {
  mijoz: string | null;
  q: string;
  holat: string;
}

let eslangan: { kalit: string; h: SavdoFiltri } | null = null;

export function savdoRoyxatSorovi(s: {
  mijozId: string | null;
  holat: string;
  q: string;
  davr: TanlanganDavr;
}): string {
  const holat = s.holat === "HAMMASI" ? "" : `&holat=${s.holat}`;
  if (s.mijozId) return `/sotuvlar?mijoz=${encodeURIComponent(s.mijozId)}${holat}`;
  const q = s.q.trim();
  return `/sotuvlar?${davrSoroviAniq(s.davr)}${holat}${q ? `&q=${encodeURIComponent(q)}` : ""}`;
}

/** The filter of the sales list, as it was left under this key. */
export function savdoRoyxatHolati(kalit: string | null): SavdoFiltri {
  return eslangan && eslangan.kalit === kalit ? eslangan.h : { mijoz: null, q: "", holat: "HAMMASI" };
}

export function savdoRoyxatiniQoy(kalit: string | null, h: SavdoFiltri): void {
  eslangan = kalit == null ? null : { kalit, h };
}

export function savdoRoyxatiniTozala(): void {
  eslangan = null;
}
