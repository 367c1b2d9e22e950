import { loginNomzodlari, loginNormal, loginXatosi } from "@/access/login";
import { andozagaTengmi, andozaTaqiqlari, taqiqNormal } from "@/access/qator";
import { andozaRoli, MAXSUS } from "@/access/rolTahriri";
import { andozaKalitlari, type RuxsatKaliti } from "@/access/ruxsat";
import type { XodimYaratishTanasi } from "./javoblar";
import { formaJoyCheklanadimi, formaPartiyalarFermada, type PartiyaVarianti } from "./partiyaCheklovi";
import { ENG_QISQA_ISM } from "./xodimTahriri";

/** What has been typed and chosen for an account to be made. */
export interface YangiXodim {
  ism: string;
  login: string;
  /** Typed by hand, so that the name no longer changes it. */
  loginQolda: boolean;
  andoza: string;
  farmIds: string[];
  /** Picked by hand; null stands for the template's. */
  ruxsatlar: string[] | null;
  taqiqlar: string[] | null;
  partiyalar: string[];
}

/** What was chosen, without what was typed. */
export type YangiXodimTanlovi = Omit<YangiXodim, "ism" | "login" | "loginQolda">;

export function yangiXodimBoshi(xojaliklar: readonly { id: string }[], xojalikId: string | null): YangiXodim {
  const [birinchi] = xojaliklar;
  const ferma = xojaliklar.length === 1 ? birinchi : xojaliklar.find((x) => x.id === xojalikId);
  return {
    ism: "",
    login: "",
    loginQolda: false,
    andoza: "XODIM",
    farmIds: ferma ? [ferma.id] : [],
    ruxsatlar: null,
    taqiqlar: null,
    partiyalar: [],
  };
}

export const ismYoz = (f: YangiXodim, ism: string): YangiXodim => ({
  ...f,
  ism,
  ...(!f.loginQolda && { login: loginNomzodlari(ism)[0] ?? "" }),
});

export const loginYoz = (f: YangiXodim, login: string): YangiXodim => ({
  ...f,
  login,
  loginQolda: login !== "",
});

export function yangiHuquq(f: Pick<YangiXodim, "andoza" | "ruxsatlar" | "taqiqlar">) {
  const rol = andozaRoli(f.andoza);
  const kalitlar = f.ruxsatlar ?? andozaKalitlari(rol);
  const taqiqlar = f.taqiqlar ?? andozaTaqiqlari(rol);
  return { rol, kalitlar, taqiqlar };
}

/** Keys and bans that are just the role's count as not picked. */
function qoldaTanlov(f: YangiXodim, kalitlar: readonly string[], taqiqlar: readonly string[]): YangiXodim {
  const andozadek = andozagaTengmi(kalitlar, taqiqlar, andozaRoli(f.andoza));
  return { ...f, ruxsatlar: andozadek ? null : [...kalitlar] };
}

export const kalitlarQoy = (f: YangiXodim, kalitlar: readonly string[]): YangiXodim =>
  qoldaTanlov(f, kalitlar, yangiHuquq(f).taqiqlar);

export const taqiqlarQoy = (f: YangiXodim, taqiqlar: string[]): YangiXodim =>
  qoldaTanlov({ ...f, taqiqlar }, yangiHuquq(f).kalitlar, taqiqlar);

/** "MAXSUS" goes on from what the template gives. */
export function andozaQoy(f: YangiXodim, andoza: string): YangiXodim {
  if (andoza !== MAXSUS) return { ...f, andoza, ruxsatlar: null, taqiqlar: null };
  const { kalitlar, taqiqlar } = yangiHuquq(f);
  return qoldaTanlov({ ...f, andoza, taqiqlar }, kalitlar, taqiqlar);
}

/** A role that works everywhere can't be held to batches. */
export function partiyagaCheklanadi(f: YangiXodimTanlovi): boolean {
  const { rol, kalitlar } = yangiHuquq(f);
  return formaJoyCheklanadimi(rol, kalitlar as RuxsatKaliti[]);
}

/** The chosen batches that count. */
export const yangiPartiyalar = (f: YangiXodimTanlovi, variantlar: readonly PartiyaVarianti[]): string[] =>
  partiyagaCheklanadi(f) ? formaPartiyalarFermada(f.partiyalar, variantlar, f.farmIds) : [];

/** All chosen batches were closed meanwhile. Made without any, the employee would see every batch. */
export const partiyalariYopildi = (f: YangiXodimTanlovi, variantlar: readonly PartiyaVarianti[]): boolean =>
  f.partiyalar.length > 0 && partiyagaCheklanadi(f) && yangiPartiyalar(f, variantlar).length === 0;

export function fermaBos(
  f: YangiXodim,
  id: string,
  xojaliklar: readonly { id: string }[],
  variantlar: readonly PartiyaVarianti[],
): YangiXodim {
  const farmIds = xojaliklar.map((x) => x.id).filter((x) => f.farmIds.includes(x) !== (x === id));
  return { ...f, farmIds, partiyalar: formaPartiyalarFermada(f.partiyalar, variantlar, farmIds) };
}

export function yaratishTanasi(
  f: YangiXodim,
  { parol, taqiqTahrirlanadi }: { parol: string; taqiqTahrirlanadi: boolean },
  variantlar: readonly PartiyaVarianti[],
): XodimYaratishTanasi {
  const { rol, taqiqlar } = yangiHuquq(f);
  const partiyalar = yangiPartiyalar(f, variantlar);
  return {
    ism: f.ism.trim(),
    login: loginNormal(f.login),
    parol,
    rol,
    farmIds: f.farmIds,
    ...(f.ruxsatlar && {
      ruxsatlar: f.ruxsatlar,
      ...(taqiqTahrirlanadi && { qatorTaqiqlari: taqiqNormal(f.ruxsatlar, taqiqlar) }),
    }),
    ...(partiyalar.length > 0 && { partiyalar }),
  };
}

/** Whether an account can be made of it. An empty key list would stand for the role's, so it can't be sent. */
export function yangiXodimToliqmi(f: YangiXodim): boolean {
  const login = loginNormal(f.login);
  return (
    f.ism.trim().length >= ENG_QISQA_ISM &&
    login !== "" &&
    loginXatosi(login) == null &&
    f.farmIds.length > 0 &&
    f.ruxsatlar?.length !== 0
  );
}
