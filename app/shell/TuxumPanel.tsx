import { type RefObject, useRef, useState } from "react";
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from "react-native";
import { tuxumPanelTema } from "@/ui/theme/palitralar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { shrift, type TabKaliti } from "@/ui/theme/tokenlar";
import { PanelFoni, PanelNuri, TizimZona } from "./PanelFoni";
import { type TuxumAmallari, TuxumQatlami } from "./TuxumQatlami";
import { TUXUM, TUXUM_BOSH_JOY } from "./tuxumOlchami";

export interface TuxumPanelProps {
  tab: TabKaliti;
  tablar: readonly { kalit: TabKaliti; nom: string }[];
  onBos: (tab: TabKaliti, shuTab: boolean) => void;
  /** The system's own zone below the bar. */
  tizimZona: number;
  /** What the bar's backdrop blurs. */
  nishon: RefObject<View | null>;
  onBalandlik?: (balandlik: number) => void;
  /** Multiplies the time of every move. */
  vaqtK?: number;
}

/**
 * The tab bar: an egg sits on the selected tab and rolls or jumps to the next one. At first only the names stand
 * there: all that moves needs the bar's width, and the page shows while it is still being loaded.
 */
export function TuxumPanel(props: TuxumPanelProps) {
  const { tab, tablar, onBos, tizimZona, nishon, onBalandlik, vaqtK = 1 } = props;
  const { rejim } = useTema();
  const [eni, setEni] = useState(0);
  const tuxum = useRef<TuxumAmallari>(null);
  const index = Math.max(
    0,
    tablar.findIndex((t) => t.kalit === tab),
  );

  const olcha = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0) setEni(layout.width);
    if (layout.height > 0) onBalandlik?.(layout.height);
  };
  const bos = (kalit: TabKaliti) => {
    if (kalit === tab) tuxum.current?.sakra();
    onBos(kalit, kalit === tab);
  };

  return (
    <View style={[uslub.tashqi, { height: TUXUM_BOSH_JOY + TUXUM.qatorH + tizimZona }]}>
      <View style={[uslub.tana, { height: TUXUM.qatorH + tizimZona }]} onLayout={olcha}>
        <PanelFoni rejim={rejim} nishon={nishon} />
        {eni > 0 && <PanelNuri rejim={rejim} />}
        {eni > 0 && tizimZona > 0 && <TizimZona rejim={rejim} balandlik={tizimZona} />}
        <View style={uslub.qator}>
          {tablar.map(({ kalit, nom }) => (
            <Pressable
              key={kalit}
              accessibilityRole="tab"
              accessibilityLabel={nom}
              aria-selected={kalit === tab}
              onPress={() => bos(kalit)}
              style={uslub.tab}
            >
              <Yorliq nom={nom} tanlangan={kalit === tab} />
            </Pressable>
          ))}
        </View>
      </View>
      {eni > 0 && (
        <TuxumQatlami
          ref={tuxum}
          rejim={rejim}
          tablar={tablar}
          eni={eni}
          soni={Math.max(1, tablar.length)}
          index={index}
          vaqtK={vaqtK}
        />
      )}
    </View>
  );
}

function Yorliq({ nom, tanlangan }: { nom: string; tanlangan: boolean }) {
  const { r, rejim } = useTema();
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={ENG_KATTA_YORLIQ}
      style={[
        uslub.yorliq,
        tanlangan
          ? { color: r.urguTiniq, fontWeight: "700" }
          : { color: tuxumPanelTema[rejim].yorliq, fontWeight: "500" },
      ]}
    >
      {nom}
    </Text>
  );
}

/** The row has that much room for a label under the icon. */
const ENG_KATTA_YORLIQ = (TUXUM.qatorH - TUXUM.ikonkaH) / TUXUM.yorliqH;

const uslub = StyleSheet.create({
  tashqi: { justifyContent: "flex-end", pointerEvents: "box-none" },
  tana: { width: "100%" },
  qator: { flexDirection: "row", height: TUXUM.qatorH },
  tab: { flex: 1, alignItems: "center", paddingTop: TUXUM.ikonkaH },
  yorliq: { fontSize: shrift.izoh.olcham - 1, lineHeight: TUXUM.yorliqH },
});
