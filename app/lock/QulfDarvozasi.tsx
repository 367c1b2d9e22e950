import type { ReactNode } from "react";

export function QulfDarvozasi({ children }: { children: ReactNode }) {
  return children;
}
