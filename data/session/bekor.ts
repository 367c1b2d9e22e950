/*
 * Works through the stored keys of ended sessions, posting one at a time and dropping it once
 * settled. Calls to yubor during a run share its promise. After a failure with a status,
 * `kutGacha` holds back further posts, and for some statuses a timer starts the next run.
 */
import type { Vaqt } from "@/platform/turlar";
import { ApiXato } from "../net/xato";
import type { SessiyaDiski } from "./disk";

export const BEKOR_QAYTA_MS = 30000;

/** "keyin": keys are left for the next time. */
type YuborishNatijasi = "yoq" | "yuborildi" | "tashlandi" | "keyin";

/** Ends finished sessions on the server, also those that ended without a network. */
export function bekorYuborgichYarat(
  disk: Pick<SessiyaDiski, "bekorOqi" | "bekorOchir">,
  post: (tana: { bekor: string }) => Promise<unknown>,
  soat: Pick<Vaqt, "monoton" | "taymer">,
): { yubor(): Promise<YuborishNatijasi> } {
  let yurish: Promise<YuborishNatijasi> | null = null;
  let kutGacha = Number.NEGATIVE_INFINITY;
  let taymerBor = false;

  async function yurit(): Promise<YuborishNatijasi> {
    let natija: YuborishNatijasi = "yoq";
    // a key that comes up again couldn't be dropped from the store
    const korilgan = new Set<string>();
    for (;;) {
      const kalit = await disk.bekorOqi().catch(() => null);
      if (kalit == null || korilgan.has(kalit)) return natija;
      korilgan.add(kalit);
      if (soat.monoton() < kutGacha) return "keyin";
      try {
        await post({ bekor: kalit });
        natija = "yuborildi";
      } catch (xato) {
        const status = xato instanceof ApiXato ? xato.status : null;
        // A 400 is final, so its key is dropped like a sent one; other failures keep the key and
        // end the run.
        if (status !== 400) {
          if (status != null) kechiktir(status, xato as ApiXato);
          return "keyin";
        }
        natija = "tashlandi";
      }
      await disk.bekorOchir(kalit).catch(() => {});
    }
  }

  function kechiktir(status: number, xato: ApiXato): void {
    // A 429 with `retryAfterMs` of 5000 waits 5 seconds; a missing or zero value falls back to 30.
    const ms = (status === 429 && xato.retryAfterMs) || BEKOR_QAYTA_MS;
    kutGacha = soat.monoton() + ms;
    if (status === 429 || status >= 500) taymerQoy(ms);
  }

  function taymerQoy(ms: number): void {
    if (taymerBor) return;
    taymerBor = true;
    soat.taymer(() => {
      taymerBor = false;
      // `kutGacha` may have moved on while the timer ran, so the timer waits out the remainder.
      const qolgan = kutGacha - soat.monoton();
      if (qolgan > 0) taymerQoy(qolgan);
      else void yubor();
    }, ms);
  }

  function yubor(): Promise<YuborishNatijasi> {
    yurish ??= yurit().finally(() => {
      yurish = null;
    });
    return yurish;
  }

  return { yubor };
}
