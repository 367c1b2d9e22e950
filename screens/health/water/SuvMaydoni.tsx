import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { suvPalitra } from "@/ui/theme/suvPalitralar";
import { SUV_KIRISH_ICHKI, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

/** A medicine's name with its strength. */
const NOM_ENI = 170;

/** A line of a water form: its name on the left, what is entered on the right. */
export function Qator({ nom, children }: { nom: string; children: ReactNode }) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      <Text style={[suvQator("inter", 16), { color: r.matn }]}>{nom}</Text>
      <View style={uslub.ong}>{children}</View>
    </View>
  );
}

interface KiritishProps {
  nom: string;
  qiymat: string;
  onChange: (matn: string) => void;
  placeholder?: string;
  son?: boolean;
  keng?: boolean;
}

export function Kiritish({
  nom,
  qiymat,
  onChange,
  placeholder = "0",
  son = false,
  keng = false,
}: KiritishProps) {
  const { r, rejim } = useTema();
  const { fontScale } = useWindowDimensions();
  return (
    <TextInput
      accessibilityLabel={nom}
      value={qiymat}
      onChangeText={onChange}
      placeholder={placeholder}
      autoCorrect={false}
      keyboardType={son ? "decimal-pad" : "default"}
      style={[
        suvQator("inter", 16),
        SUV_KIRISH_ICHKI,
        uslub.kiritish,
        keng ? [uslub.keng, { width: NOM_ENI * fontScale }] : uslub.tor,
        { color: r.matn, backgroundColor: suvPalitra[rejim].kirish },
      ]}
    />
  );
}

const uslub = StyleSheet.create({
  // Beside large letters the entry goes below its name
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH,
  },
  ong: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: oraliq.sm,
  },
  kiritish: {
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.md,
    borderRadius: radius.md,
    textAlign: "right",
  },
  keng: { flexGrow: 1, flexShrink: 1, textAlign: "left" },
  tor: { width: 84 },
});
