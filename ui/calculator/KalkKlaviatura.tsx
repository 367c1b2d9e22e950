import { Pressable, StyleSheet, View } from "react-native";
import type { KalkAmali } from "@/domain/core/kalkulyator";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { KALK_TUGMALARI, type KalkTugmasi, TUGMA, TUGMA_ORALIQ } from "./tugmalar";

interface Props {
  /** Of one key. */
  olcham: number;
  /** Keep it the same object: the keys are then drawn once. */
  onBos: (amal: KalkAmali) => void;
}

export function KalkKlaviatura({ olcham, onBos }: Props) {
  return (
    <View style={uslub.pad}>
      {KALK_TUGMALARI.map((qator) => (
        <View key={qator[0]!.belgi} style={uslub.qator}>
          {qator.map((tugma) => (
            <Tugma key={tugma.belgi} {...tugma} olcham={olcham} onBos={onBos} />
          ))}
        </View>
      ))}
    </View>
  );
}

function Tugma({ belgi, nom = belgi, tur, qizil, ikonka, amal, olcham, onBos }: KalkTugmasi & Props) {
  const { r } = useTema();
  const fon = { amal: r.urgu, funksiya: r.oraliqFon, raqam: r.karta }[tur];
  const bosilganFon = { amal: r.urguTiniq, funksiya: r.ustun, raqam: r.oraliqFon }[tur];
  const rang = tur === "amal" ? r.karta : qizil ? r.yomon : r.matn;
  const nisbat = olcham / TUGMA;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      // the keys stand close together, and a wet thumb is wide
      hitSlop={TUGMA_ORALIQ / 2}
      onPress={() => onBos(amal)}
      style={({ pressed }) => [
        uslub.tugma,
        { width: olcham, height: olcham, borderRadius: olcham / 2 },
        { backgroundColor: pressed ? bosilganFon : fon },
        tur === "raqam" && { boxShadow: `0px 1px 3px ${r.qoplama}` },
      ]}
    >
      {ikonka ? (
        <Glif nom={ikonka} olcham={34 * nisbat} rang={rang} />
      ) : (
        <Text maxFontSizeMultiplier={1} style={[uslub.belgi, { fontSize: 30 * nisbat, color: rang }]}>
          {belgi}
        </Text>
      )}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  pad: { gap: TUGMA_ORALIQ },
  qator: { flexDirection: "row", justifyContent: "center", gap: TUGMA_ORALIQ },
  tugma: { alignItems: "center", justifyContent: "center" },
  belgi: { fontWeight: "600" },
});
