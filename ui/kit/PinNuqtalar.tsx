/*
 * Shows PIN progress as a row of dots, one for each place in the PIN. It receives just a count, so
 * the digits themselves don't pass through here.
 */
import { StyleSheet, View } from "react-native";
import { PIN_UZUNLIK } from "@/data/lock/qoidalar";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/**
 * The places never move, so the index serves as a key.
 */
const ORINLAR = Array.from({ length: PIN_UZUNLIK }, (_, i) => i);

/** How many digits of the PIN are typed, never which. */
export function PinNuqtalar({ soni }: { soni: number }) {
  // With `soni` 2, places 0 and 1 are filled and the rest are rings.
  const { r } = useTema();
  return (
    <View accessible accessibilityLabel={`${soni} ta raqam kiritildi`} style={uslub.qator}>
      {ORINLAR.map((i) => (
        <View
          key={i}
          style={[
            uslub.nuqta,
            i < soni ? { backgroundColor: r.urgu } : [uslub.bosh, { borderColor: r.matn3 }],
          ]}
        />
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", justifyContent: "center", gap: oraliq.lg },
  nuqta: { width: 16, height: 16, borderRadius: 8 },
  bosh: { borderWidth: 2 },
});
