/*
 * Shows why a load failed and, where the caller passes `onQayta`, offers another try. The message
 * text itself decides the form: one recognised as a network error gives the offline card, any
 * other a bordered card with the text.
 */
import { StyleSheet, View } from "react-native";
import { tarmoqXatosiXabarmi } from "@/data/net/xato";
import { OflaynTuxumKarta } from "@/ui/egg/OflaynTuxumKarta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useElon } from "./elon";
import { Glif } from "./Glif";
import { Karta } from "./Karta";
import { MatnTugma } from "./MatnTugma";
import type { XatoKartaProps } from "./turlar";

/** A failed load. Without a connection it is the egg, whose press tries again. */
export function XatoKarta({ xabar, onQayta }: XatoKartaProps) {
  const { r, u } = useTema();
  const oflayn = tarmoqXatosiXabarmi(xabar);
  // Hooks must run in the same order at each render, so this one stands before the early return
  // and gets null when offline, which announces nothing here.
  useElon(oflayn ? null : xabar);
  if (oflayn) {
    return <OflaynTuxumKarta onQayta={onQayta} kartaStil={[u.karta, uslub.shaffof]} />;
  }
  return (
    <Karta style={{ borderColor: r.yomon }}>
      <View role="status" style={uslub.qator}>
        <Glif nom="alert-circle" olcham={22} rang={r.yomon} />
        <Text style={[u.matn, uslub.matn]}>{xabar}</Text>
      </View>
      {onQayta && <MatnTugma matn="Qayta urinish" onPress={onQayta} />}
    </Karta>
  );
}

/**
 * `shaffof` follows `u.karta` and takes away its fill, border and shadow; `shadowOpacity` does so
 * on iOS, `elevation` on Android.
 */
const uslub = StyleSheet.create({
  shaffof: {
    backgroundColor: "transparent",
    borderWidth: 0,
    shadowOpacity: 0,
    elevation: 0,
    paddingVertical: oraliq.xl,
  },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  matn: { flex: 1 },
});
