import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { HaroratJavobi } from "@/data/daily/javoblar";
import { bugungiYosh, kechagiNusxami } from "@/data/today/sana";
import { useBugunKun, useKunAlmashsa, useKunLahzasi } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";

/** Yesterday's answer today: of the new day nothing is known but the batch's age. */
function yangiKunda({ partiya, bugun: kun, tarix }: HaroratJavobi, bugun: SanaKalit): HaroratJavobi {
  const yoshKun = bugungiYosh(partiya.yoshKun, kun.sana, bugun);
  return {
    partiya: { ...partiya, yoshKun },
    bugun: {
      sana: bugun,
      agregat: null,
      meyorC: null,
      yoshKun,
      oraliq: null,
      holat: null,
      yonalish: null,
      tashqariSoni: 0,
    },
    tarix,
  };
}

/** The temperatures of a batch, and of one day of it: today where none is given. */
export function useHaroratKuni(batchId: string, sana: SanaKalit | undefined) {
  const bugun = useBugunKun();
  const lahza = useKunLahzasi();
  const yuklash = useOziniYuklash<HaroratJavobi>(KUNLIK_YOL.harorat(batchId, sana ?? null));
  useKunAlmashsa(sana ?? null, bugun, yuklash.qayta);
  const { data, olingan } = yuklash;
  const eski = !sana && kechagiNusxami(olingan, lahza);
  return {
    yuklash,
    kunSanasi: sana ?? bugun,
    data: data && eski ? yangiKunda(data, bugun) : data,
    /** The day's own figures aren't known: the copy is of an earlier day. */
    eski,
  };
}
