import { PUL_VAKOLATLARI, pulVakolatAlmashtir, pulVakolatBerishMumkin } from "@/access/pulVakolati";
import type { RuxsatKaliti } from "@/access/ruxsat";
import type { XodimYozuvi } from "@/data/staff/javoblar";

/** One press on a switch. */
export interface Burish {
  kalit: RuxsatKaliti;
  yoqilsin: boolean;
}

export const VAKOLAT_GURUHLARI = ([1, 2] as const).map((guruh) =>
  PUL_VAKOLATLARI.filter((v) => v.guruh === guruh),
);

/**
 * The employee's keys after the presses. They are played again over the newest record: a list drawn once and sent
 * later would bring back rights that somebody else has taken away meanwhile.
 */
export function burilganKalitlar(
  yozuvdagi: readonly string[],
  burishlar: readonly Burish[],
  beruvchi: readonly string[],
): readonly string[] {
  return burishlar.reduce(
    (kalitlar, { kalit, yoqilsin }) =>
      kalitlar.includes(kalit) !== yoqilsin && pulVakolatBerishMumkin(beruvchi, kalitlar, kalit)
        ? pulVakolatAlmashtir(kalitlar, kalit, yoqilsin)
        : kalitlar,
    yozuvdagi,
  );
}

export function fermaMatni({ xojaliklar, farmIds }: Pick<XodimYozuvi, "xojaliklar" | "farmIds">): string {
  const fermalar = xojaliklar.filter(({ id }) => farmIds.includes(id));
  return fermalar.length > 1 ? `${fermalar.length} ta ferma` : (fermalar[0]?.nom ?? "—");
}
