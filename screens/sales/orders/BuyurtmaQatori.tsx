import { StyleSheet, View } from "react-native";
import type { BuyurtmaRoyxatQatori } from "@/data/sales/buyurtmaJavoblari";
import { sanaMatn } from "@/domain/core/sana";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { Nishon } from "@/ui/kit/Nishon";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { holatNishoni, kunNishoni, summaMatni } from "./buyurtmaMatnlari";
import { useYoqSumma } from "./useYoqSumma";

interface Props {
  b: BuyurtmaRoyxatQatori;
  birinchi: boolean;
  onPress: () => void;
}

/** An order in the list. */
export function BuyurtmaQatoriChiz({ b, birinchi, onPress }: Props) {
  const { r, u } = useTema();
  const izoh = [b.raqam, b.tarkibMatn, sanaMatn(b.topshirishSana)].filter(Boolean).join(" · ");
  const yoq = useYoqSumma();
  const summa = summaMatni(b.jamiTiyin, b.jamiTaxminiy);
  const nishon = kunNishoni(b.kunFarqi) ?? holatNishoni(b);
  const summaRangi = summa == null ? yoq.rang : b.muddatiOtgan ? r.yomon : r.matn;
  return (
    <YaxlitQator
      yorliq={[b.mijoz, izoh, summa ?? yoq.matn, nishon.matn].join(", ")}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      {b.muddatiOtgan && <View style={[uslub.chet, { backgroundColor: r.yomon }]} />}
      <View style={[uslub.plitka, { backgroundColor: b.muddatiOtgan ? r.yomonYumshoq : r.urguYumshoq }]}>
        <Ikonka id="people.accent" olcham={26} />
      </View>
      <View style={uslub.orta}>
        <Text numberOfLines={2} style={u.matnQalin}>
          {b.mijoz}
        </Text>
        <Text numberOfLines={2} style={u.izoh}>
          {izoh}
        </Text>
        <View style={uslub.past}>
          <Nishon {...nishon} />
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={[uslub.summa, { color: summaRangi }]}
          >
            {summa ?? yoq.matn}
          </Text>
        </View>
      </View>
      <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.md, padding: oraliq.md },
  chet: { position: "absolute", left: 0, top: 0, bottom: 0, width: 4 },
  plitka: {
    width: 44,
    height: 44,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
  orta: { flex: 1, minWidth: 0, gap: 2 },
  past: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, marginTop: 2 },
  summa: {
    flex: 1,
    fontSize: 16,
    fontWeight: "700",
    fontVariant: ["tabular-nums"],
    textAlign: "right",
  },
});
