/*
 * Fills the screen with the current page and lays the tab bar over it as a sibling. The page's
 * container is the blur target, handed to the bar through nishon. In return the bar reports its
 * measured height through onBalandlik, and PastkiPanelProvider passes that height, or null without
 * a bar, down to the page.
 */
import { lazy, Suspense, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Keyinroq } from "@/app/waiting/Keyinroq";
import { useKontekst } from "@/data/today/kontekst";
import { XiralikNishoni } from "@/platform/xiralik";
import { useKlaviatura } from "@/ui/keyboard/klaviatura";
import { XatoChegarasi } from "@/ui/kit/XatoChegarasi";
import { JoriyEkran, useNav } from "@/ui/nav/nav";
import { PastkiPanelProvider } from "@/ui/nav/pastkiBoshliq";
import { menyuYashirinmi } from "@/ui/nav/toplamlar";
import { useTema } from "@/ui/theme/tema";
import { pastkiNavigatsiya } from "@/ui/theme/tokenlar";
import { ekranChiz, sahifalarniYukla } from "./ekranlar";
import { TUXUM } from "./tuxumOlchami";

/** Brings the animation library along, which the first page doesn't need. */
const TuxumPanel = lazy(async () => ({ default: (await import("./TuxumPanel")).TuxumPanel }));

/** The page of the current tab, with the egg-shaped tab bar over its bottom edge. */
export function Qobiq() {
  const { r } = useTema();
  const { bottom } = useSafeAreaInsets();
  const { tab, joriy, tablar, tabga } = useNav();
  const { tanlanganId, setTanlanganId } = useKontekst();
  // An open keyboard hides the bar with display none, so it stays mounted and keeps its state,
  // whereas yashirin takes it out of the tree.
  const klaviaturada = useKlaviatura().ochiq;
  const [olchangan, setOlchangan] = useState(0);
  const nishon = useRef<View>(null);
  const yashirin = menyuYashirinmi(joriy);
  // Zero means not measured yet. The estimate equals the height that TuxumPanel gives its body, so
  // the value should hardly change when the measurement arrives.
  const balandlik = olchangan || TUXUM.qatorH + bottom;
  return (
    <View style={uslub.toliq}>
      <XiralikNishoni ref={nishon} style={[uslub.toliq, { backgroundColor: r.sahifa }]}>
        <PastkiPanelProvider value={yashirin ? null : balandlik}>
          <JoriyEkran
            chiz={(m, t) => <XatoChegarasi>{ekranChiz(m, t, { tanlanganId, setTanlanganId })}</XatoChegarasi>}
          />
        </PastkiPanelProvider>
      </XiralikNishoni>
      {!yashirin && (
        <View
          accessibilityRole="tablist"
          pointerEvents="box-none"
          style={[uslub.panel, klaviaturada && uslub.korinmas]}
        >
          <Keyinroq>
            {() => (
              <Suspense>
                <TuxumPanel
                  tab={tab}
                  tablar={pastkiNavigatsiya.filter((t) => tablar.includes(t.kalit))}
                  onBos={tabga}
                  tizimZona={bottom}
                  nishon={nishon}
                  onBalandlik={setOlchangan}
                />
              </Suspense>
            )}
          </Keyinroq>
        </View>
      )}
      <Keyinroq>{() => <SahifalarOldindan />}</Keyinroq>
    </View>
  );
}

/** The other pages are there before the user has read the first one. */
function SahifalarOldindan() {
  // void keeps the promise from being returned as the effect's cleanup. A failed load can be
  // dropped here because sahifalarniYukla forgets it, and the next page asked for starts a new
  // one.
  useEffect(() => void sahifalarniYukla().catch(() => {}), []);
  return null;
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  panel: { position: "absolute", left: 0, right: 0, bottom: 0 },
  korinmas: { display: "none" },
});
