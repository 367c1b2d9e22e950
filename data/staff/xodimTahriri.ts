import { loginNormal, loginXatosi } from "@/access/login";
import {
  type RuxsatTahriri,
  royxatniKochir,
  ruxsatsizmi,
  ruxsatTanasi,
  TAHRIRSIZ,
  tahrirniKochir,
} from "@/access/rolTahriri";
import { ApiXato } from "../net/xato";
import type { LoginBandJavobi, XodimTahrirTanasi, XodimYozuvi } from "./javoblar";
import {
  aslJoyTanlovi,
  fermadagiPartiyalar,
  fermadagiXonalar,
  hammaJoymi,
  type JoyTanasi,
  joylarOzgardimi,
  joyniKochir,
  joyTanasi,
  joyTanlovFermada,
} from "./joyTanlovi";
import type { JoyTanlovi } from "./partiyaCheklovi";
import { joyCheklanadi } from "./xodimMatnlari";

/** The edits of an employee's form; null is untouched. */
export interface XodimTahriri {
  ism: string | null;
  login: string | null;
  huquq: RuxsatTahriri;
  farmIds: string[] | null;
  joy: JoyTanlovi | null;
}

export const TAHRIRSIZ_XODIM: XodimTahriri = {
  ism: null,
  login: null,
  huquq: TAHRIRSIZ,
  farmIds: null,
  joy: null,
};

export const ENG_QISQA_ISM = 2;
export const LOGIN_BAND_XATOSI = "Bu login band. Boshqasini kiriting.";

/** A refusal for the login that was sent. Others of its kind tell of a key used twice, and nothing of the login. */
export const loginBandXatosimi = (xato: unknown): boolean =>
  xato instanceof ApiXato && xato.status === 409 && !xato.kod.startsWith("IDEM_");

/**
 * The farms in the order of the choices; null when the choice is the stored one. Only farms that could be chosen are
 * compared: a look at the sheet takes away none that it didn't show.
 */
export function farmTanasi(y: XodimYozuvi, tanlangan: readonly string[] | null): string[] | null {
  if (!tanlangan) return null;
  const ichidan = (idlar: readonly string[]) =>
    y.xojaliklar.map((x) => x.id).filter((id) => idlar.includes(id));
  const yangi = ichidan(tanlangan);
  return joylarOzgardimi(ichidan(y.farmIds), yangi) ? yangi : null;
}

/** What of a record a change replaces. */
export const xodimAsosi =
  (tana: XodimTahrirTanasi) =>
  ({
    xodim: { ism, login, rol, qolda },
    ruxsatlar,
    qatorTaqiqlari,
    farmIds,
    joylar,
    partiyalar,
    podalar,
  }: XodimYozuvi) => ({
    ...(tana.ism && { ism }),
    ...(tana.login && { login }),
    ...((tana.rol || tana.ruxsatlar || tana.qatorTaqiqlari) && { rol, qolda, ruxsatlar, qatorTaqiqlari }),
    ...(tana.farmIds && { farmIds }),
    ...((tana.joylar || tana.partiyalar || tana.podalar) && { joylar, partiyalar, podalar }),
  });

/** What an employee's profile changes in one press. */
export type ProfilOzgarishi = Pick<XodimTahrirTanasi, "rol" | "farmIds" | keyof JoyTanasi>;

/** The record shows the change already: it was saved, though the answer got lost. */
export function yozuvdaBormi(y: XodimYozuvi, { rol, farmIds, ...joy }: ProfilOzgarishi): boolean {
  const { xodim } = y;
  return (
    (rol == null || (rol === xodim.rol && !xodim.qolda)) &&
    farmTanasi(y, farmIds ?? null) == null &&
    (["joylar", "partiyalar", "podalar"] as const).every(
      (nom) => !joy[nom] || !joylarOzgardimi(y[nom] ?? [], joy[nom]),
    )
  );
}

/** The edits of the form, begun on an older copy of the record, for a newer one. */
export function xodimTahririniKochir(t: XodimTahriri, eski: XodimYozuvi, yangi: XodimYozuvi): XodimTahriri {
  const farmIds = t.farmIds && royxatniKochir(t.farmIds, eski.farmIds, yangi.farmIds);
  return {
    ...t,
    huquq: tahrirniKochir(t.huquq, eski, yangi),
    farmIds: farmIds?.length ? farmIds : null,
    joy: t.joy && joyniKochir(t.joy, aslJoyTanlovi(eski), aslJoyTanlovi(yangi)),
  };
}

/** The edited employee. Places are sent only by somebody who may choose them, for somebody who can be held to them. */
export function tahrirHolati(y: XodimYozuvi, t: XodimTahriri, joyBeradi = true) {
  const ism = (t.ism ?? y.xodim.ism).trim();
  const asliLogin = y.xodim.login ?? "";
  const login = loginNormal(t.login ?? asliLogin);
  const loginOzgardi = login !== asliLogin;
  const farmlar = farmTanasi(y, t.farmIds);
  const farmIds = farmlar ?? y.farmIds;
  const xonalar = fermadagiXonalar(y.xonalar ?? [], farmIds, y.hammasi);
  const variantlar = fermadagiPartiyalar(y.partiyaVariantlari ?? [], farmIds, y.hammasi);

  const joyli = y.joylar != null && joyBeradi && joyCheklanadi(y);
  const asliJoy = aslJoyTanlovi(y);
  const tanlangan = t.joy ?? asliJoy;
  // A look at the sheet takes no place away, wherever it lies
  const joyOzgardi = Object.keys(joyTanasi(asliJoy, t.joy)).length > 0;
  const joy = joyOzgardi || farmlar ? joyTanlovFermada(tanlangan, xonalar, variantlar) : asliJoy;
  // Nothing chosen means everywhere: somebody held to one house must not get a whole farm by moving there
  const joyTanlansin = joyli && hammaJoymi(joy) && !hammaJoymi(tanlangan);

  const tana: XodimTahrirTanasi = {
    ...ruxsatTanasi(y, t.huquq),
    ...(ism !== y.xodim.ism && { ism }),
    ...(loginOzgardi && { login }),
    ...(farmlar && { farmIds: farmlar }),
    ...(joyli && joyTanasi(asliJoy, joy)),
  };
  const toliq =
    Object.keys(tana).length > 0 &&
    ism.length >= ENG_QISQA_ISM &&
    (farmIds.length > 0 || (y.hammasi && farmlar == null)) &&
    !joyTanlansin &&
    !ruxsatsizmi(tana);
  return { ism, login, loginOzgardi, farmIds, joy, joyTanlansin, tana, toliq };
}

/** What the login field says; `rad` is the login that the server refused last. */
export function loginHolati(
  { login, asli, ozgardi }: { login: string; asli: string; ozgardi: boolean },
  javob: LoginBandJavobi | null,
  rad: string | null,
): { xato: string | null; togri: boolean } {
  const shuniki = javob?.login === login ? javob : null;
  const band = login !== "" && (login === rad || shuniki?.band === true);
  const shakli = login === "" ? (asli === "" ? null : "Login kiriting") : loginXatosi(login);
  const xato = band ? LOGIN_BAND_XATOSI : ozgardi ? shakli : null;
  return { xato, togri: xato == null && login !== "" && (!ozgardi || shuniki?.togri === true) };
}
