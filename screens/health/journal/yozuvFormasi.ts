import type { SalomatlikYozuvTanasi, VetMalumotnomasi } from "@/data/health/javoblar";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { salomatlikXatosi } from "@/domain/core/salomatlik";
import type { SanaKalit } from "@/domain/core/turlar";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** A new health record as it is typed; null where the default still holds. */
export interface YozuvFormasi {
  poda: string | null;
  turi: string | null;
  kun: SanaKalit | null;
  vosita: string;
  miqdor: string;
  mutaxassis: string;
  doriId: string | null;
  doriMiqdor: string;
  cheklov: SanaKalit | null;
  /** Null until the note is opened. */
  izoh: string | null;
}

export const BOSH_YOZUV: YozuvFormasi = {
  poda: null,
  turi: null,
  kun: null,
  vosita: "",
  miqdor: "",
  mutaxassis: "",
  doriId: null,
  doriMiqdor: "",
  cheklov: null,
  izoh: null,
};

type Poda = VetMalumotnomasi["podalar"][number];

/** The flock of the unit that the user works on; the server puts a letter and a colon before its id. */
export const birlikPodasi = (
  podalar: readonly Poda[],
  birlik: Pick<XojalikBirligi, "id"> | null,
): Poda | null =>
  (birlik && podalar.find(({ id }) => id === `B:${birlik.id}` || id === `F:${birlik.id}`)) ?? null;

export const podaMatni = ({ kod, xona, kun }: Poda): string =>
  [kod, xona, typeof kun === "number" && `${kun}-kun`].filter(Boolean).join(" · ");

export interface YozuvHukmi {
  /** Null while the record can't be saved. */
  tana: SalomatlikYozuvTanasi | null;
  /** Shown once the fields are filled; what is missing only keeps the button closed. */
  xato: string | null;
}

export function yozuvHukmi(
  f: Omit<YozuvFormasi, "turi" | "kun"> & { turi: string; sana: SanaKalit },
): YozuvHukmi {
  const { poda, sana, turi, doriId } = f;
  const [vosita, mutaxassis] = [f.vosita.trim(), f.mutaxassis.trim()];
  const xato = salomatlikXatosi({ turi, sana, vosita, mutaxassis, cheklovTugashi: f.cheklov });
  if (poda == null || xato) return { tana: null, xato: poda && vosita && mutaxassis ? xato : null };
  const dori = maydonniOqi(f.doriMiqdor, 3);
  if (doriId != null && !(dori.ok && dori.qiymat != null && dori.qiymat > 0))
    return { tana: null, xato: null };
  return {
    xato: null,
    tana: {
      poda,
      sana,
      turi,
      vosita,
      miqdorMatn: f.miqdor.trim() || null,
      mutaxassis,
      cheklovTugashi: f.cheklov,
      doriId,
      doriMiqdor: doriId == null ? null : f.doriMiqdor.trim().replace(",", "."),
      izoh: f.izoh?.trim() || null,
    },
  };
}
