import type { TextProps, TextStyle } from "react-native";

export type HarfChegarasi = Pick<TextProps, "allowFontScaling" | "maxFontSizeMultiplier">;

export interface KattaHarf {
  koeff: number;
  uslub: TextStyle;
}

/** Null: the phone enlarges letters by itself. */
export const useKattaHarf = (
  _uslub: TextStyle | undefined,
  _chegara: HarfChegarasi,
  _ichki?: boolean,
): KattaHarf | null => null;
