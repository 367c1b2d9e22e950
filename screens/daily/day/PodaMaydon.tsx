import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { BugunJavobi } from "@/data/today/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";

const TOVUQ = "revavez.hen.hero";

/** The batch that a form writes for. */
export interface PodaTanlovi {
  variantlar: TanlovVarianti[];
  bugun: SanaKalit;
  batchId: string;
  setBatchId: (id: string) => void;
  nomi: string;
}

export function usePodaTanlovi(boshlangich: string): PodaTanlovi {
  const [batchId, setBatchId] = useState(boshlangich);
  const { data } = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const bugun = useBugunKun();
  const variantlar = (data?.birliklar ?? [])
    .filter((b) => b.turi === "BROYLER")
    .map((b) => ({
      id: b.id,
      matn: [b.kod, b.xona].filter(Boolean).join(" · "),
      belgi: TOVUQ,
      izoh: b.izoh,
    }));
  const nomi = variantlar.find((v) => v.id === batchId)?.matn ?? "Partiya";
  return { variantlar, bugun, batchId, setBatchId, nomi };
}

export function PodaMaydon({ poda }: { poda: PodaTanlovi }) {
  return (
    <TanlovMaydon
      sarlavha="Poda"
      majburiy
      belgi={TOVUQ}
      tushuntirish="Qayd qaysi partiya (xona) uchun yozilayotgani. Boshqa podani tanlasangiz, maydonlar o'sha poda uchun ochiladi."
      variantlar={poda.variantlar}
      tanlangan={poda.batchId}
      onTanla={poda.setBatchId}
    />
  );
}
