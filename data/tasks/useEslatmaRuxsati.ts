import { useEffect, useEffectEvent, useState } from "react";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { ruxsatHolati, ruxsatSorash, sozlamagaOch } from "./bildirish";
import { type BildirishnomaRuxsati, yoqishQadami } from "./eslatma";
import type { EslatmaRuxsati } from "./vazifalar";

/** The notification permission, read again whenever the user comes back from the system's settings. */
export function useEslatmaRuxsati(): EslatmaRuxsati {
  const [holat, setHolat] = useState<BildirishnomaRuxsati | null>(null);

  const yangila = async () => {
    const yangi = await ruxsatHolati().catch(() => holat);
    setHolat(yangi);
    return yangi;
  };
  const yoq = async () => {
    const joriy = await yangila();
    const qadam = joriy && yoqishQadami(joriy);
    if (qadam == null) return false;
    if (qadam === "tayyor") return true;
    if (qadam === "sorash") {
      const javob = await ruxsatSorash();
      setHolat(javob);
      if (javob.berilgan) return true;
      if (javob.qaytaSorashMumkin) return false;
    }
    await sozlamagaOch();
    return false;
  };

  const oqi = useEffectEvent(() => void yangila());
  useEffect(() => {
    oqi();
    return ilovaHolati.tingla((korinish) => {
      if (korinish === "active") oqi();
    });
  }, []);
  return { holat, berilgan: holat?.berilgan ?? false, yoq, yangila };
}
