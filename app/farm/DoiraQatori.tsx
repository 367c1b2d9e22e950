import { useEffect, useEffectEvent, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { MenXojaligi } from "@/data/session/turlar";
import { DOIRA, Doira, QoshishDoira } from "./Doira";
import { VARAQ_CHETI } from "./doiraTemasi";
import { qatorAylanishi } from "./joylashuv";

const ORALIQ = 16;

interface Props {
  xojaliklar: readonly MenXojaligi[];
  xojalikId: string | null;
  onTanla: (id: string) => void;
  /** Null hides the circle that makes a new farm. */
  onYangi: (() => void) | null;
  /** Gets the circle's left edge on the sheet; null where the menu would be empty. */
  onMenyu: ((id: string, chap: number) => void) | null;
}

/** The user's farms; the chosen one is always in view when it changes. */
export function DoiraQatori({ xojaliklar, xojalikId, onTanla, onYangi, onMenyu }: Props) {
  const qator = useRef<ScrollView>(null);
  const olcham = useRef({ eni: 0, ichki: 0, siljish: 0, joylar: new Map<string, number>() });

  const korsat = () => {
    const o = olcham.current;
    if (o.eni <= 0 || o.ichki <= 0) return;
    const joy = o.joylar.get(xojalikId ?? "") ?? null;
    const x = qatorAylanishi(o.siljish, joy, o.eni, o.ichki, DOIRA.katak, VARAQ_CHETI);
    if (Math.abs(x - o.siljish) < 0.5) return;
    o.siljish = x;
    qator.current?.scrollTo({ x, animated: false });
  };
  const tanlandi = useEffectEvent(korsat);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new choice is brought into view
  useEffect(() => tanlandi(), [xojalikId]);

  const menyuOch = (id: string, orin: number) => {
    const { joylar, siljish } = olcham.current;
    const hisobiy = VARAQ_CHETI + (orin + (onYangi ? 1 : 0)) * (DOIRA.katak + ORALIQ);
    onMenyu?.(id, (joylar.get(id) ?? hisobiy) - siljish);
  };

  return (
    <ScrollView
      ref={qator}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={32}
      onScroll={(hodisa) => {
        olcham.current.siljish = hodisa.nativeEvent.contentOffset.x;
      }}
      onLayout={(hodisa) => {
        olcham.current.eni = hodisa.nativeEvent.layout.width;
        korsat();
      }}
      onContentSizeChange={(eni) => {
        olcham.current.ichki = eni;
        korsat();
      }}
      style={uslub.qator}
      contentContainerStyle={uslub.ichi}
    >
      {onYangi && <QoshishDoira onPress={onYangi} />}
      {xojaliklar.map((x, orin) => (
        <Doira
          key={x.id}
          x={x}
          tanlangan={x.id === xojalikId}
          onPress={() => onTanla(x.id)}
          onMenyu={onMenyu && (() => menyuOch(x.id, orin))}
          onJoy={(chap) => {
            olcham.current.joylar.set(x.id, chap);
            if (x.id === xojalikId) korsat();
          }}
        />
      ))}
    </ScrollView>
  );
}

/** Free height above the circles. */
export const QATOR_TEPASI = 18;

const uslub = StyleSheet.create({
  qator: { flexGrow: 0 },
  ichi: { gap: ORALIQ, paddingHorizontal: VARAQ_CHETI, paddingTop: QATOR_TEPASI },
});
