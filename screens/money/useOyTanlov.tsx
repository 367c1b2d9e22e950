import { type ReactElement, useState } from "react";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn, davrOraligi } from "@/domain/core/davr";
import type { DavrKalit, SanaOraligi } from "@/domain/core/turlar";
import { davrVariantlari } from "@/ui/forms/davrVariantlari";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulTanlovChip } from "@/ui/money/boshqaruv";
import { useJoyHolati } from "@/ui/nav/nav";

interface OyTanlovQiymati {
  oy: DavrKalit;
  /** First and last day of the month. */
  oraliq: SanaOraligi;
  /** For a header. */
  chip: ReactElement;
  /** The sheet; the page draws it. */
  oyna: ReactElement;
  och: () => void;
}

/** The month of a page about wages or the owner's money: this one, until another is chosen. */
export function useOyTanlov(boshi?: DavrKalit): OyTanlovQiymati {
  const bugun = useBugunKun();
  const [tanlangan, setTanlangan] = useJoyHolati("oy", boshi ?? null);
  const [ochiq, setOchiq] = useState(false);
  const oy = tanlangan ?? bugun.slice(0, 7);
  const och = () => setOchiq(true);
  return {
    oy,
    oraliq: davrOraligi(oy),
    och,
    chip: <PulTanlovChip matn={davrMatn(oy)} onPress={och} />,
    oyna: (
      <TanlovOynasi
        korinadi={ochiq}
        sarlavha="Oy"
        variantlar={davrVariantlari(bugun)}
        tanlangan={oy}
        onTanla={(yangi) => {
          setOchiq(false);
          setTanlangan(yangi);
        }}
        onYop={() => setOchiq(false)}
      />
    ),
  };
}
