import type { OnaTuxumSonlari, TuxumPodaKorinishi, TuxumSonlari, YigimTanasi } from "@/data/layers/javoblar";
import { ONA_YIGIM_YOLI, YIGIM_YOLI } from "@/data/layers/yollar";
import type { SanaKalit } from "@/domain/core/turlar";
import { TUXUM_SMENALARI } from "@/domain/core/tuxum";
import { tanaMaydoni } from "@/queue/tekshir";
import type { NavbatYozuvi } from "@/queue/turlar";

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

/**
 * The shifts whose eggs wait on the phone. A second collection of one would be refused when the network returns.
 * `yuborilmoqda`: the entry on its way for the first time, which is this form's own.
 */
export const navbatdagiSmenalar = (
  navbat: readonly Pick<NavbatYozuvi, "id" | "marshrut" | "tana" | "holat">[],
  flockId: string,
  sana: SanaKalit,
  yuborilmoqda: string | null,
): string[] =>
  navbat.flatMap(({ id, marshrut, tana, holat }) => {
    const buniki =
      [YIGIM_YOLI, ONA_YIGIM_YOLI].includes(marshrut) &&
      tanaMaydoni(tana, "flockId") === flockId &&
      tanaMaydoni(tana, "sana") === sana;
    return buniki && holat !== "XATO" && id !== yuborilmoqda ? String(tanaMaydoni(tana, "smena")) : [];
  });

/** The chosen person, else the user, where the farm lists them. */
export const yigimYiguvchisi = (
  odamlar: readonly { id: string }[],
  tanlangan: string | null,
  men: string | undefined,
): string | null => tanlangan ?? odamlar.find((o) => o.id === men)?.id ?? null;

/** The body of a collection, of either kind of flock. */
export const yigimTanasi = (
  y: { flockId: string; smena: string | null; kun: SanaKalit; yiguvchi: string | null },
  sonlar: TuxumSonlari | OnaTuxumSonlari,
): YigimTanasi => ({
  flockId: y.flockId,
  smena: y.smena,
  ...sonlar,
  sana: y.kun,
  yiguvchiUserId: y.yiguvchi,
});
