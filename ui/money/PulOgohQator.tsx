import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Chevron, MatnQismlari, PulElement, PulIkonkaChiz, pulMatnTekis, pulTonRangi } from "./oila";
import { pulV2O, pulV2Shrift } from "./tokenlar";
import type { PulIkonkaTuri, PulQismliMatn, PulTon } from "./turlar";

export interface PulOgohQatorProps {
  matn: PulQismliMatn;
  ton?: PulTon;
  ikonka?: PulIkonkaTuri;
  onPress?: () => void;
  /** Without a background, for a notice inside a card. */
  fonsiz?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Korinish {
  ikonka: PulIkonkaTuri;
  siyoh: keyof TemaRanglari;
  /** Else the tone's own. */
  fon?: keyof TemaRanglari;
  matn?: keyof TemaRanglari;
  kichik?: boolean;
}

const ODDIY: Korinish = { ikonka: "alert-circle-outline", siyoh: "pulUrgu" };
const korinishlar: Partial<Record<PulTon, Korinish>> = {
  ogoh: { ikonka: "time-outline", siyoh: "pulUrgu", fon: "pulOgohFon", matn: "pulOgohMatn" },
  urgu: { ...ODDIY, fon: "pulOgohFon", matn: "pulOgohMatn" },
  yomon: { ...ODDIY, siyoh: "yomon" },
  info: { ikonka: "information-circle-outline", siyoh: "matn2", kichik: true },
  axborot: { ikonka: "information-circle-outline", siyoh: "axborot", kichik: true },
};

/** A warning, an error or a note on a line of its own. */
export function PulOgohQator({ matn, ton = "ogoh", ikonka, onPress, fonsiz, style }: PulOgohQatorProps) {
  const { r } = useTema();
  const k = korinishlar[ton] ?? ODDIY;
  const tonRanglari = pulTonRangi(r, ton);
  const matnRangi = k.matn ? r[k.matn] : tonRanglari.matn;
  return (
    <PulElement
      a11y={pulMatnTekis(matn)}
      onPress={onPress}
      rol={ton === "yomon" ? "alert" : undefined}
      style={[
        uslub.qator,
        fonsiz ? uslub.fonsiz : { backgroundColor: k.fon ? r[k.fon] : tonRanglari.fon },
        style,
      ]}
    >
      <PulIkonkaChiz
        ikonka={ikonka ?? k.ikonka}
        olcham={k.kichik ? 18 : pulV2O.ogoh.ikonka}
        rang={r[k.siyoh]}
      />
      <Text style={[k.kichik ? pulV2Shrift.izoh : pulV2Shrift.ogohMatn, uslub.matn, { color: matnRangi }]}>
        <MatnQismlari m={matn} urguRang={matnRangi} />
      </Text>
      {onPress && <Chevron rang={r[k.siyoh]} />}
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.ogoh.gap,
    borderRadius: pulV2O.ogoh.radius,
    paddingHorizontal: pulV2O.ogoh.padH,
    paddingVertical: pulV2O.ogoh.padV,
  },
  fonsiz: { paddingHorizontal: 4, paddingVertical: 2 },
  matn: { flex: 1, minWidth: 0 },
});
