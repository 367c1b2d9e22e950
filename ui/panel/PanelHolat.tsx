import { Pressable, StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";
import { bosishKengaytmasi, useOlch } from "./olch";

const { broyler, shrift, ichki } = kundalikPanel;

interface Props {
  matn: string;
  onPress: () => void;
  onAnalitika?: () => void;
}

/** The stage that the unit is in; leads to its own page, and beside it to its analytics. */
export function PanelHolat({ matn, onPress, onAnalitika }: Props) {
  const { r, u } = useTema();
  const olch = useOlch();
  if (!onAnalitika) return <PanelHolatYolak matn={matn} onPress={onPress} />;
  const s = olch(broyler.holat);
  const width = Math.round(s * 1.375);
  return (
    <View style={[uslub.qator, { gap: olch(oraliq.sm) }]}>
      <PanelHolatYolak matn={matn} onPress={onPress} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Partiya analitikasi"
        hitSlop={{ ...bosishKengaytmasi(s), right: Math.max(0, ENG_KICHIK_BOSISH - width) }}
        onPress={onAnalitika}
        style={({ pressed }) => [
          uslub.markazda,
          {
            width,
            borderRadius: olch(radius.md),
            backgroundColor: r.yaxshiYumshoq,
          },
          pressed && u.bosilgan,
        ]}
      >
        <Glif nom="chart-bar" olcham={Math.round(s * 0.62)} rang={r.yaxshiMatn} />
      </Pressable>
    </View>
  );
}

function PanelHolatYolak({ matn, onPress }: Pick<Props, "matn" | "onPress">) {
  const { r, u } = useTema();
  const olch = useOlch();
  const nuqta = olch(ichki.nuqta);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Partiya: ${matn}`}
      hitSlop={bosishKengaytmasi(olch(broyler.holat))}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.yolak,
        {
          gap: olch(oraliq.sm),
          paddingHorizontal: olch(oraliq.md),
          borderRadius: olch(radius.md),
          backgroundColor: r.yaxshiYumshoq,
        },
        pressed && u.bosilgan,
      ]}
    >
      <View style={{ width: nuqta, height: nuqta, borderRadius: radius.toliq, backgroundColor: r.yaxshi }} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[uslub.matn, { fontSize: olch(shrift.holat), color: r.yaxshiMatn }]}
      >
        {matn}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flex: 1, flexDirection: "row" },
  markazda: { alignItems: "center", justifyContent: "center" },
  yolak: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  matn: { flexShrink: 1 },
});
