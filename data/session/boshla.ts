import { ApiXato } from "../net/xato";
import type { JuftIO, SessiyaDiski } from "./disk";
import { juftOqi } from "./jeton";
import type { PostFn } from "./post";
import { kutishMs, type Yangilagich } from "./yangilagich";

/** Turning a newly obtained token into a device session. */

export interface BoshlashKonteksti {
  post: PostFn;
  disk: Pick<SessiyaDiski, "davrIO">;
  y: Yangilagich;
  /** The description of this phone, or null when it can't be made. */
  meta: () => Promise<object | null>;
  /** Hears of each upgrade: null when it is settled, else what to wait for before the next try. */
  oilaNatija?: (natija: { retryAfterMs: number | null } | null) => void;
}

/** "parol": the password must be changed first; "rad": the token was refused. */
export type BoshlashNatijasi = { tur: "token" | "parol"; token: string } | { tur: "rad" };

/** "yangila": the server has a session for this token already; "eski": go on with the single token for now. */
export type OchishNatijasi =
  | { tur: "ok"; token: string }
  | { tur: "yangila" | "parol" | "rad" }
  | { tur: "eski"; retryAfterMs: number | null };

const ESKI: OchishNatijasi = { tur: "eski", retryAfterMs: null };

export async function sessiyaOchish(
  k: Pick<BoshlashKonteksti, "post" | "y" | "meta"> & { io: JuftIO },
  token: string,
): Promise<OchishNatijasi> {
  const tana = await k.meta().catch(() => null);
  let javob: unknown;
  try {
    javob = await k.post("/auth/sessiya", { token, tana });
  } catch (xato) {
    const { status, kod } = xato instanceof ApiXato ? xato : { status: null, kod: "" };
    if (status === 409 && kod === "SESSIYA_BOR") return { tur: "yangila" };
    if (status === 403 && kod === "PAROL_ALMASHTIRISH_KERAK") return { tur: "parol" };
    if (status === 401) return { tur: "rad" };
    return status === 429 ? { tur: "eski", retryAfterMs: kutishMs(xato) } : ESKI;
  }
  const eski = await k.io.oqi().catch(() => null);
  const juft = juftOqi(javob, eski?.bekor ?? null);
  if (!juft) return ESKI;
  await k.y.saqla(k.io, juft);
  return k.io.joriymi() ? { tur: "ok", token: juft.token } : ESKI;
}

/** `juftJavobi` is the ready session that a registration hands over; with it nothing is asked of the server. */
export async function sessiyaniBoshla(
  k: BoshlashKonteksti,
  token: string,
  juftJavobi?: unknown,
): Promise<BoshlashNatijasi> {
  const io = k.disk.davrIO();
  if (juftJavobi !== undefined) {
    const juft = juftOqi(juftJavobi, null);
    if (!juft) throw new Error("Sessiya javobi noto‘g‘ri");
    await k.y.saqla(io, juft);
    await k.y.yukla();
    return { tur: "token", token: juft.token };
  }
  const natija = await sessiyaOchish({ ...k, io }, token);
  k.oilaNatija?.(natija.tur === "eski" ? { retryAfterMs: natija.retryAfterMs } : null);
  switch (natija.tur) {
    case "ok":
      await k.y.yukla().catch(() => null);
      return { tur: "token", token: natija.token };
    case "yangila": {
      const yangilangan = await k.y.yangila();
      return { tur: "token", token: yangilangan.tur === "ok" ? yangilangan.token : token };
    }
    case "parol":
      return { tur: "parol", token };
    case "rad":
      return { tur: "rad" };
    case "eski":
      return { tur: "token", token };
  }
}
