import { type LayoutChangeEvent, Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { KunKatagi } from "@/data/tasks/tasma";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq as masofa, radius } from "@/ui/theme/tokenlar";
import { chipEni, LENTA_GAP } from "./lentaOynasi";
import { type LentaFokusi, useLentaSurish } from "./useLentaSurish";

interface Props {
  bugun: SanaKalit;
  /** The chips of a run of days. */
  kataklarHisob: (bosh: SanaKalit, soni: number) => KunKatagi[];
  tanlangan: SanaKalit | null;
  fokus: LentaFokusi | null;
  onKun: (sana: SanaKalit) => void;
}

const BOYI = 76;
/** Only the days around the visible ones are drawn: so many weeks before the first of them, and in all. */
const CHETDA_HAFTA = 3;
const CHIZILADIGAN_HAFTA = 2 * CHETDA_HAFTA + 2;
/** Of these a screen reader meets the shown week and the next; the buttons bring the others. */
const OQILADIGAN_KUN = 14;

/** An endless row of days with what is open on each. */
export function HaftaTasmasi({ bugun, kataklarHisob, tanlangan, fokus, onKun }: Props) {
  const { r } = useTema();
  const { lenta, eni, onEni, qadam, oraliq, oy, hafta, haftaga, surishda } = useLentaSurish(bugun, fokus);
  const kataklar = kataklarHisob(oraliq.bosh, oraliq.soni);
  const birinchi = Math.max(0, kunFarqi(oraliq.bosh, hafta) - 7 * CHETDA_HAFTA);
  return (
    <View>
      <View style={uslub.bosh}>
        <Text accessibilityRole="header" numberOfLines={1} style={[uslub.oy, { color: r.matn }]}>
          {oy}
        </Text>
        <HaftaTugmasi nom="Oldingi hafta" glif="chevron-left" onPress={() => haftaga(-1)} />
        <HaftaTugmasi nom="Keyingi hafta" glif="chevron-right" onPress={() => haftaga(1)} />
      </View>
      <View style={uslub.lenta} onLayout={(h: LayoutChangeEvent) => onEni(h.nativeEvent.layout.width)}>
        {qadam > 0 && (
          <ScrollView
            ref={lenta}
            horizontal
            nestedScrollEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            {...surishda}
          >
            <View style={{ width: oraliq.soni * qadam - LENTA_GAP, height: BOYI }}>
              {kataklar.slice(birinchi, birinchi + 7 * CHIZILADIGAN_HAFTA).map((katak, i) => (
                <Kun
                  key={katak.sana}
                  katak={katak}
                  chap={(birinchi + i) * qadam}
                  eni={chipEni(eni)}
                  oqiladi={katak.sana >= hafta && katak.sana < kunQosh(hafta, OQILADIGAN_KUN)}
                  tanlangan={katak.sana === tanlangan}
                  urgu={tanlangan == null ? katak.bugunmi : katak.sana === tanlangan}
                  onKun={onKun}
                />
              ))}
            </View>
          </ScrollView>
        )}
      </View>
    </View>
  );
}

interface TugmaProps {
  nom: string;
  glif: "chevron-left" | "chevron-right";
  onPress: () => void;
}

function HaftaTugmasi({ nom, glif, onPress }: TugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={nom}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
    >
      <Glif nom={glif} olcham={26} rang={r.matn2} />
    </Pressable>
  );
}

interface KunProps {
  katak: KunKatagi;
  chap: number;
  eni: number;
  /** Open to screen readers. */
  oqiladi: boolean;
  tanlangan: boolean;
  /** The chosen day, or today while none is. */
  urgu: boolean;
  onKun: (sana: SanaKalit) => void;
}

function Kun({ katak, chap, eni, oqiladi, tanlangan, urgu, onKun }: KunProps) {
  const { r } = useTema();
  const { sana, kunNomi, raqam, jojaKuni, ochiq, nuqtalar, qizil, bugunmi } = katak;
  const ikkinchi = urgu ? r.karta : r.matn2;
  const nuqta = urgu ? r.karta : qizil ? r.yomon : r.ustun;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={[`${kunNomi} ${raqam}`, jojaKuni, `${ochiq} vazifa`].filter(Boolean).join(", ")}
      aria-selected={tanlangan}
      aria-hidden={!oqiladi}
      tabIndex={oqiladi ? 0 : -1}
      hitSlop={{ left: LENTA_GAP / 2, right: LENTA_GAP / 2 }}
      onPress={() => onKun(sana)}
      style={[
        uslub.kun,
        {
          left: chap,
          width: eni,
          backgroundColor: urgu ? r.urgu : r.karta,
          borderColor: urgu || bugunmi ? r.urgu : r.chiziq,
        },
      ]}
    >
      <Text maxFontSizeMultiplier={1.15} style={[uslub.kunNomi, { color: ikkinchi }]}>
        {kunNomi}
      </Text>
      <Text maxFontSizeMultiplier={1.15} style={[uslub.raqam, { color: urgu ? r.karta : r.matn }]}>
        {raqam}
      </Text>
      <Text maxFontSizeMultiplier={1.15} style={[uslub.jojaKuni, { color: ikkinchi }]}>
        {jojaKuni ?? " "}
      </Text>
      <View style={uslub.nuqtalar}>
        {Array.from({ length: nuqtalar }, (_, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: equal dots
          <View key={i} style={[uslub.nuqta, { backgroundColor: nuqta }]} />
        ))}
      </View>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  bosh: { flexDirection: "row", alignItems: "center" },
  oy: { flex: 1, fontSize: 17, fontWeight: "700" },
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  lenta: { height: BOYI },
  kun: {
    position: "absolute",
    height: BOYI,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  kunNomi: { fontSize: 12, lineHeight: 15, fontWeight: "600" },
  raqam: { fontSize: 20, lineHeight: 24, fontWeight: "700", fontVariant: ["tabular-nums"] },
  jojaKuni: { fontSize: 11, lineHeight: 14 },
  nuqtalar: { flexDirection: "row", gap: 3, height: 6, marginTop: masofa.xs / 2 },
  nuqta: { width: 6, height: 6, borderRadius: 3 },
});
