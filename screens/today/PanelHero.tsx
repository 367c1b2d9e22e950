import { Pressable, StyleSheet, View } from "react-native";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { sonMatn } from "@/domain/core/son";
import { HeroTuxumBelgi } from "@/ui/egg/HeroTuxumBelgi";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { HeroKarta, TirikBosh } from "@/ui/panel/HeroKarta";
import { useOlch } from "@/ui/panel/olch";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

interface Props {
  ikonka: IkonkaId;
  k: PartiyaKorinishi;
  onKiritish?: () => void;
}

/** The live heads, and those that came and died. */
export function PanelHero({ ikonka, k: { balans }, onKiritish }: Props) {
  const olch = useOlch();
  return (
    <View style={uslub.toliq}>
      <HeroKarta
        ulush={1.75}
        kataklar={[
          { qiymat: sonMatn(balans?.keldi), nom: "keldi" },
          { qiymat: sonMatn(balans?.nobud), nom: "nobud" },
        ]}
      >
        <HeroTuxumBelgi
          jonzot={ikonka}
          olcham={olch(belgi.hero)}
          style={{ marginRight: olch(oraliq.lg + 4) }}
        />
        <TirikBosh soni={balans?.tirikBosh} />
      </HeroKarta>
      {onKiritish && <Kiritish onPress={onKiritish} />}
    </View>
  );
}

function Kiritish({ onPress }: { onPress: () => void }) {
  const { r } = useTema();
  const olch = useOlch();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Tovuq sonini kiritish va tarixini ko'rish"
      onPress={onPress}
      style={({ pressed }) => [
        uslub.kiritish,
        { paddingRight: olch(ichki.yonPadding - 4), paddingTop: olch(oraliq.md) },
        pressed && uslub.bosilgan,
      ]}
    >
      <View style={[uslub.tugma, { paddingHorizontal: olch(oraliq.md), backgroundColor: r.quyosh }]}>
        <Text style={{ fontSize: olch(shrift.izoh), fontWeight: "700", color: r.quyoshUstidagiMatn }}>
          Kiritish ›
        </Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  // The thumb gets the card's whole corner
  kiritish: {
    position: "absolute",
    top: 0,
    right: 0,
    minWidth: ENG_KICHIK_BOSISH,
    minHeight: ENG_KICHIK_BOSISH,
    paddingLeft: oraliq.sm,
    paddingBottom: oraliq.sm,
  },
  bosilgan: { opacity: 0.8 },
  tugma: { borderRadius: radius.toliq, paddingVertical: oraliq.xs },
});
