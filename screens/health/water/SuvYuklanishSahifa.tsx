import type { ComponentProps } from "react";
import { View } from "react-native";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { SuvEkran } from "./SuvEkran";

/** A water page that has nothing to show yet. */
export function SuvYuklanishSahifa({
  sarlavha,
  ...tana
}: { sarlavha: string } & ComponentProps<typeof YuklashTanasi>) {
  return (
    <SuvEkran sarlavha={sarlavha}>
      <View>
        <YuklashTanasi {...tana} />
      </View>
    </SuvEkran>
  );
}
