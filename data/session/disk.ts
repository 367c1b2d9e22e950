import type { Sirlar } from "@/platform/turlar";
import { zanjirYarat } from "../zanjir";
import { bekorKalitimi, matnmi, type TokenJufti } from "./jeton";

/** The session's secrets on the phone. */

export const TOKEN_KALIT = "vexora.token";
export const SESSIYA_KALIT = "vexora.sessiya";
export const BEKOR_KALIT = "vexora.bekor";
export const KUTILAYOTGAN_BEKOR_KALIT = "vexora.bekor.kutilmoqda";
export const KUTILAYOTGAN_BEKOR_MAKS = 5;
/** The farm chosen last; it outlives the sign-out. */
export const XOJALIK_KALIT = "vexora.xojalik";

/**
 * Reads and writes the pair for whoever was signed in when it was made. Once a sign-in, a sign-out or a deletion
 * has come since, it is of the past: `yoz` fails and `ochir` does nothing.
 */
export interface JuftIO {
  joriymi(): boolean;
  oqi(): Promise<TokenJufti | null>;
  yoz(juft: TokenJufti): Promise<void>;
  ochir(): Promise<void>;
}

export interface SessiyaDiski {
  davrIO(): JuftIO;
  /** A newly obtained token takes the place of the whole session. */
  kirishTokeniYoz(token: string): Promise<void>;
  hammasiniOchir(): Promise<void>;
  /** The oldest cancel key still to be sent. */
  bekorOqi(): Promise<string | null>;
  bekorOchir(kalit: string): Promise<void>;
}

type SessiyaMeta = Pick<TokenJufti, "refresh" | "tokenMuddat" | "refreshMuddat">;

const jsonOqi = (matn: string | null): unknown => {
  try {
    return JSON.parse(matn ?? "null");
  } catch {
    return null;
  }
};

export function sessiyaMetaOqi(matn: string | null): SessiyaMeta | null {
  const m = jsonOqi(matn) as (Partial<SessiyaMeta> & { v?: unknown }) | null;
  if (typeof m !== "object" || m?.v !== 1 || !matnmi(m.refresh)) return null;
  const { refresh, tokenMuddat, refreshMuddat } = m;
  return Number.isFinite(tokenMuddat) && Number.isFinite(refreshMuddat)
    ? { refresh, tokenMuddat: tokenMuddat!, refreshMuddat: refreshMuddat! }
    : null;
}

export function kutilayotganBekorlarOqi(matn: string | null): string[] {
  const royxat = jsonOqi(matn);
  return Array.isArray(royxat) ? royxat.filter(bekorKalitimi) : [];
}

export function sessiyaDiskYarat(sirlar: Sirlar): SessiyaDiski {
  let davr = 0;
  // All that touches the pair stands in one row, so that a write begun under the old session can't end after the
  // new one's. The list of cancel keys has a row of its own: steps of the first wait for it.
  const juftNavbati = zanjirYarat();
  const bekorNavbati = zanjirYarat();
  const qoy = (kalit: string, matn: string) => sirlar.qoy(kalit, matn, "shuQurilma");

  async function juftniOqi(): Promise<TokenJufti | null> {
    const [meta, token, bekor] = await Promise.all([
      sirlar.ol(SESSIYA_KALIT).then(sessiyaMetaOqi),
      sirlar.ol(TOKEN_KALIT),
      sirlar.ol(BEKOR_KALIT),
    ]);
    return meta && token ? { ...meta, token, bekor: bekorKalitimi(bekor) ? bekor : null } : null;
  }

  async function juftniYoz(juft: TokenJufti): Promise<void> {
    const { token, bekor, refresh, tokenMuddat, refreshMuddat } = juft;
    if (bekor) await qoy(BEKOR_KALIT, bekor).catch(() => {});
    await qoy(SESSIYA_KALIT, JSON.stringify({ v: 1, refresh, tokenMuddat, refreshMuddat }));
    await qoy(TOKEN_KALIT, token);
  }

  async function juftniOchir(): Promise<void> {
    await sirlar.ochir(SESSIYA_KALIT);
    await sirlar.ochir(TOKEN_KALIT);
  }

  const bekorlarniOzgartir = (qadam: (royxat: string[]) => string[]): Promise<string[]> =>
    bekorNavbati(async () => {
      const bor = kutilayotganBekorlarOqi(await sirlar.ol(KUTILAYOTGAN_BEKOR_KALIT));
      const yangi = qadam(bor);
      if (yangi.length === bor.length && yangi.every((k, i) => k === bor[i])) return yangi;
      if (yangi.length === 0) await sirlar.ochir(KUTILAYOTGAN_BEKOR_KALIT);
      else await qoy(KUTILAYOTGAN_BEKOR_KALIT, JSON.stringify(yangi));
      return yangi;
    });

  /** The session that ends here is still to be ended on the server. */
  async function bekorniKutishga(): Promise<void> {
    const kalit = await sirlar.ol(BEKOR_KALIT).catch(() => null);
    if (!bekorKalitimi(kalit)) return;
    const qosh = (royxat: string[]) =>
      [...royxat.filter((k) => k !== kalit), kalit].slice(-KUTILAYOTGAN_BEKOR_MAKS);
    await bekorlarniOzgartir(qosh).catch(() => {});
    await sirlar.ochir(BEKOR_KALIT).catch(() => {});
  }

  return {
    davrIO() {
      const meniki = davr;
      const joriymi = () => meniki === davr;
      return {
        joriymi,
        oqi: () => juftNavbati(juftniOqi),
        yoz: (juft) =>
          juftNavbati(async () => {
            if (!joriymi()) throw new Error("SESSIYA_DAVRI_ESKI");
            await juftniYoz(juft);
          }),
        ochir: () =>
          juftNavbati(async () => {
            if (!joriymi()) return;
            davr++;
            await juftniOchir();
          }),
      };
    },
    kirishTokeniYoz(token) {
      davr++;
      return juftNavbati(async () => {
        await bekorniKutishga();
        await juftniOchir();
        await qoy(TOKEN_KALIT, token);
      });
    },
    hammasiniOchir() {
      davr++;
      return juftNavbati(async () => {
        await bekorniKutishga();
        await juftniOchir();
      });
    },
    bekorOqi: async () => (await bekorlarniOzgartir((royxat) => royxat))[0] ?? null,
    bekorOchir: async (kalit) => {
      await bekorlarniOzgartir((royxat) => royxat.filter((k) => k !== kalit));
    },
  };
}

/**
 * Writes only the newest of the values handed in while a write runs; every call completes once the last one is
 * written. A failed write is dropped.
 */
export function oxirgiYozuvchi<T>(yoz: (qiymat: T) => Promise<unknown>): (qiymat: T) => Promise<void> {
  let kutayotgan: { qiymat: T } | null = null;
  let yurish: Promise<void> | null = null;

  async function yurit(): Promise<void> {
    while (kutayotgan) {
      const { qiymat } = kutayotgan;
      kutayotgan = null;
      await yoz(qiymat).catch(() => {});
    }
    yurish = null;
  }

  return (qiymat) => {
    kutayotgan = { qiymat };
    yurish ??= yurit();
    return yurish;
  };
}
