import { guruhla, MINUS, UZILMAS_BOSHLIQ } from "@/domain/core/matn";
import { pulMatn, pulMlnMatn, TIYIN } from "@/domain/core/pul";
import { kiritilganmi, kiritishXomi } from "@/domain/core/son";
import { kassaMinusOgohi } from "./tolov";

/** The currency word of the money screens, with the letter apostrophe. */
export const PUL_SOM = "soʻm";
export const PUL_SOM_AJRATGICH = UZILMAS_BOSHLIQ;
/** A million soʻm: from here on short texts count in millions. */
export const MLN_CHEGARA_TIYIN = 100000000;
export const SUMMA_BUTUN_MAX = 12;
export const SUMMA_KASR_MAX = 2;
/** The character that `pulMatn` puts between digit groups. */
export const MING_AJRATGICH = UZILMAS_BOSHLIQ;

type Tiyin = number | null | undefined;

export function pulSon(tiyin: Tiyin): string {
  if (!kiritilganmi(tiyin)) return "—";
  return `${tiyin < 0 ? MINUS : ""}${pulMatn(Math.abs(tiyin), "").trim()}`;
}

export function pulSom(tiyin: Tiyin, { ishorali = false }: { ishorali?: boolean } = {}): string {
  if (!kiritilganmi(tiyin)) return "—";
  return `${ishorali ? pulIshoraliMatn(tiyin) : pulSon(tiyin)}${PUL_SOM_AJRATGICH}${PUL_SOM}`;
}

/** Signed, a positive amount with an explicit plus. */
export function pulIshoraliMatn(tiyin: Tiyin, qoshimcha = ""): string {
  if (!kiritilganmi(tiyin)) return "—";
  const ishora = tiyin < 0 ? MINUS : tiyin > 0 ? "+" : "";
  return `${ishora}${pulMatn(Math.abs(tiyin), qoshimcha).trim()}`;
}

export function qisqaSon(tiyin: Tiyin): string {
  if (!kiritilganmi(tiyin) || Math.abs(tiyin) < MLN_CHEGARA_TIYIN) return pulSon(tiyin);
  return `${tiyin < 0 ? MINUS : ""}${pulMlnMatn(Math.abs(tiyin))} mln`;
}

/** Short text for totals; the currency word gives way to the millions. */
export function qisqaSumma(tiyin: Tiyin): string {
  return kiritilganmi(tiyin) && Math.abs(tiyin) >= MLN_CHEGARA_TIYIN ? qisqaSon(tiyin) : pulSom(tiyin);
}

/** Splits the currency word off, so that it can be drawn smaller than the number. */
export function pulBirlikAjrat(matn: string): { son: string; birlik: string | null } {
  const birlik = PUL_SOM_AJRATGICH + PUL_SOM;
  if (matn.length <= birlik.length || !matn.endsWith(birlik)) return { son: matn, birlik: null };
  return { son: matn.slice(0, -birlik.length), birlik };
}

/** Warns that an outflow would take the account below zero. */
export function pulKassaMinusMatni(
  chiqimTiyin: number | null,
  qoldiqTiyin: number | null,
  nom = "Hisobda",
): string | null {
  if (chiqimTiyin == null || qoldiqTiyin == null || kassaMinusOgohi(chiqimTiyin, qoldiqTiyin) == null)
    return null;
  return `${nom} ${pulSom(qoldiqTiyin)} bor — saqlansa ${pulSom(qoldiqTiyin - chiqimTiyin)} boʻladi (minus)`;
}

/** The raw amount after a keystroke; one that makes no amount leaves the previous raw amount standing. */
export function summaXomTozala(yozilgan: string, oldingi = ""): string {
  const matn = kiritishXomi(yozilgan).replaceAll(".", ",");
  if (matn === "") return "";
  const bolak = /^(\d*)(,?)(\d*)$/.exec(matn);
  if (!bolak) return oldingi;
  const [, raqamlar = "", vergul = "", kasr = ""] = bolak;
  const butun = raqamlar.replace(/^0+(?=\d)/, "") || "0";
  if (kasr.length > SUMMA_KASR_MAX || butun.length > SUMMA_BUTUN_MAX) return oldingi;
  return `${butun}${vergul}${kasr}`;
}

export function summaKorinish(xom: string): string {
  return xom.replace(/^\d+/, (butun) => guruhla(butun, MING_AJRATGICH));
}

/** Font scale that keeps a long amount on one line. */
export function summaShriftKoeff(korinish: string): number {
  const uzunlik = kiritishXomi(korinish).length;
  if (uzunlik <= 8) return 1;
  return uzunlik <= 11 ? 0.8 : 0.65;
}

export function summaTiyin(xom: string): number | null {
  // a third decimal would be read as whole soʻm
  const bolak = /^(\d*)(?:,(\d{0,2}))?$/.exec(xom);
  if (!bolak || xom === "" || xom === ",") return null;
  const [, butun = "", kasr = ""] = bolak;
  const tiyin = Number(butun) * TIYIN + Number(kasr.padEnd(2, "0"));
  return Number.isSafeInteger(tiyin) ? tiyin : null;
}

/** The raw amount that shows a stored one. */
export function tiyinXom(tiyin: number | null): string {
  if (tiyin == null || tiyin < 0 || !Number.isSafeInteger(tiyin)) return "";
  const kasr = tiyin % TIYIN;
  const butun = String((tiyin - kasr) / TIYIN);
  return kasr === 0 ? butun : `${butun},${String(kasr).padStart(2, "0").replace(/0$/, "")}`;
}

/** Whether the field was changed against the stored amount. */
export function summaIflosmi(maydonMatni: string, saqlanganTiyin: number | null): boolean {
  return maydonMatni.trim() !== tiyinXom(saqlanganTiyin);
}
