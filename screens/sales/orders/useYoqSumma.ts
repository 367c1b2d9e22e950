import { useQator } from "@/data/session/ruxsatlar";
import { useTema } from "@/ui/theme/tema";
import { NOMALUM_MATN } from "./buyurtmaMatnlari";

/** What stands for an amount that isn't there: it is unknown, or withheld from this user (`yopiq`). */
export function useYoqSumma() {
  const { r } = useTema();
  const yopiq = !useQator("pul.korish:summalar");
  return yopiq
    ? { yopiq, matn: "—", rang: r.matn2 }
    : { yopiq, matn: NOMALUM_MATN, rang: r.kiritilmaganMatn };
}
