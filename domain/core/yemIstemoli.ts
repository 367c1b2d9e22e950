import { mingdanBir, mingdanBirdanMiqdor, omborQoldigi } from "./miqdor";
import { kiritilganmi } from "./son";
import type { OmborHarakati } from "./turlar";
import { tuzatishChegarasida, uchXona, type YemKuni } from "./yemPrognozi";

/** The fall against the norm, in percent, that counts as a drop. */
export const ISTEMOL_PASAYISH_FOIZ = 15;
/** The latest days, and the days before them that they are compared with. */
export const ISTEMOL_OXIRGI_KUN = 3;
export const ISTEMOL_OLDINGI_KUN = 4;

export interface IstemolPasayishi {
  /** What was eaten against the norm, in the latest days and before them. */
  oxirgi: number;
  oldingi: number;
  /** Negative for a rise. */
  foiz: number;
  pasaydi: boolean;
}

/** Given against the norm; one usable day is too little to tell. */
function meyorgaNisbat(kunlar: readonly YemKuni[]): number | null {
  let fakt = 0;
  let meyor = 0;
  let soni = 0;
  for (const { faktKg, meyorKg } of kunlar) {
    if (!kiritilganmi(faktKg) || !kiritilganmi(meyorKg) || meyorKg <= 0) continue;
    fakt += faktKg;
    meyor += meyorKg;
    soni++;
  }
  return soni < 2 ? null : fakt / meyor;
}

/** Compares the latest days with those before them; the rows are in date order. */
export function istemolPasayishi(
  kunlar: readonly YemKuni[],
  chegara = ISTEMOL_PASAYISH_FOIZ,
): IstemolPasayishi | null {
  const oxirgi = meyorgaNisbat(kunlar.slice(-ISTEMOL_OXIRGI_KUN));
  const oldingi = meyorgaNisbat(kunlar.slice(-ISTEMOL_OXIRGI_KUN - ISTEMOL_OLDINGI_KUN, -ISTEMOL_OXIRGI_KUN));
  if (oxirgi == null || oldingi == null || oldingi <= 0) return null;
  const foiz = (1 - oxirgi / oldingi) * 100;
  return {
    oxirgi: uchXona(oxirgi),
    oldingi: uchXona(oldingi),
    foiz: Math.round(foiz * 10) / 10,
    pasaydi: foiz >= chegara,
  };
}

/** The batch's factor if it eats again as before, and if it goes on as now. */
export function silosSsenariylari(
  tuzatish: number | null,
  pasayish: IstemolPasayishi | null,
): Record<"tiklansa" | "hozirgi", number | null> {
  if (!pasayish?.pasaydi) return { tiklansa: tuzatish, hozirgi: tuzatish };
  return { tiklansa: tuzatishChegarasida(pasayish.oldingi), hozirgi: tuzatishChegarasida(pasayish.oxirgi) };
}

export interface YemTurBalansi {
  olindiKg: number;
  berildiKg: number;
  chiqarildiKg: number;
  qoldiqKg: number | null;
}

/** Where a feed kind's stock went; voided documents are taken back from their own side. */
export function yemTurBalansi(harakatlar: readonly OmborHarakati[]): YemTurBalansi {
  let olindi = 0;
  let berildi = 0;
  let chiqarildi = 0;
  for (const { turi, hujjatTuri, miqdor } of harakatlar) {
    const ming = mingdanBir(miqdor);
    if (turi === "KIRIM" && hujjatTuri === "FEED_USE_BEKOR") berildi -= ming;
    else if (turi === "KIRIM" || turi === "QAYTARISH") olindi += ming;
    else if (turi !== "CHIQIM") continue;
    else if (hujjatTuri === "PURCHASE_BEKOR") olindi -= ming;
    else if (hujjatTuri === "FEED_USE") berildi += ming;
    else chiqarildi += ming;
  }
  return {
    olindiKg: mingdanBirdanMiqdor(olindi),
    berildiKg: mingdanBirdanMiqdor(berildi),
    chiqarildiKg: mingdanBirdanMiqdor(chiqarildi),
    qoldiqKg: omborQoldigi(harakatlar),
  };
}

export function berishFoizi(berildiKg: number | null, meyorKg: number | null): number | null {
  if (!kiritilganmi(berildiKg) || !kiritilganmi(meyorKg) || meyorKg <= 0) return null;
  return Math.round((berildiKg / meyorKg) * 1000) / 10;
}

export interface YemIstemoli {
  kg: number;
  /** Grams that each bird ate over these days; null once the heads of one of them aren't known. */
  gBosh: number | null;
}

export function partiyaYemIstemoli(
  qatorlar: readonly { productId: string; kg: string | number; tirik: number | null }[],
): { turlar: Map<string, YemIstemoli>; jami: YemIstemoli } {
  const yangi = () => ({ gramm: 0, gBosh: 0 as number | null });
  const jami = yangi();
  const turlar = new Map<string, ReturnType<typeof yangi>>();
  for (const { productId, kg, tirik } of qatorlar) {
    const tur = turlar.get(productId) ?? yangi();
    turlar.set(productId, tur);
    const gramm = mingdanBir(kg);
    if (gramm === 0) continue;
    for (const y of [tur, jami]) {
      y.gramm += gramm;
      y.gBosh = y.gBosh == null || tirik == null || tirik <= 0 ? null : y.gBosh + gramm / tirik;
    }
  }
  const natija = ({ gramm, gBosh }: ReturnType<typeof yangi>): YemIstemoli => ({
    kg: mingdanBirdanMiqdor(gramm),
    gBosh: gBosh == null ? null : Math.round(gBosh),
  });
  return {
    turlar: new Map(Array.from(turlar, ([productId, tur]) => [productId, natija(tur)])),
    jami: natija(jami),
  };
}
