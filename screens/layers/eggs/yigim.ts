import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { TUXUM_SMENALARI } from "@/domain/core/tuxum";

export interface YigimSmenasi {
  bosh: (typeof TUXUM_SMENALARI)[number][];
  /** The chosen shift while nobody has recorded it, else the first free one. */
  smena: string | null;
}

export function yigimSmenasi(
  { kiritilganSmenalar }: Pick<TuxumPodaKorinishi["bugun"], "kiritilganSmenalar">,
  tanlangan: string | null,
): YigimSmenasi {
  const bosh = TUXUM_SMENALARI.filter((s) => !kiritilganSmenalar.includes(s.kalit));
  const smena = bosh.find((s) => s.kalit === tanlangan) ?? bosh[0];
  return { bosh, smena: smena?.kalit ?? null };
}

/** The chosen person, else the user, where the farm lists them. */
export const yigimYiguvchisi = (
  odamlar: readonly { id: string }[],
  tanlangan: string | null,
  men: string | undefined,
): string | null => tanlangan ?? odamlar.find((o) => o.id === men)?.id ?? null;
