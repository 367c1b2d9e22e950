import { ROL_ANDOZALARI, type RuxsatAndozasi } from "./matritsa";
import { andozagaTengmi, andozaTaqiqlari, taqiqNormal, taqiqYech } from "./qator";
import { andozaKalitlari, type RolKaliti } from "./ruxsat";
import { type TaqiqTanasi, taqiqTanasi } from "./ruxsatQatorlari";
import { QATOR_SXEMA_JORIY } from "./taqiqTahriri";

/** How a choice of role, keys and row bans becomes the change of an employee's rights. */

/** What the rules read of an employee's record. */
export interface RuxsatEgasi {
  xodim: { rol: string; rolNomi: string; andoza: string; qolda: boolean };
  ruxsatlar: readonly string[];
  /** Absent: row bans aren't offered for this employee. */
  qatorTaqiqlari?: readonly string[] | null;
}

/** What the user has changed so far; null is untouched. */
export interface RuxsatTahriri {
  andoza: string | null;
  ruxsatlar: readonly string[] | null;
  taqiqlar: readonly string[] | null;
}

export interface RolTanasi {
  rol?: RolKaliti;
  ruxsatlar?: string[];
}

export const TAHRIRSIZ: RuxsatTahriri = { andoza: null, ruxsatlar: null, taqiqlar: null };
export const MAXSUS = "MAXSUS";

const andozaOl = (kalit: string | null): RuxsatAndozasi | undefined =>
  ROL_ANDOZALARI.find((a) => a.kalit === kalit);

/** The role that a template stands for. Callers that change somebody's role leave out keys that name no template. */
export const andozaRoli = (kalit: string): RolKaliti => andozaOl(kalit)?.rol ?? "ISHCHI";

/** Picking by hand is offered only to those who may do it. */
export const tanlanadiganAndozalar = (qoldaMumkin: boolean): RuxsatAndozasi[] =>
  ROL_ANDOZALARI.filter((a) => qoldaMumkin || a.kalit !== MAXSUS);

const tanlanganRol = (andoza: string | null) => andozaOl(andoza)?.rol ?? null;

/** Keys and bans to hold against the role's own; no keys when nothing was edited. */
function baho(x: RuxsatEgasi, t: RuxsatTahriri) {
  const rol = tanlanganRol(t.andoza);
  const amaldagi = rol ?? x.xodim.rol;
  const asl = rol ? { kalitlar: andozaKalitlari(rol), taqiqlar: andozaTaqiqlari(rol) } : null;
  const kalitlar = t.ruxsatlar ?? (t.taqiqlar ? (asl?.kalitlar ?? x.ruxsatlar) : null);
  const taqiqlar = x.qatorTaqiqlari
    ? (t.taqiqlar ?? asl?.taqiqlar ?? x.qatorTaqiqlari)
    : andozaTaqiqlari(amaldagi);
  const andozadek = kalitlar != null && andozagaTengmi(kalitlar, taqiqlar, amaldagi);
  return { rol, amaldagi, kalitlar, andozadek };
}

const birXil = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((k) => b.includes(k));

export function rolRuxsatTanasi(x: RuxsatEgasi, t: RuxsatTahriri): RolTanasi {
  const { rol, amaldagi, kalitlar, andozadek } = baho(x, t);
  if (kalitlar && !andozadek) {
    if (x.xodim.qolda && !rol && birXil(kalitlar, x.ruxsatlar)) return {};
    return { ...(rol && { rol }), ruxsatlar: [...kalitlar] };
  }
  if (!rol && !t.ruxsatlar) return {};
  // Back to what comes with the role
  return amaldagi !== x.xodim.rol || x.xodim.qolda ? { rol: amaldagi as RolKaliti } : {};
}

export const andozaNomi = (x: RuxsatEgasi): string => andozaOl(x.xodim.andoza)?.nom ?? x.xodim.rolNomi;

export function tanlovRolMatni(x: RuxsatEgasi, t: RuxsatTahriri): string {
  const { rol, amaldagi, kalitlar, andozadek } = baho(x, t);
  if (kalitlar) {
    if (!andozadek) return "Maxsus";
    return ROL_ANDOZALARI.find((a) => a.rol === amaldagi)?.nom ?? x.xodim.rolNomi;
  }
  return rol ? (andozaOl(t.andoza)?.nom ?? "—") : andozaNomi(x);
}

export function koringanRuxsatlar(x: RuxsatEgasi, t: RuxsatTahriri): readonly string[] {
  const rol = tanlanganRol(t.andoza);
  return t.ruxsatlar ?? (rol ? andozaKalitlari(rol) : x.ruxsatlar);
}

/** Retired row ids are resolved here: their switches would read "on" and couldn't lift the ban. */
export function koringanTaqiqlar(x: RuxsatEgasi, t: RuxsatTahriri): readonly string[] | null {
  if (!x.qatorTaqiqlari) return null;
  const rol = tanlanganRol(t.andoza);
  return t.taqiqlar ?? (rol ? andozaTaqiqlari(rol) : [...taqiqYech(x.qatorTaqiqlari)].sort());
}

/** The template that the role sheet marks. */
export const belgilanganAndoza = (x: RuxsatEgasi, t: RuxsatTahriri): string =>
  tanlovRolMatni(x, t) === "Maxsus" ? MAXSUS : (t.andoza ?? x.xodim.andoza);

/**
 * A pick in the role sheet. The key of somebody without a template, such as an accountant, comes back from the sheet
 * when nothing was chosen there: it changes nothing.
 */
export function andozaTanla(x: RuxsatEgasi, t: RuxsatTahriri, kalit: string): RuxsatTahriri {
  if (kalit === MAXSUS)
    return { andoza: t.andoza, ruxsatlar: koringanRuxsatlar(x, t), taqiqlar: koringanTaqiqlar(x, t) };
  return andozaOl(kalit) ? { ...TAHRIRSIZ, andoza: kalit } : t;
}

/** An edited list that began on an older one, carried over to what that is by now. */
export const royxatniKochir = (
  royxat: readonly string[],
  oldin: readonly string[],
  hozir: readonly string[],
): string[] => [
  ...royxat.filter((k) => !oldin.includes(k) || hozir.includes(k)),
  ...hozir.filter((k) => !oldin.includes(k) && !royxat.includes(k)),
];

/**
 * Edits that began on an older copy of the record, carried over to a newer one: a right that somebody withdrew
 * meanwhile must not come back with the whole list. A template's lists say nothing of the record.
 */
export function tahrirniKochir(t: RuxsatTahriri, eski: RuxsatEgasi, yangi: RuxsatEgasi): RuxsatTahriri {
  if (t.andoza != null || (!t.ruxsatlar && !t.taqiqlar)) return t;
  const kochir = (royxat: readonly string[] | null, oldin: readonly string[], hozir: readonly string[]) =>
    royxat && royxatniKochir(royxat, oldin, hozir);
  const taqiqlari = (x: RuxsatEgasi) => koringanTaqiqlar(x, TAHRIRSIZ) ?? [];
  return {
    andoza: null,
    ruxsatlar: kochir(t.ruxsatlar, eski.ruxsatlar, yangi.ruxsatlar),
    taqiqlar: kochir(t.taqiqlar, taqiqlari(eski), taqiqlari(yangi)),
  };
}

/** The whole change of rights, as it is sent. */
export function ruxsatTanasi(x: RuxsatEgasi, t: RuxsatTahriri): RolTanasi & TaqiqTanasi {
  const kalitlar = koringanRuxsatlar(x, t);
  const rol = rolRuxsatTanasi(x, t);
  // The bans of a role end with its key list: an own list must bring along those that the editor showed
  const taqiqlar = koringanTaqiqlar(x, t);
  if (rol.ruxsatlar && taqiqlar && (rol.rol || !x.xodim.qolda))
    return { ...rol, qatorTaqiqlari: taqiqNormal(kalitlar, taqiqlar), qatorSxema: QATOR_SXEMA_JORIY };
  // The own template chosen anew lifts bans that an older app laid over it
  return { ...rol, ...taqiqTanasi(x.qatorTaqiqlari, rol.rol ? t.taqiqlar : taqiqlar, kalitlar) };
}

/** An empty list means the role's keys: it can't be sent to take every right away. */
export const ruxsatsizmi = (tana: RolTanasi): boolean => tana.ruxsatlar?.length === 0;
export const RUXSATSIZ_IZOH = "Hozircha hech bir bo'limga ruxsat berilmagan.";
