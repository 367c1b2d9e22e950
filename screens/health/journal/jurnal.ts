import type { VetMalumotnomasi } from "@/data/health/javoblar";
import type { DavrKalit, KalitNom } from "@/domain/core/turlar";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** The kinds of journal records in the order of the pages, with the hub's names. */
export const JURNAL_TURLARI = [
  { kalit: "KUZATUV", nom: "Kuzatuvlar", ikonka: "note.chat" },
  { kalit: "MUOLAJA", nom: "Muolajalar", ikonka: "record.clipboard" },
  { kalit: "VAKSINA", nom: "Vaksinalar", ikonka: "health.syringe" },
] as const satisfies readonly (KalitNom & { ikonka: IkonkaId })[];

export type JurnalTuri = (typeof JURNAL_TURLARI)[number]["kalit"];

export const jurnalIkonkasi = (tur: string): IkonkaId =>
  JURNAL_TURLARI.find((t) => t.kalit === tur)?.ikonka ?? "health.syringe";

/** Those that the server offers, with its names. */
export const serverTurlari = ({ turlar }: Pick<VetMalumotnomasi, "turlar">): KalitNom<JurnalTuri>[] =>
  JURNAL_TURLARI.flatMap(({ kalit }) => {
    const nom = turlar.find((t) => t.kalit === kalit)?.nom;
    return nom === undefined ? [] : { kalit, nom };
  });

export interface JurnalFiltri {
  tur: JurnalTuri | null;
  davr: DavrKalit | null;
}

export const jurnalMarshruti = (
  tur: JurnalTuri | null,
  davr: DavrKalit | null,
): EkranMarshruti<"salomatlik"> => ({
  nom: "salomatlik",
  ...(tur != null && { tur }),
  ...(davr != null && { davr }),
});

/** What a route says of the journal; whatever it doesn't know is left out. */
export function jurnalFiltri(marshrut: { nom: string; tur?: unknown; davr?: unknown }): JurnalFiltri {
  if (marshrut.nom !== "salomatlik") return { tur: null, davr: null };
  const { tur, davr } = marshrut;
  return {
    tur: JURNAL_TURLARI.find((t) => t.kalit === tur)?.kalit ?? null,
    davr: typeof davr === "string" && /^\d{4}-\d{2}$/.test(davr) ? davr : null,
  };
}
