import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { birlikSatri, xaridTabVariantlari } from "@/data/today/birlik";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { useTanlovdaYangila } from "@/data/today/useBugun";
import { Glif } from "@/ui/kit/Glif";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  birliklar: readonly XojalikBirligi[];
  partiyaId: string | null;
  onTanla: (id: string) => void;
  ochiq?: boolean;
}

/** The broiler batch that a sale or a delivery is booked to. */
export function PartiyaChipi({ birliklar, partiyaId, onTanla, ochiq = true }: Props) {
  const { r, u } = useTema();
  const [oyna, setOyna] = useState(false);
  useTanlovdaYangila(oyna);
  const partiyalar = xaridTabVariantlari(birliklar);
  const partiya = partiyalar.find((b) => b.id === partiyaId);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-label={partiya ? `Partiya ${partiya.kod} — almashtirish` : "Partiya tanlanmagan — tanlash"}
        disabled={!ochiq}
        onPress={() => setOyna(true)}
        style={({ pressed }) => [
          uslub.chip,
          { backgroundColor: r.karta, borderColor: partiya ? r.chiziq : r.yomon },
          pressed && u.bosilgan,
        ]}
      >
        <Text {...BITTA_QATOR} style={[u.matn, uslub.matn]}>
          {"Partiya: "}
          <Text style={[u.matnQalin, !partiya && { color: r.yomon }]}>
            {partiya ? birlikSatri(partiya).sarlavha : "tanlang"}
          </Text>
        </Text>
        <Glif nom="chevron-right" olcham={20} rang={r.matn2} />
      </Pressable>
      <TanlovOynasi
        korinadi={oyna}
        sarlavha="Partiya"
        variantlar={partiyalar.map((b) => {
          const { sarlavha, izoh } = birlikSatri(b);
          return { id: b.id, matn: sarlavha, izoh, belgi: "revavez.hen.hero" };
        })}
        tanlangan={partiya?.id ?? null}
        onTanla={(id) => {
          setOyna(false);
          onTanla(id);
        }}
        onYop={() => setOyna(false)}
      />
    </>
  );
}

const uslub = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    maxWidth: "100%",
    minHeight: ENG_KICHIK_BOSISH,
    gap: oraliq.xs,
    paddingLeft: oraliq.lg,
    paddingRight: oraliq.sm,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1 },
});
