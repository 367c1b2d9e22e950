import { randomBytes } from "node:crypto";
import type { AccessTokenJavobi, JuftJavobi } from "@/data/session/javoblar";
import type { AccessToken, Holat, Sessiya } from "./holat";
import { yangiId } from "./id";
import type { Foydalanuvchi } from "./turlar";
import { Rad } from "./xato";

const tasodif = (bayt: number) => randomBytes(bayt).toString("base64url");
const qism = (x: object) => Buffer.from(JSON.stringify(x)).toString("base64url");
const iso = (ms: number) => new Date(ms).toISOString();

const kirishKerak = () => new Rad(401, "KIRISH_KERAK", "Qayta kiring");

function tokenYoz(holat: Holat, yozuv: Omit<AccessToken, "almashgan">): string {
  const { kimId, sid, muddat } = yozuv;
  const yuk = { sub: kimId, ...(sid && { sid }), exp: Math.floor(muddat / 1000) };
  const token = `${qism({ alg: "none", typ: "JWT" })}.${qism(yuk)}.${tasodif(32)}`;
  holat.tokenlar.set(token, { ...yozuv, almashgan: false });
  return token;
}

/** A login token: it works by itself until the device trades it for a session. */
export function kirishTokeni(holat: Holat, kimId: string, orniga: Sessiya | null = null): string {
  const muddat = holat.soat() + holat.muddat.kirish;
  return tokenYoz(holat, { kimId, sid: null, muddat, refresh: null, orniga });
}

function juft(holat: Holat, s: Sessiya): JuftJavobi {
  const hozir = holat.soat();
  s.refresh = tasodif(32);
  s.refreshMuddat = hozir + holat.muddat.refresh;
  const muddat = hozir + holat.muddat.token;
  return {
    token: tokenYoz(holat, { kimId: s.kimId, sid: s.sid, muddat, refresh: s.refresh }),
    refresh: s.refresh,
    tokenMuddat: iso(muddat),
    refreshMuddat: iso(s.refreshMuddat),
    bekor: s.bekor,
  };
}

export function sessiyaOch(
  holat: Holat,
  kimId: string,
  qurilma: Partial<Record<string, unknown>>,
): JuftJavobi {
  const matn = (x: unknown) => (typeof x === "string" && x !== "" ? x : null);
  const hozir = holat.soat();
  const s: Sessiya = {
    sid: yangiId(),
    kimId,
    refresh: "",
    refreshMuddat: 0,
    oldingiRefresh: null,
    bekor: `b1.${tasodif(16)}.${tasodif(32)}`,
    tugagan: false,
    qurilma: {
      nom: matn(qurilma.qurilma),
      platforma: matn(qurilma.platforma),
      ilovaVersiya: matn(qurilma.ilovaVersiya),
    },
    kirgan: hozir,
    oxirgiFaollik: hozir,
  };
  holat.sessiyalar.push(s);
  return juft(holat, s);
}

/** The next pair. The token before the last one still buys it as long as the last pair was never used. */
export function yangila(holat: Holat, refresh: unknown): JuftJavobi {
  const s = holat.sessiyalar.find((x) => x.refresh === refresh || x.oldingiRefresh === refresh);
  if (!s || s.tugagan || typeof refresh !== "string" || s.refreshMuddat <= holat.soat()) throw kirishKerak();
  if (s.refresh === refresh) s.oldingiRefresh = refresh;
  return juft(holat, s);
}

export function tokenTop(holat: Holat, sarlavha: string | undefined): AccessToken {
  const t = holat.tokenlar.get(/^Bearer (.+)$/.exec(sarlavha ?? "")?.[1] ?? "");
  if (!t || t.muddat <= holat.soat()) throw kirishKerak();
  return t;
}

/** Who sends the request. Using a new pair retires the refresh token before it. */
export function tokenEgasi(
  holat: Holat,
  sarlavha: string | undefined,
): { kim: Foydalanuvchi; sessiya: Sessiya | null } {
  const t = tokenTop(holat, sarlavha);
  const kim = holat.foydalanuvchilar.find((x) => x.id === t.kimId);
  const sessiya = t.sid === null ? null : holat.sessiyalar.find((x) => x.sid === t.sid);
  if (!kim || sessiya === undefined || sessiya?.tugagan) throw kirishKerak();
  if (sessiya) {
    sessiya.oxirgiFaollik = holat.soat();
    if (sessiya.refresh === t.refresh) sessiya.oldingiRefresh = null;
  }
  return { kim, sessiya };
}

/** Ends a person's sign-ins but this one, which goes on with the new token alone. */
export function boshqaKirishlarniYop(
  holat: Holat,
  kimId: string,
  sessiya: Sessiya | null,
): AccessTokenJavobi {
  kirishlarniYop(holat, kimId);
  if (!sessiya) return { token: kirishTokeni(holat, kimId) };
  sessiya.tugagan = false;
  const muddat = holat.soat() + holat.muddat.token;
  const token = tokenYoz(holat, { kimId, sid: sessiya.sid, muddat, refresh: sessiya.refresh });
  return { token, tokenMuddat: iso(muddat) };
}

/** Ends every sign-in of a person, on all devices. */
export function kirishlarniYop(holat: Holat, kimId: string): void {
  for (const s of holat.sessiyalar) if (s.kimId === kimId) s.tugagan = true;
  for (const [token, egasi] of holat.tokenlar) if (egasi.kimId === kimId) holat.tokenlar.delete(token);
}
