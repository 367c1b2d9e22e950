import { useState } from "react";
import { useIlova } from "@/data/today/ilova";

/**
 * The fields of a half-filled form, which outlive the page: it is closed while another one stands on top of it.
 *
 *     const { q, yoz, unut } = useQoralama("yangiSoyish", BOSH);
 *     <SonMaydon qiymat={q.bosh} onChange={(bosh) => yoz({ bosh })} … />
 */
export function useQoralama<T extends object>(kalit: string, boshlangich: T) {
  const { qoralamalar } = useIlova();
  const [q, setQ] = useState<T>(() => ({ ...boshlangich, ...qoralamalar.get(kalit) }));
  return {
    q,
    yoz: (qism: Partial<T>) => {
      qoralamalar.set(kalit, { ...qoralamalar.get(kalit), ...qism });
      setQ((hozir) => ({ ...hozir, ...qism }));
    },
    /** Once the record is accepted. */
    unut: () => {
      qoralamalar.delete(kalit);
    },
  };
}
