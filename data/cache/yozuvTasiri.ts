import { OFLAYN_YOL } from "./oflaynYollar";

/** What is written down in a house: by far the commonest records. */
const UY_YOZUVI =
  /^\/(?:broyler|podalar)\/[^/]+\/(?:kunlik-qayd|nobud|hodisa|(yem|suv|harorat))$|^\/tuxum\/(?:ona-)?yigim$/;

/** Money, and the lists that forms choose from. */
const UYGA_ALOQASIZ: ReadonlySet<string> = new Set([
  OFLAYN_YOL.hisoblar,
  OFLAYN_YOL.kreditorlar,
  OFLAYN_YOL.qarzdorlar,
  OFLAYN_YOL.xarajatKatalog,
  OFLAYN_YOL.malumotnoma,
  OFLAYN_YOL.vetMalumotnoma,
]);

/** What tells of one thing alone: feed, water, temperature, heads, or what there is to sell. */
const BIR_NARSA = /\/(yem|suv|harorat|tovuq-soni|savdo\/malumotnoma)\b/;

/**
 * Can a record sent to `yozuvYoli` change what the server answers to `yol`? Yes, unless it surely can't: a request too
 * many costs little, but what is missing from a page is typed again.
 */
export function yozuvOzgartirarmi(yozuvYoli: string, yol: string): boolean {
  const yozuv = UY_YOZUVI.exec(yozuvYoli);
  if (!yozuv) return true;
  if (UYGA_ALOQASIZ.has(yol)) return false;
  const [, yozilgan] = yozuv;
  const sahifaniki = BIR_NARSA.exec(yol)?.[1];
  return !yozilgan || !sahifaniki || sahifaniki === yozilgan;
}
