import { useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { KOD_UZUNLIGI, kodKiritish } from "@/data/session/telefon";
import { Text } from "@/ui/theme/Text";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

const ORINLAR = Array.from({ length: KOD_UZUNLIGI }, (_, i) => i);

interface Props {
  kod: string;
  onChange: (kod: string) => void;
  faol: boolean;
}

/** The digits of a code. One field over all cells takes them, so that the phone can fill in the message's code. */
export function KodKataklari({ kod, onChange, faol }: Props) {
  const { r } = useTema();
  const maydon = useRef<Kiritish>(null);
  const [fokusda, setFokusda] = useState(false);
  const joriy = faol && fokusda ? Math.min(kod.length, KOD_UZUNLIGI - 1) : null;
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => maydon.current?.focus()} style={uslub.qator}>
      {ORINLAR.map((i) => (
        <View
          key={i}
          aria-hidden
          style={[
            uslub.katak,
            { backgroundColor: r.karta, borderColor: i === joriy ? r.urgu : r.chiziq },
            i === joriy && uslub.joriy,
          ]}
        >
          <Text style={[uslub.raqam, { color: r.matn }]}>{kod[i] ?? ""}</Text>
        </View>
      ))}
      <TextInput
        ref={maydon}
        aria-label="SMS kod, 6 raqam"
        value={kod}
        // It also cuts: a `maxLength` would take the last digit off a pasted "123 456"
        onChangeText={(matn) => onChange(kodKiritish(matn))}
        onFocus={() => setFokusda(true)}
        onBlur={() => setFokusda(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="sms-otp"
        autoFocus
        caretHidden
        editable={faol}
        style={[StyleSheet.absoluteFill, uslub.maydon]}
      />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.sm },
  katak: {
    flex: 1,
    height: 56,
    borderWidth: 1,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
  joriy: { borderWidth: 2 },
  raqam: { fontSize: 24, fontWeight: "600" },
  // Fully transparent, it would lose its paste menu
  maydon: { opacity: 0.02 },
});
