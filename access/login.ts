/*
 * Holds the login rules, suggests logins from a person's name and masks phone numbers. Suggestions
 * are spelled in Latin letters, built from the first two usable words and then passed through the
 * same check as a typed login, so both obey one set of rules. The sign-in form has a looser check
 * of its own, for lengths only.
 */
import { KIRISH_PAROL_MAX } from "./parol";

export const LOGIN_MIN = 3;
export const LOGIN_MAX = 32;
/** The sign-in field takes a login or a phone number. */
export const KIRISH_KIM_MAX = 64;

/**
 * Keys are lower case, so text must be lowered before the lookup. The hard and soft signs map to
 * nothing and vanish.
 */
const LOTINCHA: Readonly<Record<string, string>> = {
  а: "a",
  б: "b",
  в: "v",
  г: "g",
  д: "d",
  е: "e",
  ё: "yo",
  ж: "j",
  з: "z",
  и: "i",
  й: "y",
  к: "k",
  л: "l",
  м: "m",
  н: "n",
  о: "o",
  п: "p",
  р: "r",
  с: "s",
  т: "t",
  у: "u",
  ф: "f",
  х: "x",
  ц: "ts",
  ч: "ch",
  ш: "sh",
  щ: "sh",
  ъ: "",
  ы: "i",
  ь: "",
  э: "e",
  ю: "yu",
  я: "ya",
  ў: "o",
  қ: "q",
  ғ: "g",
  ҳ: "h",
};

/** The form in which logins are stored and compared. */
export function loginNormal(login: string): string {
  return login.trim().toLowerCase();
}

export function loginXatosi(xom: string): string | null {
  const login = loginNormal(xom);
  if (!login) return "Login kiriting";
  if (login.length < LOGIN_MIN) return `Login kamida ${LOGIN_MIN} belgi bo'lsin`;
  if (login.length > LOGIN_MAX) return `Login ${LOGIN_MAX} belgidan oshmasin`;
  if (!/^[a-z]/.test(login)) return "Login lotin harfi bilan boshlansin";
  if (/[^a-z0-9._-]/.test(login))
    return "Loginda faqat lotin harfi, raqam, nuqta, chiziqcha va pastki chiziq bo'lsin";
  if (login.includes("..")) return "Loginda ketma-ket ikki nuqta bo'lmasin";
  if (/[._-]$/.test(login)) return "Login harf yoki raqam bilan tugasin";
  return null;
}

/** The length limits of the sign-in form; what is right is the server's to say. */
export function kirishMaydonXatosi(kim: string, parol: string): string | null {
  if (kim.length > KIRISH_KIM_MAX) return `Login yoki telefon ${KIRISH_KIM_MAX} belgidan oshmasin`;
  const toza = kim.trim();
  // Only a value that begins with a Latin letter is held to the login limit; a phone number may
  // use the full length of the field.
  if (/^[A-Za-z]/.test(toza) && toza.length > LOGIN_MAX) return `Login ${LOGIN_MAX} belgidan oshmasin`;
  if (parol.length > KIRISH_PAROL_MAX) return `Parol ${KIRISH_PAROL_MAX} belgidan oshmasin`;
  return null;
}

function lotincha(soz: string): string {
  // Letters outside the table pass through, and the last step removes whatever isn't a-z or 0-9:
  // "Gʻani" gives "gani".
  return [...soz.toLowerCase()]
    .map((harf) => (Object.hasOwn(LOTINCHA, harf) ? LOTINCHA[harf] : harf))
    .join("")
    .replace(/[^a-z0-9]/g, "");
}

/** Logins made from a full name, best first. */
export function loginNomzodlari(ism: string): string[] {
  const [ism1, ism2] = ism.split(/\s+/).map(lotincha).filter(Boolean);
  if (!ism1) return [];
  // The cuts keep the longest form, 20 + 1 + 10 = 31 characters, within LOGIN_MAX.
  const bosh = ism1.slice(0, 20);
  // Adds the numbers 2 to 9.
  const raqamli = (asos: string) => Array.from({ length: 8 }, (_, i) => `${asos}${i + 2}`);
  const oxir = ism2?.slice(0, 10);
  const nomzodlar = oxir
    ? [
        `${bosh}.${oxir[0]}`,
        `${bosh}.${oxir.slice(0, 2)}`,
        `${bosh}.${oxir}`,
        ...raqamli(`${bosh}.${oxir[0]}`),
      ]
    : [bosh, ...raqamli(bosh)];
  return [...new Set(nomzodlar)].filter((login) => loginXatosi(login) == null);
}

/** Country and operator code and the last two digits; the rest is hidden. */
export function telefonYashir(telefon: string): string {
  const r = telefon.replace(/[^0-9]/g, "");
  // Any count of digits other than 12 is hidden whole, since the positions of the codes would be
  // unknown.
  return r.length === 12 ? `+${r.slice(0, 3)} ${r.slice(3, 5)} *** ** ${r.slice(-2)}` : "***";
}
