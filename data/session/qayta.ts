import { ApiXato } from "../net/xato";
import { OLDINDAN_MS, type Yangilagich, type YangilashNatijasi } from "./yangilagich";

/** What the repair of a 401 may do to the session that the request was made in. */
export interface QaytaNazorati {
  joriyToken(): string | null;
  yangila: Yangilagich["yangila"];
  tokenQoy(token: string): void;
  chiq(): Promise<void>;
  /** False once somebody signed in or out since the request began. */
  shaxsOzgarmadimi(): boolean;
}

const rad401 = (xato: unknown): boolean => xato instanceof ApiXato && xato.status === 401;

/**
 * Runs a request and repairs one 401 with a newer token. When the identity has changed meanwhile the request is
 * never repeated: it would act under the next user's name.
 */
export async function qaytaUrinib<T>(
  ish: (token: string) => Promise<T>,
  token: string,
  n: QaytaNazorati,
): Promise<T> {
  try {
    return await ish(token);
  } catch (xato) {
    if (!rad401(xato) || !n.shaxsOzgarmadimi()) throw xato;
    let yangi = n.joriyToken();
    if (yangi == null || yangi === token) {
      const natija = await n.yangila();
      if (!n.shaxsOzgarmadimi()) throw xato;
      if (natija.tur === "rad") await n.chiq();
      if (natija.tur !== "ok") throw xato;
      yangi = natija.token;
    }
    n.tokenQoy(yangi);
    return await ikkinchi(ish, yangi, n);
  }
}

async function ikkinchi<T>(ish: (token: string) => Promise<T>, token: string, n: QaytaNazorati): Promise<T> {
  try {
    return await ish(token);
  } catch (xato) {
    if (rad401(xato) && n.shaxsOzgarmadimi()) await n.chiq();
    throw xato;
  }
}

/** The renewal ahead of expiry; null when there was nothing to do. */
export async function proaktivYangila(
  n: Pick<QaytaNazorati, "yangila" | "tokenQoy" | "chiq"> & { oflaynmi(): boolean; kerakmi(): boolean },
): Promise<YangilashNatijasi | null> {
  if (n.oflaynmi() || !n.kerakmi()) return null;
  const natija = await n.yangila();
  if (natija.tur === "ok") n.tokenQoy(natija.token);
  else if (natija.tur === "rad") await n.chiq();
  return natija;
}

/** The longest delay that timers take. */
export const TAYMER_MAX_MS = 2147483647;

/** When to renew: `oldindan` before the expiry, or half-way when less than that is left. */
export function taymerKechikishi(muddat: number | null, oldindan: number, hozir: number): number | null {
  if (muddat == null || !Number.isFinite(muddat)) return null;
  const qolgan = muddat - hozir;
  if (qolgan <= 0) return 0;
  const ms = qolgan > oldindan ? qolgan - oldindan : Math.floor(qolgan / 2);
  return Math.min(ms, TAYMER_MAX_MS);
}

export const yangilashKechikishi = (muddat: number | null, hozir: number): number | null =>
  taymerKechikishi(muddat, OLDINDAN_MS, hozir);
