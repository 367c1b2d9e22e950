import { useEffect, useSyncExternalStore } from "react";
import { tarmoqDarvozaKuzat, tarmoqHozirOflaynmi, tarmoqObuna } from "@/data/net/tarmoq";
import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import { KASSAGA_TASIR, navbatTosiqMatni, yuborilmaganSoni } from "@/queue/oquvchi";
import type { NavbatHujjati, NavbatReyestri } from "@/queue/turlar";
import { navbatServerXatosimi } from "@/queue/urinish";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { NAVBATSIZ_AMALLAR, type NavbatsizAmal } from "./navbatsizAmallar";

export { NAVBATSIZ_AMALLAR } from "./navbatsizAmallar";

export interface DarvozaHolati {
  nofaol: boolean;
  sabab: string | null;
}

export const DARVOZA_OCHIQ: DarvozaHolati = { nofaol: false, sabab: null };
export const OFLAYN_SABAB = "Internet kerak — bu amal navbatga tushmaydi";

export const navbatsizFiltri = (toifa: string) => (toifa === "KASSA" ? KASSAGA_TASIR : undefined);

/** An action that can't be queued waits for the network, and some for the user's own unsent records. */
export function navbatsizDarvozaHolati(
  amal: NavbatsizAmal,
  h: { oflayn: boolean; navbat: NavbatHujjati | null; reyestr: NavbatReyestri },
): DarvozaHolati {
  if (h.oflayn) return { nofaol: true, sabab: OFLAYN_SABAB };
  const toifa = NAVBATSIZ_AMALLAR[amal];
  if (toifa == null || !h.navbat) return DARVOZA_OCHIQ;
  const { navbat } = h;
  const sanoq = (royxat: NavbatHujjati["royxat"]) =>
    yuborilmaganSoni({ ...navbat, royxat }, navbatsizFiltri(toifa), h.reyestr);
  const soni = sanoq(navbat.royxat);
  const xato = sanoq(navbat.royxat.filter((y) => y.holat === "XATO" || navbatServerXatosimi(y)));
  return soni > 0 ? { nofaol: true, sabab: navbatTosiqMatni(soni, xato) } : DARVOZA_OCHIQ;
}

function obuna(ish: () => void): () => void {
  const tarmoqdan = tarmoqObuna(ish);
  const navbatdan = yozuvNavbati.obuna(ish);
  return () => {
    tarmoqdan();
    navbatdan();
  };
}

export function useNavbatsizAmalDarvozasi(amal: NavbatsizAmal): DarvozaHolati {
  const { men, xojalikId } = useSessiya();
  const ega = navbatKalit(men, xojalikId);
  // the text alone, so that a button is drawn again only when it says something else
  const sababOl = () =>
    navbatsizDarvozaHolati(amal, {
      oflayn: tarmoqHozirOflaynmi(),
      navbat: ega && yozuvNavbati.royxat(ega),
      reyestr: yozuvNavbati.reyestr,
    }).sabab;
  const sabab = useSyncExternalStore(obuna, sababOl, sababOl);
  useEffect(() => tarmoqDarvozaKuzat(), []);
  return sabab == null ? DARVOZA_OCHIQ : { nofaol: true, sabab };
}
