import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { kechikkanlarniTozala } from "../cache/kechikkanYozuvlar";
import { keshMuhiti, keshShredla } from "../cache/keshMuhiti";
import { xotiraKeshiniTozala } from "../cache/xotira";
import { sorov } from "../net/sorov";
import { tarmoqHozirOflaynmi } from "../net/tarmoq";
import { TOKEN_KALIT } from "./disk";
import type { SessiyaJetonlari } from "./jetonlar";
import type { SessiyaKirishi } from "./kirish";
import type { SessiyaKeshi } from "./sessiyaKeshi";
import type { SessiyaYadrosi } from "./yadro";

/** Time-out of the sign-out request, and the longest that a sign-out waits for the clean-up of others. */
export const CHIQISH_KUTISH_MS = 5000;

interface Qismlar {
  s: SessiyaYadrosi;
  jetonlar: SessiyaJetonlari;
  kirish: SessiyaKirishi;
  kesh: SessiyaKeshi;
  izlarniTozala: () => Promise<void>;
}

/** Signs out: what the user left on the phone goes first, then the credential. */
export async function sessiyaniYop({ s, jetonlar, kirish, kesh, izlarniTozala }: Qismlar): Promise<void> {
  s.yangiShaxs();
  kesh.yop();
  // On a full phone the stored one may be an old one
  const token = s.h.token ?? (await sirlar.ol(TOKEN_KALIT).catch(() => null));
  if (token && !tarmoqHozirOflaynmi())
    void sorov("POST", "/chiqish", { token, kutishMs: CHIQISH_KUTISH_MS }).catch(() => {});
  await izlarniTozala();
  try {
    await jetonlar.disk.hammasiniOchir();
  } catch (xato) {
    // still signed in: the screens need request functions that this identity may use
    s.ornat({});
    throw xato;
  }
  // what a screen still asked for meanwhile must not end in another sign-out
  s.yangiShaxs();
  await jetonlar.y.yukla().catch(() => null);
  void jetonlar.bekorlarniYubor();
  kirish.parolniUnut();
  s.ornat({ joriyParolMalum: false, parolKerak: false, token: null, men: null, holat: "chiqilgan" });
  // the screens have gone only now: what they opened, loaded or planned meanwhile goes after them
  void izlarniTozala();
}

/** Failures are left aside, and what hangs must not keep the token on the phone. */
export function sessiyaIzlariniTozala(ishlar: readonly (() => unknown)[]): Promise<void> {
  xotiraKeshiniTozala();
  kechikkanlarniTozala();
  return new Promise((hal) => {
    const taymerniOchir = vaqt.taymer(hal, CHIQISH_KUTISH_MS);
    const hammasi = [() => keshShredla(keshMuhiti), ...ishlar];
    void Promise.allSettled(hammasi.map(async (ish) => ish())).then(() => {
      taymerniOchir();
      hal();
    });
  });
}
