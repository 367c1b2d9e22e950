import { Pressable, StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Glif } from "@/ui/kit/Glif";
import { TushuntirishBelgisi } from "@/ui/page/TushuntirishBelgisi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, oraliq, radius } from "@/ui/theme/tokenlar";
import { yonalishKartasi } from "./yonalishKartalari";

interface Props {
  kalitlar: string[];
  tanlangan: string[];
  onAlmash: (kalit: string) => void;
}

export function YonalishKartalari({ kalitlar, tanlangan, onAlmash }: Props) {
  return kalitlar.map((kalit) => (
    <YonalishKarta
      key={kalit}
      kalit={kalit}
      belgilangan={tanlangan.includes(kalit)}
      onPress={() => onAlmash(kalit)}
    />
  ));
}

function YonalishKarta({
  kalit,
  belgilangan,
  onPress,
}: {
  kalit: string;
  belgilangan: boolean;
  onPress: () => void;
}) {
  const { r, u } = useTema();
  const karta = yonalishKartasi(kalit);
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={belgilangan}
      aria-label={`${karta.nom}, ${karta.izoh}`}
      onPress={onPress}
      style={({ pressed }) => [
        u.karta,
        uslub.karta,
        belgilangan && { borderColor: r.urgu },
        pressed && u.bosilgan,
      ]}
    >
      <View style={uslub.belgi}>
        <BelgiChiz belgi={karta.belgi} olcham={0.9 * belgi.katta} />
      </View>
      <View style={uslub.matnlar}>
        <View style={uslub.nomQatori}>
          <Text style={[u.bolimSarlavha, uslub.nom]}>{karta.nom}</Text>
          {karta.tushuntirish && <TushuntirishBelgisi {...karta.tushuntirish} />}
        </View>
        {karta.izoh !== "" && <Text style={u.izoh}>{karta.izoh}</Text>}
      </View>
      <View style={[uslub.katak, { borderColor: r.urgu, backgroundColor: belgilangan ? r.urgu : r.karta }]}>
        {belgilangan && <Glif nom="check" olcham={22} rang={r.urguUstidagiMatn} />}
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  belgi: { width: belgi.katta, alignItems: "center" },
  matnlar: { flex: 1 },
  nomQatori: { flexDirection: "row", alignItems: "center" },
  nom: { flexShrink: 1 },
  katak: {
    width: 32,
    height: 32,
    borderRadius: radius.sm,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
