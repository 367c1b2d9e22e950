import { StyleSheet, View } from "react-native";
import type { XaridRoyxatBandi } from "@/data/purchases/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { bolinmasPul } from "@/domain/trade/bolinmasPul";
import { holatNishonTuri } from "@/domain/trade/xaridQoldigi";
import { Nishon } from "@/ui/kit/Nishon";
import { Plitka } from "@/ui/kit/Plitka";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** The sum has a line of its own: beside it a supplier's name would be cut off on a narrow phone. */
export function XaridRoyxatQatori({ xarid: x, birinchi }: { xarid: XaridRoyxatBandi; birinchi: boolean }) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const joja = x.mahsulotlar.some((m) => m.includes("Jo'ja"));
  const nom = x.taminotchi ?? "Ta'minotchi ko'rsatilmagan";
  const summa = bolinmasPul(x.jamiTiyin);
  const holat = x.muddatiOtgan ? "Muddat o'tdi" : x.holatNomi;
  const qarz = x.qarzTiyin > 0 ? `qarz ${bolinmasPul(x.qarzTiyin)}` : null;
  const mahsulotlar = x.mahsulotlar.join(", ");
  const izoh = [x.raqam, sanaMatn(x.sana), mahsulotlar].filter(Boolean).join(" · ");
  return (
    <YaxlitQator
      yorliq={[nom, izoh, qarz, summa, holat].filter(Boolean).join(", ")}
      onPress={() => och({ nom: "xaridTafsilot", id: x.id })}
      style={[uslub.qator, !birinchi && [uslub.chiziqli, { borderTopColor: r.chiziq }]]}
    >
      <Plitka ikonka={joja ? "chick" : "purchase.bag"} fon={r.oraliqFon} />
      <View style={uslub.orta}>
        <Text numberOfLines={2} style={u.matnQalin}>
          {nom}
        </Text>
        <Text numberOfLines={2} style={u.izoh}>
          {izoh}
        </Text>
        {qarz && <Text style={u.izoh}>{qarz}</Text>}
        <View style={uslub.past}>
          <Nishon birSatr matn={holat} turi={x.muddatiOtgan ? "xato" : holatNishonTuri(x.qabulHolati)} />
          <Text style={[u.matnQalin, uslub.summa, { color: x.muddatiOtgan ? r.yomon : r.matn }]}>
            {summa}
          </Text>
        </View>
      </View>
      {x.muddatiOtgan && <View style={[uslub.chet, { backgroundColor: r.yomon }]} />}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: oraliq.md, padding: oraliq.md },
  chiziqli: { borderTopWidth: StyleSheet.hairlineWidth },
  orta: { flex: 1, gap: 2 },
  past: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: oraliq.sm,
    marginTop: oraliq.xs,
  },
  summa: { marginLeft: "auto" },
  chet: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
});
