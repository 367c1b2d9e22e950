import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useTortishScroll } from "@/ui/egg/tortishScroll";
import { eslanganJoy, type Joy, panelKoeffitsiyenti } from "@/ui/page/sigdirish";
import { ShriftChegarasi } from "@/ui/theme/Text";
import { kundalikPanel } from "@/ui/theme/tokenlar";
import { koeffitsiyent, PanelKonteksti } from "./olch";

export interface PanelBlok {
  /** Unique in its panel. */
  kalit: string;
  /** Design height. */
  h: number;
  /** Fills the block's box. */
  chiz: ReactNode;
}

/** The room of the last panel: the one that takes its place starts at the right scale. */
let eslangan: (Joy & { oynaW: number; oynaH: number }) | null = null;

function eslabQol(joy: Joy, oynaW: number, oynaH: number): void {
  eslangan = { ...joy, oynaW, oynaH };
}

/** A stack of blocks that fills its room, scaled as a whole; it scrolls where it would become too small to read. */
export function KundalikPanel({ bloklar }: { bloklar: readonly PanelBlok[] }) {
  const { width: oynaW, height: oynaH, fontScale } = useWindowDimensions();
  const [joy, setJoy] = useState(() => eslanganJoy(eslangan, oynaW, oynaH));
  const ramka = useRef<View>(null);

  // Only the frame is measured, never what is drawn in it: the scale would chase itself
  const olcha = () => {
    const yangi = { w: ramka.current?.offsetWidth ?? 0, h: ramka.current?.offsetHeight ?? 0 };
    if (yangi.w === 0 || yangi.h === 0) return; // Not laid out yet, or hidden
    eslabQol(yangi, oynaW, oynaH);
    setJoy((eski) =>
      eski && Math.abs(eski.w - yangi.w) < 1 && Math.abs(eski.h - yangi.h) < 1 ? eski : yangi,
    );
  };
  const birinchiOlchov = useEffectEvent(olcha);
  // Before the first drawing reaches the screen
  useLayoutEffect(() => birinchiOlchov(), []);

  // To draw the blocks before their scale is known would be to draw them twice
  if (!joy) return <View ref={ramka} style={uslub.toliq} onLayout={olcha} />;
  const kk = koeffitsiyent(joy.h, joy.w, bloklar);
  const { kk: k, aylanadi } = panelKoeffitsiyenti(kk, fontScale, kundalikPanel.kMin);
  const ustun = (
    <View style={{ gap: kundalikPanel.oraliq * k }}>
      {bloklar.map(({ kalit, h, chiz }) => (
        <View key={kalit} style={aylanadi ? { minHeight: h * k } : { height: h * k }}>
          {chiz}
        </View>
      ))}
    </View>
  );
  return (
    <View ref={ramka} style={uslub.toliq} onLayout={olcha}>
      <PanelKonteksti value={k}>
        <ShriftChegarasi value={1}>{aylanadi ? <Aylanadigan>{ustun}</Aylanadigan> : ustun}</ShriftChegarasi>
      </PanelKonteksti>
    </View>
  );
}

function Aylanadigan({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      style={uslub.toliq}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...useTortishScroll()}
    >
      {children}
    </ScrollView>
  );
}

const uslub = StyleSheet.create({ toliq: { flex: 1 } });
