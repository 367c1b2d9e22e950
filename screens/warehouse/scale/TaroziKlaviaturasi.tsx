import { Pressable, StyleSheet, View } from "react-native";
import { TAROZI_TUGMALARI, type TaroziTugmasi } from "@/domain/core/tarozi";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

export function TaroziKlaviaturasi({ onBos }: { onBos: (tugma: TaroziTugmasi) => void }) {
  const { r, u } = useTema();
  const fon = (t: TaroziTugmasi) => {
    if (t === "⌫" || t === "−" || t === "+") return r.urguYumshoq;
    return t === "C" ? r.oraliqFon : r.karta;
  };
  return (
    <View style={uslub.qatorlar}>
      {TAROZI_TUGMALARI.map((qator) => (
        <View key={qator[0]} style={uslub.qator}>
          {qator.map((t) => (
            <Pressable
              key={t}
              accessibilityRole="button"
              aria-label={t === "⌫" ? "O'chirish" : t}
              onPress={() => onBos(t)}
              style={({ pressed }) => [
                uslub.tugma,
                { backgroundColor: fon(t), borderColor: t === "=" ? r.urgu : r.chiziq },
                t === "=" && uslub.teng,
                pressed && u.bosilgan,
              ]}
            >
              {t === "⌫" ? (
                <Glif nom="backspace-outline" olcham={24} rang={r.urguMatn} />
              ) : (
                <Text maxFontSizeMultiplier={1.2} style={[uslub.belgi, { color: r.matn }]}>
                  {t}
                </Text>
              )}
            </Pressable>
          ))}
        </View>
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  qatorlar: { gap: oraliq.sm },
  qator: { flexDirection: "row", gap: oraliq.sm },
  tugma: {
    flex: 1,
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.md,
  },
  teng: { borderWidth: 2 },
  belgi: { fontSize: 24, fontWeight: "600" },
});
