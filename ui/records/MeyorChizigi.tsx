import { StyleSheet, View } from "react-native";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { type MeyorQatori, meyorHolatRangi } from "./meyorQatori";

export function MeyorChizigi({ matn, tolish, keyin }: MeyorQatori) {
  const { r, u } = useTema();
  const korsatilgan = keyin ?? tolish;
  const foizRangi = korsatilgan.holat === "jarayonda" ? r.matn : meyorHolatRangi(r, korsatilgan.holat);
  const keyinMatni = keyin ? `, saqlansa ${keyin.foiz} foiz` : "";
  return (
    <View
      accessible
      accessibilityLabel={`${tolish.foiz} foiz, ${matn}${keyinMatni}`}
      style={[u.qator, uslub.qator]}
    >
      <View style={[uslub.yol, { backgroundColor: r.chiziq }]}>
        {[keyin, tolish].map(
          (t, i) =>
            t && (
              <View
                key={i === 0 ? "keyin" : "hozir"}
                style={[
                  uslub.tolish,
                  i === 0 && uslub.keyin,
                  { width: `${t.eni}%`, backgroundColor: meyorHolatRangi(r, t.holat) },
                ]}
              />
            ),
        )}
      </View>
      <Text style={[u.izoh, uslub.matn]}>
        <Text style={[uslub.foiz, { color: foizRangi }]}>{korsatilgan.foiz} %</Text>
        {` · ${matn}`}
      </Text>
    </View>
  );
}

const BALANDLIK = 10;

const uslub = StyleSheet.create({
  qator: { gap: oraliq.sm },
  yol: { flex: 1, minWidth: 60, height: BALANDLIK, borderRadius: BALANDLIK / 2, overflow: "hidden" },
  tolish: { position: "absolute", left: 0, top: 0, bottom: 0, borderRadius: BALANDLIK / 2 },
  keyin: { opacity: 0.35 },
  matn: { flexShrink: 1 },
  foiz: { fontWeight: "700" },
});
