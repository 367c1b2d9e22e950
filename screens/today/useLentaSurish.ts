import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";
import { haftaBoshi, haftaOyi } from "@/data/tasks/tasma";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import {
  boshlangichOfset,
  boshlangichOraliq,
  fokusOfseti,
  haftaSiljishOfseti,
  kengaytir,
  kengaytirish,
  koringanKunlar,
  kunQadami,
  lentaOyi,
  type Osgan,
  oraliqniQamra,
} from "./lentaOynasi";

/** Asks for a day to be brought into view; a new object asks again. */
export interface LentaFokusi {
  sana: SanaKalit;
}

interface Joy {
  x: number;
  /** Where the strip is gliding to. */
  maqsad: number | null;
  /** The step for which `x` holds; 0 before the first drawing. */
  qadam: number;
  /** Days that have been added on the left and not yet made up for. */
  siljish: number;
  /** One growth at a time. */
  osmoqda: boolean;
  /** The day to be shown once the window has grown. */
  fokus: SanaKalit | null;
}

/** Scrolls a row of days that has no end: which days there are, and which of them are in sight. */
export function useLentaSurish(bugun: SanaKalit, fokus: LentaFokusi | null) {
  const [eni, setEni] = useState(0);
  const [oraliq, setOraliq] = useState(() => boshlangichOraliq(bugun));
  const [oy, setOy] = useState(() => haftaOyi(haftaBoshi(bugun)));
  const [hafta, setHafta] = useState(() => haftaBoshi(bugun));
  const lenta = useRef<ScrollView>(null);
  // What scrolling needs to know at once, and no drawing reads
  const joy = useRef<Joy>({ x: 0, maqsad: null, qadam: 0, siljish: 0, osmoqda: false, fokus: null });
  const qadam = eni > 0 ? kunQadami(eni) : 0;

  const sur = (x: number, animated: boolean) => {
    const sirgal = animated && !kamHarakatmi();
    joy.current.maqsad = sirgal ? x : null;
    if (!sirgal) joy.current.x = x;
    lenta.current?.scrollTo({ x, animated: sirgal });
  };
  const os = (osgan: Osgan) => {
    joy.current.osmoqda = true;
    joy.current.siljish += osgan.siljish;
    setOraliq(osgan.oraliq);
  };

  const surildi = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    const j = joy.current;
    j.x = x;
    if (j.maqsad != null && Math.abs(x - j.maqsad) < 1) j.maqsad = null;
    setOy(lentaOyi(oraliq, x, eni, qadam));
    setHafta(haftaBoshi(kunQosh(oraliq.bosh, koringanKunlar(x, eni, qadam, oraliq.soni).birinchi)));
    const tomon = j.osmoqda ? null : kengaytirish(x, eni, oraliq.soni, qadam);
    if (tomon) os(kengaytir(oraliq, tomon));
  };

  // Before the eye sees the days that were added on the left, the old ones are back in their place
  const joyla = useEffectEvent(() => {
    const j = joy.current;
    if (qadam === 0) return;
    if (j.qadam !== qadam)
      sur(j.qadam ? (j.x / j.qadam) * qadam : boshlangichOfset(bugun, oraliq, qadam), false);
    j.qadam = qadam;
    if (j.siljish === 0) return;
    const { maqsad } = j;
    const surilish = j.siljish * qadam;
    j.siljish = 0;
    sur(j.x + surilish, false);
    if (maqsad != null) sur(maqsad + surilish, true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: both move the days
  useLayoutEffect(() => joyla(), [qadam, oraliq]);

  const kengaydi = () => {
    const j = joy.current;
    // On the phone the first scroll may have come before there was anything to scroll
    if (!j.osmoqda) return sur(j.x, false);
    j.osmoqda = false;
    if (j.fokus != null) sur(fokusOfseti(j.x, j.fokus, oraliq, qadam, eni), true);
    // It may have ended where the days did
    else if (j.maqsad != null) sur(j.maqsad, true);
    j.fokus = null;
  };

  const fokusla = useEffectEvent((kun: SanaKalit) => {
    if (qadam === 0) return;
    const osgan = oraliqniQamra(oraliq, kun);
    if (osgan.oraliq === oraliq) return sur(fokusOfseti(joy.current.x, kun, oraliq, qadam, eni), true);
    joy.current.fokus = kun;
    os(osgan);
  });
  useEffect(() => {
    if (fokus) fokusla(fokus.sana);
  }, [fokus]);

  const haftaga = (yon: -1 | 1) => {
    if (qadam > 0) sur(haftaSiljishOfseti(joy.current.maqsad ?? joy.current.x, yon, qadam), true);
  };

  return {
    lenta,
    eni,
    onEni: setEni,
    /** From one day to the next; 0 until the width is known. */
    qadam,
    /** The days that there are. */
    oraliq,
    /** The month and the week in sight. */
    oy,
    hafta,
    haftaga,
    /** For the view that scrolls. */
    surishda: {
      onScroll: surildi,
      onScrollBeginDrag: () => {
        joy.current.maqsad = null;
      },
      onContentSizeChange: kengaydi,
    },
  };
}
