import { useWindowDimensions } from "react-native";
import { matnEmEni, type OlchovShrifti } from "./matnEni";

/** Width of the longest word, or of what else the separator parts, in em. */
export const engUzunSoz = (matn: string, yuz: OlchovShrifti, ajratgich: string | RegExp = /[ \n]/) =>
  Math.max(...matn.split(ajratgich).map((soz) => matnEmEni(soz, yuz)));

/** The width that a text needs, or its longest word is broken. */
export function useSozJoyi(matn: string, fontSize: number, yuz: OlchovShrifti = "inter400"): number {
  return Math.ceil(engUzunSoz(matn, yuz) * fontSize * useWindowDimensions().fontScale) + 1;
}
