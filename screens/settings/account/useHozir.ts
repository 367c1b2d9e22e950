import { useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";

/** The time, second by second. Only what shows a countdown uses it: it draws its component anew each time. */
export function useHozir(): number {
  const [hozir, setHozir] = useState(vaqt.hozir);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tick orders the next one
  useEffect(() => vaqt.taymer(() => setHozir(vaqt.hozir()), 1000), [hozir]);
  return hozir;
}
