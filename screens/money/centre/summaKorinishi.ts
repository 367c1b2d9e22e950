import { pulSom, qisqaSumma } from "@/domain/trade/summa";

/** An amount of the money centre, written and spoken. */
export interface SummaKorinishi {
  qiymat: string;
  a11y: string;
}

interface Sozlama {
  /** The user has covered the amounts. */
  yashirin: boolean;
  /** The answer that it comes from isn't there yet. */
  kutilmoqda?: boolean;
  yoz?: (tiyin: number | null) => string;
  parda?: string;
}

/** Null is kept from this user, and spoken like a covered one. */
export function summaKorinishi(
  yorliq: string,
  tiyin: number | null,
  { yashirin, kutilmoqda = false, yoz = qisqaSumma, parda = "•••" }: Sozlama,
): SummaKorinishi {
  if (kutilmoqda) return { qiymat: "…", a11y: `${yorliq}, yuklanmoqda` };
  const aytilishi = yashirin || tiyin == null ? "yashirin" : pulSom(tiyin);
  return { qiymat: yashirin ? parda : yoz(tiyin), a11y: `${yorliq}, ${aytilishi}` };
}
