import { maketShriftOilasi, shriftOilasi } from "./yozuvlar";

export const matnShriftlari: Record<string, number> = {
  [shriftOilasi.oddiy]: require("@/assets/fonts/VexoraRegular.ttf"),
  [shriftOilasi.yarimQalin]: require("@/assets/fonts/VexoraSemiBold.ttf"),
  [shriftOilasi.qalin]: require("@/assets/fonts/VexoraBold.ttf"),
  [shriftOilasi.kuchli]: require("@/assets/fonts/VexoraExtraBold.ttf"),
  [maketShriftOilasi.displayQalin]: require("@/assets/fonts/ManropeBold.ttf"),
  [maketShriftOilasi.displayKuchli]: require("@/assets/fonts/ManropeExtraBold.ttf"),
};

export const ikonkaShriftlari: Record<string, number> = {
  "material-community": require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf"),
  ionicons: require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf"),
};
