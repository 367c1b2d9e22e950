import { maketShriftOilasi, shriftOilasi } from "./yozuvlar";

export const matnShriftlari: Record<string, number> = {
  [shriftOilasi.oddiy]: require("@/assets/shriftlar/VexoraRegular.ttf"),
  [shriftOilasi.yarimQalin]: require("@/assets/shriftlar/VexoraSemiBold.ttf"),
  [shriftOilasi.qalin]: require("@/assets/shriftlar/VexoraBold.ttf"),
  [shriftOilasi.kuchli]: require("@/assets/shriftlar/VexoraExtraBold.ttf"),
  [maketShriftOilasi.displayQalin]: require("@/assets/shriftlar/ManropeBold.ttf"),
  [maketShriftOilasi.displayKuchli]: require("@/assets/shriftlar/ManropeExtraBold.ttf"),
};

export const ikonkaShriftlari: Record<string, number> = {
  "material-community": require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf"),
  ionicons: require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf"),
};
