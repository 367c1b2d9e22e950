import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { fokusdagiMaydon, useFokusniKorsat, useKlaviatura } from "@/ui/keyboard/klaviatura";
import { useQulfUslubi } from "@/ui/keyboard/qulf";
import { useJoySiljishi } from "@/ui/nav/nav";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { sigdirish } from "@/ui/theme/tokenlar";
import { sahifaKoeffitsiyenti, sahifaSigdimi, sigdirBoshi, sigdirQadami } from "./sigdirish";
import { ZichlikKonteksti } from "./zichlik";

interface Props {
  children?: ReactNode;
  zich?: boolean;
  /** As for `KlaviaturaScroll`. */
  qulfsiz?: boolean;
}

/**
 * Shows a page whole: with dense forms and a slightly smaller scale where that is enough, else at full size and
 * scrolling. While the user types nothing changes size.
 */
export function Sigdir({ children, zich = false, qulfsiz = false }: Props) {
  const [holat, setHolat] = useState(() => sigdirBoshi(zich));
  const klaviatura = useKlaviatura();
  const qulf = useQulfUslubi();
  const [fokusda, setFokusda] = useState(false);
  const yozmoqda = klaviatura.ochiq || fokusda;

  const ramka = useRef<View>(null);
  const mazmun = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const siljish = useRef(0);
  const korsat = useFokusniKorsat(
    (tepa) => scroll.current?.scrollTo({ y: tepa, animated: true }),
    ramka,
    siljish,
    klaviatura,
  );
  const joyi = useJoySiljishi((y) => scroll.current?.scrollTo({ y, animated: false }));

  const fokusniOqi = () => setFokusda(fokusdagiMaydon() != null);
  const olcha = () => {
    if (!ramka.current || !mazmun.current) return;
    const joy = { w: ramka.current.offsetWidth, h: ramka.current.offsetHeight };
    if (joy.w === 0 || joy.h === 0) return; // Not laid out yet, or hidden
    const olchov = { joy, mazmunH: mazmun.current.offsetHeight, k: holat.k, zich: holat.zich, yozmoqda };
    setHolat((h) => sigdirQadami(h, olchov));
  };
  // Measured before the drawing reaches the screen, so that the steps of the fitting are never seen. Layout
  // events tell of the changes further down, which don't draw this component again.
  useLayoutEffect(() => {
    fokusniOqi();
    olcha();
  });

  useQaytish(klaviatura.ochiq, scroll, siljish);

  const { joy } = holat;
  const mazmunH = holat.mazmun?.mazmunH ?? null;
  const { k, aylanadi } = sahifaKoeffitsiyenti(holat.k, sigdirish.kMin, zich);
  const sigadi = sahifaSigdimi({ joyH: joy?.h ?? null, mazmunH, k, aylanadi, klaviatura: yozmoqda });
  const boyi = mazmunH == null ? undefined : mazmunH * k;

  return (
    <View
      ref={ramka}
      style={[uslub.toliq, !holat.tayyor && uslub.korinmas]}
      onLayout={() => {
        if (klaviatura.ochiq) korsat();
        olcha();
      }}
      onFocus={fokusniOqi}
      onBlur={fokusniOqi}
    >
      <ScrollView
        ref={scroll}
        style={uslub.toliq}
        scrollEnabled={!sigadi}
        bounces={!sigadi}
        overScrollMode={sigadi ? "never" : "always"}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        contentContainerStyle={!qulfsiz && qulf}
        onContentSizeChange={joyi.onContentSizeChange}
        onScroll={(hodisa) => {
          siljish.current = hodisa.nativeEvent.contentOffset.y;
          joyi.onScroll(hodisa);
        }}
      >
        <View
          style={
            joy && boyi !== undefined
              ? { width: joy.w, height: sigadi ? Math.min(boyi, joy.h) : boyi }
              : uslub.eni
          }
        >
          <View
            ref={mazmun}
            onLayout={olcha}
            style={
              joy && [
                uslub.mazmun,
                { width: joy.w / k },
                k < 1 && { transform: [{ scale: k }], transformOrigin: "left top" },
              ]
            }
          >
            <ZichlikKonteksti value={holat.zich}>
              <FokusKonteksti value={korsat}>{children}</FokusKonteksti>
            </ZichlikKonteksti>
          </View>
        </View>
      </ScrollView>
    </View>
  );
}

/** A page that was scrolled for the keyboard's sake goes back to its top when the keyboard closes. */
function useQaytish(ochiq: boolean, scroll: RefObject<ScrollView | null>, siljish: RefObject<number>) {
  const saqlangan = useRef<number | null>(null);
  useEffect(() => {
    if (ochiq) {
      saqlangan.current = siljish.current;
      return;
    }
    const oldin = saqlangan.current;
    saqlangan.current = null;
    if (oldin != null && Math.abs(siljish.current - oldin) >= 1)
      scroll.current?.scrollTo({ y: 0, animated: true });
  }, [ochiq, scroll, siljish]);
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  korinmas: { opacity: 0 },
  eni: { width: "100%" },
  mazmun: { position: "absolute", left: 0, top: 0 },
});
