import { useState } from "react";
import type { PodalarJavobi } from "@/data/batches/javoblar";
import { boshlangichYonalish, type PodaYonalishi, podalarYoli, xojalikBoshmi } from "@/data/batches/podalar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { useJoyHolati } from "@/ui/nav/nav";

interface Tanlov {
  /** Directions that this user may see. */
  yonalishlar: readonly PodaYonalishi[];
  qidiruv: string;
  arxiv: boolean;
}

/** The farm's units of one direction. While another selection loads, the answer to the old one is still there. */
export function usePodalar({ yonalishlar, qidiruv, arxiv }: Tanlov) {
  // Until the user has chosen a direction, the farm's own ones do, and its units once they are known
  const [tanlangan, yonalishTanla] = useJoyHolati<PodaYonalishi | null>("yo'nalish", null);
  const oziniki = useJoriyXojalik()?.yonalishlar;
  const [birinchi] = useState(() => yonalishlar.find((y) => oziniki?.includes(y)) ?? "BROYLER");
  const [avto, setAvto] = useState(birinchi);
  const istalgan = tanlangan ?? avto;
  const yonalish = yonalishlar.includes(istalgan) ? istalgan : "BROYLER";

  const yuklash = useYuklash<PodalarJavobi>(podalarYoli(yonalish, qidiruv, arxiv));
  const { data, begona } = yuklash;
  const yangisi = begona ? null : data;
  const mos = boshlangichYonalish(yangisi?.turSonlari, avto);
  // Once only: the stored answers of two directions may each send to the other
  if (tanlangan == null && avto === birinchi && mos !== avto) setAvto(mos);

  // While a search runs the old rows may stay; those of another direction or of the archive may not
  const toplam = `${yonalish} ${arxiv}`;
  const [korilgan, setKorilgan] = useState(toplam);
  if (yangisi && korilgan !== toplam) setKorilgan(toplam);
  return {
    yuklash,
    yonalish,
    yonalishTanla,
    /** What may be listed now. */
    royxat: begona && korilgan !== toplam ? null : data,
    /** The farm has no unit at all. */
    bosh: yangisi != null && !qidiruv && !arxiv && xojalikBoshmi(yangisi, yonalish),
  };
}
