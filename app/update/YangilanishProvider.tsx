import { type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { Keyinroq } from "@/app/waiting/Keyinroq";
import { YangilanishKonteksti } from "@/data/update/turlar";
import { yangilanishXizmati } from "@/data/update/xizmat";

export function YangilanishProvider({ children }: { children: ReactNode }) {
  const [xizmat] = useState(yangilanishXizmati);
  const qiymat = useSyncExternalStore(xizmat.obuna, xizmat.qiymat);
  return (
    <YangilanishKonteksti value={qiymat}>
      {children}
      <Keyinroq>{() => <Kuzatuv ula={xizmat.ula} />}</Keyinroq>
    </YangilanishKonteksti>
  );
}

function Kuzatuv({ ula }: { ula: () => () => void }) {
  useEffect(ula, [ula]);
  return null;
}
