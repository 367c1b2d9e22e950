import { useEffect, useEffectEvent, useRef, useState } from "react";
import { sanaKaliti } from "@/domain/core/sana";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { vaqt } from "@/platform/vaqt";
import { useIlovaYoki } from "./ilova";
import { bugungiYosh, bugunSanasi, yarimTungachaMs } from "./sana";

/** A second after midnight, so that no clock still shows the old day. */
const TUNDAN_KEYIN_MS = 1000;

/** Runs after the next midnight in Tashkent, counted from `boshi`, and at each return of the app. */
export function useYangiKun(boshi: unknown, ish: () => void): void {
  const qayta = useEffectEvent(ish);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `boshi` arms the timer again
  useEffect(() => {
    const toxtat = vaqt.taymer(() => qayta(), yarimTungachaMs(vaqt.hozir()) + TUNDAN_KEYIN_MS);
    const quloq = ilovaHolati.tingla((holat) => {
      if (holat === "active") qayta();
    });
    return () => {
      toxtat();
      quloq();
    };
  }, [boshi]);
}

/** Today's date key; it moves on by itself at midnight. */
export function useBugunKun(): string {
  return useBugunSana().data.sana;
}

/**
 * A moment of the phone's current day, to tell yesterday's copies by. The clock itself read in a drawing would stand
 * still: the compiler keeps what was once computed, and the page open over midnight its old figures.
 */
export function useKunLahzasi(): number {
  const [lahza, setLahza] = useState(vaqt.hozir);
  useYangiKun(lahza, () => setLahza(vaqt.hozir()));
  return lahza;
}

/**
 * Counts batches' ages on from the day when the answer came that tells them: a stored copy may be days old. One that is
 * closed grows no older.
 */
export function useBugungiYosh(
  olingan: number | null,
): (yosh: number | null, faolmi: boolean) => number | null {
  const bugun = sanaKaliti(useKunLahzasi());
  const kun = olingan == null ? bugun : sanaKaliti(olingan);
  return (yosh, faolmi) => (faolmi ? bugungiYosh(yosh, kun, bugun) : yosh);
}

/** For a page whose answer is "today's", without a day in its path: asks again when the day changes under it. */
export function useKunAlmashsa(kun: string | null, bugun: string, ish: () => void): void {
  const korilgan = useRef(bugun);
  const qayta = useEffectEvent(ish);
  useEffect(() => {
    if (korilgan.current === bugun) return;
    korilgan.current = bugun;
    if (kun == null) qayta();
  }, [kun, bugun]);
}

/** The same in the form of a loaded answer, so that screens treat it alike. */
export function useBugunSana(): {
  holat: "tayyor";
  data: { sana: string };
  xato: null;
  qayta: () => void;
} {
  const [lahza, setLahza] = useState(vaqt.hozir);
  const qayta = () => setLahza(vaqt.hozir());
  useYangiKun(lahza, qayta);
  const sana = bugunSanasi(lahza, useIlovaYoki()?.data?.sana);
  return { holat: "tayyor", data: { sana }, xato: null, qayta };
}

/** A chooser of units reloads them as it opens. */
export function useTanlovdaYangila(ochiq: boolean): void {
  const yangila = useIlovaYoki()?.yangila;
  const qayta = useEffectEvent(() => yangila?.());
  useEffect(() => {
    if (ochiq) qayta();
  }, [ochiq]);
}
