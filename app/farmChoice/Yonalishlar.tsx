import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { useNavAmallar } from "@/ui/nav/nav";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, oraliq, radius } from "@/ui/theme/tokenlar";
import { YonalishKartalari } from "./YonalishKartalari";

/** What the new farm will raise. */
export function Yonalishlar() {
  const { r, u } = useTema();
  const { men } = useSessiya();
  const { och } = useNavAmallar();
  const [tanlangan, setTanlangan] = useState<string[]>([]);
  if (!men) return null;

  const almash = (kalit: string) =>
    setTanlangan((t) => (t.includes(kalit) ? t.filter((k) => k !== kalit) : [...t, kalit]));

  return (
    <Sahifa
      ichki
      sarlavha="Yo'nalishlar"
      // The page below is this stack's root, not a tab's.
      orqaMatn={marshrutNomi({ nom: "xojalikTanlash" })}
      cta={
        <AsosiyTugma
          matn="Davom etish"
          ochiq={tanlangan.length > 0}
          onPress={() => och({ nom: "xojalikMalumoti", yonalishlar: tanlangan })}
        />
      }
    >
      <Text style={[u.matn, { color: r.matn2 }]}>Xo'jaligingizda yuritiladigan yo'nalishlarni tanlang.</Text>
      <YonalishKartalari
        kalitlar={men.xojalikSozlamalari.yonalishlar}
        tanlangan={tanlangan}
        onAlmash={almash}
      />
      <View style={[uslub.izoh, { backgroundColor: r.ogohYumshoq }]}>
        <Glif nom="information" olcham={belgi.kichik} rang={r.urgu} />
        <View style={uslub.izohMatni}>
          <Text style={u.matnQalin}>Izoh</Text>
          <Text style={u.izoh}>
            Kerakli bo'limlar menyuda ko'rinadi. Tanlanmagan bo'lim yashiriladi — yozuvlar o'chmaydi.
          </Text>
        </View>
      </View>
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  izoh: { flexDirection: "row", gap: oraliq.sm, padding: oraliq.md, borderRadius: radius.md },
  izohMatni: { flex: 1 },
});
