import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { sonMatn } from "@/domain/core/son";
import { useKartaUslub } from "@/ui/kit/kartaUslubi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { useOlch } from "./olch";

const { shrift, ichki } = kundalikPanel;

const BIR_QATOR = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 };

interface Props {
  /** How much higher the upper part is than the cells. */
  ulush: number;
  kataklar: readonly { qiymat: string; nom: string }[];
  children: ReactNode;
}

/** The panel's main card: a picture with the main figure, and a row of smaller figures under it. */
export function HeroKarta({ ulush, kataklar, children }: Props) {
  const { r } = useTema();
  const olch = useOlch();
  const chiziq = { borderColor: r.chiziq };
  const chet = { paddingVertical: olch(oraliq.xs) };
  return (
    <View style={[useKartaUslub(), uslub.toliq, { paddingHorizontal: olch(ichki.yonPadding) }]}>
      {/* Each part is at least as high as its texts: in large letters the card grows with them */}
      <View style={[uslub.tepa, chet, { flexGrow: ulush }]}>{children}</View>
      <View style={[uslub.kataklar, chet, chiziq]}>
        {kataklar.map(({ qiymat, nom }, i) => (
          <View key={nom} style={[uslub.katak, i > 0 && [uslub.chap, chiziq]]}>
            <Text {...BIR_QATOR} style={{ fontSize: olch(shrift.qiymat), fontWeight: "700", color: r.matn }}>
              {qiymat}
            </Text>
            <Text {...BIR_QATOR} style={{ fontSize: olch(shrift.izoh), color: r.matn2 }}>
              {nom}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

interface TirikBoshProps {
  soni: number | null | undefined;
  /** Below the heads. */
  children?: ReactNode;
}

export function TirikBosh({ soni, children }: TirikBoshProps) {
  const { r } = useTema();
  const olch = useOlch();
  const matn = sonMatn(soni);
  return (
    <View style={uslub.toliq}>
      <HeroSoni matn={matn} yorliq={`Tirik bosh: ${matn}`} />
      <Text style={{ fontSize: olch(shrift.birlik), color: r.matn2 }}>Tirik bosh</Text>
      {children}
    </View>
  );
}

/** The card's main figure. */
export function HeroSoni({ matn, yorliq }: { matn: string; yorliq?: string }) {
  const { r } = useTema();
  const fontSize = useOlch()(shrift.ulkan);
  return (
    <Text
      {...BIR_QATOR}
      accessibilityLabel={yorliq}
      style={{ fontSize, lineHeight: fontSize + 4, fontWeight: "800", color: r.matn }}
    >
      {matn}
    </Text>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  tepa: { flexDirection: "row", alignItems: "center" },
  kataklar: { flexGrow: 1, flexDirection: "row", alignItems: "center", borderTopWidth: 1 },
  katak: { flex: 1, alignItems: "center" },
  chap: { borderLeftWidth: 1 },
});
