import { StyleSheet, View } from "react-native";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

const QADAMLAR = ["Yangi raqam", "SMS kod"];
const HOLATLAR = { joriy: "joriy", otgan: "bajarildi", keyin: "keyin" } as const;

/** Where the change of the phone number stands; after the last step all are done. */
export function QadamChizigi({ qadam }: { qadam: number }) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      {QADAMLAR.map((nom, i) => {
        const holat = i + 1 === qadam ? "joriy" : i + 1 < qadam ? "otgan" : "keyin";
        const fon = { joriy: r.urgu, otgan: r.yaxshiYumshoq, keyin: r.ustun }[holat];
        return (
          <View key={nom} style={[uslub.qator, i > 0 && uslub.keyingi]}>
            {i > 0 && (
              <View style={[uslub.chiziq, { backgroundColor: holat === "keyin" ? r.ustun : r.urgu }]} />
            )}
            <View
              accessible
              role="group"
              aria-label={`${i + 1}-qadam: ${nom} — ${HOLATLAR[holat]}`}
              style={uslub.qadam}
            >
              <View style={[uslub.doira, { backgroundColor: fon }]}>
                {holat === "otgan" ? (
                  <Glif nom="check" olcham={18} rang={r.yaxshi} />
                ) : (
                  <Text style={[uslub.raqam, { color: holat === "joriy" ? r.karta : r.matnOrta }]}>
                    {i + 1}
                  </Text>
                )}
              </View>
              <Text style={[uslub.nom, { color: holat === "joriy" ? r.matn : r.matn2 }]}>{nom}</Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  keyingi: { flex: 1 },
  chiziq: { flex: 1, height: 2, borderRadius: 1 },
  qadam: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  doira: { width: 28, height: 28, borderRadius: 14, alignItems: "center", justifyContent: "center" },
  raqam: { fontSize: 14, fontWeight: "700" },
  nom: { fontSize: 15, fontWeight: "600" },
});
