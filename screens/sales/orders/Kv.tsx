import { StyleSheet, View } from "react-native";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Glif } from "@/ui/kit/Glif";
import { guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useYoqSumma } from "./useYoqSumma";

interface Props {
  nom: string;
  qiymat: string | null;
  izoh?: string;
  rang?: string;
  ikonka?: IkonkaId;
  birinchi?: boolean;
  /** In place of a value that isn't there; without it the value is an amount. */
  bosh?: string;
  onPress?: () => void;
}

/** A name and its value on the card of an order. */
export function Kv({ nom, qiymat, izoh, rang, ikonka, birinchi, bosh, onPress }: Props) {
  const { r } = useTema();
  const yoqSumma = useYoqSumma();
  const yoq = bosh === undefined ? yoqSumma : { matn: bosh, rang: r.kiritilmaganMatn };
  const matn = qiymat ?? yoq.matn;
  return (
    <YaxlitQator
      yorliq={[nom, izoh, matn].filter(Boolean).join(", ")}
      onPress={onPress}
      style={guruhQatorJoyi}
    >
      {!birinchi && <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />}
      {ikonka && <Ikonka id={ikonka} olcham={26} />}
      <View style={uslub.orta}>
        <View style={uslub.nomlar}>
          <Text numberOfLines={2} style={[uslub.nom, { color: r.matn }]}>
            {nom}
          </Text>
          {izoh ? <Text style={[uslub.izoh, { color: r.matn2 }]}>{izoh}</Text> : null}
        </View>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={[uslub.qiymat, { color: qiymat == null ? yoq.rang : (rang ?? r.matn) }]}
        >
          {matn}
        </Text>
      </View>
      {onPress && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  ajratgich: { position: "absolute", top: 0, left: oraliq.lg, right: 0, height: StyleSheet.hairlineWidth },
  // A value that leaves the name too little room goes below it
  orta: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.md,
    rowGap: oraliq.xs,
  },
  nomlar: { flexGrow: 1, flexShrink: 1, flexBasis: "45%" },
  nom: { fontSize: 16 },
  izoh: { fontSize: 13 },
  qiymat: {
    maxWidth: "100%",
    marginLeft: "auto",
    fontSize: 16,
    fontWeight: "600",
    fontVariant: ["tabular-nums"],
    textAlign: "right",
  },
});
