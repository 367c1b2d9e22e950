import { type ReactNode, type Ref, useImperativeHandle, useRef } from "react";
import { Animated, Platform, type ScrollView, type ScrollViewProps, View } from "react-native";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { useFokusniKorsat, useKlaviatura } from "./klaviatura";
import { useQulfUslubi } from "./qulf";

/** Fills a page; in a sheet that is as high as its content it takes the content's height. */
const TOLIQ = { flexGrow: 1, flexShrink: 1 } as const;

interface Props extends ScrollViewProps {
  scrollRef?: Ref<ScrollView>;
  /** Follows the offset on the native side, for what has to move with the finger. */
  y?: Animated.Value;
  /** The way back scrolls with the fields: the page shuts these alone, by `useQulfUslubi`. */
  qulfsiz?: boolean;
  children?: ReactNode;
}

/** Scrolls the field that the user types into, and room for the next one, into view. */
export function KlaviaturaScroll({
  scrollRef,
  children,
  onScroll,
  contentContainerStyle,
  qulfsiz = false,
  ...qolgani
}: Props) {
  const qulf = useQulfUslubi();
  const holat = useKlaviatura();
  const ramka = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const siljish = useRef(0);
  useImperativeHandle(scrollRef, () => scroll.current!);
  const korsat = useFokusniKorsat(
    (tepa) => scroll.current?.scrollTo({ y: tepa, animated: true }),
    ramka,
    siljish,
    holat,
  );

  return (
    <FokusKonteksti value={korsat}>
      <View ref={ramka} style={TOLIQ} onLayout={holat.ochiq ? korsat : undefined}>
        <Oyna
          ref={scroll}
          style={TOLIQ}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          {...qolgani}
          contentContainerStyle={[contentContainerStyle, !qulfsiz && qulf]}
          onScroll={(hodisa) => {
            siljish.current = hodisa.nativeEvent.contentOffset.y;
            onScroll?.(hodisa);
          }}
        >
          {children}
        </Oyna>
      </View>
    </FokusKonteksti>
  );
}

/** As the `renderScrollComponent` of a long list with a form above its rows. */
export const klaviaturaliRoyxat = (scroll: ScrollViewProps) => <RoyxatScrolli {...scroll} />;

/**
 * The list hands over its own `ref`. With its momentum handlers, too, Android would take a tap while the page scrolls
 * to a field for the stop of a fling, and no button would get it.
 */
const RoyxatScrolli = ({
  ref,
  onMomentumScrollBegin: _boshi,
  onMomentumScrollEnd: _oxiri,
  ...scroll
}: ScrollViewProps & { ref?: Ref<ScrollView> }) => <KlaviaturaScroll {...scroll} scrollRef={ref} />;

type OynaProps = Omit<Props, "scrollRef"> & { ref: Ref<ScrollView> };

function Oyna({ y, onScroll, ...qolgani }: OynaProps) {
  const surildi = y
    ? Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
        useNativeDriver: Platform.OS !== "web",
        listener: onScroll,
      })
    : onScroll;
  return <Animated.ScrollView {...qolgani} onScroll={surildi} />;
}
