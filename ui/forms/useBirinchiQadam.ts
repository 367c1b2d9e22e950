import { useOrqagaQoriqchi } from "@/ui/nav/nav";
import type { SahifaProps } from "@/ui/page/turlar";

/** The way back of a form's last step. */
export type QadamOrtgasi = Pick<SahifaProps, "orqaMatn" | "onOrtga">;

/**
 * The last step of a form closes with its back button. Refused, it leads to the first one, called `sarlavha`: what the
 * server objects to may stand there (the day, a product, how much goes back), and is corrected without typing all anew.
 */
export function useBirinchiQadam(radEtildi: boolean, sarlavha: string, birinchiga: () => void): QadamOrtgasi {
  useOrqagaQoriqchi(
    radEtildi
      ? () => {
          birinchiga();
          return true;
        }
      : null,
  );
  return radEtildi ? { orqaMatn: sarlavha, onOrtga: birinchiga } : {};
}
