import type { ReactNode } from "react";
import { Keyinroq } from "@/app/waiting/Keyinroq";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import type { VazifaYozuvi } from "@/data/tasks/javoblar";
import { useEslatmaRuxsati } from "@/data/tasks/useEslatmaRuxsati";
import { VazifalarKonteksti } from "@/data/tasks/vazifalar";
import { Eslatmalar } from "./Eslatmalar";

/** The farm's tasks for the screens, and the phone's reminders of them. */
export function VazifalarProvider({ children }: { children: ReactNode }) {
  const korishMumkin = useQator("broyler.korish:vazifalar");
  const royxat = useYuklash<VazifaYozuvi[]>(korishMumkin ? OFLAYN_YOL.vazifalar : null);
  const ruxsat = useEslatmaRuxsati();
  const qiymat = {
    royxat: {
      holat: royxat.holat,
      data: royxat.data,
      xato: royxat.holat === "xato" ? royxat.xato : null,
    },
    yangila: royxat.qayta,
    korishMumkin,
    ruxsat,
  };
  return (
    <VazifalarKonteksti value={qiymat}>
      {children}
      <Keyinroq>{() => <Eslatmalar />}</Keyinroq>
    </VazifalarKonteksti>
  );
}
