import type { ViewStyle } from "react-native";
import { useTema } from "@/ui/theme/tema";
import { radius, type TemaRanglari, type TemaRejimi, temaRang, temaSoya } from "@/ui/theme/tokenlar";

/** The card of Today's panels, and of what stands in for a card while it loads. */
export const kartaUslubi = (r: TemaRanglari, rejim: TemaRejimi): ViewStyle => ({
  backgroundColor: r.karta,
  borderRadius: radius.lg,
  borderWidth: 1,
  borderColor: r.chiziq,
  ...temaSoya[rejim].karta,
});

const USLUBLAR: Record<TemaRejimi, ViewStyle> = {
  yorug: kartaUslubi(temaRang.yorug, "yorug"),
  qorongi: kartaUslubi(temaRang.qorongi, "qorongi"),
};

export const useKartaUslub = (): ViewStyle => USLUBLAR[useTema().rejim];

export const KARTA_BOSILGAN: ViewStyle = { transform: [{ scale: 0.97 }], shadowOpacity: 0, elevation: 0 };
