import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SKELET_YORLIGI, SkeletChizigi, SkeletKarta } from "@/ui/kit/RoyxatSkelet";
import { kundalikPanel, oraliq } from "@/ui/theme/tokenlar";
import { KundalikPanel } from "./KundalikPanel";
import { useOlch } from "./olch";
import { PanelJuft } from "./PanelJuft";

const { broyler, belgi, ichki } = kundalikPanel;

/** The broiler panel's blocks, so that nothing moves when the data comes. */
export const BROYLER_SKELET = [
  { kalit: "tanlov", h: broyler.tanlov },
  { kalit: "holat", h: broyler.holat },
  { kalit: "hero", h: broyler.hero },
  { kalit: "qayd", h: broyler.qaydVazn },
  { kalit: "statlar", h: broyler.statlar },
  { kalit: "amal", h: broyler.amal },
] as const;

const CHIZMALAR: Record<(typeof BROYLER_SKELET)[number]["kalit"], ReactNode> = {
  tanlov: <Tanlov />,
  holat: <Holat />,
  hero: <Hero />,
  qayd: <Qayd />,
  statlar: <Juft />,
  amal: <Juft />,
};

/** With `tanlov` the real chooser takes the first block: another unit can be chosen while this one loads. */
export function PanelSkelet({ tanlov }: { tanlov?: ReactNode }) {
  const bloklar = BROYLER_SKELET.map(({ kalit, h }) => ({
    kalit,
    h,
    chiz: (kalit === "tanlov" && tanlov) || CHIZMALAR[kalit],
  }));
  // The label is not on the panel itself: it would hide the chooser from a screen reader
  return (
    <View style={uslub.toliq}>
      <View {...SKELET_YORLIGI} style={uslub.yorliq} />
      <KundalikPanel bloklar={bloklar} />
    </View>
  );
}

/** A bar whose numbers scale with the panel. */
function Chiziq({ eni, boyi }: { eni: number | `${number}%`; boyi: number }) {
  const olch = useOlch();
  return <SkeletChizigi eni={typeof eni === "number" ? olch(eni) : eni} boyi={olch(boyi)} />;
}

function Tanlov() {
  const olch = useOlch();
  return (
    <SkeletKarta>
      <View
        style={[
          uslub.qator,
          uslub.toliq,
          { gap: olch(oraliq.md), paddingHorizontal: olch(ichki.yonPadding) },
        ]}
      >
        <Chiziq eni={belgi.tanlov} boyi={belgi.tanlov} />
        <Chiziq eni="55%" boyi={14} />
      </View>
    </SkeletKarta>
  );
}

function Holat() {
  return (
    <View style={uslub.holat}>
      <Chiziq eni="38%" boyi={12} />
    </View>
  );
}

function Hero() {
  const olch = useOlch();
  const yon = { paddingHorizontal: olch(ichki.yonPadding) };
  return (
    <SkeletKarta>
      <View style={[uslub.qator, uslub.heroTepa, yon, { gap: olch(oraliq.lg + 4) }]}>
        <Chiziq eni={belgi.hero} boyi={belgi.hero} />
        <View style={[uslub.toliqEni, { gap: olch(oraliq.sm) }]}>
          <Chiziq eni="60%" boyi={30} />
          <Chiziq eni="38%" boyi={12} />
        </View>
      </View>
      <View style={[uslub.qator, uslub.toliq, uslub.yoyilgan, yon]}>
        <Chiziq eni="24%" boyi={12} />
        <Chiziq eni="24%" boyi={12} />
      </View>
    </SkeletKarta>
  );
}

const QAYD_QATORLARI = [0, 1, 2, 3];

function Qayd() {
  const olch = useOlch();
  return (
    <SkeletKarta>
      <View
        style={[
          uslub.toliq,
          uslub.ustun,
          { paddingHorizontal: olch(ichki.yonPadding), paddingVertical: olch(oraliq.sm) },
        ]}
      >
        <Chiziq eni="44%" boyi={14} />
        {QAYD_QATORLARI.map((i) => (
          <View key={i} style={[uslub.qator, { gap: olch(oraliq.md) }]}>
            <Chiziq eni={belgi.qator} boyi={belgi.qator} />
            <View style={uslub.toliqEni}>
              <Chiziq eni="46%" boyi={12} />
            </View>
            <Chiziq eni="22%" boyi={12} />
          </View>
        ))}
      </View>
    </SkeletKarta>
  );
}

function Juft() {
  return (
    <PanelJuft>
      <SkeletKarta />
      <SkeletKarta />
    </PanelJuft>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  toliqEni: { flex: 1 },
  yorliq: { position: "absolute", width: 1, height: 1 },
  qator: { flexDirection: "row", alignItems: "center" },
  yoyilgan: { justifyContent: "space-evenly" },
  ustun: { justifyContent: "space-evenly" },
  holat: { flex: 1, justifyContent: "center", alignItems: "center" },
  heroTepa: { flex: 1.75 },
});
