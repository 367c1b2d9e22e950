import type { ReactNode } from "react";

export function YangilanishProvider({ children }: { children: ReactNode }) {
  return children;
}
