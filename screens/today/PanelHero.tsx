import { Pressable, StyleSheet, View } from "react-native";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { sonMatn } from "@/domain/core/son";
import { HeroTuxumBelgi } from "@/ui/egg/HeroTuxumBelgi";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { HeroKarta, TirikBosh } from "@/ui/panel/HeroKarta";
import { bosishKengaytmasi, useOlch } from "@/ui/panel/olch";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, kundalikPanel, oraliq, radius } from "@/ui/theme/tokenlar";

const { shrift, belgi, ichki } = kundalikPanel;

/** Height of a line, in letter sizes. */
const SATR_BOYI = 1.25;

interface Props {
  ikonka: IkonkaId;
  k: PartiyaKorinishi;
  onKiritish?: () => void;
}

/** The live heads, and those that came and died. */
export function PanelHero({ ikonka, k: { balans }, onKiritish }: Props) {
  const olch = useOlch();
  const katta = useKattaShrift();
  const kiritish = onKiritish && <Kiritish ostida={katta} onPress={onKiritish} />;
  return (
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
      <TirikBosh soni={balans?.tirikBosh}>{katta && kiritish}</TirikBosh>
      {!katta && kiritish}
    </HeroKarta>
  );
}

interface KiritishProps {
  /** Below the heads, which need the whole line when letters are large. */
  ostida: boolean;
  onPress: () => void;
}

/** Stands beside the heads, not over them: a six-figure flock shrinks to make room. */
function Kiritish({ ostida, onPress }: KiritishProps) {
  const { r } = useTema();
  const olch = useOlch();
  const fontSize = olch(shrift.izoh);
  const chiqishi = bosishKengaytmasi(fontSize * SATR_BOYI + 2 * oraliq.xs)?.top ?? 0;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Tovuq sonini kiritish va tarixini ko'rish"
      onPress={onPress}
      style={({ pressed }) => [
        uslub.kiritish,
        ostida
          ? [uslub.ostida, { marginVertical: -chiqishi }]
          : [
              uslub.burchakda,
              {
                marginRight: -olch(ichki.yonPadding),
                paddingRight: olch(ichki.yonPadding - 4),
                paddingTop: olch(oraliq.md),
              },
            ],
        pressed && uslub.bosilgan,
      ]}
    >
      <View style={[uslub.tugma, { paddingHorizontal: olch(oraliq.md), backgroundColor: r.quyosh }]}>
        <Text style={{ fontSize, fontWeight: "700", color: r.quyoshUstidagiMatn }}>Kiritish ›</Text>
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  kiritish: { alignSelf: "flex-start", minWidth: ENG_KICHIK_BOSISH, minHeight: ENG_KICHIK_BOSISH },
  // The thumb gets the card's whole corner
  burchakda: { paddingLeft: oraliq.xs, paddingBottom: oraliq.sm },
  // The touch area reaches over the texts around, or the card would be too low
  ostida: { justifyContent: "center" },
  bosilgan: { opacity: 0.8 },
  tugma: { borderRadius: radius.toliq, paddingVertical: oraliq.xs },
});
