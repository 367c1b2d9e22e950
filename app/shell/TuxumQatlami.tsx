/*
 * Stacks the moving parts of the bar and feeds them from one useTuxumHarakati call, so that they
 * follow the same pose. Nests, shadow and tab icons read holat, while the egg gets the whole
 * harakat. The egg comes last in order to cover the rest.
 */
import { type Ref, useImperativeHandle } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import { Tuxum } from "./Tuxum";
import { TAB_IKONKA, TAB_IKONKA_O } from "./tabIkonkalari";
import { ikonkaKorinishi } from "./tuxumHisob";
import { TUXUM, TUXUM_BOSH_JOY } from "./tuxumOlchami";
import { TuxumSoyasi, Uya } from "./Uya";
import { type Joylashuv, type TuxumHarakati, useTuxumHarakati } from "./useTuxumHarakati";

export interface TuxumAmallari {
  /** A hop on the spot. */
  sakra(): void;
}

interface Props extends Joylashuv {
  ref: Ref<TuxumAmallari>;
  rejim: TemaRejimi;
  tablar: readonly { kalit: TabKaliti }[];
}

/** All that moves on the tab bar: the nests, the tabs' own icons, and the egg. */
export function TuxumQatlami({ ref, rejim, tablar, ...joylashuv }: Props) {
  const { eni, soni } = joylashuv;
  const { harakat, sakra } = useTuxumHarakati(joylashuv);
  // Without a dependency list the handle is made anew on each render and so passes on the current
  // sakra. TuxumPanel mounts this layer once it knows its width, so the ref is null before that.
  useImperativeHandle(ref, () => ({ sakra }));
  const { holat } = harakat;
  return (
    <>
      <View aria-hidden style={uslub.qatlam}>
        {tablar.map(({ kalit }, i) => (
          <Uya key={kalit} rejim={rejim} index={i} eni={eni} soni={soni} holat={holat} />
        ))}
        <TuxumSoyasi rejim={rejim} holat={holat} />
        <View style={uslub.ikonkalar}>
          {tablar.map(({ kalit }, i) => (
            <TabIkonka key={kalit} kalit={kalit} index={i} eni={eni} soni={soni} holat={holat} />
          ))}
        </View>
      </View>
      <Tuxum rejim={rejim} tablar={tablar} harakat={harakat} />
    </>
  );
}

interface TabIkonkaProps extends Pick<TuxumHarakati, "holat">, Pick<Joylashuv, "eni" | "soni" | "index"> {
  kalit: TabKaliti;
}

function TabIkonka({ kalit, index, eni, soni, holat }: TabIkonkaProps) {
  // Gives 0 for the tab on which the egg rests, 0.5 when the egg is 15 above it, and 1 for a tab
  // it is well away from.
  const korinish = useAnimatedStyle(() => ({ opacity: ikonkaKorinishi(index, holat.get(), eni, soni) }));
  return (
    <Animated.View style={[uslub.ikonka, korinish]}>
      <Ikonka id={TAB_IKONKA[kalit].oddiy} olcham={TAB_IKONKA_O} />
    </Animated.View>
  );
}

/**
 * The egg stands outside this layer, which is why its own top adds TUXUM_BOSH_JOY again.
 */
const uslub = StyleSheet.create({
  qatlam: {
    position: "absolute",
    top: TUXUM_BOSH_JOY,
    left: 0,
    right: 0,
    height: TUXUM.qatorH,
    pointerEvents: "none",
  },
  ikonkalar: { flexDirection: "row", height: TUXUM.ikonkaH, paddingTop: 2 },
  ikonka: { flex: 1, alignItems: "center", justifyContent: "center" },
});
