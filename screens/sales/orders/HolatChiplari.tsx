import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { BuyurtmaFiltri, BuyurtmaJamisi } from "@/data/sales/buyurtmaJavoblari";
import { sonMatn } from "@/domain/core/son";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { HOLAT_CHIPLARI } from "./buyurtmaMatnlari";

interface Props {
  sonlar: BuyurtmaJamisi["holatSonlari"];
  tanlangan: BuyurtmaFiltri;
  onTanla: (filtr: BuyurtmaFiltri) => void;
}

/** The filters of the orders, each with how many it holds. */
export function HolatChiplari({ sonlar, tanlangan, onTanla }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={uslub.yol}
      contentContainerStyle={uslub.ichi}
    >
      {HOLAT_CHIPLARI.map(({ kalit, nom }) => (
        <HolatChip
          key={kalit}
          nom={nom}
          soni={sonlar[kalit] ?? 0}
          tanlangan={kalit === tanlangan}
          xavf={kalit === "MUDDATI_OTGAN"}
          onPress={() => onTanla(kalit)}
        />
      ))}
    </ScrollView>
  );
}

interface ChipProps {
  nom: string;
  soni: number;
  tanlangan: boolean;
  /** Anything in it needs attention. */
  xavf: boolean;
  onPress: () => void;
}

function HolatChip({ nom, soni, tanlangan, xavf, onPress }: ChipProps) {
  const { r, u } = useTema();
  const sonRangi = xavf && soni > 0 ? r.yomon : r.matn2;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${nom}: ${soni}`}
      aria-selected={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [uslub.maydon, pressed && u.bosilgan]}
    >
      <View
        style={[
          uslub.chip,
          { backgroundColor: tanlangan ? r.urgu : r.karta, borderColor: tanlangan ? r.urgu : r.chiziq },
        ]}
      >
        <Text style={[uslub.matn, { color: tanlangan ? r.karta : r.matn }]}>{nom}</Text>
        <Text style={[uslub.matn, { color: tanlangan ? r.karta : sonRangi }]}>{sonMatn(soni)}</Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  // Chips slide out at the edges of the screen, not of the page's padding
  yol: { marginHorizontal: -oraliq.lg, flexGrow: 0 },
  ichi: { gap: oraliq.sm, paddingHorizontal: oraliq.lg },
  maydon: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center" },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 38,
    gap: 6,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { fontSize: 15, fontWeight: "600" },
});
