import { type ReactElement, type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import {
  type FlatListProps,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StatusBar,
  StyleSheet,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { vaqt } from "@/platform/vaqt";
import { KlaviaturaQobiq } from "@/ui/keyboard/KlaviaturaQobiq";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { ekrandaOlcha } from "@/ui/keyboard/olchash";
import { useQulfUslubi } from "@/ui/keyboard/qulf";
import { UZUN_ROYXAT } from "@/ui/kit/uzunRoyxat";
import { useSarlavhaQoy } from "@/ui/nav/nav";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { usePastkiBoshliq } from "@/ui/nav/pastkiBoshliq";
import { SahifaScrolli } from "@/ui/page/SahifaScrolli";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { usePulHolatPaneli } from "./holatPaneli";
import {
  PUL_CTA_KLAVIATURA_ORALIQ,
  PUL_KOMPAKT_SARLAVHA_H,
  pulCtaKlaviaturaBoshliq,
  pulKompaktKorinadimi,
  pulKompaktNomi,
  pulKompaktOrqa,
  pulKompaktOstona,
  pulOynaSiljishi,
} from "./sahifaHisobi";
import { PulSarlavhaNomOlchovi } from "./sarlavhaOlchovi";
import { pulV2O, pulV2Shrift } from "./tokenlar";

type Surilish = NativeSyntheticEvent<NativeScrollEvent>;

/** What a page's own list has to take over from the page. */
export type PulRoyxatXususiyatlari = Pick<
  FlatListProps<unknown>,
  | "style"
  | "windowSize"
  | "maxToRenderPerBatch"
  | "keyboardShouldPersistTaps"
  | "scrollEventThrottle"
  | "onScroll"
  | "contentContainerStyle"
> & { ListHeaderComponent: ReactElement };

export interface PulSahifaProps {
  /** The title, as a rule a PulFormaSarlavha: the page reads the compact header out of its properties. */
  sarlavha?: ReactElement;
  children?: ReactNode;
  /** Main buttons, kept above the keyboard. */
  cta?: ReactNode;
  /** Above the title. */
  ust?: ReactNode;
  /** Draws the body as a virtualised list. */
  royxat?: (xususiyatlar: PulRoyxatXususiyatlari) => ReactNode;
}

/** The frame of every money page. */
export function PulSahifa({ sarlavha, children, cta, ust, royxat }: PulSahifaProps) {
  const { r } = useTema();
  const { top } = useSafeAreaInsets();
  const past = usePastkiBoshliq();
  const kompakt = useKompaktSarlavha(sarlavha);
  const qulf = useQulfUslubi();
  usePulHolatPaneli();
  useSarlavhaQoy(pulKompaktNomi(sarlavha));

  const tanaPasti = { paddingBottom: cta ? 16 : 24 + past };
  const boshi = (
    <>
      {ust}
      {sarlavha && (
        <View onLayout={kompakt.sarlavhaJoyi} style={uslub.sarlavha}>
          <PulSarlavhaNomOlchovi value={kompakt.nomJoyi}>{sarlavha}</PulSarlavhaNomOlchovi>
        </View>
      )}
    </>
  );
  return (
    <KlaviaturaQobiq style={{ backgroundColor: r.pulFon }}>
      {top > 0 && (
        <View
          pointerEvents="none"
          style={[uslub.holatPaneli, { top: -top, height: top, backgroundColor: r.pulFon }]}
        />
      )}
      {royxat ? (
        royxat({
          ...UZUN_ROYXAT,
          style: uslub.toliq,
          keyboardShouldPersistTaps: "handled",
          scrollEventThrottle: 16,
          onScroll: kompakt.onScroll,
          contentContainerStyle: [uslub.yon, tanaPasti],
          ListHeaderComponent: (
            <View style={uslub.royxatBoshi}>
              {boshi}
              {children}
            </View>
          ),
        })
      ) : (
        <SahifaScrolli qulfsiz onScroll={kompakt.onScroll} contentContainerStyle={[uslub.tana, tanaPasti]}>
          {boshi}
          <View style={[uslub.bloklar, qulf]}>{children}</View>
        </SahifaScrolli>
      )}
      {kompakt.korinadi && <KompaktSarlavha sarlavha={sarlavha} />}
      <Amallar past={past}>{cta}</Amallar>
    </KlaviaturaQobiq>
  );
}

/** Follows the scrolling, and draws the page again only when the compact header comes or goes. */
function useKompaktSarlavha(sarlavha: ReactElement | undefined) {
  const joy = useRef({ tepa: 0, past: 0, nom: null as number | null });
  const oxirgi = useRef(false);
  const [korinadi, setKorinadi] = useState(false);
  const nomli = pulKompaktNomi(sarlavha) != null;
  return {
    korinadi: korinadi && nomli,
    sarlavhaJoyi: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      joy.current.tepa = layout.y;
      joy.current.past = layout.y + layout.height;
    },
    nomJoyi: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      joy.current.nom = layout.y;
    },
    onScroll: nomli
      ? ({ nativeEvent: { contentOffset } }: Surilish) => {
          const { tepa, past, nom } = joy.current;
          const yangi = pulKompaktKorinadimi(contentOffset.y, pulKompaktOstona(tepa, past, nom));
          if (yangi === oxirgi.current) return;
          oxirgi.current = yangi;
          setKorinadi(yangi);
        }
      : undefined,
  };
}

/** The title stands in the middle while it fits there; a longer one takes the room on its right, too. */
function KompaktSarlavha({ sarlavha }: { sarlavha: ReactElement | undefined }) {
  const { r } = useTema();
  const orqa = pulKompaktOrqa(sarlavha);
  const [orqaEni, setOrqaEni] = useState(0);
  return (
    <View
      pointerEvents="box-none"
      style={[uslub.kompakt, { backgroundColor: r.pulFon, borderBottomColor: r.pulChiziq }]}
    >
      {orqa && (
        <View
          pointerEvents="box-none"
          onLayout={({ nativeEvent: { layout } }) => setOrqaEni(layout.width)}
          style={uslub.kompaktOrqa}
        >
          <OrqagaTugma tur="orqa" matn={orqa.matn} onPress={orqa.onPress} />
        </View>
      )}
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        style={[pulV2Shrift.bolim, uslub.kompaktNom, { color: r.pulMatn }]}
      >
        {pulKompaktNomi(sarlavha)}
      </Text>
      <View style={[uslub.kompaktOng, { width: orqaEni }]} />
    </View>
  );
}

/** The bottom action area, and nothing without a button in it. */
function Amallar({ past, children }: { past: number; children: ReactNode }) {
  const { r } = useTema();
  const { top } = useSafeAreaInsets();
  const { ochiq, tepa } = useKlaviatura();
  const blok = useRef<View>(null);
  const siljish = pulOynaSiljishi(Platform.OS === "android", top, StatusBar.currentHeight);
  const boshliq = useKlaviaturaOraligi(blok, children && ochiq ? tepa : null, siljish);
  if (!children) return null;
  return (
    <View
      style={[
        uslub.amallar,
        {
          backgroundColor: r.pulFon,
          borderTopColor: r.pulCtaChiziq,
          paddingBottom: ochiq ? boshliq : 12 + past,
        },
      ]}
    >
      <View ref={blok} style={uslub.tugmalar}>
        {children}
      </View>
    </View>
  );
}

/** The keyboard and the layout around it need this long to settle; a slow phone longer. */
const OLCHASH_MS = [120, 320];

/** Measures how far the block has to be lifted off the keyboard, whose top is null while it is hidden. */
function useKlaviaturaOraligi(blok: RefObject<View | null>, tepa: number | null, siljish: number): number {
  const oxirgi = useRef(0);
  const [boshliq, setBoshliq] = useState(0);
  useEffect(() => {
    const qoy = (yangi: number) => {
      oxirgi.current = yangi;
      setBoshliq(yangi);
    };
    qoy(tepa == null ? 0 : PUL_CTA_KLAVIATURA_ORALIQ);
    if (tepa == null) return;
    let tugadi = false;
    const olcha = () =>
      ekrandaOlcha(blok.current, (y, boyi) => {
        if (!tugadi) qoy(pulCtaKlaviaturaBoshliq(y + boyi + siljish, oxirgi.current, tepa));
      });
    const bekor = OLCHASH_MS.map((ms) => vaqt.taymer(olcha, ms));
    return () => {
      tugadi = true;
      for (const b of bekor) b();
    };
  }, [blok, tepa, siljish]);
  return boshliq;
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  holatPaneli: { position: "absolute", left: 0, right: 0 },
  sarlavha: { marginBottom: 4 },
  yon: { paddingHorizontal: pulV2O.chet },
  tana: { paddingHorizontal: pulV2O.chet, paddingTop: 8, gap: pulV2O.kartaOraliq },
  bloklar: { gap: pulV2O.kartaOraliq },
  royxatBoshi: { paddingTop: 8, paddingBottom: pulV2O.kartaOraliq, gap: pulV2O.kartaOraliq },
  kompakt: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: PUL_KOMPAKT_SARLAVHA_H,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: pulV2O.chet,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  kompaktNom: { flexGrow: 1, flexShrink: 1, minWidth: 0, textAlign: "center" },
  kompaktOrqa: { flexShrink: 0, maxWidth: 150, paddingRight: 8, flexDirection: "row" },
  /** Gives way before the title does. */
  kompaktOng: { flexShrink: 10_000 },
  amallar: { paddingHorizontal: pulV2O.chet, paddingTop: 8, borderTopWidth: 1 },
  tugmalar: { gap: 10 },
});
