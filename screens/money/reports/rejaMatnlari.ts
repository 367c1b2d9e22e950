import type { RejaQatoriJavobi, RejaTashqariJami } from "@/data/money/javoblar";
import { pulSom } from "@/domain/trade/summa";
import type { EkranMarshruti } from "@/ui/nav/marshrut";

/** A wage, whoever gets it. */
const OYLIK = "Oylik";

export const rejaKorinadimi = (qiymat: number | null | undefined): qiymat is number =>
  Number.isFinite(qiymat);

export function rejaQatorNomi({ nom, kontragent }: RejaQatoriJavobi): string {
  const kim = kontragent?.nom.trim() ?? "";
  return kim === "" || kim === nom ? nom : `${nom} • ${kim}`;
}

export const rejaQatorIzoh = ({ hujjatSoni }: RejaQatoriJavobi): string | null =>
  hujjatSoni > 1 ? `${hujjatSoni} ta hujjat` : null;

/** Unique within its day. */
export const rejaQatorKaliti = ({ tur, kontragent, nom }: RejaQatoriJavobi): string =>
  `${tur}-${kontragent?.id ?? "k"}-${nom}`;

/** The customer's debt or the supplier's page; employees have neither. */
export function rejaQatorManzili({ tur, nom, kontragent }: RejaQatoriJavobi): EkranMarshruti | null {
  const id = kontragent?.id.trim() ?? "";
  if (id === "" || id.startsWith("xodim:") || nom === OYLIK) return null;
  return tur === "KIRIM" ? { nom: "pulQarzMijoz", mijozId: id } : { nom: "hamkor", kind: "t", id };
}

const qismi = (nom: string, tiyin: number | null, izoh = ""): string[] =>
  tiyin ? [`${nom} ${pulSom(tiyin)}${izoh}`] : [];

/** What should have been paid by now. */
export function kechikkanMatn({ soni = 0, kirimTiyin, tolovTiyin }: RejaTashqariJami): string | null {
  const qismlar = [
    ...qismi("toʻlov", tolovTiyin, " (rejadagi toʻlovga kirgan)"),
    ...qismi("kirim", kirimTiyin, " (kafolatsiz, kutilganga kirmaydi)"),
  ];
  return soni > 0 && qismlar.length > 0 ? `Muddati oʻtgan: ${qismlar.join(" · ")}` : null;
}

/** What has no day, and so no place in the plan. */
export function muddatsizMatn({ soni = 0, kirimTiyin, tolovTiyin }: RejaTashqariJami): string | null {
  const qismlar = [...qismi("kirim", kirimTiyin), ...qismi("toʻlov", tolovTiyin)];
  if (qismlar.length === 0) return null;
  return `Muddatsiz${soni > 0 ? ` (${soni} ta hujjat)` : ""}: ${qismlar.join(" · ")} — rejaga kirmagan`;
}
