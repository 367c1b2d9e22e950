import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { YuborilganOlchov, YuborilganQator } from "@/domain/core/vaznKiritish";
import { Karta } from "@/ui/kit/Karta";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { UndovTugmasi } from "./UndovTugmasi";

/** What the server already has for the day, place by place. */
export function OlchanganBlok({ olchov, onOch }: { olchov: YuborilganOlchov; onOch: (id: string) => void }) {
  const { u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  return (
    <View>
      <View style={[u.qator, uslub.bosh]}>
        <Text style={[u.izoh, uslub.sarlavha]}>
          {`${olchov.sarlavha} · `}
          <Text style={u.matnQalin}>{olchov.qiymat}</Text>
        </Text>
        <UndovTugmasi yorliq="O'lchovlar" ochiq={ochiq} onPress={() => setOchiq(!ochiq)} />
      </View>
      {ochiq && (
        <Karta style={uslub.royxat}>
          {olchov.qatorlar.map((q, i) => (
            <Qator key={q.id} q={q} birinchi={i === 0} onPress={() => onOch(q.id)} />
          ))}
        </Karta>
      )}
    </View>
  );
}

function Qator({ q, birinchi, onPress }: { q: YuborilganQator; birinchi: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  const holat = q.bekor ? "BEKOR" : "AMALDAGI";
  const nom = q.nom === "—" ? "" : q.nom;
  return (
    <YaxlitQator
      yorliq={[nom, q.kg, q.bekor && "o'chirilgan"].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        q.bekor && uslub.bekor,
      ]}
    >
      <View style={[u.qator, uslub.asosiy]}>
        <Text style={[u.matn, uslub.kg]}>
          {nom ? `${nom} · ` : ""}
          <Text style={[u.matnQalin, yozuvQiymatUslubi(r, holat)]}>{q.kg}</Text>
        </Text>
        {q.bekor ? <YozuvBelgiChip holat={holat} /> : <Text style={u.izoh}>{q.izoh}</Text>}
      </View>
      {q.tortishlar.map((t) => (
        <View key={t.nom} style={[u.qator, uslub.asosiy]}>
          <Text style={[u.izoh, uslub.kg]}>{`${t.nom} · ${t.kg}`}</Text>
          <Text style={u.izoh}>{t.izoh}</Text>
        </View>
      ))}
    </YaxlitQator>
  );
}

const uslub = StyleSheet.create({
  bosh: { justifyContent: "space-between", gap: oraliq.sm },
  sarlavha: { flexShrink: 1 },
  royxat: { paddingVertical: 0 },
  qator: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", paddingVertical: oraliq.sm, gap: 2 },
  asosiy: { justifyContent: "space-between", flexWrap: "wrap", columnGap: oraliq.sm },
  kg: { flexShrink: 1 },
  bekor: { opacity: 0.6 },
});
