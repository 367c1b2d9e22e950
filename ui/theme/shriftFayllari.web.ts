import { maketShriftOilasi, shriftOilasi } from "./yozuvlar";

export const matnShriftlari = {
  [shriftOilasi.oddiy]: require("@/assets/fonts/VexoraRegular.ttf"),
  [shriftOilasi.yarimQalin]: require("@/assets/fonts/VexoraSemiBold.ttf"),
  [shriftOilasi.qalin]: require("@/assets/fonts/VexoraBold.ttf"),
  [shriftOilasi.kuchli]: require("@/assets/fonts/VexoraExtraBold.ttf"),
  [maketShriftOilasi.displayQalin]: require("@/assets/fonts/ManropeBold.ttf"),
  [maketShriftOilasi.displayKuchli]: require("@/assets/fonts/ManropeExtraBold.ttf"),
  Roboto: {
    400: require("@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf"),
    500: require("@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf"),
    700: require("@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf"),
  },
};

export const ikonkaShriftlari: Record<string, number> = {
  "material-community": require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf"),
  ionicons: require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf"),
};
