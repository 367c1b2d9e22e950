import { Pressable, StyleSheet, View } from "react-native";
import { sozlashQoshimchasi } from "@/data/expenses/toifaSozlash";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  /** Creates a category; absent for who may not. */
  yangi?: (() => void) | null;
  onSozlash: () => void;
  /** How many categories are hidden. */
  yashirin?: number | null;
}

/** What can be done to the categories themselves, under a list of them. */
export function ToifaAmallarQatori({ yangi, onSozlash, yashirin }: Props) {
  const { r } = useTema();
  const qoshimcha = sozlashQoshimchasi(yashirin);
  return (
    <View style={uslub.qator}>
      {yangi && (
        <AmalTugmasi ikonka="plus" rang={r.urgu} matn="Yangi toifa" yorliq="Yangi toifa" onPress={yangi} />
      )}
      <AmalTugmasi
        ikonka="tune-variant"
        rang={r.matn2}
        matn="Sozlash"
        qoshimcha={qoshimcha}
        yorliq={`Toifalarni sozlash${qoshimcha && `, ${yashirin} ta yashirin`}`}
        onPress={onSozlash}
      />
    </View>
  );
}

interface AmalProps {
  ikonka: GlifNomi;
  rang: string;
  matn: string;
  qoshimcha?: string;
  yorliq: string;
  onPress: () => void;
}

function AmalTugmasi({ ikonka, rang, matn, qoshimcha, yorliq, onPress }: AmalProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: r.sahifa, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Glif nom={ikonka} olcham={20} rang={rang} />
      <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.matn]}>
        {matn}
        {!!qoshimcha && <Text style={[u.izoh, { color: r.matn2 }]}>{qoshimcha}</Text>}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  tugma: {
    flex: 1,
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.sm,
    borderWidth: 1,
    borderRadius: 12,
  },
  matn: { flexShrink: 1 },
});
