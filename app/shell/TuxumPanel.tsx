import { type RefObject, useState } from "react";
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Ikonka } from "@/ui/icons/Ikonka";
import { tuxumPanelTema } from "@/ui/theme/palitralar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { shrift, type TabKaliti } from "@/ui/theme/tokenlar";
import { PanelFoni, PanelNuri, TizimZona } from "./PanelFoni";
import { Tuxum } from "./Tuxum";
import { TAB_IKONKA, TAB_IKONKA_O } from "./tabIkonkalari";
import { ikonkaKorinishi } from "./tuxumHisob";
import { TUXUM, TUXUM_BOSH_JOY } from "./tuxumOlchami";
import { TuxumSoyasi, Uya } from "./Uya";
import { type TuxumHarakati, useTuxumHarakati } from "./useTuxumHarakati";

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

/** The tab bar: an egg sits on the selected tab and rolls or jumps to the next one. */
export function TuxumPanel(props: TuxumPanelProps) {
  const { tab, tablar, onBos, tizimZona, nishon, onBalandlik, vaqtK = 1 } = props;
  const { rejim } = useTema();
  const [eni, setEni] = useState(0);
  const soni = Math.max(1, tablar.length);
  const index = Math.max(
    0,
    tablar.findIndex((t) => t.kalit === tab),
  );
  const { harakat, sakra } = useTuxumHarakati({ eni, soni, index, vaqtK });
  const { holat } = harakat;

  const olcha = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0) setEni(layout.width);
    if (layout.height > 0) onBalandlik?.(layout.height);
  };
  const bos = (kalit: TabKaliti) => {
    if (kalit === tab) sakra();
    onBos(kalit, kalit === tab);
  };

  return (
    <View style={[uslub.tashqi, { height: TUXUM_BOSH_JOY + TUXUM.qatorH + tizimZona }]}>
      <View style={[uslub.tana, { height: TUXUM.qatorH + tizimZona }]} onLayout={olcha}>
        <PanelFoni rejim={rejim} nishon={nishon} />
        <View aria-hidden style={uslub.uyalar}>
          <PanelNuri rejim={rejim} />
          {eni > 0 &&
            tablar.map(({ kalit }, i) => (
              <Uya key={kalit} rejim={rejim} index={i} eni={eni} soni={soni} holat={holat} />
            ))}
          {eni > 0 && <TuxumSoyasi rejim={rejim} holat={holat} />}
        </View>
        {tizimZona > 0 && <TizimZona rejim={rejim} balandlik={tizimZona} />}
        <View style={uslub.qator}>
          {tablar.map(({ kalit, nom }, i) => (
            <Pressable
              key={kalit}
              accessibilityRole="tab"
              accessibilityLabel={nom}
              aria-selected={kalit === tab}
              onPress={() => bos(kalit)}
              style={uslub.tab}
            >
              <View style={uslub.ikonka}>
                {eni > 0 && <TabIkonka kalit={kalit} index={i} eni={eni} soni={soni} holat={holat} />}
              </View>
              <Yorliq nom={nom} tanlangan={kalit === tab} />
            </Pressable>
          ))}
        </View>
      </View>
      <Tuxum rejim={rejim} tablar={tablar} harakat={harakat} />
    </View>
  );
}

interface TabIkonkaProps extends Pick<TuxumHarakati, "holat"> {
  kalit: TabKaliti;
  index: number;
  eni: number;
  soni: number;
}

function TabIkonka({ kalit, index, eni, soni, holat }: TabIkonkaProps) {
  const korinish = useAnimatedStyle(() => ({ opacity: ikonkaKorinishi(index, holat.get(), eni, soni) }));
  return (
    <Animated.View style={korinish}>
      <Ikonka id={TAB_IKONKA[kalit].oddiy} olcham={TAB_IKONKA_O} />
    </Animated.View>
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
  uyalar: { position: "absolute", top: 0, left: 0, right: 0, height: TUXUM.qatorH, pointerEvents: "none" },
  qator: { flexDirection: "row", height: TUXUM.qatorH },
  tab: { flex: 1, alignItems: "center" },
  ikonka: { height: TUXUM.ikonkaH, paddingTop: 2, alignItems: "center", justifyContent: "center" },
  yorliq: { fontSize: shrift.izoh.olcham - 1, lineHeight: TUXUM.yorliqH },
});
