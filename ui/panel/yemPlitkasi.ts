import type { PartiyaYemZaxirasi } from "@/data/batches/javoblar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kiritilganmi } from "@/domain/core/son";
import type { StatRangi } from "./PanelStat";

/** Any of it may be missing from an answer. */
export type YemZaxirasi = { [K in keyof PartiyaYemZaxirasi]?: PartiyaYemZaxirasi[K] | null };

export interface YemPlitkasi {
  nom: string;
  qiymat: string;
  minus: boolean;
  /** `qiymat` is a word, for want of a figure. */
  soz: boolean;
  osti: string[];
  rang: StatRangi;
  ostiRanglar: StatRangi[];
}

export const yemKgMatn = (kg: number | null | undefined): string => `${yaxlitMiqdorMatn(kg)} kg`;

export function yemKunMatni(kun: number | null | undefined, yetadi?: boolean | null): string {
  if (kiritilganmi(kun)) return kun < 1 ? "1 kundan kam qoldi" : `${Math.floor(kun)} kunga yetadi`;
  return yetadi === true ? "so'yishgacha yetadi" : "kuni noma'lum";
}

export function yemKunRangi({ yetadi, kam }: Pick<YemZaxirasi, "yetadi" | "kam">): StatRangi {
  const yaxshimi = yetadi ?? (kam === true || kam === false ? !kam : null);
  return yaxshimi == null ? null : yaxshimi ? "yaxshi" : "yomon";
}

export const xonaKgSatri = (kg: number | null | undefined): string | null =>
  kiritilganmi(kg) ? `Xonada ${yemKgMatn(kg)}` : null;

export const zaxiraCheklanganmi = (z: Pick<YemZaxirasi, "cheklangan">): boolean => z.cheklangan === true;

export function yemZaxiraKorinishi(z: YemZaxirasi): YemPlitkasi {
  const yemNom = z.yemNom?.trim() || null;
  const qoldiq = kiritilganmi(z.qoldiqKg) ? z.qoldiqKg : null;
  const xona = xonaKgSatri(z.xonaKg);
  const xonaMinusda = kiritilganmi(z.xonaKg) && z.xonaKg < 0;

  /** `rang` is also the house line's tone, unless the house is below zero. */
  const plitka = (
    qiymat: string,
    rang: StatRangi,
    kunSatri: string[] = [],
    qolgani: Partial<YemPlitkasi> = {},
  ): YemPlitkasi => ({
    nom: yemNom ?? "Yem zaxirasi",
    qiymat,
    minus: false,
    soz: false,
    rang,
    osti: [...kunSatri, ...(xona == null ? [] : [xona])],
    ostiRanglar: [...kunSatri.map(() => rang), ...(xona == null ? [] : [xonaMinusda ? "yomon" : rang])],
    ...qolgani,
  });

  if (qoldiq == null) return plitka("Ma'lumot yo'q", null, [], { soz: true });
  if (qoldiq < 0) {
    return plitka(yemKgMatn(qoldiq), "yomon", [], { nom: `${yemNom ?? "Yem"} minusda`, minus: true });
  }
  if (zaxiraCheklanganmi(z)) return plitka(yemKgMatn(qoldiq), null);
  return plitka(yemKgMatn(qoldiq), yemKunRangi(z), [yemKunMatni(z.kun, z.yetadi)]);
}
