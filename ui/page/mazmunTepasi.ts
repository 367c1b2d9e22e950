import { type RefObject, useEffect, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { type SahifaAylanishi, useSahifaAylanish } from "./aylanish";

interface Joy {
  /** Where the view begins in the page's content; null until that is known, or in a page of another kind. */
  tepa: number | null;
  /** How far the page was scrolled when that was measured: less than half a screen from where it is now. */
  siljish: number;
}

function olcha(
  korinish: View | null,
  aylanish: SahifaAylanishi | null,
  siljish: number,
  qoy: (joy: Joy) => void,
) {
  const mazmun = aylanish?.mazmun.current;
  if (mazmun) korinish?.measureLayout(mazmun, (_chap, tepa) => qoy({ tepa, siljish }));
}

/**
 * Follows where a view stands in the page that scrolls it. What lies above may grow without a word to the view, so
 * it is measured again while the page moves.
 */
export function useMazmunTepasi(): Joy & { ref: RefObject<View | null>; onLayout: () => void } {
  const aylanish = useSahifaAylanish();
  const { height } = useWindowDimensions();
  const ref = useRef<View>(null);
  const y = useRef(0);
  const [joy, setJoy] = useState<Joy>({ tepa: null, siljish: 0 });
  useEffect(() => {
    const id = aylanish?.y.addListener(({ value }) => {
      if (Math.abs(value - y.current) < height / 2) return;
      y.current = value;
      olcha(ref.current, aylanish, value, setJoy);
    });
    return () => {
      if (id !== undefined) aylanish?.y.removeListener(id);
    };
  }, [aylanish, height]);
  return { ref, onLayout: () => olcha(ref.current, aylanish, y.current, setJoy), ...joy };
}
