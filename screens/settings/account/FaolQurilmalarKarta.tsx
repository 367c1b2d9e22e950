import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { QURILMALAR_YOLI } from "@/data/session/javoblar";
import { eskiKirishMatni } from "@/data/session/oila";
import {
  faollikMatni,
  PROFIL_QATOR_SONI,
  type QurilmalarRoyxati,
  qurilmalarOqi,
  qurilmaSarlavha,
} from "@/data/session/qurilmalar";
import { useSessiya } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { qurilmaGlifi } from "./QurilmaQatori";

/** The first sign-ins of the account, with the way to all of them. */
export function FaolQurilmalarKarta() {
  const y = useYuklash(QURILMALAR_YOLI);
  const { och } = useNavAmallar();
  const { u } = useTema();
  const royxat = qurilmalarOqi(y.data);
  return (
    <Karta>
      <View style={uslub.qator}>
        <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.nom]}>
          Faol qurilmalar
        </Text>
        {royxat && <Text style={u.izoh}>{royxat.qurilmalar.length} ta</Text>}
      </View>
      {royxat ? (
        <Qurilmalar royxat={royxat} />
      ) : (
        <Text style={u.izoh}>
          {y.holat === "yuklanmoqda" ? "Yuklanmoqda…" : "Ro'yxatni olib bo'lmadi — keyinroq qayta ko'ring"}
        </Text>
      )}
      <MatnTugma matn="Hammasini ko'rish" onPress={() => och({ nom: "qurilmalar" })} />
    </Karta>
  );
}

function Qurilmalar({ royxat: { qurilmalar, eskiKirish } }: { royxat: QurilmalarRoyxati }) {
  const { oilaKechikish } = useSessiya();
  const { r, u } = useTema();
  const hozir = vaqt.hozir();
  return (
    <>
      {eskiKirish && (
        <Text style={[u.izoh, { color: r.ogohMatn }]}>{eskiKirishMatni(oilaKechikish, hozir)}</Text>
      )}
      {qurilmalar.slice(0, PROFIL_QATOR_SONI).map((q) => (
        <View key={q.id} style={uslub.qator}>
          <Glif nom={qurilmaGlifi(q)} olcham={24} rang={r.matn} />
          <Text numberOfLines={1} style={[u.matn, uslub.nom]}>
            {qurilmaSarlavha(q)}
          </Text>
          <Text style={[u.izoh, q.joriy && { color: r.yaxshi }]}>
            {q.joriy ? "Ushbu qurilma" : faollikMatni(q.oxirgiFaollik, hozir)}
          </Text>
        </View>
      ))}
      {qurilmalar.length === 0 && !eskiKirish && <Text style={u.izoh}>Faol qurilma topilmadi</Text>}
    </>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nom: { flex: 1 },
});
