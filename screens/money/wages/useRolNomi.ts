import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { XODIM_YOLI, type XodimlarJavobi } from "@/data/staff/javoblar";
import { lavozim } from "./xodimlarMatnlari";

/** The role of an employee, for those who may see the staff; none until it is known. */
export function useRolNomi(): (userId: string) => string | null {
  const ochiq = [useQator("pul.korish:xodim-karta"), useQator("xodim.boshqarish:qoshish")].every(Boolean);
  const { data } = useYuklash<XodimlarJavobi>(ochiq ? XODIM_YOLI.royxat : null);
  return (userId) => lavozim(data?.xodimlar.find(({ id }) => id === userId)?.rolNomi);
}
