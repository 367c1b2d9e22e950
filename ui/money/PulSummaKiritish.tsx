import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { summaKorinish, summaXomTozala } from "@/domain/trade/summa";
import { klaviatura } from "@/platform/klaviatura";
import { kursorOl, kursorQoy } from "@/ui/forms/kursor";
import { kursorJoyi } from "@/ui/forms/kursorJoyi";
import { Text } from "@/ui/theme/Text";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { BOSILGAN, PulIkonkaChiz } from "./oila";
import { summaOlchami } from "./summaOlchami";
import { PUL_SOM, pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulSummaKiritishProps {
  /** The raw amount: digits, a comma, two decimals at most. */
  xom: string;
  onChange: (xom: string) => void;
  birlik?: string;
  /** The form shows the message itself. */
  xato?: boolean;
  avtoFokus?: boolean;
  a11y?: string;
  /** After the keyboard's "done" key. */
  onTayyor?: () => void;
  onBlur?: () => void;
  yorliq?: string;
  korinish?: "standart" | "forma";
  rang?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<Kiritish>;
}

/** The field for an amount of money. */
export function PulSummaKiritish(s: PulSummaKiritishProps) {
  const { xom, birlik = PUL_SOM, xato = false, yorliq, korinish = "standart" } = s;
  const { r } = useTema();
  const forma = korinish === "forma";
  const urgu = xato ? r.yomon : r.pulUrgu;

  const yorliqMatni = !!yorliq && <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{yorliq}</Text>;
  const maydon = (
    <>
      <Maydon {...s} urgu={urgu} shrift={forma ? pulV2Shrift.summaForma : pulV2Shrift.summaKiritish} />
      {xom !== "" && <Tozala onPress={() => s.onChange("")} />}
    </>
  );
  if (forma)
    return (
      <View
        style={[
          uslub.karta,
          { backgroundColor: r.karta, paddingTop: yorliq ? 10 : 4 },
          xato && { borderWidth: pulV2O.kiritish.chegara, borderColor: urgu },
          s.style,
        ]}
      >
        {yorliqMatni}
        <View style={uslub.qator}>
          {maydon}
          <Text style={[pulV2Shrift.birlik, uslub.birlik, { color: r.pulMatn3 }]}>{birlik}</Text>
        </View>
      </View>
    );
  return (
    <View style={[uslub.ustun, s.style]}>
      {yorliqMatni}
      <View style={[uslub.qator, uslub.quti, { backgroundColor: r.karta, borderColor: urgu }]}>{maydon}</View>
      <Text style={[pulV2Shrift.birlik, { color: r.matn2 }]}>{birlik}</Text>
    </View>
  );
}

/** Digits to be measured. */
const OLCHOV = "0000";

interface MaydonProps extends PulSummaKiritishProps {
  urgu: string;
  shrift: TextStyle & { fontSize: number; lineHeight: number };
}

function Maydon({ xom, onChange, birlik = PUL_SOM, a11y = "Summa", urgu, shrift, ref, ...s }: MaydonProps) {
  const { r } = useTema();
  const maydon = useRef<Kiritish>(null);
  useImperativeHandle(ref, () => maydon.current!);
  // A new object for each edit, since grouping moves the caret even where it ends at the same place.
  const [kursor, setKursor] = useState<{ joy: number } | null>(null);
  useLayoutEffect(() => {
    if (kursor && maydon.current) kursorQoy(maydon.current, kursor.joy);
  }, [kursor]);
  const [eni, setEni] = useState<number | null>(null);
  const [raqamEni, setRaqamEni] = useState<number | null>(null);
  return (
    <>
      {/* Every phone has a system font and a font size of its own */}
      <Text
        aria-hidden
        importantForAccessibility="no"
        onLayout={(h) => setRaqamEni(h.nativeEvent.layout.width / OLCHOV.length / shrift.fontSize)}
        style={[shrift, uslub.olchov]}
      >
        {OLCHOV}
      </Text>
      <TextInput
        ref={maydon}
        accessibilityLabel={`${a11y}, ${birlik}`}
        value={summaKorinish(xom)}
        onChange={(hodisa) => {
          const { text } = hodisa.nativeEvent;
          const yangi = summaXomTozala(text, xom);
          setKursor({ joy: kursorJoyi(text, kursorOl(hodisa), summaKorinish(yangi)) });
          onChange(yangi);
        }}
        onLayout={(h) => setEni(h.nativeEvent.layout.width)}
        onBlur={s.onBlur}
        onSubmitEditing={() => {
          klaviatura.yashir();
          s.onTayyor?.();
        }}
        autoFocus={s.avtoFokus}
        keyboardType="decimal-pad"
        returnKeyType="done"
        placeholder="0"
        placeholderTextColor={r.pulMatn3}
        selectionColor={urgu}
        cursorColor={urgu}
        style={[
          shrift,
          uslub.maydon,
          summaOlchami(xom, shrift, eni, raqamEni),
          { color: s.rang ?? r.pulMatn },
        ]}
      />
    </>
  );
}

function Tozala({ onPress }: { onPress: () => void }) {
  const { r } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Tozalash"
      hitSlop={(ENG_KICHIK_BOSISH - kiritish.tozala) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tozala,
        { backgroundColor: r.pulChiziq },
        pressed && { opacity: BOSILGAN },
      ]}
    >
      <PulIkonkaChiz ikonka="close" olcham={14} rang={r.matn2} />
    </Pressable>
  );
}

const { kiritish, karta } = pulV2O;
const uslub = StyleSheet.create({
  ustun: { gap: 4 },
  qator: { flexDirection: "row", alignItems: "center", gap: 12 },
  quti: {
    minHeight: kiritish.minH,
    paddingHorizontal: kiritish.padH,
    borderRadius: kiritish.radius,
    borderWidth: kiritish.chegara,
  },
  karta: { borderRadius: karta.radius, paddingHorizontal: kiritish.padH, paddingBottom: 6 },
  maydon: { flex: 1, minWidth: 0, paddingVertical: 8, paddingHorizontal: 0 },
  // In a browser it lies over the field, and would take the taps on its first digits
  olchov: { position: "absolute", opacity: 0, pointerEvents: "none" },
  birlik: { flexShrink: 0 },
  tozala: {
    width: kiritish.tozala,
    height: kiritish.tozala,
    borderRadius: kiritish.tozala / 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
