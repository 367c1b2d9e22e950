import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { TortishYozuvi } from "@/data/slaughter/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { mingdanKgMatn, tortishlarJami } from "@/domain/core/soyish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { TortishSatri } from "./TortishSatri";

interface Props {
  nom: string;
  tortishlar: readonly TortishYozuvi[];
  yoziladi: boolean;
  savdo: boolean;
  qayta: () => void;
  onYana: () => void;
}

/** What was weighed so far of one meat part, where each weighing can be corrected or taken back. */
export function TortishlarRoyxati({ nom, tortishlar, yoziladi, savdo, qayta, onYana }: Props) {
  const { r, u } = useTema();
  const { orqaga } = useNavAmallar();
  const [tuzatilmoqda, setTuzatilmoqda] = useState<string | null>(null);
  const { ming, soni } = tortishlarJami(tortishlar);
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Tortishlar ro'yxati"
      cta={
        <AsosiyTugma
          matn={savdo ? `${mingdanKgMatn(ming).replace(".", ",")} kgni sotuvga olish` : "Mahsulotga olish"}
          ochiq={ming > 0}
          onPress={orqaga}
        />
      }
    >
      <KartaQator belgi="warehouse.accent" sarlavha={nom} />
      <View style={[uslub.jami, { backgroundColor: r.urguYumshoq }]}>
        <Text {...BITTA_QATOR} style={[u.ulkanRaqam, uslub.jamiKg]}>{`${miqdorMatn(ming / 1000)} kg`}</Text>
        <Text style={u.matn}>{`Jami sof · ${soni} tortish`}</Text>
        {yoziladi && <Nishon turi="ogohlantirish" matn="Qoralama · hali omborga kirmagan" />}
      </View>
      {tortishlar.map((t, i) => (
        <TortishSatri
          key={t.id}
          t={t}
          raqam={i + 1}
          onTuzatish={yoziladi ? () => setTuzatilmoqda(tuzatilmoqda === t.id ? null : t.id) : null}
          tuzatilmoqda={yoziladi && tuzatilmoqda === t.id}
          onTugadi={() => setTuzatilmoqda((hozirgi) => (hozirgi === t.id ? null : hozirgi))}
          qayta={qayta}
        />
      ))}
      <Text style={u.izoh}>Har tuzatish va bekor qilish tarixda saqlanadi.</Text>
      {yoziladi && (
        <Pressable
          accessibilityRole="button"
          onPress={onYana}
          style={({ pressed }) => [uslub.yana, { borderColor: r.urgu }, pressed && u.bosilgan]}
        >
          <Text style={[u.matnQalin, { color: r.urguMatn }]}>Yana tortish</Text>
        </Pressable>
      )}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  // Room for the tail of the "g"
  jamiKg: { lineHeight: 62 },
  jami: { alignItems: "center", gap: oraliq.xs, borderRadius: radius.lg, padding: oraliq.lg },
  yana: {
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderStyle: "dashed",
    borderRadius: radius.md,
  },
});
