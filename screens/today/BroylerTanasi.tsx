import { useEffect } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { birlikYoli } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { davrBoshiniEsla, davrKaliti } from "@/data/period/davr";
import { useBugunTortildiQayta, useOflaynKartaSanash } from "@/ui/egg/signallar";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { KundalikPanel } from "@/ui/panel/KundalikPanel";
import { useSkeletKirish } from "@/ui/panel/kirish";
import { PanelSkelet } from "@/ui/panel/PanelSkelet";
import { PanelTanlov } from "@/ui/panel/PanelTanlov";
import { oraliq } from "@/ui/theme/tokenlar";
import { TanlovQatori } from "./TanlovQatori";
import { useBroylerBloklari } from "./useBroylerBloklari";

export interface TanlovProps {
  /** Names the unit. */
  tanlovMatn: string;
  /** Opens the choice of another. */
  onTanlov: () => void;
}

interface Props extends TanlovProps {
  batchId: string;
  /** A chosen past day; null for today. */
  sana: string | null;
}

/** One day of a broiler batch. */
export function BroylerTanasi({ batchId, sana, tanlovMatn, onTanlov }: Props) {
  const yuklash = useYuklash<PartiyaKorinishi>(birlikYoli({ id: batchId, turi: "BROYLER" }, sana));
  const { data, keshdan, qayta } = yuklash;
  useKunlikYuborildiQayta(qayta);
  useBugunTortildiQayta(qayta);

  const bor = data != null;
  // The hero turns into one
  useOflaynKartaSanash(bor);
  const boshi = data?.partiya.boshlanganSana;
  useEffect(() => {
    if (boshi) davrBoshiniEsla(davrKaliti({ tur: "partiya", id: batchId }), boshi);
  }, [boshi, batchId]);

  const shaffof = useSkeletKirish(bor, keshdan);
  if (data) {
    return (
      <Animated.View style={[uslub.toliq, { opacity: shaffof }]}>
        <Panel yuklash={{ ...yuklash, data }} sana={sana} tanlovMatn={tanlovMatn} onTanlov={onTanlov} />
      </Animated.View>
    );
  }
  if (yuklash.holat !== "xato") {
    return (
      <PanelSkelet tanlov={<PanelTanlov ikonka="revavez.hen.hero" matn={tanlovMatn} onPress={onTanlov} />} />
    );
  }
  return (
    <View style={uslub.ustun}>
      <TanlovQatori
        belgiMatn="🐔"
        ikonka="revavez.hen.hero"
        yorliq="Poda"
        qiymat={tanlovMatn}
        onPress={onTanlov}
      />
      <XatoKarta xabar={yuklash.xato ?? "Xato"} onQayta={qayta} />
    </View>
  );
}

function Panel(p: Parameters<typeof useBroylerBloklari>[0]) {
  return <KundalikPanel bloklar={useBroylerBloklari(p)} />;
}

const uslub = StyleSheet.create({ toliq: { flex: 1 }, ustun: { gap: oraliq.sm } });
