import { useWindowDimensions } from "react-native";

/** Of a row with an icon and a chevron, in which the texts don't stand. */
const QATOR_CHETLARI = 146;
const CHEVRON = 28;
/** A letter's average width. */
const HARF_ENI = 7.8;

/** Whether a row's name and amount fit side by side; else the name has its line to itself, so that it stays whole. */
export function useYonmaYon(nom: string, summa: string | null | undefined, chevron = true): boolean {
  const { width, fontScale } = useWindowDimensions();
  const joy = width - QATOR_CHETLARI + (chevron ? 0 : CHEVRON);
  return (nom.length + (summa?.length ?? 0)) * HARF_ENI * fontScale <= joy;
}
