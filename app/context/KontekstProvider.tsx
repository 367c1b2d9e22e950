import { type ReactNode, useState } from "react";
import { useIlova } from "@/data/today/ilova";
import { BirlikKonteksti, type KontekstVaraqSorovi } from "@/data/today/kontekst";

/** The selection of one user and farm. */
interface Tanlov {
  id: string | null;
  /** Chosen, but today's list doesn't hold it yet: a batch made just now. Till then the earlier unit stays. */
  kutilgan: string | null;
}
const TANLOVSIZ: Tanlov = { id: null, kutilgan: null };

/** Which unit is selected, for each user and farm, and whether the sheet of farms and units is open. */
export function KontekstProvider({ kalit, children }: { kalit: string; children: ReactNode }) {
  const { data } = useIlova();
  const [tanlovlar, setTanlovlar] = useState<ReadonlyMap<string, Tanlov>>(new Map());
  const [varaq, setVaraq] = useState<KontekstVaraqSorovi | null>(null);
  const { id, kutilgan } = tanlovlar.get(kalit) ?? TANLOVSIZ;
  const keldi = kutilgan != null && data?.birliklar.some((b) => b.id === kutilgan);
  const ornat = (tanlov: (eski: Tanlov) => Tanlov) =>
    setTanlovlar((eski) => new Map(eski).set(kalit, tanlov(eski.get(kalit) ?? TANLOVSIZ)));
  if (keldi) ornat(() => ({ id: kutilgan, kutilgan: null }));

  const qiymat = {
    tanlanganId: keldi ? kutilgan : id,
    // the key of the moment when it was handed out: a late answer selects nothing on another farm
    setTanlanganId: (yangi: string | null) =>
      ornat((eski) => (yangi == null ? TANLOVSIZ : { id: eski.id, kutilgan: yangi })),
    varaq,
    varaqOch: setVaraq,
    varaqYop: () => setVaraq(null),
  };
  return <BirlikKonteksti value={qiymat}>{children}</BirlikKonteksti>;
}
