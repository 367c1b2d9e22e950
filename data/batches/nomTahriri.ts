import { qatorOchiqmi } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { MenProfili } from "../session/javoblar";
import type { NomTanasi } from "./javoblar";

/** Renaming a batch or a house. A batch keeps its code; a house's name is unique on its farm. */

/** In characters, after trimming. */
export const NOM_TAHRIR_MAX = 60;

export type NomTahrirAmali = "partiyaNom" | "xonaNom";

export const NOM_TAHRIR_YOLI = {
  partiyaNom: (batchId: string) => `/broyler/${encodeURIComponent(batchId)}/nom`,
  xonaNom: (xonaId: string) => `/xonalar/${encodeURIComponent(xonaId)}/nom`,
} satisfies Record<NomTahrirAmali, (id: string) => string>;

export function nomTahrirXatosi(nom: string): string | null {
  const toza = nom.trim();
  if (!toza) return "Nomini kiriting";
  return toza.length > NOM_TAHRIR_MAX ? `Nom ${NOM_TAHRIR_MAX} belgidan oshmasin` : null;
}

/** Whether there is anything to save. */
export const nomTahrirOchiq = (nom: string, eski: string | null | undefined): boolean =>
  nomTahrirXatosi(nom) == null && nom.trim() !== (eski ?? "").trim();

export const nomTahrirTana = (nom: string): NomTanasi => ({ nom: nom.trim() });

/** The renames that a batch's page offers. A server that can't rename yet sends no `xonaId` at all. */
export function nomTahrirAmallari(
  men: Pick<MenProfili, "ruxsatlar" | "qatorTaqiqlari"> | null,
  partiya: { xonaId?: string | null },
): NomTahrirAmali[] {
  const { xonaId } = partiya;
  if (!men || xonaId === undefined) return [];
  const ochiq = (id: QatorIdi) => qatorOchiqmi(men.ruxsatlar, men.qatorTaqiqlari, id);
  const amallar: NomTahrirAmali[] = [];
  if (ochiq("broyler.boshqarish:nom")) amallar.push("partiyaNom");
  if (xonaId && ochiq("xona.boshqarish:nom")) amallar.push("xonaNom");
  return amallar;
}

/**
 * The text for a refused rename, or null for the form's usual one. With a text the write was refused for good:
 * the next try is another write and takes a new key.
 */
export function nomTahrirXatoMatni(xato: unknown): string | null {
  const { status, kod } = (xato ?? {}) as { status?: unknown; kod?: unknown };
  if (status === 409 && kod !== "IDEM_TANA_FARQ") return "Bu nom band — boshqa nom tanlang";
  if (status === 404 && kod === "XATO")
    return "Server bu amalni hali qo'llamaydi — server yangilangach ishlaydi";
  return null;
}
