import type { MurojaatQatori } from "@/data/settings/javoblar";
import type { VersiyaJavobi } from "@/data/update/qoidalar";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { fermalarniYarat } from "./ferma";
import type { Nosozlik } from "./nosozlik";
import { vaksinaNamunasi } from "./sample/fermalar";
import type { Foydalanuvchi, Rasm, Xojalik } from "./turlar";

export interface Sessiya {
  sid: string;
  kimId: string;
  refresh: string;
  refreshMuddat: number;
  /** The refresh token before this one: good until the new pair is used, since its answer may be lost. */
  oldingiRefresh: string | null;
  bekor: string;
  tugagan: boolean;
  qurilma: { nom: string | null; platforma: string | null; ilovaVersiya: string | null };
  kirgan: number;
  oxirgiFaollik: number;
}

export interface AccessToken {
  kimId: string;
  /** Null for a login token, which is to be traded for a device session. */
  sid: string | null;
  muddat: number;
  /** The refresh token that was handed out with it. */
  refresh: string | null;
  /** The session that the one of this login token takes the place of. */
  orniga?: Sessiya | null;
  /** A login token that already has its session. */
  almashgan: boolean;
}

/** One write that was carried out. A repeat of it adds nothing here, so tests count effects in this list. */
export interface Yozuv {
  kalit: string | null;
  kimId: string;
  xojalikId: string | null;
  usul: string;
  yol: string;
  tana: string;
  status: number;
  javob: string;
  vaqt: number;
}

/** Everything one sample server knows. Each test makes its own, so tests run side by side. */
export interface Holat {
  soat: () => number;
  foydalanuvchilar: Foydalanuvchi[];
  xojaliklar: Xojalik[];
  sessiyalar: Sessiya[];
  tokenlar: Map<string, AccessToken>;
  yozuvlar: Yozuv[];
  /** By the path that hands them out. */
  rasmlar: Map<string, Rasm>;
  nosozliklar: Nosozlik[];
  /** Requests to the support team, oldest first. */
  murojaatlar: (MurojaatQatori & { kimId: string })[];
  /** Codes can be sent. */
  smsUlangan: boolean;
  /** By user: the code that waits to confirm a new phone number. */
  telefonKodlari: Map<string, { telefon: string; muddat: number; qaytaYuborish: number }>;
  /** Lives of newly made tokens, in milliseconds. */
  muddat: { token: number; refresh: number; kirish: number };
  royxatOchiq: boolean;
  versiya: VersiyaJavobi;
}

const DAQIQA = 60_000;
const KUN = 24 * 60 * DAQIQA;

/** The sample farms of the latest day asked for, and since when they stand: tests ask for one after another. */
let namuna: { lahza: number; fermalar: ReturnType<typeof fermalarniYarat> } | null = null;

function fermalar(hozir: number) {
  if (!namuna || namuna.lahza > hozir || sanaKaliti(namuna.lahza) !== sanaKaliti(hozir))
    namuna = { lahza: hozir, fermalar: fermalarniYarat(hozir) };
  const yangi = structuredClone(namuna.fermalar);
  vaksinaNamunasi(yangi.xojaliklar[0]!, hozir);
  return yangi;
}

export function yangiHolat(soat: () => number = Date.now): Holat {
  return {
    soat,
    ...fermalar(soat()),
    sessiyalar: [],
    tokenlar: new Map(),
    yozuvlar: [],
    rasmlar: new Map(),
    nosozliklar: [],
    murojaatlar: [],
    smsUlangan: true,
    telefonKodlari: new Map(),
    muddat: { token: 30 * DAQIQA, refresh: 60 * KUN, kirish: 30 * KUN },
    royxatOchiq: true,
    versiya: { songgiVersionCode: 1, minVersionCode: 1, apkUrl: null },
  };
}

export const bugun = (holat: Holat): SanaKalit => sanaKaliti(holat.soat());
