import { useState } from "react";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { TovuqSoniKorinishi } from "@/data/daily/javoblar";
import { useDavr } from "@/data/period/davr";
import { useBugunKun, useKunAlmashsa, useKunLahzasi } from "@/data/today/useBugun";
import { kechagiNusxami } from "@/data/water/oynalar";
import type { SanaKalit } from "@/domain/core/turlar";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";

export interface TovuqSoniYuki {
  yuklash: YuklashNatijasi<TovuqSoniKorinishi>;
  k: TovuqSoniKorinishi | null;
  /** The history is another period's than the chosen one. */
  begona: boolean;
  /** The copy is an earlier day's: heads are the last known ones, what it says of "today" isn't known. */
  kechagi: boolean;
}

/** The heads of a batch, today's or those of a past day. */
export function useTovuqSoni(batchId: string, sana: SanaKalit | null): TovuqSoniYuki {
  const yuklash = useYuklash<TovuqSoniKorinishi>(KUNLIK_YOL.tovuqSoni(batchId, sana, useDavr()));
  const lahza = useKunLahzasi();
  useKunlikYuborildiQayta(yuklash.qayta);
  useKunAlmashsa(sana, useBugunKun(), yuklash.qayta);
  // The period can be changed above a half-filled form: it stays, even where the new answer never comes
  const [oxirgi, setOxirgi] = useState<TovuqSoniKorinishi | null>(null);
  if (yuklash.data && yuklash.data !== oxirgi) setOxirgi(yuklash.data);
  const data = yuklash.data ?? oxirgi;
  return {
    yuklash,
    k: data?.partiya.id === batchId ? data : null,
    begona: yuklash.begona || yuklash.data == null,
    kechagi: sana == null && kechagiNusxami(yuklash.olingan, lahza),
  };
}
