import { ApiXato } from "../net/xato";
import type { MenProfili } from "./javoblar";
import type { YangilashNatijasi } from "./yangilagich";

/** What the start does with a stored access token. */

/** A copy of the profile serves this long after the server made it. */
export const MEN_KESH_MAX_MS = 259200000;
/** How far the phone's clock may run behind the server's. */
export const SOAT_TOLERANS_MS = 120000;

export interface MenJavobi {
  men: MenProfili;
  /** The server's clock at the answer. */
  sana: number | null;
}

export interface MenNusxasi {
  men: MenProfili;
  sana: number;
  /** The phone's clock when the copy was written. */
  qurilma: number;
}

export function menKeshiHolati(k: MenNusxasi, hozir: number): "parol" | "muddat" | "soatOrqaga" | "yaroqli" {
  if (k.men.parolAlmashtirsin) return "parol";
  if (!Number.isFinite(k.sana) || !Number.isFinite(k.qurilma)) return "muddat";
  if (hozir < k.qurilma || hozir < k.sana - SOAT_TOLERANS_MS) return "soatOrqaga";
  return hozir - k.sana > MEN_KESH_MAX_MS ? "muddat" : "yaroqli";
}

export interface BoshlashKirishi {
  token: string | null;
  keshOqi(): Promise<MenNusxasi | null>;
  menOl(token: string): Promise<MenJavobi>;
  yangila(): Promise<YangilashNatijasi>;
  hozir(): number;
}

/** What became of the profile read behind a start from the copy; "qol": stay with the copy. */
export type FonNatijasi =
  ({ tur: "yangi"; token: string } & MenJavobi) | { tur: "chiq" } | { tur: "parol" } | { tur: "qol" };

export type BoshlashQarori =
  | { tur: "chiqilgan" | "chiq" }
  | { tur: "ulanmadi"; xabar: string; kesh: MenNusxasi | null }
  | ({ tur: "server"; token: string } & MenJavobi)
  | ({ tur: "kesh"; fon: () => Promise<FonNatijasi> } & MenJavobi);

const xatoStatusi = (xato: unknown): number | null => (xato instanceof ApiXato ? xato.status : null);

/** Reads the profile and repairs one 401. */
export async function menOlYangilab(
  token: string,
  menOl: BoshlashKirishi["menOl"],
  yangila: BoshlashKirishi["yangila"],
): Promise<MenJavobi & { token: string }> {
  try {
    return { ...(await menOl(token)), token };
  } catch (xato) {
    if (xatoStatusi(xato) !== 401) throw xato;
    const natija = await yangila();
    if (natija.tur === "rad") throw xato;
    if (natija.tur === "tarmoq") throw new ApiXato(null, "TARMOQ", "");
    return { ...(await menOl(natija.token)), token: natija.token };
  }
}

export function fonXatoNatija(xato: unknown): FonNatijasi {
  const status = xatoStatusi(xato);
  if (status === 401) return { tur: "chiq" };
  if (status === 403 && (xato as ApiXato).kod === "PAROL_ALMASHTIRISH_KERAK") return { tur: "parol" };
  return { tur: "qol" };
}

export async function boshlash(k: BoshlashKirishi): Promise<BoshlashQarori> {
  const { token } = k;
  if (!token) return { tur: "chiqilgan" };
  const kesh = await k.keshOqi().catch(() => null);
  const sorov = () => menOlYangilab(token, k.menOl, k.yangila);
  if (kesh && menKeshiHolati(kesh, k.hozir()) === "yaroqli") {
    const fon = () => sorov().then((javob): FonNatijasi => ({ tur: "yangi", ...javob }), fonXatoNatija);
    return { tur: "kesh", men: kesh.men, sana: kesh.sana, fon };
  }
  try {
    return { tur: "server", ...(await sorov()) };
  } catch (xato) {
    if (xatoStatusi(xato) === 401) return { tur: "chiq" };
    return { tur: "ulanmadi", xabar: xato instanceof Error ? xato.message : "", kesh };
  }
}
