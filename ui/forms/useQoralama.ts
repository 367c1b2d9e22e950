import { useState } from "react";
import { type Qoralama, useIlova } from "@/data/today/ilova";

/**
 * The fields of a half-filled form, which outlive the page: it is closed while another one stands on top of it.
 *
 *     const { q, yoz, unut, yozuvlar } = useQoralama("yangiSoyish", BOSH);
 *     const yozuv = useYozuvYuborish("qoshadi", { qoralama: yozuvlar });
 *     <SonMaydon qiymat={q.bosh} onChange={(bosh) => yoz({ bosh })} … />
 */
export function useQoralama<T extends object>(kalit: string, boshlangich: T) {
  const { qoralamalar } = useIlova();
  const [{ maydonlar, yozuvlar }] = useState<Qoralama>(() => {
    const bor = qoralamalar.get(kalit) ?? { maydonlar: {}, yozuvlar: new Map() };
    qoralamalar.set(kalit, bor);
    return bor;
  });
  const [q, setQ] = useState<T>(() => ({ ...boshlangich, ...maydonlar }));
  return {
    q,
    /** What is on its way outlives the page, too: opened anew it waits for that, and doesn't offer it again. */
    yozuvlar,
    yoz: (qism: Partial<T>) => {
      qoralamalar.set(kalit, { maydonlar: { ...qoralamalar.get(kalit)?.maydonlar, ...qism }, yozuvlar });
      setQ((hozir) => ({ ...hozir, ...qism }));
    },
    /** Once the record is accepted. */
    unut: () => {
      qoralamalar.delete(kalit);
    },
  };
}
