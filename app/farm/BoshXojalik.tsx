import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { partiyaBoshHolati } from "@/data/batches/boshHolat";
import type { BoshXona } from "@/data/batches/javoblar";
import { useQatorliRuxsat, useQatorTaqiqlari } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { PartiyaYoqKarta } from "@/ui/batches/PartiyaYoqKarta";
import type { TezPartiyaAmali } from "@/ui/batches/useTezPartiya";
import { DiagonalGradient } from "@/ui/kit/DiagonalGradient";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { useDoiraTema } from "./doiraTemasi";

interface Props {
  /** Null while they aren't known. */
  boshXonalar: readonly BoshXona[] | null;
  /** Null where the sheet doesn't offer new batches. */
  tez: TezPartiyaAmali | null;
}

/** Stands in place of the units: the way to the first batch, or why there is none. */
export function BoshXojalik({ boshXonalar, tez }: Props) {
  const { u } = useTema();
  const d = useDoiraTema();
  const { menniYangila } = useSessiya();
  const { yangila } = useIlova();
  const holat = partiyaBoshHolati(useQatorliRuxsat(), useQatorTaqiqlari());
  if (holat === "yopiq" || !tez) {
    return (
      <PartiyaYoqKarta
        holat={holat === "yopiq" ? "yopiq" : "yoq"}
        boshXonalar={boshXonalar}
        onYangila={async () => {
          await menniYangila();
          yangila();
        }}
      />
    );
  }
  return (
    <View style={uslub.ustun}>
      {boshXonalar != null && boshXonalar.length > 0 && (
        <View style={uslub.xonalar}>
          {boshXonalar.map(({ id, nom }) => (
            <Pressable
              key={id}
              accessibilityRole="button"
              accessibilityLabel={`${nom}: partiya boshlash`}
              disabled={tez.band}
              onPress={() => tez.och(id)}
              style={({ pressed }) => [uslub.xona, { borderColor: d.xonaChiziq }, pressed && u.bosilgan]}
            >
              <Text numberOfLines={2} style={[uslub.xonaNomi, { color: d.matn }]}>
                {nom}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
      <View style={[uslub.quti, { borderColor: d.urgu }]}>
        <DiagonalGradient ranglar={[d.birinchiFon, d.karta]} />
        <Text style={[uslub.sarlavha, { color: d.matn }]}>Birinchi partiyani boshlang</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Partiya qo'shish"
          aria-busy={tez.band}
          disabled={tez.band}
          onPress={() => tez.och()}
          style={({ pressed }) => [uslub.tugma, { backgroundColor: d.urgu }, pressed && u.bosilgan]}
        >
          {tez.band ? (
            <ActivityIndicator color={d.urguUstida} />
          ) : (
            <Glif nom="plus" olcham={22} rang={d.urguUstida} />
          )}
          <Text style={[uslub.tugmaMatni, { color: d.urguUstida }]}>Partiya</Text>
        </Pressable>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: oraliq.md, alignSelf: "stretch" },
  xonalar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  xona: {
    flexGrow: 1,
    minWidth: "23%",
    minHeight: 64,
    borderRadius: 14,
    borderWidth: 2,
    borderStyle: "dashed",
    alignItems: "center",
    justifyContent: "center",
    padding: oraliq.sm,
  },
  xonaNomi: { fontSize: 14, fontWeight: "600", textAlign: "center" },
  quti: {
    minHeight: 120,
    borderRadius: 18,
    borderWidth: 2.5,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    gap: oraliq.md,
    padding: oraliq.md,
  },
  sarlavha: { fontSize: 18, fontWeight: "700", textAlign: "center" },
  tugma: {
    minHeight: ENG_KICHIK_BOSISH,
    borderRadius: ENG_KICHIK_BOSISH / 2,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.xl,
  },
  tugmaMatni: { fontSize: 16, fontWeight: "700" },
});
