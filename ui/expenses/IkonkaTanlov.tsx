import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { TOIFA_IKONKA_STANDART, TOIFA_IKONKALARI } from "@/domain/core/shablonlar";
import { Glif, glifNomimi } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

export interface StandartIkonka {
  chiz: (rang: string) => ReactNode;
}

interface Props {
  tanlangan: string | null;
  onTanla: (ikonka: string | null) => void;
  /** What stands for no choice; without it that is the plain tag. */
  standart?: StandartIkonka;
}

/** A glyph for a category or a product, out of groups. */
export function IkonkaTanlov({ tanlangan, onTanla, standart }: Props) {
  const joriy = tanlangan ?? (standart ? null : TOIFA_IKONKA_STANDART);
  return (
    <View style={uslub.guruhlar}>
      {standart && (
        <Guruh nom="Standart">
          <Katak
            yorliq="Ikonka standart"
            shu={joriy == null}
            onPress={() => onTanla(null)}
            chiz={standart.chiz}
          />
        </Guruh>
      )}
      {TOIFA_IKONKALARI.map(({ guruh, ikonkalar }) => (
        <Guruh key={guruh} nom={guruh}>
          {ikonkalar.map((nom) => (
            <Katak
              key={nom}
              yorliq={`Ikonka ${nom}`}
              shu={joriy === nom}
              onPress={() => onTanla(nom)}
              chiz={(rang) => glifNomimi(nom) && <Glif nom={nom} olcham={22} rang={rang} />}
            />
          ))}
        </Guruh>
      ))}
    </View>
  );
}

function Guruh({ nom, children }: { nom: string; children: ReactNode }) {
  const { u } = useTema();
  return (
    <View style={uslub.guruh}>
      <Text style={u.izoh}>{nom}</Text>
      <View style={uslub.kataklar}>{children}</View>
    </View>
  );
}

interface KatakProps {
  yorliq: string;
  shu: boolean;
  onPress: () => void;
  chiz: (rang: string) => ReactNode;
}

function Katak({ yorliq, shu, onPress, chiz }: KatakProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={yorliq}
      aria-selected={shu}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.katak,
        { borderColor: shu ? r.urgu : r.chiziq, backgroundColor: shu ? r.urgu : r.karta },
        pressed && u.bosilgan,
      ]}
    >
      {chiz(shu ? r.karta : r.matn2)}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  guruhlar: { gap: oraliq.md },
  guruh: { gap: oraliq.sm },
  kataklar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  katak: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.md,
  },
});
