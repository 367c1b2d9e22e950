import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Ajratgich, Chevron, PulElement, PulIkonkaChiz, TonDoira } from "@/ui/money/oila";
import { pulV2O, pulV2Shrift, tizim } from "@/ui/money/tokenlar";
import type { PulIkonkaTuri } from "@/ui/money/turlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import type { SummaKorinishi } from "./summaKorinishi";

const SIGADI = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 };

interface PlitkaProps extends SummaKorinishi {
  belgi: PulIkonkaTuri;
  yorliq: string;
  onPress: () => void;
}

/** Where the money is. */
export function QoldiqPlitka({ belgi, yorliq, qiymat, a11y, onPress }: PlitkaProps) {
  const { r } = useTema();
  return (
    <PulElement a11y={a11y} onPress={onPress} style={[uslub.plitka, { backgroundColor: r.karta }]}>
      <PulIkonkaChiz ikonka={belgi} olcham={pulV2O.qator.ikonka} rang={r.pulUrgu} />
      <View style={uslub.toliq}>
        <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{yorliq}</Text>
        <Text {...SIGADI} style={[pulV2Shrift.qiymat, tizim("700"), { color: r.pulMatn }]}>
          {qiymat}
        </Text>
      </View>
    </PulElement>
  );
}

/** A card's title, which leads on. */
export function KartaSarlavha({
  matn,
  onPress,
  ong,
}: {
  matn: string;
  onPress: () => void;
  ong?: ReactNode;
}) {
  const { r } = useTema();
  return (
    <View style={uslub.sarlavha}>
      <PulElement a11y={matn} onPress={onPress} hitSlop={{ top: 13, bottom: 13 }} style={uslub.toliq}>
        <Text numberOfLines={1} style={[pulV2Shrift.bolim, tizim("700"), { color: r.pulMatn }]}>
          {matn}
        </Text>
      </PulElement>
      {ong}
      <PulElement
        a11y={`${matn} — batafsil`}
        onPress={onPress}
        hitSlop={{ top: 14, bottom: 14, left: 8, right: 22 }}
      >
        <Chevron />
      </PulElement>
    </View>
  );
}

interface QarzProps extends SummaKorinishi {
  yorliq: string;
  onPress: () => void;
  ajrat?: boolean;
}

export function QarzQatori({ yorliq, qiymat, a11y, onPress, ajrat = false }: QarzProps) {
  const { r } = useTema();
  const { ikonkaUstun, gap } = pulV2O.qator;
  return (
    <>
      {ajrat && <Ajratgich chap={ikonkaUstun + gap} />}
      <PulElement a11y={a11y} onPress={onPress} style={uslub.qarz}>
        <View style={uslub.ikonka}>
          <PulIkonkaChiz ikonka="people-outline" olcham={pulV2O.qator.ikonka} rang={r.pulMatn} />
        </View>
        <Text numberOfLines={1} style={[pulV2Shrift.qator, uslub.qarzNomi, { color: r.pulMatn }]}>
          {yorliq}
        </Text>
        <Text {...SIGADI} style={[pulV2Shrift.qiymat, tizim("700"), uslub.qarzSummasi, { color: r.pulMatn }]}>
          {qiymat}
        </Text>
      </PulElement>
    </>
  );
}

/** One half of the flow card. */
export function OyOqimi({ tur, qiymat, a11y }: SummaKorinishi & { tur: "kirim" | "chiqim" }) {
  const { r } = useTema();
  const kirimmi = tur === "kirim";
  return (
    <PulElement a11y={a11y} style={uslub.oqim}>
      <TonDoira
        ikonka={kirimmi ? "arrow-down" : "arrow-up"}
        ton={kirimmi ? "yaxshi" : "urgu"}
        olcham={pulV2O.amal.doira}
        ikonkaOlchami={pulV2O.amal.ikonka}
      />
      <View style={uslub.toliq}>
        <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{kirimmi ? "Kirim" : "Chiqim"}</Text>
        <Text {...SIGADI} style={[pulV2Shrift.qiymat, tizim("700"), { color: r.pulMatn }]}>
          {qiymat}
        </Text>
      </View>
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  plitka: {
    flex: 1,
    minWidth: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    borderRadius: pulV2O.karta.radius,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  sarlavha: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: pulV2O.qator.minH },
  ikonka: { width: pulV2O.qator.ikonkaUstun, alignItems: "center" },
  qarz: { flexDirection: "row", alignItems: "center", gap: pulV2O.qator.gap, minHeight: pulV2O.qator.minH },
  qarzNomi: { flexShrink: 0, maxWidth: "60%" },
  qarzSummasi: { flex: 1, minWidth: 0, textAlign: "right" },
  oqim: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: 10, paddingVertical: 8 },
});
