const DAVLAT_KODI = "998";

/** Country code and national digits of what was typed. */
export function telefonRaqamlari(matn: string): string {
  const raqamlar = matn.replace(/\D/g, "");
  // nine digits without a plus are a national number even when they begin with 998: 99 is an operator's code
  const milliy = raqamlar.length === 9 && !matn.trim().startsWith("+");
  return !milliy && raqamlar.startsWith(DAVLAT_KODI) ? raqamlar : DAVLAT_KODI + raqamlar;
}

export function telefonTogrimi(matn: string): boolean {
  return telefonRaqamlari(matn).length === 12;
}

/** The stored form; whether the number is whole is for `telefonTogrimi` to say. */
export function telefonNormal(matn: string): string {
  return `+${telefonRaqamlari(matn)}`;
}

export function telefonMatn(matn: string): string {
  const milliy = telefonRaqamlari(matn).slice(3, 12);
  const guruhlar = [milliy.slice(0, 2), milliy.slice(2, 5), milliy.slice(5, 7), milliy.slice(7)];
  return [`+${DAVLAT_KODI}`, ...guruhlar.filter((guruh) => guruh !== "")].join(" ");
}
