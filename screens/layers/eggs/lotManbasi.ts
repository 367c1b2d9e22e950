import type { TuxumPartiyaKorinishi } from "@/data/layers/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { smenaNomi } from "@/domain/core/tuxum";

/** Whose eggs, and which collection's. */
export const lotManbasi = ({ manba, sana, smena }: TuxumPartiyaKorinishi): string =>
  [manba.podaKod ?? "", sanaMatn(sana), smenaNomi(smena)].join(" · ");
