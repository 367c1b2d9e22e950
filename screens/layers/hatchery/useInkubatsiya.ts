import { birlikYoli } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";

/** One setting of eggs: `data` is never another one's. */
export function useInkubatsiya(batchId: string) {
  const yuklash = useYuklash<InkubatsiyaKorinishi>(birlikYoli({ id: batchId, turi: "INKUBATOR" }, null));
  const data = yuklash.begona ? null : yuklash.data;
  /** Eggs that can still be taken out: a stored copy doesn't know, so it sets no limit. */
  const engKop = yuklash.keshdan || !data ? Number.POSITIVE_INFINITY : data.jarayon.apparatdagi;
  return { ...yuklash, data, engKop };
}
