import { istalganLahza } from "@/domain/core/lahza";

/** The token pair of a device session, and how it is read. */

export interface TokenJufti {
  token: string;
  refresh: string;
  /** Expiry times, milliseconds. */
  tokenMuddat: number;
  refreshMuddat: number;
  /** The key that ends this session on the server without a token. */
  bekor: string | null;
}

export const BEKOR_SHAKL = /^b1\.[A-Za-z0-9_-]{22}\.[A-Za-z0-9_-]{43}$/;

export const bekorKalitimi = (x: unknown): x is string => typeof x === "string" && BEKOR_SHAKL.test(x);

const obyekt = (x: unknown): Record<string, unknown> | null =>
  typeof x === "object" && x != null ? (x as Record<string, unknown>) : null;

export const matnmi = (x: unknown): x is string => typeof x === "string" && x !== "";

/** The pair of a server answer, or null when a part of it is missing; an absent cancel key keeps `zaxiraBekor`. */
export function juftOqi(javob: unknown, zaxiraBekor: string | null): TokenJufti | null {
  const j = obyekt(javob);
  if (!j || !matnmi(j.token) || !matnmi(j.refresh)) return null;
  const tokenMuddat = istalganLahza(j.tokenMuddat);
  const refreshMuddat = istalganLahza(j.refreshMuddat);
  if (tokenMuddat == null || refreshMuddat == null) return null;
  const bekor = bekorKalitimi(j.bekor) ? j.bekor : zaxiraBekor;
  return { token: j.token, refresh: j.refresh, tokenMuddat, refreshMuddat, bekor };
}

/** The session id that an access token carries; an old login token carries none. */
export function sid(token: unknown): string | null {
  if (typeof token !== "string") return null;
  const qismlar = token.split(".");
  const yuk = qismlar[1] ?? "";
  if (qismlar.length !== 3 || !/^[A-Za-z0-9_-]+$/.test(yuk) || yuk.length % 4 === 1) return null;
  try {
    const id = obyekt(JSON.parse(base64UrlMatni(yuk)))?.sid;
    return matnmi(id) ? id : null;
  } catch {
    return null;
  }
}

/** Throws when the bytes aren't UTF-8. */
function base64UrlMatni(yuk: string): string {
  const baytlar = atob(
    yuk
      .replaceAll("-", "+")
      .replaceAll("_", "/")
      .padEnd(Math.ceil(yuk.length / 4) * 4, "="),
  );
  const foizli = Array.from(baytlar, (b) => `%${b.charCodeAt(0).toString(16).padStart(2, "0")}`);
  return decodeURIComponent(foizli.join(""));
}
