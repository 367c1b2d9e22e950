/** No-break space between digit groups of money and plain numbers. */
export const UZILMAS_BOSHLIQ = "\u00a0";
/** The true minus sign; plain numbers and `pulMatn` keep the hyphen instead. */
export const MINUS = "\u2212";

/** Groups digits in threes from the right; a leading sign stays with the first digit. */
export function guruhla(raqamlar: string, ajratgich: string): string {
  return raqamlar.length < 4 ? raqamlar : raqamlar.replace(/\B(?=(?:\d{3})+$)/g, ajratgich);
}

/** A sentence whose numbers never break between two lines. */
export const sonlarBirSatrda = (matn: string): string =>
  matn.replace(/(?<=\d) (?=\d{3}(?!\d))/g, UZILMAS_BOSHLIQ);

export type KasrliMatnBelgilari = { guruh?: string; vergul?: string; minus?: string };

/**
 * An integer count of 10^-`xona` units as decimal text without trailing zeros: the quantity texts of
 * thousandths (3) and of the finest masses (7) differ only in their signs.
 */
export function kasrliMatn(
  qiymat: number | bigint,
  xona: number,
  belgilar: KasrliMatnBelgilari = {},
): string {
  const { guruh = " ", vergul = ",", minus = MINUS } = belgilar;
  const manfiy = qiymat < 0;
  const raqamlar = String(manfiy ? -qiymat : qiymat).padStart(xona + 1, "0");
  const butun = guruhla(raqamlar.slice(0, -xona), guruh);
  const kasr = raqamlar.slice(-xona).replace(/0+$/, "");
  return `${manfiy ? minus : ""}${butun}${kasr && vergul}${kasr}`;
}

/** Order of ids, codes and keys: by character codes, the same in every language. */
export function kodTaqqosla(a: string, b: string): number {
  return a < b ? -1 : a > b ? 1 : 0;
}

let taqqoslagich: Intl.Collator | undefined;

/** Alphabetical order of names, the same on every phone whatever its language. */
export function nomTaqqosla(a: string, b: string): number {
  // made at first use: building a collator is slow on a phone
  taqqoslagich ??= new Intl.Collator("uz");
  return taqqoslagich.compare(a, b);
}

/** The apostrophe, and what keyboards give in its place, for the letters oʻ and gʻ too. */
const APOSTROFLAR = /['\u2018\u2019\u02bb\u02bc\u0060\u00b4]/g;

/** A text under which equal names are one: capitals and kinds of apostrophes make no difference, on any phone. */
export const qidiruvKaliti = (matn: string): string => matn.toLowerCase().replace(APOSTROFLAR, "'").trim();

const topishKaliti = (matn: string): string =>
  matn
    .toLowerCase()
    .replace(APOSTROFLAR, "")
    .replace(/\s{2,}/g, " ");

/**
 * Tells which texts a search in a list finds. Most people leave out the marks of oʻ and gʻ as they type, and a customer
 * who isn't found is entered a second time.
 */
export function topuvchi(sorov: string): (matn: string) => boolean {
  const izlanadi = topishKaliti(sorov).trim();
  return (matn) => izlanadi === "" || topishKaliti(matn).includes(izlanadi);
}

/** Facts on one line; missing ones leave no trace. */
export const nuqtali = (...qismlar: (string | null | undefined)[]): string =>
  qismlar.filter(Boolean).join(" · ");

/** One line of a read-out: it breaks between its parts only, and missing parts leave no trace. */
export function grafikQatori(qismlar: readonly (string | null | undefined)[]): string {
  return qismlar
    .map((qism) => qism?.trim().replace(/\s+/g, UZILMAS_BOSHLIQ))
    .filter(Boolean)
    .join(" · ");
}
