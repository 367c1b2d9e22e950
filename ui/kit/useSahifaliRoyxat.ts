import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { xatoMatni } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { type KeyingiSahifalar, kursorYoli, type SahifaJavobi, sahifalarniUla } from "./sahifalar";
import { useAmal } from "./useAmal";

export interface SahifaliRoyxat<J, Q> {
  /** The first page. */
  y: YuklashNatijasi<J>;
  qatorlar: Q[];
  /** Null at the end of the list. */
  kursor: string | null;
  /** Loads the next page. */
  yana: () => void;
  band: boolean;
  /** Why the next page didn't come. */
  xato: string | null;
}

type KeyingiHolati<Q> = readonly [
  KeyingiSahifalar<Q> | null,
  Dispatch<SetStateAction<KeyingiSahifalar<Q> | null>>,
];

/**
 * A list that the server gives page by page; `ol` takes the rows out of a page. What follows the first one is gone when
 * the user comes back to the page, unless it keeps that itself, in `saqlanadi`.
 */
export function useSahifaliRoyxat<J extends SahifaJavobi, Q extends object>(
  yol: string | null,
  ol: (javob: J) => Q[],
  saqlanadi?: KeyingiHolati<Q>,
): SahifaliRoyxat<J, Q> {
  const { api, keshIzi: iz } = useSessiya();
  const y = useYuklash<J>(yol);
  const oziniki = useState<KeyingiSahifalar<Q> | null>(null);
  const [keyingi, setKeyingi] = saqlanadi ?? oziniki;
  const { band, xato, bajar } = useAmal((sabab) => xatoMatni(sabab) ?? "Xato");

  const birinchi = { yol, iz, kursor: y.data?.keyingiKursor ?? null, qatorlar: y.data ? ol(y.data) : [] };
  const { qatorlar, kursor } = sahifalarniUla(birinchi, keyingi);

  const yangiBosh = y.holat === "tayyor" && !y.keshdan ? y.data : null;
  /** The first page came anew: what follows it may have changed, too. */
  const eskirgan =
    yangiBosh != null && keyingi?.yol === yol && keyingi.iz === iz && keyingi.bosh !== yangiBosh;

  /** At least so many rows, as far as there are any. */
  const yukla = async (soni: number): Promise<KeyingiSahifalar<Q>> => {
    let royxat = eskirgan ? birinchi : { qatorlar, kursor };
    while (royxat.kursor != null && royxat.qatorlar.length < soni) {
      const javob = (await api("GET", kursorYoli(yol!, royxat.kursor))) as J;
      royxat = { qatorlar: [...royxat.qatorlar, ...ol(javob)], kursor: javob.keyingiKursor ?? null };
    }
    return { yol: yol!, iz, bosh: y.data, qatorlar: royxat.qatorlar, kursor: royxat.kursor };
  };
  const yana = () => {
    if (yol == null || kursor == null || y.begona) return;
    void bajar(async () => setKeyingi(await yukla(qatorlar.length + 1)));
  };
  const yangila = useEffectEvent(async () => {
    if (!eskirgan) return;
    const yangi = await yukla(keyingi.qatorlar.length);
    setKeyingi((hozirgi) => (hozirgi === keyingi ? yangi : hozirgi));
  });
  // Also when a page that was asked for before the first one came anew arrives after it
  // biome-ignore lint/correctness/useExhaustiveDependencies: without an answer the old rows stay, and are not asked for again and again
  useEffect(() => {
    void yangila().catch(() => {});
  }, [yangiBosh, keyingi]);

  return { y, qatorlar, kursor, yana, band, xato };
}
