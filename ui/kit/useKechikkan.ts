import { useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";

/** The value once it has stood still for a while: a search waits for the end of the typing. */
export function useKechikkan<T>(qiymat: T, ms = 300): T {
  const [kechikkan, setKechikkan] = useState(qiymat);
  useEffect(() => vaqt.taymer(() => setKechikkan(qiymat), ms), [qiymat, ms]);
  return kechikkan;
}
