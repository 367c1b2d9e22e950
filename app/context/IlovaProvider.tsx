import { type ReactNode, useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import { IlovaKonteksti, type Qoralamalar } from "@/data/today/ilova";
import type { BugunJavobi } from "@/data/today/javoblar";
import { bugunEskirganmi } from "@/data/today/sana";
import { useYangiKun } from "@/data/today/useBugun";
import { vaqt } from "@/platform/vaqt";

/** One draft map a user and farm: the fields of a farm come back after a switch there and back. */
function qoralamaXotirasi(): (kalit: string) => Qoralamalar {
  const xaritalar = new Map<string, Qoralamalar>();
  return (kalit) => {
    const bor = xaritalar.get(kalit) ?? new Map();
    xaritalar.set(kalit, bor);
    return bor;
  };
}

/** The day's data of the chosen farm. */
export function IlovaProvider({ kalit, children }: { kalit: string; children: ReactNode }) {
  const yuklash = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const [qoralamalar] = useState(qoralamaXotirasi);
  const sana = yuklash.data?.sana;
  useYangiKun(sana, () => {
    // An empty farm may have got its first unit on another phone, and its page can't be pulled
    if (bugunEskirganmi(vaqt.hozir(), sana) || yuklash.data?.birliklar.length === 0) yuklash.qayta();
  });
  const qiymat = { ...yuklash, yangila: yuklash.qayta, qoralamalar: qoralamalar(kalit) };
  return <IlovaKonteksti value={qiymat}>{children}</IlovaKonteksti>;
}
