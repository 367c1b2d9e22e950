import { useWindowDimensions } from "react-native";
import { matnEmEni, type OlchovShrifti } from "./matnEni";

/** Where a line may end; a no-break blank keeps its words together. */
const SOZ_ORASI = /[ \n]/;

/** Width in em of the longest word, or of the longest part between other marks. */
export const engUzunSoz = (matn: string, yuz: OlchovShrifti, ajratgich: string | RegExp = SOZ_ORASI) =>
  Math.max(...matn.split(ajratgich).map((soz) => matnEmEni(soz, yuz)));

/** The width that a text needs, or its longest word is broken. */
export function useSozJoyi(matn: string, fontSize: number, yuz: OlchovShrifti = "inter400"): number {
  return Math.ceil(engUzunSoz(matn, yuz) * fontSize * useWindowDimensions().fontScale) + 1;
}
