import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { radius } from "@/ui/theme/tokenlar";

/** A small "!" that opens the list behind a total. */
export function UndovTugmasi({
  yorliq,
  ochiq,
  onPress,
}: {
  yorliq: string;
  ochiq: boolean;
  onPress: () => void;
}) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={yorliq}
      accessibilityState={{ expanded: ochiq }}
      hitSlop={{ top: 12, bottom: 12, left: 12, right: 4 }}
      onPress={onPress}
      style={uslub.tugma}
    >
      <View style={[uslub.doira, { backgroundColor: ochiq ? r.urgu : r.urguYumshoq }]}>
        <Text maxFontSizeMultiplier={1} style={[uslub.belgi, { color: ochiq ? r.karta : r.urguMatn }]}>
          !
        </Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tugma: { width: 28, height: 28, alignItems: "center", justifyContent: "center" },
  doira: {
    width: 22,
    height: 22,
    borderRadius: radius.toliq,
    alignItems: "center",
    justifyContent: "center",
  },
  belgi: { fontSize: 14, fontWeight: "700" },
});
