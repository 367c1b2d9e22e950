import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from "react";
import type { ApiSorov } from "@/data/net/sorov";
import { tarmoqHozirOflaynmi, tarmoqObuna } from "@/data/net/tarmoq";
import { vaqt } from "@/platform/vaqt";
import type { NavbatHujjati, NavbatKaliti } from "./turlar";
import { navbatAvtoYuborish, navbatniYubor, yozuvNavbati } from "./yozuvNavbati";

/** Draws the screen again only when the value read is another one, not at every change of the queue. */
const useNavbatdan = <T>(oqi: () => T): T => useSyncExternalStore(yozuvNavbati.obuna, oqi, oqi);

const useOflaynmi = (): boolean =>
  useSyncExternalStore(tarmoqObuna, tarmoqHozirOflaynmi, tarmoqHozirOflaynmi);

/** The owner's queue; the same object until it changes. */
export const useNavbatRoyxati = (ega: NavbatKaliti | null): NavbatHujjati | null =>
  useNavbatdan(() => ega && yozuvNavbati.royxat(ega));

export function useNavbatHolati(): { oflayn: boolean; band: boolean } {
  const oflayn = useOflaynmi();
  const band = useNavbatdan(yozuvNavbati.band);
  return { oflayn, band };
}

/** The entry that is being sent for the first time: it isn't shown as pending while it may still get through. */
export function useNavbatBirinchiUrinish(): string | null {
  const oflayn = useOflaynmi();
  const id = useNavbatdan(yozuvNavbati.birinchiUrinishId);
  return oflayn ? null : id;
}

export const useNavbatKeyingiUrinish = (ega: NavbatKaliti | null): number | null =>
  useNavbatdan(() => ega && yozuvNavbati.keyingiUrinish(ega));

/** Grows after every run that sent something; screens with queued data load again then. */
export const useNavbatYuborildi = (): number => useNavbatdan(yozuvNavbati.yuborilganHalqa);

/** Runs after each run of the queue that sent something: what the screen shows has grown. */
export function useKunlikYuborildiQayta(qayta?: () => void): void {
  const yuborildi = useNavbatYuborildi();
  const korilgan = useRef(yuborildi);
  const ish = useEffectEvent(() => qayta?.());
  useEffect(() => {
    if (korilgan.current === yuborildi) return;
    korilgan.current = yuborildi;
    ish();
  }, [yuborildi]);
}

/** The time, ticking every second while `faol`. */
export function useNavbatSoat(faol: boolean): number {
  const [hozir, setHozir] = useState(vaqt.hozir);
  useEffect(() => {
    if (!faol) return;
    let toxtat: () => void;
    const tik = () => {
      setHozir(vaqt.hozir());
      toxtat = vaqt.taymer(tik, 1000);
    };
    tik();
    return () => toxtat();
  }, [faol]);
  return hozir;
}

/** Sends at once, whatever the waits say. */
export const useNavbatQayta = (api: ApiSorov, ega: NavbatKaliti | null) => () =>
  // A run that fails leaves the entries as they are; the next one takes them up.
  void navbatniYubor(api, ega).catch(() => {});

/** For the app root: sends the owner's queue while the caller is on screen. */
export function useNavbatAvtoYuborish(api: ApiSorov, ega: NavbatKaliti | null): void {
  const { tenantId, userId, xojalikId } = ega ?? {};
  useEffect(() => {
    if (!userId || !xojalikId) return;
    return navbatAvtoYuborish(api, { ...(tenantId && { tenantId }), userId, xojalikId });
  }, [api, tenantId, userId, xojalikId]);
}
