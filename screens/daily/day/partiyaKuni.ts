import { useState } from "react";
import type { PartiyaKorinishi, PartiyaQaydi } from "@/data/batches/javoblar";
import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useOflaynKorinish } from "@/data/net/useTarmoq";
import { tarmoqXatosiXabarmi } from "@/data/net/xato";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";

export interface PartiyaKuni {
  /** Null until this batch's answer for this day is there. */
  data: PartiyaKorinishi | null;
  /** The day's totals aren't known: the copy is of an earlier day. */
  jamisiz: boolean;
  /** When the answer came from the server. */
  olingan: number | null;
  xato: string | null;
  qayta: () => void;
}

/** A new day as far as the phone can tell. Figures that it can't know are absent, the deaths not entered yet. */
const yangiQayd = (sana: SanaKalit): PartiyaQaydi => ({
  id: null,
  sana,
  yemSoni: 0,
  suvSoni: 0,
  nobud: null,
  alohidaNobud: null,
  alohidaSaralandi: null,
  izoh: null,
  haroratC: null,
  haroratSoni: 0,
});

/** What the last kept answer about "today" tells of `bugun`: the stock, the heads and the feeds stay true. */
export function saqlanganKun(nusxa: PartiyaKorinishi, bugun: SanaKalit): [PartiyaKorinishi, boolean] {
  if (nusxa.bugungiQayd.sana === bugun) return [nusxa, false];
  return [{ ...nusxa, bugungiQayd: yangiQayd(bugun) }, true];
}

/**
 * A batch on one day, for the forms that write into it. On a morning without a network nobody has asked for this day
 * yet: today then opens on what is kept of the batch. So it does where that is the younger copy: the day's other pages
 * ask for it after each of their records.
 */
export function usePartiyaKuni(batchId: string, kun: SanaKalit): PartiyaKuni {
  const bugun = useBugunKun();
  const oflayn = useOflaynKorinish();
  const yol = KUNLIK_YOL.broylerKun(batchId, kun);
  const { data, holat, xato, qayta, olingan, keshdan } = useOziniYuklash<PartiyaKorinishi>(yol);

  const uzildi = data == null && holat === "xato" && tarmoqXatosiXabarmi(xato ?? "");
  // remembered, so that the form doesn't vanish under the user's hands while the answer is asked for again
  const [uzilgan, setUzilgan] = useState<string | null>(null);
  if (uzildi && uzilgan !== yol) setUzilgan(yol);
  const yoq = data == null && uzilgan === yol && (uzildi || holat === "yuklanmoqda");
  const kerak = kun === bugun && (yoq || (keshdan && oflayn));
  const zaxira = useOziniYuklash<PartiyaKorinishi>(
    kerak ? KUNLIK_YOL.sarfOyna({ tur: "partiya", id: batchId }, null) : null,
  );
  const yoshroq = zaxira.data?.bugungiQayd.sana === kun && (zaxira.olingan ?? 0) > (olingan ?? 0);
  if (kerak && zaxira.data && (data == null || yoshroq)) {
    const [nusxa, jamisiz] = saqlanganKun(zaxira.data, bugun);
    return { data: nusxa, jamisiz, olingan: zaxira.olingan, xato: null, qayta };
  }
  const kutilmoqda = kerak && zaxira.holat === "yuklanmoqda";
  return {
    data,
    jamisiz: false,
    olingan,
    xato: kutilmoqda || holat !== "xato" ? null : xato,
    qayta,
  };
}
