import { type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { Keyinroq } from "@/app/root/Keyinroq";
import { useSessiya } from "@/data/session/turlar";
import { YangilanishKonteksti } from "@/data/yangilanish/turlar";
import { yangilanishXizmati } from "@/data/yangilanish/xizmat";
import { vaqt } from "@/platform/vaqt";

/** The checks begin after the first page, but an outdated build must not wait for a server that keeps it waiting. */
const SAHIFASIZ_MS = 1000;

export function YangilanishProvider({ children }: { children: ReactNode }) {
  const [xizmat] = useState(yangilanishXizmati);
  const qiymat = useSyncExternalStore(xizmat.obuna, xizmat.qiymat);
  const ochildi = useSessiya().holat !== "yuklanmoqda";
  const [kutildi, setKutildi] = useState(false);
  useEffect(() => vaqt.taymer(() => setKutildi(true), SAHIFASIZ_MS), []);
  return (
    <YangilanishKonteksti value={qiymat}>
      {children}
      {(ochildi || kutildi) && <Keyinroq>{() => <Kuzatuv ula={xizmat.ula} />}</Keyinroq>}
    </YangilanishKonteksti>
  );
}

function Kuzatuv({ ula }: { ula: () => () => void }) {
  useEffect(ula, [ula]);
  return null;
}
