import { type RefObject, useEffect, useRef, useState, useSyncExternalStore } from "react";
import type { View } from "react-native";
import { klaviatura } from "@/platform/klaviatura";
import { vaqt } from "@/platform/vaqt";
import { fokusdagiMaydon } from "@/ui/theme/TextInput";
import { KORINISH_CHETI, keyingiMaydonChet, korinishSiljishi } from "./fokusHisobi";
import { ekrandaOlcha } from "./olchash";

export interface KlaviaturaHolati {
  ochiq: boolean;
  /** Top edge on the screen; null while hidden. */
  tepa: number | null;
}

const YOPIQ: KlaviaturaHolati = { ochiq: false, tepa: null };
/** The keyboard and the layout around it need this long to settle. */
const KUTISH_MS = 120;

export { fokusdagiMaydon };

const tinglovchilar = new Set<() => void>();
let holat = YOPIQ;

// Followed from the start: a page that opens while the keyboard stands gets no event of its own.
klaviatura.tingla((tepa) => {
  holat = tepa == null ? YOPIQ : { ochiq: true, tepa };
  for (const ish of [...tinglovchilar]) ish();
  // Android leaves the focus where it was when the back button hides the keyboard: typing would never end.
  if (tepa == null) klaviatura.yashir();
});

function obuna(ish: () => void): () => void {
  tinglovchilar.add(ish);
  return () => tinglovchilar.delete(ish);
}

const hozirgi = () => holat;

export const useKlaviatura = (): KlaviaturaHolati => useSyncExternalStore(obuna, hozirgi, hozirgi);

type Maydon = NonNullable<ReturnType<typeof fokusdagiMaydon>>;

/**
 * Hands over the focused input once it and the keyboard stand still: after each move of the keyboard, and when the
 * result is called. `ish` is taken once, so it finds what it needs by refs.
 */
export function useFokusTinchigach(
  ish: (maydon: Maydon, klaviaturaTepa: number | null) => void,
  { ochiq, tepa }: KlaviaturaHolati,
): () => void {
  // Read when the wait is over: the keyboard may have opened meanwhile.
  const joriyTepa = useRef(tepa);
  const [kut] = useState(() => {
    let toxtat = () => {};
    return () => {
      // Focus, keyboard and layout each ask for it: measured while the page still scrolls for another, it would miss
      toxtat();
      toxtat = vaqt.taymer(() => {
        const maydon = fokusdagiMaydon();
        if (maydon) ish(maydon, joriyTepa.current);
      }, KUTISH_MS);
    };
  });
  useEffect(() => {
    joriyTepa.current = tepa;
    if (ochiq) kut();
  }, [ochiq, tepa, kut]);
  return kut;
}

/**
 * Brings the focused input into view. `siljish` holds the offset of what scrolls, kept up to date by the caller;
 * `sur` scrolls to another: a scroll view's `scrollTo`, a list's `scrollToOffset`. It is taken once, so it finds its
 * target by a ref.
 */
export function useFokusniKorsat(
  sur: (y: number) => void,
  ramka: RefObject<View | null>,
  siljish: RefObject<number>,
  klaviaturaHolati: KlaviaturaHolati,
): () => void {
  return useFokusTinchigach((maydon, klaviaturaTepa) => {
    ekrandaOlcha(ramka.current, (ramkaTepa, ramkaBoyi) => {
      ekrandaOlcha(maydon, (maydonTepa, boyi) => {
        const farq = korinishSiljishi(
          { tepa: maydonTepa, past: maydonTepa + boyi },
          { tepa: ramkaTepa, past: ramkaTepa + ramkaBoyi },
          klaviaturaTepa,
          KORINISH_CHETI,
          keyingiMaydonChet(boyi, KORINISH_CHETI),
        );
        if (farq !== 0) sur(Math.max(0, siljish.current + farq));
      });
    });
  }, klaviaturaHolati);
}
