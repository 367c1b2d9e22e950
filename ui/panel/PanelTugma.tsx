import { Pressable, StyleSheet } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";

const { shrift, belgi, ichki } = kundalikPanel;

interface Props {
  matn: string;
  onPress: () => void;
  plyus?: boolean;
  grafik?: IkonkaId;
}

/** The panel's main button. */
export function PanelTugma({ matn, onPress, plyus = false, grafik }: Props) {
  const { r } = useTema();
  const olch = useOlch();
  const height = olch(ichki.tugma);
  const rang = r.karta;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      hitSlop={bosishKengaytmasi(height)}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { height, borderRadius: olch(radius.md), backgroundColor: pressed ? r.urguTiniq : r.urgu },
      ]}
    >
      {plyus && <Glif nom="plus" olcham={olch(shrift.tugma + 6)} rang={rang} />}
      {grafik && (
        <Ikonka id={grafik} olcham={olch(belgi.ogoh)} style={{ marginRight: olch(oraliq.sm + 2) }} />
      )}
      <Text {...BITTA_QATOR} style={[uslub.matn, { fontSize: olch(shrift.tugma), color: rang }]}>
        {matn}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  matn: { flexShrink: 1, fontWeight: "700" },
});
