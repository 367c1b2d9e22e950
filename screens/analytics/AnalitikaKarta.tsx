import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";

interface Props {
  sarlavha?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card of the analytics pages, under its label in capitals. */
export function AnalitikaKarta({ sarlavha, style, children }: Props) {
  const { r, u } = useTema();
  return (
    <View style={[u.karta, uslub.karta, style]}>
      {sarlavha !== undefined && (
        <Text accessibilityRole="header" style={[maketMatn("label"), { color: r.matn2 }]}>
          {sarlavha}
        </Text>
      )}
      {children}
    </View>
  );
}

/** In place of a chart or a list without days. */
export function IzohMatni({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[maketMatn("kvNom"), { color: r.matn2 }]}>{matn}</Text>;
}

interface BandProps {
  sarlavha: string;
  izoh: string;
  /** The whole strip as it is spoken; its texts one by one unless given. */
  yorliq?: string;
  /** At the right: today's figure. */
  children: ReactNode;
}

/** The strip about today, which nothing judges yet. */
export function BugunBandi({ sarlavha, izoh, yorliq, children }: BandProps) {
  const { r } = useTema();
  return (
    <View
      accessible={yorliq !== undefined}
      accessibilityLabel={yorliq}
      style={[uslub.bugun, { backgroundColor: r.urguYumshoq }]}
    >
      <View style={uslub.bugunChap}>
        <Text style={[maketMatn("bugunSarlavha"), { color: r.matn }]}>{sarlavha}</Text>
        <Text style={[maketMatn("bugunIzoh"), { color: r.matn2 }]}>{izoh}</Text>
      </View>
      <View style={uslub.bugunOng}>{children}</View>
    </View>
  );
}

const o = maketOlcham.bugun;

const uslub = StyleSheet.create({
  karta: { gap: maketOlcham.karta.gap },
  bugun: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    borderRadius: o.radius,
    paddingVertical: o.padV,
    paddingHorizontal: o.padH,
  },
  bugunChap: { flexGrow: 1, flexShrink: 1 },
  bugunOng: { flexShrink: 1, alignItems: "flex-end" },
});
