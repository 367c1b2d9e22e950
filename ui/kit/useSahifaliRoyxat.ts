import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { xatoMatni } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { type KeyingiSahifalar, kursorYoli, oxirgiId, type SahifaJavobi, sahifalarniUla } from "./sahifalar";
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

/** A list that the server gives page by page; `ol` takes the rows out of a page. */
export function useSahifaliRoyxat<J extends SahifaJavobi, Q extends object>(
  yol: string | null,
  ol: (javob: J) => Q[],
): SahifaliRoyxat<J, Q> {
  const { api, keshIzi: iz } = useSessiya();
  const y = useYuklash<J>(yol);
  const [keyingi, setKeyingi] = useState<KeyingiSahifalar<Q> | null>(null);
  const { band, xato, bajar } = useAmal((sabab) => xatoMatni(sabab) ?? "Xato");

  const boshKursor = y.data?.keyingiKursor ?? null;
  const boshQatorlar = y.data ? ol(y.data) : [];
  const { qatorlar, kursor, qoshimcha } = sahifalarniUla(
    { yol, iz, tayyor: y.holat === "tayyor", kursor: boshKursor, qatorlar: boshQatorlar },
    keyingi,
  );
  const yana = () => {
    if (yol == null || kursor == null || boshKursor == null) return;
    void bajar(async () => {
      const javob = (await api("GET", kursorYoli(yol, kursor))) as J;
      setKeyingi({
        yol,
        iz,
        boshKursor,
        boshOxirgiId: oxirgiId(boshQatorlar),
        kursor: javob.keyingiKursor ?? null,
        qatorlar: [...qoshimcha, ...ol(javob)],
      });
    });
  };
  return { y, qatorlar, kursor, yana, band, xato };
}
