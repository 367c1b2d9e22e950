import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  ikonka: IkonkaId;
  nom: string;
  /** What stands under the name, for a screen reader. */
  qiymat: string;
  fon?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** One fact of an incubation, with its name above it. */
export function MaydonKarta({ ikonka, nom, qiymat, fon, onPress, children }: Props) {
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={`${nom}: ${qiymat}`}
      onPress={onPress}
      style={[u.karta, uslub.karta, fon !== undefined && { backgroundColor: fon }]}
    >
      <Ikonka id={ikonka} olcham={34} />
      <View style={uslub.orta}>
        <Text style={u.izoh}>{nom}</Text>
        {children}
      </View>
      {onPress && (
        <Glif
          nom="chevron-right"
          olcham={24}
          rang={fon === undefined ? r.matn : r.urgu}
          style={uslub.ochadi}
        />
      )}
    </YaxlitQator>
  );
}

/** A value under its name. */
export function Qiymat({ matn }: { matn: string }) {
  const { u } = useTema();
  return <Text style={[u.matnQalin, { fontSize: u.matnQalin.fontSize + 2 }]}>{matn}</Text>;
}

const uslub = StyleSheet.create({
  karta: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: oraliq.md,
    minHeight: ENG_KICHIK_BOSISH + 20,
  },
  orta: { flex: 1, gap: oraliq.xs },
  ochadi: { alignSelf: "center" },
});
