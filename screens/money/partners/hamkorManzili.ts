import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** A partner, as the routes of his pages name him. */
export interface HamkorManzili {
  kind: "m" | "t";
  id: string;
}

/** The page of a document that money belongs to; only sales and purchases have one. */
export function hujjatManzili(hujjat: { id: string; tur: string } | null): EkranMarshruti | null {
  if (hujjat?.tur === "SALE") return { nom: "savdoHujjat", id: hujjat.id };
  return hujjat?.tur === "PURCHASE" ? { nom: "xaridTafsilot", id: hujjat.id } : null;
}
