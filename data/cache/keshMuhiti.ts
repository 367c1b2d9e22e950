import { butunKeshOqi, butunKeshYoz } from "@/platform/butunFayl";
import { keshFayl } from "@/platform/keshFayl";
import { kripto } from "@/platform/kripto";
import { sirlar } from "@/platform/sirlar";
import type { KeshFayl, Kripto, Sirlar } from "@/platform/turlar";
import { vaqt } from "@/platform/vaqt";
import { b64Kodla, b64Och, hexOch, utf8Kodla, utf8Och } from "../bytes/kodlash";
import { zanjirYarat } from "../zanjir";
import { kalitNomi, katalogNomimi, keshAad } from "./keshNomlari";

/** All that the cache asks of the device. */
export interface KeshMuhiti {
  fayl: KeshFayl;
  sirlar: Sirlar;
  kripto: Pick<Kripto, "sha256Hex" | "tasodifiy" | "gcmYop" | "gcmOch">;
  hozir(): number;
}
export const keshMuhiti: KeshMuhiti = { fayl: keshFayl, sirlar, kripto, hozir: vaqt.hozir };

export const ILDIZ = "kesh";
export const HIMOYA = "birinchiOchilgach";
export const NONCE_BAYT = 12;
export const KALIT_BAYT = 32;
const TEG_BAYT = 16;
const BELGI = "v1:";
const FOYDALANUVCHILAR = `${ILDIZ}/foydalanuvchilar.json`;

let epoxa = 0;
/** Raised by each shredding; whoever began before it gives up. */
export const keshEpoxasi = (): number => epoxa;

/** Opening and shredding wait for one another: a key written behind a shredding's back would stay for ever. */
export const keshNavbati = zanjirYarat();

export function tasodifiyBaytlar(m: KeshMuhiti, soni: number, nima: string): Uint8Array {
  const baytlar = m.kripto.tasodifiy(soni);
  if (baytlar.length < soni) throw new Error(nima);
  return baytlar;
}

export async function yozuvShifrla(
  m: KeshMuhiti,
  kalit: Uint8Array,
  [a, b]: readonly [string, string],
  matn: string,
): Promise<string> {
  const nonce = tasodifiyBaytlar(m, NONCE_BAYT, "nonce");
  const yopiq = await m.kripto.gcmYop(kalit, nonce, utf8Kodla(matn), utf8Kodla(keshAad(a, b)));
  const hammasi = new Uint8Array(nonce.length + yopiq.length);
  hammasi.set(nonce);
  hammasi.set(yopiq, nonce.length);
  return BELGI + b64Kodla(hammasi);
}

/** Null for a text that was cut, changed or moved here from another place. */
export async function yozuvOch(
  m: KeshMuhiti,
  kalit: Uint8Array,
  [a, b]: readonly [string, string],
  matn: string,
): Promise<string | null> {
  if (!matn.startsWith(BELGI)) return null;
  const baytlar = b64Och(matn.slice(BELGI.length));
  if (baytlar == null || baytlar.length < NONCE_BAYT + TEG_BAYT) return null;
  try {
    const nonce = baytlar.subarray(0, NONCE_BAYT);
    const aad = utf8Kodla(keshAad(a, b));
    return utf8Och(await m.kripto.gcmOch(kalit, nonce, baytlar.subarray(NONCE_BAYT), aad));
  } catch {
    return null;
  }
}

export function jsonOqi(matn: string | null): unknown {
  if (matn == null) return null;
  try {
    return JSON.parse(matn);
  } catch {
    return null;
  }
}

/** An encrypted text says itself whether it is whole: a cut one doesn't open. */
const yopiqButun = () => true;
export const yopiqOqi = (m: KeshMuhiti, yol: string) =>
  butunKeshOqi(yol, yopiqButun, m.fayl).catch(() => null);
export const yopiqYoz = (m: KeshMuhiti, yol: string, matn: string) =>
  butunKeshYoz(yol, matn, yopiqButun, m.fayl);

/** A missing file and an unreadable one are the same to a cache. */
const faylOqi = (m: KeshMuhiti, yol: string): Promise<string | null> => m.fayl.oqi(yol).catch(() => null);

export async function kalitOl(m: KeshMuhiti, foyKalit: string): Promise<Uint8Array | null> {
  const kalit = hexOch(await m.sirlar.ol(kalitNomi(foyKalit)));
  return kalit?.length === KALIT_BAYT ? kalit : null;
}

/** Folders of users in the cache; in practice exactly one. */
export async function foydalanuvchilar(m: KeshMuhiti): Promise<string[]> {
  const royxat = jsonOqi(await faylOqi(m, FOYDALANUVCHILAR));
  return Array.isArray(royxat) ? royxat.filter(katalogNomimi) : [];
}

export const foydalanuvchiYoz = (m: KeshMuhiti, foyKalit: string): Promise<void> =>
  m.fayl.yoz(FOYDALANUVCHILAR, JSON.stringify([foyKalit]));

/** The key goes even when the folder can't be deleted: without it the files say nothing. */
export async function foydalanuvchiniShredla(m: KeshMuhiti, foyKalit: string): Promise<void> {
  try {
    await m.fayl.katalogOchir(`${ILDIZ}/${foyKalit}`);
  } finally {
    await m.sirlar.ochir(kalitNomi(foyKalit));
  }
}

/** Signing out: every open owner stops at once, then all files and keys go. */
export function keshShredla(m: KeshMuhiti, qoshimcha: readonly string[] = []): Promise<void> {
  epoxa++;
  return keshNavbati(async () => {
    const topilgan = await m.fayl.royxat(ILDIZ).catch(() => []);
    const nomlar = new Set([
      ...(await foydalanuvchilar(m)),
      ...[...qoshimcha, ...topilgan].filter(katalogNomimi),
    ]);
    let xato: unknown = null;
    for (const nom of nomlar) await foydalanuvchiniShredla(m, nom).catch((e) => (xato ??= e));
    // the list of names stays then: without it the next try wouldn't find a key that is left
    if (xato) throw xato;
    await m.fayl.katalogOchir(ILDIZ);
  });
}
