import { asosYoli } from "../cache/oflaynYollar";
import type { Yol } from "../cache/yuklashTuri";
import type { SaralanmaganTuxumlar, TuxumPartiyaKorinishi } from "./javoblar";

// Paths of flocks and their eggs. Those that are also read without a network stand in data/cache/oflaynYollar.

/** What is written about a flock. The queue knows these records by how their paths begin. */
export const podaAmalYoli = (
  flockId: string,
  amal: "kunlik-qayd" | "hodisa" | "kochirish" | "xoroz",
): string => `${asosYoli({ tur: "poda", id: flockId })}/${amal}`;

/** Take collected eggs. */
export const YIGIM_YOLI = "/tuxum/yigim";
export const ONA_YIGIM_YOLI = "/tuxum/ona-yigim";

export const SARALANMAGANLAR_YOLI: Yol<SaralanmaganTuxumlar> = "/tuxum/partiyalar?holat=SARALANMAGAN";
export const tuxumPartiyaYoli = (lotId: string): Yol<TuxumPartiyaKorinishi> =>
  `/tuxum/partiya/${encodeURIComponent(lotId)}`;
export const tuxumPartiyaAmalYoli = (lotId: string, amal: "saralash" | "rezerv"): string =>
  `${tuxumPartiyaYoli(lotId)}/${amal}`;
