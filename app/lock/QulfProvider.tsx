import { type ReactNode, useEffect, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { QulfKonteksti } from "@/data/lock/turlar";
import { useSessiya } from "@/data/session/turlar";
import { ekran } from "@/platform/ekran";
import { YopqichKontekst } from "@/ui/kit/yopqich";
import { QulfXizmati } from "./xizmat";
import { Yopqich } from "./Yopqich";

export function QulfProvider({ children }: { children: ReactNode }) {
  const { holat, men, chiq } = useSessiya();
  const [xizmat] = useState(() => new QulfXizmati(chiq));
  const qiymat = useSyncExternalStore(xizmat.obuna, xizmat.qiymat);
  const kim = holat === "kirilgan" ? (men?.foydalanuvchi.id ?? null) : null;
  useEffect(() => xizmat.ula(), [xizmat]);
  // Before anything is painted: another user's open lock must not show a frame of this one's pages
  useLayoutEffect(() => xizmat.sessiyaOzgardi(holat, kim), [xizmat, holat, kim]);
  const pinBor = qiymat.sozlama != null;
  useEffect(() => (pinBor ? ekran.yashir() : undefined), [pinBor]);
  return (
    <QulfKonteksti value={qiymat}>
      <YopqichKontekst value={qiymat.yopqich ? <Yopqich /> : null}>{children}</YopqichKontekst>
    </QulfKonteksti>
  );
}
