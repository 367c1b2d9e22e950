import { useState } from "react";
import type { SanaKalit } from "@/domain/core/turlar";

/**
 * The day of a single number: while a press is unanswered, or asked about, it stays that press's, past midnight, too.
 * With another day the repeat would be another record.
 */
export function useBosishKuni(kun: SanaKalit, javobsiz: boolean): SanaKalit {
  const [oxirgi, setOxirgi] = useState(kun);
  if (!javobsiz && oxirgi !== kun) setOxirgi(kun);
  return javobsiz ? oxirgi : kun;
}
