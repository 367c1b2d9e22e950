import { memo, type ReactElement, type ReactNode, useEffect, useRef, useState } from "react";
import { FlatList, type FlatListProps, Platform, StyleSheet, View } from "react-native";
import { vaqt } from "@/platform/vaqt";
import { useTortishScroll } from "@/ui/egg/tortishScroll";
import { QidiruvTepada } from "@/ui/keyboard/QidiruvTepada";
import { GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { UZUN_ROYXAT } from "@/ui/kit/uzunRoyxat";
import { useJoySiljishi } from "@/ui/nav/nav";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import {
  type QatorJoyi,
  type RoyxatBolimi,
  type RoyxatElementi,
  royxatElementlari,
} from "./royxatElementlari";

/** What the frame of a money page hands over, and pull-to-refresh of the platform. */
type Aylanish = Pick<
  FlatListProps<unknown>,
  | "style"
  | "contentContainerStyle"
  | "onScroll"
  | "onEndReached"
  | "onLayout"
  | "onContentSizeChange"
  | "refreshControl"
  | "windowSize"
  | "maxToRenderPerBatch"
  | "keyboardShouldPersistTaps"
  | "scrollEventThrottle"
  | "ListHeaderComponent"
  | "renderScrollComponent"
  | "removeClippedSubviews"
  | "onEndReachedThreshold"
>;

interface Props<Q, B extends RoyxatBolimi<Q>> extends Aylanish {
  /** One without headings has a single section. */
  bolimlar: readonly (B & RoyxatBolimi<Q>)[];
  /** Of a row, unique in its section. */
  kalit: (qator: Q, i: number) => string;
  /** A `GuruhQatori` takes `birinchi` along. */
  chiz: (qator: Q, joy: QatorJoyi) => ReactElement;
  /** In place of the usual heading of a section. */
  chizBosh?: (bolim: B) => ReactElement | null;
  /** The rows of a section look like one card. */
  karta?: boolean;
  /** Side padding of that card, for rows without one of their own. */
  yon?: number;
  /** Keeps its place while another page stands on top. For lists that keep their search and filters, too. */
  joyida?: boolean;
  /** A search field stands above the rows: with this much room above it, it goes to the top while the user types. */
  qidiruvTepasi?: number;
  /** Scrolls along above the rows. */
  boshi?: ReactNode;
  /** In place of rows. */
  bosh?: ReactElement;
  /** Below the rows, such as `YanaYuklash`. */
  oxiri?: ReactNode;
}

/** The toolkit's own number of rows for the first drawing. */
const BOSH_SONI = 10;

/**
 * Every list of a page that can pass 50 rows. It stands in a `Sahifa` with `scroll={false}`, whose `tortish` then
 * pulls only from the list's top, or takes what the `royxat` of a `PulSahifa` gives it.
 */
export function UzunRoyxat<Q, B extends RoyxatBolimi<Q>>({
  bolimlar,
  kalit,
  chiz,
  chizBosh,
  karta = false,
  yon,
  joyida = false,
  qidiruvTepasi,
  boshi,
  bosh,
  oxiri,
  onLayout,
  onScroll,
  onContentSizeChange,
  ListHeaderComponent,
  contentContainerStyle = uslub.ichi,
  ...qolgani
}: Props<Q, B>) {
  const tortish = useTortishScroll();
  const royxat = useRef<FlatList<RoyxatElementi<Q, B>>>(null);
  const oynaBoyi = useRef(0);
  // A search that finds little, or is still on its way, would let the field slide down again, over the rows to come
  const [qidiruvda, setQidiruvda] = useState({ offset: 0, engKamBoyi: 0 });
  const { engKamBoyi } = qidiruvda;
  useEffect(() => {
    if (qidiruvda.engKamBoyi === 0) return;
    // Only once the list is that high can it go there
    const { offset } = qidiruvda;
    vaqt.kadrdanKeyin(() => royxat.current?.scrollToOffset({ offset, animated: !kamHarakatmi() }));
  }, [qidiruvda]);
  const joy = useJoySiljishi((offset) => royxat.current?.scrollToOffset({ offset, animated: false }));
  /**
   * At its top a list draws a few screens only, and would never become as high as the place to which it goes back: for
   * that it draws all rows that may stand above.
   */
  const [boshSoni, setBoshSoni] = useState(() =>
    Math.max(BOSH_SONI, joyida ? joy.kutilganBoyi() / ENG_KICHIK_BOSISH : 0),
  );
  const tepasi = (
    <>
      {ListHeaderComponent as ReactElement | undefined}
      {boshi ? <View style={uslub.boshi}>{boshi}</View> : null}
    </>
  );
  return (
    <FlatList
      ref={royxat}
      {...UZUN_ROYXAT}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      style={uslub.royxat}
      contentContainerStyle={[contentContainerStyle, engKamBoyi > 0 && { minHeight: engKamBoyi }, USTMA_UST]}
      refreshControl={tortish.refreshControl}
      {...qolgani}
      onLayout={(hodisa) => {
        oynaBoyi.current = hodisa.nativeEvent.layout.height;
        onLayout?.(hodisa);
      }}
      onContentSizeChange={(eni, boyi) => {
        if (joyida) joy.onContentSizeChange(eni, boyi);
        onContentSizeChange?.(eni, boyi);
      }}
      onScroll={(hodisa) => {
        if (joyida) joy.onScroll(hodisa);
        if (joy.kutilganBoyi() === 0) setBoshSoni(BOSH_SONI);
        tortish.onScroll?.(hodisa);
        onScroll?.(hodisa);
      }}
      data={royxatElementlari(bolimlar, kalit, chizBosh !== undefined)}
      initialNumToRender={Math.ceil(boshSoni)}
      keyExtractor={(e) => e.kalit}
      renderItem={({ item }) => <Element {...item} chiz={chiz} chizBosh={chizBosh} karta={karta} yon={yon} />}
      ListHeaderComponent={
        qidiruvTepasi === undefined ? (
          tepasi
        ) : (
          <QidiruvTepada
            tepa={qidiruvTepasi}
            sur={(offset) => setQidiruvda({ offset, engKamBoyi: offset + oynaBoyi.current })}
          >
            {tepasi}
          </QidiruvTepada>
        )
      }
      ListEmptyComponent={bosh && <View>{bosh}</View>}
      ListFooterComponent={oxiri ? <View style={uslub.oxiri}>{oxiri}</View> : null}
    />
  );
}

type ElementProps<Q, B extends RoyxatBolimi<Q>> = RoyxatElementi<Q, B> &
  Pick<Props<Q, B>, "chiz" | "chizBosh" | "karta" | "yon">;

function ElementChiz<Q, B extends RoyxatBolimi<Q>>(e: ElementProps<Q, B>) {
  const { chiz, chizBosh, karta, yon } = e;
  const { r } = useTema();
  if (e.tur === "bosh") {
    if (chizBosh) return chizBosh(e.bolim);
    return (
      <View style={uslub.bosh}>
        <GuruhSarlavha matn={e.bolim.sarlavha ?? ""} />
      </View>
    );
  }
  const { qator, i, birinchi, oxirgi } = e;
  return (
    <View
      style={[
        karta && { backgroundColor: r.karta, paddingHorizontal: yon },
        karta && birinchi && uslub.tepa,
        karta && oxirgi && uslub.past,
      ]}
    >
      {chiz(qator, { i, birinchi, oxirgi })}
    </View>
  );
}

/**
 * The list asks for all its rows again at every step of a scroll, and at every key typed into a form above them. Only
 * the row itself and its place count, so the others of a list that was put together anew stay as they are.
 */
const Element = memo(ElementChiz) as typeof ElementChiz;

/**
 * Browsers lay every child of a column out twice, and its children twice again: under a key typed into one row, all of
 * them. The rows of a list only stand one below the other.
 */
const USTMA_UST = Platform.OS === "web" ? ({ display: "block" } as object) : null;

const uslub = StyleSheet.create({
  // Up to the edges of the page, so that no shadow is cut off and the thumb may scroll at the very side
  royxat: { flex: 1, marginHorizontal: -oraliq.lg, marginBottom: -oraliq.lg },
  ichi: { paddingHorizontal: oraliq.lg, paddingBottom: oraliq.lg },
  boshi: { gap: oraliq.md, paddingBottom: oraliq.md },
  bosh: { paddingTop: oraliq.lg },
  tepa: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg, overflow: "hidden" },
  past: { borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg, overflow: "hidden" },
  oxiri: { paddingTop: oraliq.md },
});
