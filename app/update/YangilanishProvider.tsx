import { type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { YangilanishKonteksti } from "@/data/yangilanish/turlar";
import { yangilanishXizmati } from "@/data/yangilanish/xizmat";

export function YangilanishProvider({ children }: { children: ReactNode }) {
  const [xizmat] = useState(yangilanishXizmati);
  const qiymat = useSyncExternalStore(xizmat.obuna, xizmat.qiymat);
  useEffect(() => xizmat.ula(), [xizmat]);
  return <YangilanishKonteksti value={qiymat}>{children}</YangilanishKonteksti>;
}
