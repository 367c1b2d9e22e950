import type { RefObject } from "react";
import { Pressable, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import type { TabKaliti } from "@/ui/theme/tokenlar";

export interface TuxumPanelProps {
  tab: TabKaliti;
  tablar: readonly { kalit: TabKaliti; nom: string }[];
  onBos: (tab: TabKaliti, shuTab: boolean) => void;
  /** The system's own zone below the bar. */
  tizimZona: number;
  /** What the bar's backdrop blurs. */
  nishon: RefObject<View | null>;
  onBalandlik: (balandlik: number) => void;
}

export function TuxumPanel({ tab, tablar, onBos, tizimZona }: TuxumPanelProps) {
  return (
    <View style={{ flexDirection: "row", paddingBottom: tizimZona }}>
      {tablar.map((t) => (
        <Pressable key={t.kalit} accessibilityRole="tab" onPress={() => onBos(t.kalit, t.kalit === tab)}>
          <Text>{t.nom}</Text>
        </Pressable>
      ))}
    </View>
  );
}
