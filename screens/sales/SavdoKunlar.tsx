import { useEffect, useRef, useState } from "react";
import { FlatList, Pressable, StyleSheet, View } from "react-native";
import { belgiRangi, kunChipEni, kunChiplari } from "@/data/sales/savdoMatnlari";
import type { SanaKalit } from "@/domain/core/turlar";
import { vaqt } from "@/platform/vaqt";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, radius } from "@/ui/theme/tokenlar";

const ENG_KAM_EN = 42;
const ORALIQ = 6;

interface Kun {
  sana: SanaKalit;
  /** Age of the batch. */
  kun: number | null;
  belgi: Parameters<typeof belgiRangi>[0];
}

interface Props {
  kunlar: readonly Kun[];
  /** Null for the whole period. */
  tanlangan: SanaKalit | null;
  onTanla: (sana: SanaKalit | null) => void;
  partiyaKod?: string | null;
  /** Chooses another batch: the whole period pressed once more. */
  onPartiya?: () => void;
}

/** The days of a period on which something was sold. */
export function SavdoKunlar({ kunlar, tanlangan, onTanla, partiyaKod = null, onPartiya }: Props) {
  const { r, u } = useTema();
  const yol = useRef<FlatList<Kun>>(null);
  const [olchangan, setOlchangan] = useState<number | null>(null);
  const chipEni = olchangan ?? ENG_KAM_EN;
  // Until it stands where it belongs, nothing on it can be seen or pressed
  const [joyida, setJoyida] = useState(false);
  const qadam = chipEni + ORALIQ;
  const joyi = kunlar.findIndex((k) => k.sana === tanlangan);
  const soni = kunlar.length;
  const matnlar = kunChiplari(kunlar);

  // The chosen day stands third, with its neighbours before it; without one the newest days are in view
  // biome-ignore lint/correctness/useExhaustiveDependencies: more days move the strip as well
  useEffect(
    () =>
      vaqt.taymer(() => {
        if (joyi < 0) yol.current?.scrollToEnd({ animated: false });
        else yol.current?.scrollToOffset({ offset: Math.max(0, (joyi - 2) * qadam), animated: false });
        setJoyida(olchangan != null);
      }, 0),
    [joyi, soni, olchangan],
  );

  const butun = tanlangan == null;
  return (
    <View style={uslub.qator}>
      <Pressable
        accessibilityRole="button"
        aria-label={partiyaKod ? `Umumiy — ${partiyaKod} partiyasi` : "Umumiy — butun partiya"}
        aria-selected={butun}
        onPress={() => (butun && onPartiya ? onPartiya() : onTanla(null))}
        style={({ pressed }) => [
          uslub.chip,
          uslub.umumiy,
          { borderColor: r.urgu, backgroundColor: butun ? r.urgu : r.karta },
          pressed && u.bosilgan,
        ]}
      >
        <Text {...BITTA_QATOR} style={[uslub.kun, { color: butun ? r.karta : r.urguMatn }]}>
          Umumiy
        </Text>
        <Text {...BITTA_QATOR} style={[uslub.hafta, { color: butun ? r.karta : r.urguMatn }]}>
          {partiyaKod ?? "partiya"}
        </Text>
        <Chiziqcha rang={butun ? r.karta : r.urgu} />
      </Pressable>
      <FlatList
        ref={yol}
        horizontal
        data={kunlar}
        extraData={[tanlangan, chipEni]}
        keyExtractor={(k) => k.sana}
        renderItem={({ item, index }) => (
          <View style={index < soni - 1 && uslub.oraliqli}>
            <KunChipi
              k={item}
              matn={matnlar[index]!}
              eni={chipEni}
              shu={item.sana === tanlangan}
              onTanla={onTanla}
            />
          </View>
        )}
        getItemLayout={(_, index) => ({ length: qadam, offset: qadam * index, index })}
        initialNumToRender={12}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        snapToInterval={qadam}
        decelerationRate="fast"
        onLayout={(e) => setOlchangan(kunChipEni(e.nativeEvent.layout.width, ENG_KAM_EN, ORALIQ))}
        style={[uslub.yol, !joyida && uslub.yashirin]}
      />
    </View>
  );
}

interface ChipProps {
  k: Kun;
  matn: ReturnType<typeof kunChiplari>[number];
  eni: number;
  shu: boolean;
  onTanla: (sana: SanaKalit | null) => void;
}

function KunChipi({ k, matn, eni, shu, onTanla }: ChipProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={matn.yorliq}
      aria-selected={shu}
      hitSlop={{ left: ORALIQ / 2, right: ORALIQ / 2 }}
      onPress={() => onTanla(shu ? null : k.sana)}
      style={({ pressed }) => [
        uslub.chip,
        { width: eni, borderColor: r.chiziq, backgroundColor: shu ? r.matn : r.karta },
        pressed && u.bosilgan,
      ]}
    >
      <Text {...BITTA_QATOR} style={[uslub.kun, { color: shu ? r.karta : r.matn }]}>
        {matn.kun}
      </Text>
      <Text {...BITTA_QATOR} style={[uslub.hafta, { color: shu ? r.karta : r.matn2 }]}>
        {matn.osti}
      </Text>
      <Chiziqcha rang={r[belgiRangi(k.belgi)]} />
    </Pressable>
  );
}

const Chiziqcha = ({ rang }: { rang: string }) => (
  <View style={[uslub.chiziqcha, { backgroundColor: rang }]} />
);

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: ORALIQ },
  yol: { flex: 1 },
  yashirin: { opacity: 0, pointerEvents: "none" },
  chip: {
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "flex-end",
    paddingTop: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
    overflow: "hidden",
  },
  umumiy: { width: 68, borderWidth: 1, paddingHorizontal: 5 },
  // The last one ends the strip: scrolled to its end, the first in view stands whole
  oraliqli: { paddingRight: ORALIQ },
  kun: { fontSize: 15, fontWeight: "700" },
  hafta: { fontSize: 12 },
  chiziqcha: { alignSelf: "stretch", height: 4, borderRadius: 2, marginTop: 6 },
});
