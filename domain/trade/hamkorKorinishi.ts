/*
 * Turns stored purchase kinds and day keys into what a screen shows: a section, its name, an icon,
 * a short date. A purchase's section comes from its own kind or else from its lines, and the name
 * and icon are then looked up by that section. Unknown input ends in a fallback, not an exception.
 */
import { davrKalitMi, davrMatn } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import { mahsulotXaridTuri, XARID_BOLIM_TURLARI, type XaridBolimi } from "./xaridBolimi";

/** The icons that a counterparty may bear. */
export const HAMKOR_IKONKALARI = ["yuk", "yem", "joja", "dori", "bino"] as const;
export type HamkorIkonkasi = (typeof HAMKOR_IKONKALARI)[number];
export const TAMINOTCHI_STANDART_IKONKA: HamkorIkonkasi = "yuk";
export const NEYTRAL_IKONKA: HamkorIkonkasi = "bino";
export const MIJOZ_IKONKASI: HamkorIkonkasi = "bino";
export const TAMINOTCHI_ROLI = "Yetkazib beruvchi";
export const BOSHLANGICH_TOIFA = "Boshlangʻich";

/** The letter apostrophe inside words; quotation marks around them stay. */
export function pulApostrof(matn: string): string {
  // The lookarounds consume no letters, so in "a'b'c" both marks are replaced though they share
  // the b.
  return matn.replace(/(?<=[A-Za-z])['\u2018\u2019](?=[A-Za-z])/g, "\u02bb");
}

export function xaridHujjatTuri(
  turi: string | null,
  qatorlar: readonly { mahsulotTuri: string | null; summaTiyin: number }[],
): XaridBolimi {
  // Just these two stored kinds are taken at their word; another value, even "DORI", is worked out
  // from the lines.
  if (turi === "JOJA" || turi === "YEM") return turi;
  const yigindi = new Map<XaridBolimi, number>();
  for (const q of qatorlar) {
    const bolim = mahsulotXaridTuri(q.mahsulotTuri);
    yigindi.set(bolim, (yigindi.get(bolim) ?? 0) + q.summaTiyin);
  }
  let engKop: XaridBolimi | null = null;
  for (const { kalit } of XARID_BOLIM_TURLARI) {
    // Strictly greater keeps the earlier section of the list on a tie. Testing for presence, not
    // for a positive sum, lets a lone section with -5 win.
    if (yigindi.has(kalit) && (engKop == null || yigindi.get(kalit)! > yigindi.get(engKop)!)) engKop = kalit;
  }
  return engKop ?? "BOSHQA";
}

export function xaridTuriNomi(turi: string): string {
  return pulApostrof(XARID_BOLIM_TURLARI.find((b) => b.kalit === turi)?.nom ?? "Boshqa");
}

export function xaridTuriIkonkasi(turi: string): HamkorIkonkasi {
  switch (turi) {
    case "JOJA":
      return "joja";
    case "YEM":
      return "yem";
    case "DORI":
      return "dori";
    default:
      return TAMINOTCHI_STANDART_IKONKA;
  }
}

/** "5 mart", with the year when asked for. */
export function kunOyMatn(sana: SanaKalit | null | undefined, yilBilan = false): string {
  // Without a match the destructured parts are undefined, so the period check below rejects them
  // together with months such as 13.
  const [, davr, kun] = /^(\d{4}-\d\d)-(\d\d)$/.exec(sana ?? "") ?? [];
  if (!davrKalitMi(davr)) return "—";
  const [oy, yil] = davrMatn(davr).toLowerCase().split(" ");
  return yilBilan ? `${Number(kun)} ${oy} ${yil}` : `${Number(kun)} ${oy}`;
}
