import { StyleSheet, type TextInputProps, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { NOFAOL, PulElement, PulIkonkaChiz, yorliqYasa } from "./oila";
import { pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulMaydonQutisiProps {
  yorliq: string;
  qiymat?: string | null;
  /** Makes it a text field. */
  onChange?: (matn: string) => void;
  placeholder?: string;
  /** Of a text field: the most characters that it takes. */
  engUzun?: number;
  klaviatura?: TextInputProps["keyboardType"];
  /** Makes it open a picker or a page; without both it only shows the value. */
  onPress?: () => void;
  chevron?: boolean;
  /** The chevron of a picker. */
  pastga?: boolean;
  birinchi?: boolean;
  ochiq?: boolean;
  a11y?: string;
}

/** A settings row: the label, and its value in a box. */
export function PulMaydonQutisi(m: PulMaydonQutisiProps) {
  const { r } = useTema();
  const { yorliq, birinchi = false, ochiq = true } = m;
  const faol = Boolean(m.onChange || m.onPress);
  const xira = !ochiq && uslub.nofaol;
  const quti = [
    uslub.quti,
    faol
      ? { backgroundColor: r.karta, borderWidth: 1, borderColor: r.pulMaydonChiziq }
      : { backgroundColor: r.pulYuza2 },
  ];
  return (
    <View
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.pulChiziq },
      ]}
    >
      <Text numberOfLines={1} style={[pulV2Shrift.yorliq, uslub.yorliq, xira, { color: r.matn2 }]}>
        {yorliq}
      </Text>
      {m.onChange ? (
        <TextInput
          accessibilityLabel={m.a11y ?? yorliq}
          value={m.qiymat ?? ""}
          onChangeText={m.onChange}
          editable={ochiq}
          placeholder={m.placeholder}
          placeholderTextColor={r.pulMatn3}
          maxLength={m.engUzun}
          keyboardType={m.klaviatura}
          style={[pulV2Shrift.qator, quti, uslub.kiritish, xira, { color: r.pulMatn }]}
        />
      ) : (
        <PulElement
          a11y={yorliqYasa(": ", m.a11y ?? yorliq, m.qiymat)}
          onPress={m.onPress}
          ochiq={ochiq}
          style={quti}
        >
          <Text
            numberOfLines={1}
            style={[pulV2Shrift.qator, uslub.toliq, { color: m.qiymat ? r.pulMatn : r.pulMatn3 }]}
          >
            {m.qiymat || m.placeholder}
          </Text>
          <Belgi {...m} />
        </PulElement>
      )}
    </View>
  );
}

function Belgi({ pastga, chevron, onPress }: PulMaydonQutisiProps) {
  const { r } = useTema();
  if (pastga) return <PulIkonkaChiz ikonka="chevron-down" olcham={16} rang={r.matn3} />;
  return (chevron ?? !!onPress) && <PulIkonkaChiz ikonka="chevron-forward" olcham={16} rang={r.matn3} />;
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap, paddingVertical: 8 },
  yorliq: { width: pulV2O.qator.qiymatUstun },
  toliq: { flex: 1, minWidth: 0 },
  quti: {
    flex: 1,
    minWidth: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: 44,
    borderRadius: 12,
    paddingHorizontal: 12,
  },
  kiritish: { paddingVertical: 0 },
  nofaol: { opacity: NOFAOL },
});
