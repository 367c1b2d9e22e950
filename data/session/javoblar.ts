import type { RolKaliti, RuxsatKaliti } from "@/access/ruxsat";
import type { Yol } from "../cache/yuklashTuri";

/** The answers of the session's own requests, as the server sends them; dates are ISO texts. */

/** POST "/auth/sessiya" and "/auth/yangila". */
export interface JuftJavobi {
  token: string;
  refresh: string;
  tokenMuddat: string;
  refreshMuddat: string;
  /** Ends the session on the server without a token. */
  bekor?: string;
}

/** POST "/auth/kirish": a login token, to be traded for a device session. */
export interface KirishJavobi {
  token: string;
  parolAlmashtirsin: boolean;
}

/** POST "/profil/parol": a new login token. */
export interface ParolJavobi {
  token: string;
}

/** POST "/profil/qurilmalar/boshqalar" and "/profil/telefon/tasdiq". */
export interface AccessTokenJavobi {
  token: string;
  tokenMuddat?: string;
}

/** GET "/auth/royxat". */
export interface RoyxatOchiqJavobi {
  ochiq: boolean;
}

/** POST "/auth/royxat". */
export interface RoyxatJavobi {
  sessiya: JuftJavobi;
  /** The farm that was opened with the account. */
  xojalikId?: string;
}

/** GET "/men". */
export interface MenProfili {
  foydalanuvchi: MenFoydalanuvchi;
  /** The effective keys; the app adds no defaults of the role. */
  ruxsatlar: RuxsatKaliti[];
  qatorTaqiqlari?: string[];
  /** The places, batches and flocks that the user is held to; absent or empty means no such limit. */
  joylar?: string[];
  partiyalar?: string[];
  podalar?: string[];
  xojaliklar: MenXojaligi[];
  xojalikSozlamalari: XojalikSozlamalari;
  parolAlmashtirsin: boolean;
}

export interface MenFoydalanuvchi {
  id: string;
  rol: RolKaliti;
  ism: string;
  /** Server path of the photo. */
  rasm: string | null;
  telefon: string | null;
}

export interface MenXojaligi {
  id: string;
  nom: string;
  hudud: string | null;
  yonalishlar: string[];
  rasm: string | null;
  rang?: string | null;
}

/** What a new farm may be given, in display order. */
export interface XojalikSozlamalari {
  yonalishlar: string[];
  hududlar: string[];
  vaqtMintaqalari: string[];
  valyutalar: string[];
}

/** GET "/profil/qurilmalar". */
export interface QurilmalarJavobi {
  qurilmalar: {
    id: string;
    qurilma: string | null;
    platforma: string | null;
    ilovaVersiya: string | null;
    kirgan: string | null;
    oxirgiFaollik: string | null;
    joriy: boolean;
  }[];
  /** The asking device is signed in with an old login that is no device session. */
  eskiKirish: boolean;
}

/** GET "/profil". */
export interface ProfilJavobi {
  ism: string;
  telefon?: string | null;
  rolNomi: string;
  /** Codes can be sent, so the phone number can be changed. */
  smsUlangan: boolean;
}

/** POST "/profil". */
export type ProfilTanasi = Pick<ProfilJavobi, "ism">;

/** POST "/profil/parol". */
export interface ParolTanasi {
  joriy: string;
  yangi: string;
}

/** POST "/profil/telefon/tasdiq": the code of the message. */
export interface TelefonTasdigiTanasi {
  kod: string;
}

/** POST "/profil/qurilmalar/chiqar". */
export interface QurilmaChiqarishTanasi {
  id: string;
}

/** Where the user is signed in. */
export const QURILMALAR_YOLI: Yol<QurilmalarJavobi> = "/profil/qurilmalar";

/** Other paths of the user's own account. */
export const PROFIL_YOLI = {
  profil: "/profil" as Yol<ProfilJavobi>,
  parol: "/profil/parol",
  telefonKodi: "/profil/telefon/kod",
  telefonTasdigi: "/profil/telefon/tasdiq",
  qurilmaniChiqar: `${QURILMALAR_YOLI}/chiqar`,
  boshqalarniChiqar: `${QURILMALAR_YOLI}/boshqalar`,
};
