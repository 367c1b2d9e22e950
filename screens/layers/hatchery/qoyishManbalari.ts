import type { InkubatsiyaMalumotnomasi, QoyishManbasiTanasi } from "@/data/hatchery/javoblar";
import { sonMatn } from "@/domain/core/son";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { donaOqi } from "../donaOqi";

export type TuxumEgasi = "OZ" | "MIJOZ";

/** Something that eggs can be taken from. */
export interface QoyishManbasi {
  /** "L:" and a lot's id, "R:" and a reserve's, "M:" and a customer receipt's. */
  kalit: string;
  nom: string;
  izoh: string;
  /** The most that it can give. */
  maks: number;
}

/** A lot's reserves come before its free eggs. */
export function qoyishManbalari(m: InkubatsiyaMalumotnomasi, egasi: TuxumEgasi): QoyishManbasi[] {
  if (egasi === "MIJOZ")
    return m.mijozQabullari.map(({ id, lot, mijoz, qoldiq }) => ({
      kalit: `M:${id}`,
      nom: `${lot} · ${mijoz}`,
      izoh: `qolgan ${sonMatn(qoldiq)} dona`,
      maks: qoldiq,
    }));
  return m.naslliLotlar.flatMap(({ id, kod, poda, qoldiq, rezervlar }) => {
    const manbalar = rezervlar.map((r) => ({
      kalit: `R:${r.id}`,
      nom: `${kod} · rezerv ${r.lotokGuruhi}`,
      izoh: `${sonMatn(r.miqdor)} dona · ${r.apparat}`,
      maks: r.miqdor,
    }));
    const lot = {
      kalit: `L:${id}`,
      nom: poda ? `${kod} · ${poda}` : kod,
      izoh: `qo'yilishga tayyor ${sonMatn(qoldiq)} dona`,
      maks: qoldiq,
    };
    return qoldiq > 0 ? [...manbalar, lot] : manbalar;
  });
}

/** A source with the eggs typed for it. */
export interface ManbaMaydoni extends QoyishManbasi {
  matn: string;
}

/**
 * The form's fields. A source that somebody else has used up keeps its own until that is emptied: without it the next
 * press would set the other eggs alone, which he may have set, too.
 */
export const manbaMaydonlari = (
  manbalar: readonly QoyishManbasi[],
  yozilgan: Readonly<Record<string, ManbaMaydoni>>,
): ManbaMaydoni[] => [
  ...manbalar.map((m) => ({ ...m, matn: yozilgan[m.kalit]?.matn ?? "" })),
  ...Object.values(yozilgan)
    .filter(({ kalit, matn }) => matn !== "" && !manbalar.some((m) => m.kalit === kalit))
    .map((m) => ({ ...m, izoh: "qolgan 0 dona", maks: 0 })),
];

const ID_MAYDONI: Record<string, "eggLotId" | "rezervId" | "mijozQabulId"> = {
  L: "eggLotId",
  R: "rezervId",
  M: "mijozQabulId",
};

/** The sources that the typed counts choose, as the server takes them, and the eggs in all. */
export function tanlanganManbalar(manbalar: readonly ManbaMaydoni[]) {
  const tana = manbalar.flatMap(({ kalit, matn }): QoyishManbasiTanasi | [] => {
    const miqdor = donaOqi(matn) ?? 0;
    return miqdor > 0 ? { [ID_MAYDONI[kalit[0]!]!]: kalit.slice(2), miqdor } : [];
  });
  return { tana, sonlar: tana.map((m) => m.miqdor), jami: tana.reduce((s, m) => s + m.miqdor, 0) };
}

export function manbaXatosi({ maks, matn }: Pick<ManbaMaydoni, "maks" | "matn">): string | null {
  const oqilgan = maydonniOqi(matn, 0);
  // Counted as none, the eggs would stay out of the batch that is saved
  if (!oqilgan.ok) return oqilgan.xato;
  return (oqilgan.qiymat ?? 0) > maks ? `Ko'pi bilan ${sonMatn(maks)}` : null;
}
