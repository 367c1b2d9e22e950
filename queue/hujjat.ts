import { navbatKalitTeng } from "./ega";
import { NAVBAT_V } from "./kodlar";
import { korinishShakli } from "./korinish";
import type { NavbatHujjati, NavbatKaliti, NavbatYozuvi } from "./turlar";

export const navbatBosh = ({ tenantId, userId, xojalikId }: NavbatKaliti): NavbatHujjati => ({
  v: NAVBAT_V,
  ...(tenantId ? { tenantId } : {}),
  userId,
  xojalikId,
  keyingiSeq: 1,
  royxat: [],
});

export type TiklashNatijasi =
  | { holat: "BOSH"; qiymat: NavbatHujjati }
  | { holat: "BUZUQ"; qiymat: NavbatHujjati; xato: string }
  | { holat: "OK"; qiymat: NavbatHujjati; tashlangan: number };

/** Reads a queue file's text. Content that can't be read never throws; the caller decides what becomes of it. */
export function navbatTikla(matn: string | null, ega: NavbatKaliti): TiklashNatijasi {
  const bosh = navbatBosh(ega);
  if (matn === null) return { holat: "BOSH", qiymat: bosh };
  const x = egaRoyxati(matn, NAVBAT_V, ega);
  if (typeof x === "string") return { holat: "BUZUQ", qiymat: bosh, xato: x };
  const royxat = x.royxat.map(yozuvShakli).filter((y) => y !== null);
  const keyingiSeq = royxat.reduce(
    (k, y) => Math.max(k, y.seq + 1),
    Number.isSafeInteger(x.keyingiSeq) ? (x.keyingiSeq as number) : 1,
  );
  return {
    holat: "OK",
    qiymat: { ...bosh, keyingiSeq, royxat },
    tashlangan: x.royxat.length - royxat.length,
  };
}

/** The document of a list that a file keeps for its owner, or why it isn't one. */
export function egaRoyxati(
  matn: string,
  versiya: number,
  ega: NavbatKaliti,
): (Record<string, unknown> & { royxat: unknown[] }) | string {
  let x: Record<string, unknown>;
  try {
    x = Object(JSON.parse(matn));
  } catch (e) {
    return `JSON: ${(e as Error).message}`;
  }
  if (x.v !== versiya) return `versiya ${x.v}`;
  const farq = egaFarqi(x, ega);
  if (farq) return farq;
  return Array.isArray(x.royxat) ? { ...x, royxat: x.royxat } : "ro'yxat yo'q";
}

/** Why a stored header isn't this owner's, or null. */
function egaFarqi(x: Record<string, unknown>, ega: NavbatKaliti): string | null {
  if (x.xojalikId !== ega.xojalikId) return "boshqa xo'jalik";
  if (x.userId !== ega.userId) return "boshqa foydalanuvchi";
  return (x.tenantId || null) === (ega.tenantId || null) ? null : "boshqa tenant";
}

/** Does the text name an owner, and another one than `ega`? */
export function boshqaEganiki(matn: string, ega: NavbatKaliti): boolean {
  // A document begins with its header, so the owner's own one is told without parsing it all.
  if (matn.startsWith(JSON.stringify(navbatBosh(ega)).split(',"keyingiSeq"')[0]!)) return false;
  try {
    const { tenantId, userId, xojalikId } = Object(JSON.parse(matn));
    return !!userId && !!xojalikId && !navbatKalitTeng({ tenantId, userId, xojalikId }, ega);
  } catch {
    return false;
  }
}

const matnmi = (x: unknown): x is string => typeof x === "string" && x !== "";
const matnYokiYoq = (x: unknown) => x === null || typeof x === "string";
const sanoqmi = (x: unknown, eng: number) => Number.isSafeInteger(x) && (x as number) >= eng;

/** A clean copy of a valid stored entry, else null. Its body is taken as it is. */
function yozuvShakli(x: unknown): NavbatYozuvi | null {
  const y = x as NavbatYozuvi | null;
  if (typeof y !== "object" || y === null) return null;
  const togri =
    [y.id, y.marshrut, y.yol, y.idempotencyKey, y.yaratildi].every(matnmi) &&
    sanoqmi(y.seq, 1) &&
    ["POST", "PATCH"].includes(y.usul) &&
    ["KUTMOQDA", "BLOK", "XATO"].includes(y.holat) &&
    sanoqmi(y.urinishlar, 0) &&
    typeof y.noaniq === "boolean" &&
    [y.oxirgiUrinish, y.oxirgiKod, y.xato, y.blokId, y.kontragent].every(matnYokiYoq) &&
    (y.oxirgiStatus === null || Number.isSafeInteger(y.oxirgiStatus));
  const korinish = korinishShakli(y.korinish);
  if (!togri || !korinish) return null;
  return {
    id: y.id,
    seq: y.seq,
    marshrut: y.marshrut,
    usul: y.usul,
    yol: y.yol,
    tana: y.tana,
    idempotencyKey: y.idempotencyKey,
    yaratildi: y.yaratildi,
    kontragent: y.kontragent,
    urinishlar: y.urinishlar,
    oxirgiUrinish: y.oxirgiUrinish,
    oxirgiStatus: y.oxirgiStatus,
    oxirgiKod: y.oxirgiKod,
    serverXatosi: sanoqmi(y.serverXatosi, 0) ? y.serverXatosi : 0,
    noaniq: y.noaniq,
    noaniqVaqt: matnmi(y.noaniqVaqt) ? y.noaniqVaqt : y.noaniq ? y.oxirgiUrinish : null,
    tekshiruv: sanoqmi(y.tekshiruv, 0) ? y.tekshiruv : 0,
    holat: y.holat,
    xato: y.xato,
    blokId: y.blokId,
    korinish,
  };
}
