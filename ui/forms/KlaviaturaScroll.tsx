import { type ReactNode, type Ref, useRef } from "react";
import { ScrollView, type ScrollViewProps, View } from "react-native";
import { FokusKonteksti } from "@/ui/theme/TextInput";
import { useFokusniKorsat, useKlaviatura } from "./klaviatura";

interface Props extends ScrollViewProps {
  scrollRef?: Ref<ScrollView>;
  children?: ReactNode;
}

/** Scrolls the field that the user types into, and room for the next one, into view. */
export function KlaviaturaScroll({ scrollRef, children, onScroll, ...qolgani }: Props) {
  const holat = useKlaviatura();
  const ramka = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const siljish = useRef(0);
  const korsat = useFokusniKorsat(scroll, ramka, siljish, holat);

  return (
    <FokusKonteksti value={korsat}>
      <View ref={ramka} style={{ flex: 1 }} onLayout={holat.ochiq ? korsat : undefined}>
        <ScrollView
          style={{ flex: 1 }}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          {...qolgani}
          ref={(oyna) => {
            scroll.current = oyna;
            if (typeof scrollRef === "function") return scrollRef(oyna);
            if (scrollRef) scrollRef.current = oyna;
          }}
          onScroll={(hodisa) => {
            siljish.current = hodisa.nativeEvent.contentOffset.y;
            onScroll?.(hodisa);
          }}
        >
          {children}
        </ScrollView>
      </View>
    </FokusKonteksti>
  );
}
