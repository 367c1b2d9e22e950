import { qatorOchiqmi } from "@/access/qator";

/** Answers for keys ("pul.korish") and for rows ("pul.korish:panel") alike. */
export type RuxsatTekshiruvi = (kalit: string) => boolean;

export function qatorliRuxsat(
  men: { ruxsatlar: readonly string[]; qatorTaqiqlari?: readonly string[] | null } | null,
): RuxsatTekshiruvi {
  if (!men) return () => false;
  return (kalit) =>
    kalit.includes(":")
      ? qatorOchiqmi(men.ruxsatlar, men.qatorTaqiqlari, kalit)
      : men.ruxsatlar.includes(kalit);
}
