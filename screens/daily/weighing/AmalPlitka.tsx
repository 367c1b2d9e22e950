import { Pressable, StyleSheet } from "react-native";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  ikonka: GlifNomi;
  matn: string;
  izoh: string;
  ochiq: boolean;
  /** In place of `izoh` while it is closed. */
  izohNofaol?: string | null;
  xavfli?: boolean;
  onPress: () => void;
}

/** One of two actions that stand side by side. */
export function AmalPlitka({ ikonka, matn, izoh, ochiq, izohNofaol, xavfli = false, onPress }: Props) {
  const { r, u } = useTema();
  const rang = xavfli ? r.yomon : r.urguMatn;
  const ostki = ochiq ? izoh : (izohNofaol ?? izoh);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={matn}
      accessibilityHint={ostki}
      disabled={!ochiq}
      onPress={onPress}
      style={({ pressed }) => [
        u.karta,
        uslub.plitka,
        xavfli && ochiq && { backgroundColor: r.yomonYumshoq, borderColor: r.yomonYumshoq },
        pressed && u.bosilgan,
        !ochiq && u.ochiqKarta,
      ]}
    >
      <Glif nom={ikonka} olcham={28} rang={ochiq ? rang : r.matn3} />
      <Text style={[u.matnQalin, { color: ochiq ? (xavfli ? r.yomonMatn : r.matn) : r.matn3 }]}>{matn}</Text>
      <Text style={[u.izoh, xavfli && ochiq && { color: r.yomonMatn }]}>{ostki}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({ plitka: { flex: 1, gap: oraliq.xs } });
