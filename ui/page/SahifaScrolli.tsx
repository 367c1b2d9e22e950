import { type ComponentProps, useRef } from "react";
import type { ScrollView } from "react-native";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { useJoySiljishi } from "@/ui/nav/nav";

type Props = Omit<ComponentProps<typeof KlaviaturaScroll>, "scrollRef" | "onContentSizeChange">;

/** The body of a page that scrolls as a whole; it keeps its place while another page stands on top. */
export function SahifaScrolli({ onScroll, ...qolgani }: Props) {
  const scroll = useRef<ScrollView>(null);
  const joy = useJoySiljishi((y) => scroll.current?.scrollTo({ y, animated: false }));
  return (
    <KlaviaturaScroll
      {...qolgani}
      scrollRef={scroll}
      onContentSizeChange={joy.onContentSizeChange}
      onScroll={(hodisa) => {
        joy.onScroll(hodisa);
        onScroll?.(hodisa);
      }}
    />
  );
}
