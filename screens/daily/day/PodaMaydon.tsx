import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { BugunJavobi } from "@/data/today/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { useQaydKuni } from "@/ui/forms/qaydKuni";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";
import { useJoyTanlovi } from "@/ui/nav/nav";

const TOVUQ = "revavez.hen.hero";

/** The batch that a form writes for, and the day. */
export interface PodaTanlovi extends ReturnType<typeof useQaydKuni> {
  variantlar: TanlovVarianti[];
  batchId: string;
  setBatchId: (id: string) => void;
  nomi: string;
}

export function usePodaTanlovi(boshlangich: string, sana: SanaKalit | null = null): PodaTanlovi {
  const [batchId, setBatchId] = useJoyTanlovi("partiya", boshlangich);
  const qaydKuni = useQaydKuni(sana);
  const { data } = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const variantlar = (data?.birliklar ?? [])
    .filter((b) => b.turi === "BROYLER")
    .map((b) => ({
      id: b.id,
      matn: [b.kod, b.xona].filter(Boolean).join(" · "),
      belgi: TOVUQ,
      izoh: b.izoh,
    }));
  const nomi = variantlar.find((v) => v.id === batchId)?.matn ?? "Partiya";
  return { ...qaydKuni, variantlar, batchId, setBatchId, nomi };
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

interface KunVaPodaProps {
  poda: PodaTanlovi;
  /** The first day of the batch. */
  boshlangan: SanaKalit | undefined;
  tushuntirish?: string;
}

/** Stands above a failed load too: else there is no way back to the other batch. */
export function KunVaPoda({ poda, boshlangan, tushuntirish }: KunVaPodaProps) {
  return (
    <>
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        tushuntirish={tushuntirish}
        qiymat={poda.kun}
        onChange={poda.setKun}
        engErta={boshlangan}
        engKech={poda.bugun}
      />
      <PodaMaydon poda={poda} />
    </>
  );
}
