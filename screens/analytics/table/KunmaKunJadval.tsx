/*
 * Draws the daily table in four parts: a fixed corner and the headings on top, the column of days
 * and the scrolled figures below. Both lower lists use the same `qatorlar`, and the headings and
 * figures the same `ustunlar`, which keeps rows and columns in line. Sideways scrolling writes to
 * `x`, and the headings move by its negative. The page's own scroll drives `siljish`, which pushes
 * the heading row down so that it stays in view.
 */
import { useId, useMemo, useState } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "react-native-svg";
import { JADVAL_GURUHLARI, type KunJadvalModeli } from "@/data/analytics/kunJadvali";
import { svgId } from "@/ui/charts/yollar";
import { useSahifaAylanish } from "@/ui/page/aylanish";
import { useMazmunTepasi } from "@/ui/page/mazmunTepasi";
import { OynaliQatorlar, useQatorShkalasi } from "@/ui/page/OynaliQatorlar";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { Kataklar, KunKatagi, type Qator, type Ustun, ustunlari } from "./jadvalKataklari";

const o = maketOlcham.jadval;
/** The second line of the headings is higher by so much. */
const NOM_QOSHIMCHA = 7;

/** All sections day by day. The days stay at the left and the headings at the top while the rest moves. */
export function KunmaKunJadval({ jadval }: { jadval: KunJadvalModeli }) {
  const { r, u } = useTema();
  const shkala = useQatorShkalasi();
  // The initialiser makes one animated value for the life of the table. A new one on each render
  // would break the link between the scrolled figures and the headings.
  const [x] = useState(() => new Animated.Value(0));
  // Finding the widths goes over all figures of all rows, so it is repeated only when the table or
  // the text scale changes.
  const ustunlar = useMemo(() => ustunlari(jadval, shkala), [jadval, shkala]);
  // The same total is given to the headings and the figures: columns of 60, 50 and 70 make both
  // 180 wide. If they differed, the headings would drift from their columns.
  const eni = ustunlar.reduce((jami, ustun) => jami + ustun.eni, 0);
  const qatorlar = useMemo((): Qator[] => {
    // Rounded once here for all rows. The border is added to it below, so a row's `boy` is its
    // full height.
    const boy = Math.round(o.qatorH * shkala);
    const kunlar = jadval.qatorlar.map((kun) => ({
      kalit: kun.kalit,
      boy: boy + o.chegara,
      kun,
      katak: kun.katak,
    }));
    // `map` has made a new array, so reversing in place leaves `jadval.qatorlar` as it was. The
    // days come out in the opposite order to the model's, and the totals always close the list,
    // even when there are no days.
    return [...kunlar.reverse(), { kalit: "jami", boy: boy + o.jamiChegara, kun: null, katak: jadval.jami }];
  }, [jadval, shkala]);
  // The height of all rows, borders included, and so the farthest that the headings may travel.
  const boyi = qatorlar.reduce((jami, q) => jami + q.boy, 0);
  // Used for both the corner heading and the column of days; the scrolled parts beside them start
  // at the same edge only while these agree.
  const kunEni = o.kunEni * shkala;
  const { ref, onLayout, tepa } = useMazmunTepasi();
  const y = useSahifaAylanish()?.y;
  // The headings stay put until the page has scrolled to `tepa`, then follow it one to one, and
  // stop after the height of the rows. With `tepa` 200 and `boyi` 900, a scroll of 150 gives 0,
  // 500 gives 300 and 1200 gives 900. Without a scroll value or a measured top the shift is 0.
  const siljish =
    y && tepa != null
      ? y.interpolate({ inputRange: [tepa, tepa + boyi], outputRange: [0, boyi], extrapolate: "clamp" })
      : 0;
  return (
    <View style={[u.karta, uslub.karta]}>
      <Text accessibilityRole="header" style={[maketMatn("label"), uslub.nom, { color: r.matn2 }]}>
        Kunma-kun
      </Text>
      <View ref={ref} onLayout={onLayout} collapsable={false}>
        <Animated.View
          style={[uslub.bosh, { backgroundColor: r.karta, transform: [{ translateY: siljish }] }]}
        >
          <View style={[uslub.kunBoshi, { width: kunEni }]}>
            <Text style={[maketMatn("jadvalTh"), { color: r.matn2 }]}>Kun</Text>
          </View>
          <View style={uslub.qirqim}>
            <Animated.View style={{ width: eni, transform: [{ translateX: Animated.multiply(x, -1) }] }}>
              <Sarlavhalar ustunlar={ustunlar} />
            </Animated.View>
            <KunSoyasi />
          </View>
        </Animated.View>
        <View style={uslub.tana}>
          <View style={{ width: kunEni }}>
            <OynaliQatorlar qatorlar={qatorlar} chiz={(i) => <KunKatagi q={qatorlar[i]!} />} />
          </View>
          <View style={uslub.qirqim}>
            <Animated.ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              scrollEventThrottle={16}
              onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
                useNativeDriver: Platform.OS !== "web",
              })}
            >
              <View style={{ width: eni }}>
                <OynaliQatorlar
                  qatorlar={qatorlar}
                  chiz={(i) => <Kataklar q={qatorlar[i]!} ustunlar={ustunlar} />}
                />
              </View>
            </Animated.ScrollView>
            <KunSoyasi />
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * Two rows of headings: groups above, their columns below. A group's width is the sum of its
 * columns' widths, so columns of 60 and 50 stand under a heading of 110. Both rows must go by the
 * same `ustunlar` as the figures.
 */
function Sarlavhalar({ ustunlar }: { ustunlar: readonly Ustun[] }) {
  const { r } = useTema();
  return (
    <>
      <View style={uslub.guruhlar}>
        {JADVAL_GURUHLARI.map(({ kalit, nom, birlik }) => (
          <View
            key={kalit}
            style={[
              uslub.guruh,
              { borderLeftColor: r.chiziq },
              {
                width: ustunlar
                  .filter((ustun) => ustun.guruh === kalit)
                  .reduce((jami, { eni }) => jami + eni, 0),
              },
            ]}
          >
            <Text {...BITTA_QATOR} style={[maketMatn("jadvalGuruh"), { color: r.matn }]}>
              {nom}
              {birlik !== "" && (
                <Text style={[maketMatn("jadvalBirlik"), { color: r.matn2 }]}>{` ${birlik}`}</Text>
              )}
            </Text>
          </View>
        ))}
      </View>
      <View style={uslub.nomlar}>
        {ustunlar.map(({ kalit, normami, birinchi, eni }) => (
          <View
            key={kalit}
            style={[uslub.ustunNomi, { width: eni }, birinchi && [uslub.chap, { borderLeftColor: r.chiziq }]]}
          >
            <Text {...BITTA_QATOR} style={[maketMatn("jadvalTh"), { color: r.matn2 }]}>
              {normami ? "Norma" : "Ferma"}
            </Text>
          </View>
        ))}
      </View>
    </>
  );
}

/** What is scrolled sideways passes under the days. */
function KunSoyasi() {
  // The shade is drawn twice in the table, beside the headings and beside the rows. Each one needs
  // its own gradient id, because `url(#…)` finds a gradient by id and on the web ids are shared by
  // the whole page.
  const id = svgId(useId(), "ks");
  return (
    <View style={uslub.soya}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1={0} y1={0} x2={1} y2={0}>
            <Stop offset={0} stopColor={o.kunSoyaRang} stopOpacity={o.kunSoyaShaffof} />
            <Stop offset={1} stopColor={o.kunSoyaRang} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

/**
 * `bosh` needs its `zIndex` because the rows come later in the tree and would otherwise be painted
 * over the shifted headings. `qirqim` cuts off what slides under the days. `soya` lies over the
 * scrolled part, so it lets touches through.
 */
const uslub = StyleSheet.create({
  karta: { paddingHorizontal: 0, paddingVertical: 0, paddingTop: o.qutiPadTepa, gap: o.qutiGap },
  nom: { paddingHorizontal: o.kunPadChap },
  bosh: { zIndex: 1, flexDirection: "row" },
  kunBoshi: { justifyContent: "flex-end", paddingLeft: o.kunPadChap, paddingBottom: o.padV },
  qirqim: { flex: 1, overflow: "hidden" },
  guruhlar: { flexDirection: "row", minHeight: o.qatorH / 2 },
  guruh: { alignItems: "center", justifyContent: "center", borderLeftWidth: o.chegara },
  nomlar: { flexDirection: "row", minHeight: o.qatorH / 2 + NOM_QOSHIMCHA },
  ustunNomi: {
    alignItems: "flex-end",
    justifyContent: "flex-end",
    paddingHorizontal: o.padH,
    paddingBottom: o.padV,
  },
  chap: { borderLeftWidth: o.chegara },
  tana: { flexDirection: "row" },
  soya: { position: "absolute", left: 0, top: 0, bottom: 0, width: o.kunSoya, pointerEvents: "none" },
});
