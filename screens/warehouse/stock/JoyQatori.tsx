import { StyleSheet } from "react-native";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface Props {
  nom: string;
  qiymat: string;
  rang: string;
  birinchi: boolean;
  tanlangan: boolean;
  onPress: () => void;
}

/** A place that holds the product; pressed, it is the one that the page tells of. */
export function JoyQatori({ nom, qiymat, rang, birinchi, tanlangan, onPress }: Props) {
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={`${nom}: ${qiymat}`}
      tanlangan={tanlangan}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        tanlangan && { backgroundColor: r.urguYumshoq },
      ]}
    >
      <Text numberOfLines={2} style={[u.matn, uslub.nom]}>
        {nom}
      </Text>
      <Text style={[u.matnQalin, { color: rang }]}>{qiymat}</Text>
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.sm,
  },
  nom: { flex: 1 },
});
