import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";

/** The day of a record whose form may stay open once it is saved; `boshlangich` is null for today. */
export function useQaydKuni(boshlangich: SanaKalit | null) {
  const bugun = useBugunKun();
  const [turgan, setTurgan] = useJoyKuni(boshlangich);
  const [tanlangan, setTanlangan] = useJoyTanlovi("tanlangan kun", boshlangich);
  const kun = turgan ?? bugun;
  return {
    bugun,
    kun,
    setKun: (yangi: SanaKalit) => {
      setTanlangan(yangi === bugun ? null : yangi);
      setTurgan(yangi);
    },
    /** At the press: what is asked about it, and the press after a refusal, are of the same day past midnight, too. */
    kunniUshla: () => setTurgan(kun),
    /** Once it is saved: what is typed next is today's again, unless the user has chosen a past day. */
    kunniQoyver: () => setTurgan(tanlangan),
  };
}
