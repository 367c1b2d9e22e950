import { useState } from "react";
import { useSessiya } from "@/data/session/turlar";
import { BARCHA_PARTIYALAR } from "@/data/tasks/royxat";

/** The filter outlives the page, though not the app; another farm starts with its own. */
let xotira: { xojalikId: string | null; kalit: string } = { xojalikId: null, kalit: BARCHA_PARTIYALAR };

export function usePartiyaFiltri(): [kalit: string, qoy: (kalit: string) => void] {
  const { xojalikId } = useSessiya();
  const [kalit, setKalit] = useState(() =>
    xotira.xojalikId === xojalikId ? xotira.kalit : BARCHA_PARTIYALAR,
  );
  const qoy = (yangi: string) => {
    xotira = { xojalikId, kalit: yangi };
    setKalit(yangi);
  };
  return [kalit, qoy];
}
