import { type ReactNode, type Ref, useEffect, useRef, useState } from "react";
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type ScrollViewProps,
  View,
} from "react-native";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { useFokusniKorsat, useKlaviatura } from "./klaviatura";

interface Props extends ScrollViewProps {
  scrollRef?: Ref<ScrollView>;
  /** Follows the offset on the native side, for what has to move with the finger. */
  y?: Animated.Value;
  children?: ReactNode;
}

/** Scrolls the field that the user types into, and room for the next one, into view. */
export function KlaviaturaScroll({ scrollRef, y, children, onScroll, ...qolgani }: Props) {
  const holat = useKlaviatura();
  const ramka = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const siljish = useRef(0);
  const korsat = useFokusniKorsat(scroll, ramka, siljish, holat);

  const tinglovchi = useRef(onScroll);
  useEffect(() => {
    tinglovchi.current = onScroll;
  });
  // Made once: a new event would be tied to the native view again at each drawing.
  const [surildi] = useState(() => {
    const listener = (hodisa: NativeSyntheticEvent<NativeScrollEvent>) => {
      siljish.current = hodisa.nativeEvent.contentOffset.y;
      tinglovchi.current?.(hodisa);
    };
    if (!y) return listener;
    return Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y } } }], {
      useNativeDriver: Platform.OS !== "web",
      listener,
    });
  });

  return (
    <FokusKonteksti value={korsat}>
      <View ref={ramka} style={{ flex: 1 }} onLayout={holat.ochiq ? korsat : undefined}>
        <Animated.ScrollView
          style={{ flex: 1 }}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          {...qolgani}
          ref={(oyna: ScrollView | null) => {
            scroll.current = oyna;
            if (typeof scrollRef === "function") return scrollRef(oyna);
            if (scrollRef) scrollRef.current = oyna;
          }}
          onScroll={surildi}
        >
          {children}
        </Animated.ScrollView>
      </View>
    </FokusKonteksti>
  );
}
