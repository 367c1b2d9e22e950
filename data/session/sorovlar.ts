import type { NavbatKaliti } from "@/queue/turlar";
import { yozuvQabulQilindi } from "../cache/xotira";
import { javobsizlarniKuzat } from "../net/javobsizlar";
import { API_MANZIL } from "../net/manzil";
import type { ApiSorov, JavobBoshi, SorovFn, SorovUsuli } from "../net/sorov";
import { ApiXato, SorovBekor } from "../net/xato";
import type { SessiyaQiymati } from "./turlar";

export const kirishKerak = (): ApiXato =>
  new ApiXato(401, "KIRISH_KERAK", "Kirish rad etildi — qayta kiring");

export type Sorovlar = Pick<SessiyaQiymati, "api" | "rasmManbasi" | "yuklashSorovi">;

/** The request functions of one identity, access token and farm. */
export function sorovlarYasa(k: {
  token: string | null;
  xojalikId: string | null;
  /** Whose writes these are, on this farm. */
  ega(): NavbatKaliti | null;
  /** Fires when another farm is chosen. */
  signal: AbortSignal;
  /** False once somebody signed in or out since. */
  shaxsOzgarmadimi(): boolean;
  chiqilyaptimi(): boolean;
  sorov: SorovFn;
}): Sorovlar {
  const { token, xojalikId, signal } = k;

  async function api(
    usul: SorovUsuli,
    yol: string,
    tana?: unknown,
    idempotentKalit?: string | null,
    kutishMs?: number | null,
  ): Promise<unknown> {
    // a screen or a queue run of the user before must not write under the next one's name
    if (!k.shaxsOzgarmadimi()) throw kirishKerak();
    if (usul !== "GET") javobsizlarniKuzat(k.ega(), yol, idempotentKalit);
    const javob = await k.sorov(usul, yol, { tana, idempotentKalit, kutishMs, xojalikId });
    if (usul !== "GET") yozuvQabulQilindi(yol);
    return javob ?? (usul === "GET" ? null : {});
  }

  async function yuklashSorovi(yol: string): Promise<{ data: unknown; keshlansin: boolean }> {
    if (k.chiqilyaptimi() || !k.shaxsOzgarmadimi()) throw new SorovBekor();
    let keshlansin = false;
    const javobKuzat = (bosh: JavobBoshi) => {
      keshlansin = bosh.status === 200 && bosh.json && !bosh.noStore;
    };
    const data = await k.sorov("GET", yol, { xojalikId, signal, javobKuzat });
    return { data, keshlansin };
  }

  return {
    api: api as ApiSorov,
    yuklashSorovi,
    rasmManbasi: (yol) => ({
      uri: `${API_MANZIL ?? ""}/api/v1${yol}`,
      headers: {
        ...(token != null && { authorization: `Bearer ${token}` }),
        ...(xojalikId != null && { "x-xojalik-id": xojalikId }),
      },
    }),
  };
}
