import { useState } from "react";

/** Which of a chart's n days is chosen: the last one until the user picks another, also if it came only later. */
export function useTanlov(n: number): { joy: number; onTanla: (joy: number) => void } {
  const [tanlangan, onTanla] = useState<number | null>(null);
  return { joy: Math.min(tanlangan ?? n - 1, n - 1), onTanla };
}
