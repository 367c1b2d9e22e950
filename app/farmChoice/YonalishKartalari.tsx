import { Pressable, StyleSheet, View } from "react-native";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Glif } from "@/ui/kit/Glif";
import { TushuntirishBelgisi } from "@/ui/page/TushuntirishBelgisi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, maketOlcham, oraliq, radius } from "@/ui/theme/tokenlar";
import { yonalishKartasi } from "./yonalishTavsifi";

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

interface KartaProps {
  kalit: string;
  belgilangan: boolean;
  onPress: () => void;
}

function YonalishKarta({ kalit, belgilangan, onPress }: KartaProps) {
  const { r, u } = useTema();
  const { belgi: rasm, nom, izoh, tushuntirish } = yonalishKartasi(kalit);
  return (
    <View>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={belgilangan}
        aria-label={`${nom}, ${izoh}`}
        onPress={onPress}
        style={({ pressed }) => [
          u.karta,
          uslub.karta,
          belgilangan && { borderColor: r.urgu },
          pressed && u.bosilgan,
        ]}
      >
        <View style={uslub.belgi}>
          <BelgiChiz belgi={rasm} olcham={0.9 * belgi.katta} />
        </View>
        <View style={[uslub.matnlar, tushuntirish && uslub.tor]}>
          <Text style={u.bolimSarlavha}>{nom}</Text>
          {izoh !== "" && <Text style={u.izoh}>{izoh}</Text>}
        </View>
        <View style={[uslub.katak, { borderColor: r.urgu, backgroundColor: belgilangan ? r.urgu : r.karta }]}>
          {belgilangan && <Glif nom="check" olcham={22} rang={r.karta} />}
        </View>
      </Pressable>
      {tushuntirish && (
        // Beside the card's own button, not in it: a screen reader must find both.
        <View style={uslub.tushuntirish}>
          <TushuntirishBelgisi {...tushuntirish} />
        </View>
      )}
    </View>
  );
}

const KATAK = 32;

const uslub = StyleSheet.create({
  karta: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  belgi: { width: belgi.katta, alignItems: "center" },
  matnlar: { flex: 1 },
  tor: { paddingRight: oraliq.xxl },
  tushuntirish: {
    position: "absolute",
    top: 0,
    bottom: 0,
    right: maketOlcham.karta.padH + KATAK + oraliq.md,
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  katak: {
    width: KATAK,
    height: KATAK,
    borderRadius: radius.sm,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
