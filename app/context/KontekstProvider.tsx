import { type ReactNode, useState } from "react";
import { BirlikKonteksti, type KontekstVaraqSorovi } from "@/data/bugun/kontekst";

/** Which unit is selected, for each user and farm, and whether the sheet of farms and units is open. */
export function KontekstProvider({ kalit, children }: { kalit: string; children: ReactNode }) {
  const [tanlanganlar, setTanlanganlar] = useState<ReadonlyMap<string, string | null>>(new Map());
  const [varaq, setVaraq] = useState<KontekstVaraqSorovi | null>(null);
  const qiymat = {
    tanlanganId: tanlanganlar.get(kalit) ?? null,
    // the key of the moment when it was handed out: a late answer selects nothing on another farm
    setTanlanganId: (id: string | null) => setTanlanganlar((eski) => new Map(eski).set(kalit, id)),
    varaq,
    varaqOch: setVaraq,
    varaqYop: () => setVaraq(null),
  };
  return <BirlikKonteksti value={qiymat}>{children}</BirlikKonteksti>;
}
