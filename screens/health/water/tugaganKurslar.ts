import type { SuvKursi } from "@/data/water/javoblar";
import { OY_TOLIQ } from "@/domain/core/davr";
import { KURS_KUN_MS, kursJamiKun, lahzaOqi } from "@/domain/core/kursVaqti";
import { sanaKaliti } from "@/domain/core/sana";
import { kiritilganmi } from "@/domain/core/son";
import type { KursShabloni } from "./kursFormasi";
import { sanaKalitQisqa } from "./vaqtMatnlari";

type Kurs = Pick<SuvKursi, "id" | "nom" | "rang" | "doza" | "boshlandi" | "tugaydi" | "toxtatildi">;

export interface TugaganKurs {
  id: string;
  nom: string;
  rang: string;
  /** When it ran, and for how long. */
  izoh: string;
  /** To begin it again. */
  shablon: KursShabloni;
}

export interface TugaganOy {
  /** Unique in the list, where a month may come twice. */
  kalit: string;
  oy: string;
  sarlavha: string;
  kurslar: TugaganKurs[];
}

/** 5 – 9 mar, or 28 fev – 4 mar; open where the days aren't known. */
export function oraliqSanaMatni(boshlandi: string, kunSoni: number | null): string {
  const bosh = lahzaOqi(boshlandi);
  if (bosh == null) return "";
  const dan = sanaKaliti(bosh);
  if (!kiritilganmi(kunSoni) || kunSoni < 1) return `${sanaKalitQisqa(dan)} –`;
  const gacha = sanaKaliti(bosh + (kunSoni - 1) * KURS_KUN_MS);
  const birOyda = dan.slice(0, 7) === gacha.slice(0, 7);
  return `${birOyda ? Number(dan.slice(8)) : sanaKalitQisqa(dan)} – ${sanaKalitQisqa(gacha)}`;
}

export function tugaganIzohi({ boshlandi, tugaydi, toxtatildi }: Kurs): string {
  const kun = kursJamiKun({ bosh: boshlandi, oxir: toxtatildi ?? tugaydi });
  const qismlar = [oraliqSanaMatni(boshlandi, kun), kun == null ? "" : `${kun} kun`].filter(Boolean);
  return `${qismlar.join(" · ")}${toxtatildi ? ", to'xtatildi" : ""}`;
}

/** A stopped course begins again with the length that it was planned for. */
export const qaytaShabloni = ({ nom, doza, boshlandi, tugaydi }: Kurs): KursShabloni => ({
  nom,
  doza,
  muddatKun: kursJamiKun({ bosh: boshlandi, oxir: tugaydi }),
});

/** By the month of the start, in the order in which they came. */
export function tugaganGuruhlari(kurslar: readonly Kurs[]): TugaganOy[] {
  const oylar: TugaganOy[] = [];
  for (const kurs of kurslar) {
    const bosh = lahzaOqi(kurs.boshlandi);
    const oy = bosh == null ? "" : sanaKaliti(bosh).slice(0, 7);
    if (oylar.length === 0 || oylar.at(-1)!.oy !== oy) {
      const sarlavha = OY_TOLIQ[Number(oy.slice(5)) - 1] ?? "—";
      oylar.push({ kalit: `${oylar.length}:${oy}`, oy, sarlavha, kurslar: [] });
    }
    const { id, nom, rang } = kurs;
    oylar.at(-1)!.kurslar.push({ id, nom, rang, izoh: tugaganIzohi(kurs), shablon: qaytaShabloni(kurs) });
  }
  return oylar;
}
