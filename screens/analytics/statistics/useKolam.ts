import { useEffect, useState } from "react";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { type StatistikaKolamHolati, useStatistikaKolam } from "@/data/today/statistikaKolam";
import { useBugunKun } from "@/data/today/useBugun";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { useNavAmallar } from "@/ui/nav/nav";

export const SAMARADORLIK_REJIMLARI = [
  { kalit: "OLINGAN", nom: "Olingan" },
  { kalit: "SOTILGAN", nom: "Sotilgan" },
] as const;

interface Kolam {
  bg: SanaKalit;
  davr: DavrKalit;
  y: YuklashNatijasi<SamaradorlikJavobi>;
  /** The answer to what is chosen now; null until it is there. */
  javob: SamaradorlikJavobi | null;
  /** The latest answer of this month, whichever batches it counted: its tick boxes outlive a failed load. */
  oxirgi: SamaradorlikJavobi | null;
  /** The batches chosen in this month; null for those that the server proposes. */
  tanlov: readonly string[] | null;
  rejim: StatistikaKolamHolati["rejim"];
  setDavr: (davr: DavrKalit) => void;
  setRejim: (rejim: StatistikaKolamHolati["rejim"]) => void;
  setTanlov: (davr: DavrKalit, idlar: readonly string[]) => void;
}

function yoli(davr: DavrKalit, tanlov: readonly string[] | null): string {
  const partiya = tanlov == null ? "" : `&partiya=${tanlov.map(encodeURIComponent).join(",")}`;
  return `/statistika/samaradorlik?davr=${davr}${partiya}`;
}

/** The month, the basis and the counted batches that the statistics pages share, with what the server makes of them. */
export function useKolam(marshrutDavri?: DavrKalit): Kolam {
  const { almashtir } = useNavAmallar();
  const bg = useBugunKun();
  const { holat, setHolat } = useStatistikaKolam();
  // Only when the route brings another month: the scope may have moved on since
  useEffect(() => {
    if (marshrutDavri !== undefined) setHolat((h) => ({ ...h, davr: marshrutDavri }));
  }, [marshrutDavri, setHolat]);

  const davr = marshrutDavri ?? holat.davr ?? bg.slice(0, 7);
  const tanlov = holat.tanlov[davr] ?? null;
  const y = useOziniYuklash<SamaradorlikJavobi>(yoli(davr, tanlov));
  const javob = y.data;
  const [oldingi, setOldingi] = useState(javob);
  if (javob != null && javob !== oldingi) setOldingi(javob);
  return {
    bg,
    davr,
    y,
    javob,
    oxirgi: javob ?? (oldingi?.davr === davr ? oldingi : null),
    tanlov,
    rejim: holat.rejim,
    setDavr: (yangi) => {
      setHolat((h) => ({ ...h, davr: yangi }));
      almashtir({ nom: "umumiyStat", davr: yangi });
    },
    setRejim: (rejim) => setHolat((h) => ({ ...h, rejim })),
    setTanlov: (oy, idlar) => setHolat((h) => ({ ...h, tanlov: { ...h.tanlov, [oy]: idlar } })),
  };
}
