import { useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";

/** Most waits at a gate end sooner, and drawing a spinner would only make them longer. */
const SABR_MS = 200;

/** The spinner of a gate, once the wait is long enough to be noticed. */
export function Kutish() {
  const [uzoq, setUzoq] = useState(false);
  useEffect(() => vaqt.taymer(() => setUzoq(true), SABR_MS), []);
  return uzoq && <Yuklanmoqda />;
}
