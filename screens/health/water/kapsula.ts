import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import type { NavbatHolati } from "@/queue/turlar";
import type { Kapsula } from "@/ui/toast";
import { ogohKontekstMatni, saqlashKapsulasi } from "@/ui/toast/tayyorlari";

interface SuvYozuviNatijasi {
  navbatda: boolean;
  /** The queue's, with its whole answer: a queued record may have been refused already. */
  holat?: NavbatHolati;
  litr: number;
  /** The day's total with this record; null when it isn't known. */
  kunLitr: number | null;
  /** "bugun", or the day. */
  kunYorligi: string;
  ogoh?: string[] | null;
  izoh?: string[] | null;
}

/** The toast of recorded water, with the day's total. */
export function suvSaqlashKapsulasi({ litr, kunLitr, kunYorligi, ...s }: SuvYozuviNatijasi): Kapsula {
  const asos = saqlashKapsulasi({ ...s, bolim: "Suv", qiymat: `+${yaxlitMiqdorMatn(litr)} l` });
  if (s.navbatda) return asos;
  const jami = kunLitr == null ? "" : ` ${yaxlitMiqdorMatn(kunLitr)} l`;
  const kontekst = `Suv · ${kunYorligi}${jami}`;
  if (asos.turi !== "ogoh") return { ...asos, kontekst };
  return { ...asos, kontekst: `${ogohKontekstMatni([kontekst])} · ${asos.kontekst}` };
}
