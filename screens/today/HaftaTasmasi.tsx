import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { haftaBoshi, haftaOyi, type KunKatagi } from "@/data/tasks/tasma";
import { kunFarqi, kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { Glif } from "@/ui/kit/Glif";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq as masofa, radius } from "@/ui/theme/tokenlar";
import {
  boshlangichOfset,
  boshlangichOraliq,
  chipEni,
  fokusOfseti,
  haftaSiljishOfseti,
  kengaytir,
  kengaytirish,
  koringanKunlar,
  kunQadami,
  LENTA_GAP,
  lentaOyi,
  type Osgan,
  oraliqniQamra,
} from "./lentaOynasi";

interface Props {
  bugun: SanaKalit;
  /** The chips of a run of days. */
  kataklarHisob: (bosh: SanaKalit, soni: number) => KunKatagi[];
  tanlangan: SanaKalit | null;
  /** Asks for a day to be brought into view; a new object asks again. */
  fokus: { sana: SanaKalit } | null;
  onKun: (sana: SanaKalit) => void;
}

interface Joy {
  x: number;
  /** Where the strip is gliding to. */
  maqsad: number | null;
  /** The step for which `x` holds; 0 before the first drawing. */
  qadam: number;
  /** Days that have been added on the left and not yet made up for. */
  siljish: number;
  /** One growth at a time. */
  osmoqda: boolean;
  /** The day to be shown once the window has grown. */
  fokus: SanaKalit | null;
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
  const [eni, setEni] = useState(0);
  const [oraliq, setOraliq] = useState(() => boshlangichOraliq(bugun));
  const [oy, setOy] = useState(() => haftaOyi(haftaBoshi(bugun)));
  const [hafta, setHafta] = useState(() => haftaBoshi(bugun));
  const lenta = useRef<ScrollView>(null);
  // What scrolling needs to know at once, and no drawing reads
  const joy = useRef<Joy>({ x: 0, maqsad: null, qadam: 0, siljish: 0, osmoqda: false, fokus: null });
  const qadam = eni > 0 ? kunQadami(eni) : 0;

  const sur = (x: number, animated: boolean) => {
    const sirgal = animated && !kamHarakatmi();
    joy.current.maqsad = sirgal ? x : null;
    if (!sirgal) joy.current.x = x;
    lenta.current?.scrollTo({ x, animated: sirgal });
  };
  const os = (osgan: Osgan) => {
    joy.current.osmoqda = true;
    joy.current.siljish += osgan.siljish;
    setOraliq(osgan.oraliq);
  };

  const surildi = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const j = joy.current;
    j.x = x;
    if (j.maqsad != null && Math.abs(x - j.maqsad) < 1) j.maqsad = null;
    setOy(lentaOyi(oraliq, x, eni, qadam));
    setHafta(haftaBoshi(kunQosh(oraliq.bosh, koringanKunlar(x, eni, qadam, oraliq.soni).birinchi)));
    const tomon = j.osmoqda ? null : kengaytirish(x, eni, oraliq.soni, qadam);
    if (tomon) os(kengaytir(oraliq, tomon));
  };

  // Before the eye sees the days that were added on the left, the old ones are back in their place
  const joyla = useEffectEvent(() => {
    const j = joy.current;
    if (qadam === 0) return;
    if (j.qadam !== qadam)
      sur(j.qadam ? (j.x / j.qadam) * qadam : boshlangichOfset(bugun, oraliq, qadam), false);
    j.qadam = qadam;
    if (j.siljish === 0) return;
    const { maqsad } = j;
    const surilish = j.siljish * qadam;
    j.siljish = 0;
    sur(j.x + surilish, false);
    if (maqsad != null) sur(maqsad + surilish, true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: both move the days
  useLayoutEffect(() => joyla(), [qadam, oraliq]);

  const kengaydi = () => {
    const j = joy.current;
    // On the phone the first scroll may have come before there was anything to scroll
    if (!j.osmoqda) return sur(j.x, false);
    j.osmoqda = false;
    if (j.fokus != null) sur(fokusOfseti(j.x, j.fokus, oraliq, qadam, eni), true);
    // It may have ended where the days did
    else if (j.maqsad != null) sur(j.maqsad, true);
    j.fokus = null;
  };

  const fokusla = useEffectEvent((kun: SanaKalit) => {
    if (qadam === 0) return;
    const osgan = oraliqniQamra(oraliq, kun);
    if (osgan.oraliq === oraliq) return sur(fokusOfseti(joy.current.x, kun, oraliq, qadam, eni), true);
    joy.current.fokus = kun;
    os(osgan);
  });
  useEffect(() => {
    if (fokus) fokusla(fokus.sana);
  }, [fokus]);

  const haftaga = (yon: -1 | 1) => {
    if (qadam > 0) sur(haftaSiljishOfseti(joy.current.maqsad ?? joy.current.x, yon, qadam), true);
  };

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
      <View style={uslub.lenta} onLayout={(h: LayoutChangeEvent) => setEni(h.nativeEvent.layout.width)}>
        {qadam > 0 && (
          <ScrollView
            ref={lenta}
            horizontal
            nestedScrollEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={surildi}
            onScrollBeginDrag={() => {
              joy.current.maqsad = null;
            }}
            onContentSizeChange={kengaydi}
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
