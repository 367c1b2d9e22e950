import { qatorOchiqmi } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { RuxsatKaliti } from "@/access/ruxsat";

/** "pul.korish", or one of its rows, "pul.korish:panel". */
export type KalitYokiQator = RuxsatKaliti | QatorIdi;
export type RuxsatTekshiruvi = (kalit: KalitYokiQator) => boolean;

export function qatorliRuxsat(
  men: { ruxsatlar: readonly string[]; qatorTaqiqlari?: readonly string[] | null } | null,
): RuxsatTekshiruvi {
  if (!men) return () => false;
  return (kalit) =>
    kalit.includes(":")
      ? qatorOchiqmi(men.ruxsatlar, men.qatorTaqiqlari, kalit)
      : men.ruxsatlar.includes(kalit);
}
