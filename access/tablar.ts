import type { QatorIdi } from "./qatorKatalogi";
import type { RuxsatKaliti } from "./ruxsat";

export const TABLAR = ["bugun", "xarid", "savdo", "pul", "yana"] as const;
export type Tab = (typeof TABLAR)[number];

/** The only role from which tabs and closed menu items are taken away. */
export const TAB_FILTRLI_ROL = "KUNLIK_ISHCHI";

export const PUL_AMAL_KALITLARI: readonly RuxsatKaliti[] = [
  "pul.yozish",
  "taminotchi.tolov",
  "xarajat.yozish",
  "pul.otkazma",
];
export const PUL_AMAL_QATORLARI: readonly QatorIdi[] = [
  "pul.yozish:tolov",
  "pul.otkazma:otkazma",
  "taminotchi.tolov:hisob-tanlov",
  "xarajat.yozish:hisob-tanlov",
];
/** Any one of these opens the list of money accounts. */
export const PUL_HISOB_ROYXAT_KALITLARI: readonly RuxsatKaliti[] = ["pul.korish", ...PUL_AMAL_KALITLARI];
export const PUL_HISOB_ROYXAT_TAQIQ = "Pul hisoblarini koʻrishga ruxsat yoʻq";

export const PUL_KREDITOR_AMAL_KALITLARI: readonly RuxsatKaliti[] = ["taminotchi.tolov"];
export const PUL_KREDITOR_KALITLARI: readonly RuxsatKaliti[] = ["pul.korish", "taminotchi.tolov"];
export const PUL_KREDITOR_TAQIQ = "Taʻminotchilar roʻyxatini koʻrishga ruxsat yoʻq";

/** Any one of the keys opens the tab for the filtered role; none listed: always open. */
export const TAB_TALABI: Readonly<Record<Tab, readonly RuxsatKaliti[]>> = {
  bugun: [],
  xarid: ["xarid.yozish", "xarajat.yozish", "taminotchi.tolov", "pul.korish"],
  savdo: ["savdo.yozish", "pul.korish"],
  pul: PUL_HISOB_ROYXAT_KALITLARI,
  yana: [],
};

export interface KorinishEgasi {
  rol: string;
  amaldagi: readonly string[];
}
export type BandKorinishi = "ochiq" | "qulf" | "yashirin";

export function tabOchiqmi(ega: KorinishEgasi, tab: Tab): boolean {
  const talab = TAB_TALABI[tab];
  return (
    ega.rol !== TAB_FILTRLI_ROL || talab.length === 0 || talab.some((kalit) => ega.amaldagi.includes(kalit))
  );
}

export function bolimKorinishi(ega: KorinishEgasi): Tab[] {
  return TABLAR.filter((tab) => tabOchiqmi(ega, tab));
}

export function qulfliBandKorinadimi({ rol }: { rol: string }): boolean {
  return rol !== TAB_FILTRLI_ROL;
}

/** How a menu item shows: usable, locked, or left out. */
export function bandKorinishi(ega: { rol: string }, mumkin: boolean): BandKorinishi {
  if (mumkin) return "ochiq";
  return qulfliBandKorinadimi(ega) ? "qulf" : "yashirin";
}

/** Works the till without seeing the farm's finances. */
export function kassirKirishi(mumkin: (kalit: RuxsatKaliti) => boolean): boolean {
  return !mumkin("pul.korish") && PUL_AMAL_KALITLARI.some(mumkin);
}
