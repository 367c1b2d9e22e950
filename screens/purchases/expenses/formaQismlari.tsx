import { Pressable, StyleSheet, View } from "react-native";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import type { KassaMinusOgohiProps } from "@/ui/forms/turlar";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { type KeshHolati, keshMinusYorligi } from "@/ui/money/keshHolati";
import { PulKassaMinusOgohi } from "@/ui/money/ogohlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface MinusProps extends KassaMinusOgohiProps {
  kassalar: XarajatKatalogi["kassalar"];
  kh: KeshHolati;
}

/** The account would go below zero, by its balance now or by the last one known. */
export function EskiKassaMinus({ kh, ...ogoh }: MinusProps) {
  const { kassalar, kassaId, summaTiyin } = ogoh;
  if (kh.yangi) return <KassaMinusOgohi {...ogoh} />;
  const qoldiqTiyin = kassalar.find(({ id }) => id === kassaId)?.qoldiqTiyin ?? null;
  return (
    <PulKassaMinusOgohi summaTiyin={summaTiyin} qoldiqTiyin={qoldiqTiyin} yorliq={keshMinusYorligi(kh)} />
  );
}

interface ChipProps {
  ikonka: GlifNomi;
  matn: string;
  urgu?: boolean;
  onPress?: () => void;
}

/** What the form knows already: its batch, its day. */
export function KontekstChip({ ikonka, matn, urgu = false, onPress }: ChipProps) {
  const { r, u } = useTema();
  const ichi = (
    <View style={[uslub.chip, { backgroundColor: urgu ? r.urguYumshoq : r.karta, borderColor: r.chiziq }]}>
      <Glif nom={ikonka} olcham={18} rang={urgu ? r.urgu : r.matn2} />
      <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.matn, urgu && { color: r.urguMatn }]}>
        {matn}
      </Text>
    </View>
  );
  if (!onPress) return <View style={uslub.joy}>{ichi}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Sana: ${matn}`}
      onPress={onPress}
      style={({ pressed }) => [uslub.joy, pressed && u.bosilgan]}
    >
      {ichi}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  joy: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", flexShrink: 1 },
  chip: {
    minHeight: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1 },
});
