import type { YangiXojalikTanasi } from "@/data/farms/javoblar";
import type { LokatsiyaNatijasi } from "@/data/location/lokatsiya";
import { YONALISH_KALITI } from "@/domain/core/yonalish";
import type { XojalikRangi } from "./qiyofa";

/** The form of a further farm. */

export const XONA_SONI_ENG_KAM = 1;
export const XONA_SONI_ENG_KOP = 50;

export const xonaSoniChegarada = (soni: number): number =>
  Math.min(XONA_SONI_ENG_KOP, Math.max(XONA_SONI_ENG_KAM, Math.round(soni)));

/** A new farm does what the current one does; a direction without a key of its own can't be sent. */
function yonalishKalitlari(yonalishlar: readonly string[]): string[] {
  const kalitlar: Readonly<Record<string, string>> = YONALISH_KALITI;
  const malum = yonalishlar.flatMap((y) => (Object.hasOwn(kalitlar, y) ? [kalitlar[y]!] : []));
  return malum.length > 0 ? malum : ["broyler"];
}

export function yangiXojalikTanasi(
  nom: string,
  rang: XojalikRangi,
  xonaSoni: number,
  lokatsiya: LokatsiyaNatijasi | null,
  yonalishlar?: readonly string[] | null,
): YangiXojalikTanasi {
  const tana = {
    yonalishlar: yonalishKalitlari(yonalishlar ?? []),
    nom: nom.trim(),
    rang,
    xonaSoni: xonaSoniChegarada(xonaSoni),
  };
  if (lokatsiya?.tur !== "ok") return tana;
  const { lat, lng, aniqlik } = lokatsiya;
  return { ...tana, lokatsiya: { lat, lng, ...(aniqlik != null && { aniqlik }) } };
}

const nomIzi = (nom: string) => nom.trim().toLowerCase();

/** Whether another farm has this name; `ozId` is the farm that is being renamed. */
export function xojalikNomiBand(
  nom: string,
  xojaliklar: readonly { id: string; nom: string }[],
  ozId: string | null,
): boolean {
  const iz = nomIzi(nom);
  return iz !== "" && xojaliklar.some((x) => x.id !== ozId && nomIzi(x.nom) === iz);
}

const yangilar = new Set<string>();

/** The farm wears its "new" mark until the app is started again. */
export function yangiXojalikBelgila(id: string): void {
  yangilar.add(id);
}
export const yangiXojalikmi = (id: string): boolean => yangilar.has(id);
