import { StyleSheet, View } from "react-native";
import { useYangilanish } from "@/data/update/turlar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { IlovaIzi } from "@/ui/kit/IlovaIzi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/** This build may no longer run; nothing leads past here. */
export function MajburiyYangilash() {
  const { r, u } = useTema();
  const { apkOch } = useYangilanish();
  return (
    <View style={[u.markaz, uslub.ekran]}>
      <Glif nom="cellphone-arrow-down" olcham={48} rang={r.urgu} />
      <Text accessibilityRole="header" style={[u.sarlavha, uslub.markazda]}>
        Ilovani yangilang
      </Text>
      <Text style={[u.matn, uslub.markazda, { color: r.matn2 }]}>
        Bu versiya endi ishlamaydi. Davom etish uchun yangi versiyani oʻrnating — maʼlumotlaringiz saqlanadi.
      </Text>
      <View style={uslub.tugma}>
        <AsosiyTugma matn="Yangilash" onPress={apkOch} />
      </View>
      <IlovaIzi />
    </View>
  );
}

const uslub = StyleSheet.create({
  ekran: { gap: oraliq.md },
  markazda: { textAlign: "center" },
  tugma: { alignSelf: "stretch", marginTop: oraliq.md },
});
