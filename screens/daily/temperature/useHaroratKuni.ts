import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { HaroratJavobi } from "@/data/daily/javoblar";
import { useBugunKun, useKunAlmashsa } from "@/data/today/useBugun";
import { kunFarqi, sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";

/** Yesterday's answer today: of the new day nothing is known but the batch's age. */
function yangiKunda({ partiya, bugun: kun, tarix }: HaroratJavobi, bugun: SanaKalit): HaroratJavobi {
  const yoshKun = partiya.yoshKun === null ? null : partiya.yoshKun + kunFarqi(kun.sana, bugun);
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
  const yuklash = useYuklash<HaroratJavobi>(KUNLIK_YOL.harorat(batchId, sana ?? null));
  useKunAlmashsa(sana ?? null, bugun, yuklash.qayta);
  const { data, begona, olingan } = yuklash;
  const javob = begona ? null : data;
  // by the moment it was fetched: the phone's clock may be ahead of the day in the answer
  const eski = !sana && olingan !== null && sanaKaliti(olingan) < bugun;
  return {
    yuklash,
    kunSanasi: sana ?? bugun,
    data: javob && eski ? yangiKunda(javob, bugun) : javob,
    /** The day's own figures aren't known: the copy is of an earlier day. */
    eski,
  };
}
