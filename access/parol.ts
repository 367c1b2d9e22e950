/*
 * Checks a chosen password against length, character mix, a list of weak passwords and the user's
 * own details, and builds new passwords from bytes that the caller supplies. The checks return the
 * first problem as a text to show, or null; the generator is deterministic, so its randomness is
 * entirely that of the bytes.
 */
import { ZAIF_PAROLLAR } from "./zaifParollar";

export const KIRISH_PAROL_MAX = 256;
export const PAROL_UZUNLIGI = 10;
/** Random bytes that a generated password takes: one a character, one for the turn. */
export const PAROL_BAYTLARI = 11;
const PAROL_MIN = 8;

// without the look-alikes 0, 1, l, o, I and O: passwords are read out and typed in
const HARFLAR = "abcdefghijkmnpqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ";
const RAQAMLAR = "23456789";
const ARALASH = HARFLAR + RAQAMLAR;

export interface ParolKonteksti {
  login?: unknown;
  ism?: unknown;
  telefon?: unknown;
}

/**
 * The context fields are unknown, so a value that isn't a string counts as missing and skips its
 * check.
 */
const matn = (x: unknown) => (typeof x === "string" ? x : "");
const harflar = (x: string) => x.replace(/[^a-z]/g, "");

export function parolXatosi(parol: string, kontekst: ParolKonteksti = {}): string | null {
  if (parol.length < PAROL_MIN) return `Parol kamida ${PAROL_MIN} belgi bo'lsin`;
  if (parol.length > KIRISH_PAROL_MAX) return `Parol ${KIRISH_PAROL_MAX} belgidan oshmasin`;
  if (!/[A-Za-z]/.test(parol) || !/[0-9]/.test(parol)) return "Parolda harf ham, raqam ham bo'lsin";
  const kichik = parol.toLowerCase();
  if (ZAIF_PAROLLAR.has(kichik)) return "Bu parol juda oddiy — boshqasini tanlang";
  const login = matn(kontekst.login).trim().toLowerCase();
  // Comparing letters alone catches added digits: login "ali01" and password "ali20245" both give
  // "ali".
  if (login && (kichik === login || harflar(kichik) === harflar(login)))
    return "Parol loginingiz bilan bir xil bo'lmasin";
  const sozlar = matn(kontekst.ism)
    .toLowerCase()
    .split(/[^a-z]+/);
  if (sozlar.some((soz) => soz.length >= 3 && soz === harflar(kichik)))
    return "Parol ismingiz bilan bir xil bo'lmasin";
  const telefon = matn(kontekst.telefon).replace(/[^0-9]/g, "");
  // The last seven digits match however the country code was written.
  if (telefon.length >= 7 && parol.replace(/[^0-9]/g, "").includes(telefon.slice(-7)))
    return "Parolda telefon raqamingiz bo'lmasin";
  return null;
}

/** A password for a new employee; the bytes come from the platform's cryptographic source. */
export function parolYarat(baytlar: Uint8Array | readonly number[]): string {
  if (baytlar.length < PAROL_BAYTLARI) throw new Error(`parolYarat: kamida ${PAROL_BAYTLARI} bayt kerak`);
  let parol = "";
  for (let i = 0; i < PAROL_UZUNLIGI; i++) {
    // The first two places guarantee a letter and a digit, which parolXatosi demands.
    const alifbo = i === 0 ? HARFLAR : i === 1 ? RAQAMLAR : ARALASH;
    parol += alifbo[(baytlar[i] as number) % alifbo.length];
  }
  const joy = (baytlar[PAROL_UZUNLIGI] as number) % PAROL_UZUNLIGI;
  // Rotation hides that fixed start: joy 3 moves the first three characters to the end.
  return parol.slice(joy) + parol.slice(0, joy);
}
