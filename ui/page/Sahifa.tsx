import { createRef, type ReactNode, useState } from "react";
import { Animated, RefreshControl, StyleSheet, View } from "react-native";
import { useIlovaYoki } from "@/data/today/ilova";
import { TortishQobiq } from "@/ui/egg/TortishQobiq";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { useQulfUslubi } from "@/ui/keyboard/qulf";
import { useNavHolati, useSarlavhaQoy } from "@/ui/nav/nav";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { davrsizmi } from "@/ui/nav/toplamlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { kundalik, oraliq } from "@/ui/theme/tokenlar";
import { AylanishKonteksti, type SahifaAylanishi, useSahifaAylanish } from "./aylanish";
import { IchiQobiq } from "./IchiQobiq";
import { SahifaBoshi } from "./SahifaBoshi";
import { SahifaScrolli } from "./SahifaScrolli";
import { Ostki, SarlavhaQatori } from "./SarlavhaQatori";
import { Sigdir } from "./Sigdir";
import type { SahifaProps } from "./turlar";

/** The frame of every screen: header, title, body and the call to action, all above the keyboard. */
export function Sahifa(sahifa: SahifaProps) {
  const {
    ichki,
    ostki,
    kattaSarlavha,
    scroll = true,
    ixcham,
    kundalikMaket,
    brendsiz,
    children,
    cta,
  } = sahifa;
  const { u } = useTema();
  const qulf = useQulfUslubi();
  const { joriy, tab } = useNavHolati();
  useSarlavhaQoy(sahifa.sarlavha);
  const pastkiBoshliq = usePastkiBoshliq();
  const [aylanish] = useState<SahifaAylanishi>(() => ({ y: new Animated.Value(0), mazmun: createRef() }));

  const header = sahifa.header ?? (ichki ? "markaz" : "xojalik");
  const chipli = !sahifa.kunChipiYoq && !davrsizmi(joriy, tab);
  const ctaBor = Boolean(cta);
  const gap = kundalikMaket ? kundalik.sarlavhaOraliq : ixcham ? oraliq.sm : undefined;

  return (
    <KlaviaturaQobiq>
      <SahifaBoshi {...sahifa} header={header} chipli={chipli} aylanish={aylanish} />
      <Tana {...sahifa} aylanish={aylanish} past={ctaBor ? 0 : pastkiBoshliq}>
        <IchiQobiq
          style={[u.ekranIchi, !scroll && uslub.toliq]}
          gap={gap}
          yon={kundalikMaket ? kundalik.yon : undefined}
        >
          <SarlavhaQatori {...sahifa} header={header} chipli={chipli} />
          {ostki && <Ostki matn={ostki} katta={kattaSarlavha} />}
          {brendsiz ? (
            <IchiQobiq style={qulf} gap={gap}>
              {children}
            </IchiQobiq>
          ) : (
            children
          )}
          {kundalikMaket && scroll && <DemoIzohi />}
        </IchiQobiq>
      </Tana>
      {ctaBor && (
        <CtaJoyi yopishgan={sahifa.ctaYopishgan} past={pastkiBoshliq}>
          {cta}
        </CtaJoyi>
      )}
    </KlaviaturaQobiq>
  );
}

type TanaProps = SahifaProps & { aylanish: SahifaAylanishi; past: number };

/** Fits the screen, scrolls at full size, or leaves the scrolling to a list inside. */
function Tana(sahifa: TanaProps) {
  const { scroll = true, oddiyScroll, zich, brendsiz, yangilash, tortish, aylanish, past, children } = sahifa;
  const { r } = useTema();
  const joy = { paddingBottom: past };
  if (!scroll)
    return (
      <View style={[uslub.toliq, joy]}>
        {tortish ? <TortishQobiq tortish={tortish}>{children}</TortishQobiq> : children}
      </View>
    );
  if (!oddiyScroll)
    return (
      <View style={[uslub.toliq, joy]}>
        <Sigdir zich={zich} qulfsiz={brendsiz}>
          {children}
        </Sigdir>
      </View>
    );
  return (
    <SahifaScrolli
      y={aylanish.y}
      qulfsiz={brendsiz}
      contentContainerStyle={joy}
      refreshControl={
        yangilash && (
          <RefreshControl
            refreshing={yangilash.band}
            onRefresh={yangilash.onYangila}
            colors={[r.urgu]}
            tintColor={r.urgu}
          />
        )
      }
    >
      <AylanishKonteksti value={aylanish}>
        <Mazmun>{children}</Mazmun>
      </AylanishKonteksti>
    </SahifaScrolli>
  );
}

function Mazmun({ children }: { children: ReactNode }) {
  return <View ref={useSahifaAylanish()?.mazmun}>{children}</View>;
}

function CtaJoyi({ yopishgan, past, children }: { yopishgan?: boolean; past: number; children: ReactNode }) {
  const { r } = useTema();
  return (
    <View
      style={[
        uslub.cta,
        { paddingBottom: oraliq.sm + past },
        yopishgan && { backgroundColor: r.karta, borderTopWidth: 1, borderTopColor: r.chiziq },
      ]}
    >
      {children}
    </View>
  );
}

function DemoIzohi() {
  const { u } = useTema();
  if (!useIlovaYoki()?.data?.demo) return null;
  return <Text style={[u.izoh, uslub.demo]}>Demo · Namunaviy ma'lumotlar</Text>;
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  cta: { gap: oraliq.sm, paddingHorizontal: oraliq.lg, paddingTop: oraliq.sm },
  demo: { textAlign: "center" },
});
