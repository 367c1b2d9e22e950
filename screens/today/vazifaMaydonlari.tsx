import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

// What the form of a new task is put together from.

/** One question of the form. */
export function Bolim({
  nom,
  qongiroq = false,
  children,
}: {
  nom: string;
  qongiroq?: boolean;
  children: ReactNode;
}) {
  const { r, u } = useTema();
  return (
    <View style={uslub.bolim}>
      <View style={uslub.bolimBoshi}>
        {qongiroq && <Glif nom="bell-outline" olcham={18} rang={r.matn2} />}
        <Text style={u.matnQalin}>{nom}</Text>
      </View>
      {children}
    </View>
  );
}

export function NomMaydoni({ qiymat, onChange }: { qiymat: string; onChange: (nom: string) => void }) {
  const { r, u } = useTema();
  const [fokus, setFokus] = useState(false);
  return (
    <TextInput
      autoFocus
      aria-label="Nima qilinadi?"
      placeholder="Vaksina berish"
      returnKeyType="done"
      maxLength={200}
      value={qiymat}
      onChangeText={onChange}
      onFocus={() => setFokus(true)}
      onBlur={() => setFokus(false)}
      style={[u.matn, uslub.nom, { backgroundColor: r.karta, borderColor: fokus ? r.urgu : r.chiziq }]}
    />
  );
}

export function SanaQatori({
  sana,
  kun,
  onPress,
}: {
  sana: string;
  kun: string | null;
  onPress: () => void;
}) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`Sana: ${[sana, kun].filter(Boolean).join(", ")}. Kalendarni ochish`}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.sana,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Ikonka id="calendar.field" olcham={22} />
      <Text style={[u.matnQalin, uslub.sanaMatni]}>{sana}</Text>
      {kun && <Text style={[u.izoh, { color: r.urguMatn }]}>{kun}</Text>}
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </Pressable>
  );
}

/** The first letter of an employee's name. */
export function Harf({ harf }: { harf: string }) {
  const { r } = useTema();
  return (
    <View style={[uslub.harf, { backgroundColor: r.oraliqFon }]}>
      <Text maxFontSizeMultiplier={1.2} style={[uslub.harfMatni, { color: r.matn }]}>
        {harf}
      </Text>
    </View>
  );
}

const HARF = 24;

const uslub = StyleSheet.create({
  bolim: { gap: oraliq.sm },
  bolimBoshi: { flexDirection: "row", alignItems: "center", gap: oraliq.xs },
  nom: {
    minHeight: ENG_KICHIK_BOSISH + 4,
    borderWidth: 1.5,
    borderRadius: radius.md,
    paddingHorizontal: oraliq.md,
    fontSize: 18,
  },
  sana: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  sanaMatni: { flex: 1 },
  harf: {
    width: HARF,
    height: HARF,
    borderRadius: HARF / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  harfMatni: { fontSize: 12, fontWeight: "700" },
});
