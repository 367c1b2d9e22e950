/*
 * Sums up each day's weighings as heads, methods and places, and puts that into one line of text.
 * The weighings pass through `vaznAmaldagiOlchovlar`, are grouped by date into a map, and the line
 * for a day is then looked up in that map by the same date key.
 */
import { kalitBoyicha } from "@/domain/core/jadval";
import { grafikQatori } from "@/domain/core/matn";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { VAZN_USULLARI } from "@/domain/core/partiya";
import { sonMatn } from "@/domain/core/son";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import { type VaznOlchovi, vaznAmaldagiOlchovlar } from "@/domain/core/vaznTuzatishi";
import type { AnalitikaBolimJavobi } from "./javoblar";

/** How many birds were weighed on a day, how, and where in the house. */
export interface VaznJoyXulosasi {
  bosh: number;
  usul: string | null;
  joy: string | null;
}

/**
 * The names come in the table's order, not the weighings', and a key used twice gives one name.
 * Keys that the table lacks drop out; when none is left, the empty join turns into null.
 */
const nomlari = (jadval: readonly KalitNom[], kalitlar: readonly string[]): string | null => {
  const bor = jadval.filter(({ kalit }) => kalitlar.includes(kalit));
  return bor.map(({ nom }) => nom.toLowerCase()).join(" · ") || null;
};

export function vaznJoyXulosasi(
  olchovlar: readonly Pick<VaznOlchovi, "sana" | "usul" | "joy" | "olchanganBosh" | "bekor">[],
): Map<SanaKalit, VaznJoyXulosasi> {
  const kunlar = kalitBoyicha(vaznAmaldagiOlchovlar(olchovlar), (o) => o.sana);
  return new Map(
    Array.from(kunlar, ([sana, kun]) => {
      const xulosa = {
        bosh: kun.reduce((jami, o) => jami + o.olchanganBosh, 0),
        usul: nomlari(
          VAZN_USULLARI,
          kun.map((o) => o.usul),
        ),
        joy: nomlari(
          VAZN_JOYLARI,
          kun.map((o) => o.joy),
        ),
      };
      return [sana, xulosa];
    }),
  );
}

const boshMatni = (bosh: number) => `${sonMatn(bosh)} bosh`;

export function vaznJoySatri(xulosa: VaznJoyXulosasi | null | undefined): string | null {
  return xulosa ? grafikQatori([boshMatni(xulosa.bosh), xulosa.usul, xulosa.joy]) : null;
}

/** A day's line; where the weighings aren't known, the section still has the heads. */
export function vaznKunSatri(
  xulosalar: ReadonlyMap<SanaKalit, VaznJoyXulosasi>,
  { kunlar, boshlar }: AnalitikaBolimJavobi,
  sana: SanaKalit,
): string | null {
  // A date outside the section gives index -1, which reads undefined and so ends as null, as do
  // missing heads.
  const bosh = boshlar?.[kunlar.findIndex((kun) => kun.sana === sana)] ?? null;
  return vaznJoySatri(xulosalar.get(sana)) ?? (bosh == null ? null : boshMatni(bosh));
}
