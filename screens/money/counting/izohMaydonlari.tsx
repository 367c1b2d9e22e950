import { StyleSheet, View } from "react-native";
import { PulIkonkaChiz } from "@/ui/money/oila";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";

const ENG_UZUN = 200;

interface Props {
  qiymat: string;
  onChange: (matn: string) => void;
}

/** The counter's comment, as a row of a card. */
export function IzohQatori({ qiymat, onChange }: Props) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      <View style={uslub.ikonka}>
        <PulIkonkaChiz ikonka="document-text-outline" olcham={pulV2O.qator.ikonka} rang={r.pulMatn} />
      </View>
      <TextInput
        accessibilityLabel="Izoh, ixtiyoriy"
        placeholder="Izoh (ixtiyoriy)"
        placeholderTextColor={r.pulMatn3}
        maxLength={ENG_UZUN}
        value={qiymat}
        onChangeText={onChange}
        style={[pulV2Shrift.qator, uslub.matn, { color: r.pulMatn }]}
      />
    </View>
  );
}

/** A comment or a reason with room for some lines. */
export function IzohMaydon({
  qiymat,
  onChange,
  placeholder,
  xato = false,
}: Props & { placeholder: string; xato?: boolean }) {
  const { r } = useTema();
  return (
    <TextInput
      multiline
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={r.pulMatn3}
      maxLength={ENG_UZUN}
      value={qiymat}
      onChangeText={onChange}
      style={[
        pulV2Shrift.qator,
        uslub.quti,
        { color: r.pulMatn, backgroundColor: r.karta, borderColor: xato ? r.yomon : r.karta },
      ]}
    />
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap, minHeight: pulV2O.qator.minH },
  ikonka: { width: pulV2O.qator.ikonkaUstun, alignItems: "center" },
  matn: { flex: 1, minWidth: 0, minHeight: pulV2O.qator.minH, paddingVertical: 8 },
  quti: {
    minHeight: 76,
    textAlignVertical: "top",
    borderWidth: 1,
    borderRadius: pulV2O.karta.radius,
    paddingHorizontal: pulV2O.karta.padH,
    paddingVertical: 12,
  },
});
