/*
 * Shows a row of slides as a pager, with arrow buttons and dots above it that follow the slide on
 * show. The measured width comes first: until it is known no ScrollView is drawn, and afterwards
 * each slide is that wide. A press moves the scroller and the index together, while a swipe
 * changes the index only once it has settled. Scroll events write to a ref, so they cause no
 * redraw; only a new index, width, height or lock does. The scroller takes the measured height of
 * the current slide.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Platform, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { vaqt } from "@/platform/vaqt";
import { SurishQulfi } from "@/ui/charts/surishQulfi";
import { sahifaIndeksi } from "@/ui/charts/tanlov";
import { ENG_KICHIK_BOSISH, maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const k = maketOlcham.karusel;
const NUQTA_SLOP = 10;
/** A browser doesn't say when a swipe has ended: it has when nothing moved for so long. */
const TINCH_MS = 120;

/**
 * Both lists go by the same index. The names also serve as keys of slides and dots, so they must
 * be distinct and as many as the slides.
 */
interface Props {
  slaydlar: readonly ReactNode[];
  /** Spoken names of their dots. */
  nomlar: readonly string[];
}

/** Slides side by side, one at a time and as high as the one on show. */
export function Karusel({ slaydlar, nomlar }: Props) {
  const soni = slaydlar.length;
  const [eni, setEni] = useState(0);
  const [indeks, setIndeks] = useState(0);
  // Measured heights by slide index. A slide not yet measured gives undefined, which leaves the
  // scroller without a fixed height.
  const [boylar, setBoylar] = useState<Readonly<Record<number, number>>>({});
  // SurishQulfi gets the setter, so what lies inside it can stop the paging while it handles a
  // drag itself.
  const [qulf, setQulf] = useState(false);
  const yol = useRef<ScrollView>(null);
  // What a scroll changes without a redraw
  const joy = useRef({ indeks: 0, eni: 0, siljish: 0, suryapti: false, tinch: () => {} });
  // The ref is read at unmount and not before, so it is the latest timer that gets cancelled.
  useEffect(() => () => joy.current.tinch(), []);

  // The ref is for handlers that run before the next redraw, the state for drawing; they must
  // change together.
  const korsat = (i: number) => {
    joy.current.indeks = i;
    setIndeks(i);
  };
  const ot = (i: number) => {
    // With 3 slides, 5 becomes 2 and -1 becomes 0. With none it is 0.
    const manzil = Math.max(0, Math.min(soni - 1, i));
    yol.current?.scrollTo({ x: manzil * eni, animated: true });
    korsat(manzil);
  };
  const toxtadi = () => {
    // Cleared first, so that the layout change caused by a new height may align the page again.
    joy.current.suryapti = false;
    korsat(sahifaIndeksi(joy.current.siljish, joy.current.eni, soni));
  };
  const surildi = (siljish: number) => {
    joy.current.siljish = siljish;
    // Elsewhere the end-of-drag and end-of-momentum events tell when it has stopped.
    if (Platform.OS !== "web") return;
    // Each event puts the end off again: toxtadi runs only after the last one.
    joy.current.tinch();
    joy.current.tinch = vaqt.taymer(toxtadi, TINCH_MS);
  };
  /** Slides that grow or shrink, or another width, never leave it between two pages. */
  const tekisla = () => {
    const { eni: keng, indeks: i, siljish, suryapti } = joy.current;
    // With slide 2 at 800 and the width going from 400 to 700, the target is 1400, so it jumps
    // there. A difference of up to 1 is taken as rounding, and a drag in progress is left alone.
    if (keng <= 0 || suryapti || Math.abs(siljish - i * keng) <= 1) return;
    // Set at once, so a second layout event before the scroll event finds nothing left to do.
    joy.current.siljish = i * keng;
    yol.current?.scrollTo({ x: i * keng, animated: false });
  };

  return (
    <View
      onLayout={(e) => {
        joy.current.eni = e.nativeEvent.layout.width;
        setEni(e.nativeEvent.layout.width);
      }}
      style={uslub.ustun}
    >
      <View style={uslub.bosh}>
        <Tugma nom="Oldingi" belgi="‹" ochiq={indeks > 0} onPress={() => ot(indeks - 1)} />
        <Nuqtalar nomlar={nomlar} indeks={indeks} onTanla={ot} />
        <Tugma nom="Keyingi" belgi="›" ochiq={indeks < soni - 1} onPress={() => ot(indeks + 1)} />
      </View>
      {eni > 0 && (
        <SurishQulfi value={setQulf}>
          <ScrollView
            ref={yol}
            horizontal
            pagingEnabled
            scrollEnabled={!qulf}
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={(e) => surildi(e.nativeEvent.contentOffset.x)}
            onScrollBeginDrag={() => {
              // Holds tekisla back during the swipe. It also marks the swipe for
              // onMomentumScrollEnd, which skips the scroll started by ot, as the index is set
              // there already. A drag let go with no sideways speed settles at once.
              joy.current.suryapti = true;
            }}
            onMomentumScrollEnd={() => joy.current.suryapti && toxtadi()}
            onScrollEndDrag={(e) => !e.nativeEvent.velocity?.x && toxtadi()}
            onLayout={tekisla}
            onContentSizeChange={tekisla}
            style={{ height: boylar[indeks] }}
            contentContainerStyle={uslub.ichi}
          >
            {slaydlar.map((slayd, i) => (
              <View
                key={nomlar[i]}
                onLayout={(e) => {
                  const boy = Math.round(e.nativeEvent.layout.height);
                  // Returning the same object for an unchanged height spares a redraw, and so a
                  // possible loop of layouts.
                  setBoylar((oldin) => (oldin[i] === boy ? oldin : { ...oldin, [i]: boy }));
                  tekisla();
                }}
                style={[uslub.slayd, { width: eni }]}
              >
                {slayd}
              </View>
            ))}
          </ScrollView>
        </SurishQulfi>
      )}
    </View>
  );
}

interface TugmaProps {
  nom: string;
  belgi: string;
  ochiq: boolean;
  onPress: () => void;
}

/**
 * The hit area grows evenly to the smallest allowed size: a button of 32 under a minimum of 48
 * would get 8 on each side.
 */
function Tugma({ nom, belgi, ochiq, onPress }: TugmaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom}
      disabled={!ochiq}
      hitSlop={(ENG_KICHIK_BOSISH - k.tugma) / 2}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tugma,
        { backgroundColor: r.karta, borderColor: r.chiziq },
        !ochiq && uslub.ochiqmas,
        pressed && u.bosilgan,
      ]}
    >
      <Text style={{ fontSize: k.glif, lineHeight: k.glif + 2, color: r.matn }}>{belgi}</Text>
    </Pressable>
  );
}

function Nuqtalar({
  nomlar,
  indeks,
  onTanla,
}: {
  nomlar: readonly string[];
  indeks: number;
  onTanla: (i: number) => void;
}) {
  const { r } = useTema();
  return (
    <View accessibilityRole="tablist" style={uslub.nuqtalar}>
      {nomlar.map((nom, i) => (
        <Pressable
          key={nom}
          accessibilityRole="tab"
          accessibilityLabel={nom}
          aria-selected={i === indeks}
          hitSlop={NUQTA_SLOP}
          onPress={() => onTanla(i)}
          style={[
            uslub.nuqta,
            i === indeks
              ? { backgroundColor: r.urgu, transform: [{ scale: k.faolMasshtab }] }
              : { backgroundColor: r.chiziq },
          ]}
        />
      ))}
    </View>
  );
}

/**
 * In ichi, flex-start keeps slides from stretching to the tallest one; their measured heights
 * would otherwise all be the same.
 */
const uslub = StyleSheet.create({
  ustun: { alignSelf: "stretch", gap: oraliq.md },
  bosh: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: k.boshOraliq },
  tugma: {
    width: k.tugma,
    height: k.tugma,
    borderRadius: k.tugma / 2,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  ochiqmas: { opacity: k.ochiqShaffof },
  nuqtalar: { flexDirection: "row", gap: k.nuqtaOraliq },
  nuqta: { width: k.nuqta, height: k.nuqta, borderRadius: k.nuqta / 2 },
  ichi: { alignItems: "flex-start" },
  slayd: { gap: oraliq.md },
});
