import { useEffect, useState } from "react";
import { shriftlar } from "@/platform/shriftlar";
import { matnShriftlari } from "./shriftFayllari";
import { type ShriftHolati, shriftKutish } from "./shriftKutish";
import { shriftOilasi } from "./yozuvlar";

// Both loads start with the app and only once; nobody waits for the icons.
const matnYuklash = shriftlar.yukla(matnShriftlari);
shriftlar
  .yukla({
    "material-community": require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf"),
    ionicons: require("@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf"),
  })
  .catch(() => {});

export function useShriftlar(): ShriftHolati {
  const [holat, setHolat] = useState<ShriftHolati>(() => [shriftlar.bormi(shriftOilasi.oddiy), null]);
  useEffect(() => shriftKutish(matnYuklash, setHolat), []);
  return holat;
}
