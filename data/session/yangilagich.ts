import type { Vaqt } from "@/platform/turlar";
import { ApiXato } from "../net/xato";
import type { JuftIO, SessiyaDiski } from "./disk";
import { juftOqi, sid, type TokenJufti } from "./jeton";
import type { PostFn } from "./post";

/** The access token is renewed this long before it expires. */
export const OLDINDAN_MS = 300000;
/** Wait after an answer 429 that named none. */
export const STANDART_KUTISH_MS = 30000;
/** A pair that the phone had no room for is stored again after this time. */
export const QAYTA_SAQLASH_MS = 15000;

/** "rad": the session is over; "tarmoq": not possible now, keep the token and try later. */
export type YangilashNatijasi = { tur: "ok"; token: string } | { tur: "rad" } | { tur: "tarmoq" };

export interface Yangilagich {
  /** One renewal at a time: whoever asks while it runs gets its result. */
  yangila(): Promise<YangilashNatijasi>;
  /** Takes a new access token of the same device session into the stored pair. */
  accessQoy(token: string, tokenMuddat: number): Promise<YangilashNatijasi>;
  /** A pair is held and its access token is about to expire. */
  kerakmi(): boolean;
  /** Stores a newly obtained pair. It holds from now on, also while the phone has no room for it. */
  saqla(io: JuftIO, juft: TokenJufti): Promise<void>;
  /** Reads the stored pair anew. */
  yukla(): Promise<TokenJufti | null>;
  holat(): TokenJufti | null;
}

const TARMOQ: YangilashNatijasi = { tur: "tarmoq" };
const RAD: YangilashNatijasi = { tur: "rad" };

export function yangilagichYarat(
  disk: Pick<SessiyaDiski, "davrIO">,
  post: PostFn,
  soat: Pick<Vaqt, "hozir" | "monoton" | "taymer">,
): Yangilagich {
  // memory of a session that has ended since counts as none
  let xotira: { io: JuftIO; juft: TokenJufti | null } | null = null;
  let parvoz: { io: JuftIO; natija: Promise<YangilashNatijasi> } | null = null;
  let yuborilgan: string | null = null;
  let kutGacha = Number.NEGATIVE_INFINITY;
  /** The newest pair until the phone has stored it. */
  let yozilmagan: { io: JuftIO; juft: TokenJufti } | null = null;

  const oqi = async (io: JuftIO): Promise<TokenJufti | null> =>
    yozilmagan?.io.joriymi() ? yozilmagan.juft : io.oqi();

  /** On a full phone the session goes on in memory. The old pair is of no use any more: the new one is stored later. */
  async function saqla(io: JuftIO, juft: TokenJufti): Promise<void> {
    if (!io.joriymi()) return;
    const meniki = { io, juft };
    yozilmagan = meniki;
    try {
      await io.yoz(juft);
      if (yozilmagan === meniki) yozilmagan = null;
    } catch {
      soat.taymer(() => {
        if (yozilmagan === meniki) void saqla(io, juft);
      }, QAYTA_SAQLASH_MS);
    }
  }

  /**
   * Only work of the present session is ever joined. What was begun before a sign-in or a sign-out runs out
   * alone, and leaves neither the store nor the memory changed.
   */
  function parvozga(ish: (io: JuftIO) => Promise<YangilashNatijasi>): Promise<YangilashNatijasi> {
    const io = disk.davrIO();
    const meniki = { io, natija: ish(io) };
    parvoz = meniki;
    const tugat = () => {
      if (parvoz === meniki) parvoz = null;
    };
    meniki.natija.then(tugat, tugat);
    return meniki.natija;
  }

  const holat = (): TokenJufti | null => (xotira?.io.joriymi() ? xotira.juft : null);

  async function rad(io: JuftIO): Promise<YangilashNatijasi> {
    if (!io.joriymi()) return TARMOQ;
    await io.ochir().catch(() => {});
    return RAD;
  }

  async function almashtir(io: JuftIO): Promise<YangilashNatijasi> {
    let eski: TokenJufti | null;
    try {
      eski = await oqi(io);
    } catch {
      return TARMOQ;
    }
    if (!io.joriymi()) return TARMOQ;
    xotira = { io, juft: eski };
    if (!eski || eski.refresh === yuborilgan) return RAD;
    if (soat.monoton() < kutGacha) return TARMOQ;

    let javob: unknown;
    try {
      javob = await post("/auth/yangila", { tana: { refresh: eski.refresh } });
    } catch (xato) {
      const status = xato instanceof ApiXato ? xato.status : null;
      if (status === 429) kutGacha = soat.monoton() + kutishMs(xato);
      if (status !== 401) return TARMOQ;
      yuborilgan = eski.refresh;
      return rad(io);
    }
    // Broken off before its body: as good as lost
    if (javob == null) return TARMOQ;
    yuborilgan = eski.refresh;
    const yangi = juftOqi(javob, eski.bekor);
    if (!yangi) return rad(io);
    await saqla(io, yangi);
    if (!io.joriymi()) return TARMOQ;
    xotira = { io, juft: yangi };
    return { tur: "ok", token: yangi.token };
  }

  async function accessniAlmashtir(
    io: JuftIO,
    oldingi: Promise<unknown> | undefined,
    yangi: Pick<TokenJufti, "token" | "tokenMuddat">,
  ): Promise<YangilashNatijasi> {
    try {
      await oldingi;
      const bor = await oqi(io);
      if (!io.joriymi()) return TARMOQ;
      xotira = { io, juft: bor };
      const id = sid(yangi.token);
      if (!bor || id == null || id !== sid(bor.token)) return TARMOQ;
      const keyingi = { ...bor, ...yangi };
      await saqla(io, keyingi);
      if (!io.joriymi()) return TARMOQ;
      xotira = { io, juft: keyingi };
      return { tur: "ok", token: yangi.token };
    } catch {
      return TARMOQ;
    }
  }

  return {
    yangila: () => (parvoz?.io.joriymi() ? parvoz.natija : parvozga(almashtir)),
    accessQoy(token, tokenMuddat) {
      const oldingi = parvoz?.io.joriymi() ? parvoz.natija : undefined;
      return parvozga((io) => accessniAlmashtir(io, oldingi, { token, tokenMuddat }));
    },
    kerakmi() {
      const juft = holat();
      return juft != null && juft.tokenMuddat - OLDINDAN_MS <= soat.hozir();
    },
    saqla,
    async yukla() {
      const io = disk.davrIO();
      const bor = await oqi(io);
      if (io.joriymi()) xotira = { io, juft: bor };
      return bor;
    },
    holat,
  };
}

/** What an answer 429 asks for. */
export function kutishMs(xato: unknown): number {
  const ms = xato instanceof ApiXato ? xato.retryAfterMs : null;
  return ms != null && Number.isFinite(ms) && ms >= 0 ? ms : STANDART_KUTISH_MS;
}
