import { StyleSheet, View } from "react-native";
import type { Buyurtma } from "@/data/sales/buyurtmaJavoblari";
import { sanaMatn } from "@/domain/core/sana";
import { buyurtmaOchiqmi } from "@/domain/trade/buyurtma";
import { BIR_QATOR } from "@/ui/batchMoney/PulKarta";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { holatNishoni, kunNishoni, summaMatni } from "./buyurtmaMatnlari";
import { useYoqSumma } from "./useYoqSumma";

/** Whose order it is, how far it is and what it is worth. */
export function BuyurtmaBoshi({ b }: { b: Buyurtma }) {
  const { r, u } = useTema();
  const yoq = useYoqSumma();
  const ochiq = buyurtmaOchiqmi(b.holat);
  const summa = ochiq ? summaMatni(b.jamiTiyin, b.jamiTaxminiy) : summaMatni(b.topshirilganTiyin);
  const tortiladi = summa == null && !yoq.yopiq;
  const reja = `Buyurtma qiymati (reja)${tortiladi ? " — tirik vazn tortilgach ma'lum" : ""}`;
  const nishon = b.muddatiOtgan ? ({ matn: "Muddati o'tgan", turi: "xato" } as const) : holatNishoni(b);
  const kun = b.muddatiOtgan ? kunNishoni(b.kunFarqi) : null;
  return (
    <>
      <Karta style={uslub.karta}>
        <View style={uslub.tepa}>
          <View style={[uslub.plitka, { backgroundColor: b.muddatiOtgan ? r.yomonYumshoq : r.urguYumshoq }]}>
            <Ikonka id="calendar.check.accent" olcham={28} />
          </View>
          <View style={uslub.nomlar}>
            <View style={uslub.raqam}>
              <Text style={u.ortaRaqam}>{b.raqam}</Text>
              <Nishon {...nishon} />
            </View>
            <Text style={u.matn}>{b.mijoz?.ism ?? "—"}</Text>
          </View>
        </View>
        <View style={[uslub.past, { borderTopColor: r.chiziq }]}>
          <Text {...BIR_QATOR} style={[u.kattaRaqam, summa == null && { color: yoq.rang }]}>
            {summa == null ? yoq.matn : `${summa} so'm`}
          </Text>
          <Text style={u.izoh}>{ochiq ? reja : "Topshirildi (sotuvlar)"}</Text>
        </View>
      </Karta>
      {kun && (
        <View role="status" style={[uslub.ogoh, { backgroundColor: r.yomonYumshoq }]}>
          <Ikonka id="status.timer" olcham={24} />
          <Text style={[u.matnQalin, uslub.nomlar, { color: r.yomon }]}>
            {`Topshirish ${sanaMatn(b.topshirishSana)} edi — ${kun.matn}`}
          </Text>
        </View>
      )}
    </>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  tepa: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  plitka: {
    width: 48,
    height: 48,
    borderRadius: radius.md,
    alignItems: "center",
    justifyContent: "center",
  },
  nomlar: { flex: 1, minWidth: 0 },
  raqam: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: oraliq.sm,
  },
  past: { paddingTop: oraliq.md, borderTopWidth: StyleSheet.hairlineWidth },
  ogoh: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    padding: oraliq.md,
    borderRadius: radius.md,
  },
});
