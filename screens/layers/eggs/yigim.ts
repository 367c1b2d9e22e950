import type { OnaTuxumSonlari, TuxumSonlari, YigimTanasi } from "@/data/layers/javoblar";
import { ONA_YIGIM_YOLI, YIGIM_YOLI } from "@/data/layers/yollar";
import type { SanaKalit } from "@/domain/core/turlar";
import { TUXUM_SMENALARI } from "@/domain/core/tuxum";
import { tanaMaydoni } from "@/queue/tekshir";
import type { NavbatYozuvi } from "@/queue/turlar";

/** The chosen shift while nobody has recorded it, else the first free one. */
export function yigimSmenasi(kiritilganlar: readonly string[], tanlangan: string | null): string | null {
  const bosh = TUXUM_SMENALARI.map((s) => s.kalit).filter((kalit) => !kiritilganlar.includes(kalit));
  return bosh.find((kalit) => kalit === tanlangan) ?? bosh[0] ?? null;
}

/**
 * What the form offers. The shift of the typed eggs stays though somebody else has recorded it meanwhile: as the next
 * one's they would stand twice.
 */
export const smenaVariantlari = (kiritilganlar: readonly string[], smena: string | null) =>
  TUXUM_SMENALARI.filter(({ kalit }) => kalit === smena || !kiritilganlar.includes(kalit)).map(
    ({ kalit, nom }) => ({ id: kalit, matn: nom }),
  );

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
