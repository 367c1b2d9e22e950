import { createContext, use } from "react";
import type { KeshEga } from "../cache/keshEga";
import type { ApiSorov } from "../net/sorov";
import type { MenProfili } from "./javoblar";
import type { OilaKechikishi } from "./oila";

export type { MenProfili, MenXojaligi } from "./javoblar";
export type { TokenJufti } from "./jeton";

/** "ulanmadi": the start failed for lack of the server. */
export type SessiyaHolati = "yuklanmoqda" | "kirilgan" | "chiqilgan" | "ulanmadi";

/** What the session gives every screen. */
export interface SessiyaQiymati {
  /** The retries of a sign-in that couldn't yet become a device session. */
  oilaKechikish: OilaKechikishi | null;
  holat: SessiyaHolati;
  boshlashXatosi: string | null;
  qaytaUlan: () => void;
  /** The farm choice must still be confirmed. */
  tanlovKerak: boolean;
  tanlovTasdiqla: () => void;
  /** The new profile, or null when the answer came too late to count. */
  menniYangila: () => Promise<MenProfili | null>;
  men: MenProfili | null;
  xojalikId: string | null;
  kir: (login: string, parol: string) => Promise<void>;
  royxatSessiyasi: (sessiya: unknown, xojalikBor: boolean) => Promise<void>;
  parolKerak: boolean;
  /** The password typed at the sign-in is remembered, so the forced password screen needn't ask for it. */
  joriyParolMalum: boolean;
  parolOrnat: (yangi: string, joriy?: string | null, idempotentKalit?: string | null) => Promise<void>;
  boshqaQurilmalardanChiq: () => Promise<void>;
  telefonTasdiqla: (kod: string) => Promise<void>;
  chiq: () => Promise<void>;
  xojalikTanla: (id: string) => Promise<void>;
  /** A new function for every access token and farm: loaders load again when it changes. */
  api: ApiSorov;
  /** An image that needs the session. */
  rasmManbasi: (yol: string) => { uri: string; headers: Record<string, string> };
  kesh: KeshEga | null;
  /** Names whose data the cache may show: user, farm and everything that limits what they see. */
  keshIzi: string | null;
  yuklashSorovi: (yol: string) => Promise<{ data: unknown; keshlansin: boolean }>;
}

export const SessiyaKonteksti = createContext<SessiyaQiymati | null>(null);

export function useSessiya(): SessiyaQiymati {
  const qiymat = use(SessiyaKonteksti);
  if (!qiymat) throw new Error("SessiyaProvider yo'q");
  return qiymat;
}
