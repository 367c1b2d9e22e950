import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";

export interface PodaKuni
  extends Pick<YuklashNatijasi<TuxumPodaKorinishi>, "holat" | "data" | "xato" | "qayta"> {
  bugun: SanaKalit;
  /** The day to write for: the chosen one, else today. */
  kun: SanaKalit;
  /** What is shown is a stored copy: nothing is measured against its heads. */
  nusxa: boolean;
}

/**
 * A flock on one day, for the forms that write into it. Today is asked for without its date: that answer is on the
 * phone, so the form opens on a morning without a network, though nobody has asked for this day yet.
 */
export function usePodaKuni(flockId: string, tanlangan: SanaKalit | null): PodaKuni {
  const bugun = useBugunKun();
  const kun = tanlangan ?? bugun;
  const sorov = kun === bugun ? null : kun;
  const y = useOziniYuklash(KUNLIK_YOL.tuxum(flockId, sorov));
  useKunlikYuborildiQayta(y.qayta);
  useKunAlmashsa(sorov, bugun, y.qayta);
  const data = y.data && kunniki(y.data, kun);
  return { holat: y.holat, data, xato: y.xato, qayta: y.qayta, bugun, kun, nusxa: y.keshdan };
}

/** An earlier day's answer still tells of the flock; of this day nothing is entered as far as it knows. */
function kunniki(k: TuxumPodaKorinishi, kun: SanaKalit): TuxumPodaKorinishi {
  if (k.bugun.sana === kun) return k;
  const { tovuqSoni } = k.poda;
  return {
    ...k,
    bugun: {
      sana: kun,
      butun: null,
      singan: null,
      brak: null,
      tovuqSoni,
      yigilganJami: null,
      tuxumdorlik: null,
      ogohlantirishlar: [],
      kiritilganSmenalar: [],
    },
  };
}
