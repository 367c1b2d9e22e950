/*
 * Lets a page be pulled down to load its data again, uncovering an egg behind it. One controller,
 * made once per mount, owns the gesture and moves a shared animated offset; React state only says
 * whether the egg is mounted. A pull that went far enough holds the page open until the load ends,
 * and any other slides straight back. The same controller goes to the children through context, so
 * scroll views inside can block a pull.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, PanResponder, StyleSheet, View } from "react-native";
import { tarmoqKorinishOflaynmi } from "@/data/net/tarmoq";
import { NATIV_HARAKAT, useHarakatQiymati } from "@/ui/theme/harakat";
import { qaytishEgri } from "./egri";
import { TORTISH_CHAYQAL_MS } from "./kadrlar";
import { TORTISH_TUXUM, TORTISH_YOY } from "./olchamlar";
import { tuxumQaytaYon } from "./signallar";
import { TuxumRasmi, useChayqalish } from "./TuxumRasmi";
import {
  TORTISH_KORINISH_YOL,
  TORTISH_QAYTISH_MS,
  TORTISH_USHLASH,
  TORTISH_ZONA_H,
  tortishBoshlandimi,
  tortishSiljishi,
  tortishYangilasinmi,
  tortishZonaShaffofligi,
} from "./tortish";
import { tortishKutish } from "./tortishKutish";
import { TortishKonteksti } from "./tortishScroll";

interface Props {
  /** Loads the page's data again; tells of a failure only through its promise. */
  tortish: () => Promise<unknown>;
  children: ReactNode;
}

/** Pull-to-refresh for a page body that doesn't scroll as a whole. A scroll view in it takes `useTortishScroll`. */
export function TortishQobiq({ tortish, children }: Props) {
  const [zona, setZona] = useState(false);
  const siljish = useHarakatQiymati(0);
  // The initializer runs once, so the gesture's flags and handlers survive each render.
  const [boshqaruv] = useState(() => tortishBoshqaruvi(siljish, setZona));
  // The controller would otherwise keep calling the `tortish` of the first render.
  useEffect(() => boshqaruv.yangilaQoy(tortish), [boshqaruv, tortish]);
  return (
    <View style={uslub.toliq} {...boshqaruv.panHandlers}>
      {zona && <TortishZona siljish={siljish} />}
      <Animated.View style={[uslub.toliq, { transform: [{ translateY: siljish }] }]}>
        <TortishKonteksti value={boshqaruv}>{children}</TortishKonteksti>
      </Animated.View>
    </View>
  );
}

/** The eggs on the page answer a refresh that found no network. */
function qaytaYon() {
  if (tarmoqKorinishOflaynmi()) tuxumQaytaYon();
}

function tortishBoshqaruvi(siljish: Animated.Value, setZona: (bor: boolean) => void) {
  let yangila: Props["tortish"] = () => Promise.resolve();
  // True from the start of a pull until the page has slid back, so a second pull can't begin
  // during a load.
  let band = false;
  // The last offset as a plain number, since an Animated.Value has no public synchronous read.
  let oxirgi = 0;
  // Those that have reported being scrolled, by identity: a repeated report counts once, and a
  // pull may start only when the set is empty.
  const surilganlar = new Set<object>();

  const sirpan = (toValue: number, keyin?: () => void) =>
    Animated.timing(siljish, {
      toValue,
      duration: TORTISH_QAYTISH_MS,
      easing: qaytishEgri,
      useNativeDriver: NATIV_HARAKAT,
    }).start(keyin);
  // Everything is reset after the slide, not before it, so the egg stays mounted while the page
  // still uncovers it. `keyin` comes last.
  const yop = (keyin?: () => void) =>
    sirpan(0, () => {
      oxirgi = 0;
      band = false;
      setZona(false);
      keyin?.();
    });

  const { panHandlers } = PanResponder.create({
    // Asked in the capture phase, before the children, so a pull that begins on a button or a list
    // still reaches the page.
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
      !band && surilganlar.size === 0 && tortishBoshlandimi(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant() {
      band = true;
      setZona(true);
    },
    onPanResponderMove(_, { dy }) {
      oxirgi = tortishSiljishi(dy);
      siljish.setValue(oxirgi);
    },
    async onPanResponderRelease() {
      if (!tortishYangilasinmi(oxirgi)) return yop();
      sirpan(TORTISH_USHLASH);
      // The page rests at TORTISH_USHLASH meanwhile. Only once this resolves does `yop` release
      // `band`, so the wait must not reject.
      await tortishKutish(yangila);
      yop(qaytaYon);
    },
    onPanResponderTerminate: () => yop(),
  });
  return {
    panHandlers,
    belgila(kim: object, surilgan: boolean) {
      if (surilgan) surilganlar.add(kim);
      else surilganlar.delete(kim);
    },
    yangilaQoy(ish: Props["tortish"]) {
      yangila = ish;
    },
    // Loads without a gesture, leaving the offset and the egg alone. Inside, `yangila` is the
    // variable above, not this method.
    async yangila() {
      await tortishKutish(yangila);
      qaytaYon();
    },
  };
}

/**
 * The egg starts where the arcs end, so the two stack without overlapping.
 */
const ZONA_TUXUM = { ...TORTISH_TUXUM, x: 0, y: TORTISH_YOY.h };
const ZONA_KORINISHI = [0, TORTISH_KORINISH_YOL];
/**
 * Centres the arcs over the egg: widths of 40 and 20 give an x of 10, and arcs wider than the egg
 * get a negative one.
 */
const ZONA_YOY = { ...TORTISH_YOY, x: (TORTISH_TUXUM.w - TORTISH_YOY.w) / 2, y: 0 };

/** The egg that a pull uncovers. */
export function TortishZona({ siljish }: { siljish: Animated.Value }) {
  const chayqalish = useChayqalish(TORTISH_CHAYQAL_MS);
  // Built once from the two ends of the range; between them opacity runs in a straight line with
  // the pull, and beyond them it stays put.
  const [opacity] = useState(() =>
    siljish.interpolate({
      inputRange: ZONA_KORINISHI,
      outputRange: ZONA_KORINISHI.map(tortishZonaShaffofligi),
      extrapolate: "clamp",
    }),
  );
  return (
    <Animated.View accessible role="progressbar" aria-label="Yangilanmoqda" style={[uslub.zona, { opacity }]}>
      <View style={uslub.zonaIchi}>
        <TuxumRasmi tuxum={ZONA_TUXUM} yoy={ZONA_YOY} {...chayqalish} />
      </View>
    </Animated.View>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  zona: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: TORTISH_ZONA_H,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  zonaIchi: { width: TORTISH_TUXUM.w, height: TORTISH_YOY.h + TORTISH_TUXUM.h },
});
