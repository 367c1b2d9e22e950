import { maketShriftOilasi, shriftOilasi } from "./yozuvlar";

export const matnShriftlari: Record<string, number> = {
  [shriftOilasi.oddiy]: require("@/assets/shriftlar/VexoraRegular.ttf"),
  [shriftOilasi.yarimQalin]: require("@/assets/shriftlar/VexoraSemiBold.ttf"),
  [shriftOilasi.qalin]: require("@/assets/shriftlar/VexoraBold.ttf"),
  [shriftOilasi.kuchli]: require("@/assets/shriftlar/VexoraExtraBold.ttf"),
  [maketShriftOilasi.displayQalin]: require("@/assets/shriftlar/ManropeBold.ttf"),
  [maketShriftOilasi.displayKuchli]: require("@/assets/shriftlar/ManropeExtraBold.ttf"),
};
