import { butunKeshOchir } from "@/platform/butunFayl";
import type { MenProfili } from "../session/javoblar";
import {
  foydalanuvchilar,
  ILDIZ,
  jsonOqi,
  type KeshMuhiti,
  kalitOl,
  keshEpoxasi,
  yopiqOqi,
  yopiqYoz,
  yozuvOch,
  yozuvShifrla,
} from "./keshMuhiti";
import { foyKaliti, KESH_V, sessiyaIzi } from "./keshNomlari";

/** The encrypted copy of the signed-in profile, with which the app opens without a network. */
export interface MenKonverti {
  v: 1;
  tur: "men";
  userId: string;
  /** Digest of the session's trace, so that the copy serves the session that wrote it only. */
  tokenXesh: string;
  /** Server time of the answer. */
  sana: number;
  /** Device time of writing. */
  qurilma: number;
  men: MenProfili;
}

export type MenNusxasi = Pick<MenKonverti, "men" | "sana" | "qurilma">;

export const menYoli = (foyKalit: string) => `${ILDIZ}/${foyKalit}/men.k`;

export async function menKonvertiYoz(
  m: KeshMuhiti,
  foyKalit: string,
  kalit: Uint8Array,
  konvert: MenKonverti,
  amalda: () => boolean,
): Promise<boolean> {
  const matn = await yozuvShifrla(m, kalit, [foyKalit, "men"], JSON.stringify(konvert));
  if (!amalda()) return false;
  const yol = menYoli(foyKalit);
  await yopiqYoz(m, yol, matn);
  if (amalda()) return true;
  // a sign-out passed while we wrote: leave nothing behind it
  await m.fayl.katalogOchir(`${ILDIZ}/${foyKalit}`);
  return false;
}

function konvertmi(x: unknown): x is MenKonverti {
  const k = x as Partial<MenKonverti> | null;
  return (
    typeof k === "object" &&
    k != null &&
    k.v === KESH_V &&
    k.tur === "men" &&
    typeof k.sana === "number" &&
    typeof k.qurilma === "number" &&
    typeof k.tokenXesh === "string" &&
    typeof k.userId === "string" &&
    k.men?.foydalanuvchi?.id === k.userId
  );
}

interface Topilgan {
  foyKalit: string;
  kalit: Uint8Array;
  konvert: MenKonverti;
}

async function konvertOqi(m: KeshMuhiti, api: string, token: string): Promise<Topilgan | null> {
  const epoxa = keshEpoxasi();
  const [[foyKalit, ...boshqalar], tokenXesh] = await Promise.all([
    foydalanuvchilar(m),
    m.kripto.sha256Hex(sessiyaIzi(token)),
  ]);
  if (!foyKalit || boshqalar.length > 0) return null;
  const yol = menYoli(foyKalit);
  const [kalit, matn] = await Promise.all([kalitOl(m, foyKalit).catch(() => null), yopiqOqi(m, yol)]);
  if (!kalit || !matn) return null;
  const konvert = jsonOqi(await yozuvOch(m, kalit, [foyKalit, "men"], matn));
  if (!konvertmi(konvert)) {
    await butunKeshOchir(yol, m.fayl);
    return null;
  }
  // another session of this device: it may come back, so its copy stays
  if (konvert.tokenXesh !== tokenXesh) return null;
  if ((await foyKaliti(m.kripto.sha256Hex, api, konvert.userId)) !== foyKalit) {
    await butunKeshOchir(yol, m.fayl);
    return null;
  }
  return epoxa === keshEpoxasi() ? { foyKalit, kalit, konvert } : null;
}

export async function menKeshOqi(m: KeshMuhiti, api: string, token: string): Promise<MenNusxasi | null> {
  const topildi = await konvertOqi(m, api, token);
  if (!topildi) return null;
  const { men, sana, qurilma } = topildi.konvert;
  return { men, sana, qurilma };
}

/** An old login became a device session: the copy made under the login goes on serving. */
export async function menKeshQaytaBogla(
  m: KeshMuhiti,
  api: string,
  eski: string,
  yangi: string,
  epoxa: number,
): Promise<boolean> {
  const amalda = () => epoxa === keshEpoxasi();
  const sessiyali = (token: string) => sessiyaIzi(token) !== token;
  if (!amalda() || sessiyali(eski) || !sessiyali(yangi)) return false;
  const topildi = await konvertOqi(m, api, eski);
  if (!topildi || !amalda()) return false;
  const tokenXesh = await m.kripto.sha256Hex(sessiyaIzi(yangi));
  const konvert = { ...topildi.konvert, tokenXesh };
  return menKonvertiYoz(m, topildi.foyKalit, topildi.kalit, konvert, amalda);
}

export async function menKeshOchir(m: KeshMuhiti): Promise<void> {
  for (const foyKalit of await foydalanuvchilar(m)) {
    await butunKeshOchir(menYoli(foyKalit), m.fayl).catch(() => {});
  }
}
