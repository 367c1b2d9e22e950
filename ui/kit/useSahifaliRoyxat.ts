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

  const sahifa = async (keyin: string) => {
    const javob = (await api("GET", kursorYoli(yol!, keyin))) as J;
    return { qatorlar: ol(javob), kursor: javob.keyingiKursor ?? null };
  };
  const yana = () => {
    if (yol == null || kursor == null || y.begona) return;
    void bajar(async () => {
      const yangi = await sahifa(kursor);
      setKeyingi({ yol, iz, bosh: y.data, kursor: yangi.kursor, qatorlar: [...qatorlar, ...yangi.qatorlar] });
    });
  };

  /** The first page came anew: what follows it may have changed, too. Without an answer it stays as it was. */
  const yangila = useEffectEvent(async (bosh: J) => {
    if (keyingi?.yol !== yol || keyingi.iz !== iz || keyingi.bosh === bosh) return;
    let { qatorlar: yangilari, kursor: davomi } = birinchi;
    while (davomi != null && yangilari.length < keyingi.qatorlar.length) {
      const yangi = await sahifa(davomi);
      yangilari = [...yangilari, ...yangi.qatorlar];
      davomi = yangi.kursor;
    }
    setKeyingi((hozirgi) =>
      hozirgi === keyingi ? { ...keyingi, bosh, kursor: davomi, qatorlar: yangilari } : hozirgi,
    );
  });
  const yangiBosh = y.holat === "tayyor" && !y.keshdan ? y.data : null;
  useEffect(() => {
    if (yangiBosh) void yangila(yangiBosh).catch(() => {});
  }, [yangiBosh]);

  return { y, qatorlar, kursor, yana, band, xato };
}
