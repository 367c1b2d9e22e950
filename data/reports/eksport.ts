import type { QatorIdi } from "@/access/qatorKatalogi";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import type { RuxsatTekshiruvi } from "../cache/qatorliRuxsat";
import { type NatijaKesimi, sorovYoli } from "./javoblar";

const KORISH = "broyler.korish:hisobot";
const FAYL = "hisobot.eksport:fayl";

/** What can be exported; `qator` and `yana` are the permission rows of its figures. */
export const EKSPORT_TURLARI = [
  { kalit: "PARTIYA", nom: "Partiya natijasi", qator: "pul.korish:summalar", yana: null },
  {
    kalit: "TUXUMCHILIK",
    nom: "Tuxumchilik (kunlar)",
    qator: "tuxum.korish:hisobot",
    yana: "tuxum.korish:hisobot",
  },
  {
    kalit: "INKUBATOR",
    nom: "Inkubator natijalari",
    qator: "inkubator.korish:hisobot",
    yana: "inkubator.korish:hisobot",
  },
  { kalit: "SVERKA", nom: "Hamkor sverkasi", qator: "pul.korish:summalar", yana: "pul.korish:hamkor-karta" },
] as const;

/** Whether this user may export anything at all. */
export const eksportOchiqmi = (bormi: RuxsatTekshiruvi): boolean => bormi(FAYL) && bormi(KORISH);

export function eksportTuriOchiqmi(qator: QatorIdi, bormi: RuxsatTekshiruvi, hisobotOchiq: boolean): boolean {
  return bormi(FAYL) && hisobotOchiq && bormi(qator);
}

export function eksportRuxsati(turi: string, bormi: RuxsatTekshiruvi): boolean {
  const t = EKSPORT_TURLARI.find((e) => e.kalit === turi) ?? EKSPORT_TURLARI[0];
  return eksportTuriOchiqmi(t.qator, bormi, bormi(KORISH)) && (t.yana == null || bormi(t.yana));
}

export interface EksportTanlovi {
  turi: string | null;
  tafsilot: "JAMI" | "HUJJATLAR";
  partiyaId: string | null;
  podaId: string | null;
  davr: DavrKalit;
  kesim: NatijaKesimi;
  /** The partner of a reconciliation. */
  hamkor: { kind: string; id: string; dan?: SanaKalit; gacha?: SanaKalit } | null;
}

/** What the chosen report is asked for by; null while something of it isn't chosen yet. */
function parametrlari(t: EksportTanlovi): Record<string, string | null | undefined> | null {
  switch (t.turi) {
    case "PARTIYA":
      return t.partiyaId == null ? null : { id: t.partiyaId };
    case "TUXUMCHILIK":
      return t.podaId == null ? null : { poda: t.podaId, davr: t.davr };
    case "INKUBATOR":
      return { davr: t.davr, kesim: t.kesim };
    case "SVERKA":
      return t.hamkor;
    default:
      return null;
  }
}

export function eksportYoli(t: EksportTanlovi): string | null {
  const parametrlar = parametrlari(t);
  return parametrlar && sorovYoli("/hisobot/eksport", { turi: t.turi, tafsilot: t.tafsilot, ...parametrlar });
}

const KORISH_QATORLARI = 12;

/** The beginning of the table, as it is shown before the file is shared. */
export function mazmunBoshi(csv: string): string {
  return csv
    .replace(/^\ufeff/, "")
    .replaceAll('"', "")
    .split(/\r\n|\r|\n/)
    .slice(0, KORISH_QATORLARI)
    .join("\n");
}
