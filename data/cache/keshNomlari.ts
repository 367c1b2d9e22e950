import type { Kripto } from "@/platform/turlar";
import { sid } from "../session/jeton";

export const KESH_V = 1;

/** Whose cache it is. A change of any field makes the records of before unreadable. */
export interface KeshKimligi {
  api: string;
  userId: string;
  xojalikId: string;
  rol: string;
  ruxsatlar: readonly string[];
  qatorTaqiqlari: readonly string[];
  joylar: readonly string[];
  xojaliklar: readonly string[];
}

type Xesh = Kripto["sha256Hex"];
const bogla = (...qismlar: (string | number)[]) => qismlar.join("|");

/** Folder of a user on this server; another server never sees it. */
export const foyKaliti = (xesh: Xesh, api: string, userId: string) => xesh(bogla(KESH_V, api, userId));
/** Folder of one farm of the user. */
export const egaKaliti = (xesh: Xesh, k: Pick<KeshKimligi, "api" | "userId" | "xojalikId">) =>
  xesh(bogla(KESH_V, k.api, k.userId, k.xojalikId));
/** Where the secure store keeps the key of a user's folder. */
export const kalitNomi = (foyKalit: string) => `kesh_k_${foyKalit}`;
/** Ties an encrypted text to its place, so that swapped files don't open. */
export const keshAad = (a: string, b: string) => bogla(KESH_V, a, b);

export function ruxsatHash(xesh: Xesh, k: KeshKimligi): Promise<string> {
  const tartibli = (royxat: readonly string[]) => [...royxat].sort();
  const qismlar = [1, k.rol, tartibli(k.ruxsatlar), tartibli(k.joylar), tartibli(k.xojaliklar)];
  if (k.qatorTaqiqlari.length > 0) qismlar.push(tartibli(k.qatorTaqiqlari));
  return xesh(JSON.stringify(qismlar));
}

/** What stays the same while one session renews its tokens. */
export function sessiyaIzi(token: string): string {
  const id = sid(token);
  return id == null ? token : `sid:${id}`;
}

export const katalogNomimi = (nom: unknown): nom is string =>
  typeof nom === "string" && /^[0-9a-f]{64}$/.test(nom);

const KESH_RAD_PREFIKSLAR = [
  "/profil",
  "/xodim",
  "/pul/xodim",
  "/pul/sverka",
  "/salomatlik",
  "/kirish",
  "/chiqish",
  "/auth",
  "/taklif",
];
const KESH_RAD_ICHIDA = ["/eksport", "/foto/"];
const KESH_RAD_NAQSH = [/^\/hamkor\/.*\/sverka/, /\/foto$/];

/** People's data, wages, secrets and files never go to the disk. */
export function keshlanadimi(yol: string): boolean {
  const [asos = ""] = yol.split("?", 1);
  return (
    asos.startsWith("/") &&
    !KESH_RAD_PREFIKSLAR.some((p) => asos.startsWith(p)) &&
    !KESH_RAD_ICHIDA.some((p) => asos.includes(p)) &&
    !KESH_RAD_NAQSH.some((n) => n.test(asos))
  );
}

const mahalliyIpmi = (host: string) => {
  const qismlar = host.split(".");
  if (qismlar.length !== 4 || !qismlar.every((q) => /^\d{1,3}$/.test(q) && Number(q) <= 255)) return false;
  const [a, b] = qismlar.map(Number) as [number, number];
  return a === 127 || a === 10 || (a === 192 && b === 168) || (a === 172 && b >= 16 && b <= 31);
};

/** Any https server, and plain http only on the developer's own network. */
export function apiKeshgaYaroqlimi(manzil: string): boolean {
  const [, sxema, host] = /^(https?):\/\/(\[[^\]]*\]|[^/:?#]+)/i.exec(manzil.trim()) ?? [];
  if (!sxema || !host) return false;
  if (sxema.toLowerCase() === "https") return true;
  const kichik = host.toLowerCase();
  return ["localhost", "[::1]"].includes(kichik) || mahalliyIpmi(kichik);
}
