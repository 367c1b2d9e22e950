import { useState } from "react";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { standartDavr, useDavr } from "@/data/period/davr";
import { bugungiYosh, kechagiNusxami } from "@/data/today/sana";
import { useBugunKun, useKunAlmashsa, useKunLahzasi } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { yuklashHolati } from "@/ui/page/Yuklash";

export interface TovuqSoniYuki {
  yuklash: YuklashNatijasi<TovuqSoniKorinishi>;
  k: TovuqSoniKorinishi | null;
  /** How the load of the chosen period stands while the history is another one's. */
  davrYuki: ReturnType<typeof yuklashHolati> | null;
  /** The copy is an earlier day's: heads are the last known ones, what it says of "today" isn't known. */
  kechagi: boolean;
}

/**
 * The heads of a batch, today's or those of a past day. A period up to today moves on overnight, and in a house without
 * a network nobody has asked for the new one yet: today's heads are then those that are kept of the whole batch.
 */
export function useTovuqSoni(batchId: string, sana: SanaKalit | null): TovuqSoniYuki {
  const davr = useDavr();
  const yuklash = useYuklash<TovuqSoniKorinishi>(KUNLIK_YOL.tovuqSoni(batchId, sana, davr));
  // The period can be changed above a half-filled form: it stays, even where the new answer never comes
  const [oxirgi, setOxirgi] = useState(yuklash);
  const yoq = yuklash.holat === "xato" && (yuklash.data ?? oxirgi.data) == null && sana == null;
  const butun = useYuklash<TovuqSoniKorinishi>(
    yoq ? KUNLIK_YOL.tovuqSoni(batchId, null, standartDavr()) : null,
  );
  const yangi = yuklash.data ? yuklash : butun;
  if (yangi.data && yangi.data !== oxirgi.data) setOxirgi(yangi);
  const bugun = useBugunKun();
  const lahza = useKunLahzasi();
  useKunlikYuborildiQayta(yuklash.qayta);
  useKunAlmashsa(sana, bugun, yuklash.qayta);
  const { data, olingan } = yuklash.data ? yuklash : oxirgi;
  const kechagi = sana == null && kechagiNusxami(olingan, lahza);
  const k = data?.partiya.id === batchId ? data : null;
  return {
    yuklash,
    k: k && kechagi ? yangiKunda(k, bugun) : k,
    davrYuki: yuklash.data && !yuklash.begona ? null : yuklashHolati({ ...yuklash, data: null }),
    kechagi,
  };
}

const yangiKunda = (k: TovuqSoniKorinishi, bugun: SanaKalit): TovuqSoniKorinishi => ({
  ...k,
  partiya: { ...k.partiya, yoshKun: bugungiYosh(k.partiya.yoshKun, k.bugun, bugun) },
});
