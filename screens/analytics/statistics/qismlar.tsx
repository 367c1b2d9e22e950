import { StyleSheet, View } from "react-native";
import {
  type Samaradorlik,
  samaradorlikFoizMatn,
  samaradorlikFormulasi,
} from "@/domain/trade/goshtSamaradorligi";
import type { GlifNomi } from "@/ui/icons/glif";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";

interface NatijaKartaProps {
  sarlavha: string;
  n: Samaradorlik;
  goshtMing: number | null;
  yemMing: number | null;
  ikonka?: "chart-bar" | "meat";
  /** In place of the usual formula; null shows none. */
  formulaMatn?: string | null;
}

/** A yield, with how it was reached or why there is none. */
export function NatijaKarta(props: NatijaKartaProps) {
  const { sarlavha, n, goshtMing, yemMing, ikonka } = props;
  const { r, u } = useTema();
  const formula =
    props.formulaMatn === undefined ? samaradorlikFormulasi(goshtMing, yemMing) : props.formulaMatn;
  return (
    <Karta>
      <View
        accessible
        role="group"
        aria-label={`${sarlavha}: ${samaradorlikFoizMatn(n.foiz)}`}
        style={uslub.natija}
      >
        <Ikonka id={ikonka === "chart-bar" ? "chart.bars.rising" : "meat.yield.hero"} olcham={48} />
        <View style={uslub.matnlar}>
          <Text style={u.izoh}>{sarlavha}</Text>
          {n.foiz == null ? (
            <>
              <Text style={u.bolimSarlavha}>Ma'lumot yetarli emas</Text>
              {n.sabab != null && <Text style={u.izoh}>{n.sabab}</Text>}
            </>
          ) : (
            <>
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.7}
                style={[u.kattaRaqam, { color: r.matn }]}
              >
                {samaradorlikFoizMatn(n.foiz)}
              </Text>
              {formula != null && <Text style={u.izoh}>{formula}</Text>}
            </>
          )}
        </View>
      </View>
    </Karta>
  );
}

export function Izoh({ ikonka, matn }: { ikonka: GlifNomi; matn: string }) {
  const { r, u } = useTema();
  return (
    <RasmliQuti
      rasm={<Glif nom={ikonka} olcham={20} rang={r.axborot} />}
      style={{ backgroundColor: r.axborotYumshoq }}
    >
      <Text style={u.matn}>{matn}</Text>
    </RasmliQuti>
  );
}

interface KvProps {
  nom: string;
  qiymat: string;
  /** The value only says why there is none. */
  yoq?: boolean;
  manfiy?: boolean;
  birinchi?: boolean;
  onPress?: () => void;
}

/** A name and its value, as a row of a group card. */
export function Kv({ nom, qiymat, yoq = false, manfiy = false, birinchi = false, onPress }: KvProps) {
  const { r, u } = useTema();
  return (
    <YaxlitQator
      yorliq={`${nom}: ${qiymat}`}
      onPress={onPress}
      style={[uslub.kv, !birinchi && [uslub.ajratgich, { borderTopColor: r.chiziq }]]}
    >
      <Text style={[u.matn, uslub.nom]}>{nom}</Text>
      <Text
        numberOfLines={yoq ? 2 : undefined}
        style={[
          yoq ? [u.izoh, uslub.sabab] : [u.matnQalin, uslub.qiymat],
          { color: yoq ? r.matn2 : manfiy ? r.yomon : r.matn },
        ]}
      >
        {qiymat}
      </Text>
      {onPress && <Glif nom="chevron-right" olcham={20} rang={r.matn2} />}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  natija: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  matnlar: { flex: 1, minWidth: 0 },
  kv: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.sm,
  },
  ajratgich: { borderTopWidth: StyleSheet.hairlineWidth },
  nom: { flex: 1, minWidth: "25%" },
  // The name gives way first, so that a figure keeps to one line
  qiymat: { flexShrink: 0, maxWidth: "68%", textAlign: "right" },
  sabab: { flexShrink: 1, textAlign: "right" },
});
