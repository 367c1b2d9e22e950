import { pulRuxsatFarqi } from "@/access/audit";
import { LOGIN_MAX, loginNormal, loginXatosi } from "@/access/login";
import { parolXatosi } from "@/access/parol";
import { pulRuxsatKesimi } from "@/access/pulVakolati";
import { amaldagiTaqiq, andozaTaqiqlari, qatorKaliti, qatorMumkin } from "@/access/qator";
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { RolTanasi } from "@/access/rolTahriri";
import {
  amaldagiRuxsatlar,
  joyCheklanadimi,
  PARTIYA_KORISH_KALITI,
  partiyaKorishKafolati,
  type RolKaliti,
  RUXSAT_KALITLARI,
  type RuxsatKaliti,
  type RuxsatProfili,
  xodimRoliMi,
} from "@/access/ruxsat";
import type { TaqiqTanasi } from "@/access/ruxsatQatorlari";
import { kolamBilanBirlashtir } from "@/access/taklif";
import { ortiqchaQatorlar, qatorSxemaToliqmi, taqiqBirlashtir, taqiqTekshir } from "@/access/taqiqTahriri";
import type {
  XodimHolatTanasi,
  XodimParolTanasi,
  XodimTahrirTanasi,
  XodimYaratishTanasi,
} from "@/data/staff/javoblar";
import { yangiFoydalanuvchi } from "../ferma";
import type { Holat } from "../holat";
import { yangiId } from "../id";
import { type Kelgan, matnOqi } from "../oqish";
import { kirishlarniYop } from "../token";
import type { Foydalanuvchi } from "../turlar";
import { KENG_HUQUQ, tahrirSababi } from "../views/xodim";
import { notogri, Rad, ruxsatYoq } from "../xato";

/** Changes of other people's accounts. Nobody gives what he lacks himself. */

export function hisobHodisasi(
  holat: Holat,
  xodim: Foydalanuvchi,
  kim: Foydalanuvchi,
  turi: string,
  oldingi: unknown = null,
  keyingi: unknown = null,
): void {
  xodim.tarix.push({ id: yangiId(), turi, vaqt: holat.soat(), kim: kim.ism, oldingi, keyingi });
}

const talab = (kim: Foydalanuvchi, qator: QatorIdi) => {
  if (!qatorMumkin(kim, qator)) throw ruxsatYoq();
};

function idlar(x: unknown, nom: string): string[] {
  if (!Array.isArray(x) || x.some((id) => typeof id !== "string")) throw notogri(`${nom} noto'g'ri`);
  return [...new Set(x as string[])];
}

function ismOqi(x: unknown): string {
  const ism = matnOqi(x, 80) ?? "";
  if (ism.length < 2) throw notogri("Ismni kiriting");
  return ism;
}

export function loginBandmi(holat: Holat, login: string, oziId?: string): boolean {
  return holat.foydalanuvchilar.some((f) => f.login === login && f.id !== oziId);
}

function loginOqi(holat: Holat, x: unknown, oziId?: string): string {
  const login = loginNormal(matnOqi(x, LOGIN_MAX) ?? "");
  const xato = loginXatosi(login);
  if (xato) throw notogri(xato);
  if (loginBandmi(holat, login, oziId)) throw new Rad(409, "LOGIN_BAND", "Bu login band");
  return login;
}

function parolOqi(x: unknown): string {
  const parol = typeof x === "string" ? x : "";
  const xato = parolXatosi(parol);
  if (xato) throw notogri(xato);
  return parol;
}

function farmlarOqi(kim: Foydalanuvchi, x: unknown): string[] {
  const farmIds = idlar(x, "Xo'jaliklar");
  if (farmIds.length === 0) throw notogri("Kamida bitta xo'jalikni tanlang");
  if (farmIds.some((id) => !kim.xojaliklar.includes(id))) throw ruxsatYoq();
  return farmIds;
}

/** A person's role, keys and bans after a request; refused when it gives more than the asker has. */
function huquqlar(
  kim: Foydalanuvchi,
  x: RuxsatProfili,
  t: Kelgan<RolTanasi & TaqiqTanasi>,
  toliqRoyxat: boolean,
) {
  const rol = t.rol === undefined ? x.rol : t.rol;
  if (rol !== x.rol && !xodimRoliMi(rol)) throw notogri("Rol noto'g'ri");
  const yangi = { rol: rol as RolKaliti, ruxsatlar: [...x.ruxsatlar] as RuxsatKaliti[] };
  const oldin = amaldagiRuxsatlar(x);
  const aktyorAmaldagi = amaldagiRuxsatlar(kim);
  // A role alone brings its own keys and bans; an own list goes on from the bans that hold so far
  const mavjud = t.rol === undefined ? amaldagiTaqiq(x) : andozaTaqiqlari(yangi.rol);
  if (t.rol !== undefined) yangi.ruxsatlar = [];
  if (t.ruxsatlar !== undefined) {
    talab(kim, "ruxsat.boshqarish:qolda");
    const soralgan = idlar(t.ruxsatlar, "Ruxsatlar");
    if (soralgan.some((k) => !(RUXSAT_KALITLARI as readonly string[]).includes(k)))
      throw notogri("Noma'lum ruxsat");
    yangi.ruxsatlar =
      soralgan.length === 0
        ? []
        : (kolamBilanBirlashtir([...aktyorAmaldagi, ...soralgan], soralgan, oldin) as RuxsatKaliti[]);
  }
  const yangiAmaldagi = amaldagiRuxsatlar(yangi);
  if (yangiAmaldagi.some((k) => !oldin.includes(k) && !aktyorAmaldagi.includes(k)))
    throw new Rad(403, "ORTIQCHA_RUXSAT", "O'zingizda yo'q ruxsatni bera olmaysiz");

  let soralganTaqiq: string[] | null = null;
  if (t.qatorTaqiqlari !== undefined) {
    talab(kim, "ruxsat.boshqarish:qolda");
    const tekshiruv = taqiqTekshir(t.qatorTaqiqlari);
    if (!tekshiruv.ok) throw notogri("Noma'lum qator taqiqi");
    soralganTaqiq = tekshiruv.qiymat;
  }
  const { taqiqlar, rad } = taqiqBirlashtir({
    aktyorAmaldagi,
    aktyorTaqiq: amaldagiTaqiq(kim),
    soralgan: soralganTaqiq,
    mavjud,
    yangiAmaldagi,
    toliqRoyxat,
  });
  if (rad.length > 0)
    throw new Rad(403, "ORTIQCHA_QATOR", "O'zingizda yopiq qatorni ocha olmaysiz", { qatorlar: rad });
  return { ...yangi, qatorTaqiqlari: taqiqlar };
}

/** Somebody held to batches may at least see them. */
function korishniKafolatla(kim: Foydalanuvchi, x: Foydalanuvchi): void {
  const cheklangan = joyCheklanadimi(x) && x.joylar.partiyalar.length > 0;
  const kalitlar = partiyaKorishKafolati(amaldagiRuxsatlar(x), amaldagiRuxsatlar(kim), cheklangan);
  if (!kalitlar) return;
  // The key comes without the rows that are closed for the granter himself
  const yopiq = amaldagiTaqiq(kim).filter((id) => qatorKaliti(id) === PARTIYA_KORISH_KALITI);
  x.qatorTaqiqlari = [...amaldagiTaqiq(x), ...yopiq];
  x.ruxsatlar = kalitlar as RuxsatKaliti[];
}

export function xodimYarat(holat: Holat, kim: Foydalanuvchi, t: Kelgan<XodimYaratishTanasi>): Foydalanuvchi {
  talab(kim, "xodim.boshqarish:qoshish");
  if (!xodimRoliMi(t.rol)) throw notogri("Rolni tanlang");
  const xodim = yangiFoydalanuvchi({
    id: yangiId(),
    ism: ismOqi(t.ism),
    login: loginOqi(holat, t.login),
    telefon: "",
    parol: parolOqi(t.parol),
    parolAlmashtirsin: true,
    xojaliklar: farmlarOqi(kim, t.farmIds),
    ...huquqlar(kim, { rol: "", ruxsatlar: [] }, t, true),
  });
  if (t.partiyalar !== undefined) {
    talab(kim, "xodim.boshqarish:joy");
    xodim.joylar = { xonalar: [], podalar: [], partiyalar: idlar(t.partiyalar, "Partiyalar") };
  }
  korishniKafolatla(kim, xodim);
  holat.foydalanuvchilar.push(xodim);
  hisobHodisasi(holat, xodim, kim, "XODIM_YARATILDI");
  return xodim;
}

function tahrirMumkin(kim: Foydalanuvchi, x: Foydalanuvchi): void {
  const sabab = tahrirSababi(kim, x);
  if (sabab) throw new Rad(403, "TAHRIR_YOPIQ", sabab);
}

export function xodimTahriri(
  holat: Holat,
  kim: Foydalanuvchi,
  x: Foydalanuvchi,
  t: Kelgan<XodimTahrirTanasi>,
): void {
  tahrirMumkin(kim, x);
  const yangi = structuredClone(x);
  if (t.ism !== undefined) yangi.ism = ismOqi(t.ism);
  if (t.login !== undefined) {
    talab(kim, "xodim.boshqarish:login");
    yangi.login = loginOqi(holat, t.login, x.id);
  }
  if (t.farmIds !== undefined) yangi.xojaliklar = farmlarOqi(kim, t.farmIds);
  for (const [maydon, nom] of [
    ["joylar", "xonalar"],
    ["partiyalar", "partiyalar"],
    ["podalar", "podalar"],
  ] as const) {
    if (t[maydon] === undefined) continue;
    talab(kim, "xodim.boshqarish:joy");
    yangi.joylar[nom] = idlar(t[maydon], "Joylar");
  }
  const huquqmi = t.rol !== undefined || t.ruxsatlar !== undefined || t.qatorTaqiqlari !== undefined;
  if (huquqmi) Object.assign(yangi, huquqlar(kim, x, t, qatorSxemaToliqmi(t.qatorSxema)));
  if (t.partiyalar !== undefined) korishniKafolatla(kim, yangi);
  const { ism, login, rol } = x;
  const turi = huquqmi && t.rol === undefined ? "XODIM_RUXSAT" : "XODIM_TAHRIR";
  const pulRuxsatlari = () => ({ ruxsatlar: pulRuxsatKesimi(amaldagiRuxsatlar(x)) });
  const oldin = pulRuxsatlari();
  Object.assign(x, yangi);
  hisobHodisasi(holat, x, kim, turi, { ism, login, rol }, t);
  const keyin = pulRuxsatlari();
  if (pulRuxsatFarqi(oldin, keyin) !== null) hisobHodisasi(holat, x, kim, "PUL_RUXSAT", oldin, keyin);
}

/** Stopped at once, on every device. */
export function xodimHolati(
  holat: Holat,
  kim: Foydalanuvchi,
  x: Foydalanuvchi,
  { active }: Kelgan<XodimHolatTanasi>,
): void {
  tahrirMumkin(kim, x);
  talab(kim, "xodim.boshqarish:toxtatish");
  if (typeof active !== "boolean") throw notogri("Holat noto'g'ri");
  x.active = active;
  if (!active) kirishlarniYop(holat, x.id);
  hisobHodisasi(holat, x, kim, "XODIM_HOLAT", null, { active });
}

const huquqi = (x: Foydalanuvchi) => ({ amaldagi: amaldagiRuxsatlar(x), taqiq: amaldagiTaqiq(x) });

export function xodimParoli(
  holat: Holat,
  kim: Foydalanuvchi,
  x: Foydalanuvchi,
  t: Kelgan<XodimParolTanasi>,
): void {
  tahrirMumkin(kim, x);
  talab(kim, "xodim.boshqarish:login");
  // Who sets a password can sign in with it
  if (ortiqchaQatorlar(huquqi(kim), huquqi(x)).length > 0) throw new Rad(403, "TAHRIR_YOPIQ", KENG_HUQUQ);
  x.parol = parolOqi(t.parol);
  x.parolAlmashtirsin = t.almashtirsin === true;
  kirishlarniYop(holat, x.id);
  hisobHodisasi(holat, x, kim, "PAROL_YANGILANDI", null, { almashtirsin: x.parolAlmashtirsin });
}
