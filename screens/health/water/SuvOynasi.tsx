import type { BirlikManbasi } from "@/data/cache/oflaynYollar";
import { useBugunKun } from "@/data/today/useBugun";
import { useSuvOyna } from "@/data/water/useSuvOyna";
import type { SanaKalit } from "@/domain/core/turlar";
import { yuklashHolati } from "@/ui/page/Yuklash";
import type { KursShabloni } from "./kursFormasi";
import { SuvTanasi } from "./SuvTanasi";
import { SuvYuklanishSahifa } from "./SuvYuklanishSahifa";

interface Props {
  manba: BirlikManbasi;
  /** Today without a day. */
  sana?: SanaKalit | null;
  /** Opens the add-course sheet filled from it, unless that was `yopildi` before. */
  shablon?: KursShabloni | null;
  yopildi?: boolean;
}

/** The drinking water of a batch or a flock: the day's litres, and the medicines that go into the tank. */
export function SuvOynasi({ manba, sana = null, shablon = null, yopildi = false }: Props) {
  const bugun = useBugunKun();
  const oyna = useSuvOyna(manba, sana);
  if (!oyna.data) return <SuvYuklanishSahifa sarlavha="Suv" {...yuklashHolati(oyna)} />;
  return (
    <SuvTanasi
      manba={manba}
      sana={sana}
      bugun={bugun}
      oyna={oyna.data}
      olingan={oyna.olingan}
      qayta={oyna.qayta}
      shablon={shablon}
      yopildi={yopildi}
    />
  );
}
