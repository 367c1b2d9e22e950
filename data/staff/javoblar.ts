import type { RolTanasi } from "@/access/rolTahriri";
import type { TaqiqTanasi } from "@/access/ruxsatQatorlari";
import type { SanaKalit } from "@/domain/core/turlar";
import type { Yol } from "../cache/yuklashTuri";
import type { JoyTanasi, XonaVarianti } from "./joyTanlovi";
import type { PartiyaVarianti } from "./partiyaCheklovi";

/** One row of GET "/xodimlar". */
export interface XodimQatori {
  id: string;
  ism: string;
  login: string | null;
  identifikator: string;
  rolNomi: string;
  /** The farms as one text. */
  xojaliklar?: string | null;
  rasm: string | null;
  active: boolean;
  /** The state in words. */
  holat: string;
  /** The signed-in user's own row. */
  ozi: boolean;
}

/** GET "/xodimlar". */
export interface XodimlarJavobi {
  xodimlar: XodimQatori[];
  jami: number;
  faol: number;
}

/** GET "/xodim/:id". */
export interface XodimYozuvi {
  xodim: {
    id: string;
    ism: string;
    login: string | null;
    /** Shown where there is no login. */
    identifikator: string | null;
    rol: string;
    rolNomi: string;
    /** A key of `ROL_ANDOZALARI`, or anything else for a role without a template. */
    andoza: string;
    /** The permissions were picked by hand. */
    qolda: boolean;
    active: boolean;
    rasm: string | null;
    /** ISO; null for somebody who never signed in. */
    oxirgiKirish: string | null;
  };
  ruxsatlar: string[];
  /** Absent: row bans aren't offered for this employee. */
  qatorTaqiqlari?: string[];
  /** Which rows the signed-in user may open for this employee; a row that is missing he may not. */
  qatorlar?: { id: string; berishMumkin: boolean }[];
  ruxsatBoshqaradi: boolean;
  /** Why the signed-in user may not change this employee. */
  tahrirSababi: string | null;
  farmIds: string[];
  /** Works on all farms. */
  hammasi: boolean;
  xojaliklar: { id: string; nom: string }[];
  /** Rooms; an empty list stands for every place. Absent: places aren't offered. */
  joylar?: string[];
  partiyalar?: string[];
  podalar?: string[];
  /** Only false forbids to hold the employee to places. */
  joyCheklanadi?: boolean;
  xonalar?: XonaVarianti[];
  partiyaVariantlari?: PartiyaVarianti[];
}

/** PATCH "/xodim/:id": only what changed. */
export interface XodimTahrirTanasi extends RolTanasi, TaqiqTanasi, JoyTanasi {
  ism?: string;
  login?: string;
  farmIds?: string[];
}

/** POST "/xodim/:id/holat". */
export interface XodimHolatTanasi {
  active: boolean;
}

/** POST "/xodim/:id/parol". */
export interface XodimParolTanasi {
  parol: string;
  /** The employee must choose a password of his own at the first sign-in. */
  almashtirsin: boolean;
}

/** GET "/xodim/login-band?login=". */
export interface LoginBandJavobi {
  /** The login that was checked. */
  login: string;
  togri: boolean;
  band: boolean;
  xato: string | null;
  /** A free one in its place. */
  tavsiya: string | null;
}

/** GET "/xodim/taklif/malumotnoma". */
export interface TaklifMalumotnomasi {
  partiyaVariantlari: PartiyaVarianti[];
}

/** POST "/xodim". */
export interface XodimYaratishTanasi {
  ism: string;
  login: string;
  parol: string;
  rol: string;
  farmIds: string[];
  ruxsatlar?: string[];
  qatorTaqiqlari?: string[];
  partiyalar?: string[];
}

export interface XodimYaratildiJavobi {
  id: string;
  login: string;
}

export interface XodimHodisasi {
  id: string;
  turi: string;
  matn: string;
  vaqt: string;
  kim: string;
}

export interface XodimTarixKuni {
  sana: SanaKalit;
  /** Equal to `sana` where the day has no name of its own. */
  sarlavha: string;
  qatorlar: XodimHodisasi[];
}

/** GET "/xodim/:id/tarix?tur=". */
export interface XodimTarixJavobi {
  guruhlar: XodimTarixKuni[];
  keyingiKursor?: string | null;
}

export const XODIM_YOLI = {
  royxat: "/xodimlar" as Yol<XodimlarJavobi>,
  yangi: "/xodim",
  malumotnoma: "/xodim/taklif/malumotnoma" as Yol<TaklifMalumotnomasi>,
  xodim: (id: string): Yol<XodimYozuvi> => `/xodim/${encodeURIComponent(id)}`,
  holat: (id: string) => `/xodim/${encodeURIComponent(id)}/holat`,
  parol: (id: string) => `/xodim/${encodeURIComponent(id)}/parol`,
  /** POST: the whole list of keys, with the farms as they were loaded. */
  ruxsatlar: (id: string) => `/xodim/${encodeURIComponent(id)}/ruxsatlar`,
  tarix: (id: string, tur: string): Yol<XodimTarixJavobi> =>
    `/xodim/${encodeURIComponent(id)}/tarix?tur=${tur}`,
  /** For an employee who exists by `id`, for a new one by `ism`. */
  loginBand: (login: string, kim: { id: string } | { ism: string }): Yol<LoginBandJavobi> =>
    `/xodim/login-band?login=${encodeURIComponent(login)}&${
      "id" in kim ? `id=${encodeURIComponent(kim.id)}` : `ism=${encodeURIComponent(kim.ism)}`
    }`,
};
