import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { MijozHujjati } from "@/data/sales/javoblar";
import { hujjatPulChegirmasi, tolandiMatni, yaroqlashQatorlari } from "@/data/sales/mijozMatnlari";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface QatorProps {
  nom: string;
  qiymat: string;
  rang?: string;
  ogoh?: boolean;
}

function Qator({ nom, qiymat, rang, ogoh = false }: QatorProps) {
  const { r, u } = useTema();
  return (
    <View
      accessible
      role="group"
      aria-label={`${nom}: ${qiymat}`}
      style={[uslub.qator, ogoh && [uslub.ogoh, { backgroundColor: r.ogohYumshoq }]]}
    >
      <Text style={u.izoh}>{nom}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[uslub.qiymat, { color: rang ?? r.matn }]}
      >
        {qiymat}
      </Text>
    </View>
  );
}

interface Props {
  h: MijozHujjati;
  /** The discount gives way to the edit, which may change it. */
  tahrirda: boolean;
}

/** How a sale was paid. */
export function HujjatPuli({ h, tahrirda }: Props) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState(false);
  const chegirma = tahrirda ? null : hujjatPulChegirmasi(h);
  const soni = h.tolovlar.length;
  return (
    <View style={uslub.blok}>
      {chegirma && <Qator {...chegirma} rang={r.pulAmber} />}
      {soni > 1 ? (
        <Pressable
          accessibilityRole="button"
          aria-label={`To'landi: ${soni} ta to'lov`}
          aria-expanded={ochiq}
          hitSlop={oraliq.sm}
          onPress={() => setOchiq(!ochiq)}
          style={({ pressed }) => pressed && u.bosilgan}
        >
          <Qator nom="To'landi" qiymat={`${soni} ta to'lov ${ochiq ? "⌃" : "⌄"}`} />
        </Pressable>
      ) : (
        <Qator nom="To'landi" qiymat={tolandiMatni(h)} />
      )}
      {soni > 1 &&
        ochiq &&
        h.tolovlar.map(({ sana, tiyin, usul }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same sum may be paid twice on a day
          <View key={i} style={uslub.tolov}>
            <Qator nom={`${sanaMatn(sana)} · ${usul.toLowerCase()}`} qiymat={pulMatn(tiyin)} />
          </View>
        ))}
      {yaroqlashQatorlari(h).map(({ nom, matn, ogoh }) => (
        <Qator key={nom} nom={nom} qiymat={matn} ogoh={ogoh} />
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  blok: { gap: oraliq.xs },
  qator: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  ogoh: { paddingHorizontal: oraliq.sm, paddingVertical: oraliq.xs, borderRadius: radius.sm },
  qiymat: { flex: 1, fontSize: 16, fontWeight: "700", textAlign: "right", fontVariant: ["tabular-nums"] },
  tolov: { paddingLeft: oraliq.md },
});
