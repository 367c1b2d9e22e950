import type { XojalikTahrirTanasi } from "./javoblar";

/** The farm's settings form; a region that the user left alone comes as null and isn't sent. */
export function xojalikSozlamaTana({
  hudud,
  ...tana
}: Omit<XojalikTahrirTanasi, "hudud"> & { hudud: string | null }): XojalikTahrirTanasi {
  const { nom, vaqtMintaqasi, yonalishlar } = tana;
  return { nom: nom.trim(), vaqtMintaqasi, yonalishlar, ...(hudud != null && { hudud }) };
}

/** The regions to choose from; null hides the field, since older servers send none. */
export function hududTanlovlari(tanlovlar: { hududlar?: unknown }): string[] | null {
  const { hududlar } = tanlovlar;
  const matnlar = Array.isArray(hududlar) ? hududlar.filter((h) => typeof h === "string") : [];
  return matnlar.length > 0 ? matnlar : null;
}
