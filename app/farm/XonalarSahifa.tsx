import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { PodalarJavobi } from "@/data/batches/javoblar";
import { XatoMatni } from "@/ui/forms/qismlar";
import { BITTA_QATOR, Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema, VARAQ_CHETI } from "./doiraTemasi";
import { PartiyaQoshishKarta } from "./PartiyaKarta";
import { SahifaSarlavha } from "./SahifaSarlavha";
import { type XonaPlitkasi, xonalarPlitkalari, xonalarYorligi } from "./xonalar";

interface Props {
  xojalikNomi: string | null;
  podalar: PodalarJavobi | null;
  /** The houses could not be loaded. */
  xato: boolean;
  /** Units that may be chosen here. */
  tanlanadigan: readonly string[];
  tanlanganId: string | null;
  onTanla: (id: string) => void;
  /** Starts a batch in a house or, without one, where the server likes; null where none is offered. */
  onPartiya: ((xonaId?: string) => void) | null;
  partiyaBand: boolean;
  partiyaXato: string | null;
  onOrtga: () => void;
}

/** The farm's houses: the full ones open their unit, the empty ones start a batch. */
export function XonalarSahifa(p: Props) {
  const { podalar, onPartiya, partiyaBand } = p;
  const d = useDoiraTema();
  const plitkalar = podalar && xonalarPlitkalari(podalar);
  return (
    <>
      <SahifaSarlavha matn="Xonalar" tur="orqa" onOrtga={p.onOrtga} />
      <ScrollView contentContainerStyle={uslub.ichi}>
        {plitkalar ? (
          <>
            <Text {...BITTA_QATOR} style={[uslub.yorliq, { color: d.yorliq }]}>
              {xonalarYorligi(p.xojalikNomi, plitkalar)}
            </Text>
            <View style={uslub.tor}>
              {plitkalar.map((x) => (
                <Plitka
                  key={x.id}
                  x={x}
                  tanlangan={x.birlik != null && x.birlik.id === p.tanlanganId}
                  nofaol={x.birlik ? !p.tanlanadigan.includes(x.birlik.id) : !onPartiya || partiyaBand}
                  partiyaBoshlaydi={onPartiya != null}
                  onPress={() => (x.birlik ? p.onTanla(x.birlik.id) : onPartiya?.(x.id))}
                />
              ))}
            </View>
          </>
        ) : p.xato ? (
          <Text style={[uslub.izoh, { color: d.matn2 }]}>Xonalar yuklanmadi</Text>
        ) : (
          <ActivityIndicator size="large" color={d.urgu} style={uslub.yuklanish} />
        )}
        {onPartiya && <PartiyaQoshishKarta band={partiyaBand} onPress={() => onPartiya()} />}
        <XatoMatni xato={p.partiyaXato} />
        <Text style={[uslub.izoh, { color: d.matn2 }]}>Xona partiya ochilganda avtomatik qo'shiladi.</Text>
      </ScrollView>
    </>
  );
}

interface PlitkaProps {
  x: XonaPlitkasi;
  tanlangan: boolean;
  nofaol: boolean;
  partiyaBoshlaydi: boolean;
  onPress: () => void;
}

function Plitka({ x: { nom, birlik }, tanlangan, nofaol, partiyaBoshlaydi, onPress }: PlitkaProps) {
  const kattaShrift = useKattaShrift();
  const { u } = useTema();
  const d = useDoiraTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={
        birlik ? `${nom}: ${birlik.kod}` : `${nom}: bo'sh${partiyaBoshlaydi ? ", partiya boshlash" : ""}`
      }
      aria-selected={birlik ? tanlangan : undefined}
      disabled={nofaol}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.plitka,
        kattaShrift && uslub.kengPlitka,
        birlik
          ? { backgroundColor: d.karta, borderColor: tanlangan ? d.urgu : d.karta }
          : { borderStyle: "dashed", borderColor: d.xonaChiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={[uslub.nom, { color: d.matn }]}>
        {nom}
      </Text>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[uslub.kod, birlik ? { color: d.qoshishMatn, fontWeight: "700" } : { color: d.matn2 }]}
      >
        {birlik?.kod ?? "bo'sh"}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.md, paddingHorizontal: VARAQ_CHETI, paddingBottom: oraliq.lg },
  yorliq: { fontSize: 13, fontWeight: "700", letterSpacing: 0.4 },
  tor: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  plitka: {
    width: "23%",
    minHeight: 72,
    borderRadius: 14,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: oraliq.xs,
  },
  kengPlitka: { width: "31%" },
  // Long words such as "Tuxumxona" just fit into a tile of the narrowest phone
  nom: { fontSize: 12, fontWeight: "600", textAlign: "center" },
  kod: { fontSize: 12 },
  yuklanish: { paddingVertical: oraliq.xl },
  izoh: { fontSize: 14, textAlign: "center" },
});
