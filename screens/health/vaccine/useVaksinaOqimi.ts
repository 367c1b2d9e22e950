import { useEffect, useState, useSyncExternalStore } from "react";
import { type BirlikManbasi, KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { tarmoqHozirOflaynmi, tarmoqObuna } from "@/data/net/tarmoq";
import { TARMOQ_XATO_XABARI } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { VaksinaOqimi } from "@/data/vaccine/jarayon";
import { vaksinaManbasi } from "@/data/vaccine/manba";
import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { suvSiljish } from "@/data/water/kurslar";
import { vaqt } from "@/platform/vaqt";

/**
 * The unit's water window and what belongs to its vaccination. Of a stored copy only a vaccination under way counts:
 * the birds drink on, network or not, and a start needs the server.
 */
export function useVaksinaOqimi({ tur, id }: BirlikManbasi) {
  const { api } = useSessiya();
  const [oqim] = useState(() => new VaksinaOqimi());
  const yuklash = useYuklash<SuvOynaJavobi>(KUNLIK_YOL.suvOyna({ tur, id }, null));
  const { data, keshdan, olingan, ornat, qayta } = yuklash;
  const oflayn = useSyncExternalStore(tarmoqObuna, tarmoqHozirOflaynmi, tarmoqHozirOflaynmi);
  const oyna = keshdan && !data?.vaksina ? null : data;
  const farq = oyna ? suvSiljish(oyna.serverVaqt, olingan, vaqt.hozir()) : 0;

  useEffect(
    () => oqim.ulan(id, vaksinaManbasi(api, { tur, id }), { ornat, qayta }),
    [oqim, api, tur, id, ornat, qayta],
  );
  useEffect(() => {
    if (oyna) void oqim.qabul(oyna, farq);
  }, [oqim, oyna, farq]);

  const xato = yuklash.xato ?? (keshdan && oflayn ? TARMOQ_XATO_XABARI : null);
  const { eskirgan, ichildi } = useSyncExternalStore(oqim.obuna, oqim.holati, oqim.holati);
  return { oqim, oyna, farq, xato, qayta, eskirgan, ichildi };
}
