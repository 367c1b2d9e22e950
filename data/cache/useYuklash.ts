import { useContext, useEffect, useState, useSyncExternalStore } from "react";
import { useSessiya } from "../session/turlar";
import { UshlagichKonteksti } from "./ushlagich";
import { yuklashXotirasi } from "./xotira";
import type { Yol, YuklashNatijasi } from "./yuklashTuri";
import { BOSH, begonami, boshKorinish, Yuklovchi } from "./yuklovchi";

/**
 * The server's answer to a path, kept for the time without a network. A plain path needs the answer's type named.
 * While another path loads, the old answer stays, for lists that dim their rows; all other pages take
 * `useOziniYuklash`.
 */
export function useYuklash<T = unknown>(yol: Yol<T> | null): YuklashNatijasi<T> {
  const sessiya = useSessiya();
  const { api, keshIzi } = sessiya;
  const ushlagich = useContext(UshlagichKonteksti);
  const [yuklovchi] = useState(() => new Yuklovchi(sessiya, yol, { ushlagich }));
  const korinish = useSyncExternalStore(yuklovchi.obuna, yuklovchi.holati, yuklovchi.holati);

  useEffect(() => yuklovchi.ulan(), [yuklovchi]);
  useEffect(() => yuklovchi.sessiyaQoy(sessiya), [yuklovchi, sessiya]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new token, farm or identity loads again
  useEffect(() => {
    yuklovchi.boshla(yol);
    return () => yuklovchi.toxtat();
  }, [yuklovchi, yol, api, keshIzi]);

  // the first frame after a change must not show one farm's or one path's data as the other's
  const hozirgi =
    korinish.iz === keshIzi && (yol == null || korinish.yol === yol || korinish.holat === "yuklanmoqda")
      ? korinish
      : boshKorinish(korinish, yol, keshIzi, yuklashXotirasi(keshIzi, api));
  const { holat, xato, keshdan, olingan, eski } = hozirgi;
  const data = hozirgi.data as T | null;
  const begona = begonami(hozirgi, yol);
  const { qayta, ornat } = yuklovchi;
  return { holat, data, begona, xato, keshdan, olingan, eski, qayta, ornat };
}

/**
 * The same for what must never be another batch's, document's or period's: `data` is null until there is an answer to
 * this very path.
 *
 *     const xarid = useOziniYuklash<XaridHujjatiJavobi>(`/xarid/${id}`);
 *     if (!xarid.data) return <Yuklash sarlavha="Xarid" {...yuklashHolati(xarid)} />;
 */
export function useOziniYuklash<T = unknown>(yol: Yol<T> | null): YuklashNatijasi<T> {
  const y = useYuklash(yol);
  return y.begona ? { ...y, ...BOSH, begona: false } : y;
}
