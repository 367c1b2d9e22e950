import { type ReactNode, useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";

/**
 * Mounts what stands beside a page, and isn't seen on it at first, once that page has been drawn. A function, since
 * even to name a component loads its file.
 */
export function Keyinroq({ children }: { children: () => ReactNode }) {
  const [chizildi, setChizildi] = useState(false);
  useEffect(() => vaqt.kadrdanKeyin(() => setChizildi(true)), []);
  return chizildi && children();
}
