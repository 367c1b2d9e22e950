import { useOziniYuklash } from "@/data/cache/useYuklash";
import { inkubatsiyaYoli } from "@/data/hatchery/yollar";

/** One setting of eggs. */
export function useInkubatsiya(batchId: string) {
  const yuklash = useOziniYuklash(inkubatsiyaYoli(batchId));
  const { data, keshdan } = yuklash;
  /** Eggs that can still be taken out: a stored copy doesn't know, so it sets no limit. */
  const engKop = keshdan || !data ? Number.POSITIVE_INFINITY : data.jarayon.apparatdagi;
  return { ...yuklash, engKop };
}
