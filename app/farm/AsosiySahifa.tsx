import { useEffect, useRef } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import type { PodalarJavobi, PodalarQatori } from "@/data/batches/javoblar";
import type { MenXojaligi } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import type { TezPartiyaAmali } from "@/ui/batches/useTezPartiya";
import { XatoMatni } from "@/ui/forms/qismlar";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Text } from "@/ui/theme/Text";
import { oraliq } from "@/ui/theme/tokenlar";
import { BoshXojalik } from "./BoshXojalik";
import { DoiraQatori, QATOR_TEPASI } from "./DoiraQatori";
import { useDoiraTema, VARAQ_CHETI } from "./doiraTemasi";
import { PartiyaKarta, PartiyaQoshishKarta } from "./PartiyaKarta";
import { QalamTugma } from "./QalamTugma";
import { bolimYorligi } from "./qiyofa";

interface Props {
  xojaliklar: readonly MenXojaligi[];
  joriy: MenXojaligi | null;
  /** Null while none are loaded. */
  birliklar: readonly XojalikBirligi[] | null;
  podalar: PodalarJavobi | null;
  tanlanganId: string | null;
  /** Null where the sheet doesn't offer new batches. */
  tez: TezPartiyaAmali | null;
  onTanla: (id: string) => void;
  onXojalik: (id: string) => void;
  /** Null for a user who may not make farms. */
  onYangi: (() => void) | null;
  onNom: (x: MenXojaligi) => void;
  onPartiyaNom: (birlik: XojalikBirligi, qator: PodalarQatori | null) => void;
  /** Gets the place of the farm's circle on the page; null where the menu would be empty. */
  onMenyu: ((id: string, chap: number, tepa: number) => void) | null;
}

/** The user's farms, and under them the units of the chosen one. */
export function AsosiySahifa(p: Props) {
  const { joriy, birliklar, podalar, tez, onYangi, onMenyu } = p;
  const siljish = useRef(0);
  const scroll = useRef<ScrollView>(null);
  // Why the press came to nothing stands below the button, and that may be below the edge
  const radi = tez?.nofaol ? null : tez?.xato;
  useEffect(() => {
    if (radi) scroll.current?.scrollToEnd();
  }, [radi]);
  const boshXonalar = podalar?.boshXonalar ?? null;
  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={(hodisa) => {
        siljish.current = hodisa.nativeEvent.contentOffset.y;
      }}
      contentContainerStyle={uslub.ichi}
    >
      <DoiraQatori
        xojaliklar={p.xojaliklar}
        xojalikId={joriy?.id ?? null}
        onTanla={p.onXojalik}
        onYangi={onYangi}
        onMenyu={onMenyu && ((id, chap) => onMenyu(id, chap, QATOR_TEPASI - siljish.current))}
      />
      {joriy ? (
        <View style={uslub.yorliqQatori}>
          <BolimYorligi
            nom={joriy.nom}
            birliklar={birliklar?.length ?? 0}
            boshXonalar={boshXonalar?.length ?? null}
          />
          {onYangi && <QalamTugma yorliq="Xo'jalik nomi va rasmi" onPress={() => p.onNom(joriy)} />}
        </View>
      ) : (
        <View style={uslub.yorliqsiz} />
      )}
      <View style={uslub.birliklar}>
        {birliklar == null && <Yuklanish />}
        {birliklar?.length === 0 && (
          <View style={uslub.toliq}>
            <BoshXojalik boshXonalar={boshXonalar} tez={tez} />
          </View>
        )}
        {birliklar != null && birliklar.length > 0 && (
          <>
            {birliklar.map((birlik) => {
              const qator = podalar?.birliklar.find((q) => q.id === birlik.id) ?? null;
              return (
                <PartiyaKarta
                  key={birlik.id}
                  birlik={birlik}
                  qator={qator}
                  tanlangan={birlik.id === p.tanlanganId}
                  onPress={() => p.onTanla(birlik.id)}
                  onNom={tez && birlik.turi === "BROYLER" ? () => p.onPartiyaNom(birlik, qator) : null}
                />
              );
            })}
            {tez && <PartiyaQoshishKarta band={tez.band} onPress={() => tez.och()} />}
          </>
        )}
      </View>
      {tez?.xato && (
        <View style={uslub.xato}>
          <XatoMatni xato={tez.xato} />
        </View>
      )}
    </ScrollView>
  );
}

/** A long name gives way to the counts. */
function BolimYorligi(b: { nom: string; birliklar: number; boshXonalar: number | null }) {
  const d = useDoiraTema();
  const yozuv = [uslub.yorliqMatni, { color: d.yorliq }];
  const sanoq = bolimYorligi("", b.birliklar, b.boshXonalar);
  return (
    <View accessible aria-label={bolimYorligi(b.nom, b.birliklar, b.boshXonalar)} style={uslub.yorliq}>
      <Text numberOfLines={1} style={[yozuv, uslub.nom]}>
        {bolimYorligi(b.nom, 0, null)}
      </Text>
      {sanoq !== "" && (
        <Text numberOfLines={1} style={[yozuv, uslub.sanoq]}>{`${UZILMAS_BOSHLIQ}· ${sanoq}`}</Text>
      )}
    </View>
  );
}

/** Without a network a farm that was never opened has nothing to show: a spinner would turn for ever. */
function Yuklanish() {
  const d = useDoiraTema();
  const { holat, xato, yangila } = useIlova();
  return (
    <View style={[uslub.toliq, uslub.yuklanish]}>
      {holat === "xato" && xato != null ? (
        <XatoKarta xabar={xato} onQayta={yangila} />
      ) : (
        <ActivityIndicator size="large" color={d.urgu} />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  ichi: { paddingBottom: oraliq.lg },
  yorliqQatori: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    marginHorizontal: VARAQ_CHETI,
    marginTop: oraliq.lg,
    marginBottom: oraliq.sm,
    minHeight: 32,
  },
  yorliq: { flex: 1, flexDirection: "row" },
  yorliqMatni: { fontSize: 13, fontWeight: "700", letterSpacing: 0.4 },
  nom: { flexShrink: 1 },
  sanoq: { flexShrink: 0 },
  yorliqsiz: { height: 22 },
  birliklar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.md, marginHorizontal: VARAQ_CHETI },
  toliq: { width: "100%" },
  yuklanish: { paddingVertical: oraliq.xl },
  xato: { marginHorizontal: VARAQ_CHETI, marginTop: oraliq.sm },
});
