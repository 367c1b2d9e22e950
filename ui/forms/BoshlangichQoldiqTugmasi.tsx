import { useQator } from "@/data/session/ruxsatlar";
import type { SanaKalit } from "@/domain/core/turlar";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavAmallar } from "@/ui/nav/nav";

interface Props {
  /** All that the form can pay from. */
  hisoblar: readonly { qoldiqTiyin?: number | null }[];
  /** The day of the payment, where that may lie in the past: the books have to begin before it. */
  sana?: SanaKalit | null;
}

/**
 * Under the notice that an account can't pay: while none of them holds money, choosing another doesn't help, but
 * telling what the farm began with does.
 */
export function BoshlangichQoldiqTugmasi({ hisoblar, sana }: Props) {
  const { och } = useNavAmallar();
  const kiritadi = useQator("pul.boshlangich:hisob");
  if (!kiritadi || !hisoblar.every((h) => h.qoldiqTiyin != null && h.qoldiqTiyin <= 0)) return null;
  return <MatnTugma matn="Boshlangʻich qoldiq" onPress={() => och({ nom: "pulBoshlangich", sana })} />;
}
