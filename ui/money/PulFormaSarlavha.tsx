import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { ORQAGA_KAPSULA_H, OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { useSozJoyi } from "@/ui/theme/sozJoyi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { usePulSarlavhaNomOlchovi } from "./sarlavhaOlchovi";
import { pulV2O, pulV2Shrift } from "./tokenlar";

export interface PulSarlavhaAmali {
  matn?: string;
  onPress: () => void;
}

export interface PulFormaSarlavhaProps {
  sarlavha: string;
  ostSarlavha?: string | null;
  /** Ends the form; wins over `orqa`. */
  bekor?: PulSarlavhaAmali;
  orqa?: PulSarlavhaAmali;
  /** Such as "1 / 2". */
  qadam?: string;
  yopish?: () => void;
  ong?: ReactNode;
  /** Puts `ong` beside the title instead of above it. */
  ongSarlavhada?: boolean;
  ust?: ReactNode;
  katta?: boolean;
}

/** The title of a money page, from which the page also makes its compact header. */
export function PulFormaSarlavha(s: PulFormaSarlavhaProps) {
  const { r } = useTema();
  const nomOlchovi = usePulSarlavhaNomOlchovi();
  const { bekor, orqa, qadam, yopish, ust, katta = false } = s;
  const harf = katta ? pulV2Shrift.sarlavhaKatta : pulV2Shrift.sarlavha;
  const sozJoyi = useSozJoyi(s.sarlavha, harf.fontSize, "inter700");
  const eni = useWindowDimensions().width - 2 * pulV2O.chet;
  // In large letters a word may be wider than the page: it is never broken
  const fontSize = harf.fontSize * Math.min(1, eni / sozJoyi);
  const tepaOng = s.ongSarlavhada ? null : s.ong;
  return (
    <View style={uslub.ustun}>
      {(bekor || orqa || qadam || yopish || ust || tepaOng) && (
        <View style={uslub.tepa}>
          {bekor ? (
            <OrqagaTugma tur="bekor" matn={bekor.matn} onPress={bekor.onPress} />
          ) : (
            orqa && <OrqagaTugma tur="orqa" matn={orqa.matn} onPress={orqa.onPress} />
          )}
          {ust}
          <View style={uslub.joy} />
          {!!qadam && <Text style={[pulV2Shrift.qadam, { color: r.matn2 }]}>{qadam}</Text>}
          {tepaOng}
          {yopish && <OrqagaTugma tur="yopish" onPress={yopish} />}
        </View>
      )}
      <View onLayout={nomOlchovi} style={uslub.nomQatori}>
        <Text
          accessibilityRole="header"
          numberOfLines={2}
          adjustsFontSizeToFit={katta}
          minimumFontScale={katta ? 0.5 : undefined}
          style={[harf, uslub.nom, { color: r.pulMatn, fontSize }]}
        >
          {s.sarlavha}
        </Text>
        {s.ongSarlavhada && s.ong}
      </View>
      {!!s.ostSarlavha && <Text style={[pulV2Shrift.ostSarlavha, { color: r.matn2 }]}>{s.ostSarlavha}</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: 4 },
  tepa: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: ORQAGA_KAPSULA_H },
  joy: { flex: 1 },
  nomQatori: { flexDirection: "row", alignItems: "center", gap: 8 },
  nom: { flexShrink: 1, minWidth: 0 },
});
